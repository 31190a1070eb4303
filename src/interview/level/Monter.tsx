/*
 * Offers the move to a higher level: what is still to be answered, how far along she is, and what
 * she gains. Monter works out the target and either shows Montee or redirects to the import of
 * figures when no higher level is aimed at. Montee gathers its counts from the project's answers,
 * and nothing is changed until the main button is pressed, which records the new level and then
 * navigates.
 */
import { Redirect, useRouter } from 'expo-router';
import type { ProjetOuvert } from '../../core/navigation/AvecProjet';
import { niveauDuPlan } from '../../core/projects/projets';
import { useDossier, useDossierDuMoment } from '../../core/projects/useDossier';
import { ROUTES } from '../../core/routes';
import { BoutonEcouter } from '../../design/blocs/BoutonEcouter';
import { useReculer } from '../../design/blocs/BoutonRetour';
import { EnTete } from '../../design/blocs/EnTete';
import { LigneDoc } from '../../design/blocs/LigneDoc';
import { SectionDoc } from '../../design/blocs/SectionDoc';
import * as Icones from '../../design/icones/icones';
import { Bouton } from '../../design/kit/Bouton';
import { Carte } from '../../design/kit/Carte';
import { Ecran } from '../../design/kit/Ecran';
import { GroupeLignes } from '../../design/kit/GroupeLignes';
import { TexteTitre } from '../../design/kit/TexteTitre';
import type { Niveau } from '../../engine/interview/niveaux';
import { compte } from '../../engine/formulas/format';
import { INFOS_NIVEAU, nomMinuscule, phraseManque } from '../../engine/interview/phrasesNiveau';
import {
  compteNiveau,
  manquePourMonter,
  niveauApresChoix,
  suiviNiveaux,
} from '../../engine/interview/suivi';
import { BarreNiveaux } from './BarreNiveaux';
import { niveauVise } from './niveauConseille';
import { PastilleStatut } from './PastilleStatut';
import { ProgressionReponses } from './ProgressionReponses';

interface MonterProps extends ProjetOuvert {
  /**
   * Comes from the route, so it may be absent or hold any text; `niveauVise` turns it into a
   * level.
   */
  readonly vers: string | undefined;
}

/** The way to a higher plan. At the highest, her real figures are what is left to add. */
export function Monter({ vers, ...ouvert }: MonterProps) {
  const niveau = niveauDuPlan(ouvert.dossier);
  // She may have begun a fuller one.
  const cible = niveauApresChoix(ouvert.dossier.niveau, niveauVise(niveau, vers));
  // A target equal to the current level also redirects, so Montee can rely on `cible` being above
  // `niveau`.
  return cible > niveau ? (
    <Montee {...ouvert} niveau={niveau} cible={cible} />
  ) : (
    <Redirect href={ROUTES.importChiffres} />
  );
}

interface MonteeProps extends ProjetOuvert {
  readonly niveau: Niveau;
  readonly cible: Niveau;
}

/**
 * A component of its own, so its hooks run only when there is a level to climb to.
 */
function Montee({ dossier: { reponses }, modele, niveau, cible }: MonteeProps) {
  const router = useRouter();
  const reculer = useReculer();
  // Gives a function that `continuer` calls on the press, not during render.
  const lire = useDossierDuMoment();
  const { langue, socle, params, visees } = useDossier((d) => ({
    langue: d.reglages.langue,
    socle: d.socle,
    params: d.params,
    visees: d.visees,
  }));
  // What remains between the two levels. Its total decides the button's title, whether the level
  // is reached at once, and the next screen.
  const manque = manquePourMonter(modele, socle, reponses, params, niveau, cible, visees);
  // Counted for the target level, so that adding the missing ones gives the whole: 30 answered and
  // 12 missing make a bar of 30 out of 42.
  const { faites } = compteNiveau(modele, socle, reponses, params, cible, visees);
  const { avancement } = suiviNiveaux(modele, socle, reponses, params, niveau, visees);
  const phrase = phraseManque(manque.total, cible, langue);
  // `slice` and `map` build a new array, so the push below leaves the shared INFOS_NIVEAU
  // untouched. At level 4 the list can thus reach four lines. The texts serve as keys and must
  // differ from one another.
  const gains = INFOS_NIVEAU[cible].gains.slice(0, 3).map(({ texte }) => texte);
  if (cible === 4) gains.push('Tu pourras ajouter tes vrais chiffres, si tu en as.');

  const continuer = () => {
    const { monterNiveau, chercherFinancement, niveauAtteint } = lire();
    monterNiveau(cible);
    // What she answers from here on is for her plan: it ends there, also when she had aimed at an offer.
    chercherFinancement(false);
    // With nothing left to answer, no interview follows, so the level is marked as reached here,
    // after it has been raised.
    if (manque.total === 0) niveauAtteint();
    // The next screen may be underneath: it must not open a second time.
    router.dismissTo(manque.total > 0 ? ROUTES.entretien : ROUTES.document);
  };

  return (
    <Ecran
      pied={
        <>
          <Bouton titre={titreSuite(manque.total)} onPress={continuer} />
          <Bouton titre="Plus tard" variante="discret" onPress={reculer} />
        </>
      }
    >
      <EnTete
        titre={`Passer au plan ${nomMinuscule(cible, langue)}`}
        retour={{ libelle: 'Retour' }}
        droite={<BoutonEcouter texte={phrase} langue={langue} />}
      />
      <TexteTitre variante="phrase">{phrase}</TexteTitre>
      <Carte pad>
        <BarreNiveaux niveauActuel={niveau} avancement={avancement} niveauCible={cible} />
        <ProgressionReponses
          faites={faites}
          total={faites + manque.total}
          minutes={manque.minutes}
        />
      </Carte>
      <SectionDoc titre="Ce que tu gagnes">
        <GroupeLignes>
          {gains.map((gain) => (
            <LigneDoc key={gain} icone={Icones.CocheCercle} texte={gain} />
          ))}
        </GroupeLignes>
      </SectionDoc>
      <PastilleStatut genre="pos" mot="Toutes tes réponses sont gardées" />
    </Ecran>
  );
}

/**
 * The zero case matches the route that `continuer` takes to the document; otherwise the title
 * announces the questions of the interview.
 */
function titreSuite(manquantes: number): string {
  if (manquantes === 0) return 'Écrire mon plan';
  return `Répondre aux ${compte(manquantes, 'question')}`;
}
