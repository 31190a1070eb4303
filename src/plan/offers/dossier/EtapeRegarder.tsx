/*
 * Lists the criteria of the credit grid, each with a badge for how the project stands on it. The
 * rows get no onPress, so they only inform and cannot be pressed.
 */
import type { Langue } from '../../../data/schema';
import type { BadgeProps } from '../../../design/kit/Badge';
import { GroupeLignes } from '../../../design/kit/GroupeLignes';
import type { EvaluationGrille } from '../../../engine/finances/grilleCredit';
import { texte } from '../../../engine/formulas/format';
import { LigneBadge } from './LigneBadge';

type Critere = EvaluationGrille['criteres'][number];

/**
 * The Record type asks for a badge for each status, so a new one in the grid will not compile
 * until it has its word and tone.
 */
const BADGES: Readonly<Record<Critere['statut'], BadgeProps>> = {
  ok: { texte: 'Bon', ton: 'vert' },
  alerte: { texte: 'Juste', ton: 'ocre' },
  insuffisant: { texte: 'Pas assez', ton: 'danger' },
  inconnu: { texte: 'À compléter', ton: 'neutre' },
};

export interface EtapeRegarderProps {
  readonly criteres: readonly Critere[];
  readonly langue: Langue;
}

/** The lender's own grid, in her words. */
export function EtapeRegarder({ criteres, langue }: EtapeRegarderProps) {
  // The message meant for her comes first, in her language; the label of the criterion takes over
  // when that text is empty.
  return (
    <GroupeLignes>
      {criteres.map(({ critere, statut }) => (
        <LigneBadge
          key={critere.id}
          texte={texte(critere.message_entrepreneur, langue) || critere.libelle}
          badge={BADGES[statut]}
        />
      ))}
    </GroupeLignes>
  );
}
