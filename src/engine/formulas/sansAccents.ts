/** "Février" becomes "Fevrier": people type with or without accents. */
export function sansAccents(texte: string): string {
  return texte.normalize('NFD').replace(/[\u0300-\u036f]/g, '');
}
