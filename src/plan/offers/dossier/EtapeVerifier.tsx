/*
 * Lists what stops her from getting this offer, each point with its way back to a question, and
 * then a button to move up to the level asked for. Without blockers a single note shows.
 */
import type { Langue } from '../../../data/schema';
import { NoteDoc } from '../../../design/blocs/NoteDoc';
import { Bouton } from '../../../design/kit/Bouton';
import type { Niveau } from '../../../engine/interview/niveaux';
import { nomMinuscule } from '../../../engine/interview/phrasesNiveau';
import type { DossierLu } from './lireDossier';
import { PointARevoir } from './PointARevoir';

export interface EtapeVerifierProps extends Pick<DossierLu, 'blocages' | 'niveauDemande'> {
  readonly langue: Langue;
  readonly onRevoir: (question: string) => void;
  readonly onMonter: (niveau: Niveau) => void;
}

export function EtapeVerifier({
  blocages,
  niveauDemande,
  langue,
  onRevoir,
  onMonter,
}: EtapeVerifierProps) {
  // This return also hides the level button: niveauDemande counts only when there is at least one
  // blocker.
  if (blocages.length === 0) return <NoteDoc>Rien ne te bloque.</NoteDoc>;
  // The message serves as the React key, so two blockers must not share the same one.
  return (
    <>
      {blocages.map(({ message, question }) => (
        <PointARevoir key={message} message={message} question={question} onRevoir={onRevoir} />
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
