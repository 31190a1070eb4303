/*
 * Shows a fixed empty state that asks her to tell of her project before any financing.
 */
import { EtatVide } from '../design/blocs/EtatVide';
import { Ecran } from '../design/kit/Ecran';

export function Financements() {
  return (
    <Ecran zoneHaut>
      <EtatVide
        titre="Raconte d'abord ton projet"
        texte="Pour trouver un financement qui te correspond, on a besoin de connaître ton projet."
      />
    </Ecran>
  );
}
