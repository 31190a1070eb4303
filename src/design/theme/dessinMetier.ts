import type { IdMetier } from '../../engine/interview/modeles';

const parModele = {
  boulangerie: 'boulangerie',
  poulets_chair: 'poulets',
  boutique_alimentation: 'boutique',
  moto_taxi: 'moto-taxi',
  maraichage: 'maraichage',
  salon_coiffure: 'coiffure',
  atelier_couture: 'couture',
  pisciculture: 'pisciculture',
  restaurant_malewa: 'malewa',
  cyber_mobile_money: 'mobile-money',
  transformation_manioc: 'manioc',
  vente_cosmetiques: 'cosmetiques',
  quincaillerie: 'quincaillerie',
  menuiserie: 'menuiserie',
  savonnerie: 'savonnerie',
} as const satisfies Record<IdMetier, string>;

/** The name under which a trade's icon, photo and drawing are found. */
export type CleDessin = (typeof parModele)[keyof typeof parModele];

/** By template id. The server may send a template that has no drawing yet. */
export const DESSIN_METIER: Readonly<Record<string, CleDessin>> = parModele;
