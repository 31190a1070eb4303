/*
 * Lets her tick and correct the operations, and recomputes the summary and the daily sales from
 * them on each render. The rows, the open row and the confirmed rate are the only state; the rest
 * is derived, so it can't fall out of step. Confirming builds the reading to store and, if she
 * accepts the sales, the answers to write. `lecture.confirmer` stores first, and the answers are
 * written only after that.
 */
import { useState } from 'react';
import type { Piece } from '../../core/documents/piece';
import { useDossier, useDossierDuMoment } from '../../core/projects/useDossier';
import { Avis } from '../../design/blocs/Avis';
import * as Icones from '../../design/icones/icones';
import { Badge } from '../../design/kit/Badge';
import { Bouton } from '../../design/kit/Bouton';
import { Carte } from '../../design/kit/Carte';
import { Texte } from '../../design/kit/Texte';
import { TexteTitre } from '../../design/kit/TexteTitre';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { usd } from '../../engine/formulas/format';
import {
  ETIQUETTE_LECTURE,
  montantEnDevise,
  phrasesResume,
  resumerOperations,
  ventesParJourUsd,
} from '../../engine/papers/resumeOperations';
import { LigneOperation } from './LigneOperation';
import {
  appliquerConfirmation,
  lectureDePiece,
  operationsRetenues,
  questionVentesParJour,
  type LigneRevue,
} from './revue';
import type { Lecture } from './useLecture';

export interface RevueOperationsProps {
  readonly piece: Piece;
  readonly lues: readonly LigneRevue[];
  readonly lecture: Lecture;
  readonly onTermine: () => void;
}

