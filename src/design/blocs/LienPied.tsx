/*
 * Draws a link that can be pressed, its title and optional icon in one ink: green for the link to
 * take first, softer otherwise. The outer style lets it shrink in its row, while the inner one
 * lays out the content and keeps a minimum height. Whether something is unfolded is the caller's
 * to know.
 */
import type { PressableProps } from 'react-native';
import type { Icone } from '../icones/creerIcone';
import { Presse } from '../kit/Presse';
import { Texte } from '../kit/Texte';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';

export interface LienPiedProps {
  readonly titre: string;
  readonly icone?: Icone;
  readonly onPress?: PressableProps['onPress'];
  /** The link to take first. */
  readonly vert?: boolean;
  /** For a link that unfolds something: whether it is there. */
  readonly deplie?: boolean;
}

/** One link of a `PiedLiens` row. */
export function LienPied({ titre, icone: Icone, onPress, vert = false, deplie }: LienPiedProps) {
  const { c, taille } = useTheme();
  const styles = useStyles(fabrique);
  const encre = vert ? c.green : c.inkDoux;
  // Without `deplie`, `aria-expanded` stays undefined; `false` would present a plain link as
  // something closed.
  return (
    <Presse
      role="button"
      aria-label={titre}
      aria-expanded={deplie}
      onPress={onPress}
      style={styles.place}
      styleInterne={styles.lien}
    >
      {Icone && <Icone taille={taille.icone.normale} couleur={encre} />}
      <Texte style={[styles.titre, { color: encre }]}>{titre}</Texte>
    </Presse>
  );
}

/**
 * Both the place and the title may shrink, so a long title can wrap instead of pushing its
 * neighbours.
 */
const fabrique = fabriqueStyles(({ espace, rayon, taille, texte }) => ({
  place: { flexShrink: 1 },
  lien: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: espace.xs,
    minHeight: taille.cible,
    paddingHorizontal: espace.s,
    borderRadius: rayon.puce,
  },
  titre: { ...texte.etiquette, flexShrink: 1 },
}));
