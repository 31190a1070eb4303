/*
 * Holds the whole market gardening trade as data: the interview, the formulas, typical prices and
 * volumes, alerts, report texts, risks and documents. An answer is stored under the name in its
 * question's variable field, and formulas, conditions, alerts and {{...}} placeholders read that
 * name. Names without a question, such as pulverisateur or pertes_recolte, match the id of an
 * entry in hypotheses_financieres. Blocks shared with other models come from contrat and
 * questions. Since these links are names inside strings, a rename must be carried through
 * formulas, conditions, alerts, texts and tests together.
 */
import * as contrat from './commun/contrat';
import * as questions from './commun/questions';
import { fr, phrases, plage, type Modele } from './schema';

/**
 * Some facts are written in several places and must change together. Rent counts for 'loue',
 * 'site' and 'cherche' both in the condition of q_loyer_terrain and in the fixed costs. Each pump
 * formula tests source_eau again, because an earlier yes may remain after switching to rain. The
 * wear formula repeats the lifetimes of the equipment: (150 / 2 + 45 / 3) / 12 = 7.5 a month.
 * Tomato planches are capped at the total, so 80 out of 50 gives 50 and no leaf planches. Only
 * 'existe' drops the preparation cost; 'agrandir' pays it for all planches. Tomatoes count day
 * labour twice: 6 + 2 * 0.4 = 6.8 per harvest.
 */
