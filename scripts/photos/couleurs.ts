/** The palette of every picture: the theme's illustration colours, their tints and their shades. */
import { illustration } from '../../src/design/theme/palettes';

export const C = illustration.clair;

export function meler(de: string, vers: string, part: number): string {
  const canaux = [1, 3, 5].map((debut) => {
    const [a, b] = [de, vers].map((couleur) => parseInt(couleur.slice(debut, debut + 2), 16));
    return Math.round(a! + (b! - a!) * part);
  });
  return `#${canaux.map((canal) => canal.toString(16).padStart(2, '0')).join('')}`;
}

/** What stands in the shade turns to a warm dark, what stands in the sun to a warm white. */
export const NUIT = meler(C.terre, '#000000', 0.72);
export const JOUR = meler(C.papier, C.ocre, 0.16);

export const sombre = (couleur: string, part: number) => meler(couleur, NUIT, part);
export const clair = (couleur: string, part: number) => meler(couleur, JOUR, part);

const brun = meler(C.terre, C.tomate, 0.2);
export const PEAUX = {
  claire: sombre(brun, 0.32),
  moyenne: sombre(brun, 0.48),
  foncee: sombre(brun, 0.62),
} as const;
