/**
 * Development builds look for a newer one themselves, once a day or on request. What they found is
 * shared by the whole app, without a provider.
 */
import { useEffect, useState, useSyncExternalStore } from 'react';
import { Linking } from 'react-native';
import { creerAbonnes } from '../abonnes';
import { configuration } from '../configuration';
import { useDossier } from '../projects/useDossier';
import { avecDelai } from '../server/requete';
import { ecrire, lire } from '../storage/stockage';
import {
  decisionAffichage,
  doitVerifier,
  ETAT_VIDE,
  lireEtat,
  lireManifesteVersion,
  urlTelechargement,
  urlVersion,
  type EtatMiseAJour,
  type ManifesteVersion,
} from './versions';
import { signalerFaute } from '../signaler';

const CLE = 'zr.miseajour.v1';
const DELAI_MS = 10_000;

/** Here a build that names no variant is a production build. */
const VARIANTE = configuration.variante ?? 'prod';
const VERSION_INSTALLEE = configuration.versionCode ?? 1;

interface Partage {
  readonly etat: EtatMiseAJour;
  readonly verification: 'repos' | 'en_cours' | 'echec';
}

let partage: Partage = { etat: ETAT_VIDE, verification: 'repos' };
let chargement: Promise<void> | undefined;
const abonnes = creerAbonnes();

function changer(partiel: Partial<Partage>): void {
  partage = { ...partage, ...partiel };
  abonnes.prevenir();
}

function abonner(abonne: () => void): () => void {
  void charger();
  return abonnes.abonner(abonne);
}

function charger(): Promise<void> {
  return (chargement ??= lire(CLE).then((stocke) => changer({ etat: lireEtat(stocke) })));
}

function garder(partiel: Partial<EtatMiseAJour>): void {
  const etat = { ...partage.etat, ...partiel };
  changer({ etat });
  void ecrire(CLE, etat);
}

/** Asks the server for its newest build, when a check is due or `force` says so. Never rejects. */
export async function verifier(adresse: string, force: boolean): Promise<'repos' | 'echec'> {
  await charger();
  const { verifieLe: derniereVerification } = partage.etat;
  const maintenant = Date.now();
  const demande = { variante: VARIANTE, derniereVerification, maintenant, adresse, force };
  if (!doitVerifier(demande)) return 'repos';

  changer({ verification: 'en_cours' });
  let verification: 'repos' | 'echec' = 'repos';
  try {
    const manifeste = await demanderManifeste(adresse);
    garder({ verifieLe: Date.now(), manifeste });
  } catch (erreur) {
    signalerFaute(erreur);
    verification = 'echec';
  }
  changer({ verification });
  return verification;
}

/** Null when the server publishes no build. */
function demanderManifeste(adresse: string): Promise<ManifesteVersion | null> {
  return avecDelai(DELAI_MS, async (signal) => {
    const headers = { Accept: 'application/json' };
    const reponse = await fetch(urlVersion(adresse), { headers, signal });
    if (reponse.status === 404) return null;
    const manifeste = reponse.ok ? lireManifesteVersion(await reponse.json()) : null;
    if (!manifeste) throw new Error(`manifeste illisible (${reponse.status})`);
    return manifeste;
  });
}

/** Checks once, and not again when she changes the server's address. */
export function useVerificationAuLancement(): void {
  const apiUrl = useDossier((d) => d.reglages.apiUrl);
  const [auLancement] = useState(apiUrl);
  useEffect(() => void verifier(auLancement, false), [auLancement]);
}

/** Shows nothing: a component of its own, so that the shell is not drawn again at each change of the store. */
export function VerificationMiseAJour(): null {
  useVerificationAuLancement();
  return null;
}

/** The newer build that is offered, if there is one, and what the user can do with it. */
export function useMiseAJour() {
  const apiUrl = useDossier((d) => d.reglages.apiUrl);
  const { etat, verification } = useSyncExternalStore(abonner, () => partage);
  const { manifeste, fermeePour } = etat;
  return {
    ...decisionAffichage({
      variante: VARIANTE,
      versionLocale: VERSION_INSTALLEE,
      manifeste,
      fermeePour,
    }),
    /** Only development builds look for another. */
    actif: VARIANTE === 'dev',
    versionInstallee: VERSION_INSTALLEE,
    manifeste,
    verification,
    verifierMaintenant: () => verifier(apiUrl, true),
    /** Puts this version off. */
    fermer(): void {
      if (manifeste) garder({ fermeePour: manifeste.versionCode });
    },
    /** Leaves the download to the browser; gives false when it cannot be opened. */
    async telecharger(): Promise<boolean> {
      const url = manifeste && urlTelechargement(apiUrl, manifeste.fichier);
      return url
        ? Linking.openURL(url).then(
            () => true,
            () => false,
          )
        : false;
    },
  };
}
