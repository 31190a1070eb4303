/** What the server shows to an administrator. Nothing is ever written there. */
import type { Offre } from '../../data/schema-offre';
import { API_PAR_DEFAUT, jetonPourBase } from '../../core/server/adresse';
import { avecDelai } from '../../core/server/requete';
import { aLaForme, estFiche, estListeDe, type Fiche } from '../../core/storage/fiche';

const DELAI_MS = 15_000;

/**
 * Keeps the status, so 401 and 403 stay apart for a caller that reads `statut`. It is also thrown
 * with 401 before a request is sent, when there is no token to use.
 */
export class AccesRefuse extends Error {
  constructor(readonly statut: number) {
    super('Accès réservé');
  }
}
export class PasDisponible extends Error {
  override readonly message = 'À venir';
}
export class ServiceIndisponible extends Error {
  override readonly message = 'Le service est indisponible';
}

interface MesuresMetier {
  readonly parcours_commences: number;
  readonly fiches: number;
}

/**
 * The two `unknown` fields are absent from RESUME, so the example cannot vouch for them: test
 * their type before use.
 */
export interface ResumeMesures extends MesuresMetier {
  /** A number, once there is something to measure. */
  readonly taux_fiche_sur_commences?: unknown;
  readonly duree_mediane_fiche_s?: unknown;
  readonly pdf_partages: number;
  readonly recits_confirmes: number;
  readonly parcours: number;
  readonly par_modele: Readonly<Record<string, MesuresMetier>>;
}

export interface ModeleServeur {
  readonly id: string;
  readonly version_modele: string;
  readonly nb_questions: number;
  readonly statut: string;
}

/** As received, since drafts are unfinished by nature: any field may be missing or of another kind. */
export type OffreAdmin = Readonly<Partial<Record<keyof Offre, unknown>>>;

export interface CatalogueAdmin {
  readonly modeles: readonly ModeleServeur[];
  readonly offres: readonly OffreAdmin[];
  readonly lu_le?: unknown;
}

interface Prompt {
  readonly id: string;
  readonly version?: unknown;
  readonly texte: string;
}

export interface PromptsAdmin {
  readonly prompts: readonly Prompt[];
}

interface Partenaire {
  readonly nom: string;
  readonly type: string;
  readonly nb_offres: number;
  readonly nb_publiees: number;
}

export interface PartenairesAdmin {
  readonly partenaires: readonly Partenaire[];
}

/** What an answer must hold to be shown, by the type of each value. */
const METIER: MesuresMetier = { parcours_commences: 0, fiches: 0 };
/**
 * The empty `par_modele` says nothing of its entries; lireResumeMesures checks those against
 * METIER in a second step.
 */
const RESUME: ResumeMesures = {
  ...METIER,
  pdf_partages: 0,
  recits_confirmes: 0,
  parcours: 0,
  par_modele: {},
};
const MODELE: ModeleServeur = { id: '', version_modele: '', nb_questions: 0, statut: '' };
const PROMPT: Prompt = { id: '', texte: '' };
const PARTENAIRE: Partenaire = { nom: '', type: '', nb_offres: 0, nb_publiees: 0 };

export type LectureServeur<T> = (base: string, jeton: string | null) => Promise<T>;

/**
 * The shape comes first because Object.values throws on undefined. One malformed model makes the
 * whole answer unreadable, while an empty `par_modele` passes.
 */
export const lireResumeMesures: LectureServeur<ResumeMesures> = (base, jeton) =>
  lire(
    base,
    '/mesures/resume',
    jeton,
    (recu) =>
      aLaForme(recu, RESUME) && Object.values(recu.par_modele as Fiche).every(comme(METIER)),
  );

/**
 * Models must match MODELE, but offers need only be records, so that an unfinished draft does not
 * hide the catalogue. `lu_le` is not checked.
 */
export const lireCatalogueAdmin: LectureServeur<CatalogueAdmin> = (base, jeton) =>
  lire(
    base,
    '/admin/catalogue',
    jeton,
    ({ modeles, offres }) => estListeDe(modeles, comme(MODELE)) && estListeDe(offres, estFiche),
  );

export const lirePrompts: LectureServeur<PromptsAdmin> = (base, jeton) =>
  lire(base, '/admin/prompts', jeton, ({ prompts }) => estListeDe(prompts, comme(PROMPT)));

export const lirePartenaires: LectureServeur<PartenairesAdmin> = (base, jeton) =>
  lire(base, '/admin/partenaires', jeton, ({ partenaires }) =>
    estListeDe(partenaires, comme(PARTENAIRE)),
  );

/** The token goes to the default server alone; without it nothing is asked. */
async function lire<T>(
  base: string,
  chemin: string,
  jeton: string | null,
  estLisible: (reponse: Fiche) => boolean,
): Promise<T> {
  const permis = jetonPourBase(base, jeton, API_PAR_DEFAUT);
  if (!permis) throw new AccesRefuse(401);
  // Reading the body stays inside the callback, under the same signal as the request, so a slow
  // body counts against the delay too.
  return avecDelai(DELAI_MS, async (signal) => {
    const headers = { Authorization: `Bearer ${permis}` };
    const reponse = await fetch(`${base}${chemin}`, { headers, signal });
    // The status is judged before the body is parsed: an error answer may not be JSON, and parsing
    // it first would hide the reason.
    const erreur = erreurPourStatut(reponse.status);
    if (erreur) throw erreur;
    const recu: unknown = await reponse.json();
    // estFiche must come first, since the readers destructure what they are given. The cast below
    // adds no check of its own: T is only as true as `estLisible` makes it.
    if (!estFiche(recu) || !estLisible(recu)) throw new Error('réponse illisible');
    return recu as T;
  });
}

/**
 * Null means the body may be read. 404 and 501 both become PasDisponible, while 500 falls through
 * to a plain Error saying "erreur 500".
 */
export function erreurPourStatut(statut: number): Error | null {
  if (statut >= 200 && statut < 300) return null;
  if (statut === 401 || statut === 403) return new AccesRefuse(statut);
  if (statut === 404 || statut === 501) return new PasDisponible();
  if (statut === 503) return new ServiceIndisponible();
  return new Error(`erreur ${statut}`);
}

/**
 * Turns an example into a test, the form that `every` and estListeDe take.
 */
function comme(exemple: object): (recu: unknown) => boolean {
  return (recu) => aLaForme(recu, exemple);
}
