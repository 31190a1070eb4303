/*
 * Draws a carpenter planing a board in an open workshop, with planks, a saw and a finished chair
 * around him. Tools and furniture are functions drawn around a local origin, most of them resting
 * on y 0, so the y given is the surface that carries them. The scene adds them from the street
 * behind to the bench in front and ends with the carpenter's arms.
 */
import { C, clair, meler, PEAUX, sombre } from '../couleurs';
import { ciel, passante, tole, ville } from '../decor';
import { boite, ligne, ombreAuSol, plat, poser, rond, volume } from '../formes';
import { BOIS, table } from '../objets';
import { coiffures, personne } from '../personne';

const ACAJOU = meler(C.terre, C.tomate, 0.3);
const ACIER = clair(C.ardoise, 0.45);

function scie(x: number, y: number): string {
  // Each tooth moves 4 to the left and returns to the same height. Thirteen of them lead from x
  // -20 to -72, where the handle, drawn next, covers the end of the row.
  const dents = 'l-2 8l-2 -8'.repeat(13);
  // Turned by 90 the handle is on top: its end at -104 comes to y 186 - 104 = 82, where the string
  // in the scene stops.
  return poser(
    volume(`M-60 -16L110 -2V14H-20${dents}L-60 22Z`, ACIER, 4) +
      volume('M-104 -20Q-64 -34 -54 -12V26Q-74 40 -104 26Z', ACAJOU, 6) +
      plat(boite(-92, -8, 22, 22, 8), C.vertClair),
    { x, y, angle: 90 },
  );
}

/**
 * Built from back to front: uprights, slats, seat, front legs. The front legs reach 14 below the
 * origin while the rear ones stop at 0, which gives the chair its depth.
 */
function chaise(x: number, y: number): string {
  return poser(
    volume(boite(-62, -230, 16, 230, 4) + boite(46, -230, 16, 230, 4), ACAJOU, 5) +
      [-214, -176, -138]
        .map((dy) => volume(boite(-50, dy, 100, 20, 5), clair(ACAJOU, 0.12), 5))
        .join('') +
      volume(boite(-72, -104, 144, 20, 6), clair(ACAJOU, 0.2), 6) +
      volume(boite(-70, -86, 16, 100, 3) + boite(54, -86, 16, 100, 3), sombre(ACAJOU, 0.15), 5),
    { x, y },
  );
}

/**
 * The sole is at y 0 and the call uses y 424, the top of the board, so the plane lies flat on it.
 * The blade follows the body so that it shows where it enters the wood.
 */
function rabot(x: number, y: number): string {
  return poser(
    volume('M-74 0V-26Q-70 -34 -58 -34H64Q76 -34 76 -20V0Z', ACAJOU, 7) +
      volume('M-12 -34L10 -74L26 -70L12 -34Z', ACIER, 4) +
      volume(rond(-50, -44, 13, 15), sombre(ACAJOU, 0.2), 4) +
      volume('M40 -32Q36 -70 58 -74Q74 -70 62 -32Z', sombre(ACAJOU, 0.2), 4),
    { x, y },
  );
}

/**
 * An open curl with no fill of its own to place; the angle keeps repeated shavings from looking
 * alike.
 */
const copeau = (x: number, y: number, angle = 0) =>
  poser(
    ligne('M-30 8C-14 12 12 8 12 -10C12 -26 -14 -26 -12 -8C-10 2 2 0 2 -8', clair(C.sable, 0.4), 8),
    { x, y, angle },
  );

export function menuiserie(): string {
  // The hands match the two ends of the plane, which spans x 302 to 452.
  const menuisier = personne({
    tete: [430, 190],
    echelle: 1.12,
    peau: PEAUX.moyenne,
    regard: [-0.5, 1],
    coiffure: coiffures.courte,
    haut: C.tomate,
    mains: [
      [316, 410],
      [452, 384],
    ],
    dessus: volume('M-44 104L-38 150H38L44 104L58 150V320H-58V150Z', C.vert, 10),
  });
  // Boards 40 wide at a pitch of 44, each 16 lower than the last: the fourth starts at 178, 138.
  // The tilt is applied to the board before it is moved, so the step between boards is unaffected.
  const planches = [BOIS, ACAJOU, clair(BOIS, 0.3), sombre(BOIS, 0.12)].map((bois, i) =>
    poser(volume(boite(0, 0, 40, 470, 2), bois, 8), { x: 46 + i * 44, y: 90 + i * 16, angle: 3 }),
  );
  // The roof sheet comes after the posts and planks and covers the post tops, which begin at 40,
  // above its lower edge at 48. The saw's string starts from that edge. The arms close the sum,
  // since the hands must lie over both the plane and the board.
  return (
    ciel('jour', 400) +
    ville(352, meler(C.vertClair, C.ardoise, 0.45), -130) +
    plat(boite(0, 348, 800, 260), meler(C.sable, C.terre, 0.35)) +
    passante(566, 404, 1, C.ocre, C.ardoise) +
    plat(boite(20, 40, 22, 470) + boite(754, 40, 22, 470), sombre(C.terre, 0.35)) +
    ombreAuSol(130, 556, 110, 14) +
    planches.join('') +
    tole(0, 0, 800, 48, C.ardoise) +
    ligne('M250 48V84', sombre(C.terre, 0.4), 4) +
    scie(252, 186) +
    ombreAuSol(676, 520, 90, 14) +
    chaise(676, 508) +
    menuisier.corps +
    volume('M356 520H504V620H440L430 560L420 620H356Z', sombre(C.ardoise, 0.4), 8) +
    table(370, 452, 640, sombre(BOIS, 0.1), 40) +
    volume(
      boite(96, 424, 480, 38, 3),
      clair(BOIS, 0.4),
      7,
      ligne('M110 438H300M260 448H550', BOIS, 3, 0.7),
    ) +
    rabot(376, 424) +
    copeau(264, 420) +
    copeau(226, 426, 30) +
    copeau(150, 480, -20) +
    copeau(600, 570, 10) +
    copeau(330, 580, -10) +
    menuisier.bras.join('')
  );
}
