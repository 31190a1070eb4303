/*
 * Describes one trade wholly as data: the engine reads it, and the formulas and conditions are
 * strings that it evaluates. Answers from the interview fill variables; the financial assumptions
 * supply prices, charges and volumes under the ids that formulas use; the calculated variables
 * build on both and on one another; the warning rules and the plan's templates read the results.
 * Spelling alone ties these parts together, so a renamed id has to be followed into formulas,
 * conditions and templates. The shared parts keep their namespaces because questions and contrat
 * each export an RCCM: one is a question, the other a document.
 */
import * as contrat from './commun/contrat';
import * as questions from './commun/questions';
import { fr, phrases, plage, type Modele } from './schema';

/**
 * Clients' money is never a sale: 40 clients × 25 pass 1000 a day, and 1000 × 0.005 = 5 is
 * counted. Airtime counts in full on both sides, 20 sold and 19.2 bought. The mobile money float
 * enters the total need but neither the investment nor the wear. Formulas test fait_mobile_money
 * and energie_choisie themselves, so an answer to a hidden question has no effect. The divisors in
 * the wear formula repeat duree_amortissement_ans and must change with it. The wages rule needs
 * masse_salariale_usd > 0: with a negative margin, 0 would exceed half of it.
 */
export const cyberMobileMoney: Modele = {
  $schema: './schema.json',
  version_schema: '1.1',
  version_modele: '0.1.2',
  id: 'cyber_mobile_money',
  nom: fr('Cyber, services numériques et mobile money'),
  secteur: 'numerique',
  description_simple: fr(
    "Tu fais des photocopies, des impressions et de la saisie pour les gens du quartier. Tu sers aussi les clients de M-Pesa, d'Airtel Money et d'Orange Money : dépôts, retraits, transferts et unités.",
  ),
  pictogramme: 'photocopieuse',
  mots_cles: [
    'cyber',
    'cybercafé',
    'photocopie',
    'impression',
    'saisie',
    'secrétariat',
    'mobile money',
    'M-Pesa',
    'Airtel Money',
    'Orange Money',
    'cabine',
    "transfert d'argent",
    'unités',
    'crédit téléphone',
  ],

  profils_taille: [
    {
      code: 'micro',
      libelle: 'Petit cyber avec une cabine de mobile money',
      effectif: plage(1, 2, 3),
      investissement_usd: plage(500, 2500, 5000),
      description:
        "Une photocopieuse qui imprime et scanne, un ordinateur et quelques téléphones pour le mobile money. La cabine ou la petite pièce se trouve près d'une école, d'un marché ou de bureaux.",
    },
    {
      code: 'petite',
      libelle: 'Cyber de quartier bien équipé',
      effectif: plage(3, 5, 8),
      investissement_usd: plage(5000, 12000, 30000),
      description:
        "Deux ou trois photocopieuses, plusieurs ordinateurs, l'impression en couleur et internet. Des panneaux solaires ou un groupe électrogène, et plusieurs guichets de mobile money.",
    },
    {
      code: 'pme',
      libelle: 'Centre de services et super-agent',
      effectif: plage(8, 15, 30),
      investissement_usd: plage(30000, 60000, 200000),
      description:
        "Une imprimerie numérique et plusieurs points de vente. Le centre fournit aussi des espèces et de l'argent électronique aux petits agents.",
    },
  ],

  devise: {
    ...contrat.DOLLARS_ET_FRANCS,
    arrondi_cdf: 50,
    note: "Les copies et les impressions se paient en francs congolais : on demande « une copie à 100 francs ». Le mobile money marche en francs et en dollars, et l'agent garde des espèces et de l'argent électronique dans les deux monnaies. Pour les petits prix, la saisie en francs est plus simple.",
  },

  entretien: [
    questions.nomProjet({
      texte: fr("Comment s'appelle ton cyber ou ta cabine ?"),
      aide: fr('Pas encore de nom ? Dis celui que tu aimerais lui donner.'),
    }),
    {
      ...questions.HISTOIRE,
      aide: fr(
        'Dis quels services tu veux offrir, où, pour qui et pourquoi. Deux minutes suffisent.',
      ),
    },
    questions.experience({
      texte: fr('Depuis combien de temps travailles-tu dans un cyber ou dans le mobile money ?'),
    }),
    questions.stade({
      texte: fr('Où en est ton activité ?'),
      a_creer: fr('Je vais la créer'),
      existe: fr('Elle tourne déjà'),
      agrandir: fr("Elle tourne et je veux l'agrandir"),
    }),
    {
      id: 'q_pages_jour',
      niveau: 1,
      bloc: 'vente',
      texte: fr('Combien de pages veux-tu copier ou imprimer par jour ?'),
      aide: fr(
        "Près d'une école ou de bureaux, un petit cyber en fait souvent environ 300. Tu fais seulement du mobile money ? Mets 0.",
      ),
      type: 'nombre',
      unite: 'pages par jour',
      min: 0,
      max: 50000,
      valeur_defaut: 300,
      variable: 'pages_jour',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_prix_page',
      niveau: 1,
      bloc: 'vente',
      texte: fr("Ici, une page coûte environ {{defaut}}. C'est ton prix ?"),
      aide: fr("Donne un prix moyen entre la copie et l'impression en noir."),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 0.01,
      max: 2,
      valeur_defaut: 0.06,
      variable: 'prix_page',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_photocopieuse',
      niveau: 1,
      bloc: 'argent_depart',
      texte: fr(
        "Une photocopieuse qui imprime et scanne coûte environ {{defaut}} à {{ville}}. C'est ton prix ?",
      ),
      aide: fr(
        "Souvent, elle est d'occasion et remise en état. Tu en as déjà une ? Donne le prix d'une machine pareille. Tu travailles sans photocopieuse ? Mets 0.",
      ),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 0,
      max: 50000,
      valeur_defaut: 900,
      variable: 'photocopieuse',
      condition: null,
      obligatoire: true,
    },
    questions.APPORT,
    {
      id: 'q_ventes_services_jour',
      niveau: 2,
      bloc: 'vente',
      texte: fr("Saisie, scan, plastification, photos : combien d'argent par jour en tout ?"),
      aide: fr(
        "Ne compte pas les copies, le mobile money ni les unités. Dans un petit cyber, c'est souvent environ 10 dollars par jour.",
      ),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 0,
      max: 5000,
      valeur_defaut: 10,
      variable: 'ventes_services_jour',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_mobile_money',
      niveau: 2,
      bloc: 'vente',
      texte: fr('Vas-tu aussi faire du mobile money (M-Pesa, Airtel Money, Orange Money) ?'),
      type: 'oui_non',
      unite: null,
      valeur_defaut: true,
      variable: 'fait_mobile_money',
      condition: null,
      obligatoire: true,
    },
    {
      id: 'q_clients_mm_jour',
      niveau: 2,
      bloc: 'vente',
      texte: fr(
        "Combien de clients viendront chaque jour déposer, retirer ou envoyer de l'argent ?",
      ),
      aide: fr('Une petite cabine bien placée en sert souvent environ 40.'),
      type: 'nombre',
      unite: 'clients par jour',
      min: 0,
      max: 10000,
      valeur_defaut: 40,
      variable: 'clients_mm_jour',
      condition: 'fait_mobile_money',
      obligatoire: true,
    },
    {
      id: 'q_montant_moyen_mm',
      niveau: 2,
      bloc: 'vente',
      texte: fr("Un dépôt ou un retrait est souvent d'environ {{defaut}}. C'est ça chez toi ?"),
      aide: fr("Pense à un client ordinaire. Plus il passe d'argent, plus tu gagnes."),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 1,
      max: 2000,
      valeur_defaut: 25,
      variable: 'montant_moyen_mm',
      condition: 'fait_mobile_money',
      obligatoire: true,
    },
    {
      id: 'q_argent_service',
      niveau: 2,
      bloc: 'argent_depart',
      texte: fr("Il faut souvent garder {{defaut}} pour servir les clients. C'est ça chez toi ?"),
      aide: fr(
        "Compte ensemble les billets, pour les retraits, et l'argent sur les téléphones, pour les dépôts. Cet argent reste à toi : il tourne.",
      ),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 0,
      max: 200000,
      valeur_defaut: 500,
      variable: 'argent_service',
      condition: 'fait_mobile_money',
      obligatoire: true,
    },
    {
      id: 'q_energie',
      niveau: 2,
      bloc: 'fonctionnement',
      texte: fr('Comment vas-tu travailler pendant les coupures de courant ?'),
      type: 'choix_unique',
      options: [
        {
          valeur: 'snel',
          libelle: fr("J'attends le retour du courant"),
          pictogramme: 'eclair_coupe',
        },
        {
          valeur: 'groupe',
          libelle: fr('Avec un groupe électrogène'),
          pictogramme: 'groupe_electrogene',
        },
        {
          valeur: 'solaire',
          libelle: fr('Avec des panneaux solaires'),
          pictogramme: 'panneau_solaire',
        },
      ],
      unite: null,
      valeur_defaut: 'groupe',
      variable: 'energie_choisie',
      condition: null,
      obligatoire: true,
    },
    questions.local({ texte: fr("À qui est le local ou l'emplacement de ta cabine ?") }),
    questions.loyer({ max: 3000, valeur_defaut: 60 }),
    questions.clients({
      texte: fr('Qui seront tes clients ?'),
      options: [
        { valeur: 'eleves_etudiants', libelle: fr('Élèves et étudiants'), pictogramme: 'ecole' },
        { valeur: 'bureaux', libelle: fr('Fonctionnaires et bureaux'), pictogramme: 'bureau' },
        { valeur: 'commercants', libelle: fr('Commerçants du marché'), pictogramme: 'marche' },
        { valeur: 'voisins', libelle: fr('Gens du quartier'), pictogramme: 'quartier' },
        { valeur: 'eglises_ong', libelle: fr('Églises, écoles et ONG'), pictogramme: 'eglise' },
        { valeur: 'voyageurs', libelle: fr('Voyageurs et passants'), pictogramme: 'passants' },
      ],
      valeur_defaut: ['eleves_etudiants', 'voisins'],
    }),
    questions.concurrents({
      texte: fr('Combien de cybers ou de cabines de mobile money y a-t-il près de toi ?'),
    }),
    questions.atouts({
      texte: fr("Pourquoi les gens vont-ils venir chez toi plutôt qu'ailleurs ?"),
      options: [
        { valeur: 'proche', libelle: fr('Bien placé et proche'), pictogramme: 'position' },
        {
          valeur: 'toujours_courant',
          libelle: fr('Services même sans courant'),
          pictogramme: 'eclair',
        },
        {
          valeur: 'toujours_argent',
          libelle: fr("Toujours de l'argent pour les retraits"),
          pictogramme: 'billets',
        },
        { valeur: 'rapide', libelle: fr('Service rapide'), pictogramme: 'horloge' },
        {
          valeur: 'travail_propre',
          libelle: fr('Saisie propre et sans fautes'),
          pictogramme: 'page',
        },
        { valeur: 'prix', libelle: fr('Moins cher'), pictogramme: 'etiquette_prix' },
        { valeur: 'ouvert_tard', libelle: fr('Ouvert tôt et tard'), pictogramme: 'soleil_levant' },
      ],
    }),
    questions.employes({
      texte: fr('Combien de personnes vas-tu payer pour travailler avec toi ?'),
      aide: fr(
        'Ne te compte pas. Compte la personne au guichet ou à la saisie, si elle est payée au mois.',
      ),
      valeur_defaut: 1,
    }),
    questions.salaire({ max: 1500, valeur_defaut: 80 }),
    {
      id: 'q_unites',
      niveau: 3,
      bloc: 'vente',
      texte: fr("Pour combien d'argent vas-tu vendre des unités par jour ?"),
      aide: fr(
        "Les unités, c'est le crédit de téléphone. Le gain est petit : environ 4 dollars sur 100 dollars vendus. Tu n'en vends pas ? Mets 0.",
      ),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 0,
      max: 10000,
      valeur_defaut: 20,
      variable: 'ventes_unites_jour',
      condition: null,
      obligatoire: true,
    },
    questions.dureeRemboursement(),
    {
      ...questions.RCCM,
      aide: fr(
        "Le RCCM est le papier d'enregistrement que donne le guichet unique. Les opérateurs le demandent souvent à leurs agents. Tu ne l'as pas encore ? Ce n'est pas grave.",
      ),
    },
  ],

  variables_calculees: [
    {
      id: 'marge_page_usd',
      libelle:
        "Ce qui reste sur chaque page, une fois payés le papier, l'encre et l'usure de la machine",
      formule: 'prix_page - cout_page',
      unite: 'USD par page',
    },
    {
      id: 'volume_mm_jour_usd',
      libelle:
        'Argent des clients qui passe chaque jour par le mobile money : dépôts, retraits et transferts',
      formule: 'si(fait_mobile_money, clients_mm_jour * montant_moyen_mm, 0)',
      unite: 'USD par jour',
    },
    {
      id: 'commissions_mm_jour_usd',
      libelle:
        "Gain du mobile money en un jour : la petite part que l'opérateur paie sur l'argent qui passe",
      formule: 'volume_mm_jour_usd * taux_commission_mm',
      unite: 'USD par jour',
    },
    {
      id: 'ventes_jour_usd',
      libelle: "Ventes d'une journée : pages, autres services, gain du mobile money et unités",
      formule:
        'pages_jour * prix_page + ventes_services_jour + commissions_mm_jour_usd + ventes_unites_jour',
      unite: 'USD par jour',
    },
    {
      id: 'profil_taille',
      libelle: "Taille du projet, selon les ventes d'une journée",
      formule: "si(ventes_jour_usd <= 100, 'micro', si(ventes_jour_usd <= 500, 'petite', 'pme'))",
      unite: 'code : micro, petite ou pme',
    },
    {
      id: 'ca_mensuel_usd',
      libelle: "Ventes du mois, sans l'argent des clients du mobile money : seul le gain compte",
      formule: 'ventes_jour_usd * jours_activite_par_mois',
      unite: 'USD par mois',
    },
    {
      id: 'couts_variables_mensuels_usd',
      libelle: 'Papier, encre, fournitures et unités achetés pour le mois',
      formule:
        '(pages_jour * cout_page + ventes_services_jour * fournitures_par_dollar_services + ventes_unites_jour * achat_unites_par_dollar) * jours_activite_par_mois',
      unite: 'USD par mois',
    },
    {
      id: 'gain_services_mensuel_usd',
      libelle: "Ce qui reste des ventes du mois après le papier, l'encre et les unités achetées",
      formule: 'ca_mensuel_usd - couts_variables_mensuels_usd',
      unite: 'USD par mois',
    },
    {
      id: 'commissions_mm_mensuelles_usd',
      libelle: 'Gain du mobile money en un mois',
      formule: 'commissions_mm_jour_usd * jours_activite_par_mois',
      unite: 'USD par mois',
    },
    contrat.MASSE_SALARIALE,
    {
      id: 'charges_fixes_mensuelles_usd',
      libelle:
        'Loyer, salaires, courant, carburant, internet, entretien, taxes et autres dépenses fixes du mois',
      formule:
        "si(statut_local == 'loue' ou statut_local == 'cherche', loyer, 0) + masse_salariale_usd + energie_snel + si(energie_choisie == 'groupe', carburant_groupe, 0) + si(energie_choisie == 'solaire', entretien_solaire, 0) + internet + entretien_machines + taxes_locales + transport_communication",
      unite: 'USD par mois',
    },
    contrat.BENEFICE_MENSUEL,
    {
      id: 'investissement_total_usd',
      libelle: "Matériel et travaux pour démarrer, sans l'argent pour servir les clients",
      formule:
        "photocopieuse + ordinateur + mobilier_cabine + petit_materiel + si(fait_mobile_money, telephones_mm, 0) + si(energie_choisie == 'groupe', groupe, 0) + si(energie_choisie == 'solaire', kit_solaire, 0)",
      unite: 'USD',
    },
    {
      id: 'usure_materiel_mensuelle_usd',
      libelle: 'Argent à mettre de côté chaque mois pour remplacer le matériel',
      formule:
        "(photocopieuse / 4 + ordinateur / 3 + mobilier_cabine / 4 + petit_materiel / 2 + si(fait_mobile_money, telephones_mm / 2, 0) + si(energie_choisie == 'groupe', groupe / 3, 0) + si(energie_choisie == 'solaire', kit_solaire / 5, 0)) / 12",
      unite: 'USD par mois',
    },
    {
      id: 'argent_service_effectif_usd',
      libelle:
        'Argent pour servir les clients du mobile money : espèces et argent sur les téléphones',
      formule: 'si(fait_mobile_money, argent_service, 0)',
      unite: 'USD',
    },
    {
      id: 'couverture_argent_service',
      libelle: "Part de l'argent d'une journée de mobile money que l'agent a au départ",
      formule: 'si(volume_mm_jour_usd > 0, argent_service_effectif_usd / volume_mm_jour_usd, 0)',
      unite: 'fraction',
    },
    {
      id: 'tresorerie_demarrage_usd',
      libelle:
        "Argent gardé au départ pour le papier, l'encre, le carburant et les salaires des premières semaines",
      formule:
        '(couts_variables_mensuels_usd + charges_fixes_mensuelles_usd) * tresorerie_demarrage_mois',
      unite: 'USD',
    },
    {
      id: 'besoin_total_usd',
      libelle: 'Argent nécessaire en tout : matériel, argent du mobile money et argent de départ',
      formule: 'investissement_total_usd + argent_service_effectif_usd + tresorerie_demarrage_usd',
      unite: 'USD',
    },
    ...contrat.CALCULS_DU_CREDIT,
  ],

  hypotheses_financieres: {
    ville_reference: 'Kinshasa',
    investissements: [
      {
        id: 'photocopieuse',
        poste: "Photocopieuse qui copie, imprime et scanne, souvent d'occasion et remise en état",
        prix_unitaire_usd: plage(400, 900, 3000),
        quantite_typique: 1,
        duree_amortissement_ans: 4,
        obligatoire: false,
        occasion_possible: true,
        note: "Les machines d'occasion importées sont courantes. Avant d'acheter, vérifier que le toner et les pièces se vendent à Kinshasa.",
      },
      {
        id: 'ordinateur',
        poste: "Ordinateur, souvent d'occasion, avec une petite imprimante",
        prix_unitaire_usd: plage(200, 400, 1200),
        quantite_typique: 1,
        duree_amortissement_ans: 3,
        obligatoire: true,
        occasion_possible: true,
      },
      {
        id: 'mobilier_cabine',
        poste: 'Comptoir, chaises, cabine ou kiosque et enseigne',
        prix_unitaire_usd: plage(80, 200, 800),
        quantite_typique: 1,
        duree_amortissement_ans: 4,
        obligatoire: true,
        note: "L'opérateur donne parfois l'enseigne ou le parasol à ses couleurs.",
      },
      {
        id: 'petit_materiel',
        poste: 'Petit matériel : plastifieuse, relieuse, massicot, onduleur, rallonges, coffre',
        prix_unitaire_usd: plage(50, 150, 500),
        quantite_typique: 1,
        duree_amortissement_ans: 2,
        obligatoire: true,
      },
      {
        id: 'telephones_mm',
        poste: 'Téléphones et cartes SIM pour chaque opérateur de mobile money',
        prix_unitaire_usd: plage(30, 80, 250),
        quantite_typique: 1,
        duree_amortissement_ans: 2,
        obligatoire: false,
      },
      {
        id: 'groupe',
        poste: 'Petit groupe électrogène (de 1 à 3 kVA)',
        prix_unitaire_usd: plage(150, 300, 800),
        quantite_typique: 1,
        duree_amortissement_ans: 3,
        obligatoire: false,
        occasion_possible: true,
        note: "Une photocopieuse a besoin d'un courant stable : prévoir un onduleur ou un stabilisateur.",
      },
      {
        id: 'kit_solaire',
        poste: 'Panneaux solaires, batteries et convertisseur',
        prix_unitaire_usd: plage(300, 700, 2500),
        quantite_typique: 1,
        duree_amortissement_ans: 5,
        obligatoire: false,
        note: 'Plus cher au départ, puis presque plus de carburant à payer. Une grosse photocopieuse demande une installation puissante.',
      },
      {
        id: 'argent_service',
        poste:
          "Argent pour servir les clients du mobile money : des espèces pour les retraits et de l'argent électronique pour les dépôts, en francs et en dollars",
        prix_unitaire_usd: plage(200, 500, 10000),
        quantite_typique: 1,
        duree_amortissement_ans: 0,
        obligatoire: false,
        note: "Ce n'est pas une dépense : cet argent reste à l'agent et passe de la caisse au téléphone. Sans lui, la cabine refuse des clients. Il compte à part dans le besoin total, jamais dans l'usure.",
      },
    ],
    charges_fixes_mensuelles: [
      {
        id: 'loyer',
        poste: "Loyer du local ou de l'emplacement de la cabine",
        categorie: 'loyer',
        montant_mensuel_usd: plage(20, 60, 300),
        note: 'Plus cher près des universités, des marchés et des administrations.',
      },
      {
        id: 'salaire_employe',
        poste: "Salaire d'une personne (guichet, saisie ou copies)",
        categorie: 'salaires',
        montant_mensuel_usd: plage(50, 80, 150),
      },
      {
        id: 'energie_snel',
        poste: 'Courant de la SNEL, sur facture ou au forfait',
        categorie: 'energie',
        montant_mensuel_usd: plage(5, 15, 50),
      },
      {
        id: 'carburant_groupe',
        poste: 'Essence ou gasoil du groupe pendant les coupures',
        categorie: 'energie',
        montant_mensuel_usd: plage(25, 60, 150),
      },
      {
        id: 'entretien_solaire',
        poste: 'Entretien des panneaux et réserve pour les batteries',
        categorie: 'entretien',
        montant_mensuel_usd: plage(0, 5, 20),
      },
      {
        id: 'internet',
        poste: 'Connexion internet : forfait de données ou box',
        categorie: 'communication',
        montant_mensuel_usd: plage(10, 25, 80),
      },
      {
        id: 'entretien_machines',
        poste:
          "Entretien et réparation de la photocopieuse et de l'ordinateur (tambour, pièces, technicien)",
        categorie: 'entretien',
        montant_mensuel_usd: plage(10, 20, 60),
      },
      {
        id: 'taxes_locales',
        poste: 'Taxes et redevances locales (commune, patente, enseigne)',
        categorie: 'taxes',
        montant_mensuel_usd: plage(5, 15, 50),
        note: "Change beaucoup d'une commune à l'autre. À vérifier sur place.",
      },
      {
        id: 'transport_communication',
        poste:
          "Déplacements pour recharger l'argent chez le super-agent ou à la banque, et crédit de téléphone",
        categorie: 'transport',
        montant_mensuel_usd: plage(5, 20, 60),
      },
    ],
    couts_variables_unitaires: [
      {
        id: 'cout_page',
        poste: 'Papier, toner et usure de la machine pour une page en noir',
        unite: 'page',
        cout_unitaire_usd: plage(0.012, 0.02, 0.04),
        note: 'Les rames de 500 feuilles et le toner sont importés : le coût suit le dollar.',
      },
      {
        id: 'fournitures_par_dollar_services',
        poste:
          'Fournitures pour la saisie, le scan, la plastification et les photos (pochettes, papier photo, encre de couleur)',
        unite: 'USD de services vendus',
        cout_unitaire_usd: plage(0.05, 0.15, 0.35),
      },
      {
        id: 'achat_unites_par_dollar',
        poste: 'Achat des unités revendues aux clients',
        unite: "USD d'unités vendues",
        cout_unitaire_usd: plage(0.93, 0.96, 0.98),
        note: "Il reste environ 2 à 7 dollars sur 100 dollars d'unités vendues.",
      },
    ],
    prix_de_vente: [
      {
        id: 'prix_page',
        produit: 'Page en noir, copiée ou imprimée (prix moyen)',
        unite: 'page',
        prix_vente_usd: plage(0.03, 0.06, 0.2),
        part_des_ventes: 0.4,
        note: "Le prix se dit en francs : environ 100 FC la copie, de 200 à 500 FC l'impression. La couleur coûte plus cher.",
      },
      {
        id: 'prix_saisie_page',
        produit: "Saisie d'une page (repère)",
        unite: 'page saisie',
        prix_vente_usd: plage(0.15, 0.3, 1),
        part_des_ventes: 0.3,
        note: 'Pour information dans le plan. Cet argent est déjà compté dans les ventes des autres services.',
      },
      {
        id: 'taux_commission_mm',
        produit: "Gain de l'agent sur l'argent qui passe (dépôts et retraits)",
        unite: 'USD déposé ou retiré',
        prix_vente_usd: plage(0.003, 0.005, 0.012),
        part_des_ventes: 0.3,
        note: "Payé par l'opérateur, souvent par tranches, selon le montant de chaque opération. Environ 50 centimes de dollar pour 100 dollars, à confirmer avec chaque opérateur. Plus élevé sur les retraits que sur les dépôts.",
      },
    ],
    volumes_typiques: [
      {
        id: 'pages_jour',
        libelle: 'Pages copiées ou imprimées par jour',
        unite: 'pages par jour',
        par_profil: {
          micro: plage(50, 300, 800),
          petite: plage(800, 1500, 4000),
          pme: plage(4000, 8000, 25000),
        },
      },
      {
        id: 'capacite_photocopieuse_jour',
        libelle: "Pages qu'une photocopieuse de cyber peut faire en un jour sans s'abîmer",
        unite: 'pages par jour',
        par_profil: {
          micro: plage(800, 1500, 3000),
          petite: plage(1500, 3000, 6000),
          pme: plage(5000, 10000, 30000),
        },
        note: "Une machine d'occasion fatiguée tombe vite en panne quand on la pousse.",
      },
      {
        id: 'ventes_services_jour',
        libelle: 'Argent des autres services en un jour',
        unite: 'USD par jour',
        par_profil: {
          micro: plage(2, 10, 25),
          petite: plage(25, 50, 120),
          pme: plage(120, 250, 800),
        },
      },
      {
        id: 'clients_mm_jour',
        libelle: 'Clients du mobile money par jour',
        unite: 'clients par jour',
        par_profil: {
          micro: plage(10, 40, 120),
          petite: plage(120, 250, 500),
          pme: plage(500, 1000, 3000),
        },
      },
      {
        id: 'montant_moyen_mm',
        libelle: "Montant moyen d'un dépôt ou d'un retrait",
        unite: 'USD par opération',
        par_profil: {
          micro: plage(5, 25, 100),
          petite: plage(10, 40, 150),
          pme: plage(20, 80, 500),
        },
      },
      {
        id: 'ventes_unites_jour',
        libelle: 'Unités vendues par jour',
        unite: 'USD par jour',
        par_profil: {
          micro: plage(0, 20, 60),
          petite: plage(20, 80, 300),
          pme: plage(100, 400, 2000),
        },
      },
    ],
    jours_activite_par_mois: plage(24, 26, 30),
    saisonnalite: {
      coefficients_mensuels: [0.95, 1, 1, 1, 1.05, 1.1, 0.85, 0.85, 1.1, 1.05, 1, 1.05],
      commentaire:
        "Les copies et les impressions montent à la rentrée (septembre et octobre) et pendant les examens (mai et juin). Elles baissent en juillet et en août, quand les écoles et les universités ferment. Le mobile money monte à la fin de chaque mois, avec les salaires, et en décembre, avec les fêtes et l'argent envoyé à la famille.",
    },
    delai_demarrage_mois: plage(0.25, 0.5, 2),
    tresorerie_demarrage_mois: plage(0.25, 0.5, 1),
    notes: [
      contrat.NOTE_VALEURS_TYPIQUES,
      contrat.NOTE_VOLUMES_TYPIQUES,
      "L'argent des clients du mobile money n'est jamais une vente. Seul le gain payé par l'opérateur en est une.",
      "L'argent pour servir les clients compte dans le besoin de départ, mais ce n'est pas une dépense : il reste à l'agent.",
      'Les unités comptent en entier dans les ventes et en entier dans les achats : il en reste peu.',
    ],
  },

  regles_coherence: [
    {
      id: 'r_capacite_photocopieuse',
      description:
        "Les pages annoncées dépassent ce qu'une photocopieuse peut faire sans s'abîmer.",
      alerte_si: 'photocopieuse > 0 et pages_jour > capacite_photocopieuse_jour',
      niveau: 'a_verifier',
      message: fr(
        "Tu veux faire {{pages_jour|nombre}} pages par jour. Une seule machine en fait environ {{capacite_photocopieuse_jour|nombre}} sans s'abîmer. On vérifie ensemble ?",
      ),
      questions_concernees: ['q_pages_jour', 'q_photocopieuse'],
    },
    {
      id: 'r_pages_sans_machine',
      description: 'Des pages sont prévues, mais aucune photocopieuse.',
      alerte_si: 'pages_jour > 0 et photocopieuse == 0',
      niveau: 'a_verifier',
      message: fr(
        'Tu veux faire {{pages_jour|nombre}} pages par jour, mais tu as mis 0 pour la photocopieuse. As-tu déjà une machine ? Donne son prix. Sinon, mets 0 page.',
      ),
      questions_concernees: ['q_pages_jour', 'q_photocopieuse'],
    },
    {
      id: 'r_page_a_perte',
      description: "La page se vend au prix qu'elle coûte, ou moins cher.",
      alerte_si: 'pages_jour > 0 et prix_page <= cout_page',
      niveau: 'a_verifier',
      message: fr(
        'Une page te coûte environ {{cout_page|usd_cdf}} en papier et en encre, et tu la vends {{prix_page|usd_cdf}}. Il ne te reste rien. On regarde ton prix ?',
      ),
      questions_concernees: ['q_prix_page'],
    },
    {
      id: 'r_prix_page_inhabituel',
      description: "Le prix d'une page est loin des prix observés.",
      alerte_si: 'pages_jour > 0 et (prix_page < 0.02 ou prix_page > 0.3)',
      niveau: 'a_verifier',
      message: fr(
        "Tu as dit {{prix_page|usd_cdf}} pour une page. C'est très différent des prix habituels. Est-ce bien le prix d'une seule page ?",
      ),
      questions_concernees: ['q_prix_page'],
    },
    {
      id: 'r_argent_service_petit',
      description:
        "L'argent pour servir les clients couvre moins de 30 % d'une journée de mobile money.",
      alerte_si: 'fait_mobile_money et volume_mm_jour_usd > 0 et couverture_argent_service < 0.3',
      niveau: 'a_verifier',
      message: fr(
        "Chaque jour, les clients déposent et retirent environ {{volume_mm_jour_usd|usd_cdf}}. Tu gardes seulement {{argent_service|usd_cdf}} pour les servir : certains risquent d'aller ailleurs. On regarde encore ?",
      ),
      questions_concernees: ['q_argent_service', 'q_clients_mm_jour', 'q_montant_moyen_mm'],
    },
    {
      id: 'r_argent_service_gros',
      description: "L'argent pour servir les clients dépasse trois journées de mobile money.",
      alerte_si: 'fait_mobile_money et volume_mm_jour_usd > 0 et couverture_argent_service > 3',
      niveau: 'conseil',
      message: fr(
        "Tu gardes {{argent_service|usd_cdf}} pour servir les clients, et il passe seulement {{volume_mm_jour_usd|usd_cdf}} par jour. Beaucoup d'argent dort, et on peut le voler. Peux-tu en garder moins ?",
      ),
      questions_concernees: ['q_argent_service', 'q_clients_mm_jour'],
    },
    {
      id: 'r_clients_mm_beaucoup',
      description: 'Plus de 150 clients de mobile money par jour et par personne.',
      alerte_si: 'fait_mobile_money et clients_mm_jour > (nb_employes + 1) * 150',
      niveau: 'conseil',
      message: fr(
        "{{clients_mm_jour|nombre}} clients de mobile money par jour, c'est beaucoup, en plus du reste. Personnes payées pour t'aider : {{nb_employes|nombre}}. Auras-tu assez de mains ?",
      ),
      questions_concernees: ['q_clients_mm_jour', 'q_employes'],
    },
    {
      id: 'r_sans_secours_courant',
      description: 'Des pages sont prévues, mais rien pour les coupures de courant.',
      alerte_si: "energie_choisie == 'snel' et pages_jour > 0",
      niveau: 'conseil',
      message: fr(
        "Sans groupe ni panneaux solaires, la photocopieuse s'arrête à chaque coupure et les clients vont ailleurs. As-tu pensé à une solution ?",
      ),
      questions_concernees: ['q_energie'],
    },
    {
      ...contrat.PERTE_MENSUELLE,
      message: fr(
        "Avec ces chiffres, le mois se termine à environ {{benefice_mensuel_usd|usd_cdf}} : tu perds de l'argent. Souvent, cela vient du carburant, du loyer ou du nombre de pages. On regarde encore ?",
      ),
      questions_concernees: ['q_pages_jour', 'q_prix_page', 'q_loyer', 'q_energie', 'q_employes'],
    },
    {
      id: 'r_salaires_lourds',
      description: 'Les salaires prennent plus de la moitié de ce qui reste après les achats.',
      alerte_si: 'masse_salariale_usd > 0 et masse_salariale_usd > 0.5 * gain_services_mensuel_usd',
      niveau: 'a_verifier',
      message: fr(
        "Les salaires dépassent la moitié de ce que tu gagnes, une fois le papier, l'encre et les unités payés. Peux-tu commencer avec moins de monde ?",
      ),
      questions_concernees: ['q_employes', 'q_salaire'],
    },
    contrat.APPORT_FAIBLE,
    contrat.REMBOURSEMENT_LOURD,
  ],

  risques_types: [
    {
      id: 'risque_vol_braquage',
      risque: "On vole l'argent gardé pour les retraits, parfois avec des armes.",
      probabilite: 'moyenne',
      impact: 'fort',
      parade:
        "Garder peu d'espèces et déposer le surplus plusieurs fois par jour, chez le super-agent ou à la banque. Fixer un coffre. Fermer avant la nuit là où c'est risqué. Ne jamais compter l'argent devant les clients.",
    },
    {
      id: 'risque_arnaques',
      risque:
        "Des escrocs trompent l'agent : faux messages de dépôt, faux billets, faux employés de l'opérateur qui demandent le code secret.",
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        "Vérifier toujours le solde sur le téléphone avant de donner l'argent. Ne jamais donner son code secret. Avoir un détecteur de faux billets. Former chaque employé.",
    },
    {
      id: 'risque_manque_argent_service',
      risque:
        "L'argent manque en pleine journée, dans la caisse ou sur les téléphones : les clients partent et ne reviennent pas.",
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        "Regarder le solde plusieurs fois par jour. Travailler avec un super-agent proche, qui recharge vite. Garder plus d'argent les jours de paie et à la fin du mois.",
    },
    {
      id: 'risque_panne_machine',
      risque:
        "La photocopieuse ou l'ordinateur tombe en panne, et les pièces ou le toner manquent.",
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        "Choisir un modèle répandu, facile à réparer sur place. Garder un toner d'avance et le numéro d'un bon technicien. Brancher les machines sur un onduleur. Mettre de côté chaque mois l'argent de l'usure du matériel.",
    },
    {
      id: 'risque_coupures',
      risque: 'Les coupures de courant arrêtent les machines, et le carburant devient plus cher.',
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        'Prévoir un groupe électrogène ou des panneaux solaires. Faire les grosses impressions quand il y a du courant. Revoir les prix quand le carburant monte.',
    },
    {
      id: 'risque_baisse_commissions',
      risque:
        "L'opérateur baisse le gain des agents ou change ses règles, ou bien le réseau est en panne.",
      probabilite: 'moyenne',
      impact: 'moyen',
      parade:
        "Travailler avec plusieurs opérateurs. Garder les copies et la saisie comme deuxième source d'argent, pour ne pas dépendre du seul mobile money.",
    },
    {
      id: 'risque_concurrence',
      risque: 'Beaucoup de cabines et de cybers ouvrent sur la même avenue.',
      probabilite: 'forte',
      impact: 'moyen',
      parade:
        "Choisir une bonne place. Avoir toujours de l'argent pour les retraits. Servir vite et poliment, rendre une saisie propre et ouvrir plus longtemps.",
    },
    {
      id: 'risque_tracasseries',
      risque:
        "Les contrôles et les taxes se répètent : commune, services de l'État, opérateurs qui demandent des papiers.",
      probabilite: 'forte',
      impact: 'faible',
      parade:
        "Tenir les papiers à jour (RCCM, contrat d'agent, patente). Garder chaque reçu. Afficher les prix.",
    },
  ],

  sections_zr: {
    resume: {
      titre: 'Résumé du projet',
      niveaux: [1, 2, 3, 4],
      gabarit: phrases(
        '{{nom_projet}} propose des services numériques (copies, saisie ou mobile money), à {{ville}}.',
        contrat.SITUATION,
        contrat.EXPERIENCE,
        "Le nombre de copies et d'impressions visé est de {{pages_jour|nombre}} par jour, à {{prix_page|usd_cdf}} la page.",
        'Avec tous les services, les ventes sont estimées à {{ca_mensuel_usd|usd_cdf}} par mois ; une fois les dépenses payées, il en reste environ {{benefice_mensuel_usd|usd_cdf}}.',
        'Le projet a besoin de {{besoin_total_usd|usd_cdf}} en tout.',
        contrat.APPORT_ET_RESTE,
      ),
      consignes_ia: phrases(
        'Écris 5 à 7 phrases au plus, positives et concrètes.',
        "Commence par les services offerts et l'endroit.",
        'Si le récit contient une phrase forte, reprends-la.',
        'Parle du mobile money seulement si le récit en parle ; si le texte prévoit alors 0 page, présente le projet comme une cabine de mobile money.',
        "N'écris aucun chiffre qui n'est pas dans le texte.",
      ),
    },
    projet: {
      titre: 'Le projet et la personne qui le porte',
      niveaux: [1, 2, 3, 4],
      gabarit: contrat.GABARIT_PROJET,
      consignes_ia: contrat.consignesProjet(
        "l'endroit, l'école ou le marché tout près, l'expérience de l'ordinateur ou du mobile money",
      ),
    },
    marche: {
      titre: 'Les clients',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        "À {{ville}}, les élèves, les étudiants, les fonctionnaires et les commerçants ont besoin chaque jour de copies, d'impressions et de textes saisis.",
        "De plus en plus de familles envoient et reçoivent de l'argent par téléphone.",
        'Clients visés : « {{types_clients|liste}} ».',
        "Le nombre de copies et d'impressions visé est de {{pages_jour|nombre}} par jour, et les autres services (saisie, scan, plastification, photos) doivent rapporter environ {{ventes_services_jour|usd_cdf}} par jour.",
        'Quand il est proposé, le mobile money amène aussi des clients : environ {{clients_mm_jour|nombre}} par jour.',
        "L'activité ouvre environ {{jours_activite_par_mois|nombre}} jours par mois.",
      ),
      consignes_ia: phrases(
        'Écris 4 à 6 phrases.',
        "Explique d'abord, simplement, pourquoi ces clients reviendront : la rentrée des classes, les examens, les dossiers à déposer.",
        "Mobile money proposé aux clients : {{fait_mobile_money|libelle}}. Si c'est oui, parle aussi des salaires et de l'argent envoyé à la famille ; si c'est non, n'en parle pas du tout.",
        "Ne cite aucune statistique nationale qui n'est pas dans le texte.",
      ),
    },
    concurrence: {
      titre: 'La concurrence',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'Cybers ou cabines de mobile money dans les environs : « {{nb_concurrents|libelle}} ».',
        contrat.ATOUTS,
      ),
      consignes_ia: phrases(
        'Écris 3 à 5 phrases.',
        "Présente d'abord les concurrents, honnêtement et sans les rabaisser.",
        "Mobile money proposé aux clients : {{fait_mobile_money|libelle}}. Si c'est oui, explique que ces clients choisissent l'agent proche, qui a toujours de l'argent pour les retraits.",
        "S'il n'y a aucun concurrent, dis que c'est une chance, à confirmer sur place.",
        "N'invente ni nom ni prix de concurrent.",
      ),
    },
    commercial: {
      titre: 'Les services et les prix',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        'Une page copiée ou imprimée se vend {{prix_page|usd_cdf}}.',
        'Les autres services (saisie, scan, plastification, photos) rapportent environ {{ventes_services_jour|usd_cdf}} par jour.',
        "L'argent que les clients du mobile money déposent et retirent est estimé à {{volume_mm_jour_usd|usd_cdf}} par jour ; les opérateurs paient pour cela un gain d'environ {{commissions_mm_mensuelles_usd|usd_cdf}} par mois.",
        'Clients visés : « {{types_clients|liste}} ».',
        'Ce qui les décide : « {{atouts|liste}} ».',
      ),
      consignes_ia: phrases(
        'Écris 4 à 6 phrases.',
        "Donne d'abord les prix et les services.",
        "Si l'argent qui passe par le mobile money dépasse 0 $, dis clairement qu'il appartient aux clients et que seul le gain payé par les opérateurs revient à l'activité ; s'il est de 0 $, n'en parle pas.",
        "Cite les heures d'ouverture et les opérateurs seulement si le récit les donne.",
        "Reste prudent là où l'information manque.",
      ),
    },
    operations: {
      titre: "L'organisation et le matériel",
      niveaux: [2, 3, 4],
      gabarit: phrases(
        "Une photocopieuse de cyber peut faire environ {{capacite_photocopieuse_jour|nombre}} pages par jour sans s'abîmer.",
        'Le travail demande un ordinateur.',
        'Pendant les coupures de courant : « {{energie_choisie|libelle}} ».',
        'Local : « {{statut_local|libelle}} ».',
        'Une page coûte environ {{cout_page|usd_cdf}} en papier et en encre.',
        "Pour servir les clients du mobile money, l'activité garde {{argent_service_effectif_usd|usd_cdf}} en espèces et sur les téléphones.",
      ),
      consignes_ia: phrases(
        'Écris 5 à 7 phrases.',
        "Décris une journée dans l'ordre : l'ouverture, les copies et la saisie, la fermeture.",
        "Si l'argent gardé pour le mobile money dépasse 0 $, ajoute la recharge chez le super-agent, le solde à surveiller et le dépôt du surplus, et insiste sur la sécurité de l'argent ; s'il est de 0 $, n'en parle pas.",
        'Dis ce qui est prévu pour les coupures de courant.',
        "N'invente ni machine ni fournisseur.",
      ),
    },
    equipe: {
      titre: "L'équipe",
      niveaux: [2, 3, 4],
      gabarit: contrat.GABARIT_EQUIPE,
      consignes_ia: phrases(
        'Écris 3 à 5 phrases.',
        "Présente d'abord les rôles probables : saisie, copies, guichet.",
        "Si quelqu'un est employé, parle de la formation contre les arnaques et de la confiance qu'il faut pour manier l'argent.",
        "N'invente aucun nom.",
      ),
    },
    finances: {
      titre: 'Les chiffres',
      niveaux: [1, 2, 3, 4],
      estimations: ['charges_fixes_mensuelles_usd', 'usure_materiel_mensuelle_usd'],
      gabarit: phrases(
        'Avec les pages, les autres services et les unités, les ventes sont estimées à {{ca_mensuel_usd|usd_cdf}} par mois, dont {{commissions_mm_mensuelles_usd|usd_cdf}} de gain du mobile money.',
        "Le papier, l'encre, les fournitures et les unités achetées coûtent {{couts_variables_mensuels_usd|usd_cdf}} par mois.",
        'Les dépenses fixes (courant, internet, taxes, loyer, salaires et carburant éventuels) sont de {{charges_fixes_mensuelles_usd|usd_cdf}} par mois.',
        contrat.RESTE_ET_USURE,
      ),
      consignes_ia: contrat.consignesFinances(
        "Ne présente jamais l'argent des clients du mobile money comme des ventes.",
      ),
    },
    risques: {
      titre: 'Les risques et comment y faire face',
      niveaux: [2, 3, 4],
      gabarit: phrases(
        "Les principaux risques de ce métier sont le vol de l'argent gardé sur place, les arnaques, le manque d'argent pour les retraits et la panne de la photocopieuse.",
        contrat.REPONSE_A_CHACUN,
      ),
      consignes_ia: contrat.consignesRisques(
        "Mobile money proposé aux clients : {{fait_mobile_money|libelle}}. Si c'est non, ne parle pas du manque d'argent pour les retraits.",
      ),
    },
    besoin_financement: {
      titre: "L'argent demandé et son usage",
      niveaux: [1, 2, 3, 4],
      exemples: ['duree_remboursement_mois', 'mensualite_estimee_usd'],
      estimations: ['argent_service_effectif_usd', 'investissement_total_usd'],
      gabarit: contrat.gabaritBesoin(
        'Le matériel (ordinateur, mobilier, photocopieuse, groupe ou panneaux solaires éventuels) coûte {{investissement_total_usd|usd_cdf}}.',
        "L'argent gardé pour servir les clients du mobile money est de {{argent_service_effectif_usd|usd_cdf}}.",
        "Le papier, l'encre et les frais des premières semaines demandent {{tresorerie_demarrage_usd|usd_cdf}}.",
      ),
      consignes_ia: contrat.consignesBesoin(
        "Cite le matériel acheté et son prix quand le texte ou le récit les donne ; n'invente aucun prix.",
        "Explique que l'argent du mobile money n'est pas dépensé : il reste dans l'activité ; s'il est de 0 $, n'en parle pas.",
      ),
    },
  },

  pieces_justificatives: [
    contrat.PIECE_IDENTITE,
    {
      id: 'photo_local',
      document: "Photos du local ou de la cabine, ou de l'endroit prévu",
      type: 'photo',
      niveau_requis: 1,
      obligatoire: false,
    },
    {
      id: 'proforma_materiel',
      document:
        "Factures pro forma de la photocopieuse, de l'ordinateur et du groupe électrogène ou des panneaux solaires",
      type: 'document',
      niveau_requis: 2,
      obligatoire: true,
      ou_l_obtenir:
        "Les vendeurs de matériel informatique et de bureau, qui précisent si c'est neuf ou d'occasion",
    },
    {
      ...contrat.CONTRAT_BAIL,
      document: "Contrat de bail, ou lettre de prêt du local ou de l'emplacement",
      note: "Si le local ou l'emplacement est loué ou prêté.",
    },
    {
      id: 'releves_mobile_money',
      document:
        'Relevés des gains de mobile money envoyés par les opérateurs, ou cahier de caisse des 3 derniers mois',
      type: 'document',
      niveau_requis: 2,
      obligatoire: false,
      note: "Seulement si l'activité tourne déjà. Une capture d'écran ou une photo du cahier suffit.",
    },
    {
      id: 'contrat_agent_mm',
      document:
        "Contrat d'agent ou de sous-agent avec un opérateur, ou attestation d'un super-agent",
      type: 'document',
      niveau_requis: 2,
      obligatoire: false,
      ou_l_obtenir: "L'opérateur ou un super-agent agréé",
      note: "Seulement si l'activité propose le mobile money. Les opérateurs demandent souvent le RCCM, le numéro d'identification nationale, le NIF et une pièce d'identité : la liste exacte est à confirmer avec chacun.",
    },
    contrat.RCCM,
    contrat.ID_NAT,
    contrat.NIF,
    {
      id: 'autorisation_telecom',
      document: 'Autorisation ou déclaration pour tenir un cybercafé (accès public à internet)',
      type: 'document',
      niveau_requis: 3,
      obligatoire: false,
      ou_l_obtenir:
        "L'Autorité de régulation de la poste et des télécommunications (ARPTC), ou le ministère chargé des postes, des télécommunications et des nouvelles technologies",
      note: "Seulement si le public vient utiliser internet sur place. L'obligation, le service et le coût sont à confirmer.",
    },
    {
      id: 'patente',
      document: 'Patente ou autorisation donnée par la commune',
      type: 'document',
      niveau_requis: 3,
      obligatoire: false,
      ou_l_obtenir: 'La commune ou les services de la province',
      note: 'Le nom exact du papier et le montant sont à confirmer à la commune.',
    },
  ],

  sources_et_validation: {
    statut: 'estimation_a_valider_terrain',
    ville_reference: 'Kinshasa',
    autres_villes_pertinentes: [
      {
        ville: 'Lubumbashi',
        remarque:
          "Beaucoup d'opérations se font en dollars, et les montants du mobile money sont plus élevés. Le matériel passe par la Zambie et coûte parfois moins cher.",
      },
      {
        ville: 'Goma',
        remarque:
          "Le mobile money sert beaucoup, aussi pour le commerce avec le Rwanda et l'Ouganda. La sécurité de l'argent de la cabine demande une attention particulière.",
      },
    ],
    date_estimation: '2026-10-15',
    points_a_valider: [
      'Gain réel des agents chez chaque opérateur : tranches pour les dépôts et les retraits, gain moyen pour 100 dollars qui passent',
      "Nombre de clients de mobile money par jour et montant moyen d'une opération, dans une petite cabine bien placée",
      "Espèces et argent électronique qu'un petit agent garde vraiment, et nombre de recharges chez le super-agent",
      'Prix actuels des copies, des impressions et de la saisie près des écoles, des universités et des administrations',
      "Prix d'une photocopieuse d'occasion remise en état, et disponibilité et prix du toner et des pièces à Kinshasa",
      'Carburant que consomme un petit groupe pour un cyber, et coût de panneaux solaires capables de faire marcher une photocopieuse',
      "Papiers que les opérateurs demandent à un agent, et autorisation éventuelle de l'ARPTC pour un cyber",
    ],
    sources: [contrat.ESTIMATION_REDACTION],
    validation: { valide_par: null, date: null, commentaire: null },
  },
};
