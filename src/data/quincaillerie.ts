/*
 * Describes a hardware and cement shop as one data object: the interview questions, the formulas,
 * the default figures, the warnings and the text templates of a business plan. Each question puts
 * its answer under a variable name, and the formulas combine those names with the ids of the
 * financial assumptions. The warning rules and the {{...}} placeholders then read the same names.
 * These links are plain strings, so renaming a variable or id means changing every formula,
 * condition, message and template that uses it. Wording and formulas not specific to this trade
 * come from the contrat and questions modules, sometimes spread and partly overridden here.
 */
import * as contrat from './commun/contrat';
import * as questions from './commun/questions';
import { fr, phrases, plage, type Modele } from './schema';

/**
 * With the defaults and middle assumptions, 15 sacks at 12 plus 100 of other goods give 280 a day,
 * so 'micro' (limit 600). A sack costs 10.8 + 0.4 = 11.2 and leaves 0.8. Monthly restocking is
 * (168 + 75 + 2.8) * 26 = 6390.8 against sales of 7280, leaving 889.2 before fixed costs. Weekly
 * purchases are 1597.7, so a stock of 3000 lasts about 1.9 weeks; with no purchases the formula
 * yields 0 instead of dividing by zero. Keep stock_depart out of investissement_total_usd, because
 * besoin_total_usd adds it separately and would count it twice.
 */
