import { EtatVide } from '../design/EtatVide';

export function Financements() {
  return (
    <EtatVide
      titre="Raconte d'abord ton projet"
      texte="Pour trouver un financement qui te correspond, on a besoin de connaître ton projet."
    />
  );
}
