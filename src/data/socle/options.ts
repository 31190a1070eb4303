/** Lists that several parts of the financing base show in the same words. */
import { fr, type OptionReponse } from '../schema';
import type { PieceDataRoom } from '../schema-socle';

/** The values are the keys of `taux_retenu_garanties`, in the same order. */
export const OPTIONS_TYPE_GARANTIE: readonly OptionReponse[] = [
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
