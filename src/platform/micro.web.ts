import type * as Telephone from './micro';

const MP4 = 'audio/mp4';

export const enregistrer: typeof Telephone.enregistrer = async () => {
  const micro = await navigator.mediaDevices.getUserMedia({ audio: true }).catch(() => null);
  if (!micro) return null;
  const enregistreur = new MediaRecorder(micro, {
    // Some browsers have another format only, which is good enough to try the app.
    mimeType: MediaRecorder.isTypeSupported(MP4) ? MP4 : undefined,
    audioBitsPerSecond: 32_000,
  });
  const contenu = new Promise<Blob>((resolve) => {
    enregistreur.ondataavailable = ({ data }) => resolve(data);
  });
  enregistreur.start();
  const debut = Date.now();
  return {
    duree: () => Date.now() - debut,
    async arreter() {
      // It ends by itself when the microphone is taken away.
      if (enregistreur.state !== 'inactive') enregistreur.stop();
      for (const piste of micro.getTracks()) piste.stop();
      const { size } = await contenu;
      return size > 0 ? URL.createObjectURL(await contenu) : null;
    },
  };
};
