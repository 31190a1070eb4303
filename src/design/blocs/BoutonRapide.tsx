/*
 * Dresses the kit's `Bouton` as a compact reply whose icon takes an ink that suits the variant.
 */
import type { Icone } from '../icones/creerIcone';
import { Bouton, type BoutonProps } from '../kit/Bouton';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';

export interface BoutonRapideProps extends Pick<BoutonProps, 'titre' | 'onPress' | 'desactive'> {
  readonly icone?: Icone;
  readonly genre?: BoutonProps['variante'];
}

/** One reply of a `ReponsesRapides` row. */
export function BoutonRapide({ icone: Icone, genre = 'surface2', ...bouton }: BoutonRapideProps) {
  const { c, taille } = useTheme();
  const styles = useStyles(fabrique);
  // Only `principal` takes the ink for a green ground; the other variants, the default `surface2`
  // included, take the ordinary one.
  const encre = genre === 'principal' ? c.onGreen : c.ink;
  return (
    <Bouton
      {...bouton}
      compact
      variante={genre}
      icone={Icone && <Icone taille={taille.icone.normale} couleur={encre} />}
      style={styles.part}
    />
  );
}

/**
 * Replies side by side share the width equally, whatever the length of their titles.
 */
const fabrique = fabriqueStyles(() => ({ part: { flex: 1 } }));
