/*
 * Draws plain rows in one group; the narrowed type leaves out `onPress`, and rows are keyed by
 * position since they carry no identifier.
 */
import { LigneDoc, type LigneDocProps } from '../../design/blocs/LigneDoc';
import { GroupeLignes } from '../../design/kit/GroupeLignes';

/** What a row of the plan says. */
export type LigneTexte = Pick<LigneDocProps, 'titre' | 'texte' | 'marque' | 'mot'>;

export function Lignes({ lignes }: { readonly lignes: readonly LigneTexte[] }) {
  return (
    <GroupeLignes>
      {lignes.map((ligne, i) => (
        <LigneDoc key={i} {...ligne} />
      ))}
    </GroupeLignes>
  );
}
