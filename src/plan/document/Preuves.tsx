import { NoteDoc } from '../../design/blocs/NoteDoc';
import { SectionDoc } from '../../design/blocs/SectionDoc';
import { usePieces } from '../../documents/usePieces';
import type { Plan } from '../../engine/plan/plan';
import { Lignes } from './Lignes';
import { lignesPreuves } from './lignesPreuves';

/** The documents that back her figures. */
export function Preuves({ plan }: { readonly plan: Plan }) {
  const { pret, pieces, emplacement } = usePieces(({ pret, pieces, emplacement }) => ({
    pret,
    pieces,
    emplacement,
  }));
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
      {emplacement !== null && (
        <NoteDoc>Tes pièces sont aussi sur ton téléphone : {emplacement}.</NoteDoc>
      )}
    </SectionDoc>
  );
}
