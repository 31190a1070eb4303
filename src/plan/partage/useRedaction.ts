import { use, useState } from 'react';
import { ContexteVue } from '../../core/partage';
import { useDossierDuMoment } from '../../core/projects/useDossier';
import { redigerSections, type DemandeRedactions, type FinRedactions } from './redigerSections';

export interface Progres {
  readonly fait: number;
  readonly total: number;
}

export function direProgres({ fait, total }: Progres): string {
  return `L'IA écrit… ${fait}/${total}`;
}

/** Writes as long as she stays on the screen. */
export function useRedaction(): {
  /** Null while nothing is being written. */
  readonly progres: Progres | null;
  readonly rediger: (demande: DemandeRedactions) => Promise<FinRedactions>;
} {
  const lire = useDossierDuMoment();
  const vue = use(ContexteVue);
  const [progres, setProgres] = useState<Progres | null>(null);

  const rediger = async (demande: DemandeRedactions): Promise<FinRedactions> => {
    const total = demande.sections.length;
    const avancer = (fait: number) => setProgres({ fait, total });
    // Coming back does not count: what she did meanwhile may have changed the sections.
    let partie = false;
    const oublier = vue.abonner(() => (partie ||= !vue.lire()));
    avancer(0);
    try {
      return await redigerSections(demande, lire, () => partie, avancer);
    } finally {
      oublier();
      setProgres(null);
    }
  };

  return { progres, rediger };
}
