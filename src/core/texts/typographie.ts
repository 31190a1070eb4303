/** French no-break spaces, in every text that a person reads: on the screens and in print. */

const INSECABLE = '\u00A0';

/** In this order, each over the whole text. Only the space itself is matched: what surrounds it may serve twice. */
const ESPACES_INSECABLES: readonly RegExp[] = [
  // 1 234 567
  /(?<=\d) (?=\d{3}(?!\d))/g,
  // 500 $, 3 ans, 1 Mo; but 3 années, 3 personnes
  /(?<=\d) (?=(?:\$|FC|%|[KM]o|jours?|mois|ans?|personne)(?!\p{L}))/gu,
  /(?<=niveau) (?=\d)/g,
  // - 500, ≈ 1 400 000, ≈ -1 400 000
  /(?<=(?:^|[\s(])[-≈]) (?=-?\d)/g,
  // -20 $ (≈ -56 000 FC): a larger loss and its francs have no room on one line in the largest letters.
  /(?<=-\d\d?(?:,\d\d)?\u00A0\$) (?=\(≈)/g,
  / (?=[:;?!»·])/g,
  /(?<=«) /g,
];

export function typographie(texte: string): string {
  return ESPACES_INSECABLES.reduce((ecrit, espace) => ecrit.replace(espace, INSECABLE), texte);
}
