/** The interview: its questions, what each type of answer needs, and those that every trade has. */
import type { QuestionEntretien, Valeur } from '../../src/data/schema';
import { CODE, doublons, ecarts, type Regle } from './regle';

/**
 * Only membership is checked against this list; its order imposes nothing on the questions.
 */
const BLOCS = [
  'projet',
  'toi',
  'vente',
  'argent_depart',
  'argent_mois',
  'fonctionnement',
  'clients',
  'concurrence',
  'equipe',
  'documents',
  'risques',
];

/**
 * The types whose answers are picked from options; those rules and the default's check depend on
 * this split.
 */
const estChoix = ({ type }: QuestionEntretien) =>
  type === 'choix_unique' || type === 'choix_multiple';
/**
 * The types whose answer is a number, and so the ones that carry min and max.
 */
const estChiffre = ({ type }: QuestionEntretien) => type === 'nombre' || type === 'montant';

/** A rule about one question, run over all of them. */
function chaque(regle: (question: QuestionEntretien) => Iterable<string>): Regle {
  // The returned rule goes through the questions in the order of the interview, so the faults of
  // one question come out together within each rule.
  return function* ({ entretien }) {
    for (const question of entretien) yield* regle(question);
  };
}

const identite = chaque(function* ({ id, type, variable, bloc }) {
  if (['texte', 'date', 'liste'].includes(type)) yield `${id} › type : "${type}" is for the base`;
  if (!/^q_[a-z0-9_]+$/.test(id)) yield `${id} : an id is "q_" and a lower snake case name`;
  if (!variable || !CODE.test(variable)) yield `${id} › variable : "${variable}" is no name`;
  if (!BLOCS.includes(bloc)) yield `${id} › bloc : "${bloc}" is no part of the interview`;
});

/**
 * An amount has its unit and its input currency fixed; a number needs some unit; the rest must
 * have neither.
 */
const unites = chaque(function* ({ id, type, unite, devise_saisie }) {
  if (type === 'montant') {
    if (unite !== 'USD') yield `${id} › unite : an amount is in "USD"`;
    if (devise_saisie !== 'au_choix') yield `${id} › devise_saisie : "au_choix" for an amount`;
    // Without this return an amount would go on to the checks below, which refuse its "USD" and
    // its devise_saisie.
    return;
  }
  // For a number an empty unit is a fault too. For the other types the unit must be written as
  // null: leaving the field out is also a fault.
  if (type === 'nombre' ? !unite : unite !== null) {
    yield `${id} › unite : ${type === 'nombre' ? 'a number has one' : `null for "${type}"`}`;
  }
  if (devise_saisie !== undefined) yield `${id} › devise_saisie : only for an amount`;
});

const bornes = chaque(function* (question) {
  const { id, min, max } = question;
  if (!estChiffre(question)) {
    if (min !== undefined || max !== undefined) yield `${id} › min, max : only for a figure`;
    return;
  }
  if (min === undefined || min < 0) yield `${id} › min : 0 or more`;
  // Nobody is told to bring less money.
  if ((max === undefined) !== (id === 'q_apport')) yield `${id} › max : on all but q_apport`;
  // Equal bounds are refused as well, since they would leave a single possible answer.
  if (min !== undefined && max !== undefined && min >= max) yield `${id} : min is not below max`;
});

const options = chaque(function* (question) {
  const { id, options } = question;
  if (!estChoix(question)) {
    if (options) yield `${id} › options : only for a choice`;
    return;
  }
  // A choice without options becomes an empty list, which the count below reports.
  const valeurs = (options ?? []).map(({ valeur }) => valeur);
  if (valeurs.length < 2 || valeurs.length > 8) yield `${id} › options : 2 to 8 of them`;
  yield* doublons(`${id} › options`, valeurs);
  for (const { valeur, pictogramme } of options ?? []) {
    // Numeric values are let through, as durations in months may be. Text codes may start with a
    // digit, which CODE would refuse: '1_3_ans' is one of the answers of q_experience.
    if (typeof valeur !== 'number' && !/^[a-z0-9_]+$/.test(String(valeur))) {
      yield `${id} › options : "${valeur}" is no lower snake case code`;
    }
    if (!pictogramme) yield `${id} › options › ${valeur} : no pictogramme`;
  }
});

