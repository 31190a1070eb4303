/** The financing dossier for one offer: what its screen shows and its document prints. */
import type { Langue, Modele } from '../../data/schema';
import type { Offre } from '../../data/schema-offre';
import type { PieceExigeeSocle, Socle } from '../../data/schema-socle';
import type { AlerteCoherence } from '../interview/alertes';
import { entreesPme } from '../finances/entreesPme';
import { financer } from '../finances/financer';
import { evaluerGrille, type EvaluationGrille } from '../finances/grilleCredit';
import { nombreConnu } from '../formulas/nombreConnu';
import { avecRemboursement } from '../offers/offres';
import { programmeOffre } from '../interview/parcours';
import { estDemandee } from './piecesDuPlan';
import type { SectionPlan } from './corpsDuPlan';
import { analyserPme, type AnalysePme } from '../finances/pme';
import type { ConditionsPret } from '../finances/pret';
import {
  alertesProgramme,
  contexteProgramme,
  etatProgramme,
  type Blocage,
} from '../interview/programme';
import type { Programme } from '../interview/questionsProgramme';
import { piecesCochees, type Piece, type PieceCochee } from '../papers/reglesPieces';
import { remplir } from '../formulas/remplir';
import type { Environnement, Params, Reponses } from '../formulas/reponses';
import { variablesFinance } from '../finances/variablesFinance';

export interface DossierPme {
  readonly programme: Programme;
  readonly env: Environnement;
  readonly finance: AnalysePme;
  readonly pret: ConditionsPret;
  readonly grille: EvaluationGrille;
  readonly sections: readonly Omit<SectionPlan, 'source'>[];
  /** The offer's rules that the project fails. */
  readonly blocages: readonly Blocage[];
  readonly alertes: readonly AlerteCoherence[];
  readonly pieces: readonly PieceCochee<PieceExigeeSocle>[];
}

export function genererDossierOffre(
  modele: Modele,
  socle: Socle,
  offre: Offre,
  reponses: Reponses,
  params: Params,
  langue: Langue = 'fr',
  pieces: readonly Piece[] = [],
): DossierPme {
  const programme = programmeOffre(socle, offre);
  const etat = etatProgramme(modele, programme, reponses, params, langue);

  const racontees = entreesPme(modele, programme, etat.env, params);
  const montant = nombreConnu(etat.env, 'montant_sollicite_usd') ?? racontees.pret.montant;
  const { entrees, pret } = financer(
    racontees,
    montant,
    avecRemboursement(offre.nature)
      ? {
          tauxDit: nombreConnu(etat.env, 'taux_pret_annuel'),
          dureeDite: nombreConnu(etat.env, 'duree_pret_mois'),
          differeDit: nombreConnu(etat.env, 'differe_mois'),
          offre: offre.conditions_indicatives,
        }
      : null,
  );
  const finance = analyserPme(entrees);

  const env: Environnement = {
    ...etat.env,
    montant_sollicite_usd: montant,
    ...variablesFinance(finance, pret),
    taux_pret_retenu: pret.tauxAnnuel,
    duree_pret_retenue_mois: pret.dureeMois,
  };
  const contexte = contexteProgramme(modele, programme, env, langue);
  return {
    programme,
    env,
    finance,
    pret,
    grille: evaluerGrille(programme, env, finance),
    sections: programme.sections_zr.map(({ cle, titre, gabarit, consignes_ia }) => ({
      cle,
      titre,
      texte: remplir(gabarit, contexte),
      consignes_ia: remplir(consignes_ia, contexte),
    })),
    blocages: etat.blocages,
    alertes: alertesProgramme(modele, programme, env, langue, null, { reponses }),
    pieces: piecesCochees(
      programme.pieces_justificatives.filter((piece) => estDemandee(piece, env)),
      pieces,
    ),
  };
}
