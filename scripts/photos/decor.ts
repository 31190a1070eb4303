/** What stands behind the people: sky, town, walls, roofs and ground. */
import { C, clair, meler, NUIT, PEAUX, sombre } from './couleurs';
import { boite, ligne, plat, polygone, poser, rond, volume } from './formes';

/** A fill from one colour at the top to another at the bottom. */
export function degrade(d: string, couleurs: readonly string[]): string {
  // The id comes from the colours, without the "#": "#aabbcc" and "#ddeeff" give "daabbccddeeff".
  // The same colours used twice in a picture repeat the id, but both gradients are then identical.
  const id = `d${couleurs.join('').replaceAll('#', '')}`;
  // The stops are evenly spread: three colours stand at 0, 0.5 and 1. At least two are needed,
  // since a single one would divide 0 by 0.
  const arrets = couleurs.map(
    (couleur, i) => `<stop offset="${i / (couleurs.length - 1)}" stop-color="${couleur}"/>`,
  );
  return (
    `<linearGradient id="${id}" x2="0" y2="1">${arrets.join('')}</linearGradient>` +
    `<path d="${d}" fill="url(#${id})"/>`
  );
}

const CIELS = {
  aube: [meler(C.ardoise, C.rose, 0.7), meler(C.rose, C.sable, 0.5), meler(C.ocre, C.sable, 0.35)],
  jour: [meler(C.vertClair, C.ardoise, 0.2), clair(C.vertClair, 0.5), clair(C.ocre, 0.6)],
} as const;

export function ciel(heure: keyof typeof CIELS, hauteur: number): string {
  return degrade(boite(0, 0, 900, hauteur), CIELS[heure]);
}

/**
 * Draws at the origin with its foot on y = 0 and its top at negative y; ville then moves it into
 * place. `l` is the width, except for a pole, where it is the distance to the next one.
 */
type Batiment = (l: number, couleur: string) => string;

/**
 * Later shapes cover earlier ones: the wall, its shaded end, the roof, which juts out 8 on both
 * sides, then the window and the door.
 */
const maison: Batiment = (l, couleur) =>
  plat(boite(0, -50, l, 50), clair(couleur, 0.22)) +
  plat(boite(l * 0.7, -50, l * 0.3, 50), couleur) +
  plat(polygone([-8, -46], [l * 0.3, -72], [l + 8, -54], [l + 8, -44]), sombre(couleur, 0.2)) +
  plat(boite(l * 0.18, -32, 16, 14) + boite(l * 0.46, -32, 15, 32), sombre(couleur, 0.3));

const tour: Batiment = (l, couleur) => {
  // Two columns of six windows: the remainder picks the column, the quotient the row. With l = 56,
  // window 5 stands at x = 31, y = -96 and is 12 wide. `l` must be over 32, or the windows have no
  // width left.
  const fenetres = Array.from({ length: 12 }, (_, i) =>
    boite(9 + (i % 2) * (l / 2 - 6), -134 + Math.floor(i / 2) * 19, l / 2 - 16, 8),
  );
  return (
    plat(boite(0, -146, l, 146), couleur) +
    plat(boite(l - 10, -146, 10, 146), sombre(couleur, 0.14)) +
    plat(fenetres.join(''), clair(couleur, 0.5), 0.8)
  );
};

const manguier: Batiment = (l, couleur) => {
  const feuillage = meler(couleur, C.vert, 0.45);
  return (
    plat(boite(l / 2 - 5, -40, 10, 40), sombre(couleur, 0.4)) +
    plat(
      rond(l * 0.3, -54, l * 0.34, 26) + rond(l * 0.72, -54, l * 0.34, 26),
      sombre(feuillage, 0.1),
    ) +
    plat(rond(l * 0.46, -68, l * 0.4, 32), feuillage)
  );
};

/** A pole of the power line. Its wires run to the next one. */
const poteau: Batiment = (l, couleur) =>
  ligne(`M0 0V-150M-16 -140H16M-14 -128H14`, sombre(couleur, 0.3), 5) +
  ligne(
    `M-14 -142Q${l / 2} -118 ${l - 14} -142M14 -142Q${l / 2} -112 ${l + 14} -142`,
    sombre(couleur, 0.3),
    2,
  );

/**
 * Each entry is a drawing, its x and its `l`, painted in this order, so the poles come in front.
 * They stand 330 apart, the same as their `l`, which makes the wires of one end at the arms of the
 * next. The row runs past both sides of the 900-wide sky, which leaves some room for `decalage`.
 */
