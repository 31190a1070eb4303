/** The common financing base that the app carries. */
import type { Socle } from './schema-socle';
import { moduleBesoin } from './socle/besoin';
import { modulesCinqC } from './socle/cinqC';
import { modulesEntreprise } from './socle/modules-entreprise';
import { modulesFinancement } from './socle/modules-financement';
import { modulesInvestisseur } from './socle/modules-investisseur';
import { PIECES_DATA_ROOM } from './socle/options';
import { piecesSocle, sourcesSocle } from './socle/pieces';
import { reglesSocle } from './socle/regles';
import { plansNiveau, sectionsSocle } from './socle/sections';
import { variablesSocle } from './socle/variables';

/**
 * The parts come from their own files, and the texts elsewhere in the base repeat several numbers
 * held here. The keys of `taux_retenu_garanties` must stay equal to the `type_garantie` values a
 * person can choose, and its shares are spelled out again in `sourcesSocle`: 0.5 for `vehicule` is
 * the "50 %" written there, so a change here needs the same change in that text.
 * `multiples_secteur` stays empty until a source is validated. The spreads keep each list's own
 * order, with the need first.
 */
export const SOCLE_EMBARQUE: Socle = {
  $schema: './schema-socle.json',
  version_format: '1.0',
  version_socle: '0.2.0',
  description:
    "Dossier de financement commun à toutes les offres : chaque fait n'est demandé qu'une fois, et aucun partenaire n'y est nommé.",
  parametres: {
    taux_impot: 0.3,
    duree_amortissement_ans: 5,
    taux_retenu_garanties: {
      parcelle_titre: 0.6,
      maison: 0.6,
      vehicule: 0.5,
      materiel: 0.4,
      stock: 0.3,
      caution_personne: 0,
      depot_argent: 1,
    },
    age_max_jeune: 35,
    quotite_remboursement_max: 0.5,
    taux_actualisation_defaut: 0.15,
    croissance_terminale_defaut: 0.03,
    multiples_secteur: {},
  },
  modules: [
    moduleBesoin,
    ...modulesCinqC,
    ...modulesEntreprise,
    ...modulesFinancement,
    ...modulesInvestisseur,
  ],
  variables_calculees: variablesSocle,
  regles_coherence: reglesSocle,
  sections_zr: sectionsSocle,
  pieces_justificatives: piecesSocle,
  sources_et_validation: sourcesSocle,
  data_room: PIECES_DATA_ROOM,
  plans_niveau: plansNiveau,
};
