/*
 * Describes a small soap-making business as declarative data: interview questions, formulas, cost
 * ranges, consistency alerts, risks and text templates for a business plan. Values flow by name:
 * an answer is stored under the question's variable, formulas combine it with ids from the
 * financial assumptions, and alerts and templates read the results. Weekly pieces sold drive the
 * chain, giving monthly pieces, oil cans, then cooking batches, which are compared with what the
 * pot and moulds allow. Wording and formulas shared beyond this trade come from the contrat and
 * questions modules, and spread entries are adjusted by the fields written after them.
 */
import * as contrat from './commun/contrat';
import * as questions from './commun/questions';
import { fr, phrases, plage, type Modele } from './schema';

/**
 * Names inside formula, alerte_si and gabarit strings must match variables and ids exactly, so
 * rename them together. Some numbers are repeated and must move together: valeur_defaut with the
 * middle of its plage, duree_amortissement_ans with the divisors in usure_materiel_mensuelle_usd,
 * and the 2000-piece micro limit with r_debutant_gros_projet. With defaults and middle micro
 * values, 900 pieces a week give 3870 a month, 43 oil cans and 8.6 batches, under the 12 possible;
 * 15 moulds allow 4500. A piece costs about 0.365 USD, leaving 0.135 from 0.50, above the 0.10
 * that triggers r_marge_faible.
 */
