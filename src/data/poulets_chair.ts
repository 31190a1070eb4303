/*
 * Describes a broiler-raising business purely as data: the formulas, conditions and templates are
 * strings that the engine interprets. Interview answers fill named variables, and the typical
 * middle figure of a range stands in where an answer is absent. The batch size selects a profile,
 * which selects surface, feed, mortality and cycle length; formulas then work out one batch,
 * convert it to a monthly average and derive the cash needed. Rules and plan sections read those
 * same names. Since the links are plain text, renaming a variable or an id means updating every
 * formula, rule and placeholder that mentions it.
 */
import * as contrat from './commun/contrat';
import * as questions from './commun/questions';
import { fr, phrases, plage, type Modele } from './schema';

/**
 * Formulas refer only to results listed above them, so keep that order. Dead chicks count for half
 * their feed: 8 % mortality removes 4 %, taking 2250 kg to 2160. The divisors in
 * usure_materiel_mensuelle_usd repeat the duree_amortissement_ans values, and new equipment must
 * be added there and to investissement_total_usd by hand. Several valeur_defaut entries repeat the
 * micro profile's middle figures (500, 60, 8), so change both together. The seasonal coefficients
 * add up to 12, which leaves the yearly total unchanged. Rules r_vente_a_perte and r_marge_faible
 * exclude each other through their price comparison.
 */
