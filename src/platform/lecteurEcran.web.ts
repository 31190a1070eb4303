import type * as Telephone from './lecteurEcran';

export const lireDepuis: typeof Telephone.lireDepuis = async (texte) => {
  const element = texte as unknown as HTMLElement;
  // The focus is nowhere once what had it is gone.
  if (document.activeElement !== document.body) return;
  element.tabIndex = -1;
  // There is nothing to do with it but to read it.
  element.style.outline = 'none';
  element.focus({ preventScroll: true });
};
