/** How a document joins the open project: taken, prepared, and put on record, or else without a trace. */
import type { Classeur } from '../core/documents/classeur';
import { estPlein } from '../core/documents/magasinPieces';
import { siPanne } from '../core/signaler';
import { NATURES_PIECE } from '../engine/papers/reglesPieces';
import { fichiers } from '../platform/fichiers';
import { refuser, type Refus, type ResultatAjout } from './erreurPiece';
import type { MagasinOuvert } from './magasinOuvert';
import type { Nettoyage } from './nettoyage';
import type { PieceAttendue, PiecesAttendues } from './piecesAttendues';
import { preparerImage, preparerPdf } from './preparation';
import { choisirImage, choisirPdf, prendrePhoto, type SourcePiece } from './prises';
import { jeterTemporaires, nouvellesCopies } from './temporaires';
import type { DemandeAjout } from './valeurPieces';

/**
 * Picked by the origin noted with the request: "fichier" runs choisirPdf, for example. Each one
 * answers with a source or a refusal.
 */
const PRENDRE = { appareil_photo: prendrePhoto, galerie: choisirImage, fichier: choisirPdf };

export type Ajout = ReturnType<typeof creerAjout>;

/**
 * Gives two ways in that share the same end. ajouter runs the whole path from request to record,
 * while deposer starts from a noted request whose source is already known, so it needs no new
 * capture.
 */
export function creerAjout(
  { estFerme }: Classeur,
  ouvert: MagasinOuvert,
  { pendantTravail }: Nettoyage,
  attendues: PiecesAttendues,
) {
  async function ajouter({
    origine,
    nature,
    cible = null,
    pieceExigeeId = NATURES_PIECE[nature].exigee,
    remplace = null,
  }: DemandeAjout): Promise<ResultatAjout> {
    // These checks come before anything is noted or copied, so a refusal here leaves nothing to
    // clean up.
    const { projetId, magasin } = ouvert.charge();
    if (!projetId) return refuser('erreur');
    if (ouvert.estIllisible()) return refuser('illisible');
    if (estPlein(magasin)) return refuser('plein');
    const { formats } = NATURES_PIECE[nature];
    if (origine === 'fichier' && !formats.includes('application/pdf')) return refuser('format');

    return pendantTravail(async () => {
      const demande = { projetId, nature, cible, pieceExigeeId };
      // Noted before the camera or picker opens, so there is a trace if the app stops meanwhile.
      // Its id later becomes the one given to the prepared piece.
      const attendue = await attendues.noter({ demande, origine, remplace });
      if (!attendue) return expliquer(refuser('erreur'));
      const resultat = await prendre(attendue);
      // Free space is measured before the remaining copies are thrown away, since removing them
      // could hide the shortage that caused the failure.
      const refus = resultat.ok ? null : await expliquer(resultat);
      if (refus) await jeterTemporaires(await nouvellesCopies(attendue.copies));
      // A refused request is forgotten. A successful one keeps its note, marked "inscrite", unless
      // its project has been closed in the meantime.
      if (refus || estFerme(projetId)) await attendues.oublier(attendue.id);
      return refus ?? resultat;
    });
  }

  async function prendre(attendue: PieceAttendue): Promise<ResultatAjout> {
    const prise = await PRENDRE[attendue.origine]();
    if (!prise.ok) return prise;
    const { source } = prise;
    // The source is written to the note before the slow part, so the note says where the image is
    // if preparation is cut short.
    await attendues.changer(attendue.id, { etape: 'preparation', source });
    return deposer(attendue, source);
  }

  async function deposer(attendue: PieceAttendue, source: SourcePiece): Promise<ResultatAjout> {
    const resultat = await inscrire(attendue, source);
    // Not before: if the app closes meanwhile, the next start needs it.
    await jeterTemporaires([source.uri]);
    // Marked only once the piece is on record. On a refusal the stage stays as it was, and ajouter
    // then drops the note.
    if (resultat.ok) await attendues.changer(attendue.id, { etape: 'inscrite' });
    return resultat;
  }

  /** With the project that was open when it was asked for: another one may be by now. */
  async function inscrire(
    { id, demande, depuis }: PieceAttendue,
    source: SourcePiece,
  ): Promise<ResultatAjout> {
    if (!demande) return refuser('erreur');
    // Only an image is given a time, that of the request. A PDF may be much older than the moment
    // it was picked, and gets none.
    const resultat =
      source.type === 'pdf'
        ? await preparerPdf(source, demande, { id })
        : await preparerImage(source, demande, { id, priseLe: depuis });
    if (!resultat.ok) return resultat;
    const { piece } = resultat;
    const { projetId } = piece;
    if (await ouvert.inscrire(piece)) return { ok: true, piece, projetId };
    // The piece was prepared but could not be put on record, so it is given up before the error is
    // returned.
    await ouvert.abandonner(piece);
    return refuser('erreur');
  }

  return { ajouter, deposer };
}

/** A photo takes some of it more than once while it is prepared. */
const PLACE_QU_IL_FAUT = 50 * 1024 * 1024;

/** On a full phone anything may fail, in any way. */
export async function expliquer(refus: Refus): Promise<Refus> {
  // Only a general error or a bad format can be a full phone in disguise. Others, such as a
  // cancelled capture or a full project, already say what happened.
  if (refus.raison !== 'erreur' && refus.raison !== 'format') return refus;
  // If free space cannot be read, it counts as infinite, so the shortage is not blamed without
  // evidence.
  const place = await fichiers.placeLibre().catch(siPanne(Infinity));
  // With 40 MiB free, an "erreur" becomes "sans_place". With exactly 50 MiB or more the refusal is
  // returned as it came.
  return place < PLACE_QU_IL_FAUT ? refuser('sans_place') : refus;
}
