/** What the server's reader is asked to draw from a story. */
import type { OptionReponse, TypeQuestion } from '../../data/schema';
import type { QuestionSocle, TypeChamp } from '../../data/schema-socle';
import { texte } from '../formulas/format';
import { questionsProgramme, type Programme } from './questionsProgramme';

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
): readonly ChampIA[] {
  return extraction.map(({ variable, type, description, options }) => ({
    variable,
    type,
    description,
    ...(options && { options }),
    ...(type === 'liste' && { elements: champsElement(programme, rattrapage[variable]) }),
  }));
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
