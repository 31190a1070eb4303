/*
 * Builds the SVG markup of a hardware shop: its owner behind a pad, with shelves, roofing sheets,
 * cement sacks and a wheelbarrow. Sacks, sheets and barrow are drawn around a local origin and
 * placed by poser. The order of the sum is the order of depth, from the wall to the hands.
 */
import { C, clair, meler, PEAUX, sombre } from '../couleurs';
import { soleilAuMur, tole } from '../decor';
import { boite, lettres, ligne, ombreAuSol, plat, poser, rond, tige, volume } from '../formes';
import { planche, pot } from '../objets';
import { coiffures, personne } from '../personne';
import { tissu } from '../tissus';

/**
 * The label sits at y -24, inside the green band that runs from -44 to -18, so the two move
 * together.
 */
function ciment(x: number, y: number): string {
  const papier = clair(meler(C.sable, C.ligne, 0.4), 0.3);
  return poser(
    volume(
      'M-104 -8Q-110 -34 -100 -58Q0 -70 100 -58Q110 -34 104 -8Q0 4 -104 -8Z',
      papier,
      10,
      plat(boite(-110, -44, 220, 26), C.vert),
    ) + lettres(0, -24, 21, 'CIMENT', C.papier),
    { x, y },
  );
}

/**
 * The pale edge is joined to the sheet before poser, so that both tilt by the same angle.
 */
function tolesDebout(x: number, y: number, l: number, h: number, couleur: string): string {
  return poser(tole(0, 0, l, h, couleur) + plat(boite(0, 0, l, 5), C.papier, 0.5), {
    x,
    y,
    angle: -4,
  });
}

function brouette(x: number, y: number): string {
  return poser(
    tige('M-20 -66L150 -96', sombre(C.terre, 0.2), 12) +
      ligne('M60 -60L78 0M-60 -50L-96 -30', C.trait, 9) +
      ligne(rond(-104, -28, 26), C.trait, 14) +
      volume('M-110 -128H90L52 -52H-60Z', C.tomate, 12),
    { x, y },
  );
}

export function quincaillerie(): string {
  const patronne = personne({
    tete: [440, 190],
    echelle: 1.1,
    peau: PEAUX.moyenne,
    regard: [-0.3, 0.1],
    coiffure: coiffures.foulard,
    couleurCoiffure: C.tomate,
    boucles: C.papier,
    haut: C.papier,
    mains: [
      [368, 412],
      [520, 400],
    ],
    hanches: [0, 236],
  });
  const alu = clair(C.ardoise, 0.55);
  const mur = meler(C.ocre, C.papier, 0.4);
  // Sacks are painted from the lowest up, 54 apart although each is about 62 high in the middle,
  // so each one covers the top edge of the sack below. The pad comes after the arms and before the
  // hands, which therefore lie over it: it spans x 384 to 500, and the hands are at 368 and 520.
  return (
    plat(boite(0, 0, 800, 600), mur) +
    plat(boite(0, 330, 800, 160), C.ardoise) +
    soleilAuMur(250, 60, 320, 260) +
    volume(boite(44, 70, 270, 76, 8), C.vert, 6) +
    lettres(179, 124, 46, 'DÉPÔT', C.papier) +
    tole(0, 0, 800, 46, sombre(C.ardoise, 0.2)) +
    planche(560, 210, 230) +
    pot(604, 210, 62, 70, C.tomate) +
    pot(676, 210, 62, 70, C.ardoise) +
    pot(748, 210, 62, 70, C.vert) +
    planche(560, 334, 230) +
    pot(604, 334, 62, 70, C.vertClair, C.ardoise) +
    pot(676, 334, 62, 70, C.rose) +
    pot(748, 334, 62, 70, C.tomate) +
    plat(boite(0, 484, 800, 120), meler(C.sable, C.terre, 0.45)) +
    tolesDebout(74, 196, 200, 330, sombre(alu, 0.12)) +
    tolesDebout(40, 214, 200, 320, alu) +
    [0, 1, 2, 3]
      .map((i) => tige(`M${572 + i * 14} 530L${530 + i * 14} 70`, sombre(C.terre, 0.45), 7))
      .join('') +
    volume('M362 440C352 510 344 580 340 660H548C544 580 530 510 518 440Z', tissu('feuilles'), 16) +
    patronne.corps +
    ombreAuSol(180, 592, 120, 12) +
    [590, 536, 482, 428].map((y) => ciment(176, y)).join('') +
    ombreAuSol(670, 586, 120, 11) +
    brouette(680, 584) +
    patronne.bras.join('') +
    volume(
      boite(384, 340, 116, 92, 5),
      C.vertClair,
      6,
      ligne('M402 364H480M402 384H480M402 404H446', C.vert, 5),
    ) +
    patronne.mains.join('')
  );
}
