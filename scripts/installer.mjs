// Runs before every other command, on plain Node.js: installs the packages that node_modules lacks.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';

// Not npm's own strict check: it also refuses versions that work, such as that of Debian 13.
if (parseInt(process.versions.node) < 20) {
  console.error(`Node.js ${process.version} is too old: this takes version 20 or later.`);
  process.exit(1);
}

if (!complet()) {
  console.log('Installing the packages of package-lock.json…');
  // "ci" starts from nothing; "install" only adds what is missing.
  const commande = existsSync('node_modules') ? 'install' : 'ci';
  const npm = process.env.npm_execpath;
  const { status } = spawnSync(
    npm ? process.execPath : 'npm',
    [...(npm ? [npm] : []), commande, '--no-audit', '--no-fund'],
    { stdio: 'inherit' },
  );
  if (status !== 0) process.exit(status ?? 1);
}

function complet() {
  const installes = paquets('node_modules/.package-lock.json');
  return Object.entries(paquets('package-lock.json')).every(
    ([chemin, { version, optional }]) =>
      chemin === '' || (installes[chemin] ? installes[chemin].version === version : optional),
  );
}

function paquets(fichier) {
  return existsSync(fichier) ? JSON.parse(readFileSync(fichier, 'utf8')).packages : {};
}
