import type { Langue } from '../../data/schema';
import { modeleDe } from '../../core/projects/etat';
import type { ResumeProjet } from '../../core/projects/projets';
import type { Icone } from '../../design/icones/creerIcone';
import { iconeDuModele } from '../../design/icones/iconesMetier';
import { photoDuModele, type ClePhoto } from '../../design/photos/photos';
import { texte } from '../../engine/formulas/format';
import { estNiveau, type Niveau } from '../../engine/interview/niveaux';
import { nomMinuscule } from '../../engine/interview/phrasesNiveau';

export const SEGMENTS_PROJET = 6;

/** What a card or a row shows of a project. */
export interface InfosProjet {
  readonly nom: string;
  readonly metier: string;
  readonly pret: boolean;
  readonly niveau: Niveau;
  readonly nomNiveau: string;
  /** How many of its segments are done; undefined while that is not known. */
  readonly faits: number | undefined;
  readonly photo: ClePhoto | undefined;
  readonly Icone: Icone;
}

export function infosProjet(projet: ResumeProjet, langue: Langue): InfosProjet {
  const { modeleId, nomProjet, etat, suivi } = projet;
  const modele = modeleDe(modeleId);
  const metier = modele ? texte(modele.nom, langue) : modeleId;
  const niveau = estNiveau(projet.niveau) ? projet.niveau : 1;
  return {
    nom: nomProjet ?? metier,
    metier,
    pret: etat === 'plan_pret',
    niveau,
    nomNiveau: nomMinuscule(niveau, langue),
    faits: suivi && segmentsFaits(suivi.avancement[niveau - 1]),
    photo: photoDuModele(modeleId),
    Icone: iconeDuModele(modeleId),
  };
}

function segmentsFaits(part = 0): number {
  return Math.min(SEGMENTS_PROJET, Math.round(part * SEGMENTS_PROJET));
}

/** For the screen reader: which of the screen's menus this is. */
export function libelleMenuProjet(nom: string): string {
  return `Options du projet : ${nom}`;
}
