/**
 * Writes the paths of the app's Phosphor icons, with their licence, into src/design/icones/.
 *
 *   npx tsx scripts/icones.ts
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { format, resolveConfig } from 'prettier';

/** Our name, then Phosphor's. */
const ICONES = {
  Ampoule: 'lightbulb',
  Appareil: 'camera',
  Billet: 'hand-coins',
  Bouclier: 'shield-check',
  Boutique: 'storefront',
  Cadenas: 'lock-key',
  Casque: 'headset',
  ChevronBas: 'caret-down',
  ChevronDroite: 'caret-right',
  ChevronGauche: 'caret-left',
  Cible: 'target',
  Ciseaux: 'scissors',
  Clavier: 'keyboard',
  Cle: 'wrench',
  Cloche: 'bell',
  CocheCercle: 'check-circle',
  Crayon: 'pencil-simple',
  Croix: 'x',
  DemiCercle: 'circle-half',
  Document: 'file-text',
  Effacer: 'backspace',
  Envoyer: 'paper-plane-tilt',
  FlecheDroite: 'arrow-right',
  Globe: 'globe',
  Goutte: 'drop',
  HautParleur: 'speaker-high',
  Horloge: 'clock',
  Images: 'images',
  Info: 'info',
  Interdit: 'prohibit',
  Lecture: 'play',
  Loupe: 'magnifying-glass',
  Maison: 'house',
  MarmiteCuisine: 'cooking-pot',
  Marteau: 'hammer',
  Micro: 'microphone',
  Mobile: 'device-mobile',
  Moins: 'minus',
  Monnaie: 'coins',
  Moto: 'motorcycle',
  Pain: 'bread',
  Panier: 'basket',
  Partager: 'share-network',
  Pause: 'pause',
  Personne: 'user-circle',
  Plante: 'plant',
  Plus: 'plus',
  PlusDOptions: 'dots-three',
  Poisson: 'fish',
  Question: 'question',
  Reseau: 'wifi-high',
  Retour: 'arrow-left',
  SecheCheveux: 'hair-dryer',
  Sortie: 'sign-out',
  TailleTexte: 'text-aa',
  Telecharger: 'download-simple',
  TriangleAlerte: 'warning',
  WifiOff: 'wifi-slash',
};

/** The only one of a single layer. */
const SIMPLE = 'Telecharger';

const PHOSPHOR = join(__dirname, '../node_modules/@phosphor-icons/core');
const SORTIE = join(__dirname, '../src/design/icones');

async function ecrire(): Promise<void> {
  // Object.entries and map run to the end before the first write, so a drawing that lireTrace
  // refuses leaves the files already in the output folder as they were.
  const traces = Object.entries(ICONES).map(([nom, phosphor]) => [nom, lireTrace(nom, phosphor)]);
  // JSON.stringify leaves out an undefined teinte, so the entry of Telecharger is written with its
  // trait alone.
  await ecrireCode(
    'traces.ts',
    `// Written by scripts/icones.ts. Phosphor icons, under the licence beside this file.
    export const traces = ${JSON.stringify(Object.fromEntries(traces))};`,
  );
  // Carriage returns must go before enParagraphes runs: between two "\r\n" stands a "\r", so its
  // search for two or more "\n" in a row would find no blank line.
  const licence = readFileSync(join(PHOSPHOR, 'LICENSE'), 'utf8').replaceAll('\r', '');
  writeFileSync(join(SORTIE, 'traces.LICENSE'), licence);
  await ecrireCode(
    'licence.ts',
    `// Written by scripts/icones.ts, for the screen: whoever has the icons must have their licence too.
    export const LICENCE_PHOSPHOR = ${JSON.stringify(enParagraphes(licence))};`,
  );
}

async function ecrireCode(nom: string, code: string): Promise<void> {
  const filepath = join(SORTIE, nom);
  // The path is used twice: resolveConfig looks up the Prettier settings that apply there, and
  // format picks its parser from the ".ts" ending. Without settings resolveConfig gives null,
  // which spreads to nothing.
  writeFileSync(filepath, await format(code, { ...(await resolveConfig(filepath)), filepath }));
}

/** Its lines are too long for a phone, which breaks them by itself. */
function enParagraphes(licence: string): string {
  // Blank lines part the paragraphs and single line ends become spaces: "A\nB\n\nC" gives "A
  // B\n\nC".
  return licence
    .trim()
    .split(/\n{2,}/)
    .map((paragraphe) => paragraphe.replaceAll('\n', ' '))
    .join('\n\n');
}

/** A tint at 0.2 under an outline, or the outline alone. */
function lireTrace(
  nom: string,
  phosphor: string,
): { readonly teinte?: string; readonly trait: string } {
  // Cloche is read from "duotone/bell-duotone.svg", Telecharger from
  // "regular/download-simple.svg".
  const svg = nom === SIMPLE ? `regular/${phosphor}.svg` : `duotone/${phosphor}-duotone.svg`;
  // The pattern is anchored at both ends and takes one path, or a tint and then one path. An extra
  // element or another attribute on a path makes it fail, rather than lose part of the drawing.
  const lu =
    /^<svg [^>]*>(?:<path d="([^"]+)" opacity="0\.2"\/>)?<path d="([^"]+)"\/><\/svg>$/.exec(
      readFileSync(join(PHOSPHOR, 'assets', svg), 'utf8').trim(),
    );
  const [, teinte, trait] = lu ?? [];
  // The tint must be there for each icon but SIMPLE, and absent for SIMPLE. Both sides are false
  // for a duotone icon without a tint, and both true for SIMPLE with one; either way they are
  // equal and the run stops. A failed match has no trait and stops here too.
  if (!trait || Boolean(teinte) === (nom === SIMPLE)) throw new Error(`${svg} is drawn otherwise.`);
  return { teinte, trait };
}

void ecrire();
