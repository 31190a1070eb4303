/*
 * Builds the SVG markup of a yard scene: a woman with a basin, chickens around her, a block wall
 * and wire netting behind. The small builders draw around a local origin and let poser put the
 * result in place, while the scene counts in a picture 800 units wide. SVG paints in document
 * order, so moving a term of the sum changes what hides what.
 */
import { C, clair, meler, PEAUX, sombre } from '../couleurs';
import { ciel, palmier, tole } from '../decor';
import { boite, ligne, plat, poser, rond, tourner, volume, type Sens } from '../formes';
import { bassine } from '../objets';
import { coiffures, personne } from '../personne';
import { tissu } from '../tissus';

/** Both face left. */
const POSES = {
  debout: {
    corps:
      'M-78 -150C-78 -176 -38 -176 -34 -150C-30 -120 0 -104 40 -104C70 -104 84 -120 102 -132C108 -70 76 0 10 0C-50 0 -86 -50 -78 -150Z',
    crete: 'M-76 -164C-84 -188 -66 -192 -60 -180C-54 -198 -38 -190 -38 -164Z',
    bec: 'M-76 -154L-100 -142L-74 -136Z',
    barbillon: 'M-74 -136C-80 -114 -62 -112 -62 -134Z',
    oeil: 'M-62 -150L-62 -150',
  },
  picore: {
    corps:
      'M-118 -22C-126 -44 -96 -58 -80 -44C-58 -24 -50 -100 0 -104C50 -104 84 -120 102 -132C108 -70 76 0 10 0C-40 0 -60 -20 -74 -26C-90 -6 -110 -6 -118 -22Z',
    crete: 'M-122 -40C-134 -62 -114 -66 -110 -56C-104 -76 -86 -70 -88 -50Z',
    bec: 'M-116 -26L-132 0L-104 -10Z',
    barbillon: 'M-104 -12C-112 8 -96 10 -94 -8Z',
    oeil: 'M-104 -32L-104 -32',
  },
};

export function poulet(
  x: number,
  y: number,
  echelle: number,
  pose: keyof typeof POSES,
  vers: Sens,
): string {
  // The legs come before the body, which covers their upper ends: they start at y -6 and the body
  // reaches down to 0. The eye is a line without length, which shows as a dot only if the stroke
  // has round or square ends.
  const { corps, crete, bec, barbillon, oeil } = POSES[pose];
  const sens = (d: string) => tourner(d, vers);
  return poser(
    plat(rond(14, 30, 86, 14), sombre(C.terre, 0.4), 0.3) +
      ligne(sens('M-6 -6L-8 28M24 -6L26 28M-20 30L6 28M14 30L40 28'), C.ocre, 7) +
      volume(sens(crete), C.tomate, 4) +
      volume(sens(corps), C.papier, 16) +
      plat(sens(bec), C.ocre) +
      plat(sens(barbillon), C.tomate) +
      ligne(sens(oeil), C.trait, 8) +
      ligne(sens('M-14 -66C-6 -26 50 -26 66 -80'), sombre(C.ligne, 0.1), 5),
    { x, y, echelle },
  );
}

const PARPAING = meler(C.ligne, C.sable, 0.5);

function abreuvoir(x: number, y: number): string {
  return poser(
    volume(rond(0, 0, 74, 18), C.tomate, 8) +
      volume(
        'M-50 -6V-90Q-50 -120 0 -120Q50 -120 50 -90V-6Q0 10 -50 -6Z',
        clair(C.ardoise, 0.62),
        12,
      ) +
      volume(boite(-16, -136, 32, 20, 8), C.tomate, 4),
    { x, y },
  );
}

export function poulets(): string {
  const eleveuse = personne({
    tete: [400, 190],
    echelle: 1.06,
    peau: PEAUX.claire,
    regard: [-0.6, 0.8],
    coiffure: coiffures.foulard,
    couleurCoiffure: C.vert,
    boucles: C.ocre,
    haut: tissu('ecailles'),
    mains: [
      [258, 372],
      [470, 390],
    ],
    hanches: [0, 460],
    dessus: plat(boite(-90, 232, 180, 14), C.ocre),
  });
  // Each step adds two crossing diagonals, 260 across and 260 down. The first pair ends or starts
  // at x -20, left of the picture, so that no corner stays bare.
  const grillage = Array.from(
    { length: 34 },
    (_, i) => `M${i * 40 - 280} 60L${i * 40 - 20} 320M${i * 40 - 20} 60L${i * 40 - 280} 320`,
  );
  // The lower joints stand 80 left of the upper ones, half of the 160 between blocks. For 90 the
  // level joint runs from 0 to 160, where the one for 250 takes over.
  const joints = [90, 250, 410, 570, 730].map(
    (x) => `M${x} 300v38M${x - 80} 338v42M${x - 90} 338h160`,
  );
  // Four rows of four, unevenly shifted: for i = 5 the grain lies at x 236 - 12 + 5 = 229 and y
  // 390 + 22 + 16 = 428. The rows start just below the first hand, at (258, 372), and must be
  // moved with it.
  const grains = Array.from({ length: 16 }, (_, i) =>
    rond(236 - (i % 4) * 12 + Math.floor(i / 4) * 5, 390 + Math.floor(i / 4) * 22 + (i % 3) * 8, 4),
  );
  // The basin comes between the two arms, so one passes behind it and the other in front. The
  // ground starts at 376 and covers the foot of the wall and posts, which end at 380.
  return (
    ciel('jour', 330) +
    palmier(140, 330, 200) +
    palmier(660, 330, 170) +
    plat(
      rond(60, 320, 120, 60) + rond(560, 330, 140, 60) + rond(760, 320, 100, 80),
      meler(C.vert, C.vertClair, 0.3),
    ) +
    ligne(grillage.join(''), C.papier, 2.5, 0.6) +
    plat(boite(0, 300, 800, 80), PARPAING) +
    ligne(joints.join(''), sombre(C.ligne, 0.2), 3, 0.6) +
    plat(boite(60, 40, 22, 340) + boite(718, 40, 22, 340), sombre(C.terre, 0.25)) +
    tole(0, 0, 800, 50, C.ardoise) +
    plat(boite(0, 376, 800, 230), meler(C.ocre, C.sable, 0.6)) +
    ligne(
      'M60 420l24 6M180 450l-20 8M640 420l26 -4M740 470l-24 8M380 590l26 -6M560 560l22 6M90 560l26 -8',
      C.ocre,
      5,
    ) +
    eleveuse.corps +
    eleveuse.bras[0] +
    plat(grains.join(''), sombre(C.ocre, 0.15)) +
    bassine(458, 440, 160, C.tomate, volume('M-64 -50Q0 -96 64 -50Z', C.ocre, 8)) +
    eleveuse.bras[1] +
    abreuvoir(676, 440) +
    poulet(86, 446, 0.8, 'debout', 'droite') +
    poulet(620, 490, 0.85, 'debout', 'gauche') +
    poulet(186, 530, 0.95, 'picore', 'droite') +
    poulet(74, 592, 1.05, 'debout', 'droite') +
    poulet(484, 586, 1.08, 'picore', 'gauche') +
    poulet(716, 592, 1.05, 'debout', 'gauche')
  );
}
