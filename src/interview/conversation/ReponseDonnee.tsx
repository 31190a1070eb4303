/*
 * Draws a question with its answer in two layouts that share one style sheet. One stacks them
 * beside a link to correct the answer; the other sets them side by side and offers no action. Long
 * texts are cut after two or three lines, and the answers can be selected. No state is kept here:
 * a press goes straight to the caller's callback.
 */
import { View } from 'react-native';
import * as Icones from '../../design/icones/icones';
import { Presse } from '../../design/kit/Presse';
import { Texte } from '../../design/kit/Texte';
import { propsTitre } from '../../design/theme/theme';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';

interface Repondue {
  readonly question: string;
  readonly reponse: string;
}

export interface ReponseDonneeProps extends Repondue {
  /**
   * What a screen reader says for the link. The visible word is the same on each row, so this text
   * is what can tell one answer from another.
   */
  readonly libelleCorriger: string;
  readonly onCorriger: () => void;
}

/** An earlier answer, and the way to correct it. */
export function ReponseDonnee({
  question,
  reponse,
  libelleCorriger,
  onCorriger,
}: ReponseDonneeProps) {
  const styles = useStyles(fabrique);
  return (
    <View style={[styles.filet, styles.donnee]}>
      <View style={styles.textes}>
        <Texte numberOfLines={2} style={styles.petit}>
          {question}
        </Texte>
        <Texte selectable numberOfLines={3} style={styles.reponse}>
          {reponse}
        </Texte>
      </View>
      <LienCorriger libelle={libelleCorriger} onPress={onCorriger} />
    </View>
  );
}

export interface LienCorrigerProps {
  readonly libelle: string;
  readonly onPress: () => void;
}

/**
 * The `aria-label` is read in place of the visible "Corriger", so the caller's `libelle` has to
 * make sense by itself.
 */
export function LienCorriger({ libelle, onPress }: LienCorrigerProps) {
  const { c, taille } = useTheme();
  const styles = useStyles(fabrique);
  return (
    <Presse role="button" aria-label={libelle} onPress={onPress} styleInterne={styles.lien}>
      <Icones.Crayon taille={taille.icone.normale} couleur={c.green} />
      <Texte style={styles.corriger}>Corriger</Texte>
    </Presse>
  );
}

/** The answer that the adviser is talking about. */
export function RappelReponse({ question, reponse }: Repondue) {
  // Kept whole, because `propsTitre` takes the theme itself and not a few of its values.
  const theme = useTheme();
  const styles = useStyles(fabrique);
  return (
    <View style={[styles.filet, styles.rappel]}>
      <Texte numberOfLines={3} style={styles.rappelQuestion}>
        {question}
      </Texte>
      <Texte {...propsTitre(theme)} selectable numberOfLines={3} style={styles.rappelReponse}>
        {reponse}
      </Texte>
    </View>
  );
}

/**
 * `filet` holds what both rows share, the direction and the bottom line, and each row adds its own
 * alignment after it in the style array. `lien` has a minimum height, so a short word still leaves
 * enough to touch.
 */
const fabrique = fabriqueStyles(({ c, espace, taille, texte }) => ({
  filet: {
    flexDirection: 'row',
    borderBottomWidth: taille.fin,
    borderBottomColor: c.separateur,
  },
  donnee: {
    alignItems: 'center',
    gap: espace.s,
    minHeight: taille.ligneM2,
    paddingVertical: espace.s,
  },
  textes: { flex: 1, gap: espace.xxs },
  petit: { ...texte.mini, color: c.muted },
  reponse: { ...texte.libelle, color: c.ink },
  lien: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: espace.xs,
    minHeight: taille.cible,
  },
  corriger: { ...texte.etiquette, color: c.green },
  rappel: { alignItems: 'baseline', gap: espace.m, paddingBottom: espace.x10 },
  // A short answer stays whole, and a long one leaves the question its room.
  rappelQuestion: { ...texte.corpsS, flex: 1, minWidth: '40%', color: c.muted },
  rappelReponse: { ...texte.chiffre, flexShrink: 1, color: c.ink, textAlign: 'right' },
}));
