/** An amount with its currency, which no letter goes on: "5 FCFA" is none. */
const MONTANT =
  /\d(?:[\d \u00A0\u202F]*\d)?(?:[.,]\d+)?[ \u00A0\u202F]?(?:FC|\$|USD|CDF)(?![\p{L}\p{N}])/u;

/** The first amount that a text names, exactly as it stands there. */
export function motVertDe(texte: string): string | null {
  return MONTANT.exec(texte)?.[0] ?? null;
}
