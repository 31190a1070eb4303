/** The funding catalogue that the server sends: what the app reads in it. */
import type { TexteLocalise } from '../../data/schema';
import type { CriteresOffre, Offre } from '../../data/schema-offre';
import type { Socle } from '../../data/schema-socle';
import { SOCLE_EMBARQUE } from '../../data/socle';
import { estFormule } from '../../engine/formulas/formule';
import { aLaForme, estFiche, estListeDe, estTexteRempli, type Fiche } from '../storage/fiche';

/** Kept and stored exactly as received, so nothing in it is certain: `lireCatalogue` reads it. */
export type Catalogue = Readonly<Partial<Record<'offres' | 'socle' | 'lu_le', unknown>>>;

export interface CatalogueLu {
  /**
   * Once for all without what would break the interview, the ranking or the plan, and without those that
   * their lender has taken back: nobody must be asked their questions.
   */
  readonly offres: readonly Offre[];
  /** Null when there is none that can serve. */
  readonly socle: Socle | null;
  readonly luLe: string | null;
}

export function lireCatalogue(catalogue: Catalogue | null): CatalogueLu {
  const { offres, socle, lu_le } = catalogue ?? {};
  return {
    offres: Array.isArray(offres) ? sansDoubles(offres.filter(estOffre).filter(estProposee)) : [],
    socle: estSocle(socle) ? socle : null,
    luLe: typeof lu_le === 'string' ? lu_le : null,
  };
}

/** An offer is found by its id: under the second one of an id she would prepare the first one's papers. */
function sansDoubles(offres: readonly Offre[]): readonly Offre[] {
  return offres.filter(({ id }, i) => offres.findIndex((autre) => autre.id === id) === i);
}

function estProposee({ statut_publication }: Offre): boolean {
  return statut_publication !== 'retiree';
}

/** Whether an answer of the server may take the place of the last good catalogue. */
export function apporteDesOffres(reponse: unknown): reponse is Catalogue {
  if (!estFiche(reponse) || !Array.isArray(reponse.offres)) return false;
  // None published is an answer too; none that can be read is not.
  return reponse.offres.length === 0 || reponse.offres.some(estOffre);
}

/** Lists that may be absent, with what each holds. */
type Listes = Readonly<Record<string, (element: unknown) => boolean>>;

const LISTES_OFFRE = {
  regles_eligibilite: (regle: unknown) =>
    estFiche(regle) && estFormule(regle.eligible_si) && estTexteLocalise(regle.message_si_non),
  questions_supplementaires: estModule,
  sections_supplementaires: estSection,
  pieces_supplementaires: estPiece,
  grille: (critere: unknown) =>
    aLaForme(critere, { indicateur: '', seuil_ok: 0, seuil_alerte: 0, poids: 0 }) &&
    estTexteRempli(critere.libelle) &&
    estTexteLocalise(critere.message_entrepreneur),
  modules_requis: estTexteRempli,
  pieces_requises: estTexteRempli,
  rubriques: estTexteRempli,
} satisfies Partial<Record<keyof Offre, unknown>>;

const LISTES_CRITERES = {
  secteurs_exclus: estTexteRempli,
  secteurs_inclus: estTexteRempli,
  provinces: estTexteRempli,
  cibles_prioritaires: estTexteRempli,
} satisfies Partial<Record<keyof CriteresOffre, unknown>>;

function estOffre(valeur: unknown): valeur is Offre {
  if (!estFiche(valeur)) return false;
  const { id, nom, partenaire, description_simple, contact_et_depot, criteres = {} } = valeur;
  return (
    estTexteRempli(id) &&
    estFiche(nom) &&
    estTexteRempli(nom.fr) &&
    [nom, description_simple, contact_et_depot].every(estTexteLocalise) &&
    estFiche(partenaire) &&
    estTexteRempli(partenaire.nom) &&
    sesMontantsVont(valeur) &&
    [valeur.montant, valeur.montant_usd].every(estALEndroit) &&
    estFiche(criteres) &&
    // It gives those that it changes.
    sontParametres({ ...SOCLE_EMBARQUE.parametres, ...(valeur.parametres as object) }) &&
    sesListesVont(valeur, LISTES_OFFRE) &&
    sesListesVont(criteres, LISTES_CRITERES)
  );
}

