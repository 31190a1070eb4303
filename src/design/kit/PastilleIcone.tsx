/*
 * Centres an icon on a coloured disc or rounded square. The colours follow the tone and whether a
 * hero block surrounds it; the measures follow the size and `rond`.
 */
import { View } from 'react-native';
import { accesImage } from '../icones/accesImage';
import type { Icone } from '../icones/creerIcone';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';
import { useSurHeros } from './ContexteHeros';
import { couleursPastilleIcone, type TonPastille } from './couleurs';
import { mesuresPastilleIcone, type TaillePastille } from './mesures';

export interface PastilleIconeProps {
  readonly icone: Icone;
  readonly taille?: TaillePastille;
  readonly ton?: TonPastille;
  readonly rond?: boolean;
  /**
   * `accesImage` turns it, or its absence, into the accessibility props of the disc.
   */
  readonly accessibilityLabel?: string;
}

/** An icon on a tinted disc. */
export function PastilleIcone({
  icone: Icone,
  taille = 's',
  ton = 'doux',
  rond = false,
  accessibilityLabel,
}: PastilleIconeProps) {
  const theme = useTheme();
  const styles = useStyles(fabrique);
  const surHeros = useSurHeros();
  // A tone that the table does not know gets the soft colours, for the same surroundings, instead
  // of failing on `undefined`.
  const { fond, encre } =
    couleursPastilleIcone(theme, ton, surHeros) ?? couleursPastilleIcone(theme, 'doux', surHeros);
  // An unknown size falls back to 's' and keeps `rond`. This `icone` is the drawing's size, while
  // `Icone` is the component: the prop was renamed because JSX takes only a capitalised name for
  // one.
  const { cote, rayon, icone } =
    mesuresPastilleIcone(theme, taille, rond) ?? mesuresPastilleIcone(theme, 's', rond);
  return (
    <View
      {...accesImage(accessibilityLabel)}
      style={[
        styles.pastille,
        { width: cote, height: cote, borderRadius: rayon, backgroundColor: fond },
      ]}
    >
      <Icone taille={icone} couleur={encre} />
    </View>
  );
}

const fabrique = fabriqueStyles(() => ({
  pastille: { flexShrink: 0, alignItems: 'center', justifyContent: 'center' },
}));
