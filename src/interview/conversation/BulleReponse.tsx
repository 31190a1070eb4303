/*
 * Draws her side of the conversation: a text bubble, a frame for a photo, and a small line that
 * tells the state of an answer. All three hold to the end of the row, opposite the adviser. The
 * bubble and the frame share their corners, of which the bottom right one has a radius of its own.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import * as Icones from '../../design/icones/icones';
import type { Icone } from '../../design/icones/creerIcone';
import { Texte } from '../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';

export interface BulleReponseProps {
  readonly texte: string;
  /**
   * Without it the text is shown in full.
   */
  readonly lignesMax?: number;
}

/** What she said. */
export function BulleReponse({ texte, lignesMax }: BulleReponseProps) {
  const styles = useStyles(fabrique);
  return (
    <View style={[styles.coins, styles.bulle]}>
      <Texte numberOfLines={lignesMax} style={styles.texte}>
        {texte}
      </Texte>
    </View>
  );
}

/** What she showed. */
export function CadrePhoto({ children }: { readonly children: ReactNode }) {
  // The frame has a fixed size and cuts what goes beyond it, so the content takes on the rounded
  // corners.
  const styles = useStyles(fabrique);
  return <View style={[styles.coins, styles.photo]}>{children}</View>;
}

export interface EtatReponseProps {
  readonly texte: string;
  readonly icone?: Icone;
  /**
   * Changes the colour and the weight, not the icon: a warning keeps the default tick unless
   * `icone` is given too.
   */
  readonly avertissement?: boolean;
}

/** What became of it. */
export function EtatReponse({
  texte,
  icone: Icone = Icones.Coche,
  avertissement = false,
}: EtatReponseProps) {
  const { c, taille } = useTheme();
  const styles = useStyles(fabrique);
  const couleur = avertissement ? c.warn : c.muted;
  // The icon and the text form one element for a screen reader, which reads the label once.
  return (
    <View accessible aria-label={texte} style={styles.etat}>
      <Icone taille={taille.icone.pastille} couleur={couleur} />
      <Texte style={[avertissement ? styles.miniGras : styles.mini, { color: couleur }]}>
        {texte}
      </Texte>
    </View>
  );
}

const fabrique = fabriqueStyles(({ c, espace, rayon, taille, texte }) => ({
  coins: {
    alignSelf: 'flex-end',
    borderRadius: rayon.bulle,
    borderBottomRightRadius: rayon.coin,
  },
  bulle: {
    maxWidth: '86%',
    paddingVertical: espace.m,
    paddingHorizontal: espace.l,
    backgroundColor: c.green,
  },
  texte: { ...texte.libelle, color: c.onGreen },
  photo: {
    width: taille.entretien.photoReponse.largeur,
    height: taille.entretien.photoReponse.hauteur,
    overflow: 'hidden',
    backgroundColor: c.surface2,
  },
  etat: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: espace.xs },
  mini: texte.mini,
  miniGras: texte.miniGras,
}));
