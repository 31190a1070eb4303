/** The items of a list answer: what they hold, how they read, and how French counts them. */
import type { Langue, Valeur } from '../../data/schema';
import type { QuestionSocle, SousQuestion } from '../../data/schema-socle';
import { estFiche } from '../../engine/formulas/fiche';
import { texte, usd } from '../../engine/formulas/format';
import { estIncomplete } from '../../engine/interview/questionsProgramme';
import { idDeRef } from '../../engine/papers/reglesPieces';
import { ecrireChiffre, lireChiffre } from './chiffre';
import type { ElementListe } from '../answers/valeurReponse';

/** The records of a stored list, with what a field may hold. */
export function elementsDe(stockee: Valeur | undefined): readonly ElementListe[] {
  if (!Array.isArray(stockee)) return [];
  return stockee.filter(estFiche).map((fiche) => {
    const champs = Object.entries(fiche).filter(
      ([, valeur]) => valeur !== null && !(valeur instanceof Object),
    );
    return Object.fromEntries(champs) as ElementListe;
  });
}

export function bornesListe({ min_elements, max_elements = 20, obligatoire }: QuestionSocle) {
  return { min: min_elements ?? (obligatoire ? 1 : 0), max: max_elements };
}

/** Whether she may say that there are no more. */
export function estComplete(question: QuestionSocle, elements: readonly ElementListe[]): boolean {
  return elements.length >= bornesListe(question).min && !estIncomplete(elements, question);
}

/** The item that she was filling when she left: in what she had begun, her list does not hold it so. */
export function rangCommence(
  elements: readonly ElementListe[],
  commences: readonly ElementListe[],
): number | null {
  const rang = commences.findIndex(
    (element, autre) => JSON.stringify(element) !== JSON.stringify(elements[autre]),
  );
  return rang < 0 ? null : rang;
}

/**
 * The sheet with which the question opens: on an item that a story told only in part, or on a first one
 * where there must be one.
 */
export function rangAOuvrir(
  question: QuestionSocle,
  elements: readonly ElementListe[],
): number | null {
  const incomplet = elements.findIndex((element) => estIncomplete([element], question));
  if (incomplet >= 0) return incomplet;
  return ouvrirAjoutAuDepart(elements.length, bornesListe(question).min) ? 0 : null;
}

export function ouvrirAjoutAuDepart(nombre: number, min: number): boolean {
  return nombre === 0 && min > 0;
}

/** What tells this item from the others. */
export function titreElement(
  { element: champs = [] }: QuestionSocle,
  element: ElementListe,
  langue: Langue,
): string {
  const dits = champs
    .filter(({ type }) => type === 'texte' || type === 'choix_unique')
    .map((champ) => enClair(champ, element[champ.variable], langue));
  return dits.filter(Boolean).join(' · ') || '…';
}

function enClair({ type, options }: SousQuestion, valeur: unknown, langue: Langue): string {
  const option = type === 'choix_unique' && options?.find((choix) => choix.valeur === valeur);
  return option ? texte(option.libelle, langue) : String(valeur ?? '');
}

/** "1 500 $", or null for an item that is worth nothing yet. */
export function montantElement(
  { element: champs = [] }: QuestionSocle,
  element: ElementListe,
): string | null {
  const montant = champs.find(({ type }) => type === 'montant');
  const valeur = montant && element[montant.variable];
  return typeof valeur === 'number' ? usd(valeur) : null;
}

export function photosDe(
  { element: champs = [] }: QuestionSocle,
  element: ElementListe,
): readonly string[] {
  const photos = champs.filter(({ type }) => type === 'photo');
  return photos.flatMap(({ variable }) => idDeRef(element[variable]) ?? []);
}

/** The item with the photos of another state of it, where it has none. */
export function avecPhotosDe(
  { element: champs = [] }: QuestionSocle,
  element: ElementListe,
  autre: ElementListe,
): ElementListe {
  const arrivees = champs.flatMap(({ type, variable }) => {
    const photo = autre[variable];
    return type === 'photo' && photo && !element[variable] ? [[variable, photo]] : [];
  });
  return arrivees.length > 0 ? { ...element, ...Object.fromEntries(arrivees) } : element;
}

/** Papers print an item from its first field on, whichever she filled first. */
export function dansLOrdre(
  { element: champs = [] }: QuestionSocle,
  element: ElementListe,
): ElementListe {
  const remplis = champs.filter(({ variable }) => Object.hasOwn(element, variable));
  return {
    ...Object.fromEntries(remplis.map(({ variable }) => [variable, element[variable]!])),
    ...element,
  };
}

/** A field's value as its text box opens on it. */
export function tapeDe(valeur: ElementListe[string] | undefined): string {
  return typeof valeur === 'number' ? ecrireChiffre(valeur) : String(valeur ?? '');
}

/** What a text box is worth once she has typed; a figure that cannot be read changes nothing. */
export function valeurDeTape(
  type: SousQuestion['type'],
  tape: string,
  avant: ElementListe[string] = '',
): ElementListe[string] {
  if (type !== 'nombre') return tape;
  return tape.trim() === '' ? '' : (lireChiffre(tape) ?? avant);
}

const FEMININS: ReadonlySet<string> = new Set(['garantie', 'dépense']);

export function estFeminin(nom: string): boolean {
  return FEMININS.has(nom.trim().toLowerCase());
}

export function titreAjout(nom: string, autre: boolean): string {
  return `Ajouter ${estFeminin(nom) ? 'une' : 'un'}${autre ? ' autre' : ''} ${nom}`;
}

export function titreFeuille(nom: string, modifie: boolean): string {
  return modifie ? `Modifier ${estFeminin(nom) ? 'cette' : 'ce'} ${nom}` : titreAjout(nom, false);
}
