/*
 * Describes a neighbourhood food shop entirely as data, from the interview to the finished plan.
 * Answers fill named variables, and the typical values in hypotheses_financieres use the same
 * names, so a figure exists even where nothing was answered. The formulas turn these into sales,
 * costs, profit and the money needed; the coherence rules then compare the results and raise
 * alerts, and the section templates print them. Names are the link between all these parts, and
 * they are plain strings. Parts common to several trades, such as the credit calculations, come
 * from contrat and questions.
 */
import * as contrat from './commun/contrat';
import * as questions from './commun/questions';
import { fr, phrases, plage, type Modele } from './schema';

/**
 * Renaming a variable, an id or an option value means changing it in formulas, rules and templates
 * too: 'loue', 'cherche', 'boissons' and 'beaucoup' are compared as text. The size is worked out
 * from daily sales, and with it the typical resale: 100 a day is micro, where 120 for 100 bought
 * leaves 20 / 120, a sixth of each sale. The divisors 5 and 2 in usure_materiel_mensuelle_usd
 * repeat duree_amortissement_ans and must change with it. Stock stays out of
 * investissement_total_usd because besoin_total_usd adds it separately; putting it in both would
 * count it twice. Seasonal coefficients run from January and add up to 12.
 */
export const boutiqueAlimentation: Modele = {
  $schema: './schema.json',
  version_schema: '1.1',
  version_modele: '0.1.2',
  id: 'boutique_alimentation',
  nom: fr('Boutique / alimentation générale'),
  secteur: 'commerce',
  description_simple: fr(
    "Tu achètes du riz, de l'huile, du sucre, du savon et des boissons chez les grossistes. Tu les revends dans ta boutique de quartier, en gros ou en petites quantités.",
  ),
  pictogramme: 'boutique',
  mots_cles: [
    'boutique',
    'alimentation',
    'alimentation générale',
    'magasin',
    'dépôt',
    'commerce',
    'kiosque',
    'épicerie',
  ],

  profils_taille: [
    {
      code: 'micro',
      libelle: 'Petite boutique de quartier',
      effectif: plage(1, 1, 2),
      investissement_usd: plage(500, 2000, 5000),
      description:
        "Un petit local ou un kiosque, avec quelques étagères. La vente se fait au détail, aux voisins. La marchandise s'achète chaque semaine au marché ou chez le grossiste.",
    },
    {
      code: 'petite',
      libelle: 'Alimentation bien fournie',
      effectif: plage(2, 3, 5),
      investissement_usd: plage(5000, 12000, 30000),
      description:
        'Un local sur une avenue passante, un frigo et beaucoup de choix. La boutique vend aux familles et aux petites revendeuses.',
    },
    {
      code: 'pme',
      libelle: 'Dépôt ou mini-marché',
      effectif: plage(5, 10, 25),
      investissement_usd: plage(30000, 80000, 250000),
      description:
        'Un grand stock, de la vente en gros et au détail, des livraisons, plusieurs vendeurs et une caisse.',
    },
  ],

  devise: {
    ...contrat.DOLLARS_ET_FRANCS,
    arrondi_cdf: 50,
    note: 'Les grossistes donnent souvent leurs prix en dollars, et les clients paient surtout en francs : la saisie propose les deux. La question sur la revente se répond pour 100 achetés, sans monnaie.',
  },

  entretien: [
    questions.nomProjet({
      texte: fr("Comment s'appelle ta boutique ?"),
      aide: fr("Elle n'a pas encore de nom ? Dis celui que tu aimerais lui donner."),
    }),
    questions.HISTOIRE,
    questions.experience({ texte: fr('Depuis combien de temps fais-tu du commerce ?') }),
    questions.stade({
      texte: fr('Où en est ta boutique ?'),
      a_creer: fr("Je vais l'ouvrir"),
      existe: fr('Elle tourne déjà'),
      agrandir: fr("Elle tourne et je veux l'agrandir"),
    }),
    {
      id: 'q_ventes_jour',
      niveau: 1,
      bloc: 'vente',
      texte: fr("Pour combien d'argent vas-tu vendre par jour, à peu près ?"),
      aide: fr(
        "Compte tout ce que les clients paient un jour ordinaire. Dans une petite boutique, c'est souvent environ 100 dollars.",
      ),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 5,
      max: 20000,
      valeur_defaut: 100,
      variable: 'ventes_par_jour_usd',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_revente',
      niveau: 1,
      bloc: 'vente',
      texte: fr("Un article acheté 100 se revend souvent {{defaut}}. C'est ça chez toi ?"),
      aide: fr(
        'Pense à tous tes produits ensemble. Exemple : un carton acheté 10 000 FC et revendu 12 000 FC, cela fait 120.',
      ),
      type: 'nombre',
      unite: 'pour 100 achetés',
      min: 100,
      max: 250,
      valeur_defaut: 120,
      variable: 'revente_pour_100',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_stock',
      niveau: 1,
      bloc: 'argent_depart',
      texte: fr("Un premier stock coûte environ {{defaut}} à {{ville}}. C'est ton montant ?"),
      aide: fr(
        "C'est l'argent qu'il faut pour remplir les étagères le premier jour. Compte aussi la marchandise que tu as déjà.",
      ),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 50,
      max: 500000,
      valeur_defaut: 1200,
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
          valeur: 'riz_farine',
          libelle: fr('Vivres (riz, farine, maïs, haricots)'),
          pictogramme: 'sac_riz',
        },
        { valeur: 'huile', libelle: fr('Huile'), pictogramme: 'bidon_huile' },
        { valeur: 'sucre_sel', libelle: fr('Sucre et sel (et cubes)'), pictogramme: 'sucre' },
        { valeur: 'savon', libelle: fr('Savon et produits de ménage'), pictogramme: 'savon' },
        { valeur: 'boissons', libelle: fr('Boissons et eau'), pictogramme: 'bouteille' },
        {
          valeur: 'conserves',
          libelle: fr('Boîtes (tomate, sardines, lait en poudre)'),
          pictogramme: 'conserve',
        },
        {
          valeur: 'divers',
          libelle: fr('Petits articles (bougies, allumettes, unités)'),
          pictogramme: 'bougie',
        },
      ],
      unite: null,
      valeur_defaut: ['riz_farine', 'huile', 'sucre_sel', 'savon', 'boissons'],
      variable: 'produits_vendus',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_approvisionnement',
      niveau: 2,
      bloc: 'fonctionnement',
      texte: fr('Où vas-tu acheter ta marchandise ?'),
      aide: fr('Tu peux choisir plusieurs réponses.'),
      type: 'choix_multiple',
      options: [
        { valeur: 'grossistes', libelle: fr('Chez les grossistes'), pictogramme: 'entrepot' },
        {
          valeur: 'marche',
          libelle: fr('Dans un grand marché'),
          pictogramme: 'marche',
        },
        {
          valeur: 'depot_boissons',
          libelle: fr('Au dépôt de boissons'),
          pictogramme: 'casier_boissons',
        },
        {
          valeur: 'fournisseurs_livrent',
          libelle: fr('Chez des fournisseurs qui livrent'),
          pictogramme: 'camion',
        },
      ],
      unite: null,
      valeur_defaut: ['grossistes', 'marche'],
      variable: 'lieux_approvisionnement',
      condition: null,
      obligatoire: true,
    },
    questions.local({ texte: fr('À qui est le local de ta boutique ?') }),
    questions.loyer({ max: 5000, valeur_defaut: 80 }),
    questions.clients({
      texte: fr('Qui va acheter dans ta boutique ?'),
      options: [
        { valeur: 'voisins', libelle: fr('Gens du quartier'), pictogramme: 'quartier' },
        { valeur: 'passants', libelle: fr('Passants'), pictogramme: 'passants' },
        {
          valeur: 'petits_commercants',
          libelle: fr('Petites vendeuses et petits bars'),
          pictogramme: 'vendeuse_ambulante',
        },
        { valeur: 'restaurants', libelle: fr('Malewa et restaurants'), pictogramme: 'restaurant' },
        { valeur: 'ecoles_eglises', libelle: fr('Écoles et églises'), pictogramme: 'ecole' },
      ],
      valeur_defaut: ['voisins', 'passants'],
    }),
    questions.concurrents({
      texte: fr('Combien de boutiques comme la tienne y a-t-il près de toi ?'),
      aucun: fr('Aucune'),
    }),
    questions.atouts({
      texte: fr("Pourquoi les gens vont-ils acheter chez toi plutôt qu'ailleurs ?"),
      options: [
        { valeur: 'prix', libelle: fr('Moins cher'), pictogramme: 'etiquette_prix' },
        { valeur: 'proche', libelle: fr('Plus près des gens'), pictogramme: 'position' },
        { valeur: 'horaires', libelle: fr('Ouvert tôt et tard'), pictogramme: 'horloge' },
        { valeur: 'choix', libelle: fr('Beaucoup de choix'), pictogramme: 'stock_plein' },
        {
          valeur: 'detail',
          libelle: fr('Vente en petites quantités'),
          pictogramme: 'petite_mesure',
        },
        { valeur: 'accueil', libelle: fr('Bon accueil'), pictogramme: 'coeur' },
        { valeur: 'livraison', libelle: fr('Livraison'), pictogramme: 'livraison' },
      ],
    }),
    {
      id: 'q_credit_clients',
      niveau: 2,
      bloc: 'vente',
      texte: fr('Vas-tu vendre à crédit à certains clients ?'),
      type: 'choix_unique',
      options: [
        { valeur: 'non', libelle: fr('Non, jamais'), pictogramme: 'non' },
        {
          valeur: 'quelques_connus',
          libelle: fr('Seulement à quelques clients connus'),
          pictogramme: 'poignee_main',
        },
        { valeur: 'beaucoup', libelle: fr('À beaucoup de clients'), pictogramme: 'beaucoup' },
      ],
      unite: null,
      valeur_defaut: 'quelques_connus',
      variable: 'vente_credit',
      condition: null,
      obligatoire: true,
    },
    questions.employes({
      texte: fr('Combien de personnes vas-tu payer pour vendre avec toi ?'),
      aide: fr('Ne te compte pas. Compte seulement les vendeurs payés au mois.'),
      valeur_defaut: 0,
    }),
    questions.salaire({ max: 2000, valeur_defaut: 70 }),
    {
      id: 'q_frigo',
      niveau: 3,
      bloc: 'argent_depart',
      texte: fr('Vas-tu acheter un frigo pour les boissons fraîches ?'),
      aide: fr('Un frigo coûte souvent de 300 à 900 dollars, et il lui faut du courant.'),
      type: 'oui_non',
      unite: null,
      valeur_defaut: false,
      variable: 'achete_frigo',
      condition: null,
      obligatoire: true,
    },
    questions.dureeRemboursement(),
    questions.RCCM,
    questions.photoLocal({ texte: fr('Prends une photo de ta boutique ou de tes étagères.') }),
  ],

  variables_calculees: [
    {
      id: 'profil_taille',
      libelle: "Taille de la boutique, selon les ventes d'une journée",
      formule:
        "si(ventes_par_jour_usd <= 250, 'micro', si(ventes_par_jour_usd <= 1000, 'petite', 'pme'))",
      unite: 'code : micro, petite ou pme',
    },
    {
      id: 'taux_marge',
      libelle: 'Part de chaque vente qui reste une fois la marchandise payée',
      formule: 'si(revente_pour_100 > 0, (revente_pour_100 - 100) / revente_pour_100, 0)',
      unite: 'fraction de 0 à 1',
    },
    {
      id: 'ca_mensuel_usd',
      libelle: 'Ventes du mois',
      formule: 'ventes_par_jour_usd * jours_activite_par_mois',
      unite: 'USD par mois',
    },
    {
      id: 'achats_marchandises_mensuels_usd',
      libelle: "Prix d'achat de la marchandise vendue dans le mois",
      formule: 'ca_mensuel_usd * (1 - taux_marge)',
      unite: 'USD par mois',
    },
    {
      id: 'frais_sur_ventes_mensuels_usd',
      libelle: 'Pertes, sachets et transport de la marchandise',
      formule:
        'ca_mensuel_usd * (pertes_par_usd_vendu + emballage_par_usd_vendu + transport_marchandise_par_usd_vendu)',
      unite: 'USD par mois',
    },
    {
      id: 'couts_variables_mensuels_usd',
      libelle: 'Marchandise et frais liés aux ventes du mois',
      formule: 'achats_marchandises_mensuels_usd + frais_sur_ventes_mensuels_usd',
      unite: 'USD par mois',
    },
    {
      id: 'gain_sur_ventes_mensuel_usd',
      libelle: 'Ce qui reste des ventes après la marchandise et ces frais',
      formule: 'ca_mensuel_usd - couts_variables_mensuels_usd',
      unite: 'USD par mois',
    },
    {
      id: 'stock_necessaire_usd',
      libelle: "Marchandise nécessaire pour suivre les ventes, au prix d'achat",
      formule: 'ventes_par_jour_usd * (1 - taux_marge) * jours_rotation_stock',
      unite: 'USD',
    },
    contrat.MASSE_SALARIALE,
    {
      id: 'charges_fixes_mensuelles_usd',
      libelle: 'Loyer, courant, salaires, taxes et autres dépenses fixes du mois',
      formule:
        "si(statut_local == 'loue' ou statut_local == 'cherche', loyer, 0) + energie + si(achete_frigo, energie_frigo, 0) + masse_salariale_usd + taxes_locales + transport_communication",
      unite: 'USD par mois',
    },
    contrat.BENEFICE_MENSUEL,
    {
      id: 'investissement_total_usd',
      libelle: 'Matériel et travaux pour démarrer, sans le stock',
      formule:
        'etageres_comptoir + si(achete_frigo, refrigerateur, 0) + petit_materiel + amenagement_local',
      unite: 'USD',
    },
    {
      id: 'usure_materiel_mensuelle_usd',
      libelle: 'Argent à mettre de côté chaque mois pour remplacer le matériel',
      formule:
        '(etageres_comptoir / 5 + si(achete_frigo, refrigerateur / 5, 0) + petit_materiel / 2 + amenagement_local / 5) / 12',
      unite: 'USD par mois',
    },
    {
      id: 'garantie_loyer_usd',
      libelle: "Garantie à donner au bailleur : des mois de loyer payés d'avance",
      formule:
        "si(statut_local == 'loue' ou statut_local == 'cherche', loyer * mois_garantie_loyer, 0)",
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
      libelle: 'Argent nécessaire en tout : matériel, premier stock, garantie et argent de départ',
      formule:
        'investissement_total_usd + stock_initial + garantie_loyer_usd + tresorerie_demarrage_usd',
      unite: 'USD',
    },
    ...contrat.CALCULS_DU_CREDIT,
  ],

  hypotheses_financieres: {
    ville_reference: 'Kinshasa',
    investissements: [
      {
        id: 'stock_initial',
        poste: 'Premier stock de marchandises',
        prix_unitaire_usd: plage(300, 1200, 5000),
        quantite_typique: 1,
        duree_amortissement_ans: 0,
        obligatoire: true,
        note: "Ce n'est pas du matériel : le stock se vend et se rachète. Il compte dans le besoin total, mais pas dans le matériel (investissement_total_usd).",
      },
      {
        id: 'etageres_comptoir',
        poste: 'Étagères, comptoir et présentoir',
        prix_unitaire_usd: plage(100, 300, 800),
        quantite_typique: 1,
        duree_amortissement_ans: 5,
        obligatoire: true,
        occasion_possible: true,
      },
      {
        id: 'refrigerateur',
        poste: 'Frigo ou congélateur pour les boissons',
        prix_unitaire_usd: plage(250, 500, 900),
        quantite_typique: 1,
        duree_amortissement_ans: 5,
        obligatoire: false,
        occasion_possible: true,
        note: 'Utile seulement avec un courant régulier : SNEL, panneau solaire ou groupe électrogène.',
      },
      {
        id: 'petit_materiel',
        poste: 'Petit matériel : balance, mesures, bassins, calculatrice, lampe, cadenas',
        prix_unitaire_usd: plage(30, 80, 200),
        quantite_typique: 1,
        duree_amortissement_ans: 2,
        obligatoire: true,
      },
      {
        id: 'amenagement_local',
        poste: 'Travaux dans le local : porte en métal, peinture, électricité, enseigne',
        prix_unitaire_usd: plage(50, 200, 800),
        quantite_typique: 1,
        duree_amortissement_ans: 5,
        obligatoire: true,
      },
    ],
    charges_fixes_mensuelles: [
      {
        id: 'loyer',
        poste: 'Loyer de la boutique',
        categorie: 'loyer',
        montant_mensuel_usd: plage(30, 80, 300),
        note: 'Quartier populaire de Kinshasa. Beaucoup plus cher sur les grandes avenues et près des marchés.',
      },
      {
        id: 'energie',
        poste: 'Courant de la SNEL ou petit panneau solaire (éclairage)',
        categorie: 'energie',
        montant_mensuel_usd: plage(5, 15, 60),
      },
      {
        id: 'energie_frigo',
        poste: 'Courant ou carburant en plus pour le frigo',
        categorie: 'energie',
        montant_mensuel_usd: plage(10, 25, 60),
      },
      {
        id: 'salaire_employe',
        poste: "Salaire d'un vendeur ou d'une vendeuse, par personne",
        categorie: 'salaires',
        montant_mensuel_usd: plage(40, 70, 150),
      },
      {
        id: 'taxes_locales',
        poste: 'Taxes et redevances (commune, patente, hygiène, impôt)',
        categorie: 'taxes',
        montant_mensuel_usd: plage(5, 20, 60),
        note: 'Change beaucoup selon la commune et les passages des services. À vérifier à la commune.',
      },
      {
        id: 'transport_communication',
        poste: 'Crédit de téléphone, frais de mobile money et petits déplacements',
        categorie: 'communication',
        montant_mensuel_usd: plage(5, 15, 50),
      },
    ],
    couts_variables_unitaires: [
      {
        id: 'pertes_par_usd_vendu',
        poste: 'Pertes : produits périmés, cassés, mangés par les rats ou volés',
        unite: 'USD vendu',
        cout_unitaire_usd: plage(0.005, 0.01, 0.03),
      },
      {
        id: 'emballage_par_usd_vendu',
        poste: 'Sachets et emballages donnés aux clients',
        unite: 'USD vendu',
        cout_unitaire_usd: plage(0, 0.005, 0.015),
      },
      {
        id: 'transport_marchandise_par_usd_vendu',
        poste: 'Transport de la marchandise (taxi, pousse-pousse, moto)',
        unite: 'USD vendu',
        cout_unitaire_usd: plage(0.005, 0.015, 0.04),
        note: "Plus élevé quand on achète loin, en petites quantités, ou qu'on paie un pousse-pousse chaque fois.",
      },
    ],
    prix_de_vente: [
      {
        id: 'prix_sac_riz_25kg',
        produit: 'Sac de riz de 25 kg (repère)',
        unite: 'sac',
        prix_vente_usd: plage(18, 25, 35),
        part_des_ventes: 0.25,
        note: 'Se vend aussi au détail, à la mesure ou au sachet, avec un meilleur gain.',
      },
      {
        id: 'prix_bidon_huile_5l',
        produit: "Bidon d'huile de 5 litres (repère)",
        unite: 'bidon',
        prix_vente_usd: plage(7, 10, 14),
        part_des_ventes: 0.15,
      },
      {
        id: 'prix_sucre_kg',
        produit: 'Sucre (repère)',
        unite: 'kg',
        prix_vente_usd: plage(1, 1.5, 2.2),
        part_des_ventes: 0.1,
      },
      {
        id: 'prix_savon',
        produit: 'Barre de savon (repère)',
        unite: 'barre',
        prix_vente_usd: plage(0.3, 0.5, 1),
        part_des_ventes: 0.1,
      },
      {
        id: 'prix_boisson',
        produit: 'Boisson sucrée ou bière en bouteille (repère)',
        unite: 'bouteille',
        prix_vente_usd: plage(0.5, 1, 2),
        part_des_ventes: 0.2,
      },
      {
        id: 'prix_conserve',
        produit: 'Tomate en boîte, sardines, lait en poudre (repère)',
        unite: 'boîte ou sachet',
        prix_vente_usd: plage(0.2, 0.5, 1.5),
        part_des_ventes: 0.1,
      },
      {
        id: 'prix_petits_articles',
        produit: 'Bougies, allumettes, unités de téléphone, petits articles (repère)',
        unite: 'article',
        prix_vente_usd: plage(0.05, 0.2, 1),
        part_des_ventes: 0.1,
      },
    ],
    volumes_typiques: [
      {
        id: 'ventes_par_jour_usd',
        libelle: "Argent des ventes d'une journée",
        unite: 'USD par jour',
        par_profil: {
          micro: plage(30, 100, 250),
          petite: plage(250, 500, 1000),
          pme: plage(1000, 2500, 8000),
        },
      },
      {
        id: 'revente_pour_100',
        libelle: 'Prix de revente de ce qui est acheté 100',
        unite: 'pour 100 achetés',
        par_profil: {
          micro: plage(108, 120, 140),
          petite: plage(108, 117, 130),
          pme: plage(105, 112, 125),
        },
        note: "Faible sur le riz, l'huile et le sucre vendus en gros (de 5 à 10 %), plus forte sur les boissons, les petits articles et le détail (de 20 à 40 %). C'est une moyenne sur tous les produits.",
      },
      {
        id: 'jours_rotation_stock',
        libelle: 'Jours de ventes que le stock doit couvrir',
        unite: 'jours',
        par_profil: { micro: plage(7, 15, 30), petite: plage(10, 20, 40), pme: plage(15, 30, 60) },
        note: 'Une petite boutique rachète souvent chaque semaine ou toutes les deux semaines.',
      },
      {
        id: 'mois_garantie_loyer',
        libelle: "Mois de loyer payés d'avance, en garantie",
        unite: 'mois',
        par_profil: { micro: plage(1, 3, 6), petite: plage(2, 3, 6), pme: plage(3, 6, 12) },
      },
    ],
    jours_activite_par_mois: plage(26, 28, 30),
    saisonnalite: {
      coefficients_mensuels: [0.95, 0.95, 1, 1.05, 1, 0.95, 0.9, 0.95, 1.05, 1, 1, 1.2],
      commentaire:
        'Les ventes montent en décembre, avec les fêtes, et en septembre, à la rentrée des classes (fournitures, sucre, lait). Elles montent un peu à Pâques et sont plus calmes en juillet. La fin du mois compte aussi, quand les salaires sont payés.',
    },
    delai_demarrage_mois: plage(0.25, 0.5, 1),
    tresorerie_demarrage_mois: plage(0.5, 1, 2),
    notes: [
      contrat.NOTE_VALEURS_TYPIQUES,
      contrat.NOTE_VOLUMES_TYPIQUES,
      "Dans le commerce, rien n'est compté à la pièce : les ventes du mois sont multipliées par la part qui reste après l'achat (taux_marge, tirée de revente_pour_100).",
      "Les prix de vente sont des repères pour le texte du plan et les règles. Ils n'entrent pas dans le calcul.",
      'Le premier stock compte dans le besoin total, mais pas dans le matériel (investissement_total_usd).',
    ],
  },

  regles_coherence: [
    {
      id: 'r_stock_trop_petit',
      description: 'Le premier stock couvre moins de la moitié de ce que demandent les ventes.',
      alerte_si: 'stock_initial < 0.5 * stock_necessaire_usd',
      niveau: 'a_verifier',
      message: fr(
        "Pour vendre {{ventes_par_jour_usd|usd_cdf}} par jour, il te faut environ {{stock_necessaire_usd|usd_cdf}} de marchandise. C'est bien plus que ton stock. On vérifie ensemble ?",
      ),
      questions_concernees: ['q_stock', 'q_ventes_jour'],
    },
    {
      id: 'r_stock_dort',
      description: 'Le premier stock dépasse trois fois ce que demandent les ventes.',
      alerte_si: 'stock_initial > 3 * stock_necessaire_usd',
      niveau: 'conseil',
      message: fr(
        "Un stock de {{stock_initial|usd_cdf}}, c'est beaucoup pour tes ventes. Des produits peuvent périmer sur les étagères. Veux-tu en acheter moins ?",
      ),
      questions_concernees: ['q_stock', 'q_ventes_jour'],
    },
    {
      id: 'r_revente_haute',
      description: "Le prix de revente est très haut pour de l'alimentation.",
      alerte_si: 'revente_pour_100 > 150',
      niveau: 'a_verifier',
      message: fr(
        "Revendre {{revente_pour_100|nombre}} ce qui coûte 100, c'est rare en alimentation. Est-ce bien la moyenne de tous tes produits ?",
      ),
      questions_concernees: ['q_revente'],
    },
    {
      id: 'r_revente_faible',
      description: "Le prix de revente est trop proche du prix d'achat.",
      alerte_si: 'revente_pour_100 < 108',
      niveau: 'a_verifier',
      message: fr(
        "Revendre {{revente_pour_100|nombre}} ce qui coûte 100, c'est très peu : il faut encore payer le transport et les pertes. On regarde tes prix ?",
      ),
      questions_concernees: ['q_revente'],
    },
    {
      id: 'r_ventes_inhabituelles',
      description: "Les ventes d'une journée sont loin de ce qu'on voit d'habitude.",
      alerte_si: 'ventes_par_jour_usd < 15 ou ventes_par_jour_usd > 3000',
      niveau: 'a_verifier',
      message: fr(
        "Tu as dit {{ventes_par_jour_usd|usd_cdf}} de ventes par jour. C'est très différent des ventes habituelles. Est-ce bien pour un seul jour ?",
      ),
      questions_concernees: ['q_ventes_jour'],
    },
    {
      id: 'r_loyer_lourd',
      description: 'Le loyer prend plus de 40 % de ce que laissent les ventes.',
      alerte_si:
        "(statut_local == 'loue' ou statut_local == 'cherche') et loyer > 0.4 * gain_sur_ventes_mensuel_usd",
      niveau: 'a_verifier',
      message: fr(
        "Un loyer de {{loyer|usd_cdf}}, c'est lourd pour ce que rapportent ces ventes. Peux-tu trouver un local moins cher, ou vendre plus ?",
      ),
      questions_concernees: ['q_loyer', 'q_ventes_jour'],
    },
    {
      id: 'r_credit_clients',
      description: 'Beaucoup de ventes à crédit.',
      alerte_si: "vente_credit == 'beaucoup'",
      niveau: 'conseil',
      message: fr(
        'Vendre à crédit à beaucoup de clients vide la caisse. Peux-tu garder le crédit pour les clients sûrs, et tout noter dans un cahier ?',
      ),
      questions_concernees: ['q_credit_clients'],
    },
    {
      id: 'r_frigo_sans_boissons',
      description: 'Un frigo est prévu, mais pas de boissons.',
      alerte_si: "achete_frigo et non contient(produits_vendus, 'boissons')",
      niveau: 'conseil',
      message: fr(
        "Tu veux acheter un frigo, mais il n'y a pas de boissons dans tes produits. Que vas-tu vendre au frais ?",
      ),
      questions_concernees: ['q_frigo', 'q_produits'],
    },
    {
      ...contrat.PERTE_MENSUELLE,
      message: fr(
        "Avec ces chiffres, le mois se termine à environ {{benefice_mensuel_usd|usd_cdf}} : tu perds de l'argent. Souvent, cela vient du loyer, des salaires ou du gain sur les produits. On regarde encore ?",
      ),
      questions_concernees: ['q_ventes_jour', 'q_revente', 'q_loyer', 'q_employes'],
    },
    {
      id: 'r_debutant_gros_projet',
      description: 'Aucune expérience du commerce et un gros premier stock.',
      alerte_si: "experience_metier == 'jamais' et stock_initial > 3000",
      niveau: 'conseil',
      message: fr(
        'Tu débutes dans le commerce. Avec un premier stock plus petit, tu apprendras ce qui se vend. Cela rassurera aussi le prêteur.',
      ),
      questions_concernees: ['q_experience', 'q_stock'],
    },
    contrat.APPORT_FAIBLE,
    contrat.REMBOURSEMENT_LOURD,
  ],

  risques_types: [
    {
      id: 'risque_hausse_prix',
      risque: "Les prix d'achat montent vite : dollar, carburant, douane.",
      probabilite: 'forte',
      impact: 'fort',
      parade:
        'Revoir les prix de vente chaque semaine. Ne pas garder trop de marchandise achetée cher. Suivre les prix de plusieurs grossistes.',
    },
    {
      id: 'risque_credit_clients',
      risque: 'Des clients achètent à crédit et ne paient pas.',
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        'Faire crédit seulement aux clients connus, et pour de petites sommes. Faire signer un cahier des dettes. Accepter le paiement par mobile money.',
    },
    {
      id: 'risque_perimes',
      risque: "Des produits périment, ou l'humidité et les rats les abîment.",
      probabilite: 'moyenne',
      impact: 'moyen',
      parade:
        "Vendre d'abord les produits les plus anciens. Poser la marchandise en hauteur. Regarder les dates chaque semaine et mettre des pièges à rats.",
    },
    {
      id: 'risque_concurrence',
      risque: 'Une autre boutique ouvre tout près ou baisse ses prix.',
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        'Bien accueillir les clients, vendre en petites quantités et ouvrir longtemps. Livrer les clients fidèles.',
    },
    {
      id: 'risque_vol',
      risque: "On vole la marchandise ou l'argent des ventes, ou on casse la porte la nuit.",
      probabilite: 'moyenne',
      impact: 'fort',
      parade:
        'Poser une porte en métal et un bon cadenas. Déposer la recette chaque jour par mobile money ou à la COOPEC. Tenir un cahier de stock.',
    },
    {
      id: 'risque_rupture',
      risque: 'Un produit manque, et le client va chez le voisin.',
      probabilite: 'moyenne',
      impact: 'moyen',
      parade:
        'Tenir la liste des produits qui partent vite et racheter régulièrement. Garder le numéro de deux grossistes.',
    },
    {
      id: 'risque_tracasseries',
      risque: 'Les taxes et les contrôles se multiplient : commune, hygiène et autres services.',
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        'Tenir les papiers à jour (RCCM, patente) et garder chaque reçu. Rejoindre une association de commerçants ou la FEC.',
    },
    {
      id: 'risque_mange_caisse',
      risque: "L'argent de la boutique part dans les dépenses de la famille, et le stock fond.",
      probabilite: 'forte',
      impact: 'fort',
      parade:
        "Séparer l'argent de la boutique de celui de la maison. Se payer une somme fixe. Compter la caisse chaque soir.",
    },
  ],

  sections_zr: {
    resume: {
      titre: 'Résumé du projet',
      niveaux: [1, 2, 3, 4],
      gabarit: phrases(
        "{{nom_projet}} est une boutique d'alimentation générale, à {{ville}}.",
        contrat.SITUATION,
        contrat.EXPERIENCE,
        "L'objectif est de vendre pour environ {{ventes_par_jour_usd|usd_cdf}} par jour, soit {{ca_mensuel_usd|usd_cdf}} par mois ; une fois les dépenses payées, il en reste environ {{benefice_mensuel_usd|usd_cdf}}.",
        'Le projet a besoin de {{besoin_total_usd|usd_cdf}} en tout.',
        'Le stock y compte pour {{stock_initial|usd_cdf}}.',
        contrat.APPORT_ET_RESTE,
      ),
      consignes_ia: phrases(
        'Écris 5 à 7 phrases au plus, positives et concrètes.',
        'Commence par ce que vend la boutique et où elle se trouve.',
        'Si le récit contient une phrase forte, reprends-la.',
        "N'écris aucun chiffre qui n'est pas dans le texte.",
      ),
    },
    projet: {
      titre: 'Le projet et la personne qui le porte',
      niveaux: [1, 2, 3, 4],
      gabarit: contrat.GABARIT_PROJET,
      consignes_ia: contrat.consignesProjet("le quartier, la raison du projet, l'expérience"),
    },
    marche: {
      titre: 'Les clients',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        "À {{ville}}, les familles achètent tous les jours du riz, de l'huile, du sucre et du savon.",
        'Clients visés : « {{types_clients|liste}} ».',
        'Produits vendus : « {{produits_vendus|liste}} ».',
        'La boutique ouvre environ {{jours_activite_par_mois|nombre}} jours par mois.',
      ),
      consignes_ia: phrases(
        'Écris 4 à 6 phrases.',
        "Explique d'abord, simplement, pourquoi ces clients reviennent chaque jour : la boutique est proche et vend en petites quantités.",
        "Ne cite aucune statistique nationale qui n'est pas dans le texte.",
      ),
    },
    concurrence: {
      titre: 'La concurrence',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'Boutiques semblables dans les environs : « {{nb_concurrents|libelle}} ».',
        contrat.ATOUTS,
      ),
      consignes_ia: phrases(
        'Écris 3 à 5 phrases.',
        "Présente d'abord les concurrents, honnêtement et sans les rabaisser.",
        "S'il n'y en a aucun, dis que c'est une chance, à confirmer sur place.",
        "N'invente ni nom ni prix de concurrent.",
      ),
    },
    commercial: {
      titre: 'La vente dans la boutique',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'En moyenne, ce qui est acheté 100 se revend {{revente_pour_100|nombre}} : une fois la marchandise payée, il reste environ {{taux_marge|pourcent}} de chaque vente.',
        'Vente à crédit : « {{vente_credit|libelle}} ».',
        'Ce qui fait venir les clients : « {{atouts|liste}} ».',
      ),
      consignes_ia: phrases(
        'Écris 4 à 6 phrases.',
        "Décris une journée de vente dans l'ordre : l'ouverture, les heures où il y a du monde, la vente au détail.",
        'Explique comment le crédit aux clients est limité, si le texte le dit.',
        "Pars du texte et du récit, et reste prudent là où l'information manque.",
        "N'invente ni heure, ni lieu, ni client.",
      ),
    },
    operations: {
      titre: "Les achats et l'organisation",
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'Achat de la marchandise : « {{lieux_approvisionnement|liste}} ».',
        'Local : « {{statut_local|libelle}} ».',
        'Le stock est de {{stock_initial|usd_cdf}} ; pour suivre les ventes, il faut environ {{stock_necessaire_usd|usd_cdf}} de marchandise sur les étagères.',
      ),
      consignes_ia: phrases(
        'Écris 5 à 7 phrases.',
        "Décris le travail dans l'ordre : achat chez le grossiste, transport, rangement sur les étagères, vente, puis nouvel achat avec l'argent des ventes.",
        "Dis l'importance du cahier de stock et d'une caisse séparée de l'argent de la famille, sans dire que c'est déjà fait si le récit ne le dit pas.",
        "N'invente aucun fournisseur.",
      ),
    },
    equipe: {
      titre: "L'équipe",
      niveaux: [2, 3, 4],
      gabarit: contrat.GABARIT_EQUIPE,
      consignes_ia: phrases(
        'Écris 3 à 5 phrases.',
        "Présente d'abord les rôles probables : vente, rangement, achats.",
        "Si personne n'est employé, dis que la personne qui porte le projet tient elle-même la boutique, et parle de l'aide de la famille seulement si le récit en parle.",
        "N'invente aucun nom.",
      ),
    },
    finances: {
      titre: 'Les chiffres',
      niveaux: [1, 2, 3, 4],
      estimations: ['charges_fixes_mensuelles_usd', 'usure_materiel_mensuelle_usd'],
      gabarit: phrases(
        'Les ventes sont estimées à {{ca_mensuel_usd|usd_cdf}} par mois.',
        'La marchandise et les frais liés aux ventes coûtent {{couts_variables_mensuels_usd|usd_cdf}} par mois.',
        'Avant les dépenses fixes, il reste donc {{gain_sur_ventes_mensuel_usd|usd_cdf}} par mois.',
        'Les dépenses fixes (courant, taxes, téléphone, loyer et salaires éventuels) sont de {{charges_fixes_mensuelles_usd|usd_cdf}} par mois.',
        contrat.RESTE_ET_USURE,
      ),
      consignes_ia: contrat.consignesFinances(),
    },
    risques: {
      titre: 'Les risques et comment y faire face',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        "Les principaux risques d'une boutique d'alimentation sont la hausse des prix d'achat, le crédit aux clients, les produits périmés et l'argent de la boutique mélangé à celui de la famille.",
        contrat.REPONSE_A_CHACUN,
      ),
      consignes_ia: contrat.consignesRisques(),
    },
    besoin_financement: {
      titre: "L'argent demandé et son usage",
      niveaux: [1, 2, 3, 4],
      exemples: ['duree_remboursement_mois', 'mensualite_estimee_usd'],
      estimations: ['garantie_loyer_usd', 'investissement_total_usd'],
      gabarit: contrat.gabaritBesoin(
        'Cette somme comprend {{stock_initial|usd_cdf}} pour le stock, {{investissement_total_usd|usd_cdf}} pour le matériel et les travaux, {{garantie_loyer_usd|usd_cdf}} pour la garantie du loyer et {{tresorerie_demarrage_usd|usd_cdf}} pour les frais des premières semaines.',
      ),
      consignes_ia: contrat.consignesBesoin(
        "Cite le matériel acheté et les produits du premier stock quand le texte ou le récit les donne ; n'invente aucun prix.",
        "Si la garantie du loyer est de 0 $, n'en parle pas.",
      ),
    },
  },

  pieces_justificatives: [
    contrat.PIECE_IDENTITE,
    {
      id: 'photo_boutique',
      document: 'Photos de la boutique et des étagères, ou du local prévu',
      type: 'photo',
      niveau_requis: 1,
      obligatoire: false,
    },
    {
      id: 'proforma_materiel',
      document: 'Factures pro forma des étagères, du frigo et des travaux',
      type: 'document',
      niveau_requis: 2,
      obligatoire: true,
      ou_l_obtenir: "Les menuisiers, les vendeurs d'appareils et les artisans (devis signé)",
    },
    {
      id: 'liste_stock',
      document: 'Liste du premier stock, avec les prix des grossistes',
      type: 'document',
      niveau_requis: 2,
      obligatoire: true,
      ou_l_obtenir: 'Les prix relevés chez les grossistes ou au marché',
      note: 'Une photo de la liste écrite à la main suffit.',
    },
    contrat.CONTRAT_BAIL,
    contrat.CAHIER_VENTES,
    contrat.RCCM,
    contrat.ID_NAT,
    contrat.NIF,
    {
      id: 'patente',
      document: "Patente ou autorisation d'ouverture donnée par la commune",
      type: 'document',
      niveau_requis: 3,
      obligatoire: false,
      ou_l_obtenir: "Le service des finances ou de l'économie de la commune",
      note: "Le nom exact, le montant et l'obligation sont à confirmer dans chaque commune, pour le petit commerce.",
    },
    {
      id: 'attestation_hygiene',
      document: "Attestation d'hygiène pour vendre des aliments",
      type: 'document',
      niveau_requis: 3,
      obligatoire: false,
      ou_l_obtenir: "Le service d'hygiène de la commune",
      note: "L'obligation est à confirmer dans chaque commune.",
    },
  ],

  sources_et_validation: {
    statut: 'estimation_a_valider_terrain',
    ville_reference: 'Kinshasa',
    autres_villes_pertinentes: [
      {
        ville: 'Lubumbashi',
        remarque:
          "La marchandise vient souvent de Zambie et d'Afrique du Sud, les prix s'affichent en dollars, et les habitudes de crédit ne sont pas les mêmes.",
      },
      {
        ville: 'Goma',
        remarque:
          "La marchandise passe par l'Ouganda, le Rwanda et la Tanzanie. Les prix et les ruptures suivent la sécurité des routes.",
      },
    ],
    date_estimation: '2026-10-15',
    points_a_valider: [
      "Ventes réelles d'une petite boutique de quartier à Kinshasa, un jour ordinaire, un jour de paie et un dimanche",
      'Écart moyen entre le prix du grossiste et celui de la boutique, par famille de produits',
      'Montant habituel du premier stock, et tous les combien de jours il se rachète',
      "Loyer et garantie (mois payés d'avance) d'un petit local de commerce, commune par commune",
      'Taxes, patente et papiers que la commune demande à une petite alimentation',
      'Part des pertes (produits périmés, cassés ou volés) et des ventes à crédit',
      "Prix de référence des produits de base (25 kg de riz, 5 litres d'huile, sucre) chez les grossistes de Kinshasa, Lubumbashi et Goma",
    ],
    sources: [contrat.ESTIMATION_REDACTION],
    validation: { valide_par: null, date: null, commentaire: null },
  },
};
