import { AudioModule, RecordingPresets, requestRecordingPermissionsAsync } from 'expo-audio';

/** A minute of speech takes 240 KB. */
const ENREGISTREMENT_VOCAL = {
  ...RecordingPresets.HIGH_QUALITY,
  numberOfChannels: 1,
  bitRate: 32_000,
};

/** A recording that goes on, whatever becomes of the screen that began it, until it is told to end. */
export interface Prise {
  /** In milliseconds. */
  readonly duree: () => number;
  /** Lets go of the microphone. Gives the file's address, or null when nothing was recorded. */
  readonly arreter: () => Promise<string | null>;
}

/**
 * Asks for the microphone, and records. Gives null when it is refused. A browser writes the file at `enCours`
 * as it goes, since its page may be closed any moment; a phone's cannot be read before its end.
 */
export async function enregistrer(_enCours?: string): Promise<Prise | null> {
  if (!(await requestRecordingPermissionsAsync()).granted) return null;
  // Expo's own hook frees its recorder with the screen, which leaves a file that nothing can read.
  // eslint-disable-next-line import/namespace -- the rule reads the package's code for browsers
  const enregistreur = new AudioModule.AudioRecorder(ENREGISTREMENT_VOCAL);
  try {
    await enregistreur.prepareToRecordAsync(ENREGISTREMENT_VOCAL);
    enregistreur.record();
  } catch (erreur) {
    enregistreur.release();
    throw erreur;
  }
  return {
    duree: () => enregistreur.getStatus().durationMillis,
    async arreter() {
      // Only this event tells whether the file is whole: `uri` names one in any case.
      const fichier = new Promise<string | null>((resolve) => {
        enregistreur.addListener('recordingStatusUpdate', ({ url }) => resolve(url));
      });
      await enregistreur.stop();
      return fichier;
    },
  };
}
