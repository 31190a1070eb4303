/*
 * Builds a shop scene as one string, drawn on an 800 by 600 field. Small helpers each draw a
 * single article standing on a given base point, and rayon lines them up along a shelf. The
 * exported function asks personne for the shopkeeper, then joins background, shelves, figure,
 * counter and awning. What is joined later is painted over what came before, so the order of the
 * sum is the depth of the picture.
 */
import { C, clair, meler, PEAUX, sombre } from '../couleurs';
import { boite, lettres, ligne, plat, poser, rond, volume } from '../formes';
import { ALU, BOIS, bouteille, planche, pot, sacOuvert } from '../objets';
import { coiffures, personne } from '../personne';
import { tissu } from '../tissus';

const huile = (x: number, y: number) => bouteille(x, y, 92, C.ocre, C.tomate);
const tomate = (x: number, y: number) => pot(x, y, 40, 48, C.tomate, ALU);
const lait = (x: number, y: number) => pot(x, y, 50, 66, C.ardoise, C.papier);
/**
 * Two bars 26 high, stacked: the lower fills y - 26 to y and the upper y - 52 to y - 26, so y is
 * the surface they stand on.
 */
const savon = (x: number, y: number) =>
  volume(boite(x - 24, y - 26, 48, 26, 4), C.vertClair, 5) +
  volume(boite(x - 24, y - 52, 48, 26, 4), C.vertClair, 5);
const sucre = (x: number, y: number) =>
  volume(
    boite(x - 22, y - 62, 44, 62, 6),
    C.papier,
    7,
    plat(boite(x - 22, y - 44, 44, 20), C.vert),
  );

/**
 * Articles sit 61 apart from x 126, so ten of them end at 126 + 9 * 61 = 675. An eleventh would
 * land at 736, past the recess, which stops at 730.
 */
function rayon(y: number, objets: readonly ((x: number, y: number) => string)[]): string {
  return (
    planche(90, y, 620, sombre(BOIS, 0.2)) +
    objets.map((objet, i) => objet(126 + i * 61, y)).join('')
  );
}

/**
 * Drawn upwards from its foot at y 0, so the point given is where it touches the counter.
 */
function balance(x: number, y: number): string {
  return poser(
    volume('M-44 0L-30 -64H30L44 0Z', C.vert, 8) +
      volume(rond(0, -32, 22), C.papier, 3) +
      ligne('M0 -32L8 -46', C.tomate, 4) +
      volume('M-66 -84H66Q50 -64 0 -64Q-50 -64 -66 -84Z', ALU, 5) +
      volume('M-40 -84Q0 -122 40 -84Z', C.tomate, 6),
    { x, y },
  );
}

/**
 * Both hands are at y 424, which is also the top of the counter and the foot of the scales; move
 * the three together.
 */
export function boutique(): string {
  const commercante = personne({
    tete: [400, 208],
    echelle: 1.12,
    peau: PEAUX.moyenne,
    regard: [0, 0.1],
    coiffure: coiffures.foulard,
    couleurCoiffure: C.tomate,
    boucles: C.papier,
    haut: tissu('soleils'),
    mains: [
      [286, 424],
      [514, 424],
    ],
  });
  // Ten strips of 80 span the full 800. Even ones are green, odd ones paper. The curve's control
  // point is at 116, so the scallop itself dips to 100, halfway from 84.
  const bandes = Array.from({ length: 10 }, (_, i) => {
    const x = i * 80;
    return volume(`M${x} 0H${x + 80}V84Q${x + 40} 116 ${x} 84Z`, i % 2 ? C.papier : C.vert, 6);
  });
  // The body goes before the counter, which hides its lower part, and the arms after it, so the
  // hands rest on top. The awning comes last, in front of everything.
  return (
    plat(boite(0, 0, 800, 600), meler(C.ocre, C.sable, 0.35)) +
    plat(boite(70, 40, 660, 400), sombre(C.terre, 0.45)) +
    rayon(214, [huile, tomate, tomate, lait, savon, sucre, sucre, lait, tomate, huile]) +
    rayon(330, [sucre, sucre, huile, savon, lait, lait, huile, savon, tomate, tomate]) +
    plat(boite(70, 80, 660, 40), sombre(C.terre, 0.8), 0.4) +
    commercante.corps +
    volume(boite(30, 424, 740, 30, 5), clair(BOIS, 0.15), 6) +
    plat(boite(50, 452, 700, 200), C.vert) +
    plat(boite(50, 452, 700, 16), sombre(C.vert, 0.6), 0.5) +
    lettres(400, 544, 50, 'ALIMENTATION', clair(C.ocre, 0.3)) +
    commercante.bras.join('') +
    balance(620, 424) +
    sacOuvert(112, 600, 150, 116, C.papier) +
    sacOuvert(690, 600, 150, 116, sombre(C.tomate, 0.35)) +
    bandes.join('')
  );
}
