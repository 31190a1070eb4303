/** The plan as a notebook, and what leads to it. */
import { Circle, G, Path, Rect } from 'react-native-svg';
import type { CouleursIllustration } from '../../design/theme/palettes';
import { creerDessin, type Parties } from './creerDessin';
import { boulangerie, couture, motoTaxi } from './partiesMetier';

/**
 * Scenes that need a label spread it and add `libelle`; those that pass it bare are hidden from
 * the screen reader until the caller names them.
 */
const SCENE = { largeur: 240, hauteur: 180 };
/**
 * 3 units drawn, then 4 left out. They are canvas units, so the dashes grow with the drawing.
 */
const POINTILLE = '3 4';

/**
 * The tiles are 44 high and start at 16, 68 and 120, so 8 units part them. A trade's 64 units
 * scaled by 0.625 make 40, which the shift of 5 and 2 centres in 50 by 44; its outline shrinks
 * too, from 2 to 1.25. The dotted lines leave from the tiles' right edge, 14 + 50 = 64, at their
 * middles 38, 90 and 142: move the tiles and that path must follow.
 */
export const AccueilMetierPlan = creerDessin(
  { ...SCENE, libelle: 'Ton métier devient un zembrio' },
  (c) => (
    <>
      {[boulangerie, motoTaxi, couture].map((parties, i) => (
        <G key={i} transform={`translate(14 ${16 + 52 * i})`}>
          <Rect width={50} height={44} rx={12} fill={c.tuile} stroke="none" />
          <G transform="translate(5 2) scale(0.625)">{parties(c)}</G>
        </G>
      ))}
      <G stroke={c.vert} strokeWidth={2.5}>
        <Path
          d="M64 38c32 0 32 52 62 52M64 90h62M64 142c32 0 32-52 62-52"
          strokeDasharray={POINTILLE}
        />
        <Path d="M117 81l9 9l-9 9" />
      </G>
      <Path
        d="M142 24a6 6 0 0 1 6-6h54l22 22v116a6 6 0 0 1-6 6h-70a6 6 0 0 1-6-6Z"
        fill={c.papier}
      />
      <Path d="M202 18v16a6 6 0 0 0 6 6h16" />
      <Rect x={154} y={32} width={36} height={9} rx={3} fill={c.vert} stroke="none" />
      <Path d="M154 56h56M154 68h34M154 80h46" stroke={c.ligne} strokeWidth={3} />
      <Path d="M152 148h62" />
      <Barres x={158} pied={148} hauteurs={[20, 32, 46]} teintes={[c.vertClair, c.rose, c.vert]} />
    </>
  ),
);

interface BarresProps {
  readonly x: number;
  /**
   * The y of the line they stand on. As y goes down, a bar's top is this less its height.
   */
  readonly pied: number;
  readonly hauteurs: readonly number[];
  /**
   * Matched to `hauteurs` by index, so it needs at least as many entries: a bar beyond its end
   * gets no colour.
   */
  readonly teintes: readonly string[];
  readonly largeur?: number;
  readonly ecart?: number;
}

/** Standing on one line, from left to right. */
function Barres({ x, pied, hauteurs, teintes, largeur = 12, ecart = 6 }: BarresProps) {
  // In the welcome scene, x 158 with a step of 12 + 6 puts the bars at 158, 176 and 194, and the
  // first, 20 high on 148, has its top at 128. An empty list draws nothing. The index can be the
  // key because the bars hold no state.
  return hauteurs.map((hauteur, i) => (
    <Rect
      key={i}
      x={x + i * (largeur + ecart)}
      y={pied - hauteur}
      width={largeur}
      height={hauteur}
      fill={teintes[i]}
    />
  ));
}

/**
 * The disc's radius is half the canvas, so it touches all four edges; an outline would be cut
 * there, hence no stroke. The notebook has no fill of its own, and the disc shows through it.
 */
export const AvatarConseiller = creerDessin({ largeur: 48, hauteur: 48 }, (c) => (
  <>
    <Circle cx={24} cy={24} r={24} fill={c.vert} stroke="none" />
    <G stroke={c.surVert} strokeWidth={2.5}>
      <Rect x={14} y={11} width={20} height={26} rx={3.5} />
      <Path d="M19 11v26M24 19h5M24 25h5" />
    </G>
  </>
));

/** The same notebook, spine, rings and title at each stage, and a higher stack of coins. */
function cahier(c: CouleursIllustration, pieces: number) {
  // The coins pile upwards, 12 apart: two have their tops at 154 and 142, four reach 118. The
  // lowest ends at 166, level with the notebook's foot (14 + 152). The rings are 7 high, so the
  // 3.5 taken off centres each on its listed y. The page is filled, so whatever is written on it
  // must be painted after this.
  return (
    <>
      <Rect x={70} y={14} width={112} height={152} rx={10} fill={c.papier} />
      <Path d="M88 14H80a10 10 0 0 0-10 10v132a10 10 0 0 0 10 10h8Z" fill={c.vert} />
      {[30, 54, 78, 102, 126, 150].map((y) => (
        <Rect key={y} x={61} y={y - 3.5} width={20} height={7} rx={3.5} fill={c.papier} />
      ))}
      <Rect x={102} y={28} width={50} height={10} rx={3} fill={c.vert} stroke="none" />
      {Array.from({ length: pieces }, (_, i) => (
        <Rect key={i} x={14} y={154 - 12 * i} width={40} height={12} rx={6} fill={c.ocre} />
      ))}
    </>
  );
}

