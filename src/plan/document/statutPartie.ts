import type { MotDoc } from '../../design/blocs/MotStatut';
import * as Icones from '../../design/icones/icones';

export type StatutPartie = 'redige' | 'attente';

export const MOT_STATUT_PARTIE: Readonly<Record<StatutPartie, MotDoc>> = {
  redige: { genre: 'pos', texte: 'Rédigé', icone: Icones.Coche },
  attente: { genre: 'warn', texte: 'En attente', icone: Icones.Horloge },
};

/** A part waits as long as it has something to tell, unless the server has written around it. */
export function statutPartie(texte: string, redigee: boolean): StatutPartie {
  if (redigee) return 'redige';
  return !texte.trim() || /à raconter/i.test(texte) ? 'attente' : 'redige';
}
