/** Which kind of document each photo question asks for. */
import type { CodeNature } from '../engine/papers/reglesPieces';

export interface NatureDemandee {
  readonly nature: CodeNature;
  /** The required document that the photo provides. */
  readonly pieceExigeeId: string | null;
}

/** By question; the photo of a list's row by the question, "/" and its field. */
export const NATURE_DE_QUESTION: ReadonlyMap<string, NatureDemandee> = new Map([
  ['q_piece_identite', { nature: 'identite', pieceExigeeId: 'piece_identite' }],
  ['q_rccm_photo', { nature: 'document_entreprise', pieceExigeeId: 'rccm' }],
  ['q_idnat_photo', { nature: 'document_entreprise', pieceExigeeId: 'id_nat' }],
  ['q_logo', { nature: 'logo', pieceExigeeId: 'logo' }],
  ['q_lettres_intention', { nature: 'contrat_client', pieceExigeeId: 'contrats_clients' }],
  ['q_fournisseurs/qf_proforma', { nature: 'devis', pieceExigeeId: 'proforma' }],
  ['q_photo_comptes', { nature: 'cahier_caisse', pieceExigeeId: 'comptes_annee_passee' }],
  ['q_photo_releves', { nature: 'releve_bancaire', pieceExigeeId: 'releves_bancaires' }],
  ['q_garanties/qg_photo', { nature: 'titre_garantie', pieceExigeeId: 'titres_garanties' }],
  ['q_photo_local', { nature: 'lieu', pieceExigeeId: null }],
]);

export function natureDeQuestion(
  questionId: string,
  sousQuestionId?: string | null,
): NatureDemandee {
  return (
    (sousQuestionId && NATURE_DE_QUESTION.get(`${questionId}/${sousQuestionId}`)) ||
    NATURE_DE_QUESTION.get(questionId) || { nature: 'autre', pieceExigeeId: null }
  );
}

/** Papers of the enterprise that no question asks to see. */
const SANS_QUESTION = ['nif', 'statuts', 'attestation_fiscale'];

/** The kind of document that provides a required one. */
export function natureExigee(exigee: string): CodeNature {
  const demandees = [...NATURE_DE_QUESTION.values()];
  const demandee = demandees.find(({ pieceExigeeId }) => pieceExigeeId === exigee);
  return demandee?.nature ?? (SANS_QUESTION.includes(exigee) ? 'document_entreprise' : 'autre');
}
