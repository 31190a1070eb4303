/**
 * The calls to the app's own server. Each takes the server's base address first. None is tried again
 * here: only the caller knows what a failure means to the user.
 */
import type { Valeur } from '../../data/schema';
import { CHAMPS_LECTURE, type NatureLecture } from '../../engine/papers/champsLecture';
import type { ReponseLecture } from '../../engine/papers/lecturePieces';
import { lireFaits, type ChampIA } from '../../engine/interview/extraction';
import { estFiche } from '../storage/fiche';
import { API_PAR_DEFAUT, jetonPourBase } from './adresse';
import type { Catalogue } from '../catalogue/catalogue';
import { avecDelai, poster } from './requete';
import { codeDeStatut, ErreurLecture } from './erreurLecture';

const DELAI_APPEL_MS = 60_000;
const DELAI_CATALOGUE_MS = 15_000;
export const DELAI_LECTURE_MS = 60_000;

export interface Transcription {
  readonly texte_fr?: string;
  /** In the language spoken. */
  readonly texte_original?: string;
}

/** Has a recording written. */
export function transcrire(
  base: string,
  audioBase64: string,
  mimeType: string,
  langue: string,
): Promise<Transcription> {
  return appeler(`${base}/transcrire`, { audioBase64, mimeType, langue }, (contenu) => ({
    texte_fr: texteDe(contenu, 'texte_fr'),
    texte_original: texteDe(contenu, 'texte_original'),
  }));
}

export interface Extraction {
  /** By the variable of each field asked for. */
  readonly valeurs: Readonly<Record<string, Valeur>>;
}

/** Has the facts drawn from the story that the user confirmed. */
export function extraire(
  base: string,
  recit: string,
  champs: readonly ChampIA[],
): Promise<Extraction> {
  return appeler(`${base}/extraire`, { recit, champs }, (contenu) => ({
    valeurs: lireFaits(estFiche(contenu) ? contenu.valeurs : null, champs),
  }));
}

export interface DemandeRedaction {
  readonly titre: string;
  readonly texte: string;
  readonly consignes_ia: string;
  /** In the user's own words. */
  readonly recit: string;
}

export interface Redaction {
  /** "ia" when the text was rewritten; otherwise it is the one that was sent. */
  readonly source?: string;
  readonly texte?: string;
}

export function rediger(base: string, demande: DemandeRedaction): Promise<Redaction> {
  return appeler(`${base}/rediger`, demande, (contenu) => ({
    source: texteDe(contenu, 'source'),
    texte: texteDe(contenu, 'texte'),
  }));
}

/** Drafts go only to someone whom the token names, and the token only to the default server. */
export function chargerCatalogue(
  base: string,
  brouillons: boolean,
  jeton: string | null,
): Promise<Catalogue> {
  const permis = jetonPourBase(base, jeton, API_PAR_DEFAUT);
  const adresse = `${base}/financement${brouillons && permis ? '?brouillons=1' : ''}`;
  const headers = permis ? { Authorization: `Bearer ${permis}` } : undefined;
  return avecDelai(DELAI_CATALOGUE_MS, async (signal) => {
    const reponse = await fetch(adresse, { headers, signal });
    if (!reponse.ok) throw new Error(`erreur ${reponse.status}`);
    return reponse.json();
  });
}

export interface ImageALire {
  readonly image: { readonly base64: string; readonly mimeType: string };
  readonly nature: NatureLecture;
}

/** Has a document's photo read. Rejects with an `ErreurLecture`. */
export function extraireImage(
  base: string,
  { image, nature }: ImageALire,
  annulation?: AbortSignal,
): Promise<ReponseLecture> {
  const lire = async (signal: AbortSignal) => {
    const echec = (statut?: number) => {
      if (annulation?.aborted) return new ErreurLecture('annule', statut);
      return new ErreurLecture(signal.aborted ? 'delai' : 'hors_reseau', statut);
    };
    const reponse = await poster(
      `${base}/extraire-image`,
      { image, nature, champs: CHAMPS_LECTURE[nature] },
      signal,
    ).catch(() => {
      throw echec();
    });
    const { ok, status } = reponse;
    if (!ok) throw new ErreurLecture(codeDeStatut(status), status);
    return reponse.json().catch((erreur) => {
      // Anything else cut the answer off on its way.
      throw erreur?.name === 'SyntaxError' ? new ErreurLecture('inconnue', status) : echec(status);
    });
  };
  return avecDelai(DELAI_LECTURE_MS, lire, annulation);
}

/** `lire` takes from the answer what is there in the form expected, whatever else was sent. */
function appeler<T>(adresse: string, corps: object, lire: (contenu: unknown) => T): Promise<T> {
  return avecDelai(DELAI_APPEL_MS, async (signal) => {
    const reponse = await poster(adresse, corps, signal);
    const contenu: unknown = await reponse.json();
    if (reponse.ok) return lire(contenu);
    throw new Error(texteDe(contenu, 'erreur') ?? `erreur ${reponse.status}`);
  });
}

function texteDe(contenu: unknown, champ: string): string | undefined {
  const valeur = estFiche(contenu) ? contenu[champ] : undefined;
  return typeof valeur === 'string' ? valeur : undefined;
}
