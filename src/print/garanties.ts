/** The assets that the entrepreneur puts up against the loan. */
import type { Valeur } from '../data/schema';
import { estFiche } from '../engine/formulas/fiche';
import { celluleMontant, MANQUANT } from './cellules';
import type { PlanBancaire } from './blocsNiveau3';
import { garder, note } from './elements';
import { tableauHtml } from './tableau';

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

/** Nothing without guarantees. */
export function blocGaranties({ env, finance }: PlanBancaire): string {
  const garanties = Array.isArray(env.garanties) ? env.garanties.filter(estFiche) : [];
  if (garanties.length === 0) return '';
  const tableau = tableauHtml(
    ['Garantie', 'Valeur déclarée'],
    garanties.map(({ type_garantie: type, description, valeur_usd: valeur }) => [
      [TYPES.get(type) ?? texteDe(type), texteDe(description)].filter(Boolean).join(' : ') ||
        MANQUANT,
      celluleMontant(typeof valeur === 'number' ? valeur : null),
    ]),
  );
  const cautionSeule =
    finance.indicateurs.couvertureGaranties === 0 &&
    garanties.some(({ type_garantie }) => type_garantie === CAUTION);
  return cautionSeule
    ? garder(
        tableau,
        note(
          'Une personne qui se porte garante rassure, mais ne compte pas dans la couverture des garanties : ce n’est pas un bien.',
        ),
      )
    : tableau;
}

function texteDe(valeur: Valeur | undefined): string {
  return typeof valeur === 'string' ? valeur.trim() : '';
}
