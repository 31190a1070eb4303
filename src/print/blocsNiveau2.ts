/** The tables of a level-2 plan, and the risks that every plan from there on lists. */
import type { RisqueType } from '../data/schema';
import type { PlanNiveau2 } from '../engine/plan/plan';
import { cellulePointMort, cellulePart } from './cellules';
import { garder, note } from './elements';
import { pastille } from './marques';
import { ecrireMontant, tableauHtml } from './tableau';

/**
 * Indexed from 0, so March is 2. A month outside 0 to 11 leaves the rank with an empty name.
 */
const MOIS_COURTS: readonly string[] = [
  'Janv.',
  'Févr.',
  'Mars',
  'Avr.',
  'Mai',
  'Juin',
  'Juil.',
  'Août',
  'Sept.',
  'Oct.',
  'Nov.',
  'Déc.',
];

/**
 * The three tables are built first and then set under their headings. The first two are badged as
 * estimates in their headings; the break-even table is not.
 */
export function blocFinances(plan: PlanNiveau2): string {
  const { tableauMensuel, projection, rentabilite, chiffres } = plan;
  const { pointMort, bfr } = rentabilite;
  // The rank counts from the plan's first month and the name follows the calendar, so the two
  // differ as soon as a plan does not start in January: "1. Mars", then "12. Févr.".
  const mois = tableauHtml(
    ['Mois', 'Ventes', 'Achats', 'Dépenses fixes', 'Reste', 'Cumul'],
    tableauMensuel.map(
      ({ rang, moisCalendrier, ventes, achats, depensesFixes, resultat, cumul }) => [
        `${rang}. ${MOIS_COURTS[moisCalendrier] ?? ''}`,
        ...[ventes, achats, depensesFixes, resultat, cumul].map(ecrireMontant),
      ],
    ),
  );
  const annees = tableauHtml(
    ['Année', 'Ventes', 'Achats', 'Dépenses fixes', 'Reste'],
    projection.map(({ annee, ventes, achats, depensesFixes, resultat }) => [
      String(annee),
      ...[ventes, achats, depensesFixes, resultat].map(ecrireMontant),
    ]),
  );
  // Working capital that is null was not computed at this level. It gets words of its own, because
  // 0 $ would claim that nothing is tied up.
  const reperes = tableauHtml(
    ['Repère', 'Valeur'],
    [
      ['Ventes par mois pour couvrir les frais fixes', cellulePointMort(pointMort, chiffres)],
      ['Part des ventes prévues que cela représente', cellulePart(pointMort.partVentesActuelles)],
      [
        'Argent immobilisé par les stocks et les délais de paiement',
        bfr === null ? { t: 'non calculé à ce niveau', classe: 'manque' } : ecrireMontant(bfr),
      ],
    ],
  );
  return `<h2>Les 12 premiers mois (USD) ${pastille('estime')}</h2>
${mois}
<h2>Sur 3 ans (USD) ${pastille('estime')}</h2>
${garder(annees, note('Années 2 et 3 : année pleine au rythme actuel, sans croissance supposée.'))}
<h2>Point mort et argent immobilisé</h2>
${reperes}`;
}

/** Without a heading: the section that receives it has one. */
export function blocRisques(risques: readonly RisqueType[]): string {
  // An empty list gives no table, rather than column heads with nothing under them.
  if (risques.length === 0) return '';
  return tableauHtml(
    ['Risque', 'Parade'],
    risques.map(({ risque, parade }) => [risque, parade]),
    { long: true, classe: 'texte' },
  );
}
