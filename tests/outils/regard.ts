import type { Page } from 'playwright-core';

/**
 * What a designer would send back: controls too small for a finger, texts too pale or cut. `etroites`
 * names the controls that may be narrow.
 */
export function defauts(page: Page, etroites?: RegExp): Promise<readonly string[]> {
  return page.evaluate((etroites) => {
    const CIBLE = 44;
    const CONTRASTE = 4.5;

    const trouves: string[] = [];
    for (const commande of document.querySelectorAll(
      '[tabindex="0"][role]:not([role=none], [role=presentation])',
    )) {
      // A covered screen stays in the page.
      if (!commande.checkVisibility() || commande.closest('[aria-hidden=true]')) continue;
      const { width, height } = commande.getBoundingClientRect();
      const nom = commande.getAttribute('aria-label') ?? commande.textContent;
      if (Math.min(etroites?.test(nom) ? CIBLE : width, height) >= CIBLE) continue;
      trouves.push(`${nom}: ${Math.round(width)} x ${Math.round(height)}`);
    }
    const feuille = [...document.querySelectorAll('[aria-modal=true]')].at(-1);
    const textes = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    while (textes.nextNode()) {
      const element = textes.currentNode.parentElement!;
      const texte = textes.currentNode.textContent!.trim();
      if (!texte || !element.checkVisibility()) continue;
      // What is disabled is faded on purpose, and so is what lies under a sheet.
      if (element.closest('[aria-disabled=true]')) continue;
      if (feuille && !feuille.contains(element)) continue;
      if (element.scrollWidth > element.clientWidth + 1) trouves.push(`${texte}: cut`);
      for (const mot of motsBrises(textes.currentNode as Text))
        trouves.push(`${mot}: broken in two`);
      const ratio = contraste(element);
      if (ratio < CONTRASTE) trouves.push(`${texte}: contrast ${ratio.toFixed(1)}`);
    }
    return trouves;

    function motsBrises(noeud: Text): readonly string[] {
      const mots = [...noeud.data.matchAll(/[\p{L}\p{N}]+/gu)];
      // A text that ends in "…" goes on below, unseen.
      const fin = noeud.parentElement!.getBoundingClientRect().bottom;
      return mots.flatMap(({ 0: mot, index }) => {
        const etendue = document.createRange();
        etendue.setStart(noeud, index);
        etendue.setEnd(noeud, index + mot.length);
        const lignes = new Set(
          [...etendue.getClientRects()].map(({ top }) => Math.round(top)).filter((y) => y < fin),
        );
        return lignes.size > 1 ? [mot] : [];
      });
    }

    /** Between a text and what is drawn under it, which need not be around it. */
    function contraste(element: Element): number {
      element.scrollIntoView({ block: 'center' });
      const { x, y, width, height } = element.getBoundingClientRect();
      const pile = document.elementsFromPoint(x + width / 2, y + height / 2);
      const fond = pile
        .slice(Math.max(0, pile.indexOf(element)))
        .map((sous) => composantes(getComputedStyle(sous).backgroundColor))
        .find(([, , , opacite]) => opacite !== 0);
      const encre = luminance(composantes(getComputedStyle(element).color));
      const autre = luminance(fond ?? [255, 255, 255]);
      return (Math.max(encre, autre) + 0.05) / (Math.min(encre, autre) + 0.05);
    }

    /** Red, green, blue, and the opacity when it is not whole. */
    function composantes(couleur: string): number[] {
      return (couleur.match(/[\d.]+/g) ?? []).map(Number);
    }

    function luminance(couleur: readonly number[]): number {
      const [r = 0, v = 0, b = 0] = couleur.map((valeur) => {
        const part = valeur / 255;
        return part <= 0.03928 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4;
      });
      return 0.2126 * r + 0.7152 * v + 0.0722 * b;
    }
  }, etroites);
}
