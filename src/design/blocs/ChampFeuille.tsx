import { TextInput, type TextInputProps } from 'react-native';
import { useChamp } from '../kit/clavier';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';

export interface ChampFeuilleProps extends TextInputProps {
  /** For a text of several lines. */
  readonly long?: boolean;
}

/** The text field of a bottom sheet. */
export function ChampFeuille({ long = false, multiline, style, ...reste }: ChampFeuilleProps) {
  const { c } = useTheme();
  const styles = useStyles(fabrique);
  const champ = useChamp();
  return (
    <TextInput
      placeholderTextColor={c.muted}
      selectionColor={c.green}
      {...reste}
      ref={champ}
      multiline={long || multiline}
      style={[styles.champ, long && styles.long, style]}
    />
  );
}

const fabrique = fabriqueStyles(({ c, espace, ombre, rayon, taille, texte }) => ({
  champ: {
    ...texte.corpsL,
    minHeight: taille.champ,
    paddingVertical: 0,
    paddingHorizontal: espace.x18,
    borderRadius: rayon.champ,
    borderWidth: taille.bordEpais,
    borderColor: c.bordFort,
    backgroundColor: c.surface,
    color: c.ink,
    ...ombre.champ,
    // Only a browser draws a ring round a field, in black.
    outlineColor: c.green,
  },
  long: {
    minHeight: 2 * taille.champ,
    paddingVertical: espace.l,
    paddingHorizontal: espace.l,
    textAlignVertical: 'top',
    // A phone's field grows with its text by itself.
    ...({ fieldSizing: 'content' } as object),
  },
}));
