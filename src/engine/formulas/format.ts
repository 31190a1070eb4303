/** How every amount, number, date and duration is written, with ordinary spaces. */
import type { Langue, TexteLocalise } from '../../data/schema';

export const MOIS = [
  'janvier',
  'février',
  'mars',
  'avril',
  'mai',
  'juin',
  'juillet',
  'août',
  'septembre',
  'octobre',
  'novembre',
  'décembre',
] as const;

/** Francs are rounded to this step unless the template sets another one. */
export const ARRONDI_CDF = 50;

/** The text in a language, or in French where it is not translated yet. */
export function texte(localise: TexteLocalise | null | undefined, langue: Langue): string {
  return localise?.[langue] || localise?.fr || '';
}

/**
 * "1 234,50". The platform's French formatter is no help: it rounds 1.005 up and writes narrow
 * no-break spaces.
 */
export function nombreLisible(n: number, decimales = 0): string {
  const ecrit = Math.abs(n).toFixed(decimales);
  const [entier = '', fraction = ''] = ecrit.split('.');
  const signe = n < 0 && Number(ecrit) !== 0 ? '-' : '';
  const groupes = entier.replace(/\B(?=(?:\d{3})+$)/g, ' ');
  return signe + groupes + (/[1-9]/.test(fraction) ? `,${fraction}` : '');
}

export function usd(montant: number | null): string {
  if (montant === null) return 'à raconter';
  const decimales = Math.abs(montant) < 10 && !Number.isInteger(montant) ? 2 : 0;
  return `${nombreLisible(montant, decimales)} $`;
}

/** `taux` is in francs per dollar. */
export function versCdf(dollars: number, taux: number, multiple = ARRONDI_CDF): number {
  return Math.round((dollars * taux) / multiple) * multiple;
}

export function cdf(dollars: number, taux: number, multiple = ARRONDI_CDF): string {
  return `${nombreLisible(versCdf(dollars, taux, multiple))} FC`;
}

export function usdCdf(dollars: number, taux: number, multiple = ARRONDI_CDF): string {
  return `${usd(dollars)} (≈ ${cdf(dollars, taux, multiple)})`;
}

export function pourcent(ratio: number): string {
  return `${nombreLisible(ratio * 100)} %`;
}

/** "2026-03-05…" becomes "5 mars 2026"; any other text stays as it is. */
export function dateLisible(date: string): string {
  const [, annee, mois, jour] = /^(\d{4})-(\d{2})-(\d{2})/.exec(date) ?? [];
  const nom = MOIS[Number(mois) - 1];
  return nom ? `${Number(jour)}${jour === '01' ? 'er' : ''} ${nom} ${annee}` : date;
}

/** "1,5 an", "2 ans": a French plural begins at two. Takes the number as it is written, once rounded. */
export function compte(nombre: string | number, nom: string): string {
  return `${nombre} ${nom}${/^-?[01](?:,|$)/.test(String(nombre)) ? '' : 's'}`;
}

export function ans(nombre: string): string {
  return compte(nombre, 'an');
}

/** "le montant, le taux et la durée" */
export function enumerer(noms: readonly string[]): string {
  const avant = noms.slice(0, -1).join(', ');
  return `${avant && `${avant} et `}${noms.at(-1) ?? ''}`;
}

export function mois(duree: number): string {
  const m = Math.round(duree);
  if (m < 12 || m % 12 !== 0) return `${m} mois`;
  return `${m} mois (${ans(String(m / 12))})`;
}
