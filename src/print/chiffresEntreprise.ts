/** The real accounts that the entrepreneur brought, year by year. */
import { direManques } from '../engine/finances/manquesReels';
import { LIBELLE_RUBRIQUE, type RubriqueImport } from '../engine/finances/rubriquesImport';
import type { PlanNiveau4 } from '../engine/plan/plan';
import { celluleMontant } from './cellules';
import { note } from './elements';
import { CLASSE_MARQUE, pastille } from './marques';
import { tableauHtml } from './tableau';
import { echapper } from './typographie';

/** Of all that an import may hold, what an investor reads. */
const RUBRIQUES: readonly RubriqueImport[] = [
  'ventes',
  'achats',
  'depenses_fixes',
  'salaires',
  'resultat_net',
  'tresorerie',
];

/** What the paper holds side by side. */
const ANNEES_PAR_TABLEAU = 5;

/** In dollars alone: the francs of a past year had another rate than today's. */
export function blocChiffresEntreprise({
  historique,
  manquesReels,
}: Pick<PlanNiveau4, 'historique' | 'manquesReels'>): string {
  // Leaves before the title that calls the figures real: with no year there is nothing to put
  // under it.
  if (historique.length === 0) {
    return `<h2>Chiffres de l’entreprise</h2>${note(`Chiffres estimés : aucun chiffre réel n’a été apporté. ${pastille('estime')}`)}`;
  }
  // A row stays if at least one year has a value for it. All the years are searched, not those of
  // one table, so every table shows the same rows in the same order, and a year without the value
  // gets the missing cell.
  const rubriques = RUBRIQUES.filter((rubrique) =>
    historique.some(({ valeurs }) => valeurs[rubrique] !== undefined),
  );
  // Twelve years make tables of 5, 5 and 2 columns, in the order of `historique`. A year that is
  // not complete says how many months it covers, as its amounts do not compare with those of a
  // full one.
  const tableaux = parGroupes(historique, ANNEES_PAR_TABLEAU).map((exercices) =>
    tableauHtml(
      [
        '',
        ...exercices.map(({ annee, mois, complet }) => annee + (complet ? '' : ` (${mois} mois)`)),
      ],
      rubriques.map((rubrique) => [
        LIBELLE_RUBRIQUE[rubrique],
        ...exercices.map(({ valeurs }) => celluleMontant(valeurs[rubrique] ?? null)),
      ]),
    ),
  );
  // What is still missing from the accounts decides which base the sentence names for the
  // projections.
  const projections =
    manquesReels.length === 0
      ? 'Les projections partent du dernier exercice réel complet.'
      : `Il manque ${direManques(manquesReels, 'les')} : les projections partent des estimations.`;
  const origine = note(echapper(`Chiffres confirmés par l’entrepreneur. ${projections}`));
  return `<h2>Chiffres réels apportés <span class="${CLASSE_MARQUE.confirme}">réel</span></h2>${tableaux.join('')}${origine}`;
}

/**
 * Starts a slice at each rank that `taille` divides: 7 items by 5 start at ranks 0 and 5 and give
 * groups of 5 and 2. An empty list gives no group. `taille` must be a whole number above zero.
 */
function parGroupes<T>(liste: readonly T[], taille: number): readonly (readonly T[])[] {
  return liste.flatMap((_, rang) =>
    rang % taille === 0 ? [liste.slice(rang, rang + taille)] : [],
  );
}
