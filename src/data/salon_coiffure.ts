/*
 * Describes a hair salon project as data: nothing is calculated here, and the formulas and
 * conditions are strings for an engine to evaluate. Answers in entretien fill named variables,
 * which hypotheses_financieres completes with typical values. variables_calculees turns these into
 * sales, costs, profit and funding need; regles_coherence compares the results, and sections_zr
 * inserts them into the plan with markers such as {{besoin_total_usd|usd_cdf}}. Shared questions,
 * calculations and wording come from the two commun modules. The link between all these parts is
 * the variable name, so renaming one means searching the strings too.
 */
import * as contrat from './commun/contrat';
import * as questions from './commun/questions';
import { fr, phrases, plage, type Modele } from './schema';

/**
 * Names inside formulas are plain text that TypeScript cannot check. Some facts are written twice
 * and must change together: lifetimes appear in duree_amortissement_ans and again as divisors in
 * usure_materiel_mensuelle_usd (materiel_coiffure / 2), and part_coiffeur_pour_100 has both a
 * question default of 40 and a range for each profile. Money must be counted once: stock_produits
 * joins besoin_total_usd but not investissement_total_usd, and commissions are variable costs
 * while salaries are fixed. Formulas repeat nb_employes > 0 because an earlier payment mode may
 * remain. For 'cherche', rent and guarantee count as for 'loue': 80 * 3 = 240.
 */
