/** The facts that a document may back, as the user knows them. */
import type { Modele } from '../data/schema';
import type { QuestionSocle } from '../data/schema-socle';
import { texte } from '../engine/formulas/format';
import type { Reponses } from '../engine/formulas/reponses';
import {
  cleExtraction,
  estVide,
  questionsProgramme,
  type Programme,
} from '../engine/interview/questionsProgramme';

type Entretien = Pick<Modele, 'entretien'> | null;

/**
 * By variable: the question that asks it, or the name of the fact that a story tells. A photo that was
 * asked for is no fact: it would back "Prends en photo…".
 */
export function libellesDesVariables(
  modele: Entretien,
  programme: Programme | null,
): ReadonlyMap<string, string> {
  const libelles = new Map<string, string>();
  for (const question of modele?.entretien ?? []) {
    const { variable, type } = question;
    if (variable && type !== 'photo') {
      libelles.set(variable, sansTrous(texte(question.texte, 'fr')));
    }
  }
  for (const { question } of programme ? questionsProgramme(programme) : []) {
    const { variable, type, extraction = [] } = question;
    if (variable && type !== 'photo' && !libelles.get(variable)) {
      libelles.set(variable, sansTrous(texte(question.texte, 'fr')));
    }
    for (const champ of extraction) {
      if (champ.libelle) libelles.set(champ.variable, texte(champ.libelle, 'fr'));
    }
  }
  return libelles;
}

/** The variables that the user has told, skipped questions included. */
export function variablesDites(
  reponses: Reponses,
  modele: Entretien,
  programme: Programme | null,
): ReadonlySet<string> {
  const questions: readonly QuestionSocle[] = [
    ...(modele?.entretien ?? []),
    ...(programme ? questionsProgramme(programme).map(({ question }) => question) : []),
  ];
  const dites = questions.flatMap(({ id, variable, extraction = [] }) => [
    ...(variable && !estVide(reponses[id]) ? [variable] : []),
    ...extraction
      .map((champ) => champ.variable)
      .filter((racontee) => !estVide(reponses[cleExtraction(racontee)])),
  ]);
  return new Set(dites);
}

function sansTrous(libelle: string): string {
  return libelle.replace(/\{\{[^}]*\}\}/g, '…');
}
