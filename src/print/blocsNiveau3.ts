/** What a credit committee reads: the blocks that plans of levels 3 and 4 share. */
import { num } from '../engine/formulas/calculer';
import { nombreConnu } from '../engine/formulas/nombreConnu';
import { ans, nombreLisible } from '../engine/formulas/format';
import { argentManquant } from '../engine/finances/financement';
import { phrasePretARaconter, texteTauxVan, texteTri } from '../engine/plan/motsPlan';
import type { PlanNiveau3, PlanNiveau4 } from '../engine/plan/plan';
import type { VariableSensibilite } from '../engine/finances/sensibilite';
import {
  celluleDscr,
  celluleMontant,
  cellulePointMort,
  MANQUANT,
  marqueHypothese,
} from './cellules';
import { garder, note } from './elements';
import { bandeau, bandeauPret, pastille } from './marques';
import { ecrireMontant, tableauHtml } from './tableau';
import {
  hausseDesVentes,
  indicateursDuComite,
  noteSoldeDeDepart,
  noteTaux,
  sansEcheancier,
  tableauComptes,
  tableauEcheancier,
  tableauGrille,
  tableauSituations,
  tableauTresorerie,
  TRESORERIE_A_VENIR,
} from './tableauxBancaires';
import { echapper } from './typographie';

export type PlanBancaire = PlanNiveau3 | PlanNiveau4;

/**
 * Typed on the engine's variables: one that is added there needs a label here before the code
 * compiles.
 */
const VARIABLE: Readonly<Record<VariableSensibilite, string>> = {
  ventes: 'Ventes (volume)',
  prix: 'Prix de vente',
  achats: 'Achats',
  depensesFixes: 'Dépenses fixes',
  investissement: 'Investissement',
  tauxPret: 'Taux du prêt',
};

/**
 * The order of this list is the order of the page. The blocks share one signature and read the
 * plan without passing anything to one another, so one can be moved without touching the rest.
 */
export function blocsNiveau3(plan: PlanBancaire): string {
  return [
    synthese,
    grilleAnalyse,
    comptes,
    rentabiliteProjet,
    situationsDifficiles,
    sensibiliteHypotheses,
    tresorerie,
    echeancier,
  ]
    .map((bloc) => bloc(plan))
    .join('');
}

function synthese(plan: PlanBancaire): string {
  const { finance, pret, rentabilite } = plan;
  const { besoinTotal, pretIncomplet } = finance;
  const aTrouver = argentManquant(finance.ecartFinancement);
  const indicateurs = indicateursDuComite(plan);
  // Null has two meanings here. While the loan's terms are incomplete the delay is still to tell;
  // once they are complete it means that five years do not pay the investment back. A delay of
  // 1.04 is rounded to one decimal and reads "1 an".
  const delai = rentabilite.delaiRecuperationAns;
  const tableau = tableauHtml(
    ['Indicateur', 'Valeur'],
    [
      ['Besoin total', ecrireMontant(besoinTotal)],
      ['Apport du promoteur', indicateurs.apport],
      ['Remboursement : DSCR minimum', indicateurs.dscr],
      ['Couverture des garanties', indicateurs.garanties],
      ['Trésorerie la plus basse (an 1)', indicateurs.tresorerieMin],
      [
        'Délai de récupération de l’investissement',
        delai !== null
          ? ans(nombreLisible(delai, 1))
          : pretIncomplet
            ? MANQUANT
            : { t: 'pas récupéré en 5 ans', classe: 'insuffisant' },
      ],
    ],
  );
  // The gap in the plan is negative when money lacks: -12.5 is announced as 13 $. Without a loan,
  // as with a grant, the sentence speaks of the money asked instead.
  const manque =
    aTrouver > 0
      ? `<p class="insuffisant">Financement insuffisant : il manque ${echapper(ecrireMontant(aTrouver))} entre le besoin total et l’apport plus ${pret.statut === 'sans_pret' ? 'l’argent demandé' : 'le prêt'}.</p>`
      : '';
  return `<h2>Synthèse pour le comité</h2>${bandeauPret(pret)}${garder(tableau, manque)}`;
}

function grilleAnalyse({ grille, finance, pret }: PlanBancaire): string {
  // No grid, no section. A null score merely leaves the title without its figure, and a score of 0
  // is still printed.
  if (!grille) return '';
  const score = grille.score === null ? '' : echapper(` : ${grille.score} / 100`);
  const tableau = tableauHtml(...tableauGrille(grille, pret));
  return `<h2>Grille d’analyse${score}</h2>${finance.pretIncomplet ? '' : bandeauPret(pret)}${tableau}`;
}

function comptes(plan: PlanBancaire): string {
  const { finance, pret } = plan;
  const { pretIncomplet } = finance;
  // With incomplete terms, a row whose first year is missing is dropped. The test compares with
  // the shared `MANQUANT` object itself, so a cell that merely looks the same would stay.
  const [tetes, lignes] = tableauComptes(plan);
  // The note below says what comes later.
  const connues = pretIncomplet ? lignes.filter(([, an1]) => an1 !== MANQUANT) : lignes;
  const tableau = tableauHtml(tetes, connues, { classe: 'comptes' });
  // One or the other: the sentence that announces the dropped rows, or the banner that tells how
  // far the loan is known.
  const suite = pretIncomplet ? plusTard('Intérêts, remboursement et DSCR') : bandeauPret(pret);
  const fonds = echapper(ecrireMontant(finance.besoinFondsRoulement));
  const hypotheses = note(
    `Hypothèses : ${hausseDesVentes(plan.env)}, dépenses fixes constantes. Fonds de roulement : ${fonds}.`,
  );
  return `<h2>Comptes prévisionnels sur 5 ans (USD) ${pastille('estime')}</h2>${garder(tableau, suite, hypotheses)}`;
}

