/*
 * Draws the step that the reading of one photo has reached. LecturePiece first settles whether
 * this kind of document can be read at all; EtapeLecture then holds the one useLecture state and
 * shares it with the warning and the two reviews. Their buttons call into that state, it changes
 * `etape`, and the switch draws the next view.
 */
import { ActivityIndicator, View } from 'react-native';
import type { Piece } from '../../core/documents/piece';
import { Avis } from '../../design/blocs/Avis';
import { Bouton } from '../../design/kit/Bouton';
import { Texte } from '../../design/kit/Texte';
import { TexteTitre } from '../../design/kit/TexteTitre';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';
import type { NatureLecture } from '../../engine/papers/champsLecture';
import { PEUT_RECADRER } from '../../platform/recadrage';
import { Avertissement } from './Avertissement';
import { natureLecture } from './lecture';
import { RevueDocument } from './RevueDocument';
import { RevueOperations } from './RevueOperations';
import { useLecture } from './useLecture';

export interface LecturePieceProps {
  /** The card is a new one for each document: give it the document's id as its key. */
  readonly piece: Piece;
  /** She leaves the card, whatever came of the reading. */
  readonly onTermine: () => void;
}

/**
 * Has one photo read by the server, once she agrees. She checks what was read: nothing is kept, and no
 * answer changes, before she confirms it.
 */
export function LecturePiece(props: LecturePieceProps) {
  const styles = useStyles(fabrique);
  // A nature that can't be read draws nothing. The check sits here, outside EtapeLecture, because
  // useLecture needs a real nature and a hook can't be called after an early return that is only
  // sometimes taken.
  const nature = natureLecture(props.piece.nature);
  if (!nature) return null;
  return (
    <View role="group" aria-label="Lire ma photo" style={styles.carte}>
      <EtapeLecture {...props} nature={nature} />
    </View>
  );
}

function EtapeLecture({
  piece,
  nature,
  onTermine,
}: LecturePieceProps & { readonly nature: NatureLecture }) {
  const { c } = useTheme();
  const styles = useStyles(fabrique);
  const lecture = useLecture(piece, nature);
  const { etape } = lecture;
  // The name of the step tells TypeScript which fields it carries, so `message`, `lignes` or
  // `info` can be read only in their own case. There is no default: a new step needs a case here.
  switch (etape.nom) {
    case 'avertissement':
      return <Avertissement piece={piece} lecture={lecture} onTermine={onTermine} />;
    case 'envoi':
      return (
        <>
          <ActivityIndicator size="large" color={c.green} />
          <TexteTitre role="heading" variante="titreBulle" style={styles.centre}>
            On lit ta photo…
          </TexteTitre>
          <Texte style={[styles.texte, styles.centre]}>Ça peut prendre un moment.</Texte>
          <Bouton variante="surface2" titre="Annuler" onPress={lecture.annuler} />
        </>
      );
    // The remedy chooses the buttons. `reessayer` sends again directly, without going back through
    // the warning; any other remedy can only be closed, and `recadrer` adds the cropping button
    // where the platform has it.
    case 'erreur':
      return (
        <>
          <Avis texte={etape.message} />
          {etape.remede === 'reessayer' ? (
            <>
              <Bouton titre="Réessayer" onPress={lecture.envoyer} />
              <Bouton variante="discret" titre="Plus tard" onPress={onTermine} />
            </>
          ) : (
            <Bouton titre="Fermer" onPress={onTermine} />
          )}
          {etape.remede === 'recadrer' && PEUT_RECADRER && (
            <Bouton
              variante="surface2"
              titre="Recadrer"
              onPress={() => lecture.recadrer('appareil_photo')}
            />
          )}
        </>
      );
    // The review copies `lignes` into its own state when it mounts, so her ticks and corrections
    // live there and not in the step.
    case 'revue':
      return (
        <RevueOperations
          piece={piece}
          lues={etape.lignes}
          lecture={lecture}
          onTermine={onTermine}
        />
      );
    // The spread passes the step's values and quoted text. `nom` goes along with them and isn't
    // read.
    case 'document':
      return <RevueDocument {...etape} lecture={lecture} onTermine={onTermine} />;
    // `info` is the sentence that the review gave when it confirmed. The card stays until she
    // presses the button, so she has time to read it.
    case 'termine':
      return (
        <>
          <Texte role="alert" aria-live="polite" style={styles.info}>
            {etape.info}
          </Texte>
          <Bouton titre="D’accord" onPress={onTermine} />
        </>
      );
  }
}

const fabrique = fabriqueStyles(({ c, espace, texte }) => ({
  carte: { gap: espace.x14 },
  centre: { textAlign: 'center' },
  texte: { ...texte.corps, color: c.inkDoux },
  info: { ...texte.corps, color: c.pos },
}));
