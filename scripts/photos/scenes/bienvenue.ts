/*
 * Composes the tall welcome picture as one string of SVG text: three tradespeople under a striped
 * awning, with a town behind them and two hens in front. Depth comes from the order of painting
 * alone, since later text covers earlier text. Each person is therefore taken apart into body and
 * arms, and tools or goods are slipped in between. The loaves, the sewing machine, the motorbike
 * and the hens come from the scenes of those trades, so a change there shows here as well.
 */
import { C, clair, meler, PEAUX, sombre } from '../couleurs';
import { ciel, palmier, ville } from '../decor';
import { boite, dans, ligne, ombreAuSol, plat, poser, rond, volume } from '../formes';
import { bassine, BOIS, table } from '../objets';
import { coiffures, personne } from '../personne';
import { tissu } from '../tissus';
import { pain } from './boulangerie';
import { machine, METRE } from './couture';
import { casque, moto } from './motoTaxi';
import { poulet } from './poulets';

/** Dark enough for the brand's white letters, which lie over it. */
function auvent(): string {
  // The stripes fan out: they start 84 apart at the top and 109 apart at the bottom, and are 85
  // and 110 wide, so neighbours overlap by 1 and no sky shows through. The first begins at -40 and
  // the last ends at 942 along the bottom, past both sides of the 900 wide picture.
  const bandes = Array.from({ length: 9 }, (_, i) => {
    const [haut, bas] = [70 + i * 84, -40 + i * 109];
    const d = `M${haut} 150H${haut + 85}L${bas + 110} 352Q${bas + 55} 396 ${bas} 352Z`;
    return volume(d, i % 2 ? sombre(C.vert, 0.3) : C.vert, 6);
  });
  // The posts start at 340, above the stripes' lower edge at 352, and are painted first so that
  // the awning hides their tops.
  const poteaux = boite(24, 340, 18, 720) + boite(858, 340, 18, 720);
  return plat(poteaux, sombre(C.terre, 0.35)) + bandes.join('');
}

function couturier(): string {
  const { corps, bras } = personne({
    tete: [176, 476],
    echelle: 1.08,
    peau: PEAUX.foncee,
    regard: [0.2, 0.9],
    coiffure: coiffures.barbe,
    haut: C.papier,
    mains: [
      [130, 728],
      [262, 732],
    ],
    dessus: METRE,
  });
  // Falls from the table top down over its front, so it has to be painted after the table.
  const pagne =
    'M50 750C120 732 230 732 300 750L330 760C350 800 350 880 362 950H50C74 880 20 820 50 750Z';
  // The table's legs would run on to 1208, so they are clipped at 1062, the height of the shadow
  // on the ground. The machine goes between the two arms: one hand lies under it, the other over
  // it.
  return (
    ombreAuSol(160, 1062, 240, 20) +
    corps +
    dans(boite(0, 0, 900, 1062), table(150, 736, 470, BOIS, 50)) +
    volume(pagne, tissu('fleurs'), 14) +
    bras[0] +
    poser(machine(0, 0), { x: 110, y: 756, echelle: 0.86 }) +
    bras[1]
  );
}

function motard(): string {
  const { corps, bras } = personne({
    tete: [434, 474],
    echelle: 1.06,
    peau: PEAUX.claire,
    regard: [0.4, 0.1],
    coiffure: casque,
    couleurCoiffure: C.ocre,
    haut: C.ardoise,
    manches: 'longues',
    mains: [
      [352, 740],
      [540, 742],
    ],
    dessus: volume(
      'M-60 74L-90 300H90L60 74L34 76L0 150L-34 76Z',
      C.tomate,
      12,
      plat('M-100 190H100V212H-100Z', C.papier),
    ),
  });
  // The body covers the top of the trousers, the motorbike covers the legs, and the arms come last
  // so that the hands lie on the machine.
  return (
    ombreAuSol(530, 1080, 230, 20) +
    volume('M360 770H508L500 1060H452L434 830L416 1060H368Z', C.trait, 12) +
    corps +
    poser(moto(0, 0), { x: 520, y: 1082, echelle: 1.1 }) +
    bras.join('')
  );
}

function boulangere(): string {
  const { corps, bras } = personne({
    tete: [706, 466],
    echelle: 1.16,
    peau: PEAUX.moyenne,
    regard: [-0.3, 0.1],
    coiffure: coiffures.foulard,
    couleurCoiffure: C.tomate,
    boucles: C.papier,
    haut: tissu('soleils'),
    mains: [
      [606, 768],
      [820, 384],
    ],
    hanches: [0, 250],
  });
  // These places are counted from the middle of the basin's base. The last loaf lies over the two
  // others.
  const pains = pain(-56, -112, -20) + pain(56, -116, 16) + pain(0, -104, -4);
  // The torso ends at 466 + 250 × 1.16 = 756 and overlaps the skirt, which starts at 734. The belt
  // is painted across both. The arms follow the basin, so that the raised hand shows against its
  // side.
  return (
    ombreAuSol(716, 1116, 150, 20) +
    ligne('M680 1060V1100M750 1060V1100', PEAUX.moyenne, 26) +
    volume(
      'M658 1092H702V1116H644Q644 1100 658 1092ZM730 1092H770Q786 1100 786 1116H730Z',
      C.ocre,
      5,
    ) +
    volume('M626 734C610 860 600 970 594 1080H830C824 970 806 860 788 734Z', tissu('soleils'), 20) +
    corps +
    volume(boite(618, 716, 178, 26, 10), C.tomate, 6) +
    bassine(710, 410, 270, C.ardoise, pains) +
    bras[1] +
    bras[0]
  );
}

/** The faces stand between the brand, at the top of the screen, and the cards over the lower half. */
export function bienvenue(): string {
  // From far to near. The ground starts at 630 and covers the foot of the town and of the palm,
  // and the awning comes before the people so that it can't hide a face. The hens stand lowest and
  // are painted last.
  return (
    ciel('jour', 700) +
    plat(rond(150, 84, 56), clair(C.ocre, 0.6)) +
    palmier(770, 640, 560) +
    poser(ville(0, meler(C.terre, C.sable, 0.5)), { x: -40, y: 640, echelle: 1.25 }) +
    plat(boite(0, 630, 900, 580), meler(C.sable, C.terre, 0.38)) +
    auvent() +
    couturier() +
    motard() +
    boulangere() +
    poulet(236, 1130, 0.9, 'debout', 'droite') +
    poulet(96, 1164, 0.9, 'picore', 'droite')
  );
}
