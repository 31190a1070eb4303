/*
 * Draws a text input in a frame that can be pressed, with room for something on either side. A
 * press on the frame focuses the input, whose focus and blur events set `vise`, and `vise` colours
 * the border. The ref from `useChamp` serves the frame and, passed on, the caller.
 */
import { useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import { TextInput, type StyleProp, type TextInputProps, type ViewStyle } from 'react-native';
import { ZonePresse } from '../../platform/zonePresse';
import { useChamp } from '../kit/clavier';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';

export interface ChampBordeProps extends TextInputProps {
  readonly ref?: Ref<TextInput>;
  /** Stand in the box, before the text and after it. */
  readonly gauche?: ReactNode;
  readonly droite?: ReactNode;
  /**
   * Goes to the frame, while the inherited `style` goes to the input inside it.
   */
  readonly styleCadre?: StyleProp<ViewStyle>;
}

/** A field of one line in a box, whose border tells that she is typing there. */
export function ChampBorde({
  ref,
  gauche,
  droite,
  styleCadre,
  style,
  onFocus,
  onBlur,
  ...reste
}: ChampBordeProps) {
  const { c } = useTheme();
  const styles = useStyles(fabrique);
  const [vise, setVise] = useState(false);
  const champ = useChamp();
  // The input already holds the ref from `useChamp`, so the caller's ref is filled from it. This
  // runs once the input is mounted, hence the `!`.
  useImperativeHandle(ref, () => champ.current!);
  // The frame is kept out of the accessible elements and the tab order, which leaves the input
  // itself as the stop.
  return (
    <ZonePresse
      accessible={false}
      tabIndex={-1}
      onPress={() => champ.current?.focus()}
      style={[styles.cadre, vise && styles.vise, styleCadre]}
    >
      {gauche}
      <TextInput
        placeholderTextColor={c.muted}
        selectionColor={c.green}
        {...reste}
        ref={champ}
        onFocus={(evenement) => {
          // The caller's handler was taken out of `reste` so that it runs as well as this one, not
          // in its place.
          setVise(true);
          onFocus?.(evenement);
        }}
        onBlur={(evenement) => {
          setVise(false);
          onBlur?.(evenement);
        }}
        style={[styles.champ, style]}
      />
      {droite}
    </ZonePresse>
  );
}

const fabrique = fabriqueStyles(({ c, espace, rayon, taille, texte }) => ({
  cadre: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: espace.s,
    minHeight: taille.champ,
    paddingHorizontal: espace.l,
    borderRadius: rayon.champ,
    borderWidth: taille.bordEpais,
    borderColor: c.bordFort,
    backgroundColor: c.surface,
  },
  vise: { borderColor: c.green },
  champ: {
    ...texte.corpsL,
    flex: 1,
    alignSelf: 'stretch',
    // A browser's field would not grow narrower than its own idea of a text.
    minWidth: 0,
    paddingVertical: 0,
    color: c.ink,
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
}));
