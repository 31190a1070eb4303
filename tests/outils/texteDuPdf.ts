/*
 * Turns the bytes of a PDF into text with regular expressions and zlib alone. The fonts' tables
 * are read first, since a page names its letters by glyph numbers, which the table of the font in
 * use turns into characters. Pages then come out as strings, their lines told apart by height.
 */
import { inflateSync } from 'node:zlib';

type Lettres = ReadonlyMap<number, string>;

/** The text of a PDF that Chromium printed, line by line as on the page. */
export function texteDuPdf(pdf: Uint8Array): string {
  return pagesDuPdf(pdf).join('\n').trim();
}

export function pagesDuPdf(pdf: Uint8Array): readonly string[] {
  // One byte gives one character in latin1, so offsets in the string are byte offsets and `flux`
  // can cut out a compressed stream unharmed.
  const source = Buffer.from(pdf).toString('latin1');
  const polices = new Map<string, Lettres>();
  const avecLettres = /^(\d+) 0 obj\n<<\/Type \/Font\n(?:(?!endobj)[^])*?\/ToUnicode (\d+) 0 R/gm;
  for (const [, police = '', table = ''] of source.matchAll(avecLettres)) {
    polices.set(police, lireLettres(flux(source, table)));
  }

  return Array.from(source.matchAll(/\/Contents (\d+) 0 R/g), ([, page = '']) => {
    let texte = '';
    let hauteur = '';
    for (const [bloc] of flux(source, page).matchAll(/^BT$[^]*?^ET$/gm)) {
      const [, police = '', y = ''] = /\/F(\d+) [^]* (\S+) Tm/.exec(bloc) ?? [];
      // Blocks at the same height continue the line; a new height starts another.
      if (y !== hauteur) texte += '\n';
      hauteur = y;
      for (const [, glyphes = ''] of bloc.matchAll(/<([0-9A-F]+)> Tj/g)) {
        texte += codes(glyphes)
          .map((glyphe) => polices.get(police)?.get(glyphe) ?? '')
          .join('');
      }
    }
    return texte.trim();
  });
}

function flux(source: string, objet: string): string {
  const debut =
    source.indexOf('stream\n', source.indexOf(`\n${objet} 0 obj\n`)) + 'stream\n'.length;
  const fin = source.indexOf('\nendstream', debut);
  return inflateSync(Buffer.from(source.slice(debut, fin), 'latin1')).toString('latin1');
}

/** Reads lines such as "<0003> <0020>" (one glyph) and "<0013> <0018> <0030>" (glyphs in a row). */
function lireLettres(table: string): Lettres {
  const lettres = new Map<number, string>();
  for (const [, de = '', a = de, vers = ''] of table.matchAll(
    /^<([0-9A-F]{4})> (?:<([0-9A-F]{4})> )?<([0-9A-F]+)>$/gm,
  )) {
    const [premier = 0, dernier = 0] = codes(de + a);
    for (let glyphe = premier; glyphe <= dernier; glyphe++) {
      const lettre = codes(vers);
      // Only the last code moves along the range: with <0013> <0018> <0030>, glyph 0x13 gives "0"
      // and 0x18, five further, gives "5".
      lettre[lettre.length - 1]! += glyphe - premier;
      lettres.set(glyphe, String.fromCharCode(...lettre));
    }
  }
  return lettres;
}

function codes(hexadecimal: string): number[] {
  return (hexadecimal.match(/.{4}/g) ?? []).map((code) => parseInt(code, 16));
}
