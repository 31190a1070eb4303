/** A small drawing for each trade. */
import { Circle, Ellipse, Path, Rect } from 'react-native-svg';
import { creerDessin } from './creerDessin';
import { boulangerie, couture, motoTaxi } from './partiesMetier';

/**
 * Both the viewBox and the default size, so the coordinates below run from 0 to 64, with y going
 * down, whatever size a screen asks for. It has no `libelle`: a trade's drawing stays hidden from
 * the screen reader unless the caller names it.
 */
const TOILE = { largeur: 64, hauteur: 64 };

/**
 * This one and the next two take their parts from `partiesMetier`, which the welcome scene draws
 * as well: a change there shows in both places.
 */
export const MetierBoulangerie = creerDessin(TOILE, boulangerie);
export const MetierCouture = creerDessin(TOILE, couture);
export const MetierMotoTaxi = creerDessin(TOILE, motoTaxi);

/**
 * The four stripes are 13 wide and start at 6, 19, 32 and 45. They end at 58, so they pass the
 * front (10 to 54) by 4 on each side. Each closes with a half circle of radius 6.5, half its
 * width: change one and the other must follow. The front is painted first, so that the stripes
 * cover its top.
 */
export const MetierBoutique = creerDessin(TOILE, (c) => (
  <>
    <Rect x={10} y={20} width={44} height={33} fill={c.papier} />
    {[c.vert, c.rose, c.vert, c.rose].map((couleur, i) => (
      <Path key={i} d={`M${6 + 13 * i} 10h13v12a6.5 6.5 0 0 1-13 0Z`} fill={couleur} />
    ))}
    <Rect x={15} y={34} width={15} height={11} fill={c.vertClair} />
    <Rect x={37} y={34} width={11} height={19} fill={c.vert} />
    <Path d="M4 53h56" />
  </>
));

/**
 * The teeth are open strokes every 7 units, starting at x 16, where the comb's back ends (7 + 9).
 * The dot at 46, 32 sits where the two blades cross, so it must move with them; it turns off the
 * group's stroke to stay small.
 */
export const MetierCoiffure = creerDessin(TOILE, (c) => (
  <>
    <Rect x={7} y={8} width={9} height={48} rx={3.5} fill={c.vert} />
    <Path d="M16 14h8M16 21h8M16 28h8M16 35h8M16 42h8M16 49h8" />
    <Path d="M37 9l13 34M55 9L42 43" strokeWidth={3} />
    <Circle cx={38.5} cy={49} r={6} fill={c.papier} />
    <Circle cx={53.5} cy={49} r={6} fill={c.papier} />
    <Circle cx={46} cy={32} r={2.2} fill={c.trait} stroke="none" />
  </>
));

/**
 * Each lid rests on its container: 7 + 11 = 18 for the first, 30 + 9 = 39 for the second. Both
 * containers end at 56. Change a lid's height and the part below must move too.
 */
export const MetierCosmetiques = creerDessin(TOILE, (c) => (
  <>
    <Rect x={15} y={7} width={11} height={11} rx={2} fill={c.ardoise} />
    <Rect x={9} y={18} width={23} height={38} rx={6} fill={c.rose} />
    <Path d="M15 34h11M15 40h11" />
    <Rect x={36} y={30} width={23} height={9} rx={2.5} fill={c.vert} />
    <Rect x={38} y={39} width={19} height={17} rx={4} fill={c.papier} />
  </>
));

/**
 * The order counts: the bowl, then the ellipse that closes it, then the pieces on top. Bowl and
 * ellipse share the span from 7 to 57 (32 less and plus 25) at y 33, so they must be resized
 * together.
 */
export const MetierMalewa = creerDessin(TOILE, (c) => (
  <>
    <Path
      d="M21 21c-4-4 4-7 0-12M32 19c-4-4 4-7 0-12M43 21c-4-4 4-7 0-12"
      stroke={c.ligne}
      strokeWidth={2.5}
    />
    <Path d="M7 33c0 14 10 23 25 23s25-9 25-23Z" fill={c.terre} />
    <Ellipse cx={32} cy={33} rx={25} ry={7} fill={c.sable} />
    <Circle cx={22} cy={32} r={3.2} fill={c.vert} />
    <Circle cx={33} cy={34} r={3.2} fill={c.tomate} />
    <Circle cx={43} cy={32} r={2.4} fill={c.vert} />
  </>
));

/**
 * Each pale ellipse turns about its own centre, given again as the last two numbers of `rotate`,
 * so it tilts without moving. Change `cx` or `cy` alone and the cut end swings away from its root.
 */
export const MetierManioc = creerDessin(TOILE, (c) => (
  <>
    <Path d="M13 31C4 25 4 12 14 5c9 7 9 19-1 26Zm0 0l1-15" fill={c.vert} />
    <Path d="M6 46C12 32 27 32 46 14l9 10C42 40 24 50 6 46Z" fill={c.terre} />
    <Ellipse cx={50.5} cy={19} rx={4.5} ry={7} fill={c.papier} transform="rotate(-42 50.5 19)" />
    <Path d="M10 60c6-12 20-12 38-25l9 11C45 58 27 64 10 60Z" fill={c.ocre} />
    <Ellipse
      cx={52.5}
      cy={40.5}
      rx={4.5}
      ry={7}
      fill={c.papier}
      transform="rotate(-39 52.5 40.5)"
    />
  </>
));

/**
 * The crate comes after the leaf and the tomatoes, to hide what goes below y 38: the tomatoes
 * reach 31 + 9.5 = 40.5 and 33 + 8 = 41. Painted earlier, it would seem to stand behind them.
 */
