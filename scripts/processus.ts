import { spawn, spawnSync, type ChildProcess, type SpawnOptions } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as attendre } from 'node:timers/promises';

const DELAI_ARRET_MS = 5000;
const WINDOWS = process.platform === 'win32';

/** The process groups that were started here, by the id of the process at their head. */
const groupes = new Set<number>();
let interrompu = false;

/** Runs a Node program in a process group of its own, so that whatever it starts stops with it. */
export function lancerNode(args: readonly string[], options: SpawnOptions = {}): ChildProcess {
  const enfant = spawn(process.execPath, args, { ...options, detached: !WINDOWS });
  if (enfant.pid) groupes.add(enfant.pid);
  return enfant;
}

/** The same for Expo's own command, which is kept off the network. */
export function lancerExpo(
  args: readonly string[],
  options: Omit<SpawnOptions, 'env'> & { env?: Readonly<Record<string, string>> } = {},
): ChildProcess {
  const env = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...process.env, ...options.env };
  return lancerNode(['node_modules/expo/bin/cli', ...args], { ...options, env });
}

/** Waits for the end of a program, and gives all that it wrote. */
export async function finir(enfant: ChildProcess): Promise<{ reussi: boolean; sortie: string }> {
  const sortie: Buffer[] = [];
  for (const flux of [enfant.stdout, enfant.stderr]) {
    flux?.on('data', (morceau: Buffer) => sortie.push(morceau));
  }
  const [code] = await once(enfant, 'close');
  // After ctrl-C a program has not failed, and no other must follow it.
  if (interrompu) await new Promise(() => {});
  return { reussi: code === 0, sortie: Buffer.concat(sortie).toString() };
}

/** Stops everything that was started here, politely first, and comes back when it is gone. */
async function toutArreter(): Promise<void> {
  for (const groupe of groupes) signaler(groupe, 'SIGTERM');
  const limite = Date.now() + DELAI_ARRET_MS;
  while (Date.now() < limite && [...groupes].some((groupe) => signaler(groupe, 0))) {
    await attendre(50);
  }
  for (const groupe of groupes) signaler(groupe, 'SIGKILL');
  groupes.clear();
}

/** A folder that is gone when this program ends. */
export function dossierPassager(): string {
  const dossier = mkdtempSync(join(tmpdir(), 'zembrio-'));
  process.on('exit', () => rmSync(dossier, { recursive: true, force: true }));
  return dossier;
}

/** Runs a command until its end or ctrl-C, and leaves nothing running. It tells whether all went well. */
export async function executer(commande: () => Promise<boolean>): Promise<never> {
  const interruption = new Promise<boolean>((resolve) => {
    const interrompre = () => {
      interrompu = true;
      resolve(false);
    };
    process.on('SIGINT', interrompre).on('SIGTERM', interrompre).on('SIGHUP', interrompre);
    // A kill of npm reaches the shell between npm and us, and ends there.
    const parent = process.ppid;
    setInterval(() => process.ppid !== parent && interrompre(), 500).unref();
  });
  const reussi = await Promise.race([commande(), interruption]).catch((erreur: Error) => {
    console.error(erreur.message);
    return false;
  });
  await toutArreter();
  process.exit(reussi ? 0 : 1);
}

/** Answers false when the group has no process left. */
function signaler(groupe: number, signal: NodeJS.Signals | 0): boolean {
  if (WINDOWS) {
    spawnSync('taskkill', ['/pid', String(groupe), '/t', '/f']);
    return false;
  }
  try {
    return process.kill(-groupe, signal);
  } catch {
    return false;
  }
}