export function sesMontantsVont(
  offre: Fiche,
): offre is Fiche & Pick<Offre, 'montant' | 'montant_usd'> {
  const { montant, montant_usd } = offre;
  return (
    (!montant || aLaForme(montant, { min: 0, max: 0, devise: '' })) &&
    (!montant_usd || aLaForme(montant_usd, { min: 0, max: 0 }))
  );
}

/** The wrong way round, it would fit nobody. */
function estALEndroit(fourchette: unknown): boolean {
  return !estFiche(fourchette) || Number(fourchette.min) <= Number(fourchette.max);
}

const LISTES_SOCLE = {
  modules: estModule,
  // A formula that cannot be read costs its own value alone.
  variables_calculees: (variable: unknown) =>
    estFiche(variable) && estTexteRempli(variable.id) && estTexteRempli(variable.formule),
  regles_coherence: (regle: unknown) =>
    estFiche(regle) &&
    estTexteRempli(regle.alerte_si) &&
    estTexteLocalise(regle.message) &&
    estListeDe(regle.questions_concernees, estTexteRempli),
  sections_zr: estSection,
  pieces_justificatives: estPiece,
  data_room: (piece: unknown) => estFiche(piece) && estTexteRempli(piece.libelle),
} satisfies Partial<Record<keyof Socle, unknown>>;

function estSocle(valeur: unknown): valeur is Socle {
  if (!estFiche(valeur)) return false;
  const { parametres, plans_niveau } = valeur;
  return (
    sontParametres(parametres) &&
    aLaForme(plans_niveau, SOCLE_EMBARQUE.plans_niveau) &&
    Object.values(plans_niveau).every((plan) => estListeDe(plan, estFiche)) &&
    Object.entries(LISTES_SOCLE).every(([nom, convient]) => estListeDe(valeur[nom], convient))
  );
}

function sontParametres(valeur: unknown): boolean {
  if (!aLaForme(valeur, SOCLE_EMBARQUE.parametres)) return false;
  const { taux_retenu_garanties: taux, multiples_secteur: multiples } = valeur;
  return (
    Object.values(taux as Fiche).every((part) => typeof part === 'number') &&
    // One without its figures serves for nothing, and harms nothing.
    Object.values(multiples as Fiche).every((siens) => estListeDe(siens, estFiche))
  );
}

function sesListesVont(fiche: Fiche, listes: Listes): boolean {
  return Object.entries(listes).every(
    ([nom, convient]) => fiche[nom] === undefined || estListeDe(fiche[nom], convient),
  );
}

/** A list of questions that can be put: a condition that cannot be read stops the whole interview. */
function estModule(valeur: unknown): boolean {
  return estPosable(valeur) && estListeDe(valeur.questions, estQuestion);
}

function estQuestion(valeur: unknown): boolean {
  return (
    estChamp(valeur) &&
    sesListesVont(valeur, { extraction: estChamp, element: estChamp }) &&
    (valeur.rattrapage === undefined || estFiche(valeur.rattrapage))
  );
}

/** A question, a part of an item, or a fact to draw from a story. */
function estChamp(valeur: unknown): valeur is Fiche {
  return (
    estPosable(valeur) &&
    [valeur.texte, valeur.aide, valeur.libelle].every(estTexteLocalise) &&
    sesListesVont(valeur, {
      options: (option) => estFiche(option) && estTexteLocalise(option.libelle),
    })
  );
}

function estPiece(valeur: unknown): boolean {
  return estPosable(valeur) && estTexteRempli(valeur.document);
}

function estSection(valeur: unknown): boolean {
  return (
    estFiche(valeur) &&
    estTexteRempli(valeur.titre) &&
    typeof valeur.gabarit === 'string' &&
    typeof valeur.consignes_ia === 'string'
  );
}

function estPosable(valeur: unknown): valeur is Fiche {
  return estFiche(valeur) && (!valeur.condition || estFormule(valeur.condition));
}

/** Absent, or a text in each of its languages: anything else would break the screen that shows it. */
export function estTexteLocalise(valeur: unknown): valeur is TexteLocalise | null | undefined {
  if (valeur === undefined || valeur === null) return true;
  return estFiche(valeur) && Object.values(valeur).every((texte) => typeof texte === 'string');
}
