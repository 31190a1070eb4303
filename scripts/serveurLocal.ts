import type { ChildProcess } from 'node:child_process';
import { setTimeout as attendre } from 'node:timers/promises';
import { lancerNode } from './processus';

/** Starts the local server for an app that runs at this origin. */
export function lancerServeur(port: number, origine: string, env = process.env): ChildProcess {
  return lancerNode(['--import', 'tsx', 'server/index.ts'], {
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...env, PORT: String(port), ORIGINE: origine },
  });
}

/** Comes back with the answer once something answers at this address. */
export async function repond(adresse: string): Promise<Response> {
  for (;;) {
    const reponse = await fetch(adresse).catch(() => null);
    if (reponse?.ok) return reponse;
    await attendre(200);
  }
}
