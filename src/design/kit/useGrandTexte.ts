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
  const tailleTexte = useDossier((d) => d.reglages.tailleTexte);
  const { fontScale, width } = useWindowDimensions();
  return width < ETROIT || valeurSousTitre(facteurTexte(tailleTexte) * fontScale);
}
