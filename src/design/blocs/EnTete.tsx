import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Texte } from '../kit/Texte';
import { TexteTitre } from '../kit/TexteTitre';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { BoutonRetour } from './BoutonRetour';

export interface EnTeteProps {
  readonly titre: string;
  /** A long title is set a little smaller. */
  readonly long?: boolean;
  readonly sousTitre?: string;
  /** Without an action of its own, the button goes back. */
  readonly retour?: { readonly libelle: string; readonly onPress?: () => void };
  readonly avant?: ReactNode;
  readonly droite?: ReactNode;
}

/** The top of a full screen. It starts below the status bar. */
export function EnTete({ titre, long = false, sousTitre, retour, avant, droite }: EnTeteProps) {
  const styles = useStyles(fabrique);
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.enTete, { paddingTop: top }]}>
      {retour && (
        <View style={styles.retour}>
          <BoutonRetour accessibilityLabel={retour.libelle} onPress={retour.onPress} />
        </View>
      )}
      <View style={styles.rangee}>
        {avant}
        <View style={styles.textes}>
          <TexteTitre role="heading" variante={long ? 'titreEcranLong' : 'titreEcran'}>
            {titre}
          </TexteTitre>
          {!!sousTitre && <Texte style={styles.sousTitre}>{sousTitre}</Texte>}
        </View>
        {droite && <View style={styles.droite}>{droite}</View>}
      </View>
    </View>
  );
}

const fabrique = fabriqueStyles(({ c, espace, texte }) => ({
  enTete: { gap: espace.x14, paddingBottom: espace.xs },
  retour: { alignSelf: 'flex-start' },
  // In large letters a wide button goes under the title, which it would break in two.
  rangee: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: espace.x14 },
  textes: { flexGrow: 1, flexBasis: 4.5 * texte.titreEcranLong.fontSize, gap: espace.x6 },
  sousTitre: { ...texte.corpsS, color: c.muted },
  droite: { flexShrink: 0, marginLeft: 'auto' },
}));
