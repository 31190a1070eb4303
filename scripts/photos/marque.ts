/**
 * Draws the app's mark, a Z whose first stroke is a leaf, and writes it wherever it is shown:
 * assets/marque.png, assets/icones/ and the head of a printed plan.
 *
 *   npx tsx scripts/photos/marque.ts
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { format, resolveConfig } from 'prettier';
import { palettes } from '../../src/design/theme/palettes';
import { rendre, type Rendu } from './rendre';

const { heros, surHeros, accentHeros } = palettes.clair;

const LETTRE = 'M10 39V32L30 9H38V16L23 31H38V39Z';
const FEUILLE = 'M24.5 9L16.5 18.2C12 18.2 10 14 10 9Z';

/** The mark fits a circle around the middle of a square of 48: the part that no launcher cuts off. */
const DIAMETRE = 45;

interface Variante {
  readonly cote: number;
  /** The mark's circle over the picture's side. */
  readonly part: number;
  readonly fond?: 'plein' | 'arrondi';
  readonly feuille?: string;
}

function dessiner({ cote, part, fond, feuille = accentHeros }: Variante): Rendu {
  const vue = DIAMETRE / part;
  const debut = 24 - vue / 2;
  const coin = fond === 'arrondi' ? vue * 0.22 : 0;
  const carre = `<rect x="${debut}" y="${debut}" width="${vue}" height="${vue}" rx="${coin}" fill="${heros}"/>`;
  const trait = (d: string, couleur: string) =>
    `<path d="${d}" fill="${couleur}" stroke="${couleur}" stroke-width="2" stroke-linejoin="round"/>`;
  const svg =
    `<svg xmlns="http://www.w3.org/2000/svg" width="${cote}" height="${cote}" viewBox="${debut} ${debut} ${vue} ${vue}">` +
    `${fond ? carre : ''}${trait(LETTRE, surHeros)}${trait(FEUILLE, feuille)}</svg>`;
  return { svg, largeur: cote, hauteur: cote, format: 'png' };
}

const FICHIERS: Readonly<Record<string, Variante>> = {
  'marque.png': { cote: 288, part: 0.86, fond: 'arrondi' },
  'icones/lanceur.png': { cote: 1024, part: 0.8, fond: 'plein' },
  // Android cuts a launcher's layers to a shape of its own, which always holds the middle 66/108.
  'icones/lanceur-avant.png': { cote: 1024, part: 0.52 },
  'icones/lanceur-mono.png': { cote: 1024, part: 0.52, feuille: surHeros },
  'icones/demarrage.png': { cote: 560, part: 1 },
  'icones/notification.png': { cote: 96, part: 1.2, feuille: surHeros },
  'icones/navigateur.png': { cote: 96, part: 0.92, fond: 'arrondi' },
};

const RACINE = join(__dirname, '../..');
const PLAN = join(RACINE, 'src/print/marquePdf.ts');
/** Four times its printed size. */
const DANS_LE_PLAN: Variante = { cote: 112, part: 0.86, fond: 'arrondi' };

async function ecrire(): Promise<void> {
  const noms = Object.keys(FICHIERS);
  const [plan, ...fichiers] = await rendre(
    [DANS_LE_PLAN, ...Object.values(FICHIERS)].map(dessiner),
  );
  mkdirSync(join(RACINE, 'assets/icones'), { recursive: true });
  fichiers.forEach((fichier, i) => writeFileSync(join(RACINE, 'assets', noms[i]!), fichier));

  const code = `/** The app's mark, drawn at four times its printed size of 28 × 28. Written by scripts/photos/marque.ts. */
    export const MARQUE_PDF_PNG_BASE64 = '${plan!.toString('base64')}';`;
  writeFileSync(PLAN, await format(code, { ...(await resolveConfig(PLAN)), filepath: PLAN }));
}

void ecrire();
