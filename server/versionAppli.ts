import { createHash } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import type { ManifesteVersion } from '../src/core/update/versions';

/** The package that `npm run apk` has built, or null when there is none. */
export function lirePaquet(): Promise<Buffer | null> {
  return readFile('android/app/build/outputs/apk/release/app-release.apk').catch(() => null);
}

/** The app's first version, which has nothing to offer: `VERSION_OFFERTE=2` has it offer an update. */
export async function lireManifeste(): Promise<ManifesteVersion> {
  const paquet = await lirePaquet();
  const versionCode = Number(process.env.VERSION_OFFERTE || 1);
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
