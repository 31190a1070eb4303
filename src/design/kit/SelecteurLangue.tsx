/*
 * Shows a few options as pills on a track, one of them filled, for a single choice. The caller
 * owns the choice: a press hands over the option's id, and the filled pill moves only when
 * `valeur` changes. On a hero block the track, the pills and the words take other colours.
 */
import { View } from 'react-native';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';
import { useSurHeros } from './ContexteHeros';
import { Presse } from './Presse';
import { Texte } from './Texte';

/**
 * `Id` is generic so that `onChange` gives back the caller's own union of ids and not just a
 * string.
 */
export interface OptionLangue<Id extends string> {
  readonly id: Id;
  readonly libelle: string;
}

export interface SelecteurLangueProps<Id extends string> {
  readonly options: readonly OptionLangue<Id>[];
  /**
   * If it matches no option, no pill is filled and no radio is checked.
   */
  readonly valeur: Id;
  /** Comes for the chosen option too. */
  readonly onChange: (id: Id) => void;
  readonly accessibilityLabel: string;
}

/** One choice among a few short words, side by side. */
export function SelecteurLangue<Id extends string>({
  options,
  valeur,
  onChange,
  accessibilityLabel,
}: SelecteurLangueProps<Id>) {
  const { c, espace } = useTheme();
  const styles = useStyles(fabrique);
  const surHeros = useSurHeros();
  // The chosen pill must stand out from its track: on a hero block it takes the light colour and
  // its word takes the block's own.
  const choisie = surHeros
    ? { fond: c.surHeros, encre: c.heros }
    : { fond: c.green, encre: c.onGreen };
  // The others have no ground, so their ink must be readable on the track itself.
  const autre = { fond: 'transparent', encre: surHeros ? c.surHeros : c.ink };

  return (
    <View
      role="radiogroup"
      aria-label={accessibilityLabel}
      style={[styles.piste, surHeros ? styles.pisteSurHeros : styles.pisteClaire]}
    >
      {options.map(({ id, libelle }) => {
        // Drives the look and `aria-checked` alike, so the two cannot disagree.
        const active = id === valeur;
        const { fond, encre } = active ? choisie : autre;
        // `hitSlop` widens the touch area beyond the pill without moving the drawing. A word too
        // long for its place is cut at one line.
        return (
          <Presse
            key={id}
            role="radio"
            aria-checked={active}
            hitSlop={espace.xs}
            onPress={() => onChange(id)}
            style={styles.place}
            styleInterne={[styles.pilule, { backgroundColor: fond }]}
          >
            <Texte
              numberOfLines={1}
              style={[active ? styles.choix : styles.choixInactif, { color: encre }]}
            >
              {libelle}
            </Texte>
          </Presse>
        );
      })}
    </View>
  );
}

/**
 * The track's radius is half a pill's height plus the padding, which keeps its curve parallel to
 * the pills': with a height of 40 and a padding of 5 it would be 25, half of the 50 that one line
 * takes. `minWidth: '30%'` allows at most three pills on a line, since four would need 120%.
 */
const fabrique = fabriqueStyles(({ c, espace, rayon, taille, texte }) => ({
  // Its words keep one size: those that have no room go on to a second line.
  piste: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: espace.x6,
    padding: espace.x5,
    borderRadius: taille.segmente / 2 + espace.x5,
  },
  pisteClaire: { backgroundColor: c.surface, borderWidth: taille.fin, borderColor: c.bord },
  pisteSurHeros: { backgroundColor: c.surHerosDoux },
  place: { flexGrow: 1, minWidth: '30%' },
  pilule: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: taille.segmente,
    paddingHorizontal: espace.s,
    borderRadius: rayon.pilule,
  },
  choix: { ...texte.choix, textAlign: 'center' },
  choixInactif: { ...texte.choixInactif, textAlign: 'center' },
}));
