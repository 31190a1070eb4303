import { EtatVide } from '../design/EtatVide';

export function Messages() {
  return (
    <EtatVide
      titre="Pas de message pour l'instant."
      texte="On te prévient ici quand il y a du nouveau."
    />
  );
}
