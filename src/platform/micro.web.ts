import { fichiers } from './fichiers';
import type * as Telephone from './micro';

const MP4 = 'audio/mp4';

/** What a page that is closed while she speaks may lose of a short story. */
const TRANCHE_MS = 1000;

/** The first one may hold no sound yet. */
const ASSEZ = 2;

/** The whole file is written each time: a long story grows by a tenth before the next one. */
const CROISSANCE = 1.1;

export const enregistrer: typeof Telephone.enregistrer = async (enCours) => {
  const micro = await navigator.mediaDevices.getUserMedia({ audio: true }).catch(() => null);
  if (!micro) return null;
  const enregistreur = new MediaRecorder(micro, {
    // Some browsers have another format only, which is good enough to try the app.
    mimeType: MediaRecorder.isTypeSupported(MP4) ? MP4 : undefined,
    audioBitsPerSecond: 32_000,
  });
  const tranches: Blob[] = [];
  const contenu = () => URL.createObjectURL(new Blob(tranches, { type: enregistreur.mimeType }));
  let ecrit: Promise<string> | null = null;
  let aEcrire = ASSEZ;
  enregistreur.ondataavailable = ({ data }) => {
    if (data.size > 0) tranches.push(data);
    const fini = enregistreur.state === 'inactive';
    if (!enCours || tranches.length < (fini ? ASSEZ : aEcrire)) return;
    aEcrire = tranches.length * CROISSANCE;
    ecrit = deplacer(contenu(), enCours);
  };
  const fin = new Promise((resolve) => {
    enregistreur.onstop = resolve;
  });
  enregistreur.start(TRANCHE_MS);
  const debut = Date.now();
  return {
    duree: () => Date.now() - debut,
    async arreter() {
      // It ends by itself when the microphone is taken away.
      if (enregistreur.state !== 'inactive') enregistreur.stop();
      for (const piste of micro.getTracks()) piste.stop();
      await fin;
      return tranches.length > 0 ? (ecrit ?? contenu()) : null;
    },
  };
};

/** Gives the address where it is in the end: a full disk takes nothing. */
function deplacer(de: string, vers: string): Promise<string> {
  return fichiers.deplacer(de, vers).then(
    () => vers,
    () => de,
  );
}
