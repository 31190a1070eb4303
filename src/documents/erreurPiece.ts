/** Why a document could not be taken in, and what the user reads then. */
import type { Piece } from '../core/documents/piece';
import { signalerFaute } from '../core/signaler';

export type RaisonPiece =
  | 'annule'
  | 'permission'
  | 'trop_lourd'
  | 'format'
  | 'plein'
  | 'illisible'
  | 'sans_place'
  | 'erreur';

/** Nothing is shown to a user who gave up. */
export const MESSAGE_REFUS: Readonly<Record<RaisonPiece, string>> = {
  annule: '',
  permission:
    "Sans l'appareil photo, tu peux choisir une image dans ta galerie, ou passer et montrer plus tard.",
  trop_lourd: 'Trop lourd. Prends plutôt une photo de chaque page.',
  format: "Ce fichier n'est pas une photo ou un PDF qu'on sait garder. Essaie une autre image.",
  plein: 'Tu as déjà beaucoup de pièces dans ce projet. Retire-en une avant d’en ajouter.',
  // The next start may read them.
  illisible:
    'On n’arrive pas à lire tes pièces. Ferme l’appli et rouvre-la. Si ça ne change rien, efface-les dans « Réseau et données ».',
  sans_place: 'Ton téléphone n’a plus de place. Supprime quelques photos ou vidéos, puis réessaie.',
  erreur: "Quelque chose n'a pas marché. Réessaie.",
};

export class ErreurPiece extends Error {
  override readonly name = 'ErreurPiece';

  constructor(readonly raison: RaisonPiece) {
    super(raison);
  }
}

export function raisonErreur(erreur: unknown): RaisonPiece {
  if (erreur instanceof ErreurPiece) return erreur.raison;
  return erreur instanceof Error && erreur.message === 'jpeg_invalide' ? 'format' : 'erreur';
}

export interface Refus {
  readonly ok: false;
  readonly raison: RaisonPiece;
}

/** What was asked for, or why it could not be had. */
export type Resultat<Fait extends object> = ({ readonly ok: true } & Fait) | Refus;

export function refuser(raison: RaisonPiece): Refus {
  return { ok: false, raison };
}

export async function essayer<Fait extends object>(
  faire: () => Promise<Fait>,
): Promise<Resultat<Fait>> {
  try {
    return { ok: true, ...(await faire()) };
  } catch (erreur) {
    signalerFaute(erreur);
    return refuser(raisonErreur(erreur));
  }
}

export type ResultatAjout = Resultat<{ readonly piece: Piece; readonly projetId: string }>;

/** The piece to remove again, when the card that asked for it was closed meanwhile. */
export function orphelineApresAjout(
  resultat: ResultatAjout,
  carteOuverte: boolean,
): { readonly id: string; readonly projetId: string } | null {
  return resultat.ok && !carteOuverte
    ? { id: resultat.piece.id, projetId: resultat.projetId }
    : null;
}
