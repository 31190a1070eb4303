import { json, type Routes } from './route';

/** The usage events received, by the id of their batch: one that comes again counts once. */
export const lots = new Map<string, readonly unknown[]>();

/** Gives false for what is not a batch. */
function recevoirLot(texte: string): boolean {
  try {
    const { lot, evenements } = JSON.parse(texte);
    if (typeof lot !== 'string' || !Array.isArray(evenements)) return false;
    lots.set(lot, evenements);
    return true;
  } catch {
    return false;
  }
}

export const routesMesures: Routes = {
  'POST /mesures': {
    corpsMax: 100_000,
    // A batch that is refused does not come again.
    repondre: ({ corps }) =>
      recevoirLot(corps.toString('utf8')) ? json({}) : json({ erreur: 'lot illisible' }, 400),
  },
};
