/** Reads the real accounts that an entrepreneur brings: a table with one amount a row. */
import { lireCsv } from './csv';
import { periodeDe } from './periodeImport';
import { estMontantAmbigu, lireMontant } from '../formulas/montantEcrit';
import {
  LIBELLE_RUBRIQUE,
  type LigneChiffres,
  PEUVENT_ETRE_NEGATIVES,
  type RubriqueImport,
  RUBRIQUES_IMPORT,
} from './rubriquesImport';
import { sansAccents } from '../formulas/sansAccents';

export type CodeErreurImport =
  | 'vide'
  | 'entete_manquante'
  | 'guillemet_ouvert'
  | 'rubrique_inconnue'
  | 'periode_invalide'
  | 'montant_invalide'
  | 'devise_invalide'
  | 'taux_manquant'
  | 'periodes_melangees'
  | 'doublon';

export interface ErreurImport {
  /** The row in the file, from 1. */
  readonly ligne: number;
  /**
   * Left out when the refusal is about the whole row or file: an empty file, an open quote, a
   * duplicate.
   */
  readonly colonne?: ColonneImport;
  readonly code: CodeErreurImport;
  readonly message: string;
}

/**
 * Accepted lines and errors can stand side by side, so a non-empty `lignes` does not mean that the
 * whole file was read: look at `erreurs` too.
 */
export interface LectureChiffres {
  readonly lignes: readonly LigneChiffres[];
  readonly erreurs: readonly ErreurImport[];
  readonly periodes: readonly string[];
}

/**
 * `taux_usd_cdf` is not required here, because only rows in CDF need a rate; `lireRangee` asks for
 * it row by row.
 */
const COLONNES_REQUISES = ['rubrique', 'periode', 'montant', 'devise'] as const;

export type ColonneImport = (typeof COLONNES_REQUISES)[number] | 'taux_usd_cdf';

/**
 * Each heading can be found by its code and by its label, the label being normalised as a typed
 * cell will be.
 */
const RUBRIQUES: ReadonlyMap<string, RubriqueImport> = new Map(
  RUBRIQUES_IMPORT.flatMap((rubrique) => [
    [rubrique, rubrique],
    [nomDe(LIBELLE_RUBRIQUE[rubrique]), rubrique],
  ]),
);

export function lireCsvChiffres(texte: string): LectureChiffres {
  const { rangees, rangeeOuverte } = lireCsv(texte);
  // The open row is counted from 1: with 5, the slice keeps rows 1 to 4 and drops the rest.
  if (rangeeOuverte === null) return lireTableauChiffres(rangees);
  // What the open quotes have swallowed is no figure, and a table cut short by them is not empty.
  const lecture = lireTableauChiffres(rangees.slice(0, rangeeOuverte - 1));
  const guillemet: ErreurImport = {
    ligne: rangeeOuverte,
    code: 'guillemet_ouvert',
    message: "Un guillemet s'ouvre et ne se ferme pas : cette ligne et la suite ne sont pas lues.",
  };
  // When the quote opens in the header row, nothing is left to read and the table reports 'vide'.
  // That would hide the real cause, so only the quote error stays.
  const erreurs = lecture.erreurs.filter(({ code }) => code !== 'vide');
  return { ...lecture, erreurs: [...erreurs, guillemet] };
}