export const maraichage: Modele = {
  $schema: './schema.json',
  version_schema: '1.1',
  version_modele: '0.1.2',
  id: 'maraichage',
  nom: fr('Maraîchage (agriculture, légumes)'),
  secteur: 'agriculture',
  description_simple: fr(
    'Tu cultives des légumes sur des planches : amarante, matembele, ngai-ngai, ciboule, tomates. Tu arroses en saison sèche et tu vends aux revendeuses ou au marché.',
  ),
  pictogramme: 'legumes',
  mots_cles: [
    'maraîchage',
    'maraîcher',
    'légumes',
    'planche',
    'amarante',
    'biteku-teku',
    'matembele',
    'ngai-ngai',
    'tomate',
    'jardin',
    'champ',
    'arrosage',
  ],

  profils_taille: [
    {
      code: 'micro',
      libelle: 'Petit maraîcher',
      effectif: plage(1, 1, 3),
      investissement_usd: plage(100, 300, 1200),
      description:
        "De 20 à 120 planches, sur un site maraîcher ou un terrain loué. L'arrosage se fait à l'arrosoir, et les planches se vendent aux revendeuses.",
    },
    {
      code: 'petite',
      libelle: 'Exploitation maraîchère',
      effectif: plage(2, 4, 8),
      investissement_usd: plage(1200, 3000, 8000),
      description:
        'De 120 à 600 planches, une motopompe, des tuyaux et quelques ouvriers. Tomates et légumes-feuilles se vendent au marché et aux restaurants.',
    },
    {
      code: 'pme',
      libelle: 'Grand domaine maraîcher',
      effectif: plage(8, 15, 40),
      investissement_usd: plage(8000, 25000, 80000),
      description:
        'Plusieurs hectares irrigués (goutte-à-goutte, forage), des serres ou des ombrières, et des contrats avec des supermarchés et des hôtels.',
    },
  ],

  devise: {
    ...contrat.DOLLARS_ET_FRANCS,
    arrondi_cdf: 500,
    note: 'Les légumes se vendent en francs congolais : le prix de la planche et celui de la botte se disent en francs. Pour les prix de vente, la saisie en francs devrait être proposée en premier. La motopompe a souvent un prix en dollars.',
  },

  entretien: [
    questions.nomProjet({
      texte: fr("Comment s'appelle ton projet de légumes ?"),
      aide: fr("Il n'a pas encore de nom ? Dis celui que tu aimerais lui donner."),
    }),
    {
      ...questions.HISTOIRE,
      aide: fr(
        'Dis ce que tu veux cultiver, où est le terrain et pourquoi. Deux minutes suffisent.',
      ),
    },
    questions.experience({
      texte: fr('Depuis combien de temps cultives-tu des légumes ?'),
      aide: fr('Compte aussi le temps où tu aidais la famille aux champs.'),
    }),
    questions.stade({
      texte: fr('Cultives-tu déjà, ou vas-tu commencer ?'),
      a_creer: fr('Je vais commencer'),
      existe: fr('Je cultive déjà'),
      agrandir: fr('Je cultive et je veux agrandir'),
    }),
    {
      id: 'q_nb_planches',
      niveau: 1,
      bloc: 'fonctionnement',
      texte: fr('Combien de planches de légumes vas-tu cultiver ?'),
      aide: fr(
        'Une planche fait souvent 1 mètre de large et 10 à 15 mètres de long. Un petit maraîcher en a souvent 30 à 60.',
      ),
      type: 'nombre',
      unite: 'planches',
      min: 5,
      max: 10000,
      valeur_defaut: 50,
      variable: 'nb_planches',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_recette_planche',
      niveau: 1,
      bloc: 'vente',
      texte: fr(
        "Une planche d'amarante (biteku-teku) se vend environ {{defaut}}. C'est ton prix ?",
      ),
      aide: fr(
        "C'est ce que paie la maman qui achète toute la planche. Donne une moyenne pour tous tes légumes à feuilles.",
      ),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 0.5,
      max: 60,
      valeur_defaut: 6,
      variable: 'recette_par_planche',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_outillage',
      niveau: 1,
      bloc: 'argent_depart',
      texte: fr(
        "Arrosoirs, houes et brouette coûtent environ {{defaut}} à {{ville}}. C'est ton prix ?",
      ),
      aide: fr("Compte seulement les outils qu'il te reste à acheter."),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 0,
      max: 5000,
      valeur_defaut: 150,
      variable: 'petit_outillage',
      condition: null,
      obligatoire: true,
    },
    {
      ...questions.APPORT,
      // Of all that a garden at work already has, the need counts the sprayer alone.
      aide: fr(
        `${questions.APPORT.aide?.fr} Le pulvérisateur que tu as déjà payé compte aussi : ajoute son prix.`,
      ),
    },
    {
      id: 'q_cultures',
      niveau: 2,
      bloc: 'projet',
      texte: fr('Quels légumes vas-tu cultiver ?'),
      aide: fr('Tu peux choisir plusieurs réponses.'),
      type: 'choix_multiple',
      options: [
        { valeur: 'amarante', libelle: fr('Amarante (biteku-teku)'), pictogramme: 'feuilles' },
        {
          valeur: 'matembele',
          libelle: fr('Feuilles de patate douce (matembele)'),
          pictogramme: 'patate_douce',
        },
        { valeur: 'ngai_ngai', libelle: fr('Oseille (ngai-ngai)'), pictogramme: 'oseille' },
        { valeur: 'ciboule', libelle: fr('Ciboule et poireau'), pictogramme: 'oignon' },
        { valeur: 'choux', libelle: fr('Choux et épinards'), pictogramme: 'chou' },
        { valeur: 'tomate', libelle: fr('Tomates'), pictogramme: 'tomate' },
        {
          valeur: 'piment_aubergine',
          libelle: fr('Piment, aubergine et gombo'),
          pictogramme: 'piment',
        },
      ],
      unite: null,
      valeur_defaut: ['amarante', 'matembele'],
      variable: 'cultures',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_nb_planches_tomates',
      niveau: 2,
      bloc: 'fonctionnement',
      texte: fr('Sur toutes tes planches, combien seront en tomates ?'),
      type: 'nombre',
      unite: 'planches',
      min: 0,
      max: 10000,
      valeur_defaut: null,
      variable: 'nb_planches_tomates',
      condition: "contient(cultures, 'tomate')",
      obligatoire: true,
    },
    {
      id: 'q_recette_tomate',
      niveau: 2,
      bloc: 'vente',
      texte: fr(
        "Une planche de tomates rapporte environ {{defaut}} par récolte. C'est ça pour toi ?",
      ),
      aide: fr(
        "Additionne l'argent de toutes les tomates d'une planche, de la première cueillette à la dernière.",
      ),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 1,
      max: 200,
      valeur_defaut: 20,
      variable: 'recette_planche_tomate',
      condition: "contient(cultures, 'tomate')",
      obligatoire: true,
    },
    {
      id: 'q_cycles',
      niveau: 2,
      bloc: 'fonctionnement',
      texte: fr('Combien de fois par an récoltes-tu la même planche ?'),
      aide: fr("L'amarante demande environ 4 à 6 semaines, du semis à la vente."),
      type: 'nombre',
      unite: 'récoltes par an',
      min: 1,
      max: 20,
      valeur_defaut: 8,
      variable: 'cycles_feuilles_an',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_terrain',
      niveau: 2,
      bloc: 'fonctionnement',
      texte: fr('À qui est le terrain où tu cultives ?'),
      type: 'choix_unique',
      options: [
        { valeur: 'loue', libelle: fr('Je le loue'), pictogramme: 'cle_loyer' },
        {
          valeur: 'site',
          libelle: fr('Site maraîcher (je paie le comité)'),
          pictogramme: 'groupe',
        },
        { valeur: 'proprietaire', libelle: fr('Il est à moi'), pictogramme: 'maison' },
        { valeur: 'famille', libelle: fr('La famille me le prête'), pictogramme: 'famille' },
        { valeur: 'cherche', libelle: fr('Je cherche encore'), pictogramme: 'loupe' },
      ],
      unite: null,
      valeur_defaut: 'loue',
      variable: 'statut_terrain',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_loyer_terrain',
      niveau: 2,
      bloc: 'argent_mois',
      texte: fr("Le terrain coûte souvent environ {{defaut}} par mois. C'est ça pour toi ?"),
      aide: fr('Tu paies par saison ou par an ? Divise la somme par le nombre de mois.'),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 0,
      max: 2000,
      valeur_defaut: 10,
      variable: 'loyer_terrain',
      condition:
        "statut_terrain == 'loue' ou statut_terrain == 'site' ou statut_terrain == 'cherche'",
      obligatoire: true,
    },
    {
      id: 'q_eau',
      niveau: 2,
      bloc: 'fonctionnement',
      texte: fr("D'où vient l'eau pour arroser en saison sèche ?"),
      type: 'choix_unique',
      options: [
        { valeur: 'puits', libelle: fr('Un puits'), pictogramme: 'puits' },
        { valeur: 'riviere', libelle: fr('Une rivière ou un ruisseau'), pictogramme: 'riviere' },
        { valeur: 'robinet', libelle: fr('Un robinet de la REGIDESO'), pictogramme: 'robinet' },
        { valeur: 'pluie', libelle: fr('La pluie seulement'), pictogramme: 'nuage_pluie' },
      ],
      unite: null,
      valeur_defaut: 'puits',
      variable: 'source_eau',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_motopompe',
      niveau: 2,
      bloc: 'argent_depart',
      texte: fr('Vas-tu acheter une motopompe pour arroser ?'),
      aide: fr("Elle arrose plus de planches avec moins de bras, mais il faut payer l'essence."),
      type: 'oui_non',
      unite: null,
      valeur_defaut: false,
      variable: 'achete_motopompe',
      condition: "source_eau != 'pluie'",
      obligatoire: true,
    },
    questions.clients({
      texte: fr('Qui va acheter tes légumes ?'),
      options: [
        {
          valeur: 'revendeuses',
          libelle: fr('Mamans qui achètent la planche entière'),
          pictogramme: 'vendeuse_ambulante',
        },
        {
          valeur: 'marche_moi',
          libelle: fr('Clients du marché (sans revendeuse)'),
          pictogramme: 'marche',
        },
        { valeur: 'voisins', libelle: fr('Gens du quartier'), pictogramme: 'quartier' },
        {
          valeur: 'nganda_restaurants',
          libelle: fr('Nganda et restaurants'),
          pictogramme: 'restaurant',
        },
        {
          valeur: 'supermarches_hotels',
          libelle: fr('Supermarchés et hôtels'),
          pictogramme: 'supermarche',
        },
      ],
      valeur_defaut: ['revendeuses'],
    }),
    questions.atouts({
      texte: fr("Pourquoi les gens vont-ils acheter chez toi plutôt qu'ailleurs ?"),
      options: [
        { valeur: 'frais', libelle: fr('Légumes frais et beaux'), pictogramme: 'feuilles' },
        {
          valeur: 'saison_seche',
          libelle: fr('Légumes même en saison sèche'),
          pictogramme: 'soleil',
        },
        { valeur: 'prix', libelle: fr('Moins cher'), pictogramme: 'etiquette_prix' },
        { valeur: 'peu_produits', libelle: fr('Peu de produits chimiques'), pictogramme: 'coeur' },
        {
          valeur: 'proche_marche',
          libelle: fr('Terrain près du marché'),
          pictogramme: 'position',
        },
        {
          valeur: 'regularite',
          libelle: fr('Récolte toutes les semaines'),
          pictogramme: 'calendrier',
        },
        { valeur: 'livraison', libelle: fr('Légumes livrés'), pictogramme: 'livraison' },
      ],
    }),
    {
      ...questions.employes({
        texte: fr('Combien de personnes vas-tu payer chaque mois ?'),
        aide: fr('Ne te compte pas. Les journaliers payés à la tâche se comptent à part.'),
        valeur_defaut: 0,
      }),
      max: 200,
    },
    questions.salaire({ max: 1000, valeur_defaut: 60 }),
    {
      id: 'q_prix_motopompe',
      niveau: 3,
      bloc: 'argent_depart',
      texte: fr("Une motopompe coûte environ {{defaut}} à {{ville}}. C'est ton prix ?"),
      aide: fr('Sans les tuyaux : ils se comptent à part.'),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 50,
      max: 5000,
      valeur_defaut: 350,
      variable: 'motopompe',
      condition: "achete_motopompe et source_eau != 'pluie'",
      obligatoire: true,
    },
    {
      id: 'q_intrants',
      niveau: 3,
      bloc: 'argent_mois',
      texte: fr(
        "Semences, fumier, produits : environ {{defaut}} par planche et par récolte. C'est bien ça ?",
      ),
      aide: fr(
        "Compte les semences, la fiente de poules ou le fumier, l'engrais et les produits contre les insectes.",
      ),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 0,
      max: 20,
      valeur_defaut: 1,
      variable: 'intrants_par_planche',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_papier_terrain',
      niveau: 3,
      bloc: 'documents',
      texte: fr('As-tu un papier écrit pour ton terrain ?'),
      aide: fr(
        "Un contrat de location, une attestation du comité du site ou un titre. Tu ne l'as pas encore ? Ce n'est pas grave.",
      ),
      type: 'oui_non',
      unite: null,
      valeur_defaut: false,
      variable: 'a_papier_terrain',
      condition: "statut_terrain != 'cherche'",
      obligatoire: true,
    },
    questions.dureeRemboursement({
      aide: fr("Pense au temps qu'il faut pour la première récolte, avant de rembourser."),
      mois: [6, 12, 18, 24],
    }),
  ],

  variables_calculees: [
    {
      id: 'profil_taille',
      libelle: "Taille de l'exploitation",
      formule: "si(nb_planches <= 120, 'micro', si(nb_planches <= 600, 'petite', 'pme'))",
      unite: 'code : micro, petite ou pme',
    },
    {
      id: 'planches_tomates',
      libelle: 'Planches de tomates',
      formule: "si(contient(cultures, 'tomate'), min(nb_planches_tomates, nb_planches), 0)",
      unite: 'planches',
    },
    {
      id: 'planches_feuilles',
      libelle: 'Planches de légumes-feuilles et autres légumes rapides',
      formule: 'max(0, nb_planches - planches_tomates)',
      unite: 'planches',
    },
    {
      id: 'cycles_feuilles_effectifs',
      libelle: 'Récoltes de feuilles par an, moins nombreuses sans eau en saison sèche',
      formule: "si(source_eau == 'pluie', cycles_feuilles_an * 0.6, cycles_feuilles_an)",
      unite: 'récoltes par an',
    },
    {
      id: 'cycles_tomates_effectifs',
      libelle: 'Récoltes de tomates par an, moins nombreuses sans eau en saison sèche',
      formule: "si(source_eau == 'pluie', cycles_tomates_an * 0.6, cycles_tomates_an)",
      unite: 'récoltes par an',
    },
    {
      id: 'recoltes_feuilles_an',
      libelle: 'Planches de feuilles récoltées dans une année',
      formule: 'planches_feuilles * cycles_feuilles_effectifs',
      unite: 'planches récoltées par an',
    },
    {
      id: 'recoltes_tomates_an',
      libelle: 'Planches de tomates récoltées dans une année',
      formule: 'planches_tomates * cycles_tomates_effectifs',
      unite: 'planches récoltées par an',
    },
    {
      id: 'cout_par_recolte_feuilles',
      libelle: "Coût d'une planche de feuilles : semences, fumier, produits et journaliers",
      formule: 'intrants_par_planche + main_oeuvre_par_planche',
      unite: 'USD par planche et par récolte',
    },
    {
      id: 'reste_par_recolte_feuilles',
      libelle: 'Ce qui reste sur une planche de feuilles, une fois les pertes retirées',
      formule: 'recette_par_planche * (1 - pertes_recolte) - cout_par_recolte_feuilles',
      unite: 'USD par planche et par récolte',
    },
    {
      id: 'ventes_feuilles_an',
      libelle: "Ventes de feuilles d'une année, pertes retirées",
      formule: 'recoltes_feuilles_an * recette_par_planche * (1 - pertes_recolte)',
      unite: 'USD par an',
    },
    {
      id: 'ventes_tomates_an',
      libelle: "Ventes de tomates d'une année, pertes retirées",
      formule: 'recoltes_tomates_an * recette_planche_tomate * (1 - pertes_recolte)',
      unite: 'USD par an',
    },
    {
      id: 'ca_mensuel_usd',
      libelle: "Ventes d'un mois moyen",
      formule: '(ventes_feuilles_an + ventes_tomates_an) / 12',
      unite: 'USD par mois',
    },
    {
      id: 'arrosage_motopompe_an',
      libelle: 'Essence de la motopompe pour la saison sèche',
      formule:
        "si(achete_motopompe et source_eau != 'pluie', carburant_motopompe_mois * mois_saison_seche, 0)",
      unite: 'USD par an',
    },
    {
      id: 'couts_variables_mensuels_usd',
      libelle: "Semences, fumier, produits, journaliers et essence d'un mois moyen",
      formule:
        '(recoltes_feuilles_an * cout_par_recolte_feuilles + recoltes_tomates_an * (intrants_planche_tomate + 2 * main_oeuvre_par_planche) + arrosage_motopompe_an) / 12',
      unite: 'USD par mois',
    },
    contrat.MASSE_SALARIALE,
    {
      id: 'charges_fixes_mensuelles_usd',
      libelle: 'Terrain, comité, taxes, transport, outils et salaires du mois',
      formule:
        "si(statut_terrain == 'loue' ou statut_terrain == 'site' ou statut_terrain == 'cherche', loyer_terrain, 0) + cotisation_site + taxes_locales + transport_communication + entretien_outils + masse_salariale_usd",
      unite: 'USD par mois',
    },
    contrat.BENEFICE_MENSUEL,
    {
      id: 'personnes_au_champ',
      libelle: "Personnes au champ : celle qui porte le projet et celles qu'elle paie",
      formule: 'nb_employes + 1',
      unite: 'personnes',
    },
    {
      id: 'capacite_planches',
      libelle:
        'Planches que ces personnes peuvent arroser et soigner, deux fois plus avec une motopompe',
      formule:
        "personnes_au_champ * planches_par_personne * si(achete_motopompe et source_eau != 'pluie', 2, 1)",
      unite: 'planches',
    },
    {
      id: 'investissement_total_usd',
      libelle: 'Outils, préparation des planches et motopompe',
      formule:
        "petit_outillage + pulverisateur + si(stade_projet == 'existe', 0, nb_planches * preparation_planche) + si(achete_motopompe et source_eau != 'pluie', motopompe + tuyaux, 0)",
      unite: 'USD',
    },
    {
      id: 'usure_materiel_mensuelle_usd',
      libelle: 'Argent à mettre de côté chaque mois pour remplacer le matériel',
      formule:
        "(petit_outillage / 2 + pulverisateur / 3 + si(achete_motopompe et source_eau != 'pluie', motopompe / 4 + tuyaux / 2, 0)) / 12",
      unite: 'USD par mois',
    },
    {
      id: 'tresorerie_demarrage_usd',
      libelle: "Argent gardé au départ pour tenir jusqu'à la première récolte",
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
        id: 'petit_outillage',
        poste: 'Outils : arrosoirs, houes, bêches, râteaux, machettes, brouette, seaux',
        prix_unitaire_usd: plage(60, 150, 350),
        quantite_typique: 1,
        duree_amortissement_ans: 2,
        obligatoire: true,
        occasion_possible: false,
        note: 'Un arrosoir dure environ un an. Il en faut 3 à 5 pour 50 planches.',
      },
      {
        id: 'pulverisateur',
        poste: 'Pulvérisateur à dos, pour traiter contre les insectes et les maladies',
        prix_unitaire_usd: plage(25, 45, 90),
        quantite_typique: 1,
        duree_amortissement_ans: 3,
        obligatoire: true,
        occasion_possible: true,
      },
      {
        id: 'preparation_planche',
        poste: "Préparation d'une planche : défricher, labourer, former, premier fumier",
        prix_unitaire_usd: plage(0.5, 2, 5),
        quantite_typique: 50,
        duree_amortissement_ans: 3,
        obligatoire: true,
        note: 'Prix par planche, souvent payé à des journaliers. Rien à payer quand les planches existent déjà.',
      },
      {
        id: 'motopompe',
        poste: 'Motopompe à essence, de 2 ou 3 pouces',
        prix_unitaire_usd: plage(200, 350, 700),
        quantite_typique: 1,
        duree_amortissement_ans: 4,
        obligatoire: false,
        occasion_possible: true,
        note: "Utile à partir de 60 à 80 planches, ou quand l'eau est loin.",
      },
      {
        id: 'tuyaux',
        poste: 'Tuyaux et raccords de la motopompe',
        prix_unitaire_usd: plage(40, 80, 200),
        quantite_typique: 1,
        duree_amortissement_ans: 2,
        obligatoire: false,
      },
    ],
    charges_fixes_mensuelles: [
      {
        id: 'loyer_terrain',
        poste: 'Location du terrain ou des planches, par mois',
        categorie: 'loyer',
        montant_mensuel_usd: plage(3, 10, 60),
        note: 'Pour environ 50 planches. Se paie souvent par saison ou par an, au propriétaire ou au comité du site.',
      },
      {
        id: 'cotisation_site',
        poste: "Cotisation au comité du site ou à l'association des maraîchers",
        categorie: 'autre',
        montant_mensuel_usd: plage(0, 2, 6),
      },
      {
        id: 'taxes_locales',
        poste: 'Taxes et redevances locales (commune, secteur, services agricoles)',
        categorie: 'taxes',
        montant_mensuel_usd: plage(0, 2, 10),
        note: 'Change beaucoup. À vérifier à la commune et au comité du site.',
      },
      {
        id: 'transport_communication',
        poste: 'Transport (champ, achat des semences et du fumier) et crédit de téléphone',
        categorie: 'transport',
        montant_mensuel_usd: plage(2, 5, 20),
      },
      {
        id: 'entretien_outils',
        poste: 'Réparation des outils et petits achats : manches, cordes, bâches',
        categorie: 'entretien',
        montant_mensuel_usd: plage(1, 3, 10),
      },
      {
        id: 'salaire_employe',
        poste: "Salaire d'une personne payée au mois",
        categorie: 'salaires',
        montant_mensuel_usd: plage(30, 60, 120),
      },
    ],
    couts_variables_unitaires: [
      {
        id: 'intrants_par_planche',
        poste: 'Semences, fumier ou fiente de poules, engrais et traitements des légumes-feuilles',
        unite: 'planche, à chaque récolte',
        cout_unitaire_usd: plage(0.4, 1, 2),
        note: 'Le matembele se replante par boutures : il demande moins de semences.',
      },
      {
        id: 'main_oeuvre_par_planche',
        poste: 'Journaliers payés à la tâche : labour, sarclage, arrosage, récolte',
        unite: 'planche, à chaque récolte',
        cout_unitaire_usd: plage(0, 0.4, 1.5),
        note: 'Compter 0 quand le maraîcher et sa famille font tout le travail.',
      },
      {
        id: 'intrants_planche_tomate',
        poste: 'Plants, tuteurs, engrais et traitements des tomates',
        unite: 'planche, à chaque récolte',
        cout_unitaire_usd: plage(3, 6, 12),
        note: 'La tomate demande bien plus de traitements que les feuilles, surtout en saison des pluies.',
      },
      {
        id: 'carburant_motopompe_mois',
        poste: 'Essence et huile de la motopompe',
        unite: 'mois de saison sèche',
        cout_unitaire_usd: plage(10, 25, 60),
      },
    ],
    prix_de_vente: [
      {
        id: 'recette_par_planche',
        produit: 'Planche de légumes-feuilles, vendue sur pied',
        unite: 'planche, à chaque récolte',
        prix_vente_usd: plage(3, 6, 12),
        part_des_ventes: 0.8,
        note: 'Le prix monte en saison sèche et baisse en pleine saison des pluies.',
      },
      {
        id: 'recette_planche_tomate',
        produit: "Tomates d'une planche (toute la cueillette)",
        unite: 'planche, à chaque récolte',
        prix_vente_usd: plage(8, 20, 45),
        part_des_ventes: 0.2,
        note: 'Change beaucoup avec les maladies et le prix du marché. Les tomates des autres provinces font concurrence.',
      },
    ],
    volumes_typiques: [
      {
        id: 'nb_planches',
        libelle: 'Planches cultivées',
        unite: 'planches',
        par_profil: {
          micro: plage(20, 50, 120),
          petite: plage(120, 250, 600),
          pme: plage(600, 1200, 3000),
        },
      },
      {
        id: 'cycles_feuilles_an',
        libelle: "Récoltes par an d'une planche de légumes-feuilles",
        unite: 'récoltes par an',
        par_profil: {
          micro: plage(5, 8, 10),
          petite: plage(5, 8, 10),
          pme: plage(6, 9, 11),
        },
        note: "L'amarante prend environ 4 à 6 semaines, plus le repos et la préparation de la planche.",
      },
      {
        id: 'cycles_tomates_an',
        libelle: "Récoltes par an d'une planche de tomates",
        unite: 'récoltes par an',
        par_profil: {
          micro: plage(1.5, 2, 3),
          petite: plage(1.5, 2, 3),
          pme: plage(2, 2.5, 3),
        },
        note: 'Une récolte prend environ 3 à 4 mois, pépinière comprise.',
      },
      {
        id: 'pertes_recolte',
        libelle: 'Part de la récolte perdue : maladies, inondation, invendus',
        unite: 'fraction de 0 à 1',
        par_profil: {
          micro: plage(0.05, 0.15, 0.3),
          petite: plage(0.05, 0.15, 0.3),
          pme: plage(0.05, 0.1, 0.25),
        },
      },
      {
        id: 'planches_par_personne',
        libelle: "Planches qu'une personne peut arroser et soigner à l'arrosoir",
        unite: 'planches par personne',
        par_profil: {
          micro: plage(30, 60, 100),
          petite: plage(30, 60, 100),
          pme: plage(30, 60, 100),
        },
        note: 'En saison sèche, arroser matin et soir est le travail le plus lourd.',
      },
      {
        id: 'mois_saison_seche',
        libelle: 'Mois de saison sèche, avec arrosage chaque jour',
        unite: 'mois',
        // The same for every size: the engine takes the only entry.
        par_profil: { micro: plage(3, 4, 5) },
        note: 'Environ de juin à septembre à Kinshasa. Plus longue à Lubumbashi, de mai à octobre.',
      },
    ],
    jours_activite_par_mois: plage(24, 28, 30),
    saisonnalite: {
      coefficients_mensuels: [1, 1.05, 0.9, 0.85, 1, 1.1, 1.15, 1.15, 1.05, 0.95, 0.85, 0.95],
      commentaire:
        "En saison sèche, de juin à septembre, les légumes sont plus rares et mieux payés, si l'on peut arroser. Pendant les grandes pluies (mars, avril et novembre), les planches des vallées sont inondées, les maladies viennent, les légumes abondent et les prix baissent. Une petite saison sèche passe en janvier et en février.",
    },
    delai_demarrage_mois: plage(1, 1.5, 4),
    tresorerie_demarrage_mois: plage(1, 2, 4),
    notes: [
      contrat.NOTE_VALEURS_TYPIQUES,
      contrat.NOTE_VOLUMES_TYPIQUES,
      "Le calcul se fait par récolte : planches, fois récoltes par an, fois prix d'une planche. Il est ramené à un mois moyen en divisant par 12.",
      "Sans arrosage (pluie seulement), on compte 40 % de récoltes en moins sur l'année.",
      "L'argent de départ doit couvrir environ deux mois de dépenses, car il faut attendre la première récolte avant de vendre.",
    ],
  },

  regles_coherence: [
    {
      id: 'r_prix_planche_inhabituel',
      description: "Le prix d'une planche de feuilles est loin des prix observés.",
      alerte_si: 'recette_par_planche < 2 ou recette_par_planche > 15',
      niveau: 'a_verifier',
      message: fr(
        "Tu as dit {{recette_par_planche|usd_cdf}} pour une planche. C'est très différent des prix habituels. Est-ce bien le prix d'une seule planche ?",
      ),
      questions_concernees: ['q_recette_planche'],
    },
    {
      id: 'r_recolte_sans_reste',
      description: "Une fois les pertes retirées, une planche coûte ce qu'elle rapporte, ou plus.",
      alerte_si: 'reste_par_recolte_feuilles <= 0',
      niveau: 'a_verifier',
      message: fr(
        'À chaque récolte, une planche te coûte environ {{cout_par_recolte_feuilles|usd_cdf}}. Elle se vend {{recette_par_planche|usd_cdf}}, mais une partie se perd : il ne te reste rien. On vérifie ensemble ?',
      ),
      questions_concernees: ['q_recette_planche', 'q_intrants'],
    },
    {
      id: 'r_cycles_trop_nombreux',
      description: "Plus de récoltes par an que le temps de pousse n'en permet.",
      alerte_si: 'cycles_feuilles_an > 12',
      niveau: 'a_verifier',
      message: fr(
        "Tu as dit {{cycles_feuilles_an|nombre}} récoltes par an sur la même planche. L'amarante prend 4 à 6 semaines, et il faut encore préparer la planche. On vérifie ensemble ?",
      ),
      questions_concernees: ['q_cycles'],
    },
    {
      id: 'r_pluie_seulement',
      description: "Pas d'eau pour arroser en saison sèche.",
      alerte_si: "source_eau == 'pluie'",
      niveau: 'conseil',
      message: fr(
        'Sans eau, peu de légumes poussent de juin à septembre : on a donc compté moins de récoltes. Peux-tu avoir un puits près du terrain ?',
      ),
      questions_concernees: ['q_eau'],
    },
    {
      id: 'r_tomates_plus_que_planches',
      description: 'Il y a plus de planches de tomates que de planches en tout.',
      alerte_si: "contient(cultures, 'tomate') et nb_planches_tomates > nb_planches",
      niveau: 'a_verifier',
      message: fr(
        'Planches de tomates : {{nb_planches_tomates|nombre}}. Planches en tout : {{nb_planches|nombre}}. Quel chiffre faut-il changer ?',
      ),
      questions_concernees: ['q_nb_planches', 'q_nb_planches_tomates'],
    },
    {
      id: 'r_tomate_prix_inhabituel',
      description: "La recette d'une planche de tomates est loin de la fourchette.",
      alerte_si:
        'planches_tomates > 0 et (recette_planche_tomate < 5 ou recette_planche_tomate > 60)',
      niveau: 'a_verifier',
      message: fr(
        "Une planche de tomates qui rapporte {{recette_planche_tomate|usd_cdf}}, ce n'est pas habituel. Est-ce bien pour une seule planche et une seule récolte ?",
      ),
      questions_concernees: ['q_recette_tomate'],
    },
    {
      id: 'r_bras_arrosage',
      description:
        'Trop de planches pour les personnes présentes, quand il faut arroser à la main.',
      alerte_si: 'nb_planches > capacite_planches',
      niveau: 'conseil',
      message: fr(
        "Planches : {{nb_planches|nombre}}. Personnes au champ, en te comptant : {{personnes_au_champ|nombre}}. En saison sèche, arroser tout cela est un gros travail. Des journaliers ou une motopompe vont-ils t'aider ?",
      ),
      questions_concernees: ['q_nb_planches', 'q_employes', 'q_motopompe'],
    },
    {
      id: 'r_debutant_grand_terrain',
      description: 'Aucune expérience et un projet de plus de 100 planches.',
      alerte_si: "experience_metier == 'jamais' et nb_planches > 100",
      niveau: 'conseil',
      message: fr(
        "Tu débutes dans les légumes. Commence avec moins de planches, ou travaille d'abord une saison chez un maraîcher. Cela rassurera aussi le prêteur.",
      ),
      questions_concernees: ['q_experience', 'q_nb_planches'],
    },
    {
      ...contrat.PERTE_MENSUELLE,
      description: 'Le mois moyen se termine par une perte.',
      message: fr(
        "Avec ces chiffres, le mois se termine à environ {{benefice_mensuel_usd|usd_cdf}} : tu perds de l'argent. Souvent, cela vient du prix de la planche ou du nombre de récoltes. On regarde encore ?",
      ),
      questions_concernees: ['q_recette_planche', 'q_nb_planches', 'q_cycles', 'q_employes'],
    },
    {
      id: 'r_salaires_lourds',
      description: 'Les salaires prennent plus de la moitié des ventes.',
      alerte_si: 'masse_salariale_usd > 0.5 * ca_mensuel_usd',
      niveau: 'a_verifier',
      message: fr(
        "Les salaires dépassent la moitié de l'argent des ventes. Peux-tu prendre des journaliers, payés seulement quand il y a du travail ?",
      ),
      questions_concernees: ['q_employes', 'q_salaire', 'q_nb_planches'],
    },
    contrat.APPORT_FAIBLE,
    {
      ...contrat.REMBOURSEMENT_LOURD,
      description: "Le remboursement du mois dépasse 60 % du bénéfice d'un mois moyen.",
    },
  ],

  risques_types: [
    {
      id: 'risque_inondation',
      risque: 'De fortes pluies inondent ou emportent les planches des vallées.',
      probabilite: 'forte',
      impact: 'fort',
      parade:
        'Faire des planches hautes et creuser des rigoles. En mars, en avril et en novembre, cultiver plus haut sur la pente et choisir des légumes qui poussent vite.',
    },
    {
      id: 'risque_maladies_insectes',
      risque: 'Des chenilles, des insectes ou des maladies abîment les feuilles et les tomates.',
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        "Changer de légume d'une récolte à l'autre sur la même planche. Regarder les plants chaque jour et traiter tôt, avec le bon produit et la bonne dose. Demander conseil aux services agricoles ou à l'association.",
    },
    {
      id: 'risque_manque_eau',
      risque: "L'eau manque en saison sèche : le puits est à sec ou la motopompe est en panne.",
      probabilite: 'moyenne',
      impact: 'fort',
      parade:
        "Creuser un puits assez profond. Couvrir la terre de paille. Arroser tôt le matin et le soir. Garder un peu d'argent pour réparer la motopompe.",
    },
    {
      id: 'risque_perte_terrain',
      risque:
        'Le propriétaire reprend le terrain, ou le site maraîcher est découpé en parcelles à bâtir.',
      probabilite: 'moyenne',
      impact: 'fort',
      parade:
        "Avoir un contrat écrit ou une attestation du comité du site. Rester membre de l'association des maraîchers. Ne pas faire de gros travaux sur un terrain sans papier.",
    },
    {
      id: 'risque_prix_bas',
      risque: 'Tout le monde récolte en même temps et le prix de la planche tombe.',
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        'Semer un peu chaque semaine et varier les légumes. Produire en saison sèche. Garder des clients réguliers, comme les nganda et les restaurants.',
    },
    {
      id: 'risque_prix_intrants',
      risque: "Les semences, l'engrais, les produits ou l'essence deviennent plus chers.",
      probabilite: 'moyenne',
      impact: 'moyen',
      parade:
        "Utiliser la fiente de poules et le compost. Garder ses propres boutures de matembele. Acheter les semences à plusieurs, avec l'association.",
    },
    {
      id: 'risque_vol_recoltes',
      risque: 'On vole des légumes ou des outils pendant la nuit.',
      probabilite: 'moyenne',
      impact: 'moyen',
      parade:
        'Garder le site à tour de rôle avec les voisins. Ranger les outils chaque soir. Vendre les planches sur pied aux revendeuses.',
    },
    {
      id: 'risque_sante_produits',
      risque:
        "La personne qui cultive s'empoisonne avec les produits de traitement, ou tombe malade.",
      probabilite: 'moyenne',
      impact: 'fort',
      parade:
        "Traiter avec des gants, des bottes et un masque. Respecter la dose et le délai avant la récolte. Former un proche qui peut continuer l'arrosage.",
    },
    {
      id: 'risque_credit_revendeuses',
      risque: 'Des revendeuses prennent des planches à crédit et paient en retard.',
      probabilite: 'moyenne',
      impact: 'faible',
      parade:
        'Faire crédit quelques jours seulement. Noter les ventes dans un cahier. Travailler avec des revendeuses connues et accepter le mobile money.',
    },
  ],

  sections_zr: {
    resume: {
      titre: 'Résumé du projet',
      niveaux: [1, 2, 3, 4],
      gabarit: phrases(
        '{{nom_projet}} est un projet de maraîchage, à {{ville}}.',
        contrat.SITUATION,
        contrat.EXPERIENCE,
        "L'objectif est de cultiver {{nb_planches|nombre}} planches de légumes (des bandes de terre d'environ 1 mètre de large), vendues environ {{recette_par_planche|usd_cdf}} chacune à chaque récolte.",
        contrat.VENTES_ET_RESTE,
        'Le projet a besoin de {{besoin_total_usd|usd_cdf}} en tout.',
        contrat.APPORT_ET_RESTE,
      ),
      consignes_ia: phrases(
        'Écris 5 à 7 phrases au plus, positives et concrètes.',
        'Commence par ce que le projet cultive et où.',
        'Si le récit contient une phrase forte, reprends-la.',
        'Rappelle que les ventes changent avec les saisons.',
        "N'écris aucun chiffre qui n'est pas dans le texte.",
      ),
    },
    projet: {
      titre: 'Le projet et la personne qui le porte',
      niveaux: [1, 2, 3, 4],
      gabarit: contrat.GABARIT_PROJET,
      consignes_ia: contrat.consignesProjet('le site, la vallée, le quartier, la raison du projet'),
    },
    marche: {
      titre: 'Les clients',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'À {{ville}}, on mange des légumes-feuilles presque chaque jour.',
        'Légumes cultivés : « {{cultures|liste}} ».',
        'Clients visés : « {{types_clients|liste}} ».',
        'Les prix sont meilleurs en saison sèche, de juin à septembre, et plus bas pendant les grandes pluies.',
      ),
      consignes_ia: phrases(
        'Écris 4 à 6 phrases.',
        "Explique d'abord, simplement, comment les légumes arrivent à ces acheteurs : planche vendue sur pied, marché, nganda.",
        'Ne cite que les acheteurs du texte.',
        "Ne cite aucune statistique qui n'est pas dans le texte.",
      ),
    },
    concurrence: {
      titre: 'La concurrence',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        "À {{ville}}, d'autres maraîchers vendent les mêmes légumes sur les marchés.",
        contrat.ATOUTS,
      ),
      consignes_ia: phrases(
        'Écris 3 à 5 phrases.',
        "Présente d'abord les concurrents (maraîchers du site, légumes des autres provinces), honnêtement et sans les rabaisser.",
        "Si le texte ou le récit dit que l'arrosage est assuré, mets en avant la production en saison sèche.",
        "N'invente ni nom ni prix de concurrent.",
      ),
    },
    commercial: {
      titre: 'La vente des légumes',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'Une planche de légumes-feuilles se vend environ {{recette_par_planche|usd_cdf}} par récolte.',
        'Une planche de tomates rapporte environ {{recette_planche_tomate|usd_cdf}} par récolte ; le nombre de planches de tomates est de {{planches_tomates|nombre}}.',
        contrat.ACHETEURS,
      ),
      consignes_ia: phrases(
        'Écris 4 à 6 phrases.',
        "Décris d'abord la vente : la planche vendue sur pied aux revendeuses, ou la récolte portée au marché, selon les acheteurs du texte.",
        'Si le nombre de planches de tomates est 0, ne parle pas de tomates.',
        'Dis que semer un peu chaque semaine permet de vendre régulièrement.',
        "N'invente ni lieu ni client.",
      ),
    },
    operations: {
      titre: 'Le travail au champ',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        "Le projet compte {{nb_planches|nombre}} planches ; celles de légumes-feuilles et d'autres légumes rapides ({{planches_feuilles|nombre}} en tout) donnent une récolte {{cycles_feuilles_effectifs|nombre}} fois par an.",
        'Terrain : « {{statut_terrain|libelle}} ».',
        'Eau en saison sèche : « {{source_eau|libelle}} ».',
        "Chaque récolte d'une planche de feuilles coûte environ {{cout_par_recolte_feuilles|usd_cdf}} en semences, fumier, produits et journaliers.",
      ),
      consignes_ia: phrases(
        'Écris 5 à 7 phrases.',
        "Décris le travail dans l'ordre : préparation de la planche, semis ou boutures, arrosage, traitement, récolte.",
        "Dis comment le travail s'organise en saison sèche, selon l'eau citée dans le texte, et en saison des pluies (inondations, maladies).",
        "Motopompe à acheter : {{achete_motopompe|libelle}}. N'en parle que si c'est oui et que l'eau ne vient pas seulement de la pluie.",
        "N'invente ni matériel ni fournisseur.",
      ),
    },
    equipe: {
      titre: "L'équipe",
      niveaux: [2, 3, 4],
      gabarit: phrases(
        contrat.GABARIT_EQUIPE,
        'Les journaliers sont payés à la tâche, pour labourer, sarcler et récolter.',
      ),
      consignes_ia: phrases(
        'Écris 3 à 5 phrases.',
        "Présente d'abord les rôles probables : arrosage, entretien des planches, vente.",
        "Parle de l'aide de la famille si le récit en parle.",
        'Mets en valeur les emplois créés, quand il y en a.',
        "N'invente aucun nom.",
      ),
    },
    finances: {
      titre: 'Les chiffres',
      niveaux: [1, 2, 3, 4],
      estimations: ['charges_fixes_mensuelles_usd', 'usure_materiel_mensuelle_usd'],
      gabarit: phrases(
        'Pour un mois moyen, les ventes sont estimées à {{ca_mensuel_usd|usd_cdf}}.',
        "Les semences, le fumier, les produits, les journaliers et l'essence éventuelle coûtent {{couts_variables_mensuels_usd|usd_cdf}} par mois.",
        'Les dépenses fixes (comité, taxes, transport, terrain et salaires éventuels) sont de {{charges_fixes_mensuelles_usd|usd_cdf}} par mois.',
        contrat.RESTE_ET_USURE,
      ),
      consignes_ia: contrat.consignesFinances(
        'Dis en mots simples dans combien de mois vient la première vente : {{delai_demarrage_mois}}. Si ce nombre est 0, le terrain produit déjà : ne parle pas de délai.',
      ),
    },
    risques: {
      titre: 'Les risques et comment y faire face',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        "Les principaux risques du maraîchage sont les inondations en saison des pluies, les maladies et les insectes, le manque d'eau en saison sèche, la perte du terrain et la baisse des prix quand tout le monde récolte.",
        contrat.REPONSE_A_CHACUN,
      ),
      consignes_ia: contrat.consignesRisques(
        "Rappelle qu'un papier écrit pour le terrain protège le projet, sans dire si ce papier existe déjà.",
      ),
    },
    besoin_financement: {
      titre: "L'argent demandé et son usage",
      niveaux: [1, 2, 3, 4],
      exemples: ['duree_remboursement_mois', 'mensualite_estimee_usd'],
      estimations: ['investissement_total_usd'],
      gabarit: contrat.gabaritBesoin(
        "Les outils, avec l'arrosage et la préparation des planches s'il y en a, coûtent {{investissement_total_usd|usd_cdf}}.",
        "Pour tenir jusqu'à la récolte, il faut {{tresorerie_demarrage_usd|usd_cdf}}.",
      ),
      consignes_ia: contrat.consignesBesoin(
        "Cite ce qui sera acheté et son prix quand le texte ou le récit les donne ; n'invente aucun prix.",
        "Dis qu'attendre la première récolte avant de rembourser aiderait le projet.",
      ),
    },
  },

  pieces_justificatives: [
    contrat.PIECE_IDENTITE,
    {
      id: 'photo_planches',
      document: 'Photos du terrain et des planches, ou du terrain prévu',
      type: 'photo',
      niveau_requis: 1,
      obligatoire: false,
    },
    {
      id: 'papier_terrain',
      document: 'Papier du terrain : contrat de location, attestation du comité du site ou titre',
      type: 'document',
      niveau_requis: 2,
      obligatoire: false,
      ou_l_obtenir: 'Le propriétaire, le comité du site ou le service des affaires foncières',
      note: 'Vivement conseillé : beaucoup de prêteurs le demandent. Un simple contrat signé devant témoins aide déjà.',
    },
    {
      id: 'proforma_materiel',
      document: 'Factures pro forma de la motopompe, des tuyaux et des outils',
      type: 'document',
      niveau_requis: 2,
      obligatoire: true,
      ou_l_obtenir: 'Les vendeurs de matériel agricole',
    },
    {
      id: 'carte_association',
      document: "Carte de membre d'une association ou d'une coopérative de maraîchers",
      type: 'document',
      niveau_requis: 2,
      obligatoire: false,
      note: "Rassure le prêteur et ouvre certains programmes d'appui. À confirmer avec chaque institution.",
    },
    contrat.CAHIER_VENTES,
    {
      id: 'attestation_service_agricole',
      document: "Attestation ou inscription au service d'horticulture ou à l'inspection agricole",
      type: 'document',
      niveau_requis: 3,
      obligatoire: false,
      ou_l_obtenir:
        "Le SENAHUP (Service national d'horticulture urbaine et périurbaine) ou l'inspection agricole de la commune",
      note: "L'obligation et le nom exact du papier sont à confirmer.",
    },
    {
      ...contrat.RCCM,
      note: "Pour une coopérative, ses statuts et son enregistrement peuvent remplacer le RCCM individuel. À confirmer avec l'institution.",
    },
    contrat.ID_NAT,
    contrat.NIF,
  ],

  sources_et_validation: {
    statut: 'estimation_a_valider_terrain',
    ville_reference: 'Kinshasa',
    autres_villes_pertinentes: [
      {
        ville: 'Lubumbashi',
        remarque:
          "La saison sèche est plus longue, environ de mai à octobre : l'arrosage dure et coûte plus, mais les légumes sont mieux payés. Les villes minières en demandent beaucoup.",
      },
      {
        ville: 'Goma',
        remarque:
          "Climat plus frais et sols volcaniques : choux, carottes, poireaux et pommes de terre plutôt que l'amarante. Les pluies sont mieux réparties.",
      },
      {
        ville: 'Bukavu',
        remarque:
          "Les mêmes légumes qu'à Goma. Les terrains sont en pente : la terre peut partir avec la pluie.",
      },
    ],
    date_estimation: '2026-10-15',
    points_a_valider: [
      "Prix d'une planche de légumes-feuilles vendue sur pied, en saison sèche et en saison des pluies, et vraie taille d'une planche",
      "Vrai nombre de récoltes par an d'une planche, selon le légume et l'accès à l'eau",
      "Coût par planche et par récolte des semences, du fumier ou de la fiente, de l'engrais, des produits et des journaliers",
      'Location du terrain ou des planches sur les sites maraîchers de Kinshasa, et cotisations des comités',
      "Récolte et prix d'une planche de tomates, et pertes dues aux maladies en saison des pluies",
      "Prix d'une motopompe et essence qu'elle consomme pendant la saison sèche",
      "Nombre de planches qu'une personne peut arroser à l'arrosoir en saison sèche",
    ],
    sources: [contrat.ESTIMATION_REDACTION],
    validation: { valide_par: null, date: null, commentaire: null },
  },
};
