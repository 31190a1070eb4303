import { once } from 'node:events';
import { estLibre, portsLibres } from './ports';
import { executer, lancerExpo } from './processus';
import { lancerServeur, repond } from './serveurLocal';

const PORT_APPLI = Number(process.env.PORT_APPLI || 8081);
const PORT_SERVEUR = Number(process.env.PORT_SERVEUR || 8787);
const PORT_IDENTITE = Number(process.env.PORT_IDENTITE || 8788);
const APPLI = `http://localhost:${PORT_APPLI}`;
const SERVEUR = `http://127.0.0.1:${PORT_SERVEUR}`;

/** `npm start`: the local server and the app, until ctrl-C. */
async function demarrer(): Promise<never> {
  await exigerPortsLibres();

  const serveur = lancerServeur(PORT_SERVEUR, APPLI);
  const appli = lancerExpo(['start', '--port', String(PORT_APPLI)], {
    // Given a terminal, Expo would take over its keys, ctrl-C among them.
    stdio: ['ignore', 'pipe', 'inherit'],
    env: {
      ZEMBRIO_SERVEUR: process.env.ZEMBRIO_SERVEUR || SERVEUR,
      ZEMBRIO_IDENTITE: process.env.ZEMBRIO_IDENTITE || `http://127.0.0.1:${PORT_IDENTITE}`,
      // Or Expo downloads a debugger, offline or not.
      EXPO_UNSTABLE_HEADLESS: '1',
    },
  });
  appli.stdout?.pipe(process.stdout);
  // It fails only when a server stops, which is told below.
  annoncer().catch(() => {});

  await Promise.race([once(serveur, 'exit'), once(appli, 'exit')]);
  throw new Error(`The ${appli.exitCode === null ? 'local' : 'development'} server stopped.`);
}

/** Names all three at once: a second copy of the app finds them all taken. */
async function exigerPortsLibres(): Promise<void> {
  const ports = [PORT_APPLI, PORT_SERVEUR, PORT_IDENTITE];
  const pris: number[] = [];
  for (const port of ports) if (!(await estLibre(port))) pris.push(port);
  if (pris.length === 0) return;
  const libre = await portsLibres(PORT_APPLI + 10, ports.length);
  const reglages = ['PORT_APPLI', 'PORT_SERVEUR', 'PORT_IDENTITE'].map(
    (nom, i) => `${nom}=${libre + i}`,
  );
  throw new Error(
    `Already taken: port ${pris.join(', ')}. Stop the program that uses it, or choose others: ${reglages.join(' ')} npm start`,
  );
}

/** Has the code bundled before it gives the address, so that the page opens at once. */
async function annoncer(): Promise<void> {
  await repond(`${SERVEUR}/sante`);
  const page = await (await repond(APPLI)).text();
  const code = /<script src="([^"]+)"/.exec(page)?.[1];
  if (code) await fetch(new URL(code.replaceAll('&amp;', '&'), APPLI)).then((r) => r.text());
  console.log(`\nThe app runs. Open ${APPLI} (ctrl-C stops it).\n`);
}

void executer(demarrer);
