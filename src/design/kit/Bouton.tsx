/*
 * Draws a button with a title, in colours that depend on the theme, the variant and whether it
 * lies on a hero block. `couleursBouton` settles these, and the ink is passed on to the spinner,
 * to the title and, through `Debut`, to an icon component. While the button is busy the title is
 * not drawn, but it remains the label for the screen reader.
 */
import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  View,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import type { Icone } from '../icones/creerIcone';
import type { Theme } from '../theme/theme';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';
import { useSurHeros } from './ContexteHeros';
import { couleursBoutonPur, type JeuCouleurs, type VarianteBouton } from './couleurs';
import { Presse } from './Presse';
import { Texte } from './Texte';

export interface BoutonProps {
  readonly titre: string;
  readonly onPress?: PressableProps['onPress'];
  readonly variante?: VarianteBouton;
  /** Drawn in the title's ink; or an element of its own, or an emoji. */
  readonly icone?: Icone | ReactNode;
  readonly desactive?: boolean;
  /** Busy: a spinner takes the place of the title. */
  readonly chargement?: boolean;
  readonly compact?: boolean;
  /**
   * Goes to the outside of `Presse`, whereas the colours, height and padding belong to its inner
   * style.
   */
  readonly style?: StyleProp<ViewStyle>;
}

export function Bouton({
  titre,
  onPress,
  variante = 'principal',
  icone,
  desactive = false,
  chargement = false,
  compact = false,
  style,
}: BoutonProps) {
  const styles = useStyles(fabrique);
  const { fond, encre, bord } = couleursBouton(useTheme(), variante, useSurHeros());
  // Takes the text style of a link and a minimum height of its own. That height comes after the
  // one for `compact` in the style list, so a button that is both gets `taille.cible`.
  const discret = variante === 'discret';

  return (
    <Presse
      role="button"
      aria-label={titre}
      occupe={chargement}
      disabled={desactive}
      onPress={onPress}
      style={style}
      styleInterne={[
        styles.corps,
        compact && styles.compact,
        discret && styles.discret,
        { backgroundColor: fond },
        bord !== undefined && [styles.borde, { borderColor: bord }],
        desactive && styles.desactive,
      ]}
    >
      {chargement ? (
        <ActivityIndicator aria-hidden color={encre} />
      ) : (
        <View style={styles.contenu}>
          <Debut icone={icone} encre={encre} />
          <Texte style={[discret ? styles.lien : styles.titre, { color: encre }]}>{titre}</Texte>
        </View>
      )}
    </Presse>
  );
}

/**
 * Tells the forms of `icone` apart by their `typeof`: a string is an emoji, a function is an icon
 * component, and anything else is returned as it is.
 */
function Debut({ icone, encre }: Pick<BoutonProps, 'icone'> & { readonly encre: string }) {
  const { taille } = useTheme();
  const styles = useStyles(fabrique);
  // React Native accepts bare text only inside a text component, so a string must not reach the
  // next line. It is given no ink.
  if (typeof icone === 'string') return <Texte style={styles.emoji}>{icone}</Texte>;
  // Elements pass through here, and so does `undefined`, which draws nothing. An icon has to be a
  // plain function, as those of `creerIcone` are: a component wrapped in `memo` is an object and
  // would be returned like an element.
  if (typeof icone !== 'function') return icone;
  // JSX reads a lowercase tag as a built-in element, so the component needs a capitalised name.
  const Icone = icone;
  return <Icone taille={taille.icone.normale} couleur={encre} />;
}

/** For a screen that draws an icon of its own in a button. */
export function couleursBouton(
  theme: Theme,
  variante: VarianteBouton,
  surHeros = false,
): JeuCouleurs {
  // A variant that yields no colours gets those of the main button, asked for without `surHeros`.
  return couleursBoutonPur(theme, variante, surHeros) ?? couleursBoutonPur(theme, 'principal');
}

/**
 * The heights are minimums and the title may shrink, so a long title wraps beside its icon and
 * makes the button taller.
 */
const fabrique = fabriqueStyles(({ espace, rayon, taille, texte }) => ({
  corps: {
    // Side by side, buttons are as high as the highest.
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: taille.bouton,
    paddingHorizontal: espace.x22,
    paddingVertical: espace.s,
    borderRadius: rayon.bouton,
  },
  compact: { minHeight: taille.boutonCompact },
  discret: { minHeight: taille.cible },
  borde: { borderWidth: taille.bordEpais },
  desactive: { opacity: taille.opaciteDesactive },
  contenu: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: espace.x10,
  },
  emoji: { fontSize: texte.corpsL.fontSize },
  titre: { ...texte.bouton, flexShrink: 1, textAlign: 'center' },
  lien: { ...texte.lien, flexShrink: 1, textAlign: 'center' },
}));