export const pouletsChair: Modele = {
  $schema: './schema.json',
  version_schema: '1.1',
  version_modele: '0.1.2',
  id: 'poulets_chair',
  nom: fr('Élevage de poulets de chair'),
  secteur: 'elevage',
  description_simple: fr(
    "Tu achètes des poussins d'un jour et tu les nourris environ 6 semaines au poulailler. Tu vends les poulets aux gens du quartier, aux mamans du marché et aux restaurants.",
  ),
  pictogramme: 'poulet',
  mots_cles: [
    'poulet',
    'poulets de chair',
    'poussins',
    'poulailler',
    'élevage',
    'volaille',
    'bande',
    'nsoso',
  ],

  profils_taille: [
    {
      code: 'micro',
      libelle: 'Petit poulailler familial',
      effectif: plage(1, 1, 3),
      investissement_usd: plage(600, 1600, 4000),
      description:
        'Un poulailler de 20 à 100 m², dans la parcelle familiale ou en périphérie. Une seule bande à la fois, de 100 à 1 000 poussins. Les poulets se vendent dans le quartier et aux revendeuses.',
    },
    {
      code: 'petite',
      libelle: 'Élevage de quartier équipé',
      effectif: plage(2, 3, 6),
      investissement_usd: plage(4000, 12000, 30000),
      description:
        'Un ou deux bâtiments et 1 000 à 5 000 poussins par bande. Les poulets sont livrés aux restaurants, aux alimentations et aux hôtels.',
    },
    {
      code: 'pme',
      libelle: 'Ferme avicole',
      effectif: plage(6, 12, 30),
      investissement_usd: plage(30000, 80000, 250000),
      description:
        'Plusieurs bâtiments, avec une nouvelle bande chaque semaine. Un abattoir, une chambre froide et un réseau de clients réguliers.',
    },
  ],

  devise: {
    ...contrat.DOLLARS_ET_FRANCS,
    arrondi_cdf: 50,
    note: "Un poulet vivant se marchande souvent en francs : « nsoso ya 20 000 ». Les poussins et l'aliment se paient souvent en dollars. La saisie doit donc proposer les deux monnaies.",
  },

  entretien: [
    questions.nomProjet({
      texte: fr("Comment s'appelle ton élevage ?"),
      aide: fr("Il n'a pas encore de nom ? Dis celui que tu aimerais lui donner."),
    }),
    questions.HISTOIRE,
    questions.experience({ texte: fr('Depuis combien de temps élèves-tu des poulets ?') }),
    questions.stade({
      texte: fr('Où en est ton élevage ?'),
      a_creer: fr('Je vais le créer'),
      existe: fr('Il tourne déjà'),
      agrandir: fr("Il tourne et je veux l'agrandir"),
    }),
    {
      id: 'q_poussins_bande',
      niveau: 1,
      bloc: 'vente',
      texte: fr('Combien de poussins veux-tu mettre dans chaque bande ?'),
      aide: fr(
        'Une bande, ce sont les poussins achetés le même jour. Pour commencer, on en met souvent environ 500.',
      ),
      type: 'nombre',
      unite: 'poussins par bande',
      min: 50,
      max: 50000,
      valeur_defaut: 500,
      variable: 'poussins_par_bande',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_prix_poulet',
      niveau: 1,
      bloc: 'vente',
      texte: fr("Ici, un poulet de chair vivant se vend environ {{defaut}}. C'est ton prix ?"),
      aide: fr("Donne le prix d'un poulet prêt à vendre : environ 6 semaines et 2 kilos."),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 2,
      max: 25,
      valeur_defaut: 8,
      variable: 'prix_poulet',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_poulailler',
      niveau: 1,
      bloc: 'argent_depart',
      texte: fr("Construire un poulailler coûte environ {{defaut}} à {{ville}}. C'est ton prix ?"),
      aide: fr(
        "Compte les briques ou les planches, les tôles, le grillage et la main-d'œuvre. Tu as déjà un poulailler ? Donne le prix d'un poulailler pareil.",
      ),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 100,
      max: 200000,
      valeur_defaut: 1200,
      variable: 'poulailler',
      condition: null,
      obligatoire: true,
    },
    questions.APPORT,
    {
      id: 'q_surface',
      niveau: 2,
      bloc: 'fonctionnement',
      texte: fr('Combien de mètres carrés pour ton poulailler ?'),
      aide: fr(
        'Multiplie la longueur par la largeur : 10 grands pas sur 6 font environ 60 m². Compte 10 poulets par m², pas plus.',
      ),
      type: 'nombre',
      unite: 'm²',
      min: 5,
      max: 20000,
      valeur_defaut: 60,
      variable: 'surface_poulailler_m2',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_mortalite',
      niveau: 2,
      bloc: 'fonctionnement',
      texte: fr("Sur 100 poussins, combien meurent d'habitude avant la vente ?"),
      aide: fr("Tu n'as jamais élevé de poulets ? Garde le chiffre proposé."),
      type: 'nombre',
      unite: 'sur 100',
      min: 0,
      max: 80,
      valeur_defaut: 8,
      variable: 'mortalite_pour_100',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_prix_poussin',
      niveau: 2,
      bloc: 'argent_mois',
      texte: fr("Un poussin d'un jour coûte environ {{defaut}}. C'est bien ça ?"),
      aide: fr('Donne le prix au couvoir ou chez le vendeur, avec le transport.'),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 0.3,
      max: 5,
      valeur_defaut: 1.2,
      variable: 'prix_poussin',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_aliment',
      niveau: 2,
      bloc: 'argent_mois',
      texte: fr("Un sac d'aliment de 50 kg coûte environ {{defaut}}. C'est bien ça ?"),
      aide: fr(
        "L'aliment de démarrage et celui de finition n'ont pas le même prix : donne un prix entre les deux.",
      ),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 10,
      max: 100,
      valeur_defaut: 35,
      variable: 'sac_aliment_50kg',
      condition: null,
      obligatoire: true,
    },
    questions.local({ texte: fr('À qui est le terrain du poulailler ?') }),
    {
      ...questions.loyer({ max: 5000, valeur_defaut: 50 }),
      texte: fr("Le terrain coûte souvent environ {{defaut}} par mois. C'est ça pour toi ?"),
    },
    questions.clients({
      texte: fr('Qui va acheter tes poulets ?'),
      options: [
        { valeur: 'voisins', libelle: fr('Gens du quartier'), pictogramme: 'quartier' },
        {
          valeur: 'revendeuses',
          libelle: fr('Mamans du marché'),
          pictogramme: 'vendeuse_ambulante',
        },
        {
          valeur: 'restaurants',
          libelle: fr('Restaurants (malewa et nganda)'),
          pictogramme: 'restaurant',
        },
        { valeur: 'hotels', libelle: fr('Hôtels et cantines'), pictogramme: 'hotel' },
        {
          valeur: 'boutiques',
          libelle: fr('Boucheries et alimentations'),
          pictogramme: 'boutique',
        },
        { valeur: 'evenements', libelle: fr('Fêtes, mariages et deuils'), pictogramme: 'fete' },
      ],
      valeur_defaut: ['voisins', 'revendeuses'],
    }),
    questions.concurrents({ texte: fr("Combien d'éleveurs de poulets connais-tu près de toi ?") }),
    questions.atouts({
      texte: fr("Pourquoi les gens vont-ils acheter tes poulets plutôt que d'autres ?"),
      options: [
        { valeur: 'frais', libelle: fr('Poulets frais et jamais congelés'), pictogramme: 'vapeur' },
        { valeur: 'gros', libelle: fr('Poulets plus gros'), pictogramme: 'grand' },
        { valeur: 'prix', libelle: fr('Moins cher'), pictogramme: 'etiquette_prix' },
        { valeur: 'proche', libelle: fr('Plus près des gens'), pictogramme: 'position' },
        { valeur: 'livraison', libelle: fr('Poulets livrés'), pictogramme: 'livraison' },
        { valeur: 'toute_annee', libelle: fr("Poulets toute l'année"), pictogramme: 'calendrier' },
        { valeur: 'tue_nettoie', libelle: fr('Poulets tués et nettoyés'), pictogramme: 'couteau' },
      ],
    }),
    questions.employes({
      texte: fr("Combien de personnes vas-tu payer pour s'occuper des poulets ?"),
      aide: fr("Ne te compte pas. Compte le gardien s'il est payé au mois."),
      valeur_defaut: 0,
    }),
    questions.salaire({ max: 2000, valeur_defaut: 80 }),
    {
      id: 'q_veterinaire',
      niveau: 3,
      bloc: 'risques',
      texte: fr('As-tu un vétérinaire ou un technicien pour suivre tes poulets ?'),
      aide: fr("Il te conseille sur les vaccins et t'aide quand les poulets tombent malades."),
      type: 'oui_non',
      unite: null,
      valeur_defaut: false,
      variable: 'suivi_veterinaire',
      condition: null,
      obligatoire: true,
    },
    questions.dureeRemboursement(),
    questions.RCCM,
    questions.photoLocal({ texte: fr('Prends une photo de ton poulailler ou du terrain prévu.') }),
  ],

  variables_calculees: [
    {
      id: 'profil_taille',
      libelle: "Taille de l'élevage, selon le nombre de poussins par bande",
      formule:
        "si(poussins_par_bande <= 1000, 'micro', si(poussins_par_bande <= 5000, 'petite', 'pme'))",
      unite: 'code : micro, petite ou pme',
    },
    {
      id: 'capacite_poulailler',
      libelle: 'Poulets que le poulailler peut loger en fin de bande',
      formule: 'surface_poulailler_m2 * densite_max_m2',
      unite: 'poulets',
    },
    {
      id: 'poulets_vendus_par_bande',
      libelle: 'Poulets vendus vivants par bande, une fois les morts retirés',
      formule: 'poussins_par_bande * (1 - mortalite_pour_100 / 100)',
      unite: 'poulets par bande',
    },
    {
      id: 'aliment_par_bande_kg',
      libelle: 'Aliment mangé par une bande (un poussin qui meurt en route en mange moins)',
      formule: 'poussins_par_bande * aliment_kg_par_poulet * (1 - mortalite_pour_100 / 200)',
      unite: 'kg par bande',
    },
    {
      id: 'cout_aliment_bande_usd',
      libelle: "Coût de l'aliment d'une bande",
      formule: 'aliment_par_bande_kg / 50 * sac_aliment_50kg',
      unite: 'USD par bande',
    },
    {
      id: 'cout_bande_usd',
      libelle: "Coût d'une bande : poussins, aliment, vaccins, litière, chauffage et transport",
      formule:
        'poussins_par_bande * (prix_poussin + vaccins_medicaments_par_poussin + litiere_chauffage_par_poussin) + cout_aliment_bande_usd + poulets_vendus_par_bande * transport_vente_par_poulet',
      unite: 'USD par bande',
    },
    {
      id: 'cout_par_poulet_vendu_usd',
      libelle: "Coût d'un poulet vendu (les vivants paient pour les morts)",
      formule: 'si(poulets_vendus_par_bande > 0, cout_bande_usd / poulets_vendus_par_bande, 0)',
      unite: 'USD par poulet',
    },
    {
      id: 'marge_par_poulet_usd',
      libelle: 'Ce qui reste sur chaque poulet vendu',
      formule: 'prix_poulet - cout_par_poulet_vendu_usd',
      unite: 'USD par poulet',
    },
    {
      id: 'ventes_bande_usd',
      libelle: "Ventes d'une bande",
      formule: 'poulets_vendus_par_bande * prix_poulet',
      unite: 'USD par bande',
    },
    {
      id: 'gain_bande_usd',
      libelle: "Ce qui reste d'une bande, une fois payés les poussins, l'aliment et les soins",
      formule: 'ventes_bande_usd - cout_bande_usd',
      unite: 'USD par bande',
    },
    {
      id: 'bandes_par_an',
      libelle: 'Bandes élevées en un an, avec le nettoyage et le repos du poulailler',
      formule: '52 / duree_cycle_semaines',
      unite: 'bandes par an',
    },
    {
      id: 'ca_mensuel_usd',
      libelle: 'Ventes ramenées au mois',
      formule: 'ventes_bande_usd * bandes_par_an / 12',
      unite: 'USD par mois',
    },
    {
      id: 'couts_variables_mensuels_usd',
      libelle: 'Poussins, aliment et soins ramenés au mois',
      formule: 'cout_bande_usd * bandes_par_an / 12',
      unite: 'USD par mois',
    },
    contrat.MASSE_SALARIALE,
    {
      id: 'charges_fixes_mensuelles_usd',
      libelle: 'Terrain, courant, eau, salaires, taxes et autres dépenses fixes du mois',
      formule:
        "si(statut_local == 'loue' ou statut_local == 'cherche', loyer, 0) + energie + eau + masse_salariale_usd + taxes_locales + entretien + transport_communication",
      unite: 'USD par mois',
    },
    {
      ...contrat.BENEFICE_MENSUEL,
      libelle: "Ce qui reste à la fin du mois, en moyenne sur l'année",
    },
    {
      id: 'investissement_total_usd',
      libelle: 'Poulailler et matériel pour démarrer',
      formule:
        'poulailler + mangeoires_abreuvoirs + chauffage_eclairage + citerne_eau + petit_materiel',
      unite: 'USD',
    },
    {
      id: 'usure_materiel_mensuelle_usd',
      libelle: 'Argent à mettre de côté chaque mois pour remplacer le matériel',
      formule:
        '(poulailler / 6 + mangeoires_abreuvoirs / 3 + chauffage_eclairage / 3 + citerne_eau / 5 + petit_materiel / 2) / 12',
      unite: 'USD par mois',
    },
    {
      id: 'tresorerie_demarrage_usd',
      libelle:
        'Argent gardé au départ : toute la première bande, car rien ne se vend avant 6 semaines, et les dépenses fixes des premiers mois',
      formule: 'cout_bande_usd + charges_fixes_mensuelles_usd * tresorerie_demarrage_mois',
      unite: 'USD',
    },
    contrat.BESOIN_TOTAL,
    ...contrat.CALCULS_DU_CREDIT,
  ],

  hypotheses_financieres: {
    ville_reference: 'Kinshasa',
    investissements: [
      {
        id: 'poulailler',
        poste:
          'Construction du poulailler : muret en briques ou en planches, grillage, toit en tôles, sol en ciment ou en terre battue',
        prix_unitaire_usd: plage(400, 1200, 3500),
        quantite_typique: 1,
        duree_amortissement_ans: 6,
        obligatoire: true,
        occasion_possible: false,
        note: 'Compter environ 15 à 30 USD par m² pour un bâtiment simple. Un poulailler loué ou déjà construit réduit beaucoup cette dépense.',
      },
      {
        id: 'mangeoires_abreuvoirs',
        poste: 'Mangeoires et abreuvoirs, pour les poussins et pour les grands poulets',
        prix_unitaire_usd: plage(60, 150, 400),
        quantite_typique: 1,
        duree_amortissement_ans: 3,
        obligatoire: true,
        occasion_possible: true,
      },
      {
        id: 'chauffage_eclairage',
        poste: 'Chauffage des poussins (éleveuse, brasero à charbon, lampes) et éclairage',
        prix_unitaire_usd: plage(30, 80, 250),
        quantite_typique: 1,
        duree_amortissement_ans: 3,
        obligatoire: true,
      },
      {
        id: 'citerne_eau',
        poste: "Citerne ou fûts pour l'eau",
        prix_unitaire_usd: plage(40, 120, 400),
        quantite_typique: 1,
        duree_amortissement_ans: 5,
        obligatoire: true,
        occasion_possible: true,
      },
      {
        id: 'petit_materiel',
        poste: 'Petit matériel : balance, seaux, pulvérisateur, bottes, bâches, pédiluve',
        prix_unitaire_usd: plage(30, 80, 200),
        quantite_typique: 1,
        duree_amortissement_ans: 2,
        obligatoire: true,
      },
    ],
    charges_fixes_mensuelles: [
      {
        id: 'loyer',
        poste: 'Loyer du terrain ou du poulailler',
        categorie: 'loyer',
        montant_mensuel_usd: plage(20, 50, 200),
        note: "Souvent en périphérie (Maluku, N'sele, Mont-Ngafula) ou dans la parcelle familiale.",
      },
      {
        id: 'energie',
        poste: "Courant de la SNEL, pétrole ou carburant pour l'éclairage",
        categorie: 'energie',
        montant_mensuel_usd: plage(5, 20, 80),
      },
      {
        id: 'eau',
        poste: 'Eau de la REGIDESO, du puits ou achetée en bidons',
        categorie: 'autre',
        montant_mensuel_usd: plage(5, 15, 40),
      },
      {
        id: 'salaire_employe',
        poste: "Salaire d'un ouvrier ou d'un gardien, par personne",
        categorie: 'salaires',
        montant_mensuel_usd: plage(50, 80, 150),
      },
      {
        id: 'taxes_locales',
        poste: "Taxes et redevances locales (commune, services de l'élevage)",
        categorie: 'taxes',
        montant_mensuel_usd: plage(5, 15, 50),
        note: "Change beaucoup selon la commune. À vérifier à la commune et à l'inspection de l'élevage.",
      },
      {
        id: 'entretien',
        poste: 'Nettoyage et désinfection (chaux, désinfectant), petites réparations',
        categorie: 'entretien',
        montant_mensuel_usd: plage(5, 10, 40),
      },
      {
        id: 'transport_communication',
        poste: 'Transport pour les achats et crédit de téléphone',
        categorie: 'transport',
        montant_mensuel_usd: plage(10, 25, 80),
      },
    ],
    couts_variables_unitaires: [
      {
        id: 'prix_poussin',
        poste: "Poussin d'un jour, de souche chair",
        unite: 'poussin',
        cout_unitaire_usd: plage(0.8, 1.2, 2),
        note: 'Poussins des couvoirs locaux ou importés : le prix et la qualité changent beaucoup, et les ruptures sont fréquentes.',
      },
      {
        id: 'sac_aliment_50kg',
        poste: 'Aliment pour volaille : démarrage, croissance et finition',
        unite: 'sac de 50 kg',
        cout_unitaire_usd: plage(28, 35, 48),
        note: 'La plus grosse dépense : souvent de 60 à 70 % du coût. Son prix suit celui du maïs et du soja, et le taux du dollar.',
      },
      {
        id: 'vaccins_medicaments_par_poussin',
        poste: 'Vaccins (Newcastle, Gumboro), vitamines et anticoccidiens',
        unite: 'poussin',
        cout_unitaire_usd: plage(0.08, 0.15, 0.3),
      },
      {
        id: 'litiere_chauffage_par_poussin',
        poste: 'Copeaux ou balle de riz, et charbon pour chauffer les poussins',
        unite: 'poussin',
        cout_unitaire_usd: plage(0.05, 0.1, 0.2),
      },
      {
        id: 'transport_vente_par_poulet',
        poste: "Transport des poulets jusqu'aux clients",
        unite: 'poulet vendu',
        cout_unitaire_usd: plage(0, 0.1, 0.3),
      },
    ],
    prix_de_vente: [
      {
        id: 'prix_poulet',
        produit: 'Poulet de chair vivant, environ 2 kg, de 6 à 7 semaines',
        unite: 'poulet',
        prix_vente_usd: plage(5, 8, 12),
        part_des_ventes: 1,
        note: "Le prix se dit souvent en francs. Il monte en décembre et pour les fêtes. Les cuisses de poulet congelées et importées font concurrence. Le fumier peut aussi se vendre : il n'est pas compté ici.",
      },
    ],
    volumes_typiques: [
      {
        id: 'poussins_par_bande',
        libelle: 'Poussins mis dans une bande',
        unite: 'poussins par bande',
        par_profil: {
          micro: plage(100, 500, 1000),
          petite: plage(1000, 2000, 5000),
          pme: plage(5000, 10000, 30000),
        },
      },
      {
        id: 'surface_poulailler_m2',
        libelle: 'Surface au sol du poulailler',
        unite: 'm²',
        par_profil: {
          micro: plage(15, 60, 120),
          petite: plage(100, 250, 600),
          pme: plage(500, 1200, 3500),
        },
      },
      {
        id: 'densite_max_m2',
        libelle: 'Poulets par m² en fin de bande, au plus',
        unite: 'poulets par m²',
        par_profil: {
          micro: plage(8, 10, 12),
          petite: plage(8, 10, 12),
          pme: plage(8, 10, 12),
        },
        note: 'Au-delà, la chaleur et les maladies augmentent vite sous un climat chaud.',
      },
      {
        id: 'aliment_kg_par_poulet',
        libelle: "Aliment mangé par un poulet jusqu'à la vente",
        unite: 'kg par poulet',
        par_profil: {
          micro: plage(3.5, 4.5, 5.5),
          petite: plage(3.5, 4.2, 5),
          pme: plage(3.5, 4, 4.8),
        },
        note: "Pour un poulet d'environ 2 kg, vendu à 6 ou 7 semaines. Il en faut plus si on le garde plus longtemps ou si l'aliment est gaspillé.",
      },
      {
        id: 'mortalite_pour_100',
        libelle: 'Poussins morts avant la vente, sur 100',
        unite: 'sur 100',
        par_profil: {
          micro: plage(3, 8, 20),
          petite: plage(3, 6, 15),
          pme: plage(2, 5, 10),
        },
      },
      {
        id: 'duree_cycle_semaines',
        libelle: "Durée d'une bande : élevage, vente, nettoyage et repos du poulailler",
        unite: 'semaines',
        par_profil: {
          micro: plage(8, 9, 12),
          petite: plage(8, 9, 11),
          pme: plage(7, 8, 10),
        },
        note: "Environ 6 semaines d'élevage, 1 semaine de vente et 2 semaines de vide sanitaire.",
      },
    ],
    jours_activite_par_mois: plage(28, 30, 30),
    saisonnalite: {
      coefficients_mensuels: [0.9, 0.9, 1, 1.1, 1, 0.95, 0.9, 0.9, 0.95, 1, 1, 1.4],
      commentaire:
        'Les ventes sont fortes en décembre (Noël et Nouvel An) et à Pâques. Elles baissent de juillet à septembre : les vacances, puis la rentrée des classes, qui vide les poches. Une bande doit être prête pour la mi-décembre.',
    },
    delai_demarrage_mois: plage(1.5, 2, 3),
    tresorerie_demarrage_mois: plage(1, 2, 3),
    notes: [
      contrat.NOTE_VALEURS_TYPIQUES,
      contrat.NOTE_VOLUMES_TYPIQUES,
      "L'argent de départ couvre toute une bande (poussins et aliment), car rien ne se vend avant 6 semaines, plus les dépenses fixes de tresorerie_demarrage_mois mois.",
      'Les ventes et les achats sont calculés par bande, puis ramenés au mois avec bandes_par_an / 12 : un seul poulailler, une bande à la fois.',
    ],
  },

  regles_coherence: [
    {
      id: 'r_capacite_poulailler',
      description:
        'La bande compte plus de poussins que le poulailler ne peut en loger (environ 10 poulets par m²).',
      alerte_si: 'poussins_par_bande > capacite_poulailler',
      niveau: 'a_verifier',
      message: fr(
        'Tu veux mettre {{poussins_par_bande|nombre}} poussins par bande. Un poulailler de {{surface_poulailler_m2|nombre}} m² peut loger environ {{capacite_poulailler|nombre}} grands poulets. On vérifie ensemble ?',
      ),
      questions_concernees: ['q_poussins_bande', 'q_surface'],
    },
    {
      id: 'r_vente_a_perte',
      description: "Le prix de vente ne couvre pas le coût d'un poulet.",
      alerte_si: 'prix_poulet <= cout_par_poulet_vendu_usd',
      niveau: 'a_verifier',
      message: fr(
        "Avec l'aliment, un poulet te coûte environ {{cout_par_poulet_vendu_usd|usd_cdf}}, et tu le vends {{prix_poulet|usd_cdf}}. Il ne te reste rien. On regarde ton prix ou celui de l'aliment ?",
      ),
      questions_concernees: ['q_prix_poulet', 'q_aliment', 'q_prix_poussin'],
    },
    {
      id: 'r_marge_faible',
      description: 'Il reste moins de 20 % du prix sur chaque poulet.',
      alerte_si:
        'prix_poulet > cout_par_poulet_vendu_usd et marge_par_poulet_usd < 0.2 * prix_poulet',
      niveau: 'conseil',
      message: fr(
        "Sur chaque poulet, il te reste seulement {{marge_par_poulet_usd|usd_cdf}}. Si quelques poulets de plus meurent, tu perds de l'argent. Veux-tu revoir ton prix ?",
      ),
      questions_concernees: ['q_prix_poulet', 'q_mortalite'],
    },
    {
      id: 'r_prix_inhabituel',
      description: 'Le prix du poulet vivant est très loin des prix observés.',
      alerte_si: 'prix_poulet < 4 ou prix_poulet > 14',
      niveau: 'a_verifier',
      message: fr(
        "Tu as dit {{prix_poulet|usd_cdf}} pour un poulet. C'est très différent des prix habituels. Est-ce bien le prix d'un seul poulet vivant ?",
      ),
      questions_concernees: ['q_prix_poulet'],
    },
    {
      id: 'r_mortalite_forte',
      description: 'La mortalité annoncée est très forte.',
      alerte_si: 'mortalite_pour_100 > 15',
      niveau: 'a_verifier',
      message: fr(
        'Sur 100 poussins, {{mortalite_pour_100|nombre}} meurent avant la vente : ces pertes mangent ton gain. Peux-tu améliorer les vaccins et le chauffage ?',
      ),
      questions_concernees: ['q_mortalite', 'q_veterinaire'],
    },
    {
      id: 'r_mortalite_sans_veto',
      description: "Plus de 10 % des poussins meurent, et aucun vétérinaire ne suit l'élevage.",
      alerte_si: 'mortalite_pour_100 > 10 et non suivi_veterinaire',
      niveau: 'conseil',
      message: fr(
        "Un vétérinaire ou un technicien peut t'aider avec les vaccins, pour que moins de poussins meurent. En connais-tu un près de toi ?",
      ),
      questions_concernees: ['q_veterinaire', 'q_mortalite'],
    },
    {
      id: 'r_prix_poussin_inhabituel',
      description: "Le prix du poussin d'un jour est loin des prix observés.",
      alerte_si: 'prix_poussin < 0.5 ou prix_poussin > 2.5',
      niveau: 'a_verifier',
      message: fr(
        "Un poussin à {{prix_poussin|usd_cdf}}, ce n'est pas le prix habituel. Est-ce bien le prix d'un seul poussin ?",
      ),
      questions_concernees: ['q_prix_poussin'],
    },
    {
      id: 'r_aliment_inhabituel',
      description: "Le prix du sac d'aliment de 50 kg est loin des prix observés.",
      alerte_si: 'sac_aliment_50kg < 20 ou sac_aliment_50kg > 60',
      niveau: 'a_verifier',
      message: fr(
        "Un sac d'aliment à {{sac_aliment_50kg|usd_cdf}}, c'est loin du prix habituel. Est-ce bien un sac de 50 kg ?",
      ),
      questions_concernees: ['q_aliment'],
    },
    {
      ...contrat.PERTE_MENSUELLE,
      message: fr(
        "Avec ces chiffres, le mois se termine à environ {{benefice_mensuel_usd|usd_cdf}} : tu perds de l'argent. Souvent, cela vient du prix du poulet, de l'aliment ou de la taille de la bande. On regarde encore ?",
      ),
      questions_concernees: ['q_prix_poulet', 'q_poussins_bande', 'q_aliment', 'q_employes'],
    },
    {
      id: 'r_debutant_gros_projet',
      description: "Aucune expérience de l'élevage et une bande de plus de 1 000 poussins.",
      alerte_si: "experience_metier == 'jamais' et poussins_par_bande > 1000",
      niveau: 'conseil',
      message: fr(
        "Tu débutes avec les poulets. Commence par une bande plus petite, ou apprends d'abord chez un éleveur : tu risqueras moins. Cela rassurera aussi le prêteur.",
      ),
      questions_concernees: ['q_experience', 'q_poussins_bande'],
    },
    contrat.APPORT_FAIBLE,
    contrat.REMBOURSEMENT_LOURD,
  ],

  risques_types: [
    {
      id: 'risque_maladies',
      risque: "Une maladie (Newcastle, Gumboro, coccidiose) tue beaucoup de poulets d'un coup.",
      probabilite: 'forte',
      impact: 'fort',
      parade:
        "Vacciner aux dates prévues. À l'entrée, tremper les bottes dans un bac de désinfectant. Élever une seule bande à la fois, puis laisser le poulailler vide 2 semaines. Garder le numéro d'un vétérinaire.",
    },
    {
      id: 'risque_prix_aliment',
      risque: "L'aliment devient plus cher : le maïs, le soja ou le dollar monte.",
      probabilite: 'forte',
      impact: 'fort',
      parade:
        "Acheter dès le début l'aliment de toute la bande, quand le prix est bon. Comparer les prix de plusieurs fabricants d'aliment. Éviter le gaspillage dans les mangeoires.",
    },
    {
      id: 'risque_poussins',
      risque: 'Les poussins manquent, ou ils sont de mauvaise qualité.',
      probabilite: 'moyenne',
      impact: 'moyen',
      parade:
        "Réserver les poussins à l'avance dans un couvoir connu. Les compter à la livraison. Noter les morts de la première semaine.",
    },
    {
      id: 'risque_congeles',
      risque: 'Le poulet congelé importé, entier ou en cuisses, se vend moins cher.',
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        'Vendre un poulet vivant et frais, pour son goût et pour les fêtes. Livrer aux restaurants et aux malewa. Viser les périodes de fête.',
    },
    {
      id: 'risque_invendus',
      risque: 'Les poulets sont prêts mais ne se vendent pas : ils mangent sans plus grossir.',
      probabilite: 'moyenne',
      impact: 'moyen',
      parade:
        'Trouver les acheteurs avant la fin de la bande, surtout les restaurants et les revendeuses. Proposer le poulet tué et nettoyé. Adapter la taille des bandes aux ventes.',
    },
    {
      id: 'risque_chaleur',
      risque:
        'Il fait très chaud ou le poulailler est mal aéré : des poulets meurent ou grossissent mal.',
      probabilite: 'moyenne',
      impact: 'moyen',
      parade:
        "Construire un toit haut avec des ouvertures. Prévoir des arbres ou de l'ombre, et toujours de l'eau fraîche. Ne pas dépasser 10 poulets par m².",
    },
    {
      id: 'risque_vol',
      risque: "On vole des poulets ou de l'aliment, surtout la nuit.",
      probabilite: 'moyenne',
      impact: 'moyen',
      parade:
        "Fermer le poulailler à clé. Prendre un gardien ou un chien. Compter les poulets chaque soir et garder l'aliment sous clé.",
    },
    {
      id: 'risque_credit_clients',
      risque: 'Des revendeuses ou des restaurants achètent à crédit et paient tard.',
      probabilite: 'moyenne',
      impact: 'moyen',
      parade:
        'Faire crédit seulement à quelques clients connus. Tout noter dans un cahier. Demander le paiement par mobile money.',
    },
  ],

  sections_zr: {
    resume: {
      titre: 'Résumé du projet',
      niveaux: [1, 2, 3, 4],
      gabarit: phrases(
        '{{nom_projet}} est un élevage de poulets de chair, à {{ville}}.',
        contrat.SITUATION,
        contrat.EXPERIENCE,
        'Les poussins achetés le même jour forment une bande.',
        "L'objectif est d'élever {{poussins_par_bande|nombre}} poussins par bande, avec {{bandes_par_an|nombre}} bandes par an en moyenne, et de vendre chaque poulet {{prix_poulet|usd_cdf}}.",
        'Les ventes sont estimées à {{ca_mensuel_usd|usd_cdf}} par mois en moyenne ; une fois les dépenses payées, il en reste environ {{benefice_mensuel_usd|usd_cdf}}.',
        'Le projet a besoin de {{besoin_total_usd|usd_cdf}} en tout.',
        contrat.APPORT_ET_RESTE,
      ),
      consignes_ia: phrases(
        'Écris 5 à 7 phrases au plus, positives et concrètes.',
        "Commence par ce que fait l'élevage et où il se trouve.",
        'Si le récit contient une phrase forte, reprends-la.',
        "N'écris aucun chiffre qui n'est pas dans le texte.",
      ),
    },
    projet: {
      titre: 'Le projet et la personne qui le porte',
      niveaux: [1, 2, 3, 4],
      gabarit: contrat.GABARIT_PROJET,
      consignes_ia: contrat.consignesProjet(
        "l'endroit du poulailler, la raison du projet, l'expérience",
      ),
    },
    marche: {
      titre: 'Les clients',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'Le poulet est très demandé à {{ville}}, surtout pour les fêtes, les mariages et les deuils.',
        'Clients visés : « {{types_clients|liste}} ».',
        'Chaque bande donne en moyenne {{poulets_vendus_par_bande|nombre}} poulets à vendre.',
        'Les ventes montent en décembre et à Pâques.',
      ),
      consignes_ia: phrases(
        'Écris 4 à 6 phrases.',
        "Explique d'abord, simplement, pourquoi ces clients achèteront un poulet frais élevé sur place.",
        'Parle de la concurrence des produits congelés et importés, sans donner de chiffre.',
        "Ne cite aucune statistique nationale qui n'est pas dans le texte.",
      ),
    },
    concurrence: {
      titre: 'La concurrence',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'Autres éleveurs de poulets connus dans les environs : « {{nb_concurrents|libelle}} ».',
        'Le poulet congelé importé, entier ou en cuisses, se vend partout.',
        contrat.ATOUTS,
      ),
      consignes_ia: phrases(
        'Écris 3 à 5 phrases.',
        "Présente d'abord les concurrents, honnêtement et sans les rabaisser.",
        'Insiste sur la fraîcheur et la proximité seulement si le texte les cite.',
        "N'invente ni nom ni prix de concurrent.",
      ),
    },
    commercial: {
      titre: 'La vente des poulets',
      niveaux: [2, 3, 4],
      gabarit: phrases('Un poulet vivant se vend {{prix_poulet|usd_cdf}}.', contrat.ACHETEURS),
      consignes_ia: phrases(
        'Écris 4 à 6 phrases.',
        "Décris la vente d'une bande dans l'ordre : les commandes prises avant la sixième semaine, la livraison, la vente au marché.",
        "Pars du texte et du récit, et reste prudent là où l'information manque.",
        "N'invente ni date, ni lieu, ni client.",
      ),
    },
    operations: {
      titre: "L'élevage et l'organisation",
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'Un poulailler de {{surface_poulailler_m2|nombre}} m² peut loger environ {{capacite_poulailler|nombre}} poulets en fin de bande.',
        'Terrain : « {{statut_local|libelle}} ».',
        'Chaque bande commence avec {{poussins_par_bande|nombre}} poussins, achetés {{prix_poussin|usd_cdf}} chacun ; les pertes prévues avant la vente sont de {{mortalite_pour_100|nombre}} sur 100.',
        "Un sac d'aliment de 50 kg coûte {{sac_aliment_50kg|usd_cdf}}.",
        "Avec les poussins, l'aliment et les soins, une bande coûte environ {{cout_bande_usd|usd_cdf}}, soit {{cout_par_poulet_vendu_usd|usd_cdf}} par poulet vendu, sans compter les dépenses fixes.",
      ),
      consignes_ia: phrases(
        'Écris 5 à 7 phrases.',
        "Décris une bande dans l'ordre : arrivée des poussins, chauffage la première semaine, vaccins, aliment de démarrage puis de finition, vente à 6 ou 7 semaines, nettoyage et repos du poulailler.",
        "Insiste sur l'hygiène.",
        "Parle du suivi d'un vétérinaire ou d'un technicien seulement si le texte ou le récit le dit.",
      ),
    },
    equipe: {
      titre: "L'équipe",
      niveaux: [2, 3, 4],
      gabarit: contrat.GABARIT_EQUIPE,
      consignes_ia: phrases(
        'Écris 3 à 5 phrases.',
        "Présente d'abord les rôles probables : soin des poulets, gardiennage, vente.",
        "Parle de l'aide de la famille si le récit en parle.",
        "N'invente aucun nom.",
      ),
    },
    finances: {
      titre: 'Les chiffres',
      niveaux: [1, 2, 3, 4],
      estimations: ['charges_fixes_mensuelles_usd'],
      gabarit: phrases(
        'Une bande se vend environ {{ventes_bande_usd|usd_cdf}} et coûte {{cout_bande_usd|usd_cdf}} en poussins, en aliment et en soins ; il en reste {{gain_bande_usd|usd_cdf}}, avant les dépenses fixes.',
        'Les ventes sont estimées à {{ca_mensuel_usd|usd_cdf}} par mois en moyenne.',
        "Les poussins, l'aliment et les soins coûtent {{couts_variables_mensuels_usd|usd_cdf}} par mois.",
        'Les dépenses fixes (courant, eau, taxes, loyer et salaires éventuels) sont de {{charges_fixes_mensuelles_usd|usd_cdf}} par mois.',
        contrat.RESTE_ET_USURE,
      ),
      consignes_ia: phrases(
        'Écris trois lignes au plus.',
        "Donne d'abord ce que laisse une bande, puis les ventes, les dépenses et ce qui reste par mois.",
        "Dis que l'argent des ventes rentre à la fin de chaque bande, pas chaque mois.",
        'Dis que ces chiffres sont des estimations, faites avec les prix pratiqués à {{ville}}.',
        "Les tableaux par mois et par an sont imprimés à part : n'en écris pas et ne calcule aucun nouveau chiffre.",
      ),
    },
    risques: {
      titre: 'Les risques et comment y faire face',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        "Les principaux risques d'un élevage de poulets de chair sont les maladies, la hausse du prix de l'aliment, la qualité des poussins et la concurrence des poulets congelés importés.",
        contrat.REPONSE_A_CHACUN,
      ),
      consignes_ia: contrat.consignesRisques(),
    },
    besoin_financement: {
      titre: "L'argent demandé et son usage",
      niveaux: [1, 2, 3, 4],
      exemples: ['duree_remboursement_mois', 'mensualite_estimee_usd'],
      gabarit: contrat.gabaritBesoin(
        'Le poulailler et le matériel coûtent {{investissement_total_usd|usd_cdf}}, dont {{poulailler|usd_cdf}} pour le poulailler.',
        'Une bande entière (poussins, aliment, vaccins) et les frais des premiers mois demandent {{tresorerie_demarrage_usd|usd_cdf}}.',
      ),
      consignes_ia: contrat.consignesBesoin(
        "Cite le matériel acheté et son prix quand le texte ou le récit les donne ; n'invente aucun prix.",
        "Explique que l'argent rentre seulement à la fin de chaque bande, et propose, si possible, un remboursement qui suit ces ventes.",
      ),
    },
  },

  pieces_justificatives: [
    contrat.PIECE_IDENTITE,
    {
      id: 'photo_poulailler',
      document: 'Photos du poulailler ou du terrain prévu',
      type: 'photo',
      niveau_requis: 1,
      obligatoire: false,
    },
    {
      id: 'photo_poulets',
      document: "Photos des poulets d'une bande en cours",
      type: 'photo',
      niveau_requis: 2,
      obligatoire: false,
      note: "Seulement si l'élevage tourne déjà.",
    },
    {
      id: 'proforma_materiel',
      document:
        "Devis du poulailler et factures pro forma du matériel, des poussins et de l'aliment",
      type: 'document',
      niveau_requis: 2,
      obligatoire: true,
      ou_l_obtenir: "Le maçon ou le menuisier (devis signé), le couvoir et le fabricant d'aliment",
    },
    {
      ...contrat.CONTRAT_BAIL,
      document: 'Contrat de bail ou lettre de prêt du terrain',
      note: 'Si le terrain est loué ou prêté.',
    },
    {
      id: 'fiche_suivi_bandes',
      document: 'Fiche de suivi des bandes (poussins achetés, morts, aliment, ventes)',
      type: 'document',
      niveau_requis: 2,
      obligatoire: false,
      note: "Seulement si l'élevage existe déjà. Une photo du cahier suffit.",
    },
    contrat.CAHIER_VENTES,
    contrat.RCCM,
    contrat.ID_NAT,
    contrat.NIF,
    {
      id: 'attestation_veterinaire',
      document: "Attestation sanitaire ou autorisation de l'élevage (visite du vétérinaire)",
      type: 'document',
      niveau_requis: 3,
      obligatoire: false,
      ou_l_obtenir:
        "L'inspection urbaine ou provinciale de l'agriculture, de la pêche et de l'élevage (service vétérinaire)",
      note: "Le nom exact du papier, son coût et l'obligation de l'avoir dépendent de la commune et de la province.",
    },
    {
      id: 'programme_vaccination',
      document: 'Programme de vaccination prévu, signé par un vétérinaire ou un technicien',
      type: 'document',
      niveau_requis: 3,
      obligatoire: false,
      note: 'Rassure le prêteur : les maladies sont suivies.',
    },
  ],

  sources_et_validation: {
    statut: 'estimation_a_valider_terrain',
    ville_reference: 'Kinshasa',
    autres_villes_pertinentes: [
      {
        ville: 'Lubumbashi',
        remarque:
          "L'aliment et les poussins viennent souvent de Zambie : les prix ne sont pas ceux de Kinshasa. La saison sèche est plus fraîche, et il faut chauffer les poussins plus longtemps.",
      },
      {
        ville: 'Goma',
        remarque:
          "Les poussins et l'aliment viennent d'Ouganda et du Rwanda. Il fait frais en altitude. Il faut tenir compte de la sécurité et de l'état des routes.",
      },
    ],
    date_estimation: '2026-10-15',
    points_a_valider: [
      "Prix du sac d'aliment de 50 kg (démarrage et finition) chez les fabricants de Kinshasa, Lubumbashi et Goma",
      "Prix et disponibilité des poussins d'un jour (couvoirs locaux et importations), leur qualité et les morts de la première semaine",
      "Prix de vente d'un poulet de chair vivant selon son poids et la saison (décembre, Pâques, période creuse)",
      'Aliment réellement mangé par poulet et poids de vente à 6 ou 7 semaines dans les élevages de quartier',
      'Mortalité habituelle dans les petits élevages, avec et sans suivi vétérinaire',
      "Coût de construction d'un poulailler simple, par m²",
      "Papiers sanitaires demandés (inspection de l'élevage, commune) et taxes payées par un petit éleveur",
    ],
    sources: [contrat.ESTIMATION_REDACTION],
    validation: { valide_par: null, date: null, commentaire: null },
  },
};
