/** The user's check of what the server has read: nothing counts before she has confirmed it. */
import type { Modele } from '../../data/schema';
import type { CiblePiece, ResultatLecture } from '../../core/documents/piece';
import { sansMilliers } from '../../engine/formulas/montantEcrit';
import { estDite, type Reponses } from '../../engine/formulas/reponses';
import type { LigneLue, OperationLue } from '../../engine/papers/lecturePieces';
import { estVenteParJourUsd } from '../../engine/papers/propositionsPieces';
import {
  ventesParJourUsd,
  type OperationEcrite,
  type ResumeOperations,
} from '../../engine/papers/resumeOperations';

export interface LigneRevue {
  /** From 0, as read. */
  readonly rang: number;
  readonly coche: boolean;
  /** Whether `operation` differs from `lue`. */
  readonly corrigee: boolean;
  readonly operation: OperationEcrite;
  readonly lue: OperationEcrite;
  /** Where the photo says it. */
  readonly lignes: readonly LigneLue[];
}

/** The trade's question on sales per day, in dollars. */
export interface QuestionVentes {
  readonly id: string;
  readonly variable: string;
}

export interface ConfirmationLecture {
  /** Empty when the confirmation changes no answer. */
  readonly reponses: Reponses;
  /** What the document backs from now on. */
  readonly cible: CiblePiece | null;
  /** What was right as read, and what had to be corrected: "ligne:1", or a variable. */
  readonly confirmees: readonly string[];
  readonly corrigees: readonly string[];
}

export const MARQUE_DOCUMENT = 'document';

/** What is complete starts ticked. */
export function lignesDeRevue(operations: readonly OperationLue[]): readonly LigneRevue[] {
  return operations.map(({ operation: ecrite, lignes }, rang) => {
    const operation = sansMoins(ecrite);
    return {
      rang,
      coche: operationComplete(operation),
      corrigee: false,
      operation,
      lue: operation,
      lignes,
    };
  });
}

/** Many statements write with a minus what goes out. */
function sansMoins(operation: OperationEcrite): OperationEcrite {
  const { montant, sens } = operation;
  return montant === null || sens === 'entree'
    ? operation
    : { ...operation, montant: Math.abs(montant) };
}

export function operationComplete({ montant, sens, devise }: OperationEcrite): boolean {
  return montant !== null && montant > 0 && sens !== null && devise !== null;
}

export function basculerLigne(ligne: LigneRevue): LigneRevue {
  return { ...ligne, coche: !ligne.coche };
}

/** What was read, typed again, is no correction. */
export function corrigerLigne(ligne: LigneRevue, change: Partial<OperationEcrite>): LigneRevue {
  const operation = { ...ligne.operation, ...change };
  const champs = ['date', 'libelle', 'montant', 'sens', 'devise'] as const;
  return {
    ...ligne,
    operation,
    corrigee: champs.some((champ) => operation[champ] !== ligne.lue[champ]),
  };
}

/** Null for what is no amount, which leaves the line incomplete. */
export function correctionMontant(texte: string): { readonly montant: number | null } {
  const montant = Number(sansMilliers(texte).replace(',', '.'));
  return { montant: Number.isFinite(montant) && montant > 0 ? montant : null };
}

export function operationsRetenues(lignes: readonly LigneRevue[]): readonly OperationEcrite[] {
  return lignes.filter(estRetenue).map(({ operation }) => operation);
}

/** A tick does not make a line complete. */
function estRetenue({ coche, operation }: LigneRevue): boolean {
  return coche && operationComplete(operation);
}

/**
 * None where her book holds other money than the question asks for: today's sales, of who tells those of a
 * larger business, or what his drivers pay a rider.
 */
export function questionVentesParJour(
  modele: Pick<Modele, 'entretien'> | null,
  { q_stade: stade, q_mode: conduite }: Reponses = {},
): QuestionVentes | null {
  if (stade === 'agrandir' || (estDite(conduite) && conduite !== 'moi_meme')) return null;
  for (const { id, type, unite, variable } of modele?.entretien ?? []) {
    if (type === 'montant' && unite === 'USD' && variable && estVenteParJourUsd(variable)) {
      return { id, variable };
    }
  }
  return null;
}

export function appliquerConfirmation({
  lignes,
  resume,
  question,
  accepteVentes,
  tauxConfirme,
}: {
  readonly lignes: readonly LigneRevue[];
  /** Of the operations retained. */
  readonly resume: ResumeOperations;
  readonly question: QuestionVentes | null;
  readonly accepteVentes: boolean;
  /** Francs per dollar, as the user confirmed it for these sales. */
  readonly tauxConfirme: number | null;
}): ConfirmationLecture {
  const retenues = lignes.filter(estRetenue);
  const marques = (corrigees: boolean) =>
    retenues
      .filter(({ corrigee }) => corrigee === corrigees)
      .map(({ rang }) => `ligne:${rang + 1}`);
  const confirmees = marques(false);
  const corrigees = marques(true);

  const ventes = ventesParJourUsd(resume, tauxConfirme);
  if (retenues.length === 0 || !question || !accepteVentes || ventes.etat !== 'ok') {
    return { reponses: {}, cible: null, confirmees, corrigees };
  }
  const { id, variable } = question;
  return {
    reponses: { [id]: ventes.valeurUsd },
    cible: { questionId: id, sousQuestionId: null, element: null, variables: [variable] },
    // Sales that rest on a corrected line are corrected too.
    ...(corrigees.length > 0
      ? { confirmees, corrigees: [...corrigees, variable] }
      : { confirmees: [...confirmees, variable], corrigees }),
  };
}

export function lectureDePiece(
  luLe: string,
  { confirmees, corrigees }: ConfirmationLecture,
): ResultatLecture {
  return { luLe, confirmees, corrigees };
}

export function lectureDocumentConfirmee(luLe: string): ResultatLecture {
  return { luLe, confirmees: [MARQUE_DOCUMENT], corrigees: [] };
}
