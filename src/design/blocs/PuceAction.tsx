/*
 * Draws a small pill that runs an action, with an optional icon before its title. Unlike `Puce` it
 * has no selected state, so its colours are fixed in the style sheet.
 */
import type { PressableProps } from 'react-native';
import type { Icone } from '../icones/creerIcone';
import { Presse } from '../kit/Presse';
import { Texte } from '../kit/Texte';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';

export interface PuceActionProps {
  readonly titre: string;
  readonly onPress?: PressableProps['onPress'];
  readonly icone?: Icone;
}

/** A small action beside the main ones. */
export function PuceAction({ titre, onPress, icone: Icone }: PuceActionProps) {
  const { c, taille } = useTheme();
  const styles = useStyles(fabrique);
  return (
    <Presse
      role="button"
      aria-label={titre}
      onPress={onPress}
      style={styles.place}
      styleInterne={styles.puce}
    >
      {Icone && <Icone taille={taille.icone.petite} couleur={c.ink} />}
      <Texte style={styles.titre}>{titre}</Texte>
    </Presse>
  );
}

/**
 * `alignSelf` keeps the pill as wide as its content in a column. A long title stops at the
 * parent's width and wraps, and the minimum height lets the pill grow.
 */
const fabrique = fabriqueStyles(({ c, espace, rayon, taille, texte }) => ({
  place: { alignSelf: 'flex-start', maxWidth: '100%' },
  puce: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: espace.s,
    minHeight: taille.cible,
    paddingVertical: espace.xs,
    paddingHorizontal: espace.x14,
    borderRadius: rayon.pilule,
    backgroundColor: c.surface2,
  },
  titre: { ...texte.etiquette, flexShrink: 1, color: c.ink },
}));
