/*
 * Draws a button that starts reading its text aloud and, touched again, stops it. A touch sets
 * `parle`, which picks the icon, the word, the colours and the accessible name, and hands the text
 * to `lire` with a callback that sets `parle` back. The cleanup of an effect silences the voice
 * when the text or the visibility changes and when the button is unmounted.
 */
import { useEffect, useState } from 'react';
import { useEnVue } from '../../core/partage';
import { useDossier } from '../../core/projects/useDossier';
import { lire, taire } from '../../core/voix';
import * as Icones from '../icones/icones';
import { Presse } from '../kit/Presse';
import { Texte } from '../kit/Texte';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';

export interface BoutonEcouterProps {
  readonly texte: string;
  readonly langue: string;
  /** The word on the button. */
  readonly libelle?: string;
}

/** Reads a text aloud, and stops. The settings may do without it. */
export function BoutonEcouter({ texte, langue, libelle = 'Écouter' }: BoutonEcouterProps) {
  const { c, taille } = useTheme();
  const styles = useStyles(fabrique);
  const { lectureAuto, vitesse } = useDossier((d) => d.reglages.voix);
  const enVue = useEnVue();
  const [parle, setParle] = useState(false);

  const basculer = () => {
    // `parle` is not cleared here: the callback given to `lire` does it, so stopping has to lead
    // to that callback or the button would stay lit.
    if (parle) return taire();
    // Set before `lire` is called, so that a callback that came at once would still have the last
    // word.
    setParle(true);
    lire(texte, { langue, vitesse }, () => setParle(false));
  };

  // A screen that another one covers stays mounted: it must fall silent too.
  useEffect(() => taire, [texte, enVue]);

  // Stands after the hooks, which React needs in the same order at each render even when the
  // setting changes.
  if (!lectureAuto) return null;
  const [Icone, mot, encre] = parle
    ? [Icones.Pause, 'Arrêter', c.onGreen]
    : [Icones.HautParleur, libelle, c.pos];
  return (
    <Presse
      role="button"
      aria-label={parle ? 'Arrêter la lecture' : 'Écouter la question'}
      aria-selected={parle}
      onPress={basculer}
      style={styles.zone}
      styleInterne={[styles.bouton, parle && styles.actif]}
    >
      <Icone taille={taille.icone.normale} couleur={encre} />
      <Texte style={[styles.mot, { color: encre }]}>{mot}</Texte>
    </Presse>
  );
}

const fabrique = fabriqueStyles(({ c, espace, rayon, taille, texte }) => ({
  zone: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: taille.cible },
  bouton: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: espace.x6,
    minHeight: taille.boutonEcoute,
    paddingHorizontal: espace.x14,
    borderRadius: rayon.pilule,
    backgroundColor: c.greenSoft,
  },
  actif: { backgroundColor: c.green },
  mot: { ...texte.choix, flexShrink: 1 },
}));
