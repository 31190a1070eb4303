import { useWindowDimensions } from 'react-native';
import { useDossier } from '../../core/projects/useDossier';
import { facteurTexte } from '../../core/settings/reglages';
import { valeurSousTitre } from './mesures';

/** The cheapest phones are 320 wide. */
const ETROIT = 350;

/**
 * Whether the letters are so large, by the app's setting or the phone's, or the screen so narrow, that
 * what stands side by side no longer fits.
 */
export function useGrandTexte(): boolean {
  const { width } = useWindowDimensions();
  const echelle = useEchelleTexte();
  return width < ETROIT || valeurSousTitre(echelle);
}

/** Whether not even three short words fit side by side: the app's largest letters on a phone that has large ones. */
export function useTexteEnorme(): boolean {
  return useEchelleTexte() > 1.5;
}

function useEchelleTexte(): number {
  const tailleTexte = useDossier((d) => d.reglages.tailleTexte);
  return facteurTexte(tailleTexte) * useWindowDimensions().fontScale;
}
