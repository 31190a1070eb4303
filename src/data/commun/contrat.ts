/**
 * What the trades have in common beside their questions, in the format's order. The engine and the
 * financing base read the figures and papers by name.
 */
import {
  fr,
  phrases,
  type DeviseModele,
  type PieceExigeeModele,
  type RegleCoherence,
  type SourceEstimation,
  type VariableCalculee,
} from '../schema';

/**
 * Amounts are kept in dollars, which is why the formulas below work on `_usd` names; francs appear
 * only for display. `parametre_taux_change` holds the name of the rate parameter, not a rate.
 * `satisfies Partial<…>` checks the fields present while keeping their literal types, and lets a
 * trade supply the others when it spreads this object.
 */
export const DOLLARS_ET_FRANCS = {
  devise_stockage: 'USD',
  devises_affichage: ['USD', 'CDF'],
  parametre_taux_change: 'taux_usd_cdf',
} as const satisfies Partial<DeviseModele>;

/**
 * Three employees at 80 USD give 240 USD a month; with no employees the total is 0.
 */
export const MASSE_SALARIALE: VariableCalculee = {
  id: 'masse_salariale_usd',
  libelle: 'Total des salaires du mois',
  formule: 'nb_employes * salaire_employe',
  unite: 'USD par mois',
};

/**
 * Deliberately not floored at 0: sales of 1000 with costs of 600 and 450 give -50, and the sign is
 * what `PERTE_MENSUELLE` tests. The three operands are not defined here, so a trade using this
 * formula must provide them under these exact names.
 */
export const BENEFICE_MENSUEL: VariableCalculee = {
  id: 'benefice_mensuel_usd',
  libelle: 'Ce qui reste à la fin du mois',
  formule: 'ca_mensuel_usd - couts_variables_mensuels_usd - charges_fixes_mensuelles_usd',
  unite: 'USD par mois',
};

/**
 * Feeds the loan formulas below. With 1500 of investment and 500 of starting cash the need is
 * 2000; 300 of her own money leaves 1700 to finance, a share of 0.15, and 170 a month over 10
 * months.
 */
export const BESOIN_TOTAL: VariableCalculee = {
  id: 'besoin_total_usd',
  libelle: 'Argent nécessaire en tout',
  formule: 'investissement_total_usd + tresorerie_demarrage_usd',
  unite: 'USD',
};

/** From the need to the loan and its repayment: the last variables of every trade. */
export const CALCULS_DU_CREDIT: readonly VariableCalculee[] = [
  {
    id: 'montant_demande_usd',
    libelle: "Montant à financer, une fois l'apport retiré",
    formule: 'max(0, besoin_total_usd - apport_usd)',
    unite: 'USD',
  },
  {
    id: 'part_apport',
    libelle: "Part du besoin couverte par l'apport",
    formule: 'si(besoin_total_usd > 0, apport_usd / besoin_total_usd, 0)',
    unite: 'fraction de 0 à 1',
  },
  {
    id: 'mensualite_estimee_usd',
    libelle: 'Remboursement par mois, sans les intérêts',
    formule: 'si(duree_remboursement_mois > 0, montant_demande_usd / duree_remboursement_mois, 0)',
    unite: 'USD par mois',
  },
  {
    id: 'mois_pour_rembourser',
    libelle: 'Mois de bénéfice nécessaires pour rembourser',
    formule: 'si(benefice_mensuel_usd > 0, montant_demande_usd / benefice_mensuel_usd, 0)',
    unite: 'mois',
  },
];

export const NOTE_VALEURS_TYPIQUES =
  "Une variable qui n'est pas demandée (niveau plus haut ou condition fausse) prend la valeur typique de l'hypothèse du même nom.";
/**
 * Narrows the note above for volumes: there the typical value depends on the computed size
 * profile.
 */
export const NOTE_VOLUMES_TYPIQUES =
  'Pour les volumes, la valeur typique est celle du profil calculé (profil_taille).';

/** The trade adds its usual causes, and the questions that tell them. */
export const PERTE_MENSUELLE = {
  id: 'r_perte_mensuelle',
  description: 'Le mois se termine par une perte.',
  alerte_si: 'benefice_mensuel_usd < 0',
  niveau: 'a_verifier',
} as const satisfies Partial<RegleCoherence>;

/**
 * The test on `montant_demande_usd` matters because `part_apport` falls back to 0 when there is no
 * need, which would otherwise look like a low share. The limit is strict: for a need of 2000, 150
 * gives 0.075 and alerts, while 200 gives exactly 0.1 and does not.
 */
export const APPORT_FAIBLE: RegleCoherence = {
  id: 'r_apport_faible',
  description: "L'apport couvre moins de 10 % du besoin.",
  alerte_si: 'montant_demande_usd > 0 et part_apport < 0.1',
  niveau: 'conseil',
  message: fr(
    'Les COOPEC et les banques demandent souvent que tu mettes aussi un peu de ton argent. Même une petite somme aide. Peux-tu en trouver un peu plus ?',
  ),
  questions_concernees: ['q_apport'],
};

