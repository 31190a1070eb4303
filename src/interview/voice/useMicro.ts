import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDepartAuFond } from '../../core/etatTelephone';
import { useEnVue } from '../../core/partage';
import { supprimerVocal } from '../../core/projects/fichiersVocaux';
import { signalerFaute, siPanne } from '../../core/signaler';
import { taire } from '../../core/voix';
import { enregistrer, type Prise } from '../../platform/micro';

const ECRAN_ALLUME = 'enregistrement';

export interface Depart {
  /** Another screen covers this one, or another app: a call. */
  readonly onCouvert: () => void;
  /** The widget goes away: what is not ended now is lost. */
  readonly onFerme: () => void;
}

/** The microphone of one widget. It never stays on behind her back. */
export function useMicro({ onCouvert, onFerme }: Depart) {
  const enVue = useEnVue();
  const [prise, setPrise] = useState<Prise | null>(null);
  const ouverture = useRef<Promise<Prise | 'panne' | null>>(null);

  /** The recording is at `enCours` already while it goes on, where that can be. */
  const ouvrir = async (enCours?: string): Promise<'ouvert' | 'refuse' | 'panne' | 'abandon'> => {
    if (ouverture.current) return 'abandon';
    // What reads the question aloud would be recorded too.
    taire();
    const celleCi = enregistrer(enCours).catch(siPanne('panne' as const));
    ouverture.current = celleCi;
    const ouverte = await celleCi;
    if (ouverture.current !== celleCi) return 'abandon';
    if (ouverte === null || ouverte === 'panne') {
      ouverture.current = null;
      return ouverte ?? 'refuse';
    }
    setPrise(ouverte);
    return 'ouvert';
  };

  /** Gives the recording's address, or null when it is empty. Null at once when nothing was on. */
  const fermer = (): Promise<string | null> | null => {
    const ouverte = ouverture.current;
    if (!ouverte) return null;
    ouverture.current = null;
    setPrise(null);
    return ouverte
      .then((finie) => (finie && finie !== 'panne' ? finie.arreter() : null))
      .catch(siPanne(null));
  };

  const jeter = async (): Promise<void> => {
    const uri = await fermer();
    if (uri) await supprimerVocal(uri);
  };

  const couvrir = useEffectEvent(() => (prise ? onCouvert() : void jeter()));
  const partir = useEffectEvent(() => (prise ? onFerme() : void jeter()));
  useEffect(() => {
    if (!enVue) couvrir();
  }, [enVue]);
  useEffect(() => () => partir(), []);

  // The phone would go on recording by itself at her return, and lose it all if it closed the app before.
  useDepartAuFond(() => {
    // While it opens, the phone may only be asking for the microphone.
    if (prise) onCouvert();
  });

  // On a dark screen the phone ends the recording, and she talks to nobody.
  const enregistre = prise !== null;
  useEffect(() => {
    if (!enregistre) return;
    const allume = activateKeepAwakeAsync(ECRAN_ALLUME).catch(signalerFaute);
    return () => void allume.then(() => deactivateKeepAwake(ECRAN_ALLUME)).catch(signalerFaute);
  }, [enregistre]);

  return { prise, ouvrir, fermer, jeter };
}
