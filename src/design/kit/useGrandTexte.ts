import { useWindowDimensions } from 'react-native';
import { useDossier } from '../../core/projects/FournisseurDossier';
import { facteurTexte } from '../../core/projects/reglages';
import { valeurSousTitre } from './mesures';

/** Whether the letters are so large, by the app's setting or the phone's, that what stands side by side no longer fits. */
export function useGrandTexte(): boolean {
  const tailleTexte = useDossier((d) => d.reglages.tailleTexte);
  const { fontScale } = useWindowDimensions();
  return valeurSousTitre(facteurTexte(tailleTexte) * fontScale);
}
