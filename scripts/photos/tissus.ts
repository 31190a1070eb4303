/** Printed cloth, as fills. */
import { C, sombre } from './couleurs';
import { ligne, plat, rond } from './formes';

/**
 * Each entry holds the side of a square tile and its drawing. Shapes centred on an edge or corner
 * are repeated on the opposite side, so that they join when tiled: the four corner dots of soleils
 * each show a quarter.
 */
const motifs = {
  soleils: [
    48,
    plat('M0 0H48V48H0Z', C.ocre) +
      plat(rond(24, 24, 15), C.tomate) +
      plat(rond(24, 24, 8), C.sable) +
      plat(rond(0, 0, 7) + rond(48, 0, 7) + rond(0, 48, 7) + rond(48, 48, 7), C.vert),
  ],
  feuilles: [
    44,
    plat('M0 0H44V44H0Z', C.vert) +
      plat('M6 22C12 6 32 6 38 22C32 38 12 38 6 22Z', C.ocre) +
      ligne('M6 22H38', C.vert, 3) +
      plat(rond(0, 0, 6) + rond(44, 0, 6) + rond(0, 44, 6) + rond(44, 44, 6), C.vertClair),
  ],
  ecailles: [
    40,
    plat('M0 0H40V40H0Z', C.ardoise) +
      plat(
        rond(20, 0, 17) + rond(0, 20, 17) + rond(40, 20, 17) + rond(20, 40, 17),
        sombre(C.ardoise, 0.45),
      ) +
      plat(rond(20, 4, 8) + rond(0, 24, 8) + rond(40, 24, 8), C.papier),
  ],
  fleurs: [
    46,
    plat('M0 0H46V46H0Z', C.tomate) +
      plat(rond(23, 12, 8) + rond(34, 23, 8) + rond(23, 34, 8) + rond(12, 23, 8), C.rose) +
      plat(rond(23, 23, 6), C.ocre),
  ],
} as const satisfies Record<string, readonly [number, string]>;

/**
 * With userSpaceOnUse the tile is measured in drawing units, so the print does not stretch with
 * the size of the shape it fills.
 */
export const MOTIFS = Object.entries(motifs)
  .map(
    ([nom, [cote, dessin]]) =>
      `<pattern id="${nom}" width="${cote}" height="${cote}" patternUnits="userSpaceOnUse">${dessin}</pattern>`,
  )
  .join('');

/**
 * The reference resolves only in an SVG document that also holds MOTIFS, whose ids are these same
 * names.
 */
export const tissu = (nom: keyof typeof motifs) => `url(#${nom})`;
