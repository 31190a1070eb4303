import { View } from 'react-native';
import { useVenirEnVue } from '../kit/Defilement';
import { Texte } from '../kit/Texte';
import { fabriqueStyles, useStyles } from '../theme/useStyles';

/** What did not work, where she was trying it. Without a text nothing is drawn. */
export function Avis({ texte }: { readonly texte: string | undefined }) {
  const styles = useStyles(fabrique);
  const partie = useVenirEnVue(texte);
  if (!texte) return null;
  return (
    <View ref={partie}>
      <Texte role="alert" aria-live="polite" style={styles.avis}>
        {texte}
      </Texte>
    </View>
  );
}

const fabrique = fabriqueStyles(({ c, texte }) => ({ avis: { ...texte.corpsS, color: c.warn } }));
