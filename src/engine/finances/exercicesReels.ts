/** Gathers imported figures into yearly accounts. */
import { type LigneChiffres, type RubriqueImport, SOLDES } from './rubriquesImport';

/**
 * A heading without lines in the year is absent from valeurs, not zero.
 */
export interface ExerciceReel {
  readonly annee: number;
  /** Months of sales that the lines cover, at most 12. */
  readonly mois: number;
  readonly valeurs: Readonly<Partial<Record<RubriqueImport, number>>>;
  /**
   * Rests on sales alone, whatever the other headings cover.
   */
  readonly complet: boolean;
}

type Chiffre = Pick<LigneChiffres, 'rubrique' | 'periode' | 'montantUsd'>;

/**
 * Groups the lines by year, then by heading. Four-digit years sorted as text come out in order of
 * time.
 */
export function exercicesReels(lignes: readonly Chiffre[]): readonly ExerciceReel[] {
  const annees = grouper(lignes, ({ periode }) => periode.slice(0, 4));
  return [...annees.keys()].sort().map((annee) => {
    const rubriques = grouper(annees.get(annee) ?? [], ({ rubrique }) => rubrique);
    const valeurs: Partial<Record<RubriqueImport, number>> = {};
    for (const [rubrique, siennes] of rubriques) {
      valeurs[rubrique] = retenues(siennes).reduce(
        (total, { montantUsd }) => total + montantUsd,
        0,
      );
    }
    const ventes = retenues(rubriques.get('ventes') ?? []);
    // A yearly line stands for twelve months and a monthly one for one. The cap below holds when
    // lines repeat: two yearly ones would make 24.
    const couverts = ventes.reduce((total, ligne) => total + (estAnnuelle(ligne) ? 12 : 1), 0);
    const mois = Math.min(12, couverts);
    return { annee: Number(annee), mois, valeurs, complet: mois === 12 };
  });
}

/** Of one heading's lines in a year, those that make its value: one balance, or all the flows. */
function retenues(lignes: readonly Chiffre[]): readonly Chiffre[] {
  const [premiere] = lignes;
  if (premiere && SOLDES.has(premiere.rubrique)) {
    // Periods compare as text, so '2023-02' comes after '2023' and a month beats the yearly line.
    // On a tie the later line wins.
    return [lignes.reduce((a, b) => (b.periode >= a.periode ? b : a))];
  }
  // A yearly flow already contains its months; adding both would count them twice.
  const annuelles = lignes.filter(estAnnuelle);
  return annuelles.length > 0 ? annuelles : lignes;
}

function estAnnuelle({ periode }: Chiffre): boolean {
  // Tells AAAA from AAAA-MM by length.
  return periode.length === 4;
}

/**
 * Groups keep the order in which their keys first appear, and lines keep theirs.
 */
function grouper<Cle>(
  lignes: readonly Chiffre[],
  cleDe: (ligne: Chiffre) => Cle,
): ReadonlyMap<Cle, readonly Chiffre[]> {
  const groupes = new Map<Cle, Chiffre[]>();
  for (const ligne of lignes) {
    const groupe = groupes.get(cleDe(ligne));
    if (groupe) groupe.push(ligne);
    else groupes.set(cleDe(ligne), [ligne]);
  }
  return groupes;
}
