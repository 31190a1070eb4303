/*
 * Draws a fish farmer standing in a pond and lifting a net of tilapia, with more ponds behind and
 * a full basin on the bank. One fish function serves the net and the basin, turned, scaled and
 * mirrored as needed. The net is made in layers, so that the fish lie between its tinted back and
 * its mesh. Pole, hands and net share fixed positions and must be moved together.
 */
import { C, clair, meler, PEAUX, sombre } from '../couleurs';
import { ciel, degrade, palmier, ville } from '../decor';
import { boite, dans, ligne, plat, poser, rond, tige, tourner, volume, type Sens } from '../formes';
import { bassine } from '../objets';
import { coiffures, personne } from '../personne';

/**
 * Shared by the ponds: the far ones fade from a pale tint to this colour, while the near one goes
 * on to the darker FOND.
 */
const EAU = meler(C.ardoise, C.vertClair, 0.45);
const FOND = meler(C.ardoise, C.vert, 0.3);
const HERBE = meler(C.vert, C.ocre, 0.42);

/** A tilapia: its back fin runs along the whole back. */
function tilapia(x: number, y: number, angle: number, echelle: number, vers: Sens): string {
  // The fish's outlines and marks all go through this, so that body, fins, stripes and eye are
  // mirrored together; one left out would stay behind when the fish changes direction.
  const sens = (d: string) => tourner(d, vers);
  const peau = meler(C.ardoise, C.papier, 0.5);
  // The head is at -78 and the tail at 100 before any turning. Fins precede the body so that it
  // covers their roots. The eye is a line of no length, which shows as a dot 10 wide through its
  // stroke ends.
  return poser(
    volume(sens('M-40 -22C-20 -58 40 -50 56 -16L40 -8Z'), sombre(C.ardoise, 0.3), 4) +
      volume(sens('M56 0L100 -32Q88 0 100 32Z'), sombre(C.ardoise, 0.2), 5) +
      volume(
        sens('M-78 2C-56 -44 30 -46 68 -4C68 2 68 4 68 6C30 44 -50 40 -78 2Z'),
        peau,
        10,
        ligne(sens('M0 -40L-4 40M22 -40L18 40M42 -30L38 30'), C.ardoise, 6, 0.5),
      ) +
      ligne(sens('M-40 -18Q-26 2 -40 22'), sombre(C.ardoise, 0.25), 4) +
      ligne(sens('M-56 -6L-56 -6'), C.trait, 10),
    { x, y, angle, echelle },
  );
}

export function pisciculture(): string {
  // Both hands lie on the pole, which runs from 330, 392 to 660, 298: at x 402 it is at about 371
  // and at x 592 about 317.
  const pisciculteur = personne({
    tete: [500, 186],
    echelle: 1.06,
    peau: PEAUX.moyenne,
    regard: [-0.8, 0.7],
    coiffure: coiffures.casquette,
    couleurCoiffure: C.tomate,
    haut: C.papier,
    mains: [
      [402, 372],
      [592, 318],
    ],
    hanches: [0, 300],
  });
  // Kept in a variable because it is used twice, to fill the net and to bound its mesh. Its open
  // top is covered by the hoop, an oval from x 147 to 347.
  const filet = 'M150 330C150 470 196 500 246 500C300 500 344 460 344 336Z';
  // Twelve pairs of crossing lines, one starting at 100 and moving right, the other at 400 and
  // moving left, in steps of 26. They run from y 320 to 520, past the net on purpose, and dans
  // keeps them to its shape.
  const mailles = Array.from(
    { length: 12 },
    (_, i) => `M${100 + i * 26} 320l120 200M${400 - i * 26} 320l-120 200`,
  );
  // The water follows the far bank, and the near bank comes late to cover the pond's lower edge,
  // 556 against 560. bras[1] goes behind the pole and bras[0] over it and the net. The mesh comes
  // after the three fish, which is what puts them inside. The basin's fish use its own
  // coordinates.
  return (
    ciel('jour', 240) +
    plat('M0 200Q200 110 420 180T800 150V260H0Z', meler(C.vertClair, C.vert, 0.3)) +
    ville(214, meler(C.vertClair, C.ardoise, 0.5), -60) +
    plat(boite(0, 208, 800, 400), HERBE) +
    degrade('M40 236H360L330 286H-40Z', [clair(C.vertClair, 0.6), EAU]) +
    degrade('M420 236H760L840 286H410Z', [clair(C.vertClair, 0.6), EAU]) +
    palmier(90, 250, 150) +
    palmier(716, 250, 170) +
    degrade(boite(0, 316, 800, 244), [clair(C.vertClair, 0.3), EAU, FOND]) +
    ligne('M60 360h90M620 356h120M660 430h90M20 450h70M580 500h130M360 520h100', C.papier, 4, 0.5) +
    pisciculteur.corps +
    volume('M424 440H576L586 512Q504 534 414 512Z', sombre(C.ardoise, 0.45), 12) +
    ligne(
      'M392 506Q400 540 504 540Q604 540 612 506M366 512Q380 560 504 560Q624 560 640 512',
      C.papier,
      4,
      0.45,
    ) +
    pisciculteur.bras[1] +
    tige('M330 392L660 298', meler(C.terre, C.sable, 0.4), 12) +
    plat(filet, C.papier, 0.25) +
    tilapia(206, 376, 62, 0.9, 'gauche') +
    tilapia(290, 380, -58, 0.9, 'droite') +
    tilapia(250, 440, 12, 0.95, 'gauche') +
    dans(filet, ligne(mailles.join(''), C.papier, 2.5, 0.7)) +
    ligne(rond(247, 334, 100, 20), sombre(C.terre, 0.3), 9) +
    pisciculteur.bras[0] +
    plat(boite(0, 556, 800, 60), HERBE) +
    bassine(
      640,
      596,
      210,
      C.tomate,
      tilapia(-30, -90, -30, 0.8, 'gauche') +
        tilapia(40, -90, 40, 0.8, 'droite') +
        tilapia(0, -74, 6, 0.8, 'gauche'),
    )
  );
}
