/*
 * Draws a motorcycle taxi with its driver and a passenger sitting sideways, passing a car on a
 * city street. The motorcycle and the helmet are also exported. Both riders come from personne,
 * and their arms, bodies and legs are added separately around the motorcycle, so that some limbs
 * pass behind it and others in front. The hands, hips and feet are fixed points chosen to meet the
 * machine, and they do not follow if it is moved.
 */
import { C, clair, meler, NUIT, PEAUX, sombre } from '../couleurs';
import { ciel, palmier, passante, ville } from '../decor';
import { boite, ligne, plat, poser, rond, tige, volume, type Point } from '../formes';
import { articulation, membre, personne } from '../personne';
import { tissu } from '../tissus';

const ACIER = clair(C.ardoise, 0.5);

/**
 * The tyre is a stroke 24 wide on a radius of 66, so it reaches 66 + 12 = 78. The spokes are 56
 * long and end under neither ring: they come after both, and the hub then covers their meeting
 * point.
 */
function roue(x: number, y: number): string {
  const rayons = Array.from({ length: 8 }, (_, i) => {
    // Eight spokes an eighth of a turn apart; i 2 points straight down, since y grows downwards.
    const a = (i * Math.PI) / 4;
    return `M0 0L${Math.cos(a) * 56} ${Math.sin(a) * 56}`;
  });
  return poser(
    ligne(rond(0, 0, 66), C.trait, 24) +
      ligne(rond(0, 0, 52), ACIER, 6) +
      ligne(rayons.join(''), ACIER, 4) +
      volume(rond(0, 0, 16), ACIER, 4),
    { x, y },
  );
}

/**
 * The origin is on the ground between the wheels: their centres are at -78 and their radius is 78,
 * so the tyres touch y 0. Wheels and frame come first, then engine, tank and seat, and the
 * mudguards after the wheels they cover.
 */
export function moto(x: number, y: number): string {
  return poser(
    roue(-150, -78) +
      roue(170, -78) +
      tige('M172 -78L136 -240', ACIER, 14) +
      ligne('M-150 -78L-30 -96L60 -70L126 -190M-150 -78L-70 -170', sombre(C.ardoise, 0.35), 14) +
      volume(boite(-44, -130, 100, 78, 14), ACIER, 12) +
      ligne('M-36 -108H48M-36 -92H48M-36 -76H48', sombre(ACIER, 0.35), 5) +
      tige('M30 -60Q-20 -36 -190 -48', ACIER, 16) +
      volume(
        'M-10 -140C-6 -204 20 -214 76 -212C122 -208 134 -186 122 -160C90 -140 40 -134 -10 -140Z',
        C.tomate,
        12,
      ) +
      volume(
        'M-196 -176C-190 -196 -150 -192 -100 -186L-8 -178Q4 -150 -20 -142H-150Q-190 -146 -196 -176Z',
        sombre(C.trait, 0.2),
        8,
      ) +
      volume(
        'M-224 -120C-210 -170 -150 -178 -106 -140L-120 -128C-160 -152 -196 -140 -212 -112Z',
        C.tomate,
        5,
      ) +
      volume(
        'M108 -128C130 -170 200 -170 236 -112L224 -106C196 -148 150 -148 120 -114Z',
        C.tomate,
        5,
      ) +
      ligne('M138 -236L134 -262L112 -266', C.trait, 11) +
      volume(rond(160, -216, 20, 24), clair(C.ocre, 0.5), 5),
    { x, y },
  );
}

function jambe(hanche: Point, pied: Point, pantalon: string): string {
  // The knee is not given by the caller; articulation works it out from the hip and the foot, and
  // membre then joins the three points as one limb.
  const genou = articulation(hanche, pied, 96, 92, -1);
  return (
    membre([hanche, genou, pied], 40, pantalon) +
    poser(volume('M-20 -4H18Q54 6 54 26H-20Z', C.papier, 6), { x: pied[0], y: pied[1] })
  );
}

/**
 * Takes a colour and returns a drawing, so it can be given to personne as a coiffure. It is passed
 * uncalled, and the colour is set apart in couleurCoiffure.
 */
export const casque = (couleur: string) =>
  volume(
    'M-46 6C-56 -72 54 -76 46 2L30 -8C26 -24 -20 -26 -32 -10L-30 34Q-44 30 -46 6Z',
    couleur,
    9,
  ) + ligne('M-34 -30Q0 -48 38 -30', C.papier, 7);

