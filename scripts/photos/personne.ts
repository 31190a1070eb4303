/** People, from the head down to the hips. One unit is a hundredth of the head's height, times `echelle`. */
import { C, clair, meler, NUIT, sombre } from './couleurs';
import { dans, ligne, plat, poser, rond, tige, volume, type Point } from './formes';

export interface Personne {
  /** The middle of the head, in the picture. */
  readonly tete: Point;
  readonly echelle?: number;
  readonly peau: string;
  /** Where the face turns: right and down are positive, 1 is far. Looking down lowers the lids. */
  readonly regard?: Point;
  readonly coiffure: (couleur: string) => string;
  readonly couleurCoiffure?: string;
  readonly boucles?: string;
  readonly haut: string;
  readonly manches?: 'courtes' | 'longues';
  /** The hips, seen from the head. */
  readonly hanches?: Point;
  /** How broad the body looks: less than 1 from the side. */
  readonly carrure?: number;
  /** Left and right as we see them, in the picture. */
  readonly mains: readonly [Point, Point];
  /** 1 bends the elbow outward, -1 inward. */
  readonly coudes?: readonly [number, number];
  /** Drawn on the body, under the arms: an apron, a tape measure. */
  readonly dessus?: string;
}

export interface Corps {
  readonly corps: string;
  /** Apart, so that a thing can stand between the body and the hands. */
  readonly bras: readonly [string, string];
  /** Once more, over what they hold. */
  readonly mains: readonly [string, string];
}

const CHEVEUX = meler(NUIT, '#000000', 0.35);
const EPAULE = { x: 60, y: 108 };
const BRAS = 92;
const AVANT_BRAS = 86;

export function personne(p: Personne): Corps {
  const { tete, echelle = 1, peau, hanches = [0, 300], carrure = 1, dessus = '' } = p;
  const [hx, hy] = hanches;
  const e = 84 * carrure;
  const b = 70 * carrure;
  const torse =
    `M-26 68C-34 84 ${10 - e} 80 ${-e} 116C${-e - 4} 170 ${hx - b + 6} ${hy - 100} ${hx - b} ${hy}` +
    `H${hx + b}C${hx + b - 6} ${hy - 100} ${e + 4} 170 ${e} 116C${e - 10} 80 34 84 26 68Z`;
  const cou = 'M-19 30V60L-27 69C-20 96 20 96 27 69L19 60V30Z';
  const corps =
    volume(torse, p.haut, 16, dessus) +
    dans(cou, plat(cou, peau) + plat(rond(6, 34, 34, 30), NUIT, 0.28)) +
    poser(visage(p), { y: 2, echelle: 1.1 });
  return {
    corps: poser(corps, { x: tete[0], y: tete[1], echelle }),
    bras: [bras(p, 0), bras(p, 1)],
    mains: [main(p, 0), main(p, 1)],
  };
}

function visage({ peau, regard = [0, 0], coiffure, couleurCoiffure, boucles }: Personne): string {
  const [rx, ry] = regard;
  const trait = sombre(peau, 0.66);
  const dx = rx * 13;
  const dy = ry * 9;
  const baisse = ry > 0.5;
  const face = 'M-36 -10C-37 -46 37 -46 36 -10C36 20 21 50 0 50C-21 50 -36 20 -36 -10Z';
  const oeil = (x: number) =>
    baisse
      ? ligne(`M${x - 6} ${dy - 1}q6 5 12 0`, trait, 3)
      : plat(rond(x, dy - 1, 3.4, 4.2), trait);
  const oreille = (x: number) =>
    volume(rond(x, 3, 7, 11), sombre(peau, 0.08), 3) +
    (boucles ? volume(rond(x * 1.04, 20, 6), boucles, 2) : '');
  return (
    (rx > -0.6 ? oreille(-36) : '') +
    (rx < 0.6 ? oreille(36) : '') +
    volume(face, peau, 9) +
    oeil(dx - 15) +
    oeil(dx + 15) +
    ligne(`M${dx - 22} ${dy - 13}q7 -5 14 -1M${dx + 8} ${dy - 14}q7 -4 14 1`, trait, 3) +
    ligne(`M${dx + rx * 4 - 3} ${dy + 13}q4 3 7 -1`, trait, 2.5, 0.7) +
    ligne(`M${dx - 10} ${dy + 26}q10 8 20 0`, trait, 3) +
    coiffure(couleurCoiffure ?? CHEVEUX)
  );
}

