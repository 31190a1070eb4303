import { EtatVide } from '../design/EtatVide';

export function Accueil() {
  return (
    <EtatVide
      titre="Ton zembrio commence ici"
      texte="Raconte ton projet à la voix. On écrit le plan, tu le partages."
    />
  );
}
