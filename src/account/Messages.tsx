import { EtatVide } from '../design/blocs/EtatVide';
import { Ecran } from '../design/kit/Ecran';

export function Messages() {
  return (
    <Ecran zoneHaut>
      <EtatVide
        titre="Pas de message pour l'instant."
        texte="On te prévient ici quand il y a du nouveau."
      />
    </Ecran>
  );
}
