/*
 * Lets her pick one option or several, and hands the choice back only when she presses the button.
 * The choice lives in one list for both types, which starts from the stored answer or the default.
 * That list has two empty states: null means that nothing is chosen yet and disables the button,
 * while `[]` means "none of them" and can be validated.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { Langue, QuestionEntretien } from '../../data/schema';
import { Aide } from '../../design/blocs/Aide';
import { Option, type OptionProps } from '../../design/blocs/Option';
import { Bouton } from '../../design/kit/Bouton';
import { enColonne, type Cadre } from '../../design/kit/cadre';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { texte } from '../../engine/formulas/format';
import { basculer, choixDeDepart, type Choisis, type Choix } from './choix';
import type { Saisie } from '../answers/saisies';

export interface SaisieChoixProps extends Saisie {
  readonly question: QuestionEntretien;
  readonly langue: Langue;
  readonly cadre?: Cadre;
}

/** One answer among several, or as many as she wants. */
export function SaisieChoix({
  question,
  langue,
  valeur,
  onValider,
  cadre = enColonne,
}: SaisieChoixProps) {
  const styles = useStyles(fabrique);
  const { type, options = [], aucun } = question;
  const multiple = type === 'choix_multiple';
  // Computed at the first drawing only: a `valeur` that changes later does not replace what she
  // has touched.
  const [choisis, setChoisis] = useState(() => choixDeDepart(question, valeur));
  // Works from the previous state, so two quick touches both count. A single choice is replaced,
  // never removed, by touching it again.
  const choisir = (choix: Choix) =>
    setChoisis((avant) => (multiple ? basculer(avant, choix) : [choix]));

  const valider = () => {
    // The test against `undefined`, not for truth, lets an option whose value is 0 through.
    const [premier] = choisis ?? [];
    if (multiple && choisis) onValider(choisis);
    else if (premier !== undefined) onValider(premier);
  };

  const fil = (
    <View role={multiple ? 'group' : 'radiogroup'} style={styles.options}>
      {multiple && <Aide texte="Tu peux en choisir plusieurs." />}
      {aucun && (
        <Option
          multiple
          libelle={texte(aucun, langue)}
          choisi={choisis?.length === 0}
          onPress={() => setChoisis([])}
        />
      )}
      {options.map((option) => (
        <UnChoix
          key={String(option.valeur)}
          valeur={option.valeur}
          libelle={texte(option.libelle, langue)}
          multiple={multiple}
          choisi={choisis?.includes(option.valeur)}
          onChoisir={choisir}
        />
      ))}
    </View>
  );
  // `[]` leaves the button enabled, since "none" is an answer; only null disables it.
  const barre = (
    <Bouton titre={titre(multiple, choisis)} desactive={choisis === null} onPress={valider} />
  );
  return cadre({ fil, barre });
}

interface UnChoixProps extends Pick<OptionProps, 'libelle' | 'multiple' | 'choisi'> {
  readonly valeur: Choix;
  readonly onChoisir: (choix: Choix) => void;
}

/** A component of its own, so that a touch draws again what it changes: there are 26 provinces. */
function UnChoix({ valeur, onChoisir, ...option }: UnChoixProps) {
  return <Option {...option} onPress={() => onChoisir(valeur)} />;
}

/**
 * Null and `[]` both read "Valider", and `['a', 'c']` reads "Valider (2)".
 */
function titre(multiple: boolean, choisis: Choisis): string {
  if (!multiple) return 'Suivant';
  return choisis && choisis.length > 0 ? `Valider (${choisis.length})` : 'Valider';
}

const fabrique = fabriqueStyles(({ espace }) => ({
  options: { gap: espace.x10 },
}));
