/*
 * Chooses between the offers for the open project and an empty state that sends her to her
 * projects. The list needs both the model and the answers.
 */
import { useRouter } from 'expo-router';
import { useDossier } from '../../../core/projects/useDossier';
import { ROUTES } from '../../../core/routes';
import { EtatVide } from '../../../design/blocs/EtatVide';
import * as Icones from '../../../design/icones/icones';
import { Ecran } from '../../../design/kit/Ecran';
import { OffresDuProjet } from './OffresDuProjet';

/** The funding tab: who may finance the open project. */
export function Financements() {
  const router = useRouter();
  // With no open project, `id` and `reponses` are undefined and the empty state shows. A project
  // with no answer yet still has an object, so it gets its list.
  const { id, modele, reponses } = useDossier(({ modele, dossier }) => ({
    id: dossier?.id,
    modele,
    reponses: dossier?.reponses,
  }));
  // Another project's list opens at its top.
  if (modele && reponses) return <OffresDuProjet key={id} modele={modele} reponses={reponses} />;
  return (
    <Ecran zoneHaut>
      <EtatVide
        icone={Icones.Billet}
        titre="Raconte d'abord ton projet"
        texte="Pour trouver un financement qui te correspond, on a besoin de connaître ton projet."
        action={{ titre: 'Voir mes projets', onPress: () => router.navigate(ROUTES.accueil) }}
      />
    </Ecran>
  );
}
