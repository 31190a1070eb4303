/*
 * Draws a chip whose colours, font and announced state all follow `actif`. The chip does not
 * switch itself: the caller changes `actif` after a press. The role chooses which state attributes
 * are given, so the same chip serves alone as a button or in a group as a radio.
 */
import type { PressableProps } from 'react-native';
import type { Icone } from '../icones/creerIcone';
import { couleursPuce } from '../kit/couleurs';
import { Presse } from '../kit/Presse';
import { Texte } from '../kit/Texte';
import { propsTitre } from '../theme/theme';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';

export interface PuceProps {
  readonly titre: string;
  readonly actif?: boolean;
  readonly onPress?: PressableProps['onPress'];
  readonly icone?: Icone;
  /** "radio" for one choice of a group. */
  readonly accessibilityRole?: 'button' | 'radio';
}

/** A chip that can be selected. */
export function Puce({
  titre,
  actif = false,
  onPress,
  icone: Icone,
  accessibilityRole = 'button',
}: PuceProps) {
  const theme = useTheme();
  const styles = useStyles(fabrique);
  // Background, border and ink come as one set for the state; the icon and the title share the
  // ink.
  const { fond, bord, encre } = couleursPuce(theme, actif);
  // A radio is announced as checked, a button as selected. `actif` defaults to false, so an
  // unselected chip still announces its state.
  const etat =
    accessibilityRole === 'radio'
      ? { 'aria-checked': actif }
      : // A browser calls a selected button pressed.
        { 'aria-selected': actif, 'aria-pressed': actif };
  // `place` limits the outer element's width, while the inner style draws the chip and takes the
  // colours of the moment.
  return (
    <Presse
      role={accessibilityRole}
      aria-label={titre}
      {...etat}
      onPress={onPress}
      style={styles.place}
      styleInterne={[styles.puce, { backgroundColor: fond, borderColor: bord }]}
    >
      {Icone && <Icone taille={theme.taille.icone.petite} couleur={encre} />}
      <Texte
        {...propsTitre(theme)}
        style={[styles.titre, actif && styles.titreActif, { color: encre }]}
      >
        {titre}
      </Texte>
    </Presse>
  );
}

/**
 * The border keeps its width in both states; only the colours and the title's font change.
 * `titreActif` must come after `titre` in the list to replace its font.
 */
const fabrique = fabriqueStyles(({ espace, polices, rayon, taille, texte }) => ({
  // A long title wraps inside the chip.
  place: { maxWidth: '100%' },
  puce: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: espace.x6,
    minHeight: taille.cible,
    paddingVertical: espace.xs,
    paddingHorizontal: espace.l,
    borderRadius: rayon.pilule,
    borderWidth: taille.bordEpais,
  },
  titre: { ...texte.corpsS, fontFamily: polices.titreMoyen, flexShrink: 1 },
  titreActif: { fontFamily: polices.titreGras },
}));
