/** The state of the store: every change applies to the latest one, and saves what it touched. */
import type { Classeur } from '../documents/classeur';
import type { Magasin } from '../../platform/magasin';
import { creerAbonnes } from '../abonnes';
import type { ValeurNotifications } from '../notifications/creerNotifications';
import type * as mesures from '../server/mesures';
import {
  avecResume,
  CLE_PROJET_ACTIF,
  CLE_PROJETS,
  cleProjet,
  resumesEffaces,
  type Projet,
  type ResumeProjet,
} from './projets';
import type * as serveur from '../server/serveur';
import type { ValeurSession } from '../session/creerSession';
import type * as stockage from '../storage/stockage';
import { creerEcritures } from '../storage/ecritures';
import { creerDonnees, ETAT_INITIAL, type Etat } from './etat';
import { resumer } from './fiches';
import { avecChangement, creerRetards, type Changement } from './retards';
import { aStocker } from '../settings/reglagesStockes';

export const CLE_REGLAGES = 'reglages';
export const CLE_CATALOGUE = 'catalogue';

/** By then the question that follows an answer shows. */
const RESUME_APRES_MS = 100;

/** All that the store asks of the world around it. */
export interface Services {
  readonly magasin: Magasin;
  readonly effacerStockage: typeof stockage.effacerStockage;
  /** The recordings' files. Only `perdu` knows that one does not exist. */
  readonly vocaux: {
    readonly lister: () => Promise<readonly string[]>;
    readonly lire: (uri: string) => Promise<string | null>;
    readonly perdu: (uri: string) => Promise<boolean>;
    readonly supprimer: (uri: string) => Promise<void>;
    /** Gives a lasting copy of one that the system may delete, or null. */
    readonly copier: (uri: string) => Promise<string | null>;
  };
  readonly documents: Pick<
    Classeur,
    | 'pendantEffacement'
    | 'effacerPiecesProjet'
    | 'effacerVisibles'
    | 'effacerToutesLesPieces'
    | 'effacerToutesLesCopies'
  >;
  readonly chargerCatalogue: typeof serveur.chargerCatalogue;
  readonly transcrire: typeof serveur.transcrire;
  readonly mesurer: typeof mesures.mesurer;
  readonly envoyerMesures: typeof mesures.envoyerMesures;
  readonly oublierMesures: typeof mesures.oublierMesures;
  readonly jetonAcces: ValeurSession['jetonAcces'];
  readonly notifier: ValeurNotifications['notifier'];
  readonly alerteFaite: ValeurNotifications['marquerCleLue'];
  readonly oublierAlertes: ValeurNotifications['oublierProjet'];
  readonly proposerAlertes: ValeurNotifications['proposerAlertes'];
}

export type Coeur = ReturnType<typeof creerCoeur>;

