/** What the server's reader drew from a story: what of it counts, how it reads, how it is corrected. */
import type { Langue, OptionReponse, Valeur } from '../../data/schema';
import type { ChampExtraction, QuestionSocle } from '../../data/schema-socle';
import { estFiche } from '../../engine/formulas/fiche';
import { dateLisible, texte, usd } from '../../engine/formulas/format';
import type { Reponses } from '../../engine/formulas/reponses';
import type { ChampIA } from '../../engine/interview/extraction';
import { cleExtraction, estLisible, estVide } from '../../engine/interview/questionsProgramme';
import { optionNommee } from '../answers/optionNommee';
import { demandeUnePart, enPourCent, quantite, uniteDe } from '../answers/quantite';
import { ecrireChiffre, lireChiffre } from '../inputs/chiffre';
import { avisAnnee } from '../inputs/dateSaisie';

/** By variable. */
export type Valeurs = Readonly<Record<string, Valeur>>;

/** A field with what else is known of it. */
export interface Champ extends ChampExtraction {
  /** The short question that asks for it when the story did not tell it. */
  readonly rattrapage?: QuestionSocle;
  /** The fields of one item of a list. */
  readonly elements?: readonly ChampIA[];
}

/** The fields that were told, in a form that the plan can use. */
export function champsDits<C extends Champ>(champs: readonly C[], valeurs: Valeurs): readonly C[] {
  return champs.filter((champ) => {
    const valeur = valeurs[champ.variable];
    return !estVide(valeur) && estLisible(valeur, champ) && !avisFait(champ, valeur);
  });
}

/**
 * What the project keeps beside the story. A fact that she has removed is null: what an earlier telling gave
 * must not take its place.
 */
export function reponsesDe(champs: readonly Champ[], valeurs: Valeurs): Reponses {
  const retires = champs.filter(({ variable }) => valeurs[variable] === null);
  return Object.fromEntries(
    [...champsDits(champs, valeurs), ...retires].map(({ variable }) => [
      cleExtraction(variable),
      valeurs[variable]!,
    ]),
  );
}

export function nomDe({ libelle, description }: ChampExtraction, langue: Langue): string {
  return texte(libelle, langue) || description;
}

/** Those that she types; the others are right or wrong. */
export function seCorrige({ type }: ChampExtraction): boolean {
  return ['texte', 'nombre', 'montant', 'liste_texte'].includes(type);
}

/** Only then does the keyboard need its minus. */
export function peutEtreUnePerte({ type, rattrapage }: Champ): boolean {
  return type === 'montant' && rattrapage !== undefined && rattrapage.min === undefined;
}

/** Typed in per cent. */
export function estPart({ type, rattrapage }: Champ): boolean {
  return type === 'nombre' && rattrapage !== undefined && demandeUnePart(rattrapage);
}

export function ecrireFait(champ: Champ, valeur: Valeur, langue: Langue): string {
  if (Array.isArray(valeur)) {
    return champ.type === 'liste'
      ? valeur.map((item) => `• ${ecrireElement(champ.elements, item, langue)}`).join('\n')
      : ecrireListe(champ, valeur, langue);
  }
  const { type, rattrapage } = champ;
  if (type !== 'nombre' || typeof valeur !== 'number' || !rattrapage) {
    return ecrireValeur(champ, valeur, langue);
  }
  if (estPart(champ)) return quantite(enPourCent(valeur), '%');
  const option = optionNommee(rattrapage.options, valeur);
  return option ? texte(option.libelle, langue) : quantite(valeur, uniteDe(rattrapage));
}

function ecrireListe({ rattrapage }: Champ, valeurs: readonly Valeur[], langue: Langue): string {
  return valeurs
    .map((valeur) => {
      const option = optionNommee(rattrapage?.options, valeur);
      return option ? texte(option.libelle, langue) : ecrireValeur({}, valeur, langue);
    })
    .join(', ');
}

function ecrireElement(elements: readonly ChampIA[] = [], item: Valeur, langue: Langue): string {
  if (!estFiche(item)) return ecrireValeur({}, item, langue);
  return elements
    .map((champ) => ecrireValeur(champ, item[champ.variable] ?? '', langue))
    .filter(Boolean)
    .join(' · ');
}

interface Forme {
  readonly type?: string;
  readonly options?: readonly OptionReponse[];
}

function ecrireValeur({ type, options }: Forme, valeur: Valeur, langue: Langue): string {
  const option = options?.find((candidate) => candidate.valeur === valeur);
  if (option) return texte(option.libelle, langue);
  if (typeof valeur === 'boolean') return valeur ? 'Oui' : 'Non';
  if (typeof valeur !== 'number') {
    return type === 'date' ? dateLisible(String(valeur ?? '')) : String(valeur ?? '');
  }
  return type === 'montant' ? usd(valeur) : quantite(valeur);
}

/** The text with which a correction begins. */
export function tapeDe(champ: Champ, valeur: Valeur, langue: Langue): string {
  if (Array.isArray(valeur)) return ecrireListe(champ, valeur, langue);
  if (typeof valeur !== 'number') return String(valeur);
  return ecrireChiffre(estPart(champ) ? enPourCent(valeur) : valeur);
}

/** What she typed, as the project keeps it. A figure that cannot be read is none. */
export function corriger(champ: Champ, tape: string): Valeur {
  switch (champ.type) {
    case 'nombre': {
      const nombre = lireChiffre(tape);
      return nombre !== null && estPart(champ) ? nombre / 100 : nombre;
    }
    case 'liste_texte':
      return tape
        .split(',')
        .map((partie) => partie.trim())
        .filter(Boolean);
    default:
      return tape.trim();
  }
}

/** Why a correction cannot be kept: a year out of bounds, such as "91", is none. */
export function avisFait({ rattrapage }: Champ, valeur: Valeur): string | undefined {
  if (rattrapage?.unite !== 'année' || typeof valeur !== 'number') return undefined;
  const { min = -Infinity, max = Infinity } = rattrapage;
  return valeur < min || valeur > max ? avisAnnee(min, max) : undefined;
}
