/** What a credit committee reads: the blocks that plans of levels 3 and 4 share. */
import { ans, nombreLisible } from '../engine/formulas/format';
import { phrasePretARaconter, texteTauxVan, texteTri, type Marque } from '../engine/plan/motsPlan';
import type { PlanNiveau3, PlanNiveau4 } from '../engine/plan/plan';
import type { AnneePme } from '../engine/finances/comptesPme';
import type { VariableSensibilite } from '../engine/finances/sensibilite';
import {
  celluleDscr,
  celluleMontant,
  cellulePart,
  cellulePointMort,
  MANQUANT,
  marqueHypothese,
  MOT_STATUT,
} from './cellules';
import { garder, note } from './elements';
import { bandeau, bandeauPret, DEPEND_DU_PRET, pastille } from './marques';
import { ecrireMontant, tableauHtml, type ValeurCellule } from './tableau';
import { echapper } from './typographie';

export type PlanBancaire = PlanNiveau3 | PlanNiveau4;

const VARIABLE: Readonly<Record<VariableSensibilite, string>> = {
  ventes: 'Ventes (volume)',
  prix: 'Prix de vente',
  achats: 'Achats',
  depensesFixes: 'Dépenses fixes',
  investissement: 'Investissement',
  tauxPret: 'Taux du prêt',
};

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

