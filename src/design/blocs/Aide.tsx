/*
 * Draws a centred, muted text in small body type, with styles built from the theme by the factory
 * below.
 */
import { Texte } from '../kit/Texte';
import { fabriqueStyles, useStyles } from '../theme/useStyles';

/** What to do now, under the controls. */
export function Aide({ texte }: { readonly texte: string }) {
  return <Texte style={useStyles(fabrique).aide}>{texte}</Texte>;
}

const fabrique = fabriqueStyles(({ c, texte }) => ({
  aide: { ...texte.corpsS, alignSelf: 'center', color: c.muted, textAlign: 'center' },
}));
