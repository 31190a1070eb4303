/** Programmes of a few lines, for the tests: nothing in them but what the test gives. */
import { fr, type RegleCoherence } from '../src/data/schema';
import type { ModuleSocle, QuestionSocle, Socle } from '../src/data/schema-socle';
import { SOCLE_EMBARQUE } from '../src/data/socle';
import { question, variablesEssai } from './modeleEssai';
import { parcoursNiveau } from '../src/engine/interview/parcours';
import type { Programme } from '../src/engine/interview/questionsProgramme';

interface Parties {
  readonly modules?: readonly ModuleSocle[];
  /** Variable → formula, in the order given. */
  readonly formules?: Readonly<Record<string, string>>;
  readonly regles?: readonly RegleCoherence[];
}

export function socleEssai({ modules, formules, regles }: Parties): Socle {
  return {
    ...SOCLE_EMBARQUE,
    modules: modules ?? [],
    variables_calculees: variablesEssai(formules),
    regles_coherence: regles ?? [],
  };
}

export function programmeEssai(parties: Parties): Programme {
  return parcoursNiveau(socleEssai(parties), 4);
}

export function moduleEssai(
  id: string,
  questions: readonly QuestionSocle[],
  reste: Partial<ModuleSocle> = {},
): ModuleSocle {
  return {
    id: `m_${id}`,
    niveau: 1,
    titre: fr(id),
    pourquoi: fr(''),
    condition: null,
    questions,
    ...reste,
  };
}

/** A base question takes its level from its module. */
export function questionSocle(
  id: string,
  type: QuestionSocle['type'],
  reste: Partial<QuestionSocle> = {},
): QuestionSocle {
  return { ...question(id, type), niveau: undefined, ...reste };
}

/** A story that may tell these variables, each caught up by the question of its name. */
export function recit(id: string, variables: readonly string[]): QuestionSocle {
  return questionSocle(`recit_${id}`, 'vocal', {
    extraction: variables.map((variable) => ({
      variable,
      type: 'texte',
      libelle: fr(variable),
      description: '',
    })),
    rattrapage: Object.fromEntries(variables.map((variable) => [variable, `q_${variable}`])),
  });
}

export function rattrapage(
  variable: string,
  type: QuestionSocle['type'] = 'texte',
  reste: Partial<QuestionSocle> = {},
): QuestionSocle {
  return questionSocle(variable, type, { seulement_si_manquant: true, ...reste });
}
