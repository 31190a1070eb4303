import { useDossierDuMoment } from '../../core/projects/useDossier';

/** Targets an offer, or lets it go. Asked twice, it changes nothing more. */
export function useViser(): (offre: string, voulue: boolean) => void {
  const lire = useDossierDuMoment();
  return (offre, voulue) => {
    const { dossier, basculerOffre } = lire();
    const visee = dossier?.offresVisees?.includes(offre) ?? false;
    if (visee !== voulue) basculerOffre(offre);
  };
}
