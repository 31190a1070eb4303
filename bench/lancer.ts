/** `npm run bench`: how long the engine takes without a just-in-time compiler, as on the phone. */
import { readdirSync } from 'node:fs';
import type { Mesure } from './mesure';

const THEME = '.bench.ts';

async function lancer(): Promise<void> {
  for (const fichier of readdirSync(__dirname).sort()) {
    // Helpers such as mesure.ts lie in the same folder without this ending, and are passed over.
    if (!fichier.endsWith(THEME)) continue;
    const { MESURES } = (await import(`./${fichier}`)) as { MESURES: readonly Mesure[] };
    console.log(`\n${fichier.slice(0, -THEME.length)}`);
    for (const mesure of MESURES) console.log(`  ${ligne(mesure)}`);
  }
}

function ligne(mesure: Mesure): string {
  const { nom, compte = 1, butMs } = mesure;
  const ms = dureeMs(mesure);
  // With a `compte` of 10, a call of 2 ms shows as 0.2 ms each and 5,000 a second, but `butMs` is
  // held against the whole 2 ms.
  const parSeconde = Math.round((1000 * compte) / ms).toLocaleString('en');
  const but = butMs === undefined ? '' : `   ${ms <= butMs ? 'within' : 'OVER'} ${butMs} ms`;
  return `${nom.padEnd(52)}${(ms / compte).toFixed(4).padStart(9)} ms${parSeconde.padStart(12)} /s${but}`;
}

/** The median of nine runs, each long enough for the clock. */
function dureeMs({ preparer, faire }: Mesure): number {
  const sujet = preparer();
  let tour = 0;
  const chrono = (tours: number) => {
    const debut = performance.now();
    // `tour` goes on from one run to the next, so no round number comes back.
    for (let i = 0; i < tours; i += 1) faire(sujet, (tour += 1));
    return performance.now() - debut;
  };
  // Doubles the rounds until a run lasts 20 ms: calls of 3 ms stop at 8 rounds, since 4 take only
  // 12 ms.
  let tours = 1;
  while (chrono(tours) < 20) tours *= 2;
  const essais = Array.from({ length: 9 }, () => chrono(tours) / tours).sort((a, b) => a - b);
  return essais[4] ?? 0;
}

void lancer();
