/** Turns SVG texts into picture files with the machine's Chromium. */
import { chromium } from 'playwright-core';
import { obtenirChromium } from '../chromium';

export interface Rendu {
  readonly svg: string;
  readonly largeur: number;
  readonly hauteur: number;
  readonly format: 'webp' | 'png';
  /** From 0 to 1. A PNG is always exact. */
  readonly qualite?: number;
}

/**
 * One page draws the pictures in turn, and the result keeps the order of `images`, on which
 * callers rely to match files with names.
 */
export async function rendre(images: readonly Rendu[]): Promise<readonly Buffer[]> {
  const navigateur = await chromium.launch({ executablePath: obtenirChromium() });
  try {
    const page = await navigateur.newPage();
    const fichiers: Buffer[] = [];
    for (const image of images) {
      // Playwright sends the function's source to the page, so `dessiner` may use only its
      // argument and what the browser offers, nothing from this module. Bytes come back as base64
      // text.
      const base64 = await page.evaluate(dessiner, image);
      fichiers.push(Buffer.from(base64, 'base64'));
    }
    return fichiers;
  } finally {
    // Runs after a failure too, otherwise the browser would stay open.
    await navigateur.close();
  }
}

/** Runs in the page. */
async function dessiner({ svg, largeur, hauteur, format, qualite }: Rendu): Promise<string> {
  const image = new Image();
  // Encoding is needed because a bare `#`, as in a colour or `url(#i1)`, would end the data URL.
  image.src = `data:image/svg+xml,${encodeURIComponent(svg)}`;
  await image.decode();
  const toile = document.createElement('canvas');
  toile.width = largeur;
  toile.height = hauteur;
  toile.getContext('2d')!.drawImage(image, 0, 0, largeur, hauteur);
  // Keeps what follows the comma of `data:image/webp;base64,…`.
  return toile.toDataURL(`image/${format}`, qualite).split(',')[1]!;
}
