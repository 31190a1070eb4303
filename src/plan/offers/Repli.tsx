/*
 * Shows a title that can be pressed to unfold the children below it and pressed again to fold
 * them. One boolean held here drives the chevron, the expanded state told to screen readers and
 * whether the children are rendered. Closing removes the children from the tree, so what they keep
 * in local state is lost when they fold.
 */
import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { ChevronPli } from '../../design/blocs/ChevronPli';
import { Presse } from '../../design/kit/Presse';
import { Texte } from '../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';

export interface RepliProps {
  /**
   * Both the visible heading and the accessible name of the button, so it must make sense when
   * read alone.
   */
  readonly titre: string;
  /** A hairline parts it from what stands above. */
  readonly separe?: boolean;
  readonly children: ReactNode;
}

/** For what few will read: closed at first. */
export function Repli({ titre, separe = false, children }: RepliProps) {
  const styles = useStyles(fabrique);
  const [ouvert, setOuvert] = useState(false);
  return (
    <View style={separe && styles.separe}>
      <Presse
        role="button"
        aria-label={titre}
        aria-expanded={ouvert}
        onPress={() => setOuvert(!ouvert)}
        styleInterne={styles.tete}
      >
        <Texte style={styles.titre}>{titre}</Texte>
        <ChevronPli ouvert={ouvert} />
      </Presse>
      {ouvert && <View style={styles.contenu}>{children}</View>}
    </View>
  );
}

/**
 * Read when Repli renders, after the module has loaded, which is why it can stand below the
 * component.
 */
const fabrique = fabriqueStyles(({ c, espace, taille, texte }) => ({
  separe: { borderTopWidth: taille.fin, borderTopColor: c.separateur },
  tete: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: espace.m,
    minHeight: taille.option,
    paddingVertical: espace.s,
    paddingHorizontal: espace.l,
  },
  titre: { ...texte.libelle, flex: 1, color: c.ink },
  contenu: { gap: espace.m, paddingHorizontal: espace.l, paddingBottom: espace.l },
}));
