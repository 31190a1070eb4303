/*
 * Draws the title of a group and its number of offers on one baseline, and lets the number wrap
 * below when the title is long.
 */
import { View } from 'react-native';
import { Texte } from '../../../design/kit/Texte';
import { TexteTitre } from '../../../design/kit/TexteTitre';
import { fabriqueStyles, useStyles } from '../../../design/theme/useStyles';

export interface TitreGroupeProps {
  readonly titre: string;
  /**
   * Counts the offer put forward too: the caller adds it to the number of cards.
   */
  readonly nombre: number;
}

export function TitreGroupe({ titre, nombre }: TitreGroupeProps) {
  const styles = useStyles(fabrique);
  // As French has it, 0 and 1 take the singular: "1 offre", then "2 offres".
  return (
    <View style={styles.rangee}>
      <TexteTitre role="heading" variante="titreBloc">
        {titre}
      </TexteTitre>
      <Texte style={styles.compte}>
        {nombre} {nombre > 1 ? 'offres' : 'offre'}
      </Texte>
    </View>
  );
}

const fabrique = fabriqueStyles(({ c, espace, texte }) => ({
  rangee: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: espace.m,
    paddingTop: espace.s,
  },
  compte: { ...texte.corpsS, color: c.muted },
}));
