/** The usage events received, by the id of their batch: one that comes again counts once. */
export const lots = new Map<string, readonly unknown[]>();

/** Gives false for what is not a batch. */
export function recevoirLot(texte: string): boolean {
  try {
    const { lot, evenements } = JSON.parse(texte);
    if (typeof lot !== 'string' || !Array.isArray(evenements)) return false;
    lots.set(lot, evenements);
    return true;
  } catch {
    return false;
  }
}
