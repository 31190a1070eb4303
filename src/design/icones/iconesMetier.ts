/*
 * Leads from a trade's id to its icon in two steps: `DESSIN_METIER` gives the key of a drawing,
 * and `ICONE_METIER` the component for that key.
 */
import { DESSIN_METIER, type CleDessin } from '../theme/dessinMetier';
import type { Icone } from './creerIcone';
import * as Icones from './icones';

/**
 * The `Record` type makes a drawing key without an icon a compile error.
 */
export const ICONE_METIER: Readonly<Record<CleDessin, Icone>> = {
  boulangerie: Icones.Pain,
  poulets: Icones.Poulet,
  boutique: Icones.Boutique,
  'moto-taxi': Icones.Moto,
  maraichage: Icones.Plante,
  coiffure: Icones.SecheCheveux,
  couture: Icones.Ciseaux,
  pisciculture: Icones.Poisson,
  malewa: Icones.MarmiteCuisine,
  'mobile-money': Icones.Mobile,
  manioc: Icones.Panier,
  cosmetiques: Icones.Flacon,
  quincaillerie: Icones.Cle,
  menuiserie: Icones.Marteau,
  savonnerie: Icones.Goutte,
};

/** A trade without a drawing yet gets the shop's. */
export function iconeDuModele(modeleId: string): Icone {
  // The id may be any string, so this can come back empty.
  const cle = DESSIN_METIER[modeleId];
  return cle ? ICONE_METIER[cle] : Icones.Boutique;
}
