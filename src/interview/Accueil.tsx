/*
 * Shows the home screen before any project exists: a memory banner above an empty state that
 * invites the user to speak.
 */
import { BandeauMemoire } from '../design/blocs/BandeauMemoire';
import { EtatVide } from '../design/blocs/EtatVide';
import { Ecran } from '../design/kit/Ecran';

export function Accueil() {
  return (
    <Ecran zoneHaut>
      <BandeauMemoire />
      <EtatVide
        titre="Ton zembrio commence ici"
        texte="Raconte ton projet à la voix. On écrit le plan, tu le partages."
      />
    </Ecran>
  );
}