export const salonCoiffure: Modele = {
  $schema: './schema.json',
  version_schema: '1.1',
  version_modele: '0.1.2',
  id: 'salon_coiffure',
  nom: fr('Salon de coiffure / beauté'),
  secteur: 'services_personne',
  description_simple: fr(
    'Tu fais des coupes, des tresses, des mèches et des soins dans ton salon. Tu coiffes toi-même, et tu peux payer des coiffeurs au mois ou par une part sur chaque client.',
  ),
  pictogramme: 'ciseaux',
  mots_cles: [
    'coiffure',
    'salon',
    'coiffeur',
    'coiffeuse',
    'tresses',
    'mèches',
    'barbier',
    'beauté',
    'esthétique',
    'ongles',
  ],

  profils_taille: [
    {
      code: 'micro',
      libelle: 'Petit salon de quartier',
      effectif: plage(1, 2, 3),
      investissement_usd: plage(300, 1500, 3500),
      description:
        'Un ou deux fauteuils, des tondeuses et un séchoir. Le salon fait surtout des coupes homme et des tresses, pour les gens du quartier.',
    },
    {
      code: 'petite',
      libelle: 'Salon équipé',
      effectif: plage(3, 5, 8),
      investissement_usd: plage(3500, 8000, 20000),
      description:
        'Plusieurs fauteuils, un bac à shampooing et un groupe électrogène. Le salon coiffe les hommes et les femmes, fait les ongles et vend des produits.',
    },
    {
      code: 'pme',
      libelle: 'Institut de beauté',
      effectif: plage(8, 15, 30),
      investissement_usd: plage(20000, 50000, 150000),
      description:
        "Un grand salon sur une avenue animée, avec plusieurs services de beauté et une clientèle aisée. L'institut forme aussi des apprentis.",
    },
  ],

  devise: {
    ...contrat.DOLLARS_ET_FRANCS,
    arrondi_cdf: 50,
    note: "Le prix d'une coupe ou d'une tresse se dit en francs congolais, et le matériel a souvent son prix en dollars : la saisie propose donc les deux.",
  },

  entretien: [
    questions.nomProjet({
      texte: fr("Comment s'appelle ton salon ?"),
      aide: fr("Il n'a pas encore de nom ? Dis celui que tu aimerais lui donner."),
    }),
    questions.HISTOIRE,
    questions.experience({ texte: fr('Depuis combien de temps coiffes-tu ?') }),
    questions.stade({
      texte: fr('Où en est ton salon ?'),
      a_creer: fr("Je vais l'ouvrir"),
      existe: fr('Il tourne déjà'),
      agrandir: fr("Il tourne et je veux l'agrandir"),
    }),
    {
      id: 'q_clients_jour',
      niveau: 1,
      bloc: 'vente',
      texte: fr('Combien de clients veux-tu par jour, dans tout le salon ?'),
      aide: fr(
        'Compte les tiens et ceux des personnes qui coiffent avec toi. Un petit salon en a souvent environ 12, un jour ordinaire.',
      ),
      type: 'nombre',
      unite: 'clients par jour',
      min: 1,
      max: 500,
      valeur_defaut: 12,
      variable: 'clients_par_jour',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_prix_moyen',
      niveau: 1,
      bloc: 'vente',
      texte: fr("Un client paie en moyenne environ {{defaut}}. C'est ça chez toi ?"),
      aide: fr(
        "Une coupe et des tresses n'ont pas le même prix. Prends l'argent d'une journée et divise par le nombre de clients.",
      ),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 0.2,
      max: 100,
      valeur_defaut: 2.5,
      variable: 'prix_moyen_client',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_materiel',
      niveau: 1,
      bloc: 'argent_depart',
      texte: fr(
        "Les tondeuses et les séchoirs coûtent environ {{defaut}} à {{ville}}. C'est ton prix ?",
      ),
      aide: fr('Compte aussi le casque et le fer à lisser.'),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 30,
      max: 50000,
      valeur_defaut: 350,
      variable: 'materiel_coiffure',
      condition: null,
      obligatoire: true,
    },
    questions.APPORT,
    {
      id: 'q_services',
      niveau: 2,
      bloc: 'vente',
      texte: fr('Que vas-tu proposer dans ton salon ?'),
      aide: fr('Tu peux choisir plusieurs réponses.'),
      type: 'choix_multiple',
      options: [
        { valeur: 'coupe_homme', libelle: fr('Coupe homme et barbe'), pictogramme: 'homme' },
        { valeur: 'tresses', libelle: fr('Tresses et nattes'), pictogramme: 'femme' },
        { valeur: 'meches', libelle: fr('Mèches et perruques'), pictogramme: 'perruque' },
        {
          valeur: 'defrisage',
          libelle: fr('Défrisage et soins des cheveux'),
          pictogramme: 'soins',
        },
        { valeur: 'ongles', libelle: fr('Ongles (manucure et pédicure)'), pictogramme: 'vernis' },
        { valeur: 'maquillage', libelle: fr('Maquillage'), pictogramme: 'maquillage' },
        {
          valeur: 'vente_produits',
          libelle: fr('Vente de produits et de mèches'),
          pictogramme: 'boutique',
        },
      ],
      unite: null,
      valeur_defaut: ['coupe_homme', 'tresses'],
      variable: 'services',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_postes',
      niveau: 2,
      bloc: 'fonctionnement',
      texte: fr('Combien de fauteuils de coiffure vas-tu avoir ?'),
      aide: fr(
        "Un fauteuil, c'est une place où l'on coiffe quelqu'un. Une simple chaise compte aussi, mais pas celles où l'on attend.",
      ),
      type: 'nombre',
      unite: 'fauteuils',
      min: 1,
      max: 50,
      valeur_defaut: 2,
      variable: 'nb_postes',
      condition: null,
      obligatoire: true,
    },
    questions.local({ texte: fr('À qui est le local de ton salon ?') }),
    questions.loyer({ max: 5000, valeur_defaut: 80 }),
    {
      id: 'q_groupe',
      niveau: 2,
      bloc: 'argent_depart',
      texte: fr('Vas-tu acheter un groupe électrogène pour les coupures de courant ?'),
      aide: fr("Sans courant, les tondeuses et les séchoirs s'arrêtent, et le client va ailleurs."),
      type: 'oui_non',
      unite: null,
      valeur_defaut: true,
      variable: 'achete_groupe',
      condition: null,
      obligatoire: true,
    },
    questions.employes({
      texte: fr('Combien de personnes vas-tu payer pour coiffer avec toi ?'),
      aide: fr('Ne te compte pas. Compte aussi les apprentis que tu paies.'),
      valeur_defaut: 1,
    }),
    {
      id: 'q_mode_paiement',
      niveau: 2,
      bloc: 'equipe',
      texte: fr('Comment vas-tu payer les personnes qui coiffent avec toi ?'),
      type: 'choix_unique',
      options: [
        { valeur: 'commission', libelle: fr('Une part sur chaque client'), pictogramme: 'tiers' },
        {
          valeur: 'salaire',
          libelle: fr('Un salaire fixe chaque mois'),
          pictogramme: 'calendrier',
        },
      ],
      unite: null,
      valeur_defaut: 'commission',
      variable: 'mode_paiement',
      condition: 'nb_employes > 0',
      obligatoire: true,
    },
    {
      id: 'q_part_coiffeur',
      niveau: 2,
      bloc: 'argent_mois',
      texte: fr("Quand un client paie 100 FC, le coiffeur prend souvent {{defaut}}. C'est ça ?"),
      aide: fr(
        'Seulement pour les clients que tes coiffeurs servent eux-mêmes, pas pour les tiens.',
      ),
      type: 'nombre',
      unite: 'sur 100',
      min: 0,
      max: 100,
      valeur_defaut: 40,
      variable: 'part_coiffeur_pour_100',
      condition: "nb_employes > 0 et mode_paiement == 'commission'",
      obligatoire: true,
    },
    {
      ...questions.salaire({ max: 2000, valeur_defaut: 70 }),
      condition: "nb_employes > 0 et mode_paiement == 'salaire'",
    },
    questions.concurrents({ texte: fr('Combien de salons de coiffure y a-t-il près de toi ?') }),
    questions.atouts({
      texte: fr("Pourquoi les gens vont-ils venir chez toi plutôt qu'ailleurs ?"),
      options: [
        { valeur: 'travail_soigne', libelle: fr('Travail soigné'), pictogramme: 'etoile' },
        { valeur: 'modeles', libelle: fr('Coiffures à la mode'), pictogramme: 'catalogue' },
        { valeur: 'prix', libelle: fr('Moins cher'), pictogramme: 'etiquette_prix' },
        {
          valeur: 'propre',
          libelle: fr('Salon propre et matériel désinfecté'),
          pictogramme: 'propre',
        },
        { valeur: 'accueil', libelle: fr('Bon accueil'), pictogramme: 'coeur' },
        { valeur: 'rapide', libelle: fr('Travail rapide'), pictogramme: 'horloge' },
        { valeur: 'domicile', libelle: fr('Coiffure à domicile'), pictogramme: 'maison' },
        { valeur: 'courant', libelle: fr('Toujours du courant'), pictogramme: 'eclair' },
      ],
    }),
    {
      id: 'q_produits',
      niveau: 3,
      bloc: 'argent_mois',
      texte: fr("Les produits coûtent environ {{defaut}} par client. C'est bien ça ?"),
      aide: fr(
        "Compte le gel, le défrisant, l'huile, les lames et le désinfectant, mais pas les mèches que le client achète.",
      ),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 0,
      max: 20,
      valeur_defaut: 0.4,
      variable: 'produits_par_client',
      condition: null,
      obligatoire: true,
    },
    questions.dureeRemboursement(),
    questions.RCCM,
    questions.photoLocal({
      texte: fr('Prends une photo de ton salon ou de ta plus belle coiffure.'),
    }),
  ],

  variables_calculees: [
    {
      id: 'profil_taille',
      libelle: 'Taille du salon, selon le nombre de clients par jour',
      formule: "si(clients_par_jour <= 25, 'micro', si(clients_par_jour <= 60, 'petite', 'pme'))",
      unite: 'code : micro, petite ou pme',
    },
    {
      id: 'personnes_qui_coiffent',
      libelle: 'Personnes qui coiffent, en comptant celle qui porte le projet',
      formule: 'nb_employes + 1',
      unite: 'personnes',
    },
    {
      id: 'capacite_clients_jour',
      libelle:
        'Clients que le salon peut servir en un jour, selon les fauteuils et les personnes qui coiffent',
      formule: 'min(nb_postes, personnes_qui_coiffent) * capacite_clients_poste_jour',
      unite: 'clients par jour',
    },
    {
      id: 'ventes_jour_usd',
      libelle: "Ventes d'une journée",
      formule: 'clients_par_jour * prix_moyen_client',
      unite: 'USD par jour',
    },
    {
      id: 'ca_mensuel_usd',
      libelle: 'Ventes du mois',
      formule: 'ventes_jour_usd * jours_activite_par_mois',
      unite: 'USD par mois',
    },
    {
      id: 'part_clients_employes',
      libelle: 'Part des clients servis par les coiffeurs employés',
      formule: 'nb_employes / personnes_qui_coiffent',
      unite: 'fraction de 0 à 1',
    },
    {
      id: 'commissions_mensuelles_usd',
      libelle: 'Part du mois pour les coiffeurs payés sur chaque client',
      formule:
        "si(nb_employes > 0 et mode_paiement == 'commission', ca_mensuel_usd * part_clients_employes * part_coiffeur_pour_100 / 100, 0)",
      unite: 'USD par mois',
    },
    {
      id: 'produits_mensuels_usd',
      libelle: 'Produits utilisés dans le mois',
      formule: 'clients_par_jour * produits_par_client * jours_activite_par_mois',
      unite: 'USD par mois',
    },
    {
      id: 'couts_variables_mensuels_usd',
      libelle: 'Produits et part des coiffeurs pour le mois',
      formule: 'produits_mensuels_usd + commissions_mensuelles_usd',
      unite: 'USD par mois',
    },
    {
      id: 'masse_salariale_usd',
      libelle: 'Salaires fixes du mois, quand les coiffeurs sont payés au mois',
      formule:
        "si(nb_employes > 0 et mode_paiement == 'salaire', nb_employes * salaire_employe, 0)",
      unite: 'USD par mois',
    },
    {
      id: 'charges_fixes_mensuelles_usd',
      libelle: 'Loyer, courant, carburant, salaires, taxes et autres dépenses fixes du mois',
      formule:
        "si(statut_local == 'loue' ou statut_local == 'cherche', loyer, 0) + energie + si(achete_groupe, carburant_groupe, 0) + masse_salariale_usd + taxes_locales + eau + entretien + communication",
      unite: 'USD par mois',
    },
    contrat.BENEFICE_MENSUEL,
    {
      id: 'investissement_total_usd',
      libelle: 'Matériel et travaux pour démarrer',
      formule:
        'nb_postes * fauteuil + materiel_coiffure + si(achete_groupe, groupe, 0) + amenagement_salon + petit_materiel',
      unite: 'USD',
    },
    {
      id: 'usure_materiel_mensuelle_usd',
      libelle: 'Argent à mettre de côté chaque mois pour remplacer le matériel',
      formule:
        '(nb_postes * fauteuil / 5 + materiel_coiffure / 2 + si(achete_groupe, groupe / 3, 0) + amenagement_salon / 5 + petit_materiel / 1) / 12',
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
      libelle: 'Argent gardé au départ, le temps que les clients connaissent le salon',
      formule:
        '(couts_variables_mensuels_usd + charges_fixes_mensuelles_usd) * tresorerie_demarrage_mois',
      unite: 'USD',
    },
    {
      id: 'besoin_total_usd',
      libelle: 'Argent nécessaire en tout : matériel, produits, garantie et argent de départ',
      formule:
        'investissement_total_usd + stock_produits + garantie_loyer_usd + tresorerie_demarrage_usd',
      unite: 'USD',
    },
    ...contrat.CALCULS_DU_CREDIT,
  ],

  hypotheses_financieres: {
    ville_reference: 'Kinshasa',
    investissements: [
      {
        id: 'fauteuil',
        poste: 'Fauteuil de coiffure, par place',
        prix_unitaire_usd: plage(50, 100, 350),
        quantite_typique: 2,
        duree_amortissement_ans: 5,
        obligatoire: true,
        occasion_possible: true,
        note: 'Une chaise simple ou un fauteuil à pompe. Son prix est multiplié par le nombre de fauteuils (nb_postes).',
      },
      {
        id: 'materiel_coiffure',
        poste: 'Matériel électrique : tondeuses, séchoirs, casque, fer à lisser',
        prix_unitaire_usd: plage(150, 350, 1200),
        quantite_typique: 1,
        duree_amortissement_ans: 2,
        obligatoire: true,
        occasion_possible: true,
      },
      {
        id: 'groupe',
        poste: 'Petit groupe électrogène (de 2 à 3 kVA)',
        prix_unitaire_usd: plage(150, 300, 900),
        quantite_typique: 1,
        duree_amortissement_ans: 3,
        obligatoire: false,
        occasion_possible: true,
        note: 'Les coupures de la SNEL sont fréquentes. Pour les tondeuses, un kit solaire peut le remplacer.',
      },
      {
        id: 'amenagement_salon',
        poste:
          'Aménagement du salon : miroirs, étagères, bac à shampooing, peinture, électricité, enseigne',
        prix_unitaire_usd: plage(150, 400, 1500),
        quantite_typique: 1,
        duree_amortissement_ans: 5,
        obligatoire: true,
      },
      {
        id: 'petit_materiel',
        poste: 'Petit matériel : ciseaux, peignes, brosses, serviettes, tabliers, stérilisateur',
        prix_unitaire_usd: plage(40, 80, 250),
        quantite_typique: 1,
        duree_amortissement_ans: 1,
        obligatoire: true,
      },
      {
        id: 'stock_produits',
        poste: 'Premiers produits : gel, défrisant, huiles, lames',
        prix_unitaire_usd: plage(50, 120, 400),
        quantite_typique: 1,
        duree_amortissement_ans: 0,
        obligatoire: true,
        note: 'Comptés dans le besoin total, mais pas dans le matériel (investissement_total_usd).',
      },
    ],
    charges_fixes_mensuelles: [
      {
        id: 'loyer',
        poste: 'Loyer du salon',
        categorie: 'loyer',
        montant_mensuel_usd: plage(30, 80, 300),
        note: 'Quartier populaire de Kinshasa. Beaucoup plus cher à la Gombe et sur les grandes avenues.',
      },
      {
        id: 'energie',
        poste: 'Courant de la SNEL',
        categorie: 'energie',
        montant_mensuel_usd: plage(5, 15, 50),
      },
      {
        id: 'carburant_groupe',
        poste: 'Carburant du groupe électrogène',
        categorie: 'energie',
        montant_mensuel_usd: plage(15, 35, 120),
        note: "Dépend du nombre d'heures de coupure dans le quartier.",
      },
      {
        id: 'salaire_employe',
        poste: "Salaire fixe d'un coiffeur, par personne",
        categorie: 'salaires',
        montant_mensuel_usd: plage(40, 70, 150),
        note: 'Beaucoup de salons donnent plutôt une part sur chaque client.',
      },
      {
        id: 'taxes_locales',
        poste: 'Taxes et redevances locales (commune, hygiène, impôt)',
        categorie: 'taxes',
        montant_mensuel_usd: plage(5, 15, 50),
        note: 'Change beaucoup selon la commune. À confirmer à la commune.',
      },
      {
        id: 'eau',
        poste: 'Eau de la REGIDESO ou achetée en bidons',
        categorie: 'autre',
        montant_mensuel_usd: plage(3, 8, 25),
      },
      {
        id: 'entretien',
        poste: 'Réparation des tondeuses et des séchoirs, lames de rechange',
        categorie: 'entretien',
        montant_mensuel_usd: plage(5, 10, 30),
      },
      {
        id: 'communication',
        poste: 'Crédit de téléphone, photos et publicité sur les réseaux sociaux',
        categorie: 'communication',
        montant_mensuel_usd: plage(5, 10, 40),
      },
    ],
    couts_variables_unitaires: [
      {
        id: 'produits_par_client',
        poste: 'Produits utilisés : gel, défrisant, huile, lames, mouchoirs, désinfectant',
        unite: 'client',
        cout_unitaire_usd: plage(0.15, 0.4, 1.5),
        note: "Plus cher pour un défrisage ou un soin. D'habitude, le client achète lui-même ses mèches.",
      },
    ],
    prix_de_vente: [
      {
        id: 'prix_moyen_client',
        produit: 'Prix moyen payé par un client, tous services ensemble',
        unite: 'client',
        prix_vente_usd: plage(1, 2.5, 8),
        part_des_ventes: 1,
        note: 'Repères : une coupe homme coûte de 1 000 à 5 000 FC, les tresses et les mèches beaucoup plus. Ces prix se disent en francs.',
      },
    ],
    volumes_typiques: [
      {
        id: 'clients_par_jour',
        libelle: 'Clients servis par jour, dans tout le salon',
        unite: 'clients par jour',
        par_profil: { micro: plage(4, 12, 25), petite: plage(20, 35, 60), pme: plage(50, 90, 200) },
      },
      {
        id: 'capacite_clients_poste_jour',
        libelle: "Clients qu'une place peut recevoir en un jour",
        unite: 'clients par fauteuil et par jour',
        par_profil: { micro: plage(4, 8, 14), petite: plage(4, 8, 14), pme: plage(4, 8, 14) },
        note: 'Une place reçoit beaucoup plus de coupes homme que de tresses en un jour : des tresses peuvent prendre trois heures ou plus.',
      },
      {
        id: 'part_coiffeur_pour_100',
        libelle: 'Part donnée au coiffeur sur ce que paie le client',
        unite: 'sur 100',
        par_profil: { micro: plage(30, 40, 50), petite: plage(30, 40, 50), pme: plage(25, 35, 50) },
      },
      {
        id: 'mois_garantie_loyer',
        libelle: "Mois de loyer payés d'avance, en garantie",
        unite: 'mois',
        par_profil: { micro: plage(1, 3, 6), petite: plage(2, 3, 6), pme: plage(3, 6, 12) },
      },
    ],
    jours_activite_par_mois: plage(24, 26, 30),
    saisonnalite: {
      coefficients_mensuels: [0.9, 0.95, 1, 1.05, 0.95, 0.95, 0.95, 1, 1.1, 0.95, 1, 1.2],
      commentaire:
        "Les clients sont nombreux avant les fêtes de fin d'année, à Pâques et à la rentrée de septembre. Janvier est calme. Les fins de semaine et les veilles de mariage sont toujours chargées.",
    },
    delai_demarrage_mois: plage(0.25, 0.5, 1),
    tresorerie_demarrage_mois: plage(0.5, 1, 2),
    notes: [
      contrat.NOTE_VALEURS_TYPIQUES,
      contrat.NOTE_VOLUMES_TYPIQUES,
      'Dans un service, les ventes sont le nombre de clients par jour multiplié par le prix moyen et par les jours de travail. La part donnée aux coiffeurs sur chaque client est un coût qui suit les ventes ; un salaire au mois est une dépense fixe.',
      'Le salon est limité à la fois par ses fauteuils et par le nombre de personnes qui coiffent.',
    ],
  },

  regles_coherence: [
    {
      id: 'r_capacite_salon',
      description: 'Il y a plus de clients annoncés que le salon ne peut en servir.',
      alerte_si: 'clients_par_jour > capacite_clients_jour',
      niveau: 'a_verifier',
      message: fr(
        'Tu veux {{clients_par_jour|nombre}} clients par jour. Avec tes fauteuils et les personnes qui coiffent, le salon peut en servir environ {{capacite_clients_jour|nombre}}. On vérifie ensemble ?',
      ),
      questions_concernees: ['q_clients_jour', 'q_postes', 'q_employes'],
    },
    {
      id: 'r_prix_inhabituel',
      description: 'Le prix moyen par client est loin des prix observés.',
      alerte_si: 'prix_moyen_client < 0.7 ou prix_moyen_client > 15',
      niveau: 'a_verifier',
      message: fr(
        "Tu as dit {{prix_moyen_client|usd_cdf}} par client. C'est très différent des prix habituels. Est-ce bien ce que paie un seul client ?",
      ),
      questions_concernees: ['q_prix_moyen'],
    },
    {
      id: 'r_produits_trop_chers',
      description: 'Les produits prennent la moitié du prix ou plus.',
      alerte_si: 'produits_par_client >= 0.5 * prix_moyen_client',
      niveau: 'a_verifier',
      message: fr(
        'Les produits te coûtent environ {{produits_par_client|usd_cdf}} par client, et un client paie {{prix_moyen_client|usd_cdf}}. Ce prix doit aussi payer les autres frais du salon. On le regarde ?',
      ),
      questions_concernees: ['q_produits', 'q_prix_moyen'],
    },
    {
      id: 'r_fauteuils_vides',
      description: 'Il y a au moins deux fauteuils de plus que de personnes qui coiffent.',
      alerte_si: 'nb_postes > personnes_qui_coiffent + 1',
      niveau: 'conseil',
      message: fr(
        'Fauteuils prévus : {{nb_postes|nombre}}. Personnes qui coiffent, en te comptant : {{personnes_qui_coiffent|nombre}}. Des fauteuils vont rester vides. Peux-tu en acheter moins au début ?',
      ),
      questions_concernees: ['q_postes', 'q_employes'],
    },
    {
      id: 'r_commission_haute',
      description: 'Le coiffeur reçoit plus de 60 % de ce que paie le client.',
      alerte_si: "nb_employes > 0 et mode_paiement == 'commission' et part_coiffeur_pour_100 > 60",
      niveau: 'a_verifier',
      message: fr(
        'Sur 100 FC payés, le coiffeur en reçoit {{part_coiffeur_pour_100|nombre}}. Le salon doit aussi payer le courant et ses autres frais. On vérifie ce chiffre ?',
      ),
      questions_concernees: ['q_part_coiffeur'],
    },
    {
      id: 'r_salaires_lourds',
      description: 'Les salaires fixes prennent plus de la moitié des ventes.',
      alerte_si: 'masse_salariale_usd > 0.5 * ca_mensuel_usd',
      niveau: 'a_verifier',
      message: fr(
        'Les salaires dépassent la moitié de ce que paient tes clients. Au début, peux-tu plutôt payer tes coiffeurs avec une part sur chaque client ?',
      ),
      questions_concernees: ['q_mode_paiement', 'q_salaire', 'q_employes'],
    },
    {
      id: 'r_debutant_seul',
      description: "Aucune expérience de la coiffure et personne d'autre pour coiffer.",
      alerte_si: "experience_metier == 'jamais' et nb_employes == 0",
      niveau: 'a_verifier',
      message: fr(
        "Tu n'as pas encore coiffé, et personne d'autre ne coiffe avec toi. Qui va s'occuper des clients ? Un coiffeur expérimenté t'aiderait à bien commencer.",
      ),
      questions_concernees: ['q_experience', 'q_employes'],
    },
    {
      id: 'r_sans_courant',
      description: "Aucun groupe électrogène n'est prévu.",
      alerte_si: 'non achete_groupe',
      niveau: 'conseil',
      message: fr(
        "Tu n'as pas prévu d'acheter un groupe électrogène. Un petit groupe ou un panneau solaire te permet de travailler pendant les coupures. As-tu une solution ?",
      ),
      questions_concernees: ['q_groupe'],
    },
    {
      id: 'r_loyer_lourd',
      description: 'Le loyer prend plus de 30 % des ventes.',
      alerte_si:
        "(statut_local == 'loue' ou statut_local == 'cherche') et loyer > 0.3 * ca_mensuel_usd",
      niveau: 'a_verifier',
      message: fr(
        "Un loyer de {{loyer|usd_cdf}}, c'est lourd pour l'argent que paient tes clients. Peux-tu trouver un local moins cher, ou recevoir plus de clients ?",
      ),
      questions_concernees: ['q_loyer', 'q_clients_jour'],
    },
    {
      ...contrat.PERTE_MENSUELLE,
      message: fr(
        "Avec ces chiffres, le mois se termine à environ {{benefice_mensuel_usd|usd_cdf}} : tu perds de l'argent. Souvent, cela vient du nombre de clients, du prix ou du loyer. On regarde encore ?",
      ),
      questions_concernees: ['q_clients_jour', 'q_prix_moyen', 'q_loyer', 'q_employes'],
    },
    contrat.APPORT_FAIBLE,
    contrat.REMBOURSEMENT_LOURD,
  ],

  risques_types: [
    {
      id: 'risque_coupures',
      risque: 'Une coupure de courant arrête les tondeuses et les séchoirs.',
      probabilite: 'forte',
      impact: 'fort',
      parade:
        "Prévoir un groupe électrogène ou un kit solaire. Avoir des tondeuses rechargeables et un peu de carburant d'avance.",
    },
    {
      id: 'risque_depart_coiffeur',
      risque: "Un bon coiffeur s'en va, et ses clients le suivent.",
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        'Lui donner une part juste et garder une bonne ambiance. Noter les numéros des clients dans le cahier du salon. Former un apprenti.',
    },
    {
      id: 'risque_hygiene',
      risque:
        'Un client attrape une infection de la peau ou du cuir chevelu. Le salon perd sa réputation et reçoit des contrôles.',
      probabilite: 'moyenne',
      impact: 'fort',
      parade:
        'Désinfecter le matériel après chaque client, avec un stérilisateur. Prendre chaque fois une lame neuve et une serviette propre.',
    },
    {
      id: 'risque_concurrence',
      risque: 'Les salons sont nombreux dans le quartier, et les prix baissent.',
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        'Miser sur un travail soigné et des coiffures à la mode. Montrer les photos sur WhatsApp et les réseaux sociaux. Donner une carte de fidélité aux habitués.',
    },
    {
      id: 'risque_panne_materiel',
      risque: 'Une tondeuse ou un séchoir tombe en panne.',
      probabilite: 'moyenne',
      impact: 'moyen',
      parade:
        "Garder une tondeuse de réserve. Nettoyer le matériel et connaître un bon réparateur. Mettre de côté chaque mois l'argent de l'usure.",
    },
    {
      id: 'risque_vol',
      risque: 'On vole le matériel ou la recette.',
      probabilite: 'moyenne',
      impact: 'moyen',
      parade:
        "Poser de bons cadenas et mettre le matériel à l'abri la nuit. Déposer la recette chaque jour par mobile money ou à la COOPEC.",
    },
    {
      id: 'risque_periodes_creuses',
      risque: 'Les clients sont rares en janvier ou à la fin du mois.',
      probabilite: 'moyenne',
      impact: 'faible',
      parade:
        'Faire un prix spécial les jours calmes. Aller coiffer à domicile. Vendre aussi des produits et des mèches.',
    },
    {
      id: 'risque_tracasseries',
      risque: 'Les taxes et les contrôles se multiplient : commune, hygiène et autres services.',
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        'Tenir les papiers à jour et garder chaque reçu. Rejoindre une association de coiffeurs.',
    },
  ],

  sections_zr: {
    resume: {
      titre: 'Résumé du projet',
      niveaux: [1, 2, 3, 4],
      gabarit: phrases(
        '{{nom_projet}} est un salon de coiffure et de beauté, à {{ville}}.',
        contrat.SITUATION,
        contrat.EXPERIENCE,
        'Le nombre de clients attendus est de {{clients_par_jour|nombre}} par jour, et chacun paie en moyenne {{prix_moyen_client|usd_cdf}}.',
        contrat.VENTES_ET_RESTE,
        'Le projet a besoin de {{besoin_total_usd|usd_cdf}} en tout.',
        contrat.APPORT_ET_RESTE,
      ),
      consignes_ia: phrases(
        'Écris 5 à 7 phrases au plus, positives et concrètes.',
        'Commence par ce que fait le salon et où il se trouve.',
        'Si le récit contient une phrase forte, reprends-la.',
        "N'écris aucun chiffre qui n'est pas dans le texte.",
      ),
    },
    projet: {
      titre: 'Le projet et la personne qui le porte',
      niveaux: [1, 2, 3, 4],
      gabarit: contrat.GABARIT_PROJET,
      consignes_ia: contrat.consignesProjet('le quartier, la formation, la raison du projet'),
    },
    marche: {
      titre: 'Les clients',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        "À {{ville}}, les hommes et les femmes se font coiffer toute l'année, et encore plus avant les fêtes, les mariages et la rentrée des classes.",
        'Services proposés : « {{services|liste}} ».',
        'Le nombre de clients attendus est de {{clients_par_jour|nombre}} par jour, environ {{jours_activite_par_mois|nombre}} jours par mois.',
      ),
      consignes_ia: phrases(
        'Écris 4 à 6 phrases.',
        "Explique d'abord, simplement, pourquoi les clients reviennent : une coupe se refait toutes les deux ou trois semaines, des tresses chaque mois.",
        'Parle seulement des services du texte.',
        "Ne cite aucune statistique nationale qui n'est pas dans le texte.",
      ),
    },
    concurrence: {
      titre: 'La concurrence',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'Autres salons de coiffure dans les environs : « {{nb_concurrents|libelle}} ».',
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
      titre: 'Comment le salon attire ses clients',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'Un client paie en moyenne {{prix_moyen_client|usd_cdf}}.',
        'Services : « {{services|liste}} ».',
        'Ce qui fait venir les clients : « {{atouts|liste}} ».',
      ),
      consignes_ia: phrases(
        'Écris 4 à 6 phrases.',
        "Dis d'abord comment le salon se fera connaître : le bouche-à-oreille, les photos de coiffures sur WhatsApp et les réseaux sociaux, un geste pour les clients fidèles.",
        "Pars du texte et du récit, et reste prudent là où l'information manque.",
        "N'invente ni réduction, ni lieu, ni client.",
      ),
    },
    operations: {
      titre: "Le salon et l'organisation",
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'Le nombre de fauteuils est de {{nb_postes|nombre}}, et celui des personnes qui coiffent de {{personnes_qui_coiffent|nombre}} : le salon peut servir environ {{capacite_clients_jour|nombre}} clients par jour.',
        'Local : « {{statut_local|libelle}} ».',
        'Les produits coûtent environ {{produits_par_client|usd_cdf}} par client.',
      ),
      consignes_ia: phrases(
        'Écris 5 à 7 phrases.',
        "Décris une journée ordinaire dans l'ordre : l'ouverture, les heures où il y a du monde, le rangement. Dis que la fin de la semaine est plus chargée.",
        "Insiste sur l'hygiène : le matériel se désinfecte après chaque client. Ne dis pas que c'est déjà fait si le récit ne le dit pas.",
        "Achat d'un groupe électrogène : {{achete_groupe|libelle}}. Si c'est oui, dis qu'il sert pendant les coupures de courant ; si c'est non, dis seulement ce que le récit prévoit.",
        "N'invente ni heure ni matériel.",
      ),
    },
    equipe: {
      titre: "L'équipe",
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'Personnes payées pour coiffer, sans compter celle qui porte le projet : {{nb_employes|nombre}}.',
        'Paie prévue pour un coiffeur : « {{mode_paiement|libelle}} ».',
        'La part des coiffeurs sur les clients est de {{commissions_mensuelles_usd|usd_cdf}} par mois, et les salaires fixes de {{masse_salariale_usd|usd_cdf}}.',
      ),
      consignes_ia: phrases(
        'Écris 3 à 5 phrases.',
        "Présente d'abord les rôles, selon les services dont parle le récit : coupe homme, tresses, ongles.",
        "Explique simplement comment les coiffeurs sont payés. S'il n'y en a aucun, dis que le salon n'a pas d'employé et ne parle pas de paie.",
        "Mets en valeur la formation d'apprentis si le récit en parle.",
        "N'invente aucun nom.",
      ),
    },
    finances: {
      titre: 'Les chiffres',
      niveaux: [1, 2, 3, 4],
      estimations: ['charges_fixes_mensuelles_usd', 'usure_materiel_mensuelle_usd'],
      gabarit: phrases(
        'Les ventes sont estimées à {{ca_mensuel_usd|usd_cdf}} par mois.',
        'Les produits, et la part éventuelle des coiffeurs sur chaque client, coûtent {{couts_variables_mensuels_usd|usd_cdf}} par mois.',
        'Les dépenses fixes (courant, taxes, loyer, carburant et salaires éventuels) sont de {{charges_fixes_mensuelles_usd|usd_cdf}} par mois.',
        contrat.RESTE_ET_USURE,
      ),
      consignes_ia: contrat.consignesFinances(),
    },
    risques: {
      titre: 'Les risques et comment y faire face',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        "Les principaux risques d'un salon de coiffure sont les coupures de courant, le départ d'un bon coiffeur avec ses clients, le manque d'hygiène du matériel et la concurrence des salons voisins.",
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
        "Le matériel et l'aménagement du salon coûtent {{investissement_total_usd|usd_cdf}}, dont {{materiel_coiffure|usd_cdf}} pour les tondeuses et les séchoirs.",
        'Le stock de produits coûte {{stock_produits|usd_cdf}}.',
        'La garantie du loyer est de {{garantie_loyer_usd|usd_cdf}}, et les dépenses du premier mois demandent {{tresorerie_demarrage_usd|usd_cdf}}.',
      ),
      consignes_ia: contrat.consignesBesoin(
        "Cite le matériel acheté et son prix quand le texte ou le récit les donne ; n'invente aucun prix.",
        "Si la garantie du loyer est de 0 $, n'en parle pas.",
      ),
    },
  },

  pieces_justificatives: [
    contrat.PIECE_IDENTITE,
    {
      id: 'photo_salon',
      document: "Photos du salon et du matériel, ou de l'endroit prévu",
      type: 'photo',
      niveau_requis: 1,
      obligatoire: false,
    },
    {
      id: 'photo_realisations',
      document: 'Photos de coiffures déjà faites',
      type: 'photo',
      niveau_requis: 2,
      obligatoire: false,
      note: "Elles montrent le savoir-faire, même avant l'ouverture du salon.",
    },
    {
      id: 'proforma_materiel',
      document:
        'Factures pro forma des fauteuils, des tondeuses, des séchoirs, du groupe électrogène et des travaux',
      type: 'document',
      niveau_requis: 2,
      obligatoire: true,
      ou_l_obtenir:
        'Les vendeurs de matériel de coiffure (Grand marché, avenue du Commerce) et les artisans (devis signé)',
    },
    contrat.CONTRAT_BAIL,
    {
      ...contrat.CAHIER_VENTES,
      note: 'Seulement si le salon tourne déjà. Une photo du cahier suffit.',
    },
    {
      id: 'attestation_formation',
      document: "Attestation de formation ou d'apprentissage en coiffure",
      type: 'document',
      niveau_requis: 2,
      obligatoire: false,
      ou_l_obtenir:
        "Un centre de formation professionnelle, l'INPP ou le salon où le métier a été appris",
    },
    contrat.RCCM,
    contrat.ID_NAT,
    contrat.NIF,
    {
      id: 'attestation_hygiene',
      document: "Attestation d'hygiène ou autorisation d'ouvrir le salon",
      type: 'document',
      niveau_requis: 3,
      obligatoire: false,
      ou_l_obtenir: "Le service d'hygiène de la commune",
      note: "Le nom exact du papier, son prix et l'obligation sont à confirmer dans chaque commune.",
    },
  ],

  sources_et_validation: {
    statut: 'estimation_a_valider_terrain',
    ville_reference: 'Kinshasa',
    autres_villes_pertinentes: [
      {
        ville: 'Lubumbashi',
        remarque:
          "Le matériel et les produits viennent souvent de Zambie et d'Afrique du Sud. Les prix des services se disent plus souvent en dollars.",
      },
      {
        ville: 'Goma',
        remarque:
          "Les produits viennent d'Ouganda et du Rwanda. Dans certains quartiers, les humanitaires font monter les prix.",
      },
    ],
    date_estimation: '2026-10-15',
    points_a_valider: [
      'Prix de chaque service (coupe homme, tresses, mèches, défrisage, ongles) selon les quartiers de Kinshasa, et prix moyen réel par client',
      'Clients par jour et par fauteuil dans un petit salon, un jour ordinaire et en fin de semaine',
      'Part habituelle donnée aux coiffeurs sur chaque client, et salaires fixes réellement payés',
      "Prix du matériel (tondeuses, séchoirs, casque, fauteuils) au Grand marché et chez les importateurs, neuf et d'occasion",
      'Dépense réelle de carburant pour le groupe, selon les heures de coupure',
      'Coût des produits par client, pour chaque service',
      "Papiers d'hygiène et taxes que la commune demande à un salon de coiffure",
    ],
    sources: [contrat.ESTIMATION_REDACTION],
    validation: { valide_par: null, date: null, commentaire: null },
  },
};
