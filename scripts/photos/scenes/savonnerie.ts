/*
 * Builds the SVG markup of a soap workshop: a woman behind a table cuts a long block, with
 * finished bars on shelves and in piles. Single bars come from one builder, which the piles
 * repeat, while the block is drawn straight in scene coordinates. Later terms cover earlier ones,
 * so the table hides the lower part of her body.
 */
import { C, clair, meler, PEAUX, sombre } from '../couleurs';
import { soleilAuMur } from '../decor';
import { boite, ligne, plat, poser, rond, tige, volume } from '../formes';
import { BOIS, planche, table } from '../objets';
import { coiffures, personne } from '../personne';
import { tissu } from '../tissus';

const SAVONS = [clair(C.ocre, 0.3), C.vertClair, clair(C.rose, 0.2)] as const;

/** A bar of soap with its stamp, seen from the front and above. */
function savon(x: number, y: number, couleur: string, l = 92): string {
  // The top and side faces share the same slant, 12 right and 16 up, and must change together or
  // their common edge opens.
  return poser(
    plat(`M12 -56H${l + 12}L${l} -40H0Z`, clair(couleur, 0.5)) +
      volume(boite(0, -42, l, 42, 6), couleur, 7) +
      ligne(`M${l * 0.28} -21H${l * 0.72}`, sombre(couleur, 0.28), 7) +
      plat(`M${l} -40L${l + 12} -56V-14L${l} 0Z`, sombre(couleur, 0.22)),
    { x, y },
  );
}

/**
 * Each row is shifted by 50 and raised by 43. With [2, 1] from (14, 574), bars stand at x 14 and
 * 114, then one at 64 and y 531. Bars are 100 apart but 104 wide with their side face, so the next
 * one must be painted later.
 */
function pile(x: number, y: number, rangs: readonly number[], couleur: string): string {
  return rangs
    .flatMap((nombre, rang) =>
      Array.from({ length: nombre }, (_, i) =>
        savon(x + rang * 50 + i * 100, y - rang * 43, couleur),
      ),
    )
    .join('');
}

function fut(x: number, y: number): string {
  return poser(
    volume(
      boite(-86, -210, 172, 230, 10),
      C.ardoise,
      18,
      plat(boite(-90, -150, 200, 8) + boite(-90, -80, 200, 8), sombre(C.ardoise, 0.3)),
    ) +
      plat(rond(0, -206, 86, 20), sombre(C.ardoise, 0.3)) +
      plat(rond(0, -202, 74, 14), clair(C.ocre, 0.35)),
    { x, y },
  );
}

export function savonnerie(): string {
  const savonniere = personne({
    tete: [410, 190],
    echelle: 1.12,
    peau: PEAUX.foncee,
    regard: [-0.4, 1],
    coiffure: coiffures.foulard,
    couleurCoiffure: C.papier,
    boucles: C.ocre,
    haut: tissu('fleurs'),
    mains: [
      [298, 412],
      [530, 412],
    ],
    dessus: volume('M-44 100L-38 136H38L44 100L62 136V320H-62V136Z', C.vert, 10),
  });
  const bloc = clair(C.ocre, 0.3);
  // The six cuts make seven pieces: 420 / 7 = 60 apart along the front edge, and 364 / 7 = 52
  // along the shorter back edge. A change of width must be made in both sets of lines.
  return (
    plat(boite(0, 0, 800, 600), meler(C.vertClair, C.ardoise, 0.22)) +
    soleilAuMur(300, 20, 320, 270) +
    planche(560, 150, 240) +
    planche(560, 262, 240) +
    [0, 1].map((i) => savon(580 + i * 104, 150, SAVONS[2])).join('') +
    [0, 1].map((i) => savon(580 + i * 104, 262, SAVONS[1])).join('') +
    fut(130, 420) +
    tige('M150 230L214 70', BOIS, 14) +
    savonniere.corps +
    table(400, 436, 790, BOIS, 120) +
    plat('M236 440H600L626 480H206Z', clair(bloc, 0.5)) +
    volume(
      boite(206, 478, 420, 50, 4),
      bloc,
      8,
      ligne(
        'M266 478v60M326 478v60M386 478v60M446 478v60M506 478v60M566 478v60',
        sombre(bloc, 0.3),
        4,
      ),
    ) +
    ligne(
      'M266 478L288 440M326 478L340 440M386 478L392 440M446 478L444 440M506 478L496 440M566 478L548 440',
      sombre(bloc, 0.3),
      4,
    ) +
    savonniere.bras.join('') +
    ligne('M298 420Q412 450 530 420', C.trait, 3) +
    pile(14, 574, [2, 1], SAVONS[1]) +
    pile(584, 574, [2, 1], SAVONS[2])
  );
}
