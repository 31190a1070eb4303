/*
 * Draws a woman at a table with a basin of cassava roots and several wrapped loaves, in front of
 * four cassava plants. Roots, loaves, leaves and plants are each drawn around a local origin and
 * set in place by poser, so the same shape serves at several angles and sizes. The scene function
 * joins them from the sky to the loaves in the foreground.
 */
import { C, clair, meler, PEAUX, sombre } from '../couleurs';
import { ciel, ville } from '../decor';
import { boite, ligne, plat, poser, rond, volume } from '../formes';
import { bassine, BOIS, sacOuvert, table } from '../objets';
import { coiffures, personne } from '../personne';
import { tissu } from '../tissus';

const ECORCE = sombre(C.terre, 0.28);

/**
 * The outline ends in a straight cut at x 76, from -19 to 17. The pale oval is centred on it at -1
 * with a half height of 18, so it covers the cut exactly; change both together.
 */
function racine(x: number, y: number, angle: number): string {
  return poser(
    volume(
      'M-96 -4C-60 -24 40 -28 76 -19V17C40 26 -50 20 -96 -4Z',
      ECORCE,
      9,
      ligne('M-40 -20l6 12M0 -26l6 14M36 -26l4 12', sombre(ECORCE, 0.35), 3),
    ) + volume(rond(76, -1, 10, 18), C.papier, 3),
    { x, y, angle },
  );
}

/** Cassava bread, wrapped in leaves and tied. */
function chikwangue(x: number, y: number, angle = 0): string {
  // The veins go inside the loaf's volume call and are darkened from the same leaf colour. The
  // ties are added afterwards so that they pass over the leaf.
  const feuille = meler(C.vert, C.ocre, 0.34);
  return poser(
    volume(
      'M-84 0C-96 -18 -84 -22 -72 -20C-40 -34 40 -34 72 -20C84 -22 96 -18 84 0C96 18 84 22 72 20C40 34 -40 34 -72 20C-84 22 -96 18 -84 0Z',
      feuille,
      10,
      ligne('M-70 -6Q0 -18 70 -6M-70 10Q0 2 70 10', sombre(feuille, 0.2), 3),
    ) + ligne('M-40 -27Q-32 0 -40 27M0 -30Q8 0 0 30M40 -27Q48 0 40 27', C.sable, 5),
    { x, y, angle },
  );
}

/**
 * Six fingers turn about the stalk at the origin. Adding 84 keeps the lightening from going below
 * zero: it is 0 at -84 and 168 / 900, about 0.19, at 84.
 */
const feuille = ({ x, y, angle }: { x: number; y: number; angle: number }) => {
  const doigts = [-84, -50, -17, 17, 50, 84].map((a) =>
    poser(
      volume('M0 0C-13 -26 -10 -58 0 -76C10 -58 13 -26 0 0Z', clair(C.vert, (a + 84) / 900), 4),
      { angle: a },
    ),
  );
  return poser(doigts.join(''), { x, y, angle });
};

/**
 * The three leaves sit exactly on the stem ends: 0, -150, then -44, -96 and 48, -104. Moving a
 * branch means moving its leaf too.
 */
function plant(x: number, y: number, echelle: number): string {
  return poser(
    ligne('M0 0Q-6 -60 -44 -96M0 0V-150M0 -20Q10 -70 48 -104', sombre(C.terre, 0.05), 7) +
      feuille({ x: 0, y: -150, angle: 0 }) +
      feuille({ x: -44, y: -96, angle: -30 }) +
      feuille({ x: 48, y: -104, angle: 30 }),
    { x, y, echelle },
  );
}

export function manioc(): string {
  // The hands are 168 apart, the length of a loaf from tip to tip (-84 to 84).
  const maman = personne({
    tete: [400, 192],
    echelle: 1.12,
    peau: PEAUX.foncee,
    regard: [0.3, 1],
    coiffure: coiffures.foulard,
    couleurCoiffure: C.tomate,
    boucles: C.papier,
    haut: tissu('soleils'),
    mains: [
      [316, 426],
      [484, 426],
    ],
  });
  // The loaf at 400 spans x 316 to 484, where the hands are, and the arms come after it so that
  // the fingers hold its ends. The roots are passed to bassine in the basin's coordinates, not the
  // scene's; later ones cover earlier ones, so the last is the one in full view.
  return (
    ciel('jour', 400) +
    ville(300, meler(C.vertClair, C.ardoise, 0.45), 30) +
    plat(boite(0, 296, 800, 310), meler(C.sable, C.terre, 0.3)) +
    plant(60, 420, 0.9) +
    plant(196, 400, 0.8) +
    plant(620, 400, 0.8) +
    plant(748, 420, 0.9) +
    maman.corps +
    table(400, 450, 800, BOIS, 110) +
    bassine(
      140,
      544,
      250,
      C.ardoise,
      racine(-44, -136, -38) +
        racine(10, -146, -62) +
        racine(-60, -104, -14) +
        racine(56, -116, -28) +
        racine(8, -92, -6),
    ) +
    chikwangue(400, 444) +
    maman.bras.join('') +
    sacOuvert(690, 550, 160, 120, C.papier) +
    chikwangue(322, 540, -4) +
    chikwangue(506, 542, 4) +
    chikwangue(414, 512, 0)
  );
}
