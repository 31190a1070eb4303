/** Signing out, with or without what the phone holds. */
import type { ResumeProjet } from '../core/projects/projets';
import { signalerFaute } from '../core/signaler';

export const TEXTES_DECONNEXION = {
  titre: 'Te déconnecter ?',
  optionTitre: 'Effacer aussi mes projets de ce téléphone',
  optionAide: 'Pour un téléphone partagé. Sinon, tes projets restent ici.',
  resteConnecte: 'Rester connecté',
  confirmer: 'Me déconnecter',
  echec:
    'Je n’ai pas pu effacer tous tes projets de ce téléphone. Tu es resté connecté : réessaie.',
} as const;

export function phraseDeconnexion(effacerProjets: boolean): string {
  return effacerProjets
    ? 'Tes projets seront effacés de ce téléphone.'
    : 'Tes projets restent sur ce téléphone.';
}

export interface OptionsDeconnexion {
  readonly effacerProjets: boolean;
  readonly projets: readonly Pick<ResumeProjet, 'id'>[];
  readonly supprimerProjet: (id: string) => Promise<void>;
  /** Tells whoever follows the projects that they are gone. */
  readonly direEffaces: () => Promise<void>;
  readonly deconnecter: () => Promise<void>;
}

/** Whoever cannot erase what she asked for stays signed in, and may try again. */
export async function deconnecterAvecOption({
  effacerProjets,
  projets,
  supprimerProjet,
  direEffaces,
  deconnecter,
}: OptionsDeconnexion): Promise<'ok' | 'echec'> {
  if (effacerProjets) {
    try {
      for (const { id } of projets) await supprimerProjet(id);
      await direEffaces();
    } catch (erreur) {
      signalerFaute(erreur);
      return 'echec';
    }
  }
  await deconnecter();
  return 'ok';
}
