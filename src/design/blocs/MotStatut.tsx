import { View } from 'react-native';
import type { Icone } from '../icones/creerIcone';
import { Texte } from '../kit/Texte';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';

export interface MotDoc {
  readonly texte: string;
  /** Without it the word is not shown: a colour alone would not say enough. */
  readonly icone?: Icone;
  readonly genre: 'pos' | 'warn' | 'muted';
}

/** Where something stands, in one word. */
export function MotStatut({ mot: { texte, icone: Icone, genre } }: { readonly mot: MotDoc }) {
  const { c, taille } = useTheme();
  const styles = useStyles(fabrique);
  if (!Icone) return null;
  return (
    <View style={styles.mot}>
      <Icone taille={taille.icone.pastille} couleur={c[genre]} />
      <Texte style={[styles.texte, { color: c[genre] }]}>{texte}</Texte>
    </View>
  );
}

const fabrique = fabriqueStyles(({ espace, texte }) => ({
  mot: { flexDirection: 'row', alignItems: 'center', gap: espace.xs },
  texte: { ...texte.etiquette, flexShrink: 1 },
}));
