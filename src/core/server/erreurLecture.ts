/** Why the server has not read a document's photo. */

export type CodeLecture =
  | 'trop_lourd'
  | 'format'
  | 'trop_de_lectures'
  | 'indisponible'
  | 'invalide'
  | 'inconnue'
  | 'delai'
  | 'annule'
  | 'hors_reseau';

export class ErreurLecture extends Error {
  override readonly name = 'ErreurLecture';

  /** `statut` is the answer's, or null when there was none. */
  constructor(
    readonly code: CodeLecture,
    readonly statut: number | null = null,
  ) {
    super(['lecture', code, statut].filter((partie) => partie !== null).join(':'));
  }
}

const CODES: Readonly<Record<number, CodeLecture>> = {
  400: 'invalide',
  413: 'trop_lourd',
  415: 'format',
  429: 'trop_de_lectures',
  502: 'indisponible',
  503: 'indisponible',
};

export function codeDeStatut(statut: number): CodeLecture {
  return CODES[statut] ?? 'inconnue';
}
