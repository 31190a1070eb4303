/** A phone that may listen, and hears three seconds at once. */
import { File, Paths } from 'expo-file-system';
import { randomUUID } from 'expo-crypto';

export const RecordingPresets = { HIGH_QUALITY: { extension: '.m4a' } } as const;

export const requestRecordingPermissionsAsync = jest.fn(async () => ({ granted: true }));

type Ecouteur = (statut: { readonly url: string | null }) => void;

/**
 * Listeners stay for the recorder's whole life: `addListener` gives back nothing to unsubscribe
 * with, and a second `stop` calls them all again with another file.
 */
class Enregistreur {
  isRecording = false;
  private readonly ecouteurs: Ecouteur[] = [];

  prepareToRecordAsync = async () => {};
  record = () => void (this.isRecording = true);
  release = () => void (this.isRecording = false);
  getStatus = () => ({ durationMillis: 3000 });
  addListener = (_evenement: string, ecouteur: Ecouteur) => void this.ecouteurs.push(ecouteur);

  /**
   * The flag falls and the file is written before any listener is called, so a listener finds the
   * recorder at rest and the text already in place.
   */
  stop = async () => {
    this.isRecording = false;
    const fichier = new File(Paths.cache, `${randomUUID()}.m4a`);
    fichier.write('une voix');
    for (const ecouteur of this.ecouteurs) ecouteur({ url: fichier.uri });
  };
}

/**
 * A constructor that returns an object yields that object, so `new AudioRecorder()` gives an
 * `Enregistreur`.
 */
export const AudioModule = { AudioRecorder: jest.fn(() => new Enregistreur()) };

export const useAudioPlayer = jest.fn(() => ({ play() {}, pause() {}, seekTo: async () => {} }));
export const useAudioPlayerStatus = jest.fn(() => ({
  playing: false,
  currentTime: 0,
  duration: 3,
  didJustFinish: false,
}));
