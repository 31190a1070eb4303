import { useState } from 'react';
import { View } from 'react-native';
import { Aide } from '../../design/blocs/Aide';
import { Option } from '../../design/blocs/Option';
import { Bouton } from '../../design/kit/Bouton';
import { enColonne } from '../../design/kit/cadre';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { texte } from '../../engine/formulas/format';
import { basculer, choixDeDepart, type Choix } from './choix';
import type { SaisieChoixProps } from '../answers/saisies';

/** One answer among several, or as many as she wants. */
export function SaisieChoix({
  question,
  langue,
  valeur,
  onValider,
  cadre = enColonne,
}: SaisieChoixProps) {
  const styles = useStyles(fabrique);
  const { type, options = [] } = question;
  const multiple = type === 'choix_multiple';
  const [choisis, setChoisis] = useState(() => choixDeDepart(question, valeur));
  const [premier] = choisis;

  const fil = (
    <View role={multiple ? 'group' : 'radiogroup'} style={styles.options}>
      {multiple && <Aide texte="Tu peux en choisir plusieurs." />}
      {options.map((option) => (
        <Option
          key={String(option.valeur)}
          libelle={texte(option.libelle, langue)}
          multiple={multiple}
          choisi={choisis.includes(option.valeur)}
          onPress={() => setChoisis(multiple ? basculer(choisis, option.valeur) : [option.valeur])}
        />
      ))}
    </View>
  );
  const barre = (
    <Bouton
      titre={titre(multiple, choisis)}
      desactive={premier === undefined}
      onPress={() => premier !== undefined && onValider(multiple ? choisis : premier)}
    />
  );
  return cadre({ fil, barre });
}

function titre(multiple: boolean, choisis: readonly Choix[]): string {
  if (!multiple) return 'Suivant';
  return choisis.length > 0 ? `Valider (${choisis.length})` : 'Valider';
}

const fabrique = fabriqueStyles(({ espace }) => ({
  options: { gap: espace.x10 },
}));
