/*
 * Draws the large suggestion: a picture, a title with an optional subtitle, and an arrow, all
 * inside one touchable hero block. Image chooses the picture from whichever of the three kinds the
 * caller gives. The Visuel type is exported because the trade tiles take the same choice of
 * pictures.
 */
import { View, type PressableProps } from 'react-native';
import { Heros } from '../../design/blocs/Heros';
import type { Icone } from '../../design/icones/creerIcone';
import * as Icones from '../../design/icones/icones';
import { PastilleIcone } from '../../design/kit/PastilleIcone';
import { Photo } from '../../design/kit/Photo';
import { Texte } from '../../design/kit/Texte';
import { TexteTitre } from '../../design/kit/TexteTitre';
import type { ClePhoto } from '../../design/photos/photos';
import { illustration } from '../../design/theme/palettes';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';
import type { DessinMetier } from './dessin';

/** The photo is shown first of all, then the icon, then the drawing. */
export interface Visuel {
  /**
   * All three are optional and may be given together; the order of preference is applied where
   * they are drawn, not here.
   */
  readonly photo?: ClePhoto;
  readonly icone?: Icone;
  readonly dessin?: DessinMetier;
}

export interface ResultatProposeProps extends Visuel {
  readonly titre: string;
  readonly sousTitre?: string;
  readonly onPress?: PressableProps['onPress'];
  /**
   * The title stands in for it when left out, so the block still has a name.
   */
  readonly accessibilityLabel?: string;
}

/** What she most likely looks for, one touch away. */
export function ResultatPropose({
  titre,
  sousTitre,
  onPress,
  accessibilityLabel = titre,
  ...visuel
}: ResultatProposeProps) {
  const { c, taille } = useTheme();
  const styles = useStyles(fabrique);
  // The title may take as many lines as it has words, so there is room for one word per line:
  // "Salon de coiffure" gets three. The text column takes the width left between the picture and
  // the arrow.
  return (
    <Heros densite="compact" onPress={onPress} accessibilityLabel={accessibilityLabel}>
      <View style={styles.rangee}>
        <Image {...visuel} />
        <View style={styles.textes}>
          {/* On a narrow screen the letters get smaller before a word is cut. */}
          <TexteTitre
            adjustsFontSizeToFit
            numberOfLines={titre.split(' ').length}
            variante="titreCarte"
          >
            {titre}
          </TexteTitre>
          {!!sousTitre && (
            <Texte numberOfLines={3} style={styles.sousTitre}>
              {sousTitre}
            </Texte>
          )}
        </View>
        <View style={styles.fleche}>
          <Icones.FlecheDroite taille={taille.icone.normale} couleur={c.heros} />
        </View>
      </View>
    </Heros>
  );
}

/**
 * Returns at the first kind of picture found, and null when there is none. The drawing is renamed
 * with a capital because JSX would take a lowercase tag for a built-in element.
 */
function Image({ photo, icone, dessin: Dessin }: Visuel) {
  const { taille } = useTheme();
  const styles = useStyles(fabrique);
  if (photo) {
    // The same measure sizes the square around a drawing, so the text starts at the same place
    // with a photo or a drawing.
    const cote = taille.photoSuggestion;
    return <Photo id={photo} largeur={cote} hauteur={cote} rayon="pastille" />;
  }
  if (icone) return <PastilleIcone icone={icone} taille="l" />;
  if (!Dessin) return null;
  // The drawing has its own measure, apart from that of the square which centres it.
  const cote = taille.dessinResultat;
  return (
    <View style={styles.carre}>
      {/* The square is white by night too. */}
      <Dessin width={cote} height={cote} decoratif couleurs={illustration.clair} />
    </View>
  );
}

/**
 * The drawing's square and the arrow's disc share the surHeros background, and the subtitle takes
 * surHeros2.
 */
const fabrique = fabriqueStyles(({ c, espace, rayon, taille, texte }) => ({
  rangee: { flexDirection: 'row', alignItems: 'center', gap: espace.m },
  textes: { flex: 1, gap: espace.xs },
  sousTitre: { ...texte.aide, color: c.surHeros2 },
  carre: {
    alignItems: 'center',
    justifyContent: 'center',
    width: taille.photoSuggestion,
    height: taille.photoSuggestion,
    borderRadius: rayon.pastille,
    backgroundColor: c.surHeros,
  },
  fleche: {
    alignItems: 'center',
    justifyContent: 'center',
    width: taille.flecheResultat,
    height: taille.flecheResultat,
    borderRadius: rayon.pilule,
    backgroundColor: c.surHeros,
  },
}));
