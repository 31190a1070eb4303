/*
 * Draws a tailor sewing at a table, with rolls of cloth on the left and a dress hanging on the
 * right. The scene itself is one long sum in painting order, in which the sewing machine slips
 * between the tailor's two arms. The tape measure and the machine are exported as well, and both
 * are drawn around a local origin so that they can be placed elsewhere.
 */
import { C, clair, meler, NUIT, PEAUX, sombre } from '../couleurs';
import { soleilAuMur } from '../decor';
import { boite, ligne, plat, poser, rond, volume } from '../formes';
import { planche, table } from '../objets';
import { coiffures, personne } from '../personne';
import { tissu } from '../tissus';

const FONTE = meler(C.trait, NUIT, 0.4);
const ACIER = clair(C.ardoise, 0.6);

/** A tape measure round the neck. */
export const METRE = ligne(
  'M-30 76C-60 130 -44 190 -40 240M30 76C58 120 50 170 44 210',
  C.ocre,
  11,
);

/** The machine, its needle at the point given. */
export function machine(x: number, y: number): string {
  // The origin is by the needle, the steel stroke from -58 down to -6, and the body extends to the
  // right. The handwheel goes first so that the arm of the machine covers its inner half.
  return poser(
    volume(rond(206, -66, 18, 34), sombre(C.ocre, 0.1), 6) +
      volume(boite(-40, -10, 250, 24, 8), FONTE, 6) +
      volume(
        'M-34 -112Q-34 -140 -6 -140H150Q196 -140 196 -96V-8H134V-74Q134 -92 116 -92H14V-58H-34Z',
        FONTE,
        10,
      ) +
      ligne('M6 -118H146Q172 -118 172 -92V-30', C.ocre, 4) +
      ligne('M-10 -58V-6', ACIER, 5) +
      volume(boite(70, -172, 22, 34, 3), C.tomate, 5) +
      ligne('M70 -164H92M70 -154H92', sombre(C.tomate, 0.3), 2),
    { x, y },
  );
}

function rouleaux(): string {
  // The names are typed as constants so that tissu receives the exact words and not any string.
  const noms = ['soleils', 'feuilles', 'fleurs', 'ecailles'] as const;
  // Builds a pile from the bottom up: rolls 28 high at a pitch of 30 leave a gap of 2. The fabric
  // index wraps at four, so debut 3 gives ecailles, soleils, then feuilles.
  const pile = (x: number, y: number, debut: number) =>
    [0, 1, 2]
      .map((i) => volume(boite(x, y - 30 * (i + 1), 120, 28, 8), tissu(noms[(debut + i) % 4]!), 6))
      .join('');
  return (
    planche(40, 170, 300) +
    pile(56, 170, 0) +
    pile(190, 170, 2) +
    planche(40, 300, 300) +
    pile(56, 300, 1) +
    pile(190, 300, 3)
  );
}

/**
 * Hung from the top: y 0 is the shoulder line, the hook rises above it and the hem is at 250. At y
 * 100 the hook meets the rail drawn at 60.
 */
function robe(x: number, y: number): string {
  return poser(
    ligne('M0 -24q10 -10 0 -16M-44 0L0 -24L44 0', sombre(C.terre, 0.4), 4) +
      volume(
        'M-44 0L-14 -10Q0 12 14 -10L44 0L58 50L34 58V100L74 250H-74L-34 100V58L-58 50Z',
        tissu('fleurs'),
        12,
      ) +
      volume(boite(-36, 96, 72, 14, 4), C.ocre, 3),
    { x, y },
  );
}

/**
 * The tape is passed as dessus, so it belongs to the figure and is not placed by the scene.
 */
export function couture(): string {
  const tailleur = personne({
    tete: [430, 190],
    echelle: 1.12,
    peau: PEAUX.foncee,
    regard: [-0.5, 1],
    coiffure: coiffures.barbe,
    haut: C.papier,
    mains: [
      [312, 432],
      [500, 446],
    ],
    dessus: METRE,
  });
  // The table hides the lower body, and the cloth lies over the table and falls past the bottom of
  // the frame. bras[0] goes before the machine and bras[1] after it, so one arm passes behind and
  // the other in front; joining the two arms would lose that.
  return (
    plat(boite(0, 0, 800, 600), meler(C.vertClair, C.papier, 0.15)) +
    soleilAuMur(330, 40, 300, 260) +
    rouleaux() +
    ligne('M590 60H800', sombre(C.terre, 0.3), 8) +
    robe(690, 100) +
    tailleur.corps +
    table(400, 440, 740) +
    volume(
      'M150 446C240 430 330 430 420 446L560 450C600 470 610 540 640 640H180C190 560 120 500 150 446Z',
      tissu('soleils'),
      14,
    ) +
    tailleur.bras[0] +
    machine(250, 452) +
    tailleur.bras[1]
  );
}
