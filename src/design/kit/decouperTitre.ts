export interface Segment {
  readonly texte: string;
  /** The highlighted word. */
  readonly vert: boolean;
}

/** Cuts a title around the word to highlight, where it stands as a word of its own. */
export function decouperTitre(titre: string, mot?: string | null): readonly Segment[] {
  const debut = mot ? placeDuMot(titre, mot) : -1;
  if (!mot || debut < 0) return [{ texte: titre, vert: false }];
  const fin = debut + mot.length;
  return [
    { texte: titre.slice(0, debut), vert: false },
    { texte: titre.slice(debut, fin), vert: true },
    { texte: titre.slice(fin), vert: false },
  ].filter(({ texte }) => texte);
}

function placeDuMot(titre: string, mot: string): number {
  const place = chercher(titre, mot, titre);
  if (place >= 0) return place;
  const titreBas = titre.toLowerCase();
  const motBas = mot.toLowerCase();
  // A few capitals get longer in lower case: a place found there would no longer be the title's.
  const memesPlaces = titreBas.length === titre.length && motBas.length === mot.length;
  return memesPlaces ? chercher(titreBas, motBas, titre) : -1;
}

// `\b` knows no accented letter, and an accent may be a character of its own.
const LETTRE_AVANT = /[\p{L}\p{M}\p{N}]$/u;
const LETTRE_APRES = /^[\p{L}\p{M}\p{N}]/u;

function chercher(texte: string, mot: string, titre: string): number {
  let place = texte.indexOf(mot);
  while (
    place >= 0 &&
    (LETTRE_AVANT.test(titre.slice(0, place)) || LETTRE_APRES.test(titre.slice(place + mot.length)))
  ) {
    place = texte.indexOf(mot, place + 1);
  }
  return place;
}
