/*
 * Draws a heading in which one piece may stand out in colour and an icon may follow the last word.
 * `decouperTitre` cuts the title into segments, and each becomes a text nested in the same
 * heading, so the whole wraps as one sentence. The accent colour depends on the surrounding
 * context.
 */
import { View, type TextProps } from 'react-native';
import type { Icone } from '../../design/icones/creerIcone';
import { decouperTitre } from '../../design/kit/decouperTitre';
import { Texte } from '../../design/kit/Texte';
import { TexteTitre, type TexteTitreProps } from '../../design/kit/TexteTitre';
import { useSurHeros } from '../../design/kit/ContexteHeros';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';

export interface TitreVertProps {
  readonly titre: string;
  /** The word that stands out. */
  readonly motVert?: string;
  readonly variante?: TexteTitreProps['variante'];
  /** An icon on a green pill, after the last word. */
  readonly pastille?: Icone;
  readonly style?: TextProps['style'];
}

/**
 * `pastille` is renamed `Icone` because JSX takes a lower-case name for a built-in element and not
 * for a component. The space before the pill is drawn only with it.
 */
export function TitreVert({
  titre,
  motVert,
  variante = 'titreBienvenue',
  pastille: Icone,
  style,
}: TitreVertProps) {
  const { c, taille } = useTheme();
  const styles = useStyles(fabrique);
  // The hook runs at each drawing, since it is the condition itself and not one of the branches.
  const vert = { color: useSurHeros() ? c.accentHeros : c.green };
  return (
    <TexteTitre role="heading" variante={variante} style={style}>
      {decouperTitre(titre, motVert).map((segment, i) => (
        <Texte key={i} style={segment.vert && vert}>
          {segment.texte}
        </Texte>
      ))}
      {Icone && ' '}
      {Icone && (
        <View style={styles.pastille}>
          <Icone taille={taille.icone.normale} couleur={c.onGreen} />
        </View>
      )}
    </TexteTitre>
  );
}

const fabrique = fabriqueStyles(({ c, rayon, taille }) => ({
  pastille: {
    alignItems: 'center',
    justifyContent: 'center',
    width: taille.pastilleTitre.largeur,
    height: taille.pastilleTitre.hauteur,
    borderRadius: rayon.pilule,
    backgroundColor: c.green,
  },
}));
