/**
 * The interview questions that trades ask alike. A constant is the same to the word; a function takes
 * what the trade says itself, under the format's own keys, and a label that it words otherwise under
 * the option's value. A trade that departs from one in a single key spreads it and writes that key.
 */
import { fr, type QuestionEntretien, type TexteLocalise } from '../schema';

/**
 * Pick keeps the optional marks of QuestionEntretien, so a trade may leave aide out, as the cyber
 * does when it calls experience with a texte alone.
 */
type Formulation = Pick<QuestionEntretien, 'texte' | 'aide'>;
/**
 * Required takes the optional mark off options: a question whose answers are the trade's own does
 * not compile without them.
 */
type Choix = Required<Pick<QuestionEntretien, 'texte' | 'options'>>;
/**
 * The three keys beside texte are spelled like the option values that stade writes, so each label
 * finds its answer by name. Record makes all four mandatory.
 */
type MotsDuStade = Readonly<Record<'texte' | 'a_creer' | 'existe' | 'agrandir', TexteLocalise>>;
/**
 * The texts of loyer and salaire quote {{defaut}}, so a trade may not leave valeur_defaut out.
 * Required bars an absent key, not a null one. The minimum is not asked for, since both functions
 * write 0 themselves.
 */
type Montant = Required<Pick<QuestionEntretien, 'max' | 'valeur_defaut'>>;

/**
 * The trade gives the words; the question always fills nom_projet, the name that plan templates
 * print as {{nom_projet}}. Renaming the variable here means renaming it in those templates too.
 */
export function nomProjet(formulation: Formulation): QuestionEntretien {
  // The wording is spread before type and the keys after it, so these fixed keys win over anything
  // that the object passed in might carry under the same names.
  return {
    id: 'q_nom_projet',
    niveau: 1,
    bloc: 'projet',
    ...formulation,
    type: 'vocal',
    unite: null,
    valeur_defaut: null,
    variable: 'nom_projet',
    condition: null,
    obligatoire: true,
  };
}

/**
 * A trade with its own help text spreads this constant and writes aide after the spread, as the
 * cyber does. Written before the spread, its aide would be replaced by this one. The spread makes
 * a new object, so the shared constant stays as it is for the other trades.
 */
export const HISTOIRE: QuestionEntretien = {
  id: 'q_histoire',
  niveau: 1,
  bloc: 'projet',
  texte: fr('Raconte ton projet avec tes mots, comme à un ami.'),
  aide: fr('Dis ce que tu veux faire, où et pourquoi. Deux minutes suffisent.'),
  type: 'vocal',
  unite: null,
  valeur_defaut: null,
  variable: 'histoire_projet',
  condition: null,
  obligatoire: true,
};

/**
 * jamais is taken out of the argument before the rest is spread, so it becomes the label of the
 * first option and never a key of the question. Whatever the label says, the stored answer stays
 * 'jamais', so conditions and figures do not depend on a trade's wording.
 */
export function experience({
  jamais = fr('Je vais débuter'),
  ...formulation
}: Formulation & { readonly jamais?: TexteLocalise }): QuestionEntretien {
  // With valeur_defaut null there is no answer to fall back on: a calculation or a test that needs
  // experience_metier has to be given one.
  return {
    id: 'q_experience',
    niveau: 1,
    bloc: 'toi',
    ...formulation,
    type: 'choix_unique',
    options: [
      { valeur: 'jamais', libelle: jamais, pictogramme: 'debutant' },
      { valeur: 'moins_1_an', libelle: fr("Moins d'un an"), pictogramme: 'calendrier_1' },
      { valeur: '1_3_ans', libelle: fr('De 1 à 3 ans'), pictogramme: 'calendrier_3' },
      { valeur: 'plus_3_ans', libelle: fr('Plus de 3 ans'), pictogramme: 'medaille' },
    ],
    unite: null,
    valeur_defaut: null,
    variable: 'experience_metier',
    condition: null,
    obligatoire: true,
  };
}

