/*
 * Draws a coloured note with an icon beside a main text and, below it, optional further lines.
 * `aspect` turns the kind and the theme into a ground, an ink and a usual icon. The caller may
 * replace that icon, but the colours still come from the kind.
 */
import { View } from 'react-native';
import type { Icone } from '../icones/creerIcone';
import * as Icones from '../icones/icones';
import { Texte } from '../kit/Texte';
import type { Theme } from '../theme/theme';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';

type GenreEncart = 'warn' | 'neg' | 'muted';

export interface EncartProps {
  readonly genre?: GenreEncart;
  readonly icone?: Icone;
  readonly texte: string;
  /**
   * Each line gets a bullet and the main text none: `A` with the lines `B` and `C` gives `A`, `•
   * B` and `• C`.
   */
  readonly lignes?: readonly string[];
  /** It comes while she does something else: a screen reader says it at once. */
  readonly annonce?: boolean;
}

/** A warning, an error or a note that stands out from the document. */
export function Encart({ genre = 'warn', icone, texte, lignes = [], annonce }: EncartProps) {
  const theme = useTheme();
  const styles = useStyles(fabrique);
  const { fond, encre, icone: habituelle } = aspect(theme, genre);
  const Icone = icone ?? habituelle;
  // Without `annonce` the spread adds no property, so an ordinary note does not carry the role of
  // an alert.
  return (
    <View
      {...(annonce && { role: 'alert', 'aria-live': 'polite' })}
      style={[styles.encart, { backgroundColor: fond }]}
    >
      <View style={styles.icone}>
        <Icone taille={theme.taille.icone.normale} couleur={encre} />
      </View>
      <View style={styles.textes}>
        {[texte, ...lignes.map((ligne) => `• ${ligne}`)].map((ligne, i) => (
          <Texte key={i} style={[styles.texte, { color: encre }]}>
            {ligne}
          </Texte>
        ))}
      </View>
    </View>
  );
}

interface Aspect {
  readonly fond: string;
  readonly encre: string;
  readonly icone: Icone;
}

function aspect({ c }: Theme, genre: GenreEncart): Aspect {
  const genres: Record<GenreEncart, Aspect> = {
    warn: { fond: c.warnBg, encre: c.warn, icone: Icones.TriangleAlerte },
    neg: { fond: c.negBg, encre: c.neg, icone: Icones.TriangleAlerte },
    muted: { fond: c.surface2, encre: c.ink, icone: Icones.Crayon },
  };
  // The type rules out another kind, but one that came at run time would be drawn as a warning
  // instead of failing when `Encart` takes the result apart.
  return genres[genre] ?? genres.warn;
}

const fabrique = fabriqueStyles(({ espace, rayon, texte }) => ({
  encart: {
    flexDirection: 'row',
    gap: espace.x10,
    padding: espace.l,
    borderRadius: rayon.carte,
  },
  // As high as the first line, whatever the text size.
  icone: { justifyContent: 'center', height: texte.corpsS.lineHeight },
  textes: { flex: 1, gap: espace.xs },
  texte: texte.corpsS,
}));
