/** What the server's reader is asked to draw from a story, and what of its answer counts. */
import type { OptionReponse, TypeQuestion, Valeur } from '../../data/schema';
import type { QuestionSocle, TypeChamp } from '../../data/schema-socle';
import { estFiche, estListe, type Fiche } from '../formulas/fiche';
import { texte } from '../formulas/format';
import { nombreConnu } from '../formulas/nombreConnu';
import type { Environnement } from '../formulas/reponses';
import { estLisible, estVide, questionsProgramme, type Programme } from './questionsProgramme';

export interface ChampIA {
  readonly variable: string;
  readonly type: TypeChamp | TypeQuestion;
  /** An instruction in French. */
  readonly description: string;
  readonly options?: readonly OptionReponse[];
  /** The fields of one item, of a field of type "liste" only. */
  readonly elements?: readonly ChampIA[];
}

export function champsExtractionIA(
  programme: Pick<Programme, 'modules'>,
  { extraction = [], rattrapage = {} }: QuestionSocle,
  env: Environnement = {},
): readonly ChampIA[] {
  return extraction.map(({ variable, type, description, options }) => ({
    variable,
    type,
    description: avecReperes(description, env),
    ...(options && { options }),
    ...(type === 'liste' && { elements: champsElement(programme, rattrapage[variable]) }),
  }));
}

/**
 * The reader gets the story and these instructions, and nothing else: without them it would turn francs
 * into dollars at a rate of its own, and count "depuis 2018" from a year of its own.
 */
function avecReperes(description: string, env: Environnement): string {
  const taux = nombreConnu(env, 'taux_usd_cdf');
  const annee = nombreConnu(env, 'annee_courante');
  return [
    description,
    taux && /\bUSD\b/.test(description) && `taux_usd_cdf : 1 dollar vaut ${taux} francs congolais.`,
    annee && /ann[ée]e|date/i.test(description) && `annee_courante : ${annee}.`,
  ]
    .filter(Boolean)
    .join(' ');
}

/** A list's items are described by the question that catches it up. */
function champsElement(
  programme: Pick<Programme, 'modules'>,
  idRattrapage: string | undefined,
): readonly ChampIA[] {
  const paire = questionsProgramme(programme).find(({ question }) => question.id === idRattrapage);
  return (paire?.question.element ?? [])
    .filter(({ variable, type }) => variable && type !== 'photo')
    .map((champ) => ({
      variable: champ.variable,
      type: champ.type,
      description: texte(champ.texte, 'fr'),
      ...(champ.options && { options: champ.options }),
    }));
}

/** The facts of an answer, by variable: those that were asked for, in the form asked for. */
export function lireFaits(recus: unknown, champs: readonly ChampIA[]): Fiche {
  if (!estFiche(recus)) return {};
  const faits = champs.map((champ) => [champ.variable, lireFait(recus[champ.variable], champ)]);
  return Object.fromEntries(faits.filter(([, fait]) => fait !== null));
}

function lireFait(recu: Valeur | undefined, champ: ChampIA): Valeur {
  if (estVide(recu) || !estLisible(recu, champ)) return null;
  if (champ.type === 'texte' && typeof recu !== 'string') return null;
  if (champ.type !== 'liste' || !estListe(recu)) return recu;
  // Of "I have no loan" the reader may make a loan without a lender or an amount.
  return recu
    .map((element) => lireFaits(element, champ.elements ?? []))
    .filter((element) => Object.keys(element).length > 0);
}
