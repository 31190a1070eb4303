/** What several parts of the financing base ask or show in the same words. */
import { fr, type OptionReponse } from '../schema';
import type { PieceDataRoom, SousQuestion } from '../schema-socle';

/** The values are the keys of `taux_retenu_garanties`, in the same order. */
const OPTIONS_TYPE_GARANTIE: readonly OptionReponse[] = [
  { valeur: 'parcelle_titre', libelle: fr('Parcelle avec titre'), pictogramme: 'parcelle' },
  { valeur: 'maison', libelle: fr('Maison'), pictogramme: 'maison' },
  { valeur: 'vehicule', libelle: fr('Véhicule'), pictogramme: 'voiture' },
  { valeur: 'materiel', libelle: fr('Machines et matériel'), pictogramme: 'machine' },
  { valeur: 'stock', libelle: fr('Marchandises en stock'), pictogramme: 'stock_plein' },
  {
    valeur: 'caution_personne',
    libelle: fr('Une personne se porte garante'),
    pictogramme: 'poignee_main',
  },
  { valeur: 'depot_argent', libelle: fr('Argent bloqué à la banque'), pictogramme: 'billets' },
];

/** Goods told at level 1 join those of level 3 in one list, so both questions fill the same fields. */
export function champsDuBien(prefixe: string): readonly SousQuestion[] {
  return [
    {
      id: `${prefixe}_type`,
      texte: fr("C'est quel genre de bien ?"),
      type: 'choix_unique',
      options: OPTIONS_TYPE_GARANTIE,
      valeur_defaut: null,
      variable: 'type_garantie',
      condition: null,
      obligatoire: true,
    },
    {
      id: `${prefixe}_description`,
      texte: fr('Décris-le : adresse, titre, plaque ou marque.'),
      type: 'texte',
      valeur_defaut: null,
      variable: 'description',
      condition: null,
      obligatoire: true,
    },
    {
      id: `${prefixe}_valeur`,
      texte: fr('Combien vaut-il, à peu près ?'),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 0,
      valeur_defaut: null,
      variable: 'valeur_usd',
      condition: null,
      obligatoire: true,
    },
  ];
}

export const OPTIONS_PART_DES_VENTES: readonly OptionReponse[] = [
  { valeur: 0.1, libelle: fr('Une petite part'), pictogramme: 'part_petite' },
  { valeur: 0.25, libelle: fr('Environ un quart'), pictogramme: 'part_quart' },
  { valeur: 0.5, libelle: fr('La moitié'), pictogramme: 'part_moitie' },
  { valeur: 0.8, libelle: fr('Presque tout'), pictogramme: 'part_presque_tout' },
];

/** What an investor asks to see: the plan's checklist, and the list in which the user ticks. */
export const PIECES_DATA_ROOM: readonly PieceDataRoom[] = [
  { id: 'statuts', libelle: 'Statuts et registre des associés' },
  { id: 'rccm_idnat_nif', libelle: "Papiers de l'entreprise (RCCM, Id. Nat. et NIF)" },
  { id: 'comptes_3_ans', libelle: 'Comptes des 3 dernières années' },
  { id: 'releves_bancaires', libelle: 'Relevés de banque des 12 derniers mois' },
  { id: 'contrats_clients', libelle: 'Contrats ou lettres des clients' },
  { id: 'contrats_fournisseurs', libelle: 'Contrats avec les fournisseurs' },
  { id: 'titres_propriete', libelle: 'Titres de propriété et contrats de bail' },
  { id: 'attestations_fiscales', libelle: 'Attestations des impôts et de la sécurité sociale' },
  { id: 'assurances', libelle: "Contrats d'assurance" },
  { id: 'cv_dirigeants', libelle: 'CV des dirigeants' },
  { id: 'plan_affaires', libelle: "Plan détaillé de l'entreprise" },
];
