/**
 * The tracking by the enterprise platform, for whoever is signed in. She is followed only if she agreed,
 * and what was agreed by one account counts for no other.
 */
import { creerAbonnes } from '../core/abonnes';
import type { ResumeProjet } from '../core/projects/projets';
import type { EtatSession } from '../core/session/coffre';
import { signaler } from '../core/signaler';
import { suiviAArreter, type Accords } from './accords';
import {
  creerCoeurSuivi,
  type MemoireSuivi,
  type ServicesSuivi,
  type Telephone,
} from './coeurSuivi';
import { cleCompte } from './contenu';
import { creerSuiviCompte, type SuiviCompte } from './creerSuiviCompte';
import { ecranAMontrer, estEcranOnglet, type EcranSuivi } from './ecranAMontrer';
import { ouvrirSuivi, remplacerAnciennes } from './ouvrirSuivi';
import { CLE_SUIVI, partDe, type SuiviStocke } from './stockeSuivi';

/** What `useSuiviQv` gives. */
export interface ValeurSuivi {
  /** She can say yes or no, also without a network once she has answered. */
  readonly disponible: boolean;
  /** The same of a copy of her plan. */
  readonly pdfDisponible: boolean;
  /** The server must be told before the phone forgets everything. */
  readonly suiviAArreter: boolean;
  readonly accords: Accords | null;
  /** The question that she is to be asked now. */
  readonly ecran: EcranSuivi | null;
  /** All on the phone but those of another account: what she may erase as hers. */
  readonly mesProjets: readonly ResumeProjet[];

  readonly repondreAnnonce: (suivre: boolean) => void;
  readonly repondreCopiePdf: (oui: boolean) => void;
  readonly changerSuivre: (suivre: boolean) => void;
  readonly changerCopiePdf: (oui: boolean) => void;
  /** She has just shared the PDF of this project's plan. */
  readonly signalerPartagePdf: (projetId: string) => void;
  /** Before she signs out: tells the platform what she has erased, if it takes no more than some seconds. */
  readonly direEffaces: () => Promise<void>;
  /** Gives true once nobody follows her any more, false when the server could not be told in time. */
  readonly arreterAuMieux: () => Promise<boolean>;
  /** Sends nothing more, without telling the server. */
  readonly cesser: () => void;
}

/** A signed-in user has no subject until the identity provider has said who she is. */
interface Qui {
  readonly etat: EtatSession;
  readonly sujet: string | null;
}

