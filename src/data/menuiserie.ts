/*
 * Describes a made-to-order woodworking business as pure data: an interview, formulas, price
 * assumptions, warning rules, risks, report texts and supporting documents. Answers are stored
 * under each question's `variable`, formulas combine them with assumptions such as
 * `planches_par_commande`, and the results feed the warning conditions and the `{{...}}`
 * placeholders in the texts. These links are plain strings, so renaming an identifier means
 * updating every formula, condition, placeholder and `questions_concernees` list that cites it.
 * Wording and calculations taken from `contrat` and `questions` are mixed in, and spreads such as
 * `...contrat.PERTE_MENSUELLE` come first so that the local fields after them win.
 */
import * as contrat from './commun/contrat';
import * as questions from './commun/questions';
import { fr, phrases, plage, type Modele } from './schema';

/**
 * With middle values, an order costs 6 * 9 + 18 = 72 USD in materials, leaving 88 of 160; capacity
 * is (1 + 1) * 26 / 4 = 13 orders, the added 1 being the unpaid owner. Eight orders need 576 of
 * materials against 640 in advances, so `max(0, ...)` stops the surplus from reducing startup
 * cash. `stock_bois_depart` counts there, not in `investissement_total_usd`, which avoids counting
 * it twice. Wear formulas repeat the `duree_amortissement_ans` values as divisors (6, 4, 3, 3, 5),
 * and the beginner rule repeats the micro limit of 15, so change each pair together.
 */
