/*
 * Draws a round button that holds nothing but an icon. The variant gives its colours through
 * `couleursRond`, the size picks a style by name, and `Presse` takes the press and the disabled
 * state.
 */
import type { PressableProps, StyleProp, ViewStyle } from 'react-native';
import type { Icone } from '../icones/creerIcone';
import type { Theme } from '../theme/theme';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';
import type { JeuCouleurs } from './couleurs';
import { Presse } from './Presse';

export type VarianteRond = 'surface' | 'surface2' | 'btn' | 'green';

export interface BoutonRondProps {
  readonly icone: Icone;
  /**
   * Required, because the button shows no text that could name it.
   */
  readonly accessibilityLabel: string;
  readonly onPress?: PressableProps['onPress'];
  readonly variante?: VarianteRond;
  /**
   * Also the name of a style in `fabrique`: a new size needs an entry there, or it is drawn as
   * `normal`.
   */
  readonly taille?: 'normal' | 'grand' | 'barre';
  readonly desactive?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

export function BoutonRond({
  icone: Icone,
  accessibilityLabel,
  onPress,
  variante = 'surface',
  taille = 'normal',
  desactive = false,
  style,
}: BoutonRondProps) {
  const theme = useTheme();
  const styles = useStyles(fabrique);
  // A variant unknown at run time gives `undefined`, which cannot be taken apart, so the colours
  // of `surface` step in.
  const { fond, encre, bord } = couleursRond(theme, variante) ?? couleursRond(theme, 'surface');

  return (
    <Presse
      role="button"
      aria-label={accessibilityLabel}
      disabled={desactive}
      onPress={onPress}
      style={style}
      styleInterne={[
        styles.rond,
        styles[taille] ?? styles.normal,
        { backgroundColor: fond },
        bord !== undefined && [styles.borde, { borderColor: bord }],
        desactive && styles.desactive,
      ]}
    >
      <Icone taille={theme.taille.icone.ronde} couleur={encre} />
    </Presse>
  );
}

/**
 * In the dark theme `btn` gives the same pair as `green`. Only `surface` has a `bord`, and the
 * component draws a border only where there is one.
 */
export function couleursRond({ c, nom }: Theme, variante: VarianteRond): JeuCouleurs {
  const vert = { fond: c.green, encre: c.onGreen };
  const variantes: Record<VarianteRond, JeuCouleurs> = {
    surface: { fond: c.surface, encre: c.ink, bord: c.bord },
    surface2: { fond: c.surface2, encre: c.ink },
    btn: nom === 'sombre' ? vert : { fond: c.btn, encre: c.onBtn },
    green: vert,
  };
  return variantes[variante];
}

/**
 * The shadow sits in `borde`, so a button without a border casts none. Width and height are equal
 * in each size, which together with the pill radius makes the circle.
 */
const fabrique = fabriqueStyles(({ ombre, rayon, taille }) => ({
  rond: { alignItems: 'center', justifyContent: 'center', borderRadius: rayon.pilule },
  normal: { width: taille.rond, height: taille.rond },
  grand: { width: taille.bouton, height: taille.bouton },
  barre: { width: taille.rondBarre, height: taille.rondBarre },
  borde: { borderWidth: taille.fin, ...ombre.carte },
  desactive: { opacity: taille.opaciteDesactive },
}));
