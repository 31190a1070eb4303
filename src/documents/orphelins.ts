/** Which files no document names any more. At the least doubt there are none. */
import { piecesFiables, PREFIXE_CLE_PIECES } from '../core/documents/magasinPieces';
import { fichiersDe, nomSur, type Piece } from '../core/documents/piece';
import { PREFIXE_PROJET, relireResumes } from '../core/projects/projets';
import type { Lecture } from '../core/storage/stockage';

export interface LecturesProjets {
  /** The list of projects, as read. */
  readonly index: Lecture;
  /** Every key of the store, or null when they could not be listed. */
  readonly cles: readonly string[] | null;
  readonly actifId: string | null;
}

/** Null when some project may be missing, or has an id that no folder can be trusted to bear. */
export function idsProjetsConnus({
  index,
  cles,
  actifId,
}: LecturesProjets): readonly string[] | null {
  if (index.etat !== 'ok' || !cles || !Array.isArray(index.valeur)) return null;
  const resumes = relireResumes(index.valeur);
  if (resumes.length === 0 || resumes.length < index.valeur.length) return null;
  const ids = new Set([
    ...resumes.map(({ id }) => id),
    ...(actifId ? [actifId] : []),
    ...[PREFIXE_PROJET, PREFIXE_CLE_PIECES].flatMap((prefixe) =>
      cles.filter((cle) => cle.startsWith(prefixe)).map((cle) => cle.slice(prefixe.length)),
    ),
  ]);
  ids.delete('');
  return [...ids].every(nomSur) ? [...ids] : null;
}

export interface EtatFichiers {
  /** Paths within the pieces folder, or null when it could not be read. */
  readonly presents: Iterable<string> | null;
  readonly ids: readonly string[];
  /** By project id, its documents as read. */
  readonly metadonnees: Readonly<Record<string, Lecture | undefined>>;
}

export function fichiersANettoyer({ presents, ids, metadonnees }: EtatFichiers): readonly string[] {
  if (!presents) return [];
  const parProjet = ids.map((id) => [id, piecesConnues(metadonnees[id], id)] as const);
  return fichiersOrphelins(presents, Object.fromEntries(parProjet));
}

/** A project whose documents are not surely known is null: it keeps all its files. */
export function fichiersOrphelins(
  presents: Iterable<string>,
  parProjet: Readonly<Record<string, readonly Piece[] | null>>,
): readonly string[] {
  const nommes = new Set(
    Object.entries(parProjet).flatMap(([id, pieces]) =>
      (pieces ?? []).flatMap((piece) => fichiersDe(id, piece)),
    ),
  );
  return [...presents].filter((chemin) => {
    const [projet = ''] = chemin.split('/');
    return parProjet[projet] !== null && !nommes.has(chemin);
  });
}

function piecesConnues(lu: Lecture | undefined, projetId: string): readonly Piece[] | null {
  if (lu?.etat === 'absent') return [];
  return lu?.etat === 'ok' ? piecesFiables(lu.valeur, projetId) : null;
}
