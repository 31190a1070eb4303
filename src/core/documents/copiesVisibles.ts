/** The copies that the user finds in the phone's downloads: their record, and what brings them up to date. */
import { estFiche, estTexteRempli } from '../storage/fiche';
import { piecesAEnvoyer } from './nommage';
import type { Piece } from './piece';

export interface CopieVisible {
  readonly nom: string;
  /** A "content://" address. */
  readonly adresse: string;
}

export interface IndexVisibles {
  /** Chosen with the first copy, and kept when the project's name changes. */
  readonly dossier: string;
  /** By piece id. */
  readonly copies: Readonly<Record<string, CopieVisible>>;
}

export interface PlanSynchronisation {
  readonly copier: readonly { readonly piece: Piece; readonly nom: string }[];
  readonly renommer: readonly (CopieVisible & { readonly id: string })[];
  readonly supprimer: readonly { readonly id: string; readonly adresse: string }[];
}

export const PREFIXE_CLE_VISIBLES = 'visibles:';

export function cleVisibles(projetId: string): string {
  return PREFIXE_CLE_VISIBLES + projetId;
}

/** Identity documents have no visible copy. */
export function planSynchronisation(
  index: IndexVisibles | null,
  pieces: readonly Piece[],
): PlanSynchronisation {
  const copies = new Map(Object.entries(index?.copies ?? {}));
  const voulues = piecesAEnvoyer(pieces, false);
  const ids = new Set(voulues.map(({ piece }) => piece.id));
  return {
    copier: voulues
      .filter(({ piece }) => !copies.has(piece.id))
      .map(({ piece, nom }) => ({ piece, nom })),
    renommer: voulues.flatMap(({ piece: { id }, nom }) => {
      const copie = copies.get(id);
      return copie && copie.nom !== nom ? [{ id, adresse: copie.adresse, nom }] : [];
    }),
    supprimer: [...copies]
      .filter(([id]) => !ids.has(id))
      .map(([id, { adresse }]) => ({ id, adresse })),
  };
}

/** Null for what is no record; entries that name no copy are dropped. */
export function relireIndex(valeur: unknown): IndexVisibles | null {
  if (!estFiche(valeur) || !estTexteRempli(valeur.dossier) || !estFiche(valeur.copies)) return null;
  const copies = Object.entries(valeur.copies).flatMap(([id, copie]) =>
    estCopie(copie) ? [[id, { nom: copie.nom, adresse: copie.adresse }] as const] : [],
  );
  return { dossier: valeur.dossier, copies: Object.fromEntries(copies) };
}

function estCopie(valeur: unknown): valeur is CopieVisible {
  return (
    estFiche(valeur) &&
    typeof valeur.nom === 'string' &&
    typeof valeur.adresse === 'string' &&
    valeur.adresse.startsWith('content://')
  );
}