export function creerCoeur(services: Services) {
  const ecritures = creerEcritures(services.magasin, (memoirePleine) =>
    changer((avant) =>
      avant.memoirePleine === memoirePleine ? avant : { ...avant, memoirePleine },
    ),
  );
  const retards = creerRetards(ecritures, (projet) => {
    // She may have erased it since.
    if (estListe(etat, projet)) sauverProjet(projet);
  });
  const donneesDe = creerDonnees();
  const abonnes = creerAbonnes();
  /** The projects whose summary is not made yet. */
  const aResumer = new Map<string, Projet>();
  let etat = ETAT_INITIAL;

  function changer(transition: (etat: Etat) => Etat): void {
    const avant = etat;
    etat = transition(avant);
    if (etat === avant) return;
    if (etat.reglages !== avant.reglages) sauverReglages();
    if (etat.catalogue !== avant.catalogue) ecritures.ecrire(CLE_CATALOGUE, etat.catalogue);
    if (etat.projet?.id !== avant.projet?.id) sauverActif();
    if (etat.projet && toucheLeProjet(avant, etat)) sauverProjet(etat.projet);
    if (changeLaListe(avant, etat)) sauverListe();
    abonnes.prevenir();
  }

  /** Changes the open project, if there is one, and dates the change. */
  function modifier(changement: Changement): void {
    changer((avant) => {
      const projet = avant.projet && avecChangement(avant.projet, changement);
      return projet === avant.projet ? avant : { ...avant, projet };
    });
  }

  /** Also a project that she has left since. */
  function modifierProjet(id: string, changement: Changement): void {
    if (etat.projet?.id === id) modifier(changement);
    else retards.ajouter(id, changement);
  }

  /** Takes a whole state, as loaded or after an erasure, and stores what was repaired in it. */
  function poser(nouveau: Etat, { avecReglages = true } = {}): void {
    etat = nouveau;
    if (etat.projet) {
      ecritures.ecrire(cleProjet(etat.projet.id), etat.projet);
      etat = avecResumeDe(etat, etat.projet);
    }
    // First: if the app ends now, the next start finds there whose files are left.
    if (etat.projet || etat.aFinirDEffacer.length > 0) sauverListe();
    if (avecReglages) sauverReglages();
    sauverActif();
    abonnes.prevenir();
  }

  function sauverReglages(): void {
    ecritures.ecrire(CLE_REGLAGES, aStocker(etat.reglages));
  }

  function sauverListe(): void {
    const liste = [...etat.resumes, ...resumesEffaces(etat.aFinirDEffacer)];
    ecritures.ecrire(CLE_PROJETS, liste.length > 0 ? liste : null);
  }

  function sauverActif(): void {
    ecritures.ecrire(CLE_PROJET_ACTIF, etat.projet?.id ?? null);
  }

  /**
   * Whole, at once. Its summary counts what is left at every level, which takes longer than all else that
   * follows an answer: it comes a little later.
   */
  function sauverProjet(projet: Projet): void {
    ecritures.ecrire(cleProjet(projet.id), projet);
    if (!estListe(etat, projet)) {
      etat = avecResumeDe(etat, projet);
      return;
    }
    if (aResumer.size === 0) setTimeout(resumerLesAttendus, RESUME_APRES_MS);
    aResumer.set(projet.id, projet);
  }

  function resumerLesAttendus(): void {
    const attendus = [...aResumer.values()];
    aResumer.clear();
    // Not those that have been erased since.
    changer((avant) =>
      attendus.filter((projet) => estListe(avant, projet)).reduce(avecResumeDe, avant),
    );
  }

  function avecResumeDe(avant: Etat, projet: Projet): Etat {
    const resume = resumer(projet, donneesDe({ ...avant, projet }));
    return { ...avant, resumes: avecResume(avant.resumes, resume) };
  }

  /** Recordings go once the record that no longer names them is stored: the battery may die before. */
  async function supprimerVocaux(projetId: string, uris: readonly string[]): Promise<void> {
    if (uris.length === 0 || !(await ecritures.stocker(cleProjet(projetId)))) return;
    await Promise.all(uris.map((uri) => services.vocaux.supprimer(uri)));
  }

  /** A recording whose move failed once lies where the system empties: it is moved when next seen. */
  async function rapatrierVocaux({ id, vocaux }: Projet): Promise<void> {
    for (const [question, uri] of Object.entries(vocaux)) {
      const gardee = await services.vocaux.copier(uri);
      if (!gardee) continue;
      const { projet } = etat;
      const perimee = projet?.id !== id || projet.vocaux[question] !== uri;
      if (perimee) {
        await services.vocaux.supprimer(gardee);
        continue;
      }
      changer((avant) => ({
        ...avant,
        projet: avant.projet && {
          ...avant.projet,
          vocaux: { ...avant.projet.vocaux, [question]: gardee },
        },
      }));
      await supprimerVocaux(id, [uri]);
    }
  }

  return {
    services,
    ecritures,
    etat: () => etat,
    donnees: () => donneesDe(etat),
    abonner: abonnes.abonner,
    changer,
    modifier,
    modifierProjet,
    rattraper: retards.rattraper,
    poser,
    sauverListe,
    supprimerVocaux,
    rapatrierVocaux,
  };
}

function estListe({ resumes }: Etat, { id }: Projet): boolean {
  return resumes.some((resume) => resume.id === id);
}

/**
 * Not by how far the open project is: every answer changes that, and would cost more to store with each
 * project on the phone. A start counts it anew.
 */
function changeLaListe(avant: Etat, apres: Etat): boolean {
  const ouvert = apres.projet?.id;
  if (ouvert !== avant.projet?.id || apres.resumes.length !== avant.resumes.length) return true;
  if (apres.aFinirDEffacer !== avant.aFinirDEffacer) return true;
  return apres.resumes.some((resume, i) => {
    const ancien = avant.resumes[i];
    return resume !== ancien && !(resume.id === ouvert && ancien && ditPareil(resume, ancien));
  });
}

function ditPareil(resume: ResumeProjet, autre: ResumeProjet): boolean {
  return (['id', 'nomProjet', 'niveau', 'etat'] as const).every(
    (champ) => resume[champ] === autre[champ],
  );
}

/** What the summary is made of. */
function toucheLeProjet(avant: Etat, apres: Etat): boolean {
  return (
    apres.projet !== avant.projet ||
    apres.catalogue !== avant.catalogue ||
    apres.reglages.tauxUsdCdf !== avant.reglages.tauxUsdCdf ||
    apres.reglages.ville !== avant.reglages.ville
  );
}
