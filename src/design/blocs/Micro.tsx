/*
 * Draws a round button whose look follows the recording state it is given; it keeps no state and
 * leaves the press to the caller. The state settles two things: whether the button can be pressed,
 * through `microActif`, and whether a stop square replaces the microphone.
 */
import { View, type PressableProps } from 'react-native';
import * as Icones from '../icones/icones';
import { microActif, type EtatMicro } from '../kit/etatMicro';
import { Presse } from '../kit/Presse';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';

export interface MicroProps {
  /** While recording, a press stops it. */
  readonly etat?: EtatMicro;
  readonly onPress?: PressableProps['onPress'];
  readonly accessibilityLabel: string;
  /** "recherche": the small one, beside a text field. */
  readonly taille?: 'normal' | 'recherche';
}

/** The microphone button. The screen around it records. */
export function Micro({
  etat = 'repos',
  onPress,
  accessibilityLabel,
  taille = 'normal',
}: MicroProps) {
  const theme = useTheme();
  const styles = useStyles(fabrique);
  const { icone, micro, microRecherche } = theme.taille;
  const petit = taille === 'recherche';
  // The disc style has no size of its own, so the side is added at render, with an icon to match.
  const cote = petit ? microRecherche : micro;
  // When false the press is disabled, the disc turns grey and the icon is muted; these three go
  // together.
  const actif = microActif(etat);
  // Swaps the icon for the square and marks the button as busy for screen readers.
  const enregistre = etat === 'enregistrement';

  return (
    <Presse
      role="button"
      aria-label={accessibilityLabel}
      aria-busy={enregistre}
      disabled={!actif}
      onPress={onPress}
      styleInterne={[styles.disque, !actif && styles.inactif, { width: cote, height: cote }]}
    >
      {enregistre ? (
        <View style={styles.arret} />
      ) : (
        <Icones.Micro
          taille={petit ? icone.ronde : icone.micro}
          couleur={actif ? theme.c.onGreen : theme.c.muted}
        />
      )}
    </Presse>
  );
}

const fabrique = fabriqueStyles(({ c, rayon, taille }) => ({
  disque: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: rayon.pilule,
    backgroundColor: c.green,
  },
  inactif: { backgroundColor: c.surface2 },
  arret: {
    width: taille.icone.grande,
    height: taille.icone.grande,
    borderRadius: rayon.puce,
    backgroundColor: c.onGreen,
  },
}));
