/**
 * The plan's sections that every trade shares, and which ones make the plan of each level.
 *
 * A sentence whose placeholders are all empty is left out of the plan; in a kept sentence an empty
 * one reads "à raconter". So a fact that may stay untold, and every list, has a sentence of its own,
 * and a sentence that holds several facts is worded so that "à raconter" fits in each place.
 * Some facts have a value before anybody tells them: the words call them estimated or announced.
 */
import { MONTANT_DEMANDE, MONTANT_ET_USAGE, VENTES_ET_RESTE } from '../commun/contrat';
import { phrases } from '../schema';
import type { EntreePlan, SectionSocle } from '../schema-socle';

/**
 * Shared by "resume", "projet" and "resume_investisseur", so a change of wording here shows in all
 * three. It opens each of them, and the next sentence follows it directly. It holds the title
 * alone: a project without a title loses this sentence and the section starts with the
 * description, with no gap to fill.
 */
const NOM_DU_PROJET = "Le projet s'appelle « {{titre_projet}} ».";
/**
 * Follows the project's name in the same three sections. Joined to it in one sentence, a project
 * with a title but no description would print "à raconter" in the middle; apart, this sentence
 * simply drops out. The quotation marks set the inserted text off from the plan's own wording, and
 * the full stop stays outside them, so the template ends the sentence itself.
 */
const EN_BREF = 'En quelques mots : « {{description_projet}} ».';
/**
 * Stands between the need and the amount asked for in both "financement" and "plan_financement",
 * so the two tell the resources in the same order. "cinq_c" words the contribution itself, next to
 * the savings, and has to be edited separately if the variable or its format changes.
 */
const APPORT = "L'apport est de {{apport_usd|usd_cdf}}.";