function rentabiliteProjet({ rentabilite, chiffres, env }: PlanBancaire): string {
  const { van, tauxVan, tauxVanStatut, tri, triStatut, pointMort, bfr } = rentabilite;
  // Only a supposed rate puts a mark on the net present value; the rate's other states are left to
  // the wording of the row's label.
  const taux = texteTauxVan(tauxVan, tauxVanStatut);
  const rendement = texteTri(triStatut, tri);
  const tableau = tableauHtml(
    ['Indicateur', 'Valeur'],
    [
      [
        `Valeur actuelle nette (${taux.texte})`,
        celluleMontant(van, taux.marque === 'hypothese' ? 'hypothese' : null),
      ],
      ['Taux de rendement interne', rendement.marque === 'araconter' ? MANQUANT : rendement.texte],
      [
        'Ventes par mois pour couvrir les frais fixes (point mort)',
        cellulePointMort(pointMort, chiffres),
      ],
      ['Argent immobilisé (stocks et délais de paiement)', ecrireMontant(bfr)],
    ],
  );
  // Once a sum in `a_payer_usd` is known, the title speaks of the whole activity and no longer of
  // the project. The test is on null, not on zero.
  const quoi = nombreConnu(env, 'a_payer_usd') === null ? 'du projet' : 'de toute l’activité';
  return `<h2>Rentabilité ${quoi} ${pastille('estime')}</h2>${tableau}`;
}

function situationsDifficiles(plan: PlanBancaire): string {
  const titre = '<h2>Et si ça se passe moins bien ?</h2>';
  // These situations are measured by repayment and cash, so without the loan's terms a sentence
  // lists them instead. It must name the right one: a start that can be delayed when the delay is
  // above 0, a stop in sales otherwise.
  if (plan.finance.pretIncomplet) {
    const retard =
      num(plan.env, 'delai_demarrage_mois') > 0 ? 'démarrage retardé' : 'arrêt des ventes';
    return (
      titre +
      plusTard(
        `Le remboursement et la trésorerie dans les situations difficiles (ventes plus basses, achats plus chers, franc qui baisse, ${retard})`,
      )
    );
  }
  return titre + bandeauPret(plan.pret) + tableauHtml(...tableauSituations(plan));
}

function sensibiliteHypotheses(plan: PlanBancaire): string {
  const { finance, pret, rentabilite, sensibilite } = plan;
  const { pretIncomplet } = finance;
  // The hypothesis is marked once in the column heads, which is why `celluleDscr` receives null
  // below: a mark in the cells as well would repeat it on each row.
  const marque = marqueHypothese(pret);
  const tauxSuppose = rentabilite.tauxVanStatut === 'hypothese' ? 'hypothese' : null;
  // Varying the loan's rate means nothing without a loan, or before its terms are known. A loan
  // still to tell keeps the row when its figures are otherwise complete.
  const aUnTaux = !pretIncomplet && pret.statut !== 'sans_pret';
  // Used for the heads and for the rows alike, so that the two loan columns come and go together
  // and the table keeps its width.
  const duPret = <T>(...cellules: readonly T[]) => (pretIncomplet ? [] : cellules);
  const tableau = tableauHtml(
    [
      'Variable',
      'Variation',
      { t: 'Valeur actuelle nette', m: tauxSuppose },
      'Rendement',
      ...duPret({ t: 'DSCR min.', m: marque }, { t: 'Trésorerie min.', m: marque }),
    ],
    sensibilite
      .filter(({ variable }) => variable !== 'tauxPret' || aUnTaux)
      .map(({ variable, variation, van, tri, triStatut, dscrMin, tresorerieMin }) => [
        VARIABLE[variable],
        `${variation > 0 ? '+' : ''}${nombreLisible(variation * 100)} %`,
        celluleMontant(van),
        texteTri(triStatut, tri).texte,
        ...duPret(celluleDscr(dscrMin, pret, null), celluleMontant(tresorerieMin)),
      ]),
    { long: true },
  );
  return `<h2>Sensibilité aux hypothèses</h2>${tableau}`;
}

function tresorerie(plan: PlanBancaire): string {
  const titre = '<h2>Trésorerie de la première année (USD)</h2>';
  // Receipts and payments cannot be laid out month by month while the instalments are unknown, so
  // a fixed text replaces the table, its banner and the note on the opening balance.
  if (plan.finance.pretIncomplet) return titre + TRESORERIE_A_VENIR;
  const tableau = tableauHtml(...tableauTresorerie(plan));
  return titre + bandeauPret(plan.pret) + garder(tableau, noteSoldeDeDepart(plan));
}

function echeancier(plan: PlanBancaire): string {
  const { finance, pret } = plan;
  const titre = '<h2>Échéancier du prêt</h2>';
  // The order of these tests matters. A loan still to tell must get the list of what is missing,
  // before an empty schedule is taken to mean that nothing is to be repaid.
  if (pret.statut === 'a_raconter') {
    return titre + bandeau('araconter', phrasePretARaconter(pret));
  }
  if (finance.echeancier.length === 0) return titre + sansEcheancier(plan);
  const tableau = tableauHtml(...tableauEcheancier(plan), { long: true });
  return titre + bandeauPret(pret) + noteTaux(plan) + tableau;
}

/** For what cannot be computed before the loan's terms are known. */
function plusTard(quoi: string): string {
  // The sentence ends with a plural, so `quoi` must name several things, as "Intérêts,
  // remboursement et DSCR" does. The whole is escaped here, and callers pass plain text.
  return note(echapper(`${quoi} : calculés dès que le taux et la durée du prêt seront connus.`));
}
