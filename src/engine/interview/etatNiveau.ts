/** The whole interview of a plan level: the trade's questions, then the common base's. */
import type { Modele } from '../../data/schema';
import type { Offre } from '../../data/schema-offre';
import type { Socle } from '../../data/schema-socle';
import { neDemandeRien } from '../finances/financement';
import { estEnActivite } from '../formulas/calculer';
import { estRepondue, etatEntretien, type EtatEntretien } from './entretien';
import { montantPourNiveau, type Niveau } from './niveaux';
import { parcoursNiveau } from './parcours';
import { cleExtraction, recitALire } from './questionsProgramme';
import { faitsDeduits, memeFaitAuSocle } from '../formulas/faitsCommuns';
import { etatDesQuestions, etatProgramme, sansRattrapages, type EtatProgramme } from './programme';
import { nombreConnu } from '../formulas/nombreConnu';
import { estDite, type Environnement, type Params, type Reponses } from '../formulas/reponses';

const MODULE_GARANTIES = 'm_garanties';

export interface EtatNiveau {
  readonly metier: EtatEntretien;
  /** Null without a base: only the trade's questions count then. */
  readonly socle: EtatProgramme | null;
}

export function etatNiveau(
  modele: Modele,
  socle: Socle | null | undefined,
  reponses: Reponses,
  params: Params,
  niveau: Niveau,
  offres: readonly Offre[] = [],
  reels?: Environnement,
): EtatNiveau {
  const metier = etatEntretien(modele, reponses, params, niveau, offres.length > 0);
  if (!socle) return { metier, socle: null };
  const programme = parcoursNiveau(socle, niveau, offres);
  const etat = etatProgramme(modele, programme, reponses, params, 'fr', reels);
  // What the trade asks at this level is not the base's to ask.
  const reprises = new Set(metier.questions.map(({ id }) => memeFaitAuSocle(id)?.question));
  const sansBien = Object.hasOwn(faitsDeduits(reponses), 'garanties') && !exigentUnBien(offres);
  const questions = etat.questions.filter(
    ({ module, question }) =>
      !reprises.has(question.id) &&
      (!sansBien || module.id !== MODULE_GARANTIES || estRepondue(reponses, question)),
  );
  return { metier, socle: { ...etat, ...etatDesQuestions(questions, reponses) } };
}

/** Who has no goods to pledge is asked to describe them by an offer that needs them, and by nobody else. */
function exigentUnBien(offres: readonly Offre[]): boolean {
  return offres.some(({ modules_requis }) => modules_requis?.includes(MODULE_GARANTIES));
}

/**
 * What she looks for, in dollars; 0 when she asks for nothing. Until she has told it, or all that the trade
 * counts it from, it would be the trade's usual amount: null. At work she alone knows it.
 */
export function montantCherche({ metier, socle }: EtatNiveau): number | null {
  const { env } = socle ?? metier.calcul;
  if (neDemandeRien(env)) return 0;
  if (estEnActivite(env)) return nombreConnu(env, 'montant_sollicite_usd');
  const compte = metier.prochaine === null || estDite(env.montant_sollicite_usd);
  return compte ? montantPourNiveau(env) : null;
}

/** Questions left to answer, by what they cost the user. */
export interface QuestionsRestantes {
  readonly metier: number;
  readonly socle: number;
  /** Stories, which take longer to tell. */
  readonly recits: number;
}

/** In one number; never 0 while the interview has something to ask. */
export function combienRestent(etat: EtatNiveau, reponses: Reponses): number {
  const { metier, socle, recits } = questionsRestantes(etat, reponses);
  const resteADire = etat.metier.prochaine ?? etat.socle?.prochaine;
  return Math.max(metier + socle + recits, resteADire ? 1 : 0);
}

/** What a project still has to answer for the plan of a level, wherever it stands today. */
export function questionsPourMonter(
  modele: Modele,
  socle: Socle | null | undefined,
  reponses: Reponses,
  params: Params,
  _niveauActuel: Niveau,
  niveauVise: Niveau,
  offres: readonly Offre[] = [],
): QuestionsRestantes {
  return questionsRestantes(
    etatNiveau(modele, socle, reponses, params, niveauVise, offres),
    reponses,
  );
}

export function questionsRestantes(
  { metier, socle }: EtatNiveau,
  reponses: Reponses,
): QuestionsRestantes {
  const aFaire = (socle?.questions ?? [])
    .map(({ question }) => question)
    .filter(
      (question) =>
        recitALire(reponses, question.id) !== null ||
        (!estRepondue(reponses, question) &&
          !question.extraction?.some(({ variable }) => estDite(reponses[cleExtraction(variable)]))),
    );
  const restent = sansRattrapages(aFaire);
  const recits = restent.filter(({ extraction = [] }) => extraction.length > 0).length;
  return { metier: metier.restantes, socle: restent.length - recits, recits };
}
