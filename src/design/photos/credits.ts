/*
 * Builds one credit for each picture from a table of subjects, giving all of them the same licence
 * and no duty to credit. The list of compulsory credits is filtered from that result once, when
 * the module loads, so it stays empty while that holds.
 */
import type { ClePhoto } from './photos';

export type Licence = 'CC0' | 'CC BY 2.0' | 'CC BY-SA 2.0' | 'CC BY-SA 3.0' | 'CC BY-SA 4.0';

export interface CreditPhoto {
  readonly id: ClePhoto;
  /** What the picture shows. */
  readonly sujet: string;
  readonly licence: Licence;
  readonly creditObligatoire: boolean;
  /** Of a photo that someone else took. Our own drawings have none of these. */
  readonly auteur?: string;
  readonly fichier?: string;
  readonly page?: string;
}

/**
 * The `Record` type makes a picture without a subject a compile error. The order of the keys
 * becomes that of the credits, and the test expects it to match `PHOTOS`.
 */
const SUJETS: Readonly<Record<ClePhoto, string>> = {
  boulangerie: 'Boulanger qui sort le pain du four, à l’aube',
  poulets: 'Éleveuse qui nourrit ses poulets',
  boutique: 'Commerçante derrière son comptoir',
  'moto-taxi': 'Moto-taxi et sa passagère en ville',
  maraichage: 'Maraîchère qui arrose ses planches',
  coiffure: 'Coiffeuse et sa cliente',
  couture: 'Couturier à sa machine, tissus wax',
  pisciculture: 'Pisciculteur qui pêche dans son étang',
  malewa: 'Maman malewa qui sert un plat',
  'mobile-money': 'Agente de transfert d’argent et de copies',
  manioc: 'Chikwangues, racines et farine de manioc',
  cosmetiques: 'Vendeuse de produits de beauté',
  quincaillerie: 'Patronne d’un dépôt de ciment et de tôles',
  menuiserie: 'Menuisier qui rabote une planche',
  savonnerie: 'Savonnière qui coupe ses savons',
  bienvenue: 'Couturier, motard et boulangère du quartier',
};

export const CREDITS_PHOTOS: readonly CreditPhoto[] = (Object.keys(SUJETS) as ClePhoto[]).map(
  (id) => ({ id, sujet: SUJETS[id], licence: 'CC0', creditObligatoire: false }),
);

export const CREDITS_OBLIGATOIRES = CREDITS_PHOTOS.filter((credit) => credit.creditObligatoire);

/**
 * Speaks of CC0 for all the drawings, so it must change if one gets another licence above.
 */
export const TEXTE_CREDITS_PHOTOS =
  'Les images des métiers sont des dessins faits pour l’appli. Ils sont sous licence CC0 : chacun peut les reprendre.';
