/*
 * Draws three rows that lead to the plan, the documents and the funding of one project. Their
 * state comes from the open dossier and the pieces store, and each press goes through useChemins,
 * which opens the project before it navigates.
 */
import { phrasePieces } from '../../core/documents/piece';
import { useDossier } from '../../core/projects/useDossier';
import { niveauFini, type ResumeProjet } from '../../core/projects/projets';
import { t } from '../../core/texts/textes';
import * as Icones from '../../design/icones/icones';
import { GroupeLignes } from '../../design/kit/GroupeLignes';
import { Ligne } from '../../design/kit/Ligne';
import { usePieces } from '../../documents/usePieces';
import { TEXTES_ACCUEIL } from './textesAccueil';
import { useChemins } from './useChemins';

/** What there is to see of the project on the card. */
export function RaccourcisProjet({ projet }: { readonly projet: ResumeProjet }) {
  const chemins = useChemins();
  const langue = useDossier((d) => d.reglages.langue);
  // Null stands for a count not yet known, either because reading is not done or because the
  // pieces are unreadable. Zero is a real count and goes to phrasePieces.
  const pieces = usePieces((p) => (p.pret && !p.illisibles ? p.pieces.length : null));
  // Holds more than a yes or no: what niveauFini gives is also printed as the level. If it gives 2
  // while projet.niveau is 3, the row says level 2 and opens the plan. It is false while another
  // project is open, and the row then falls back to projet.niveau and to resuming.
  const fini = useDossier(({ dossier }) => dossier?.id === projet.id && niveauFini(dossier));
  const dire = (cle: keyof typeof TEXTES_ACCUEIL) => t(langue, TEXTES_ACCUEIL[cle]);

  const etatDuPlan = [
    dire(fini ? 'planPret' : 'brouillon'),
    `${dire('niveau')} ${fini || projet.niveau}`,
    dire(fini ? 'ouvrirDocument' : 'continuerRaconter'),
  ];
  return (
    <GroupeLignes>
      <Ligne
        type="navigation"
        icone={Icones.Document}
        titre={dire('monPlan')}
        aide={etatDuPlan.join(' · ')}
        onPress={() => void (fini ? chemins.voirPlan(projet) : chemins.reprendre(projet))}
      />
      <Ligne
        type="navigation"
        icone={Icones.Images}
        titre={dire('mesPieces')}
        // Until they are read, she must not think that they are gone.
        aide={pieces === null ? '…' : phrasePieces(pieces)}
        onPress={() => void chemins.voirPieces(projet)}
      />
      <Ligne
        type="navigation"
        icone={Icones.Billet}
        titre={dire('financements')}
        aide={dire('offres')}
        onPress={() => void chemins.voirFinancements(projet)}
      />
    </GroupeLignes>
  );
}
