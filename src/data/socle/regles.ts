/** Answers that contradict each other, or that weaken the dossier in a lender's eyes. */
import { fr, type RegleCoherence } from '../schema';

/**
 * Each condition is text in a small expression language ("et", "vrai", "si"), so TypeScript can't
 * catch a misspelt variable in it. Margins keep small gaps quiet: with a need of 10 000, the first
 * rule fires only above 12 000, and the second only when more than 1 000 is missing. Shares and
 * growth are fractions: 0.5 is half the sales, 1 is a doubling, and ">=" includes the exact value,
 * as "la moitié ou plus" says. A condition that divides first tests its divisor: 6 000 over 12
 * months compares 500 with the bearable instalment, while a duration of 0 gives "faux".
 */
export const reglesSocle: readonly RegleCoherence[] = [
  {
    id: 'r_demande_superieure_besoin',
    description: 'Le montant demandé dépasse nettement le besoin total calculé par le métier.',
    alerte_si: 'montant_sollicite_usd > 1.2 * besoin_total_usd',
    niveau: 'a_verifier',
    message: fr(
      'Tu demandes {{montant_sollicite_usd|usd_cdf}}, mais ton plan a besoin de {{besoin_total_usd|usd_cdf}} en tout. On vérifie ensemble ?',
    ),
    questions_concernees: ['q_montant_sollicite'],
  },
  {
    id: 'r_financement_insuffisant',
    description: "L'apport et le montant demandé ne couvrent pas le besoin total.",
    alerte_si: 'manque_financement_usd > 0.1 * besoin_total_usd',
    niveau: 'a_verifier',
    message: fr(
      'Avec ton argent et ce que tu demandes, il manque encore environ {{manque_financement_usd|usd_cdf}}. Où trouves-tu le reste ?',
    ),
    questions_concernees: ['q_montant_sollicite'],
  },
  {
    id: 'r_femmes_trop',
    description: "Il y a plus d'emplois pour des femmes que d'emplois créés.",
    alerte_si: 'emplois_femmes > emplois_crees',
    niveau: 'a_verifier',
    message: fr(
      "Tu comptes plus d'emplois pour des femmes ({{emplois_femmes|nombre}}) que d'emplois en tout ({{emplois_crees|nombre}}). On corrige ?",
    ),
    questions_concernees: ['q_emplois_crees', 'q_emplois_femmes'],
  },
  {
    id: 'r_jeunes_trop',
    description: "Il y a plus d'emplois pour des jeunes que d'emplois créés.",
    alerte_si: 'emplois_jeunes > emplois_crees',
    niveau: 'a_verifier',
    message: fr(
      "Tu comptes plus d'emplois pour des jeunes ({{emplois_jeunes|nombre}}) que d'emplois en tout ({{emplois_crees|nombre}}). On corrige ?",
    ),
    questions_concernees: ['q_emplois_crees', 'q_emplois_jeunes'],
  },
  {
    id: 'r_benefice_passe_incoherent',
    description: "Le bénéfice de l'année passée dépasse les ventes de la même année.",
    alerte_si: 'benefice_annee_passee_usd > ventes_annee_passee_usd',
    niveau: 'a_verifier',
    message: fr(
      "Ce qui t'est resté l'année passée ({{benefice_annee_passee_usd|usd}}) dépasse tes ventes ({{ventes_annee_passee_usd|usd}}). On vérifie ?",
    ),
    questions_concernees: ['q_ventes_passees', 'q_benefice_passe'],
  },
  {
    id: 'r_ecart_passe_plan',
    description: "Les ventes prévues sont très au-dessus de celles de l'année passée.",
    alerte_si:
      'entreprise_existe == vrai et ventes_annee_passee_usd > 0 et ca_mensuel_usd * 12 > 2 * ventes_annee_passee_usd',
    niveau: 'conseil',
    message: fr(
      "Ton plan prévoit plus du double de tes ventes de l'année passée. On te demandera pourquoi : explique-le dans ton récit.",
    ),
    questions_concernees: ['q_ventes_passees', 'q_recit_croissance'],
  },
  {
    id: 'r_credits_lourds',
    description: 'Les crédits en cours prennent plus de la moitié du bénéfice du mois.',
    alerte_si:
      'mensualites_credits_en_cours_usd > 0 et mensualites_credits_en_cours_usd > 0.5 * benefice_mensuel_usd',
    niveau: 'a_verifier',
    message: fr(
      'Tu rembourses déjà {{mensualites_credits_en_cours_usd|usd_cdf}} par mois. Avec un nouveau crédit, ce sera lourd. On regarde ensemble ?',
    ),
    questions_concernees: ['q_credits'],
  },
  {
    id: 'r_croissance_double',
    description: 'Les ventes doublent en un an.',
    alerte_si: 'croissance_an2 >= 1',
    niveau: 'conseil',
    message: fr(
      "Doubler ses ventes en un an, c'est rare. Si tu as une commande ou un contrat, photographie-le : ça rassure.",
    ),
    questions_concernees: ['q_croissance_an2', 'q_lettres_intention'],
  },
  {
    id: 'r_differe_long',
    description: 'Le remboursement commence après un an ou plus.',
    alerte_si: 'differe_mois >= 12',
    niveau: 'conseil',
    message: fr(
      "Un an sans rembourser, c'est long, et les intérêts continuent. Ton projet a-t-il vraiment besoin de tout ce temps ?",
    ),
    questions_concernees: ['q_differe'],
  },
  {
    id: 'r_un_seul_client',
    description: "L'entreprise dépend beaucoup de son plus gros client.",
    alerte_si: 'part_plus_gros_client >= 0.5',
    niveau: 'conseil',
    message: fr(
      "La moitié de tes ventes ou plus vient d'un seul client. Et s'il part ? Raconte comment tu trouves d'autres clients.",
    ),
    questions_concernees: ['q_plus_gros_client'],
  },
  {
    id: 'r_conjoint_garantie',
    description:
      "Une personne mariée donne un bien en garantie : l'accord du conjoint est demandé.",
    alerte_si: "etat_civil == 'marie' et valeur_garanties_declaree_usd > 0",
    niveau: 'conseil',
    message: fr(
      "Ton mari ou ta femme devra souvent signer pour le bien donné en garantie. Parles-en d'abord à la maison.",
    ),
    questions_concernees: ['q_garanties', 'q_etat_civil'],
  },
  {
    id: 'r_reste_negatif',
    description: 'Il ne reste rien à la fin du mois après les dépenses de la maison.',
    alerte_si: 'reste_mensuel_usd < 0',
    niveau: 'a_verifier',
    message: fr(
      "Chaque mois, il sort plus d'argent qu'il n'en entre : il reste {{reste_mensuel_usd|usd}}. On vérifie ensemble ?",
    ),
    questions_concernees: ['q_depenses_menage'],
  },
  {
    id: 'r_echeance_trop_lourde',
    description: 'Le crédit demandé, même sans intérêts, dépasse ce que le budget peut porter.',
    alerte_si:
      'si(duree_pret_mois > 0, montant_sollicite_usd / duree_pret_mois > echeance_supportable_usd, faux)',
    niveau: 'a_verifier',
    message: fr(
      'Ton budget peut porter {{echeance_supportable_usd|usd}} de remboursement par mois. Ce crédit demande plus, même sans les intérêts. Regarde la durée, le montant et les dépenses de la maison.',
    ),
    questions_concernees: ['q_duree', 'q_depenses_menage'],
  },
  {
    id: 'r_credit_impaye',
    description: "Un crédit passé n'est toujours pas payé.",
    alerte_si: "antecedents_credit == 'impaye'",
    niveau: 'a_verifier',
    message: fr(
      "Un crédit non payé ferme presque toutes les portes. Règle-le avec ton prêteur avant d'en demander un nouveau.",
    ),
    questions_concernees: ['q_antecedents_credit'],
  },
  {
    id: 'r_aucune_garantie',
    description: "Il n'y a ni garant, ni groupe solidaire, ni bien en garantie.",
    alerte_si:
      'caution_personne == faux et groupe_solidaire == faux et nombre_elements(garanties_simples) == 0',
    niveau: 'conseil',
    message: fr(
      "Sans garant, sans groupe et sans bien, peu de prêteurs acceptent. Un groupe solidaire peut t'ouvrir la porte.",
    ),
    questions_concernees: ['q_caution_personne', 'q_groupe_solidaire', 'q_garanties_simples'],
  },
  {
    id: 'r_sam_depasse_tam',
    description: "Le marché que l'entreprise peut servir dépasse le marché total.",
    alerte_si: 'sam_usd > tam_usd',
    niveau: 'a_verifier',
    message: fr(
      'La part du marché que tu peux servir ({{sam_usd|usd}}) dépasse le marché entier ({{tam_usd|usd}}). Vérifie les deux montants.',
    ),
    questions_concernees: ['q_tam', 'q_sam'],
  },
  {
    id: 'r_som_depasse_sam',
    description: "Le marché visé dépasse celui que l'entreprise peut servir.",
    alerte_si: 'som_usd > sam_usd',
    niveau: 'a_verifier',
    message: fr(
      'Ce que tu vises ({{som_usd|usd}}) dépasse ce que tu peux servir ({{sam_usd|usd}}). Vérifie les deux montants.',
    ),
    questions_concernees: ['q_sam', 'q_som'],
  },
  {
    id: 'r_parts_depassent',
    description: 'Les parts des dirigeants dépassent ensemble 100 % du capital.',
    // Rounded: 20, 40, 30 and 10 % add up to a hair more than 1.
    alerte_si: "arrondi(somme(dirigeants, 'parts_capital'), 4) > 1",
    niveau: 'a_verifier',
    message: fr(
      "Ensemble, les parts des dirigeants dépassent 100 % de l'entreprise. Vérifie-les une par une.",
    ),
    questions_concernees: ['q_dirigeants'],
  },
  {
    id: 'r_emplois_differents',
    description: 'Le détail des dépenses prévues ne fait pas le montant cherché.',
    alerte_si:
      "abs(somme(emplois_fonds, 'montant_usd') - montant_operation_usd) > 0.05 * montant_operation_usd",
    niveau: 'a_verifier',
    message: fr(
      'Tes dépenses prévues font-elles bien {{montant_operation_usd|usd}} ? Leur total et le montant que tu cherches doivent être égaux.',
    ),
    questions_concernees: ['q_emplois_fonds', 'q_montant_operation'],
  },
];
