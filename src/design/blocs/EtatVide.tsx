/*
 * Draws a centred message: an icon in a disc, a title, an explanation and a button, from top to
 * bottom. Only the title is required, and a part that is not given takes no space. It keeps no
 * state, and the button calls the action it was given.
 */
import { View } from 'react-native';
import type { Icone } from '../icones/creerIcone';
import { Bouton } from '../kit/Bouton';
import { Texte } from '../kit/Texte';
import { TexteTitre } from '../kit/TexteTitre';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';

export interface EtatVideProps {
  /**
   * Renamed with a capital where it is used, because JSX takes a lower-case tag for a built-in
   * element.
   */
  readonly icone?: Icone;
  readonly titre: string;
  /**
   * An empty text counts as none: `!!` turns it into false, so no bare string ends up directly in
   * the `View`.
   */
  readonly texte?: string;
  /**
   * The title and the handler come together, so a button cannot lack one of them.
   */
  readonly action?: { readonly titre: string; readonly onPress: () => void };
}

/** What stands in the place of an empty list. */
export function EtatVide({ icone: Icone, titre, texte, action }: EtatVideProps) {
  const { c, taille } = useTheme();
  const styles = useStyles(fabrique);
  return (
    <View style={styles.bloc}>
      {Icone && (
        <View style={styles.disque}>
          <Icone taille={taille.icone.grande} couleur={c.pos} />
        </View>
      )}
      <TexteTitre variante="titreBulle" style={styles.centre}>
        {titre}
      </TexteTitre>
      {!!texte && <Texte style={[styles.texte, styles.centre]}>{texte}</Texte>}
      {action && <Bouton titre={action.titre} onPress={action.onPress} />}
    </View>
  );
}

const fabrique = fabriqueStyles(({ c, espace, rayon, taille, texte }) => ({
  bloc: {
    alignItems: 'center',
    gap: espace.m,
    paddingVertical: espace.xxxl,
    paddingHorizontal: espace.s,
  },
  disque: {
    alignItems: 'center',
    justifyContent: 'center',
    width: taille.pastilleIcone,
    height: taille.pastilleIcone,
    borderRadius: rayon.pilule,
    backgroundColor: c.greenSoft,
  },
  texte: { ...texte.corps, color: c.muted },
  centre: { textAlign: 'center' },
}));
