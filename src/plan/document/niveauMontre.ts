import { estNiveau, type Niveau } from '../../engine/interview/niveaux';

/** The level asked for in the address, as far as her plan goes; else the plan's own. */
export function niveauMontre(demande: string | undefined, niveau: Niveau): Niveau {
  const voulu = Number(demande);
  return estNiveau(voulu) && voulu <= niveau ? voulu : niveau;
}
