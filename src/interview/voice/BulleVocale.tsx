/*
 * Draws a voice note: a play or pause button, a wave that fills as it plays, the length and an
 * optional caption. It holds no state and plays nothing itself; the caller says whether it is
 * playing or recording and how far it has gone. While recording, a red dot takes the place of the
 * button.
 */
import { View } from 'react-native';
import * as Icones from '../../design/icones/icones';
import { BoutonRond } from '../../design/kit/BoutonRond';
import { Carte } from '../../design/kit/Carte';
import { formaterDuree } from '../../design/kit/libelles';
import { Texte } from '../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';
import { Onde } from './Onde';

export interface BulleVocaleProps {
  /** In seconds. */
  readonly duree: number;
  readonly enLecture: boolean;
  /**
   * Called for both play and pause, so the caller has to look at its own state to know which one
   * is meant.
   */
  readonly onLecture: () => void;
  readonly libelleLecture: string;
  readonly libellePause: string;
  /**
   * Tested against undefined, so an empty caption would still take up its line.
   */
  readonly legende?: string;
  /** Still being recorded: nothing can be played yet. */
  readonly enregistrement?: boolean;
  /** The share played, from 0 to 1. */
  readonly progres?: number;
}

/** A voice note. */
export function BulleVocale({
  duree,
  enLecture,
  onLecture,
  libelleLecture,
  libellePause,
  legende,
  enregistrement = false,
  progres = 0,
}: BulleVocaleProps) {
  // Needed for the wave, which takes its colours as props and not through a style.
  const { c } = useTheme();
  const styles = useStyles(fabrique);
  // During a recording the share played is forced to 0, so a value left by an earlier playback
  // does not colour the wave.
  return (
    <View style={styles.bulle}>
      <Carte>
        <View style={styles.rangee}>
          {enregistrement ? (
            <PointRouge />
          ) : (
            <BoutonRond
              variante="green"
              icone={enLecture ? Icones.Pause : Icones.Lecture}
              accessibilityLabel={enLecture ? libellePause : libelleLecture}
              onPress={onLecture}
            />
          )}
          <Onde couleur={c.bordFort} fort={c.green} fait={enregistrement ? 0 : progres} />
          <Texte style={styles.duree}>{formaterDuree(duree)}</Texte>
        </View>
      </Carte>
      {legende !== undefined && <Texte style={styles.legende}>{legende}</Texte>}
    </View>
  );
}

/**
 * Hidden from screen readers because it carries no text: a screen that uses it has to say in words
 * that it is recording.
 */
export function PointRouge() {
  return <View aria-hidden style={useStyles(fabrique).point} />;
}

/**
 * The length has a minimum width and is set to the right, so that short times of differing widths
 * do not make the wave beside it change size.
 */
const fabrique = fabriqueStyles(({ c, espace, rayon, taille, texte }) => ({
  bulle: { gap: espace.x6 },
  rangee: { flexDirection: 'row', alignItems: 'center', gap: espace.m, padding: espace.m },
  point: {
    width: taille.onde.point,
    height: taille.onde.point,
    borderRadius: rayon.pilule,
    backgroundColor: c.neg,
  },
  duree: { ...texte.chiffreVocal, minWidth: taille.rond, color: c.muted, textAlign: 'right' },
  legende: { ...texte.mini, color: c.muted },
}));
