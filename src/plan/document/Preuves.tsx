/*
 * Shows what backs the plan's figures and lets her add more. The stored documents feed the summary
 * rows, the thumbnails and the reading sheet. Two local states drive the rest: the id of the
 * document being read, and the theme for which a new one is being asked. While a theme is chosen,
 * its request takes the place of the buttons that propose themes.
 */
import { useState } from 'react';
import type { ProjetOuvert } from '../../core/navigation/AvecProjet';
import { NoteDoc } from '../../design/blocs/NoteDoc';
import { SectionDoc } from '../../design/blocs/SectionDoc';
import * as Icones from '../../design/icones/icones';
import { Bouton } from '../../design/kit/Bouton';
import { MontreNous } from '../../documents/MontreNous';
import { FeuilleLecture } from '../../documents/reading/FeuilleLecture';
import { usePieces } from '../../documents/usePieces';
import { variablesDites } from '../../documents/variablesDesPieces';
import {
  PROPOSITIONS_PIECES,
  THEMES_PROPOSES,
  type ThemePropose,
} from '../../engine/papers/propositionsPieces';
import type { Plan } from '../../engine/plan/plan';
import { Lignes } from './Lignes';
import { lignesPreuves } from './lignesPreuves';
import { PiecesMontrees } from './PiecesMontrees';

export interface PreuvesProps extends ProjetOuvert {
  readonly plan: Plan;
}

/** The documents that back her figures, and the way to show more. */
export function Preuves({ plan, ...projet }: PreuvesProps) {
  // `pret` keeps the invitation from showing too early: until it is true, an empty `pieces` does
  // not yet mean that she has no documents.
  const { pret, pieces, emplacement } = usePieces(({ pret, pieces, emplacement }) => ({
    pret,
    pieces,
    emplacement,
  }));
  // An id rather than the document itself, so the sheet shows the current entry of `pieces`. If
  // that entry goes away, the lookup gives null and the sheet has nothing to read.
  const [lue, setLue] = useState<string | null>(null);
  // Null means that no request is open and the theme buttons are shown.
  const [theme, setTheme] = useState<ThemePropose | null>(null);
  // Built from both the plan's justifications and the documents, so there can be rows here before
  // any document exists; hence the separate length tests below.
  const lignes = lignesPreuves(plan.justifie, pieces);
  return (
    <SectionDoc titre="Tes preuves">
      {lignes.length > 0 && <Lignes lignes={lignes} />}
      {pret && pieces.length === 0 && (
        <NoteDoc>
          Une photo de ton cahier, d’un devis ou de ton local rassure le partenaire. Tu peux en
          montrer quand tu veux, ce n’est pas obligatoire.
        </NoteDoc>
      )}
      {pieces.length > 0 && (
        <PiecesMontrees {...projet} plan={plan} pieces={pieces} onLire={setLue} />
      )}
      {emplacement !== null && (
        <NoteDoc>Tes pièces sont aussi sur ton téléphone : {emplacement}.</NoteDoc>
      )}
      <FeuilleLecture
        piece={pieces.find(({ id }) => id === lue) ?? null}
        onTermine={() => setLue(null)}
      />
      {theme ? (
        <DemandePreuve {...projet} theme={theme} onFermer={() => setTheme(null)} />
      ) : (
        THEMES_PROPOSES.map((propose) => (
          <Bouton
            key={propose}
            titre={PROPOSITIONS_PIECES[propose].libelle}
            icone={Icones.Appareil}
            variante="surface"
            onPress={() => setTheme(propose)}
          />
        ))
      )}
    </SectionDoc>
  );
}

interface DemandePreuveProps extends ProjetOuvert {
  readonly theme: ThemePropose;
  /**
   * Called whether a document was kept or put off, so either way the theme buttons come back.
   */
  readonly onFermer: () => void;
}

function DemandePreuve({ dossier, modele, programme, theme, onFermer }: DemandePreuveProps) {
  const { titre, texte, natures, declencheur } = PROPOSITIONS_PIECES[theme];
  // The request is tied to no question, so its target is described by variables instead: those her
  // answers have given, narrowed to the ones the theme's `declencheur` accepts.
  const dites = variablesDites(dossier.reponses, modele, programme);
  return (
    <MontreNous
      titre={titre}
      texte={texte}
      natures={natures}
      cible={{
        questionId: null,
        sousQuestionId: null,
        element: null,
        variables: [...dites].filter(declencheur),
      }}
      onGardee={onFermer}
      onPlusTard={onFermer}
    />
  );
}
