/**
 * Shapes and how the light falls on them. A shape is the `d` of an SVG path; painting it gives SVG text.
 * The sun stands at the upper left in every picture.
 */
import { JOUR, NUIT } from './couleurs';

export type Point = readonly [x: number, y: number];

export function boite(x: number, y: number, l: number, h: number, coin = 0): string {
  const r = Math.min(coin, l / 2, h / 2);
  const angle = (dx: number, dy: number) => `a${r} ${r} 0 0 1 ${dx} ${dy}`;
  return (
    `M${x + r} ${y}h${l - 2 * r}${angle(r, r)}v${h - 2 * r}${angle(-r, r)}` +
    `h${2 * r - l}${angle(-r, -r)}v${2 * r - h}${angle(r, -r)}Z`
  );
}

export function rond(x: number, y: number, rx: number, ry = rx): string {
  return `M${x - rx} ${y}a${rx} ${ry} 0 1 1 ${2 * rx} 0a${rx} ${ry} 0 1 1 ${-2 * rx} 0Z`;
}

export function polygone(...points: readonly Point[]): string {
  return `M${points.map(([x, y]) => `${x} ${y}`).join('L')}Z`;
}

export type Sens = 'gauche' | 'droite';

/** Turns a shape drawn facing left, and leaves its light where it is. Only for absolute coordinates. */
export function tourner(d: string, vers: Sens): string {
  return vers === 'gauche' ? d : d.replace(/(-?[\d.]+) (-?[\d.]+)/g, (_, x, y) => `${-x} ${y}`);
}

export function plat(d: string, couleur: string, opacite = 1): string {
  return `<path d="${d}" fill="${couleur}"${opacite < 1 ? ` opacity="${opacite}"` : ''}/>`;
}

export function ligne(d: string, couleur: string, largeur = 4, opacite = 1): string {
  return (
    `<path d="${d}" fill="none" stroke="${couleur}" stroke-width="${largeur}"` +
    ` stroke-linecap="round" stroke-linejoin="round"${opacite < 1 ? ` opacity="${opacite}"` : ''}/>`
  );
}

let dernier = 0;
const identifiant = () => `i${++dernier}`;

/** Everything that `contenu` paints outside the shape is cut off. */
export function dans(d: string, contenu: string): string {
  const id = identifiant();
  return `<clipPath id="${id}"><path d="${d}"/></clipPath><g clip-path="url(#${id})">${contenu}</g>`;
}

const PARTOUT = 'M-3000-3000H4000V4000H-3000Z';

/** A solid: shade `ombre` wide along its lower right, and a rim of light along its upper left. */
export function volume(d: string, couleur: string, ombre = 10, contenu = ''): string {
  const bord = (dx: number, teinte: string, opacite: number) =>
    `<path d="${PARTOUT}${d}" fill-rule="evenodd" transform="translate(${dx} ${dx * 0.7})"` +
    ` fill="${teinte}" opacity="${opacite}"/>`;
  return dans(
    d,
    plat(d, couleur) + contenu + bord(-ombre, NUIT, 0.24) + bord(ombre * 0.3, JOUR, 0.3),
  );
}

/** A line thick enough to be a solid: a limb, a pipe, a branch. */
export function tige(d: string, couleur: string, largeur: number): string {
  const id = identifiant();
  const decalage = largeur * 0.26;
  return (
    ligne(d, couleur, largeur) +
    `<mask id="${id}" maskUnits="userSpaceOnUse" x="-3000" y="-3000" width="7000" height="7000">` +
    `${ligne(d, '#fff', largeur)}<g transform="translate(${-decalage} ${-decalage * 0.7})">` +
    `${ligne(d, '#000', largeur)}</g></mask><g mask="url(#${id})">${ligne(d, NUIT, largeur, 0.24)}</g>`
  );
}

export interface Placement {
  readonly x?: number;
  readonly y?: number;
  readonly echelle?: number;
  readonly angle?: number;
}

export function poser(
  contenu: string,
  { x = 0, y = 0, echelle = 1, angle = 0 }: Placement,
): string {
  return `<g transform="translate(${x} ${y}) rotate(${angle}) scale(${echelle})">${contenu}</g>`;
}

/** The shadow of something that stands on the ground. */
export function ombreAuSol(x: number, y: number, rx: number, ry = rx * 0.18): string {
  return plat(rond(x + rx * 0.25, y, rx, ry), NUIT, 0.2);
}

/** Painted letters, as on the walls and the signs of the town. */
export function lettres(
  x: number,
  y: number,
  taille: number,
  mots: string,
  couleur: string,
): string {
  return `<text x="${x}" y="${y}" fill="${couleur}" style="font-size:${taille}px">${mots}</text>`;
}
