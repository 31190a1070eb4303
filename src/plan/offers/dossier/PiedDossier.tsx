import { Avis } from '../../../design/blocs/Avis';
import * as Icones from '../../../design/icones/icones';
import { Bouton } from '../../../design/kit/Bouton';

export interface PiedDossierProps {
  /** A recording waits for its text: the dossier would leave with a hole. */
  readonly bloque: boolean;
  readonly partage: 'non' | 'en_cours' | 'echec';
  readonly onPartager: () => void;
}

export function PiedDossier({ bloque, partage, onPartager }: PiedDossierProps) {
  return (
    <>
      {bloque && <Avis texte="Un vocal n’est pas encore écrit : vérifie-le d’abord." />}
      {partage === 'echec' && <Avis texte="Le PDF n'a pas pu être créé. Réessaie." />}
      <Bouton
        titre="Partager le dossier en PDF"
        icone={Icones.Partager}
        desactive={bloque}
        chargement={partage === 'en_cours'}
        onPress={onPartager}
      />
    </>
  );
}
