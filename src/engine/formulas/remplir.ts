/** Fills the placeholders of a text: "{{name}}" or "{{name|format}}". */
import {
  formaterValeur,
  sansPointFinal,
  valeurDe,
  type ContexteRemplissage,
} from './formaterValeur';
import type { Environnement } from './reponses';
import { situer } from './situer';

const TROU = /\{\{\s*([^}|]+?)\s*(?:\|\s*([a-z_]+)\s*)?\}\}/g;

const TROU_CITE = /«\s*(\{\{\s*([^}|]+?)\s*(?:\|[^}]*)?\}\})\s*»/g;

/** After the end of a sentence, and between a value and a capital letter. */
const COUPURE = /(?<=[.!?])\s+|(?<=\}\})\s+(?=\p{Lu})/u;

/** Where a text breaks its lines on purpose: after a whole sentence. */
const FIN_DE_LIGNE = /(?<=[.!?])[^\S\n]*\n\s*/;

/** The sentence ends or goes on: a final point of the value before it would be one too many. */
const SUITE = /^(?:[.,;:!?)]|\s+(?:\p{Ll}|»\.))/u;

/** A list, and the space before what follows it. */
const APRES_TABLEAU = /(\{\{\s*([^}|]+?)\s*\|\s*tableau\s*\}\}\.?) +(?=\S)/g;

/** Of some projects only the province is known. */
const A_LA_VILLE = /(à|À) \{\{ville\}\}/g;

export function remplir(gabarit: string, contexte: ContexteRemplissage): string {
  const { env } = contexte;
  const texte = sansGuillemetsVides(avecSauts(avecLieu(gabarit, env), env), contexte);
  // Through a function: amounts hold "$", which a replacement text would interpret.
  return texte.replace(
    TROU,
    (trou: string, nom: string, format: string | undefined, position: number) => {
      const valeur = formaterValeur(contexte, nom, format);
      const suite = texte.slice(position + trou.length);
      return SUITE.test(suite) ? sansPointFinal(valeur) : valeur;
    },
  );
}

/** The variables that a text quotes, in their order. */
export function variablesCitees(gabarit: string): readonly string[] {
  return Array.from(gabarit.matchAll(TROU), ([, nom = '']) => nom);
}

function avecLieu(gabarit: string, { ville }: Environnement): string {
  if (typeof ville !== 'string' || ville === '') return gabarit;
  return gabarit.replace(A_LA_VILLE, (_, a: string) => {
    const lieu = situer(ville);
    return a === 'à' ? lieu : lieu.charAt(0).toUpperCase() + lieu.slice(1);
  });
}

/** Quotation marks are for her words, not for "à raconter". */
function sansGuillemetsVides(gabarit: string, { env }: ContexteRemplissage): string {
  return gabarit.replace(TROU_CITE, (passage: string, trou: string, nom: string) =>
    estConnue(env, nom) ? passage : trou,
  );
}

/** Several items are written line by line: what follows would read as part of the last one. */
function avecSauts(gabarit: string, env: Environnement): string {
  return gabarit.replace(APRES_TABLEAU, (passage: string, tableau: string, nom: string) => {
    const valeur = valeurDe(env, nom);
    return Array.isArray(valeur) && valeur.length > 1 ? `${tableau}\n` : passage;
  });
}

/** Like `remplir`, without the sentences that have values to tell and none of them known, or one to hide. */
export function remplirPhrases(gabarit: string, contexte: ContexteRemplissage): string {
  const lignes = gabarit
    .split(FIN_DE_LIGNE)
    .map((ligne) => ligne.split(COUPURE).filter((phrase) => phrase.trim() !== ''));
  if (lignes.flat().every(estFixe)) return gabarit.trim();

  const gardees = lignes
    .map((phrases) => phrases.filter((phrase) => estFixe(phrase) || seDit(phrase, contexte)))
    .filter((phrases) => phrases.length > 0);
  // Fixed sentences say nothing without the facts that they go with.
  if (gardees.flat().every(estFixe)) return '';
  return remplir(gardees.map((phrases) => phrases.join(' ')).join('\n'), contexte).trim();
}

function estFixe(phrase: string): boolean {
  return variablesCitees(phrase).length === 0;
}

function seDit(phrase: string, { env, tues = [] }: ContexteRemplissage): boolean {
  const noms = variablesCitees(phrase);
  return noms.some((nom) => estConnue(env, nom)) && !noms.some((nom) => tues.includes(nom));
}

function estConnue(env: Environnement, nom: string): boolean {
  const valeur = valeurDe(env, nom);
  return valeur !== null && !(Array.isArray(valeur) && valeur.length === 0);
}
