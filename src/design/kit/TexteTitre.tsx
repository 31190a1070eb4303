import type { TextProps } from 'react-native';
import type { NomTexte } from '../theme/jetons';
import { propsTitre } from '../theme/theme';
import { useTheme } from '../theme/useTheme';
import { useSurHeros } from './ContexteHeros';
import { Texte } from './Texte';

export interface TexteTitreProps extends TextProps {
  readonly variante?: NomTexte;
}

/** A text in one of the title styles. The screen's own title also takes `role="heading"`. */
export function TexteTitre({ variante = 'titreEcran', style, ...reste }: TexteTitreProps) {
  const theme = useTheme();
  const { c, texte } = theme;
  const [encre, encreDouce] = useSurHeros() ? [c.surHeros, c.surHeros2] : [c.ink, c.muted];
  const color = variante === 'titreSection' ? encreDouce : encre;
  return (
    <Texte
      {...propsTitre(theme)}
      {...reste}
      style={[texte[variante] ?? texte.titreEcran, { color }, style]}
    />
  );
}