/** In the order of an offer's dossier, which is not that of the plans. */
export const sectionsSocle: readonly SectionSocle[] = [
  {
    cle: 'resume',
    titre: 'Résumé',
    gabarit: phrases(NOM_DU_PROJET, EN_BREF, ...MONTANT_ET_USAGE, VENTES_ET_RESTE),
    consignes_ia: phrases(
      'Une demi-page au plus.',
      "Dis d'abord ce que fait l'entreprise, puis ce qu'elle demande, ce que l'argent paie et pourquoi le projet est solide.",
      'Ne parle des emplois créés que si le texte ou le récit les donne.',
      "N'invente rien.",
    ),
  },
  {
    cle: 'promoteur',
    titre: 'La personne qui porte le projet',
    gabarit: phrases(
      'Le projet est porté par {{nom_complet}}.',
      "Années d'expérience dans le métier : {{experience_annees|nombre}}.",
      'Parcours : « {{parcours}} ».',
    ),
    consignes_ia: phrases(
      'Un ou deux paragraphes.',
      "Présente la personne : son rôle, son expérience, sa formation, ce qu'elle a réussi.",
      'Ajoute ses associés si le récit les nomme.',
      "N'invente ni diplôme ni année.",
    ),
  },
  {
    cle: 'projet',
    titre: 'Le projet',
    gabarit: phrases(NOM_DU_PROJET, EN_BREF),
    consignes_ia: phrases(
      'Un ou deux paragraphes.',
      'Dis ce que le projet va faire, où et pour qui, puis comment marche ce métier et ses saisons si le récit en parle.',
      "N'ajoute aucune statistique nationale qui n'est pas donnée.",
    ),
  },
  {
    cle: 'mission_vision',
    titre: 'Mission, vision et valeurs',
    gabarit: phrases(
      'Mission : « {{mission}} ».',
      "Ce que l'entreprise veut devenir : « {{vision}} ».",
      "Ce qui compte pour l'équipe : « {{valeurs|liste}} ».",
    ),
    consignes_ia: phrases(
      'La mission en une phrase, la vision à 5 ou 10 ans en une phrase, puis 3 à 5 valeurs.',
      "Garde les mots entre « » et n'ajoute aucune valeur qui n'est pas dite.",
    ),
  },
  {
    cle: 'historique',
    titre: "L'histoire de l'entreprise",
    // A year goes through "date", which leaves it as it is: other formats write 2 018.
    gabarit: phrases(
      "L'entreprise s'appelle {{nom_entreprise}}.",
      'Forme juridique : {{forme_juridique|libelle}}.',
      "L'activité a commencé en {{annee_creation|date}}.",
      'Étapes : « {{historique}} ».',
    ),
    consignes_ia: phrases(
      "Raconte les étapes dans l'ordre du temps.",
      "Si l'entreprise n'existe pas encore, présente sa création prévue.",
      "N'invente ni étape ni date.",
    ),
  },
  {
    cle: 'annee_passee',
    titre: "L'année passée et les crédits en cours",
    gabarit: phrases(
      "L'année passée, les ventes ont été de {{ventes_annee_passee_usd|usd}}.",
      "Une fois tout payé, le résultat de l'année a été de {{benefice_annee_passee_usd|usd}}.",
      'Crédits en cours : {{credits_en_cours|tableau}}.',
    ),
    consignes_ia: phrases(
      "Dis d'abord les ventes et le résultat de l'année passée, et compare-les aux prévisions si le texte ou le récit les donne.",
      'Parle des crédits en cours avec franchise.',
      "Une entreprise nouvelle n'a pas d'année passée : n'en invente pas.",
    ),
  },
  {
    cle: 'produits_services',
    titre: 'Les produits et les services',
    gabarit: "Ce que vend l'entreprise (prix, part des ventes) : {{produits|tableau}}.",
    consignes_ia: phrases(
      'Une ligne par produit ou service, avec son prix et sa part des ventes.',
      'Dis ensuite en une ou deux phrases ce qui les distingue, seulement si le récit le dit.',
    ),
  },
  {
    cle: 'marche',
    titre: 'Le marché et les clients',
    gabarit: phrases(
      'Clients principaux : {{clients_principaux|liste}}.',
      'La part du plus gros client est estimée à {{part_plus_gros_client|pourcent}} des ventes.',
      'Occasions à saisir : {{opportunites|liste}}.',
    ),
    consignes_ia: phrases(
      'Dis qui achète, pourquoi et combien.',
      "Si l'entreprise dépend d'un gros client, dis-le simplement.",
      "N'ajoute aucune statistique nationale qui n'est pas donnée.",
    ),
  },
  {
    cle: 'concurrence',
    titre: 'La concurrence, les forces et les faiblesses',
    gabarit: phrases(
      'Concurrents : {{concurrents|liste}}.',
      'Forces : {{forces|liste}}.',
      'Faiblesses : {{faiblesses|liste}}.',
      'Opportunités : {{opportunites|liste}}.',
      'Menaces : {{menaces|liste}}.',
    ),
    consignes_ia: phrases(
      "Présente d'abord les concurrents, sans les dénigrer.",
      'Donne ensuite les forces, les faiblesses, les opportunités et les menaces, une ligne chacune, avec les seules réponses du texte.',
    ),
  },
  {
    cle: 'commercial',
    titre: 'La vente, la promotion et les partenaires',
    gabarit: phrases(
      'Les produits arrivent aux clients ainsi : « {{canaux_distribution}} ».',
      "L'entreprise se fait connaître ainsi : « {{canaux_promotion|liste}} ».",
      'Partenaires : « {{partenariats}} ».',
    ),
    consignes_ia: phrases(
      "Dis comment l'entreprise vend, comment elle se fait connaître, puis qui sont ses partenaires et ses fournisseurs importants.",
      "Ne cite un contrat ou une lettre d'intention que si le texte ou le récit en parle.",
    ),
  },
  {
    cle: 'operations',
    titre: "Le fonctionnement de l'entreprise",
    gabarit: phrases(
      'Le travail se fait ainsi : « {{processus}} ».',
      'Fournisseurs : {{fournisseurs|tableau}}.',
      'Délais retenus, en jours : {{delai_clients_jours|nombre}} pour le paiement des clients, {{delai_fournisseurs_jours|nombre}} pour celui des fournisseurs et {{stock_jours|nombre}} pour la durée du stock.',
    ),
    consignes_ia: phrases(
      "Suis les étapes du travail, de l'achat à la vente : le matériel, les fournisseurs, le contrôle de la qualité si le récit en parle.",
      'Finis par les délais de paiement et le stock.',
      "N'invente aucune machine ni aucune étape.",
    ),
  },
  {
    cle: 'localisation',
    titre: 'Le lieu',
    gabarit: phrases(
      'Adresse : {{adresse_activite}}.',
      'Province : {{province|libelle}}.',
      'Raison de ce choix : « {{raison_localisation}} ».',
    ),
    consignes_ia: phrases(
      'Quelques phrases.',
      "Dis où est l'entreprise, puis pourquoi le lieu est bon : clients, accès, sécurité, énergie.",
      'Ne garde que les raisons données.',
    ),
  },
  {
    cle: 'equipe',
    titre: "Les associés, l'équipe et les emplois",
    gabarit: phrases(
      'Associés : {{associes|tableau}}.',
      "Nombre de personnes employées aujourd'hui : {{effectif_actuel|nombre}}.",
      "Postes, avec le salaire d'une personne : {{employes|tableau}}.",
      'Postes à créer : « {{besoins_futurs_personnel}} ».',
    ),
    consignes_ia: phrases(
      'Présente les associés, puis une ligne par poste avec le nombre de personnes et le salaire.',
      'Compare les salaires aux ventes seulement si le texte donne les deux.',
      "Finis par les postes à créer, année par année s'ils sont dits ainsi.",
    ),
  },
  {
    cle: 'calendrier',
    titre: 'Le calendrier',
    gabarit: phrases(
      'Début prévu : {{date_debut_projet|date}}.',
      'Étapes : « {{calendrier_realisation}} ».',
      'Mois avant les premières ventes : {{delai_demarrage_mois|nombre}}.',
    ),
    consignes_ia: phrases(
      "Une ligne par étape, dans l'ordre : achats, installation, embauche, premières ventes.",
      "Donne le mois prévu quand il est dit, et n'en invente aucun.",
    ),
  },
  {
    cle: 'finances',
    titre: 'Les prévisions financières',
    gabarit: phrases(
      'Sur une année pleine, les ventes prévues sont de {{ca_mensuel_usd|usd_cdf}} par mois.',
      'Les achats et les autres coûts qui suivent les ventes prennent {{couts_variables_mensuels_usd|usd_cdf}} par mois, et les dépenses fixes {{charges_fixes_mensuelles_usd|usd_cdf}}.',
      "L'investissement est de {{investissement_total_usd|usd_cdf}}.",
      'Source : {{source_chiffres}}.',
    ),
    consignes_ia: phrases(
      "Présente les ventes, les achats, les dépenses fixes et l'investissement avec les seuls chiffres du texte.",
      'Les comptes sur cinq ans et la trésorerie de la première année suivent dans le document : annonce-les sans les recopier.',
      "Compare avec l'année passée si le récit la donne.",
      'Dis clairement si les chiffres de départ sont réels ou estimés.',
    ),
  },
  {
    cle: 'perspectives',
    titre: 'Les années à venir',
    gabarit: phrases(
      'La hausse des ventes est estimée à {{croissance_an2|pourcent}} la deuxième année, puis à {{croissance_an3|pourcent}} par an.',
      "L'entreprise dans cinq ans : « {{vision_5_ans}} ».",
      'Nouveautés prévues : {{nouveaux_produits|liste}}.',
    ),
    consignes_ia: phrases(
      "Explique d'où vient la hausse des ventes : nouveaux clients, nouveaux produits, nouveaux lieux.",
      "Ne retiens que ce qui est dit et reste prudent : une prévision n'est pas une promesse.",
    ),
  },
  {
    cle: 'financement',
    titre: 'Le plan de financement',
    gabarit: phrases(
      'Le projet a besoin de {{besoin_total_pme_usd|usd_cdf}}.',
      "Cette somme comprend le fonds de roulement et {{investissement_total_usd|usd_cdf}} d'investissement.",
      APPORT,
      ...MONTANT_ET_USAGE,
    ),
    consignes_ia: phrases(
      "Dis d'abord le besoin, puis l'apport, le montant demandé et ce qu'il paie.",
      "Pour un prêt, donne le taux et la durée s'ils sont dits ; le tableau de financement, les remboursements et les tests suivent dans le document : annonce-les sans les recopier.",
      "Pour une subvention, ne parle pas de remboursement : dis à quoi sert l'argent et comment l'activité vivra ensuite.",
    ),
  },
  {
    cle: 'garanties',
    titre: 'Les garanties',
    gabarit: phrases(
      'Garanties proposées : {{garanties|tableau}}.',
      'La valeur déclarée des biens en garantie est de {{valeur_garanties_declaree_usd|usd}}.',
    ),
    consignes_ia: phrases(
      'Une ligne par garantie : type, description, valeur déclarée.',
      'La part que le prêteur retient suit dans le document : ne la calcule pas.',
      'Signale un papier de propriété qui manque si le texte ou le récit le dit.',
      'Une subvention ne demande pas de garantie : dans ce cas, une phrase suffit.',
    ),
  },
  {
    cle: 'risques',
    titre: 'Les risques et les parades',
    gabarit: 'Les principaux risques du métier sont connus, et une parade est prévue pour chacun.',
    consignes_ia: phrases(
      'Deux ou trois phrases.',
      'Le tableau des risques du métier et de leurs parades suit dans le document : annonce-le.',
      "Ajoute les menaces que le récit nomme, s'il y en a.",
      'Reste honnête et rassurant, sans inventer de risque ni de parade.',
    ),
  },
  {
    cle: 'impact',
    titre: 'Ce que le projet apporte',
    gabarit: phrases(
      'Emplois annoncés : {{emplois_crees|nombre}}.',
      'Emplois pour des femmes : {{emplois_femmes|nombre}}.',
      'Emplois pour des jeunes : {{emplois_jeunes|nombre}}.',
      'Les achats faits au Congo sont estimés à {{part_achats_locaux|pourcent}} du total.',
      'Autres effets : « {{autres_effets}} ».',
    ),
    consignes_ia: phrases(
      "Dis d'abord les emplois créés, pour les femmes et pour les jeunes, puis ce que le projet apporte aux fournisseurs du pays et au quartier.",
      "N'exagère pas et n'ajoute aucun effet qui n'est pas dit.",
    ),
  },
  {
    cle: 'cinq_c',
    // The plan looks for this very title.
    titre: 'Les 5 C du crédit',
    gabarit: [
      'Caractère – années dans le métier : {{experience_annees|nombre}} ; crédits passés : « {{antecedents_credit|libelle}} ».',
      phrases(
        'Capacité – bénéfice estimé par mois : {{benefice_mensuel_usd|usd_cdf}} ; dépenses de la maison : {{depenses_menage_mensuelles_usd|usd_cdf}} ; remboursements en cours : {{credits_en_cours_mensuels_usd|usd_cdf}} ; reste, avec les autres revenus : {{reste_mensuel_usd|usd_cdf}}.',
        '{{conclusion_capacite}}.',
      ),
      'Capital – apport : {{apport_usd|usd_cdf}} ; épargne : {{epargne_usd|usd_cdf}}.',
      phrases(
        'Garanties – une personne garante : {{caution_personne}} ; un groupe solidaire : {{groupe_solidaire}}.',
        'Biens donnés en garantie : {{garanties_simples|tableau}}.',
      ),
      'Conditions – objet du crédit : « {{objet_credit}} » ; durée en mois : {{duree_pret_mois|nombre}}.',
    ].join('\n'),
    consignes_ia: phrases(
      'Pour un agent de crédit : les cinq critères dans cet ordre (caractère, capacité, capital, garanties, conditions), une phrase chacun.',
      "Sépare ce qui a été dit de ce que l'application a estimé, comme le bénéfice de l'activité.",
      "N'invente rien : là où un fait manque, écris « à raconter ».",
    ),
  },
  {
    cle: 'plan_financement',
    titre: 'Le plan de financement',
    gabarit: phrases(
      'Le projet a besoin de {{besoin_total_usd|usd_cdf}}.',
      "Cette somme comprend la réserve de départ et {{investissement_total_usd|usd_cdf}} d'investissement.",
      APPORT,
      MONTANT_DEMANDE,
    ),
    consignes_ia: phrases(
      "Dis d'abord le besoin, puis les ressources.",
      "Dis clairement si l'apport et le montant demandé couvrent le besoin.",
      "Le tableau des besoins et des ressources, avec l'écart, suit dans le document : ne calcule aucun chiffre et n'invente aucune ressource.",
    ),
  },
  {
    cle: 'capacite_remboursement',
    titre: 'La capacité de remboursement',
    gabarit: phrases(
      "Chaque mois, le bénéfice estimé de l'activité est de {{benefice_mensuel_usd|usd_cdf}}.",
      'Les autres revenus de la maison sont de {{autres_revenus_menage_usd|usd_cdf}}.',
      'Les dépenses de la maison sont de {{depenses_menage_mensuelles_usd|usd_cdf}}.',
      'Les crédits en cours prennent {{credits_en_cours_mensuels_usd|usd_cdf}}.',
      'Il reste {{reste_mensuel_usd|usd_cdf}} à la fin du mois.',
      '{{conclusion_capacite}}.',
      '{{pret_etiquette}}.',
    ),
    consignes_ia: phrases(
      "Montre le calcul ligne par ligne, puis conclus en une phrase : le remboursement est supportable, ne l'est pas, ou reste à confirmer, comme le dit le texte.",
      "Rappelle que le bénéfice de l'activité est une estimation.",
    ),
  },
  {
    cle: 'organisation',
    titre: "L'organisation",
    gabarit: phrases(
      'Les décisions sont prises par {{nom_complet}}.',
      "Postes, avec le salaire d'une personne : {{employes|tableau}}.",
      "Mission de l'équipe : « {{mission}} ».",
    ),
    consignes_ia: phrases(
      'Dis qui fait quoi, comment les décisions se prennent, et qui il faudra embaucher si le récit le dit.',
      "N'invente ni poste ni nom.",
    ),
  },
  {
    cle: 'juridique',
    titre: 'La situation juridique',
    gabarit: phrases(
      'Forme juridique : {{forme_juridique|libelle}}.',
      'Entreprise enregistrée au registre du commerce (RCCM) : {{entreprise_formalisee}}.',
      "Numéro d'impôt (NIF) : {{nif}}.",
    ),
    consignes_ia: phrases(
      "Donne la forme juridique, puis les enregistrements : RCCM, identification nationale, numéro d'impôt, et les autorisations du métier si le récit en parle.",
      'Signale ce qui manque, sans rien inventer.',
    ),
  },
  {
    cle: 'resume_investisseur',
    titre: "Résumé pour l'investisseur",
    gabarit: phrases(
      NOM_DU_PROJET,
      EN_BREF,
      'Le montant recherché est de {{montant_operation_usd|usd_cdf}}.',
      'Le marché visé est de {{som_usd|usd_cdf}} par an.',
    ),
    consignes_ia: phrases(
      'Une page au plus.',
      "Dis d'abord ce que fait l'entreprise, puis son marché, les personnes, ce qu'elle recherche et le rendement attendu s'il est donné.",
      'Chaque chiffre vient du texte.',
      'Ne promets aucun rendement.',
    ),
  },
  {
    cle: 'marche_tam_sam_som',
    titre: 'La taille du marché',
    gabarit: phrases(
      'Le marché total est de {{tam_usd|usd_cdf}} par an.',
      "La part que l'entreprise peut servir est de {{sam_usd|usd_cdf}}.",
      'La part visée est de {{som_usd|usd_cdf}}.',
      'Sources : « {{sources_marche}} ».',
    ),
    consignes_ia: phrases(
      'Explique chaque niveau du marché, du plus large au plus étroit, avec sa source.',
      "Si aucune source n'est citée, dis-le.",
      "N'invente aucune statistique.",
    ),
  },
  {
    cle: 'modele_affaires',
    titre: "Comment l'entreprise gagne son argent",
    gabarit: phrases(
      'Sources de revenus : « {{sources_revenus|liste}} ».',
      'Avantage sur les concurrents : « {{avantage_concurrentiel}} ».',
      'Clients importants : « {{clients_cles|liste}} ».',
    ),
    consignes_ia: phrases(
      "Dis d'où vient l'argent, pourquoi les clients restent, et si l'entreprise dépend de gros clients.",
      "N'invente rien.",
    ),
  },
  {
    cle: 'management',
    titre: 'Les dirigeants',
    gabarit: 'Dirigeants (rôle, expérience, part du capital) : {{dirigeants|tableau}}.',
    consignes_ia: phrases(
      'Présente chaque dirigeant en une ou deux phrases : son rôle, son expérience, sa part du capital.',
      "N'ajoute ni diplôme ni réussite qui n'est pas dit.",
    ),
  },
  {
    cle: 'etats_financiers',
    titre: 'Les comptes sur cinq ans',
    gabarit: phrases(
      "La première année, les ventes prévues sont de {{ventes_an1_usd|usd_cdf}} et l'excédent brut de {{excedent_an1_usd|usd_cdf}}.",
      'Source : {{source_chiffres}}.',
    ),
    consignes_ia: phrases(
      'Quelques phrases.',
      'Les comptes sur cinq ans suivent dans le document : annonce-les sans les recopier.',
      "Si la source est « chiffres réels importés », dis que l'historique vient d'abord et que les prévisions partent de la dernière année réelle.",
      'Sinon, dis que les chiffres sont estimés.',
    ),
  },
  {
    cle: 'valorisation',
    titre: "La valeur de l'entreprise",
    gabarit: phrases(
      'La valeur estimée va de {{valorisation_bas_usd|usd_cdf}} à {{valorisation_haut_usd|usd_cdf}}.',
      "La valeur actuelle nette de toute l'activité (VAN) est de {{van_usd|usd_cdf}}.",
      'Le taux de rendement interne (TRI) est de {{tri|pourcent}}.',
    ),
    consignes_ia: phrases(
      'Donne toujours une fourchette, jamais une seule valeur.',
      "Les méthodes et leurs hypothèses suivent dans le document : flux futurs ramenés à aujourd'hui et, s'il y en a, multiples du secteur.",
      'Dis que le taux et la croissance sont à confirmer, sauf si le texte les dit confirmés.',
      "Si les multiples manquent, dis qu'ils ne sont pas disponibles.",
    ),
  },
  {
    cle: 'structure_operation',
    titre: "L'opération proposée",
    gabarit: phrases(
      "Type d'opération : « {{type_operation|libelle}} ».",
      'Le montant est de {{montant_operation_usd|usd_cdf}}.',
      'La part du capital offerte est de {{part_capital_offerte|pourcent}}.',
      "À ce prix, l'entreprise vaut {{valeur_post_money_usd|usd_cdf}} après l'opération.",
      "Emploi de l'argent : {{emplois_fonds|tableau}}.",
      "Sortie prévue pour l'investisseur : « {{sortie_envisagee|libelle}} ».",
      "Nombre d'années avant la sortie : {{horizon_sortie_ans|nombre}}.",
    ),
    consignes_ia: phrases(
      "Décris l'opération dans cet ordre : l'instrument, le montant, la part offerte et la valeur après l'opération s'il y a entrée au capital, l'emploi détaillé de l'argent, la sortie.",
      "N'invente aucune condition.",
    ),
  },
  {
    cle: 'data_room',
    titre: 'Les documents disponibles',
    gabarit: "Documents que l'entreprise peut montrer : {{pieces_data_room|liste}}.",
    consignes_ia: phrases(
      'Donne la liste des documents disponibles, sans commentaire.',
      "Ceux qui manquent sont cochés à part dans le document : n'en ajoute aucun.",
    ),
  },
];

