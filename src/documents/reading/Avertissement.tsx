/*
 * Shows her the very image that would go out and waits for her decision: the cropped image when
 * the reading holds one, else the photo stored with the piece. No state lives here. The crop, the
 * busy flag and the message come from the `lecture` that LecturePiece creates with useLecture, and
 * the buttons call back into it, except the last one, which leaves.
 */
import type { Piece } from '../../core/documents/piece';
import { Avis } from '../../design/blocs/Avis';
import { Encart } from '../../design/blocs/Encart';
import { NoteDoc } from '../../design/blocs/NoteDoc';
import * as Icones from '../../design/icones/icones';
import { Bouton } from '../../design/kit/Bouton';
import { TexteTitre } from '../../design/kit/TexteTitre';
import { LIBELLE_NATURE } from '../../engine/papers/reglesPieces';
import { PEUT_RECADRER } from '../../platform/recadrage';
import { ImagePiece, PhotoPiece } from '../ApercuPiece';
import { TEXTE_AVERTISSEMENT, TEXTE_DONNEES, TEXTE_RECADREE } from './lecture';
import type { Lecture } from './useLecture';

export interface AvertissementProps {
  readonly piece: Piece;
  readonly lecture: Lecture;
  readonly onTermine: () => void;
}

/** Before anything is sent: who will read it, and exactly what goes out. */
export function Avertissement({ piece, lecture, onTermine }: AvertissementProps) {
  // `recadree` picks both the preview and the title of the sending button, so the two can't
  // disagree about which image goes out. `oublierRecadree` drops the crop, which brings back the
  // stored photo and its title.
  const { recadree, occupe, message, accepter, recadrer, oublierRecadree } = lecture;
  // While `occupe` holds, the sending button shows that it is loading and the others are disabled,
  // so she can't swap the image or leave halfway.
  return (
    <>
      <TexteTitre role="heading" variante="titreBulle">
        Lire ma photo
      </TexteTitre>
      <Encart texte={TEXTE_AVERTISSEMENT} />
      <NoteDoc>{TEXTE_DONNEES}</NoteDoc>
      {recadree ? (
        <>
          <ImagePiece
            entiere
            uri={`data:image/jpeg;base64,${recadree.base64}`}
            description="Image recadrée qui sera envoyée"
          />
          <Encart texte={TEXTE_RECADREE} />
        </>
      ) : (
        <PhotoPiece entiere piece={piece} description={LIBELLE_NATURE[piece.nature]} />
      )}
      <Avis texte={message} />
      <Bouton
        titre={recadree ? 'Envoyer l’image recadrée' : 'Envoyer pour lecture'}
        icone={Icones.Envoyer}
        chargement={occupe}
        onPress={accepter}
      />
      {recadree && (
        <Bouton
          variante="surface2"
          titre="Envoyer plutôt ma photo gardée"
          desactive={occupe}
          onPress={oublierRecadree}
        />
      )}
      {PEUT_RECADRER && (
        <>
          <Bouton
            variante="surface2"
            titre="Recadrer"
            desactive={occupe}
            onPress={() => recadrer('appareil_photo')}
          />
          <Bouton
            variante="discret"
            titre="Recadrer une image de la galerie"
            desactive={occupe}
            onPress={() => recadrer('galerie')}
          />
        </>
      )}
      <Bouton variante="discret" titre="Non merci" desactive={occupe} onPress={onTermine} />
    </>
  );
}