export const quincaillerie: Modele = {
  $schema: './schema.json',
  version_schema: '1.1',
  version_modele: '0.1.2',
  id: 'quincaillerie',
  nom: fr('Quincaillerie et dépôt de ciment'),
  secteur: 'commerce',
  description_simple: fr(
    'Tu vends du ciment, des fers, des tôles, des clous, de la peinture et de la plomberie. Tu sers les gens qui construisent, les maçons et les chantiers de ton quartier.',
  ),
  pictogramme: 'sac_ciment',
  mots_cles: [
    'quincaillerie',
    'ciment',
    'dépôt de ciment',
    'fer à béton',
    'tôles',
    'clous',
    'peinture',
    'plomberie',
    'matériaux de construction',
    'chantier',
  ],

  profils_taille: [
    {
      code: 'micro',
      libelle: 'Petit dépôt de quartier',
      effectif: plage(1, 2, 3),
      investissement_usd: plage(1500, 4000, 10000),
      description:
        'Une petite boutique sur une avenue, avec quelques dizaines de sacs de ciment, des clous, des fers et de la peinture. Les particuliers et les maçons paient au comptant.',
    },
    {
      code: 'petite',
      libelle: 'Quincaillerie bien fournie',
      effectif: plage(3, 5, 8),
      investissement_usd: plage(10000, 25000, 60000),
      description:
        'Un dépôt et une boutique, avec beaucoup de choix. Des chargeurs déchargent les camions. La livraison se fait en pousse-pousse ou en tricycle.',
    },
    {
      code: 'pme',
      libelle: 'Grossiste en matériaux de construction',
      effectif: plage(8, 15, 30),
      investissement_usd: plage(60000, 150000, 500000),
      description:
        'Le grossiste achète des camions entiers aux cimenteries et aux importateurs. Il vend aux revendeurs et aux entreprises de construction, et livre avec son véhicule.',
    },
  ],

  devise: {
    ...contrat.DOLLARS_ET_FRANCS,
    arrondi_cdf: 500,
    note: 'Le ciment, les fers et les tôles ont souvent leur prix en dollars. Les petits articles (clous au kilo, fil, vis) se paient souvent en francs congolais : la saisie propose donc les deux.',
  },

  entretien: [
    questions.nomProjet({
      texte: fr("Comment s'appelle ta quincaillerie ?"),
      aide: fr("Elle n'a pas encore de nom ? Dis celui que tu aimerais lui donner."),
    }),
    {
      ...questions.HISTOIRE,
      aide: fr('Dis ce que tu veux vendre, où, à qui et pourquoi. Deux minutes suffisent.'),
    },
    questions.experience({
      texte: fr('Depuis combien de temps vends-tu du ciment ou de la quincaillerie ?'),
      aide: fr('Compte aussi le temps passé chez un autre commerçant ou sur les chantiers.'),
    }),
    questions.stade({
      texte: fr('Où en est ta quincaillerie ?'),
      a_creer: fr("Je vais l'ouvrir"),
      existe: fr('Elle tourne déjà'),
      agrandir: fr("Elle tourne et je veux l'agrandir"),
    }),
    {
      id: 'q_sacs_ciment_jour',
      niveau: 1,
      bloc: 'vente',
      texte: fr('Combien de sacs de ciment veux-tu vendre par jour ?'),
      aide: fr(
        'Un petit dépôt vend souvent environ 15 sacs par jour. Pense à une journée normale.',
      ),
      type: 'nombre',
      unite: 'sacs par jour',
      min: 0,
      max: 3000,
      valeur_defaut: 15,
      variable: 'sacs_ciment_jour',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_prix_ciment',
      niveau: 1,
      bloc: 'vente',
      texte: fr("Ici, un sac de ciment se vend environ {{defaut}}. C'est ton prix ?"),
      aide: fr('Donne le prix du sac de 50 kg qui se vend le plus.'),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 3,
      max: 40,
      valeur_defaut: 12,
      variable: 'prix_sac_ciment',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_stock_depart',
      niveau: 1,
      bloc: 'argent_depart',
      texte: fr(
        "Remplir une petite quincaillerie coûte environ {{defaut}} à {{ville}}. C'est ton montant ?",
      ),
      aide: fr(
        "C'est l'argent de la première marchandise : ciment, fers, tôles, clous, peinture, tuyaux. Compte aussi celle que tu as déjà.",
      ),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 200,
      max: 500000,
      valeur_defaut: 3000,
      variable: 'stock_depart',
      condition: null,
      obligatoire: true,
    },
    questions.APPORT,
    {
      id: 'q_achat_ciment',
      niveau: 2,
      niveau_offre: 1,
      bloc: 'argent_mois',
      texte: fr("Chez le grossiste, un sac de ciment coûte environ {{defaut}}. C'est bien ça ?"),
      aide: fr("Donne le prix que tu paies, sans le transport jusqu'à ta boutique."),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 3,
      max: 40,
      valeur_defaut: 10.8,
      variable: 'achat_sac_ciment',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_ventes_autres_jour',
      niveau: 2,
      niveau_offre: 1,
      bloc: 'vente',
      texte: fr("À part le ciment, pour combien d'argent vas-tu vendre par jour ?"),
      aide: fr(
        "Compte les fers, les tôles, les clous, la peinture, les tuyaux : tout ce qui n'est pas du ciment. Un petit dépôt en vend souvent pour environ 100 dollars par jour.",
      ),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 0,
      max: 20000,
      valeur_defaut: 100,
      variable: 'ventes_autres_jour',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_gain_autres',
      niveau: 2,
      bloc: 'vente',
      texte: fr('Sur 100 dollars de ventes, sans le ciment, combien te reste-t-il ?'),
      aide: fr(
        'Enlève du prix de vente ce que tu as payé au grossiste. Souvent, il reste de 20 à 30 dollars sur 100.',
      ),
      type: 'nombre',
      unite: 'dollars sur 100 dollars vendus',
      min: 0,
      max: 80,
      valeur_defaut: 25,
      variable: 'gain_sur_100_autres',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_produits',
      niveau: 2,
      bloc: 'vente',
      texte: fr('Que vas-tu vendre ?'),
      aide: fr('Tu peux choisir plusieurs réponses.'),
      type: 'choix_multiple',
      options: [
        { valeur: 'ciment', libelle: fr('Ciment'), pictogramme: 'sac_ciment' },
        { valeur: 'fers', libelle: fr('Fers à béton'), pictogramme: 'fer_beton' },
        { valeur: 'toles', libelle: fr('Tôles'), pictogramme: 'tole' },
        {
          valeur: 'clous_quincaillerie',
          libelle: fr('Petits articles (clous, vis, fil, cadenas)'),
          pictogramme: 'clous',
        },
        { valeur: 'peinture', libelle: fr('Peinture'), pictogramme: 'pot_peinture' },
        {
          valeur: 'plomberie',
          libelle: fr('Plomberie (tuyaux, robinets)'),
          pictogramme: 'robinet',
        },
        {
          valeur: 'electricite',
          libelle: fr('Électricité (câbles, prises, ampoules)'),
          pictogramme: 'ampoule',
        },
        {
          valeur: 'outils',
          libelle: fr('Outils (pelles, truelles, brouettes)'),
          pictogramme: 'pelle',
        },
      ],
      unite: null,
      valeur_defaut: ['ciment', 'fers', 'toles', 'clous_quincaillerie', 'peinture'],
      variable: 'produits_vendus',
      condition: null,
      obligatoire: true,
    },
    questions.local({ texte: fr('À qui est le local de ta quincaillerie ?') }),
    questions.loyer({ max: 5000, valeur_defaut: 150 }),
    questions.clients({
      texte: fr('Qui va acheter chez toi ?'),
      options: [
        {
          valeur: 'particuliers',
          libelle: fr('Gens qui construisent leur maison'),
          pictogramme: 'maison',
        },
        { valeur: 'macons', libelle: fr('Maçons et chefs de chantier'), pictogramme: 'chantier' },
        {
          valeur: 'artisans',
          libelle: fr('Artisans (plombiers, électriciens, soudeurs)'),
          pictogramme: 'outils',
        },
        {
          valeur: 'entreprises',
          libelle: fr('Entreprises de construction'),
          pictogramme: 'camion',
        },
        { valeur: 'eglises_ecoles', libelle: fr('Églises, écoles et ONG'), pictogramme: 'eglise' },
        { valeur: 'revendeurs', libelle: fr('Petits revendeurs'), pictogramme: 'boutique' },
      ],
      valeur_defaut: ['particuliers', 'macons'],
    }),
    questions.concurrents({
      texte: fr('Combien de quincailleries ou de dépôts de ciment y a-t-il près de toi ?'),
    }),
    questions.atouts({
      texte: fr("Pourquoi les gens vont-ils acheter chez toi plutôt qu'ailleurs ?"),
      options: [
        { valeur: 'prix', libelle: fr('Moins cher'), pictogramme: 'etiquette_prix' },
        {
          valeur: 'toujours_stock',
          libelle: fr('Toujours du ciment en stock'),
          pictogramme: 'stock_plein',
        },
        { valeur: 'choix', libelle: fr('Beaucoup de choix'), pictogramme: 'catalogue' },
        { valeur: 'proche', libelle: fr('Près des chantiers'), pictogramme: 'position' },
        { valeur: 'livraison', libelle: fr('Livraison au chantier'), pictogramme: 'livraison' },
        { valeur: 'conseil', libelle: fr('Bons conseils'), pictogramme: 'coeur' },
        { valeur: 'credit', libelle: fr('Crédit aux clients connus'), pictogramme: 'poignee_main' },
      ],
    }),
    questions.employes({
      texte: fr('Combien de personnes vas-tu payer pour travailler avec toi ?'),
      aide: fr(
        'Ne te compte pas. Compte le vendeur et le chargeur payés au mois, pas les porteurs payés au sac.',
      ),
      valeur_defaut: 1,
    }),
    questions.salaire({ max: 2000, valeur_defaut: 100 }),
    questions.dureeRemboursement(),
    questions.RCCM,
    questions.photoLocal({ texte: fr('Prends une photo de ton dépôt ou de ta boutique.') }),
  ],

  variables_calculees: [
    {
      id: 'ventes_ciment_jour_usd',
      libelle: 'Argent du ciment vendu en une journée',
      formule: 'sacs_ciment_jour * prix_sac_ciment',
      unite: 'USD par jour',
    },
    {
      id: 'ventes_jour_usd',
      libelle: "Ventes d'une journée : ciment et autres articles",
      formule: 'ventes_ciment_jour_usd + ventes_autres_jour',
      unite: 'USD par jour',
    },
    {
      id: 'profil_taille',
      libelle: "Taille de la quincaillerie, selon les ventes d'une journée",
      formule: "si(ventes_jour_usd <= 600, 'micro', si(ventes_jour_usd <= 3000, 'petite', 'pme'))",
      unite: 'code : micro, petite ou pme',
    },
    {
      id: 'cout_sac_rendu_usd',
      libelle: "Coût d'un sac de ciment arrivé à la boutique : achat et transport",
      formule: 'achat_sac_ciment + transport_par_sac_ciment',
      unite: 'USD par sac',
    },
    {
      id: 'gain_par_sac_usd',
      libelle: 'Ce qui reste sur chaque sac vendu',
      formule: 'prix_sac_ciment - cout_sac_rendu_usd',
      unite: 'USD par sac',
    },
    {
      id: 'taux_gain_autres',
      libelle: 'Part du prix qui reste sur les autres articles, une fois le grossiste payé',
      formule: 'gain_sur_100_autres / 100',
      unite: 'fraction de 0 à 1',
    },
    {
      id: 'ca_mensuel_usd',
      libelle: 'Ventes du mois',
      formule: 'ventes_jour_usd * jours_activite_par_mois',
      unite: 'USD par mois',
    },
    {
      id: 'couts_variables_mensuels_usd',
      libelle:
        'Marchandise rachetée dans le mois pour remplacer ce qui est vendu, avec la casse et les pertes',
      formule:
        '(sacs_ciment_jour * cout_sac_rendu_usd + ventes_autres_jour * (1 - taux_gain_autres) + ventes_jour_usd * pertes_par_dollar_vendu) * jours_activite_par_mois',
      unite: 'USD par mois',
    },
    {
      id: 'gain_marchandises_mensuel_usd',
      libelle: 'Ce qui reste des ventes du mois une fois la marchandise rachetée',
      formule: 'ca_mensuel_usd - couts_variables_mensuels_usd',
      unite: 'USD par mois',
    },
    contrat.MASSE_SALARIALE,
    {
      id: 'charges_fixes_mensuelles_usd',
      libelle: 'Loyer, salaires, gardien, taxes, transport et autres dépenses fixes du mois',
      formule:
        "si(statut_local == 'loue' ou statut_local == 'cherche', loyer, 0) + masse_salariale_usd + gardiennage + taxes_locales + energie + transport_communication",
      unite: 'USD par mois',
    },
    contrat.BENEFICE_MENSUEL,
    {
      id: 'investissement_total_usd',
      libelle: 'Matériel et travaux pour démarrer, sans la marchandise',
      formule: 'rayonnages + amenagement_local + petit_materiel',
      unite: 'USD',
    },
    {
      id: 'usure_materiel_mensuelle_usd',
      libelle: 'Argent à mettre de côté chaque mois pour remplacer le matériel',
      formule: '(rayonnages / 5 + amenagement_local / 5 + petit_materiel / 3) / 12',
      unite: 'USD par mois',
    },
    {
      id: 'achats_semaine_usd',
      libelle: 'Marchandise à racheter chaque semaine pour ne manquer de rien',
      formule: 'couts_variables_mensuels_usd / 4',
      unite: 'USD par semaine',
    },
    {
      id: 'semaines_de_stock',
      libelle: 'Semaines de ventes que couvre le stock de départ',
      formule: 'si(achats_semaine_usd > 0, stock_depart / achats_semaine_usd, 0)',
      unite: 'semaines',
    },
    {
      id: 'tresorerie_demarrage_usd',
      libelle: 'Argent gardé au départ pour les dépenses fixes des premières semaines',
      formule: 'charges_fixes_mensuelles_usd * tresorerie_demarrage_mois',
      unite: 'USD',
    },
    {
      id: 'besoin_total_usd',
      libelle: 'Argent nécessaire en tout : matériel, marchandise et argent de départ',
      formule: 'investissement_total_usd + stock_depart + tresorerie_demarrage_usd',
      unite: 'USD',
    },
    ...contrat.CALCULS_DU_CREDIT,
  ],

  hypotheses_financieres: {
    ville_reference: 'Kinshasa',
    investissements: [
      {
        id: 'stock_depart',
        poste: 'Stock de départ : ciment, fers, tôles, clous, peinture, plomberie, électricité',
        prix_unitaire_usd: plage(1000, 3000, 50000),
        quantite_typique: 1,
        duree_amortissement_ans: 0,
        obligatoire: true,
        note: "Ce n'est pas du matériel : la marchandise se vend et se rachète. Elle compte à part dans le besoin total, et pas dans l'usure. Pour un petit dépôt : une centaine de sacs de ciment (un peu plus de 1 000 dollars) et 2 000 dollars d'autres articles.",
      },
      {
        id: 'rayonnages',
        poste: 'Étagères, casiers, comptoir, et palettes pour poser le ciment',
        prix_unitaire_usd: plage(100, 300, 1500),
        quantite_typique: 1,
        duree_amortissement_ans: 5,
        obligatoire: true,
        occasion_possible: true,
        note: 'Des palettes ou des planches sous les sacs protègent le ciment du sol humide.',
      },
      {
        id: 'amenagement_local',
        poste: 'Travaux dans le local : porte en métal, grilles, toit étanche, sol surélevé',
        prix_unitaire_usd: plage(100, 400, 3000),
        quantite_typique: 1,
        duree_amortissement_ans: 5,
        obligatoire: true,
        note: 'En saison des pluies, un toit qui coule peut durcir tout le stock de ciment.',
      },
      {
        id: 'petit_materiel',
        poste:
          'Petit matériel : balance, mètre, scie à métaux, cisaille, brouette, cadenas, cahiers',
        prix_unitaire_usd: plage(50, 150, 500),
        quantite_typique: 1,
        duree_amortissement_ans: 3,
        obligatoire: true,
      },
    ],
    charges_fixes_mensuelles: [
      {
        id: 'loyer',
        poste: 'Loyer de la boutique ou du dépôt',
        categorie: 'loyer',
        montant_mensuel_usd: plage(50, 150, 600),
        note: "Plus cher sur une grande avenue. Quand le bailleur demande une garantie (souvent plusieurs mois d'avance), l'ajouter à l'argent de départ.",
      },
      {
        id: 'salaire_employe',
        poste: "Salaire d'une personne (vendeur, magasinier ou chargeur)",
        categorie: 'salaires',
        montant_mensuel_usd: plage(60, 100, 200),
      },
      {
        id: 'gardiennage',
        poste: 'Gardien de nuit',
        categorie: 'autre',
        montant_mensuel_usd: plage(0, 20, 80),
        note: 'Souvent partagé avec les boutiques voisines.',
      },
      {
        id: 'taxes_locales',
        poste: 'Taxes et redevances (patente, commune, hygiène, impôt forfaitaire)',
        categorie: 'taxes',
        montant_mensuel_usd: plage(10, 30, 100),
        note: 'Change beaucoup selon la commune et les passages des services. À confirmer à la commune.',
      },
      {
        id: 'energie',
        poste: "Courant de la SNEL ou petit groupe électrogène, pour l'éclairage",
        categorie: 'energie',
        montant_mensuel_usd: plage(5, 15, 60),
      },
      {
        id: 'transport_communication',
        poste: 'Déplacements chez les grossistes, crédit de téléphone et mobile money',
        categorie: 'transport',
        montant_mensuel_usd: plage(10, 40, 120),
      },
    ],
    couts_variables_unitaires: [
      {
        id: 'achat_sac_ciment',
        poste: 'Achat du ciment chez le grossiste ou au dépôt de la cimenterie',
        unite: 'sac de 50 kg',
        cout_unitaire_usd: plage(8, 10.8, 16),
        note: 'Le prix bouge vite : pénurie, taux du dollar, ciment local ou importé. Il baisse quand on achète un camion entier.',
      },
      {
        id: 'transport_par_sac_ciment',
        poste: "Transport et déchargement du ciment jusqu'à la boutique (camion, porteurs)",
        unite: 'sac de 50 kg',
        cout_unitaire_usd: plage(0.1, 0.4, 1),
      },
      {
        id: 'pertes_par_dollar_vendu',
        poste: 'Pertes : ciment durci, sacs déchirés, fers rouillés, vols',
        unite: 'USD vendu',
        cout_unitaire_usd: plage(0, 0.01, 0.03),
        note: 'Environ 1 dollar perdu pour 100 dollars vendus, quand le stock reste au sec.',
      },
    ],
    prix_de_vente: [
      {
        id: 'prix_sac_ciment',
        produit: 'Sac de ciment de 50 kg',
        unite: 'sac',
        prix_vente_usd: plage(9, 12, 18),
        part_des_ventes: 0.6,
        note: 'Chaque sac rapporte peu, mais il fait venir des clients qui achètent aussi le reste.',
      },
      {
        id: 'prix_barre_fer',
        produit: 'Fer à béton de 12 mm, barre de 12 m (repère)',
        unite: 'barre',
        prix_vente_usd: plage(6, 9, 14),
        part_des_ventes: 0.2,
        note: 'Repère pour le plan. Compté dans les ventes des autres articles.',
      },
      {
        id: 'prix_tole',
        produit: 'Tôle ondulée de 2 à 3 m (repère)',
        unite: 'tôle',
        prix_vente_usd: plage(4, 8, 15),
        part_des_ventes: 0.2,
        note: 'Repère pour le plan. Comptée dans les ventes des autres articles, avec les clous, la peinture et la plomberie.',
      },
    ],
    volumes_typiques: [
      {
        id: 'sacs_ciment_jour',
        libelle: 'Sacs de ciment vendus par jour',
        unite: 'sacs par jour',
        par_profil: {
          micro: plage(5, 15, 40),
          petite: plage(40, 80, 200),
          pme: plage(200, 500, 2000),
        },
      },
      {
        id: 'ventes_autres_jour',
        libelle: 'Ventes des autres articles par jour (fers, tôles, clous, peinture, plomberie)',
        unite: 'USD par jour',
        par_profil: {
          micro: plage(30, 100, 250),
          petite: plage(250, 600, 1500),
          pme: plage(1500, 3000, 10000),
        },
      },
    ],
    jours_activite_par_mois: plage(24, 26, 28),
    saisonnalite: {
      coefficients_mensuels: [0.95, 0.95, 0.9, 0.85, 0.95, 1.15, 1.2, 1.2, 1.1, 0.9, 0.85, 0.95],
      commentaire:
        "À Kinshasa, on construit surtout pendant la grande saison sèche, de juin à septembre : le ciment et les fers partent beaucoup plus. Les fortes pluies de mars, d'avril et de novembre ralentissent les chantiers. Le stock se remplit en mai, avant la saison sèche.",
    },
    delai_demarrage_mois: plage(0.25, 0.5, 1),
    tresorerie_demarrage_mois: plage(0.5, 1, 2),
    notes: [
      contrat.NOTE_VALEURS_TYPIQUES,
      contrat.NOTE_VOLUMES_TYPIQUES,
      "Dans le commerce, le bénéfice vient de l'écart entre le prix de vente et le prix d'achat. Le ciment rapporte peu par sac mais part vite ; les petits articles rapportent plus mais restent plus longtemps sur les étagères.",
      "Le stock de départ compte dans le besoin total, mais pas dans l'usure du matériel.",
    ],
  },

  regles_coherence: [
    {
      id: 'r_ciment_a_perte',
      description: "Le sac de ciment se vend au prix qu'il coûte à la boutique, ou moins cher.",
      alerte_si: 'prix_sac_ciment <= cout_sac_rendu_usd',
      niveau: 'a_verifier',
      message: fr(
        'Arrivé dans ta boutique, un sac de ciment te coûte environ {{cout_sac_rendu_usd|usd_cdf}}, et tu le vends {{prix_sac_ciment|usd_cdf}}. Il ne te reste rien. On regarde les deux prix ?',
      ),
      questions_concernees: ['q_prix_ciment', 'q_achat_ciment'],
    },
    {
      id: 'r_prix_ciment_inhabituel',
      description: 'Le prix du sac de ciment est loin des prix observés.',
      alerte_si: 'prix_sac_ciment < 8 ou prix_sac_ciment > 20',
      niveau: 'a_verifier',
      message: fr(
        "Tu as dit {{prix_sac_ciment|usd_cdf}} pour un sac de ciment. C'est très différent des prix habituels. Est-ce bien le prix d'un sac de 50 kg ?",
      ),
      questions_concernees: ['q_prix_ciment'],
    },
    {
      id: 'r_gain_autres_eleve',
      description: 'Il reste plus de 45 % du prix sur les autres articles.',
      alerte_si: 'taux_gain_autres > 0.45',
      niveau: 'a_verifier',
      message: fr(
        "Garder {{gain_sur_100_autres|nombre}} dollars sur 100 vendus, c'est beaucoup en quincaillerie. As-tu bien enlevé le prix payé au grossiste ?",
      ),
      questions_concernees: ['q_gain_autres'],
    },
    {
      id: 'r_gain_autres_faible',
      description: 'Il reste moins de 10 % du prix sur les autres articles.',
      alerte_si: 'ventes_autres_jour > 0 et taux_gain_autres < 0.1',
      niveau: 'conseil',
      message: fr(
        "Sur 100 dollars de ventes, sans le ciment, tu en gardes {{gain_sur_100_autres|nombre}}. C'est trop peu pour payer un loyer et un vendeur. Un plus gros grossiste te ferait-il un meilleur prix ?",
      ),
      questions_concernees: ['q_gain_autres'],
    },
    {
      id: 'r_stock_trop_petit',
      description: "Le stock de départ couvre moins d'une semaine de ventes.",
      alerte_si: 'stock_depart < achats_semaine_usd',
      niveau: 'a_verifier',
      message: fr(
        "Avec {{stock_depart|usd_cdf}} de marchandise, ta boutique sera vide en moins d'une semaine. Sacs de ciment à vendre par jour : {{sacs_ciment_jour|nombre}}. On revoit le stock ou les ventes ?",
      ),
      questions_concernees: ['q_stock_depart', 'q_sacs_ciment_jour', 'q_ventes_autres_jour'],
    },
    {
      id: 'r_stock_dort',
      description: 'Le stock de départ couvre plus de 12 semaines de ventes.',
      alerte_si: 'semaines_de_stock > 12',
      niveau: 'conseil',
      message: fr(
        'Il te faudrait environ {{semaines_de_stock|nombre}} semaines pour vendre tout ce stock. Pendant ce temps, ton argent dort sur les étagères. Peux-tu commencer avec moins, et racheter souvent ?',
      ),
      questions_concernees: ['q_stock_depart', 'q_ventes_autres_jour'],
    },
    {
      ...contrat.PERTE_MENSUELLE,
      message: fr(
        "Avec ces chiffres, le mois se termine à environ {{benefice_mensuel_usd|usd_cdf}} : tu perds de l'argent. Souvent, cela vient du loyer ou des ventes de petits articles. On regarde encore ?",
      ),
      questions_concernees: ['q_ventes_autres_jour', 'q_gain_autres', 'q_loyer', 'q_employes'],
    },
    {
      id: 'r_salaires_lourds',
      description: 'Les salaires prennent plus de la moitié de ce que laisse la marchandise.',
      alerte_si:
        'masse_salariale_usd > 0 et masse_salariale_usd > 0.5 * gain_marchandises_mensuel_usd',
      niveau: 'a_verifier',
      message: fr(
        'Les salaires prennent plus de la moitié de ce que tu gagnes sur la marchandise. Peux-tu commencer avec moins de monde ?',
      ),
      questions_concernees: ['q_employes', 'q_salaire'],
    },
    {
      id: 'r_debutant_gros_stock',
      description: 'Aucune expérience du métier et un gros stock de départ.',
      alerte_si: "experience_metier == 'jamais' et stock_depart > 8000",
      niveau: 'conseil',
      message: fr(
        "Tu débutes dans ce métier, avec un gros stock. Travaille d'abord quelques mois chez un quincaillier, ou commence plus petit. Cela rassurera aussi le prêteur.",
      ),
      questions_concernees: ['q_experience', 'q_stock_depart'],
    },
    {
      id: 'r_credit_clients',
      description: 'Le crédit aux clients fait partie des atouts.',
      alerte_si: "contient(atouts, 'credit')",
      niveau: 'conseil',
      message: fr(
        "Vendre à crédit attire des clients, mais l'argent ne revient pas toujours. Note chaque crédit dans un cahier, et fixe une limite pour chaque client.",
      ),
      questions_concernees: ['q_atouts'],
    },
    contrat.APPORT_FAIBLE,
    {
      ...contrat.REMBOURSEMENT_LOURD,
      questions_concernees: ['q_duree_remboursement', 'q_apport', 'q_stock_depart'],
    },
  ],

  risques_types: [
    {
      id: 'risque_prix_ciment',
      risque:
        "Le prix du ciment ou des fers monte d'un coup, ou le ciment manque chez les grossistes : pénurie, taux du dollar, route ou port bloqué.",
      probabilite: 'forte',
      impact: 'fort',
      parade:
        'Travailler avec deux ou trois grossistes. Acheter plus quand le prix est bas, surtout avant la saison sèche. Changer et afficher le prix de vente le jour même.',
    },
    {
      id: 'risque_ciment_durci',
      risque: "Le ciment prend l'humidité et durcit. Les fers et les tôles rouillent.",
      probabilite: 'moyenne',
      impact: 'moyen',
      parade:
        "Avoir un toit étanche. Poser les sacs sur des palettes, loin des murs. Vendre d'abord les plus anciens, et ne pas garder le ciment plus de deux ou trois mois.",
    },
    {
      id: 'risque_credit_impaye',
      risque: 'Des maçons ou des clients achètent à crédit et ne paient pas.',
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        'Faire crédit seulement aux clients connus, avec une limite pour chacun. Tout noter dans un cahier signé. Ne pas redonner de crédit avant le paiement du dernier.',
    },
    {
      id: 'risque_stock_qui_dort',
      risque:
        "Trop de marchandise ne se vend pas (mauvaise taille, mauvaise couleur de peinture) et bloque l'argent.",
      probabilite: 'moyenne',
      impact: 'moyen',
      parade:
        'Commencer par les articles les plus demandés. Noter ce que les clients cherchent et ne trouvent pas. Racheter souvent, en petites quantités.',
    },
    {
      id: 'risque_saison_pluies',
      risque: "Pendant les grandes pluies, les chantiers s'arrêtent et les ventes baissent.",
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        "Mettre de l'argent de côté en saison sèche. Acheter moins de ciment en saison des pluies, et vendre plus de plomberie, d'électricité et de peinture, pour les travaux à l'intérieur.",
    },
    {
      id: 'risque_vol',
      risque: 'La marchandise ou la recette est volée, la nuit ou par un employé.',
      probabilite: 'moyenne',
      impact: 'fort',
      parade:
        'Poser une porte en métal et de bons cadenas, et payer un gardien. Compter le stock chaque semaine. Déposer la recette chaque jour par mobile money ou à la COOPEC.',
    },
    {
      id: 'risque_concurrence',
      risque: 'Un grossiste ou une grande quincaillerie ouvre tout près et vend moins cher.',
      probabilite: 'moyenne',
      impact: 'moyen',
      parade:
        'Miser sur la proximité, les conseils, la vente au kilo ou à la pièce, et la livraison sur les chantiers du quartier.',
    },
    {
      id: 'risque_tracasseries',
      risque:
        "Les taxes et les contrôles se multiplient : commune, services de l'État, agents de passage.",
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        'Tenir les papiers à jour (RCCM, patente) et garder tous les reçus. Rejoindre une association de commerçants ou la FEC.',
    },
  ],

  sections_zr: {
    resume: {
      titre: 'Résumé du projet',
      niveaux: [1, 2, 3, 4],
      gabarit: phrases(
        '{{nom_projet}} est une quincaillerie avec un dépôt de ciment, à {{ville}}.',
        contrat.SITUATION,
        contrat.EXPERIENCE,
        "Pour les sacs de ciment, l'objectif est d'en vendre {{sacs_ciment_jour|nombre}} par jour, à {{prix_sac_ciment|usd_cdf}} le sac.",
        'Avec les autres articles, les ventes sont estimées à {{ca_mensuel_usd|usd_cdf}} par mois ; une fois les dépenses payées, il en reste environ {{benefice_mensuel_usd|usd_cdf}}.',
        'Le projet a besoin de {{besoin_total_usd|usd_cdf}} en tout.',
        'La marchandise y compte pour {{stock_depart|usd_cdf}}.',
        contrat.APPORT_ET_RESTE,
      ),
      consignes_ia: phrases(
        'Écris 5 à 7 phrases au plus, positives et concrètes.',
        'Commence par ce que vend la quincaillerie et où elle se trouve.',
        'Si le récit contient une phrase forte, reprends-la.',
        "N'écris aucun chiffre qui n'est pas dans le texte.",
      ),
    },
    projet: {
      titre: 'Le projet et la personne qui le porte',
      niveaux: [1, 2, 3, 4],
      gabarit: contrat.GABARIT_PROJET,
      consignes_ia: contrat.consignesProjet(
        "le quartier, l'avenue, les chantiers proches, l'expérience",
      ),
    },
    marche: {
      titre: 'Les clients',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        "À {{ville}}, beaucoup de familles construisent leur maison petit à petit, selon leurs économies, et les quartiers s'étendent.",
        'Clients visés : « {{types_clients|liste}} ».',
        'Marchandise vendue : « {{produits_vendus|liste}} ».',
        "En sacs de ciment, l'objectif du jour est de {{sacs_ciment_jour|nombre}} ; pour les autres articles, il est de {{ventes_autres_jour|usd_cdf}}.",
        'La quincaillerie est ouverte environ {{jours_activite_par_mois|nombre}} jours par mois.',
        'Les ventes sont nettement plus fortes en saison sèche, quand on construit le plus.',
      ),
      consignes_ia: phrases(
        'Écris 4 à 6 phrases.',
        "Explique d'abord, simplement, pourquoi ces clients reviennent : on construit par étapes, on entretient sa maison, on fait de petits travaux.",
        'Parle de la saison sèche et de la baisse des ventes en saison des pluies.',
        "Ne cite aucune statistique nationale qui n'est pas dans le texte.",
      ),
    },
    concurrence: {
      titre: 'La concurrence',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'Quincailleries et dépôts de ciment dans les environs : « {{nb_concurrents|libelle}} ».',
        contrat.ATOUTS,
      ),
      consignes_ia: phrases(
        'Écris 3 à 5 phrases.',
        "Présente d'abord les concurrents, honnêtement et sans les rabaisser.",
        "Explique que le ciment se vend presque partout au même prix : la différence se fait sur le stock disponible, la proximité, le conseil et la livraison. N'attribue à la quincaillerie que les atouts du texte.",
        "S'il n'y a aucun concurrent, dis que c'est une chance, à confirmer sur place.",
        "N'invente ni nom ni prix de concurrent.",
      ),
    },
    commercial: {
      titre: 'La vente des matériaux',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'Un sac de ciment se vend {{prix_sac_ciment|usd_cdf}} et coûte environ {{achat_sac_ciment|usd_cdf}} chez le grossiste.',
        'Une fois le transport payé, il reste environ {{gain_par_sac_usd|usd_cdf}} par sac.',
        'Sur les autres articles, il reste environ {{taux_gain_autres|pourcent}} du prix de vente.',
        contrat.ACHETEURS,
      ),
      consignes_ia: phrases(
        'Écris 4 à 6 phrases.',
        "Explique d'abord que le ciment fait venir les clients, et que les petits articles laissent une plus grande part de leur prix, si les chiffres du texte le montrent.",
        'Parle de la vente au kilo ou à la pièce, de la livraison et du crédit aux clients seulement si le texte ou le récit en parle.',
        "Reste prudent là où l'information manque.",
      ),
    },
    operations: {
      titre: "Les achats, le stock et l'organisation",
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'Local : « {{statut_local|libelle}} ».',
        'Le stock est de {{stock_depart|usd_cdf}} ; en semaines de ventes, cela en fait environ {{semaines_de_stock|nombre}}.',
        'Chaque semaine, il faut racheter environ {{achats_semaine_usd|usd_cdf}} de marchandise.',
        'Un sac de ciment arrivé à la boutique revient à environ {{cout_sac_rendu_usd|usd_cdf}}, transport compris.',
      ),
      consignes_ia: phrases(
        'Écris 5 à 7 phrases.',
        "Décris le travail dans l'ordre : achat chez le grossiste ou au dépôt de la cimenterie, transport, rangement au sec sur des palettes, vente, cahier de stock.",
        "Insiste sur deux points : protéger le ciment de l'humidité, et remplir le stock avant la saison sèche.",
        "Ne dis pas qu'une chose est déjà faite si le texte ou le récit ne le dit pas, et n'invente aucun fournisseur.",
      ),
    },
    equipe: {
      titre: "L'équipe",
      niveaux: [2, 3, 4],
      gabarit: phrases(
        contrat.GABARIT_EQUIPE,
        'Les porteurs qui déchargent les camions sont payés à la tâche.',
      ),
      consignes_ia: phrases(
        'Écris 3 à 5 phrases.',
        "Présente d'abord les rôles probables : vendeur, magasinier, chargeur, gardien.",
        'Mets en valeur les emplois créés dans le quartier, quand il y en a.',
        'Dis qui tient la caisse et le cahier de stock, si le récit le dit.',
        "N'invente aucun nom.",
      ),
    },
    finances: {
      titre: 'Les chiffres',
      niveaux: [1, 2, 3, 4],
      estimations: ['charges_fixes_mensuelles_usd'],
      gabarit: phrases(
        'Les ventes sont estimées à {{ca_mensuel_usd|usd_cdf}} par mois.',
        'Racheter la marchandise vendue coûte {{couts_variables_mensuels_usd|usd_cdf}} par mois, pertes comprises.',
        'Il reste donc {{gain_marchandises_mensuel_usd|usd_cdf}} par mois sur la marchandise, avant les dépenses fixes.',
        'Les dépenses fixes (gardien, taxes, courant, transport, loyer et salaires éventuels) sont de {{charges_fixes_mensuelles_usd|usd_cdf}} par mois.',
        contrat.RESTE_ET_USURE,
      ),
      consignes_ia: contrat.consignesFinances(
        "Rappelle que, dans le commerce, l'argent des ventes n'est pas le bénéfice.",
      ),
    },
    risques: {
      titre: 'Les risques et comment y faire face',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        "Les principaux risques d'une quincaillerie sont la hausse du prix ou la pénurie du ciment, l'humidité qui abîme le stock, les crédits impayés et la baisse des ventes en saison des pluies.",
        contrat.REPONSE_A_CHACUN,
      ),
      consignes_ia: contrat.consignesRisques(),
    },
    besoin_financement: {
      titre: "L'argent demandé et son usage",
      niveaux: [1, 2, 3, 4],
      exemples: ['duree_remboursement_mois', 'mensualite_estimee_usd'],
      gabarit: contrat.gabaritBesoin(
        'Cette somme comprend {{stock_depart|usd_cdf}} pour la marchandise, {{investissement_total_usd|usd_cdf}} pour les étagères, les travaux et le petit matériel, et {{tresorerie_demarrage_usd|usd_cdf}} pour les dépenses fixes du premier mois.',
      ),
      consignes_ia: contrat.consignesBesoin(
        "Répartis la marchandise par famille (ciment, fers, tôles, petits articles) seulement si le récit donne les montants ; n'invente aucun prix.",
        "Dis que la marchandise achetée se revend, et qu'elle peut servir en partie de garantie.",
      ),
    },
  },

  pieces_justificatives: [
    contrat.PIECE_IDENTITE,
    {
      id: 'photo_boutique',
      document: 'Photos de la boutique ou du dépôt, ou du local prévu',
      type: 'photo',
      niveau_requis: 1,
      obligatoire: false,
    },
    {
      id: 'photo_stock',
      document: 'Photos de la marchandise en stock',
      type: 'photo',
      niveau_requis: 2,
      obligatoire: false,
      note: 'Seulement si la quincaillerie tourne déjà.',
    },
    {
      id: 'proforma_marchandises',
      document:
        'Factures pro forma ou listes de prix des grossistes pour la marchandise, et devis des étagères et des travaux',
      type: 'document',
      niveau_requis: 2,
      obligatoire: true,
      ou_l_obtenir:
        'Les grossistes, les dépôts des cimenteries, et le menuisier ou le soudeur pour les étagères et la porte',
    },
    contrat.CONTRAT_BAIL,
    {
      ...contrat.CAHIER_VENTES,
      document: "Cahier de ventes et d'achats, ou relevé mobile money des 3 derniers mois",
    },
    contrat.RCCM,
    contrat.ID_NAT,
    contrat.NIF,
    {
      id: 'patente',
      document: 'Patente ou permis de petit commerce',
      type: 'document',
      niveau_requis: 3,
      obligatoire: false,
      ou_l_obtenir: "La commune ou les services de la province (division de l'économie)",
      note: 'Le nom exact du papier, son prix et le bureau qui le donne sont à confirmer, selon la commune et la taille de la boutique.',
    },
  ],

  sources_et_validation: {
    statut: 'estimation_a_valider_terrain',
    ville_reference: 'Kinshasa',
    autres_villes_pertinentes: [
      {
        ville: 'Lubumbashi',
        remarque:
          'La demande est forte, avec les mines et la construction. Le ciment et les fers viennent souvent de Zambie, à des prix qui ne sont pas ceux de Kinshasa. La saison sèche va de mai à octobre.',
      },
      {
        ville: 'Goma',
        remarque:
          "Les matériaux passent souvent par l'Ouganda, le Rwanda ou la Tanzanie. Les prix et l'approvisionnement dépendent de la sécurité et des frontières.",
      },
    ],
    date_estimation: '2026-10-15',
    points_a_valider: [
      "Prix d'achat et de vente du sac de ciment de 50 kg, local et importé, chez les grossistes et dans les dépôts de quartier, commune par commune à Kinshasa",
      'Gain réel sur les petits articles, pour 100 dollars vendus',
      'Sacs de ciment vendus par jour dans un petit dépôt, en saison sèche et en saison des pluies',
      "Valeur du stock de départ d'une petite quincaillerie, et temps qu'il met à se vendre",
      "Coût du transport et du déchargement d'un sac, du grossiste à la boutique",
      "Loyer d'une boutique sur une avenue passante, et garantie demandée",
      'Taxes locales et patente réellement payées par une petite quincaillerie',
    ],
    sources: [contrat.ESTIMATION_REDACTION],
    validation: { valide_par: null, date: null, commentaire: null },
  },
};
