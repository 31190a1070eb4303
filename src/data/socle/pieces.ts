/** What a financer wants to see on paper, and how far the base's own figures are checked. */
import type { PieceExigeeSocle, SourcesEtValidationSocle } from '../schema-socle';

/**
 * Each `condition` is a formula in text over variables of the interview, so renaming a variable
 * means changing it here as well. The `photo` entries name the question that collects the picture,
 * while the `document` entries name none. For `proforma` and `titres_garanties` that question is a
 * list, with one photo for each supplier or asset. `statuts` spells out four legal forms, so a new
 * form with statutes must be added to the formula. Some ids, such as `releves_bancaires`, also
 * appear in `PIECES_DATA_ROOM`, a separate list with its own wording: 6 months of statements here,
 * 12 there.
 */
export const piecesSocle: readonly PieceExigeeSocle[] = [
  {
    id: 'piece_identite',
    document: "Pièce d'identité (carte d'électeur ou passeport)",
    type: 'photo',
    obligatoire: true,
    question: 'q_piece_identite',
    ou_l_obtenir:
      "La carte d'électeur à la CENI, le passeport à la Direction générale de migration (DGM).",
  },
  {
    id: 'rccm',
    document: "Certificat d'enregistrement au registre du commerce (RCCM)",
    type: 'photo',
    obligatoire: true,
    condition: 'entreprise_formalisee',
    question: 'q_rccm_photo',
    ou_l_obtenir: "Au Guichet unique de création d'entreprise (GUCE).",
  },
  {
    id: 'id_nat',
    document: 'Identification nationale (Id. Nat.)',
    type: 'photo',
    obligatoire: true,
    condition: 'entreprise_formalisee',
    question: 'q_idnat_photo',
    ou_l_obtenir: "Au Guichet unique de création d'entreprise (GUCE).",
  },
  {
    id: 'nif',
    document: "Attestation du numéro d'impôt (NIF)",
    type: 'document',
    obligatoire: true,
    condition: 'entreprise_formalisee',
    ou_l_obtenir:
      "Au Guichet unique de création d'entreprise (GUCE) ou à la Direction générale des impôts (DGI).",
  },
  {
    id: 'statuts',
    document: "Statuts de l'entreprise",
    type: 'document',
    obligatoire: true,
    condition:
      "forme_juridique == 'sarl' ou forme_juridique == 'sas' ou forme_juridique == 'sa' ou forme_juridique == 'cooperative'",
    note: "Un établissement (Ets) n'a pas de statuts.",
  },
  {
    id: 'comptes_annee_passee',
    document: "Comptes de l'année passée (bilan et résultat, ou cahier de caisse)",
    type: 'photo',
    obligatoire: false,
    condition: 'entreprise_existe',
    question: 'q_photo_comptes',
  },
  {
    id: 'releves_bancaires',
    document: 'Relevés du compte (banque ou COOPEC) des 6 derniers mois',
    type: 'photo',
    obligatoire: true,
    condition: 'a_compte_bancaire',
    question: 'q_photo_releves',
  },
  {
    id: 'proforma',
    document: 'Factures pro forma des marchandises et du matériel à financer',
    type: 'photo',
    obligatoire: true,
    question: 'q_fournisseurs',
    note: 'Une photo par fournisseur, dans la liste des fournisseurs.',
  },
  {
    id: 'titres_garanties',
    document: 'Titres de propriété, cartes roses ou factures des biens donnés en garantie',
    type: 'photo',
    obligatoire: true,
    // A person who answers for the loan has no title to show.
    condition: 'valeur_garanties_declaree_usd > 0',
    question: 'q_garanties',
    note: 'Une photo par bien, dans la liste des garanties.',
  },
  {
    id: 'contrats_clients',
    document: "Contrats, bons de commande ou lettres d'intention des clients",
    type: 'photo',
    obligatoire: false,
    question: 'q_lettres_intention',
  },
  {
    id: 'attestation_fiscale',
    document: 'Attestation de situation fiscale',
    type: 'document',
    obligatoire: false,
    condition: 'entreprise_existe',
    ou_l_obtenir: 'À la Direction générale des impôts (DGI).',
  },
  {
    id: 'logo',
    document: "Logo de l'entreprise",
    type: 'photo',
    obligatoire: false,
    question: 'q_logo',
  },
];

/**
 * The figures in these sentences are typed by hand and not read from `parametres` in
 * `SOCLE_EMBARQUE`, so the two must be changed together. There they are fractions, here mostly
 * percentages: 0.6 for `maison` is "60 %", 1 for `depot_argent` is "100 %", and `taux_impot` at
 * 0.3 is "30 %". The discount rate and the long-term growth keep their decimal form, 0,15 and
 * 0,03. The point on sector multiples matches the empty `multiples_secteur`. The three nulls in
 * `validation` agree with `statut`, which says the values are still estimates, so filling them in
 * calls for a new status too.
 */
export const sourcesSocle: SourcesEtValidationSocle = {
  statut: 'estimation_a_valider_terrain',
  date_estimation: '2026-10-16',
  points_a_valider: [
    "Part retenue de chaque garantie : 60 % pour une parcelle avec titre et une maison, 50 % pour un véhicule, 40 % pour le matériel, 30 % pour le stock, 0 % pour une personne garante, 100 % pour un dépôt d'argent. Chaque offre peut fixer les siennes.",
    "Limite d'âge d'un jeune (35 ans) : elle suit les programmes publics visés.",
    "Taux d'impôt par défaut (30 %) : à confirmer par un conseiller fiscal selon le régime de l'entreprise.",
    'Liste et titres des sections attendues par les comités de crédit et les jurys de subvention.',
    'Part maximale pour rembourser (0,5, la moitié de ce qui reste chaque mois) : à valider avec une institution de microfinance.',
    "Taux d'actualisation (0,15) et croissance à long terme (0,03) proposés au niveau 4 : ils ne comptent qu'une fois confirmés par la personne qui porte le projet.",
    "Multiples de valorisation par secteur : aucun n'est donné tant qu'une source n'est pas validée.",
  ],
  sources: [
    {
      type: 'ancienne_plateforme',
      description:
        "Modules écrits d'abord pour l'offre d'un seul partenaire, puis rendus valables pour toutes.",
      date: '2026-10-16',
    },
    {
      type: 'estimation_redaction',
      description: "Paramètres par défaut habituels ; aucun n'est validé par un partenaire.",
      date: '2026-10-16',
    },
  ],
  validation: { valide_par: null, date: null, commentaire: null },
};