export const savonnerie: Modele = {
  $schema: './schema.json',
  version_schema: '1.1',
  version_modele: '0.1.2',
  id: 'savonnerie',
  nom: fr('Savonnerie artisanale'),
  secteur: 'artisanat',
  description_simple: fr(
    "Tu fais du savon de ménage avec de l'huile de palme ou de palmiste et de la soude. Tu le coules dans des moules, tu le coupes, et tu le vends en barres ou en morceaux aux revendeuses et sur les marchés.",
  ),
  pictogramme: 'savon',
  mots_cles: [
    'savonnerie',
    'savon',
    'savonnier',
    'soude',
    'soude caustique',
    'huile de palme',
    'palmiste',
    'savon de ménage',
    'lessive',
  ],

  profils_taille: [
    {
      code: 'micro',
      libelle: 'Petite savonnerie familiale',
      effectif: plage(1, 2, 4),
      investissement_usd: plage(400, 1000, 2500),
      description:
        'Une grande marmite sur un foyer et des moules en bois. Le savon se coupe à la main. Il se vend aux revendeuses et sur les marchés du quartier.',
    },
    {
      code: 'petite',
      libelle: 'Savonnerie de quartier équipée',
      effectif: plage(4, 7, 12),
      investissement_usd: plage(2500, 8000, 20000),
      description:
        'Plusieurs cuves, beaucoup de moules et une petite machine pour couper ou presser. Le savon se vend aux boutiques et aux grossistes.',
    },
    {
      code: 'pme',
      libelle: 'Savonnerie semi-industrielle',
      effectif: plage(12, 25, 60),
      investissement_usd: plage(20000, 60000, 200000),
      description:
        'Des cuves chauffées, un mélangeur, une boudineuse et une presse. Le savon a un emballage à sa marque et part dans plusieurs communes et provinces.',
    },
  ],

  devise: {
    ...contrat.DOLLARS_ET_FRANCS,
    arrondi_cdf: 50,
    note: "Le savon se vend presque toujours en francs congolais : quelques centaines de francs ou mille francs le morceau. L'huile et la soude se paient en francs ou en dollars. Pour le prix de vente, la saisie en francs devrait être proposée en premier.",
  },

  entretien: [
    questions.nomProjet({
      texte: fr("Comment s'appelle ta savonnerie ?"),
      aide: fr("Elle n'a pas encore de nom ? Dis celui que tu aimerais lui donner."),
    }),
    questions.HISTOIRE,
    questions.experience({ texte: fr('Depuis combien de temps fais-tu du savon ?') }),
    questions.stade({
      texte: fr('Où en est ta savonnerie ?'),
      a_creer: fr('Je vais la créer'),
      existe: fr('Elle tourne déjà'),
      agrandir: fr("Elle tourne et je veux l'agrandir"),
    }),
    {
      id: 'q_morceaux_semaine',
      niveau: 1,
      bloc: 'vente',
      texte: fr('Combien de morceaux de savon veux-tu vendre par semaine ?'),
      aide: fr(
        "Tu vends des barres entières ? Compte les morceaux qu'on peut y couper. Une petite savonnerie vend souvent environ 900 morceaux.",
      ),
      type: 'nombre',
      unite: 'morceaux par semaine',
      min: 50,
      max: 200000,
      valeur_defaut: 900,
      variable: 'morceaux_par_semaine',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_prix_morceau',
      niveau: 1,
      bloc: 'vente',
      texte: fr("Un morceau se vend environ {{defaut}} aux revendeuses. C'est ton prix ?"),
      aide: fr(
        'Donne le prix du morceau que tu vends le plus. Il pèse souvent environ 300 grammes.',
      ),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 0.05,
      max: 5,
      valeur_defaut: 0.5,
      variable: 'prix_morceau',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_marmite',
      niveau: 1,
      bloc: 'argent_depart',
      texte: fr("Une grande marmite coûte environ {{defaut}} à {{ville}}. C'est ton prix ?"),
      aide: fr(
        'Compte une marmite ou une cuve de 150 à 200 litres. Un fût coupé coûte moins cher.',
      ),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 20,
      max: 20000,
      valeur_defaut: 250,
      variable: 'cuve_cuisson',
      condition: null,
      obligatoire: true,
    },
    questions.APPORT,
    {
      id: 'q_type_huile',
      niveau: 2,
      bloc: 'fonctionnement',
      texte: fr('Avec quelle huile vas-tu faire ton savon ?'),
      type: 'choix_unique',
      options: [
        { valeur: 'palme', libelle: fr('Huile de palme'), pictogramme: 'noix_palme' },
        { valeur: 'palmiste', libelle: fr('Huile de palmiste'), pictogramme: 'palmiste' },
        {
          valeur: 'melange',
          libelle: fr('Mélange de palme et de palmiste'),
          pictogramme: 'melange',
        },
        { valeur: 'autre', libelle: fr('Autre huile ou graisse'), pictogramme: 'bidon_huile' },
      ],
      unite: null,
      valeur_defaut: 'palme',
      variable: 'type_huile',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_huile',
      niveau: 2,
      bloc: 'argent_mois',
      texte: fr("Un bidon d'huile de 20 litres coûte environ {{defaut}}. C'est bien ça ?"),
      aide: fr('Donne le prix chez le grossiste, sans le transport.'),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 5,
      max: 100,
      valeur_defaut: 26,
      variable: 'bidon_huile_20l',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_soude',
      niveau: 2,
      bloc: 'argent_mois',
      texte: fr("Un sac de soude caustique de 25 kg coûte environ {{defaut}}. C'est bien ça ?"),
      aide: fr(
        "C'est la soude en paillettes ou en perles, chez les vendeurs de produits chimiques.",
      ),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 5,
      max: 150,
      valeur_defaut: 40,
      variable: 'sac_soude_25kg',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_moules',
      niveau: 2,
      bloc: 'fonctionnement',
      texte: fr('Combien de moules à savon vas-tu utiliser ?'),
      aide: fr("Un moule en bois donne souvent environ 30 morceaux chaque fois qu'on le remplit."),
      type: 'nombre',
      unite: 'moules',
      min: 1,
      max: 1000,
      valeur_defaut: 15,
      variable: 'nb_moules',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_protection',
      niveau: 2,
      bloc: 'risques',
      texte: fr('As-tu des gants, des lunettes et des bottes pour la soude ?'),
      aide: fr('La soude brûle la peau et peut rendre aveugle. Ces protections coûtent peu.'),
      type: 'oui_non',
      unite: null,
      valeur_defaut: null,
      variable: 'a_protection_soude',
      condition: null,
      obligatoire: true,
    },
    questions.local({ texte: fr("À qui est l'endroit où tu fais le savon ?") }),
    questions.loyer({ max: 3000, valeur_defaut: 50 }),
    questions.clients({
      texte: fr('Qui va acheter ton savon ?'),
      options: [
        { valeur: 'revendeuses', libelle: fr('Revendeuses'), pictogramme: 'vendeuse_ambulante' },
        { valeur: 'marches', libelle: fr('Vendeurs des marchés'), pictogramme: 'marche' },
        { valeur: 'boutiques', libelle: fr('Boutiques et kiosques'), pictogramme: 'boutique' },
        { valeur: 'voisins', libelle: fr('Familles du quartier'), pictogramme: 'quartier' },
        {
          valeur: 'institutions',
          libelle: fr('Écoles, hôpitaux et églises'),
          pictogramme: 'ecole',
        },
        { valeur: 'grossistes', libelle: fr('Grossistes et autres villes'), pictogramme: 'camion' },
      ],
      valeur_defaut: ['revendeuses', 'marches'],
    }),
    {
      id: 'q_format_vente',
      niveau: 2,
      bloc: 'vente',
      texte: fr('Comment vas-tu vendre ton savon ?'),
      type: 'choix_unique',
      options: [
        { valeur: 'barres', libelle: fr('En longues barres entières'), pictogramme: 'barre_savon' },
        {
          valeur: 'morceaux',
          libelle: fr('En morceaux déjà coupés'),
          pictogramme: 'morceau_savon',
        },
        {
          valeur: 'les_deux',
          libelle: fr('En barres et en morceaux'),
          pictogramme: 'deux_formats',
        },
      ],
      unite: null,
      valeur_defaut: 'les_deux',
      variable: 'format_vente',
      condition: null,
      obligatoire: true,
    },
    questions.concurrents({
      texte: fr('Combien de savonniers y a-t-il déjà près de toi ?'),
      aide: fr("Compte seulement ceux qui font le savon ici, pas le savon d'usine vendu partout."),
    }),
    questions.atouts({
      texte: fr("Pourquoi les gens vont-ils acheter ton savon plutôt qu'un autre ?"),
      options: [
        { valeur: 'prix', libelle: fr('Moins cher'), pictogramme: 'etiquette_prix' },
        { valeur: 'lave_bien', libelle: fr('Lave bien le linge'), pictogramme: 'linge' },
        { valeur: 'mousse', libelle: fr('Mousse bien'), pictogramme: 'mousse' },
        { valeur: 'dure', libelle: fr('Dure longtemps'), pictogramme: 'sablier' },
        { valeur: 'gros_morceaux', libelle: fr('Morceaux plus gros'), pictogramme: 'grand' },
        { valeur: 'proche', libelle: fr('Plus près des gens'), pictogramme: 'position' },
        { valeur: 'toujours_la', libelle: fr('Toujours en stock'), pictogramme: 'calendrier_ok' },
      ],
    }),
    questions.employes({
      texte: fr('Combien de personnes vas-tu payer pour travailler avec toi ?'),
      aide: fr('Ne te compte pas. Compte aussi les vendeurs payés au mois.'),
      valeur_defaut: 1,
    }),
    questions.salaire({ max: 2000, valeur_defaut: 90 }),
    questions.dureeRemboursement(),
    questions.RCCM,
    {
      id: 'q_photo_savon',
      niveau: 3,
      bloc: 'documents',
      texte: fr('Prends une photo de ton savon ou de ton atelier.'),
      type: 'photo',
      unite: null,
      valeur_defaut: null,
      variable: 'photo_atelier',
      condition: null,
      obligatoire: false,
    },
  ],

  variables_calculees: [
    {
      id: 'profil_taille',
      libelle: 'Taille de la savonnerie, selon la production',
      formule:
        "si(morceaux_par_semaine <= 2000, 'micro', si(morceaux_par_semaine <= 8000, 'petite', 'pme'))",
      unite: 'code : micro, petite ou pme',
    },
    {
      id: 'morceaux_par_mois',
      libelle: 'Morceaux de savon vendus dans le mois',
      formule: 'morceaux_par_semaine * 4.3',
      unite: 'morceaux par mois',
    },
    {
      id: 'bidons_huile_mois',
      libelle: "Bidons d'huile de 20 litres à acheter chaque mois",
      formule: 'morceaux_par_mois / morceaux_par_bidon',
      unite: 'bidons par mois',
    },
    {
      id: 'cuissons_mois',
      libelle: 'Cuissons nécessaires dans le mois',
      formule: 'bidons_huile_mois / bidons_par_cuisson',
      unite: 'cuissons par mois',
    },
    {
      id: 'capacite_moules_mois',
      libelle: 'Morceaux que les moules permettent en un mois, temps de prise compris',
      formule: 'nb_moules * morceaux_par_moule * remplissages_moule_mois',
      unite: 'morceaux par mois',
    },
    {
      id: 'cout_soude_par_morceau_usd',
      libelle: 'Soude caustique utilisée pour un morceau',
      formule: 'sac_soude_25kg / 25 * kg_soude_par_bidon / morceaux_par_bidon',
      unite: 'USD par morceau',
    },
    {
      id: 'cout_par_morceau_usd',
      libelle: "Coût d'un morceau : huile, soude, additifs, cuisson et emballage",
      formule:
        'bidon_huile_20l / morceaux_par_bidon + cout_soude_par_morceau_usd + additifs_par_morceau + cuisson_par_morceau + emballage_par_morceau',
      unite: 'USD par morceau',
    },
    {
      id: 'marge_par_morceau_usd',
      libelle: 'Ce qui reste sur chaque morceau vendu',
      formule: 'prix_morceau - cout_par_morceau_usd',
      unite: 'USD par morceau',
    },
    {
      id: 'ca_mensuel_usd',
      libelle: 'Ventes du mois',
      formule: 'morceaux_par_mois * prix_morceau',
      unite: 'USD par mois',
    },
    {
      id: 'couts_variables_mensuels_usd',
      libelle: 'Huile, soude et fournitures achetées dans le mois',
      formule: 'morceaux_par_mois * cout_par_morceau_usd',
      unite: 'USD par mois',
    },
    contrat.MASSE_SALARIALE,
    {
      id: 'charges_fixes_mensuelles_usd',
      libelle: 'Loyer, salaires, taxes, eau, transport et entretien du mois',
      formule:
        "si(statut_local == 'loue' ou statut_local == 'cherche', loyer, 0) + masse_salariale_usd + taxes_locales + eau + transport_communication + protection_entretien",
      unite: 'USD par mois',
    },
    contrat.BENEFICE_MENSUEL,
    {
      id: 'investissement_total_usd',
      libelle: 'Matériel et travaux pour démarrer',
      formule:
        'cuve_cuisson + nb_moules * moule + foyer + materiel_decoupe + materiel_dosage + equipement_protection + amenagement_atelier',
      unite: 'USD',
    },
    {
      id: 'usure_materiel_mensuelle_usd',
      libelle: 'Argent à mettre de côté chaque mois pour remplacer le matériel',
      formule:
        '(cuve_cuisson / 4 + nb_moules * moule / 2 + foyer / 2 + materiel_decoupe / 3 + materiel_dosage / 2 + equipement_protection / 1 + amenagement_atelier / 5) / 12',
      unite: 'USD par mois',
    },
    {
      id: 'tresorerie_demarrage_usd',
      libelle: "Argent gardé au départ : stock d'huile et de soude, frais des premières semaines",
      formule:
        '(couts_variables_mensuels_usd + charges_fixes_mensuelles_usd) * tresorerie_demarrage_mois',
      unite: 'USD',
    },
    contrat.BESOIN_TOTAL,
    ...contrat.CALCULS_DU_CREDIT,
  ],

  hypotheses_financieres: {
    ville_reference: 'Kinshasa',
    investissements: [
      {
        id: 'cuve_cuisson',
        poste: 'Grande marmite ou cuve de cuisson (de 150 à 200 litres)',
        prix_unitaire_usd: plage(80, 250, 800),
        quantite_typique: 1,
        duree_amortissement_ans: 4,
        obligatoire: true,
        occasion_possible: true,
        note: "Marmite en aluminium ou cuve en acier. Un fût métallique coupé coûte moins cher, mais la soude le rouille vite. La soude attaque aussi l'aluminium nu : à confirmer avec des savonniers.",
      },
      {
        id: 'moule',
        poste: 'Moule à savon en bois (prix par moule)',
        prix_unitaire_usd: plage(5, 12, 40),
        quantite_typique: 15,
        duree_amortissement_ans: 2,
        obligatoire: true,
        occasion_possible: false,
        note: 'Souvent fait par un menuisier du quartier, et garni de plastique ou de papier pour démouler.',
      },
      {
        id: 'foyer',
        poste: 'Foyer en briques ou fourneau pour la cuisson',
        prix_unitaire_usd: plage(20, 60, 200),
        quantite_typique: 1,
        duree_amortissement_ans: 2,
        obligatoire: true,
      },
      {
        id: 'materiel_decoupe',
        poste: 'Table de coupe, couteaux ou fil à couper, règle, tampon pour marquer le nom',
        prix_unitaire_usd: plage(30, 80, 250),
        quantite_typique: 1,
        duree_amortissement_ans: 3,
        obligatoire: true,
      },
      {
        id: 'materiel_dosage',
        poste: 'Balance, seaux et bidons en plastique, grandes spatules en bois, louches',
        prix_unitaire_usd: plage(40, 80, 200),
        quantite_typique: 1,
        duree_amortissement_ans: 2,
        obligatoire: true,
        note: 'La balance est indispensable pour doser la soude.',
      },
      {
        id: 'equipement_protection',
        poste:
          "Protections contre la soude : gants épais, lunettes, bottes, tabliers, bac d'eau propre, vinaigre",
        prix_unitaire_usd: plage(20, 40, 100),
        quantite_typique: 1,
        duree_amortissement_ans: 1,
        obligatoire: true,
        note: 'Pour chaque personne qui manipule la soude.',
      },
      {
        id: 'amenagement_atelier',
        poste:
          "Travaux dans l'atelier : hangar aéré, sol en ciment, étagères de séchage, coin fermé pour la soude",
        prix_unitaire_usd: plage(100, 250, 1000),
        quantite_typique: 1,
        duree_amortissement_ans: 5,
        obligatoire: true,
      },
    ],
    charges_fixes_mensuelles: [
      {
        id: 'loyer',
        poste: "Loyer de l'atelier ou de la parcelle",
        categorie: 'loyer',
        montant_mensuel_usd: plage(20, 50, 200),
        note: "Quartier populaire de Kinshasa. Prévoir aussi la garantie, souvent plusieurs mois de loyer payés d'avance : l'ajouter au besoin à l'argent de départ.",
      },
      {
        id: 'salaire_employe',
        poste: "Salaire d'un aide (cuisson, coupe, vente), par personne",
        categorie: 'salaires',
        montant_mensuel_usd: plage(50, 90, 180),
      },
      {
        id: 'taxes_locales',
        poste: 'Taxes et redevances locales (commune, hygiène, environnement, impôt forfaitaire)',
        categorie: 'taxes',
        montant_mensuel_usd: plage(5, 20, 60),
        note: 'Change beaucoup selon la commune et les passages des services. À vérifier à la commune.',
      },
      {
        id: 'eau',
        poste: 'Eau de la REGIDESO ou achetée en bidons',
        categorie: 'autre',
        montant_mensuel_usd: plage(5, 10, 30),
      },
      {
        id: 'transport_communication',
        poste:
          "Transport de l'huile et de la soude, livraison aux revendeuses, crédit de téléphone",
        categorie: 'transport',
        montant_mensuel_usd: plage(10, 40, 120),
      },
      {
        id: 'protection_entretien',
        poste: 'Gants à renouveler, réparation des moules et du foyer',
        categorie: 'entretien',
        montant_mensuel_usd: plage(5, 10, 30),
      },
    ],
    couts_variables_unitaires: [
      {
        id: 'bidon_huile_20l',
        poste: 'Huile de palme ou de palmiste',
        unite: 'bidon de 20 litres',
        cout_unitaire_usd: plage(18, 26, 40),
        note: "Le prix change beaucoup avec la récolte, la route depuis les provinces productrices (Kwilu, Kongo-Central, Équateur) et le taux du dollar. Au fût, chez un grossiste, l'huile coûte moins cher.",
      },
      {
        id: 'sac_soude_25kg',
        poste: 'Soude caustique (paillettes ou perles)',
        unite: 'sac de 25 kg',
        cout_unitaire_usd: plage(25, 40, 60),
        note: "Produit importé : le prix suit le taux du dollar, et la soude peut manquer. Vérifier qu'elle est pure : sac fermé, marque connue.",
      },
      {
        id: 'additifs_par_morceau',
        poste: 'Silicate, sel, colorant et parfum',
        unite: 'morceau',
        cout_unitaire_usd: plage(0.005, 0.015, 0.04),
      },
      {
        id: 'cuisson_par_morceau',
        poste: 'Bois ou charbon pour la cuisson',
        unite: 'morceau',
        cout_unitaire_usd: plage(0.003, 0.01, 0.02),
      },
      {
        id: 'emballage_par_morceau',
        poste: 'Papier, sachet ou étiquette',
        unite: 'morceau',
        cout_unitaire_usd: plage(0, 0.005, 0.02),
        note: 'Souvent rien : beaucoup de savons artisanaux se vendent sans emballage.',
      },
    ],
    prix_de_vente: [
      {
        id: 'prix_morceau',
        produit: 'Morceau de savon de ménage (environ 300 g), prix aux revendeuses',
        unite: 'morceau',
        prix_vente_usd: plage(0.2, 0.5, 1.2),
        part_des_ventes: 1,
        note: "Le prix se dit en francs : morceaux de 1 000 ou 1 500 FC. Le poids du morceau change beaucoup d'un savonnier à l'autre : toujours noter le poids avec le prix.",
      },
    ],
    volumes_typiques: [
      {
        id: 'morceaux_par_semaine',
        libelle: 'Morceaux de savon vendus par semaine',
        unite: 'morceaux par semaine',
        par_profil: {
          micro: plage(300, 900, 2000),
          petite: plage(2000, 4000, 8000),
          pme: plage(8000, 20000, 60000),
        },
      },
      {
        id: 'morceaux_par_bidon',
        libelle: "Morceaux d'environ 300 g faits avec un bidon d'huile de 20 litres",
        unite: 'morceaux par bidon',
        par_profil: {
          micro: plage(70, 90, 110),
          petite: plage(70, 90, 110),
          pme: plage(70, 90, 110),
        },
        note: "Environ 18 kg d'huile donnent de 25 à 30 kg de savon de ménage, avec l'eau et les additifs. Change avec la recette et le poids du morceau.",
      },
      {
        id: 'kg_soude_par_bidon',
        libelle: "Soude caustique utilisée pour un bidon d'huile de 20 litres",
        unite: 'kg par bidon',
        par_profil: {
          micro: plage(2.2, 2.6, 3.2),
          petite: plage(2.2, 2.6, 3.2),
          pme: plage(2.2, 2.6, 3.2),
        },
        note: "Dépend de l'huile : le palmiste demande un peu plus de soude que la palme. Trop de soude donne un savon qui brûle les mains.",
      },
      {
        id: 'bidons_par_cuisson',
        libelle: "Bidons d'huile mis dans une cuisson",
        unite: 'bidons par cuisson',
        par_profil: {
          micro: plage(2, 5, 10),
          petite: plage(8, 15, 25),
          pme: plage(20, 50, 100),
        },
        note: "Limité par la taille de la marmite : environ 5 bidons d'huile pour une marmite de 200 litres.",
      },
      {
        id: 'cuissons_max_mois',
        libelle: 'Cuissons possibles en un mois avec le matériel',
        unite: 'cuissons par mois',
        par_profil: {
          micro: plage(8, 12, 20),
          petite: plage(12, 20, 30),
          pme: plage(20, 26, 30),
        },
        note: 'Une cuisson prend souvent toute une journée, avec le refroidissement et le nettoyage.',
      },
      {
        id: 'nb_moules',
        libelle: 'Moules à savon utilisés',
        unite: 'moules',
        par_profil: {
          micro: plage(8, 15, 30),
          petite: plage(30, 60, 120),
          pme: plage(100, 250, 600),
        },
      },
      {
        id: 'morceaux_par_moule',
        libelle: 'Morceaux que donne un moule rempli',
        unite: 'morceaux par moule',
        par_profil: {
          micro: plage(20, 30, 50),
          petite: plage(20, 30, 50),
          pme: plage(20, 40, 80),
        },
      },
      {
        id: 'remplissages_moule_mois',
        libelle: "Nombre de fois qu'un moule est rempli en un mois",
        unite: 'remplissages par mois',
        par_profil: {
          micro: plage(6, 10, 15),
          petite: plage(6, 10, 15),
          pme: plage(8, 12, 20),
        },
        note: "Le savon doit prendre de 1 à 3 jours dans le moule avant d'être démoulé et coupé.",
      },
    ],
    jours_activite_par_mois: plage(20, 24, 26),
    saisonnalite: {
      coefficients_mensuels: [1, 0.95, 1, 1, 1, 0.95, 0.95, 1, 1.1, 1, 1, 1.05],
      commentaire:
        "Le savon de ménage se vend toute l'année. Les ventes montent un peu en septembre, à la rentrée des classes (uniformes à laver), et en décembre, avec les fêtes. Elles baissent un peu quand l'argent manque, en début d'année. Le prix de l'huile suit aussi la saison des récoltes.",
    },
    delai_demarrage_mois: plage(0.25, 0.5, 2),
    tresorerie_demarrage_mois: plage(0.25, 0.5, 1),
    notes: [
      contrat.NOTE_VALEURS_TYPIQUES,
      contrat.NOTE_VOLUMES_TYPIQUES,
      "Le calcul raisonne par cuisson : les ventes de la semaine donnent les bidons d'huile, puis les cuissons, comparées à ce que permettent la marmite et les moules.",
      "Le savon se vend vite, en une à deux semaines : au départ, l'argent d'un demi-mois d'achats suffit en général.",
    ],
  },

  regles_coherence: [
    {
      id: 'r_capacite_moules',
      description: 'Les moules ne permettent pas de faire autant de morceaux en un mois.',
      alerte_si: 'morceaux_par_mois > capacite_moules_mois',
      niveau: 'a_verifier',
      message: fr(
        'Pour tes ventes, il faut en moyenne {{morceaux_par_mois|nombre}} morceaux par mois. Nombre de moules : {{nb_moules|nombre}}. Il en sort environ {{capacite_moules_mois|nombre}} morceaux par mois. Te faut-il plus de moules ?',
      ),
      questions_concernees: ['q_morceaux_semaine', 'q_moules'],
    },
    {
      id: 'r_trop_de_cuissons',
      description: 'Il faut plus de cuissons par mois que la marmite ne le permet.',
      alerte_si: 'cuissons_mois > cuissons_max_mois',
      niveau: 'a_verifier',
      message: fr(
        'Pour cette quantité, il faut en moyenne {{cuissons_mois|nombre}} cuissons par mois. Une marmite en permet environ {{cuissons_max_mois|nombre}}. On vérifie ensemble ?',
      ),
      questions_concernees: ['q_morceaux_semaine', 'q_marmite'],
    },
    {
      id: 'r_vente_a_perte',
      description: "Le morceau se vend au prix qu'il coûte, ou moins cher.",
      alerte_si: 'prix_morceau <= cout_par_morceau_usd',
      niveau: 'a_verifier',
      message: fr(
        "Faire un morceau te coûte environ {{cout_par_morceau_usd|usd_cdf}}, et tu le vends {{prix_morceau|usd_cdf}}. Il ne te reste rien. On regarde ton prix ou celui de l'huile ?",
      ),
      questions_concernees: ['q_prix_morceau', 'q_huile'],
    },
    {
      id: 'r_marge_faible',
      description: "Il reste moins d'un cinquième du prix sur chaque morceau.",
      alerte_si:
        'prix_morceau > cout_par_morceau_usd et marge_par_morceau_usd < 0.2 * prix_morceau',
      niveau: 'conseil',
      message: fr(
        "Sur chaque morceau, il te reste seulement {{marge_par_morceau_usd|usd_cdf}}. Si l'huile augmente un peu, tu perds de l'argent. Veux-tu revoir ton prix ou le poids du morceau ?",
      ),
      questions_concernees: ['q_prix_morceau', 'q_huile'],
    },
    {
      id: 'r_prix_inhabituel',
      description: 'Le prix du morceau est très loin des prix observés.',
      alerte_si: 'prix_morceau < 0.1 ou prix_morceau > 1.5',
      niveau: 'a_verifier',
      message: fr(
        "Tu as dit {{prix_morceau|usd_cdf}} pour un morceau. C'est très différent des prix habituels. Est-ce bien le prix d'un seul morceau ?",
      ),
      questions_concernees: ['q_prix_morceau'],
    },
    {
      id: 'r_huile_inhabituelle',
      description: "Le prix du bidon d'huile est très loin des prix observés.",
      alerte_si: 'bidon_huile_20l < 12 ou bidon_huile_20l > 45',
      niveau: 'conseil',
      message: fr(
        "Un bidon d'huile à {{bidon_huile_20l|usd_cdf}}, c'est loin du prix habituel. Est-ce bien un bidon de 20 litres ?",
      ),
      questions_concernees: ['q_huile'],
    },
    {
      id: 'r_sans_protection',
      description: 'Aucune protection pour manipuler la soude caustique.',
      alerte_si: 'a_protection_soude == faux',
      niveau: 'a_verifier',
      message: fr(
        'La soude peut brûler gravement la peau et les yeux. Des gants, des lunettes et des bottes coûtent peu. Peux-tu les prévoir avant de toucher à la soude ?',
      ),
      questions_concernees: ['q_protection'],
    },
    {
      ...contrat.PERTE_MENSUELLE,
      message: fr(
        "Avec ces chiffres, le mois se termine à environ {{benefice_mensuel_usd|usd_cdf}} : tu perds de l'argent. Souvent, cela vient du prix ou de la quantité vendue. On regarde encore ?",
      ),
      questions_concernees: ['q_prix_morceau', 'q_morceaux_semaine', 'q_employes', 'q_loyer'],
    },
    {
      id: 'r_salaires_lourds',
      description:
        'Les salaires prennent plus du tiers des ventes, alors que la matière première pèse déjà lourd dans ce métier.',
      alerte_si: 'masse_salariale_usd > 0.35 * ca_mensuel_usd',
      niveau: 'a_verifier',
      message: fr(
        "Les salaires dépassent le tiers de l'argent des ventes, et l'huile coûte déjà cher. Peux-tu commencer avec moins de monde ?",
      ),
      questions_concernees: ['q_employes', 'q_salaire', 'q_morceaux_semaine'],
    },
    {
      id: 'r_debutant_gros_projet',
      description: 'Aucune expérience du métier et un projet plus grand que le profil micro.',
      alerte_si: "experience_metier == 'jamais' et morceaux_par_semaine > 2000",
      niveau: 'conseil',
      message: fr(
        "Tu débutes dans le savon. Fais d'abord des essais avec un savonnier qui connaît la soude, ou commence plus petit. Cela rassurera aussi le prêteur.",
      ),
      questions_concernees: ['q_experience', 'q_morceaux_semaine'],
    },
    contrat.APPORT_FAIBLE,
    contrat.REMBOURSEMENT_LOURD,
  ],

  risques_types: [
    {
      id: 'risque_brulure_soude',
      risque: 'La soude caustique brûle gravement la peau ou les yeux, ou un enfant en avale.',
      probabilite: 'moyenne',
      impact: 'fort',
      parade:
        "Porter des gants, des lunettes et des bottes chaque fois. Toujours verser la soude dans l'eau, jamais l'eau sur la soude. La garder sous clé, dans un récipient bien marqué, loin des enfants. Avoir un bac d'eau propre tout près pour rincer longtemps après un accident.",
    },
    {
      id: 'risque_prix_huile',
      risque:
        "L'huile de palme devient plus chère ou manque : mauvaise récolte, route coupée, dollar qui monte.",
      probabilite: 'forte',
      impact: 'fort',
      parade:
        "Acheter d'avance un stock au fût quand le prix est bas, après la récolte. Connaître plusieurs grossistes. Adapter le prix ou le poids du morceau, et prévenir les revendeuses.",
    },
    {
      id: 'risque_soude_rupture',
      risque:
        'La soude manque sur le marché, devient beaucoup plus chère ou est de mauvaise qualité.',
      probabilite: 'moyenne',
      impact: 'moyen',
      parade:
        "Garder un sac d'avance, fermé et au sec. Acheter chez un vendeur connu. Peser la soude chaque fois pour garder la même recette.",
    },
    {
      id: 'risque_savon_rate',
      risque: 'Le savon est raté : il brûle les mains, reste mou, ne mousse pas ou devient rance.',
      probabilite: 'moyenne',
      impact: 'moyen',
      parade:
        "Toujours peser l'huile et la soude. Garder la même recette, écrite. Essayer chaque cuisson sur un petit morceau avant de vendre. Se former chez un savonnier expérimenté.",
    },
    {
      id: 'risque_concurrence_usine',
      risque: "Le savon d'usine, local ou importé, se vend parfois moins cher en promotion.",
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        "Offrir un morceau plus gros pour le même prix et toujours la même qualité. Livrer directement aux revendeuses. Marquer le savon d'un nom ou d'un tampon que les gens reconnaissent.",
    },
    {
      id: 'risque_credit_revendeuses',
      risque: 'Des revendeuses prennent le savon à crédit et ne paient pas.',
      probabilite: 'moyenne',
      impact: 'moyen',
      parade:
        'Faire crédit quelques jours au plus. Noter chaque livraison dans un cahier. Travailler avec des revendeuses connues. Accepter le paiement par mobile money.',
    },
    {
      id: 'risque_incendie',
      risque: "Un incendie part du foyer, ou l'huile chaude déborde et brûle quelqu'un.",
      probabilite: 'faible',
      impact: 'fort',
      parade:
        "Ne pas remplir la marmite jusqu'au bord. Installer un foyer stable, loin des tôles et du stock. Garder un bac de sable ou un extincteur tout près. Ne jamais jeter d'eau sur de l'huile qui brûle.",
    },
    {
      id: 'risque_humidite',
      risque: "La pluie et l'humidité empêchent le savon de sécher ou abîment le stock.",
      probabilite: 'moyenne',
      impact: 'faible',
      parade:
        'Sécher le savon sur des étagères, sous un toit aéré. Poser le stock en hauteur. Faire moins de cuissons pendant les fortes pluies.',
    },
    {
      id: 'risque_tracasseries',
      risque:
        'Les taxes et les contrôles se multiplient : commune, hygiène, environnement, qualité.',
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        "Tenir les papiers à jour (RCCM, autorisations) et garder les reçus de paiement. Apprendre les normes du savon de ménage. Rejoindre une association d'artisans ou la FEC.",
    },
  ],

  sections_zr: {
    resume: {
      titre: 'Résumé du projet',
      niveaux: [1, 2, 3, 4],
      gabarit: phrases(
        '{{nom_projet}} est une savonnerie artisanale, qui fait du savon de ménage à {{ville}}.',
        contrat.SITUATION,
        contrat.EXPERIENCE,
        "L'objectif est de vendre {{morceaux_par_semaine|nombre}} morceaux de savon par semaine, à {{prix_morceau|usd_cdf}} le morceau.",
        contrat.VENTES_ET_RESTE,
        'Le projet a besoin de {{besoin_total_usd|usd_cdf}} en tout.',
        contrat.APPORT_ET_RESTE,
      ),
      consignes_ia: phrases(
        'Écris 5 à 7 phrases au plus, positives et concrètes.',
        'Commence par ce que fait la savonnerie et où elle se trouve.',
        'Si le récit contient une phrase forte, reprends-la.',
        "N'écris aucun chiffre qui n'est pas dans le texte.",
      ),
    },
    projet: {
      titre: 'Le projet et la personne qui le porte',
      niveaux: [1, 2, 3, 4],
      gabarit: contrat.GABARIT_PROJET,
      consignes_ia: contrat.consignesProjet(
        'le quartier, la raison du projet, la façon dont la recette a été apprise',
      ),
    },
    marche: {
      titre: 'Les clients',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'À {{ville}}, chaque famille achète du savon de ménage toutes les semaines, pour la lessive et la vaisselle.',
        'Clients visés : « {{types_clients|liste}} ».',
        'Vente du savon : « {{format_vente|libelle}} ».',
        "L'objectif est de vendre {{morceaux_par_semaine|nombre}} morceaux par semaine, soit {{morceaux_par_mois|nombre}} par mois en moyenne.",
      ),
      consignes_ia: phrases(
        'Écris 4 à 6 phrases.',
        "Explique d'abord, simplement, pourquoi ces clients achèteront souvent : le savon est un produit de première nécessité, acheté par petites quantités.",
        'Si les revendeuses ou les marchés sont cités, dis leur rôle.',
        "Ne cite aucune statistique nationale qui n'est pas dans le texte.",
      ),
    },
    concurrence: {
      titre: 'La concurrence',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'Autres savonniers dans les environs : « {{nb_concurrents|libelle}} ».',
        "Du savon d'usine, local ou importé, se vend partout.",
        contrat.ATOUTS,
      ),
      consignes_ia: phrases(
        'Écris 3 à 5 phrases.',
        "Présente d'abord les concurrents, honnêtement et sans les rabaisser.",
        "Explique la place du savon artisanal à côté du savon d'usine, avec les atouts du texte : prix, taille du morceau, proximité.",
        "S'il n'y a aucun autre savonnier, dis que c'est une chance, à confirmer sur place.",
        "N'invente ni nom ni prix de concurrent.",
      ),
    },
    commercial: {
      titre: 'La vente du savon',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'Forme de vente : « {{format_vente|libelle}} ».',
        'Un morceau se vend {{prix_morceau|usd_cdf}}.',
        contrat.ACHETEURS,
      ),
      consignes_ia: phrases(
        'Écris 4 à 6 phrases.',
        "Décris concrètement la vente : dépôt chez les revendeuses, tournée des marchés ou vente devant l'atelier, selon le texte et le récit.",
        "Reste prudent là où l'information manque.",
        'Cite la marque ou le tampon du savon seulement si le récit en parle.',
        "N'invente ni lieu ni client.",
      ),
    },
    operations: {
      titre: "La fabrication et l'organisation",
      niveaux: [2, 3, 4],
      gabarit: phrases(
        "Le savon se fait avec de l'huile et de la soude caustique.",
        'Huile choisie : « {{type_huile|libelle}} ».',
        'Le savon cuit dans une marmite, puis il est coulé dans des moules, au nombre de {{nb_moules|nombre}}.',
        'Local : « {{statut_local|libelle}} ».',
        "Un bidon d'huile de 20 litres coûte {{bidon_huile_20l|usd_cdf}} et donne environ {{morceaux_par_bidon|nombre}} morceaux.",
        'Il faut en moyenne {{bidons_huile_mois|nombre}} bidons par mois, et la marmite sert {{cuissons_mois|nombre}} fois.',
        'Un morceau revient à environ {{cout_par_morceau_usd|usd_cdf}}, sans compter les dépenses fixes.',
      ),
      consignes_ia: phrases(
        'Écris 5 à 7 phrases.',
        "Décris le travail dans l'ordre : achat de l'huile et de la soude, dosage sur la balance, cuisson, coulage dans les moules, prise, démoulage, coupe, séchage, vente.",
        "Insiste sur les règles de sécurité à suivre avec la soude : porter des protections, la garder sous clé, avoir de l'eau pour rincer.",
        'Dis que chaque cuisson doit être contrôlée avant la vente.',
        "N'invente ni machine ni fournisseur, et ne dis pas que les protections sont déjà achetées si le récit ne le dit pas.",
      ),
    },
    equipe: {
      titre: "L'équipe",
      niveaux: [2, 3, 4],
      gabarit: contrat.GABARIT_EQUIPE,
      consignes_ia: phrases(
        'Écris 3 à 5 phrases.',
        "Présente d'abord les rôles probables : cuisson, coupe, vente et livraison.",
        'Dis que toute personne qui touche à la soude doit être formée et protégée.',
        'Mets en valeur les emplois créés dans le quartier, quand il y en a.',
        "N'invente aucun nom.",
      ),
    },
    finances: {
      titre: 'Les chiffres',
      niveaux: [1, 2, 3, 4],
      estimations: ['charges_fixes_mensuelles_usd'],
      gabarit: phrases(
        'Les ventes sont estimées à {{ca_mensuel_usd|usd_cdf}} par mois.',
        "L'huile, la soude et les fournitures coûtent {{couts_variables_mensuels_usd|usd_cdf}} par mois.",
        'Les dépenses fixes (eau, taxes, transport, loyer et salaires éventuels) sont de {{charges_fixes_mensuelles_usd|usd_cdf}} par mois.',
        contrat.RESTE_ET_USURE,
      ),
      consignes_ia: contrat.consignesFinances(
        "Dis que le prix de l'huile pèse lourd : s'il monte, il reste moins chaque mois.",
      ),
    },
    risques: {
      titre: 'Les risques et comment y faire face',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        "Les principaux risques d'une savonnerie artisanale sont les brûlures de la soude, la hausse du prix de l'huile, le savon raté et la concurrence du savon d'usine.",
        contrat.REPONSE_A_CHACUN,
      ),
      consignes_ia: phrases(
        'Écris 3 à 5 phrases, sur un ton rassurant mais honnête.',
        "Nomme d'abord trois risques du texte, dont toujours les brûlures de la soude.",
        'Le tableau imprimé juste après donne la réponse à chaque risque : annonce-le, sans le recopier.',
        "N'invente ni risque ni réponse.",
      ),
    },
    besoin_financement: {
      titre: "L'argent demandé et son usage",
      niveaux: [1, 2, 3, 4],
      exemples: ['duree_remboursement_mois', 'mensualite_estimee_usd'],
      gabarit: contrat.gabaritBesoin(
        'Le matériel, les protections et les travaux coûtent {{investissement_total_usd|usd_cdf}}, dont {{cuve_cuisson|usd_cdf}} pour la grande marmite.',
        "L'huile, la soude et les autres frais des premières semaines demandent {{tresorerie_demarrage_usd|usd_cdf}}.",
      ),
      consignes_ia: contrat.consignesBesoin(
        "Cite le matériel acheté et son prix quand le texte ou le récit les donne ; n'invente aucun prix.",
        'Montre que les protections contre la soude font partie des achats.',
      ),
    },
  },

  pieces_justificatives: [
    contrat.PIECE_IDENTITE,
    {
      id: 'photo_atelier',
      document: "Photos de l'atelier ou du terrain prévu, avec le coin où la soude est rangée",
      type: 'photo',
      niveau_requis: 1,
      obligatoire: false,
    },
    {
      id: 'photo_produits',
      document: 'Photos de morceaux de savon déjà faits, avec leur poids',
      type: 'photo',
      niveau_requis: 2,
      obligatoire: false,
      note: 'Seulement si du savon se fait déjà, même en petite quantité.',
    },
    {
      id: 'proforma_materiel',
      document: 'Factures pro forma de la marmite, des moules, de la balance et des protections',
      type: 'document',
      niveau_requis: 2,
      obligatoire: true,
      ou_l_obtenir:
        'Les vendeurs de matériel, le chaudronnier ou le menuisier qui fait les moules (devis signé)',
    },
    contrat.CONTRAT_BAIL,
    {
      ...contrat.CAHIER_VENTES,
      document:
        'Cahier des ventes et des crédits aux revendeuses, ou relevé mobile money des 3 derniers mois',
    },
    contrat.RCCM,
    contrat.ID_NAT,
    contrat.NIF,
    {
      id: 'controle_qualite',
      document: 'Analyse ou certificat de conformité du savon (contrôle de qualité)',
      type: 'document',
      niveau_requis: 3,
      obligatoire: false,
      ou_l_obtenir: "L'Office congolais de contrôle (OCC), à confirmer",
      note: "L'obligation est à confirmer pour un savon artisanal vendu sur place. Ce papier est souvent demandé pour vendre aux supermarchés ou aux institutions.",
    },
    {
      id: 'autorisation_environnement',
      document:
        'Autorisation de la commune ou avis environnemental pour une activité qui utilise la soude caustique',
      type: 'document',
      niveau_requis: 3,
      obligatoire: false,
      ou_l_obtenir: "La maison communale (services de l'environnement et de l'hygiène)",
      note: "L'obligation et le nom exact du papier sont à confirmer dans chaque commune.",
    },
  ],

  sources_et_validation: {
    statut: 'estimation_a_valider_terrain',
    ville_reference: 'Kinshasa',
    autres_villes_pertinentes: [
      {
        ville: 'Lubumbashi',
        remarque:
          "L'huile de palme est plus rare : elle vient souvent de loin ou de l'étranger, et les prix de l'huile et du savon ne sont pas ceux de Kinshasa. La soude s'achète par la Zambie.",
      },
      {
        ville: 'Goma',
        remarque:
          "L'huile vient surtout du nord de la province ou d'Ouganda. Les savons importés d'Ouganda et du Kenya font une forte concurrence.",
      },
      {
        ville: 'Kisangani',
        remarque:
          "Les zones de production d'huile de palme sont proches : l'huile est moins chère et les savonneries artisanales sont nombreuses.",
      },
    ],
    date_estimation: '2026-10-15',
    points_a_valider: [
      "Prix du bidon de 20 litres d'huile de palme et de palmiste chez les grossistes, selon la saison et dans les autres villes",
      'Prix et disponibilité du sac de soude de 25 kg, et soude réellement utilisée par bidon',
      'Nombre de morceaux par bidon et poids réel des morceaux vendus',
      'Prix de vente aux revendeuses et au détail, avec le poids des morceaux',
      "Taille habituelle de la marmite, cuissons par semaine et nombre de moules d'une petite savonnerie",
      'Normes et contrôles exigés pour un savon de ménage artisanal',
      "Salaire habituel d'un aide et taxes locales réellement payées",
    ],
    sources: [contrat.ESTIMATION_REDACTION],
    validation: { valide_par: null, date: null, commentaire: null },
  },
};
