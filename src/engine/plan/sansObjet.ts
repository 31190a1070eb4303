/** Whether an empty section waits for nothing: there is no running loan, or no past year, to tell. */
import type { Valeur } from '../../data/schema';
import { variablesCitees } from '../formulas/remplir';
import { estDite, estTexteDit } from '../formulas/reponses';
import { questionsProgramme, type PaireQuestion } from '../interview/questionsProgramme';
import type { SujetPlan } from './sujetPlan';

export function estSansObjet(gabarit: string, { programme, etat, reponses }: SujetPlan): boolean {
  const demandes = questionsProgramme(programme).flatMap(faitsDemandes);
  const aDire = etat.questions
    .filter(({ question }) => !estDonnee(reponses[question.id]))
    .flatMap(faitsDemandes);
  const faits = variablesCitees(gabarit);
  return (
    faits.length > 0 && faits.every((fait) => demandes.includes(fait) && !aDire.includes(fait))
  );
}

/** Its own, and those that no other question asks for when its story leaves them out. */
function faitsDemandes({ question }: PaireQuestion): readonly (string | undefined)[] {
  const { variable, extraction = [], rattrapage = {} } = question;
  const racontes = extraction.map((champ) => champ.variable);
  return [variable, ...racontes.filter((fait) => !Object.hasOwn(rattrapage, fait))];
}

/** A skipped question, or a recording that waits for its text, has told nothing. */
function estDonnee(reponse: Valeur | undefined): boolean {
  return typeof reponse === 'string' ? estTexteDit(reponse) : estDite(reponse);
}
