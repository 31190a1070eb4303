/*
 * Sums up what a bank looks at: a notice listing what is still missing about the loan, the bank
 * rows, then any gap in financing.
 */
import { Encart } from '../../design/blocs/Encart';
import { SectionDoc } from '../../design/blocs/SectionDoc';
import { argentManquant } from '../../engine/finances/financement';
import { pretARaconter } from '../../engine/plan/motsPlan';
import type { EcrireMontant } from '../../print/tableau';
import { Lignes } from './Lignes';
import { lignesBanque, type PlanBancaire } from './lignesBanque';

export interface ResumeBancaireProps {
  readonly plan: PlanBancaire;
  readonly ecrire: EcrireMontant;
}

export function ResumeBancaire({ plan, ecrire }: ResumeBancaireProps) {
  const { pret, finance } = plan;
  const { titre, manquants } = pretARaconter(pret);
  // Tested against zero before it is shown, so a fully financed plan gets no notice; the amount
  // goes through `ecrire` like the rest.
  const aTrouver = argentManquant(finance.ecartFinancement);
  return (
    <SectionDoc titre="Ce que regarde la banque">
      {pret.statut === 'a_raconter' && <Encart genre="muted" texte={titre} lignes={manquants} />}
      <Lignes lignes={lignesBanque(plan, ecrire)} />
      {aTrouver > 0 && (
        <Encart texte={`Il manque ${ecrire(aTrouver)} pour financer le besoin total.`} />
      )}
    </SectionDoc>
  );
}
