/*
 * Shows one answer under its question and hands that question back to the session when she wants
 * to correct it.
 */
import { ReponseDonnee } from '../conversation/ReponseDonnee';
import { intitule } from './affichage';
import type { ReponseLue } from './reponsesLues';
import type { Seance } from './useSeance';

export interface ReponseCorrigeableProps extends ReponseLue {
  readonly seance: Seance;
}

/** One of her answers, and the way to its question. */
export function ReponseCorrigeable({ seance, posee, reponse }: ReponseCorrigeableProps) {
  // Also part of the button's label, which tells apart the buttons of several answers.
  const question = intitule(seance, posee);
  return (
    <ReponseDonnee
      question={question}
      reponse={reponse}
      libelleCorriger={`Corriger : ${question}`}
      onCorriger={() => seance.corriger(posee)}
    />
  );
}
