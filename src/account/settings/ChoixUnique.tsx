/*
 * Draws a short list of options as a radio group and reports the one pressed. It holds no choice
 * itself: the caller passes `valeur` and must update it in `onChoisir` for the mark to move.
 */
import { View, type StyleProp, type TextStyle } from 'react-native';
import { Option } from '../../design/blocs/Option';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';

export interface ChoixUniqueProps<Valeur extends string> {
  /** What is being chosen. */
  readonly libelle: string;
  /**
   * Each `valeur` is also the React key, so two options must not share one.
   */
  readonly options: readonly {
    readonly valeur: Valeur;
    readonly libelle: string;
    readonly style?: StyleProp<TextStyle>;
  }[];
  /**
   * If it equals none of the options, none is marked.
   */
  readonly valeur: Valeur;
  readonly onChoisir: (valeur: Valeur) => void;
}

/** One setting among a few, one below the other. */
export function ChoixUnique<Valeur extends string>({
  libelle,
  options,
  valeur,
  onChoisir,
}: ChoixUniqueProps<Valeur>) {
  return (
    <View role="radiogroup" aria-label={libelle} style={useStyles(fabrique).groupe}>
      {options.map((option) => (
        <Option
          key={option.valeur}
          libelle={option.libelle}
          styleTitre={option.style}
          choisi={option.valeur === valeur}
          onPress={() => onChoisir(option.valeur)}
        />
      ))}
    </View>
  );
}

const fabrique = fabriqueStyles(({ espace }) => ({ groupe: { gap: espace.x10 } }));
