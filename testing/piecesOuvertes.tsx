/** The documents of an open project, in memory, for the tests of screens. */
import type { ReactNode } from 'react';
import { creerAbonnes } from '../src/core/abonnes';
import type { Piece } from '../src/core/documents/piece';
import type { RaisonPiece } from '../src/documents/erreurPiece';
import { Contexte } from '../src/documents/usePieces';
import type { ValeurPieces } from '../src/documents/valeurPieces';
import { pieceEssai } from './pieceEssai';

/**
 * What the screens read is held in `valeur`, and `ouvertes` is the test's handle on it. Each
 * change puts a new object in `valeur` and then tells the subscribers. The switches of `ouvertes`
 * are read when a method runs, not when it is made, so a test may turn them between two taps.
 */
export function creerPiecesOuvertes(...presentes: readonly Piece[]) {
  const { abonner, prevenir } = creerAbonnes();
  let prises = 0;

  const ouvertes = {
    /** What was done, in order: "+1" for a document taken, "-1" for one erased, by their rank. */
    journal: [] as string[],
    refus: null as RaisonPiece | null,
    /** Their files cannot be erased. */
    coincees: new Set<string>(),
    /** The phone is full: nothing more can be written. */
    plein: false,
    /** What a slow phone waits for. */
    lenteur: Promise.resolve(),
    /** False: the project's documents are still being loaded. */
    charger(pret: boolean): void {
      // A copy, not a change in place: a screen that still holds the earlier value keeps it whole
      // and can tell the two apart.
      valeur = { ...valeur, pret };
      prevenir();
    },
    ids: () => valeur.pieces.map(({ id }) => id),
    pieces: () => valeur.pieces,
    Fournisseur: ({ children }: { readonly children: ReactNode }) => (
      <Contexte value={{ lire: () => valeur, abonner }}>{children}</Contexte>
    ),
  };

  function poser(pieces: readonly Piece[]): void {
    valeur = { ...valeur, pieces };
    prevenir();
  }

  // `plein` is looked at after the wait, so a test can fill the phone while a change is under way.
  // An id that is not there changes no document, yet the answer is still true.
  async function changer(pieceId: string, changement: Partial<Piece>): Promise<boolean> {
    await ouvertes.lenteur;
    if (ouvertes.plein) return false;
    poser(valeur.pieces.map((p) => (p.id === pieceId ? { ...p, ...changement } : p)));
    return true;
  }

  const rien = () => {};
  const non = async () => false;
  let valeur: ValeurPieces = {
    pret: true,
    pieces: presentes,
    illisibles: false,
    consentementLieu: null,
    emplacement: null,
    async ajouter({ nature, origine }) {
      await ouvertes.lenteur;
      if (ouvertes.refus) return { ok: false, raison: ouvertes.refus };
      // The rank grows only for a document really taken: after a refusal, the next one is still
      // piece-1. Documents given at the start are not counted, so a test that adds to them should
      // give them other ranks.
      const piece = pieceEssai((prises += 1), nature, {
        origine,
        format: origine === 'fichier' ? 'application/pdf' : 'image/jpeg',
      });
      ouvertes.journal.push(`+${piece.id}`);
      poser([...valeur.pieces, piece]);
      return { ok: true, piece, projetId: piece.projetId };
    },
    gardee: rien,
    async retirer(pieceId) {
      await ouvertes.lenteur;
      // A stuck document stays in the list and leaves no trace in the journal.
      if (ouvertes.coincees.has(pieceId)) return false;
      ouvertes.journal.push(`-${pieceId}`);
      poser(valeur.pieces.filter(({ id }) => id !== pieceId));
      return true;
    },
    retirerToutes: non,
    lier: rien,
    delier: rien,
    elementSupprime: (question, rang) => void ouvertes.journal.push(`${question} -${rang}`),
    changerConsentementLieu: rien,
    // Replaces the whole consent: only reading is granted, whatever was there before.
    consentirLecture: (id) =>
      changer(id, { consentement: { lieu: false, lecture: true, envoi: false } }),
    enregistrerLecture: (id, lecture) => changer(id, { lecture }),
    // The text tells which size was asked for: "piece-1 petite" when reduced, "piece-1" otherwise.
    imagePourLecture: async (id, reduite) => ({
      ok: true,
      image: { base64: reduite ? `${id} petite` : id, octets: 1 },
    }),
    imageRecadree: async () => ({ ok: true, image: { base64: 'partie', octets: 1 } }),
    uriPiece: (id) => `file:///${id}.jpg`,
    uriVignette: (id) => `file:///${id}.v.jpg`,
  };
  return ouvertes;
}
