/**
 * The tracking by the enterprise platform, for whoever is signed in. She is followed only if she agreed,
 * and what was agreed by one account counts for no other.
 */
import { creerAbonnes } from '../core/abonnes';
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
import { lireAccordsStockes, ouvrirStocke } from './stockeSuivi';

/** What `useSuiviQv` gives. */
export interface ValeurSuivi {
  /** The server knows the account: she can be asked, and can change her mind. */
  readonly disponible: boolean;
  readonly pdfDisponible: boolean;
  /** The server must be told before the phone forgets everything. */
  readonly suiviAArreter: boolean;
  readonly accords: Accords | null;
  /** The question that she is to be asked now. */
  readonly ecran: EcranSuivi | null;

  readonly repondreAnnonce: (suivre: boolean) => void;
  readonly repondreCopiePdf: (oui: boolean) => void;
  readonly changerSuivre: (suivre: boolean) => void;
  readonly changerCopiePdf: (oui: boolean) => void;
  /** She has just shared the PDF of this project's plan. */
  readonly signalerPartagePdf: (projetId: string) => void;
  /** Gives true once nobody follows her any more, false when the server could not be told in time. */
  readonly arreterAuMieux: () => Promise<boolean>;
  /** Sends nothing more, without telling the server. */
  readonly cesser: () => void;
}

const PERSONNE = { connecte: false, sujet: null };

export function creerSuivi(services: ServicesSuivi) {
  const abonnes = creerAbonnes();
  const memoire: MemoireSuivi = {
    pdfFermeLe: 0,
    pdfPasAvant: 0,
    clePdf: { courante: null },
    rejoues: new Set(),
    contenus: new Map(),
  };
  let telephone: Telephone = { enLigne: true, actif: true, chemin: '', feuilleOuverte: false };
  /** A signed-in user has no subject until the identity provider has said who she is. */
  let qui: { readonly connecte: boolean; readonly sujet: string | null } = PERSONNE;
  let suivi: SuiviCompte | null = null;
  /** What the phone holds, for as long as nobody knows whose it is. */
  let accordsGardes: Accords | null = null;
  let chargements = 0;
  let valeur: ValeurSuivi | undefined;

  const actions = {
    repondreAnnonce: (suivre: boolean) => suivi?.actions.repondreAnnonce(suivre),
    repondreCopiePdf: (oui: boolean) => suivi?.actions.repondreCopiePdf(oui),
    changerSuivre: (suivre: boolean) => suivi?.actions.changerSuivre(suivre),
    changerCopiePdf: (oui: boolean) => suivi?.actions.changerCopiePdf(oui),
    signalerPartagePdf: (projetId: string) => suivi?.actions.signalerPartagePdf(projetId),
    cesser: () => suivi?.actions.cesser(),
    async arreterAuMieux(): Promise<boolean> {
      if (suivi) return suivi.actions.arreterAuMieux();
      // Only her own token can stop it. Asking for one has the provider say who she is.
      if (qui.connecte) void services.session().jetonAcces();
      return !qui.connecte;
    },
  };

  /** Something has changed: who is signed in, her projects, their documents. */
  function suivre(): void {
    const { etat, utilisateur } = services.session();
    changerDeCompte({ connecte: etat === 'connecte', sujet: utilisateur?.sub ?? null });
    prevenir();
  }

  function suivreTelephone(nouveau: Telephone): void {
    const avant = telephone;
    telephone = nouveau;
    suivi?.suivreTelephone(avant);
    prevenir();
  }

  function changerDeCompte(autre: typeof qui): void {
    if (autre.connecte === qui.connecte && autre.sujet === qui.sujet) return;
    qui = autre;
    suivi?.finir();
    suivi = null;
    chargements += 1;
    if (qui.connecte) charger(qui.sujet).catch(signaler);
    else accordsGardes = null;
  }

  async function charger(sujet: string | null): Promise<void> {
    const mien = chargements;
    const depasse = () => mien !== chargements;
    if (sujet === null) {
      const gardes = await lireAccordsStockes(services);
      if (depasse()) return;
      accordsGardes = gardes;
      return prevenir();
    }
    const cle = await cleCompte(sujet);
    const stocke = await ouvrirStocke(services, cle, depasse);
    if (!stocke) return;
    const compte = { sujet, cle };
    suivi = creerSuiviCompte(
      creerCoeurSuivi(compte, stocke, services, memoire, () => telephone, prevenir),
    );
    suivi.joindre();
    prevenir();
  }

  function prevenir(): void {
    valeur = undefined;
    suivi?.regarder();
    abonnes.prevenir();
  }

  function calculer(): ValeurSuivi {
    if (!suivi) {
      const aArreter = qui.connecte && suiviAArreter(accordsGardes, false);
      return { ...INDISPONIBLE, suiviAArreter: aArreter, ...actions };
    }
    const { coeur } = suivi;
    const { accords, serveur, introuvableLe, declarables, planPret } = coeur.etat();
    const disponible = serveur !== null;
    const pdfDisponible = coeur.pdfOuvert();
    const ecran = ecranAMontrer({
      connecte: qui.connecte,
      disponible,
      pdfDisponible,
      accords,
      declarables,
      planPretActif: planPret,
      surOnglet: estEcranOnglet(telephone.chemin),
      feuilleOuverte: telephone.feuilleOuverte,
    });
    const aArreter = suiviAArreter(accords, introuvableLe > 0);
    return { disponible, pdfDisponible, suiviAArreter: aArreter, accords, ecran, ...actions };
  }

  return {
    suivre,
    suivreTelephone,
    arreter: () => changerDeCompte(PERSONNE),
    /** The same object until something changes. */
    lire: (): ValeurSuivi => (valeur ??= calculer()),
    abonner: abonnes.abonner,
  };
}

const INDISPONIBLE = { disponible: false, pdfDisponible: false, accords: null, ecran: null };