export function lireTableauChiffres(rangees: readonly (readonly string[])[]): LectureChiffres {
  const rangEntete = rangees.findIndex(estRemplie);
  if (rangEntete < 0) return illisible({ ligne: 1, code: 'vide', message: 'Le fichier est vide.' });

  // If two header cells normalise to the same name, the later column wins.
  const colonnes = new Map(rangees[rangEntete]?.map((cellule, i) => [nomDe(cellule), i]));
  // One number serves twice: a header at index 2 is row 3 for the reader, and 3 is also the index
  // of the first row below it.
  const entete = rangEntete + 1;
  const manquantes = COLONNES_REQUISES.filter((nom) => !colonnes.has(nom));
  if (manquantes.length > 0) {
    return illisible(
      ...manquantes.map((colonne) => ({
        ligne: entete,
        colonne,
        code: 'entete_manquante' as const,
        message: `La colonne « ${colonne} » manque.`,
      })),
    );
  }

  const lignes: LigneChiffres[] = [];
  const erreurs: ErreurImport[] = [];
  // Shared by the rows of one table and filled as they are read, so the order of the rows decides
  // which one is refused.
  const deja: DejaLu = { genres: new Map(), lignes: new Set() };
  for (let rang = entete; rang < rangees.length; rang++) {
    const cellules = rangees[rang] ?? [];
    if (!estRemplie(cellules)) continue;
    // A missing column or a row shorter than the header reads as an empty cell, which the checks
    // then refuse where a value is needed.
    const cellule = (nom: ColonneImport) => cellules[colonnes.get(nom) ?? -1]?.trim() ?? '';
    const { ligne, refus } = lireRangee(cellule, rang + 1, deja);
    if (ligne) lignes.push(ligne);
    erreurs.push(...refus);
  }
  // With refused rows, the errors already explain why nothing was read; this message is for a
  // header with no filled row below.
  if (lignes.length === 0 && erreurs.length === 0) {
    const message = 'Le fichier ne contient aucun chiffre.';
    return illisible({ ligne: entete, code: 'vide', message });
  }
  // Text order is also time order here, and "2025" comes before "2025-01".
  return { lignes, erreurs, periodes: [...new Set(lignes.map(({ periode }) => periode))].sort() };
}

/** What the rows above leave for the next ones to agree with. */
interface DejaLu {
  /** By heading and year: whether its figures come by year or by month. */
  readonly genres: Map<string, 'annuel' | 'mensuel'>;
  /** Headings and periods of the accepted lines. */
  readonly lignes: Set<string>;
}

/** A row tells all that is wrong with it at once. */
function lireRangee(
  cellule: (nom: ColonneImport) => string,
  ligneSource: number,
  deja: DejaLu,
): { readonly ligne?: LigneChiffres; readonly refus: readonly ErreurImport[] } {
  const refus: ErreurImport[] = [];
  const refuser = (colonne: ColonneImport, code: CodeErreurImport, message: string) => {
    refus.push({ ligne: ligneSource, colonne, code, message });
  };

  const rubrique = rubriqueDe(cellule('rubrique'));
  if (!rubrique) {
    const message = `La rubrique « ${cellule('rubrique')} » n'est pas connue.`;
    refuser('rubrique', 'rubrique_inconnue', message);
  }

  const periode = periodeDe(cellule('periode'));
  if (!periode) {
    const message = `La période « ${cellule('periode')} » doit s'écrire AAAA ou AAAA-MM.`;
    refuser('periode', 'periode_invalide', message);
  }

  const montant = lireMontant(cellule('montant'));
  // The sign is checked only for a known heading, since an unknown one has no rule to follow. Zero
  // passes for every heading.
  if (montant === null) {
    refuser('montant', 'montant_invalide', messageMontant(cellule('montant')));
  } else if (montant < 0 && rubrique && !PEUVENT_ETRE_NEGATIVES.has(rubrique)) {
    const message = `La rubrique « ${rubrique} » ne peut pas être négative.`;
    refuser('montant', 'montant_invalide', message);
  }

  const devise = deviseDe(cellule('devise'));
  if (!devise) {
    const message = `La devise « ${cellule('devise')} » doit être USD ou CDF.`;
    refuser('devise', 'devise_invalide', message);
  }
  // USD amounts are divided by 1. A CDF row with an absent or unreadable rate gets 0 and is
  // refused below, which also keeps the division from running on zero. An unknown currency takes
  // 1, so it is not blamed for a rate as well.
  const taux = devise === 'CDF' ? (lireMontant(cellule('taux_usd_cdf')) ?? 0) : 1;
  if (taux <= 0) {
    const message = 'Un montant en francs demande le taux de la période.';
    refuser('taux_usd_cdf', 'taux_manquant', message);
  }

  // A refused row still settles the kind of period for those below.
  if (rubrique && periode) {
    const annee = periode.slice(0, 4);
    // "2025" equals its own first four characters and is yearly; "2025-03" does not and is
    // monthly.
    const genre = periode === annee ? 'annuel' : 'mensuel';
    const cle = rubrique + annee;
    // The first row for a heading and year sets the kind. A conflicting row is refused without
    // replacing it, so later rows are still held to the first.
    if ((deja.genres.get(cle) ?? genre) !== genre) {
      const message = `La rubrique « ${rubrique} » est donnée en ligne annuelle et en lignes mensuelles pour ${annee} : garde l'une ou l'autre.`;
      refuser('periode', 'periodes_melangees', message);
    } else deja.genres.set(cle, genre);
  }

  // The null checks narrow the types; the count of refusals catches values that were read but not
  // allowed, such as a negative sale, a missing rate or mixed periods.
  if (!rubrique || !periode || montant === null || !devise || refus.length > 0) return { refus };
  const cle = rubrique + periode;
  // Only accepted lines are recorded, so a refused row does not make a corrected one further down
  // a duplicate. Of two valid rows, the first is kept.
  if (deja.lignes.has(cle)) {
    const message = `La rubrique « ${rubrique} » est déjà donnée pour ${periode}.`;
    return { refus: [{ ligne: ligneSource, code: 'doublon', message }] };
  }
  deja.lignes.add(cle);
  return { ligne: { rubrique, periode, montantUsd: montant / taux, devise, ligneSource }, refus };
}

