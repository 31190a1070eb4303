/** When to look for a newer build of the app, and whether one is offered. */
import { estFiche, estTexteRempli } from '../storage/fiche';

/** What the server says of the newest build. */
export interface ManifesteVersion {
  readonly variante: string;
  /**
   * Orders the builds; `versionName` is not compared. At least 1, which leaves 0 free to mean that
   * nothing is offered.
   */
  readonly versionCode: number;
  readonly versionName: string;
  readonly commit: string;
  readonly publie_le: string;
  /**
   * A bare file name, without a folder: it becomes the last part of the download address.
   */
  readonly fichier: string;
  readonly taille: number;
  readonly sha256: string;
}

export interface EtatMiseAJour {
  /** The last successful check, in milliseconds since 1970. */
  readonly verifieLe: number | null;
  /** Null when the server publishes no build. */
  readonly manifeste: ManifesteVersion | null;
  /** The version that the user put off. */
  readonly fermeePour: number | null;
}

export const ETAT_VIDE: EtatMiseAJour = { verifieLe: null, manifeste: null, fermeePour: null };
/**
 * One day: 24 × 60 × 60 × 1000.
 */
export const INTERVALLE_VERIFICATION_MS = 86_400_000;

/**
 * Lower-case letters, digits, dots and hyphens, with ".apk" at the very end. No slash can pass, so
 * the name cannot point to another folder.
 */
const NOM_DE_FICHIER = /^[a-z0-9.-]+\.apk$/;

export function urlVersion(base: string): string {
  return `${sansFin(base)}/appli/version`;
}

export function urlTelechargement(base: string, fichier: string): string | null {
  return NOM_DE_FICHIER.test(fichier) ? `${sansFin(base)}/telechargements/${fichier}` : null;
}

function sansFin(base: string): string {
  // Takes off every slash at the end, so that the paths added above begin with exactly one.
  return base.replace(/\/+$/, '');
}

export function lireManifesteVersion(valeur: unknown): ManifesteVersion | null {
  if (!estFiche(valeur)) return null;
  // Picked one by one, so that fields the app does not know are neither kept nor stored. One bad
  // field refuses the whole manifest.
  const { variante, versionCode, versionName, commit, publie_le, fichier, taille, sha256 } = valeur;
  const lisible =
    estTexteRempli(variante) &&
    estEntier(versionCode, 1) &&
    estTexteRempli(versionName) &&
    estTexteRempli(commit) &&
    estTexteRempli(publie_le) &&
    estTexteRempli(fichier) &&
    NOM_DE_FICHIER.test(fichier) &&
    estEntier(taille, 0) &&
    estTexteRempli(sha256);
  return lisible
    ? { variante, versionCode, versionName, commit, publie_le, fichier, taille, sha256 }
    : null;
}

/**
 * Repairs field by field, unlike the manifest: a damaged time costs one extra check, but does not
 * forget which version was put off.
 */
export function lireEtat(valeur: unknown): EtatMiseAJour {
  if (!estFiche(valeur)) return ETAT_VIDE;
  const { verifieLe, manifeste, fermeePour } = valeur;
  return {
    verifieLe: typeof verifieLe === 'number' && Number.isFinite(verifieLe) ? verifieLe : null,
    manifeste: lireManifesteVersion(manifeste),
    fermeePour: estEntier(fermeePour) ? fermeePour : null,
  };
}

function estEntier(valeur: unknown, min = -Infinity): valeur is number {
  // `Number.isInteger` converts nothing, so "42" is refused, as are NaN and the infinities.
  return Number.isInteger(valeur) && Number(valeur) >= min;
}

export function doitVerifier(demande: {
  readonly variante: string;
  readonly derniereVerification: number | null;
  readonly maintenant: number;
  readonly adresse: string;
  readonly force: boolean;
}): boolean {
  const { variante, derniereVerification, maintenant, adresse, force } = demande;
  // Comes before `force`: even a check on request needs a development build and an address.
  if (variante !== 'dev' || !adresse) return false;
  // Null is not finite, so a phone that has never had a successful check is due at once.
  if (force || !Number.isFinite(derniereVerification)) return true;
  const ecoule = maintenant - Number(derniereVerification);
  // Below zero, the phone's clock was set back.
  return ecoule < 0 || ecoule >= INTERVALLE_VERIFICATION_MS;
}

export interface DecisionAffichage {
  readonly disponible: boolean;
  /** The home screen tells it too. */
  readonly rappel: boolean;
  readonly numero: number | null;
}

export function decisionAffichage(build: {
  readonly variante: string;
  readonly versionLocale: number | string;
  readonly manifeste: ManifesteVersion | null;
  readonly fermeePour: number | null;
}): DecisionAffichage {
  const { variante, versionLocale, manifeste, fermeePour } = build;
  // Both the installed build and the published one must be development builds. Otherwise 0 is
  // compared, which cannot be read as a version and so gives "equal".
  const offerte = variante === 'dev' && manifeste?.variante === 'dev' ? manifeste.versionCode : 0;
  // An installed version that cannot be read also compares as 0, and nothing is offered.
  if (comparerVersions(versionLocale, offerte) >= 0) {
    return { disponible: false, rappel: false, numero: null };
  }
  // Only the very version that was put off stays quiet. With 42 put off, build 43 brings the
  // reminder back.
  return { disponible: true, rappel: fermeePour !== offerte, numero: offerte };
}

/** −1 when `a` is the older; 0 also when one of them cannot be read. */
export function comparerVersions(a: unknown, b: unknown): -1 | 0 | 1 {
  const [numeroA, numeroB] = [numeroDeVersion(a), numeroDeVersion(b)];
  // Testing for falsy values is enough here, since a number that was read is at least 1.
  if (!numeroA || !numeroB || numeroA === numeroB) return 0;
  return numeroA < numeroB ? -1 : 1;
}

/** 42, "42" and "1.4.0+42" are all build 42. */
function numeroDeVersion(version: unknown): number | null {
  // The part before "+" may be missing, but dots without a "+" do not match: "1.4.0" gives null,
  // not build 0.
  const ecrit =
    typeof version === 'string' ? /^(?:\d+(?:\.\d+)*\+)?(\d+)$/.exec(version.trim()) : null;
  const numero = ecrit ? Number(ecrit[1]) : version;
  return estEntier(numero, 1) ? numero : null;
}
