/** French typography and HTML escaping of every text that enters a printed document. */
import { typographie } from '../core/texts/typographie';

const ENTITES: Readonly<Record<string, string>> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};

/** The escape alone, for names and figures that must stay as they are. */
export function echapperHtml(texte: string): string {
  return texte.replace(/[&<>"']/g, (signe) => ENTITES[signe] ?? signe);
}

export function echapper(texte: string): string {
  return typographie(echapperHtml(texte));
}

/** On one line, wherever it stands. */
export function enUnMorceau(texte: string): string {
  return echapper(texte).replaceAll(' ', '\u00A0');
}

/** One `<p>` for each piece between blank lines, with what is still to tell in grey. */
export function paragraphes(texte: string): readonly string[] {
  return texte
    .replace(/\r\n?/g, '\n')
    .split(/\n{2,}/)
    .map((morceau) => morceau.trim())
    .filter(Boolean)
    .map((morceau) => {
      const html = echapper(morceau)
        .replaceAll('\n', '<br>')
        .replaceAll('à raconter', '<span class="manque">à raconter</span>');
      return `<p>${html}</p>`;
    });
}
