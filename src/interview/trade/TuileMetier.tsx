/*
 * Draws a trade as a touchable tile, with a picture on top and its label below, and a variant with
 * a plus sign that stands for all the trades. Image prefers a photo, then an icon, then a drawing,
 * and keeps the top the same height whichever it is, so that labels line up across a row.
 */
import { View, type PressableProps } from 'react-native';
import * as Icones from '../../design/icones/icones';
import { PastilleIcone } from '../../design/kit/PastilleIcone';
import { Photo } from '../../design/kit/Photo';
import { Presse } from '../../design/kit/Presse';
import { Texte } from '../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';
import type { Visuel } from './ResultatPropose';

export interface TuileMetierProps extends Visuel {
  readonly libelle: string;
  /**
   * The label shown is used when this is left out; a caller can pass a fuller name than the short
   * one that fits the tile.
   */
  readonly accessibilityLabel?: string;
  readonly onPress?: PressableProps['onPress'];
}

/** One trade of a grid. */
export function TuileMetier({
  libelle,
  accessibilityLabel = libelle,
  onPress,
  ...visuel
}: TuileMetierProps) {
  const styles = useStyles(fabrique);
  // The label may take one line per word, so a label of two words gets at most two lines. The
  // outer style makes the pressable grow in its grid place and the inner one draws the tile
  // itself.
  return (
    <Presse
      role="button"
      aria-label={accessibilityLabel}
      onPress={onPress}
      style={styles.place}
      styleInterne={styles.tuile}
    >
      <Image {...visuel} />
      <View style={styles.bas}>
        {/* No word is cut: with more lines than words, the letters get smaller. */}
        <Texte
          adjustsFontSizeToFit
          numberOfLines={libelle.split(' ').length}
          style={styles.libelle}
        >
          {libelle}
        </Texte>
      </View>
    </Presse>
  );
}

/** The tile behind which all the trades are. */
export function TuileTousLesMetiers({
  libelle,
  onPress,
}: Pick<TuileMetierProps, 'libelle' | 'onPress'>) {
  // Goes through the normal tile with an icon and no photo, so it keeps the size and the label
  // rules of its neighbours.
  return <TuileMetier libelle={libelle} icone={Icones.Plus} onPress={onPress} />;
}

/**
 * Unlike a photo, an icon or a drawing does not fill the top, so it is centred in a band. The band
 * is drawn even when there is no picture at all, which keeps the label in its place.
 */
function Image({ photo, icone, dessin: Dessin }: Visuel) {
  const { taille } = useTheme();
  const styles = useStyles(fabrique);
  // No width is passed, only the height that the band also uses. The photo has no rounding of its
  // own, as the tile clips it.
  if (photo) return <Photo id={photo} hauteur={taille.tuilePhoto.photo} rayon="aucun" />;
  return (
    <View style={styles.bande}>
      {icone && <PastilleIcone icone={icone} taille="m" />}
      {!icone && Dessin && (
        <View style={styles.carre}>
          <Dessin width={taille.dessinTuile} height={taille.dessinTuile} decoratif />
        </View>
      )}
    </View>
  );
}

/**
 * place, tuile and bas all grow, so a tile fills the height of its row when a neighbour is taller,
 * and the label stays centred in the space under the picture. overflow: 'hidden' is what cuts the
 * photo to the tile's rounded corners.
 */
const fabrique = fabriqueStyles(({ c, espace, illustration, rayon, taille, texte }) => ({
  place: { flexGrow: 1 },
  tuile: {
    flexGrow: 1,
    minHeight: taille.tuilePhoto.min,
    overflow: 'hidden',
    borderRadius: rayon.tuile,
    borderWidth: taille.fin,
    borderColor: c.bord,
    backgroundColor: c.surface,
  },
  bande: { alignItems: 'center', justifyContent: 'center', height: taille.tuilePhoto.photo },
  carre: {
    alignItems: 'center',
    justifyContent: 'center',
    width: taille.carreDessin,
    height: taille.carreDessin,
    borderRadius: rayon.carreDessin,
    backgroundColor: illustration.tuile,
  },
  bas: {
    flexGrow: 1,
    justifyContent: 'center',
    paddingVertical: espace.s,
    paddingHorizontal: espace.xxs,
  },
  libelle: { ...texte.libelleTuile, color: c.ink, textAlign: 'center' },
}));
