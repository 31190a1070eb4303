import * as Speech from 'expo-speech';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useEnVue } from '../../core/partage';
import { useDossier } from '../../core/projects/FournisseurDossier';
import { tauxVoix } from '../../core/projects/reglages';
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
  const lecture = useRef<object>(null);

  const arreter = async () => {
    lecture.current = null;
    await Speech.stop();
    if (!lecture.current) setParle(false);
  };

  const lire = () => {
    const celleCi = {};
    const finir = () => {
      if (lecture.current === celleCi) setParle(false);
    };
    lecture.current = celleCi;
    setParle(true);
    Speech.speak(texte, {
      language: langueVoix(langue),
      rate: tauxVoix(vitesse),
      // The first time a phone takes seconds to find its voice, and then forgets that it was stopped.
      onStart: () => void (lecture.current !== celleCi && arreter()),
      onDone: finir,
      onStopped: finir,
      onError: finir,
    });
  };

  // A screen that another one covers stays mounted: it must fall silent too.
  const taire = useEffectEvent(() => void arreter());
  useEffect(() => () => taire(), [texte, enVue]);

  if (!lectureAuto) return null;
  const [Icone, mot, encre] = parle
    ? [Icones.Pause, 'Arrêter', c.onGreen]
    : [Icones.HautParleur, libelle, c.pos];
  return (
    <Presse
      role="button"
      aria-label={parle ? 'Arrêter la lecture' : 'Écouter la question'}
      aria-selected={parle}
      onPress={parle ? () => void arreter() : lire}
      style={styles.zone}
      styleInterne={[styles.bouton, parle && styles.actif]}
    >
      <Icone taille={taille.icone.normale} couleur={encre} />
      <Texte style={[styles.mot, { color: encre }]}>{mot}</Texte>
    </Presse>
  );
}

/** Phones have no voice for Lingala: the French one reads it best. */
export function langueVoix(langue: string): string {
  return langue === 'sw' ? 'sw' : 'fr-FR';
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
