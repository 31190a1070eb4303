/*
 * Describes a pond fish farm entirely as data: interview questions, typical prices, formulas,
 * warnings, risks, plan texts and supporting papers. Answers and typical values meet in one set of
 * variable names, which the formulas turn into harvest, costs, profit and financing need; warnings
 * and {{...}} markers then read the results. The reasoning goes by cycle first and is brought back
 * to the month afterwards, because income arrives only at harvest. Parts common to several
 * businesses come from the contrat and questions modules. Renaming a variable therefore means
 * following it through questions, assumptions, formulas, conditions and texts.
 */
import * as contrat from './commun/contrat';
import * as questions from './commun/questions';
import { fr, phrases, plage, type Modele } from './schema';

/**
 * Used by both the summary and the project section, so the two describe the ponds in the same
 * words. The libelle filter prints the wording of the chosen option rather than its code.
 */
const SITUATION_DES_ETANGS = 'Situation des étangs : « {{stade_projet|libelle}} ».';

/**
 * A question's variable and an assumption's id share one name: prix_alevin is asked by
 * q_prix_alevin and also listed among the unit costs. An answer takes the place of the typical
 * figure, which is the middle argument of plage. The question defaults repeat those middle figures
 * (500 for a pond, 4 for a kilo, 0.08 for a fingerling, 0.45 for feed, 20 for rent), so a price
 * changed in one place has to be changed in the other, or the interview proposes one figure and
 * the assumptions hold another.
 */
