/*
 * Draws a mobile money agent under a parasol, at a table with a photocopier, a phone and
 * banknotes. The objects are drawn by helpers around a local origin and the scene places them by
 * hand. For the phone and the notes to look held, the agent's arms are added first, then the
 * objects, then her hands once more.
 */
import { C, clair, meler, PEAUX, sombre } from '../couleurs';
import { ciel, passante, ville } from '../decor';
import { boite, lettres, ligne, plat, poser, rond, volume } from '../formes';
import { BOIS, parasol, table } from '../objets';
import { coiffures, personne } from '../personne';

/**
 * The origin is the middle of the base. The sheet goes on after the casing because it comes out
 * over the front, and its printed lines after the sheet.
 */
function photocopieur(x: number, y: number): string {
  const gris = clair(C.ardoise, 0.7);
  return poser(
    volume('M-60 -150H60L76 -118H-76Z', clair(gris, 0.4), 5) +
      volume(boite(-104, -118, 208, 118, 8), gris, 12) +
      volume(boite(-104, -118, 208, 26, 6), sombre(C.ardoise, 0.25), 5) +
      plat(boite(52, -112, 36, 14, 3), C.vertClair) +
      plat(boite(-84, -66, 150, 16, 4), sombre(C.ardoise, 0.5)) +
      volume('M-70 -58H52L66 -14H-84Z', C.papier, 4) +
      ligne('M-58 -44H38M-62 -34H20M-66 -24H44', C.ligne, 4),
    { x, y },
  );
}

/**
 * The origin is the centre of the phone, so the tilt turns it in place; it extends 76 above and
 * below the point given.
 */
function telephone(x: number, y: number, angle: number): string {
  return poser(
    volume(boite(-40, -76, 80, 152, 12), C.trait, 5) +
      plat(boite(-33, -64, 66, 126, 4), C.vertClair) +
      plat(rond(0, -14, 24), C.vert) +
      ligne('M-11 -14L-3 -5L12 -23', C.papier, 7) +
      ligne('M-18 28H18M-10 42H10', C.vert, 6),
    { x, y, angle },
  );
}

function billets(x: number, y: number): string {
  // The note starts 12 above the pivot and ends at 108, so turning it about the point x, y opens a
  // fan from the hand instead of spinning the note about its middle.
  const billet = (couleur: string, angle: number) =>
    poser(
      volume(
        boite(-20, -108, 44, 96, 3),
        couleur,
        4,
        plat(rond(2, -60, 12), sombre(couleur, 0.25)),
      ),
      { x, y, angle },
    );
  // Steps of 20 from -24 to 16, and the last note lies on top.
  return billet(C.vertClair, -24) + billet(C.rose, -4) + billet(C.sable, 16);
}

export function mobileMoney(): string {
  // The hands at 296, 366 and 560, 372 go with the phone at 290, 318 and the notes at 566, 378;
  // shift each pair together.
  const agente = personne({
    tete: [416, 206],
    echelle: 1.1,
    peau: PEAUX.claire,
    regard: [0.2, 0.1],
    coiffure: coiffures.tresses,
    haut: C.vert,
    mains: [
      [296, 366],
      [560, 372],
    ],
    boucles: C.ocre,
  });
  // The two boxes on the right are stacked: the upper one ends at 450 + 24 = 474, where the lower
  // begins, and that one ends at 500, the same level as the foot of the photocopier. The sign
  // comes after the table so that it hangs in front, with its text last.
  return (
    ciel('jour', 420) +
    ville(400, meler(C.ardoise, C.vertClair, 0.4), 20) +
    plat(boite(0, 396, 800, 210), meler(C.sable, C.terre, 0.3)) +
    passante(716, 432, 0.95, C.tomate, C.ardoise) +
    parasol(420, 110, 360, 420, [C.ocre, C.papier]) +
    agente.corps +
    table(400, 452, 740, BOIS, 60) +
    photocopieur(164, 500) +
    agente.bras.join('') +
    telephone(290, 318, -8) +
    billets(566, 378) +
    agente.mains.join('') +
    volume(boite(560, 474, 150, 26, 4), C.tomate, 5) +
    volume(boite(574, 450, 122, 24, 4), C.ardoise, 5) +
    volume(boite(146, 534, 508, 80, 6), C.vert, 6) +
    lettres(400, 582, 34, 'TRANSFERT · COPIES', C.papier)
  );
}
