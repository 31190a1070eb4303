/** The projects on the phone: each one whole under its own key, and a list of short summaries. */
import { estNiveau, NIVEAUX, type Niveau } from '../../engine/interview/niveaux';
import type { LigneChiffres } from '../../engine/finances/rubriquesImport';
import type { Reponses } from '../../engine/formulas/reponses';
import type { SuiviNiveaux } from '../../engine/interview/suivi';
import { estFiche, estTexteRempli } from '../storage/fiche';

export const CLE_PROJETS = 'projets';
export const CLE_PROJET_ACTIF = 'projet_actif';
/** The single project of older versions. */
export const CLE_ANCIEN_DOSSIER = 'dossier';
export const PREFIXE_PROJET = 'projet:';

export function cleProjet(id: string): string {
  return PREFIXE_PROJET + id;
}

/** Of the message that tells that a level of the plan is ready. */
export function clePlanPret({ id, niveau }: Pick<Projet, 'id' | 'niveau'>): string {
  return `plan_pret:${id}:${niveau}`;
}

/** The real accounts that the user brought in and confirmed. */
export interface ChiffresReels {
  readonly lignes: readonly LigneChiffres[];
  /** ISO 8601, UTC, like every time below. */
  readonly confirmeLe: string;
  /** SHA-256 of the lines' normalised text, in hexadecimal. */
  readonly empreinte: string;
}

export interface Projet {
  readonly id: string;
  readonly modeleId: string;
  readonly niveau: Niveau;
  readonly reponses: Reponses;
  /** Question id → address of the recording that waits for its text. */
  readonly vocaux: Readonly<Record<string, string>>;
  /** Questions whose recording will replace a typed answer. */
  readonly remplacements?: readonly string[];
  /** Texts written by the server, under the keys of textesRediges.ts, which also tells which still count. */
  readonly textesIA: Readonly<Record<string, string>>;
  /** By the same keys: what each text was written from. */
  readonly originauxIA?: Readonly<Record<string, string>>;
  /** The anonymous id of this project's journey in the usage measures. */
  readonly parcoursId: string;
  readonly debutLe: string;
  readonly modifieLe: string;
  /** The levels that she has finished, and whose reaching was measured. */
  readonly niveauxMesures?: readonly Niveau[];
  readonly offresVisees?: readonly string[];
  readonly rechercheFinancement?: boolean;
  readonly chiffresReels?: ChiffresReels;
}

/** The highest that she has finished, whatever she looks at since: her answers do not tell it for good. */
export function niveauFini({ niveauxMesures = [] }: Pick<Projet, 'niveauxMesures'>): Niveau | null {
  return [...NIVEAUX].reverse().find((niveau) => niveauxMesures.includes(niveau)) ?? null;
}

/** The level that her plan shows. */
export function niveauDuPlan(projet: Pick<Projet, 'niveau' | 'niveauxMesures'>): Niveau {
  return niveauFini(projet) ?? projet.niveau;
}

/** "archive" comes from older lists only. */
export type EtatProjet = 'en_cours' | 'plan_pret' | 'archive';

export interface ResumeProjet {
  readonly id: string;
  readonly modeleId: string;
  readonly nomProjet: string | null;
  readonly niveau: Niveau;
  readonly modifieLe: string;
  readonly etat: EtatProjet;
  readonly suivi?: SuiviNiveaux;
}

export function resumeDe(
  { id, modeleId, niveau, modifieLe }: Pick<Projet, 'id' | 'modeleId' | 'niveau' | 'modifieLe'>,
  nom: string | null,
  etat: EtatProjet,
  suivi?: SuiviNiveaux,
): ResumeProjet {
  const nomProjet = nom?.trim() || null;
  return { id, modeleId, nomProjet, niveau, modifieLe, etat, ...(suivi && { suivi }) };
}

/** The list names them without their trade until the phone has erased them whole: the next start goes on. */
export function resumesEffaces(ids: readonly string[]): readonly Partial<ResumeProjet>[] {
  return ids.map((id) => ({ id, modeleId: '' }));
}

/** The most recently changed first. */
export function trierResumes(liste: readonly ResumeProjet[]): readonly ResumeProjet[] {
  const moment = ({ modifieLe }: ResumeProjet) => Date.parse(modifieLe) || 0;
  return [...liste].sort((a, b) => moment(b) - moment(a));
}

/** A changed summary keeps its place, a new one goes first. */
export function avecResume(
  liste: readonly ResumeProjet[],
  resume: ResumeProjet,
): readonly ResumeProjet[] {
  return liste.some(({ id }) => id === resume.id)
    ? liste.map((autre) => (autre.id === resume.id ? resume : autre))
    : [resume, ...liste];
}

export function sansResume(
  liste: readonly ResumeProjet[],
  actifId: string | null,
  id: string,
): { readonly liste: readonly ResumeProjet[]; readonly actifId: string | null } {
  return {
    liste: liste.filter((resume) => resume.id !== id),
    actifId: actifId === id ? null : actifId,
  };
}

/** The list that a stored value holds, each entry repaired. The first of two equal ids wins. */
export function relireResumes(valeur: unknown): readonly ResumeProjet[] {
  const resumes = new Map<string, ResumeProjet>();
  for (const entree of Array.isArray(valeur) ? valeur : []) {
    const resume = relireResume(entree);
    if (resume && !resumes.has(resume.id)) resumes.set(resume.id, resume);
  }
  return [...resumes.values()];
}

function relireResume(entree: unknown): ResumeProjet | null {
  if (!estFiche(entree)) return null;
  const { id, modeleId, nomProjet, niveau, modifieLe, etat } = entree;
  if (!estTexteRempli(id) || typeof modeleId !== 'string') return null;
  const suivi = relireSuivi(entree.suivi);
  return {
    id,
    modeleId,
    nomProjet: estTexteRempli(nomProjet) ? nomProjet : null,
    niveau: estNiveau(niveau) ? niveau : 1,
    modifieLe: typeof modifieLe === 'string' ? modifieLe : new Date(0).toISOString(),
    etat: etat === 'plan_pret' || etat === 'archive' ? etat : 'en_cours',
    ...(suivi && { suivi }),
  };
}

function relireSuivi(valeur: unknown): SuiviNiveaux | null {
  if (!estFiche(valeur)) return null;
  const { avancement, restantes, pourMonter } = valeur;
  const complet = Array.isArray(avancement) && avancement.length === 4;
  if (!complet || !avancement.every((part) => estPositif(part) && part <= 1)) return null;
  if (!estPositif(restantes)) return null;
  return { avancement, restantes, pourMonter: estPositif(pourMonter) ? pourMonter : null };
}

function estPositif(valeur: unknown): valeur is number {
  return typeof valeur === 'number' && valeur >= 0;
}
