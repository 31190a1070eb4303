/** The variables and rules that the engine and the financing base read by name in every trade. */
import * as contrat from '../../data/commun/contrat';
import type { RegleCoherence } from '../../data/schema';
import { doublons, ecarts, type Regle } from './regle';

/** In this order, the trade's own between them. Where the formula is the trade's, there is none. */
const VARIABLES: Readonly<Record<string, string | null>> = {
  profil_taille: null,
  ca_mensuel_usd: null,
  couts_variables_mensuels_usd: null,
  masse_salariale_usd: null,
  charges_fixes_mensuelles_usd: null,
  benefice_mensuel_usd: contrat.BENEFICE_MENSUEL.formule,
  investissement_total_usd: null,
  usure_materiel_mensuelle_usd: null,
  tresorerie_demarrage_usd: null,
  besoin_total_usd: null,
  ...Object.fromEntries(contrat.CALCULS_DU_CREDIT.map(({ id, formule }) => [id, formule])),
};

/** Drivers are not paid: they pay. */
const SANS_SALAIRES = 'moto_taxi';

/**
 * Walks `VARIABLES` in its order and looks up where the trade has put each one. Variables of the
 * trade's own are not reported, wherever they stand before the last place.
 */
const variables: Regle = function* ({ id: metier, variables_calculees }) {
  let precedent = -1;
  for (const [id, formule] of Object.entries(VARIABLES)) {
    const rang = variables_calculees.findIndex((variable) => variable.id === id);
    // An id that isn't found gives rank -1, and index -1 of an array is undefined, which leads to
    // the missing case.
    const variable = variables_calculees[rang];
    if (!variable) {
      if (id !== 'masse_salariale_usd' || metier !== SANS_SALAIRES) yield `${id} : missing`;
      continue;
    }
    if (rang < precedent) yield `${id} : stands too early in variables_calculees`;
    // Keeps the furthest rank so far. For ranks 0, 4, 2, 3 both 2 and 3 are reported, though only
    // the variable at 4 may be out of place.
    precedent = Math.max(precedent, rang);
    if (formule) yield* ecarts(id, variable, { formule });
  }
  const derniere = variables_calculees.at(-1)?.id;
  if (derniere !== 'mois_pour_rembourser') yield `${derniere} : after mois_pour_rembourser`;
};

/**
 * What is demanded of a rule that each trade must carry: the fields in `commune` as they are, and
 * in its message exactly the placeholders of `trous`, in that order.
 */
interface RegleCommune {
  readonly commune: Pick<RegleCoherence, 'id' | 'alerte_si' | 'niveau'>;
  readonly trous: readonly string[];
  /** The questions it opens with; the trade may add its own. */
  readonly questions: readonly string[];
  /** Its place, counted from the last. */
  readonly fin?: number;
}

const COMMUNES: readonly RegleCommune[] = [
  {
    commune: contrat.PERTE_MENSUELLE,
    trous: ['{{benefice_mensuel_usd|usd_cdf}}'],
    questions: [],
  },
  {
    commune: contrat.APPORT_FAIBLE,
    trous: [],
    questions: ['q_apport'],
    fin: 2,
  },
  {
    commune: contrat.REMBOURSEMENT_LOURD,
    trous: ['{{mensualite_estimee_usd|usd_cdf}}', '{{benefice_mensuel_usd|usd_cdf}}'],
    questions: ['q_duree_remboursement', 'q_apport'],
    fin: 1,
  },
];

const reglesCommunes: Regle = function* ({ regles_coherence }) {
  for (const { commune, trous, questions, fin } of COMMUNES) {
    const { id, alerte_si, niveau } = commune;
    const rang = regles_coherence.findIndex((regle) => regle.id === id);
    const regle = regles_coherence[rang];
    if (!regle) {
      yield `${id} : missing`;
      continue;
    }
    yield* ecarts(id, regle, { alerte_si, niveau });
    // With seven rules, `fin: 2` demands index 5 and `fin: 1` index 6. A rule without `fin` may
    // stand anywhere.
    if (fin !== undefined && rang !== regles_coherence.length - fin) {
      yield `${id} : the last two rules are r_apport_faible and r_remboursement_lourd`;
    }
    // The lazy match stops at the first closing braces, so two placeholders in one sentence stay
    // apart. A message with none gives null, hence the empty list.
    const ecrits = regle.message.fr.match(/\{\{.*?\}\}/g) ?? [];
    if (ecrits.join() !== trous.join())
      yield `${id} › message : holds ${trous.join(', ') || 'none'}`;
    // Compares only the opening places: for `q_apport` required, `q_apport, q_loyer` passes and
    // `q_loyer, q_apport` fails.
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
  // Questions are looked up in the trade's own interview, so a rule that names a question from
  // elsewhere is reported.
  const questions = new Set(entretien.map(({ id }) => id));
  for (const { id, questions_concernees } of regles_coherence) {
    // Anchored at both ends: `r_stock_2` passes, while `r_Stock` and a bare `r_` are reported.
    if (!/^r_[a-z0-9_]+$/.test(id)) yield `${id} : an id is "r_" and a lower snake case name`;
    if (questions_concernees.length === 0) yield `${id} : about no question`;
    yield* doublons(`${id} › questions_concernees`, questions_concernees);
    for (const question of questions_concernees) {
      if (!questions.has(question)) yield `${id} › questions_concernees : no question ${question}`;
    }
  }
};

export const REGLES_CALCULS: readonly Regle[] = [variables, reglesCommunes, reglesDuMetier];
