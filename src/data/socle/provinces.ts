/**
 * Holds the 26 provinces of the Democratic Republic of the Congo as one read-only table, each row
 * pairing a code with the French wording a text needs. Nothing is computed here: a reader finds a
 * row by its code, then joins the linking word and the name. The linking word carries its own
 * trailing space, or none after an apostrophe, so the parts join with no separator: "de la " +
 * "Mongala", but "de l'" + "Ituri". The default "du " is not stored in the rows, so the reader has
 * to supply it.
 */
interface Province {
  /** Funding offers name provinces by it. */
  readonly code: string;
  /**
   * Name as printed, with its accents and hyphens. It can't stand in for the code:
   * "Kasaï-Oriental" has the code "kasai_oriental".
   */
  readonly nom: string;
  /** Between "province" and its name; "du " when absent. */
  readonly de?: string;
  /**
   * Chief town of the province. For Kinshasa it equals the name, so the two fields may hold the
   * same text.
   */
  readonly chefLieu: string;
}

/**
 * The codes must stay unique and unchanged, since offers refer to them; a name can be respelled
 * without touching its code. A new row needs "de" only when "du " would be wrong French: Kwilu has
 * none and gives "du Kwilu", while Lomami needs "de ".
 */
export const PROVINCES: readonly Province[] = [
  { code: 'kinshasa', nom: 'Kinshasa', chefLieu: 'Kinshasa' },
  { code: 'kongo_central', nom: 'Kongo-Central', chefLieu: 'Matadi' },
  { code: 'kwango', nom: 'Kwango', chefLieu: 'Kenge' },
  { code: 'kwilu', nom: 'Kwilu', chefLieu: 'Bandundu' },
  { code: 'mai_ndombe', nom: 'Mai-Ndombe', chefLieu: 'Inongo' },
  { code: 'equateur', nom: 'Équateur', de: "de l'", chefLieu: 'Mbandaka' },
  { code: 'sud_ubangi', nom: 'Sud-Ubangi', chefLieu: 'Gemena' },
  { code: 'nord_ubangi', nom: 'Nord-Ubangi', chefLieu: 'Gbadolite' },
  { code: 'mongala', nom: 'Mongala', de: 'de la ', chefLieu: 'Lisala' },
  { code: 'tshuapa', nom: 'Tshuapa', de: 'de la ', chefLieu: 'Boende' },
  { code: 'tshopo', nom: 'Tshopo', de: 'de la ', chefLieu: 'Kisangani' },
  { code: 'bas_uele', nom: 'Bas-Uele', chefLieu: 'Buta' },
  { code: 'haut_uele', nom: 'Haut-Uele', chefLieu: 'Isiro' },
  { code: 'ituri', nom: 'Ituri', de: "de l'", chefLieu: 'Bunia' },
  { code: 'nord_kivu', nom: 'Nord-Kivu', chefLieu: 'Goma' },
  { code: 'sud_kivu', nom: 'Sud-Kivu', chefLieu: 'Bukavu' },
  { code: 'maniema', nom: 'Maniema', chefLieu: 'Kindu' },
  { code: 'haut_katanga', nom: 'Haut-Katanga', chefLieu: 'Lubumbashi' },
  { code: 'haut_lomami', nom: 'Haut-Lomami', chefLieu: 'Kamina' },
  { code: 'lualaba', nom: 'Lualaba', chefLieu: 'Kolwezi' },
  { code: 'tanganyika', nom: 'Tanganyika', chefLieu: 'Kalemie' },
  { code: 'lomami', nom: 'Lomami', de: 'de ', chefLieu: 'Kabinda' },
  { code: 'sankuru', nom: 'Sankuru', chefLieu: 'Lusambo' },
  { code: 'kasai', nom: 'Kasaï', chefLieu: 'Tshikapa' },
  { code: 'kasai_central', nom: 'Kasaï-Central', chefLieu: 'Kananga' },
  { code: 'kasai_oriental', nom: 'Kasaï-Oriental', chefLieu: 'Mbuji-Mayi' },
];
