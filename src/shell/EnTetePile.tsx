/*
 * Draws the header that `PileEcrans` puts above its titled screens: a back button and the title on
 * one line. The title comes from the route's options and the colours from the theme.
 */
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BoutonRetour } from '../design/blocs/BoutonRetour';
import { TexteTitre } from '../design/kit/TexteTitre';
import { fabriqueStyles, useStyles } from '../design/theme/useStyles';

/** The same on a phone and in a browser, whose own arrow is small and speaks English. */
export function EnTetePile({ titre }: { readonly titre?: string }) {
  const styles = useStyles(fabrique);
  // This header replaces the stack's own, so it has to leave room for the status bar itself.
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.bande, { paddingTop: top }]}>
      <View style={styles.ligne}>
        <BoutonRetour accessibilityLabel="Retour" />
        <TexteTitre role="heading" variante="titreBulle" style={styles.titre}>
          {titre}
        </TexteTitre>
      </View>
    </View>
  );
}

/**
 * The title takes the width left by the button, so a long one wraps instead of running off the
 * screen.
 */
const fabrique = fabriqueStyles(({ c, espace }) => ({
  bande: { backgroundColor: c.bg },
  ligne: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: espace.m,
    paddingVertical: espace.s,
    paddingHorizontal: espace.gouttiere,
  },
  titre: { flex: 1 },
}));
