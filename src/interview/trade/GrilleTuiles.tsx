/*
 * Lays its children out in rows of equal columns. The column count comes from the caller or from
 * the text size in the settings, and the children are then cut into rows of that length.
 */
import { Children, isValidElement, type ReactNode } from 'react';
import { View } from 'react-native';
import { useDossier } from '../../core/projects/useDossier';
import { colonnesTuiles, decouperEnLignes } from '../../design/kit/lignes';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';

export interface GrilleTuilesProps {
  readonly children?: ReactNode;
  /** By default as many as the text size leaves room for. */
  readonly colonnes?: number;
}

export function GrilleTuiles({ children, colonnes }: GrilleTuilesProps) {
  const styles = useStyles(fabrique);
  const tailleTexte = useDossier((d) => d.reglages.tailleTexte);
  const parLigne = colonnesTuiles(tailleTexte, colonnes);
  // toArray flattens nested lists and gives each element a key; the filter then drops bare text
  // and numbers, which would otherwise take up a place.
  const tuiles = Children.toArray(children).filter((enfant) => isValidElement(enfant));
  // A row is keyed by its first tile. Five tiles in two columns make three rows, the last with one
  // tile and one empty place of the same width.
  return (
    <View style={styles.grille}>
      {decouperEnLignes(tuiles, parLigne).map((ligne) => (
        <View key={ligne[0]?.key} style={styles.ligne}>
          {/* The last row keeps its empty places, or its tiles would be wider. */}
          {Array.from({ length: parLigne }, (_, i) => (
            <View key={i} style={styles.place}>
              {ligne[i]}
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const fabrique = fabriqueStyles(({ espace }) => ({
  grille: { gap: espace.m },
  ligne: { flexDirection: 'row', gap: espace.m },
  place: { flex: 1 },
}));