export function creerSuivi(services: ServicesSuivi) {
  const abonnes = creerAbonnes();
  const memoire: MemoireSuivi = {
    pdfFermeLe: 0,
    pdfPasAvant: 0,
    pdfEchecs: 0,
    clePdf: { courante: null },
    rejoues: new Set(),
    contenus: new Map(),
  };
  let telephone: Telephone = { enLigne: true, actif: true, chemin: '', feuilleOuverte: false };
  /** Null while nobody has been looked for. */
  let qui: Qui | null = null;
  let suivi: SuiviCompte | null = null;
  /** What the phone holds while nobody is followed. */
  let garde: SuiviStocke | null = null;
  let chargements = 0;
  let valeur: ValeurSuivi | undefined;

  const actions = {
    repondreAnnonce: (suivre: boolean) => suivi?.actions.repondreAnnonce(suivre),
    repondreCopiePdf: (oui: boolean) => suivi?.actions.repondreCopiePdf(oui),
    changerSuivre: (suivre: boolean) => suivi?.actions.changerSuivre(suivre),
    changerCopiePdf: (oui: boolean) => suivi?.actions.changerCopiePdf(oui),
    signalerPartagePdf: (projetId: string) => suivi?.actions.signalerPartagePdf(projetId),
    direEffaces: async () => suivi?.actions.direEffaces(),
    cesser(): void {
      suivi?.actions.cesser();
      if (!garde?.dernier) return;
      garde = { ...garde, dernier: null };
      services.ecritures.ecrire(CLE_SUIVI, garde);
      prevenir();
    },
    /** Only her own token can stop it. */
    arreterAuMieux: async () => suivi?.actions.arreterAuMieux() ?? !resteSuivie(),
  };

  /** Something has changed: who is signed in, her projects, their documents. */
  function suivre(): void {
    // Whose the projects are cannot be told before they are there.
    if (!services.dossier().pret) return;
    const { etat, utilisateur } = services.session();
    changerDeCompte({ etat, sujet: utilisateur?.sub ?? null });
    prevenir();
  }

  function suivreTelephone(nouveau: Telephone): void {
    const avant = telephone;
    telephone = nouveau;
    suivi?.suivreTelephone(avant);
    prevenir();
  }

  function changerDeCompte(autre: Qui | null): void {
    if (autre?.etat === qui?.etat && autre?.sujet === qui?.sujet) return;
    if (qui?.etat === 'connecte' && autre?.etat === 'invite') suivi?.coeur.quitter();
    qui = autre;
    suivi?.finir();
    suivi = null;
    garde = null;
    chargements += 1;
    if (qui) charger(qui).catch(signaler);
  }

  async function charger({ etat, sujet }: Qui): Promise<void> {
    const mien = chargements;
    const sienne = sujet === null ? null : await cleCompte(sujet);
    const projets = services.dossier().projets.map(({ id }) => id);
    const ouverture = await ouvrirSuivi(services.ecritures, projets);
    if (mien !== chargements) return;
    const { stocke, lu, restes } = ouverture;
    if (lu && restes) remplacerAnciennes(services.ecritures, stocke).catch(signaler);
    const cle = sienne ?? stocke.dernier;
    if (etat !== 'connecte' || cle === null) {
      garde = stocke;
      return prevenir();
    }
    const coeur = creerCoeurSuivi(
      { sujet, cle },
      ouverture,
      services,
      memoire,
      () => telephone,
      prevenir,
    );
    if (stocke.dernier !== cle) coeur.sauver();
    suivi = creerSuiviCompte(coeur);
    suivi.joindre();
    prevenir();
  }

  /** Her sign-in has ended by itself, and the server goes on following her. */
  function resteSuivie(): boolean {
    return Boolean(garde?.dernier && suiviAArreter(partDe(garde, garde.dernier).accords, false));
  }

  function prevenir(): void {
    valeur = undefined;
    suivi?.regarder();
    abonnes.prevenir();
  }

  function mesProjets(): readonly ResumeProjet[] {
    const aQui = suivi?.coeur.etat().aQui ?? garde?.projets;
    // Until the phone has told whose each is, none is known to be hers.
    if (!aQui) return [];
    const compte = suivi?.coeur.compte.cle ?? garde?.dernier ?? null;
    return services.dossier().projets.filter(({ id }) => (aQui[id] ?? compte) === compte);
  }

  /** Screens and actions go by the same thing: whether the tracking is alive. */
  function calculer(): ValeurSuivi {
    const communs = { mesProjets: mesProjets(), ...actions };
    if (!suivi?.coeur.vivant()) {
      return { ...INDISPONIBLE, suiviAArreter: resteSuivie(), ...communs };
    }
    const { coeur } = suivi;
    const { accords, serveur, introuvableLe, declarables, planPret } = coeur.etat();
    const ecran = ecranAMontrer({
      disponible: serveur !== null,
      pdfDisponible: coeur.pdfOuvert(),
      accords,
      declarables,
      planPretActif: planPret,
      surOnglet: estEcranOnglet(telephone.chemin),
      feuilleOuverte: telephone.feuilleOuverte,
    });
    return {
      disponible: serveur !== null || accords !== null,
      pdfDisponible: serveur ? coeur.pdfOuvert() : Boolean(accords?.copiePdf),
      suiviAArreter: suiviAArreter(accords, introuvableLe > 0),
      accords,
      ecran,
      ...communs,
    };
  }

  return {
    suivre,
    suivreTelephone,
    arreter: () => changerDeCompte(null),
    /** The same object until something changes. */
    lire: (): ValeurSuivi => (valeur ??= calculer()),
    abonner: abonnes.abonner,
  };
}

const INDISPONIBLE = { disponible: false, pdfDisponible: false, accords: null, ecran: null };
