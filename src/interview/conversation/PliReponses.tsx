/*
 * Shows how many answers were given on one line that can be pressed, and opens or closes their
 * list beneath it. The fold is local state that starts closed. The list comes as a function,
 * called during the drawing only when open, so a closed fold builds none of its rows.
 */
import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { ChevronPli } from '../../design/blocs/ChevronPli';
import { Presse } from '../../design/kit/Presse';
import { Texte } from '../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';

export interface PliReponsesProps {
  readonly nombre: number;
  /** Called, and drawn, only while the fold is open: there may be a hundred of them. */
  readonly children: () => ReactNode;
}

/** The answers already given, folded away. */
export function PliReponses({ nombre, children }: PliReponsesProps) {
  const styles = useStyles(fabrique);
  const [ouvert, setOuvert] = useState(false);
  // Stands after both hooks, so their order holds when the count goes from 0 to 1.
  if (nombre < 1) return null;
  // Noun and participle agree together: 1 gives "1 réponse donnée", 3 gives "3 réponses données".
  const s = nombre > 1 ? 's' : '';
  const compte = `${nombre} réponse${s} donnée${s}`;
  return (
    <View>
      <Presse
        role="button"
        aria-label={`${compte}. Corriger`}
        aria-expanded={ouvert}
        onPress={() => setOuvert(!ouvert)}
        styleInterne={styles.tete}
      >
        <Texte style={styles.compte}>{compte} ·</Texte>
        <Texte style={styles.corriger}>Corriger</Texte>
        <ChevronPli ouvert={ouvert} taille="petite" />
      </Presse>
      {ouvert && <View style={styles.contenu}>{children()}</View>}
    </View>
  );
}

const fabrique = fabriqueStyles(({ c, espace, poids, taille, texte }) => ({
  tete: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: espace.xs,
    minHeight: taille.cible,
  },
  compte: { ...texte.corpsS, flexShrink: 1, color: c.muted },
  corriger: { ...texte.corpsS, fontWeight: poids.gras, color: c.green },
  contenu: { borderTopWidth: taille.fin, borderTopColor: c.separateur },
}));
