/**
 * The variables and rules that the engine and the financing base read by name in every trade. Their
 * formulas are written out here: read from `data/commun`, they would agree with any slip made there.
 */
import type { RegleCoherence } from '../../src/data/schema';
import { doublons, ecarts, type Regle } from './regle';

/** In this order, the trade's own between them. Where the formula is the trade's, there is none. */
const VARIABLES: Readonly<Record<string, string | null>> = {
  profil_taille: null,
  ca_mensuel_usd: null,
  couts_variables_mensuels_usd: null,
  masse_salariale_usd: null,
  charges_fixes_mensuelles_usd: null,
  benefice_mensuel_usd:
    'ca_mensuel_usd - couts_variables_mensuels_usd - charges_fixes_mensuelles_usd',
  investissement_total_usd: null,
  usure_materiel_mensuelle_usd: null,
  tresorerie_demarrage_usd: null,
  besoin_total_usd: null,
  montant_demande_usd: 'max(0, besoin_total_usd - apport_usd)',
  part_apport: 'si(besoin_total_usd > 0, apport_usd / besoin_total_usd, 0)',
  mensualite_estimee_usd:
    'si(duree_remboursement_mois > 0, montant_demande_usd / duree_remboursement_mois, 0)',
  mois_pour_rembourser:
    'si(benefice_mensuel_usd > 0, montant_demande_usd / benefice_mensuel_usd, 0)',
};

/** Drivers are not paid: they pay. */
const SANS_SALAIRES = 'moto_taxi';

/**
 * Checks presence, order and formula in one pass. The trade's own variables may stand between the
 * common ones, because positions only have to rise, not follow on.
 */
const variables: Regle = function* ({ id: metier, variables_calculees }) {
  let precedent = -1;
  for (const [id, formule] of Object.entries(VARIABLES)) {
    const rang = variables_calculees.findIndex((variable) => variable.id === id);
    const variable = variables_calculees[rang];
    if (!variable) {
      // The one absence that is allowed; if that trade does have the variable, its place is
      // checked like the others.
      if (id !== 'masse_salariale_usd' || metier !== SANS_SALAIRES) yield `${id} : missing`;
      continue;
    }
    if (rang < precedent) yield `${id} : stands too early in variables_calculees`;
    // Keeps the furthest position reached, so one misplaced variable is reported once: with
    // positions 0, 3, 2, 4 only the third is named, and 4 is still compared with 3.
    precedent = Math.max(precedent, rang);
    if (formule) yield* ecarts(id, variable, { formule });
  }
  const derniere = variables_calculees.at(-1)?.id;
  if (derniere !== 'mois_pour_rembourser') yield `${derniere} : after mois_pour_rembourser`;
};

/**
 * What a trade may not change in a common rule. `trous` lists the placeholders of the message in
 * the order they must appear, and `fin` is 1 for the last rule and 2 for the one before it.
 */
interface RegleCommune {
  readonly fixe: Pick<RegleCoherence, 'alerte_si' | 'niveau'>;
  readonly trous: readonly string[];
  /** The questions it opens with; the trade may add its own. */
  readonly questions: readonly string[];
  /** Its place, counted from the last. */
  readonly fin?: number;
}

/**
 * A need of 1000 with 50 brought in leaves 950 to ask for and a share of 0.05, so r_apport_faible
 * fires. Repaying 1200 over 12 months costs 100 a month, which is more than 0.6 of a profit of
 * 150, so r_remboursement_lourd fires. The tests for "> 0" keep both quiet when nothing is asked
 * for, where the share could be 0 for want of any need.
 */
const COMMUNES: Readonly<Record<string, RegleCommune>> = {
  r_perte_mensuelle: {
    fixe: { alerte_si: 'benefice_mensuel_usd < 0', niveau: 'a_verifier' },
    trous: ['{{benefice_mensuel_usd|usd_cdf}}'],
    questions: [],
  },
  r_apport_faible: {
    fixe: { alerte_si: 'montant_demande_usd > 0 et part_apport < 0.1', niveau: 'conseil' },
    trous: [],
    questions: ['q_apport'],
    fin: 2,
  },
  r_remboursement_lourd: {
    fixe: {
      alerte_si:
        'montant_demande_usd > 0 et benefice_mensuel_usd > 0 et mensualite_estimee_usd > 0.6 * benefice_mensuel_usd',
      niveau: 'a_verifier',
    },
    trous: ['{{mensualite_estimee_usd|usd_cdf}}', '{{benefice_mensuel_usd|usd_cdf}}'],
    questions: ['q_duree_remboursement', 'q_apport'],
    fin: 1,
  },
};

const reglesCommunes: Regle = function* ({ regles_coherence }) {
  for (const [id, { fixe, trous, questions, fin }] of Object.entries(COMMUNES)) {
    const rang = regles_coherence.findIndex((regle) => regle.id === id);
    const regle = regles_coherence[rang];
    if (!regle) {
      yield `${id} : missing`;
      continue;
    }
    yield* ecarts(id, regle, fixe);
    // Among seven rules, a `fin` of 2 requires index 5. A rule without `fin` may stand anywhere.
    if (fin !== undefined && rang !== regles_coherence.length - fin) {
      yield `${id} : the last two rules are r_apport_faible and r_remboursement_lourd`;
    }
    // The lazy match keeps two placeholders in one sentence apart, and a message with none gives
    // an empty list, since match returns null then.
    const ecrits = regle.message.fr.match(/\{\{.*?\}\}/g) ?? [];
    if (ecrits.join() !== trous.join())
      yield `${id} › message : holds ${trous.join(', ') || 'none'}`;
    // Compares only the opening, so the trade's additions must come after. A list that is too
    // short fails too, as the absent entry is undefined.
    if (questions.some((question, i) => regle.questions_concernees[i] !== question)) {
      yield `${id} › questions_concernees : opens with ${questions.join(', ')}`;
    }
  }
};

const reglesDuMetier: Regle = function* ({ entretien, regles_coherence }) {
  yield* doublons(
    'regles_coherence',
    regles_coherence.map(({ id }) => id),
  );
  const questions = new Set(entretien.map(({ id }) => id));
  for (const { id, questions_concernees } of regles_coherence) {
    // r_stock_2 passes; r_Stock and a bare r_ do not.
    if (!/^r_[a-z0-9_]+$/.test(id)) yield `${id} : an id is "r_" and a lower snake case name`;
    if (questions_concernees.length === 0) yield `${id} : about no question`;
    yield* doublons(`${id} › questions_concernees`, questions_concernees);
    for (const question of questions_concernees) {
      if (!questions.has(question)) yield `${id} › questions_concernees : no question ${question}`;
    }
  }
};

/**
 * Each rule looks at one trade and keeps nothing between runs, so their order changes only the
 * order of the messages.
 */
export const REGLES_CALCULS: readonly Regle[] = [variables, reglesCommunes, reglesDuMetier];
