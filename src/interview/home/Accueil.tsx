import { useDossier } from '../../core/projects/useDossier';
import { Bienvenue } from './Bienvenue';
import { MesProjets } from './MesProjets';

/** The home tab: an invitation, then her projects. */
export function Accueil() {
  const projets = useDossier((d) => d.projets);
  return projets.length === 0 ? <Bienvenue /> : <MesProjets projets={projets} />;
}
