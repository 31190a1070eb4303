/** From a stored record to the open project, and from a project to its summary. */
import type { Valeur } from '../../data/schema';
import { ErreurFormule } from '../../engine/formulas/analyseur';
import { nomSeul } from '../../engine/formulas/nomSeul';
import { etatEntretien } from '../../engine/interview/entretien';
import { estTexteDit } from '../../engine/formulas/reponses';
import { migrerDossierNiveau } from '../../engine/interview/niveauDossier';
import { suiviNiveaux } from '../../engine/interview/suivi';
import { estFiche, estTexteRempli, type Fiche } from '../storage/fiche';
import { resumeDe, type Projet, type ResumeProjet } from './projets';
import { reponsesDuJour } from './reponsesDuJour';
import { reconcilier } from './vocaux';
import { modeleDe, type Donnees } from './etat';
import { signaler } from '../signaler';

export interface Ouverture {
  readonly projet: Projet;
  /** Recordings that no question needs any more. */
  readonly aSupprimer: readonly string[];
}

/** Null for a trade that the app does not carry. Records of older versions are brought up to date. */
export function ouvrirFiche(id: string, fiche: Fiche): Ouverture | null {
  const modele = modeleDe(fiche.modeleId);
  if (!modele) return null;
  const { reponses, remplacements, textesIA, originauxIA, modifieLe, offresVisees } = fiche;
  const { etat, aSupprimer } = reconcilier({
    reponses: estFiche(reponses) ? reponsesDuJour(modele, reponses as Projet['reponses']) : {},
    vocaux: vocauxDe(fiche),
    remplacements: Array.isArray(remplacements) ? remplacements : undefined,
  });
  const projet = {
    ...migrerDossierNiveau(fiche),
    ...etat,
    id,
    textesIA: estFiche(textesIA) ? textesIA : {},
    originauxIA: estFiche(originauxIA) ? originauxIA : undefined,
    offresVisees: Array.isArray(offresVisees) ? offresVisees : undefined,
    modifieLe: estTexteRempli(modifieLe) ? modifieLe : new Date().toISOString(),
  };
  return { projet: projet as unknown as Projet, aSupprimer };
}

/** The recordings that a stored record names, whatever else it holds. */
export function vocauxDe({ vocaux }: Fiche): Projet['vocaux'] {
  const entrees = Object.entries(estFiche(vocaux) ? vocaux : {});
  return Object.fromEntries(
    entrees.filter((entree): entree is [string, string] => typeof entree[1] === 'string'),
  );
}

/** An engine error costs the progress, never the save of the project. */
export function resumer(
  projet: Projet,
  { socle, visees, params }: Pick<Donnees, 'socle' | 'visees' | 'params'>,
): ResumeProjet {
  const { reponses, niveau } = projet;
  const modele = modeleDe(projet.modeleId);
  let nom: string | null = null;
  try {
    if (modele) {
      nom = nomDit(etatEntretien(modele, reponses, params, niveau).calcul.env.nom_projet);
      const suivi = suiviNiveaux(modele, socle, reponses, params, niveau, visees);
      return resumeDe(projet, nom, suivi.restantes === 0 ? 'plan_pret' : 'en_cours', suivi);
    }
  } catch (erreur) {
    // Then as for a project whose trade is unknown.
    if (!(erreur instanceof ErreurFormule)) signaler(erreur);
  }
  return resumeDe(projet, nom, 'en_cours');
}

function nomDit(valeur: Valeur | undefined): string | null {
  // A name that was skipped, or that waits to be written, is not one.
  if (!estTexteDit(valeur)) return null;
  return nomSeul(valeur) || valeur;
}
