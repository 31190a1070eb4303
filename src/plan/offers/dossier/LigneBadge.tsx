/*
 * Provides a text with its badge, alone or as a full row of a list. LigneBadge wraps TexteBadge
 * with an optional icon, and onPress decides the rest: with it the row is a button with a chevron,
 * without it a plain view. EtapeDocuments uses the first form and EtapeRegarder the second.
 */
import { View } from 'react-native';
import type { Icone } from '../../../design/icones/creerIcone';
import * as Icones from '../../../design/icones/icones';
import { Badge, type BadgeProps } from '../../../design/kit/Badge';
import { PastilleIcone } from '../../../design/kit/PastilleIcone';
import { Presse } from '../../../design/kit/Presse';
import { stylesLigne } from '../../../design/kit/stylesLigne';
import { Texte } from '../../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../../design/theme/useStyles';
import { useTheme } from '../../../design/theme/useTheme';

export interface TexteBadgeProps {
  readonly texte: string;
  /**
   * Left out of the drawing when undefined or empty, so no blank line remains under the text.
   */
  readonly aide?: string;
  /** How it stands. */
  readonly badge: BadgeProps;
}

/** A text and a word on how it stands: beside it, or under it where there is no room. */
export function TexteBadge({ texte, aide, badge }: TexteBadgeProps) {
  const commun = useStyles(stylesLigne);
  const styles = useStyles(fabrique);
  return (
    <View style={styles.rangee}>
      <View style={styles.textes}>
        <Texte style={styles.texte}>{texte}</Texte>
        {!!aide && <Texte style={commun.aide}>{aide}</Texte>}
      </View>
      <View style={styles.badge}>
        <Badge {...badge} />
      </View>
    </View>
  );
}

export interface LigneBadgeProps extends TexteBadgeProps {
  readonly icone?: Icone;
  /** Makes the row a button. */
  readonly onPress?: () => void;
}

/** The same as a row of a list. */
export function LigneBadge({ icone, onPress, ...ligne }: LigneBadgeProps) {
  const { c, taille } = useTheme();
  const commun = useStyles(stylesLigne);
  const styles = useStyles(fabrique);
  // Shared by both forms, so a row has the same frame whether or not it can be pressed.
  const dessin = [commun.cadre, styles.ligne];
  const contenu = (
    <>
      {icone && <PastilleIcone icone={icone} />}
      <View style={styles.corps}>
        <TexteBadge {...ligne} />
      </View>
      {onPress && <Icones.ChevronDroite taille={taille.icone.normale} couleur={c.muted} />}
    </>
  );
  if (!onPress) return <View style={dessin}>{contenu}</View>;
  // The button needs one label for its separate texts. Filtering drops a missing aide, so a
  // required paper is read as its name, then "Pas encore jointe", with no stray comma between
  // them.
  const { texte, aide, badge } = ligne;
  return (
    <Presse
      role="button"
      aria-label={[texte, aide, badge.texte].filter(Boolean).join(', ')}
      onPress={onPress}
      styleInterne={dessin}
    >
      {contenu}
    </Presse>
  );
}

/**
 * The texts ask for nine times the body font size and then grow. At a size of 16 that is 144: if
 * 144, the gap and the badge fit the width, they share a line, otherwise the badge wraps below.
 * The maximum widths keep either part from running past the row.
 */
const fabrique = fabriqueStyles(({ c, espace, texte }) => ({
  ligne: { gap: espace.m, paddingVertical: espace.x14, paddingLeft: espace.l },
  corps: { flex: 1 },
  rangee: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: espace.s },
  textes: {
    flexGrow: 1,
    flexBasis: 9 * texte.corps.fontSize,
    maxWidth: '100%',
    gap: espace.xxs,
  },
  texte: { ...texte.corps, color: c.ink },
  badge: { maxWidth: '100%' },
}));
