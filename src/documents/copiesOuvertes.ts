/** Brings the open project's copies in Downloads up to date, a moment after its last change. */
import type { Classeur } from '../core/documents/classeur';
import { racine } from '../core/documents/copies';
import { emplacementLisible } from '../core/documents/nommage';
import type { Partage } from '../core/partage';
import type { ValeurDossier } from '../core/projects/creerDossier';
import { texte } from '../engine/formulas/format';
import type { MagasinOuvert } from './magasinOuvert';
import { creerVeille } from './veille';

/**
 * Each change starts this wait again, so a burst of changes ends in one synchronisation.
 */
const REPOS_MS = 400;

export function creerCopiesOuvertes(
  dossier: Partage<ValeurDossier>,
  ouvert: MagasinOuvert,
  classeur: Classeur,
  prevenir: () => void,
) {
  const aChange = creerVeille();
  let minuterie: ReturnType<typeof setTimeout> | undefined;
  // The folder of the last synchronisation that ended undisturbed. It outlives a change of
  // project, so `emplacement` compares its project with the open one before showing it.
  let visible: { readonly projetId: string; readonly dossier: string } | null = null;

  function planifier(): void {
    const { projetId, magasin } = ouvert.charge();
    const nom = nomDuProjet();
    // With nothing new, a wait already under way goes on instead of starting over.
    if (!aChange(projetId, magasin.pieces, nom)) return;
    arreter();
    if (!projetId || !ouvert.estEntier(projetId)) return;
    const attente = setTimeout(async () => {
      const { pieces } = magasin;
      const nomDossier = await classeur.synchroniserVisibles(projetId, nom, pieces);
      // Something changed meanwhile: the next time will tell.
      if (minuterie !== attente) return;
      // A null folder name clears the place, so `emplacement` stops showing an earlier one.
      visible = nomDossier === null ? null : { projetId, dossier: nomDossier };
      prevenir();
    }, REPOS_MS);
    minuterie = attente;
  }

  function nomDuProjet(): string {
    const { dossier: projet, modele, projets } = dossier.lire();
    const resume = projets.find(({ id }) => id === projet?.id);
    // An empty project name also falls through to the model's name.
    return resume?.nomProjet || texte(modele?.nom, 'fr') || 'Projet';
  }

  function arreter(): void {
    clearTimeout(minuterie);
    // `clearTimeout` can't stop a callback that has already begun. Forgetting the timer makes that
    // callback fail its comparison after the await, so it neither changes `visible` nor calls
    // `prevenir`.
    minuterie = undefined;
  }

  /** Identity documents have no copies. */
  function emplacement(): string | null {
    const { projetId, magasin } = ouvert.charge();
    const montrees = magasin.pieces.some(({ nature }) => nature !== 'identite');
    return montrees && visible?.projetId === projetId
      ? emplacementLisible(visible.dossier, racine())
      : null;
  }

  return { planifier, arreter, emplacement };
}
