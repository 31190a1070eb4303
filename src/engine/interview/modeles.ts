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
import { normaliserModele } from './normaliser';

/** As written, for what must judge the data itself. */
export const MODELES_BRUTS: readonly Modele[] = [
  atelierCouture,
  boulangerie,
  boutiqueAlimentation,
  cyberMobileMoney,
  maraichage,
  menuiserie,
  motoTaxi,
  pisciculture,
  pouletsChair,
  quincaillerie,
  restaurantMalewa,
  salonCoiffure,
  savonnerie,
  transformationManioc,
  venteCosmetiques,
];

/** Shared by the whole app and never changed. */
export const MODELES: readonly Modele[] = MODELES_BRUTS.map(normaliserModele);
