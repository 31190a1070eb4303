/** A project's plan, ready to print: the one page that she shares and that the platform keeps a copy of. */
import type { Piece } from '../core/documents/piece';
import type { Projet } from '../core/projects/projets';
import { textesDuPlan } from '../core/projects/textesRediges';
import { sansRepereVocal } from '../core/projects/vocaux';
import type { Modele } from '../data/schema';
import type { Socle } from '../data/schema-socle';
import type { Params } from '../engine/formulas/reponses';
import { genererPlan } from '../engine/plan/plan';
import { htmlDocument } from './htmlDocument';

export interface ProjetAImprimer extends Pick<
  Projet,
  'niveau' | 'reponses' | 'textesIA' | 'originauxIA' | 'chiffresReels'
> {
  readonly modele: Modele;
  readonly socle: Socle;
  readonly params: Params;
  /** Francs for one dollar. */
  readonly taux: number;
  readonly pieces: readonly Piece[];
  /** Whether the documents go along, as files of their own. */
  readonly envoyees: boolean;
}

export function htmlPlan(projet: ProjetAImprimer): string {
  const { modele, socle, params, niveau, chiffresReels, taux, pieces, envoyees } = projet;
  const reponses = sansRepereVocal(projet.reponses);
  const plan = genererPlan({ modele, socle, reponses, params, niveau, chiffresReels, pieces });
  return htmlDocument(plan, textesDuPlan(projet, plan), taux, { pieces, envoyees });
}
