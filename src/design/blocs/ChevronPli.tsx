import { View } from 'react-native';
import * as Icones from '../icones/icones';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';

/** At the end of what opens and closes: it points to where the content is, or will be. */
export function ChevronPli({ ouvert }: { readonly ouvert: boolean }) {
  const { c, taille } = useTheme();
  const styles = useStyles(fabrique);
  return (
    <View style={ouvert && styles.retourne}>
      <Icones.ChevronBas taille={taille.icone.normale} couleur={c.muted} />
    </View>
  );
}

const fabrique = fabriqueStyles(() => ({ retourne: { transform: [{ rotate: '180deg' }] } }));
