/** The frame of a picture. */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { JOUR } from './couleurs';
import { MOTIFS } from './tissus';

/**
 * Read once, when the module loads, and put whole into each picture, which then needs no installed
 * font.
 */
const POLICE = readFileSync(
  join(
    __dirname,
    '../../node_modules/@expo-google-fonts/onest/800ExtraBold/Onest_800ExtraBold.ttf',
  ),
).toString('base64');

/** The last light lies over everything, so that every picture has the same sun. */
export function cadre(largeur: number, hauteur: number, contenu: string): string {
  // The sun is painted last because SVG paints in order and it must blend with all of `contenu`.
  // Text is 1px by default, so whoever draws some must scale it or set its size.
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${largeur}" height="${hauteur}" viewBox="0 0 ${largeur} ${hauteur}">` +
    `<style>@font-face{font-family:Onest;src:url(data:font/ttf;base64,${POLICE})}text{font:800 1px Onest;text-anchor:middle}</style>` +
    `<defs>${MOTIFS}<radialGradient id="soleil" cx="0.15" cy="0" r="1">` +
    `<stop stop-color="${JOUR}" stop-opacity="0.7"/><stop offset="0.8" stop-color="${JOUR}" stop-opacity="0"/>` +
    `</radialGradient></defs>${contenu}` +
    `<rect width="100%" height="100%" fill="url(#soleil)" style="mix-blend-mode:soft-light"/></svg>`
  );
}
