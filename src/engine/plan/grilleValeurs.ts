/** What the enterprise would be worth with other hypotheses, as the plan shows it on the screen and in print. */
import { autour } from '../finances/dcf';
import type { BaseValorisation, Valorisation } from '../finances/valorisation';
import { nombreLisible } from '../formulas/format';

/** Its first row and first column are headings. */
export type GrilleValeurs = readonly (readonly string[])[];

/** 0.15 - 0.01 is a hair off 0.14. */
const PRECISION = 1e-9;

/** Null when no value follows from the enterprise's future cash. */
export function grilleValeurs(
  valorisation: Valorisation,
  ecrire: (montant: number) => string,
): GrilleValeurs | null {
  const { dcf, sensibiliteDcf } = valorisation;
  if (!dcf || !sensibiliteDcf) return null;
  const { ecartTaux, ecartCroissance, cas } = sensibiliteDcf;
  const base = baseLue(valorisation);
  const valeur = (taux: number, croissance: number): string => {
    const trouve = cas.find(
      (un) =>
        Math.abs(un.taux - taux) <= PRECISION &&
        Math.abs(un.croissanceTerminale - croissance) <= PRECISION,
    );
    const montant = trouve ? surLaBase(base, trouve) : null;
    return montant === null ? 'sans objet' : ecrire(montant);
  };
  const croissances = autour(dcf.croissanceTerminale, ecartCroissance);
  return [
    ['Taux ↓ / croissance →', ...croissances.map(ecrireTaux)],
    ...autour(dcf.taux, ecartTaux).map((taux) => [
      ecrireTaux(taux),
      ...croissances.map((croissance) => valeur(taux, croissance)),
    ]),
  ];
}

/** What a valuation speaks of: the owners' shares as soon as the debts are known. */
export function baseLue({ fourchette, dcf }: Valorisation): BaseValorisation {
  if (fourchette) return fourchette.base;
  return dcf && dcf.detteNette !== null ? 'fonds_propres' : 'valeur_entreprise';
}

/** Each method gives both values. */
export function surLaBase<T>(
  base: BaseValorisation,
  valeurs: { readonly valeurFondsPropres: T; readonly valeurEntreprise: T },
): T {
  return base === 'fonds_propres' ? valeurs.valeurFondsPropres : valeurs.valeurEntreprise;
}

function ecrireTaux(taux: number): string {
  return `${nombreLisible(taux * 100, 1)} %`;
}
