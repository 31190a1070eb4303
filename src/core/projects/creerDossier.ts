/** The project store: all that the user told, in memory and on the phone, and what screens do with it. */
import type { ReglagesAppli } from '../settings/reglages';
import { cleProjet } from './projets';
import { fichiersOrphelins } from './vocaux';
import { vocalInterrompu } from './vocalInterrompu';
import { creerAcces } from './acces';
import { charger } from './chargement';
import { creerCoeur, type Services } from './coeur';
import { creerEffacements } from './effacement';
import type { Donnees } from './etat';
import { creerProjetOuvert } from './projetOuvert';
import { creerProjetsDuTelephone } from './projetsDuTelephone';
import { avecChangement } from '../settings/reglagesStockes';
import { creerTranscription } from './transcription';

export type Dossier = ReturnType<typeof creerDossier>;

/** What `useDossier` gives. */
export type ValeurDossier = Donnees & Dossier['operations'];

export function creerDossier(services: Services) {
  const coeur = creerCoeur(services);
  const acces = creerAcces(coeur);
  const transcription = creerTranscription(coeur);
  const { modifierReponses, ...ouvert } = creerProjetOuvert(coeur);
  const telephone = creerProjetsDuTelephone(coeur);
  const effacements = creerEffacements(coeur, telephone.nouveauProjet);
  const enAttente: (() => void)[] = [];

  /** What is asked before the load is over happens after it, to what was loaded. */
  function apresChargement(action: () => void): void {
    if (coeur.etat().pret) action();
    else enAttente.push(action);
  }

  function differer<Args extends readonly unknown[]>(action: (...args: Args) => void) {
    return (...args: Args): void => apresChargement(() => action(...args));
  }

  function promettre<Args extends readonly unknown[], Resultat>(
    action: (...args: Args) => Promise<Resultat>,
  ) {
    return (...args: Args): Promise<Resultat> =>
      new Promise((resolve) => apresChargement(() => resolve(action(...args))));
  }

  async function demarrer(): Promise<void> {
    const { etat, migre, reglagesIllisibles, aSupprimer, orphelins } = await charger(services);
    coeur.poser(etat, { avecReglages: !reglagesIllisibles });
    if (migre && migre.id !== etat.projet?.id) {
      coeur.ecritures.ecrire(cleProjet(migre.id), migre);
      coeur.sauverListe();
    }
    effacements.finirEffacements();
    for (const action of enAttente.splice(0)) action();
    if (etat.projet) void coeur.supprimerVocaux(etat.projet.id, aSupprimer);
    const rendus = rangerVocaux(orphelins);
    const { projet } = coeur.etat();
    if (projet) await coeur.rapatrierVocaux(projet);
    // Not before they lie where they stay.
    if (rendus) void transcription.passer();
  }

  /**
   * What the end of the app cut short is its question's; what nothing needs any more goes. Gives true when a
   * question has its recording back.
   */
  function rangerVocaux(orphelins: readonly string[]): boolean {
    const { projet, resumes } = coeur.etat();
    let rendus = false;
    // Not those that a project has just been given.
    for (const uri of fichiersOrphelins(orphelins, projet?.vocaux ?? {})) {
      const interrompu = vocalInterrompu(uri);
      if (interrompu && resumes.some(({ id }) => id === interrompu.projetId)) {
        ouvert.enregistrerVocal(interrompu.question, uri, interrompu.projetId);
        rendus = true;
      } else {
        void services.vocaux.supprimer(uri);
      }
    }
    return rendus;
  }

  async function ouvrirProjet(id: string) {
    const issue = await telephone.ouvrirProjet(id);
    if (issue === 'ouvert') void transcription.passer();
    return issue;
  }

  function enregistrerVocal(question: string, uri: string, projetId?: string): void {
    ouvert.enregistrerVocal(question, uri, projetId);
    transcription.suivreVocal(uri);
  }

  async function effacerTout(): Promise<void> {
    await effacements.effacerTout();
    // A guest's server stays the same, and so asks for no new catalogue by itself.
    void acces.rafraichirCatalogue();
  }

  /** The user is back, or the network: what was waiting for them goes on. */
  function relancer(): void {
    const { pret, reglages } = coeur.etat();
    if (!pret) return;
    // It may be another day: her plan bears its date.
    coeur.changer((avant) => ({ ...avant }));
    coeur.ecritures.reprendre();
    void transcription.passer();
    acces.reprendre();
    if (reglages.mesuresUsage) void services.envoyerMesures(reglages.apiUrl);
  }

  function suivreReseau(horsLigne: boolean): void {
    transcription.suivreReseau(horsLigne);
    if (!horsLigne) relancer();
  }

  const operations = {
    modifierReponses,
    repondre: differer(ouvert.repondre),
    repondrePlusieurs: differer(ouvert.repondrePlusieurs),
    effacerReponse: differer(ouvert.effacerReponse),
    garderSaisieCommencee: differer(ouvert.garderSaisieCommencee),
    chercherFinancement: differer(ouvert.chercherFinancement),
    basculerOffre: differer(ouvert.basculerOffre),
    monterNiveau: differer(ouvert.monterNiveau),
    enregistrerChiffresReels: differer(ouvert.enregistrerChiffresReels),
    retirerChiffresReels: differer(ouvert.retirerChiffresReels),
    enregistrerTexteIA: differer(ouvert.enregistrerTexteIA),
    enregistrerVocal: differer(enregistrerVocal),
    rendreVocal: transcription.rendreVocal,
    cloreVocal: differer(ouvert.cloreVocal),
    mesure: differer(ouvert.mesure),
    niveauAtteint: differer(ouvert.niveauAtteint),

    ouvrirProjet: promettre(ouvrirProjet),
    nouveauProjet: differer(telephone.nouveauProjet),
    commencer: differer(telephone.commencer),
    supprimerProjet: promettre(effacements.supprimerProjet),
    effacerTout: promettre(effacerTout),

    changerReglages: differer((partiel: Partial<ReglagesAppli>) =>
      coeur.changer((avant) => ({
        ...avant,
        reglages: avecChangement(avant.reglages, partiel),
      })),
    ),
    rafraichirCatalogue: promettre(acces.rafraichirCatalogue),
    reessayerVocaux: differer(() => void transcription.passer({ force: true })),
    oublierVocauxPerdus: differer(() => coeur.changer((avant) => ({ ...avant, perdus: 0 }))),

    /** For the records of others: saved, held back and erased as the projects are. */
    ecritures: coeur.ecritures,
  };

  let lue: { readonly etat: unknown; readonly valeur: ValeurDossier } | undefined;

  /** The same object until something changes. */
  function lire(): ValeurDossier {
    const etat = coeur.etat();
    if (lue?.etat !== etat) lue = { etat, valeur: { ...coeur.donnees(), ...operations } };
    return lue.valeur;
  }

  return {
    operations,
    lire,
    abonner: coeur.abonner,
    demarrer,
    relancer,
    suivreReseau: differer(suivreReseau),
    suivreSession: differer(acces.suivreSession),
    arreter: transcription.arreter,
  };
}