/** Its answers name the business too: "la créer", "l'ouvrir", "les creuser". */
export function stade({ texte, a_creer, existe, agrandir }: MotsDuStade): QuestionEntretien {
  // Only the labels change from trade to trade. The values a_creer, existe and agrandir are fixed,
  // and a_creer is the default, so an unanswered question stands for a business still to be
  // created.
  return {
    id: 'q_stade',
    niveau: 1,
    bloc: 'projet',
    texte,
    type: 'choix_unique',
    options: [
      { valeur: 'a_creer', libelle: a_creer, pictogramme: 'graine' },
      { valeur: 'existe', libelle: existe, pictogramme: 'boutique_ouverte' },
      { valeur: 'agrandir', libelle: agrandir, pictogramme: 'fleche_haut' },
    ],
    unite: null,
    valeur_defaut: 'a_creer',
    variable: 'stade_projet',
    condition: null,
    obligatoire: true,
  };
}

/**
 * Zero is a valid answer: min is 0, and the whole need then becomes the credit asked for. There is
 * no default, so nobody is credited with money they did not declare, and no max. In the cyber's
 * tests a need of 3024.6 with 0 put in gives a request of 3024.6, and with 3025 put in a request
 * of 0.
 */
export const APPORT: QuestionEntretien = {
  id: 'q_apport',
  niveau: 1,
  bloc: 'argent_depart',
  texte: fr("Combien d'argent peux-tu mettre toi-même dans le projet ?"),
  aide: fr('Compte tes économies, ta part de likelemba ou ce que la famille te donne.'),
  type: 'montant',
  unite: 'USD',
  devise_saisie: 'au_choix',
  min: 0,
  valeur_defaut: null,
  variable: 'apport_usd',
  condition: null,
  obligatoire: true,
};

/**
 * The four values are quoted in strings elsewhere: the conditions of loyer and photoLocal, and the
 * fixed charges of the cyber. A value renamed here has to be renamed there, as the compiler does
 * not look inside those strings. A trade may word the family answer otherwise without touching its
 * value.
 */
export function local({
  famille = fr('La famille me le prête'),
  ...formulation
}: Formulation & { readonly famille?: TexteLocalise }): QuestionEntretien {
  // The default 'loue' makes an unanswered question count a rent, the more cautious case. In the
  // cyber's tests the fixed charges are 295 with it and 235 when the family lends the place.
  return {
    id: 'q_local',
    niveau: 2,
    bloc: 'fonctionnement',
    ...formulation,
    type: 'choix_unique',
    options: [
      { valeur: 'loue', libelle: fr('Je le loue'), pictogramme: 'cle_loyer' },
      { valeur: 'proprietaire', libelle: fr('Il est à moi'), pictogramme: 'maison' },
      { valeur: 'famille', libelle: famille, pictogramme: 'famille' },
      { valeur: 'cherche', libelle: fr('Je cherche encore'), pictogramme: 'loupe' },
    ],
    unite: null,
    valeur_defaut: 'loue',
    variable: 'statut_local',
    condition: null,
    obligatoire: true,
  };
}

/**
 * Someone still looking for a place is asked for a rent too, since one will probably have to be
 * paid. The condition reads statut_local, so this question has to come after local in a trade's
 * interview: the contract test refuses a condition on a variable that is not known yet. It decides
 * whether the question is put; a formula that uses loyer tests statut_local again for itself.
 */
export function loyer(montant: Montant): QuestionEntretien {
  // montant brings max and valeur_defaut. It is spread after min, and its type has no min, so the
  // lower bound stays 0 for a trade that keeps to the type.
  return {
    id: 'q_loyer',
    niveau: 2,
    bloc: 'argent_mois',
    texte: fr("Le loyer est souvent d'environ {{defaut}} par mois. C'est ça pour toi ?"),
    aide: fr('Compte seulement le loyer du mois, pas la garantie.'),
    type: 'montant',
    unite: 'USD',
    devise_saisie: 'au_choix',
    min: 0,
    ...montant,
    variable: 'loyer',
    condition: "statut_local == 'loue' ou statut_local == 'cherche'",
    obligatoire: true,
  };
}

