/**
 * What each photo or file that she shows is for, noted from before the camera opens until she has kept it.
 * A cheap phone may close the app at any moment of that, and most often behind the camera: the next start
 * goes on from the notes. `ajout.ts` writes them, `garde.ts` and `retrait.ts` end them, or else `reprise.ts`.
 */
import { randomUUID } from 'expo-crypto';
import type { DemandePiece, OriginePiece } from '../core/documents/piece';
import { ecrire, lire } from '../core/storage/stockage';
import type { SourcePiece } from './prises';
import { temporaires } from './temporaires';

/**
 * "prise": the camera or the picker is open. "preparation": it has answered. "reprise": a start prepares
 * it, and no other will, or a photo too large for the phone would close the app at every start.
 * "inscrite": the document is on record, and she has yet to keep it. "refusee": she does not want it, and
 * what is left of it goes.
 */
type EtapeAttendue = 'prise' | 'preparation' | 'reprise' | 'inscrite' | 'refusee';

export interface PieceAttendue {
  /** Also that of the document that comes of it. */
  readonly id: string;
  readonly etape: EtapeAttendue;
  /** Null for an image that is only sent to be read. */
  readonly demande: DemandePiece | null;
  readonly origine: OriginePiece;
  /** The document that she took before, and has not kept. */
  readonly remplace: string | null;
  /** When the camera or the picker opened, and what lay in the cache by then. */
  readonly depuis: string;
  readonly copies: readonly string[];
  /** What the picker gave. */
  readonly source: SourcePiece | null;
}

export type PiecesAttendues = ReturnType<typeof creerPiecesAttendues>;

const CLE_PIECES_ATTENDUES = 'photo_attendue';

export function creerPiecesAttendues() {
  /** The oldest first. */
  let attendues: readonly PieceAttendue[] = [];
  /** Those that an earlier run left. */
  let heritees: ReadonlySet<string> | null = null;

  /** True once the phone holds them. */
  function poser(suite: readonly PieceAttendue[]): Promise<boolean> {
    attendues = suite;
    return ecrire(CLE_PIECES_ATTENDUES, suite.length > 0 ? suite : null);
  }

  async function oublierSi(finie: (attendue: PieceAttendue) => boolean): Promise<void> {
    if (attendues.some(finie)) await poser(attendues.filter((attendue) => !finie(attendue)));
  }

  return {
    /** Null when the phone cannot hold the note: of what she then took, nobody would find the original. */
    async noter(
      quoi: Pick<PieceAttendue, 'demande' | 'origine' | 'remplace'>,
    ): Promise<PieceAttendue | null> {
      const attendue: PieceAttendue = {
        id: randomUUID(),
        etape: 'prise',
        ...quoi,
        depuis: new Date().toISOString(),
        copies: await temporaires(),
        source: null,
      };
      if (await poser([...attendues, attendue])) return attendue;
      attendues = attendues.filter(({ id }) => id !== attendue.id);
      return null;
    },

    changer: (id: string, suite: Partial<Pick<PieceAttendue, 'etape' | 'source'>>) =>
      poser(
        attendues.map((attendue) => (attendue.id === id ? { ...attendue, ...suite } : attendue)),
      ),

    async refuserSi(voulue: (attendue: PieceAttendue) => boolean): Promise<void> {
      if (!attendues.some(voulue)) return;
      await poser(
        attendues.map((attendue) =>
          voulue(attendue) ? { ...attendue, etape: 'refusee', remplace: null } : attendue,
        ),
      );
    },

    oublier: (id: string) => oublierSi((attendue) => attendue.id === id),
    oublierSi,

    /**
     * Those that nobody is at work on: all that an earlier run left, what she has refused, and those whose
     * picker never answers because Android has closed the app's screens alone.
     */
    async interrompues(): Promise<readonly PieceAttendue[]> {
      if (!heritees) {
        const notees = await lire(CLE_PIECES_ATTENDUES);
        // An earlier version kept a single one, otherwise.
        if (Array.isArray(notees)) attendues = notees;
        heritees = new Set(attendues.map(({ id }) => id));
      }
      const laissees = heritees;
      return attendues.filter(
        ({ id, etape }) => laissees.has(id) || etape === 'prise' || etape === 'refusee',
      );
    },
  };
}
