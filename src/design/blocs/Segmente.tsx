/*
 * Draws a group of options as radio buttons and marks the one whose value equals `valeur`. The
 * component keeps no state: a press hands the option's value to `onChoisir`, and the mark moves
 * only once the caller renders again with a new `valeur`. Styles come in two layers, a base shared
 * by the variants and the aspect that `ASPECTS` holds for the chosen variant, which is laid over
 * it.
 */
import { View, type TextStyle, type ViewStyle } from 'react-native';
import { Presse } from '../kit/Presse';
import { Texte } from '../kit/Texte';
import type { Theme } from '../theme/theme';
import { fabriqueStyles, useStyles, type FabriqueStyles } from '../theme/useStyles';

export interface OptionSegmente<Valeur extends string> {
  /**
   * Must differ within one list: it is the React key and also decides which segment is checked, so
   * two equal values would both be marked.
   */
  readonly valeur: Valeur;
  readonly libelle: string;
  /** Drawn in the label's place. */
  readonly signe?: string;
}

export interface SegmenteProps<Valeur extends string> {
  /** What is being chosen. */
  readonly libelle: string;
  readonly options: readonly OptionSegmente<Valeur>[];
  /**
   * When it is left out, or equals none of the options, no segment is checked.
   */
  readonly valeur?: Valeur;
  /** Comes for the chosen option too. */
  readonly onChoisir: (valeur: Valeur) => void;
  readonly variante?: VarianteSegmente;
}

/**
 * The chosen segment is filled, or raised; in a "pile" they stand one below the other; "compact" takes no
 * more room than its signs.
 */
export type VarianteSegmente = 'plein' | 'releve' | 'pile' | 'compact';

/** One answer among a few. */
export function Segmente<Valeur extends string>({
  libelle,
  options,
  valeur,
  onChoisir,
  variante = 'plein',
}: SegmenteProps<Valeur>) {
  const styles = useStyles(fabrique);
  // The variant only selects the argument; the hook itself runs on each render, so `variante` may
  // change without changing the order of hooks.
  const aspect = useStyles(ASPECTS[variante]);
  return (
    <View role="radiogroup" aria-label={libelle} style={[styles.piste, aspect.piste]}>
      {options.map((option) => {
        const choisie = option.valeur === valeur;
        return (
          <Presse
            key={option.valeur}
            role="radio"
            aria-label={option.libelle}
            aria-checked={choisie}
            onPress={() => onChoisir(option.valeur)}
            style={aspect.place}
            styleInterne={[styles.segment, aspect.segment, choisie && aspect.choisi]}
          >
            <Texte style={[styles.mot, choisie ? aspect.choix : aspect.choixInactif]}>
              {option.signe ?? option.libelle}
            </Texte>
          </Presse>
        );
      })}
    </View>
  );
}

/**
 * Stands first in the style lists, so an aspect can override it: "pile" turns the row into a
 * column. No aspect gives the track a background, so this one shows in all of them.
 */
const fabrique = fabriqueStyles(({ c }) => ({
  piste: { flexDirection: 'row', backgroundColor: c.surface2 },
  segment: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  mot: { textAlign: 'center' },
}));

/**
 * A variant has to give all six parts, if need be an empty one like `place: {}`, because the
 * component reads them without a check.
 */
type Aspect = Readonly<
  Record<'piste' | 'place' | 'segment' | 'choisi', ViewStyle> &
    Record<'choix' | 'choixInactif', TextStyle>
>;

/**
 * Kept as a plain function of the theme because "pile" calls it too: a change here reaches both
 * variants.
 */
function releve({ c, espace, ombre, rayon, taille, texte }: Theme): Aspect {
  return {
    piste: { gap: espace.xs, padding: espace.xs, borderRadius: rayon.bouton },
    place: { flex: 1 },
    segment: { minHeight: taille.segmente, paddingVertical: espace.xs, borderRadius: rayon.puce },
    choisi: { backgroundColor: c.surface, ...ombre.carte },
    choix: { ...texte.choix, color: c.green },
    choixInactif: { ...texte.choixInactif, color: c.inkDoux },
  };
}

/**
 * In "compact" the track's radius is the segment's plus the padding between them, so that the two
 * curves run parallel: a radius of 10 with a padding of 2 gives 12. Its inactive text uses
 * `texte.choix` as well, so choosing a segment changes the colour of the word and not its type
 * style.
 */
const ASPECTS: Readonly<Record<VarianteSegmente, FabriqueStyles<Aspect>>> = {
  plein: fabriqueStyles(({ c, espace, rayon, taille, texte }) => ({
    piste: { padding: espace.x5, borderRadius: rayon.pilule },
    place: { flex: 1 },
    segment: { minHeight: taille.segmente, padding: espace.xs, borderRadius: rayon.pilule },
    choisi: { backgroundColor: c.green },
    choix: { ...texte.choix, color: c.onGreen },
    choixInactif: { ...texte.choixInactif, color: c.muted },
  })),
  releve: fabriqueStyles(releve),
  pile: fabriqueStyles((theme) => {
    // Takes the track apart to change its direction alone and keep its gap, padding and radius.
    // The empty `place` drops `flex: 1`, which in a column would share out height instead of
    // width.
    const { piste, ...reste } = releve(theme);
    return { ...reste, piste: { ...piste, flexDirection: 'column' }, place: {} };
  }),
  compact: fabriqueStyles(({ c, espace, ombre, rayon, taille, texte }) => ({
    piste: { padding: espace.xxs, borderRadius: rayon.puce + espace.xxs },
    place: {},
    segment: { minWidth: taille.cible, minHeight: taille.cible, borderRadius: rayon.puce },
    choisi: { backgroundColor: c.surface, ...ombre.carte },
    choix: { ...texte.choix, color: c.green },
    choixInactif: { ...texte.choix, color: c.muted },
  })),
};
