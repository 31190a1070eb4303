/*
 * Draws one bottom sheet that holds either the announcement with its tick box or the request for a
 * copy of the plan, following the `ecran` of the tracking store. Answers go back through the
 * store's two callbacks, and an answered sheet goes down when the store changes `ecran`, not at
 * the press itself. The tick and the postponement live in the component's own state and are lost
 * when it unmounts.
 */
import { useState } from 'react';
import { useDossier } from '../core/projects/useDossier';
import { t } from '../core/texts/textes';
import type { TexteLocalise } from '../data/schema';
import { NoteDoc } from '../design/blocs/NoteDoc';
import { Option } from '../design/blocs/Option';
import { TitreFeuille } from '../design/blocs/TitreFeuille';
import { Bouton } from '../design/kit/Bouton';
import { FeuilleBas } from '../design/kit/FeuilleBas';
import { Texte } from '../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../design/theme/useStyles';
import type { EcranSuivi } from './ecranAMontrer';
import { TEXTES_SUIVI_QV } from './textesSuiviQv';
import { useSuiviQv } from './useSuiviQv';

type Dire = (entree: TexteLocalise) => string;

/** The two questions about the platform. Each rises by itself when it is time to ask. */
export function EcransSuiviQv() {
  const langue = useDossier((d) => d.reglages.langue);
  const ecran = useSuiviQv((s) => s.ecran);
  const repondreAnnonce = useSuiviQv((s) => s.repondreAnnonce);
  const repondreCopiePdf = useSuiviQv((s) => s.repondreCopiePdf);
  /** The sheet keeps its own texts while it slides down. */
  const [dessinee, setDessinee] = useState<EcranSuivi>('annonce');
  const [dernier, setDernier] = useState(ecran);
  // Starts ticked, so that pressing the button without touching the box answers true.
  const [coche, setCoche] = useState(true);
  /** She has put the question off until the app is started again. */
  const [remise, setRemise] = useState(false);
  // Setting state while rendering makes React run this component again before its children are
  // drawn, so the new question does not appear first with the old texts or an old tick. The
  // condition ends the loop: setDernier makes it false on the next pass. From 'annonce' to null,
  // `dessinee` stays 'annonce'; back to 'annonce', the box is ticked again.
  if (ecran !== dernier) {
    setDernier(ecran);
    if (ecran) setDessinee(ecran);
    if (ecran === 'annonce') setCoche(true);
  }

  const dire: Dire = (entree) => t(langue, entree);
  // Follows the question that is drawn, not the one asked: while `ecran` is null it still chooses
  // the texts.
  const annonce = dessinee === 'annonce';
  // A postponement hides the announcement alone; the copy question shows regardless. Closing the
  // announcement sends no answer, while closing the copy question answers false. The key changes
  // with the question drawn, so React mounts a new sheet instead of turning one into the other.
  return (
    <FeuilleBas
      key={dessinee}
      visible={ecran === 'copie_pdf' || (ecran === 'annonce' && !remise)}
      compter={false}
      libelleFermer={dire(TEXTES_SUIVI_QV.feuille.fermer)}
      accessibilityLabel={dire(
        (annonce ? TEXTES_SUIVI_QV.annonce : TEXTES_SUIVI_QV.copiePdf).titre,
      )}
      onFermer={() => (annonce ? setRemise(true) : repondreCopiePdf(false))}
    >
      {annonce ? (
        <Annonce
          dire={dire}
          coche={coche}
          onCocher={() => setCoche(!coche)}
          onContinuer={() => repondreAnnonce(coche)}
        />
      ) : (
        <CopiePdf dire={dire} onRepondre={repondreCopiePdf} />
      )}
    </FeuilleBas>
  );
}

interface AnnonceProps {
  readonly dire: Dire;
  readonly coche: boolean;
  readonly onCocher: () => void;
  readonly onContinuer: () => void;
}

/**
 * Holds no state: the parent keeps the tick, and nothing is sent until the button passes it on as
 * it then stands.
 */
function Annonce({ dire, coche, onCocher, onContinuer }: AnnonceProps) {
  const { annonce, feuille } = TEXTES_SUIVI_QV;
  return (
    <>
      <TitreFeuille texte={dire(annonce.titre)} />
      <Paragraphes
        textes={[annonce.paragraphe1, annonce.paragraphe2, annonce.paragraphe3].map(dire)}
      />
      <Option
        multiple
        libelle={dire(annonce.case)}
        mot={dire(coche ? feuille.coche : feuille.pasCoche)}
        choisi={coche}
        onPress={onCocher}
      />
      <NoteDoc>{dire(annonce.note)}</NoteDoc>
      <Bouton titre={dire(annonce.bouton)} onPress={onContinuer} />
    </>
  );
}

interface CopiePdfProps {
  readonly dire: Dire;
  readonly onRepondre: (oui: boolean) => void;
}

function CopiePdf({ dire, onRepondre }: CopiePdfProps) {
  const { copiePdf } = TEXTES_SUIVI_QV;
  const { paragraphe1, paragraphe2, paragraphe3, paragraphe4 } = copiePdf;
  return (
    <>
      <TitreFeuille texte={dire(copiePdf.titre)} />
      <Paragraphes textes={[paragraphe1, paragraphe2, paragraphe3, paragraphe4].map(dire)} />
      <Bouton titre={dire(copiePdf.boutonOui)} onPress={() => onRepondre(true)} />
      <Bouton
        titre={dire(copiePdf.boutonNon)}
        variante="secondaire"
        onPress={() => onRepondre(false)}
      />
      <NoteDoc>{dire(copiePdf.note)}</NoteDoc>
    </>
  );
}

/**
 * Each text serves as its own key, so the texts of one list must differ from one another.
 */
function Paragraphes({ textes }: { readonly textes: readonly string[] }) {
  const { corps } = useStyles(fabrique);
  return textes.map((texte) => (
    <Texte key={texte} style={corps}>
      {texte}
    </Texte>
  ));
}

/**
 * The colour comes after the spread, so it wins over one that texte.corps may carry.
 */
const fabrique = fabriqueStyles(({ c, texte }) => ({ corps: { ...texte.corps, color: c.ink } }));