/**
 * The wheels touch y 0. The windows are three boxes and a hand-written outline joined into one
 * path, so a single colour fills the four; this works because boite returns path data.
 */
function taxi(x: number, y: number): string {
  return poser(
    volume(
      'M-190 -60V-170Q-186 -196 -160 -196H130Q160 -196 176 -150L196 -104V-36H-190Z',
      C.ocre,
      12,
      plat(boite(-200, -92, 420, 22), C.ardoise),
    ) +
      plat(
        boite(-168, -176, 76, 62, 8) +
          boite(-80, -176, 76, 62, 8) +
          boite(8, -176, 76, 62, 8) +
          'M98 -176H132Q150 -176 168 -114H98Z',
        sombre(C.ardoise, 0.35),
      ) +
      plat(rond(-120, -34, 34) + rond(124, -34, 34), C.trait) +
      plat(rond(-120, -34, 15) + rond(124, -34, 15), ACIER),
    { x, y },
  );
}

export function motoTaxi(): string {
  // The two hands almost coincide because the bar is seen from the side: its grip, -262 and 134
  // from the motorcycle's origin, falls at 524, 302. The hips, added to the head, give 390, 382,
  // next to the point where jambe starts.
  const conducteur = personne({
    tete: [426, 156],
    peau: PEAUX.foncee,
    regard: [0.9, 0.1],
    coiffure: casque,
    couleurCoiffure: C.ocre,
    haut: C.ardoise,
    manches: 'longues',
    carrure: 0.72,
    hanches: [-36, 226],
    mains: [
      [526, 306],
      [532, 304],
    ],
    coudes: [1, -1],
    dessus: volume(
      'M-60 74L-90 260H60L62 100L34 76L10 130L-26 76Z',
      C.ocre,
      12,
      plat('M-100 160H100V180H-100Z', C.papier),
    ),
  });
  // Her hands stop at x 330 and 390, by the driver's back and waist, so they depend on his
  // position as well.
  const passagere = personne({
    tete: [280, 168],
    echelle: 0.96,
    peau: PEAUX.moyenne,
    regard: [0.5, 0.1],
    coiffure: casque,
    couleurCoiffure: C.vert,
    boucles: C.ocre,
    haut: C.papier,
    carrure: 0.72,
    hanches: [-6, 230],
    mains: [
      [330, 330],
      [390, 322],
    ],
  });
  // The road follows the car and covers the lowest 10 of its wheels, since it starts at 410 and
  // the car stands at 420. The first arm of each rider goes before the motorcycle, the second at
  // the very end. The passenger's leg and shoe precede her skirt, which hides the knee; its colour
  // repeats her peau and has to change with it. The driver's body comes after hers because he sits
  // in front of her from this side, and his leg then lies over the tank and engine.
  return (
    ciel('jour', 420) +
    plat(rond(96, 108, 44), clair(C.ocre, 0.6)) +
    ville(362, meler(C.terre, C.sable, 0.55), 20) +
    palmier(726, 376, 190) +
    plat(boite(0, 358, 800, 60), meler(C.sable, C.terre, 0.4)) +
    passante(640, 400, 1, C.vert, C.tomate) +
    taxi(130, 420) +
    plat(boite(0, 410, 800, 210), meler(C.ardoise, C.sable, 0.35)) +
    plat(boite(0, 410, 800, 10), C.papier, 0.6) +
    plat([40, 260, 480, 700].map((x) => boite(x, 584, 120, 9)).join(''), C.papier, 0.8) +
    plat(rond(420, 562, 270, 20), NUIT, 0.3) +
    passagere.bras[0] +
    conducteur.bras[0] +
    moto(390, 564) +
    membre(
      [
        [312, 440],
        [322, 500],
      ],
      24,
      PEAUX.moyenne,
    ) +
    volume('M306 496H330Q360 508 358 520H304Z', C.ocre, 4) +
    volume('M232 356H320Q392 350 390 396L372 462H290L286 424H236Z', tissu('fleurs'), 12) +
    passagere.corps +
    conducteur.corps +
    jambe([392, 380], [424, 500], C.trait) +
    passagere.bras[1] +
    conducteur.bras[1]
  );
}
