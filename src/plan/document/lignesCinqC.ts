/** What a lender asks first, and what her budget can repay, in rows. */
import type { MotDoc } from '../../design/blocs/MotStatut';
import * as Icones from '../../design/icones/icones';
import type { CapaciteRemboursement } from '../../engine/finances/capaciteRemboursement';
import type { CritereCinqC, EvaluationCinqC } from '../../engine/finances/cinqC';
import { nombreLisible } from '../../engine/formulas/format';
import {
  MENTION_ESTIMATION_BENEFICE,
  MENTION_QUOTITE,
  MOT_VERDICT,
} from '../../engine/plan/motsPlan';
import type { EcrireMontant } from '../../print/tableau';
import type { LigneTexte } from './Lignes';

/**
 * Keyed by the status type, so a status added to the criteria does not compile until it has its
 * word, colour and icon here.
 */
const MOTS: Readonly<Record<CritereCinqC['statut'], MotDoc>> = {
  renseigne: { texte: 'Renseigné', genre: 'pos', icone: Icones.Coche },
  partiel: { texte: 'En partie', genre: 'warn', icone: Icones.Horloge },
  manquant: { texte: 'À raconter', genre: 'muted', icone: Icones.Crayon },
};

/**
 * The criteria are named one by one to fix the order of the rows, whatever the order of the keys
 * in the evaluation. One estimate is enough to add "(estimation)" to the finding.
 */
export function lignesCriteres({ criteres }: EvaluationCinqC): readonly LigneTexte[] {
  const { caractere, capacite, capital, collateral, conditions } = criteres;
  return [caractere, capacite, capital, collateral, conditions].map(
    ({ constat, estimations, statut }) => ({
      texte: constat + (estimations.length > 0 ? ' (estimation)' : ''),
      mot: MOTS[statut],
    }),
  );
}

/**
 * Goes from what comes in, to credits already running, to what is left, and then to the verdict. A
 * null verdict replaces both the instalment rows and the titled verdict with the bare conclusion.
 * The note on the estimate comes last in either case, and depends only on fondeSurEstimation.
 */
export function lignesCapacite(
  capacite: CapaciteRemboursement,
  ecrire: EcrireMontant,
): readonly LigneTexte[] {
  const { beneficeActiviteMois, beneficeSource, creditsEnCoursMois, resteMensuel } = capacite;
  const { fondeSurEstimation, verdict, conclusion } = capacite;
  return [
    {
      texte: `Ce que rapporte ton activité chaque mois : ${ecrire(beneficeActiviteMois)}`,
      marque: beneficeSource === 'estimation' ? 'estime' : 'confirme',
    },
    {
      texte: `Crédits en cours : ${creditsEnCoursMois === null ? 'à raconter' : `- ${ecrire(creditsEnCoursMois)} par mois`}`,
    },
    {
      texte: `Chaque mois, il te reste ${ecrire(resteMensuel)}`,
      marque: resteMensuel !== null && fondeSurEstimation ? 'estime' : undefined,
    },
    // Nothing is said of an instalment where nothing is to be repaid.
    ...(verdict === null
      ? [{ texte: conclusion }]
      : [
          ...lignesEcheance(capacite, ecrire),
          { titre: `${MOT_VERDICT[verdict]}.`, texte: conclusion },
        ]),
    ...(fondeSurEstimation
      ? [{ texte: MENTION_ESTIMATION_BENEFICE, marque: 'estime' as const }]
      : []),
  ];
}

/**
 * Reached only when there is a verdict.
 */
function lignesEcheance(
  { echeanceSupportable, quotite, echeanceDemandee, echeanceHorsInterets }: CapaciteRemboursement,
  ecrire: EcrireMontant,
): readonly LigneTexte[] {
  // The share is held as a fraction: 0.5 is written "50 %", and half of a remainder of 139 makes
  // 69.5 bearable a month.
  const part = `${nombreLisible(quotite * 100)} % du reste : ${MENTION_QUOTITE}`;
  // Without a full instalment the one without interest stands in, and the label changes with it so
  // that the two are not confused.
  const [nom, echeance] =
    echeanceDemandee === null
      ? ['Échéance sans les intérêts', echeanceHorsInterets]
      : ['Échéance du crédit demandé', echeanceDemandee];
  // The bearable amount keeps its row when null, losing just its mark, whereas an instalment that
  // is null in both forms drops its row.
  return [
    {
      texte: `Le budget peut rembourser ${ecrire(echeanceSupportable)} (${part})`,
      marque: echeanceSupportable === null ? undefined : 'hypothese',
    },
    ...(echeance === null ? [] : [{ texte: `${nom} : ${ecrire(echeance)}` }]),
  ];
}
