/*
 * Shows the photo that answers a question, or the card that takes one, and moves between the two.
 * The id read from `valeur` is looked up among the stored pieces: a piece that is found is shown
 * with a link to replace it, and otherwise the card stands ready. What is taken goes to the caller
 * through `onPrise`, whose reply decides whether the card closes. A `cadre` given by the caller
 * places body and bar; without one they stand in a column.
 */
import { useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import type { CiblePiece, Piece } from '../../core/documents/piece';
import type { Valeur } from '../../data/schema';
import { Avis } from '../../design/blocs/Avis';
import { LienSeul } from '../../design/blocs/LienSeul';
import * as Icones from '../../design/icones/icones';
import { Bouton } from '../../design/kit/Bouton';
import { enColonne, type Cadre } from '../../design/kit/cadre';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { ApercuPiece } from '../../documents/ApercuPiece';
import type { NatureDemandee } from '../../documents/natureDeQuestion';
import { SaisiePiece } from '../../documents/SaisiePiece';
import type { DemandeCapture } from '../../documents/useCapture';
import { usePieces } from '../../documents/usePieces';
import { idDeRef } from '../../engine/papers/reglesPieces';

export interface PhotoReponseProps extends NatureDemandee, Pick<DemandeCapture, 'onTravail'> {
  readonly valeur: Valeur | undefined;
  readonly cible: CiblePiece;
  readonly cadre?: Cadre;
  /** Left out in a form, whose own button keeps the photo with the rest. */
  readonly onGarder?: (piece: Piece) => void;
  /** She keeps a photo that she has just taken, in place of `ancienne`. `false`: it cannot be. */
  readonly onPrise: (piece: Piece, ancienne: Piece | null) => unknown;
  readonly message?: string;
}

/** The photo that answers, and the card that takes it or another one. */
export function PhotoReponse({
  valeur,
  cadre,
  onGarder,
  onPrise,
  message = '',
  ...demande
}: PhotoReponseProps) {
  const styles = useStyles(fabrique);
  const disposer = cadre ?? enColonne;
  const id = idDeRef(valeur);
  // Null for an answer without a photo, and also for an id that the store does not hold; `pret` is
  // what separates the second case from a store still loading.
  const { pret, piece } = usePieces(({ pret, pieces }) => ({
    pret,
    piece: pieces.find((autre) => autre.id === id) ?? null,
  }));
  const [remplace, setRemplace] = useState(false);

  async function prendre(prise: Piece): Promise<unknown> {
    // The piece shown until now goes along, so that the caller knows which one is being replaced.
    // Only a strict `false` leaves the card open: a caller that returns nothing has accepted.
    const reponse = await onPrise(prise, piece);
    if (reponse !== false) setRemplace(false);
    return reponse;
  }

  // Waits only when there is an id to look up. Without an answer the card comes at once, whatever
  // the state of the store.
  if (id !== null && !pret && !remplace)
    return disposer({ fil: <ActivityIndicator />, barre: null });
  if (piece && !remplace) {
    return disposer({
      fil: <ApercuPiece piece={piece} description="Photo gardée" badge="Photo gardée" />,
      barre: (
        <>
          {onGarder && (
            <Bouton
              titre="Garder cette photo"
              icone={Icones.Coche}
              onPress={() => onGarder(piece)}
            />
          )}
          <LienSeul titre="Remplacer" icone={Icones.Appareil} onPress={() => setRemplace(true)} />
        </>
      ),
    });
  }
  const avis = <Avis texte={message} />;
  const carte = {
    ...demande,
    titreGarder: 'Garder cette photo',
    onGardee: prendre,
    directe: !onGarder,
  };
  // Offered only when there is a photo to go back to. It just closes the card: `onPrise` has not
  // been called, so the answer is still the former one.
  const retour = piece && (
    <LienSeul titre="Garder l’ancienne photo" onPress={() => setRemplace(false)} />
  );
  if (cadre) {
    // Slips the notice above the card's body and the way back under its bar, inside the caller's
    // own layout.
    const avecAvis: Cadre = ({ fil, barre }) =>
      cadre({
        fil: (
          <View style={styles.fil}>
            {avis}
            {fil}
          </View>
        ),
        barre: (
          <>
            {barre}
            {retour}
          </>
        ),
      });
    return <SaisiePiece {...carte} cadre={avecAvis} />;
  }
  return (
    <View style={styles.fil}>
      {avis}
      <SaisiePiece {...carte} />
      {retour}
    </View>
  );
}

const fabrique = fabriqueStyles(({ espace }) => ({ fil: { gap: espace.m } }));
