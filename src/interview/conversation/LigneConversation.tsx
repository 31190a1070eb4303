/*
 * Draws one line of a group: two texts and, if given, actions beside or below them. `ordre`
 * decides which text leads, and the place of the line in its group decides its corners. With large
 * letters the row becomes a column. The line keeps no state: whether it is confirmed comes from
 * the caller.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { usePositionLigne, type PositionLigne } from '../../design/kit/GroupeLignes';
import { Texte } from '../../design/kit/Texte';
import { useGrandTexte } from '../../design/kit/useGrandTexte';
import type { Theme } from '../../design/theme/theme';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';

/** Beyond this a value is a sentence, not a figure. */
const CHIFFRE_MAX = 18;

/**
 * The names `petit` and `grand` fit the order "valeur". With "element", `petit` leads and `grand`
 * is the muted word under it, left out when empty.
 */
export interface LigneConversationProps {
  readonly petit: string;
  readonly grand: string;
  /** "valeur": a value under its small label. "element": a thing, with a word about it under it. */
  readonly ordre?: 'valeur' | 'element';
  /**
   * Limits the leading text: `grand` for a value, `petit` for an element.
   */
  readonly lignesMax?: number;
  /** She said that it is right. */
  readonly confirme?: boolean;
  /**
   * Only undefined leaves the place out; null would still draw an empty one.
   */
  readonly actions?: ReactNode;
}

export function LigneConversation({
  petit,
  grand,
  ordre = 'valeur',
  lignesMax,
  confirme = false,
  actions,
}: LigneConversationProps) {
  const theme = useTheme();
  const styles = useStyles(fabrique);
  // Beside the actions, large letters would break an amount in two.
  const dessous = useGrandTexte();
  // "1 200 $" has 7 characters and gets the style for figures. A text of 19, or one with a line
  // break, is set as a label.
  const court = grand.length <= CHIFFRE_MAX && !grand.includes('\n');
  // Later styles win, so the confirmed background covers the plain one. `usePositionLigne` is a
  // hook and must stay outside the conditions in this list.
  return (
    <View
      style={[
        styles.ligne,
        !dessous && styles.coteACote,
        confirme && styles.confirmee,
        coins(theme, usePositionLigne()),
      ]}
    >
      {ordre === 'element' ? (
        <View style={styles.textes}>
          <Texte numberOfLines={lignesMax} style={styles.libelle}>
            {petit}
          </Texte>
          {grand !== '' && <Texte style={styles.aide}>{grand}</Texte>}
        </View>
      ) : (
        <View style={styles.textes}>
          <Texte numberOfLines={2} style={styles.aide}>
            {petit}
          </Texte>
          <Texte
            selectable
            numberOfLines={lignesMax}
            style={court ? styles.chiffre : styles.libelle}
          >
            {grand}
          </Texte>
        </View>
      )}
      {actions !== undefined && <View style={styles.actions}>{actions}</View>}
    </View>
  );
}

/**
 * A line whose `haut` is "extreme" and whose `bas` is not takes the group's outer radius on its
 * two top corners and `rayon.coin` on the two below.
 */
function coins({ rayon }: Theme, { haut, bas, extreme }: PositionLigne) {
  const rayonDe = (coin: typeof haut) => rayon[coin === 'extreme' ? extreme : 'coin'];
  return {
    borderTopLeftRadius: rayonDe(haut),
    borderTopRightRadius: rayonDe(haut),
    borderBottomLeftRadius: rayonDe(bas),
    borderBottomRightRadius: rayonDe(bas),
  };
}

const fabrique = fabriqueStyles(({ c, espace, texte }) => ({
  ligne: {
    gap: espace.x10,
    paddingVertical: espace.x10,
    paddingHorizontal: espace.l,
    backgroundColor: c.surface,
  },
  coteACote: { flexDirection: 'row', alignItems: 'center' },
  confirmee: { backgroundColor: c.greenSoft },
  textes: { flexGrow: 1, flexShrink: 1 },
  libelle: { ...texte.libelle, color: c.ink },
  aide: { ...texte.aide, color: c.muted },
  chiffre: { ...texte.chiffre, color: c.ink },
  actions: { flexDirection: 'row', justifyContent: 'flex-end', gap: espace.s },
}));
