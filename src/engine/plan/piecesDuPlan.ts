/** The documents that go with a plan. */
import type { Modele } from '../../data/schema';
import type { PieceExigeeSocle } from '../../data/schema-socle';
import { verite } from '../formulas/formule';
import type { Niveau } from '../interview/niveaux';
import type { Programme } from '../interview/questionsProgramme';
import type { Environnement } from '../formulas/reponses';

/** The base's documents come in at level 3, each in the place of the trade's one of the same id. */
export function piecesDuPlan(
  modele: Pick<Modele, 'pieces_justificatives'>,
  programme: Partial<Pick<Programme, 'pieces_justificatives'>>,
  niveau: Niveau,
  env: Environnement,
): readonly PieceExigeeSocle[] {
  const duMetier = modele.pieces_justificatives.filter((piece) => piece.niveau_requis <= niveau);
  const duSocle = niveau >= 3 ? (programme.pieces_justificatives ?? []) : [];
  const parId = new Map<string, PieceExigeeSocle>();
  for (const { id, document, obligatoire, type } of duMetier) {
    parId.set(id, { id, document, obligatoire, type });
  }
  for (const piece of duSocle.filter((candidate) => estDemandee(candidate, env))) {
    const { id, document, obligatoire, type, question } = piece;
    parId.set(id, { id, document, obligatoire, type, ...(question && { question }) });
  }
  return [...parId.values()];
}

/** A condition that cannot be computed rules nothing out; one on an empty value does. */
export function estDemandee(
  { condition }: Pick<PieceExigeeSocle, 'condition'>,
  env: Environnement,
): boolean {
  return !condition || verite(condition, env) !== false;
}