export const menuiserie: Modele = {
  $schema: './schema.json',
  version_schema: '1.1',
  version_modele: '0.1.2',
  id: 'menuiserie',
  nom: fr('Menuiserie et meubles en bois'),
  secteur: 'artisanat',
  description_simple: fr(
    'Tu fabriques des meubles, des portes, des fenêtres ou des lits en bois, sur commande. Le client paie une avance, tu achètes le bois, tu fais le travail et tu le livres.',
  ),
  pictogramme: 'scie',
  mots_cles: [
    'menuiserie',
    'menuisier',
    'meubles',
    'bois',
    'porte',
    'fenêtre',
    'lit',
    'armoire',
    'ébéniste',
    'charpente',
    'cercueil',
  ],

  profils_taille: [
    {
      code: 'micro',
      libelle: 'Petit atelier de quartier',
      effectif: plage(1, 2, 4),
      investissement_usd: plage(1500, 4000, 8000),
      description:
        'Une machine combinée, quelques outils électriques et des outils à main, sous un hangar ou dans une parcelle. Le travail se fait sur commande, pour le quartier.',
    },
    {
      code: 'petite',
      libelle: 'Menuiserie équipée',
      effectif: plage(4, 6, 12),
      investissement_usd: plage(8000, 18000, 40000),
      description:
        'Plusieurs machines séparées (scie, raboteuse, toupie), un groupe électrogène et un petit stock de bois sec. Les chantiers et les écoles passent aussi commande.',
    },
    {
      code: 'pme',
      libelle: 'Menuiserie industrielle',
      effectif: plage(12, 25, 60),
      investissement_usd: plage(40000, 100000, 300000),
      description:
        "Un parc complet de machines, un séchoir à bois, un véhicule de livraison et une salle d'exposition. L'entreprise travaille pour les marchés publics et les grands chantiers.",
    },
  ],

  devise: {
    ...contrat.DOLLARS_ET_FRANCS,
    arrondi_cdf: 500,
    note: 'Les meubles et les machines se négocient souvent en dollars. Le bois et les petites fournitures se paient en francs ou en dollars : à chaque saisie, la personne doit pouvoir choisir sa monnaie.',
  },

  entretien: [
    questions.nomProjet({
      texte: fr("Comment s'appelle ton atelier de menuiserie ?"),
      aide: fr("Il n'a pas encore de nom ? Dis celui que tu aimerais lui donner."),
    }),
    {
      ...questions.HISTOIRE,
      aide: fr('Dis ce que tu veux fabriquer, où et pourquoi. Deux minutes suffisent.'),
    },
    questions.experience({
      texte: fr('Depuis combien de temps travailles-tu le bois ?'),
      aide: fr('Compte aussi ton temps comme apprenti chez un menuisier.'),
    }),
    questions.stade({
      texte: fr('Où en est ton atelier ?'),
      a_creer: fr('Je vais le créer'),
      existe: fr('Il tourne déjà'),
      agrandir: fr("Il tourne et je veux l'agrandir"),
    }),
    {
      id: 'q_commandes_mois',
      niveau: 1,
      bloc: 'vente',
      texte: fr('Combien de commandes penses-tu faire par mois ?'),
      aide: fr(
        'Un lit, une porte, une armoire : chaque travail payé est une commande. Un petit atelier en fait souvent environ 8 par mois.',
      ),
      type: 'nombre',
      unite: 'commandes par mois',
      min: 1,
      max: 500,
      valeur_defaut: 8,
      variable: 'commandes_par_mois',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_prix_commande',
      niveau: 1,
      bloc: 'vente',
      texte: fr("En moyenne, une commande se paie environ {{defaut}}. C'est ton prix ?"),
      aide: fr(
        'Pense au travail que tu fais le plus souvent. Compte tout ce que le client paie, bois compris.',
      ),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 10,
      max: 5000,
      valeur_defaut: 160,
      variable: 'prix_moyen_commande',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_machine',
      niveau: 1,
      bloc: 'argent_depart',
      texte: fr("Une machine combinée coûte environ {{defaut}} à {{ville}}. C'est ton prix ?"),
      aide: fr(
        "C'est la machine qui scie, rabote et dégauchit. Tu l'as déjà ? Donne le prix d'une machine pareille.",
      ),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 200,
      max: 50000,
      valeur_defaut: 2200,
      variable: 'machine_combinee',
      condition: null,
      obligatoire: true,
    },
    questions.APPORT,
    {
      id: 'q_produits',
      niveau: 2,
      bloc: 'vente',
      texte: fr('Que vas-tu fabriquer ?'),
      aide: fr('Tu peux choisir plusieurs réponses.'),
      type: 'choix_multiple',
      options: [
        { valeur: 'lits', libelle: fr('Lits'), pictogramme: 'lit' },
        { valeur: 'portes', libelle: fr('Portes'), pictogramme: 'porte' },
        { valeur: 'fenetres', libelle: fr('Fenêtres et châssis'), pictogramme: 'fenetre' },
        {
          valeur: 'armoires_tables',
          libelle: fr('Armoires, tables et buffets'),
          pictogramme: 'armoire',
        },
        { valeur: 'chaises_salons', libelle: fr('Chaises et salons'), pictogramme: 'fauteuil' },
        {
          valeur: 'bancs_ecole',
          libelle: fr("Bancs d'école et d'église"),
          pictogramme: 'banc',
        },
        { valeur: 'cercueils', libelle: fr('Cercueils'), pictogramme: 'cercueil' },
        {
          valeur: 'plafonds_charpente',
          libelle: fr('Plafonds et charpentes'),
          pictogramme: 'charpente',
        },
      ],
      unite: null,
      valeur_defaut: ['lits', 'portes'],
      variable: 'types_produits',
      condition: null,
      obligatoire: true,
    },
    questions.clients({
      texte: fr('Qui va te passer des commandes ?'),
      options: [
        { valeur: 'particuliers', libelle: fr('Familles du quartier'), pictogramme: 'quartier' },
        {
          valeur: 'chantiers',
          libelle: fr('Gens qui construisent une maison'),
          pictogramme: 'chantier',
        },
        { valeur: 'ecoles_eglises', libelle: fr('Écoles et églises'), pictogramme: 'ecole' },
        { valeur: 'bureaux', libelle: fr('Bureaux, ONG et hôtels'), pictogramme: 'bureau' },
        {
          valeur: 'boutiques_meubles',
          libelle: fr('Vendeurs de meubles'),
          pictogramme: 'boutique',
        },
        { valeur: 'deuils', libelle: fr('Familles en deuil et morgues'), pictogramme: 'fleur' },
      ],
      valeur_defaut: ['particuliers', 'chantiers'],
    }),
    {
      id: 'q_acompte',
      niveau: 2,
      bloc: 'vente',
      texte: fr("Combien le client paie-t-il d'avance, à la commande ?"),
      aide: fr(
        "L'avance sert souvent à acheter le bois. Beaucoup de menuisiers demandent la moitié.",
      ),
      type: 'choix_unique',
      options: [
        { valeur: 0, libelle: fr("Rien d'avance"), pictogramme: 'zero' },
        { valeur: 0.3, libelle: fr('Environ un tiers'), pictogramme: 'tiers' },
        { valeur: 0.5, libelle: fr('La moitié'), pictogramme: 'moitie' },
        { valeur: 0.7, libelle: fr('Plus de la moitié'), pictogramme: 'presque_tout' },
      ],
      unite: null,
      valeur_defaut: 0.5,
      variable: 'part_acompte',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_bois',
      niveau: 2,
      bloc: 'argent_mois',
      texte: fr("Au dépôt, une planche de bois coûte environ {{defaut}}. C'est bien ça ?"),
      aide: fr('Pense à la planche que tu achètes le plus souvent.'),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 1,
      max: 100,
      valeur_defaut: 9,
      variable: 'prix_planche',
      condition: null,
      obligatoire: true,
    },
    questions.local({ texte: fr('À qui est le local de ton atelier ?') }),
    questions.loyer({ max: 3000, valeur_defaut: 60 }),
    {
      id: 'q_courant',
      niveau: 2,
      bloc: 'fonctionnement',
      texte: fr('Ton atelier a-t-il le courant de la SNEL ?'),
      aide: fr("La machine combinée a besoin d'un courant fort."),
      type: 'choix_unique',
      options: [
        { valeur: 'stable', libelle: fr('Oui, presque toujours'), pictogramme: 'eclair' },
        {
          valeur: 'coupures',
          libelle: fr('Oui, mais avec des coupures'),
          pictogramme: 'eclair_coupe',
        },
        { valeur: 'non', libelle: fr('Non, pas de courant'), pictogramme: 'pas_courant' },
      ],
      unite: null,
      valeur_defaut: 'coupures',
      variable: 'source_courant',
      condition: null,
      obligatoire: true,
    },
    questions.employes({
      texte: fr('Combien de personnes vas-tu payer pour travailler avec toi ?'),
      aide: fr('Ne te compte pas. Ne compte pas non plus les apprentis que tu ne paies pas.'),
      valeur_defaut: 1,
    }),
    questions.salaire({
      aide: fr("Tu paies à la pièce ? Donne ce qu'une personne gagne en moyenne par mois."),
      max: 2000,
      valeur_defaut: 100,
    }),
    questions.concurrents({
      texte: fr('Combien de menuiseries y a-t-il près de toi ?'),
      aucun: fr('Aucune'),
    }),
    questions.atouts({
      texte: fr("Pourquoi les clients vont-ils venir chez toi plutôt qu'ailleurs ?"),
      options: [
        { valeur: 'solide', libelle: fr('Meubles solides en bois sec'), pictogramme: 'bois' },
        { valeur: 'finition', libelle: fr('Belle finition'), pictogramme: 'etoile' },
        { valeur: 'modeles', libelle: fr('Modèles modernes'), pictogramme: 'catalogue' },
        { valeur: 'prix', libelle: fr('Moins cher'), pictogramme: 'etiquette_prix' },
        { valeur: 'delais', libelle: fr('Travail prêt à la date promise'), pictogramme: 'horloge' },
        { valeur: 'livraison', libelle: fr('Livraison et montage'), pictogramme: 'livraison' },
        {
          valeur: 'photos',
          libelle: fr('Photos des modèles par téléphone'),
          pictogramme: 'telephone',
        },
      ],
    }),
    {
      id: 'q_groupe',
      niveau: 3,
      bloc: 'argent_depart',
      texte: fr('Vas-tu acheter un groupe électrogène pour les coupures de courant ?'),
      aide: fr("Pour une machine combinée, il faut souvent un groupe d'environ 10 kVA."),
      type: 'oui_non',
      unite: null,
      valeur_defaut: true,
      variable: 'achete_groupe',
      condition: null,
      obligatoire: true,
    },
    questions.dureeRemboursement({ valeur_defaut: 18 }),
    questions.RCCM,
    {
      id: 'q_photo_atelier',
      niveau: 3,
      bloc: 'documents',
      texte: fr("Prends une photo de ton atelier ou d'un meuble que tu as fait."),
      type: 'photo',
      unite: null,
      valeur_defaut: null,
      variable: 'photo_atelier',
      condition: "statut_local != 'cherche'",
      obligatoire: false,
    },
  ],

  variables_calculees: [
    {
      id: 'profil_taille',
      libelle: "Taille de l'atelier",
      formule:
        "si(commandes_par_mois <= 15, 'micro', si(commandes_par_mois <= 40, 'petite', 'pme'))",
      unite: 'code : micro, petite ou pme',
    },
    {
      id: 'cout_matiere_par_commande_usd',
      libelle: "Bois et fournitures d'une commande : planches, colle, clous, charnières, vernis",
      formule: 'planches_par_commande * prix_planche + quincaillerie_finition_par_commande',
      unite: 'USD par commande',
    },
    {
      id: 'marge_par_commande_usd',
      libelle: 'Ce qui reste sur une commande, une fois le bois et les fournitures payés',
      formule: 'prix_moyen_commande - cout_matiere_par_commande_usd',
      unite: 'USD par commande',
    },
    {
      id: 'part_matiere',
      libelle: "Part du prix d'une commande qui paie le bois et les fournitures",
      formule:
        'si(prix_moyen_commande > 0, cout_matiere_par_commande_usd / prix_moyen_commande, 0)',
      unite: 'fraction de 0 à 1',
    },
    {
      id: 'capacite_commandes_mois',
      libelle: "Commandes que l'atelier peut faire en un mois, avec les personnes payées",
      formule: '(nb_employes + 1) * jours_activite_par_mois / jours_travail_par_commande',
      unite: 'commandes par mois',
    },
    {
      id: 'ca_mensuel_usd',
      libelle: 'Ventes du mois',
      formule: 'commandes_par_mois * prix_moyen_commande',
      unite: 'USD par mois',
    },
    {
      id: 'couts_variables_mensuels_usd',
      libelle: 'Bois et fournitures achetés dans le mois',
      formule: 'commandes_par_mois * cout_matiere_par_commande_usd',
      unite: 'USD par mois',
    },
    {
      id: 'avances_mensuelles_usd',
      libelle: 'Avances payées par les clients dans le mois',
      formule: 'ca_mensuel_usd * part_acompte',
      unite: 'USD par mois',
    },
    contrat.MASSE_SALARIALE,
    {
      id: 'energie_mensuelle_usd',
      libelle: 'Courant de la SNEL et carburant du groupe',
      formule:
        "si(source_courant == 'non', 0, electricite_snel) + si(achete_groupe, carburant_groupe * si(source_courant == 'non', 3, si(source_courant == 'stable', 0.3, 1)), 0)",
      unite: 'USD par mois',
    },
    {
      id: 'charges_fixes_mensuelles_usd',
      libelle: 'Loyer, énergie, salaires, taxes, entretien, transport et téléphone du mois',
      formule:
        "si(statut_local == 'loue' ou statut_local == 'cherche', loyer, 0) + energie_mensuelle_usd + masse_salariale_usd + taxes_locales + entretien_machines + transport_livraison + communication",
      unite: 'USD par mois',
    },
    contrat.BENEFICE_MENSUEL,
    {
      id: 'investissement_total_usd',
      libelle: "Machines, outils et travaux de l'atelier",
      formule:
        'machine_combinee + si(achete_groupe, groupe, 0) + outillage_electrique + outils_main_etabli + amenagement_atelier',
      unite: 'USD',
    },
    {
      id: 'usure_materiel_mensuelle_usd',
      libelle: 'Argent à mettre de côté chaque mois pour remplacer le matériel',
      formule:
        '(machine_combinee / 6 + si(achete_groupe, groupe / 4, 0) + outillage_electrique / 3 + outils_main_etabli / 3 + amenagement_atelier / 5) / 12',
      unite: 'USD par mois',
    },
    {
      id: 'tresorerie_demarrage_usd',
      libelle:
        'Petit stock de bois, et dépenses du début que les avances des clients ne paient pas',
      formule:
        'stock_bois_depart + (max(0, couts_variables_mensuels_usd - avances_mensuelles_usd) + charges_fixes_mensuelles_usd) * tresorerie_demarrage_mois',
      unite: 'USD',
    },
    contrat.BESOIN_TOTAL,
    ...contrat.CALCULS_DU_CREDIT,
  ],

  hypotheses_financieres: {
    ville_reference: 'Kinshasa',
    investissements: [
      {
        id: 'machine_combinee',
        poste: "Machine à bois combinée (scie, raboteuse, dégauchisseuse, mortaiseuse), d'atelier",
        prix_unitaire_usd: plage(900, 2200, 6000),
        quantite_typique: 1,
        duree_amortissement_ans: 6,
        obligatoire: true,
        occasion_possible: true,
        note: "Souvent importée et vendue en dollars. Le moteur, monophasé ou triphasé, doit aller avec le courant de l'atelier. Au début, certains petits menuisiers paient pour utiliser la machine d'un voisin.",
      },
      {
        id: 'groupe',
        poste: "Groupe électrogène d'environ 10 kVA",
        prix_unitaire_usd: plage(400, 700, 2000),
        quantite_typique: 1,
        duree_amortissement_ans: 4,
        obligatoire: false,
        occasion_possible: true,
        note: 'Indispensable sans courant de la SNEL, ou quand les coupures sont longues.',
      },
      {
        id: 'outillage_electrique',
        poste:
          'Outils électriques portatifs (scie circulaire, perceuse, ponceuse, défonceuse, scie sauteuse)',
        prix_unitaire_usd: plage(200, 500, 1200),
        quantite_typique: 1,
        duree_amortissement_ans: 3,
        obligatoire: true,
        occasion_possible: true,
      },
      {
        id: 'outils_main_etabli',
        poste:
          'Établi et outils à main (rabots, ciseaux, scies, serre-joints, équerres, mètre, marteaux)',
        prix_unitaire_usd: plage(100, 250, 600),
        quantite_typique: 1,
        duree_amortissement_ans: 3,
        obligatoire: true,
      },
      {
        id: 'amenagement_atelier',
        poste:
          "Travaux dans l'atelier : hangar en tôles, sol, branchement, coin pour sécher le bois",
        prix_unitaire_usd: plage(100, 300, 1500),
        quantite_typique: 1,
        duree_amortissement_ans: 5,
        obligatoire: true,
      },
      {
        id: 'stock_bois_depart',
        poste: 'Petit stock de bois, à laisser sécher avant de le travailler',
        prix_unitaire_usd: plage(100, 300, 1000),
        quantite_typique: 1,
        duree_amortissement_ans: 0,
        obligatoire: false,
        note: "Ce n'est pas du matériel : il est compté dans l'argent de départ. Avec du bois sec, les meubles ne se déforment pas.",
      },
    ],
    charges_fixes_mensuelles: [
      {
        id: 'loyer',
        poste: "Loyer de l'atelier ou de la parcelle",
        categorie: 'loyer',
        montant_mensuel_usd: plage(30, 60, 250),
        note: "Quartier populaire de Kinshasa. Le propriétaire demande aussi une garantie de plusieurs mois : l'ajouter à l'argent de départ si besoin.",
      },
      {
        id: 'electricite_snel',
        poste: 'Courant de la SNEL, à la facture ou au forfait',
        categorie: 'energie',
        montant_mensuel_usd: plage(10, 30, 100),
      },
      {
        id: 'carburant_groupe',
        poste: 'Carburant et huile du groupe, avec des coupures fréquentes',
        categorie: 'energie',
        montant_mensuel_usd: plage(20, 60, 200),
        note: "Compter trois fois plus quand l'atelier n'a pas du tout de courant, et moins quand le courant est stable.",
      },
      {
        id: 'salaire_employe',
        poste: "Salaire d'une personne (menuisier ou aide)",
        categorie: 'salaires',
        montant_mensuel_usd: plage(60, 100, 200),
        note: "Beaucoup d'ateliers paient à la pièce ou à la commande : le ramener à une moyenne par mois.",
      },
      {
        id: 'taxes_locales',
        poste: 'Taxes et redevances locales (commune, environnement, impôt forfaitaire)',
        categorie: 'taxes',
        montant_mensuel_usd: plage(10, 20, 60),
        note: 'Change beaucoup selon la commune et les passages des services. À vérifier à la commune.',
      },
      {
        id: 'entretien_machines',
        poste: 'Lames, affûtage, courroies et réparation des machines',
        categorie: 'entretien',
        montant_mensuel_usd: plage(10, 25, 80),
      },
      {
        id: 'transport_livraison',
        poste:
          'Transport du bois depuis le dépôt et livraison des meubles (pousse-pousse, camionnette)',
        categorie: 'transport',
        montant_mensuel_usd: plage(15, 40, 120),
        note: 'Une partie peut être demandée au client à la livraison.',
      },
      {
        id: 'communication',
        poste: 'Crédit de téléphone et internet, pour envoyer les photos des modèles',
        categorie: 'communication',
        montant_mensuel_usd: plage(3, 10, 30),
      },
    ],
    couts_variables_unitaires: [
      {
        id: 'prix_planche',
        poste: 'Planche ou madrier de bois du pays',
        unite: 'planche',
        cout_unitaire_usd: plage(4, 9, 20),
        note: "Le prix dépend de l'essence, de la longueur et de l'épaisseur. Le triplex et l'aggloméré se comptent en nombre de planches de même prix.",
      },
      {
        id: 'quincaillerie_finition_par_commande',
        poste: 'Colle, clous, vis, charnières, serrures, papier de verre, vernis ou peinture',
        unite: 'commande',
        cout_unitaire_usd: plage(5, 18, 60),
        note: 'Une porte avec serrure ou une armoire avec miroir coûte bien plus que la moyenne.',
      },
    ],
    prix_de_vente: [
      {
        id: 'prix_moyen_commande',
        produit: 'Commande moyenne (lit, porte, fenêtre, armoire, table)',
        unite: 'commande',
        prix_vente_usd: plage(40, 160, 800),
        part_des_ventes: 1,
        note: 'Ordres de grandeur à confirmer : fenêtre ou cercueil simple, de 50 à 120 $ ; porte, de 80 à 200 $ ; lit à deux places, de 150 à 350 $ ; armoire ou salon, de 250 à 800 $. Un seul prix moyen garde le calcul simple.',
      },
    ],
    volumes_typiques: [
      {
        id: 'commandes_par_mois',
        libelle: 'Commandes livrées par mois',
        unite: 'commandes par mois',
        par_profil: {
          micro: plage(4, 8, 15),
          petite: plage(15, 25, 40),
          pme: plage(40, 80, 200),
        },
      },
      {
        id: 'planches_par_commande',
        libelle: 'Planches utilisées pour une commande moyenne',
        unite: 'planches par commande',
        par_profil: {
          micro: plage(3, 6, 15),
          petite: plage(3, 6, 15),
          pme: plage(3, 6, 15),
        },
        note: 'Une fenêtre prend 2 ou 3 planches, un lit de 6 à 8, une armoire de 10 à 15.',
      },
      {
        id: 'jours_travail_par_commande',
        libelle: "Jours de travail d'une personne pour une commande moyenne",
        unite: 'jours par commande',
        par_profil: {
          micro: plage(2, 4, 8),
          petite: plage(1.5, 3, 6),
          pme: plage(1, 2, 4),
        },
        note: 'Avec une machine combinée. Tout à la main, il faut souvent deux fois plus de temps.',
      },
    ],
    jours_activite_par_mois: plage(22, 26, 28),
    saisonnalite: {
      coefficients_mensuels: [0.85, 0.9, 1, 1, 0.95, 1.05, 1.1, 1.1, 1.1, 1, 0.95, 1],
      commentaire:
        'Les commandes montent en saison sèche, de juin à septembre, avec les chantiers (portes et fenêtres), puis à la rentrée des classes (bancs et tables). Elles baissent en janvier et en février, après les dépenses des fêtes.',
    },
    delai_demarrage_mois: plage(0.5, 1, 3),
    tresorerie_demarrage_mois: plage(0.5, 1, 2),
    notes: [
      contrat.NOTE_VALEURS_TYPIQUES,
      contrat.NOTE_VOLUMES_TYPIQUES,
      "Le travail se fait sur commande : l'avance du client (part_acompte) paie une partie du bois, et il faut garder moins d'argent au départ.",
    ],
  },

  regles_coherence: [
    {
      id: 'r_capacite_atelier',
      description:
        "Plus de commandes que les personnes de l'atelier ne peuvent en faire en un mois.",
      alerte_si: 'commandes_par_mois > capacite_commandes_mois',
      niveau: 'a_verifier',
      message: fr(
        "Tu penses faire {{commandes_par_mois|nombre}} commandes par mois. Personnes payées pour t'aider : {{nb_employes|nombre}}. Un atelier de cette taille en fait environ {{capacite_commandes_mois|nombre}}. On vérifie ensemble ?",
      ),
      questions_concernees: ['q_commandes_mois', 'q_employes'],
    },
    {
      id: 'r_vente_a_perte',
      description: "Le prix d'une commande ne paie même pas le bois et les fournitures.",
      alerte_si: 'prix_moyen_commande <= cout_matiere_par_commande_usd',
      niveau: 'a_verifier',
      message: fr(
        "Le bois et les fournitures d'une commande te coûtent environ {{cout_matiere_par_commande_usd|usd_cdf}}, et le client paie {{prix_moyen_commande|usd_cdf}}. Il ne te reste rien. On regarde ton prix ou celui du bois ?",
      ),
      questions_concernees: ['q_prix_commande', 'q_bois'],
    },
    {
      id: 'r_bois_trop_cher',
      description: "Le bois et les fournitures prennent plus de 70 % du prix d'une commande.",
      alerte_si: 'prix_moyen_commande > cout_matiere_par_commande_usd et part_matiere > 0.7',
      niveau: 'conseil',
      message: fr(
        "Le bois prend presque tout le prix d'une commande. Pour ton travail, tu gagnes seulement {{marge_par_commande_usd|usd_cdf}}. C'est peu. Veux-tu revoir ton prix ?",
      ),
      questions_concernees: ['q_prix_commande', 'q_bois'],
    },
    {
      id: 'r_prix_inhabituel',
      description: "Le prix moyen d'une commande est loin des prix observés.",
      alerte_si: 'prix_moyen_commande < 30 ou prix_moyen_commande > 1500',
      niveau: 'a_verifier',
      message: fr(
        "Tu as dit {{prix_moyen_commande|usd_cdf}} en moyenne pour une commande. C'est très différent des prix habituels. Est-ce bien le prix d'une seule commande ?",
      ),
      questions_concernees: ['q_prix_commande'],
    },
    {
      id: 'r_machine_bon_marche',
      description: 'Le prix de la machine combinée est nettement sous le bas de la fourchette.',
      alerte_si: 'machine_combinee < 700',
      niveau: 'conseil',
      message: fr(
        "Une machine combinée à {{machine_combinee|usd_cdf}}, c'est moins cher que d'habitude. Est-elle d'occasion ? Fais-la tourner avant de payer.",
      ),
      questions_concernees: ['q_machine'],
    },
    {
      id: 'r_avance_faible',
      description: "L'avance du client ne paie pas le bois : le menuisier avance l'argent.",
      alerte_si: 'part_acompte < part_matiere',
      niveau: 'conseil',
      message: fr(
        "Ce que le client paie d'avance ne suffit pas pour acheter le bois. Tu devras d'abord sortir ton argent. Peux-tu demander plus à la commande ?",
      ),
      questions_concernees: ['q_acompte', 'q_bois'],
    },
    {
      id: 'r_courant_sans_groupe',
      description:
        'Atelier sans courant sûr et sans groupe électrogène : la machine risque de rester arrêtée.',
      alerte_si: "source_courant != 'stable' et non achete_groupe",
      niveau: 'a_verifier',
      message: fr(
        "Ta machine a besoin de courant, et tu n'as pas prévu d'acheter un groupe électrogène. Comment feras-tu quand il n'y a pas de courant ?",
      ),
      questions_concernees: ['q_courant', 'q_groupe'],
    },
    {
      ...contrat.PERTE_MENSUELLE,
      message: fr(
        "Avec ces chiffres, le mois se termine à environ {{benefice_mensuel_usd|usd_cdf}} : tu perds de l'argent. Souvent, cela vient du prix ou du nombre de commandes. On regarde encore ?",
      ),
      questions_concernees: ['q_prix_commande', 'q_commandes_mois', 'q_employes', 'q_loyer'],
    },
    {
      id: 'r_salaires_lourds',
      description: "Les salaires prennent plus de la moitié de l'argent des commandes.",
      alerte_si: 'masse_salariale_usd > 0.5 * ca_mensuel_usd',
      niveau: 'a_verifier',
      message: fr(
        "Les salaires dépassent la moitié de l'argent des commandes. Peux-tu commencer avec moins de monde, ou payer à la pièce ?",
      ),
      questions_concernees: ['q_employes', 'q_salaire', 'q_commandes_mois'],
    },
    {
      id: 'r_debutant_gros_projet',
      description: 'Aucune expérience du métier et un projet plus grand que le profil micro.',
      alerte_si: "experience_metier == 'jamais' et commandes_par_mois > 15",
      niveau: 'conseil',
      message: fr(
        "Tu débutes dans le travail du bois. Passe d'abord quelques mois chez un menuisier, ou commence plus petit. Cela rassurera aussi le prêteur.",
      ),
      questions_concernees: ['q_experience', 'q_commandes_mois'],
    },
    contrat.APPORT_FAIBLE,
    contrat.REMBOURSEMENT_LOURD,
  ],

  risques_types: [
    {
      id: 'risque_bois_humide',
      risque:
        'Le bois est vendu encore humide : les meubles se fendent, les portes gonflent ou se tordent, et le client revient se plaindre.',
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        "Faire sécher un petit stock à l'abri pendant plusieurs semaines. Acheter dans un dépôt connu. Refuser les planches trop lourdes ou qui sentent la sève.",
    },
    {
      id: 'risque_prix_bois',
      risque:
        'Le bois devient plus cher ou manque : pluies sur les routes, contrôles, hausse du dollar.',
      probabilite: 'moyenne',
      impact: 'moyen',
      parade:
        "Donner des prix valables quelques jours seulement. Acheter le bois dès que l'avance est payée. Connaître deux ou trois dépôts.",
    },
    {
      id: 'risque_coupures',
      risque: 'Les coupures de courant arrêtent la machine et retardent les livraisons.',
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        'Avoir un groupe de secours. Travailler à la machine quand il y a du courant, et faire les finitions à la main pendant les coupures.',
    },
    {
      id: 'risque_panne_machine',
      risque: 'La machine combinée tombe en panne : moteur brûlé, roulements ou courroie.',
      probabilite: 'moyenne',
      impact: 'fort',
      parade:
        "Brancher un régulateur de tension et entretenir la machine régulièrement. Connaître un bobineur de moteurs. Mettre de côté chaque mois l'argent de l'usure du matériel.",
    },
    {
      id: 'risque_accident',
      risque:
        "Quelqu'un se blesse gravement à la machine, aux doigts ou à la main, ou reçoit de la poussière dans les yeux.",
      probabilite: 'moyenne',
      impact: 'fort',
      parade:
        "Laisser les protections sur les lames et pousser le bois avec un poussoir. Porter des lunettes et un masque. Ne jamais laisser un apprenti seul à la machine. Garder une boîte de premiers soins dans l'atelier.",
    },
    {
      id: 'risque_solde_impaye',
      risque: 'Le client ne revient pas chercher son meuble ou ne paie pas le reste.',
      probabilite: 'moyenne',
      impact: 'moyen',
      parade:
        'Demander toujours une avance qui paie au moins le bois. Écrire la commande et le prix sur un bon signé. Livrer seulement quand tout est payé.',
    },
    {
      id: 'risque_retards',
      risque:
        "Trop de commandes arrivent en même temps : les retards fâchent les clients et abîment le nom de l'atelier.",
      probabilite: 'moyenne',
      impact: 'moyen',
      parade:
        "Noter chaque commande et sa date de livraison dans un cahier. Ne pas prendre plus de commandes que l'atelier ne peut en faire. Prévenir le client en cas de retard.",
    },
    {
      id: 'risque_incendie_vol',
      risque:
        "Un incendie part des copeaux, de la sciure ou d'un câble, ou on vole les machines et les outils.",
      probabilite: 'faible',
      impact: 'fort',
      parade:
        "Balayer la sciure chaque jour et garder des câbles en bon état. Avoir un extincteur ou un bac de sable. Fermer l'atelier à clé la nuit, ou le faire garder.",
    },
    {
      id: 'risque_tracasseries',
      risque:
        'Les taxes et les contrôles se multiplient : commune, environnement, bruit et autres services.',
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        'Tenir les papiers à jour (RCCM, autorisations de la commune) et garder les reçus de paiement. Rejoindre une association de menuisiers ou la FEC.',
    },
  ],

  sections_zr: {
    resume: {
      titre: 'Résumé du projet',
      niveaux: [1, 2, 3, 4],
      gabarit: phrases(
        '{{nom_projet}} est un atelier de menuiserie, à {{ville}}.',
        contrat.SITUATION,
        contrat.EXPERIENCE,
        "L'atelier vit de ses commandes : l'objectif est d'en livrer {{commandes_par_mois|nombre}} par mois, à {{prix_moyen_commande|usd_cdf}} en moyenne.",
        contrat.VENTES_ET_RESTE,
        'Le projet a besoin de {{besoin_total_usd|usd_cdf}} en tout.',
        contrat.APPORT_ET_RESTE,
      ),
      consignes_ia: phrases(
        'Écris 5 à 7 phrases au plus, positives et concrètes.',
        "Commence par ce que fabrique l'atelier et où il se trouve.",
        'Si le récit contient une phrase forte, reprends-la.',
        "N'écris aucun chiffre qui n'est pas dans le texte.",
      ),
    },
    projet: {
      titre: 'Le projet et la personne qui le porte',
      niveaux: [1, 2, 3, 4],
      gabarit: contrat.GABARIT_PROJET,
      consignes_ia: contrat.consignesProjet("le quartier, l'apprentissage, la raison du projet"),
    },
    marche: {
      titre: 'Les clients',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'À {{ville}}, les familles, les chantiers, les écoles et les églises ont régulièrement besoin de meubles, de portes et de fenêtres en bois.',
        "Produits de l'atelier : « {{types_produits|liste}} ».",
        'Clients visés : « {{types_clients|liste}} ».',
        'Le nombre de commandes visé est de {{commandes_par_mois|nombre}} par mois.',
        'Les commandes montent en saison sèche, quand les gens construisent, et à la rentrée des classes.',
      ),
      consignes_ia: phrases(
        'Écris 4 à 6 phrases.',
        "Explique d'abord, simplement, pourquoi ces clients passeront commande : une maison à finir, un mariage, la rentrée des classes.",
        'Ne parle des deuils que si le texte les cite.',
        "Ne cite aucune statistique nationale qui n'est pas dans le texte.",
      ),
    },
    concurrence: {
      titre: 'La concurrence',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'Autres menuiseries dans les environs : « {{nb_concurrents|libelle}} ».',
        'Des meubles importés se vendent en boutique.',
        contrat.ATOUTS,
      ),
      consignes_ia: phrases(
        'Écris 3 à 5 phrases.',
        "Présente d'abord les concurrents, honnêtement et sans les rabaisser.",
        "Face aux meubles importés, dis ce qu'un atelier fait mieux : le travail sur mesure et les réparations.",
        "S'il n'y a aucune autre menuiserie, dis que c'est une chance, à confirmer sur place.",
        "N'invente ni nom ni prix de concurrent.",
      ),
    },
    commercial: {
      titre: 'Les commandes et la vente',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        "Une commande se paie en moyenne {{prix_moyen_commande|usd_cdf}} : {{part_acompte|pourcent}} d'avance, pour le bois, et le reste à la livraison.",
        contrat.ACHETEURS,
      ),
      consignes_ia: phrases(
        'Écris 4 à 6 phrases.',
        "Dis d'abord comment les commandes arrivent : le bouche-à-oreille, les photos de modèles envoyées par téléphone, les meubles exposés devant l'atelier, les contacts sur les chantiers.",
        "Pars du texte et du récit, et reste prudent là où l'information manque.",
        "Explique à quoi servent l'avance, si les clients en paient une, et le bon de commande signé.",
        "N'invente ni client ni commande.",
      ),
    },
    operations: {
      titre: "La fabrication et l'organisation",
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'Le travail demande une machine combinée, des outils électriques et des outils à main.',
        'Courant de la SNEL : « {{source_courant|libelle}} ».',
        'Local : « {{statut_local|libelle}} ».',
        'Une planche coûte {{prix_planche|usd_cdf}}, et une commande moyenne en demande environ {{planches_par_commande|nombre}}.',
        "Le bois et les fournitures d'une commande reviennent à environ {{cout_matiere_par_commande_usd|usd_cdf}}.",
        "L'atelier peut faire environ {{capacite_commandes_mois|nombre}} commandes par mois.",
      ),
      consignes_ia: phrases(
        'Écris 5 à 7 phrases.',
        "Décris le travail dans l'ordre : les mesures et le devis, l'avance s'il y en a une, l'achat du bois au dépôt, le séchage, la coupe et le rabotage à la machine, le montage, le ponçage, le vernis, la livraison et la pose.",
        'Dis ce qui est prévu pour les coupures de courant si le texte ou le récit le dit.',
        'Ajoute une phrase sur la sécurité à la machine.',
        "N'invente ni machine ni fournisseur.",
      ),
    },
    equipe: {
      titre: "L'équipe",
      niveaux: [2, 3, 4],
      gabarit: contrat.GABARIT_EQUIPE,
      consignes_ia: phrases(
        'Écris 3 à 5 phrases.',
        "Présente d'abord les rôles probables : menuisier, aide, apprenti, finisseur.",
        'Mets en valeur la formation des apprentis et les emplois créés dans le quartier, quand il y en a.',
        "N'invente aucun nom.",
      ),
    },
    finances: {
      titre: 'Les chiffres',
      niveaux: [1, 2, 3, 4],
      estimations: ['charges_fixes_mensuelles_usd', 'usure_materiel_mensuelle_usd'],
      gabarit: phrases(
        'Les ventes sont estimées à {{ca_mensuel_usd|usd_cdf}} par mois.',
        'Le bois et les fournitures coûtent {{couts_variables_mensuels_usd|usd_cdf}} par mois.',
        'Les dépenses fixes (courant, carburant, taxes, loyer et salaires éventuels) sont de {{charges_fixes_mensuelles_usd|usd_cdf}} par mois.',
        contrat.RESTE_ET_USURE,
      ),
      consignes_ia: contrat.consignesFinances(),
    },
    risques: {
      titre: 'Les risques et comment y faire face',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        "Les principaux risques d'un atelier de menuiserie sont le bois mal séché, les coupures de courant, la panne de la machine, les accidents à la machine et les clients qui ne paient pas le reste.",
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
        "Les machines, les outils et les travaux de l'atelier coûtent {{investissement_total_usd|usd_cdf}}, dont {{machine_combinee|usd_cdf}} pour la machine combinée.",
        'Il faut aussi {{tresorerie_demarrage_usd|usd_cdf}} pour un petit stock de bois, les dépenses fixes du premier mois et le bois que les avances des clients ne paient pas.',
      ),
      consignes_ia: contrat.consignesBesoin(
        "Cite les machines et les outils achetés, avec leur prix, quand le texte ou le récit les donne ; n'invente aucun prix.",
      ),
    },
  },

  pieces_justificatives: [
    contrat.PIECE_IDENTITE,
    {
      id: 'photo_atelier',
      document: "Photos de l'atelier et des machines, ou de la parcelle prévue",
      type: 'photo',
      niveau_requis: 1,
      obligatoire: false,
    },
    {
      id: 'photo_realisations',
      document: 'Photos de meubles, de portes ou de fenêtres déjà faits',
      type: 'photo',
      niveau_requis: 2,
      obligatoire: false,
      note: "Très utiles pour montrer le savoir-faire, même avant d'ouvrir l'atelier : le travail fait comme ouvrier ou apprenti compte.",
    },
    {
      id: 'proforma_materiel',
      document:
        'Factures pro forma de la machine combinée, du groupe électrogène et des outils électriques',
      type: 'document',
      niveau_requis: 2,
      obligatoire: true,
      ou_l_obtenir: 'Les vendeurs de machines et les quincailleries (devis signé et cacheté)',
    },
    {
      ...contrat.CONTRAT_BAIL,
      document: "Contrat de bail ou lettre de prêt de l'atelier",
      note: "Si l'atelier est loué ou prêté.",
    },
    {
      id: 'cahier_commandes',
      document:
        'Cahier ou bons de commande avec les avances reçues, ou relevé mobile money des 3 derniers mois',
      type: 'document',
      niveau_requis: 2,
      obligatoire: false,
      note: "Seulement si l'activité tourne déjà. Une photo du cahier suffit.",
    },
    contrat.RCCM,
    contrat.ID_NAT,
    contrat.NIF,
    {
      id: 'autorisation_communale',
      document: "Autorisation ou patente de la commune pour l'atelier (bruit, poussière)",
      type: 'document',
      niveau_requis: 3,
      obligatoire: false,
      ou_l_obtenir: "La maison communale, au service de l'économie ou de l'environnement",
      note: "L'obligation et le nom exact du papier sont à confirmer dans chaque commune.",
    },
    {
      id: 'factures_bois',
      document: 'Factures ou reçus du bois acheté au dépôt',
      type: 'document',
      niveau_requis: 3,
      obligatoire: false,
      note: "Ils montrent que le bois vient d'un circuit connu. Certains prêteurs peuvent les demander : à confirmer.",
    },
  ],

  sources_et_validation: {
    statut: 'estimation_a_valider_terrain',
    ville_reference: 'Kinshasa',
    autres_villes_pertinentes: [
      {
        ville: 'Lubumbashi',
        remarque:
          "Les essences et les prix du bois sont différents : bois du Katanga ou importé de Zambie. Les machines s'achètent souvent par la Zambie ou l'Afrique du Sud.",
      },
      {
        ville: 'Goma',
        remarque:
          "Le bois vient du Nord-Kivu et de l'Ituri, et les chantiers en demandent beaucoup. Les machines arrivent souvent par l'Ouganda ou le Rwanda.",
      },
    ],
    date_estimation: '2026-10-15',
    points_a_valider: [
      "Prix d'une machine combinée neuve et d'occasion chez les vendeurs de Kinshasa, et courant qu'elle demande (monophasé ou triphasé)",
      "Prix d'une planche ou d'un madrier dans les dépôts de bois, selon l'essence et la taille",
      'Nombre de planches et coût des fournitures (charnières, serrures, vernis) pour un lit, une porte, une fenêtre et une armoire',
      "Prix de vente actuels : lit à deux places, porte, fenêtre, armoire, salon, cercueil, banc d'école",
      'Commandes livrées par mois dans un petit atelier, et jours de travail par commande',
      'Part du prix réellement payée à la commande, et nombre de clients qui ne paient pas le reste',
      'Carburant consommé par le groupe et coût réel du courant de la SNEL pour un atelier',
      'Taxes et autorisations de la commune réellement demandées à une menuiserie',
    ],
    sources: [contrat.ESTIMATION_REDACTION],
    validation: { valide_par: null, date: null, commentaire: null },
  },
};
