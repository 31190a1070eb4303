/**
 * The memory of one account's tracking, from its load until another begins. What is still under way
 * then sends nothing more and changes nothing: somebody else may hold the phone.
 */
import type { Piece } from '../core/documents/piece';
import type { Donnees } from '../core/projects/etat';
import { API_PAR_DEFAUT, jetonPourBase } from '../core/server/adresse';
import type { ValeurSession } from '../core/session/creerSession';
import type * as stockage from '../core/storage/stockage';
import { CLE_ACCORDS } from './accords';
import type * as client from './client';
import type { ClePdf } from './confierPlan';
import { depuisMoinsDe, FERMETURE_MS } from './delais';
import { CLE_FILE } from './demandes';
import { CLE_PROJETS_LOCAUX } from './etatLocal';
import type { ContenuProjet } from './faits';
import type { fabriquerPdfPlan } from './pdfPlan';
import type { EtatServeur } from './protocole';
import type { EtatStocke } from './stockeSuivi';
import type { EvenementSuivi, Registre } from './viderFile';

/** All that the tracking asks of the world around it. */
export interface ServicesSuivi {
  readonly maintenant: () => number;
  readonly uuid: () => string;
  readonly lireEtat: typeof stockage.lireEtat;
  readonly ecrire: typeof stockage.ecrire;
  readonly client: Pick<
    typeof client,
    'lireSuivi' | 'envoyerAccords' | 'declarerProjet' | 'confierPdf'
  >;
  readonly fabriquerPdfPlan: typeof fabriquerPdfPlan;
  /** These three as they are when asked. */
  readonly session: () => Pick<ValeurSession, 'etat' | 'utilisateur' | 'jetonAcces'>;
  readonly dossier: () => Donnees;
  /** Null while the open project's documents are not loaded. */
  readonly pieces: () => readonly Piece[] | null;
}

/** The phone, and what it shows. */
export interface Telephone {
  readonly enLigne: boolean;
  /** The app is in the foreground. */
  readonly actif: boolean;
  /** Of the screen in front. */
  readonly chemin: string;
  readonly feuilleOuverte: boolean;
}

/** What is kept as long as the app runs, whoever signs in. Times are in milliseconds, 0 for none. */
export interface MemoireSuivi {
  pdfFermeLe: number;
  /** No PDF is made before this. */
  pdfPasAvant: number;
  readonly clePdf: ClePdf;
  readonly rejoues: Set<string>;
  /** By project id and time of change. */
  readonly contenus: Map<string, ContenuProjet>;
}

export interface EtatSuivi extends EtatStocke {
  /** What the server last said, or null when it has said nothing yet. */
  readonly serveur: EtatServeur | null;
  readonly lueLe: number;
  /** When the server last said that it does not know the account. */
  readonly introuvableLe: number;
  /** No token can be had: nothing is sent until she comes back to the app. */
  readonly sansJeton: boolean;
  /** How many projects may be declared. */
  readonly declarables: number;
  /** Of the open project. */
  readonly planPret: boolean;
  /** Counts the news after which there may be something to declare or to copy. */
  readonly nouvelles: number;
}

const CLES = { accords: CLE_ACCORDS, locaux: CLE_PROJETS_LOCAUX, file: CLE_FILE } as const;

export interface Compte {
  readonly sujet: string;
  /** Names the account in what is stored. */
  readonly cle: string;
}

export type CoeurSuivi = ReturnType<typeof creerCoeurSuivi>;

export function creerCoeurSuivi(
  compte: Compte,
  stocke: EtatStocke,
  services: ServicesSuivi,
  memoire: MemoireSuivi,
  telephone: () => Telephone,
  prevenir: () => void,
) {
  let ouvert = true;
  let etat: EtatSuivi = {
    ...stocke,
    serveur: null,
    lueLe: 0,
    introuvableLe: 0,
    sansJeton: false,
    declarables: 0,
    planPret: false,
    nouvelles: 0,
  };

  /** The session itself is asked: on a shared phone it may already be somebody else's. */
  function vivant(): boolean {
    return ouvert && services.session().utilisateur?.sub === compte.sujet;
  }

  function changer(partiel: Partial<EtatSuivi>): void {
    const avant = etat;
    etat = { ...avant, ...partiel };
    for (const champ of ['accords', 'locaux', 'file'] as const) {
      if (etat[champ] !== avant[champ] && vivant()) void services.ecrire(CLES[champ], etat[champ]);
    }
    prevenir();
  }

  function registre<Champ extends keyof EtatStocke>(champ: Champ): Registre<EtatStocke[Champ]> {
    return { lire: () => etat[champ], poser: (valeur) => changer({ [champ]: valeur }) };
  }

  async function configuration(): Promise<client.ConfigSuivi | null> {
    if (!vivant() || etat.sansJeton) return null;
    const { apiUrl } = services.dossier().reglages;
    const jeton = jetonPourBase(apiUrl, await services.session().jetonAcces(), API_PAR_DEFAUT);
    return jeton === null ? null : { base: apiUrl, jeton };
  }

  function evenement(nom: EvenementSuivi): void {
    switch (nom) {
      case 'inerte':
        return eteindre();
      case 'arret_jeton':
        return changer({ sansJeton: true });
      case 'plan_accepte':
        return changer({ nouvelles: etat.nouvelles + 1 });
      case 'pdf_ferme':
        memoire.pdfFermeLe = services.maintenant();
        return prevenir();
      case 'introuvable':
        return changer({ introuvableLe: services.maintenant(), serveur: null });
    }
  }

  /** Nothing is sent or stored any more until the next load. */
  function eteindre(): void {
    ouvert = false;
    prevenir();
  }

  function pdfOuvert(): boolean {
    const ferme = depuisMoinsDe(FERMETURE_MS, memoire.pdfFermeLe, services.maintenant());
    return etat.serveur?.pdf === true && !ferme;
  }

  return {
    compte,
    services,
    memoire,
    telephone,
    etat: () => etat,
    changer,
    accords: registre('accords'),
    locaux: registre('locaux'),
    file: registre('file'),
    vivant,
    eteindre,
    configuration,
    evenement,
    pdfOuvert,
    heure: () => new Date(services.maintenant()).toISOString(),
  };
}
