import { PROVINCES } from '../../data/socle/provinces';

/** "à Goma", or "dans la province du Kwilu" of a project whose town is not known. */
export function situer(lieu: string): string {
  const province = PROVINCES.find(({ nom, chefLieu }) => nom === lieu && nom !== chefLieu);
  return province ? `dans la province ${province.de ?? 'du '}${lieu}` : `à ${lieu}`;
}
