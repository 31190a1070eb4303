/** What the project needs money for, beside what pays for it. */
import { argentManquant } from '../engine/finances/financement';
import { AUTRES_BESOINS, type PlanFinancement } from '../engine/plan/planFinancement';
import { garder, note } from './elements';
import { tableauHtml, type EcrireMontant } from './tableau';
import { echapper } from './typographie';

/**
 * A source that is not listed is printed under its own code, so a new one needs its label here.
 */
const SOURCE: Readonly<Record<string, string | undefined>> = {
  apport: 'Apport',
  epargne: 'Épargne',
  pret: 'Prêt demandé',
  subvention: 'Subvention',
  fonds_propres: 'Fonds propres',
  mixte: 'Prêt et fonds propres',
  aucune: 'Aucun argent n’est demandé',
};

type Ligne = readonly [libelle: string, montant: number];

/**
 * The closing sentence rests on the `ecart` received, not on the difference between the two totals
 * written above it.
 */
export function blocPlanFinancement(
  { besoins, ressources, ecart }: PlanFinancement,
  ecrire: EcrireMontant,
): string {
  const tableau = (titre: string, lignes: readonly Ligne[]): string => {
    // The total adds the amounts as they are, before `ecrire` writes them: 10.4 and 10.4 make
    // 20.8, not the sum of two rounded lines.
    const total = lignes.reduce((somme, [, montant]) => somme + montant, 0);
    return tableauHtml(
      [titre, 'Montant'],
      [
        ...lignes.map(([libelle, montant]) => [libelle, ecrire(montant)]),
        [
          { t: 'Total', classe: 'gras' },
          { t: ecrire(total), classe: 'gras' },
        ],
      ],
    );
  };
  // `argentManquant` alone decides whether money is missing. Should it give 0 for an `ecart`
  // slightly below zero, the `Math.max` below keeps the margin from being written as negative.
  const manque = argentManquant(ecart);
  const phrase =
    manque > 0
      ? `<p class="insuffisant">Financement insuffisant : il manque ${echapper(ecrire(manque))}.</p>`
      : `<p class="ok">Les ressources couvrent le besoin (marge de ${echapper(sansParentheses(ecrire(Math.max(0, ecart))))}).</p>`;
  // With a third line, what is written may be a dollar off its total.
  const autres = besoins.some(({ poste }) => poste === AUTRES_BESOINS)
    ? note(
        'Les autres besoins de départ : la marchandise, la caution ou la réserve que les lignes au-dessus ne comptent pas. Les montants sont arrondis.',
      )
    : '';
  // The title, both tables, the note and the conclusion are kept on one page, so that the two
  // totals are read side by side with the sentence about them.
  return garder(`<h3>Ce dont on a besoin et ce qui finance</h3>
<div class="deux">
${tableau(
  'Ce dont on a besoin',
  besoins.map(({ poste, montant }) => [poste, montant]),
)}
${tableau(
  'Ce qui finance',
  ressources.map(({ source, montant }) => [SOURCE[source] ?? source, montant]),
)}
</div>${autres}${phrase}`);
}

/** "29 $ (≈ 81 200 FC)", for a place that already stands in brackets. */
function sansParentheses(montant: string): string {
  // Only a bracket that ends the text is opened: the example becomes "29 $, soit ≈ 81 200 FC",
  // which fits inside "(marge de …)". An amount without a second currency passes unchanged.
  return montant.replace(/ \((.*)\)$/, ', soit $1');
}
