/*
 * Asks for a supporting document and, once it is kept, offers to have its photo read before
 * handing it to the owner. One hook holds the state and the capture element, and two components
 * lay it out: one as a card, the other split between the two places of a frame. A piece whose
 * reading is not offered goes straight to the owner. Any other is held in state until the reading
 * ends or is declined, and closing the reading sheet only returns to the offer.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { CiblePiece, Piece } from '../core/documents/piece';
import { BoutonRapide } from '../design/blocs/BoutonRapide';
import { LienSeul } from '../design/blocs/LienSeul';
import { ReponsesRapides } from '../design/blocs/ReponsesRapides';
import { TitreFeuille } from '../design/blocs/TitreFeuille';
import * as Icones from '../design/icones/icones';
import { Bouton } from '../design/kit/Bouton';
import type { Cadre } from '../design/kit/cadre';
import { Carte } from '../design/kit/Carte';
import { EnVueAlors, EnVueDAbord } from '../design/kit/EnVue';
import { FeuilleBas } from '../design/kit/FeuilleBas';
import { PastilleIcone } from '../design/kit/PastilleIcone';
import { Texte } from '../design/kit/Texte';
import { TexteTitre } from '../design/kit/TexteTitre';
import { useLuDAbord } from '../design/kit/useLuDAbord';
import { fabriqueStyles, useStyles } from '../design/theme/useStyles';
import type { NaturesPossibles } from '../engine/papers/propositionsPieces';
import type { CodeNature } from '../engine/papers/reglesPieces';
import { ApercuPiece } from './ApercuPiece';
import { CaptureDemandee, iconeNature } from './CaptureDemandee';
import { FeuilleLecture } from './reading/FeuilleLecture';
import { proposerLectureApresPrise } from './reading/lecture';
import { usePieces } from './usePieces';

export interface MontreNousProps {
  readonly titre: string;
  readonly texte: string;
  /**
   * Order counts: the first nature is the one the capture starts on, and its icon heads the
   * request even if another is picked later.
   */
  readonly natures: NaturesPossibles;
  readonly cible: CiblePiece;
  /** The document is kept, and its reading is over or declined. */
  readonly onGardee: (piece: Piece) => unknown;
  /**
   * Reached from the button of the request and also from inside the capture, which receives the
   * same callback.
   */
  readonly onPlusTard: () => void;
  /** Without it this is a card of its own. */
  readonly cadre?: Cadre;
}

/** Asks for a document that backs what she has just told, then offers to have its photo read. */
export function MontreNous({ cadre, ...demande }: MontreNousProps) {
  // The two forms are different components, so a frame that appears or disappears during use would
  // mount the other one and lose a piece held in state.
  return cadre ? <DansLeFil {...demande} cadre={cadre} /> : <EnCarte {...demande} />;
}

type Demande = Omit<MontreNousProps, 'cadre'>;

/** What the two forms have in common: a capture that opens, then the offer to read what it took. */
function useDemande({ natures, cible, onGardee, onPlusTard }: Demande) {
  // Only the first render reads natures[0]. A later change of the list does not move the choice.
  const [nature, setNature] = useState<CodeNature>(natures[0]);
  const [captureOuverte, setCaptureOuverte] = useState(false);
  // Null means the document is still being asked for. Once set, both forms switch from the request
  // to the offer, and nothing here sets it back.
  const [gardee, setGardee] = useState<Piece | null>(null);
  const [lectureOuverte, setLectureOuverte] = useState(false);
  // As it is stored now: she may have agreed to a reading since.
  const aJour = usePieces(({ pieces }) => pieces.find(({ id }) => id === gardee?.id));

  // The capture calls this in place of the owner's callback. When no reading is offered, it
  // returns the owner's own answer, so the capture gets that answer and not a fixed one. Otherwise
  // the owner hears nothing yet and the piece waits in state.
  function garder(piece: Piece): unknown {
    if (!proposerLectureApresPrise(piece)) return onGardee(piece);
    setGardee(piece);
    // The frame form keeps its capture sheet mounted after a piece is held, so without this the
    // sheet would stay open over the offer.
    setCaptureOuverte(false);
    // The piece is accepted at this stage whatever the owner says later, so the capture gets true
    // without waiting.
    return true;
  }

  // Both forms read the same set and use what they need. The piece is the stored one when the
  // store has its id, and otherwise the copy handed over by the capture, so the offer does not
  // vanish if the store has no such entry.
  return {
    piece: aJour ?? gardee,
    captureOuverte,
    lectureOuverte,
    montrer: () => setCaptureOuverte(true),
    cacher: () => setCaptureOuverte(false),
    lire: () => setLectureOuverte(true),
    // Closes the reading without telling the owner. The piece stays held, so the offer with its
    // two buttons is there again.
    cesserDeLire: () => setLectureOuverte(false),
    capture: (
      <CaptureDemandee
        natures={natures}
        nature={nature}
        onNature={setNature}
        cible={cible}
        onGardee={garder}
        onPlusTard={onPlusTard}
      />
    ),
  };
}

