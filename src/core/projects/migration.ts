/** Moves the single project of older versions to its place among the others. */
import type { Magasin } from '../../platform/magasin';
import { estFiche, estTexteRempli, type Fiche } from '../storage/fiche';
import { resumeProvisoire, type Resumer } from './listeProjets';
import {
  avecResume,
  CLE_ANCIEN_DOSSIER,
  CLE_PROJET_ACTIF,
  CLE_PROJETS,
  cleProjet,
  type ResumeProjet,
} from './projets';
import { ecrireVerifie, ficheLue, lireDistinct } from '../storage/stockage';

export interface Migration {
  readonly index: readonly ResumeProjet[];
  readonly actifId: string | null;
  readonly ancienneSupprimee: boolean;
  /** The project moved just now. On a full phone it may be in memory only. */
  readonly projet: (Fiche & { readonly id: string }) | null;
}

/**
 * Runs at every start, and moves the old project unless a stored one is known to be it. The old key goes
 * last, once all else is known to be written, so that whatever was cut short is done again. `liste` is
 * null only when no project was ever stored.
 */
export async function migrerAncienDossier(
  store: Magasin,
  ancien: unknown,
  liste: readonly ResumeProjet[] | null,
  actifId: string | null,
  nouvelId: () => string,
  resumer: Resumer = resumeProvisoire,
): Promise<Migration> {
  const autres = liste ?? [];
  const inchange = { index: autres, actifId, projet: null, ancienneSupprimee: false };
  if (ancien === null) return { ...inchange, ancienneSupprimee: true };
  const oublier = () => ecrireVerifie(store, CLE_ANCIEN_DOSSIER, null);
  if (!estDossier(ancien)) return { ...inchange, ancienneSupprimee: await oublier() };

  const migre = await retrouverProjetMigre(store, ancien, autres);
  if (migre === 'illisible') return inchange;
  if (migre) {
    const ouvert = actifId ?? migre;
    const note = actifId !== null || (await ecrireVerifie(store, CLE_PROJET_ACTIF, migre));
    return note ? { ...inchange, actifId: ouvert, ancienneSupprimee: await oublier() } : inchange;
  }

  const id = estTexteRempli(ancien.id) ? ancien.id : nouvelId();
  const projet = { ...ancien, id };
  const index = avecResume(autres, resumer(id, projet));
  const ouvert = autres.some((autre) => autre.id === actifId) ? actifId : id;
  const ancienneSupprimee =
    (await ecrireVerifie(store, cleProjet(id), projet)) &&
    (await ecrireVerifie(store, CLE_PROJETS, index)) &&
    (await ecrireVerifie(store, CLE_PROJET_ACTIF, ouvert)) &&
    (await oublier());
  return { index, actifId: ouvert, projet, ancienneSupprimee };
}

/**
 * Erases what a migration that was cut short has left of a project: the old record holds all that was
 * told, and may bring a deleted project back. Gives false when it cannot be erased.
 */
export async function effacerAncienneCopie(
  store: Magasin,
  id: string,
  projet: Fiche | null,
): Promise<boolean> {
  const ancien = ficheLue(await lireDistinct(store, CLE_ANCIEN_DOSSIER));
  if (!ancien) return true;
  return !estLeMeme(ancien, id, projet) || ecrireVerifie(store, CLE_ANCIEN_DOSSIER, null);
}

function estDossier(ancien: unknown): ancien is Fiche {
  return estFiche(ancien) && typeof ancien.modeleId === 'string';
}

/** The id under which an earlier start already stored this project, which may have gone on since. */
async function retrouverProjetMigre(
  store: Magasin,
  ancien: Fiche,
  liste: readonly ResumeProjet[],
): Promise<string | null> {
  const lectures = await Promise.all(
    liste.map(async ({ id }) => ({ id, lecture: await lireDistinct(store, cleProjet(id)) })),
  );
  const trouve = lectures.find(({ id, lecture }) => {
    const fiche = ficheLue(lecture);
    return fiche !== null && estLeMeme(ancien, id, fiche);
  });
  if (trouve) return trouve.id;
  return lectures.some(({ lecture }) => lecture.etat === 'illisible') ? 'illisible' : null;
}

/** By its id, by when it began, or by what it tells: its record may have been brought up to date since. */
function estLeMeme(ancien: Fiche, id: string, fiche: Fiche | null): boolean {
  const { debutLe, modeleId, modifieLe, reponses } = ancien;
  return (
    ancien.id === id ||
    (estTexteRempli(debutLe) && debutLe === fiche?.debutLe) ||
    (modeleId === fiche?.modeleId &&
      modifieLe === fiche?.modifieLe &&
      JSON.stringify(reponses) === JSON.stringify(fiche?.reponses))
  );
}
