import { createHash } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import type { ManifesteVersion } from '../src/core/update/versions';
import { json, type Routes } from './route';

/** The package that `npm run apk` has built, or null when there is none. */
function lirePaquet(): Promise<Buffer | null> {
  return readFile('android/app/build/outputs/apk/release/app-release.apk').catch(() => null);
}

/**
 * The app's first version, which has nothing to offer: `VERSION_OFFERTE=2` has it offer an update.
 * Null, for a server that publishes none, with `VERSION_OFFERTE=0`.
 */
async function lireManifeste(): Promise<ManifesteVersion | null> {
  const paquet = await lirePaquet();
  const versionCode = Number(process.env.VERSION_OFFERTE || 1);
  if (versionCode === 0) return null;
  return {
    variante: 'dev',
    versionCode,
    versionName: `essai+${versionCode}`,
    commit: 'essai',
    publie_le: new Date().toISOString(),
    fichier: `zembrio-dev-${versionCode}.apk`,
    taille: paquet?.length ?? 0,
    sha256: createHash('sha256')
      .update(paquet ?? '')
      .digest('hex'),
  };
}

export const routesVersion: Routes = {
  'GET /appli/version': {
    async repondre() {
      const manifeste = await lireManifeste();
      return manifeste ? json(manifeste) : json({ erreur: 'aucune version publiée' }, 404);
    },
  },
  'GET /telechargements/*': {
    async repondre() {
      const corps = await lirePaquet();
      const type = 'application/vnd.android.package-archive';
      return corps ? { statut: 200, type, corps } : json({ erreur: 'lance « npm run apk »' }, 404);
    },
  },
};
