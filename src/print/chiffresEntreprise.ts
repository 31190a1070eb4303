/** The real accounts that the entrepreneur brought, year by year. */
import type { RubriqueImport } from '../engine/finances/rubriquesImport';
import type { PlanNiveau4 } from '../engine/plan/plan';
import { MANQUANT } from './cellules';
import { note } from './elements';
import { CLASSE_MARQUE, pastille } from './marques';
import { ecrireMontantFc, tableauHtml } from './tableau';

/** Of all that an import may hold, what an investor reads. */
const RUBRIQUES: readonly (readonly [RubriqueImport, string])[] = [
  ['ventes', 'Ventes'],
  ['achats', 'Achats'],
  ['depenses_fixes', 'Dépenses fixes'],
  ['salaires', 'Salaires'],
  ['resultat_net', 'Résultat net'],
  ['tresorerie', 'Caisse et banque'],
];

/** What the paper holds side by side, francs included. */
const ANNEES_PAR_TABLEAU = 5;

export function blocChiffresEntreprise(
  { historique }: Pick<PlanNiveau4, 'historique'>,
  tauxUsdCdf?: number,
): string {
  if (historique.length === 0) {
    return `<h2>Chiffres de l’entreprise</h2>${note(`Chiffres estimés : aucun chiffre réel n’a été apporté. ${pastille('estime')}`)}`;
  }
  const rubriques = RUBRIQUES.filter(([cle]) =>
    historique.some(({ valeurs }) => valeurs[cle] !== undefined),
  );
  const tableaux = parGroupes(historique, ANNEES_PAR_TABLEAU).map((exercices) =>
    tableauHtml(
      [
        '',
        ...exercices.map(({ annee, mois, complet }) => annee + (complet ? '' : ` (${mois} mois)`)),
      ],
      rubriques.map(([cle, libelle]) => [
        libelle,
        ...exercices.map(({ valeurs }) =>
          valeurs[cle] === undefined ? MANQUANT : ecrireMontantFc(valeurs[cle], tauxUsdCdf),
        ),
      ]),
    ),
  );
  const origine = note(
    'Chiffres confirmés par l’entrepreneur. Les projections partent du dernier exercice réel complet.',
  );
  return `<h2>Chiffres réels apportés <span class="${CLASSE_MARQUE.confirme}">réel</span></h2>${tableaux.join('')}${origine}`;
}

function parGroupes<T>(liste: readonly T[], taille: number): readonly (readonly T[])[] {
  return liste.flatMap((_, rang) =>
    rang % taille === 0 ? [liste.slice(rang, rang + taille)] : [],
  );
}
