/*
 * Draws the header of a conversation: a way back, the adviser's badge with a dot, the title with a
 * line under it, and a progress bar when there is progress to show. One reading of the network
 * gives both the colour of the dot and the default line, so the two change together.
 */
import { View } from 'react-native';
import { useHorsLigne } from '../../core/etatTelephone';
import { BoutonRetour } from '../../design/blocs/BoutonRetour';
import * as Icones from '../../design/icones/icones';
import { BarreProgression } from '../../design/kit/BarreProgression';
import { PastilleIcone } from '../../design/kit/PastilleIcone';
import { Texte } from '../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';

export interface EnTeteConversationProps {
  readonly titre: string;
  /** By default, whether the phone is online. */
  readonly sousTitre?: string;
  readonly libelleRetour: string;
  /**
   * May be left out, as the interview does; what a press then does is up to `BoutonRetour`.
   */
  readonly onRetour?: () => void;
  /**
   * Spread as it is onto `BarreProgression`, so these names must match its props.
   */
  readonly progression?: {
    readonly faits: number;
    readonly total: number;
    readonly libelle: string;
  };
}

export function EnTeteConversation({
  titre,
  sousTitre,
  libelleRetour,
  onRetour,
  progression,
}: EnTeteConversationProps) {
  const { c } = useTheme();
  const styles = useStyles(fabrique);
  // The dot follows this even when `sousTitre` replaces the words.
  const horsLigne = useHorsLigne();
  return (
    <View style={styles.enTete}>
      <View style={styles.rangee}>
        <BoutonRetour accessibilityLabel={libelleRetour} onPress={onRetour} />
        <View>
          <PastilleIcone icone={Icones.Casque} rond />
          <View
            aria-hidden
            style={[styles.point, { backgroundColor: horsLigne ? c.muted : c.enLigne }]}
          />
        </View>
        <View style={styles.textes}>
          <Texte role="heading" style={styles.titre}>
            {titre}
          </Texte>
          <Texte style={styles.etat}>{sousTitre ?? (horsLigne ? 'Hors réseau' : 'En ligne')}</Texte>
        </View>
      </View>
      {progression && <BarreProgression {...progression} />}
    </View>
  );
}

const fabrique = fabriqueStyles(({ c, espace, rayon, taille, texte }) => {
  // The border comes on top of the diameter because of `content-box`: with a diameter of 10 and a
  // border of 2, the dot takes 14 and still shows 10 in colour. The border has the colour of the
  // screen and reads as a gap around the dot.
  const { diametre, cerne } = taille.pointNonLu;
  return {
    enTete: { gap: espace.x10, paddingVertical: espace.s, paddingHorizontal: espace.gouttiere },
    rangee: { flexDirection: 'row', alignItems: 'center', gap: espace.x10 },
    point: {
      position: 'absolute',
      right: -cerne,
      bottom: -cerne,
      boxSizing: 'content-box',
      width: diametre,
      height: diametre,
      borderRadius: rayon.pilule,
      borderWidth: cerne,
      borderColor: c.bg,
    },
    textes: { flex: 1 },
    titre: { ...texte.libelle, color: c.ink },
    etat: { ...texte.aide, color: c.muted },
  };
});
