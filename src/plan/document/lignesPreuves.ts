/*
 * Gathers, theme by theme, the documents behind the figures that are justified, and leaves out a
 * theme for which there is no phrase to write.
 */
import type { Piece } from '../../core/documents/piece';
import { PROPOSITIONS_PIECES, THEMES_PROPOSES } from '../../engine/papers/propositionsPieces';
import { phraseJustifiePar, type Justification } from '../../engine/papers/reglesPieces';
import type { LigneTexte } from './Lignes';

/** By theme, how many documents back her figures. */
export function lignesPreuves(
  justifie: ReadonlyMap<string, Justification>,
  pieces: readonly Piece[],
): readonly LigneTexte[] {
  return THEMES_PROPOSES.flatMap((theme) => {
    const { libelle, declencheur } = PROPOSITIONS_PIECES[theme];
    const preuves = [...justifie].flatMap(([variable, justification]) =>
      justification.niveau === 'justifie' && declencheur(variable) ? justification.pieces : [],
    );
    // Filtering the documents by id, rather than counting the ids, counts a document once even
    // when it backs several figures of the theme.
    const phrase = phraseJustifiePar(pieces.filter(({ id }) => preuves.includes(id)));
    return phrase ? [{ texte: `${libelle} : ${phrase}`, marque: 'justifie' as const }] : [];
  });
}