/**
 * Requires a positive profit, since 60 % of a loss is negative and even a tiny repayment would
 * exceed it; `PERTE_MENSUELLE` covers that case. A repayment of 170 alerts against a profit of 250
 * (limit 150) but not against 300 (limit 180). A duration of 0 makes the repayment 0, so nothing
 * fires.
 */
export const REMBOURSEMENT_LOURD: RegleCoherence = {
  id: 'r_remboursement_lourd',
  description: 'Le remboursement du mois dépasse 60 % du bénéfice.',
  alerte_si:
    'montant_demande_usd > 0 et benefice_mensuel_usd > 0 et mensualite_estimee_usd > 0.6 * benefice_mensuel_usd',
  niveau: 'a_verifier',
  message: fr(
    "Chaque mois, tu rembourserais environ {{mensualite_estimee_usd|usd_cdf}} sans les intérêts, alors qu'il te reste {{benefice_mensuel_usd|usd_cdf}}. Sur plus de mois, ou avec plus d'argent à toi, ce serait plus léger. On regarde ?",
  ),
  questions_concernees: ['q_duree_remboursement', 'q_apport'],
};

/** Her ready-made answers are reported words: « Je vais la créer ». */
export const SITUATION = 'Situation : « {{stade_projet|libelle}} ».';
export const EXPERIENCE = 'Expérience du métier : « {{experience_metier|libelle}} ».';

export const VENTES_ET_RESTE =
  'Les ventes sont estimées à {{ca_mensuel_usd|usd_cdf}} par mois ; une fois les dépenses payées, il en reste environ {{benefice_mensuel_usd|usd_cdf}}.';

/**
 * `montant_demande_usd` is the need less her own money, not always what she asks a lender for, and her
 * money may exceed the need: these words hold in every case.
 */
export const APPORT_ET_RESTE =
  "Avec {{apport_usd|usd_cdf}} d'apport, il reste {{montant_demande_usd|usd_cdf}} à financer.";

/**
 * Reads `montant_sollicite_usd`, the sum she asks for, and not `montant_demande_usd`, which is
 * computed from the need. The two may differ, so don't swap them.
 */
export const MONTANT_DEMANDE = 'Le montant demandé est de {{montant_sollicite_usd|usd_cdf}}.';

/** What she asks a lender for, in her own words. */
export const MONTANT_ET_USAGE = [
  MONTANT_DEMANDE,
  "L'argent demandé doit payer : « {{usage_financement}} ».",
];

export const RECIT = 'Le projet, raconté par la personne qui le porte : « {{histoire_projet}} ».';

/**
 * The story comes first, matching the order `consignesProjet` asks for.
 */
export const GABARIT_PROJET = phrases(RECIT, EXPERIENCE, SITUATION);

export const ATOUTS = 'Ce qui distingue {{nom_projet}} : « {{atouts|liste}} ».';

/**
 * Quotes the same `atouts` answer as `ATOUTS`, so a plan that uses both prints that list twice.
 */
export const ACHETEURS = phrases(
  'Acheteurs : « {{types_clients|liste}} ».',
  'Ce qui les décide : « {{atouts|liste}} ».',
);

/**
 * The head count leaves out the project's owner, so the salary total built on it contains no pay
 * for her.
 */
export const GABARIT_EQUIPE = phrases(
  'Personnes employées, sans compter celle qui porte le projet : {{nb_employes|nombre}}.',
  'Le salaire prévu est de {{salaire_employe|usd_cdf}} par personne et par mois, et le total des salaires de {{masse_salariale_usd|usd_cdf}}.',
);

/**
 * "Toutes ces dépenses" points back, so this text must follow one that lists the expenses.
 * `usure_materiel_mensuelle_usd` has to come from the trade.
 */
export const RESTE_ET_USURE = phrases(
  'Une fois toutes ces dépenses payées, il reste environ {{benefice_mensuel_usd|usd_cdf}} par mois.',
  'Pour remplacer un jour le matériel usé, il faut mettre de côté {{usure_materiel_mensuelle_usd|usd_cdf}} par mois.',
);

/**
 * "Chacun" refers to risks named just before; the sentence doesn't stand alone.
 */
export const REPONSE_A_CHACUN = 'Une réponse concrète est prévue pour chacun.';

/** What the service that rewrites a section is told; the trade adds its own sentences. */
export function consignesProjet(details: string): string {
  // `details` is placed after a colon and followed by a full stop, so pass a fragment without
  // final punctuation.
  return phrases(
    'Écris deux paragraphes courts au plus.',
    "Raconte d'abord le projet, à la troisième personne, en français simple et correct.",
    `Garde les détails concrets : ${details}.`,
    'Corrige les erreurs évidentes de la transcription vocale.',
    "N'ajoute rien que le texte ne dit pas.",
  );
}

