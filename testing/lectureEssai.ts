/** Reads a printed document back, and sets traps in its data, for the tests. */

/** What stands under each heading: the text, one line a table row, its cells between bars. */
export function lireRubriques(html: string): Readonly<Record<string, string>> {
  const rubriques = html.split('<h2>').map((rubrique) => {
    const [titre = '', corps = ''] = rubrique.split('</h2>');
    return [enTexte(titre), enTexte(corps)];
  });
  return Object.fromEntries(rubriques);
}

function enTexte(html: string): string {
  return html
    .replace(/<\/t[dh]>(?=<t[dh])/g, ' | ')
    .replace(/<\/(?:tr|p|li|h3|div|table)>/g, '\n')
    .replace(/<[^>]*>/g, '')
    .replaceAll('\u00A0', ' ')
    .replace(/\n+/g, '\n')
    .trim();
}

/** Every kind of tag in a page, with its attributes. */
export function balises(html: string): readonly string[] {
  return [...new Set(html.match(/<[^>]*>/g))].sort();
}

export const PIEGE = `</style></td><script>alert("1")</script><img src='x' onerror=alert(1)>`;

/** Puts the trap in the place of every text, but under `codes`: those that the engine writes itself. */
export function pieger<T>(valeur: T, codes: readonly string[]): T {
  const changer = (une: unknown): unknown => {
    if (typeof une === 'string') return PIEGE;
    if (Array.isArray(une)) return une.map(changer);
    if (typeof une !== 'object' || une === null || une instanceof Map) return une;
    return Object.fromEntries(
      Object.entries(une).map(([cle, sienne]) => [
        cle,
        codes.includes(cle) ? sienne : changer(sienne),
      ]),
    );
  };
  return changer(valeur) as T;
}
