/*
 * Starts the app's server and the identity provider side by side, for the same origins, and ends
 * the process with code 1 when either fails to start.
 */
import { demarrerIdentite } from './identite';
import { demarrer } from './serveur';

const port = Number(process.env.PORT || 8787);
const origines = (process.env.ORIGINE || 'http://localhost:8081')
  .split(',')
  .map((origine: string) => origine.trim());

Promise.all([demarrer({ port, origines }), demarrerIdentite(origines)]).then(
  ([{ adresse, arreter }]) => {
    console.log(`Local server: ${adresse}`);
    for (const signal of ['SIGINT', 'SIGTERM'] as const) {
      // The exit waits for `arreter`, so that requests in progress settle and a Chromium they
      // started is gone first.
      process.on(signal, () => void arreter().then(() => process.exit()));
    }
  },
  (erreur: NodeJS.ErrnoException & { port?: number }) => {
    const pris = erreur.code === 'EADDRINUSE';
    console.error(
      pris
        ? `Port ${erreur.port} is already taken. Stop the program that uses it, or choose others with PORT and PORT_IDENTITE.`
        : `The local server did not start: ${erreur.message}`,
    );
    process.exit(1);
  },
);
