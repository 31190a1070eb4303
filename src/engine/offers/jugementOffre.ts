/** Whether an offer fits a project: the reasons why not, and the facts to tell before one can say. */
import type { Langue, Modele, Valeur } from '../../data/schema';
import type { Offre, RegleEligibilite } from '../../data/schema-offre';
import type { QuestionSocle } from '../../data/schema-socle';
import { texteQuestion } from '../interview/entretien';
import { texte } from '../formulas/format';
import { valeurDe } from '../formulas/formaterValeur';
import { variablesDe, verite, vrai } from '../formulas/formule';
import { nomDuFait } from '../interview/manquants';
import { montantOffreUsd, texteMontantOffre } from '../interview/montantOffre';
import { remplir } from '../formulas/remplir';
import type { Environnement } from '../formulas/reponses';

/**
 * An offer with both lists empty suits the project as far as is known; a single reason refuses it,
 * whatever is still to tell.
 */
export interface JugementOffre {
  readonly raisons: readonly string[];
  /** Written for the middle of a sentence, each once. */
  readonly aSavoir: readonly string[];
}

/** Why an offer is not for her, and the question of the base whose answer says so, where there is one. */
export interface Raison {
  readonly message: string;
  readonly question?: string;
}

/** What is known of a project that asks for an offer. */
export interface Candidature {
  readonly modele: Modele;
  readonly env: Environnement;
  readonly montant: number | null;
  /**
   * Francs for one dollar; at 0 a range in francs has no dollar value and is not held against her.
   */
  readonly tauxUsdCdf: number;
  /** Those of the base, then the offer's own: they name the facts. */
  readonly questions: readonly QuestionSocle[];
  readonly langue: Langue;
}

/**
 * nomDe looks here first, so these labels win over the name of a story's fact or a question's
 * text.
 */
const LIBELLES: ReadonlyMap<string, string> = new Map([
  ['montant_sollicite_usd', 'le montant que tu demandes'],
  ['province', 'la province de ton activité'],
  ['entreprise_formalisee', 'si ton entreprise a un RCCM'],
  ['anciennete_ans', "l'âge de ton entreprise"],
  ['age_promoteur', 'ton âge'],
]);

/** What one condition of the offer has against it: a reason, facts to tell, or nothing. */
type Constat = { readonly raison?: Raison; readonly aSavoir?: readonly string[] };

const RIEN: Constat = {};

export function jugerOffre(offre: Offre, candidature: Candidature): JugementOffre {
  const constats = [
    jugerMontant(offre, candidature),
    ...jugerCriteres(offre, candidature),
    ...(offre.regles_eligibilite ?? []).map((regle) => jugerRegle(regle, candidature)),
  ];
  // A condition that holds adds nothing to either list. The Set removes repeats by their text: a
  // criterion and a rule that both wait for anciennete_ans name it once.
  return {
    raisons: constats.flatMap(({ raison }) => raison?.message ?? []),
    aSavoir: [...new Set(constats.flatMap(({ aSavoir = [] }) => aSavoir))],
  };
}

/** Without the offer's own rules, which a dossier checks by itself. */
export function raisonsDesCriteres(
  offre: Offre,
  candidature: Omit<Candidature, 'questions'>,
): readonly Raison[] {
  // The questions only serve to name facts to tell, and those are dropped below, so an empty list
  // changes no reason.
  const complete = { ...candidature, questions: [] };
  return [jugerMontant(offre, complete), ...jugerCriteres(offre, complete)].flatMap(
    ({ raison }) => raison ?? [],
  );
}

function jugerMontant(offre: Offre, candidature: Candidature): Constat {
  const { montant, tauxUsdCdf } = candidature;
  // This comes before the range is read, so even an offer that sets no range asks for the amount.
  if (montant === null) return { aSavoir: [nomDe('montant_sollicite_usd', candidature)] };
  const fourchette = montantOffreUsd(offre, tauxUsdCdf);
  // In whole dollars, as both are written: six million francs are no more than six million.
  const demande = Math.round(montant);
  // Both ends are included. A top of 6 000 000 FC at 2800 is 2142.86 dollars, rounded to 2143, so
  // a request of 2143 passes. A null range gives no reason.
  return fourchette &&
    (demande < Math.round(fourchette.min) || demande > Math.round(fourchette.max))
    ? {
        raison: {
          message: `Cette offre va ${texteMontantOffre(offre, tauxUsdCdf)}.`,
          question: 'q_montant_sollicite',
        },
      }
    : RIEN;
}

