/**
 * The memory of one account's tracking, from its load until another begins. What is still under way
 * then sends nothing more and changes nothing: somebody else may hold the phone.
 */
import type { Piece } from '../core/documents/piece';
import type { Donnees } from '../core/projects/etat';
import { API_PAR_DEFAUT, jetonPourBase } from '../core/server/adresse';
import type { ValeurSession } from '../core/session/creerSession';
import type * as client from './client';
import { refusATransmettre } from './accords';
import type { ClePdf } from './confierPlan';
import { depuisMoinsDe, FERMETURE_MS } from './delais';
import type { ContenuProjet } from './faits';
import type { EcrituresSuivi, Ouverture } from './ouvrirSuivi';
import type { fabriquerPdfPlan } from './pdfPlan';
import type { EtatServeur } from './protocole';
import { CLE_SUIVI, partDe, sansTitres, type PartSuivi, type SuiviStocke } from './stockeSuivi';
import type { EvenementSuivi, Registre } from './viderFile';

/** All that the tracking asks of the world around it. */
export interface ServicesSuivi {
  readonly maintenant: () => number;
  readonly uuid: () => string;
  readonly ecritures: EcrituresSuivi;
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
  /** Copies in a row that did not arrive. */
  pdfEchecs: number;
  readonly clePdf: ClePdf;
  readonly rejoues: Set<string>;
  /** By project id and time of change. */
  readonly contenus: Map<string, ContenuProjet>;
}

export interface EtatSuivi extends PartSuivi {
  /** Whose each project is. */
  readonly aQui: SuiviStocke['projets'];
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

const STOCKES = ['accords', 'locaux', 'file', 'aQui'] as const;

export interface Compte {
  /** Null until the provider has said who she is: the last account's part stands in, and sends nothing. */
  readonly sujet: string | null;
  /** Names the account in what is stored. */
  readonly cle: string;
}

export type CoeurSuivi = ReturnType<typeof creerCoeurSuivi>;

export function creerCoeurSuivi(
  compte: Compte,
  { stocke, lu }: Ouverture,
  services: ServicesSuivi,
  memoire: MemoireSuivi,
  telephone: () => Telephone,
  prevenir: () => void,
) {
  /** "muet" sends nothing more, but what she tells on the phone still becomes hers. */
  let cours: 'ouvert' | 'muet' | 'fini' = 'ouvert';
  let etat: EtatSuivi = {
    ...partDe(stocke, compte.cle),
    aQui: stocke.projets,
    serveur: null,
    lueLe: 0,
    introuvableLe: 0,
    sansJeton: false,
    declarables: 0,
    planPret: false,
    nouvelles: 0,
  };

  /** The session itself is asked: on a shared phone it may already be somebody else's. */
  function estLa(): boolean {
    const session = services.session();
    const sujet = session.utilisateur?.sub ?? null;
    return cours !== 'fini' && session.etat === 'connecte' && sujet === compte.sujet;
  }

  function vivant(): boolean {
    return cours === 'ouvert' && estLa();
  }

  function changer(partiel: Partial<EtatSuivi>): void {
    const avant = etat;
    etat = { ...avant, ...partiel };
    if (estLa() && STOCKES.some((champ) => etat[champ] !== avant[champ])) sauver();
    prevenir();
  }

  function aStocker(): SuiviStocke {
    const { accords, locaux, file, aQui } = etat;
    const comptes = { ...stocke.comptes, [compte.cle]: { accords, locaux, file } };
    return { ...stocke, comptes, dernier: compte.cle, projets: aQui };
  }

  function sauver(nouveau = aStocker()): void {
    // What could not be read may be there still: only an answer of hers takes its place.
    if (lu || etat.accords?.ecran1VuLe) services.ecritures.ecrire(CLE_SUIVI, nouveau);
  }

  /** She signs out herself: nobody waits for her any more, unless her "no" has not left yet. */
  function quitter(): void {
    const dernier = refusATransmettre(etat.accords) ? compte.cle : null;
    sauver(sansTitres({ ...aStocker(), dernier }));
  }

  function present(projetId: string): boolean {
    return services.dossier().projets.some(({ id }) => id === projetId);
  }

  /** The platform knows that this project is gone. */
  function oublier(projetId: string): void {
    const { [projetId]: _local, ...locaux } = etat.locaux;
    const { [projetId]: _compte, ...aQui } = etat.aQui;
    changer({ locaux, aQui });
  }

  function registre<Champ extends keyof PartSuivi>(champ: Champ): Registre<PartSuivi[Champ]> {
    return { lire: () => etat[champ], poser: (valeur) => changer({ [champ]: valeur }) };
  }

  async function configuration(): Promise<client.ConfigSuivi | null> {
    if (!vivant() || etat.sansJeton) return null;
    const { apiUrl } = services.dossier().reglages;
    // Asking for her token also has the provider say who she is.
    const jeton = jetonPourBase(apiUrl, await services.session().jetonAcces(), API_PAR_DEFAUT);
    return jeton === null || compte.sujet === null ? null : { base: apiUrl, jeton };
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

  /** Nothing is sent any more until the next load. */
  function eteindre(): void {
    cours = 'muet';
    prevenir();
  }

  /** Also one that is nobody's yet. */
  function estSien(projetId: string): boolean {
    const sonCompte = etat.aQui[projetId];
    if (sonCompte !== undefined) return sonCompte === compte.cle;
    return !stocke.incomplet || estReconnu(projetId);
  }

  /**
   * Whose it was may be lost, and whoever answers next is not its owner for that. It is hers when the
   * platform has it from her, or once she has worked on it since her answer.
   */
  function estReconnu(projetId: string): boolean {
    const reponduLe = etat.accords?.ecran1VuLe;
    if (!reponduLe || etat.serveur?.projets.some(({ projet_id }) => projet_id === projetId)) {
      return true;
    }
    const { projets } = services.dossier();
    return projets.some(({ id, modifieLe }) => id === projetId && modifieLe > reponduLe);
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
    estSien,
    present,
    oublier,
    sauver,
    quitter,
    estLa,
    vivant,
    eteindre,
    finir: () => void (cours = 'fini'),
    configuration,
    evenement,
    pdfOuvert,
    heure: () => new Date(services.maintenant()).toISOString(),
  };
}
