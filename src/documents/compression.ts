/** How a photo becomes light enough to keep or to send, and no lighter than it must. */
import { LIMITES_PIECES } from '../engine/papers/reglesPieces';

/** A size in pixels, and a JPEG quality between 0 and 1. */
export interface EssaiCompression {
  readonly largeur: number;
  readonly hauteur: number;
  readonly qualite: number;
}

/** A temporary file: whoever asked for it deletes it. */
export interface RenduJpeg {
  readonly resultat: { readonly uri: string; readonly largeur: number; readonly hauteur: number };
  readonly octets: number;
}

export interface ResultatCompression extends RenduJpeg {
  readonly essai: EssaiCompression;
  /** How many renders it took. */
  readonly essais: number;
  /** Whether it is as light as asked. */
  readonly atteint: boolean;
}

/** From the best looking to the lightest. A photo is never enlarged. */
export function essaisCompression(
  profil: 'scene' | 'document',
  largeur: number,
  hauteur: number,
): readonly EssaiCompression[] {
  const { cote, coteRepli, qualites } = LIMITES_PIECES[profil];
  const enLongueur = profil === 'document' && estLong(largeur, hauteur);
  const ajuster = (limite: number) => {
    const part = enLongueur
      ? Math.sqrt((limite * limite * PAGE) / (largeur * hauteur))
      : limite / Math.max(largeur, hauteur);
    const reduire = (longueur: number) => Math.max(1, Math.round(longueur * Math.min(part, 1)));
    return { largeur: reduire(largeur), hauteur: reduire(hauteur) };
  };
  const grand = ajuster(cote);
  return [
    { ...grand, qualite: qualites[0] },
    { ...grand, qualite: qualites[1] },
    { ...ajuster(coteRepli), qualite: qualites[1] },
  ];
}

/** The width of a page for a height of 1. */
const PAGE = 3 / 4;

/** Messages on one long screenshot: within the limit of a page's side, nobody could read them. */
function estLong(largeur: number, hauteur: number): boolean {
  return Math.max(largeur, hauteur) > 3 * Math.min(largeur, hauteur);
}

/** The first render within `cible`, in bytes; the last one when none is. */
export async function compresserJusqua(
  essais: readonly EssaiCompression[],
  cible: number,
  rendre: (essai: EssaiCompression) => Promise<RenduJpeg>,
): Promise<ResultatCompression> {
  let dernier: ResultatCompression | undefined;
  for (const [rang, essai] of essais.entries()) {
    const rendu = await rendre(essai);
    dernier = { ...rendu, essai, essais: rang + 1, atteint: rendu.octets <= cible };
    if (dernier.atteint) break;
  }
  if (!dernier) throw new Error('aucun_essai');
  return dernier;
}
