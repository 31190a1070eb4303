/*
 * Lists the open project's documents, grouped by step, with a card saying where their copies are
 * and a sheet for reading one. Pieces draws from the documents store and keeps only the id of the
 * document being read. Pressing a thumbnail sets that id, and the sheet clears it when done.
 */
import { useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { AvecProjet } from '../core/navigation/AvecProjet';
import { phrasePieces } from '../core/documents/piece';
import { EnTete } from '../design/blocs/EnTete';
import { NoteDoc } from '../design/blocs/NoteDoc';
import { SectionDoc } from '../design/blocs/SectionDoc';
import { Carte } from '../design/kit/Carte';
import { Ecran } from '../design/kit/Ecran';
import { Texte } from '../design/kit/Texte';
import { TexteTitre } from '../design/kit/TexteTitre';
import { fabriqueStyles, useStyles } from '../design/theme/useStyles';
import { useTheme } from '../design/theme/useTheme';
import { LIBELLE_ETAPE } from '../engine/papers/reglesPieces';
import { MESSAGE_REFUS } from './erreurPiece';
import { FeuilleLecture } from './reading/FeuilleLecture';
import { usePieces } from './usePieces';
import { VignettePiece } from './VignettePiece';

/**
 * Shown only once loading is over and the list is empty for a reason other than unreadable
 * documents.
 */
const AUCUNE_PIECE =
  'Tu n’as encore montré aucune pièce. Une photo de ton cahier, d’un devis ou de ton local rassure le partenaire. Tu peux en montrer depuis ton plan, quand l’appli te le propose : ce n’est pas obligatoire.';

/** Every document of the open project, and where their copies are on the phone. */
export function MesPieces() {
  return <AvecProjet>{() => <Pieces />}</AvecProjet>;
}

function Pieces() {
  const { c } = useTheme();
  const { pret, pieces, illisibles, emplacement } = usePieces((p) => ({
    pret: p.pret,
    pieces: p.pieces,
    illisibles: p.illisibles,
    emplacement: p.emplacement,
  }));
  // An id rather than the document itself: the document is looked up again at each drawing, so the
  // sheet gets its current state, or null once it has left the list.
  const [lue, setLue] = useState<string | null>(null);
  // Until pret the spinner stands in for the count and the empty card. When the documents are
  // unreadable the count is withheld too, since "none" would be misleading, and an empty list
  // shows the refusal message instead.
  return (
    <Ecran>
      <EnTete
        long
        titre="Mes pièces"
        sousTitre={pret && !illisibles ? phrasePieces(pieces.length) : undefined}
        retour={{ libelle: 'Retour' }}
      />
      {!pret && <ActivityIndicator color={c.green} />}
      {emplacement !== null && <SurLeTelephone emplacement={emplacement} />}
      {pret && pieces.length === 0 && (
        <Carte pad>
          <NoteDoc>{illisibles ? MESSAGE_REFUS.illisible : AUCUNE_PIECE}</NoteDoc>
        </Carte>
      )}
      {Object.entries(LIBELLE_ETAPE).map(([etape, libelle]) => {
        // Sections come in the order of LIBELLE_ETAPE, and a step with no document draws nothing.
        // A document whose step has no label there would count in the subtitle but appear in no
        // section.
        const siennes = pieces.filter((piece) => piece.etape === etape);
        return (
          siennes.length > 0 && (
            <SectionDoc key={etape} titre={libelle}>
              {siennes.map((piece) => (
                <VignettePiece key={piece.id} piece={piece} onLire={() => setLue(piece.id)} />
              ))}
            </SectionDoc>
          )
        );
      })}
      <FeuilleLecture
        piece={pieces.find(({ id }) => id === lue) ?? null}
        onTermine={() => setLue(null)}
      />
    </Ecran>
  );
}

/**
 * The location is set into the middle of a sentence, after "puis" and before the full stop, so it
 * has to read as an instruction and bring no final stop of its own.
 */
function SurLeTelephone({ emplacement }: { readonly emplacement: string }) {
  const styles = useStyles(fabrique);
  return (
    <Carte pad ton="doux">
      <TexteTitre role="heading" variante="titreBulle">
        Sur ton téléphone
      </TexteTitre>
      <Texte style={styles.texte}>Ouvre l&apos;application Fichiers, puis {emplacement}.</Texte>
    </Carte>
  );
}

const fabrique = fabriqueStyles(({ c, texte }) => ({
  texte: { ...texte.corps, color: c.inkDoux },
}));