export const MetierMaraichage = creerDessin(TOILE, (c) => (
  <>
    <Path d="M47 42C41 28 46 14 58 7c4 14 1 28-11 35Zm0 0c1-9 4-17 7-23" fill={c.vert} />
    <Ellipse cx={18} cy={31} rx={11} ry={9.5} fill={c.tomate} />
    <Ellipse cx={38} cy={33} rx={9} ry={8} fill={c.tomate} />
    <Path
      d="M18 23v-6M12 22l6 2.5 6-2.5M38 26v-5M33 25.5l5 2 5-2"
      stroke={c.vert}
      strokeWidth={2.5}
    />
    <Rect x={5} y={38} width={54} height={19} rx={6} fill={c.terre} />
    <Path d="M12 48h40" />
  </>
));

/**
 * One `l` carries many pairs: 4 down, then 4 to the left, over and over, which cuts the teeth of
 * the saw. The square's centre is 8.5 + 8 = 16.5 and 25 + 8 = 33, the point it turns about and the
 * centre of the circle; the three must stay the same.
 */
export const MetierMenuiserie = creerDessin(TOILE, (c) => (
  <>
    <Rect x={5} y={45} width={54} height={12} rx={2} fill={c.terre} />
    <Path d="M11 49h18M27 53h25" />
    <Path
      d="M14 25L54 4L58 10l-0.7 4 -4 0 -0.7 4 -4 0 -0.7 4 -4 0 -0.7 4 -4 0 -0.7 4 -4 0 -0.7 4 -4 0 -0.7 4 -4 0Z"
      fill={c.ardoise}
    />
    <Rect
      x={8.5}
      y={25}
      width={16}
      height={16}
      rx={3}
      fill={c.ocre}
      transform="rotate(45 16.5 33)"
    />
    <Circle cx={16.5} cy={33} r={3.6} fill={c.papier} />
  </>
));

/**
 * The coin comes after the phone because it overlaps it: its left edge is at 46 - 12 = 34, and the
 * phone ends at 11 + 29 = 40. Its inner ring gives no fill, so it takes the group's 'none' and the
 * ochre shows through.
 */
export const MetierMobileMoney = creerDessin(TOILE, (c) => (
  <>
    <Rect x={11} y={5} width={29} height={54} rx={5} fill={c.papier} />
    <Rect x={15} y={11} width={21} height={36} rx={1.5} fill={c.vertClair} stroke="none" />
    <Path d="M19 23h13m-4-4l4 4l-4 4M32 35H19m4-4l-4 4l4 4" />
    <Circle cx={25.5} cy={53} r={2} fill={c.trait} stroke="none" />
    <Circle cx={46} cy={46} r={12} fill={c.ocre} />
    <Circle cx={46} cy={46} r={6.5} />
  </>
));

/**
 * The body is painted over the tail to hide the joint. In the wave, each `t` mirrors the curve
 * before it, so crests and troughs alternate: four steps of 13.5 lead from 5 to 59.
 */
export const MetierPisciculture = creerDessin(TOILE, (c) => (
  <>
    <Path d="M43 26l16-11c-3 8-3 14 0 22Z" fill={c.ardoise} />
    <Path d="M5 26C13 11 36 9 48 26 36 43 13 41 5 26Z" fill={c.ardoise} />
    <Path d="M18 17c4 6 4 12 0 18" />
    <Path d="M5 53q6.75-7 13.5 0t13.5 0t13.5 0t13.5 0" stroke={c.vert} strokeWidth={2.5} />
  </>
));

/**
 * Painted from the body to the head, then the comb and the beak: the head's disc hides the body's
 * outline where they meet, and would hide the comb's lower edge if it came later.
 */
export const MetierPoulets = creerDessin(TOILE, (c) => (
  <>
    <Path
      d="M13 30C10 43 20 51 33 51c15 0 23-12 26-34-7 2-11 10-20 11-9 0-18-5-26 2Z"
      fill={c.papier}
    />
    <Path d="M29 36c3 8 13 8 17 0" />
    <Path d="M28 51v8M38 50.5v8.5" />
    <Circle cx={18} cy={24} r={9} fill={c.papier} />
    <Path d="M11 17c-2-6 4-8 6-4 1-6 8-6 7 0 4-2 6 3 2 6-4-4-10-5-15-2Z" fill={c.tomate} />
    <Path d="M10 22L3 26l8 3Z" fill={c.ocre} />
  </>
));

/**
 * The handle starts at y 18 and the hammer's head comes down to 22, so the head is painted second
 * to cover the joint.
 */
export const MetierQuincaillerie = creerDessin(TOILE, (c) => (
  <>
    <Rect x={20} y={18} width={9} height={40} rx={3} fill={c.terre} />
    <Path d="M4 17L17 7h23a2 2 0 0 1 2 2v11a2 2 0 0 1-2 2H17Z" fill={c.ardoise} />
    <Path d="M36 35h9M40.5 35v22M50 40h9M54.5 40v17" />
  </>
));

/**
 * The bubbles touch neither the bar nor one another (the largest ends at 18 + 10 = 28, the bar
 * starts at 32). Only the short line depends on the order: it must follow the bar it lies on.
 */
export const MetierSavonnerie = creerDessin(TOILE, (c) => (
  <>
    <Rect x={6} y={32} width={45} height={24} rx={9} fill={c.vertClair} />
    <Path d="M15 48h16" />
    <Circle cx={41} cy={18} r={10} fill={c.papier} />
    <Circle cx={23} cy={21} r={4.5} fill={c.papier} />
    <Circle cx={56} cy={31} r={4} fill={c.papier} />
  </>
));