function synthese({ finance, pret, rentabilite }: PlanBancaire): string {
  const { besoinTotal, ecartFinancement, indicateurs, pretIncomplet } = finance;
  const delai = rentabilite.delaiRecuperationAns;
  const tableau = tableauHtml(
    ['Indicateur', 'Valeur'],
    [
      ['Besoin total', ecrireMontant(besoinTotal)],
      ['Apport du promoteur', cellulePart(indicateurs.apportPart)],
      ['Remboursement : DSCR minimum', celluleDscr(indicateurs.dscrMin, pret)],
      ['Couverture des garanties', cellulePart(indicateurs.couvertureGaranties)],
      [
        'Trésorerie la plus basse (an 1)',
        celluleMontant(indicateurs.tresorerieMin, marqueHypothese(pret)),
      ],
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
  const manque =
    ecartFinancement < 0
      ? `<p class="insuffisant">Financement insuffisant : il manque ${echapper(ecrireMontant(-ecartFinancement))} entre le besoin total et l’apport plus ${pret.statut === 'sans_pret' ? 'l’argent demandé' : 'le prêt'}.</p>`
      : '';
  return `<h2>Synthèse pour le comité</h2>${bandeauPret(pret)}${garder(tableau, manque)}`;
}

function grilleAnalyse({ grille, finance, pret }: PlanBancaire): string {
  if (!grille) return '';
  const score = grille.score === null ? '' : echapper(` : ${grille.score} / 100`);
  const lignes = grille.criteres.map(({ critere, valeur, statut }): readonly ValeurCellule[] => [
    critere.libelle,
    valeur === null
      ? MANQUANT
      : {
          t: nombreLisible(valeur, 2),
          m: DEPEND_DU_PRET.test(critere.libelle) ? marqueHypothese(pret) : null,
        },
    nombreLisible(critere.seuil_ok, 2),
    { t: MOT_STATUT[statut], classe: statut },
  ]);
  const tableau = tableauHtml(['Critère', 'Valeur', 'Seuil', 'Statut'], lignes);
  return `<h2>Grille d’analyse${score}</h2>${finance.pretIncomplet ? '' : bandeauPret(pret)}${tableau}`;
}

function comptes({ finance, pret }: PlanBancaire): string {
  const { annees, pretIncomplet } = finance;
  const marque = marqueHypothese(pret);
  const ligne = (libelle: string, champ: keyof AnneePme, m: Marque | null = null) => [
    libelle,
    ...annees.map((annee) => ({ t: ecrireMontant(annee[champ]), m })),
  ];
  const tableau = tableauHtml(
    ['', ...annees.map(({ annee }) => `An ${annee}`)],
    [
      ligne('Ventes', 'ventes'),
      ligne('Achats', 'achats'),
      ligne('Dépenses fixes', 'depensesFixes'),
      ligne('Excédent brut', 'excedentBrut'),
      ligne('Amortissements', 'amortissements'),
      ...(pretIncomplet ? [] : [ligne('Intérêts', 'interets', marque)]),
      ligne('Impôt', 'impot'),
      ...(pretIncomplet
        ? [ligne('Résultat avant intérêts du prêt', 'resultatNet')]
        : [
            ligne('Résultat net', 'resultatNet', marque),
            ligne('Remboursement (capital + intérêts)', 'serviceDette', marque),
            ['DSCR', ...annees.map(({ dscr }) => celluleDscr(dscr, pret))],
          ]),
    ],
    { classe: 'comptes' },
  );
  const suite = pretIncomplet ? plusTard('Intérêts, remboursement et DSCR') : bandeauPret(pret);
  const fonds = echapper(ecrireMontant(finance.besoinFondsRoulement));
  const hypotheses = note(`Hypothèses : dépenses fixes constantes. Fonds de roulement : ${fonds}.`);
  return `<h2>Comptes prévisionnels sur 5 ans (USD) ${pastille('estime')}</h2>${garder(tableau, suite, hypotheses)}`;
}

function rentabiliteProjet({ rentabilite, chiffres }: PlanBancaire): string {
  const { van, tauxVan, tauxVanStatut, tri, triStatut, pointMort, bfr } = rentabilite;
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
  return `<h2>Rentabilité du projet ${pastille('estime')}</h2>${tableau}`;
}

function situationsDifficiles({ finance, pret }: PlanBancaire): string {
  const titre = '<h2>Et si ça se passe moins bien ?</h2>';
  if (finance.pretIncomplet) {
    return (
      titre +
      plusTard(
        'Le remboursement et la trésorerie dans les situations difficiles (ventes plus basses, achats plus chers, franc qui baisse, démarrage retardé)',
      )
    );
  }
  const tableau = tableauHtml(
    ['Situation', 'DSCR minimum', 'Trésorerie la plus basse'],
    finance.scenarios.map(({ libelle, dscrMin, tresorerieMin }) => [
      libelle,
      celluleDscr(dscrMin, pret),
      celluleMontant(tresorerieMin, marqueHypothese(pret)),
    ]),
  );
  return titre + bandeauPret(pret) + tableau;
}

function sensibiliteHypotheses(plan: PlanBancaire): string {
  const { finance, pret, rentabilite, sensibilite } = plan;
  const { pretIncomplet } = finance;
  const marque = marqueHypothese(pret);
  const tauxSuppose = rentabilite.tauxVanStatut === 'hypothese' ? 'hypothese' : null;
  const aUnTaux = !pretIncomplet && pret.statut !== 'sans_pret';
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

function tresorerie({ finance, pret }: PlanBancaire): string {
  const titre = '<h2>Trésorerie de la première année (USD)</h2>';
  if (finance.pretIncomplet) {
    return (
      titre +
      note(
        'Pas de trésorerie pour l’instant : elle sera calculée dès que le taux et la durée du prêt seront connus.',
      )
    );
  }
  const tableau = tableauHtml(
    ['Mois', 'Encaissements', 'Décaissements', { t: 'Solde', m: marqueHypothese(pret) }],
    finance.tresorerie.map(({ rang, encaissements, decaissements, solde }) => [
      String(rang),
      ...[encaissements, decaissements, solde].map(ecrireMontant),
    ]),
  );
  return titre + bandeauPret(pret) + tableau;
}

function echeancier({ finance, pret }: PlanBancaire): string {
  const titre = '<h2>Échéancier du prêt</h2>';
  if (pret.statut === 'a_raconter') {
    return titre + bandeau('araconter', phrasePretARaconter(pret));
  }
  if (finance.echeancier.length === 0) return titre + note('Aucun prêt à rembourser.');
  const tableau = tableauHtml(
    [
      'Mois',
      'Capital restant',
      'Intérêts',
      'Capital remboursé',
      { t: 'Échéance', m: marqueHypothese(pret) },
    ],
    finance.echeancier.map(({ mois, capitalDebut, interets, principal, echeance }) => [
      String(mois),
      ...[capitalDebut, interets, principal, echeance].map(ecrireMontant),
    ]),
    { long: true },
  );
  return titre + bandeauPret(pret) + tableau;
}

/** For what cannot be computed before the loan's terms are known. */
function plusTard(quoi: string): string {
  return note(echapper(`${quoi} : calculés dès que le taux et la durée du prêt seront connus.`));
}
