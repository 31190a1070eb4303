/** What she tells to one question and another one asks too: she is not asked twice. */
import type { Valeur } from '../../data/schema';
import { DUREE_MAX_MOIS } from './duree';
import { estListe } from './fiche';
import { nomSeul } from './nomSeul';
import { estTexteDit, texteDit, type Reponses } from './reponses';

interface Lieu {
  readonly question: string;
  readonly variable: string;
}

/** Nothing for a skipped question or a story misread. */
type Lecture = (valeur: Valeur | undefined) => Valeur | undefined;

/**
 * Asked by the trades and by the common base, each under a question and a variable of its own. Told to
 * one, such a fact is known to both. The base's word is kept when both were told: its question is the one
 * that stories and corrections answer.
 */
interface FaitCommun {
  readonly metier: Lieu;
  readonly socle: Lieu;
  readonly lire: Lecture;
}

const FAITS_COMMUNS: readonly FaitCommun[] = [
  {
    metier: { question: 'q_rccm', variable: 'a_rccm' },
    socle: { question: 'q_a_rccm', variable: 'entreprise_formalisee' },
    lire: (valeur) => (typeof valeur === 'boolean' ? valeur : undefined),
  },
  {
    metier: { question: 'q_duree_remboursement', variable: 'duree_remboursement_mois' },
    socle: { question: 'q_duree', variable: 'duree_pret_mois' },
    lire: (valeur) =>
      typeof valeur === 'number' && valeur > 0 && valeur <= DUREE_MAX_MOIS ? valeur : undefined,
  },
];

/** Settled by an answer to something else, until its own question is answered. */
interface FaitDeduit {
  readonly variable: string;
  readonly dit: Lieu;
  readonly lire: Lecture;
}

const FAITS_DEDUITS: readonly FaitDeduit[] = [
  {
    variable: 'entreprise_existe',
    dit: { question: 'q_stade', variable: 'stade_projet' },
    lire: (stade) => (estTexteDit(stade) ? stade !== 'a_creer' : undefined),
  },
  {
    variable: 'nom_entreprise',
    dit: { question: 'q_nom_projet', variable: 'nom_projet' },
    lire: (nom) => (estTexteDit(nom) ? nomSeul(nom) || undefined : undefined),
  },
  {
    variable: 'experience_annees',
    dit: { question: 'q_experience', variable: 'experience_metier' },
    lire: (experience) => (experience === 'jamais' ? 0 : undefined),
  },
  {
    variable: 'objet_credit',
    dit: { question: 'q_usage_financement', variable: 'usage_financement' },
    lire: (usage) => texteDit(usage) || undefined,
  },
  {
    variable: 'garanties',
    dit: { question: 'q_garanties_simples', variable: 'garanties_simples' },
    lire: (simples) => (estListe(simples) && simples.length === 0 ? simples : undefined),
  },
];

/** By variable, what the trade and the base both ask, once either was told. */
export function faitsCommuns(reponses: Reponses): Readonly<Record<string, Valeur>> {
  const faits: Record<string, Valeur> = {};
  for (const fait of FAITS_COMMUNS) {
    const { metier, socle, lire } = fait;
    const valeur = ditAuSocle(fait, reponses) ?? lire(reponses[metier.question]);
    if (valeur === undefined) continue;
    faits[metier.variable] = valeur;
    faits[socle.variable] = valeur;
  }
  return faits;
}

/** By variable, what answers to something else settle. The base alone asks for these. */
export function faitsDeduits(reponses: Reponses): Readonly<Record<string, Valeur>> {
  const faits: Record<string, Valeur> = {};
  for (const { variable, dit, lire } of FAITS_DEDUITS) {
    const valeur = lireDit(dit, lire, reponses);
    if (valeur !== undefined) faits[variable] = valeur;
  }
  return faits;
}

/** Where the base asks what this question of the trade asks. */
export function memeFaitAuSocle(idQuestion: string): Lieu | undefined {
  return faitDe(idQuestion)?.socle;
}

/** The base's question, once it was told what this one of the trade asks. */
export function repriseDuSocle(reponses: Reponses, idQuestion: string): string | undefined {
  const fait = faitDe(idQuestion);
  return fait && ditAuSocle(fait, reponses) !== undefined ? fait.socle.question : undefined;
}

/** Of the two questions that ask what this one asks, the one that was told it. */
export function questionDite(reponses: Reponses, idQuestion: string): string {
  const fait = FAITS_COMMUNS.find(({ metier, socle }) =>
    [metier.question, socle.question].includes(idQuestion),
  );
  if (!fait) return idQuestion;
  if (ditAuSocle(fait, reponses) !== undefined) return fait.socle.question;
  const ditAuMetier = fait.lire(reponses[fait.metier.question]) !== undefined;
  return ditAuMetier ? fait.metier.question : idQuestion;
}

function faitDe(idQuestion: string): FaitCommun | undefined {
  return FAITS_COMMUNS.find(({ metier }) => metier.question === idQuestion);
}

function ditAuSocle({ socle, lire }: FaitCommun, reponses: Reponses): Valeur | undefined {
  return lireDit(socle, lire, reponses);
}

function lireDit(
  { question, variable }: Lieu,
  lire: Lecture,
  reponses: Reponses,
): Valeur | undefined {
  return lire(reponses[question]) ?? lire(reponses[`x:${variable}`]);
}
