/*
 * Draws a title and a text, with whatever the caller nests under them, in one of two shapes.
 * Advice goes in a soft card beside a bulb; otherwise there is no card, and a round question badge
 * stands next to a larger kind of title. Both shapes share the heading row and pass the same
 * `useLuDAbord` ref to their heading, so one hook call serves whichever is drawn.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import * as Icones from '../../design/icones/icones';
import { Carte } from '../../design/kit/Carte';
import { PastilleIcone } from '../../design/kit/PastilleIcone';
import { Texte } from '../../design/kit/Texte';
import { TexteTitre } from '../../design/kit/TexteTitre';
import { useLuDAbord } from '../../design/kit/useLuDAbord';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';

export interface PetiteQuestionProps {
  readonly titre: string;
  readonly texte: string;
  /** Advice, which asks for nothing. */
  readonly conseil?: boolean;
  readonly children?: ReactNode;
}

/** What the adviser notices about an answer. */
export function PetiteQuestion({ titre, texte, conseil = false, children }: PetiteQuestionProps) {
  const { c, taille } = useTheme();
  const styles = useStyles(fabrique);
  // Called before the branch on `conseil`: React needs the same hooks in the same order at each
  // drawing, even if the prop changes in between.
  const luDAbord = useLuDAbord();
  if (conseil) {
    return (
      <Carte ton="doux" pad>
        <View style={styles.tete}>
          <Icones.Ampoule taille={taille.icone.grande} couleur={c.pos} />
          <TexteTitre ref={luDAbord} role="heading" variante="titreBulle" style={styles.titre}>
            {titre}
          </TexteTitre>
        </View>
        <Texte style={styles.conseil}>{texte}</Texte>
        {children}
      </Carte>
    );
  }
  return (
    <View style={styles.question}>
      <View style={styles.tete}>
        <PastilleIcone icone={Icones.Question} taille="m" rond />
        <TexteTitre ref={luDAbord} role="heading" variante="titreEcran" style={styles.titre}>
          {titre}
        </TexteTitre>
      </View>
      <TexteTitre variante="phrase">{texte}</TexteTitre>
      {children}
    </View>
  );
}

/**
 * `flex: 1` on the title gives it the width that the icon leaves, so a long title wraps inside the
 * row.
 */
const fabrique = fabriqueStyles(({ c, espace, texte }) => ({
  question: { gap: espace.x14 },
  tete: { flexDirection: 'row', alignItems: 'center', gap: espace.m },
  titre: { flex: 1 },
  conseil: { ...texte.corps, color: c.inkDoux },
}));
