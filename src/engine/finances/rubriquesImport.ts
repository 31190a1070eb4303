/** The headings under which an enterprise's real accounts are brought in. */

export const RUBRIQUES_IMPORT = [
  'ventes',
  'achats',
  'depenses_fixes',
  'salaires',
  'amortissements',
  'interets',
  'impot',
  'resultat_net',
  'immobilisations',
  'stocks',
  'creances_clients',
  'tresorerie',
  'capitaux_propres',
  'dettes_financieres',
  'dettes_fournisseurs',
  'investissements',
] as const;

export type RubriqueImport = (typeof RUBRIQUES_IMPORT)[number];

/** As she reads them, and may write them in her table. */
export const LIBELLE_RUBRIQUE: Readonly<Record<RubriqueImport, string>> = {
  ventes: 'Ventes',
  achats: 'Achats',
  depenses_fixes: 'Dépenses fixes',
  salaires: 'Salaires',
  amortissements: 'Amortissements',
  interets: 'Intérêts',
  impot: 'Impôt',
  resultat_net: 'Résultat net',
  immobilisations: 'Matériel et biens',
  stocks: 'Stocks',
  creances_clients: 'Argent dû par les clients',
  tresorerie: 'Caisse et banque',
  capitaux_propres: 'Argent mis par le patron',
  dettes_financieres: 'Dettes (prêts)',
  dettes_fournisseurs: 'Dettes aux fournisseurs',
  investissements: 'Achats de matériel',
};

/** They hold what there is at a date; the others add up over a year. */
export const SOLDES: ReadonlySet<RubriqueImport> = new Set<RubriqueImport>([
  'immobilisations',
  'stocks',
  'creances_clients',
  'tresorerie',
  'capitaux_propres',
  'dettes_financieres',
  'dettes_fournisseurs',
]);

export const PEUVENT_ETRE_NEGATIVES: ReadonlySet<RubriqueImport> = new Set<RubriqueImport>([
  'resultat_net',
  'tresorerie',
  'capitaux_propres',
]);

export interface LigneChiffres {
  readonly rubrique: RubriqueImport;
  /** "2023" or "2023-04". */
  readonly periode: string;
  readonly montantUsd: number;
  readonly devise: 'USD' | 'CDF';
  /** The row in the file, from 1. */
  readonly ligneSource: number;
}