function bras(p: Personne, cote: 0 | 1): string {
  const { tete, echelle = 1, peau, haut, manches = 'courtes', coudes = [1, 1], carrure = 1 } = p;
  const sens = cote === 0 ? -1 : 1;
  const epaule: Point = [sens * EPAULE.x * carrure, EPAULE.y];
  const bout: Point = [
    (p.mains[cote][0] - tete[0]) / echelle,
    (p.mains[cote][1] - tete[1]) / echelle,
  ];
  // A near hand is held towards us: the arm looks shorter rather than folded.
  const ecart = Math.hypot(bout[0] - epaule[0], bout[1] - epaule[1]);
  const raccourci = Math.min(1, (ecart * 1.22) / (BRAS + AVANT_BRAS));
  const coude = articulation(
    epaule,
    bout,
    BRAS * raccourci,
    AVANT_BRAS * raccourci,
    sens * coudes[cote],
  );
  const manche: Point = [
    epaule[0] + (coude[0] - epaule[0]) * 0.62,
    epaule[1] + (coude[1] - epaule[1]) * 0.62,
  ];
  const tissu = manches === 'longues' ? [epaule, coude, bout] : [epaule, manche];
  return (
    poser(
      membre([epaule, coude, bout], 27, peau) +
        membre(tissu, manches === 'longues' ? 37 : 44, haut),
      { x: tete[0], y: tete[1], echelle },
    ) + main(p, cote)
  );
}

function main({ mains, echelle = 1, peau }: Personne, cote: 0 | 1): string {
  const [x, y] = mains[cote];
  return poser(volume(rond(0, 0, 18, 16), peau, 5), { x, y, echelle });
}

/** A limb of even thickness, lit like any solid. */
export function membre(points: readonly Point[], largeur: number, couleur: string): string {
  return tige(`M${points.map(([x, y]) => `${x} ${y}`).join('L')}`, couleur, largeur);
}

/** Where the elbow or the knee must be, given both ends. Out of reach, the limb is straight. */
export function articulation(a: Point, b: Point, l1: number, l2: number, sens: number): Point {
  const dx = b[0] - a[0];
  const dy = b[1] - a[1];
  const distance = Math.min(Math.hypot(dx, dy), l1 + l2);
  const le = (l1 * l1 - l2 * l2 + distance * distance) / (2 * distance);
  const hauteur = Math.sqrt(Math.max(0, l1 * l1 - le * le)) * sens;
  const [ux, uy] = [dx / Math.hypot(dx, dy), dy / Math.hypot(dx, dy)];
  return [a[0] + ux * le + uy * hauteur, a[1] + uy * le - ux * hauteur];
}

const CRANE = 'M-38 -6C-44 -66 44 -66 38 -6C34 -22 26 -30 0 -31C-26 -30 -34 -22 -38 -6Z';

/** What people wear on their heads. Each takes its colour and draws over the face. */
export const coiffures = {
  courte: (couleur: string) => volume(CRANE, couleur, 6),
  /** A scarf knotted on top. */
  foulard: (couleur: string) =>
    volume('M8 -60C-14 -92 -40 -78 -22 -56ZM4 -58C20 -96 52 -84 30 -50Z', couleur, 6) +
    volume('M-40 -4C-50 -74 50 -78 40 -6C22 -30 -18 -32 -40 -4Z', couleur, 8) +
    ligne(
      'M-34 -26C-12 -46 14 -48 36 -30M-26 -44C-8 -56 10 -58 28 -46',
      sombre(C.trait, 0.2),
      2.5,
      0.25,
    ),
  barbe: (couleur: string) =>
    volume(CRANE, couleur, 6) +
    plat(
      'M-36 -2C-36 24 -21 53 0 53C21 53 36 24 36 -2L31 12C27 30 14 41 0 41C-14 41 -27 30 -31 12Z',
      couleur,
    ),
  tresses: (couleur: string) =>
    ligne(
      'M-36 -10C-46 20 -46 44 -40 62M36 -10C46 20 46 44 40 62M-30 -24C-50 10 -54 34 -50 54M30 -24C50 10 54 34 50 54',
      couleur,
      8,
    ) +
    volume(CRANE, couleur, 6) +
    ligne(
      'M-22 -32C-18 -44 -12 -50 -4 -53M0 -32V-52M22 -32C18 -44 12 -50 4 -53',
      clair(couleur, 0.3),
      2,
    ),
  chignon: (couleur: string) =>
    volume(rond(6, -62, 24, 20), couleur, 6) + volume(CRANE, couleur, 6),
  casquette: (couleur: string) =>
    volume('M-38 -14C-44 -66 44 -66 38 -14Z', couleur, 8) +
    volume('M-42 -20C-60 -18 -66 -8 -62 -6C-30 -18 10 -16 38 -12V-22Z', sombre(couleur, 0.25), 3),
  toque: (couleur: string) =>
    volume(
      'M-36 -20C-70 -50 -40 -84 -14 -74C0 -92 34 -88 36 -70C64 -66 56 -34 36 -20Z',
      couleur,
      8,
    ) + volume('M-38 -12C-36 -34 36 -34 38 -12C20 -24 -20 -24 -38 -12Z', sombre(couleur, 0.1), 4),
} as const;