const defauts = chaque(function* (question) {
  const { id, valeur_defaut: defaut, texte } = question;
  // Null means that nothing is proposed, so the text must not hold a {{defaut}} placeholder, with
  // or without spaces after the braces.
  if (defaut === null) {
    if (/\{\{\s*defaut/.test(texte.fr)) yield `${id} : its text names a default that it lacks`;
  } else if (!defautValable(question, defaut)) {
    yield `${id} › valeur_defaut : ${JSON.stringify(defaut)} could not be answered`;
  }
});

/**
 * Tells whether the user could have given the default as an answer. Types without a case here,
 * such as 'vocal' or 'photo', accept no default but null, which the caller has already dealt with.
 */
function defautValable(question: QuestionEntretien, defaut: Valeur): boolean {
  // A missing max sets no ceiling, as on q_apport; a missing min counts as 0.
  const { type, min = 0, max = Infinity } = question;
  const propose = (valeur: Valeur) =>
    !!question.options?.some((option) => option.valeur === valeur);
  if (estChiffre(question)) return typeof defaut === 'number' && defaut >= min && defaut <= max;
  if (type === 'choix_unique') return propose(defaut);
  if (type === 'choix_multiple') {
    // An empty selection is refused, since every() alone would accept it. Each chosen value must
    // be among the options.
    return Array.isArray(defaut) && defaut.length > 0 && defaut.every(propose);
  }
  return type === 'oui_non' && typeof defaut === 'boolean';
}

/** Only a photo may be skipped: no formula can do without the other answers. */
const obligatoires = chaque(function* ({ id, type, obligatoire }) {
  // The two sides must be opposite: a photo with true gives true === true, a fault, and a vocal
  // question with false gives false === false, a fault too.
  if (obligatoire === (type === 'photo')) yield `${id} › obligatoire : false for a photo alone`;
});

/** The template's questions come level by level, and the first level is as long in every trade. */
const niveaux: Regle = function* ({ entretien }) {
  // A question without a level counts as 0, which the next check reports.
  const suite = entretien.map(({ niveau = 0 }) => niveau);
  if (suite.some((niveau) => ![1, 2, 3].includes(niveau))) yield 'entretien : a level is 1, 2 or 3';
  // Each level is compared with the one before it, and the first with 0. The levels 1, 1, 2, 1
  // fail at the last; a repeated level is fine.
  if (suite.some((niveau, i) => niveau < (suite[i - 1] ?? 0))) {
    yield 'entretien : the questions stand level by level';
  }
  const premiers = suite.filter((niveau) => niveau === 1).length;
  if (premiers !== 8) yield `entretien : ${premiers} questions of level 1 in place of 8`;
};

/**
 * The fields taken from QuestionEntretien are compared as they stand with the template's question;
 * place, valeurs and sans are set apart by communes and handled on their own.
 */
interface QuestionCommune extends Partial<QuestionEntretien> {
  /** Its place in the list, from 0. */
  readonly place?: number;
  /**
   * The option codes in their order, without the rest of each option, so the wording is left to
   * each trade.
   */
  readonly valeurs?: string[];
  /** Trades that go without it. */
  readonly sans?: readonly string[];
}

/** Read by name outside the template, or put the same way in every trade. */
const COMMUNES: Readonly<Record<string, QuestionCommune>> = {
  q_nom_projet: { place: 0, niveau: 1, bloc: 'projet', type: 'vocal', variable: 'nom_projet' },
  q_histoire: { place: 1, niveau: 1, bloc: 'projet', type: 'vocal', variable: 'histoire_projet' },
  q_experience: {
    place: 2,
    niveau: 1,
    bloc: 'toi',
    type: 'choix_unique',
    variable: 'experience_metier',
    valeurs: ['jamais', 'moins_1_an', '1_3_ans', 'plus_3_ans'],
    valeur_defaut: null,
  },
  q_stade: {
    bloc: 'projet',
    type: 'choix_unique',
    variable: 'stade_projet',
    valeurs: ['a_creer', 'existe', 'agrandir'],
    valeur_defaut: 'a_creer',
  },
  q_apport: {
    place: 7,
    niveau: 1,
    bloc: 'argent_depart',
    type: 'montant',
    variable: 'apport_usd',
    min: 0,
    valeur_defaut: null,
  },
  q_atouts: {
    niveau: 2,
    bloc: 'concurrence',
    type: 'choix_multiple',
    variable: 'atouts',
    valeur_defaut: null,
  },
  q_duree_remboursement: {
    niveau: 3,
    bloc: 'argent_depart',
    type: 'choix_unique',
    variable: 'duree_remboursement_mois',
    condition: 'montant_demande_usd > 0',
  },
  q_clients: {
    niveau: 2,
    bloc: 'clients',
    type: 'choix_multiple',
    variable: 'types_clients',
    sans: ['salon_coiffure'],
  },
  q_employes: {
    niveau: 2,
    bloc: 'equipe',
    type: 'nombre',
    variable: 'nb_employes',
    sans: ['moto_taxi'],
  },
  q_salaire: {
    niveau: 2,
    bloc: 'argent_mois',
    type: 'montant',
    variable: 'salaire_employe',
    sans: ['moto_taxi'],
  },
  q_concurrents: {
    niveau: 2,
    bloc: 'concurrence',
    type: 'choix_unique',
    variable: 'nb_concurrents',
    sans: ['maraichage', 'pisciculture'],
  },
  q_local: {
    niveau: 2,
    bloc: 'fonctionnement',
    type: 'choix_unique',
    variable: 'statut_local',
    valeur_defaut: 'loue',
    sans: ['maraichage', 'moto_taxi', 'pisciculture', 'vente_cosmetiques'],
  },
  q_loyer: {
    niveau: 2,
    bloc: 'argent_mois',
    type: 'montant',
    variable: 'loyer',
    sans: ['maraichage', 'moto_taxi', 'pisciculture', 'vente_cosmetiques'],
  },
  q_rccm: {
    niveau: 3,
    bloc: 'documents',
    type: 'oui_non',
    variable: 'a_rccm',
    valeur_defaut: false,
    sans: ['atelier_couture', 'maraichage', 'moto_taxi'],
  },
};

/**
 * Finds each shared question by its id and compares only the fields that COMMUNES gives for it;
 * whatever is not listed there may vary from trade to trade.
 */
const communes: Regle = function* ({ id: metier, entretien }) {
  for (const [id, { place, valeurs, sans, ...attendue }] of Object.entries(COMMUNES)) {
    // When the id is not found the rank is -1 and entretien[-1] is undefined, which leads to the
    // branch below.
    const rang = entretien.findIndex((question) => question.id === id);
    const question = entretien[rang];
    if (!question) {
      // sans permits the absence but does not forbid the question: a listed trade that asks it
      // anyway must still match the shared fields.
      if (!sans?.includes(metier)) yield `${id} : missing`;
      continue;
    }
    // An expected null must be written in the template: a field left out does not equal null here.
    yield* ecarts(id, question, attendue);
    // Ranks count from 0 and the message from 1: q_apport, with place 7, found at rank 6 gives
    // "stands 7, not 8".
    if (place !== undefined && place !== rang) yield `${id} : stands ${rang + 1}, not ${place + 1}`;
    if (valeurs) {
      const ecrites = question.options?.map(({ valeur }) => valeur);
      // Wrapped in an object because ecarts compares field by field. The order of the codes
      // counts.
      yield* ecarts(id, { options: ecrites }, { options: valeurs });
    }
  }
};

/**
 * Ids and variables serve as keys: communes and questionDe stop at the first match, so a second
 * question under the same name would go unseen by them.
 */
const uniques: Regle = function* ({ entretien }) {
  yield* doublons(
    'entretien › id',
    entretien.map(({ id }) => id),
  );
  yield* doublons(
    'entretien › variable',
    entretien.map(({ variable }) => variable),
  );
};

/**
 * The faults of a template are listed in this order.
 */
export const REGLES_ENTRETIEN: readonly Regle[] = [
  uniques,
  niveaux,
  communes,
  identite,
  unites,
  bornes,
  options,
  defauts,
  obligatoires,
];
