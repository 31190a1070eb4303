/** The three erasures: what she is asked, what is done, and what she is told. */
import type { ResumeProjet } from '../../core/projects/projets';
import { signalerFaute } from '../../core/signaler';
import { demander, informer } from '../../platform/dialogue';

export interface PremiereQuestion {
  readonly titre: string;
  readonly texte: string;
}

/** Asks twice. */
export async function confirmerEffacement({ titre, texte }: PremiereQuestion): Promise<boolean> {
  const garder = { cle: 'garder', texte: 'Non, je garde', style: 'annuler' } as const;
  const suite = await demander(titre, texte, [
    garder,
    { cle: 'suite', texte: 'Oui, continuer', style: 'danger' },
  ]);
  // Keeping at the first question skips the second one.
  if (suite === 'garder') return false;
  const fin = await demander('Vraiment ?', 'Après, ce sera impossible de les retrouver.', [
    garder,
    { cle: 'effacer', texte: 'Oui, effacer', style: 'danger' },
  ]);
  // Erasing requires this exact answer; any other result keeps everything.
  return fin === 'effacer';
}

/** Gives what went wrong, or an empty text. */
export async function effacerProjets(
  projets: readonly Pick<ResumeProjet, 'id'>[],
  supprimerProjet: (id: string) => Promise<void>,
): Promise<string> {
  try {
    // One at a time, stopping at the first failure: projects already removed stay removed, and a
    // new attempt deals with the list it is then given.
    for (const { id } of projets) await supprimerProjet(id);
  } catch (erreur) {
    signalerFaute(erreur);
    return 'Je n’ai pas pu effacer tous tes projets. Réessaie.';
  }
  await informer('Projets effacés', 'Ils ne sont plus sur ce téléphone.');
  return '';
}

export async function effacerPieces(retirerToutes: () => Promise<boolean>): Promise<string> {
  if (!(await retirerToutes())) return 'Je n’ai pas pu effacer toutes les pièces. Réessaie.';
  await informer('Photos et documents effacés', 'Ils ne sont plus sur ce téléphone.');
  return '';
}

export interface ToutEffacer {
  readonly suiviAArreter: () => boolean;
  readonly connecte: () => boolean;
  /** Gives false when the server could not be told in time. */
  readonly arreterAuMieux: () => Promise<boolean>;
  /**
   * Called only when she chooses to erase although the stop was not confirmed.
   */
  readonly cesser: () => void;
  readonly oublierSession: () => Promise<void>;
  readonly effacerTout: () => Promise<void>;
  readonly effacerMessages: () => Promise<void>;
}

export async function toutEffacer(telephone: ToutEffacer): Promise<string> {
  // The stop is tried before the session is forgotten, since it depends on being signed in. With
  // nothing to stop, the loop is skipped without a question; otherwise each retry asks both
  // functions again.
  while (telephone.suiviAArreter() && !(await telephone.arreterAuMieux())) {
    // Nobody but her can stop it: signed out, to try again would change nothing.
    const connecte = telephone.connecte();
    const choix = await demander(
      'Le suivi n’est pas arrêté',
      connecte
        ? 'Sans réseau, on ne peut pas arrêter le suivi dans Quorvel. Réessaie quand tu as du réseau. Si tu effaces quand même, ton projet reste suivi dans Quorvel.'
        : 'Reconnecte-toi pour arrêter le suivi dans Quorvel. Si tu effaces quand même, ton projet reste suivi.',
      [
        ...(connecte ? [{ cle: 'reessayer', texte: 'Réessayer' } as const] : []),
        { cle: 'effacer', texte: 'Effacer quand même', style: 'danger' },
        { cle: 'annuler', texte: 'Annuler', style: 'annuler' },
      ],
    );
    // Leaves before any erasure. The empty text means there is no failure to show, so a caller
    // cannot tell cancelling from success by it.
    if (choix === 'annuler') return '';
    if (choix === 'reessayer') continue;
    telephone.cesser();
    break;
  }
  try {
    // Strictly one after the other: if a step throws, the later ones are not started. When the
    // projects fail, the session is already forgotten but the messages are untouched.
    await telephone.oublierSession();
    await telephone.effacerTout();
    await telephone.effacerMessages();
  } catch (erreur) {
    signalerFaute(erreur);
    return 'Je n’ai pas pu tout effacer. Ferme l’appli, rouvre-la et réessaie.';
  }
  // Reached only once all three erasures have succeeded.
  await informer('Tout est effacé', 'Ce téléphone ne garde plus rien de ton projet.');
  return '';
}