export const pisciculture: Modele = {
  $schema: './schema.json',
  version_schema: '1.1',
  version_modele: '0.1.2',
  id: 'pisciculture',
  nom: fr('Pisciculture (élevage de poissons)'),
  secteur: 'peche_pisciculture',
  description_simple: fr(
    'Tu élèves du tilapia ou du ngolo dans des étangs en terre. Tu mets les alevins, tu les nourris environ six mois, puis tu récoltes et tu vends le poisson frais.',
  ),
  pictogramme: 'poisson',
  mots_cles: [
    'pisciculture',
    'poisson',
    'étang',
    'tilapia',
    'clarias',
    'ngolo',
    'silure',
    'alevins',
    'élevage de poissons',
  ],

  profils_taille: [
    {
      code: 'micro',
      libelle: 'Petit élevage familial',
      effectif: plage(1, 2, 3),
      investissement_usd: plage(800, 2500, 5000),
      description:
        "De deux à quatre étangs en terre, creusés à la main, avec l'eau d'une source ou d'un ruisseau. L'aliment se fabrique sur place et le poisson se vend aux revendeuses.",
    },
    {
      code: 'petite',
      libelle: 'Ferme piscicole installée',
      effectif: plage(3, 5, 10),
      investissement_usd: plage(5000, 15000, 40000),
      description:
        "De dix à trente étangs, une motopompe et une petite production d'alevins. Une partie de l'aliment s'achète. Le poisson va aux marchés et aux restaurants.",
    },
    {
      code: 'pme',
      libelle: 'Ferme piscicole commerciale',
      effectif: plage(10, 20, 40),
      investissement_usd: plage(40000, 100000, 400000),
      description:
        "Beaucoup d'étangs ou de bacs, une écloserie, une fabrique d'aliment, une chambre froide et un véhicule de livraison.",
    },
  ],

  devise: {
    ...contrat.DOLLARS_ET_FRANCS,
    arrondi_cdf: 50,
    note: 'Le poisson frais se vend au kilo ou au tas, souvent en francs. Le creusage des étangs et le matériel se négocient souvent en dollars.',
  },

  entretien: [
    questions.nomProjet({
      texte: fr("Comment s'appelle ton élevage de poissons ?"),
      aide: fr("Il n'a pas encore de nom ? Dis celui que tu aimerais lui donner."),
    }),
    questions.HISTOIRE,
    questions.experience({ texte: fr('Depuis combien de temps élèves-tu des poissons ?') }),
    questions.stade({
      texte: fr('Où en sont tes étangs ?'),
      a_creer: fr('Je vais les creuser'),
      existe: fr('Ils produisent déjà'),
      agrandir: fr('Ils produisent et je veux agrandir'),
    }),
    {
      id: 'q_alevins',
      niveau: 1,
      bloc: 'vente',
      texte: fr("Combien d'alevins vas-tu mettre dans tes étangs à chaque fois ?"),
      aide: fr(
        "Un alevin est un bébé poisson. Un étang d'environ 300 m² en reçoit souvent 1 000. Compte tous tes étangs ensemble.",
      ),
      type: 'nombre',
      unite: 'alevins par cycle',
      min: 100,
      max: 500000,
      valeur_defaut: 4000,
      variable: 'alevins_par_cycle',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_prix_kg',
      niveau: 1,
      bloc: 'vente',
      texte: fr("Ici, le kilo de tilapia ou de ngolo se vend environ {{defaut}}. C'est ton prix ?"),
      aide: fr("Donne le prix du poisson frais, vendu au bord de l'étang ou aux revendeuses."),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 0.5,
      max: 20,
      valeur_defaut: 4,
      variable: 'prix_kg_poisson',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_cout_etang',
      niveau: 1,
      bloc: 'argent_depart',
      texte: fr("Creuser un étang coûte environ {{defaut}} à {{ville}}. C'est ton prix ?"),
      aide: fr(
        "Pense à un étang d'environ 300 m², creusé à la main, avec ses digues et ses tuyaux. Tes étangs existent déjà ? Donne le prix d'un étang pareil, creusé aujourd'hui.",
      ),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 0,
      max: 20000,
      valeur_defaut: 500,
      variable: 'cout_etang',
      condition: null,
      obligatoire: true,
    },
    questions.APPORT,
    {
      id: 'q_espece',
      niveau: 2,
      niveau_offre: 1,
      bloc: 'fonctionnement',
      texte: fr('Quel poisson vas-tu élever ?'),
      type: 'choix_unique',
      options: [
        { valeur: 'tilapia', libelle: fr('Tilapia'), pictogramme: 'poisson' },
        { valeur: 'clarias', libelle: fr('Ngolo (clarias)'), pictogramme: 'poisson_chat' },
        { valeur: 'les_deux', libelle: fr('Tilapia et ngolo'), pictogramme: 'deux_poissons' },
      ],
      unite: null,
      valeur_defaut: 'tilapia',
      variable: 'espece_poisson',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_nb_etangs',
      niveau: 2,
      niveau_offre: 1,
      bloc: 'fonctionnement',
      texte: fr("Combien d'étangs vas-tu avoir ?"),
      aide: fr("Compte des étangs d'environ 300 m², soit à peu près 20 pas sur 15."),
      type: 'nombre',
      unite: 'étangs',
      min: 1,
      max: 300,
      valeur_defaut: 4,
      variable: 'nb_etangs',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_eau',
      niveau: 2,
      bloc: 'fonctionnement',
      texte: fr("D'où vient l'eau de tes étangs ?"),
      type: 'choix_unique',
      options: [
        { valeur: 'source', libelle: fr('Source ou ruisseau'), pictogramme: 'source' },
        { valeur: 'riviere', libelle: fr('Rivière'), pictogramme: 'riviere' },
        { valeur: 'pompe', libelle: fr('Puits ou forage, avec une pompe'), pictogramme: 'pompe' },
        { valeur: 'pluie', libelle: fr('Pluie seulement'), pictogramme: 'pluie' },
      ],
      unite: null,
      valeur_defaut: 'source',
      variable: 'source_eau',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_prix_alevin',
      niveau: 2,
      bloc: 'argent_mois',
      texte: fr("Un alevin coûte environ {{defaut}}. C'est bien ça ?"),
      aide: fr('Tu produis tes alevins toi-même ? Mets un petit prix.'),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 0,
      max: 3,
      valeur_defaut: 0.08,
      variable: 'prix_alevin',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_prix_aliment',
      niveau: 2,
      bloc: 'argent_mois',
      texte: fr("Un kilo d'aliment pour poissons coûte environ {{defaut}}. C'est bien ça ?"),
      aide: fr(
        "C'est le prix d'un mélange de son de riz ou de maïs, de tourteau et de farine de poisson. Les granulés achetés coûtent plus cher.",
      ),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 0.05,
      max: 5,
      valeur_defaut: 0.45,
      variable: 'prix_aliment_kg',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_terrain',
      niveau: 2,
      bloc: 'fonctionnement',
      texte: fr('À qui est le terrain des étangs ?'),
      type: 'choix_unique',
      options: [
        { valeur: 'proprietaire', libelle: fr('Il est à moi'), pictogramme: 'maison' },
        { valeur: 'loue', libelle: fr('Je le loue'), pictogramme: 'cle_loyer' },
        { valeur: 'famille', libelle: fr('La famille me le prête'), pictogramme: 'famille' },
        {
          valeur: 'coutumier',
          libelle: fr("Le chef de terre me l'a donné"),
          pictogramme: 'chef',
        },
        { valeur: 'cherche', libelle: fr('Je cherche encore'), pictogramme: 'loupe' },
      ],
      unite: null,
      valeur_defaut: 'proprietaire',
      variable: 'statut_terrain',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_loyer_terrain',
      niveau: 2,
      bloc: 'argent_mois',
      texte: fr("Le terrain se loue souvent environ {{defaut}} par mois. C'est ça pour toi ?"),
      aide: fr('Tu paies une fois par an ? Divise par 12.'),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 0,
      max: 2000,
      valeur_defaut: 20,
      variable: 'loyer_terrain',
      condition: "statut_terrain == 'loue' ou statut_terrain == 'cherche'",
      obligatoire: true,
    },
    questions.clients({
      texte: fr('Qui va acheter ton poisson ?'),
      options: [
        {
          valeur: 'revendeuses',
          libelle: fr('Revendeuses de poisson'),
          pictogramme: 'vendeuse_ambulante',
        },
        { valeur: 'marche', libelle: fr('Clients du marché'), pictogramme: 'marche' },
        { valeur: 'malewa', libelle: fr('Malewa et restaurants'), pictogramme: 'restaurant' },
        { valeur: 'hotels', libelle: fr('Hôtels et supermarchés'), pictogramme: 'hotel' },
        { valeur: 'voisins', libelle: fr("Gens qui viennent à l'étang"), pictogramme: 'quartier' },
        { valeur: 'evenements', libelle: fr('Églises, fêtes et deuils'), pictogramme: 'fete' },
      ],
      valeur_defaut: ['revendeuses', 'voisins'],
    }),
    questions.atouts({
      texte: fr("Pourquoi les gens vont-ils acheter ton poisson plutôt qu'un autre ?"),
      options: [
        {
          valeur: 'frais',
          libelle: fr('Poisson frais et vivant'),
          pictogramme: 'poisson_vivant',
        },
        { valeur: 'gros', libelle: fr('Poisson plus gros'), pictogramme: 'grand' },
        { valeur: 'prix', libelle: fr('Moins cher'), pictogramme: 'etiquette_prix' },
        { valeur: 'proche', libelle: fr('Plus près des gens'), pictogramme: 'position' },
        { valeur: 'regulier', libelle: fr("Poisson toute l'année"), pictogramme: 'calendrier_12' },
        { valeur: 'livraison', libelle: fr('Poisson livré'), pictogramme: 'livraison' },
      ],
    }),
    questions.employes({
      texte: fr('Combien de personnes vas-tu payer pour travailler avec toi ?'),
      aide: fr('Ne te compte pas. Compte le gardien et les ouvriers payés au mois.'),
      valeur_defaut: 1,
    }),
    questions.salaire({ max: 2000, valeur_defaut: 50 }),
    {
      id: 'q_formation',
      niveau: 3,
      bloc: 'toi',
      texte: fr('As-tu suivi une formation pour élever des poissons ?'),
      aide: fr(
        "Par exemple avec une ONG, un service de l'agriculture ou un éleveur qui connaît bien le travail.",
      ),
      type: 'oui_non',
      unite: null,
      valeur_defaut: false,
      variable: 'a_formation',
      condition: null,
      obligatoire: true,
    },
    questions.dureeRemboursement({
      aide: fr(
        "Le premier poisson se vend après environ 6 mois. Demande au prêteur d'attendre la récolte pour le premier remboursement.",
      ),
      mois: [12, 18, 24, 36],
      valeur_defaut: 24,
    }),
    questions.RCCM,
    {
      id: 'q_photo_etangs',
      niveau: 3,
      bloc: 'documents',
      texte: fr('Prends une photo de tes étangs ou du terrain.'),
      type: 'photo',
      unite: null,
      valeur_defaut: null,
      variable: 'photo_etangs',
      condition: "statut_terrain != 'cherche'",
      obligatoire: false,
    },
  ],

  variables_calculees: [
    {
      id: 'profil_taille',
      libelle: "Taille de l'élevage, d'après les alevins mis à chaque cycle",
      formule:
        "si(alevins_par_cycle <= 6000, 'micro', si(alevins_par_cycle <= 40000, 'petite', 'pme'))",
      unite: 'code : micro, petite ou pme',
    },
    {
      id: 'poids_recolte_kg',
      libelle: "Poids moyen d'un poisson à la récolte",
      formule:
        "si(espece_poisson == 'clarias', poids_recolte_clarias_kg, si(espece_poisson == 'les_deux', (poids_recolte_tilapia_kg + poids_recolte_clarias_kg) / 2, poids_recolte_tilapia_kg))",
      unite: 'kg par poisson',
    },
    {
      id: 'taux_survie',
      libelle: 'Part des alevins encore vivants à la récolte',
      formule:
        "si(espece_poisson == 'clarias', survie_clarias, si(espece_poisson == 'les_deux', (survie_tilapia + survie_clarias) / 2, survie_tilapia))",
      unite: 'fraction de 0 à 1',
    },
    {
      id: 'indice_aliment',
      libelle: "Kilos d'aliment pour un kilo de poisson",
      formule:
        "si(espece_poisson == 'clarias', indice_aliment_clarias, si(espece_poisson == 'les_deux', (indice_aliment_tilapia + indice_aliment_clarias) / 2, indice_aliment_tilapia))",
      unite: "kg d'aliment par kg de poisson",
    },
    {
      id: 'capacite_alevins',
      libelle: 'Alevins que les étangs peuvent recevoir sans être trop serrés',
      formule: 'nb_etangs * alevins_max_par_etang',
      unite: 'alevins par cycle',
    },
    {
      id: 'poisson_recolte_kg_cycle',
      libelle: 'Poisson récolté à chaque cycle',
      formule: 'alevins_par_cycle * taux_survie * poids_recolte_kg',
      unite: 'kg par cycle',
    },
    {
      id: 'ventes_cycle_usd',
      libelle: "Argent de la vente d'une récolte",
      formule: 'poisson_recolte_kg_cycle * prix_kg_poisson',
      unite: 'USD par cycle',
    },
    {
      id: 'aliment_kg_cycle',
      libelle: "Aliment d'un cycle",
      formule: 'poisson_recolte_kg_cycle * indice_aliment',
      unite: 'kg par cycle',
    },
    {
      id: 'cout_aliment_cycle_usd',
      libelle: "Prix de l'aliment d'un cycle",
      formule: 'aliment_kg_cycle * prix_aliment_kg',
      unite: 'USD par cycle',
    },
    {
      id: 'cout_alevins_cycle_usd',
      libelle: "Prix des alevins d'un cycle",
      formule: 'alevins_par_cycle * prix_alevin',
      unite: 'USD par cycle',
    },
    {
      id: 'couts_variables_cycle_usd',
      libelle:
        "Dépenses d'un cycle : alevins, aliment, préparation des étangs et vente de la récolte",
      formule:
        'cout_aliment_cycle_usd + cout_alevins_cycle_usd + nb_etangs * fertilisation_par_etang + poisson_recolte_kg_cycle * frais_vente_par_kg',
      unite: 'USD par cycle',
    },
    {
      id: 'cout_par_kg_usd',
      libelle: "Coût d'un kilo de poisson, sans les dépenses fixes",
      formule:
        'si(poisson_recolte_kg_cycle > 0, couts_variables_cycle_usd / poisson_recolte_kg_cycle, 0)',
      unite: 'USD par kg',
    },
    {
      id: 'cycles_par_an',
      libelle: 'Récoltes par an, avec le temps de préparer les étangs',
      formule: '12 / (duree_cycle_mois + mois_preparation_etang)',
      unite: 'cycles par an',
    },
    {
      id: 'ca_mensuel_usd',
      libelle: "Ventes du mois, en moyenne sur l'année",
      formule: 'ventes_cycle_usd * cycles_par_an / 12',
      unite: 'USD par mois',
    },
    {
      id: 'couts_variables_mensuels_usd',
      libelle: 'Dépenses des cycles, ramenées au mois',
      formule: 'couts_variables_cycle_usd * cycles_par_an / 12',
      unite: 'USD par mois',
    },
    contrat.MASSE_SALARIALE,
    {
      id: 'charges_fixes_mensuelles_usd',
      libelle: 'Dépenses fixes du mois : gardien, terrain, carburant de la pompe, entretien',
      formule:
        "si(statut_terrain == 'loue' ou statut_terrain == 'cherche', loyer_terrain, 0) + si(source_eau == 'pompe', carburant_pompe, 0) + masse_salariale_usd + transport_communication + entretien_digues + taxes_locales",
      unite: 'USD par mois',
    },
    { ...contrat.BENEFICE_MENSUEL, libelle: 'Ce qui reste chaque mois, en moyenne' },
    {
      id: 'benefice_cycle_usd',
      libelle: 'Ce qui reste après une récolte, une fois les dépenses fixes payées',
      formule:
        'ventes_cycle_usd - couts_variables_cycle_usd - charges_fixes_mensuelles_usd * 12 / cycles_par_an',
      unite: 'USD par cycle',
    },
    {
      id: 'investissement_total_usd',
      libelle: 'Étangs, matériel et abri pour démarrer',
      formule:
        "nb_etangs * cout_etang + si(source_eau == 'pompe', motopompe, 0) + filets_materiel + outils + abri_magasin",
      unite: 'USD',
    },
    {
      id: 'usure_materiel_mensuelle_usd',
      libelle: 'Argent à mettre de côté chaque mois pour refaire les étangs et le matériel',
      formule:
        "(nb_etangs * cout_etang / 10 + si(source_eau == 'pompe', motopompe / 4, 0) + filets_materiel / 3 + outils / 3 + abri_magasin / 5) / 12",
      unite: 'USD par mois',
    },
    {
      id: 'tresorerie_demarrage_usd',
      libelle: "Argent pour tenir jusqu'à la première récolte : alevins, aliment, salaires",
      formule: 'couts_variables_cycle_usd + charges_fixes_mensuelles_usd * duree_cycle_mois',
      unite: 'USD',
    },
    contrat.BESOIN_TOTAL,
    ...contrat.CALCULS_DU_CREDIT,
  ],

  hypotheses_financieres: {
    ville_reference: 'Kinshasa',
    investissements: [
      {
        id: 'cout_etang',
        poste: "Creusage d'un étang en terre d'environ 300 m², avec digues et tuyaux d'eau",
        prix_unitaire_usd: plage(200, 500, 1500),
        quantite_typique: 4,
        duree_amortissement_ans: 10,
        obligatoire: true,
        note: "Creusé à la main par des journaliers payés à la tâche. Plus cher quand le sol est dur ou quand l'eau vient de loin. Prix des vallées autour de Kinshasa : N'sele, Maluku, Mont-Ngafula, Kimbanseke.",
      },
      {
        id: 'motopompe',
        poste: 'Motopompe pour remplir les étangs',
        prix_unitaire_usd: plage(200, 350, 800),
        quantite_typique: 1,
        duree_amortissement_ans: 4,
        obligatoire: false,
        occasion_possible: true,
        note: "Seulement si l'eau vient d'un puits, d'un forage ou d'une rivière plus basse que les étangs.",
      },
      {
        id: 'filets_materiel',
        poste: 'Filet de récolte, épuisettes, bassines, seaux et balance',
        prix_unitaire_usd: plage(60, 150, 400),
        quantite_typique: 1,
        duree_amortissement_ans: 3,
        obligatoire: true,
      },
      {
        id: 'outils',
        poste: 'Houes, pelles, brouette et machettes',
        prix_unitaire_usd: plage(30, 80, 200),
        quantite_typique: 1,
        duree_amortissement_ans: 3,
        obligatoire: true,
      },
      {
        id: 'abri_magasin',
        poste: "Abri du gardien et dépôt pour l'aliment",
        prix_unitaire_usd: plage(50, 200, 800),
        quantite_typique: 1,
        duree_amortissement_ans: 5,
        obligatoire: true,
        note: "L'aliment doit rester au sec, à l'abri des rats.",
      },
    ],
    charges_fixes_mensuelles: [
      {
        id: 'loyer_terrain',
        poste: 'Loyer du terrain des étangs',
        categorie: 'loyer',
        montant_mensuel_usd: plage(5, 20, 100),
        note: "Se paie souvent à l'année ou à la récolte.",
      },
      {
        id: 'salaire_employe',
        poste: "Salaire d'une personne (gardien ou ouvrier)",
        categorie: 'salaires',
        montant_mensuel_usd: plage(30, 50, 120),
        note: 'Un gardien est presque indispensable : on vole souvent le poisson la nuit.',
      },
      {
        id: 'carburant_pompe',
        poste: 'Carburant et entretien de la motopompe',
        categorie: 'energie',
        montant_mensuel_usd: plage(15, 40, 120),
      },
      {
        id: 'transport_communication',
        poste: "Transport (aliment, alevins, trajets jusqu'aux étangs) et crédit de téléphone",
        categorie: 'transport',
        montant_mensuel_usd: plage(5, 15, 50),
      },
      {
        id: 'entretien_digues',
        poste: 'Entretien des digues et des tuyaux, désherbage',
        categorie: 'entretien',
        montant_mensuel_usd: plage(5, 10, 40),
      },
      {
        id: 'taxes_locales',
        poste: 'Taxes et redevances locales (secteur, agriculture et pêche)',
        categorie: 'taxes',
        montant_mensuel_usd: plage(0, 5, 30),
        note: 'Change beaucoup selon la commune ou le secteur. À vérifier sur place.',
      },
    ],
    couts_variables_unitaires: [
      {
        id: 'prix_alevin',
        poste: 'Alevins (bébés poissons)',
        unite: 'alevin',
        cout_unitaire_usd: plage(0.03, 0.08, 0.25),
        note: "L'alevin de ngolo coûte souvent plus cher que celui de tilapia. Les bons alevins sont parfois difficiles à trouver.",
      },
      {
        id: 'prix_aliment_kg',
        poste: 'Aliment pour poissons',
        unite: 'kg',
        cout_unitaire_usd: plage(0.25, 0.45, 1.4),
        note: "L'aliment fabriqué sur place (son, tourteau, farine de poisson) est dans le bas de la fourchette, les granulés flottants importés dans le haut.",
      },
      {
        id: 'fertilisation_par_etang',
        poste: 'Chaux, fumier ou engrais pour préparer un étang',
        unite: 'étang et cycle',
        cout_unitaire_usd: plage(5, 15, 40),
      },
      {
        id: 'frais_vente_par_kg',
        poste: "Vente de la récolte : glace, sachets, transport jusqu'au marché",
        unite: 'kg vendu',
        cout_unitaire_usd: plage(0, 0.1, 0.3),
      },
    ],
    prix_de_vente: [
      {
        id: 'prix_kg_poisson',
        produit: "Poisson frais d'élevage (tilapia ou ngolo)",
        unite: 'kg',
        prix_vente_usd: plage(2, 4, 7),
        part_des_ventes: 1,
        note: 'Le ngolo vivant se vend souvent plus cher que le tilapia. Le prix baisse quand il faut vendre vite toute la récolte aux revendeuses.',
      },
    ],
    volumes_typiques: [
      {
        id: 'alevins_par_cycle',
        libelle: 'Alevins mis dans les étangs à chaque cycle',
        unite: 'alevins par cycle',
        par_profil: {
          micro: plage(1000, 4000, 6000),
          petite: plage(6000, 15000, 40000),
          pme: plage(40000, 80000, 300000),
        },
      },
      {
        id: 'alevins_max_par_etang',
        libelle: "Alevins qu'un étang d'environ 300 m² peut recevoir",
        unite: 'alevins par étang',
        par_profil: {
          micro: plage(600, 1000, 1500),
          petite: plage(600, 1000, 1500),
          pme: plage(800, 1200, 2000),
        },
        note: "Environ 2 à 5 poissons par m² dans un élevage simple, avec de l'aliment. Davantage quand l'eau se renouvelle et que l'aliment est bon.",
      },
      {
        id: 'poids_recolte_tilapia_kg',
        libelle: "Poids d'un tilapia à la récolte",
        unite: 'kg',
        par_profil: {
          micro: plage(0.15, 0.3, 0.45),
          petite: plage(0.15, 0.3, 0.45),
          pme: plage(0.2, 0.35, 0.5),
        },
        note: "Quand mâles et femelles sont mélangés, les tilapias se reproduisent dans l'étang et restent petits.",
      },
      {
        id: 'poids_recolte_clarias_kg',
        libelle: "Poids d'un ngolo à la récolte",
        unite: 'kg',
        par_profil: {
          micro: plage(0.3, 0.6, 1),
          petite: plage(0.3, 0.6, 1),
          pme: plage(0.4, 0.7, 1.2),
        },
      },
      {
        id: 'survie_tilapia',
        libelle: 'Part des tilapias vivants à la récolte',
        unite: 'fraction de 0 à 1',
        par_profil: {
          micro: plage(0.5, 0.7, 0.9),
          petite: plage(0.5, 0.75, 0.9),
          pme: plage(0.6, 0.8, 0.9),
        },
      },
      {
        id: 'survie_clarias',
        libelle: 'Part des ngolos vivants à la récolte',
        unite: 'fraction de 0 à 1',
        par_profil: {
          micro: plage(0.3, 0.6, 0.8),
          petite: plage(0.3, 0.6, 0.8),
          pme: plage(0.4, 0.7, 0.85),
        },
        note: 'Les jeunes ngolos se mangent entre eux : il faut les trier par taille.',
      },
      {
        id: 'indice_aliment_tilapia',
        libelle: "Kilos d'aliment pour un kilo de tilapia",
        unite: "kg d'aliment par kg de poisson",
        par_profil: {
          micro: plage(1.5, 2.2, 3.5),
          petite: plage(1.5, 2, 3),
          pme: plage(1.3, 1.7, 2.5),
        },
      },
      {
        id: 'indice_aliment_clarias',
        libelle: "Kilos d'aliment pour un kilo de ngolo",
        unite: "kg d'aliment par kg de poisson",
        par_profil: {
          micro: plage(1.2, 1.8, 3),
          petite: plage(1.2, 1.7, 2.8),
          pme: plage(1, 1.5, 2.2),
        },
      },
      {
        id: 'duree_cycle_mois',
        libelle: "Durée d'un cycle, de la mise des alevins à la récolte",
        unite: 'mois',
        par_profil: {
          micro: plage(5, 6, 8),
          petite: plage(5, 6, 8),
          pme: plage(5, 6, 7),
        },
      },
      {
        id: 'mois_preparation_etang',
        libelle: 'Temps pour vider, sécher et préparer un étang entre deux cycles',
        unite: 'mois',
        par_profil: {
          micro: plage(0.25, 0.5, 1),
          petite: plage(0.25, 0.5, 1),
          pme: plage(0.25, 0.5, 1),
        },
      },
    ],
    jours_activite_par_mois: plage(26, 30, 30),
    saisonnalite: {
      coefficients_mensuels: [1.05, 1.1, 1.15, 1, 0.95, 0.95, 0.9, 0.9, 0.95, 1, 1, 1.05],
      commentaire:
        "On demande plus de poisson pendant le carême, en février et en mars, et aux fêtes de fin d'année. L'argent ne rentre qu'aux récoltes, environ deux fois par an : ces coefficients disent si le poisson se vend bien et à bon prix, pas le rythme des ventes.",
    },
    delai_demarrage_mois: plage(5, 7, 10),
    tresorerie_demarrage_mois: plage(5, 6, 8),
    notes: [
      contrat.NOTE_VALEURS_TYPIQUES,
      contrat.NOTE_VOLUMES_TYPIQUES,
      "L'élevage marche par cycles : on calcule une récolte (alevins × survie × poids), puis on la ramène au mois avec le nombre de cycles par an. On compte que tous les étangs reçoivent leurs alevins en même temps.",
      "L'argent de départ paie tout le premier cycle (alevins, aliment, salaires), car rien ne se vend avant la première récolte. tresorerie_demarrage_mois est là pour information : le calcul utilise duree_cycle_mois.",
      "Un nouvel élevage demande environ 1 mois pour creuser les étangs avant d'y mettre les alevins : delai_demarrage_mois en tient compte.",
    ],
  },

  regles_coherence: [
    {
      id: 'r_densite_trop_forte',
      description: "Plus d'alevins que les étangs ne peuvent en recevoir.",
      alerte_si: 'alevins_par_cycle > capacite_alevins',
      niveau: 'a_verifier',
      message: fr(
        "Tu veux mettre {{alevins_par_cycle|nombre}} alevins. Nombre d'étangs : {{nb_etangs|nombre}}. On y met d'habitude environ {{capacite_alevins|nombre}} alevins. Trop serrés, les poissons grandissent mal. On vérifie ensemble ?",
      ),
      questions_concernees: ['q_alevins', 'q_nb_etangs'],
    },
    {
      id: 'r_vente_a_perte',
      description: "Le kilo de poisson se vend au prix qu'il coûte, ou moins cher.",
      alerte_si: 'prix_kg_poisson <= cout_par_kg_usd',
      niveau: 'a_verifier',
      message: fr(
        "Un kilo de poisson te coûte environ {{cout_par_kg_usd|usd_cdf}}, et tu le vends {{prix_kg_poisson|usd_cdf}}. Il ne te reste rien. On regarde le prix de l'aliment ou ton prix de vente ?",
      ),
      questions_concernees: ['q_prix_kg', 'q_prix_aliment', 'q_prix_alevin'],
    },
    {
      id: 'r_marge_faible',
      description: 'Il reste moins de 30 % du prix sur chaque kilo.',
      alerte_si:
        'prix_kg_poisson > cout_par_kg_usd et prix_kg_poisson - cout_par_kg_usd < 0.3 * prix_kg_poisson',
      niveau: 'conseil',
      message: fr(
        "Les alevins et l'aliment d'un kilo de poisson coûtent déjà environ {{cout_par_kg_usd|usd_cdf}} : il te reste peu. Peux-tu trouver un aliment moins cher ?",
      ),
      questions_concernees: ['q_prix_aliment', 'q_prix_kg'],
    },
    {
      id: 'r_prix_inhabituel',
      description: 'Le prix du kilo est très loin des prix observés.',
      alerte_si: 'prix_kg_poisson < 1.5 ou prix_kg_poisson > 8',
      niveau: 'a_verifier',
      message: fr(
        "Tu as dit {{prix_kg_poisson|usd_cdf}} pour un kilo de poisson. C'est très différent des prix habituels. Est-ce bien le prix d'un seul kilo ?",
      ),
      questions_concernees: ['q_prix_kg'],
    },
    {
      id: 'r_aliment_cher',
      description: "L'aliment acheté est très cher (granulés importés).",
      alerte_si: 'prix_aliment_kg > 1',
      niveau: 'conseil',
      message: fr(
        "À {{prix_aliment_kg|usd_cdf}} le kilo, ton aliment est cher. Beaucoup d'éleveurs le fabriquent avec du son et du tourteau. Veux-tu essayer ?",
      ),
      questions_concernees: ['q_prix_aliment'],
    },
    {
      id: 'r_prix_alevin_inhabituel',
      description: "Le prix d'un alevin est anormalement haut.",
      alerte_si: 'prix_alevin > 0.3',
      niveau: 'a_verifier',
      message: fr(
        "Un alevin à {{prix_alevin|usd_cdf}}, c'est plus cher que d'habitude. Est-ce bien le prix d'un seul alevin, et pas d'un lot ?",
      ),
      questions_concernees: ['q_prix_alevin'],
    },
    {
      id: 'r_eau_pluie',
      description:
        "Les étangs n'ont que l'eau de pluie : ils peuvent se vider pendant la saison sèche.",
      alerte_si: "source_eau == 'pluie'",
      niveau: 'a_verifier',
      message: fr(
        "Tes étangs n'ont que l'eau de pluie. En saison sèche, l'eau peut baisser et les poissons mourir. Y a-t-il une rivière ou un puits près de toi ?",
      ),
      questions_concernees: ['q_eau'],
    },
    {
      ...contrat.PERTE_MENSUELLE,
      description: "En moyenne, l'élevage perd de l'argent.",
      message: fr(
        "Avec ces chiffres, le mois se termine en moyenne à {{benefice_mensuel_usd|usd_cdf}} : tu perds de l'argent. Souvent, cela vient de l'aliment ou du prix du kilo. On regarde encore ?",
      ),
      questions_concernees: ['q_prix_kg', 'q_prix_aliment', 'q_alevins', 'q_employes'],
    },
    {
      id: 'r_debutant_sans_formation',
      description: 'Aucune expérience et aucune formation en pisciculture.',
      alerte_si: "experience_metier == 'jamais' et non a_formation",
      niveau: 'conseil',
      message: fr(
        "Tu débutes avec les poissons. Une courte formation, ou quelques semaines chez un éleveur, t'évitera beaucoup de pertes. Cela rassurera aussi le prêteur.",
      ),
      questions_concernees: ['q_experience', 'q_formation'],
    },
    {
      id: 'r_debutant_gros_projet',
      description: 'Aucune expérience et plus de 4 étangs dès le départ.',
      alerte_si: "experience_metier == 'jamais' et nb_etangs > 4",
      niveau: 'conseil',
      message: fr(
        "{{nb_etangs|nombre}} étangs pour débuter, c'est beaucoup. Avec 2 ou 3 étangs, tu apprends sans grand risque. On en parle ?",
      ),
      questions_concernees: ['q_experience', 'q_nb_etangs'],
    },
    contrat.APPORT_FAIBLE,
    {
      ...contrat.REMBOURSEMENT_LOURD,
      message: fr(
        "Chaque mois, tu rembourserais environ {{mensualite_estimee_usd|usd_cdf}} sans les intérêts, alors qu'il te reste en moyenne {{benefice_mensuel_usd|usd_cdf}}. Sur plus de mois, avec une pause jusqu'à la récolte, ce serait plus léger. On regarde ?",
      ),
    },
  ],

  risques_types: [
    {
      id: 'risque_mortalite',
      risque:
        "Beaucoup de poissons meurent d'un coup : manque d'air dans l'eau, eau sale, maladie ou étang trop plein.",
      probabilite: 'moyenne',
      impact: 'fort',
      parade:
        "Ne pas mettre trop d'alevins. Renouveler l'eau et ne pas donner trop d'aliment. Regarder les poissons chaque matin, et demander conseil à un éleveur ou à un agent du service de la pêche.",
    },
    {
      id: 'risque_vol',
      risque: 'On vole le poisson la nuit, surtout juste avant la récolte.',
      probabilite: 'forte',
      impact: 'fort',
      parade:
        'Avoir un gardien sur place et un abri près des étangs. Rester en bons termes avec les voisins. Récolter dès que les poissons ont la bonne taille.',
    },
    {
      id: 'risque_inondation_secheresse',
      risque:
        "De fortes pluies cassent les digues et emportent les poissons, ou l'eau manque en saison sèche.",
      probabilite: 'moyenne',
      impact: 'fort',
      parade:
        "Construire des digues solides et les entretenir. Mettre une grille sur le trop-plein et creuser un canal pour détourner l'eau de pluie. Choisir un endroit qui a de l'eau toute l'année.",
    },
    {
      id: 'risque_alevins',
      risque:
        "Les alevins sont mauvais ou introuvables, ou les tilapias mélangés se reproduisent dans l'étang et restent petits.",
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        "Acheter chez un producteur d'alevins connu et choisir des alevins de même taille. Récolter avant que les tilapias se reproduisent trop. Plus tard, produire ses propres alevins.",
    },
    {
      id: 'risque_prix_aliment',
      risque: "L'aliment devient cher ou manque : son, tourteau ou granulés importés.",
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        "Fabriquer l'aliment avec des produits du pays. Acheter le son après les récoltes de riz ou de maïs. Fertiliser l'étang, pour que les poissons y trouvent aussi à manger.",
    },
    {
      id: 'risque_concurrence',
      risque:
        'Le poisson congelé importé (chinchard, mpiodi) et le poisson de rivière se vendent moins cher.',
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        "Vendre du poisson frais ou vivant, que les clients préfèrent. Vendre au bord de l'étang et aux malewa. Viser les périodes où l'on mange plus de poisson, comme le carême.",
    },
    {
      id: 'risque_vente_recolte',
      risque: 'Toute la récolte sort le même jour et doit se vendre vite, sans froid.',
      probabilite: 'moyenne',
      impact: 'moyen',
      parade:
        "Prévenir les revendeuses avant la récolte. Récolter un étang après l'autre. Garder des poissons vivants dans un bac et prévoir de la glace.",
    },
    {
      id: 'risque_predateurs',
      risque: 'Des oiseaux, des serpents, des loutres ou des varans mangent les poissons.',
      probabilite: 'moyenne',
      impact: 'faible',
      parade:
        "Tendre des filets sur les petits étangs. Couper l'herbe autour des digues. Garder quelqu'un sur place.",
    },
    {
      id: 'risque_foncier',
      risque:
        "Quelqu'un d'autre réclame le terrain : un deuxième acheteur, la famille ou le chef de terre.",
      probabilite: 'moyenne',
      impact: 'fort',
      parade:
        'Avoir un papier écrit (acte de vente, contrat ou attestation du chef de terre), signé devant témoins et enregistré si possible.',
    },
  ],

  sections_zr: {
    resume: {
      titre: 'Résumé du projet',
      niveaux: [1, 2, 3, 4],
      gabarit: phrases(
        '{{nom_projet}} est un élevage de poissons en étangs, à {{ville}}.',
        SITUATION_DES_ETANGS,
        contrat.EXPERIENCE,
        'À chaque cycle, {{alevins_par_cycle|nombre}} alevins (jeunes poissons) donnent environ {{poisson_recolte_kg_cycle|nombre}} kilos de poisson, vendus {{prix_kg_poisson|usd_cdf}} le kilo.',
        'En moyenne, les ventes sont estimées à {{ca_mensuel_usd|usd_cdf}} par mois ; une fois les dépenses payées, il en reste environ {{benefice_mensuel_usd|usd_cdf}}.',
        'Le projet a besoin de {{besoin_total_usd|usd_cdf}} en tout.',
        contrat.APPORT_ET_RESTE,
      ),
      consignes_ia: phrases(
        'Écris 5 à 7 phrases au plus, positives et concrètes.',
        "Commence par ce que produit l'élevage et où il se trouve.",
        'Si le récit contient une phrase forte, reprends-la.',
        "Dis simplement que l'argent rentre aux récoltes, pas chaque mois.",
        "N'écris aucun chiffre qui n'est pas dans le texte.",
      ),
    },
    projet: {
      titre: 'Le projet et la personne qui le porte',
      niveaux: [1, 2, 3, 4],
      gabarit: phrases(contrat.RECIT, contrat.EXPERIENCE, SITUATION_DES_ETANGS),
      consignes_ia: phrases(
        'Écris deux paragraphes courts au plus.',
        "Raconte d'abord le projet, à la troisième personne, en français simple et correct.",
        "Garde les détails concrets : l'endroit, l'eau, la raison du projet, l'expérience.",
        "Si le récit parle d'une formation en pisciculture, cite-la.",
        'Corrige les erreurs évidentes de la transcription vocale.',
        "N'ajoute rien que le texte ne dit pas.",
      ),
    },
    marche: {
      titre: 'Les clients',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'On mange beaucoup de poisson à {{ville}}, et le poisson frais est recherché.',
        'Clients visés : « {{types_clients|liste}} ».',
        // Always less than two, hence the singular.
        'Chaque récolte donne environ {{poisson_recolte_kg_cycle|nombre}} kilos de poisson à vendre, et il y a en moyenne {{cycles_par_an|nombre}} récolte par an.',
      ),
      consignes_ia: phrases(
        'Écris 4 à 6 phrases.',
        "Explique d'abord, simplement, pourquoi ces clients achèteront : le poisson frais ou vivant, la proximité, le prix.",
        'Si les revendeuses sont citées, dis leur rôle.',
        "Dis qu'on demande plus de poisson pendant le carême.",
        "Ne cite aucune statistique nationale qui n'est pas dans le texte.",
      ),
    },
    concurrence: {
      titre: 'La concurrence',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        "Le poisson d'élevage a deux concurrents : le poisson congelé importé et le poisson de rivière.",
        contrat.ATOUTS,
      ),
      consignes_ia: phrases(
        'Écris 3 à 5 phrases.',
        "Présente d'abord les concurrents, honnêtement et sans les rabaisser.",
        'Insiste ensuite sur le poisson frais ou vivant et sur la proximité.',
        "N'invente ni nom ni prix de concurrent.",
      ),
    },
    commercial: {
      titre: 'La vente du poisson',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'Le poisson frais se vend {{prix_kg_poisson|usd_cdf}} le kilo.',
        contrat.ACHETEURS,
      ),
      consignes_ia: phrases(
        'Écris 4 à 6 phrases.',
        "Décris le jour de la récolte dans l'ordre : les acheteurs prévenus, le filet passé dans l'étang, la pesée, la vente sur place ou le transport avec de la glace.",
        "Pars du texte et du récit, et reste prudent là où l'information manque.",
        "N'invente ni date, ni lieu, ni client.",
      ),
    },
    operations: {
      titre: "L'élevage et l'organisation",
      niveaux: [2, 3, 4],
      gabarit: phrases(
        "Nombre d'étangs en terre : {{nb_etangs|nombre}}.",
        'Poisson élevé : « {{espece_poisson|libelle}} ».',
        'Eau des étangs : « {{source_eau|libelle}} ».',
        'Terrain : « {{statut_terrain|libelle}} ».',
        'Un cycle dure {{duree_cycle_mois|mois}}, de la mise des alevins à la récolte, et il y a en moyenne {{cycles_par_an|nombre}} récolte par an.',
        "Chaque cycle demande {{alevins_par_cycle|nombre}} alevins, à {{prix_alevin|usd_cdf}} l'alevin, et {{aliment_kg_cycle|nombre}} kilos d'aliment, à {{prix_aliment_kg|usd_cdf}} le kilo.",
        "Environ {{taux_survie|pourcent}} des alevins vivent jusqu'à la récolte.",
        'Un kilo de poisson revient à environ {{cout_par_kg_usd|usd_cdf}}, sans compter les dépenses fixes.',
      ),
      consignes_ia: phrases(
        'Écris 6 à 9 phrases.',
        "Décris le cycle dans l'ordre : la préparation de l'étang (vidange, chaux, fumier), la mise des alevins, l'aliment de chaque jour, la surveillance, la récolte.",
        "Dis d'où viennent les alevins et l'aliment, et comment les étangs sont gardés la nuit, si le récit le dit.",
        "N'invente ni fournisseur ni matériel.",
      ),
    },
    equipe: {
      titre: "L'équipe",
      niveaux: [2, 3, 4],
      gabarit: contrat.GABARIT_EQUIPE,
      consignes_ia: phrases(
        'Écris 3 à 5 phrases.',
        "Présente d'abord les rôles probables : garder les étangs, nourrir les poissons, entretenir les digues.",
        'Si le récit parle de journaliers payés pour creuser ou pour récolter, cite-les.',
        "N'invente aucun nom.",
      ),
    },
    finances: {
      titre: 'Les chiffres',
      niveaux: [1, 2, 3, 4],
      estimations: [
        'charges_fixes_mensuelles_usd',
        'couts_variables_cycle_usd',
        'usure_materiel_mensuelle_usd',
      ],
      gabarit: phrases(
        "D'après les estimations de ce plan, une récolte se vend {{ventes_cycle_usd|usd_cdf}}.",
        "Les alevins, l'aliment et les autres dépenses du cycle coûtent {{couts_variables_cycle_usd|usd_cdf}}.",
        'Une fois les dépenses fixes payées aussi, il reste environ {{benefice_cycle_usd|usd_cdf}} par récolte.',
        "En moyenne sur l'année, les ventes sont de {{ca_mensuel_usd|usd_cdf}} par mois et les dépenses des cycles de {{couts_variables_mensuels_usd|usd_cdf}}.",
        'Les dépenses fixes (transport, entretien, taxes, salaires, loyer et pompe éventuels) sont de {{charges_fixes_mensuelles_usd|usd_cdf}} par mois.',
        'Il reste donc environ {{benefice_mensuel_usd|usd_cdf}} par mois.',
        'Pour refaire un jour les étangs et remplacer le matériel usé, il faut mettre de côté {{usure_materiel_mensuelle_usd|usd_cdf}} par mois.',
      ),
      consignes_ia: phrases(
        'Écris trois lignes au plus.',
        "Parle d'abord d'une récolte : les ventes, les dépenses, ce qui reste.",
        "Donne ensuite ce qui reste par mois en moyenne, et dis que l'argent rentre aux récoltes, alors que des dépenses tombent chaque mois.",
        'Dis que ces chiffres sont des estimations, faites avec les prix pratiqués à {{ville}}.',
        "Les tableaux par mois et par an sont imprimés à part : n'en écris pas et ne calcule aucun nouveau chiffre.",
      ),
    },
    risques: {
      titre: 'Les risques et comment y faire face',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        "Les principaux risques d'un élevage de poissons sont la mort des poissons, le vol, les inondations ou le manque d'eau, et les mauvais alevins.",
        contrat.REPONSE_A_CHACUN,
      ),
      consignes_ia: contrat.consignesRisques(),
    },
    besoin_financement: {
      titre: "L'argent demandé et son usage",
      niveaux: [1, 2, 3, 4],
      exemples: ['duree_remboursement_mois', 'mensualite_estimee_usd'],
      estimations: ['investissement_total_usd'],
      gabarit: contrat.gabaritBesoin(
        "Les travaux des étangs, le matériel et l'abri demandent {{investissement_total_usd|usd_cdf}}.",
        "Les alevins, l'aliment et les autres dépenses jusqu'à la récolte demandent {{tresorerie_demarrage_usd|usd_cdf}}.",
      ),
      consignes_ia: phrases(
        'Écris 5 à 7 phrases.',
        "Dis d'abord le montant à financer et à quoi il sert.",
        "Cite les étangs et le matériel, avec leur prix, quand le texte ou le récit les donne ; n'invente aucun prix.",
        'Demande que le premier remboursement attende la première récolte, souvent environ 6 mois, ou que les remboursements suivent les récoltes.',
        "Dis que les intérêts dépendent de l'institution choisie.",
        "Si le montant à financer est de 0 $, dis seulement que l'apport couvre tout le besoin.",
      ),
    },
  },

  pieces_justificatives: [
    contrat.PIECE_IDENTITE,
    {
      id: 'photo_etangs',
      document: "Photos des étangs ou du terrain prévu, et de la source d'eau",
      type: 'photo',
      niveau_requis: 1,
      obligatoire: false,
    },
    {
      id: 'proforma_materiel',
      document:
        'Devis des travaux des étangs et factures pro forma du matériel (pompe, filets, aliment, alevins)',
      type: 'document',
      niveau_requis: 2,
      obligatoire: true,
      ou_l_obtenir:
        "Le chef de l'équipe qui fait les travaux (devis signé), les vendeurs de matériel et les producteurs d'alevins",
    },
    {
      id: 'preuve_terrain',
      document:
        "Preuve d'accès au terrain : certificat d'enregistrement, acte de vente, contrat de bail ou attestation du chef de terre",
      type: 'document',
      niveau_requis: 2,
      obligatoire: true,
      ou_l_obtenir:
        'Les Affaires foncières, le chef de terre ou de groupement, ou le propriétaire du terrain',
      note: 'Les prêteurs veulent souvent un papier qui montre que le terrain peut servir au projet pendant toute la durée du crédit.',
    },
    {
      id: 'cahier_elevage',
      document:
        "Cahier d'élevage : dates de mise des alevins, poissons morts, aliment donné, récoltes et ventes",
      type: 'document',
      niveau_requis: 2,
      obligatoire: false,
      note: "Seulement si l'élevage existe déjà. Une photo du cahier suffit.",
    },
    contrat.RCCM,
    contrat.ID_NAT,
    contrat.NIF,
    {
      id: 'autorisation_pisciculture',
      document: "Autorisation ou enregistrement de l'élevage de poissons",
      type: 'document',
      niveau_requis: 3,
      obligatoire: false,
      ou_l_obtenir:
        "L'inspection ou le service de l'agriculture, de la pêche et de l'élevage de la commune ou du territoire",
      note: "Le nom exact du papier et l'obligation de l'avoir dépendent de la province.",
    },
    {
      id: 'attestation_formation',
      document: 'Attestation de formation en pisciculture',
      type: 'document',
      niveau_requis: 3,
      obligatoire: false,
      note: "Seulement après une formation : ONG, service de l'agriculture ou centre de formation.",
    },
  ],

  sources_et_validation: {
    statut: 'estimation_a_valider_terrain',
    ville_reference: 'Kinshasa',
    autres_villes_pertinentes: [
      {
        ville: 'Lubumbashi',
        remarque:
          "Il y a beaucoup d'élevages de poissons autour de la ville. La saison sèche, plus froide, ralentit le tilapia. Le poisson se vend souvent plus cher.",
      },
      {
        ville: 'Goma',
        remarque:
          "En altitude, l'eau est plus froide et les poissons grandissent moins vite. Le poisson du lac Kivu (sambaza, tilapia) est un fort concurrent.",
      },
    ],
    date_estimation: '2026-10-15',
    points_a_valider: [
      "Prix du creusage d'un étang en terre d'environ 300 m² dans les vallées autour de Kinshasa",
      'Alevins de tilapia et de ngolo : prix, disponibilité et producteurs fiables',
      "Prix de l'aliment fabriqué sur place et des granulés importés",
      'Poids réel à la récolte et part des poissons vivants après environ 6 mois chez de petits éleveurs',
      "Prix du tilapia et du ngolo frais au bord de l'étang et au marché, et gain des revendeuses",
      'Alevins réellement mis dans un étang de 300 m², et durée réelle du cycle',
      "Salaire d'un gardien d'étangs et papiers réellement demandés",
    ],
    sources: [contrat.ESTIMATION_REDACTION],
    validation: { valide_par: null, date: null, commentaire: null },
  },
};
