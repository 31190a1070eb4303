import { FournisseurDossier } from '../core/dossier/FournisseurDossier';
import { FournisseurNotifications } from '../core/FournisseurNotifications';
import { FournisseurSession } from '../core/session/FournisseurSession';
import { FournisseurTheme } from '../design/theme/FournisseurTheme';
import { Coquille } from '../interview/Coquille';

/** Each provider may use those around it. */
export default function Racine() {
  return (
    <FournisseurNotifications>
      <FournisseurSession>
        <FournisseurDossier>
          <FournisseurTheme>
            <Coquille />
          </FournisseurTheme>
        </FournisseurDossier>
      </FournisseurSession>
    </FournisseurNotifications>
  );
}
