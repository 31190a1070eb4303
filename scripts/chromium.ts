/*
 * Finds a Chromium, and installs one if there is none and the machine allows it. The search is the
 * same before and after, so a path comes only from `trouverChromium`.
 */
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { trouverChromium } from '../server/chromium';

/** The machine's Chromium, installed first where Debian's packages can be. */
export function obtenirChromium(): string {
  // Where Node has no `getuid`, as on Windows, this is false and nothing gets installed.
  const installable = process.getuid?.() === 0 && existsSync('/etc/debian_version');
  const chromium = trouverChromium() ?? (installable ? installer() : undefined);
  if (chromium) return chromium;
  throw new Error(
    'Chromium is missing. Install Chromium or Chrome, or give the path of its program in CHROMIUM.',
  );
}

function installer(): string | undefined {
  console.log('Installing Chromium…');
  // Without a font it would draw no letters.
  const paquets = ['chromium', 'fonts-liberation'];
  for (const args of [['update'], ['install', '-y', '--no-install-recommends', ...paquets]]) {
    // A failed command does not throw here; the search that follows tells whether a program is
    // there.
    spawnSync('apt-get', ['-qq', ...args], {
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    });
  }
  return trouverChromium();
}
