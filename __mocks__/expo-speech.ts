/** A phone that goes on speaking until it is told to stop. */
import type { SpeechOptions } from 'expo-speech';

const enCours: SpeechOptions[] = [];

export const speak = jest.fn((_texte: string, options: SpeechOptions = {}) => {
  enCours.push(options);
});

export const stop = jest.fn(async () => {
  for (const { onStopped } of enCours.splice(0)) onStopped?.();
});
