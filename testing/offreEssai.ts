/** Offers of a few lines, for the tests and the measures. */
import { fr } from '../src/data/schema';
import type { Offre, RegleEligibilite } from '../src/data/schema-offre';

/** Published, for any amount and anyone, unless the test says otherwise. */
export function offreEssai(id: string, reste: Partial<Offre> = {}): Offre {
  return {
    id,
    nom: fr(id),
    partenaire: { nom: 'COOPEC Umoja', type: 'coopec' },
    nature: 'pret',
    statut_publication: 'publiee',
    ...reste,
  };
}

export function regleEssai(eligible_si: string, message = ''): RegleEligibilite {
  return { id: eligible_si, eligible_si, message_si_non: fr(message) };
}
