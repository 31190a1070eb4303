/** What the project needs money for, and where that money comes from. */
import type { Offre } from '../../data/schema-offre';
import { num } from '../formulas/calculer';
import { ecartAuCent } from '../formulas/ecartAuCent';
import { sansPointFinal } from '../formulas/formaterValeur';
import { montantVoulu, natureVoulue, neDemandeRien } from '../finances/financement';
import { emploisDesFonds } from '../finances/operation';
import type { Niveau } from '../interview/niveaux';
import { nombreConnu } from '../formulas/nombreConnu';
import { avecRemboursement } from '../finances/pret';
import type { AnalysePme } from '../finances/pme';
import type { EntreesPme } from '../finances/comptesPme';
import { texteDit, type Environnement } from '../formulas/reponses';

export type SourceFinancement =
  'apport' | 'pret' | 'subvention' | 'fonds_propres' | 'mixte' | 'aucune';

/** What a trade needs beside its equipment, as far as no other line counts it. */
export const AUTRES_BESOINS = 'Autres besoins de départ';
/** What the money asked for pays on top of what the trade needs. */
const AUTRES_EMPLOIS = 'Autres dépenses de l’opération';

/**
 * One row of what the project must pay for. An amount can be zero: the starting reserve and the
 * investment keep their rows even then.
 */
export interface BesoinFinancement {
  readonly poste: string;
  readonly montant: number;
}

export interface RessourceFinancement {
  readonly source: SourceFinancement;
  readonly montant: number;
}

export interface PlanFinancement {
  readonly besoins: readonly BesoinFinancement[];
  readonly ressources: readonly RessourceFinancement[];
  /** The resources less the needs: negative when money is missing. */
  readonly ecart: number;
}

/**
 * Up to level 2 the project needs a starting reserve read from the answers; from level 3 it needs
 * the working capital that the analysis computed. The resources always hold two rows, the owner's
 * money first and the money asked for second, even when an amount is zero.
 */
export function planFinancementDe(
  env: Environnement,
  niveau: Niveau,
  analyse: Pick<AnalysePme, 'besoinFondsRoulement'>,
  entrees: Pick<EntreesPme, 'pret'>,
  offre?: Offre | null,
): PlanFinancement {
  const besoins = besoinsDe(
    env,
    niveau,
    niveau <= 2
      ? { poste: 'Réserve de départ', montant: num(env, 'tresorerie_demarrage_usd') }
      : { poste: 'Fonds de roulement', montant: analyse.besoinFondsRoulement },
  );
  // The owner's own money: a grant that joins it in the model has a line of its own here.
  const ressources: readonly RessourceFinancement[] = [
    { source: 'apport', montant: num(env, 'apport_usd') },
    argentDemande(env, niveau, entrees, offre),
  ];
  return { besoins, ressources, ecart: ecartAuCent(total(ressources), total(besoins)) };
}

/**
 * Returns either one row for the whole project or the trade's needs split into two to four rows.
 */
function besoinsDe(
  env: Environnement,
  niveau: Niveau,
  pourTourner: BesoinFinancement,
): readonly BesoinFinancement[] {
  const aPayer = nombreConnu(env, 'a_payer_usd');
  // A known amount to pay stands for all the needs, so neither the investment nor the reserve is
  // added to it. Only null leads to the trade's computation: a known 0 gives a single row of 0.
  if (aPayer !== null) return [{ poste: ceQuePaieLeProjet(env, niveau), montant: aPayer }];

  const investissement = num(env, 'investissement_total_usd');
  const besoins = [{ poste: 'Investissement', montant: investissement }, pourTourner];
  const emplois = num(env, 'emplois_en_plus_usd');
  // The extra uses have a row of their own, so they come off the total first, or they would count
  // twice. With a total of 1000, extra uses of 200, an investment of 500 and a reserve of 250, the
  // rest is 800 - 750 = 50, and the four rows add up to 1000 again.
  const reste = ecartAuCent(num(env, 'besoin_total_usd') - emplois, total(besoins));
  return [
    ...besoins,
    ...(reste > 0 ? [{ poste: AUTRES_BESOINS, montant: reste }] : []),
    ...(emplois > 0 ? [{ poste: AUTRES_EMPLOIS, montant: emplois }] : []),
  ];
}

/** In her own words: to an investor, those of the deal. */
function ceQuePaieLeProjet(env: Environnement, niveau: Niveau): string {
  // Only level 4 reads the uses of the deal. When there are none, the label falls back to the
  // stated use of the money, then to a fixed phrase if that gives no text.
  const emplois = niveau === 4 ? emploisDesFonds(env).map(({ poste }) => poste) : [];
  const texte = texteDit(emplois.length > 0 ? emplois : env.usage_financement);
  return texte ? `« ${sansPointFinal(texte)} »` : 'Ce que paie le projet';
}

/**
 * The order of the tests matters: asking for nothing wins over all, then a known deal amount at
 * level 4, and only then the nature of the money wanted.
 */
function argentDemande(
  env: Environnement,
  niveau: Niveau,
  { pret }: Pick<EntreesPme, 'pret'>,
  offre?: Offre | null,
): RessourceFinancement {
  if (neDemandeRien(env)) return { source: 'aucune', montant: 0 };
  const operation = niveau === 4 ? nombreConnu(env, 'montant_operation_usd') : null;
  if (operation !== null) return { source: sourceOperation(env), montant: operation };
  const montant = montantVoulu(env);
  const nature = natureVoulue(env, niveau, offre);
  if (!avecRemboursement(nature)) {
    return { source: nature === 'participation' ? 'fonds_propres' : 'subvention', montant };
  }
  // From level 3 the row shows the loan on which the accounts are computed; below, the amount
  // wanted as it was told.
  return { source: 'pret', montant: niveau <= 2 ? montant : pret.montant };
}

function sourceOperation({ type_operation }: Environnement): SourceFinancement {
  if (type_operation === 'dette') return 'pret';
  return type_operation === 'fonds_propres' ? 'fonds_propres' : 'mixte';
}

function total(lignes: readonly { readonly montant: number }[]): number {
  return lignes.reduce((somme, { montant }) => somme + montant, 0);
}