/**
 * The keys are picked one by one rather than spread, because the help text is the same for all
 * trades and not theirs to give. The default is the trade's choice; the cyber passes a list of
 * option values, ['eleves_etudiants', 'voisins'].
 */
export function clients({
  texte,
  options,
  valeur_defaut,
}: Choix & Pick<QuestionEntretien, 'valeur_defaut'>): QuestionEntretien {
  // Several answers may be chosen, so types_clients holds a list and the cyber's templates print
  // it with the liste format, not with libelle.
  return {
    id: 'q_clients',
    niveau: 2,
    bloc: 'clients',
    texte,
    aide: fr('Tu peux choisir plusieurs réponses.'),
    type: 'choix_multiple',
    options,
    unite: null,
    valeur_defaut,
    variable: 'types_clients',
    condition: null,
    obligatoire: true,
  };
}

/**
 * The answer is a band and not a number: nb_concurrents holds a code such as '1_2', despite its
 * name. Templates print its label, and a formula cannot calculate with it.
 */
export function concurrents({
  aucun = fr('Aucun'),
  ...formulation
}: Formulation & { readonly aucun?: TexteLocalise }): QuestionEntretien {
  // The bands touch without overlapping, so a count has one answer: 2 falls in '1_2', 3 and 5 in
  // '3_5', 6 in 'plus_5'.
  return {
    id: 'q_concurrents',
    niveau: 2,
    bloc: 'concurrence',
    ...formulation,
    type: 'choix_unique',
    options: [
      { valeur: 'aucun', libelle: aucun, pictogramme: 'zero' },
      { valeur: '1_2', libelle: fr('1 ou 2'), pictogramme: 'deux' },
      { valeur: '3_5', libelle: fr('De 3 à 5'), pictogramme: 'cinq' },
      { valeur: 'plus_5', libelle: fr('Plus de 5'), pictogramme: 'beaucoup' },
    ],
    unite: null,
    valeur_defaut: null,
    variable: 'nb_concurrents',
    condition: null,
    obligatoire: true,
  };
}

/**
 * Like clients, it takes the trade's own options, but it has no help text and its default is fixed
 * at null: a trade cannot tick strengths in advance on the person's behalf.
 */
export function atouts({ texte, options }: Choix): QuestionEntretien {
  return {
    id: 'q_atouts',
    niveau: 2,
    bloc: 'concurrence',
    texte,
    type: 'choix_multiple',
    options,
    unite: null,
    valeur_defaut: null,
    variable: 'atouts',
    condition: null,
    obligatoire: true,
  };
}

/**
 * valeur_defaut is separated from the wording so that it can be written after the bounds. Zero is
 * a valid answer and means that nobody is paid; it also hides salaire. The person answering is not
 * counted: the cyber's rule on mobile money clients adds 1 to nb_employes to get the number of
 * hands.
 */
export function employes({
  valeur_defaut,
  ...formulation
}: Formulation & Pick<QuestionEntretien, 'valeur_defaut'>): QuestionEntretien {
  return {
    id: 'q_employes',
    niveau: 2,
    bloc: 'equipe',
    ...formulation,
    type: 'nombre',
    unite: 'personnes',
    min: 0,
    max: 100,
    valeur_defaut,
    variable: 'nb_employes',
    condition: null,
    obligatoire: true,
  };
}

/**
 * The wage is that of one person, not of the team. The condition reads nb_employes, so employes
 * has to come earlier in the interview. With 0 employees the question is not put.
 */