function jugerCriteres({ criteres = {} }: Offre, candidature: Candidature): readonly Constat[] {
  const { secteurs_exclus = [], secteurs_inclus = [], provinces = [] } = criteres;
  const { formalisation_requise = false, anciennete_min_ans = 0 } = criteres;
  const { secteur } = candidature.modele;
  const constats: Constat[] = [];
  // Unknown and unfit are kept apart: a null value is a fact to tell, and the reason is given only
  // for a known value that does not suit.
  const exiger = (variable: string, convient: (v: Valeur) => boolean, raison: Raison): void => {
    const valeur = valeurDe(candidature.env, variable);
    if (valeur === null) constats.push({ aSavoir: [nomDe(variable, candidature)] });
    else if (!convient(valeur)) constats.push({ raison });
  };

  if (secteurs_exclus.includes(secteur)) {
    constats.push({ raison: { message: "Ton secteur n'est pas financé par cette offre." } });
  }
  if (secteurs_inclus.length > 0 && !secteurs_inclus.includes(secteur)) {
    constats.push({ raison: { message: "Cette offre vise d'autres secteurs que le tien." } });
  }
  if (provinces.length > 0) {
    const message = "Cette offre n'est pas proposée dans ta province.";
    const raison = { message, question: 'q_province' };
    exiger('province', (province) => provinces.includes(String(province)), raison);
  }
  if (formalisation_requise) {
    const message = 'Cette offre demande une entreprise enregistrée (RCCM).';
    const raison = { message, question: 'q_a_rccm' };
    exiger('entreprise_formalisee', vrai, raison);
  }
  if (anciennete_min_ans !== 0) {
    const message = `Cette offre demande une entreprise d'au moins ${anciennete_min_ans} an(s).`;
    // The negated comparison lets a value that is not a number through, since NaN < 5 is false,
    // where ans >= 5 would refuse it. Five years pass a minimum of 5 and fail one of 6.
    exiger('anciennete_ans', (ans) => !(Number(ans) < anciennete_min_ans), { message });
  }
  return constats;
}

function jugerRegle(regle: RegleEligibilite, candidature: Candidature): Constat {
  const { modele, env, questions, langue } = candidature;
  const variables = [...variablesDe(regle.eligible_si)];
  const inconnues = variables.filter((variable) => valeurDe(env, variable) === null);
  // The rule is not evaluated until all its variables are known, even when one side of an "ou"
  // would settle it.
  if (inconnues.length > 0) return { aSavoir: inconnues.map((nom) => nomDe(nom, candidature)) };
  switch (verite(regle.eligible_si, env)) {
    case true:
      return RIEN;
    case false: {
      const message = texte(regle.message_si_non, langue);
      return { raison: { message: remplir(message, { modele, env, langue, questions }) } };
    }
    case null: {
      // The values are known, yet the formula has no truth value, as with province > 2 on a text.
      // The first variable is named; a formula without variables, such as 'a' > 2, gets the
      // general phrase.
      const [premiere] = variables;
      return {
        aSavoir: [premiere ? nomDe(premiere, candidature) : 'une condition de cette offre'],
      };
    }
  }
}

/**
 * Goes from the best wording to the crudest: a fixed label, the name of a fact in a story, the
 * question in quotes, then the bare variable, where part_du_sol becomes "part du sol".
 */
function nomDe(variable: string, { modele, env, questions, langue }: Candidature): string {
  const connu = LIBELLES.get(variable);
  if (connu) return connu;
  const lit = (lecteur: { readonly variable?: string }) => lecteur.variable === variable;
  const champ = questions.flatMap(({ extraction = [] }) => extraction).find(lit);
  const fait = nomDuFait(champ, langue);
  if (fait) return fait;
  const question = questions.find(lit);
  return question
    ? `« ${texteQuestion(question, modele, env, langue)} »`
    : variable.replaceAll('_', ' ');
}
