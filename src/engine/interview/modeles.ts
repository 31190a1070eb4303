/** The trades that the app carries. Their order breaks the ties of the trade search. */
import { atelierCouture } from '../../data/atelier_couture';
import { boulangerie } from '../../data/boulangerie';
import { boutiqueAlimentation } from '../../data/boutique_alimentation';
import { cyberMobileMoney } from '../../data/cyber_mobile_money';
import { maraichage } from '../../data/maraichage';
import { menuiserie } from '../../data/menuiserie';
import { motoTaxi } from '../../data/moto_taxi';
import { pisciculture } from '../../data/pisciculture';
import { pouletsChair } from '../../data/poulets_chair';
import { quincaillerie } from '../../data/quincaillerie';
import { restaurantMalewa } from '../../data/restaurant_malewa';
import { salonCoiffure } from '../../data/salon_coiffure';
import { savonnerie } from '../../data/savonnerie';
import type { Modele } from '../../data/schema';
import { transformationManioc } from '../../data/transformation_manioc';
import { venteCosmetiques } from '../../data/vente_cosmetiques';

const PAR_ID = {
  atelier_couture: atelierCouture,
  boulangerie,
  boutique_alimentation: boutiqueAlimentation,
  cyber_mobile_money: cyberMobileMoney,
  maraichage,
  menuiserie,
  moto_taxi: motoTaxi,
  pisciculture,
  poulets_chair: pouletsChair,
  quincaillerie,
  restaurant_malewa: restaurantMalewa,
  salon_coiffure: salonCoiffure,
  savonnerie,
  transformation_manioc: transformationManioc,
  vente_cosmetiques: venteCosmetiques,
} satisfies Readonly<Record<string, Modele>>;

/** A record by these ids holds every trade, or the build names the one that it lacks. */
export type IdMetier = keyof typeof PAR_ID;

/** Shared by the whole app and never changed. */
export const MODELES: readonly Modele[] = Object.values(PAR_ID);
