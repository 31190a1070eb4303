import { useDossier } from '../../core/projects/useDossier';
import { Encart } from './Encart';

/** Says that what she told last is not stored yet, and goes by itself once it is. */
export function BandeauMemoire() {
  const pleine = useDossier((d) => d.memoirePleine);
  return pleine ? (
    <Encart
      annonce
      texte="Ton téléphone n’a plus de place. Tes dernières réponses ne sont pas encore gardées : laisse l’appli ouverte et supprime quelques photos ou vidéos."
    />
  ) : null;
}
