import { View } from 'react-native';
import { libelleBadgeChiffre } from '../kit/libelles';
import { Texte } from '../kit/Texte';
import { fabriqueStyles, useStyles } from '../theme/useStyles';

export interface PastilleProps {
  readonly valeur?: number;
  /** The largest count written out. */
  readonly max?: number;
  /** With nothing to count, a bare dot stays. */
  readonly point?: boolean;
}

/** The red count of things not yet seen. What carries it says the count where it matters. */
export function Pastille({ valeur, max, point = false }: PastilleProps) {
  const styles = useStyles(fabrique);
  const libelle = libelleBadgeChiffre(valeur, max);
  if (libelle) {
    return (
      <View aria-hidden style={styles.capsule}>
        <Texte style={styles.texte}>{libelle}</Texte>
      </View>
    );
  }
  return point ? <View aria-hidden style={styles.point} /> : null;
}

const fabrique = fabriqueStyles(({ c, espace, rayon, taille, texte }) => ({
  capsule: {
    alignItems: 'center',
    justifyContent: 'center',
    // Round around one digit, whatever the text size.
    minWidth: texte.miniGras.lineHeight + 2 * taille.pointNonLu.cerne,
    paddingHorizontal: espace.x6,
    borderRadius: rayon.pilule,
    borderWidth: taille.pointNonLu.cerne,
    borderColor: c.nav,
    backgroundColor: c.badge,
  },
  texte: { ...texte.miniGras, color: c.surHeros, textAlign: 'center' },
  point: {
    width: taille.pointNonLu.diametre,
    height: taille.pointNonLu.diametre,
    borderRadius: rayon.pilule,
    backgroundColor: c.badge,
  },
}));
