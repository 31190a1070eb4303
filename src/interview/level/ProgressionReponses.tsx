/*
 * Shows a level's progress as a bar with a line of text under it. The same capped count feeds the
 * text, the screen reader's values and the width of the bar, so the three agree.
 */
import { View } from 'react-native';
import { Texte } from '../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { compte } from '../../engine/formulas/format';
import type { CompteNiveau } from '../../engine/interview/suivi';

interface ProgressionReponsesProps extends CompteNiveau {
  /** What the missing answers may take. */
  readonly minutes: number;
}

/** How many of a level's questions are answered; nothing for a level without any. */
export function ProgressionReponses({ faites, total, minutes }: ProgressionReponsesProps) {
  const styles = useStyles(fabrique);
  // Besides hiding the block, this keeps the width below from dividing by zero. It comes after the
  // hook, which has to run on every render.
  if (total === 0) return null;
  // More answers than questions would push the bar past its end: 9 of 8 is shown as 8 of 8. With 3
  // of 8 the width is 37.5, rounded to 38%.
  const repondues = Math.min(faites, total);
  const libelle = `${repondues} sur ${total} réponses`;
  const duree = minutes > 0 ? ` · environ ${compte(minutes, 'minute')}` : '';
  return (
    <View style={styles.bloc}>
      <View
        accessible
        role="progressbar"
        aria-label={libelle}
        aria-valuemin={0}
        aria-valuemax={total}
        aria-valuenow={repondues}
        style={styles.barre}
      >
        <View style={[styles.faite, { width: `${Math.round((100 * repondues) / total)}%` }]} />
      </View>
      <Texte style={styles.texte}>{libelle + duree}</Texte>
    </View>
  );
}

const fabrique = fabriqueStyles(({ c, espace, rayon, taille, texte }) => ({
  bloc: { gap: espace.s },
  barre: {
    height: taille.niveau.barreMontee,
    overflow: 'hidden',
    borderRadius: rayon.pilule,
    backgroundColor: c.surface2,
  },
  faite: { height: '100%', borderRadius: rayon.pilule, backgroundColor: c.green },
  texte: { ...texte.corpsS, color: c.muted },
}));
