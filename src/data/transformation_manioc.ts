/*
 * Describes the cassava trade as data: an interview, formulas, typical figures, alerts, risks and
 * the texts of the business plan. Answers are stored under the name in each question's variable
 * field, and figures of the hypotheses share those names, so sac_cossettes_50kg can come from
 * either. The formulas combine them into unit costs, daily sales, monthly profit, then the total
 * need and the loan. Alerts and plan texts read the results by the same names. Wording and
 * calculations common to several trades come from the contrat and questions modules, and they rely
 * on ids kept here, such as benefice_mensuel_usd.
 */
import * as contrat from './commun/contrat';
import * as questions from './commun/questions';
import { fr, phrases, plage, type Modele } from './schema';

/**
 * Answers can outlive their condition: someone may count clients, then choose another's mill.
 * Formulas therefore use the effective quantities, which fall to 0, not the raw answers. Sales set
 * profil_taille, whose typical volumes can change the sales again, so limits at 250 and 1500
 * affect more than a label. The divisors in usure_materiel_mensuelle_usd repeat each item's
 * duree_amortissement_ans and must change with it: 1500/5 + 150/2 + 120/2 + 300/5 = 495 a year, or
 * 41.25 a month. Question defaults likewise repeat the middle figures of the hypotheses, such as
 * 22 for a sack.
 */
