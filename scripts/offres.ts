/** A loan and a grant, for the printed samples. */
import { fr } from '../src/data/schema';
import type { CritereGrille, Offre } from '../src/data/schema-offre';
import { SOCLE_EMBARQUE } from '../src/data/socle';

/**
 * The indicator serves as the id too, so a grid can hold it only once. Higher is better
 * throughout, so seuil_ok stands above seuil_alerte: 1.3 and 1.1 for the DSCR.
 */
function critere(
  libelle: string,
  indicateur: string,
  seuil_ok: number,
  seuil_alerte: number,
): CritereGrille {
  const sens = 'plus_haut_mieux';
  return { id: indicateur, libelle, indicateur, sens, seuil_ok, seuil_alerte, poids: 1 };
}

/**
 * Also the base of the grant in OFFRES, so a change here reaches both samples unless the grant
 * overrides that field.
 */
const PRET: Offre = {
  id: 'equipement',
  nom: fr('Crédit équipement'),
  partenaire: { nom: 'COOPEC du quartier', type: 'coopec' },
  nature: 'pret',
  statut_publication: 'publiee',
  modules_requis: SOCLE_EMBARQUE.modules
    .map(({ id }) => id)
    .filter((id) => id !== 'm_investisseur'),
  rubriques: [
    'resume',
    'promoteur',
    'projet',
    'marche',
    'concurrence',
    'finances',
    'financement',
    'garanties',
    'risques',
  ],
  conditions_indicatives: { taux_annuel: 0.24, duree_mois: { min: 6, max: 36 } },
  grille: [
    critere('DSCR minimum', 'dscr_min', 1.3, 1.1),
    critere('Part apportée', 'apport_part', 0.2, 0.1),
    critere('Couverture des garanties', 'couverture_garanties', 1, 0.7),
    critere('Trésorerie la plus basse', 'tresorerie_min', 0, -200),
  ],
};

/**
 * The grant must set conditions_indicatives to undefined itself, or the spread would give it the
 * loan's rate and months.
 */
export const OFFRES: readonly Offre[] = [
  PRET,
  {
    ...PRET,
    id: 'jeunes',
    nom: fr('Subvention de démarrage'),
    partenaire: { nom: 'Fonds des métiers', type: 'programme_public' },
    nature: 'subvention',
    conditions_indicatives: undefined,
  },
];
