import type * as Telephone from './lecteurEcran';

export const lireDepuis: typeof Telephone.lireDepuis = async (texte) => {
  const element = texte as unknown as HTMLElement;
  // The text shows first, and what had the focus is known to be gone.
  setTimeout(() => {
    if (document.activeElement !== document.body) return;
    element.tabIndex = -1;
    // There is nothing to do with it but to read it.
    element.style.outline = 'none';
    element.focus({ preventScroll: true });
  }, 100);
};
