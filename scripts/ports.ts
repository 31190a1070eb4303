import { once } from 'node:events';
import { createServer } from 'node:net';

/** True when a program can listen on the port, on every address and on the loopback address alone. */
export async function estLibre(port: number): Promise<boolean> {
  return (await peutOuvrir(port)) && (await peutOuvrir(port, '127.0.0.1'));
}

/** The first of so many free ports in a row, from this one on. */
export async function portsLibres(port: number, nombre: number): Promise<number> {
  for (let i = 0; i < nombre; i += 1) {
    if (!(await estLibre(port + i))) return portsLibres(port + nombre, nombre);
  }
  return port;
}

async function peutOuvrir(port: number, adresse?: string): Promise<boolean> {
  const serveur = createServer();
  try {
    await once(serveur.listen(port, adresse), 'listening');
  } catch {
    return false;
  }
  await once(serveur.close(), 'close');
  return true;
}
