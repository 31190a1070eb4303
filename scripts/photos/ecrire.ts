/**
 * Draws the pictures of the trades and of the welcome screen, and writes them into assets/photos/.
 *
 *   npx tsx scripts/photos/ecrire.ts [boulangerie moto-taxi …]
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { ClePhoto } from '../../src/design/photos/photos';
import { cadre } from './cadre';
import { rendre } from './rendre';
import { bienvenue } from './scenes/bienvenue';
import { boulangerie } from './scenes/boulangerie';
import { boutique } from './scenes/boutique';
import { coiffure } from './scenes/coiffure';
import { cosmetiques } from './scenes/cosmetiques';
import { couture } from './scenes/couture';
import { malewa } from './scenes/malewa';
import { manioc } from './scenes/manioc';
import { maraichage } from './scenes/maraichage';
import { menuiserie } from './scenes/menuiserie';
import { mobileMoney } from './scenes/mobileMoney';
import { motoTaxi } from './scenes/motoTaxi';
import { pisciculture } from './scenes/pisciculture';
import { poulets } from './scenes/poulets';
import { quincaillerie } from './scenes/quincaillerie';
import { savonnerie } from './scenes/savonnerie';

/**
 * The type asks for one scene per key, so a new `ClePhoto` does not compile until it has a drawing
 * here. The keys also serve as command-line words and file names, and their order is the order of
 * drawing.
 */
const SCENES: Readonly<Record<ClePhoto, () => string>> = {
  boulangerie,
  poulets,
  boutique,
  'moto-taxi': motoTaxi,
  maraichage,
  coiffure,
  couture,
  pisciculture,
  malewa,
  'mobile-money': mobileMoney,
  manioc,
  cosmetiques,
  quincaillerie,
  menuiserie,
  savonnerie,
  bienvenue,
};

const SORTIE = join(__dirname, '../../assets/photos');

interface Format {
  /** The drawing's own units. */
  readonly dessin: readonly [largeur: number, hauteur: number];
  /** Twice the points that a phone gives it. */
  readonly image: readonly [largeur: number, hauteur: number];
  /**
   * Handed to the WebP encoder, from 0 to 1: lower gives smaller files and coarser pictures.
   */
  readonly qualite: number;
}
/**
 * Both pairs must keep one ratio, here 4:3, because the canvas stretches the drawing to the image
 * size.
 */
const METIER: Format = { dessin: [800, 600], image: [640, 480], qualite: 0.82 };
const BIENVENUE: Format = { dessin: [900, 1200], image: [720, 960], qualite: 0.64 };

async function ecrire(choix: readonly string[]): Promise<void> {
  // No words at all picks every scene. Otherwise the order stays that of `SCENES`, a repeated word
  // changes nothing, and a word that is no key picks nothing.
  const cles = (Object.keys(SCENES) as ClePhoto[]).filter(
    (cle) => choix.length === 0 || choix.includes(cle),
  );
  const images = cles.map((cle) => {
    const { dessin, image, qualite } = cle === 'bienvenue' ? BIENVENUE : METIER;
    const svg = cadre(...dessin, SCENES[cle]());
    return { svg, largeur: image[0], hauteur: image[1], format: 'webp', qualite } as const;
  });
  mkdirSync(SORTIE, { recursive: true });
  // Each picture is rendered before the first one is written, so a failed rendering leaves the
  // existing files as they were. `rendre` keeps the order, which lets `cles[i]` name
  // `fichiers[i]`.
  const fichiers = await rendre(images);
  fichiers.forEach((fichier, i) => {
    writeFileSync(join(SORTIE, `${cles[i]}.webp`), fichier);
    console.log(`${cles[i]}.webp: ${Math.ceil(fichier.length / 1024)} KB`);
  });
}

void ecrire(process.argv.slice(2));
