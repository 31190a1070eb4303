/*
 * Draws one answer as a pressable row with a mark, a label and an optional word under it. `choisi`
 * comes from the caller and a press only calls `onPress`, so the answer does not change until the
 * caller passes a new value. `multiple` changes both the mark and the role, while `couleursOption`
 * gives the colours for either state.
 */
import { View, type PressableProps, type StyleProp, type TextStyle } from 'react-native';
import { couleursOption } from '../kit/couleurs';
import { MarqueCase } from '../kit/MarqueCase';
import { MarqueRadio } from '../kit/MarqueRadio';
import { Presse } from '../kit/Presse';
import { Texte } from '../kit/Texte';
import { propsTitre } from '../theme/theme';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';

export interface OptionProps {
  readonly libelle: string;
  readonly choisi?: boolean;
  readonly onPress?: PressableProps['onPress'];
  /** Several answers may be chosen. */
  readonly multiple?: boolean;
  /** Says under the label whether it is chosen. */
  readonly mot?: string;
  /** When it must differ from what is written. */
  readonly accessibilityLabel?: string;
  /**
   * Applied last to the label, so it overrides the size, colour and font set before it.
   */
  readonly styleTitre?: StyleProp<TextStyle>;
}

/** One answer of a choice. */
export function Option({
  libelle,
  choisi = false,
  onPress,
  multiple = false,
  mot,
  accessibilityLabel,
  styleTitre,
}: OptionProps) {
  const theme = useTheme();
  const styles = useStyles(fabrique);
  // Background, border, ink, font and radio mark all follow `choisi` through this one call;
  // `MarqueCase` gets only the state.
  const couleurs = couleursOption(theme, choisi);
  // The role and the drawn mark both follow `multiple` and must change together. The label is
  // "libelle, mot" when there is a word; an `accessibilityLabel` replaces all of it, so it has to
  // include the word if that should be heard.
  return (
    <Presse
      role={multiple ? 'checkbox' : 'radio'}
      aria-label={accessibilityLabel ?? (mot ? `${libelle}, ${mot}` : libelle)}
      aria-checked={choisi}
      onPress={onPress}
      styleInterne={[styles.option, { backgroundColor: couleurs.fond, borderColor: couleurs.bord }]}
    >
      {multiple ? (
        <MarqueCase cochee={choisi} />
      ) : (
        <MarqueRadio choisie={choisi} couleur={couleurs.coche} />
      )}
      <View style={styles.textes}>
        <Texte
          {...propsTitre(theme)}
          style={[
            theme.texte.option,
            { color: couleurs.encre, fontFamily: couleurs.police },
            styleTitre,
          ]}
        >
          {libelle}
        </Texte>
        {mot && <Texte style={[styles.mot, choisi && styles.motChoisi]}>{mot}</Texte>}
      </View>
    </Presse>
  );
}

/**
 * The border has the same width whether chosen or not, so choosing changes its colour without
 * moving the content.
 */
const fabrique = fabriqueStyles(({ c, espace, rayon, taille, texte }) => ({
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: espace.x14,
    minHeight: taille.option,
    paddingVertical: espace.m,
    paddingHorizontal: espace.l,
    borderRadius: rayon.option,
    borderWidth: taille.bordEpais,
  },
  textes: { flex: 1 },
  mot: { ...texte.etiquette, color: c.muted },
  motChoisi: { color: c.pos },
}));
