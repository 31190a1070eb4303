/** Amounts, table cells and tables, as every block of a plan writes them. */
import { usd, usdCdf } from '../engine/formulas/format';
import { MOT_MARQUE, type Marque } from '../engine/plan/motsPlan';
import { pastille } from './marques';
import { echapper, echapperHtml, enUnMorceau } from './typographie';

/** What a cell shows: a text, or a text `t` with status classes and a mark `m`. */
export type ValeurCellule =
  string | { readonly t: string; readonly classe?: string; readonly m?: Marque | null };

export interface OptionsTableau {
  /** May run over pages, between rows. */
  readonly long?: boolean;
  readonly classe?: string;
}

type Montant = number | null | undefined;

/** In dollars, or with francs too. */
export type EcrireMontant = (montant: Montant) => string;

/** A dollar amount with its francs, as `usdCdf` writes them, once typeset. */
const AVEC_FRANCS =
  /^(-?[\d \u00A0,.]+\u00A0\$) \((≈\u00A0[\d \u00A0,.]+\u00A0FC)\)( \([^()]*\))?$/;

/** Percentages and plain numbers are never red, nor is "- 0 $": nothing to subtract. */
const MONTANT_NEGATIF = /^[-−]\s?(?=[\d\s,]*[1-9])\d[^%]*?(?:\$|FC)/;

export function ecrireMontant(montant: Montant): string {
  return estFini(montant) ? usd(montant) : MOT_MARQUE.araconter;
}

/** With its francs when there is a rate, to the multiple that the trade's own texts round to. */
export function ecrireMontantFc(montant: Montant, tauxUsdCdf?: number, arrondi?: number): string {
  return estFini(montant) && tauxUsdCdf
    ? usdCdf(montant, tauxUsdCdf, arrondi)
    : ecrireMontant(montant);
}

/** A loss, whose francs have their own sign. */
const PERTE_AVEC_FRANCS = /^-[\d ,]+ \$ \(≈ -[\d ]+ FC\)$/;

/** Puts the francs on a line of their own, under the dollars. Those of a loss stay beside them. */
export function contenuCellule(texte: string): string {
  if (PERTE_AVEC_FRANCS.test(texte)) return enUnMorceau(texte);
  return echapper(texte).replace(
    AVEC_FRANCS,
    (_, dollars: string, francs: string, remarque = '') =>
      `${dollars}${remarque}<span class="fc">${francs}</span>`,
  );
}

export function cellule(valeur: ValeurCellule, element: 'td' | 'th' = 'td'): string {
  const { t, classe, m } = typeof valeur === 'string' ? { t: valeur } : valeur;
  const negatif = element === 'td' && MONTANT_NEGATIF.test(t.trim()) ? 'negatif' : '';
  const classes = [classe, negatif].filter(Boolean).join(' ');
  const attribut = classes ? ` class="${echapperHtml(classes)}"` : '';
  return `<${element}${attribut}>${contenuMarque({ t, m })}</${element}>`;
}

export function contenuMarque(valeur: ValeurCellule): string {
  const { t, m } = typeof valeur === 'string' ? { t: valeur, m: null } : valeur;
  return [contenuCellule(t), m ? pastille(m) : ''].filter(Boolean).join(' ');
}

export function tableauHtml(
  tete: readonly ValeurCellule[],
  lignes: readonly (readonly ValeurCellule[])[],
  { long = false, classe = '' }: OptionsTableau = {},
): string {
  const classes = [long ? 'long' : 'court', classe].filter(Boolean).join(' ');
  const tetes = tete.map((valeur) => cellule(valeur, 'th')).join('');
  const corps = lignes.map((ligne) => {
    const total = estTotal(ligne[0]) ? ' class="total"' : '';
    return `<tr${total}>${ligne.map((valeur) => cellule(valeur)).join('')}</tr>`;
  });
  return `<table class="${classes}"><thead><tr>${tetes}</tr></thead><tbody>${corps.join('')}</tbody></table>`;
}

function estTotal(premiere: ValeurCellule | undefined): boolean {
  return typeof premiere === 'object' && (premiere.classe ?? '').split(' ').includes('gras');
}

function estFini(montant: Montant): montant is number {
  return typeof montant === 'number' && Number.isFinite(montant);
}
