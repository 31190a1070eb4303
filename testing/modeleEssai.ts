/** Trades of a few lines, for the tests: a template with nothing in it but what the test gives. */
import { boulangerie } from '../src/data/boulangerie';
import {
  fr,
  plage,
  type HypothesesFinancieres,
  type Modele,
  type QuestionEntretien,
  type RegleCoherence,
  type VariableCalculee,
} from '../src/data/schema';

/**
 * Builds a template on top of the bakery's, replacing its questions, formulas, rules and financial
 * hypotheses. What a test leaves out of these becomes an empty list or a plain figure, not the
 * bakery's own; the other fields, such as the sections, still come from the bakery. The given
 * hypotheses are spread last and one level deep, so a list given there replaces the default whole.
 */
interface Parties {
  readonly entretien?: readonly QuestionEntretien[];
  /** Variable → formula, in the order given. */
  readonly formules?: Readonly<Record<string, string>>;
  readonly regles?: readonly RegleCoherence[];
  readonly hypotheses?: Partial<HypothesesFinancieres>;
}

export function modeleEssai({ entretien, formules, regles, hypotheses }: Parties): Modele {
  return {
    ...boulangerie,
    entretien: entretien ?? [],
    variables_calculees: variablesEssai(formules),
    regles_coherence: regles ?? [],
    hypotheses_financieres: {
      ville_reference: 'Kinshasa',
      investissements: [],
      charges_fixes_mensuelles: [],
      couts_variables_unitaires: [],
      prix_de_vente: [],
      volumes_typiques: [],
      jours_activite_par_mois: plage(20, 25, 30),
      saisonnalite: { coefficients_mensuels: Array<number>(12).fill(1), commentaire: '' },
      delai_demarrage_mois: plage(0, 0, 0),
      tresorerie_demarrage_mois: plage(0, 1, 2),
      notes: [],
      ...hypotheses,
    },
  };
}

export function variablesEssai(formules: Parties['formules'] = {}): readonly VariableCalculee[] {
  return Object.entries(formules).map(([id, formule]) => ({ id, formule, libelle: id, unite: '' }));
}

/**
 * `question('loyer', 'montant')` has the id "q_loyer", under which answers are stored, and the
 * variable "loyer". It is compulsory, at level 1 and without condition, unless `reste`, spread
 * last, says otherwise.
 */
export function question(
  id: string,
  type: QuestionEntretien['type'],
  reste: Partial<QuestionEntretien> = {},
): QuestionEntretien {
  return {
    id: `q_${id}`,
    niveau: 1,
    bloc: 'projet',
    texte: fr(`${id} ?`),
    type,
    variable: id,
    valeur_defaut: null,
    condition: null,
    obligatoire: true,
    ...reste,
  };
}
