/** A date in three boxes: its day, its month and its year. */

const ANNEES = { min: 1950, max: 2100 };

export const LONGUEURS = { jour: 2, mois: 2, annee: 4 } as const;

export type CaseDate = keyof typeof LONGUEURS;
export type CasesDate = Readonly<Record<CaseDate, string>>;

/** "2000-02-29", or null when the boxes make no date that the calendar knows, or one that comes too late. */
export function dateSaisie(
  jour: string,
  mois: string,
  annee: string,
  auPlusTard?: string,
): string | null {
  if (!/^\d{1,2}$/.test(jour) || !/^\d{1,2}$/.test(mois) || !/^\d{4}$/.test(annee)) return null;
  const [j, m, a] = [Number(jour), Number(mois), Number(annee)];
  if (a < ANNEES.min || a > ANNEES.max || m < 1 || m > 12) return null;
  const dernierJour = new Date(Date.UTC(a, m, 0)).getUTCDate();
  if (j < 1 || j > dernierJour) return null;
  const date = `${annee}-${mois.padStart(2, '0')}-${jour.padStart(2, '0')}`;
  return auPlusTard && date > auPlusTard ? null : date;
}

/** Why the boxes make no date yet. One that is empty speaks for itself. */
export function avisDate(
  { jour, mois, annee }: CasesDate,
  auPlusTard?: string,
): string | undefined {
  if (annee === '' || dateSaisie(jour, mois, annee, auPlusTard) !== null) return undefined;
  if (dateSaisie(jour, mois, annee) !== null) return 'Cette date n’est pas encore arrivée.';
  const { min, max } = ANNEES;
  if (Number(annee) < min || Number(annee) > max) return avisAnnee(min, max);
  if (jour === '' || mois === '') return undefined;
  return 'On ne trouve pas cette date. Regarde le jour, le mois et l’année.';
}

/** "27" and "91" are no years. */
export function avisAnnee(min: number, max: number): string {
  return `Écris l’année en entier, de ${min} à ${max}.`;
}

/** Whatever is stored: a mark or a text leaves the boxes empty. */
export function casesDe(stockee: unknown): CasesDate {
  const [annee = '', mois = '', jour = ''] = typeof stockee === 'string' ? stockee.split('-') : [];
  return {
    jour: chiffres(jour, LONGUEURS.jour),
    mois: chiffres(mois, LONGUEURS.mois),
    annee: chiffres(annee, LONGUEURS.annee),
  };
}

export function chiffres(texte: string, longueur: number): string {
  return texte.replace(/\D/g, '').slice(0, longueur);
}

/** No other digit can follow: after 4 there is no day, after 2 no month. */
export function casePleine(champ: CaseDate, texte: string): boolean {
  if (texte.length === LONGUEURS[champ]) return true;
  if (champ === 'annee' || texte.length !== 1) return false;
  return Number(texte) > (champ === 'jour' ? 3 : 1);
}