/** The operations read on a page, for her to tick and correct, and the sales that follow from them. */
export function RevueOperations({ piece, lues, lecture, onTermine }: RevueOperationsProps) {
  const styles = useStyles(fabrique);
  // A reader to call later, where useDossier gives the values of this render. `confirmer` needs it
  // after the storing is done.
  const lireDossier = useDossierDuMoment();
  const tauxUsdCdf = useDossier((d) => d.reglages.tauxUsdCdf);
  const { modele, reponses } = useDossier((d) => ({
    modele: d.modele,
    reponses: d.dossier?.reponses,
  }));
  const question = questionVentesParJour(modele, reponses);
  // `lues` only fills the first state. Her corrections stay as long as the view is mounted, also
  // when storing fails and she tries again.
  const [lignes, setLignes] = useState(lues);
  const [ouverte, setOuverte] = useState<number | null>(null);
  // Holds the rate she agreed to and not a simple yes, so a later change in the settings can't
  // slip another rate under her consent.
  const [tauxConfirme, setTauxConfirme] = useState<number | null>(null);
  const { occupe, message } = lecture;

  const retenues = operationsRetenues(lignes);
  const resume = resumerOperations(retenues);
  // Without a question to answer there are no sales, and only the plain confirmation is offered.
  // With 28,000 francs for one day, a null rate gives `taux_requis`; once 2800 is confirmed the
  // state is `ok`, with 28,000 / 2800 = 10 dollars.
  const ventes = question && ventesParJourUsd(resume, tauxConfirme);

  function changer(ligne: LigneRevue): void {
    // Replaces the row of the same rank in a new array, so ranks must be unique. Order and the
    // other rows are unchanged.
    setLignes(lignes.map((autre) => (autre.rang === ligne.rang ? ligne : autre)));
  }

  // Either way the lines are kept; `accepteVentes` tells whether the sales figure may also become
  // her answer.
  function confirmer(accepteVentes: boolean): void {
    const confirmation = appliquerConfirmation({
      lignes,
      resume,
      question,
      accepteVentes,
      tauxConfirme,
    });
    // These `reponses` are the new ones to write, and hide the current answers of the same name
    // read above.
    const { cible, reponses } = confirmation;
    // `cible` settles three things together: the closing sentence, the question the photo is tied
    // to, and whether answers are written.
    void lecture.confirmer(
      lectureDePiece(new Date().toISOString(), confirmation),
      cible
        ? 'C’est noté. Tes ventes par jour sont justifiées par ta photo.'
        : 'C’est noté. Rien n’a été changé dans tes réponses.',
      cible,
      () => {
        // Read from the store now, because the values captured when she pressed may be out of
        // date.
        const { dossier, repondrePlusieurs } = lireDossier();
        // Another project may have been opened while this was being stored.
        if (cible && dossier?.id === piece.projetId) repondrePlusieurs(reponses);
      },
    );
  }

  // When a rate is needed, the plain confirmation stays available, so she can keep the lines
  // without agreeing to the rate. It is disabled while no row counts, as there would be nothing to
  // confirm.
  return (
    <>
      <TexteTitre role="heading" variante="titreBulle">
        Voilà ce qu’on a lu
      </TexteTitre>
      <Texte style={styles.texte}>
        Coche ce qui est juste, corrige le reste. Rien n’est gardé avant ton accord.
      </Texte>
      {lignes.map((ligne) => (
        <LigneOperation
          key={ligne.rang}
          ligne={ligne}
          ouverte={ligne.rang === ouverte}
          onOuvrir={(ouvrir) => setOuverte(ouvrir ? ligne.rang : null)}
          onChanger={changer}
        />
      ))}
      <Carte pad ton="doux">
        <Badge ton="ocre" texte={ETIQUETTE_LECTURE} />
        {phrasesResume(resume).map((phrase) => (
          <Texte key={phrase} style={styles.texte}>
            {phrase}
          </Texte>
        ))}
        {retenues.length === 0 && (
          <Texte style={styles.texte}>Aucune ligne cochée pour l’instant.</Texte>
        )}
        <NonComptees nombre={lignes.length - retenues.length} />
      </Carte>
      {ventes?.etat === 'taux_requis' && (
        <Carte pad>
          <Texte style={styles.texte}>
            Tes ventes sont en francs : {montantEnDevise(ventes.cdfParJour, 'CDF')} par jour. Pour
            les noter en dollars, il faut un taux : 1 $ = {montantEnDevise(tauxUsdCdf, 'CDF')}.
          </Texte>
          <Bouton
            variante="surface2"
            titre="Oui, c’est le bon taux"
            onPress={() => setTauxConfirme(tauxUsdCdf)}
          />
        </Carte>
      )}
      <Avis texte={message} />
      {ventes?.etat === 'ok' ? (
        <>
          <Texte style={styles.ventes}>
            D’après ta photo, tu vends environ {usd(ventes.valeurUsd)} par jour. C’est juste ?
          </Texte>
          <Bouton
            titre="Oui, c’est juste"
            icone={Icones.Coche}
            chargement={occupe}
            onPress={() => confirmer(true)}
          />
          <Bouton
            variante="surface2"
            titre="Garder la lecture sans changer mes ventes"
            desactive={occupe}
            onPress={() => confirmer(false)}
          />
        </>
      ) : (
        <Bouton
          titre="Confirmer ces lignes"
          icone={Icones.Coche}
          desactive={retenues.length === 0}
          chargement={occupe}
          onPress={() => confirmer(false)}
        />
      )}
      <Bouton variante="discret" titre="Laisser tomber" desactive={occupe} onPress={onTermine} />
    </>
  );
}

function NonComptees({ nombre }: { readonly nombre: number }) {
  // Called before the early return, because the count can go to 0 and back as she ticks, and hooks
  // must run in the same order each time.
  const styles = useStyles(fabrique);
  if (nombre === 0) return null;
  // With 5 rows of which 3 count, `nombre` is 2 and the plural is used; 1 has its own sentence,
  // and 0 has already returned.
  const sujet = nombre > 1 ? `${nombre} lignes ne sont pas comptées` : '1 ligne n’est pas comptée';
  return <Texte style={styles.texte}>{sujet} (non cochées ou incomplètes).</Texte>;
}

const fabrique = fabriqueStyles(({ c, texte }) => ({
  texte: { ...texte.corpsS, color: c.inkDoux },
  ventes: { ...texte.libelle, color: c.ink },
}));
