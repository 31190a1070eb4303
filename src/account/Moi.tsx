import { configuration } from '../core/configuration';
import { EtatVide } from '../design/EtatVide';

export function Moi() {
  return <EtatVide titre="Invité" texte={`Version ${configuration.version ?? ''}`} />;
}
