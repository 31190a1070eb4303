import { configuration } from '../core/configuration';
import { EtatVide } from '../design/blocs/EtatVide';
import { Ecran } from '../design/kit/Ecran';

export function Moi() {
  return (
    <Ecran zoneHaut>
      <EtatVide titre="Invité" texte={`Version ${configuration.version ?? ''}`} />
    </Ecran>
  );
}
