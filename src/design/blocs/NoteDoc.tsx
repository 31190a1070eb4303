/*
 * Writes its children as small muted text, which can shrink and wrap when it stands in a row.
 */
import type { ReactNode } from 'react';
import { Texte } from '../kit/Texte';
import { fabriqueStyles, useStyles } from '../theme/useStyles';

export function NoteDoc({ children }: { readonly children: ReactNode }) {
  return <Texte style={useStyles(fabrique).note}>{children}</Texte>;
}

const fabrique = fabriqueStyles(({ c, texte }) => ({
  note: { ...texte.corpsS, flexShrink: 1, color: c.muted },
}));
