/** The funding catalogue that the server sends: what the app reads in it. */
import type { Offre } from '../../data/schema-offre';
import type { Socle } from '../../data/schema-socle';
import { estFormule } from '../../engine';
import { estFiche, estTexteRempli, type Fiche } from '../storage/fiche';

/** Kept and stored exactly as received, so nothing in it is certain: `lireCatalogue` reads it. */
export type Catalogue = Readonly<Partial<Record<'offres' | 'socle' | 'lu_le', unknown>>>;

/** What would break the interview, the ranking or the plan is left out here, once for all. */
export interface CatalogueLu {
  readonly offres: readonly Offre[];
  /** Null when there is none that can serve. */
  readonly socle: Socle | null;
  readonly luLe: string | null;
}

export function lireCatalogue(catalogue: Catalogue | null): CatalogueLu {
  const { offres, socle, lu_le } = catalogue ?? {};
  return {
    offres: Array.isArray(offres) ? offres.filter(estOffre) : [],
    socle: estSocle(socle) ? socle : null,
    luLe: typeof lu_le === 'string' ? lu_le : null,
  };
}

/** The lists that an offer may have, with what each holds. */
const LISTES_OFFRE: Partial<Record<keyof Offre, (valeur: unknown) => boolean>> = {
  regles_eligibilite: (regle) => estFiche(regle) && estFormule(regle.eligible_si),
  questions_supplementaires: estModule,
  sections_supplementaires: estSection,
  pieces_supplementaires: estFiche,
  grille: estFiche,
  modules_requis: estTexteRempli,
  pieces_requises: estTexteRempli,
  rubriques: estTexteRempli,
};

function estOffre(valeur: unknown): valeur is Offre {
  if (!estFiche(valeur)) return false;
  const { id, nom, partenaire, criteres = {} } = valeur;
  return (
    estTexteRempli(id) &&
    [nom, partenaire, criteres].every(estFiche) &&
    Object.entries(LISTES_OFFRE).every(
      ([liste, convient]) => valeur[liste] === undefined || estListeDe(valeur[liste], convient),
    )
  );
}

const LISTES: readonly (keyof Socle)[] = [
  'variables_calculees',
  'regles_coherence',
  'sections_zr',
  'pieces_justificatives',
  'data_room',
];

function estSocle(valeur: unknown): valeur is Socle {
  if (!estFiche(valeur)) return false;
  const { parametres, plans_niveau, modules } = valeur;
  return (
    estFiche(parametres) &&
    estFiche(plans_niveau) &&
    LISTES.every((nom) => estListeDe(valeur[nom], estFiche)) &&
    estListeDe(modules, estModule)
  );
}

function estListeDe(valeur: unknown, convient: (element: unknown) => boolean): boolean {
  return Array.isArray(valeur) && valeur.every(convient);
}

/** A list of questions that can be put: a condition that cannot be read stops the whole interview. */
function estModule(valeur: unknown): boolean {
  return estPosable(valeur) && estListeDe(valeur.questions, estPosable);
}

function estSection(valeur: unknown): boolean {
  return (
    estFiche(valeur) &&
    typeof valeur.gabarit === 'string' &&
    typeof valeur.consignes_ia === 'string'
  );
}

function estPosable(valeur: unknown): valeur is Fiche {
  return estFiche(valeur) && (!valeur.condition || estFormule(valeur.condition));
}
