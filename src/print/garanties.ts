/** The assets that the entrepreneur puts up against the loan. */
import type { Valeur } from '../data/schema';
import { estFiche } from '../engine/formulas/fiche';
import { celluleMontant, MANQUANT } from './cellules';
import type { PlanBancaire } from './blocsNiveau3';
import { garder, note } from './elements';
import { ecrireMontant, tableauHtml } from './tableau';
import type { Financement } from './tableauxBancaires';
import { echapper } from './typographie';

/**
 * Named once because the label and the test for the remark in `blocGaranties` must use the same
 * code.
 */
const CAUTION = 'caution_personne';

const TYPES: ReadonlyMap<Valeur | undefined, string> = new Map([
  ['parcelle_titre', 'Parcelle avec titre'],
  ['maison', 'Maison'],
  ['vehicule', 'Véhicule'],
  ['materiel', 'Machines et matériel'],
  ['stock', 'Marchandises en stock'],
  [CAUTION, 'Une personne se porte garante'],
  ['depot_argent', 'Argent bloqué à la banque'],
]);

/**
 * A type outside the list is shown as it was told, trimmed; one that is not text gives an empty
 * name.
 */
export function nomGarantie(type: Valeur | undefined): string {
  return TYPES.get(type) ?? texteDe(type);
}

/** Nothing without guarantees. */
export function blocGaranties(plan: PlanBancaire): string {
  const { env, finance } = plan;
  // The answer may have any shape: what is not a list counts as no guarantee, and entries that
  // `estFiche` refuses are left out.
  const garanties = Array.isArray(env.garanties) ? env.garanties.filter(estFiche) : [];
  if (garanties.length === 0) return '';
  // Name and description are joined by a colon, and an empty one is dropped with its colon. With
  // neither, the cell is the missing one. A value that is not a number is missing too, while a
  // declared 0 stays an amount.
  const tableau = tableauHtml(
    ['Garantie', 'Valeur déclarée'],
    garanties.map(({ type_garantie: type, description, valeur_usd: valeur }) => [
      [nomGarantie(type), texteDe(description)].filter(Boolean).join(' : ') || MANQUANT,
      celluleMontant(typeof valeur === 'number' ? valeur : null),
    ]),
  );
  // The cover must be exactly 0: null means that there is none to speak of, and then the remark
  // would explain nothing. One guarantor in the list is enough, whatever else is declared.
  const cautionSeule =
    finance.indicateurs.couvertureGaranties === 0 &&
    garanties.some(({ type_garantie }) => type_garantie === CAUTION);
  const remarque = cautionSeule
    ? note(
        'Une personne qui se porte garante rassure, mais ne compte pas dans la couverture des garanties : ce n’est pas un bien.',
      )
    : noteRetenu(plan);
  return remarque ? garder(tableau, remarque) : tableau;
}

/** Who divides the declared values by the loan finds more than the cover that the page gives. */
export function noteRetenu({ finance, pret }: Financement): string {
  // Works back from the cover to an amount: 0.5 of a loan of 1200 is 600. A null cover counts as 0
  // and gives no note.
  const retenu = (finance.indicateurs.couvertureGaranties ?? 0) * pret.montant;
  return retenu > 0
    ? note(
        `La couverture des garanties compte ${echapper(ecrireMontant(retenu))} : la part de ces valeurs qu’un prêteur retient.`,
      )
    : '';
}

/**
 * Text made only of spaces becomes empty, which lets `blocGaranties` treat it as not told.
 */
function texteDe(valeur: Valeur | undefined): string {
  return typeof valeur === 'string' ? valeur.trim() : '';
}
