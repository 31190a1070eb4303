/** What the server shows to an administrator. Nothing is ever written there. */
import type { Offre } from '../../data/schema-offre';
import { API_PAR_DEFAUT, jetonPourBase } from '../../core/server/adresse';
import { avecDelai } from '../../core/server/requete';
import { estFiche, type Fiche } from '../../core/storage/fiche';

const DELAI_MS = 15_000;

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

export interface ResumeMesures {
  readonly parcours_commences: number;
  readonly fiches: number;
  readonly taux_fiche_sur_commences: number | null;
  readonly duree_mediane_fiche_s: number | null;
  readonly pdf_partages: number;
  readonly recits_confirmes: number;
  readonly parcours: number;
  readonly par_modele: Readonly<
    Record<string, { readonly parcours_commences: number; readonly fiches: number }>
  >;
}

export interface ModeleServeur {
  readonly id: string;
  readonly version_modele: string;
  readonly nb_questions: number;
  readonly statut: string;
}

/** Drafts are unfinished by nature: any field may still be missing. */
export type OffreAdmin = Partial<Omit<Offre, 'statut_publication'>> & {
  readonly statut_publication?: string;
};

export interface CatalogueAdmin {
  readonly modeles: readonly ModeleServeur[];
  readonly offres: readonly OffreAdmin[];
  readonly lu_le?: string;
}

export interface PromptsAdmin {
  readonly prompts: readonly {
    readonly id: string;
    readonly version: string | number;
    readonly texte: string;
  }[];
}

export interface PartenairesAdmin {
  readonly partenaires: readonly {
    readonly id: string;
    readonly nom: string;
    readonly type: string;
    readonly nb_offres: number;
    readonly nb_publiees: number;
  }[];
}

export type LectureServeur<T> = (base: string, jeton: string | null) => Promise<T>;

export const lireResumeMesures: LectureServeur<ResumeMesures> = (base, jeton) =>
  lire(base, '/mesures/resume', jeton, ({ par_modele }) => estFiche(par_modele));

export const lireCatalogueAdmin: LectureServeur<CatalogueAdmin> = (base, jeton) =>
  lire(base, '/admin/catalogue', jeton, ({ modeles, offres }) => sontFiches(modeles, offres));

export const lirePrompts: LectureServeur<PromptsAdmin> = (base, jeton) =>
  lire(base, '/admin/prompts', jeton, ({ prompts }) => sontFiches(prompts));

export const lirePartenaires: LectureServeur<PartenairesAdmin> = (base, jeton) =>
  lire(base, '/admin/partenaires', jeton, ({ partenaires }) => sontFiches(partenaires));

/** The token goes to the default server alone; without it nothing is asked. */
async function lire<T>(
  base: string,
  chemin: string,
  jeton: string | null,
  estLisible: (reponse: Fiche) => boolean,
): Promise<T> {
  const permis = jetonPourBase(base, jeton, API_PAR_DEFAUT);
  if (!permis) throw new AccesRefuse(401);
  return avecDelai(DELAI_MS, async (signal) => {
    const headers = { Authorization: `Bearer ${permis}` };
    const reponse = await fetch(`${base}${chemin}`, { headers, signal });
    const erreur = erreurPourStatut(reponse.status);
    if (erreur) throw erreur;
    const recu: unknown = await reponse.json();
    if (!estFiche(recu) || !estLisible(recu)) throw new Error('réponse illisible');
    return recu as T;
  });
}

export function erreurPourStatut(statut: number): Error | null {
  if (statut >= 200 && statut < 300) return null;
  if (statut === 401 || statut === 403) return new AccesRefuse(statut);
  if (statut === 404 || statut === 501) return new PasDisponible();
  if (statut === 503) return new ServiceIndisponible();
  return new Error(`erreur ${statut}`);
}

function sontFiches(...listes: readonly unknown[]): boolean {
  return listes.every((liste) => Array.isArray(liste) && liste.every(estFiche));
}
