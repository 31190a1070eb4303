/** What a card says of an offer, in French. */
import type { ConditionsIndicatives, NatureOffre, Offre } from '../../../data/schema-offre';
import { nombreLisible } from '../../../engine/formulas/format';
import { texteMontantOffre } from '../../../engine/interview/montantOffre';

/**
 * Keyed by plain strings, since a type that is not listed may come; `textePartenaire` then falls
 * back on "Partenaire".
 */
const LIBELLES_TYPE_PARTENAIRE: Readonly<Record<string, string>> = {
  coopec: 'COOPEC',
  imf: 'Microfinance',
  banque: 'Banque',
  fonds_garantie: 'Fonds de garantie',
  programme_public: 'Programme public',
  fonds_investissement: "Fonds d'investissement",
  ong: 'ONG',
};

/**
 * Keyed by `NatureOffre`, so a nature added to that type without a label here does not compile.
 */
const LIBELLES_NATURE_OFFRE: Readonly<Record<NatureOffre, string>> = {
  pret: 'Prêt à rembourser',
  pret_garanti: 'Prêt avec garantie',
  garantie: 'Garantie de ton prêt bancaire',
  subvention: 'Subvention, sans remboursement',
  participation: "Entrée au capital de l'entreprise",
};

export function textePartenaire({ partenaire }: Pick<Offre, 'partenaire'>): string {
  return `${LIBELLES_TYPE_PARTENAIRE[partenaire.type] ?? 'Partenaire'} · ${partenaire.nom}`;
}

/**
 * The helpers for rate and duration give an empty array when they have nothing to say, and
 * spreading it leaves no stray separator.
 */
export function texteConditions(offre: Offre, tauxUsdCdf: number): string {
  const { taux_annuel, duree_mois } = offre.conditions_indicatives ?? {};
  return [
    // A later catalogue may bring a nature that this app does not know.
    LIBELLES_NATURE_OFFRE[offre.nature] ?? 'Financement',
    texteMontantOffre(offre, tauxUsdCdf),
    ...texteTaux(taux_annuel),
    ...texteDuree(duree_mois),
  ].join(' · ');
}

/**
 * Rounds the percentage to four decimals before it is formatted: 0.145 becomes 145000, then 14.5,
 * which reads as 15. Testing the type, and not the truth of the value, keeps a rate of 0.
 */
function texteTaux(taux: ConditionsIndicatives['taux_annuel'] | null): readonly string[] {
  if (typeof taux !== 'number') return [];
  // 0.145 × 100 is a little less than 14.5.
  return [`environ ${nombreLisible(Math.round(taux * 1e6) / 1e4)} % par an`];
}

function texteDuree(duree: ConditionsIndicatives['duree_mois'] | null): readonly string[] {
  // Both bounds are needed: with one of them null, the duration is left out altogether.
  if (typeof duree?.min !== 'number' || typeof duree.max !== 'number') return [];
  return [`${duree.min} à ${duree.max} mois`];
}

export function texteASavoir(faits: readonly string[]): string {
  return `Pour savoir si c’est pour toi, raconte encore : ${faits.join(', ')}.`;
}
