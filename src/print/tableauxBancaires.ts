/** The tables that a plan and an offer's dossier share: what a credit committee compares. */
import type { AnneePme } from '../engine/finances/comptesPme';
import type { EvaluationGrille } from '../engine/finances/grilleCredit';
import type { AnalysePme } from '../engine/finances/pme';
import { tauxParAn, type ConditionsPret } from '../engine/finances/pret';
import { num } from '../engine/formulas/calculer';
import { estListe } from '../engine/formulas/fiche';
import { nombreLisible, pourcent } from '../engine/formulas/format';
import type { Environnement } from '../engine/formulas/reponses';
import {
  celluleCouverture,
  celluleDscr,
  celluleMontant,
  cellulePart,
  MANQUANT,
  marqueHypothese,
  MOT_STATUT,
} from './cellules';
import { note } from './elements';
import { DEPEND_DU_PRET } from './marques';
import { ecrireMontant, type ValeurCellule } from './tableau';
import { echapper } from './typographie';

/**
 * Read by position: headings first, then rows. Each row must follow the order and number of the
 * headings, which the type does not check.
 */
export type Tableau = readonly [
  tetes: readonly ValeurCellule[],
  lignes: readonly (readonly ValeurCellule[])[],
];

/** What the analysis and the loan's terms say together. */
export interface Financement {
  readonly finance: AnalysePme;
  readonly pret: ConditionsPret;
}

/**
 * Returns finished cells, not numbers. The contribution's share is built without the loan; the
 * three others receive `pret`, since they rest on its terms.
 */
export function indicateursDuComite({ finance: { indicateurs }, pret }: Financement) {
  return {
    apport: cellulePart(indicateurs.apportPart),
    dscr: celluleDscr(indicateurs.dscrMin, pret),
    garanties: celluleCouverture(indicateurs.couvertureGaranties, pret),
    tresorerieMin: celluleMontant(indicateurs.tresorerieMin, marqueHypothese(pret)),
  };
}

/**
 * Whether a value carries the loan's mark is decided by matching the criterion's label against
 * `DEPEND_DU_PRET`, so rewording a label can add or remove the mark. A failing value that reads
 * like its threshold gets four decimals: 0.2481 against 0.25 is printed "0,2481" beside "0,25".
 */
export function tableauGrille({ criteres }: EvaluationGrille, pret: ConditionsPret): Tableau {
  return [
    ['Critère', 'Valeur', 'Seuil', 'Statut'],
    criteres.map(({ critere: { libelle, seuil_ok }, valeur, statut }) => [
      libelle,
      celluleNombre(valeur, {
        pret: DEPEND_DU_PRET.test(libelle) ? pret : null,
        decimales: statut !== 'ok' && seLisentPareil(valeur, seuil_ok) ? 4 : 2,
      }),
      celluleNombre(seuil_ok),
      { t: MOT_STATUT[statut], classe: statut },
    ]),
  ];
}

/** Without its terms, what the loan costs is still to tell. */
export function tableauComptes({ finance, pret }: Financement): Tableau {
  const { annees, pretIncomplet } = finance;
  // One row is a label and one cell per year. The headings below map over the same `annees`, which
  // keeps the columns aligned.
  const ligne = (libelle: string, cellule: (annee: AnneePme) => ValeurCellule) => [
    libelle,
    ...annees.map(cellule),
  ];
  // Serves the two rows that are the loan's own cost. While the terms are incomplete, they show as
  // missing, and the result row changes its label to say that interest is not yet taken off.
  const duPret = (montant: number) =>
    pretIncomplet ? MANQUANT : celluleMontant(montant, marqueHypothese(pret));
  return [
    ['', ...annees.map(({ annee }) => `An ${annee}`)],
    [
      ligne('Ventes', ({ ventes }) => celluleMontant(ventes)),
      ligne('Achats', ({ achats }) => celluleMontant(achats)),
      ligne('Dépenses fixes', ({ depensesFixes }) => celluleMontant(depensesFixes)),
      ligne('Excédent brut', ({ excedentBrut }) => celluleMontant(excedentBrut)),
      ligne('Amortissements', ({ amortissements }) => celluleMontant(amortissements)),
      ligne('Intérêts', ({ interets }) => duPret(interets)),
      ligne('Impôt', ({ impot }) => celluleMontant(impot)),
      ligne(pretIncomplet ? 'Résultat avant intérêts du prêt' : 'Résultat net', ({ resultatNet }) =>
        celluleMontant(resultatNet, marqueHypothese(pret)),
      ),
      ligne('Remboursement (capital + intérêts)', ({ serviceDette }) => duPret(serviceDette)),
      ligne('DSCR', ({ dscr }) => celluleDscr(dscr, pret)),
    ],
  ];
}

