/** Brings stored answers in line with the questions of today. */
import type { Modele, QuestionEntretien, Valeur } from '../../data/schema';
import { SOCLE_EMBARQUE } from '../../data/socle';
import { estDite, estTexteDit, type Reponses } from '../../engine/formulas/reponses';
import { estLisible } from '../../engine/interview/questionsProgramme';
import { IDS_PROPRES } from '../catalogue/choisirSocle';

/** An answer of the wrong kind would stop every computation that reads it: its question is asked again. */
export function reponsesDuJour({ entretien }: Modele, stockees: Reponses): Reponses {
  // The server's base may offer other choices.
  const duSocle = SOCLE_EMBARQUE.modules
    .flatMap(({ questions }) => questions)
    .map((question) => ({ ...question, options: undefined }));
  const questions = new Map([...duSocle, ...entretien].map((question) => [question.id, question]));
  const reponses: Record<string, Valeur> = {};
  for (const [id, valeur] of Object.entries(stockees)) {
    // The first version kept some answers under the id of a trade's question.
    const nouvelle = IDS_PROPRES.get(id);
    const question = questions.get(id);
    if (question ? convient(valeur, question) : !nouvelle) {
      reponses[id] = valeur;
    } else if (nouvelle && !(nouvelle in stockees) && convient(valeur, questions.get(nouvelle))) {
      reponses[nouvelle] = valeur;
    }
  }
  return reponses;
}

function convient(valeur: Valeur, question: QuestionEntretien | undefined): boolean {
  // A mark that stands in for an answer is at home under any question.
  const repere = !estDite(valeur) || (typeof valeur === 'string' && !estTexteDit(valeur));
  return repere || (!!question && estLisible(valeur, { variable: '', ...question }));
}