const QUARTIER: readonly (readonly [Batiment, number, number])[] = [
  [maison, -96, 90],
  [manguier, -10, 96],
  [maison, 70, 104],
  [tour, 186, 56],
  [manguier, 226, 90],
  [maison, 300, 92],
  [maison, 400, 110],
  [manguier, 500, 110],
  [tour, 616, 50],
  [maison, 654, 100],
  [manguier, 742, 104],
  [maison, 830, 90],
  [poteau, -60, 330],
  [poteau, 270, 330],
  [poteau, 600, 330],
];

/** The quarter, far off, in tints of one colour. */
export function ville(sol: number, couleur: string, decalage = 0): string {
  return QUARTIER.map(([batiment, x, l]) =>
    poser(batiment(l, couleur), { x: x + decalage, y: sol }),
  ).join('');
}

/** Someone who walks by with a load on her head, too far off for a face. */
export function passante(
  x: number,
  y: number,
  echelle: number,
  robe: string,
  charge: string,
): string {
  // Painted from back to front: shadow, legs, dress, arms, head, load. The feet are near the
  // origin, so x and y tell where she stands, and `echelle` sizes her from there.
  return poser(
    plat(rond(14, 0, 26, 5), NUIT, 0.2) +
      ligne('M-6 -20V-2M7 -20L10 -2', PEAUX.foncee, 6) +
      volume('M-12 -76Q0 -82 12 -76L20 -16H-18Z', robe, 4) +
      ligne('M-13 -70Q-26 -90 -20 -112M13 -70L20 -44', PEAUX.foncee, 6) +
      plat(rond(0, -92, 10, 12), PEAUX.foncee) +
      volume('M-30 -118H30L20 -102H-20Z', charge, 3),
    { x, y, echelle },
  );
}

/** A sheet of corrugated iron, seen from the front. */
export function tole(
  x: number,
  y: number,
  l: number,
  h: number,
  couleur: string = C.ardoise,
): string {
  // One groove for each full 22 of width: l = 100 gives four, at 11, 33, 55 and 77 from the left.
  // The last ends at 86, so none sticks out of the sheet; under 22 there is none.
  const ondes = Array.from({ length: Math.floor(l / 22) }, (_, i) =>
    boite(x + 11 + i * 22, y, 9, h),
  );
  return (
    plat(boite(x, y, l, h), couleur) +
    plat(ondes.join(''), NUIT, 0.14) +
    plat(boite(x, y + h - 6, l, 6), NUIT, 0.3)
  );
}

export function palmier(x: number, y: number, h: number, couleur: string = C.vert): string {
  // `dx` and `dy` lead from the top of the trunk to the tip of the frond, and a positive `dy`
  // makes it droop. The edge goes out along a high curve and comes back along one whose control
  // point is 32 lower, which gives the frond its thickness.
  const palme = ([dx, dy]: readonly [number, number]) =>
    volume(
      `M0 ${-h}Q${dx * 0.5} ${dy - h - 46} ${dx} ${dy - h}Q${dx * 0.45} ${dy - h - 14} 0 ${-h}Z`,
      couleur,
      4,
    );
  const palmes = [
    [-78, 26],
    [78, 30],
    [-60, -14],
    [62, -12],
    [-34, 52],
    [40, 54],
  ] as const;
  // The trunk comes first, so the fronds hide its top end.
  return poser(
    ligne(`M-6 0Q8 ${-h / 2} 0 ${-h}`, sombre(C.terre, 0.25), 11) + palmes.map(palme).join(''),
    { x, y },
  );
}

/** A patch of sun on a wall: a window's shape, slanted away from the light. */
export function soleilAuMur(x: number, y: number, l: number, h: number): string {
  // One of two panes, each 0.46 of the width. The right side sits l * 0.1 lower and the foot
  // slides right by h * 0.3, which gives the slant.
  const vitre = (dx: number) =>
    polygone(
      [x + dx, y],
      [x + dx + l * 0.46, y + l * 0.1],
      [x + dx + l * 0.46 + h * 0.3, y + h + l * 0.1],
      [x + dx + h * 0.3, y + h],
    );
  // The second pane starts at 0.54 of the width: with l = 100 the panes span 0 to 46 and 54 to 100
  // along the top, and the 8 between them reads as the window's bar.
  return plat(vitre(0) + vitre(l * 0.54), clair(C.ocre, 0.88), 0.42);
}
