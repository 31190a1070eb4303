/** Turns what the server has read on a photo into what the user checks. */
import { estFiche, type Fiche } from '../formulas/fiche';
import { compte, nombreLisible } from '../formulas/format';
import type { OperationEcrite } from './resumeOperations';

/** As the server sent it, unchecked: any field may be missing or of another kind. */
export interface ReponseLecture {
  readonly lecture?: {
    readonly lisible?: unknown;
    readonly motif?: unknown;
    readonly lignes?: unknown;
  } | null;
  readonly valeurs?: Readonly<Record<string, unknown>> | null;
  readonly preuves?: Readonly<Record<string, unknown>> | null;
}

/** One line of text on the page. */
export interface LigneLue {
  readonly n: number;
  readonly texte: string;
}

/**
 * The number stays unchecked here because texteDeLaPage keeps lines without one; only the search
 * for proofs needs it.
 */
type LigneEcrite = Pick<LigneLue, 'texte'> & { readonly n?: unknown };

export interface OperationLue {
  readonly operation: OperationEcrite;
  /** Where the page says it. */
  readonly lignes: readonly LigneLue[];
}

export interface ValeurDocument {
  readonly variable: string;
  readonly libelle: string;
  readonly texte: string;
}

/**
 * The order of these keys is the order of display. `articles` is missing because it is shown as a
 * count, not as a value.
 */
const LIBELLES_DOCUMENT = {
  fournisseur: 'Fournisseur',
  date: 'Date',
  montant_total: 'Montant total',
  devise: 'Monnaie',
} as const;

export function operationsDeReponse(reponse: ReponseLecture | null): readonly OperationLue[] {
  const preuves = liste(reponse?.preuves?.operations);
  const page = lignesDeLaPage(reponse).filter(estNumerotee);
  // `rang` is the position in the raw list, which is how proofs are matched. Filtering bad entries
  // beforehand would shift every later operation onto another's proof.
  return liste(reponse?.valeurs?.operations).flatMap((lue, rang) => {
    if (!estFiche(lue)) return [];
    const citees = lignesCitees(preuves[rang]);
    // Starting from the page and not from the citations drops numbers that no line has and yields
    // a line once even when several fields cite it. `filter` makes a new array, so sorting leaves
    // `page` untouched.
    const lignes = page.filter(({ n }) => citees.has(n)).sort((a, b) => a.n - b.n);
    return [{ operation: operationDe(lue), lignes }];
  });
}

/** The text of the page, line by line. */
export function texteDeLaPage(reponse: ReponseLecture | null): readonly string[] {
  return lignesDeLaPage(reponse).map(({ texte }) => texte);
}

function lignesDeLaPage(reponse: ReponseLecture | null): readonly LigneEcrite[] {
  return liste(reponse?.lecture?.lignes).filter(estEcrite);
}

/**
 * Nothing is converted: the string "500" or the code "FC" becomes null, leaving a gap and not a
 * guess.
 */
function operationDe({ date, libelle, montant, sens, devise }: Fiche): OperationEcrite {
  return {
    date: texteOuRien(date),
    libelle: texteOuRien(libelle),
    montant: typeof montant === 'number' && Number.isFinite(montant) ? montant : null,
    sens: sens === 'entree' || sens === 'sortie' ? sens : null,
    devise: devise === 'CDF' || devise === 'USD' ? devise : null,
  };
}

/** Each field of an operation cites its own lines. */
function lignesCitees(preuve: unknown): ReadonlySet<unknown> {
  const champs = estFiche(preuve) ? Object.values(preuve) : [];
  return new Set(champs.flatMap((champ) => (estFiche(champ) ? liste(champ.lignes) : [])));
}

export function valeursDocument(reponse: ReponseLecture | null): readonly ValeurDocument[] {
  const valeurs: ValeurDocument[] = [];
  for (const [variable, libelle] of Object.entries(LIBELLES_DOCUMENT)) {
    const valeur = reponse?.valeurs?.[variable];
    // Zero and false pass this test; only absent values and objects, arrays included, are skipped.
    if (valeur === undefined || valeur === null || typeof valeur === 'object') continue;
    const texte = typeof valeur === 'number' ? nombreLisible(valeur, 2) : String(valeur);
    valeurs.push({ variable, libelle, texte });
  }
  const { length: articles } = liste(reponse?.valeurs?.articles);
  if (articles > 0) {
    const texte = compte(articles, 'ligne');
    valeurs.push({ variable: 'articles', libelle: 'Articles', texte });
  }
  return valeurs;
}

function liste(valeur: unknown): readonly unknown[] {
  return Array.isArray(valeur) ? valeur : [];
}

function estEcrite(valeur: unknown): valeur is LigneEcrite {
  // The text is trimmed only for this test; the line kept retains its original spacing.
  return estFiche(valeur) && texteOuRien(valeur.texte) !== null;
}

function estNumerotee(ligne: LigneEcrite): ligne is LigneLue {
  return typeof ligne.n === 'number';
}

function texteOuRien(valeur: unknown): string | null {
  // `||` and not `??`, so that text made only of spaces, trimmed to an empty string, also becomes
  // null.
  return (typeof valeur === 'string' && valeur.trim()) || null;
}