/**
 * Turns section keys into plan entries to be taken from the trade, in the order given:
 * metier('resume', 'projet') gives { cle: 'resume', source: 'metier' }, then { cle: 'projet',
 * source: 'metier' }. The source matters because a key alone is ambiguous: "resume" and "projet"
 * also exist in sectionsSocle, with a text of their own. A key used here needs no entry in that
 * table; "besoin_financement" has none. The declared return type keeps 'metier' a literal instead
 * of a plain string.
 */
const metier = (...cles: string[]): readonly EntreePlan[] =>
  cles.map((cle) => ({ cle, source: 'metier' }));
/**
 * Same construction for the sections written above. Each key passed here must match a "cle" in
 * sectionsSocle, and since the parameters are plain strings, the compiler won't notice a typo or a
 * renamed section. After renaming a key there, change it in the plans below as well.
 */
const socle = (...cles: string[]): readonly EntreePlan[] =>
  cles.map((cle) => ({ cle, source: 'socle' }));

/**
 * The order of the entries is the order of the plan, and it is independent of the table above:
 * level 3 puts "garanties" before "risques", level 4 after. Levels 1 and 2 mix both sources, so
 * their "finances" is the trade's text, while level 3 takes the shared one. "financement" and
 * "plan_financement" bear the same title but read different needs, besoin_total_pme_usd and
 * besoin_total_usd; level 3 uses the first, level 2 the second, and no plan holds both. No key
 * appears twice within a plan. The Record type demands all four levels, so leaving one out fails
 * to compile.
 */
export const plansNiveau: Readonly<Record<'1' | '2' | '3' | '4', readonly EntreePlan[]>> = {
  '1': [
    ...metier('resume', 'projet'),
    ...socle('cinq_c'),
    ...metier('finances', 'besoin_financement'),
  ],
  '2': [
    ...metier('resume', 'projet', 'marche', 'concurrence', 'commercial', 'operations', 'finances'),
    ...socle('plan_financement', 'capacite_remboursement', 'cinq_c'),
    ...metier('risques', 'besoin_financement'),
  ],
  '3': socle(
    'resume',
    'promoteur',
    'projet',
    'mission_vision',
    'historique',
    'annee_passee',
    'produits_services',
    'marche',
    'concurrence',
    'commercial',
    'operations',
    'localisation',
    'equipe',
    'organisation',
    'juridique',
    'calendrier',
    'finances',
    'perspectives',
    'financement',
    'garanties',
    'risques',
    'impact',
  ),
  '4': socle(
    'resume_investisseur',
    'projet',
    'marche_tam_sam_som',
    'modele_affaires',
    'management',
    'etats_financiers',
    'valorisation',
    'structure_operation',
    'risques',
    'data_room',
    'garanties',
  ),
};