export function salaire({
  aide,
  ...montant
}: Montant & Pick<QuestionEntretien, 'aide'>): QuestionEntretien {
  // When aide is undefined, the spread of aide && { aide } adds nothing, so the question has no
  // aide key at all instead of one that holds undefined.
  return {
    id: 'q_salaire',
    niveau: 2,
    bloc: 'argent_mois',
    texte: fr("On paie souvent une personne environ {{defaut}} par mois. C'est ça chez toi ?"),
    ...(aide && { aide }),
    type: 'montant',
    unite: 'USD',
    devise_saisie: 'au_choix',
    min: 0,
    ...montant,
    variable: 'salaire_employe',
    condition: 'nb_employes > 0',
    obligatoire: true,
  };
}

/**
 * as const keeps the literal texts, and keyof typeof gives the type 6 | 12 | 18 | 24 | 36, so a
 * duration without a label does not compile. A duration added here becomes allowed, but it is not
 * offered until it is also put in a list of months.
 */
const DUREES = { 6: '6 mois', 12: '1 an', 18: '1 an et demi', 24: '2 ans', 36: '3 ans' } as const;

/**
 * All the keys are optional, which is what lets dureeRemboursement be called with no argument.
 */
interface Remboursement extends Partial<Pick<QuestionEntretien, 'aide' | 'valeur_defaut'>> {
  /**
   * The months offered, in the order in which the options will stand; nothing sorts them.
   */
  readonly mois?: readonly (keyof typeof DUREES)[];
}

/**
 * Called with nothing, as the cyber does, it offers the five durations with 12 months as the
 * default. The parameter defaults replace undefined and not null. A trade that gives a list
 * without 12 has to give its own valeur_defaut as well, or the default would be none of the
 * options.
 */
export function dureeRemboursement({
  aide,
  mois = [6, 12, 18, 24, 36],
  valeur_defaut = 12,
}: Remboursement = {}): QuestionEntretien {
  // Each month becomes one option: 18 gives the value 18, the label "1 an et demi" and the
  // pictogram calendrier_18. The value stays a number, unlike the codes of the other choices, so
  // that a repayment can be worked out from it: 3024.6 over 12 months is 252.05. The condition
  // reads a calculated amount, so the question disappears once the person's own money covers the
  // need.
  return {
    id: 'q_duree_remboursement',
    niveau: 3,
    bloc: 'argent_depart',
    texte: fr('En combien de mois veux-tu rembourser le crédit ?'),
    ...(aide && { aide }),
    type: 'choix_unique',
    options: mois.map((n) => ({
      valeur: n,
      libelle: fr(DUREES[n]),
      pictogramme: `calendrier_${n}`,
    })),
    unite: null,
    valeur_defaut,
    variable: 'duree_remboursement_mois',
    condition: 'montant_demande_usd > 0',
    obligatoire: true,
  };
}

/**
 * Unanswered, it stands for "not registered yet". A trade can replace the help text alone by
 * spreading the constant and writing aide after it, as the cyber does.
 */
export const RCCM: QuestionEntretien = {
  id: 'q_rccm',
  niveau: 3,
  bloc: 'documents',
  texte: fr('Ton activité est-elle déjà inscrite au RCCM ?'),
  aide: fr(
    "Le RCCM est le papier d'enregistrement que donne le guichet unique. Tu ne l'as pas encore ? Ce n'est pas grave.",
  ),
  type: 'oui_non',
  unite: null,
  valeur_defaut: false,
  variable: 'a_rccm',
  condition: null,
  obligatoire: true,
};

/**
 * Of the questions here this is the one that may be left unanswered. It is not put to someone
 * whose statut_local is 'cherche', who has no place to photograph; 'loue', 'proprietaire' and
 * 'famille' all lead to it. Like loyer, it has to come after local.
 */
export function photoLocal(formulation: Formulation): QuestionEntretien {
  return {
    id: 'q_photo_local',
    niveau: 3,
    bloc: 'documents',
    ...formulation,
    type: 'photo',
    unite: null,
    valeur_defaut: null,
    variable: 'photo_local',
    condition: "statut_local != 'cherche'",
    obligatoire: false,
  };
}
