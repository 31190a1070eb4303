/** Where a rule sends the user: to answers of hers that change what it has noticed. */
import type { Modele, RegleCoherence } from '../../data/schema';
import { questionDite } from '../formulas/faitsCommuns';
import { nombreConnu } from '../formulas/nombreConnu';
import type { Environnement, Reponses } from '../formulas/reponses';
import { conditionVraie } from './entretien';
import { questionsProgramme, type Programme } from './questionsProgramme';

interface Contexte {
  readonly modele: Pick<Modele, 'entretien'>;
  readonly programme?: Pick<Programme, 'modules' | 'niveau'>;
  readonly env: Environnement;
  readonly reponses: Reponses;
}

/** The rule, with the questions to look at again, the first one first. */
export function versSesReponses(regle: RegleCoherence, contexte: Contexte): RegleCoherence {
  const questions = [...aVoirAvant(regle, contexte), ...regle.questions_concernees]
    .map((id) => questionQuiCompte(id, contexte))
    .filter((id) => sApplique(id, contexte));
  return { ...regle, questions_concernees: [...new Set(questions)] };
}

/** What she tells there changes more than the rule's own first question. */
function aVoirAvant({ id }: RegleCoherence, { env }: Contexte): readonly string[] {
  // No duration suits a budget that can carry nothing.
  const budgetVide = nombreConnu(env, 'echeance_supportable_usd') === 0;
  return id === 'r_echeance_trop_lourde' && budgetVide ? ['q_depenses_menage'] : [];
}

/** Of the questions that ask for one thing, the one whose answer the figures are made of. */
export function questionQuiCompte(id: string, { programme, env, reponses }: Contexte): string {
  const remplacee =
    id === 'q_montant_sollicite' &&
    programme?.niveau === 4 &&
    nombreConnu(env, 'montant_operation_usd') !== null;
  return remplacee ? 'q_montant_operation' : questionDite(reponses, id);
}

/** One that is found nowhere is the base's, at another level: nothing rules it out. */
function sApplique(id: string, { modele, programme, env }: Contexte): boolean {
  const duMetier = modele.entretien.find((question) => question.id === id);
  if (duMetier) return conditionVraie(duMetier, env);
  const duSocle =
    programme && questionsProgramme(programme).find(({ question }) => question.id === id);
  return !duSocle || [duSocle.module, duSocle.question].every((lieu) => conditionVraie(lieu, env));
}
