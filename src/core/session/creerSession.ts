/**
 * Who is signed in. The session changes in memory first and the vault follows, so that both take the
 * same steps in the same order: a refresh, a sign-in and a sign-out may well cross.
 */
import { randomUUID } from 'expo-crypto';
import { coffreSecret } from '../../platform/coffreSecret';
import { creerAbonnes } from '../abonnes';
import {
  CLE_DECONNEXION_ATTENTE,
  cleSessionExpiree,
  ecrireCoffre,
  expireeSansRenouvellement,
  lireCoffre,
  viderCoffre,
  viderCoffreAuMieux,
  type EtatSession,
  type Session,
} from './coffre';
import type { ValeurNotifications } from '../notifications/creerNotifications';
import { aLeRole, reclamationsIdValides } from './jetons';
import { auPlus, siAbandon } from '../server/requete';
import { CONFIG_OIDC } from './configOidc';
import * as identite from './identite';
import { utilisateurDe, type Utilisateur } from './utilisateur';
import { signalerFaute, siPanne } from '../signaler';

/** A token that ends sooner than this is not used any more. */
const MARGE_MS = 60_000;
/** A dead network may never answer, nor fail. */
const DELAI_RENOUVELLEMENT_MS = 60_000;
const DELAI_DECONNEXION_MS = 8000;
/** For each request of a sign-in. On the provider's own page she takes her time. */
const DELAI_CONNEXION_MS = 15_000;

export type IssueConnexion = 'ok' | 'annule' | 'erreur';

export interface ValeurSession {
  readonly etat: EtatSession;
  /** Null while signed out, and after a start until the provider could be reached. */
  readonly utilisateur: Utilisateur | null;
  /** True while a sign-in runs. */
  readonly enCours: boolean;
  /** Signs in, on the provider's own page. Never fails. */
  connecter(): Promise<IssueConnexion>;
  /** Gives up the sign-in that runs. */
  annuler(): void;
  /** Signs out; never fails. */
  deconnecter(): Promise<void>;
  /** An access token that is good for another minute, or null. */
  jetonAcces(): Promise<string | null>;
  aLeRole(role: string): boolean;
  /** Signs out, and fails when the phone would still hold the sign-in. */
  oublier(): Promise<void>;
}