/**
 * The trade's sentences land between the order of the figures and the closing limits; with no
 * argument the text still reads whole. `{{ville}}` sits in a plain string and stays a placeholder
 * here.
 */
export function consignesFinances(...duMetier: readonly string[]): string {
  return phrases(
    'Écris trois lignes au plus.',
    "Donne d'abord les ventes, puis les dépenses, puis ce qui reste.",
    ...duMetier,
    'Dis que ces chiffres sont des estimations, faites avec les prix pratiqués à {{ville}}.',
    "Les tableaux par mois et par an sont imprimés à part : n'en écris pas et ne calcule aucun nouveau chiffre.",
  );
}

/**
 * Announces a table printed right after the section, so the wording depends on that layout.
 */
export function consignesRisques(...duMetier: readonly string[]): string {
  return phrases(
    'Écris 3 à 5 phrases, sur un ton rassurant mais honnête.',
    "Nomme d'abord les trois risques les plus importants du texte.",
    ...duMetier,
    'Le tableau imprimé juste après donne la réponse à chaque risque : annonce-le, sans le recopier.',
    "N'invente ni risque ni réponse.",
  );
}

/** The trade tells, in between, what the money pays. */
export function gabaritBesoin(...usages: readonly string[]): string {
  // The monthly example is computed from `montant_demande_usd`, hence "au plus": it holds while
  // she asks for no more than what remains to be financed.
  return phrases(
    "D'après les estimations de ce plan, le projet a besoin de {{besoin_total_usd|usd_cdf}} en tout.",
    ...usages,
    APPORT_ET_RESTE,
    ...MONTANT_ET_USAGE,
    'Exemple : le montant demandé, remboursé en {{duree_remboursement_mois|mois}}, fait au plus {{mensualite_estimee_usd|usd_cdf}} par mois, sans les intérêts.',
  );
}

/**
 * The last sentence covers her money reaching or exceeding the need: 1000 against 800 gives max(0,
 * -200), so 0 to finance.
 */
export function consignesBesoin(...duMetier: readonly string[]): string {
  return phrases(
    'Écris 5 à 7 phrases.',
    "Dis d'abord le montant à financer et à quoi il sert.",
    ...duMetier,
    "Dis que les intérêts dépendent de l'institution choisie.",
    "Si le montant à financer est de 0 $, dis que l'apport couvre tout le besoin.",
  );
}

export const PIECE_IDENTITE: PieceExigeeModele = {
  id: 'piece_identite',
  document: "Pièce d'identité (carte d'électeur ou passeport)",
  type: 'document',
  niveau_requis: 2,
  obligatoire: true,
  ou_l_obtenir:
    "La CENI pour la carte d'électeur, la Direction générale de migration pour le passeport",
};

/**
 * Optional because it depends on the premises; that condition is stated only in `note`, as text
 * for the reader.
 */
export const CONTRAT_BAIL: PieceExigeeModele = {
  id: 'contrat_bail',
  document: 'Contrat de bail ou lettre de prêt du local',
  type: 'document',
  niveau_requis: 2,
  obligatoire: false,
  note: 'Si le local est loué ou prêté.',
};

export const CAHIER_VENTES: PieceExigeeModele = {
  id: 'cahier_ventes',
  document: 'Cahier de ventes ou relevé mobile money des 3 derniers mois',
  type: 'document',
  niveau_requis: 2,
  obligatoire: false,
  note: "Seulement si l'activité tourne déjà. Une photo du cahier suffit.",
};

/**
 * This paper and the two after it are mandatory from level 3, whereas the identity paper is
 * already required at level 2.
 */
export const RCCM: PieceExigeeModele = {
  id: 'rccm',
  document: 'RCCM (Registre du commerce et du crédit mobilier)',
  type: 'document',
  niveau_requis: 3,
  obligatoire: true,
  ou_l_obtenir: "Le Guichet unique de création d'entreprise (GUCE)",
};

export const ID_NAT: PieceExigeeModele = {
  id: 'id_nat',
  document: "Numéro d'identification nationale (Id. Nat.)",
  type: 'document',
  niveau_requis: 3,
  obligatoire: true,
  ou_l_obtenir: "Le Guichet unique de création d'entreprise (GUCE)",
};

export const NIF: PieceExigeeModele = {
  id: 'nif',
  document: 'Numéro impôt (NIF)',
  type: 'document',
  niveau_requis: 3,
  obligatoire: true,
  ou_l_obtenir: 'Le guichet unique ou la Direction générale des impôts (DGI)',
};

/**
 * Shared by every figure that cites it, so once a figure is checked, give that figure another
 * source instead of editing this description.
 */
export const ESTIMATION_REDACTION: SourceEstimation = {
  type: 'estimation_redaction',
  description:
    "Ordres de grandeur écrits à partir d'une connaissance générale du métier à Kinshasa. Aucun chiffre n'a encore été vérifié sur le terrain.",
  date: '2026-10-15',
};
