/** The phone's voice. There is one for the whole app. */
import * as Speech from 'expo-speech';
import { tauxVoix } from './settings/reglages';
import { signalerFaute } from './signaler';

/** She has long understood by then that nothing comes. */
const PATIENCE_MS = 10_000;

/** `entendue`: the phone has begun to read. It may have no voice. */
type Finir = (entendue: boolean) => void;

interface Lecture {
  readonly finir: Finir;
  entendue: boolean;
  readonly patience: ReturnType<typeof setTimeout>;
}

/** What was last asked for, until it has ended. */
let lecture: Lecture | null = null;

interface Diction {
  readonly langue: string;
  readonly vitesse: string;
}

/** Reads a text aloud, in place of any other. `finir` hears of its end, whatever ends it. */
export function lire(texte: string, { langue, vitesse }: Diction, finir: Finir = () => {}): void {
  // It would wait for the one before.
  taire();
  const celleCi: Lecture = {
    finir,
    entendue: false,
    patience: setTimeout(taire, PATIENCE_MS),
  };
  lecture = celleCi;
  const terminer = () => {
    if (lecture === celleCi) lacher();
  };
  Speech.speak(texte, {
    language: langueVoix(langue),
    rate: tauxVoix(vitesse),
    onStart() {
      clearTimeout(celleCi.patience);
      celleCi.entendue = true;
      // A phone that is still looking for its voice forgets that it was stopped.
      if (lecture !== celleCi) void arreter();
    },
    onDone: terminer,
    onStopped: terminer,
    onError: terminer,
  });
}

/** Ends what the app reads. Where it reads nothing, a phone would start its voice only to stop it. */
export function taire(): void {
  if (!lecture) return;
  lacher();
  void arreter();
}

function arreter(): Promise<void> {
  return Speech.stop().catch(signalerFaute);
}

function lacher(): void {
  const finie = lecture;
  lecture = null;
  clearTimeout(finie?.patience);
  finie?.finir(finie.entendue);
}

/** Phones have no voice for Lingala: the French one reads it best. */
function langueVoix(langue: string): string {
  return langue === 'sw' ? 'sw' : 'fr-FR';
}
