/** Where screens take a drawing: by its name, or by its trade. */
import { DESSIN_METIER, type CleDessin } from '../../design/theme/dessinMetier';
import type { Dessin } from './creerDessin';
import * as metiers from './metiers';

export * from './metiers';
export * from './scenes';

export const DESSINS_METIER: Readonly<Record<CleDessin, Dessin>> = {
  boulangerie: metiers.MetierBoulangerie,
  boutique: metiers.MetierBoutique,
  coiffure: metiers.MetierCoiffure,
  cosmetiques: metiers.MetierCosmetiques,
  couture: metiers.MetierCouture,
  malewa: metiers.MetierMalewa,
  manioc: metiers.MetierManioc,
  maraichage: metiers.MetierMaraichage,
  menuiserie: metiers.MetierMenuiserie,
  'mobile-money': metiers.MetierMobileMoney,
  'moto-taxi': metiers.MetierMotoTaxi,
  pisciculture: metiers.MetierPisciculture,
  poulets: metiers.MetierPoulets,
  quincaillerie: metiers.MetierQuincaillerie,
  savonnerie: metiers.MetierSavonnerie,
};

/** Undefined for a trade that has none: it then shows no drawing. */
export function illustrationDuModele(modeleId: string): Dessin | undefined {
  const cle = Object.hasOwn(DESSIN_METIER, modeleId) ? DESSIN_METIER[modeleId] : undefined;
  return cle && DESSINS_METIER[cle];
}