export const transformationManioc: Modele = {
  $schema: './schema.json',
  version_schema: '1.1',
  version_modele: '0.1.2',
  id: 'transformation_manioc',
  nom: fr('Transformation du manioc (farine, fufu, chikwangue)'),
  secteur: 'agroalimentaire',
  description_simple: fr(
    'Tu achètes des cossettes ou des tubercules de manioc. Tu les fais moudre ou tu prépares de la chikwangue. Tu vends la farine et la chikwangue aux mamans du marché et aux familles.',
  ),
  pictogramme: 'manioc',
  mots_cles: [
    'manioc',
    'farine de manioc',
    'foufou',
    'fufu',
    'cossettes',
    'chikwangue',
    'kwanga',
    'moulin',
    'rouissage',
    'tubercules',
  ],

  profils_taille: [
    {
      code: 'micro',
      libelle: 'Petit moulin de quartier',
      effectif: plage(1, 2, 4),
      investissement_usd: plage(300, 2000, 4000),
      description:
        "Un petit moulin à gasoil ou électrique, ou la mouture payée au moulin d'un autre. Quelques sacs de cossettes sont achetés chaque jour. La farine se vend aux revendeuses et aux familles.",
    },
    {
      code: 'petite',
      libelle: 'Atelier de transformation équipé',
      effectif: plage(4, 7, 12),
      investissement_usd: plage(4000, 12000, 30000),
      description:
        'Un ou deux moulins, une aire de séchage, des bacs de rouissage et un groupe électrogène. La farine se vend en sacs, et il y a de la chikwangue tous les jours.',
    },
    {
      code: 'pme',
      libelle: 'Unité semi-industrielle',
      effectif: plage(12, 25, 60),
      investissement_usd: plage(30000, 80000, 250000),
      description:
        "Des râpes, des presses, un séchoir et des moulins. La farine est mise en sachets à la marque de l'atelier. Le manioc s'achète directement aux cultivateurs du Kwilu, du Kwango ou du Kongo-Central, et la farine part chez les grossistes.",
    },
  ],

  devise: {
    ...contrat.DOLLARS_ET_FRANCS,
    arrondi_cdf: 50,
    note: 'La farine, la mouture et la chikwangue se paient presque toujours en francs congolais : au kilo, au meka, au bassin ou à la pièce. Pour les prix de vente, la saisie en francs devrait être proposée en premier.',
  },

  entretien: [
    questions.nomProjet({
      texte: fr("Comment s'appelle ton atelier de manioc ?"),
      aide: fr("Il n'a pas encore de nom ? Dis celui que tu aimerais lui donner."),
    }),
    {
      ...questions.HISTOIRE,
      aide: fr(
        'Dis ce que tu fais (farine, fufu, chikwangue), où tu achètes le manioc et où tu vends. Deux minutes suffisent.',
      ),
    },
    questions.experience({ texte: fr('Depuis combien de temps travailles-tu le manioc ?') }),
    questions.stade({
      texte: fr('Où en est ton atelier ?'),
      a_creer: fr('Je vais le créer'),
      existe: fr('Il tourne déjà'),
      agrandir: fr("Il tourne et je veux l'agrandir"),
    }),
    {
      id: 'q_kg_farine_jour',
      niveau: 1,
      bloc: 'vente',
      texte: fr('Combien de kilos de farine de manioc veux-tu vendre par jour ?'),
      aide: fr(
        'Un sac de cossettes de 50 kg donne environ 42 kg de farine. Tu fais seulement de la chikwangue ? Mets 0.',
      ),
      type: 'nombre',
      unite: 'kg par jour',
      min: 0,
      max: 30000,
      valeur_defaut: 200,
      variable: 'kg_farine_jour',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_prix_farine',
      niveau: 1,
      bloc: 'vente',
      texte: fr(
        "Ici, un kilo de farine de manioc se vend environ {{defaut}} aux familles. C'est ça pour la tienne ?",
      ),
      aide: fr(
        "Tu vends au meka ou au bassin ? Cherche le prix d'un kilo : un bassin de 10 kg à 20 000 FC fait 2 000 FC le kilo.",
      ),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 0.1,
      max: 5,
      valeur_defaut: 0.75,
      variable: 'prix_farine_kg',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_moulin',
      niveau: 1,
      bloc: 'argent_depart',
      texte: fr("Un moulin à manioc coûte environ {{defaut}} à {{ville}}. C'est ton prix ?"),
      aide: fr(
        "Compte le moulin avec son moteur. Tu en as déjà un ? Donne le prix d'un moulin pareil. Tu vas moudre chez quelqu'un d'autre ? Mets 0 : on en parle plus loin.",
      ),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 0,
      max: 100000,
      valeur_defaut: 1500,
      variable: 'moulin',
      condition: null,
      obligatoire: true,
    },
    questions.APPORT,
    {
      id: 'q_cossettes',
      niveau: 2,
      niveau_offre: 1,
      bloc: 'argent_mois',
      texte: fr("Un sac de cossettes de 50 kg coûte environ {{defaut}}. C'est bien ça ?"),
      aide: fr('Donne le prix au marché ou au port où tu achètes, sans le transport.'),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 3,
      max: 100,
      valeur_defaut: 22,
      variable: 'sac_cossettes_50kg',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_type_moulin',
      niveau: 2,
      niveau_offre: 1,
      bloc: 'fonctionnement',
      texte: fr('Avec quel moulin vas-tu moudre le manioc ?'),
      type: 'choix_unique',
      options: [
        { valeur: 'gasoil', libelle: fr('Moulin à gasoil'), pictogramme: 'bidon_carburant' },
        { valeur: 'electrique', libelle: fr('Moulin électrique'), pictogramme: 'eclair' },
        {
          valeur: 'autre_moulin',
          libelle: fr("Moulin d'un autre, payé au kilo"),
          pictogramme: 'moulin_voisin',
        },
      ],
      unite: null,
      valeur_defaut: 'gasoil',
      variable: 'type_moulin',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_mouture_clients',
      niveau: 2,
      bloc: 'vente',
      texte: fr("Combien de kilos vas-tu moudre par jour pour d'autres personnes ?"),
      aide: fr(
        'Les mamans apportent leurs cossettes et paient la mouture au kilo. Tu ne le fais pas ? Mets 0.',
      ),
      type: 'nombre',
      unite: 'kg par jour',
      min: 0,
      max: 20000,
      valeur_defaut: 100,
      variable: 'kg_mouture_clients_jour',
      condition: "type_moulin != 'autre_moulin'",
      obligatoire: true,
    },
    {
      id: 'q_chikwangue',
      niveau: 2,
      niveau_offre: 1,
      bloc: 'vente',
      texte: fr('Vas-tu aussi faire et vendre de la chikwangue ?'),
      type: 'oui_non',
      unite: null,
      valeur_defaut: false,
      variable: 'fait_chikwangue',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_chikwangue_jour',
      niveau: 2,
      niveau_offre: 1,
      bloc: 'vente',
      texte: fr('Combien de chikwangues veux-tu vendre par jour ?'),
      aide: fr('Un petit atelier en vend souvent environ 80 par jour.'),
      type: 'nombre',
      unite: 'chikwangues par jour',
      min: 0,
      max: 20000,
      valeur_defaut: 80,
      variable: 'chikwangue_jour',
      condition: 'fait_chikwangue',
      obligatoire: true,
    },
    {
      id: 'q_prix_chikwangue',
      niveau: 2,
      niveau_offre: 1,
      bloc: 'vente',
      texte: fr(
        "Une chikwangue se vend environ {{defaut}} aux gens du quartier. C'est ça pour la tienne ?",
      ),
      aide: fr('Donne le prix de la taille que tu vends le plus.'),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 0.05,
      max: 5,
      valeur_defaut: 0.3,
      variable: 'prix_chikwangue',
      condition: 'fait_chikwangue',
      obligatoire: true,
    },
    questions.local({ texte: fr("À qui est l'endroit où tu travailles le manioc ?") }),
    questions.loyer({ max: 3000, valeur_defaut: 50 }),
    questions.clients({
      texte: fr('Qui va acheter ta farine ou ta chikwangue ?'),
      options: [
        { valeur: 'voisins', libelle: fr('Familles du quartier'), pictogramme: 'quartier' },
        {
          valeur: 'revendeuses',
          libelle: fr('Revendeuses du marché'),
          pictogramme: 'vendeuse_ambulante',
        },
        { valeur: 'boutiques', libelle: fr('Boutiques et dépôts'), pictogramme: 'boutique' },
        { valeur: 'restaurants', libelle: fr('Malewa et restaurants'), pictogramme: 'restaurant' },
        {
          valeur: 'ecoles_internats',
          libelle: fr('Écoles, internats et hôpitaux'),
          pictogramme: 'ecole',
        },
        { valeur: 'evenements', libelle: fr('Églises, fêtes et deuils'), pictogramme: 'fete' },
      ],
      valeur_defaut: ['voisins', 'revendeuses'],
    }),
    questions.concurrents({
      texte: fr('Combien de moulins ou de vendeurs de farine y a-t-il près de toi ?'),
    }),
    questions.atouts({
      texte: fr("Pourquoi les gens vont-ils acheter chez toi plutôt qu'ailleurs ?"),
      options: [
        { valeur: 'propre', libelle: fr('Farine propre et sans sable'), pictogramme: 'propre' },
        {
          valeur: 'bien_seche',
          libelle: fr('Farine bien sèche et sans odeur'),
          pictogramme: 'soleil',
        },
        { valeur: 'fine', libelle: fr('Farine très fine'), pictogramme: 'farine' },
        { valeur: 'prix', libelle: fr('Moins cher'), pictogramme: 'etiquette_prix' },
        { valeur: 'proche', libelle: fr('Plus près des gens'), pictogramme: 'position' },
        {
          valeur: 'toujours_disponible',
          libelle: fr('Toujours de la farine en stock'),
          pictogramme: 'stock_plein',
        },
        {
          valeur: 'gout_chikwangue',
          libelle: fr('Chikwangue bien faite et bonne'),
          pictogramme: 'coeur',
        },
      ],
    }),
    questions.employes({
      texte: fr('Combien de personnes vas-tu payer pour travailler avec toi ?'),
      aide: fr('Ne te compte pas. Compte le meunier et les aides payés au mois.'),
      valeur_defaut: 1,
    }),
    questions.salaire({ max: 1500, valeur_defaut: 80 }),
    questions.dureeRemboursement(),
    questions.RCCM,
    questions.photoLocal({
      texte: fr('Prends une photo de ton moulin ou de ton lieu de travail.'),
    }),
  ],

  variables_calculees: [
    {
      id: 'possede_moulin',
      libelle: "L'entrepreneur a son propre moulin, ou va l'acheter",
      formule: "type_moulin != 'autre_moulin'",
      unite: 'oui ou non',
    },
    {
      id: 'cout_mouture_par_kg_usd',
      libelle: "Coût de la mouture d'un kilo : gasoil, courant ou prix payé à un autre moulin",
      formule:
        "si(type_moulin == 'electrique', mouture_electrique_par_kg, si(type_moulin == 'autre_moulin', frais_autre_moulin_par_kg, mouture_gasoil_par_kg))",
      unite: 'USD par kg',
    },
    {
      id: 'cout_kg_farine_usd',
      libelle:
        "Coût d'un kilo de farine : cossettes, transport, mouture, sacs et part des revendeuses",
      formule:
        '(sac_cossettes_50kg + transport_par_sac_cossettes) / kg_farine_par_sac + cout_mouture_par_kg_usd + emballage_par_kg + part_revendeuses_par_kg',
      unite: 'USD par kg',
    },
    {
      id: 'marge_kg_farine_usd',
      libelle: 'Ce qui reste sur chaque kilo de farine vendu',
      formule: 'prix_farine_kg - cout_kg_farine_usd',
      unite: 'USD par kg',
    },
    {
      id: 'mouture_clients_effective_jour',
      libelle: "Kilos moulus par jour pour d'autres personnes (0 sans moulin à soi)",
      formule: 'si(possede_moulin, kg_mouture_clients_jour, 0)',
      unite: 'kg par jour',
    },
    {
      id: 'chikwangue_effective_jour',
      libelle: "Chikwangues vendues par jour (0 quand l'atelier n'en fait pas)",
      formule: 'si(fait_chikwangue, chikwangue_jour, 0)',
      unite: 'chikwangues par jour',
    },
    {
      id: 'cout_chikwangue_usd',
      libelle: "Coût d'une chikwangue : manioc, feuilles, bois ou charbon et part des revendeuses",
      formule:
        'manioc_par_chikwangue + feuilles_cuisson_par_chikwangue + part_revendeuses_par_chikwangue',
      unite: 'USD par chikwangue',
    },
    {
      id: 'marge_chikwangue_usd',
      libelle: 'Ce qui reste sur chaque chikwangue vendue',
      formule: 'prix_chikwangue - cout_chikwangue_usd',
      unite: 'USD par chikwangue',
    },
    {
      id: 'kg_moulus_jour',
      libelle:
        "Kilos qui passent au moulin par jour : la farine de l'atelier et le manioc des clients",
      formule: 'si(possede_moulin, kg_farine_jour + mouture_clients_effective_jour, 0)',
      unite: 'kg par jour',
    },
    {
      id: 'sacs_cossettes_jour',
      libelle: 'Sacs de cossettes à acheter par jour',
      formule: 'si(kg_farine_par_sac > 0, kg_farine_jour / kg_farine_par_sac, 0)',
      unite: 'sacs par jour',
    },
    {
      id: 'ventes_jour_usd',
      libelle: "Ventes d'une journée : farine, mouture pour d'autres et chikwangue",
      formule:
        'kg_farine_jour * prix_farine_kg + mouture_clients_effective_jour * prix_mouture_kg + chikwangue_effective_jour * prix_chikwangue',
      unite: 'USD par jour',
    },
    {
      id: 'profil_taille',
      libelle: "Taille de l'atelier, selon les ventes d'une journée",
      formule: "si(ventes_jour_usd <= 250, 'micro', si(ventes_jour_usd <= 1500, 'petite', 'pme'))",
      unite: 'code : micro, petite ou pme',
    },
    {
      id: 'ca_mensuel_usd',
      libelle: 'Ventes du mois',
      formule: 'ventes_jour_usd * jours_activite_par_mois',
      unite: 'USD par mois',
    },
    {
      id: 'couts_variables_mensuels_usd',
      libelle: 'Cossettes, manioc, gasoil et emballages achetés dans le mois',
      formule:
        '(kg_farine_jour * cout_kg_farine_usd + mouture_clients_effective_jour * cout_mouture_par_kg_usd + chikwangue_effective_jour * cout_chikwangue_usd) * jours_activite_par_mois',
      unite: 'USD par mois',
    },
    {
      id: 'gain_production_mensuel_usd',
      libelle: "Ce qui reste dans le mois après l'achat du manioc et du gasoil",
      formule: 'ca_mensuel_usd - couts_variables_mensuels_usd',
      unite: 'USD par mois',
    },
    contrat.MASSE_SALARIALE,
    {
      id: 'charges_fixes_mensuelles_usd',
      libelle: 'Loyer, salaires, entretien du moulin, eau, taxes et autres dépenses fixes du mois',
      formule:
        "si(statut_local == 'loue' ou statut_local == 'cherche', loyer, 0) + masse_salariale_usd + si(possede_moulin, entretien_moulin, 0) + taxes_locales + eau + energie + transport_communication",
      unite: 'USD par mois',
    },
    contrat.BENEFICE_MENSUEL,
    {
      id: 'investissement_total_usd',
      libelle: 'Matériel et travaux pour démarrer',
      formule:
        'si(possede_moulin, moulin, 0) + materiel_sechage_rouissage + petit_materiel + amenagement_local + si(fait_chikwangue, materiel_chikwangue, 0)',
      unite: 'USD',
    },
    {
      id: 'usure_materiel_mensuelle_usd',
      libelle: 'Argent à mettre de côté chaque mois pour remplacer le matériel',
      formule:
        '(si(possede_moulin, moulin / 5, 0) + materiel_sechage_rouissage / 2 + petit_materiel / 2 + amenagement_local / 5 + si(fait_chikwangue, materiel_chikwangue / 3, 0)) / 12',
      unite: 'USD par mois',
    },
    {
      id: 'tresorerie_demarrage_usd',
      libelle:
        'Argent gardé au départ : premiers sacs de cossettes, gasoil et salaires des premières semaines',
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
        id: 'moulin',
        poste: 'Moulin à marteaux avec son moteur (à gasoil, de 8 à 15 chevaux, ou électrique)',
        prix_unitaire_usd: plage(700, 1500, 4000),
        quantite_typique: 1,
        duree_amortissement_ans: 5,
        obligatoire: false,
        occasion_possible: true,
        note: "Souvent construit ou monté sur place, autour d'un moteur importé. Compter aussi l'installation : socle en béton, courroies, tamis. Rien à acheter quand la mouture se paie au moulin d'un autre.",
      },
      {
        id: 'materiel_sechage_rouissage',
        poste: 'Bâches et claies de séchage, fûts ou bacs pour le rouissage',
        prix_unitaire_usd: plage(50, 150, 600),
        quantite_typique: 1,
        duree_amortissement_ans: 2,
        obligatoire: true,
        note: 'Sécher sur une bâche ou une claie, jamais à même le sol : la farine reste propre, sans sable.',
      },
      {
        id: 'petit_materiel',
        poste: 'Petit matériel : balance, bassins, tamis, sacs, mortiers et pilons, mekas',
        prix_unitaire_usd: plage(40, 120, 400),
        quantite_typique: 1,
        duree_amortissement_ans: 2,
        obligatoire: true,
      },
      {
        id: 'amenagement_local',
        poste: 'Travaux : abri du moulin, dalle de séchage, dépôt fermé à clé pour les sacs',
        prix_unitaire_usd: plage(50, 300, 2000),
        quantite_typique: 1,
        duree_amortissement_ans: 5,
        obligatoire: true,
      },
      {
        id: 'materiel_chikwangue',
        poste: 'Matériel pour la chikwangue : grandes marmites, foyers, râpe ou broyeur à main',
        prix_unitaire_usd: plage(50, 150, 800),
        quantite_typique: 1,
        duree_amortissement_ans: 3,
        obligatoire: false,
        note: "Seulement quand l'atelier fait de la chikwangue.",
      },
    ],
    charges_fixes_mensuelles: [
      {
        id: 'loyer',
        poste: 'Loyer du lieu de travail (parcelle, abri du moulin)',
        categorie: 'loyer',
        montant_mensuel_usd: plage(20, 50, 250),
        note: "Quartier populaire de Kinshasa. À cause du bruit, le moulin doit souvent être au bord d'un marché ou d'une route.",
      },
      {
        id: 'salaire_employe',
        poste: "Salaire d'une personne (meunier, aide au séchage ou vendeuse)",
        categorie: 'salaires',
        montant_mensuel_usd: plage(50, 80, 150),
      },
      {
        id: 'entretien_moulin',
        poste: 'Entretien du moulin : marteaux, tamis, courroies, huile et vidange',
        categorie: 'entretien',
        montant_mensuel_usd: plage(10, 25, 80),
        note: "Les marteaux et les tamis s'usent vite : prévoir des pièces de rechange.",
      },
      {
        id: 'taxes_locales',
        poste: 'Taxes et redevances locales (commune, marché, hygiène)',
        categorie: 'taxes',
        montant_mensuel_usd: plage(5, 20, 60),
        note: 'Change beaucoup selon la commune et le marché. À vérifier sur place.',
      },
      {
        id: 'eau',
        poste: 'Eau pour le rouissage et le lavage (REGIDESO, puits ou bidons)',
        categorie: 'autre',
        montant_mensuel_usd: plage(3, 10, 40),
      },
      {
        id: 'energie',
        poste: 'Éclairage et petit courant, sans la mouture',
        categorie: 'energie',
        montant_mensuel_usd: plage(0, 10, 40),
      },
      {
        id: 'transport_communication',
        poste: 'Déplacements au port ou au marché de gros, et crédit de téléphone',
        categorie: 'transport',
        montant_mensuel_usd: plage(5, 20, 80),
      },
    ],
    couts_variables_unitaires: [
      {
        id: 'sac_cossettes_50kg',
        poste: 'Cossettes de manioc séchées',
        unite: 'sac de 50 kg',
        cout_unitaire_usd: plage(12, 22, 40),
        note: 'Elles viennent surtout du Kwilu, du Kwango, du Mai-Ndombe et du Kongo-Central, par camion ou par bateau (ports du fleuve). Elles coûtent plus cher en saison des pluies, quand les routes sont coupées.',
      },
      {
        id: 'transport_par_sac_cossettes',
        poste: "Transport et manutention du sac jusqu'à l'atelier",
        unite: 'sac',
        cout_unitaire_usd: plage(0.5, 1.5, 4),
      },
      {
        id: 'mouture_gasoil_par_kg',
        poste: 'Gasoil et huile pour moudre (moulin à moteur)',
        unite: 'kg moulu',
        cout_unitaire_usd: plage(0.01, 0.02, 0.04),
      },
      {
        id: 'mouture_electrique_par_kg',
        poste: 'Courant pour moudre (moulin électrique)',
        unite: 'kg moulu',
        cout_unitaire_usd: plage(0.005, 0.01, 0.03),
      },
      {
        id: 'frais_autre_moulin_par_kg',
        poste: "Mouture payée au moulin d'un autre",
        unite: 'kg moulu',
        cout_unitaire_usd: plage(0.03, 0.05, 0.08),
      },
      {
        id: 'emballage_par_kg',
        poste: 'Sacs et sachets pour la farine',
        unite: 'kg de farine',
        cout_unitaire_usd: plage(0, 0.01, 0.03),
      },
      {
        id: 'part_revendeuses_par_kg',
        poste: 'Part laissée aux revendeuses (moyenne sur toute la farine)',
        unite: 'kg de farine',
        cout_unitaire_usd: plage(0, 0.03, 0.08),
        note: 'Les revendeuses achètent en gros, moins cher, et revendent au meka. Compter 0 quand tout se vend directement.',
      },
      {
        id: 'manioc_par_chikwangue',
        poste: 'Tubercules de manioc frais pour une chikwangue',
        unite: 'chikwangue',
        cout_unitaire_usd: plage(0.06, 0.12, 0.25),
      },
      {
        id: 'feuilles_cuisson_par_chikwangue',
        poste: "Feuilles d'emballage, ficelle, bois ou charbon pour la cuisson",
        unite: 'chikwangue',
        cout_unitaire_usd: plage(0.02, 0.04, 0.08),
      },
      {
        id: 'part_revendeuses_par_chikwangue',
        poste: 'Part laissée aux revendeuses de chikwangue',
        unite: 'chikwangue',
        cout_unitaire_usd: plage(0, 0.03, 0.08),
      },
    ],
    prix_de_vente: [
      {
        id: 'prix_farine_kg',
        produit: 'Farine de manioc (fufu)',
        unite: 'kg',
        prix_vente_usd: plage(0.4, 0.75, 1.3),
        part_des_ventes: 0.85,
        note: "Se vend souvent au meka, au seau ou au bassin, en francs : chercher le prix d'un kilo pour comparer.",
      },
      {
        id: 'prix_mouture_kg',
        produit: "Mouture pour d'autres personnes, qui apportent leurs cossettes",
        unite: 'kg moulu',
        prix_vente_usd: plage(0.03, 0.05, 0.08),
        part_des_ventes: 0.05,
      },
      {
        id: 'prix_chikwangue',
        produit: 'Chikwangue (kwanga) de taille moyenne',
        unite: 'chikwangue',
        prix_vente_usd: plage(0.15, 0.3, 0.8),
        part_des_ventes: 0.1,
        note: 'Il y a plusieurs tailles : les petites à 500 FC, les grandes à 2 000 FC et plus.',
      },
    ],
    volumes_typiques: [
      {
        id: 'kg_farine_jour',
        libelle: 'Kilos de farine vendus par jour',
        unite: 'kg par jour',
        par_profil: {
          micro: plage(50, 200, 400),
          petite: plage(400, 1000, 2500),
          pme: plage(2500, 6000, 20000),
        },
      },
      {
        id: 'kg_mouture_clients_jour',
        libelle: "Kilos moulus par jour pour d'autres personnes",
        unite: 'kg par jour',
        par_profil: {
          micro: plage(0, 100, 400),
          petite: plage(0, 300, 1000),
          pme: plage(0, 0, 2000),
        },
      },
      {
        id: 'chikwangue_jour',
        libelle: 'Chikwangues vendues par jour',
        unite: 'chikwangues par jour',
        par_profil: {
          micro: plage(20, 80, 200),
          petite: plage(200, 400, 1000),
          pme: plage(1000, 2000, 6000),
        },
      },
      {
        id: 'kg_farine_par_sac',
        libelle: 'Kilos de farine que donne un sac de cossettes de 50 kg',
        unite: 'kg par sac',
        par_profil: { micro: plage(38, 42, 46), petite: plage(38, 43, 46), pme: plage(40, 44, 47) },
        note: 'Il y a des pertes au tri, au tamis et en poussière. Des cossettes mal séchées ou sales donnent moins de farine.',
      },
      {
        id: 'capacite_moulin_jour',
        libelle: "Kilos qu'un moulin peut moudre en un jour",
        unite: 'kg par jour',
        par_profil: {
          micro: plage(500, 1000, 2000),
          petite: plage(1500, 3000, 6000),
          pme: plage(5000, 10000, 30000),
        },
        note: 'Dépend de la force du moteur, du tamis et des heures de travail, souvent de 5 à 8 heures par jour.',
      },
    ],
    jours_activite_par_mois: plage(22, 26, 28),
    saisonnalite: {
      coefficients_mensuels: [0.95, 0.95, 1, 1, 1, 1, 1, 1, 1, 0.95, 1, 1.15],
      commentaire:
        "La farine de manioc se mange toute l'année : les ventes changent peu, et montent en décembre, avec les fêtes. Ce qui change vraiment, c'est l'achat : en saison des pluies, les routes du Kwilu et du Kwango sont difficiles, et les cossettes sont plus chères et sèchent mal.",
    },
    delai_demarrage_mois: plage(0.5, 1, 2),
    tresorerie_demarrage_mois: plage(0.25, 0.5, 1),
    notes: [
      contrat.NOTE_VALEURS_TYPIQUES,
      contrat.NOTE_VOLUMES_TYPIQUES,
      "L'argent vient de trois côtés : la farine vendue, la mouture payée par d'autres personnes et la chikwangue. Par défaut, le profil micro vend de la farine et de la mouture, sans chikwangue.",
      "L'argent gardé au départ couvre deux semaines d'achats, car les cossettes se rachètent chaque semaine.",
    ],
  },

  regles_coherence: [
    {
      id: 'r_capacite_moulin',
      description: "Il y a plus de kilos à moudre par jour qu'un moulin ne peut en faire.",
      alerte_si: 'possede_moulin et kg_moulus_jour > capacite_moulin_jour',
      niveau: 'a_verifier',
      message: fr(
        'Tu veux moudre {{kg_moulus_jour|nombre}} kg par jour. Un moulin comme le tien en fait environ {{capacite_moulin_jour|nombre}}. On vérifie ensemble ?',
      ),
      questions_concernees: ['q_kg_farine_jour', 'q_mouture_clients'],
    },
    {
      id: 'r_farine_a_perte',
      description: "Le kilo de farine se vend au prix qu'il coûte, ou moins cher.",
      alerte_si: 'kg_farine_jour > 0 et prix_farine_kg <= cout_kg_farine_usd',
      niveau: 'a_verifier',
      message: fr(
        'Un kilo de farine te coûte environ {{cout_kg_farine_usd|usd_cdf}}, et tu le vends {{prix_farine_kg|usd_cdf}}. Il ne te reste rien. On regarde ton prix ou celui des cossettes ?',
      ),
      questions_concernees: ['q_prix_farine', 'q_cossettes'],
    },
    {
      id: 'r_marge_farine_faible',
      description: 'Il reste moins de 10 % du prix sur chaque kilo de farine.',
      alerte_si:
        'kg_farine_jour > 0 et prix_farine_kg > cout_kg_farine_usd et marge_kg_farine_usd < 0.1 * prix_farine_kg',
      niveau: 'conseil',
      message: fr(
        "Sur chaque kilo de farine, il te reste seulement {{marge_kg_farine_usd|usd_cdf}}. C'est peu pour payer un loyer et un meunier. Peux-tu acheter les cossettes moins cher, en gros ?",
      ),
      questions_concernees: ['q_prix_farine', 'q_cossettes'],
    },
    {
      id: 'r_prix_farine_inhabituel',
      description: 'Le prix du kilo de farine est loin des prix observés.',
      alerte_si: 'kg_farine_jour > 0 et (prix_farine_kg < 0.35 ou prix_farine_kg > 1.5)',
      niveau: 'a_verifier',
      message: fr(
        "Tu as dit {{prix_farine_kg|usd_cdf}} pour un kilo de farine. C'est très différent des prix habituels. Est-ce bien le prix d'un seul kilo ?",
      ),
      questions_concernees: ['q_prix_farine'],
    },
    {
      id: 'r_prix_cossettes_inhabituel',
      description: 'Le prix du sac de cossettes est loin des prix observés.',
      alerte_si: 'sac_cossettes_50kg < 10 ou sac_cossettes_50kg > 45',
      niveau: 'a_verifier',
      message: fr(
        "Un sac de cossettes à {{sac_cossettes_50kg|usd_cdf}}, c'est loin du prix habituel. Est-ce bien un sac d'environ 50 kg ?",
      ),
      questions_concernees: ['q_cossettes'],
    },
    {
      id: 'r_chikwangue_a_perte',
      description: "La chikwangue se vend au prix qu'elle coûte, ou moins cher.",
      alerte_si: 'fait_chikwangue et prix_chikwangue <= cout_chikwangue_usd',
      niveau: 'a_verifier',
      message: fr(
        'Faire une chikwangue te coûte environ {{cout_chikwangue_usd|usd_cdf}}, et tu la vends {{prix_chikwangue|usd_cdf}}. Il ne te reste rien. On regarde encore ton prix ?',
      ),
      questions_concernees: ['q_prix_chikwangue'],
    },
    {
      id: 'r_bras_chikwangue',
      description:
        'Beaucoup de chikwangues pour peu de monde : rouir, piler, emballer et cuire prend du temps, et une personne en fait environ 100 par jour.',
      alerte_si: 'fait_chikwangue et chikwangue_jour > (nb_employes + 1) * 100',
      niveau: 'conseil',
      message: fr(
        "{{chikwangue_jour|nombre}} chikwangues par jour, c'est beaucoup de travail. Personnes payées pour t'aider : {{nb_employes|nombre}}. Auras-tu assez de bras ?",
      ),
      questions_concernees: ['q_chikwangue_jour', 'q_employes'],
    },
    {
      id: 'r_moulin_electrique',
      description: "Le moulin est électrique : il peut s'arrêter pendant les coupures de courant.",
      alerte_si: "type_moulin == 'electrique'",
      niveau: 'conseil',
      message: fr(
        "Ton moulin marche au courant. Pendant une coupure, les clients vont ailleurs. As-tu une solution, comme un groupe électrogène ou le moulin d'un voisin ?",
      ),
      questions_concernees: ['q_type_moulin'],
    },
    {
      ...contrat.PERTE_MENSUELLE,
      message: fr(
        "Avec ces chiffres, le mois se termine à environ {{benefice_mensuel_usd|usd_cdf}} : tu perds de l'argent. Souvent, cela vient du prix de la farine ou de celui des cossettes. On regarde encore ?",
      ),
      questions_concernees: ['q_prix_farine', 'q_kg_farine_jour', 'q_cossettes', 'q_employes'],
    },
    {
      id: 'r_salaires_lourds',
      description: 'Les salaires prennent plus de la moitié de ce qui reste après les achats.',
      alerte_si:
        'masse_salariale_usd > 0 et masse_salariale_usd > 0.5 * gain_production_mensuel_usd',
      niveau: 'a_verifier',
      message: fr(
        "Les salaires dépassent la moitié de ce que l'atelier gagne, une fois le manioc payé. Peux-tu commencer avec moins de monde ?",
      ),
      questions_concernees: ['q_employes', 'q_salaire'],
    },
    contrat.APPORT_FAIBLE,
    contrat.REMBOURSEMENT_LOURD,
  ],

  risques_types: [
    {
      id: 'risque_prix_cossettes',
      risque:
        'Les cossettes deviennent chères ou rares : route coupée par les pluies, bateaux en retard, mauvaise récolte.',
      probabilite: 'forte',
      impact: 'fort',
      parade:
        'Stocker des cossettes bien sèches pendant la saison sèche. Garder deux ou trois fournisseurs : au port, au marché de gros, chez des cultivateurs. Garder la même taille de meka : tricher sur la quantité fait partir les clients.',
    },
    {
      id: 'risque_qualite_sante',
      risque:
        'La farine ou la chikwangue est mauvaise : manioc mal roui (amer et toxique), cossettes moisies, sable dans la farine. Les clients ne reviennent plus.',
      probabilite: 'moyenne',
      impact: 'fort',
      parade:
        "Laisser rouir assez longtemps, de 3 à 4 jours. Sécher sur une bâche ou une claie. Refuser les cossettes moisies ou qui sentent mauvais. Tamiser la farine et garder l'atelier propre.",
    },
    {
      id: 'risque_panne_moulin',
      risque: 'Le moulin ou son moteur tombe en panne : marteaux, tamis, courroie.',
      probabilite: 'moyenne',
      impact: 'fort',
      parade:
        "Entretenir le moulin régulièrement. Avoir des pièces d'avance : marteaux, tamis, courroie. Connaître un bon mécanicien. Mettre de côté chaque mois l'argent de l'usure du matériel.",
    },
    {
      id: 'risque_gasoil_coupures',
      risque:
        'Le gasoil devient cher ou manque, ou une coupure de courant arrête le moulin électrique.',
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        'Adapter le prix de la mouture quand le gasoil monte. Garder une petite réserve de gasoil. Prévoir une solution de secours pour un moulin électrique.',
    },
    {
      id: 'risque_pluies_sechage',
      risque:
        "La pluie empêche de sécher les cossettes et le manioc roui : le travail s'arrête ou le manioc moisit.",
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        'Sécher sous un abri couvert, sur des claies faciles à rentrer. Pendant la saison des pluies, acheter des cossettes déjà bien sèches.',
    },
    {
      id: 'risque_chikwangue_perissable',
      risque: "La chikwangue se garde seulement quelques jours : ce qui n'est pas vendu se perd.",
      probabilite: 'moyenne',
      impact: 'moyen',
      parade:
        'Produire selon les commandes des revendeuses. Commencer par de petites quantités. Vendre moins cher le lendemain ce qui reste.',
    },
    {
      id: 'risque_credit_revendeuses',
      risque: 'Des revendeuses prennent la farine à crédit et ne paient pas.',
      probabilite: 'moyenne',
      impact: 'moyen',
      parade:
        'Faire crédit un ou deux jours au plus. Tout noter dans un cahier. Travailler avec des revendeuses connues.',
    },
    {
      id: 'risque_tracasseries',
      risque:
        'Les taxes et les contrôles se multiplient : commune, marché, hygiène, plaintes contre le bruit du moulin.',
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        "Tenir les papiers à jour (RCCM, attestation d'hygiène) et garder les reçus de paiement. S'installer là où le bruit ne gêne pas. Rejoindre une association de meuniers ou de transformatrices de manioc.",
    },
  ],

  sections_zr: {
    resume: {
      titre: 'Résumé du projet',
      niveaux: [1, 2, 3, 4],
      gabarit: phrases(
        '{{nom_projet}} est un atelier de transformation du manioc, à {{ville}}.',
        contrat.SITUATION,
        contrat.EXPERIENCE,
        'La vente prévue est de {{kg_farine_jour|nombre}} kg de farine de manioc par jour, à {{prix_farine_kg|usd_cdf}} le kilo.',
        'Avec la mouture et la chikwangue éventuelles, les ventes sont estimées à {{ca_mensuel_usd|usd_cdf}} par mois ; une fois les dépenses payées, il en reste environ {{benefice_mensuel_usd|usd_cdf}}.',
        'Le projet a besoin de {{besoin_total_usd|usd_cdf}} en tout.',
        contrat.APPORT_ET_RESTE,
      ),
      consignes_ia: phrases(
        'Écris 5 à 7 phrases au plus, positives et concrètes.',
        "Commence par ce que fait l'atelier et où il se trouve.",
        'Si la farine à vendre est de 0 kg, présente le projet comme une production de chikwangue.',
        'Si le récit contient une phrase forte, reprends-la.',
        "N'écris aucun chiffre qui n'est pas dans le texte.",
      ),
    },
    projet: {
      titre: 'Le projet et la personne qui le porte',
      niveaux: [1, 2, 3, 4],
      gabarit: contrat.GABARIT_PROJET,
      consignes_ia: contrat.consignesProjet(
        "le quartier, le marché, l'endroit d'où vient le manioc, la raison du projet",
      ),
    },
    marche: {
      titre: 'Les clients',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'La farine de manioc (fufu) et la chikwangue se mangent tous les jours à {{ville}}.',
        'Clients visés : « {{types_clients|liste}} ».',
        "L'atelier prévoit de vendre {{kg_farine_jour|nombre}} kg de farine par jour et de moudre {{mouture_clients_effective_jour|nombre}} kg de manioc pour d'autres personnes.",
        'Le nombre de chikwangues à vendre est de {{chikwangue_effective_jour|nombre}} par jour.',
        "L'atelier travaille environ {{jours_activite_par_mois|nombre}} jours par mois.",
      ),
      consignes_ia: phrases(
        'Écris 4 à 6 phrases.',
        "Explique d'abord, simplement, pourquoi ces clients achèteront souvent : c'est la nourriture de tous les jours.",
        'Si les revendeuses sont citées, dis leur rôle.',
        'Ne parle pas de ce qui est à 0 par jour dans le texte.',
        "Ne cite aucune statistique nationale qui n'est pas dans le texte.",
      ),
    },
    concurrence: {
      titre: 'La concurrence',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'Moulins ou vendeurs de farine dans les environs : « {{nb_concurrents|libelle}} ».',
        contrat.ATOUTS,
      ),
      consignes_ia: phrases(
        'Écris 3 à 5 phrases.',
        "Présente d'abord les concurrents, honnêtement et sans les rabaisser.",
        'Insiste sur la qualité quand elle est dans les atouts : une farine propre, bien sèche et sans odeur fait revenir les clients.',
        "S'il n'y a aucun concurrent, dis que c'est une chance, à confirmer sur place.",
        "N'invente ni nom ni prix de concurrent.",
      ),
    },
    commercial: {
      titre: 'La vente des produits du manioc',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        "Selon ce que l'atelier vend, le prix est de {{prix_farine_kg|usd_cdf}} pour un kilo de farine, de {{prix_mouture_kg|usd_cdf}} pour un kilo à moudre et de {{prix_chikwangue|usd_cdf}} pour une chikwangue.",
        contrat.ACHETEURS,
      ),
      consignes_ia: phrases(
        'Écris 4 à 6 phrases.',
        'Décris concrètement la vente : au kilo, au meka ou au sac, livraison aux revendeuses, dépôt au marché, selon le texte et le récit.',
        "Le texte donne tous les prix du métier : parle seulement de ce que le récit ou les réponses entre « » citent (farine, mouture pour d'autres personnes, chikwangue).",
        "S'ils n'en citent rien, garde la phrase des prix telle qu'elle est.",
        "Reste prudent là où l'information manque.",
        "N'invente ni lieu ni client.",
      ),
    },
    operations: {
      titre: "La production et l'organisation",
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'Mouture : « {{type_moulin|libelle}} ».',
        'La quantité à moudre sur place est de {{kg_moulus_jour|nombre}} kg par jour ; un moulin de ce genre peut en faire environ {{capacite_moulin_jour|nombre}}.',
        'Le nombre de sacs de cossettes à acheter est en moyenne de {{sacs_cossettes_jour|nombre}} par jour.',
        'Un sac de 50 kg coûte {{sac_cossettes_50kg|usd_cdf}} et donne environ {{kg_farine_par_sac|nombre}} kg de farine.',
        'Un kilo de farine revient à environ {{cout_kg_farine_usd|usd_cdf}}, sans compter les dépenses fixes.',
        'Local : « {{statut_local|libelle}} ».',
      ),
      consignes_ia: phrases(
        'Écris 5 à 7 phrases.',
        "Décris le travail dans l'ordre : achat des cossettes, séchage sur une bâche ou une claie, mouture, tamisage, mise en sacs, vente.",
        'Si le récit parle de chikwangue ou de manioc frais, ajoute le rouissage.',
        'Insiste sur la propreté et sur le séchage.',
        'Dis ce qui est prévu pour une panne du moulin ou une coupure de courant, si le texte ou le récit le dit.',
        "N'invente ni machine ni fournisseur.",
      ),
    },
    equipe: {
      titre: "L'équipe",
      niveaux: [2, 3, 4],
      gabarit: contrat.GABARIT_EQUIPE,
      consignes_ia: phrases(
        'Écris 3 à 5 phrases.',
        "Présente d'abord les rôles probables : meunier, aide au rouissage et au séchage, vendeuse.",
        'Si le récit en parle, mets en valeur le travail donné aux femmes et aux jeunes du quartier.',
        "N'invente aucun nom.",
      ),
    },
    finances: {
      titre: 'Les chiffres',
      niveaux: [1, 2, 3, 4],
      estimations: ['charges_fixes_mensuelles_usd', 'usure_materiel_mensuelle_usd'],
      gabarit: phrases(
        'Les ventes sont estimées à {{ca_mensuel_usd|usd_cdf}} par mois.',
        'Le manioc, la mouture et les emballages coûtent {{couts_variables_mensuels_usd|usd_cdf}} par mois.',
        'Les dépenses fixes (eau, taxes, transport, loyer, salaires et entretien éventuels) sont de {{charges_fixes_mensuelles_usd|usd_cdf}} par mois.',
        contrat.RESTE_ET_USURE,
      ),
      consignes_ia: contrat.consignesFinances(
        'Dis que les cossettes coûtent souvent plus cher en saison des pluies.',
      ),
    },
    risques: {
      titre: 'Les risques et comment y faire face',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'Les principaux risques de la transformation du manioc sont les cossettes chères ou rares, une farine de mauvaise qualité, la panne du moulin et la pluie qui empêche le séchage.',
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
        'Le moulin éventuel, le matériel de séchage et les travaux coûtent {{investissement_total_usd|usd_cdf}}.',
        'Le manioc, la mouture et les autres frais des premières semaines demandent {{tresorerie_demarrage_usd|usd_cdf}}.',
      ),
      consignes_ia: contrat.consignesBesoin(
        "Cite le matériel acheté et son prix quand le texte ou le récit les donne ; n'invente aucun prix.",
      ),
    },
  },

  pieces_justificatives: [
    contrat.PIECE_IDENTITE,
    {
      id: 'photo_atelier',
      document:
        "Photos du moulin, de l'aire de séchage et du lieu de travail, ou de l'endroit prévu",
      type: 'photo',
      niveau_requis: 1,
      obligatoire: false,
    },
    {
      id: 'photo_produits',
      document: 'Photos de farine et de chikwangue déjà faites',
      type: 'photo',
      niveau_requis: 2,
      obligatoire: false,
      note: "Seulement si l'atelier tourne déjà.",
    },
    {
      id: 'proforma_materiel',
      document: 'Factures pro forma du moulin, du moteur et du matériel de séchage',
      type: 'document',
      niveau_requis: 2,
      obligatoire: true,
      ou_l_obtenir:
        'Les vendeurs ou les fabricants de moulins (devis signé, avec la force du moteur et les kilos moulus par heure)',
    },
    {
      ...contrat.CONTRAT_BAIL,
      document: 'Contrat de bail ou lettre de prêt du lieu de travail',
      note: 'Si le lieu est loué ou prêté.',
    },
    {
      ...contrat.CAHIER_VENTES,
      document:
        'Cahier des ventes et des achats de cossettes, ou relevé mobile money des 3 derniers mois',
    },
    contrat.RCCM,
    contrat.ID_NAT,
    contrat.NIF,
    {
      id: 'attestation_hygiene',
      document: "Attestation d'hygiène ou autorisation de transformer des aliments",
      type: 'document',
      niveau_requis: 3,
      obligatoire: false,
      ou_l_obtenir: "Le service d'hygiène de la commune",
      note: "L'obligation et le nom exact du papier sont à confirmer dans chaque commune.",
    },
    {
      id: 'controle_qualite_emballe',
      document:
        "Certificat de contrôle ou d'analyse de la farine (quand elle se vend emballée, sous une marque)",
      type: 'document',
      niveau_requis: 3,
      obligatoire: false,
      ou_l_obtenir: "L'Office congolais de contrôle (OCC) ou un laboratoire agréé",
      note: "Surtout pour une grande unité ou pour vendre aux magasins. L'obligation est à confirmer.",
    },
  ],

  sources_et_validation: {
    statut: 'estimation_a_valider_terrain',
    ville_reference: 'Kinshasa',
    autres_villes_pertinentes: [
      {
        ville: 'Kananga',
        remarque:
          'On y mange et on y cultive beaucoup de manioc : les cossettes sont moins chères, et la farine se vend moins cher aussi.',
      },
      {
        ville: 'Lubumbashi',
        remarque:
          "L'aliment de base est plutôt le maïs, souvent mélangé au manioc : il se vend moins de farine de manioc, et les prix sont à vérifier.",
      },
      {
        ville: 'Bukavu',
        remarque:
          "Le manioc est cultivé sur place ou vient d'ailleurs, et la farine est souvent mélangée au maïs ou au sorgho.",
      },
    ],
    date_estimation: '2026-10-15',
    points_a_valider: [
      'Prix du sac de cossettes, avec son poids réel, aux ports et aux marchés de gros de Kinshasa, en saison sèche et en saison des pluies',
      'Prix du kilo de farine sur les marchés de quartier, et poids réel du meka et du bassin',
      "Prix d'un moulin à marteaux avec un moteur à gasoil de 8 à 15 chevaux, et kilos qu'il moud réellement",
      "Prix de la mouture au kilo, et kilos moulus par jour pour d'autres personnes",
      'Kilos de farine que donne un sac de cossettes de 50 kg',
      "Coût et prix de la chikwangue selon sa taille, et nombre qu'une personne en fait par jour",
      "Gasoil qu'un moulin consomme par kilo",
    ],
    sources: [contrat.ESTIMATION_REDACTION],
    validation: { valide_par: null, date: null, commentaire: null },
  },
};
