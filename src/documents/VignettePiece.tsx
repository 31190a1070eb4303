/*
 * Shows one stored document as a card and lets her have it read again or erase it. The card itself
 * derives everything from the piece: its date, its size, its origin and whether it was read.
 * Erasing goes through a small hook that asks first, then calls the store, and tells the parent
 * only when the file is really gone. The parent decides through optional callbacks whether reading
 * is offered and what follows a removal.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { tailleLisible, type Piece } from '../core/documents/piece';
import { EtiquetteMarque } from '../design/blocs/EtiquetteMarque';
import * as Icones from '../design/icones/icones';
import { Bouton } from '../design/kit/Bouton';
import { Carte } from '../design/kit/Carte';
import { Texte } from '../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../design/theme/useStyles';
import { dateLisible } from '../engine/formulas/format';
import { LIBELLE_NATURE } from '../engine/papers/reglesPieces';
import { MENTION_PRISE_APPLI, mentionImportee } from '../engine/plan/motsPlan';
import { demander, informer } from '../platform/dialogue';
import { PhotoPiece } from './ApercuPiece';
import { peutLire } from './reading/lecture';
import { usePieces } from './usePieces';

export interface VignettePieceProps {
  readonly piece: Piece;
  /** What the document backs. */
  readonly justifie?: string;
  /** Opens the reading of its photo. */
  readonly onLire?: () => void;
  /**
   * Called after a successful erase only, not when she changes her mind or when the file cannot be
   * removed.
   */
  readonly onRetiree?: () => void;
}

/** One document of a list: what it is, where it comes from, and the way to have it read or erased. */
export function VignettePiece({ piece, justifie, onLire, onRetiree }: VignettePieceProps) {
  const styles = useStyles(fabrique);
  // lecture is empty until the photo has been read. Once set, it adds the date of the reading and
  // turns "Lire ma photo" into "Relire ma photo".
  const { nature, format, origine, priseLe, ajouteeLe, octets, lecture } = piece;
  const { enCours, retirer } = useRetrait(piece.id, onRetiree);
  // The date shown is when the photo was taken, or when it was added if that is unknown. Any
  // origin other than the app's own camera gets the imported label, worded by format. The reading
  // button needs both a callback from the parent and a piece that can be read.
  return (
    <Carte pad>
      <View style={styles.rangee}>
        <PhotoPiece petite piece={piece} description={LIBELLE_NATURE[nature]} />
        <View style={styles.textes}>
          <Texte style={styles.titre}>{LIBELLE_NATURE[nature]}</Texte>
          {!!justifie && <Texte style={styles.texte}>{justifie}</Texte>}
          <Texte style={styles.texte}>
            {jour(priseLe ?? ajouteeLe)} · {tailleLisible(octets)}
          </Texte>
        </View>
      </View>
      {origine === 'appareil_photo' ? (
        <EtiquetteMarque marque="confirme" icone={Icones.Coche} texte={MENTION_PRISE_APPLI} />
      ) : (
        <EtiquetteMarque marque="araconter" icone={Icones.Images} texte={mentionImportee(format)} />
      )}
      {lecture && <Texte style={styles.texte}>Lue le {jour(lecture.luLe)}</Texte>}
      {onLire && peutLire(piece) && (
        <Bouton
          compact
          variante="secondaire"
          titre={lecture ? 'Relire ma photo' : 'Lire ma photo'}
          icone={Icones.Loupe}
          onPress={onLire}
        />
      )}
      <Bouton variante="discret" titre="Retirer" chargement={enCours} onPress={retirer} />
    </Carte>
  );
}

function jour(instant: string): string {
  // Keeps the first ten characters, the year, month and day of an ISO instant. The day is the one
  // written in the string, with no shift to the phone's time zone.
  return dateLisible(instant.slice(0, 10));
}

/** Erases a document for good, once she has said so. */
function useRetrait(pieceId: string, onRetiree?: () => void) {
  const retirerPiece = usePieces((p) => p.retirer);
  // At rest, asking, or erasing. Asking is kept apart so that the button does not spin while the
  // dialogue is open.
  const [etat, setEtat] = useState<'repos' | 'question' | 'retrait'>('repos');

  async function demanderRetrait(): Promise<void> {
    // A touch that comes while the question is open or the file is being erased is ignored, so the
    // dialogue is not stacked.
    if (etat !== 'repos') return;
    setEtat('question');
    const choix = await demander(
      'Retirer cette pièce ?',
      'Le fichier sera effacé de ton téléphone.',
      [
        { cle: 'garder', texte: 'Garder', style: 'annuler' },
        { cle: 'retirer', texte: 'Retirer', style: 'danger' },
      ],
    );
    // Awaited, so the state returns to rest only after the erase is over and a failure has been
    // shown. Any other choice skips straight to rest.
    if (choix === 'retirer') await retirer();
    setEtat('repos');
  }

  async function retirer(): Promise<void> {
    setEtat('retrait');
    // The store answers with a flag. On false the piece is still there, so the parent is not told
    // and she is asked to try again.
    if (await retirerPiece(pieceId)) onRetiree?.();
    else await informer('Pas effacée', "Le fichier n'a pas pu être effacé. Réessaie.");
  }

  // Callers get the version that asks first; the direct erase stays inside the hook.
  return { enCours: etat === 'retrait', retirer: demanderRetrait };
}

/**
 * flex: 1 gives the lines of text the width left beside the small photo, so a long title wraps
 * there.
 */
const fabrique = fabriqueStyles(({ c, espace, texte }) => ({
  rangee: { flexDirection: 'row', gap: espace.m },
  textes: { flex: 1, gap: espace.xs },
  titre: { ...texte.libelle, color: c.ink },
  texte: { ...texte.corpsS, color: c.muted },
}));
