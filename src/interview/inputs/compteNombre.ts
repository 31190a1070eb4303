/** What a figure counts, dollars, francs or things, and what is kept of it. */
import type { QuestionEntretien } from '../../data/schema';
import { cdf, nombreLisible, usd, versCdf } from '../../engine/formulas/format';
import type { DeviseAffichage } from '../../engine/interview/entretien';
import { ecrireChiffre, lireChiffre, unPas } from './chiffre';
import { motVertDe } from '../answers/motVertDe';
import { accorder, quantite } from '../answers/quantite';
import type { Change } from '../answers/saisies';
import { avisAnnee } from './dateSaisie';

export interface Compte extends Change {
  /** Null for what is no money. */
  readonly devise: DeviseAffichage | null;
  readonly unite: string | null;
  /** In dollars for money. */
  readonly min: number;
  readonly max: number;
}

/** The unit of a year. */
const ANNEE = 'année';

export function compteDe(
  {
    type,
    unite = null,
    min,
    max = Infinity,
  }: Pick<QuestionEntretien, 'type' | 'unite' | 'min' | 'max'>,
  devise: DeviseAffichage,
  { taux, arrondiCdf }: Change,
): Compte {
  const argent = type === 'montant';
  return {
    devise: argent ? devise : null,
    unite: argent ? null : unite,
    taux,
    arrondiCdf,
    // An amount without a floor may be a loss.
    min: min ?? (argent ? -Infinity : 0),
    max,
  };
}

/** The currency that a question asks for; null when it is hers to choose. */
export function deviseImposee({ devise_saisie }: QuestionEntretien): DeviseAffichage | null {
  return devise_saisie === 'USD' || devise_saisie === 'CDF' ? devise_saisie : null;
}

/** That of the amount which a question names: "il reste environ 3 421 $" asks for dollars. */
export function deviseNommee(intitule: string): DeviseAffichage | null {
  // What follows the question only explains it.
  const montant = motVertDe(intitule.replace(/\?[^?]*$/, ''));
  if (montant === null) return null;
  return /(FC|CDF)$/.test(montant) ? 'CDF' : 'USD';
}

/** What stands after the figure in its field; nothing after a year. */
export function signe(
  { devise, unite }: Pick<Compte, 'devise' | 'unite'>,
  valeur: number | null,
): string {
  if (devise) return devise === 'CDF' ? 'FC' : '$';
  return unite && unite !== ANNEE ? accorder(unite, valeur ?? 0) : '';
}

/** A value as the field shows it. */
export function enTexte({ devise, taux, arrondiCdf }: Compte, valeur: number): string {
  return ecrireChiffre(devise === 'CDF' ? versCdf(valeur, taux, arrondiCdf) : valeur);
}

/** What is proposed is worth what she reads and says yes to: "400 FC" for a loaf at 0.15 dollars, not 420. */
export function commeElleLit({ devise, taux, arrondiCdf }: Compte, valeur: number): number {
  return devise === 'CDF' ? versCdf(valeur, taux, arrondiCdf) / taux : valeur;
}

/**
 * What the field is worth, in dollars for money; null while it holds no figure. Francs are rounded where
 * they are shown: the value that they were written from is still that value, not a little less.
 */
export function valeurTapee(compte: Compte, tape: string, connue: number | null): number | null {
  if (connue !== null && tape === enTexte(compte, connue)) return connue;
  const nombre = lireChiffre(tape);
  if (nombre === null || (nombre < 0 && compte.min >= 0)) return null;
  return compte.devise === 'CDF' ? nombre / compte.taux : nombre;
}

/** The field after a change of currency: dollars to the cent. */
export function apresChange(compte: Compte, valeur: number): string {
  return enTexte(compte, compte.devise === 'USD' ? Math.round(valeur * 100) / 100 : valeur);
}

/** The field after one of its buttons. */
export function apresPas({ min }: Compte, tape: string, sens: 1 | -1): string {
  const plancher = min < 0 ? -Infinity : 0;
  const depart = Math.max(plancher, lireChiffre(tape) ?? 0);
  return ecrireChiffre(Math.max(plancher, unPas(depart, sens)));
}

/** What is kept of a figure. Null for a year out of bounds: the nearest one would be false. */
export function valeurGardee({ unite, min, max }: Compte, valeur: number): number | null {
  const bornee = Math.min(max, Math.max(min, valeur));
  return unite === ANNEE && bornee !== valeur ? null : bornee;
}

/** Told while a figure is out of bounds: what will be kept in its place, or what is wrong. */
export function avisBorne(compte: Compte, valeur: number): string | null {
  const { min, max } = compte;
  const gardee = valeurGardee(compte, valeur);
  if (gardee === null) return avisAnnee(min, max);
  const ecrite = auPlusJuste(compte, gardee);
  if (ecrite === auPlusJuste(compte, valeur)) return null;
  return `Le ${valeur < min ? 'minimum' : 'maximum'} est ${ecrite} : c’est ce qu’on gardera.`;
}

function auPlusJuste({ devise, unite, taux }: Compte, valeur: number): string {
  if (devise === 'CDF') return `${nombreLisible(valeur * taux)} FC`;
  return devise === 'USD' ? `${nombreLisible(valeur, 2)} $` : quantite(valeur, unite);
}

/** As the rest of the app writes it. */
export function enClair(compte: Compte, valeur: number): string {
  const { devise, unite, taux, arrondiCdf } = compte;
  if (devise === 'CDF') return cdf(valeur, taux, arrondiCdf);
  return devise === 'USD' ? usd(valeur) : quantite(valeur, unite);
}

/** An amount in the other currency; null for what is no money. */
export function equivalent(compte: Compte, valeur: number): string | null {
  if (compte.devise === null) return null;
  return `≈ ${enClair({ ...compte, devise: compte.devise === 'CDF' ? 'USD' : 'CDF' }, valeur)}`;
}

/** What stands beside an amount in dollars. */
export function enFrancs(valeur: unknown, change: Change): string {
  if (typeof valeur !== 'number') return '';
  return equivalent(compteDe({ type: 'montant' }, 'USD', change), valeur) ?? '';
}
