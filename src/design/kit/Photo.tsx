/*
 * Shows a picture cropped to cover a frame of the given size. The frame owns the size, the corners
 * and the ground, and cuts off whatever passes its edges; in the dark theme a veil is laid over
 * the whole.
 */
import {
  Image,
  StyleSheet,
  View,
  type ImageStyle,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { accesImage } from '../icones/accesImage';
import { PHOTOS, type ClePhoto } from '../photos/photos';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';

export interface PhotoProps {
  /** Without a photo of this name, the frame stays empty. */
  readonly id: ClePhoto | undefined;
  readonly hauteur: ViewStyle['height'];
  readonly largeur?: ViewStyle['width'];
  /**
   * A value with no style of its own at run time gets the corners of 'photo'.
   */
  readonly rayon?: 'photo' | 'pastille' | 'aucun';
  readonly description?: string;
  /** Laid over the picture's own. */
  readonly style?: StyleProp<ImageStyle>;
}

/** A photo that fills its frame. */
export function Photo({
  id,
  hauteur,
  largeur = '100%',
  rayon = 'photo',
  description,
  style,
}: PhotoProps) {
  // The theme's name, not a colour, decides whether the veil is there.
  const { nom } = useTheme();
  const styles = useStyles(fabrique);
  return (
    <View
      {...accesImage(description)}
      style={[styles.cadre, styles[rayon] ?? styles.photo, { width: largeur, height: hauteur }]}
    >
      {id && <Image source={PHOTOS[id]} resizeMode="cover" style={[styles.image, style]} />}
      {nom === 'sombre' && <View style={styles.voile} />}
    </View>
  );
}

/**
 * `cadre` needs `overflow: 'hidden'`, or the square image would cover the rounded corners. The
 * veil lets touches through, so it does not block what lies beneath.
 */
const fabrique = fabriqueStyles(({ c, rayon, taille }) => ({
  cadre: { overflow: 'hidden', backgroundColor: c.photoFond },
  photo: { borderRadius: rayon.photo },
  pastille: { borderRadius: rayon.pastille },
  aucun: {},
  image: { width: '100%', height: '100%' },
  voile: {
    ...StyleSheet.absoluteFill,
    pointerEvents: 'none',
    backgroundColor: c.bg,
    opacity: taille.opaciteVoilePhoto,
  },
}));
