/*
 * Draws an empty page with a title, a reason and one button that leads out of it. `PileEcrans`
 * uses it for a screen that failed, and `Introuvable` for an unknown route.
 */
import { useRouter } from 'expo-router';
import { EtatVide } from '../design/blocs/EtatVide';
import { Ecran } from '../design/kit/Ecran';

interface PageVideProps {
  readonly titre: string;
  readonly texte: string;
  readonly onQuitter?: () => void;
}

/** Stands where a screen cannot: it says why, and leads back. */
export function PageVide({ titre, texte, onQuitter }: PageVideProps) {
  const router = useRouter();
  const revenir = () => {
    // Called before leaving, while this page is still in place.
    onQuitter?.();
    // A page opened directly has nothing behind it; going home is then the way out.
    if (router.canGoBack()) router.back();
    else router.dismissTo('/');
  };
  return (
    <Ecran zoneHaut>
      <EtatVide titre={titre} texte={texte} action={{ titre: 'Revenir', onPress: revenir }} />
    </Ecran>
  );
}

export function Introuvable() {
  return (
    <PageVide
      titre="Cette page n’existe pas."
      texte="Ton projet est gardé. Reviens à l’accueil pour continuer."
    />
  );
}
