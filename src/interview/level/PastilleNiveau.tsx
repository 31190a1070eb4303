/*
 * Draws a level's number in a disc whose look tells its state: filled with a tick when reached,
 * dashed when proposed, pale when still locked. The state picks the background style, the number's
 * colour and the spoken word, so the three agree.
 */
import { View } from 'react-native';
import * as Icones from '../../design/icones/icones';
import { Texte } from '../../design/kit/Texte';
import { propsTitre } from '../../design/theme/theme';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';
import type { Niveau } from '../../engine/interview/niveaux';
import { nomMinuscule } from '../../engine/interview/phrasesNiveau';
import type { EtatBadge } from '../../engine/interview/suivi';

/**
 * The Record type makes a new state fail to compile until it has a word here.
 */
const MOT_ETAT: Readonly<Record<EtatBadge, string>> = {
  atteint: 'atteint',
  propose: 'proposé',
  verrouille: 'pas encore',
};

export interface PastilleNiveauProps {
  readonly niveau: Niveau;
  readonly etat: EtatBadge;
  /**
   * Selects both the disc's side and the style of the number; 'S' applies when it is left out.
   */
  readonly taille?: 'S' | 'L';
}

export function PastilleNiveau({ niveau, etat, taille = 'S' }: PastilleNiveauProps) {
  const theme = useTheme();
  const styles = useStyles(fabrique);
  const cote = theme.taille.avatars[taille];
  // `styles[etat]` finds the background by the state's own name, so the style keys must match the
  // EtatBadge values.
  return (
    <View
      accessible
      aria-label={`Niveau ${niveau}, ${nomMinuscule(niveau)}, ${MOT_ETAT[etat]}`}
      style={[styles.disque, styles[etat], { width: cote, height: cote }]}
    >
      <Texte
        {...propsTitre(theme)}
        style={[
          taille === 'L' ? styles.grandChiffre : styles.chiffre,
          etat === 'atteint' && styles.surVert,
          etat === 'verrouille' && styles.pale,
        ]}
      >
        {niveau}
      </Texte>
      {etat === 'atteint' && (
        <View style={styles.coche}>
          <Icones.Coche taille={theme.taille.icone.pastille} couleur={theme.c.green} />
        </View>
      )}
    </View>
  );
}

/**
 * The tick is placed absolutely, so it overhangs the lower right corner without pushing the number
 * off centre. Its padding in the surface colour leaves a rim between tick and disc. `pale` fades
 * the number alone, not the disc.
 */
const fabrique = fabriqueStyles(({ c, espace, rayon, taille, texte }) => ({
  disque: { alignItems: 'center', justifyContent: 'center', borderRadius: rayon.pilule },
  atteint: { backgroundColor: c.green },
  propose: {
    borderWidth: taille.radio.trait,
    borderStyle: 'dashed',
    borderColor: c.green,
    backgroundColor: c.greenSoft,
  },
  verrouille: { backgroundColor: c.surface2 },
  chiffre: { ...texte.chiffreBarre, color: c.ink },
  grandChiffre: { ...texte.chiffreL, color: c.ink },
  surVert: { color: c.onGreen },
  pale: { opacity: taille.opaciteDesactive },
  coche: {
    position: 'absolute',
    right: -espace.xs,
    bottom: -espace.xs,
    padding: espace.xxs,
    borderRadius: rayon.pilule,
    backgroundColor: c.surface,
  },
}));
