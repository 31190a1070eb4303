/*
 * Draws her own words as a bubble held to the end side, cut after five lines so that a long story
 * cannot push the rest far down.
 */
import { View } from 'react-native';
import { Texte } from '../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';

/** The beginning of her story, as she told it. */
export function Recit({ texte }: { readonly texte: string }) {
  const styles = useStyles(fabrique);
  return (
    <View style={styles.bulle}>
      <Texte numberOfLines={5} style={styles.texte}>
        {texte}
      </Texte>
    </View>
  );
}

/**
 * The width stops at 86%, and one bottom corner takes a radius of its own.
 */
const fabrique = fabriqueStyles(({ c, espace, rayon, texte }) => ({
  bulle: {
    alignSelf: 'flex-end',
    maxWidth: '86%',
    paddingVertical: espace.m,
    paddingHorizontal: espace.l,
    borderRadius: rayon.bulle,
    borderBottomRightRadius: rayon.coin,
    backgroundColor: c.greenSoft,
  },
  texte: { ...texte.corps, color: c.ink },
}));
