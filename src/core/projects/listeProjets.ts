/** Finds every stored project at start, also those that a lost or outdated list does not name. */
import type { Magasin } from '../../platform/magasin';
import { lireNiveau } from '../../engine/interview/niveauDossier';
import type { Fiche } from '../storage/fiche';
import { PREFIXE_PROJET, relireResumes, resumeDe, type ResumeProjet } from './projets';
import { ficheLue, lireDistinct, valeurLue, type Lecture } from '../storage/stockage';
import { signalerFaute } from '../signaler';

export interface FichesLues {
  /** By project id, as stored. */
  readonly fiches: ReadonlyMap<string, Fiche>;
  /** False when some could not be read: a recording that no record names may then be one of theirs. */
  readonly toutLu: boolean;
}

/** Makes the summary of a stored record. */
export type Resumer = (id: string, fiche: Fiche) => ResumeProjet;

export async function lireFiches(store: Magasin): Promise<FichesLues> {
  let cles: readonly string[];
  try {
    cles = await store.getAllKeys();
  } catch (erreur) {
    signalerFaute(erreur);
    return { fiches: new Map(), toutLu: false };
  }
  const siennes = cles.filter((cle) => cle.startsWith(PREFIXE_PROJET));
  const lectures = await Promise.all(siennes.map((cle) => lireDistinct(store, cle)));

  const fiches = new Map<string, Fiche>();
  let toutLu = true;
  siennes.forEach((cle, i) => {
    const lecture = lectures[i];
    const fiche = lecture && ficheLue(lecture);
    if (fiche) fiches.set(cle.slice(PREFIXE_PROJET.length), fiche);
    else if (lecture?.etat !== 'absent') toutLu = false;
  });
  return { fiches, toutLu };
}

/**
 * The stored list, completed from the projects' own records: the list may be damaged, or older than
 * a project whose first save was cut short. Null only when no project was ever stored.
 */
export function retrouverListe(
  stockee: Lecture,
  { fiches, toutLu }: FichesLues,
  resumer: Resumer = resumeProvisoire,
): readonly ResumeProjet[] | null {
  const liste = relireResumes(valeurLue(stockee));
  const nommes = new Set(liste.map(({ id }) => id));
  const oublies = [...fiches].filter(
    ([id, fiche]) => !nommes.has(id) && typeof fiche.modeleId === 'string',
  );
  if (stockee.etat === 'absent' && oublies.length === 0 && toutLu) return null;
  return [...liste, ...oublies.map(([id, fiche]) => resumer(id, fiche))];
}

/** What the record itself tells; the rest comes when the project is next opened. */
export function resumeProvisoire(id: string, fiche: Fiche): ResumeProjet {
  const { modeleId, modifieLe } = fiche;
  return resumeDe(
    {
      id,
      modeleId: String(modeleId),
      niveau: lireNiveau(fiche),
      modifieLe: typeof modifieLe === 'string' ? modifieLe : new Date().toISOString(),
    },
    null,
    'en_cours',
  );
}