/**
 * Must come after `cahier`, whose page would hide it. Its last line, at y 146, is the ground of
 * the chart and has to match `GRAPHIQUE.pied`.
 */
const ecrit: Parties = (c) => (
  <>
    <Path d="M102 54h64M102 68h40" stroke={c.ligne} strokeWidth={3} />
    <Path d="M100 146h70" />
  </>
);

/**
 * The parts are drawn upright, then tilted as one by 14 degrees about 208, 96, on the pencil's
 * axis (200 to 216). The lead and the wood end at the same point: 137 + 7 and 122 + 22 both make
 * 144.
 */
const crayon: Parties = (c) => (
  <G transform="rotate(14 208 96)">
    <Path d="M200 62h16v60h-16Z" fill={c.ocre} />
    <Path d="M200 50a4 4 0 0 1 4-4h8a4 4 0 0 1 4 4v12h-16Z" fill={c.vertClair} />
    <Path d="M200 122h16l-8 22Z" fill={c.papier} />
    <Path d="M205.5 137h5l-2.5 7Z" fill={c.trait} stroke="none" />
  </G>
);

export const CahierVide = creerDessin(SCENE, (c) => (
  <>
    {cahier(c, 2)}
    <Path
      d="M102 54h66M102 69h66M102 84h66M102 99h66M102 114h66M102 129h66M102 144h66"
      stroke={c.ligne}
      strokeWidth={2.5}
    />
    {crayon(c)}
  </>
));

/**
 * Shared by the two later stages so that their bars fall in the same places: a step of 14 + 8 = 22
 * gives 106, 128 and 150.
 */
const GRAPHIQUE = { x: 106, pied: 146, largeur: 14, ecart: 8 };

/**
 * Two bars take the first two places, and the dashed outline holds the third: 106 + 2 × 22 = 150,
 * with its foot at 94 + 52 = 146. It is as high as the third bar of `CahierPret`. Its numbers are
 * written by hand, so a change to `GRAPHIQUE` must be carried over to it.
 */
export const CahierEncours = creerDessin(SCENE, (c) => (
  <>
    {cahier(c, 3)}
    {ecrit(c)}
    <Barres {...GRAPHIQUE} hauteurs={[22, 36]} teintes={[c.vertClair, c.vertClair]} />
    <Rect x={150} y={94} width={14} height={52} strokeDasharray={POINTILLE} />
    {crayon(c)}
  </>
));

/**
 * The third bar fills the place left dashed before. The arrow's line ends at 170, 82; `m-12
 * 0h12v12` then steps back and draws the head around that point. The tick's disc comes last,
 * because it covers the page's top right corner.
 */
export const CahierPret = creerDessin(
  { ...SCENE, libelle: 'Le cahier de ton plan, terminé' },
  (c) => (
    <>
      {cahier(c, 4)}
      {ecrit(c)}
      <Barres {...GRAPHIQUE} hauteurs={[22, 36, 52]} teintes={[c.vertClair, c.vertClair, c.vert]} />
      <Path d="M102 124l24-18l12 8l32-32m-12 0h12v12" stroke={c.ocre} strokeWidth={3.5} />
      <Circle cx={182} cy={20} r={17} fill={c.vert} />
      <Path d="M174 20l6 6l11-12" stroke={c.surVert} strokeWidth={3} />
    </>
  ),
);

/**
 * With a step of 14 + 5 = 19 the bars start at 15, 34 and 53, and the last ends at 67, inside the
 * ground line (8 to 72). The arrow follows the bars so as to stay visible over them.
 */
export const MotifCroissance = creerDessin({ largeur: 80, hauteur: 80 }, (c) => (
  <>
    <Path d="M8 70h64" />
    <Barres
      x={15}
      pied={70}
      largeur={14}
      ecart={5}
      hauteurs={[16, 26, 38]}
      teintes={[c.vertClair, c.rose, c.vert]}
    />
    <Path d="M12 42l18-14l10 6l26-24m-12 0h12v12" stroke={c.ocre} strokeWidth={3} />
  </>
));

/**
 * Here `trait` replaces the usual outline of 2 with 1.75, on a much smaller canvas. The bars start
 * at 8, 16.5 and 25 and end at 30, within the page, whose right edge is at 35.
 */
export const MotifDocumentNiveau = creerDessin({ largeur: 38, hauteur: 44, trait: 1.75 }, (c) => (
  <>
    <Path d="M3 5a3 3 0 0 1 3-3h18l11 11v26a3 3 0 0 1-3 3H6a3 3 0 0 1-3-3Z" fill={c.papier} />
    <Path d="M24 2v8a3 3 0 0 0 3 3h8" />
    <Rect x={8} y={8} width={11} height={4} rx={1.5} fill={c.vert} stroke="none" />
    <Barres
      x={8}
      pied={37}
      largeur={5}
      ecart={3.5}
      hauteurs={[7, 12, 18]}
      teintes={[c.vertClair, c.rose, c.vert]}
    />
  </>
));

/**
 * Piled from the bottom up, with tops at 56, 42, 28 and 14: the step equals the height, so each
 * coin rests on the one below. The mark starts 4 under the top and is 6 long, which leaves 4 below
 * it.
 */
export const MotifPieces = creerDessin({ largeur: 80, hauteur: 80 }, (c) => (
  <>
    {[0, 1, 2, 3].map((i) => (
      <G key={i}>
        <Rect x={10} y={56 - 14 * i} width={60} height={14} rx={7} fill={c.ocre} />
        <Path d={`M28 ${60 - 14 * i}v6`} strokeWidth={1.5} />
      </G>
    ))}
  </>
));
