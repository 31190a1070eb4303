import type { Langue } from '../../../data/schema';
import { Encart } from '../../../design/blocs/Encart';
import { NoteDoc } from '../../../design/blocs/NoteDoc';
import { Bouton } from '../../../design/kit/Bouton';
import type { Niveau } from '../../../engine/interview/niveaux';
import { nomMinuscule } from '../../../engine/interview/phrasesNiveau';
import type { DossierLu } from './lireDossier';

export interface EtapeVerifierProps extends Pick<DossierLu, 'blocages' | 'niveauDemande'> {
  readonly langue: Langue;
  readonly onMonter: (niveau: Niveau) => void;
}

export function EtapeVerifier({ blocages, niveauDemande, langue, onMonter }: EtapeVerifierProps) {
  if (blocages.length === 0) return <NoteDoc>Rien ne te bloque.</NoteDoc>;
  return (
    <>
      {blocages.map(({ id, message }) => (
        <Encart key={id} texte={message} />
      ))}
      {niveauDemande !== null && (
        <Bouton
          titre={`Passer au plan ${nomMinuscule(niveauDemande, langue)}`}
          variante="secondaire"
          onPress={() => onMonter(niveauDemande)}
        />
      )}
    </>
  );
}
