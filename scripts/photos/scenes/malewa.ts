/*
 * Draws a street cook under a red awning, serving from three pots at a table. Background, figure,
 * table, steam, pots and plates are added from far to near. The serving gesture depends on the end
 * of the sum, where the spoon and the plate are each followed by a second drawing of the hand that
 * holds them.
 */
import { C, clair, meler, PEAUX, sombre } from '../couleurs';
import { ciel, passante, ville } from '../decor';
import { boite, lettres, plat, poser, rond, tige, volume } from '../formes';
import { ALU, BOIS, marmite, table, vapeur } from '../objets';
import { coiffures, personne } from '../personne';
import { tissu } from '../tissus';

/**
 * The origin is the middle of the plate, not its foot, and the food is spread around it. The scale
 * defaults to 1; the plate in the cook's hand uses 0.84.
 */
function assiette(x: number, y: number, echelle = 1): string {
  return poser(
    volume(rond(0, 0, 92, 26), C.papier, 8) +
      plat(rond(0, -3, 70, 17), C.tuile) +
      volume('M-62 -6C-66 -56 8 -56 4 -6Q-30 8 -62 -6Z', clair(C.sable, 0.45), 9) +
      volume('M4 -4C6 -30 62 -30 62 -6Q34 8 4 -4Z', sombre(C.vert, 0.15), 6) +
      volume(
        'M-20 6C-4 -12 26 -12 38 2L54 -6V16L38 8C24 20 -6 20 -20 6Z',
        meler(C.terre, C.ocre, 0.35),
        5,
      ),
    { x, y, echelle },
  );
}

/**
 * Drawn in the pot's own coordinates, well above its origin, and meant to be passed to marmite.
 * The highlights are lightened from the same colour, so one argument sets the whole sauce.
 */
const sauce = (couleur: string) =>
  plat('M-120 -132C-60 -158 60 -158 120 -132V-90H-120Z', couleur) +
  plat(
    rond(-40, -142, 18, 6) + rond(30, -142, 22, 7) + rond(-4, -130, 14, 4),
    clair(couleur, 0.35),
  );

export function malewa(): string {
  // The apron is passed as dessus, in the figure's coordinates and not those of the scene.
  const maman = personne({
    tete: [400, 198],
    echelle: 1.12,
    peau: PEAUX.moyenne,
    regard: [-0.4, 0.9],
    coiffure: coiffures.foulard,
    couleurCoiffure: C.ocre,
    boucles: C.papier,
    haut: tissu('feuilles'),
    mains: [
      [268, 392],
      [540, 366],
    ],
    dessus: volume('M-44 100L-36 140H36L44 100L58 140V320H-58V140Z', C.rose, 10),
  });
  // The hem is traced from right to left because the outline reaches it at 800, 66. The first
  // curve ends at 700 and the eighth at 0, where Z closes the left side. Counting the other way
  // would send the path across the awning.
  const store = Array.from(
    { length: 8 },
    (_, i) => `Q${750 - i * 100} 92 ${700 - i * 100} 66`,
  ).join('');
  // The middle pot is lower and comes after its two neighbours, so it stands in front. The spoon
  // runs from beside the right hand to the pot and is then covered by mains[1]. The held plate
  // reaches x 226 + 92 * 0.84 = 303, beyond the hand at 268, so mains[0] must follow it for the
  // fingers to close over the rim.
  return (
    ciel('jour', 420) +
    ville(366, meler(C.sable, C.terre, 0.4), -40) +
    plat(boite(0, 362, 800, 260), meler(C.sable, C.terre, 0.45)) +
    passante(664, 410, 1.1, C.vert, C.tomate) +
    plat(boite(62, 60, 20, 440) + boite(722, 60, 20, 440), sombre(C.terre, 0.3)) +
    volume(`M0 0H800V66${store}Z`, C.tomate, 10) +
    lettres(400, 56, 50, 'MALEWA', C.papier) +
    maman.corps +
    table(400, 470, 800, BOIS, 106) +
    vapeur(130, 356, 100) +
    vapeur(420, 386, 80) +
    marmite(128, 528, 196, sauce(sombre(C.vert, 0.1))) +
    marmite(682, 528, 196) +
    marmite(410, 546, 206, sauce(C.tomate)) +
    maman.bras.join('') +
    tige('M556 330L452 410', ALU, 11) +
    maman.mains[1] +
    assiette(226, 392, 0.84) +
    maman.mains[0] +
    assiette(250, 562) +
    assiette(570, 562)
  );
}
