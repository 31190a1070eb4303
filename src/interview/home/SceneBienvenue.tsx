import { useId } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Defs, LinearGradient, Rect, Stop, Svg } from 'react-native-svg';
import type { Icone } from '../../design/icones/creerIcone';
import * as Icones from '../../design/icones/icones';
import { Badge } from '../../design/kit/Badge';
import { ContexteHeros } from '../../design/kit/ContexteHeros';
import { PastilleIcone } from '../../design/kit/PastilleIcone';
import { Photo } from '../../design/kit/Photo';
import { Texte } from '../../design/kit/Texte';
import { TexteTitre } from '../../design/kit/TexteTitre';
import { propsTitre } from '../../design/theme/theme';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';
import type { TEXTES_BIENVENUE } from './textesBienvenue';

interface SceneBienvenueProps {
  /** On a low screen: a lower scene, with a single card. */
  readonly basse: boolean;
  readonly dire: (cle: keyof typeof TEXTES_BIENVENUE) => string;
}

/** The welcome photo, with the brand above the faces and what she will get below them. */
export function SceneBienvenue({ basse, dire }: SceneBienvenueProps) {
  const { espace, taille } = useTheme();
  const styles = useStyles(fabrique);
  const { top } = useSafeAreaInsets();
  return (
    <View
      style={[
        styles.scene,
        { paddingTop: espace.l + top },
        !basse && { minHeight: taille.carteBienvenue + top },
      ]}
    >
      <FondPhoto basse={basse} top={top} />
      <View style={styles.marque}>
        <PastilleIcone icone={Icones.Casque} />
        <TexteTitre role="heading" variante="phrase">
          {dire('marque')}
        </TexteTitre>
      </View>
      <View aria-hidden style={styles.exemples}>
        <CarteDecor
          icone={Icones.Coche}
          titre={dire('planPret')}
          valeur={dire('chiffrePlan')}
          badge={dire('exemple')}
          style={styles.aGauche}
        />
        {!basse && (
          <CarteDecor
            icone={Icones.Billet}
            titre={dire('financement')}
            valeur={dire('chiffreFinancement')}
            style={styles.aDroite}
          />
        )}
      </View>
    </View>
  );
}

/** Between the shade behind the brand and the green into which the photo fades. */
const MILIEU = 0.3;

interface FondPhotoProps {
  readonly basse: boolean;
  /** As high as the status bar. */
  readonly top: number;
}

function FondPhoto({ basse, top }: FondPhotoProps) {
  const { degrades } = useTheme();
  const styles = useStyles(fabrique);
  // In a browser all drawings of the page share their ids, and an id with a colon cannot be referred to.
  const id = `voile-${useId().replace(/[^a-z0-9]/gi, '')}`;
  return (
    <View aria-hidden style={styles.fond}>
      <View style={styles.cadrePhoto}>
        <View style={[styles.photo, { top }]}>
          <Photo id="bienvenue" hauteur="100%" rayon="aucun" />
        </View>
      </View>
      <View style={styles.fond}>
        <Svg width="100%" height="100%">
          <Defs>
            <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
              {degrades.bienvenue.map(({ position, couleur, opacite }) => (
                <Stop
                  key={position}
                  // In a low scene the faces come further down.
                  offset={basse && position > MILIEU ? (1 + position) / 2 : position}
                  stopColor={couleur}
                  stopOpacity={opacite}
                />
              ))}
            </LinearGradient>
          </Defs>
          <Rect width="100%" height="100%" fill={`url(#${id})`} />
        </Svg>
      </View>
    </View>
  );
}

interface CarteDecorProps {
  readonly icone: Icone;
  readonly titre: string;
  readonly valeur: string;
  readonly badge?: string;
  readonly style?: StyleProp<ViewStyle>;
}

/** A sample of what the app gives. It does nothing. */
function CarteDecor({ icone, titre, valeur, badge, style }: CarteDecorProps) {
  const theme = useTheme();
  const styles = useStyles(fabrique);
  return (
    <ContexteHeros value={false}>
      <View style={[styles.carte, style]}>
        <PastilleIcone icone={icone} ton="plein" />
        <View style={styles.textes}>
          <View style={styles.ligne}>
            <Texte {...propsTitre(theme)} style={styles.titre}>
              {titre}
            </Texte>
            {badge !== undefined && <Badge texte={badge} ton="neutre" />}
          </View>
          <Texte style={styles.valeur}>{valeur}</Texte>
        </View>
      </View>
    </ContexteHeros>
  );
}

const fabrique = fabriqueStyles(({ c, espace, ombre, rayon, texte }) => ({
  scene: {
    justifyContent: 'space-between',
    marginTop: -espace.gouttiere,
    marginHorizontal: -espace.gouttiere,
    paddingHorizontal: espace.gouttiere,
  },
  fond: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  // Ends above the veil, whose edge would let it through by a fraction of a point.
  cadrePhoto: { ...StyleSheet.absoluteFill, bottom: 1, overflow: 'hidden' },
  // The awning stands behind the brand, and the faces under it, on every width.
  photo: { width: '100%', aspectRatio: 3 / 4, marginTop: '-25%' },
  marque: { flexDirection: 'row', alignItems: 'center', gap: espace.x10 },
  // Below the faces.
  exemples: { gap: espace.s, marginTop: '21%' },
  aGauche: { alignSelf: 'flex-start', transform: [{ rotate: '-2deg' }] },
  aDroite: { alignSelf: 'flex-end', transform: [{ rotate: '2deg' }] },
  carte: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: espace.x10,
    padding: espace.x10,
    paddingRight: espace.x14,
    borderRadius: rayon.bulle,
    backgroundColor: c.surface,
    ...ombre.flottant,
  },
  textes: { flexShrink: 1 },
  ligne: { flexDirection: 'row', alignItems: 'center', gap: espace.s },
  titre: { ...texte.chiffreBarre, color: c.ink },
  valeur: { ...texte.corpsS, color: c.inkDoux, fontVariant: ['tabular-nums'] },
}));
