import { useRouter } from 'expo-router';
import { EtatVide } from '../design/blocs/EtatVide';
import { Ecran } from '../design/kit/Ecran';

/** Stands where a screen cannot: it says why, and leads back. */
export function PageVide({ titre, texte }: { readonly titre: string; readonly texte: string }) {
  const router = useRouter();
  const revenir = () => (router.canGoBack() ? router.back() : router.dismissTo('/'));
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
