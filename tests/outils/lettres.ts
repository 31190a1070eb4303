import { Dimensions } from 'react-native';

/** Titles grow less: `plafondTitres`. */
const PLAFOND_TITRES = 1.2;

/**
 * The phone's own letters, which a browser does not have. Runs in the page: the screens that open from
 * now on know of them, and the texts that show take their size each time.
 */
export function grossirLettres(facteur: number): void {
  const { get } = Dimensions;
  const { fontScale } = get('window');
  if (fontScale !== facteur) Dimensions.get = (quoi) => ({ ...get(quoi), fontScale: facteur });

  const textes = [...document.querySelectorAll<HTMLElement>('[dir=auto], input, textarea')];
  // All are read before one is written: a text inside another takes after it.
  const tailles = textes.map((texte) => {
    const { fontFamily, fontSize, lineHeight } = getComputedStyle(texte);
    const fois = fontFamily.includes('Onest') ? Math.min(facteur, PLAFOND_TITRES) : facteur;
    return [fontSize, lineHeight].map((taille) => `${parseFloat(taille) * fois}px`);
  });
  textes.forEach((texte, i) => {
    if (texte.dataset.grossi) return;
    texte.dataset.grossi = 'oui';
    [texte.style.fontSize, texte.style.lineHeight] = tailles[i]! as [string, string];
  });
}