/** On what these accounts let the sales grow. */
export function hausseDesVentes(env: Environnement): string {
  // Reads `croissance_an2` and `croissance_an3`; the rate of year 3 is the one announced for the
  // years after it. The sentence comes back escaped, ready to be placed in HTML.
  const hausse = (an: number) => pourcent(num(env, `croissance_an${an}`));
  return echapper(
    `hausse des ventes de ${hausse(2)} la deuxième année puis de ${hausse(3)} par an`,
  );
}

/** Who asks for a grant or an investor may still repay an older loan. */
export function sansEcheancier({ env }: { readonly env: Environnement }): string {
  const { credits_en_cours: credits } = env;
  // Either sign is enough: a monthly repayment of 0 with one loan in the list still gives "Aucun
  // nouveau prêt".
  const doit =
    num(env, 'credits_en_cours_mensuels_usd') > 0 || (estListe(credits) && credits.length > 0);
  return note(doit ? 'Aucun nouveau prêt à rembourser.' : 'Aucun prêt à rembourser.');
}

/** In the place of the cash table, until the loan's terms are known. */
export const TRESORERIE_A_VENIR = note(
  'Pas de trésorerie pour l’instant : elle sera calculée dès que le taux et la durée du prêt seront connus.',
);

export function tableauTresorerie({ finance, pret }: Financement): Tableau {
  // The loan's mark stands once, in the heading of the balance, so the amounts beneath are written
  // without it.
  return [
    ['Mois', 'Encaissements', 'Décaissements', { t: 'Solde', m: marqueHypothese(pret) }],
    finance.tresorerie.map(({ rang, encaissements, decaissements, solde }) => [
      String(rang),
      ...[encaissements, decaissements, solde].map((montant) => celluleMontant(montant)),
    ]),
  ];
}

/** Without it, nobody who adds up the table finds its first balance. Empty without a table. */
export function noteSoldeDeDepart({ finance: { tresorerie } }: Financement): string {
  const [premier] = tresorerie;
  if (!premier) return '';
  // Undoes the first month to find the balance before it: 1,200 at its end, with 500 received and
  // 300 paid out, gives 1,200 - 500 + 300 = 1,000.
  const depart = ecrireMontant(premier.solde - premier.encaissements + premier.decaissements);
  return note(
    `Le premier solde part de ${echapper(depart)} : l’apport et l’argent demandé, moins ce qui est payé avant le premier mois.`,
  );
}

export function tableauSituations({ finance, pret }: Financement): Tableau {
  // Here the mark goes in the cells, not in a heading: each situation has its own two results, and
  // both receive the loan's terms.
  return [
    ['Situation', 'DSCR minimum', 'Trésorerie la plus basse'],
    finance.scenarios.map(({ libelle, dscrMin, tresorerieMin }) => [
      libelle,
      celluleDscr(dscrMin, pret),
      celluleMontant(tresorerieMin, marqueHypothese(pret)),
    ]),
  ];
}

export function tableauEcheancier({ finance, pret }: Financement): Tableau {
  const echeance = { t: 'Échéance', m: marqueHypothese(pret) };
  // The mark of the payment column sits in its heading. The row's own `echeance` is renamed
  // `payee` so that it does not hide that heading cell.
  return [
    ['Mois', 'Capital restant', 'Intérêts', 'Capital remboursé', echeance],
    finance.echeancier.map(({ mois, capitalDebut, interets, principal, echeance: payee }) => [
      String(mois),
      ...[capitalDebut, interets, principal, payee].map((montant) => celluleMontant(montant)),
    ]),
  ];
}

/** The rate that she has told: the loan's banner names what comes from the offer. */
export function noteTaux({ pret: { tauxAnnuel, tauxSource } }: Pick<Financement, 'pret'>): string {
  // Compared with null, so a told rate of 0 still gets its note. A rate from any source other than
  // 'dit' gives an empty string.
  return tauxAnnuel === null || tauxSource !== 'dit'
    ? ''
    : note(`Calculé avec un ${echapper(tauxParAn(tauxAnnuel))}.`);
}

/** A value that misses its threshold by a hair: "0,25" beside "0,25" does not say why it fails. */
function seLisentPareil(valeur: number | null, seuil: number): boolean {
  // Compares the two as printed, not as numbers: 0.2481 and 0.25 both read "0,25". A missing value
  // never matches.
  return valeur !== null && nombreLisible(valeur, 2) === nombreLisible(seuil, 2);
}

/** `pret`: the loan on which the number rests. */
function celluleNombre(
  nombre: number | null,
  { pret = null, decimales = 2 }: { pret?: ConditionsPret | null; decimales?: number } = {},
): ValeurCellule {
  // NaN and infinities count as missing, like null. Without `pret`, `m` is null, which
  // `contenuMarque` takes as no mark.
  return nombre !== null && Number.isFinite(nombre)
    ? { t: nombreLisible(nombre, decimales), m: pret && marqueHypothese(pret) }
    : MANQUANT;
}