/** Where the interview asks. */
function DansLeFil({ cadre, ...demande }: Demande & { readonly cadre: Cadre }) {
  const styles = useStyles(fabrique);
  const luDAbord = useLuDAbord();
  const { titre, texte, natures, onGardee, onPlusTard } = demande;
  // All state lives in the hook. This form also takes cacher, because its capture stands in a
  // sheet that can be closed without taking anything.
  const { piece, capture, captureOuverte, lectureOuverte, montrer, cacher, lire, cesserDeLire } =
    useDemande(demande);
  // Does nothing while no piece is held. It serves both "Pas maintenant" and the end of the
  // reading, so the owner gets the piece by the same path in either case.
  const finir = () => piece && onGardee(piece);

  // The frame is called as a plain function with two parts: what is shown in fil, and what is
  // touched in barre. Both sheets sit in barre outside the choice of buttons, so they stay mounted
  // when the request turns into the offer. The reading sheet gets null until it is opened.
  return cadre({
    fil: piece ? (
      <>
        <ApercuPiece piece={piece} description="Photo gardée" badge="Photo gardée" />
        <OffreDeLire />
      </>
    ) : (
      <EnVueDAbord>
        <View role="group" aria-label={titre}>
          <Carte pad>
            <View style={styles.tete}>
              <PastilleIcone icone={iconeNature(natures[0])} taille="m" />
              <TexteTitre ref={luDAbord} role="heading" variante="titreCarte" style={styles.titre}>
                {titre}
              </TexteTitre>
            </View>
            <Texte style={styles.texteL}>{texte}</Texte>
          </Carte>
        </View>
      </EnVueDAbord>
    ),
    barre: (
      <>
        {piece ? (
          <>
            <Bouton titre="Lire ma photo" icone={Icones.Loupe} onPress={lire} />
            <LienSeul titre="Pas maintenant" onPress={finir} />
          </>
        ) : (
          <ReponsesRapides>
            <BoutonRapide
              titre="Montrer"
              icone={Icones.Appareil}
              genre="principal"
              onPress={montrer}
            />
            <BoutonRapide titre="Plus tard" onPress={onPlusTard} />
          </ReponsesRapides>
        )}
        <FeuilleBas
          visible={captureOuverte}
          onFermer={cacher}
          libelleFermer="Fermer"
          accessibilityLabel={titre}
        >
          <TitreFeuille texte={titre} />
          {capture}
        </FeuilleBas>
        <FeuilleLecture
          piece={lectureOuverte ? piece : null}
          onTermine={finir}
          onFermer={cesserDeLire}
        />
      </>
    ),
  });
}

/**
 * Only the words of the offer. The buttons that answer it are in barre, so this needs neither the
 * piece nor a callback.
 */
function OffreDeLire() {
  const styles = useStyles(fabrique);
  // Under the photo it would be out of sight.
  return (
    <EnVueAlors moment="offre" style={styles.offre}>
      <TexteTitre role="heading" variante="titreBulle">
        Ta photo est gardée.
      </TexteTitre>
      <Texte style={styles.texte}>
        <Texte style={styles.fort}>Tu veux que je la lise pour proposer tes chiffres ?</Texte>
        {' Tu relis et tu confirmes.'}
      </Texte>
    </EnVueAlors>
  );
}

/** Where the plan asks. */
function EnCarte(demande: Demande) {
  const styles = useStyles(fabrique);
  const { titre, texte, natures, onGardee, onPlusTard } = demande;
  // No cacher here: the capture opens inside the card in place of the two buttons, with no sheet
  // to close. It ends when a piece is held or through "Plus tard".
  const { piece, capture, captureOuverte, lectureOuverte, montrer, lire, cesserDeLire } =
    useDemande(demande);
  // With a piece held, the whole request is replaced, capture included, so this form does not
  // depend on captureOuverte being false.
  if (piece) {
    // Defined after the check, so the piece cannot be null and the call needs no guard of its own.
    const finir = () => onGardee(piece);
    return (
      <View role="group" aria-label="Photo gardée">
        <Carte pad ton="doux">
          <TexteTitre role="heading" variante="titreBulle" style={styles.vert}>
            Ta photo est gardée
          </TexteTitre>
          <Texte style={styles.texte}>
            Tu veux que l’appli la lise pour proposer tes chiffres ? Tu relis et tu confirmes.
          </Texte>
          <Bouton titre="Lire ma photo" icone={Icones.Loupe} onPress={lire} />
          <Bouton variante="discret" titre="Pas maintenant" onPress={finir} />
        </Carte>
        <FeuilleLecture
          piece={lectureOuverte ? piece : null}
          onTermine={finir}
          onFermer={cesserDeLire}
        />
      </View>
    );
  }
  // Still asking. Opening the capture swaps the two buttons for it, while the title and text above
  // stay in place.
  return (
    <View role="group" aria-label={titre}>
      <Carte pad ton="doux">
        <View style={styles.tete}>
          <PastilleIcone icone={iconeNature(natures[0])} ton="plein" />
          <TexteTitre role="heading" variante="titreBulle" style={[styles.titre, styles.vert]}>
            {titre}
          </TexteTitre>
        </View>
        <Texte style={styles.texte}>{texte}</Texte>
        {captureOuverte ? (
          capture
        ) : (
          <>
            <Bouton titre="Montrer" icone={Icones.Appareil} onPress={montrer} />
            <Bouton variante="discret" titre="Plus tard" onPress={onPlusTard} />
          </>
        )}
      </Carte>
    </View>
  );
}

/**
 * Shared by the card, the frame form and the offer. In a row with the icon, flex: 1 gives the
 * title the width that is left, so a long one wraps instead of pushing out of the card.
 */
const fabrique = fabriqueStyles(({ c, espace, poids, texte }) => ({
  tete: { flexDirection: 'row', alignItems: 'center', gap: espace.m },
  titre: { flex: 1 },
  vert: { color: c.pos },
  offre: { gap: espace.s },
  texte: { ...texte.corps, color: c.inkDoux },
  texteL: { ...texte.corpsL, color: c.inkDoux },
  fort: { fontWeight: poids.gras, color: c.ink },
}));
