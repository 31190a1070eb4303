/*
 * Holds one business template as a single data object: the interview, the formulas, the default
 * figures, the coherence alerts, the risks, the text sections and the documents for reselling
 * beauty products. Answers land in named variables, the formulas combine them with the typical
 * costs, and the alerts and text templates read both. The sections are tied together only by names
 * written inside strings, so a renamed variable must be carried through formulas, conditions,
 * placeholders and ids. Wording and calculations not specific to this trade come from the two
 * shared modules.
 */
import * as contrat from './commun/contrat';
import * as questions from './commun/questions';
import { fr, phrases, plage, type Modele } from './schema';

/**
 * The location answer lieu_vente steers most of the cost formulas by exact string comparison. A
 * stall adds its rent, night storage and stall equipment; a shop adds rent, electricity and
 * fittings; an itinerant seller adds the equipment but no rent. Selling at home matches none of
 * these tests, so with the middle figures it carries only 30 of small equipment and 8 + 20 + 8 =
 * 36 of monthly costs before wages. A new location value would silently behave like home until
 * each formula that tests lieu_vente handles it.
 */
export const venteCosmetiques: Modele = {
  $schema: './schema.json',
  version_schema: '1.1',
  version_modele: '0.1.2',
  id: 'vente_cosmetiques',
  nom: fr('Vente de produits cosmétiques'),
  secteur: 'commerce',
  description_simple: fr(
    'Tu achètes des laits, des savons, des crèmes, des mèches et des perruques chez le grossiste. Tu les revends un peu plus cher, au marché, en boutique ou sur WhatsApp.',
  ),
  pictogramme: 'creme',
  mots_cles: [
    'cosmétiques',
    'produits de beauté',
    'lait de beauté',
    'savon',
    'crème',
    'mèches',
    'perruques',
    'parfum',
    'maquillage',
    'étal',
  ],

  profils_taille: [
    {
      code: 'micro',
      libelle: 'Petit étal ou vente à la maison',
      effectif: plage(1, 1, 2),
      investissement_usd: plage(150, 550, 2000),
      description:
        "Un étal au marché ou une table devant la parcelle. La marchandise s'achète chez les grossistes de la ville. Parfois, une partie se vend sur WhatsApp.",
    },
    {
      code: 'petite',
      libelle: 'Petite boutique de cosmétiques',
      effectif: plage(1, 2, 4),
      investissement_usd: plage(2000, 5000, 12000),
      description:
        'Une boutique avec une vitrine, un grand choix de produits et de mèches, et des clients fidèles. Une partie se vend en ligne, avec livraison.',
    },
    {
      code: 'pme',
      libelle: 'Dépôt ou grossiste de cosmétiques',
      effectif: plage(4, 8, 20),
      investissement_usd: plage(12000, 40000, 150000),
      description:
        'Le dépôt achète en grande quantité ou importe. Il vend aux revendeuses et aux salons de coiffure, dans plusieurs points de vente.',
    },
  ],

  devise: {
    ...contrat.DOLLARS_ET_FRANCS,
    arrondi_cdf: 50,
    note: 'Les petits articles (savons, laits) se vendent en francs, alors que les mèches et les perruques ont souvent leur prix en dollars : la saisie laisse donc le choix.',
  },

  entretien: [
    questions.nomProjet({
      texte: fr("Comment s'appelle ton commerce de produits de beauté ?"),
      aide: fr("Il n'a pas encore de nom ? Dis celui que tu aimerais lui donner."),
    }),
    questions.HISTOIRE,
    questions.experience({
      texte: fr('Depuis combien de temps vends-tu des produits de beauté ?'),
    }),
    questions.stade({
      texte: fr('Où en est ton commerce ?'),
      a_creer: fr('Je vais le créer'),
      existe: fr('Il tourne déjà'),
      agrandir: fr("Il tourne et je veux l'agrandir"),
    }),
    {
      id: 'q_ventes_jour',
      niveau: 1,
      bloc: 'vente',
      texte: fr("Pour combien d'argent vas-tu vendre par jour, à peu près ?"),
      aide: fr(
        "Compte tout ce que les clients paient un jour ordinaire. Pour un petit étal, c'est souvent environ 35 dollars.",
      ),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 1,
      max: 20000,
      valeur_defaut: 35,
      variable: 'ventes_jour',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_revente',
      niveau: 1,
      bloc: 'vente',
      texte: fr('Un article acheté 10, tu le revends combien ?'),
      aide: fr(
        'Exemple : un lait acheté 10 000 FC et revendu 13 000 FC, cela fait 13. Pense aux articles qui partent le plus.',
      ),
      type: 'nombre',
      unite: 'pour 10 achetés',
      min: 5,
      max: 40,
      valeur_defaut: 13,
      variable: 'prix_revente_pour_10',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_stock',
      niveau: 1,
      bloc: 'argent_depart',
      texte: fr(
        "Pour commencer, il faut souvent environ {{defaut}} de marchandise. C'est ton montant ?",
      ),
      aide: fr(
        "C'est l'argent pour acheter la première marchandise chez le grossiste. Compte aussi celle que tu as déjà.",
      ),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 20,
      max: 100000,
      valeur_defaut: 400,
      variable: 'stock_initial',
      condition: null,
      obligatoire: true,
    },
    questions.APPORT,
    {
      id: 'q_produits',
      niveau: 2,
      bloc: 'vente',
      texte: fr('Quels produits vas-tu vendre ?'),
      aide: fr('Tu peux choisir plusieurs réponses.'),
      type: 'choix_multiple',
      options: [
        {
          valeur: 'laits_cremes',
          libelle: fr('Laits et crèmes pour le corps'),
          pictogramme: 'creme',
        },
        { valeur: 'savons', libelle: fr('Savons'), pictogramme: 'savon' },
        { valeur: 'meches', libelle: fr('Mèches et perruques'), pictogramme: 'perruque' },
        { valeur: 'parfums', libelle: fr('Parfums et déodorants'), pictogramme: 'parfum' },
        { valeur: 'maquillage', libelle: fr('Maquillage et vernis'), pictogramme: 'maquillage' },
        {
          valeur: 'cheveux',
          libelle: fr('Produits pour les cheveux (huiles, défrisants)'),
          pictogramme: 'soins',
        },
        { valeur: 'hommes', libelle: fr('Produits pour hommes'), pictogramme: 'homme' },
      ],
      unite: null,
      valeur_defaut: ['laits_cremes', 'savons', 'meches'],
      variable: 'produits_vendus',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_lieu_vente',
      niveau: 2,
      bloc: 'fonctionnement',
      texte: fr('Où vas-tu vendre ?'),
      type: 'choix_unique',
      options: [
        { valeur: 'etal', libelle: fr('Sur un étal au marché'), pictogramme: 'marche' },
        { valeur: 'boutique', libelle: fr('Dans une petite boutique'), pictogramme: 'boutique' },
        { valeur: 'maison', libelle: fr('Chez moi'), pictogramme: 'maison' },
        {
          valeur: 'ambulant',
          libelle: fr('Je me déplace avec la marchandise'),
          pictogramme: 'vendeuse_ambulante',
        },
        {
          valeur: 'en_ligne',
          libelle: fr('Seulement sur WhatsApp ou Facebook'),
          pictogramme: 'telephone',
        },
      ],
      unite: null,
      valeur_defaut: 'etal',
      variable: 'lieu_vente',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_loyer_place',
      niveau: 2,
      bloc: 'argent_mois',
      texte: fr(
        "La place ou la boutique coûte souvent environ {{defaut}} par mois. C'est ça pour toi ?",
      ),
      aide: fr('Compte seulement ce que tu paies chaque mois, pas la garantie.'),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 0,
      max: 3000,
      valeur_defaut: 25,
      variable: 'loyer_place',
      condition: "lieu_vente == 'etal' ou lieu_vente == 'boutique'",
      obligatoire: true,
    },
    {
      id: 'q_en_ligne',
      niveau: 2,
      bloc: 'vente',
      texte: fr('Vas-tu aussi vendre sur WhatsApp ou Facebook ?'),
      aide: fr('Par exemple, tu mets les photos des produits dans ton statut, et une moto livre.'),
      type: 'oui_non',
      unite: null,
      valeur_defaut: false,
      variable: 'vend_en_ligne',
      condition: "lieu_vente != 'en_ligne'",
      obligatoire: true,
    },
    {
      id: 'q_lieu_achat',
      niveau: 2,
      bloc: 'fonctionnement',
      texte: fr('Où vas-tu acheter ta marchandise ?'),
      type: 'choix_unique',
      options: [
        {
          valeur: 'grossiste',
          libelle: fr('Chez les grossistes de la ville'),
          pictogramme: 'entrepot',
        },
        { valeur: 'marche', libelle: fr('Au grand marché'), pictogramme: 'marche' },
        {
          valeur: 'voyage',
          libelle: fr('En voyage (Kampala, Lagos, Dubaï ou ailleurs)'),
          pictogramme: 'avion',
        },
        { valeur: 'fournisseur', libelle: fr('Un fournisseur me livre'), pictogramme: 'camion' },
      ],
      unite: null,
      valeur_defaut: 'grossiste',
      variable: 'lieu_achat',
      condition: null,
      obligatoire: true,
    },
    questions.clients({
      texte: fr('Qui va acheter tes produits ?'),
      options: [
        { valeur: 'femmes_quartier', libelle: fr('Femmes du quartier'), pictogramme: 'femme' },
        { valeur: 'marche', libelle: fr('Clients du marché'), pictogramme: 'marche' },
        { valeur: 'etudiantes', libelle: fr('Élèves et étudiantes'), pictogramme: 'ecole' },
        {
          valeur: 'salons',
          libelle: fr('Salons de coiffure et esthéticiennes'),
          pictogramme: 'ciseaux',
        },
        { valeur: 'revendeuses', libelle: fr('Revendeuses'), pictogramme: 'vendeuse_ambulante' },
        { valeur: 'en_ligne', libelle: fr('Clients sur WhatsApp'), pictogramme: 'telephone' },
        { valeur: 'hommes', libelle: fr('Hommes (parfums et savons)'), pictogramme: 'homme' },
      ],
      valeur_defaut: ['femmes_quartier', 'marche'],
    }),
    questions.concurrents({
      texte: fr("Combien d'autres vendeurs de produits de beauté y a-t-il près de toi ?"),
    }),
    questions.atouts({
      texte: fr("Pourquoi les gens vont-ils acheter chez toi plutôt qu'ailleurs ?"),
      options: [
        {
          valeur: 'originaux',
          libelle: fr('Produits originaux (pas de faux)'),
          pictogramme: 'etoile',
        },
        { valeur: 'prix', libelle: fr('Moins cher'), pictogramme: 'etiquette_prix' },
        { valeur: 'choix', libelle: fr('Beaucoup de choix'), pictogramme: 'stock_plein' },
        { valeur: 'conseil', libelle: fr('Bons conseils'), pictogramme: 'conseil' },
        { valeur: 'livraison', libelle: fr('Livraison'), pictogramme: 'livraison' },
        { valeur: 'proche', libelle: fr('Plus près des gens'), pictogramme: 'position' },
        { valeur: 'accueil', libelle: fr('Bon accueil'), pictogramme: 'coeur' },
      ],
    }),
    questions.employes({
      texte: fr('Combien de personnes vas-tu payer pour travailler avec toi ?'),
      aide: fr('Ne te compte pas. Compte par exemple une vendeuse payée au mois.'),
      valeur_defaut: 0,
    }),
    questions.salaire({ max: 2000, valeur_defaut: 60 }),
    {
      id: 'q_credit',
      niveau: 2,
      bloc: 'vente',
      texte: fr('Vas-tu parfois vendre à crédit ?'),
      aide: fr(
        "Par exemple, une cliente prend le lait de beauté aujourd'hui et paie à la fin du mois.",
      ),
      type: 'oui_non',
      unite: null,
      valeur_defaut: false,
      variable: 'vend_a_credit',
      condition: null,
      obligatoire: true,
    },
    questions.dureeRemboursement(),
    questions.RCCM,
    {
      id: 'q_photo_etal',
      niveau: 3,
      bloc: 'documents',
      texte: fr('Prends une photo de ton étal ou de ta marchandise.'),
      type: 'photo',
      unite: null,
      valeur_defaut: null,
      variable: 'photo_etal',
      condition: null,
      obligatoire: false,
    },
  ],

  variables_calculees: [
    {
      id: 'profil_taille',
      libelle: "Taille du commerce, selon les ventes d'une journée",
      formule: "si(ventes_jour <= 80, 'micro', si(ventes_jour <= 400, 'petite', 'pme'))",
      unite: 'code : micro, petite ou pme',
    },
    {
      id: 'utilise_en_ligne',
      libelle: 'Vend sur WhatsApp ou Facebook, seulement là ou en plus',
      formule: "(vend_en_ligne ou lieu_vente == 'en_ligne')",
      unite: 'oui ou non',
    },
    {
      id: 'gain_pour_10',
      libelle: "Ce qui reste sur un article acheté 10, dans la monnaie de l'achat",
      formule: 'prix_revente_pour_10 - 10',
      unite: 'pour 10 achetés',
    },
    {
      id: 'part_achat_dans_prix',
      libelle: 'Part du prix de vente qui sert à racheter la marchandise',
      formule: 'si(prix_revente_pour_10 > 0, 10 / prix_revente_pour_10, 1)',
      unite: 'fraction de 0 à 1',
    },
    {
      id: 'taux_marge',
      libelle: 'Part du prix de vente qui reste une fois la marchandise payée',
      formule: '1 - part_achat_dans_prix',
      unite: 'fraction de 0 à 1',
    },
    {
      id: 'achats_jour_usd',
      libelle: 'Marchandise à racheter pour une journée de ventes',
      formule: 'ventes_jour * part_achat_dans_prix',
      unite: 'USD par jour',
    },
    {
      id: 'jours_de_stock',
      libelle: 'Jours de ventes que couvre la marchandise de départ',
      formule: 'si(achats_jour_usd > 0, stock_initial / achats_jour_usd, 0)',
      unite: 'jours',
    },
    {
      id: 'clientes_par_jour',
      libelle: 'Nombre approximatif de clients par jour',
      formule: 'si(panier_moyen > 0, ventes_jour / panier_moyen, 0)',
      unite: 'clients par jour',
    },
    {
      id: 'ca_mensuel_usd',
      libelle: 'Ventes du mois',
      formule: 'ventes_jour * jours_activite_par_mois',
      unite: 'USD par mois',
    },
    {
      id: 'marge_mensuelle_usd',
      libelle: 'Ce qui reste des ventes du mois une fois la marchandise rachetée',
      formule: 'ca_mensuel_usd * taux_marge',
      unite: 'USD par mois',
    },
    {
      id: 'couts_variables_mensuels_usd',
      libelle: 'Marchandise rachetée, sachets et pertes du mois',
      formule:
        'ca_mensuel_usd * (part_achat_dans_prix + sachets_par_usd_vendu + pertes_par_usd_vendu)',
      unite: 'USD par mois',
    },
    contrat.MASSE_SALARIALE,
    {
      id: 'charges_fixes_mensuelles_usd',
      libelle: 'Place, taxes, transport, téléphone, salaires et autres dépenses fixes du mois',
      formule:
        "si(lieu_vente == 'etal' ou lieu_vente == 'boutique', loyer_place, 0) + si(lieu_vente == 'etal', depot_gardiennage, 0) + si(lieu_vente == 'boutique', electricite_boutique, 0) + si(utilise_en_ligne, internet_livraisons, 0) + taxes_locales + transport_achats + communication + masse_salariale_usd",
      unite: 'USD par mois',
    },
    contrat.BENEFICE_MENSUEL,
    {
      id: 'investissement_total_usd',
      libelle: 'Matériel et aménagement pour démarrer, sans la marchandise',
      formule:
        "si(lieu_vente == 'etal' ou lieu_vente == 'ambulant', materiel_etal, 0) + si(lieu_vente == 'boutique', amenagement_boutique, 0) + si(utilise_en_ligne, telephone, 0) + petit_materiel",
      unite: 'USD',
    },
    {
      id: 'usure_materiel_mensuelle_usd',
      libelle: 'Argent à mettre de côté chaque mois pour remplacer le matériel',
      formule:
        "(si(lieu_vente == 'etal' ou lieu_vente == 'ambulant', materiel_etal / 2, 0) + si(lieu_vente == 'boutique', amenagement_boutique / 5, 0) + si(utilise_en_ligne, telephone / 2, 0) + petit_materiel / 2) / 12",
      unite: 'USD par mois',
    },
    {
      id: 'argent_chez_clientes_usd',
      libelle: 'Argent des ventes à crédit pas encore payées, à avancer au départ',
      formule: 'si(vend_a_credit, ventes_jour * jours_ventes_a_credit, 0)',
      unite: 'USD',
    },
    {
      id: 'tresorerie_demarrage_usd',
      libelle: 'Argent gardé au départ pour les dépenses fixes des premières semaines',
      formule: 'charges_fixes_mensuelles_usd * tresorerie_demarrage_mois',
      unite: 'USD',
    },
    {
      id: 'besoin_total_usd',
      libelle:
        'Argent nécessaire en tout : matériel, marchandise, argent de départ et crédit aux clients',
      formule:
        'investissement_total_usd + stock_initial + tresorerie_demarrage_usd + argent_chez_clientes_usd',
      unite: 'USD',
    },
    ...contrat.CALCULS_DU_CREDIT,
  ],

  hypotheses_financieres: {
    ville_reference: 'Kinshasa',
    investissements: [
      {
        id: 'stock_initial',
        poste: 'Marchandise de départ : laits, savons, crèmes, mèches et autres produits',
        prix_unitaire_usd: plage(100, 400, 3000),
        quantite_typique: 1,
        duree_amortissement_ans: 0,
        obligatoire: true,
        note: "Ce n'est pas du matériel : la marchandise se vend et se rachète. Elle compte à part dans le besoin total, et pas dans l'usure. Elle couvre environ 2 à 3 semaines de ventes.",
      },
      {
        id: 'materiel_etal',
        poste: 'Table, parasol, bâche, présentoirs et têtes pour les perruques',
        prix_unitaire_usd: plage(30, 80, 250),
        quantite_typique: 1,
        duree_amortissement_ans: 2,
        obligatoire: true,
        occasion_possible: true,
      },
      {
        id: 'amenagement_boutique',
        poste: 'Étagères, vitrine, peinture et éclairage de la boutique',
        prix_unitaire_usd: plage(150, 400, 2000),
        quantite_typique: 1,
        duree_amortissement_ans: 5,
        obligatoire: false,
        note: 'Seulement pour une boutique. Prévoir aussi la garantie du loyer.',
      },
      {
        id: 'telephone',
        poste: 'Téléphone qui fait de bonnes photos, pour vendre sur WhatsApp',
        prix_unitaire_usd: plage(60, 120, 350),
        quantite_typique: 1,
        duree_amortissement_ans: 2,
        obligatoire: false,
        occasion_possible: true,
      },
      {
        id: 'petit_materiel',
        poste:
          'Petit matériel : miroir, sacs, cahier, calculatrice, glacière ou carton pour garder les produits au frais',
        prix_unitaire_usd: plage(10, 30, 100),
        quantite_typique: 1,
        duree_amortissement_ans: 2,
        obligatoire: true,
      },
    ],
    charges_fixes_mensuelles: [
      {
        id: 'loyer_place',
        poste: 'Loyer de la place au marché ou de la boutique',
        categorie: 'loyer',
        montant_mensuel_usd: plage(10, 25, 300),
        note: 'Une place au marché coûte souvent de 10 à 40 dollars. Une petite boutique sur une avenue animée coûte de 50 à 300 dollars, avec une garantie.',
      },
      {
        id: 'depot_gardiennage',
        poste: 'Dépôt de la marchandise pour la nuit et gardien du marché',
        categorie: 'autre',
        montant_mensuel_usd: plage(3, 8, 25),
      },
      {
        id: 'electricite_boutique',
        poste: 'Courant de la boutique (éclairage)',
        categorie: 'energie',
        montant_mensuel_usd: plage(5, 15, 40),
      },
      {
        id: 'internet_livraisons',
        poste: 'Forfait internet et livraisons par moto pour les ventes en ligne',
        categorie: 'communication',
        montant_mensuel_usd: plage(10, 25, 80),
        note: 'Le client paie souvent la livraison. Ici, on compte la part qui reste au vendeur.',
      },
      {
        id: 'taxes_locales',
        poste: 'Taxes du marché et de la commune (ticket du jour, patente et autres)',
        categorie: 'taxes',
        montant_mensuel_usd: plage(3, 8, 40),
        note: 'Change beaucoup selon le marché et la commune. À vérifier sur place.',
      },
      {
        id: 'transport_achats',
        poste: 'Transport pour aller chez le grossiste',
        categorie: 'transport',
        montant_mensuel_usd: plage(5, 20, 80),
      },
      {
        id: 'communication',
        poste: 'Crédit de téléphone pour les clients et les fournisseurs',
        categorie: 'communication',
        montant_mensuel_usd: plage(3, 8, 25),
      },
      {
        id: 'salaire_employe',
        poste: "Salaire d'une vendeuse, par personne",
        categorie: 'salaires',
        montant_mensuel_usd: plage(30, 60, 150),
      },
    ],
    couts_variables_unitaires: [
      {
        id: 'sachets_par_usd_vendu',
        poste: 'Sachets et emballages',
        unite: 'USD vendu',
        cout_unitaire_usd: plage(0, 0.01, 0.03),
      },
      {
        id: 'pertes_par_usd_vendu',
        poste: 'Pertes : produits périmés, abîmés par la chaleur ou volés',
        unite: 'USD vendu',
        cout_unitaire_usd: plage(0, 0.02, 0.06),
        note: "Les laits et les crèmes supportent mal le soleil et la chaleur de l'étal.",
      },
    ],
    prix_de_vente: [
      {
        id: 'panier_moyen',
        produit: "Ce qu'achète un client en moyenne : un lait, un savon, une mèche",
        unite: 'client',
        prix_vente_usd: plage(0.5, 3, 20),
        part_des_ventes: 1,
        note: 'Le prix des petits articles se dit en francs, celui des mèches et des perruques en dollars. Sert seulement à estimer le nombre de clients.',
      },
    ],
    volumes_typiques: [
      {
        id: 'ventes_jour',
        libelle: "Argent des ventes d'une journée",
        unite: 'USD par jour',
        par_profil: {
          micro: plage(10, 35, 80),
          petite: plage(80, 180, 400),
          pme: plage(400, 800, 3000),
        },
      },
      {
        id: 'prix_revente_pour_10',
        libelle: "Prix de revente d'un article acheté 10, dans la même monnaie",
        unite: 'pour 10 achetés',
        par_profil: {
          micro: plage(11, 13, 18),
          petite: plage(11, 12.5, 16),
          pme: plage(10.5, 12, 15),
        },
        note: 'Souvent de 11 à 13 pour les laits et les savons, et de 13 à 18 pour les mèches, les perruques et le maquillage. Plus on achète en gros, plus on vend, et moins cher.',
      },
      {
        id: 'jours_ventes_a_credit',
        libelle: 'Argent resté chez les clients qui achètent à crédit, en jours de ventes',
        unite: 'jours de ventes',
        par_profil: { micro: plage(2, 5, 10), petite: plage(2, 5, 10), pme: plage(5, 10, 20) },
      },
    ],
    jours_activite_par_mois: plage(22, 26, 30),
    saisonnalite: {
      coefficients_mensuels: [0.9, 1.05, 1, 1, 0.95, 1.05, 0.95, 0.9, 1, 1, 1, 1.25],
      commentaire:
        "Les ventes sont plus fortes en décembre, avec les fêtes de fin d'année, en février, pour la Saint-Valentin, et à la fin de juin, avec la fête du 30 juin. Elles baissent en janvier et en août, quand l'argent part dans la rentrée des classes.",
    },
    delai_demarrage_mois: plage(0, 0.25, 1),
    tresorerie_demarrage_mois: plage(0.5, 1, 2),
    notes: [
      contrat.NOTE_VALEURS_TYPIQUES,
      contrat.NOTE_VOLUMES_TYPIQUES,
      "Dans ce métier, on demande l'argent des ventes d'une journée, sans compter chaque article. La part qui reste après le rachat de la marchandise vient de prix_revente_pour_10.",
      "Le format n'a pas de place pour la marchandise de départ. Elle est donc écrite avec les investissements (durée 0), mais elle ne compte ni dans investissement_total_usd ni dans l'usure : elle s'ajoute dans besoin_total_usd.",
    ],
  },

  regles_coherence: [
    {
      id: 'r_revente_a_perte',
      description: "L'article se revend au prix d'achat, ou moins cher.",
      alerte_si: 'prix_revente_pour_10 <= 10',
      niveau: 'a_verifier',
      message: fr(
        'Tu revends au prix où tu achètes, ou moins cher. Il ne te reste rien. Est-ce bien ça ?',
      ),
      questions_concernees: ['q_revente'],
    },
    {
      id: 'r_gain_faible',
      description: 'Il reste moins de 1,5 sur un article acheté 10.',
      alerte_si: 'prix_revente_pour_10 > 10 et prix_revente_pour_10 < 11.5',
      niveau: 'conseil',
      message: fr(
        'Sur un article acheté 10, il te reste seulement {{gain_pour_10|nombre}}. Le transport et les autres frais vont presque tout prendre. Peux-tu revendre un peu plus cher ?',
      ),
      questions_concernees: ['q_revente'],
    },
    {
      id: 'r_gain_tres_haut',
      description: "L'article se revend à plus du double du prix d'achat.",
      alerte_si: 'prix_revente_pour_10 > 20',
      niveau: 'a_verifier',
      message: fr(
        "Tu revends à plus du double du prix d'achat. C'est possible pour certaines mèches. Est-ce vrai pour tous tes produits ?",
      ),
      questions_concernees: ['q_revente'],
    },
    {
      id: 'r_ventes_inhabituelles',
      description: "Les ventes d'une journée sont loin de ce qu'on voit d'habitude.",
      alerte_si: 'ventes_jour < 3 ou ventes_jour > 500',
      niveau: 'a_verifier',
      message: fr(
        "Tu as dit {{ventes_jour|usd_cdf}} de ventes par jour. C'est très différent des ventes habituelles. Est-ce bien pour un seul jour ?",
      ),
      questions_concernees: ['q_ventes_jour'],
    },
    {
      id: 'r_stock_trop_petit',
      description: "La marchandise de départ couvre moins d'une semaine de ventes.",
      alerte_si: 'jours_de_stock > 0 et jours_de_stock < 7',
      niveau: 'conseil',
      message: fr(
        'Tu commences avec {{stock_initial|usd_cdf}} de marchandise. Elle couvre peu de jours de ventes : environ {{jours_de_stock|nombre}}. Pourras-tu aller assez souvent chez le grossiste ?',
      ),
      questions_concernees: ['q_stock', 'q_ventes_jour'],
    },
    {
      id: 'r_stock_trop_gros',
      description: 'La marchandise de départ couvre plus de deux mois de ventes.',
      alerte_si: 'jours_de_stock > 60',
      niveau: 'conseil',
      message: fr(
        'Il te faudrait environ {{jours_de_stock|nombre}} jours pour vendre toute ta marchandise de départ. Les laits et les crèmes peuvent se gâter avant. Veux-tu commencer avec moins ?',
      ),
      questions_concernees: ['q_stock', 'q_ventes_jour'],
    },
    {
      id: 'r_voyage_petit_stock',
      description: 'Des achats en voyage pour peu de marchandise.',
      alerte_si: "lieu_achat == 'voyage' et stock_initial < 1500",
      niveau: 'conseil',
      message: fr(
        "Tu vas voyager pour acheter seulement {{stock_initial|usd_cdf}} de marchandise. Le voyage coûte cher. Un grossiste d'ici ne serait-il pas mieux ?",
      ),
      questions_concernees: ['q_lieu_achat', 'q_stock'],
    },
    {
      ...contrat.PERTE_MENSUELLE,
      message: fr(
        "Avec ces chiffres, le mois se termine à environ {{benefice_mensuel_usd|usd_cdf}} : tu perds de l'argent. Souvent, cela vient du prix de revente ou du prix de la place. On regarde encore ?",
      ),
      questions_concernees: ['q_ventes_jour', 'q_revente', 'q_loyer_place', 'q_employes'],
    },
    {
      id: 'r_salaires_lourds',
      description: 'Les salaires prennent plus de la moitié de ce que laissent les ventes.',
      alerte_si: 'masse_salariale_usd > 0 et masse_salariale_usd > 0.5 * marge_mensuelle_usd',
      niveau: 'a_verifier',
      message: fr(
        'Les salaires dépassent la moitié de ce que tu gagnes sur les ventes. Peux-tu commencer sans vendeuse ?',
      ),
      questions_concernees: ['q_employes', 'q_salaire', 'q_ventes_jour'],
    },
    {
      id: 'r_credit_clientes',
      description: 'Des ventes se font à crédit.',
      alerte_si: 'vend_a_credit',
      niveau: 'conseil',
      message: fr(
        'En vendant à crédit, tu laisses environ {{argent_chez_clientes_usd|usd_cdf}} chez tes clients. Écris tout dans un cahier, et fixe une date de paiement.',
      ),
      questions_concernees: ['q_credit'],
    },
    contrat.APPORT_FAIBLE,
    contrat.REMBOURSEMENT_LOURD,
  ],

  risques_types: [
    {
      id: 'risque_produits_dangereux',
      risque:
        "Des produits sont faux ou éclaircissent la peau avec du mercure, de l'hydroquinone ou des corticoïdes. Les services de contrôle les saisissent, des clients tombent malades et le commerce perd sa réputation.",
      probabilite: 'moyenne',
      impact: 'fort',
      parade:
        'Acheter chez des fournisseurs connus, avec une facture. Refuser les produits sans étiquette ou interdits. Garder les factures pour les contrôles.',
    },
    {
      id: 'risque_hausse_prix',
      risque:
        'Les produits importés deviennent plus chers, quand le dollar ou les droits de douane montent.',
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        "Acheter un peu d'avance quand le prix est bon. Suivre les prix de plusieurs grossistes. Revoir souvent les prix en francs.",
    },
    {
      id: 'risque_produits_perimes',
      risque: 'Des produits périment, ou la chaleur et le soleil les abîment.',
      probabilite: 'moyenne',
      impact: 'moyen',
      parade:
        "Regarder les dates avant d'acheter. Vendre d'abord les plus anciens. Mettre l'étal à l'ombre et ne pas garder trop de marchandise.",
    },
    {
      id: 'risque_credit_clientes',
      risque: 'Des clients prennent la marchandise à crédit et ne paient pas.',
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        'Faire crédit seulement aux clients connus, et pour de petites sommes. Tout écrire dans un cahier. Accepter le mobile money, pour que payer soit facile.',
    },
    {
      id: 'risque_vol',
      risque: "On vole la marchandise sur l'étal, au dépôt ou pendant le transport.",
      probabilite: 'moyenne',
      impact: 'moyen',
      parade:
        "Garder la marchandise dans un dépôt fermé et surveillé la nuit. Ne jamais transporter tout le stock d'un coup. Déposer la recette par mobile money ou à la COOPEC.",
    },
    {
      id: 'risque_concurrence',
      risque: 'Beaucoup de vendeurs proposent les mêmes produits, parfois moins cher.',
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        'Se distinguer par des produits originaux, de bons conseils, un bon accueil, la livraison et la vente sur WhatsApp.',
    },
    {
      id: 'risque_tracasseries',
      risque:
        'Les taxes et les contrôles se multiplient : marché, commune et services de contrôle.',
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        "Garder les reçus des taxes et les factures des grossistes. Tenir les papiers à jour. Rejoindre l'association des vendeurs du marché.",
    },
    {
      id: 'risque_arnaque_en_ligne',
      risque:
        'Une arnaque passe par WhatsApp ou le mobile money : un faux paiement, un fournisseur qui ne livre jamais.',
      probabilite: 'moyenne',
      impact: 'moyen',
      parade:
        "Vérifier chaque paiement sur son propre téléphone avant de livrer. Payer d'avance seulement les fournisseurs connus.",
    },
    {
      id: 'risque_incendie_pluie',
      risque: 'Un incendie ou une inondation touche le marché.',
      probabilite: 'faible',
      impact: 'fort',
      parade:
        "Ne jamais laisser la marchandise sur l'étal la nuit. Choisir un dépôt en hauteur. Garder une petite épargne de sécurité.",
    },
  ],

  sections_zr: {
    resume: {
      titre: 'Résumé du projet',
      niveaux: [1, 2, 3, 4],
      gabarit: phrases(
        '{{nom_projet}} est un commerce de produits de beauté, à {{ville}}.',
        contrat.SITUATION,
        contrat.EXPERIENCE,
        "L'objectif est de vendre pour environ {{ventes_jour|usd_cdf}} par jour, soit {{ca_mensuel_usd|usd_cdf}} par mois ; une fois les dépenses payées, il en reste environ {{benefice_mensuel_usd|usd_cdf}}.",
        'Le projet a besoin de {{besoin_total_usd|usd_cdf}} en tout.',
        'La marchandise y compte pour {{stock_initial|usd_cdf}}.',
        contrat.APPORT_ET_RESTE,
      ),
      consignes_ia: phrases(
        'Écris 5 à 7 phrases au plus, positives et concrètes.',
        'Commence par ce qui se vend et où.',
        'Si le récit contient une phrase forte, reprends-la.',
        'Ne présente jamais un produit qui éclaircit la peau comme un atout.',
        "Si le récit montre que c'est une femme qui porte le projet, ce qui est fréquent dans ce métier, parle d'elle au féminin.",
        "N'écris aucun chiffre qui n'est pas dans le texte.",
      ),
    },
    projet: {
      titre: 'Le projet et la personne qui le porte',
      niveaux: [1, 2, 3, 4],
      gabarit: contrat.GABARIT_PROJET,
      consignes_ia: contrat.consignesProjet(
        'le marché, le quartier, les produits, la raison du projet',
      ),
    },
    marche: {
      titre: 'Les clients',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'À {{ville}}, les familles achètent régulièrement des produits de beauté et de soin.',
        'Produits proposés : « {{produits_vendus|liste}} ».',
        'Clients visés : « {{types_clients|liste}} ».',
        'Le nombre de clients attendus est en moyenne de {{clientes_par_jour|nombre}} par jour.',
      ),
      consignes_ia: phrases(
        'Écris 4 à 6 phrases.',
        "Explique d'abord, simplement, pourquoi ces clients reviendront : le savon et le lait servent tous les jours, les mèches se renouvellent. Parle seulement des produits du texte.",
        'Ne présente jamais un produit qui éclaircit la peau comme un atout.',
        "Ne cite aucune statistique nationale qui n'est pas dans le texte.",
      ),
    },
    concurrence: {
      titre: 'La concurrence',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'Autres vendeurs de produits de beauté dans les environs : « {{nb_concurrents|libelle}} ».',
        contrat.ATOUTS,
      ),
      consignes_ia: phrases(
        'Écris 3 à 5 phrases.',
        "Présente d'abord les concurrents, honnêtement et sans les rabaisser.",
        "S'il n'y en a aucun, dis que c'est une chance, à confirmer sur place, car les vendeurs sont nombreux dans ce métier.",
        'Insiste ensuite sur ce qui rend les clients fidèles, parmi les atouts du texte : produits originaux, conseils, accueil, livraison.',
        "N'invente ni nom ni prix de concurrent.",
      ),
    },
    commercial: {
      titre: 'La vente des produits',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'Lieu de vente : « {{lieu_vente|libelle}} ».',
        'Vente sur WhatsApp ou Facebook : {{utilise_en_ligne|libelle}}.',
        'En moyenne, un article acheté 10 dollars se revend {{prix_revente_pour_10|nombre}} dollars.',
        'Vente à crédit : {{vend_a_credit|libelle}}.',
        'Ce qui fait venir les clients : « {{atouts|liste}} ».',
      ),
      consignes_ia: phrases(
        'Écris 4 à 6 phrases.',
        'Décris concrètement une journée de vente.',
        "Si la vente sur WhatsApp ou Facebook est prévue, explique-la : photos dans le statut, livraison par moto, paiement par mobile money. Sinon, n'en parle pas.",
        'Ne présente jamais un produit qui éclaircit la peau comme un atout.',
        "Reste prudent là où l'information manque : n'invente ni heure, ni lieu, ni client.",
      ),
    },
    operations: {
      titre: "Les achats et l'organisation",
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'Achat de la marchandise : « {{lieu_achat|libelle}} ».',
        'Le stock est de {{stock_initial|usd_cdf}} ; en jours de ventes, cela en fait environ {{jours_de_stock|nombre}}.',
        'Pour suivre les ventes, il faut racheter environ {{achats_jour_usd|usd_cdf}} de marchandise par jour.',
      ),
      consignes_ia: phrases(
        'Écris 5 à 7 phrases.',
        "Dis d'abord où et à quel rythme la marchandise s'achète.",
        "Explique ensuite le soin des produits : à l'ombre, en regardant les dates. Parle du dépôt pour la nuit et du cahier des ventes, sans dire que c'est déjà fait si le récit ne le dit pas.",
        "N'invente aucun fournisseur.",
      ),
    },
    equipe: {
      titre: "L'équipe",
      niveaux: [2, 3, 4],
      gabarit: contrat.GABARIT_EQUIPE,
      consignes_ia: phrases(
        'Écris 2 à 4 phrases.',
        "Si personne n'est employé, dis-le simplement, et parle de l'aide de la famille seulement si le récit en parle.",
        "N'invente aucun nom.",
      ),
    },
    finances: {
      titre: 'Les chiffres',
      niveaux: [1, 2, 3, 4],
      estimations: ['charges_fixes_mensuelles_usd'],
      gabarit: phrases(
        'Les ventes sont estimées à {{ca_mensuel_usd|usd_cdf}} par mois.',
        'Racheter la marchandise vendue coûte {{couts_variables_mensuels_usd|usd_cdf}} par mois, avec les sachets et les pertes.',
        "Le gain sur la marchandise est d'environ {{taux_marge|pourcent}} de chaque vente, avant les dépenses fixes.",
        'Les dépenses fixes (taxes, transport, téléphone, place, vente en ligne et salaires éventuels) sont de {{charges_fixes_mensuelles_usd|usd_cdf}} par mois.',
        'Une fois toutes ces dépenses payées, il reste environ {{benefice_mensuel_usd|usd_cdf}} par mois.',
      ),
      consignes_ia: contrat.consignesFinances(),
    },
    risques: {
      titre: 'Les risques et comment y faire face',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        "Les principaux risques d'un commerce de produits de beauté sont les produits faux ou interdits, la hausse des prix d'achat, les produits périmés et le crédit fait aux clients.",
        contrat.REPONSE_A_CHACUN,
      ),
      consignes_ia: phrases(
        'Écris 3 à 5 phrases, sur un ton rassurant mais honnête.',
        'Nomme toujours en premier les produits faux ou interdits, puis deux autres risques du texte.',
        'Le tableau imprimé juste après donne la réponse à chaque risque : annonce-le, sans le recopier.',
        "N'invente ni risque ni réponse.",
      ),
    },
    besoin_financement: {
      titre: "L'argent demandé et son usage",
      niveaux: [1, 2, 3, 4],
      exemples: ['duree_remboursement_mois', 'mensualite_estimee_usd'],
      estimations: ['argent_chez_clientes_usd', 'investissement_total_usd'],
      gabarit: contrat.gabaritBesoin(
        "La marchandise de départ coûte {{stock_initial|usd_cdf}}, et le matériel et l'aménagement {{investissement_total_usd|usd_cdf}}.",
        "Les dépenses des premières semaines demandent {{tresorerie_demarrage_usd|usd_cdf}}, et l'argent avancé pour les ventes à crédit est de {{argent_chez_clientes_usd|usd_cdf}}.",
      ),
      consignes_ia: contrat.consignesBesoin(
        "Si la marchandise prend la plus grande part de l'argent, dis-le, et dis qu'elle se revend vite.",
        'Ne parle pas des sommes de 0 $.',
      ),
    },
  },

  pieces_justificatives: [
    contrat.PIECE_IDENTITE,
    {
      id: 'photo_etal',
      document: "Photos de l'étal, de la boutique ou de la marchandise",
      type: 'photo',
      niveau_requis: 1,
      obligatoire: false,
    },
    {
      id: 'proforma_materiel',
      document:
        'Liste de prix ou facture pro forma du grossiste pour la marchandise de départ, et du matériel (étagères, vitrine, téléphone)',
      type: 'document',
      niveau_requis: 2,
      obligatoire: true,
      ou_l_obtenir:
        'Les grossistes et les vendeurs de matériel (devis signé ou liste de prix avec cachet)',
    },
    {
      id: 'contrat_place',
      document: 'Carte ou reçu de la place au marché, ou contrat de bail de la boutique',
      type: 'document',
      niveau_requis: 2,
      obligatoire: false,
      note: 'Si la place ou la boutique est louée.',
    },
    {
      id: 'recus_taxes',
      document: 'Reçus des taxes du marché et de la commune',
      type: 'document',
      niveau_requis: 2,
      obligatoire: false,
      note: "Ils montrent que l'activité existe et paie ses taxes.",
    },
    contrat.CAHIER_VENTES,
    contrat.RCCM,
    contrat.ID_NAT,
    contrat.NIF,
    {
      id: 'factures_fournisseurs',
      document: "Factures de la marchandise achetée, qui montrent d'où viennent les produits",
      type: 'document',
      niveau_requis: 3,
      obligatoire: false,
      ou_l_obtenir: 'Les grossistes et les importateurs',
      note: "Utiles quand l'OCC ou le service d'hygiène contrôle les cosmétiques importés et les produits interdits. Ce qui est exigé reste à confirmer.",
    },
  ],

  sources_et_validation: {
    statut: 'estimation_a_valider_terrain',
    ville_reference: 'Kinshasa',
    autres_villes_pertinentes: [
      {
        ville: 'Lubumbashi',
        remarque:
          "Les produits viennent souvent de Zambie, d'Afrique du Sud ou de Dubaï. Les prix d'achat et les marques ne sont pas ceux de Kinshasa.",
      },
      {
        ville: 'Goma',
        remarque:
          "Les produits viennent d'Ouganda, du Kenya et du Rwanda. Beaucoup d'achats se font de l'autre côté de la frontière.",
      },
    ],
    date_estimation: '2026-10-15',
    points_a_valider: [
      'Écart réel entre le prix du grossiste et le prix de revente, par famille de produits : laits, savons, mèches, perruques',
      "Ventes d'un jour ordinaire pour un étal de cosmétiques au marché et pour une petite boutique",
      "Loyer d'une place au marché (Zando, Gambela, marché de la Liberté) et taxes du jour réellement payées",
      "Marchandise de départ habituelle d'un étal, et rythme des achats chez le grossiste",
      'Part des pertes (produits périmés, abîmés, volés), et temps que les laits et les crèmes tiennent sur un étal',
      'Liste à jour des cosmétiques interdits, et contrôles réellement faits (OCC, hygiène)',
      'Coût réel de la vente sur WhatsApp : forfait internet et part de la livraison payée par le vendeur',
    ],
    sources: [contrat.ESTIMATION_REDACTION],
    validation: { valide_par: null, date: null, commentaire: null },
  },
};
