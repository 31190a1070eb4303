/*
 * Draws a cosmetics seller behind a pink counter, between two columns of three shelves. The
 * shelves are filled by rule: one starting number per shelf shifts both the colours and the mix of
 * jars and bottles. The figure's left hand is painted a second time, after the jar it holds.
 */
import { C, clair, meler, PEAUX, sombre } from '../couleurs';
import { soleilAuMur } from '../decor';
import { boite, ligne, plat, poser, volume } from '../formes';
import { bouteille, planche, pot } from '../objets';
import { coiffures, personne } from '../personne';
import { tissu } from '../tissus';

const TEINTES = [C.tomate, C.ocre, C.vert, C.rose, C.ardoise, C.vertClair] as const;
/**
 * The remainder wraps the list, so 8 gives 8 % 6 = 2, the green. Indexes must not be negative,
 * since the remainder would be too and would find no colour.
 */
const teinte = (i: number) => TEINTES[i % TEINTES.length]!;

/**
 * debut moves colour and shape together. A jar appears where (i + debut) % 3 is 1: with debut 0
 * and four places that is the second one, with debut 4 the first and the last. The plank grows
 * with the count, 4 * 54 + 14 = 230.
 */
function rayon(x: number, y: number, nombre: number, debut: number): string {
  const flacons = Array.from({ length: nombre }, (_, i) => {
    const px = x + 34 + i * 54;
    return (i + debut) % 3 === 1
      ? pot(px, y, 44, 46, teinte(i + debut), C.papier)
      : bouteille(px, y, 88, teinte(i + debut), C.papier);
  });
  return planche(x, y, nombre * 54 + 14, C.papier) + flacons.join('');
}

/**
 * Stands on y 0. The darker band is wider than the bottle (-40 to 50 against -38 to 38), so it is
 * handed to the bottle's own volume call and not added after it.
 */
function parfum(x: number, y: number): string {
  return poser(
    volume(boite(-12, -104, 24, 26, 4), C.ocre, 4) +
      volume(
        boite(-38, -80, 76, 80, 12),
        C.rose,
        10,
        plat(boite(-40, -34, 90, 40), sombre(C.rose, 0.18)),
      ) +
      plat(boite(-18, -60, 36, 24, 3), C.papier, 0.85),
    { x, y },
  );
}

/**
 * The left hand is raised to hold the jar, the right one is down at counter height.
 */
export function cosmetiques(): string {
  const vendeuse = personne({
    tete: [400, 196],
    echelle: 1.14,
    peau: PEAUX.claire,
    regard: [-0.2, 0.1],
    coiffure: coiffures.chignon,
    boucles: C.ocre,
    haut: tissu('fleurs'),
    mains: [
      [290, 336],
      [516, 436],
    ],
  });
  // The six shelves use the starting numbers 0 to 5 once each, so no two begin with the same
  // colour. The jar at 290, 330 follows the arms, then mains[0] is added again to bring the
  // fingers in front of it.
  return (
    plat(boite(0, 0, 800, 600), meler(C.ardoise, C.papier, 0.45)) +
    soleilAuMur(240, 20, 320, 280) +
    rayon(20, 150, 4, 0) +
    rayon(20, 270, 4, 2) +
    rayon(20, 390, 4, 4) +
    rayon(548, 150, 4, 3) +
    rayon(548, 270, 4, 5) +
    rayon(548, 390, 4, 1) +
    vendeuse.corps +
    volume(boite(20, 440, 760, 30, 6), C.papier, 6) +
    plat(boite(40, 468, 720, 200), C.rose) +
    plat(boite(40, 468, 720, 14), sombre(C.rose, 0.5), 0.4) +
    vendeuse.bras.join('') +
    pot(290, 330, 84, 74, C.vert, C.ocre) +
    vendeuse.mains[0] +
    parfum(596, 440) +
    bouteille(706, 440, 130, C.ocre, C.tomate) +
    bouteille(150, 440, 120, C.vert, C.papier) +
    pot(216, 440, 60, 54, C.vertClair, C.vert) +
    ligne('M90 520H710', clair(C.rose, 0.6), 6)
  );
}
