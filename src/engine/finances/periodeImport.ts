/** Reads the year or the month of a figure in a table of real accounts. */
import { dateEcrite } from '../formulas/dateEcrite';

const PERIODE = /^\d{4}(?:-(?:0[1-9]|1[0-2]))?$/;

// What a spreadsheet makes of a typed 2025-03 when it saves: "01/03/2025", "mars-25", "févr.-25".
const PREMIER_DU_MOIS = /^(?:0?1\/\d{1,2}\/(?:\d{4}|\d{2})|\d{4}-\d{2}-01)$/;
const MOIS_EN_LETTRES = /^(\p{L}{3,})\.?[-\s](\d{4}|\d{2})$/u;

/** Where an English spreadsheet begins a month otherwise. */
const MOIS_ANGLAIS: Readonly<Record<string, string>> = {
  feb: 'fev',
  apr: 'avr',
  may: 'mai',
  jun: 'juin',
  jul: 'juil',
  aug: 'aout',
};

/** "2025" or "2025-03"; null for anything else, a single day included. */
export function periodeDe(cellule: string): string | null {
  if (PERIODE.test(cellule)) return cellule;
  const [, nom = '', annee] = MOIS_EN_LETTRES.exec(cellule) ?? [];
  const mois = MOIS_ANGLAIS[nom.slice(0, 3).toLowerCase()] ?? nom;
  const jour = PREMIER_DU_MOIS.test(cellule) ? cellule : `1 ${mois} ${annee}`;
  const date = dateEcrite(jour);
  return date?.annee ? `${date.annee}-${String(date.mois).padStart(2, '0')}` : null;
}
