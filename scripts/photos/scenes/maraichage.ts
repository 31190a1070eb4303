/*
 * Draws a gardener watering vegetable beds that narrow towards the horizon. loin turns a sideways
 * position and a depth into a picture point, and planche uses it both for the soil and for the
 * place and size of the plants. The two plant functions share one signature so that a bed can be
 * given either. The figure, the watering can and its drops are then added in front, at fixed
 * positions that must agree with each other.
 */
import { C, clair, meler, PEAUX, sombre } from '../couleurs';
import { ciel, palmier, passante, ville } from '../decor';
import { boite, ligne, plat, polygone, poser, rond, tige, volume, type Point } from '../formes';
import { coiffures, personne } from '../personne';
import { tissu } from '../tissus';

const TERRE = sombre(C.terre, 0.3);
/**
 * The single point that the edges and rows of the beds aim at; moving it reshapes the four beds at
 * once.
 */
const FUITE: Point = [430, 150];

/** From the viewer's feet (0) to where the beds meet (1). */
function loin(x: number, part: number): Point {
  // A straight blend from x, 660 to the vanishing point. For x 200 and part 0.5 it gives 200 + 230
  // * 0.5 = 315 and 660 - 510 * 0.5 = 405. The start at 660 is below the 600 frame, so the beds
  // run off its bottom edge.
  return [x + (FUITE[0] - x) * part, 660 + (FUITE[1] - 660) * part];
}

function planche(
  gauche: number,
  droite: number,
  chou: (x: number, y: number, e: number) => string,
): string {
  // From far to near, so that closer plants cover those behind. The steps widen towards the
  // viewer, and the farthest, 0.78, stays within the soil, which ends at 0.8.
  const rangs = [0.78, 0.74, 0.69, 0.63, 0.56, 0.475, 0.38, 0.26, 0.12];
  return (
    plat(polygone(loin(gauche, 0), loin(gauche, 0.8), loin(droite, 0.8), loin(droite, 0)), TERRE) +
    rangs
      .flatMap((part) =>
        [0.22, 0.78].map((cote) => {
          // Two rows, at 22% and 78% of the bed's width. The plant is scaled by 1 - part, 0.22 at
          // the back and 0.88 in front, so its size shrinks at the same rate as the bed.
          const [x, y] = loin(gauche + (droite - gauche) * cote, part);
          return chou(x, y, 1 - part);
        }),
      )
      .join('')
  );
}

const feuille = (angle: number, couleur: string) =>
  poser(volume('M0 0C-22 -20 -20 -56 0 -70C20 -56 22 -20 0 0Z', couleur, 6), { angle });

/**
 * The outer leaves come first and the upright one last, on top. Each is a little lighter than the
 * one before, up to 4 * 0.07 = 0.28.
 */
function amarante(x: number, y: number, echelle: number): string {
  const feuilles = [-74, 74, -44, 44, 0].map((angle, i) => feuille(angle, clair(C.vert, i * 0.07)));
  return poser(feuilles.join(''), { x, y, echelle: echelle * 1.1 });
}

/**
 * Same signature as amarante, as planche requires. The fruits follow the leaves so that they stay
 * visible.
 */
function tomate(x: number, y: number, echelle: number): string {
  const fruits = [
    [-26, -30],
    [20, -22],
    [2, -56],
  ] as const;
  return poser(
    [-60, 60, -24, 26].map((angle) => feuille(angle, sombre(C.vert, 0.12))).join('') +
      fruits.map(([dx, dy]) => volume(rond(dx, dy, 15), C.tomate, 5)).join(''),
    { x, y, echelle: echelle * 1.1 },
  );
}

/**
 * The tilt of -16 lowers the spout on the left.
 */
function arrosoir(x: number, y: number): string {
  const tole = clair(C.ardoise, 0.25);
  return poser(
    tige('M-30 -4L-112 -56', tole, 15) +
      volume('M-122 -44L-98 -82L-84 -72L-110 -38Z', tole, 4) +
      ligne('M-20 -56C-10 -100 50 -96 52 -52', sombre(C.ardoise, 0.2), 9) +
      volume('M-40 -56H48L54 36H-46Z', tole, 12) +
      volume('M-40 -60H6Q6 -44 -14 -44H-40Z', sombre(tole, 0.15), 3),
    { x, y, angle: -16 },
  );
}

export function maraichage(): string {
  const maraichere = personne({
    tete: [500, 196],
    peau: PEAUX.foncee,
    regard: [-0.7, 1],
    coiffure: coiffures.foulard,
    couleurCoiffure: C.ocre,
    boucles: C.papier,
    haut: C.tomate,
    mains: [
      [366, 404],
      [578, 436],
    ],
    hanches: [0, 214],
  });
  // Four ranks of six drops. Lower ranks are spaced wider and start further left, which spreads
  // the spray, and odd drops hang 12 lower. For i 7, rang is 1, so x is 226 - 12 - 8 = 206 and y
  // is 440 + 30 + 12 = 482.
  const gouttes = Array.from({ length: 24 }, (_, i) => {
    const rang = Math.floor(i / 6);
    return `M${226 - (i % 6) * (9 + rang * 3) - rang * 8} ${440 + rang * 30 + (i % 2) * 12}l-6 16`;
  });
  // The beds are given by their span at y 660, so those outside 0 to 800 there still enter the
  // frame higher up. The drops start near the tilted spout and do not follow the can if it is
  // moved. mains[0] comes last, to close over the can.
  return (
    ciel('jour', 260) +
    plat(rond(120, 96, 44), clair(C.ocre, 0.6)) +
    plat('M0 210Q160 110 330 180T620 150T800 190V300H0Z', meler(C.vertClair, C.vert, 0.25)) +
    ville(240, meler(C.vertClair, C.ardoise, 0.4)) +
    palmier(690, 262, 170, meler(C.vert, C.vertClair, 0.2)) +
    plat(boite(0, 236, 800, 400), meler(C.sable, C.terre, 0.35)) +
    passante(640, 290, 0.7, C.ocre, C.vert) +
    planche(-500, -230, amarante) +
    planche(-150, 120, tomate) +
    planche(200, 470, amarante) +
    planche(860, 1130, tomate) +
    volume('M430 400C416 480 398 560 390 660H628C618 560 590 480 572 400Z', tissu('feuilles'), 18) +
    maraichere.corps +
    maraichere.bras[1] +
    maraichere.bras[0] +
    arrosoir(356, 456) +
    ligne(gouttes.join(''), C.papier, 4.5, 0.85) +
    maraichere.mains[0]
  );
}
