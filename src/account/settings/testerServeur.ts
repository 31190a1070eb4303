import { avecDelai } from '../../core/server/requete';
import { signalerFaute } from '../../core/signaler';

const DELAI_MS = 8000;

export interface TestServeur {
  readonly reussi: boolean;
  readonly ms: number;
}

/** Sends no token: the address may be anybody's. */
export async function testerServeur(adresse: string): Promise<TestServeur> {
  // A browser would look for anything else within the app's own address, and find the app.
  if (!/^https?:/i.test(adresse)) return { reussi: false, ms: 0 };
  const debut = Date.now();
  try {
    const { ok } = await avecDelai(DELAI_MS, (signal) => fetch(`${adresse}/sante`, { signal }));
    return { reussi: ok, ms: Date.now() - debut };
  } catch (erreur) {
    signalerFaute(erreur);
    return { reussi: false, ms: Date.now() - debut };
  }
}