export function creerSession(
  notifications: Pick<ValeurNotifications, 'notifier' | 'marquerTypeLu'>,
) {
  let etat: EtatSession = 'invite';
  let session: Session | null = null;
  let chargement: Promise<void> | undefined;
  let renouvellement: Promise<Session | null> | null = null;
  let connexion: Promise<IssueConnexion> | null = null;
  let depart: Promise<void> | null = null;
  /** Gives up the latest sign-in. */
  let abandon = new AbortController();
  const abonnes = creerAbonnes();

  const operations = { connecter, annuler, deconnecter, jetonAcces, oublier };
  let valeur = calculer();

  function calculer(): ValeurSession {
    const utilisateur = etat === 'connecte' && session ? utilisateurDe(session) : null;
    return {
      etat,
      utilisateur,
      enCours: connexion !== null,
      aLeRole: (role) => aLeRole(utilisateur?.roles, role),
      ...operations,
    };
  }

  function publier(nouvelEtat = etat): void {
    etat = nouvelEtat;
    valeur = calculer();
    abonnes.prevenir();
  }

  async function lacher(nouvelEtat: EtatSession): Promise<void> {
    session = null;
    publier(nouvelEtat);
    await viderCoffreAuMieux();
  }

  function demarrer(): Promise<void> {
    return (chargement ??= lireCoffre().then((gardee) => {
      if (!gardee || session) return;
      session = gardee;
      publier('connecte');
      void renouveler();
    }));
  }

  async function jetonAcces(): Promise<string | null> {
    const bonne = utilisable(session) ? session : await renouveler();
    return utilisable(bonne) ? bonne.access_token : null;
  }

  /** One at a time: the provider takes a refresh token once, and takes a second try for a theft. */
  function renouveler(): Promise<Session | null> {
    return (renouvellement ??= auPlus(
      DELAI_RENOUVELLEMENT_MS,
      demanderRenouvellement,
      null,
    ).finally(() => (renouvellement = null)));
  }

  async function demanderRenouvellement(): Promise<Session | null> {
    const ancienne = session;
    if (!ancienne?.refresh_token) return null;
    try {
      const reponse = await identite.renouveler(ancienne.refresh_token);
      if (session !== ancienne) return null;
      const nouvelle = identite.sessionDepuis(reponse, ancienne);
      session = nouvelle;
      const { idToken, recusMs: maintenantMs } = reponse;
      const valide = !idToken || reclamationsIdValides(idToken, { ...CONFIG_OIDC, maintenantMs });
      const gardee = valide && (await garder(nouvelle));
      if (session !== nouvelle) return null;
      if (!gardee) {
        await expirer();
        return null;
      }
      publier('connecte');
      return nouvelle;
    } catch (erreur) {
      signalerFaute(erreur);
      // Anything but a refusal says nothing about the session: there may just be no network.
      if (identite.estRefus(erreur) && session === ancienne) await expirer();
      return null;
    }
  }

  async function expirer(): Promise<void> {
    notifications.notifier(
      {
        cle: cleSessionExpiree(),
        type: 'session_expiree',
        projetId: null,
        message: { cle: 'reconnecte_toi' },
        lien: '/moi/compte',
        source: 'locale',
      },
      { systeme: true },
    );
    await lacher('expiree');
  }

  /** A second touch of the button joins the sign-in that runs. */
  function connecter(): Promise<IssueConnexion> {
    if (connexion) return connexion;
    abandon = new AbortController();
    const { signal } = abandon;
    connexion = Promise.race([entrer(signal), siAbandon(signal, 'annule' as const)])
      .catch(siPanne('erreur' as const))
      .finally(() => {
        connexion = null;
        publier();
      });
    publier();
    return connexion;
  }

  async function entrer(signal: AbortSignal): Promise<IssueConnexion> {
    // A sign-out that the provider hears of too late would end this sign-in as well.
    await depart;
    const fournisseur = await auPlus(DELAI_CONNEXION_MS, identite.decouvrir, null);
    if (!fournisseur) return 'erreur';
    const nonce = randomUUID();
    const redemander = (await coffreSecret.getItem(CLE_DECONNEXION_ATTENTE)) !== null;
    if (signal.aborted) return 'annule';
    const retour = await identite.ouvrirConnexion(fournisseur, { nonce, redemander });
    if (signal.aborted || retour === 'annule') return 'annule';
    if (retour === 'erreur') return 'erreur';

    const echanger = () => identite.echanger(fournisseur, retour);
    const reponse = await auPlus(DELAI_CONNEXION_MS, echanger, null);
    if (!reponse) return 'erreur';
    const nouvelle = identite.sessionDepuis(reponse);
    if (!signal.aborted) {
      session = nouvelle;
      const valide = reclamationsIdValides(reponse.idToken, {
        ...CONFIG_OIDC,
        nonce,
        maintenantMs: reponse.recusMs,
      });
      if (valide && (await garder(nouvelle)) && !signal.aborted) {
        publier('connecte');
        notifications.marquerTypeLu('session_expiree');
        void coffreSecret.removeItem(CLE_DECONNEXION_ATTENTE).catch(signalerFaute);
        return 'ok';
      }
      if (session === nouvelle) await lacher('invite');
    }
    void identite.revoquer(fournisseur, nouvelle);
    return signal.aborted ? 'annule' : 'erreur';
  }

  function annuler(): void {
    abandon.abort();
    identite.fermerConnexion();
  }

  function deconnecter(): Promise<void> {
    // A sign-in that still runs would bring somebody back.
    annuler();
    return (depart ??= sortir().finally(() => (depart = null)));
  }

  async function sortir(): Promise<void> {
    await demarrer();
    const quittee = session;
    await lacher('invite');
    if (!quittee) return;
    await coffreSecret.setItem(CLE_DECONNEXION_ATTENTE, '1').catch(signalerFaute);
    await auPlus(DELAI_DECONNEXION_MS, (signal) => prevenir(quittee, signal), undefined).catch(
      signalerFaute,
    );
  }

  /** Tells the provider that the user left. Until it knows, the next sign-in asks who is there. */
  async function prevenir(quittee: Session, signal: AbortSignal): Promise<void> {
    const fournisseur = await identite.decouvrir();
    if (quittee.refresh_token) await identite.revoquer(fournisseur, quittee);
    if (!quittee.id_token) return;
    if (await identite.quitterFournisseur(fournisseur, quittee.id_token, signal)) {
      await coffreSecret.removeItem(CLE_DECONNEXION_ATTENTE);
    }
  }

  async function oublier(): Promise<void> {
    await deconnecter();
    await viderCoffre();
  }

  /** A session that cannot be renewed ends with its token. */
  function verifier(): void {
    if (expireeSansRenouvellement(session)) void expirer();
  }

  return {
    demarrer,
    verifier,
    /** The app is back in the foreground. */
    revenir(): void {
      verifier();
      if (session && !utilisable(session)) void renouveler();
    },
    lire: () => valeur,
    abonner: abonnes.abonner,
  };
}

function utilisable(session: Session | null): session is Session {
  return session !== null && Date.parse(session.expire_le) > Date.now() + MARGE_MS;
}

/** False when the phone does not hold what was written. */
function garder(session: Session): Promise<boolean> {
  return ecrireCoffre(session).then(
    () => true,
    () => false,
  );
}
