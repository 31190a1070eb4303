/** Sends what is due of the queue, and applies each answer. */
import { peutDeclarer, type Accords } from './accords';
import * as client from './client';
import {
  ajouterALaFile,
  apresEchec,
  demandeAccords,
  estAccords,
  prochaineDemande,
  purgerFile,
  rejouerMaintenant,
  retirerDeLaFile,
  type Demande,
  type DemandeProjet,
  type FileDemandes,
} from './demandes';
import { apresAcceptation, avecEtatLocal, type EtatsLocaux } from './etatLocal';

/** A record that is only ever replaced whole. */
export interface Registre<T> {
  readonly lire: () => T;
  readonly poser: (valeur: T) => void;
}

/**
 * What the provider of the tracking must know at once: the account is not supported, no token can be
 * had, a ready plan was taken, no PDF is taken any more, the account is not known.
 */
export type EvenementSuivi =
  'inerte' | 'arret_jeton' | 'plan_accepte' | 'pdf_ferme' | 'introuvable';

export interface ContexteFile {
  readonly maintenant: () => number;
  readonly uuid: () => string;
  readonly file: Registre<FileDemandes>;
  readonly accords: Registre<Accords | null>;
  readonly locaux: Registre<EtatsLocaux>;
  /** False as soon as the account is no longer the one for which this began. */
  readonly vivant: () => boolean;
  readonly pret: () => boolean;
  /** Whether this project is still on the phone. */
  readonly present: (projetId: string) => boolean;
  /** The platform knows that it is gone. */
  readonly oublier: (projetId: string) => void;
  readonly configuration: () => Promise<client.ConfigSuivi | null>;
  readonly envoyerAccords: typeof client.envoyerAccords;
  readonly declarerProjet: typeof client.declarerProjet;
  readonly jetonRenouvele: () => Promise<boolean>;
  /** Brings the phone into line with what the server knows; gives false when it could not be asked. */
  readonly relire: () => Promise<boolean>;
  readonly evenement: (nom: EvenementSuivi) => void;
  /** Projects told again after the consents, of which the server has taken nothing since. */
  readonly rejoues: Set<string>;
}

/** "sans_jeton" when something due could not be sent for want of a token. */
export async function viderFile(contexte: ContexteFile): Promise<'fini' | 'sans_jeton'> {
  for (let demande = aEnvoyer(contexte); demande; demande = aEnvoyer(contexte)) {
    const config = await contexte.configuration();
    // She may have changed her mind, or left, while the token was renewed.
    if (aEnvoyer(contexte)?.cle !== demande.cle) continue;
    if (!config) return 'sans_jeton';

    const reponse = await envoyer(contexte, config, demande);
    if (!contexte.vivant()) break;
    const suite = await apresReponse(contexte, demande, reponse);
    if (suite === 'arret' || (!reponse.ok && reponse.statut === null)) break;
  }
  return 'fini';
}

function aEnvoyer(contexte: ContexteFile): Demande | null {
  const { vivant, pret, maintenant, file, accords, present } = contexte;
  if (!vivant()) return null;
  const date = maintenant();
  // Of a project that she has erased nothing more is told, but that it is gone.
  const gardees = purgerFile(file.lire(), date).filter(
    (demande) => estAccords(demande) || demande.corps.abandonne || present(demande.projetId),
  );
  if (gardees.length < file.lire().length) file.poser(gardees);
  if (!pret()) return null;
  const permises = peutDeclarer(accords.lire()) ? gardees : gardees.filter(estAccords);
  return prochaineDemande(permises, date);
}

function envoyer(
  { envoyerAccords, declarerProjet }: ContexteFile,
  config: client.ConfigSuivi,
  demande: Demande,
): Promise<client.ReponseSuivi> {
  return demande.type === 'accords'
    ? envoyerAccords(config, demande.corps)
    : declarerProjet(config, demande.projetId, demande.corps);
}

/** Gives "arret" when nothing more can be sent now. An item that was replaced meanwhile is left alone. */
export async function apresReponse(
  contexte: ContexteFile,
  demande: Demande,
  reponse: client.ReponseSuivi,
): Promise<'suite' | 'arret'> {
  const { ok, statut, code, retryApresS } = reponse;
  const { file, accords, locaux, rejoues, evenement } = contexte;
  const maintenant = contexte.maintenant();
  const retirer = () => file.poser(retirerDeLaFile(file.lire(), demande.cle));
  const attendre = (secondes: number | null) =>
    remplacer(file, demande.cle, (enFile) => apresEchec(enFile, maintenant, secondes));

  if (ok) {
    retirer();
    noterAcceptation(contexte, demande, maintenant);
    return 'suite';
  }
  if (statut === null || statut === 429 || (statut >= 500 && statut < 600)) {
    attendre(retryApresS);
    return 'suite';
  }
  if (statut === 401) {
    const renouvele = await contexte.jetonRenouvele();
    if (!contexte.vivant()) return 'arret';
    if (!renouvele) evenement('arret_jeton');
    attendre(null);
    return renouvele ? 'suite' : 'arret';
  }
  const manquant = statut === 403 && code === 'accord_manquant';
  if (manquant && demande.type === 'projet' && !rejoues.has(demande.projetId)) {
    // She may have taken them back elsewhere: her old "yes" is not said again before the server is asked.
    if (!(await contexte.relire())) attendre(null);
    else if (peutDeclarer(accords.lire())) renvoyerAvecAccords(contexte, demande);
    return 'suite';
  }
  const mot = client.motSurLeCompte(reponse);
  if (mot) {
    evenement(mot);
    return 'arret';
  }
  if (statut === 409 && code === 'plafond_projets' && demande.type === 'projet') {
    locaux.poser(avecEtatLocal(locaux.lire(), demande.projetId, { bloque: true }));
  }
  retirer();
  return 'suite';
}

/** The server lacks the consents: they go first, then the same facts once more. */
function renvoyerAvecAccords(contexte: ContexteFile, { cle, projetId }: DemandeProjet): void {
  const { accords, file, rejoues, uuid, maintenant } = contexte;
  const actuels = accords.lire();
  if (!actuels) return;
  rejoues.add(projetId);
  const le = new Date(maintenant()).toISOString();
  accords.poser({ ...actuels, aSynchroniser: true });
  file.poser(ajouterALaFile(file.lire(), demandeAccords(actuels, uuid(), le)));
  remplacer(file, cle, (enFile) => rejouerMaintenant(enFile, le));
}

function noterAcceptation(
  { accords, file, locaux, rejoues, oublier, evenement }: ContexteFile,
  demande: Demande,
  maintenant: number,
): void {
  const actuels = accords.lire();
  if (demande.type === 'accords') {
    // A newer choice that waits is still to be sent.
    if (actuels && !file.lire().some(estAccords)) {
      accords.poser({ ...actuels, aSynchroniser: false });
    }
    return;
  }
  const { projetId, corps } = demande;
  rejoues.delete(projetId);
  // She has stopped since: what the server took before then does not count when she follows again.
  if (!peutDeclarer(actuels)) return;
  if (corps.abandonne) return oublier(projetId);
  const le = new Date(maintenant).toISOString();
  const accepte = apresAcceptation(locaux.lire()[projetId] ?? null, corps, le);
  locaux.poser({ ...locaux.lire(), [projetId]: { ...accepte, bloque: false } });
  if (corps.plan_pret) evenement('plan_accepte');
}

function remplacer(
  file: Registre<FileDemandes>,
  cle: string,
  changer: (demande: Demande) => Demande,
): void {
  file.poser(file.lire().map((demande) => (demande.cle === cle ? changer(demande) : demande)));
}
