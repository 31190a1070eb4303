/** What the trades' drawings show that the welcome scene repeats. */
import { Circle, Path, Rect } from 'react-native-svg';
import type { Parties } from './creerDessin';

/**
 * Drawn for a canvas of 64 by 64, like the two below, so whoever repeats it on another must scale
 * it. The outline's colour and width aren't set here: they come from the group around it. The long
 * loaf is painted first, and the round one covers part of it.
 */
export const boulangerie: Parties = (c) => (
  <>
    <Rect
      x={7}
      y={13}
      width={52}
      height={17}
      rx={8.5}
      fill={c.sable}
      transform="rotate(-18 33 21)"
    />
    <Path d="M11 51a2 2 0 0 1-2-2C9 36 19 28 32 28s23 8 23 21a2 2 0 0 1-2 2Z" fill={c.ocre} />
    <Path d="M20 37l4 7M30 34l4 8M40 35l4 7" />
    <Path d="M4 52h56" />
  </>
);

/**
 * The needle hangs at x 19.5, the middle of the arm's end (13 to 26). It leaves the arm at y 37
 * and stops at 44, short of the table at 47.
 */
export const couture: Parties = (c) => (
  <>
    <Rect x={6} y={47} width={52} height={8} rx={2} fill={c.ardoise} />
    <Path d="M42 47V33H26v4H13V23a6 6 0 0 1 6-6h31a5 5 0 0 1 5 5v25Z" fill={c.vertClair} />
    <Path d="M19.5 37v7" />
    <Rect x={41} y={7} width={9} height={10} rx={1.5} fill={c.rose} />
    <Path d="M41 12h9" />
  </>
);

/**
 * The wheels come last, to cover the ends of the frame's lines that reach them. Each hub has the
 * same centre as its wheel, so the two circles must move together.
 */
export const motoTaxi: Parties = (c) => (
  <>
    <Path d="M29 29C31 19 43 19 46 29H29M14 47l9-14 4 16h11l6-20M27 37h13M27 42h12" />
    <Path d="M5 24c4 3 9 3 14 3h8a4 4 0 0 1 0 8H15C9 35 6 30 5 24Z" fill={c.vert} />
    <Path d="M51 47L43 16h-8" />
    <Circle cx={13} cy={47} r={10} fill={c.papier} />
    <Circle cx={13} cy={47} r={4} fill={c.trait} stroke="none" />
    <Circle cx={51} cy={47} r={10} fill={c.papier} />
    <Circle cx={51} cy={47} r={4} fill={c.trait} stroke="none" />
  </>
);