/** The same lines give the same text, whatever their order in the file. */
export function contenuNormalise(
  lignes: readonly Pick<LigneChiffres, 'rubrique' | 'periode' | 'montantUsd'>[],
): string {
  // Sorts a copy, because `sort` works in place and the caller's list is read-only. Four decimals
  // hide tiny division differences: 100.00001 and 100 both give "100.0000".
  return [...lignes]
    .sort((a, b) => comparer(a.rubrique, b.rubrique) || comparer(a.periode, b.periode))
    .map(({ rubrique, periode, montantUsd }) => `${rubrique};${periode};${montantUsd.toFixed(4)}`)
    .join('\n');
}

/** Not `localeCompare`, whose order depends on the phone. */
function comparer(a: string, b: string): number {
  return a < b ? -1 : a > b ? 1 : 0;
}

function illisible(...erreurs: readonly ErreurImport[]): LectureChiffres {
  return { lignes: [], erreurs, periodes: [] };
}

function estRemplie(cellules: readonly string[]): boolean {
  return cellules.some((cellule) => cellule.trim() !== '');
}

/** "Taux USD-CDF" is the column "taux_usd_cdf". */
function nomDe(cellule: string): string {
  // Trimming comes before the replacement, or spaces at the edges would become underscores and the
  // name would not match.
  return sansAccents(cellule)
    .trim()
    .toLowerCase()
    .replace(/[\s-]+/g, '_');
}

function rubriqueDe(cellule: string): RubriqueImport | null {
  return RUBRIQUES.get(cellule) ?? RUBRIQUES.get(nomDe(cellule)) ?? null;
}

function deviseDe(cellule: string): LigneChiffres['devise'] | null {
  const devise = cellule.toUpperCase();
  return devise === 'USD' || devise === 'CDF' ? devise : null;
}

function messageMontant(cellule: string): string {
  return estMontantAmbigu(cellule)
    ? `Le montant « ${cellule} » est ambigu (milliers ou décimales ?). Écris-le sans séparateur de milliers, par exemple 12500 ou 12,5.`
    : `Le montant « ${cellule} » n'est pas un nombre.`;
}
