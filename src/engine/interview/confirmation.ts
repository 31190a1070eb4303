/** What the user told, as opposed to defaults, typical figures and formulas. */
import type { Modele } from '../../data/schema';
import { estRepondue } from './entretien';
import { creditsListes, MENSUALITES, valeursEcartees } from './environnementProgramme';
import { faitsCommuns, faitsDeduits } from '../formulas/faitsCommuns';
import { estRaconte, questionsProgramme, type Programme } from './questionsProgramme';
import type { Environnement, Reponses } from '../formulas/reponses';

export type TestConfirmation = (variable: string) => boolean;

/** What a question's false condition settles counts as told: no past loan leaves none to repay. */
export function confirmeePar(
  reponses: Reponses,
  programme: Pick<Programme, 'modules'>,
  modele: Pick<Modele, 'entretien'>,
  env: Environnement,
): TestConfirmation {
  const confirmees = new Set(Object.keys(valeursEcartees(programme, env, reponses)));
  const duProgramme = questionsProgramme(programme).map(({ question }) => question);
  for (const question of [...duProgramme, ...modele.entretien]) {
    if (question.variable && estRepondue(reponses, question)) confirmees.add(question.variable);
  }
  const ditsAilleurs = { ...faitsDeduits(reponses), ...faitsCommuns(reponses) };
  for (const variable of Object.keys(ditsAilleurs)) confirmees.add(variable);
  if (creditsListes(reponses)) confirmees.add(MENSUALITES);
  return (variable) => confirmees.has(variable) || estRaconte(programme, reponses, variable);
}
