/** How the funding tab arranges the ranked offers. */
import type { OffreOrientee } from '../../../engine/offers/orientation';

export interface GroupeOffres {
  readonly titre: string;
  /** The offer put forward; it is not among the cards. */
  readonly heros: OffreOrientee | null;
  readonly cartes: readonly OffreOrientee[];
}

export interface OffresRangees {
  readonly groupes: readonly GroupeOffres[];
  readonly pasPourToi: readonly OffreOrientee[];
}

/**
 * Each group keeps the order of `orientees`, so the ranking must be done before.
 */
export function rangerOffres(
  orientees: readonly OffreOrientee[],
  besoinRaconte: boolean,
  visees: readonly string[],
): OffresRangees {
  const de = (voulu: OffreOrientee['statut']) => orientees.filter(({ statut }) => statut === voulu);
  const possibles = de('possible');
  const aCompleter = de('a_completer');
  // The rank decides between several targets, not the order of `visees`. A refused offer is not
  // searched.
  const visee = [...possibles, ...aCompleter].find(({ offre }) => visees.includes(offre.id));
  // Without a target, the first possible offer takes the place; one still to complete gets it only
  // when targeted.
  const heros = (besoinRaconte && (visee ?? possibles[0])) || null;

  const groupe = (titre: string, siennes: readonly OffreOrientee[]): GroupeOffres => ({
    titre,
    heros: heros && siennes.includes(heros) ? heros : null,
    cartes: siennes.filter((orientee) => orientee !== heros),
  });
  // A group with nothing to show goes, title included; one whose only offer is put forward stays.
  return {
    groupes: [groupe('Pour toi', possibles), groupe('Peut-être pour toi', aCompleter)].filter(
      (un) => un.heros !== null || un.cartes.length > 0,
    ),
    pasPourToi: de('pas_pour_toi'),
  };
}
