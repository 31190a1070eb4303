/*
 * Looks for an executable browser by testing candidate paths on disk, without launching any of
 * them.
 */
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

const NOMS = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

/** The machine's Chromium: the setting CHROMIUM, else the first one on PATH. */
export function trouverChromium(): string | undefined {
  const dossiers = (process.env.PATH ?? '').split(delimiter).filter(Boolean);
  // The name outranks the folder: `chromium` in the last folder of PATH comes before
  // `google-chrome` in the first.
  const surPath = NOMS.flatMap((nom) => dossiers.map((dossier: string) => join(dossier, nom)));
  return process.env.CHROMIUM || surPath.find(estExecutable);
}

function estExecutable(chemin: string): boolean {
  try {
    accessSync(chemin, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}
