import { FournisseurDossier } from '../core/projects/FournisseurDossier';
import { FournisseurNotifications } from '../core/notifications/FournisseurNotifications';
import { FournisseurSession } from '../core/session/FournisseurSession';
import { FournisseurTheme } from '../design/theme/FournisseurTheme';
import { FournisseurPieces } from '../documents/FournisseurPieces';
import { Coquille } from '../shell/Coquille';
import { FournisseurSuiviQv } from '../tracking/FournisseurSuiviQv';

/** A screen opened by its address has the tabs underneath, so that "back" leads somewhere. */
export const unstable_settings = { anchor: '(onglets)' };

/** Each provider may use those around it. */
export default function Racine() {
  return (
    <FournisseurNotifications>
      <FournisseurSession>
        <FournisseurDossier>
          <FournisseurTheme>
            <FournisseurPieces>
              <FournisseurSuiviQv>
                <Coquille />
              </FournisseurSuiviQv>
            </FournisseurPieces>
          </FournisseurTheme>
        </FournisseurDossier>
      </FournisseurSession>
    </FournisseurNotifications>
  );
}
