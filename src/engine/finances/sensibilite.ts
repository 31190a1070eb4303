/** What becomes of the project when one assumption turns out higher or lower. */
import { analyserTri, fluxProjet, type StatutTri, vanOuRien } from './flux';
import { analyserCommePrevu } from './pme';
import type { EntreesPme } from './comptesPme';

/**
 * The order here is the order of the result's lines, and VariableSensibilite is derived from it: a
 * new entry also needs its case in appliquer.
 */
export const VARIABLES_SENSIBILITE = [
  'ventes',
  'prix',
  'achats',
  'depensesFixes',
  'investissement',
  'tauxPret',
] as const;

export type VariableSensibilite = (typeof VARIABLES_SENSIBILITE)[number];

export interface LigneSensibilite {
  readonly variable: VariableSensibilite;
  /** -0.2 for a fifth less. */
  readonly variation: number;
  readonly van: number | null;
  readonly tri: number | null;
  readonly triStatut: StatutTri;
  readonly dscrMin: number | null;
  readonly tresorerieMin: number | null;
}

/**
 * 0 is absent, so the unchanged project has no line of its own.
 */
const VARIATIONS = [-0.2, -0.1, 0.1, 0.2];

export function sensibilite(
  entrees: EntreesPme,
  tauxVan: number | null,
): readonly LigneSensibilite[] {
  // Made once from the unchanged inputs, then handed to each varied analysis as their common
  // reference.
  const prevus = analyserCommePrevu(entrees);
  return VARIABLES_SENSIBILITE.flatMap((variable) =>
    VARIATIONS.map((variation) => {
      // From here on the varied inputs go with the varied analysis; passing entrees to fluxProjet
      // would mix two businesses.
      const variees = appliquer(entrees, variable, variation);
      const analyse = analyserCommePrevu(variees, prevus);
      const flux = fluxProjet(analyse, variees);
      const tri = analyserTri(flux);
      return {
        variable,
        variation,
        van: vanOuRien(flux, tauxVan),
        tri: tri.valeur,
        triStatut: tri.statut,
        dscrMin: analyse.indicateurs.dscrMin,
        tresorerieMin: analyse.indicateurs.tresorerieMin,
      };
    }),
  );
}

/**
 * Returns a copy and leaves entrees as it was, so each variation starts from the same figures and
 * they do not pile up.
 */
export function appliquer(
  entrees: EntreesPme,
  variable: VariableSensibilite,
  variation: number,
): EntreesPme {
  const facteur = 1 + variation;
  const { ventesMois, achatsMois, depensesFixesMois, investissement, aPayer, pret } = entrees;
  switch (variable) {
    // More sold is also more bought; a higher price is not.
    case 'ventes':
      return { ...entrees, ventesMois: ventesMois * facteur, achatsMois: achatsMois * facteur };
    case 'prix':
      return { ...entrees, ventesMois: ventesMois * facteur };
    case 'achats':
      return { ...entrees, achatsMois: achatsMois * facteur };
    case 'depensesFixes':
      return { ...entrees, depensesFixesMois: depensesFixesMois * facteur };
    case 'investissement':
      // With 1000 to pay out of an investment of 5000, 20 % more gives 1000 + 1000 × 0.2 = 1200;
      // had the investment been 600, the rise would stop at 600 × 0.2 = 120. An aPayer that is
      // undefined or 0 stays as it is.
      return {
        ...entrees,
        investissement: investissement * facteur,
        // Of a business at work, most equipment is there already: no more gets dearer than she buys.
        aPayer: aPayer && aPayer + Math.min(investissement, aPayer) * variation,
      };
    case 'tauxPret':
      // The variation is relative: 0.12 less a fifth is 0.096, and a rate of 0 stays 0. The loan
      // is copied as well, since spreading entrees alone would share it.
      return { ...entrees, pret: { ...pret, tauxAnnuel: pret.tauxAnnuel * facteur } };
  }
}
