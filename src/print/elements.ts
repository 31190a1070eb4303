/** The few elements that every block of a printed document writes alike, around finished HTML. */

/**
 * A note stays with what it follows. A list holds together item by item: after one that is kept as a whole,
 * Chromium leaves the note alone on the next page.
 */
export const CSS_ELEMENTS = `
li, .garder { break-inside: avoid; }
li + li, .note { break-before: avoid; }
`;

export function note(html: string): string {
  return `<p class="note">${html}</p>`;
}

/** `classe` is added to that of every list. */
export function liste(elements: readonly string[], classe = ''): string {
  const lignes = elements.map((html) => `<li>${html}</li>`);
  return `<ul class="liste${classe && ` ${classe}`}">${lignes.join('')}</ul>`;
}

/** Stays on one page. */
export function garder(...morceaux: readonly string[]): string {
  return `<div class="garder">${morceaux.join('')}</div>`;
}
