/*
 * Lists the admin pages and pushes the chosen one. The rows come entirely from the table below, so
 * a new page needs one entry there and no change to the drawing.
 */
import { useRouter } from 'expo-router';
import { ROUTES } from '../../core/routes';
import { LigneAction } from '../../design/blocs/LigneAction';
import * as Icones from '../../design/icones/icones';
import { Ecran } from '../../design/kit/Ecran';
import { GroupeLignes } from '../../design/kit/GroupeLignes';
import { EnTeteAdmin } from './AdminLecture';

/**
 * Each entry is icon, title, detail and route, in the order the map below unpacks them. `as const`
 * keeps them as fixed tuples, so each position has its own type. The route is also the React key
 * and must stay unique.
 */
const PAGES = [
  [Icones.Horloge, 'Mesures d’usage', 'Parcours commencés, fiches, partages', ROUTES.adminMesures],
  [Icones.Billet, 'Catalogue des offres', 'Brouillons compris', ROUTES.adminOffres],
  [Icones.Maison, 'Modèles métier', 'Version et statut de validation', ROUTES.adminModeles],
  [Icones.Crayon, 'Prompts', 'Lecture des gabarits du serveur', ROUTES.adminPrompts],
  [Icones.Personne, 'Partenaires', 'Déduits des offres', ROUTES.adminPartenaires],
] as const;

export function AdminAccueil() {
  const router = useRouter();
  return (
    <Ecran>
      <EnTeteAdmin titre="Administration" />
      <GroupeLignes>
        {PAGES.map(([icone, titre, detail, route]) => (
          <LigneAction
            key={route}
            icone={icone}
            titre={titre}
            detail={detail}
            onPress={() => router.push(route)}
          />
        ))}
      </GroupeLignes>
    </Ecran>
  );
}
