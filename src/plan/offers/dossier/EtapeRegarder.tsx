import type { Langue } from '../../../data/schema';
import type { TonBadge } from '../../../design/kit/couleurs';
import { GroupeLignes } from '../../../design/kit/GroupeLignes';
import type { EvaluationGrille } from '../../../engine/finances/grilleCredit';
import { texte } from '../../../engine/formulas/format';
import { LigneBadge } from './LigneBadge';

type Critere = EvaluationGrille['criteres'][number];

const MOTS_STATUT_CRITERE: Readonly<Record<Critere['statut'], string>> = {
  ok: 'Bon',
  alerte: 'Juste',
  insuffisant: 'Pas assez',
  inconnu: 'À compléter',
};

const TONS_STATUT_CRITERE: Readonly<Record<Critere['statut'], TonBadge>> = {
  ok: 'vert',
  alerte: 'ocre',
  insuffisant: 'danger',
  inconnu: 'neutre',
};

export interface EtapeRegarderProps {
  readonly criteres: readonly Critere[];
  readonly langue: Langue;
}

/** The lender's own grid, in her words. */
export function EtapeRegarder({ criteres, langue }: EtapeRegarderProps) {
  return (
    <GroupeLignes>
      {criteres.map(({ critere, statut }) => (
        <LigneBadge
          key={critere.id}
          texte={texte(critere.message_entrepreneur, langue) || critere.libelle}
          badge={{ texte: MOTS_STATUT_CRITERE[statut], ton: TONS_STATUT_CRITERE[statut] }}
        />
      ))}
    </GroupeLignes>
  );
}
