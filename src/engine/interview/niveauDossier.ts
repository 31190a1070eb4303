/** The level of a stored project. Older ones call it "palier". */
import { estNiveau, type Niveau } from './niveaux';

type Fiche = Readonly<Record<string, unknown>>;

/** 1 for whatever holds no level. */
export function lireNiveau(dossier: unknown): Niveau {
  if (typeof dossier !== 'object' || dossier === null) return 1;
  const { niveau, palier } = dossier as Fiche;
  if (estNiveau(niveau)) return niveau;
  return estNiveau(palier) ? palier : 1;
}

/** The project under today's keys; its other fields stay as they are. */
export function migrerDossierNiveau({
  palier,
  niveauxMesures,
  paliersMesures,
  ...reste
}: Fiche): Fiche & { readonly niveau: Niveau } {
  const mesures = [niveauxMesures, paliersMesures].find(Array.isArray);
  return {
    ...reste,
    niveau: lireNiveau({ niveau: reste.niveau, palier }),
    ...(mesures && { niveauxMesures: mesures.filter(estNiveau) }),
  };
}
