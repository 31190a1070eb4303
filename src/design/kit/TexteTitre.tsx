import type { NomTexte, StyleTexte } from '../theme/jetons';
import { propsTitre } from '../theme/theme';
import { useTheme } from '../theme/useTheme';
import { useSurHeros } from './ContexteHeros';
import { Texte, type TexteProps } from './Texte';

export interface TexteTitreProps extends TexteProps {
  readonly variante?: NomTexte;
}

/** A text in one of the title styles. The screen's own title also takes `role="heading"`. */
export function TexteTitre({ variante = 'titreEcran', style, ...reste }: TexteTitreProps) {
  const theme = useTheme();
  const { c, texte } = theme;
  const [encre, encreDouce] = useSurHeros() ? [c.surHeros, c.surHeros2] : [c.ink, c.muted];
  const color = variante === 'titreSection' ? encreDouce : encre;
  const styleTitre = texte[variante] ?? texte.titreEcran;
  return (
    <Texte
      {...propsTitre(theme)}
      {...reste}
      style={[styleTitre, { color, paddingTop: placeDesAccents(styleTitre) }, style]}
    />
  );
}

/** Times its size: the height that the title font needs. */
const HAUTEUR_POLICE = 1.28;

/** On a phone a lower line cuts its letters above and below: the first one would lose the accent of "À". */
function placeDesAccents({ fontSize, lineHeight }: StyleTexte): number {
  return Math.max(0, Math.ceil((HAUTEUR_POLICE * fontSize - lineHeight) / 2));
}
