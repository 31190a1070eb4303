/*
 * Composes the bakery picture as SVG text: a baker slides a loaf into a brick oven at dawn, behind
 * a table covered with bread. The scene is a single string painted from back to front, and the
 * baker's two arms are added separately so that the peel can pass between them. The loaf is drawn
 * around its own origin, which lets it serve on the peel, on the table and in the welcome picture.
 */
import { ciel, passante, tole, ville } from '../decor';
import { C, clair, meler, PEAUX, sombre } from '../couleurs';
import { boite, dans, ligne, ombreAuSol, plat, poser, rond, tige, volume } from '../formes';
import { coiffures, personne } from '../personne';
import { BOIS, table } from '../objets';

const BRIQUE = meler(C.terre, C.tomate, 0.35);
const CROUTE = meler(C.ocre, C.terre, 0.45);

export function pain(x: number, y: number, angle = 0): string {
  // The slashes are handed to `volume` as contents, so the crust's outline cuts them and its shade
  // falls on them.
  const entailles = [-34, -8, 18].map((dx) =>
    ligne(`M${dx} 8L${dx + 18} -10`, clair(C.sable, 0.3), 7),
  );
  return poser(volume(rond(0, 0, 66, 24), CROUTE, 9, entailles.join('')), { x, y, angle });
}

function four(): string {
  const dome = 'M96 500C84 300 150 168 290 168C430 168 496 300 484 500Z';
  // Each course is 45 high with a joint every 52. Odd courses shift by 26, half a brick: the first
  // joint is at 110 in one course and at 136 in the next. Lines that leave the dome are cut off by
  // `volume`.
  const rangs = [230, 275, 320, 365, 410, 455].map(
    (y, i) =>
      `M90 ${y}H490` +
      Array.from({ length: 8 }, (_, j) => `M${110 + j * 52 + (i % 2) * 26} ${y}v45`).join(''),
  );
  const bouche = 'M206 440V372C206 300 374 300 374 372V440Z';
  // The fire is a stack of ever smaller and lighter ellipses, clipped to the mouth. The sill comes
  // last and hides the mouth's straight lower edge at 440.
  return (
    volume(boite(330, 84, 54, 130, 4), sombre(BRIQUE, 0.2), 12) +
    volume(dome, BRIQUE, 26, ligne(rangs.join(''), sombre(BRIQUE, 0.3), 3, 0.5)) +
    volume('M184 440V372C184 270 396 270 396 372V440Z', clair(BRIQUE, 0.3), 10) +
    dans(
      bouche,
      plat(bouche, sombre(C.tomate, 0.75)) +
        plat(rond(290, 450, 110, 90), C.tomate, 0.85) +
        plat(rond(290, 462, 84, 70), C.ocre) +
        plat(rond(290, 470, 54, 48), clair(C.ocre, 0.6)) +
        plat(rond(250, 420, 34, 14) + rond(330, 420, 34, 14), sombre(CROUTE, 0.35)),
    ) +
    volume(boite(170, 436, 240, 24, 6), sombre(BRIQUE, 0.1), 6)
  );
}

export function boulangerie(): string {
  // The hands must lie on the peel's handle, which runs from (330, 442) to (752, 352). At x 476 it
  // passes at about 411 and at x 664 at about 371, against hands at 410 and 372. Move the handle
  // and the hands have to move with it.
  const boulanger = personne({
    tete: [596, 204],
    echelle: 1.1,
    peau: PEAUX.moyenne,
    regard: [-0.9, 0.3],
    coiffure: coiffures.toque,
    couleurCoiffure: C.papier,
    haut: C.vert,
    mains: [
      [476, 410],
      [664, 372],
    ],
    coudes: [-1, 1],
    dessus: volume('M-46 100L-40 140H40L46 100L56 140V320H-56V140Z', C.papier, 10),
  });
  const manche = meler(C.terre, C.sable, 0.45);
  // The order makes the grip: the right arm, then the peel and its loaf, then the left arm, which
  // closes over the handle. The table follows and hides the baker's lower body. The front row of
  // loaves is painted after the back row, which it partly covers.
  return (
    ciel('aube', 420) +
    plat(rond(86, 292, 60), clair(C.ocre, 0.7)) +
    ville(404, meler(C.rose, C.terre, 0.35), 40) +
    plat(boite(0, 400, 800, 204), meler(C.terre, C.sable, 0.4)) +
    passante(44, 452, 1.1, C.tomate, C.ocre) +
    tole(0, 0, 800, 44, sombre(C.ardoise, 0.2)) +
    plat(boite(744, 40, 20, 470), sombre(C.terre, 0.35)) +
    ombreAuSol(330, 510, 250, 26) +
    poser(four(), { y: 14 }) +
    boulanger.corps +
    boulanger.bras[1] +
    tige('M330 442L752 352', manche, 13) +
    volume('M400 416L270 436C240 444 250 468 282 464L410 442Z', manche, 5) +
    pain(316, 432, -10) +
    boulanger.bras[0] +
    table(400, 500, 780, BOIS, 56) +
    [0, 1, 2, 3, 4].map((i) => pain(148 + i * 126, 502, -12)).join('') +
    [0, 1, 2, 3, 4, 5].map((i) => pain(90 + i * 124, 536, -12)).join('')
  );
}
