/*
 * Draws a hairdresser at work behind a seated client, with a mirror on the left and two shelves on
 * the right. Both women come from personne, and their parts are interleaved with the chair and the
 * cape to set who is in front. Positions are written by hand, so the client's head, the cape, the
 * hairdresser's hands and the comb have to be moved together.
 */
import { C, clair, meler, PEAUX, sombre } from '../couleurs';
import { soleilAuMur } from '../decor';
import { boite, ligne, plat, poser, rond, volume } from '../formes';
import { bouteille, planche, pot } from '../objets';
import { coiffures, personne } from '../personne';
import { tissu } from '../tissus';

/** Held by its tail, its teeth in the hair. */
const peigne = (x: number, y: number) =>
  poser(
    volume(boite(-52, -10, 66, 12, 4), C.ocre, 3) +
      ligne('M-48 2v10M-40 2v10M-32 2v10M-24 2v10M-16 2v10', C.ocre, 4),
    { x, y, angle: 24 },
  );

/**
 * The articles arrive already drawn, so the caller repeats the shelf's y in each of them; a
 * different value would leave one floating or sunk.
 */
const rayon = (y: number, objets: readonly string[]) => planche(596, y, 210) + objets.join('');

/**
 * Her hands are at x 334 and 476, about 70 on either side of the client's head at 404, and level
 * with it.
 */
export function coiffure(): string {
  const coiffeuse = personne({
    tete: [412, 160],
    echelle: 1.06,
    peau: PEAUX.foncee,
    regard: [-0.1, 1],
    coiffure: coiffures.chignon,
    boucles: C.papier,
    haut: C.ocre,
    mains: [
      [334, 372],
      [476, 372],
    ],
  });
  const cliente = personne({
    tete: [404, 366],
    echelle: 1.1,
    peau: PEAUX.moyenne,
    regard: [-0.2, 0.1],
    coiffure: coiffures.tresses,
    boucles: C.ocre,
    haut: C.vert,
    mains: [
      [300, 600],
      [500, 600],
    ],
  });
  // Outlined around the client's head as origin, then placed with the same point and scale as her
  // figure (404, 366 and 1.1). Change one and the collar leaves the neck.
  const cape = 'M-30 70C-60 96 -128 110 -144 330H144C128 110 60 96 30 70Q0 92 -30 70Z';
  // Two outlines joined into one path, so a single volume call paints both.
  const accoudoirs = boite(206, 540, 70, 140, 28) + boite(532, 540, 70, 140, 28);
  // Depth runs from the hairdresser's body to the chair back, the client, the cape and the
  // armrests. The hairdresser's arms follow, which puts her hands over the client's hair, and the
  // comb ends the sum, beside the right hand.
  return (
    plat(boite(0, 0, 800, 600), meler(C.rose, C.papier, 0.35)) +
    soleilAuMur(250, 20, 320, 280) +
    volume(rond(138, 236, 124, 150), sombre(C.terre, 0.1), 10) +
    plat(rond(138, 236, 108, 134), clair(C.ardoise, 0.6)) +
    ligne('M70 250L150 130M96 306L214 150', C.papier, 14, 0.5) +
    rayon(210, [
      bouteille(634, 210, 100, C.vert),
      pot(700, 210, 52, 56, C.tomate),
      bouteille(758, 210, 84, C.ardoise, C.papier),
    ]) +
    rayon(370, [
      pot(640, 370, 60, 66, C.ocre, C.vert),
      bouteille(704, 370, 96, C.tomate, C.vert),
      pot(762, 370, 46, 50, C.vertClair),
    ]) +
    coiffeuse.corps +
    volume(boite(268, 404, 272, 300, 56), C.tomate, 16) +
    cliente.corps +
    poser(volume(cape, tissu('feuilles'), 20), { x: 404, y: 366, echelle: 1.1 }) +
    volume(accoudoirs, C.tomate, 12) +
    coiffeuse.bras.join('') +
    peigne(486, 352)
  );
}
