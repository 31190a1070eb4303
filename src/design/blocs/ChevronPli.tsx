import { View } from 'react-native';
import * as Icones from '../icones/icones';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';

export interface ChevronPliProps {
  readonly ouvert: boolean;
  readonly taille?: 'petite' | 'normale';
}

/** At the end of what opens and closes: it points to where the content is, or will be. */
export function ChevronPli({ ouvert, taille = 'normale' }: ChevronPliProps) {
  const { c, taille: tailles } = useTheme();
  const styles = useStyles(fabrique);
  return (
    <View style={ouvert && styles.retourne}>
      <Icones.ChevronBas taille={tailles.icone[taille]} couleur={c.muted} />
    </View>
  );
}

const fabrique = fabriqueStyles(() => ({ retourne: { transform: [{ rotate: '180deg' }] } }));
