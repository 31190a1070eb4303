import type { ChildProcess } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { obtenirChromium } from './chromium';
import { parcourir } from './parcourir';
import { dossierPassager, executer, finir, lancerExpo, lancerNode } from './processus';

interface Compte {
  readonly reussis: number;
  readonly rates: number;
}

const dossier = dossierPassager();
const ANDROID = join(dossier, 'android');
const UNITES = join(dossier, 'unites.json');
const PARCOURS = join(dossier, 'parcours.json');

/** `npm test`: every check there is, whatever becomes of the others. Its last line counts the tests. */
async function verifier(): Promise<boolean> {
  try {
    obtenirChromium();
  } catch {
    // The roads say what is missing. All the rest can still be checked.
  }
  const comptes = await Promise.all([
    controler('Types', lancerNode(['node_modules/typescript/bin/tsc'])),
    controler('Lint', lancerNode(['node_modules/eslint/bin/eslint.js', '--max-warnings=0'])),
    controler('Format', lancerNode(['node_modules/prettier/bin/prettier.cjs', '--check', '.'])),
    controler('Android', lancerExpo(['export', '--platform=android', `--output-dir=${ANDROID}`])),
    controler(
      'Unit tests',
      lancerNode(['node_modules/jest/bin/jest.js', '--json', `--outputFile=${UNITES}`]),
      UNITES,
    ),
  ]);
  // Alone, because a page that waits for its turn looks like a page that fails.
  comptes.push(await marcher());

  const total = (cle: keyof Compte) => comptes.reduce((somme, compte) => somme + compte[cle], 0);
  console.log(`\n${total('reussis')} passed, ${total('rates')} failed`);
  return total('rates') === 0;
}

/** Shows a check's output when it ends, so that several can run side by side. */
async function controler(nom: string, programme: ChildProcess, tests?: string): Promise<Compte> {
  const { reussi, sortie } = await finir(programme);
  titrer(`${nom}: ${reussi ? 'passed' : 'FAILED'}`);
  if (tests || !reussi) process.stdout.write(sortie);
  return compter(reussi, tests);
}

async function marcher(): Promise<Compte> {
  titrer('Roads through the running app');
  const options = ['--json', `--outputFile=${PARCOURS}`];
  const reussi = await parcourir(options).catch((erreur: Error) => {
    console.log(erreur.message);
    return false;
  });
  return compter(reussi, PARCOURS);
}

/** What failed without naming a test counts as one, so that "0 failed" is only said when all is well. */
function compter(reussi: boolean, tests = ''): Compte {
  const jest = existsSync(tests) ? JSON.parse(readFileSync(tests, 'utf8')) : {};
  const { numPassedTests = 0, numFailedTests = 0, numRuntimeErrorTestSuites = 0 } = jest;
  const rates = numFailedTests + numRuntimeErrorTestSuites;
  return { reussis: numPassedTests, rates: reussi ? rates : Math.max(rates, 1) };
}

function titrer(texte: string): void {
  console.log(`\n━━ ${texte}`);
}

void executer(verifier);
