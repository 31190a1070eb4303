import type { TextInputProps } from 'react-native';
import { View } from 'react-native';
import { ChampBorde } from '../../design/blocs/ChampBorde';
import { Texte } from '../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';

export interface ChampFicheProps extends TextInputProps {
  /** What a figure counts, at the end of the field. */
  readonly unite?: string;
  /** Under the field. */
  readonly aide?: string;
}

export function ChampFiche({ unite, aide, ...champ }: ChampFicheProps) {
  const styles = useStyles(fabrique);
  return (
    <View style={styles.pile}>
      <ChampBorde {...champ} droite={unite && <Texte style={styles.unite}>{unite}</Texte>} />
      {!!aide && <Texte style={styles.aide}>{aide}</Texte>}
    </View>
  );
}

const fabrique = fabriqueStyles(({ c, espace, texte }) => ({
  pile: { gap: espace.x6 },
  unite: { ...texte.corpsL, color: c.muted },
  aide: { ...texte.aide, color: c.muted },
}));
