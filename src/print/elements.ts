/** The few elements that every block of a printed document writes alike, around finished HTML. */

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
