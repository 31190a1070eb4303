/** The four figures that open a plan, with what each one rests on. */
import { estEnActivite } from '../engine/formulas/calculer';
import { nombreConnu } from '../engine/formulas/nombreConnu';
import type { Plan } from '../engine/plan/plan';
import { PROPOSITIONS_PIECES } from '../engine/papers/propositionsPieces';
import { htmlJustifiePar, type ContexteAnnexe } from './annexe';
import { pastille } from './marques';
import { contenuCellule, type EcrireMontant } from './tableau';

const BENEFICE = ['benefice_annee_passee_usd'];
const DEMANDE = ['montant_sollicite_usd', 'montant_demande_usd'];

const ARGENT_PROPRE: readonly string[] = ['apport', 'epargne'];

/**
 * Without `contexte` no paper is cited and no figure wears the `justifie` mark; the estimate mark
 * can still appear.
 */
export function blocChiffresCles(
  plan: Plan,
  ecrire: EcrireMontant,
  contexte?: ContexteAnnexe,
): string {
  const { chiffres, justifie, avertissementEstimation } = plan;
  // When `prevoit` holds, both lists are empty, so sales and profit can neither be marked as
  // proven nor cite a paper, even if `justifie` has entries for them.
  const [ventes, benefice] = prevoit(plan) ? [[], []] : [variablesVentes(plan), BENEFICE];
  const marque = (variables: readonly string[]): string => {
    // One proven variable among the names is enough, and proof is tested first: it wins over the
    // estimate mark even when the plan warns of estimates.
    const justifiee = variables.some((nom) => justifie.get(nom)?.niveau === 'justifie');
    if (contexte && justifiee) return ` ${pastille('justifie')}`;
    return avertissementEstimation ? ` ${pastille('estime')}` : '';
  };
  // `libelle` goes in as finished HTML because it may already carry a mark. The line of proof is
  // left out when there is nothing to cite.
  const cle = (libelle: string, montant: number, variables: readonly string[] = []): string => {
    const preuve = contexte && htmlJustifiePar(justifie, contexte.pieces, variables);
    return `<div class="cle"><span>${libelle}</span><b>${contenuCellule(ecrire(montant))}</b>${preuve ? `<div class="preuve">${preuve}</div>` : ''}</div>`;
  };
  return `<div class="cles">
${cle(`Ventes par mois${marque(ventes)}`, chiffres.ventesMois, ventes)}
${cle(`Reste à la fin du mois${marque(benefice)}`, chiffres.beneficeMois, benefice)}
${cle(estEnActivite(plan.env) ? 'Besoin total' : 'Besoin total pour démarrer', chiffres.besoinTotal)}
${cle('Montant demandé', montantDemande(plan), DEMANDE)}
</div>`;
}

/** Who starts or enlarges tells the business to come: today's papers prove nothing of it. */
function prevoit(plan: Plan): boolean {
  // At level 4, imported accounts make the figures real, so a business that wants to grow may
  // still cite its papers.
  const surReels = plan.niveau === 4 && plan.sourceChiffres === 'import';
  const { stade_projet, entreprise_existe } = plan.env;
  // Only a plain `false` says that the business does not exist; an answer not yet given does not
  // count as one.
  return (stade_projet === 'agrandir' || entreprise_existe === false) && !surReels;
}

/** Each trade tells its sales in its own variables. */
function variablesVentes({ justifie }: Plan): readonly string[] {
  return [...justifie.keys()].filter(PROPOSITIONS_PIECES.ventes.declencheur);
}

/**
 * Level 1 takes the amount told, or else the computed one when that is unknown. The other levels
 * add up every resource but her own money: 300 of `apport`, 900 of `pret` and 200 of `subvention`
 * make 1100.
 */
function montantDemande(plan: Plan): number {
  if (plan.niveau === 1) {
    return nombreConnu(plan.env, 'montant_sollicite_usd') ?? plan.chiffres.montantDemande;
  }
  return plan.planFinancement.ressources
    .filter(({ source }) => !ARGENT_PROPRE.includes(source))
    .reduce((total, { montant }) => total + montant, 0);
}
