/** What the screens change in the open project. Without one, nothing happens. */
import type { Valeur } from '../../data/schema';
import type { Niveau } from '../../engine/interview/niveaux';
import type { Reponses } from '../../engine/formulas/reponses';
import { cleSaisieCommencee, estVide } from '../../engine/interview/questionsProgramme';
import { niveauApresChoix } from '../../engine/interview/suivi';
import type { Evenement } from '../server/mesures';
import { clePlanPret, type ChiffresReels, type Projet } from './projets';
import { ROUTES } from '../routes';
import { capturerVocal, cleVocalTranscrit, clore } from './vocaux';
import { SANS_TEXTES } from './textesRediges';
import type { Coeur } from './coeur';

export function creerProjetOuvert(coeur: Coeur) {
  const { etat, abonner, changer, modifier, modifierProjet, supprimerVocaux, services } = coeur;
  function repondrePlusieurs(nouvelles: Reponses): void {
    modifier(({ reponses }) => ({ reponses: { ...reponses, ...nouvelles }, ...SANS_TEXTES }));
  }

  /** Gives false when that project is not the open one, or when there is nothing to change. */
  function modifierReponses(
    projetId: string,
    transformer: (reponses: Reponses) => Reponses | null,
  ): boolean {
    const { projet } = etat();
    const reponses = projet?.id === projetId ? transformer(projet.reponses) : null;
    if (reponses) modifier(() => ({ reponses, ...SANS_TEXTES }));
    return reponses !== null;
  }

  /** No answer: what was written of her answers stands. What is empty is forgotten. */
  function garderSaisieCommencee(projetId: string, question: string, saisie: Valeur): void {
    const cle = cleSaisieCommencee(question);
    const dite = typeof saisie === 'string' ? saisie.trim() : saisie;
    modifierProjet(projetId, ({ reponses: { [cle]: avant = null, ...reponses } }) => {
      // A phone's keyboard may write its last word again once she has answered.
      const apres = estVide(dite) || dite === reponses[question] ? null : saisie;
      if (apres === avant) return null;
      return { reponses: apres === null ? reponses : { ...reponses, [cle]: apres } };
    });
  }

  /** Another project may have been opened while she spoke. */
  function enregistrerVocal(question: string, uri: string, projetId = etat().projet?.id): void {
    if (!projetId) return;
    const { projet } = etat();
    const ancien = projet?.id === projetId ? projet.vocaux[question] : undefined;
    if (projet?.id === projetId) oublierProposition(question);
    services.proposerAlertes();
    modifierProjet(projetId, (quitte) => ({
      ...capturerVocal(quitte, question, uri),
      ...SANS_TEXTES,
    }));
    // The next start deletes what a closed project no longer names.
    if (ancien && ancien !== uri) void supprimerVocaux(projetId, [ancien]);
  }

  /** The recording has served: its text is confirmed, or the typed answer kept. */
  function cloreVocal(question: string): void {
    const { projet } = etat();
    oublierProposition(question);
    modifier((ouvert) => clore(ouvert, question));
    const uri = projet?.vocaux[question];
    if (!projet || !uri) return;
    void supprimerVocaux(projet.id, [uri]);
    services.alerteFaite(cleVocalTranscrit(projet.id, question, uri));
  }

  function oublierProposition(question: string): void {
    changer((avant) => {
      const { [question]: oubliee, ...propositions } = avant.propositions;
      return oubliee === undefined ? avant : { ...avant, propositions };
    });
  }

  function mesurer(evenement: Omit<Evenement, 'parcours' | 'modele'>): void {
    const { projet, reglages } = etat();
    if (!projet?.parcoursId || !reglages.mesuresUsage) return;
    const { parcoursId: parcours, modeleId: modele } = projet;
    void services.mesurer(reglages.apiUrl, { ...evenement, parcours, modele });
  }

  /** The open project has no question left at its level: told and measured once. */
  function niveauAtteint(): void {
    const { projet } = etat();
    if (!projet) return;
    services.notifier(
      {
        cle: clePlanPret(projet),
        type: 'plan_pret',
        projetId: projet.id,
        message: { cle: 'plan_pret' },
        lien: ROUTES.document,
        source: 'locale',
      },
      { systeme: true },
    );
    noterNiveau(projet);
  }

  function noterNiveau({ niveau, debutLe, niveauxMesures = [] }: Projet): void {
    if (niveauxMesures.includes(niveau)) return;
    mesurer({
      type: 'palier_atteint',
      palier: niveau,
      ...(debutLe && { duree_s: (Date.now() - Date.parse(debutLe)) / 1000 }),
    });
    // Not a change of the user's: neither its date nor the written texts follow.
    changer((avant) => ({
      ...avant,
      projet: avant.projet && { ...avant.projet, niveauxMesures: [...niveauxMesures, niveau] },
    }));
  }

  // The last answer may come from elsewhere than the interview: a paper that she adds, a correction.
  abonner(() => {
    const { projet, resumes } = etat();
    const resume = resumes.find(({ id }) => id === projet?.id);
    if (projet && resume?.etat === 'plan_pret' && resume.niveau === projet.niveau) {
      noterNiveau(projet);
    }
  });

  return {
    repondre: (question: string, valeur: Valeur) => repondrePlusieurs({ [question]: valeur }),
    repondrePlusieurs,
    effacerReponse(question: string) {
      modifier(({ reponses: { [question]: effacee, ...reponses } }) => ({
        reponses,
        ...SANS_TEXTES,
      }));
    },
    modifierReponses,
    garderSaisieCommencee,
    chercherFinancement(oui: boolean) {
      modifier(() => ({ rechercheFinancement: oui }));
    },
    basculerOffre(offre: string) {
      modifier(({ offresVisees = [] }) => ({
        offresVisees: offresVisees.includes(offre)
          ? offresVisees.filter((id) => id !== offre)
          : [...offresVisees, offre],
        rechercheFinancement: true,
      }));
    },
    monterNiveau(choisi: Niveau) {
      modifier(({ niveau }) => ({ niveau: niveauApresChoix(niveau, choisi), ...SANS_TEXTES }));
    },
    enregistrerChiffresReels(chiffresReels: ChiffresReels) {
      modifier(() => ({ chiffresReels, ...SANS_TEXTES }));
    },
    retirerChiffresReels() {
      modifier(() => ({ chiffresReels: undefined, ...SANS_TEXTES }));
    },
    enregistrerTexteIA(cle: string, texte: string, original: string) {
      modifier(({ textesIA, originauxIA }) => ({
        textesIA: { ...textesIA, [cle]: texte },
        originauxIA: { ...originauxIA, [cle]: original },
      }));
    },
    enregistrerVocal,
    cloreVocal,
    mesure: (type: 'pdf_partage' | 'recit_confirme') => mesurer({ type }),
    niveauAtteint,
  };
}
