/** Splits the text of a table saved by a spreadsheet. */

export interface TableauCsv {
  readonly rangees: readonly (readonly string[])[];
  /** The row, from 1, with quotes that are never closed: it has swallowed the rest of the text. */
  readonly rangeeOuverte: number | null;
}

/** Where two of them occur equally often, the first one separates. */
const SEPARATEURS = [';', '\t', ','];

const GUILLEMET = 34;
const RETOUR = 13;
const SAUT = 10;

export function decouperCsv(texte: string): readonly (readonly string[])[] {
  return lireCsv(texte).rangees;
}

export function lireCsv(texte: string): TableauCsv {
  const separateur = separateurDe(texte).charCodeAt(0);
  const rangees: string[][] = [];
  let rangeeOuverte: number | null = null;
  let rangee: string[] = [];
  /** The field being read is `avant`, then the text from `debut` on. */
  let avant = '';
  let debut = texte.startsWith('\uFEFF') ? 1 : 0;

  for (let i = debut; i < texte.length; i++) {
    const code = texte.charCodeAt(i);
    if (code === separateur || code === SAUT || code === RETOUR) {
      rangee.push(avant + texte.slice(debut, i));
      avant = '';
      if (code !== separateur) {
        rangees.push(rangee);
        rangee = [];
        if (code === RETOUR && texte.charCodeAt(i + 1) === SAUT) i++;
      }
      debut = i + 1;
    } else if (code === GUILLEMET) {
      avant += texte.slice(debut, i);
      debut = i + 1;
      const fin = texte.indexOf('"', debut);
      if (fin < 0) {
        rangeeOuverte = rangees.length + 1;
        break;
      }
      // Of two quotes in a row, the first one is text and the second one opens what follows.
      const double = texte.charCodeAt(fin + 1) === GUILLEMET;
      avant += texte.slice(debut, double ? fin + 1 : fin);
      debut = fin + 1;
      i = fin;
    }
  }
  const dernier = avant + texte.slice(debut);
  if (dernier !== '' || rangee.length > 0) rangees.push([...rangee, dernier]);
  return { rangees, rangeeOuverte };
}

function separateurDe(texte: string): string {
  const [premiere = ''] = texte.split('\n', 1);
  const compte = (separateur: string) => premiere.split(separateur).length;
  return SEPARATEURS.reduce((choisi, autre) => (compte(autre) > compte(choisi) ? autre : choisi));
}
