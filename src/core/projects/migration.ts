/** Moves the single project of older versions to its place among the others. */
import type { Magasin } from '../../platform/magasin';
import { estFiche, estTexteRempli, type Fiche } from '../storage/fiche';
import { resumeProvisoire, type Resumer } from './listeProjets';
import {
  CLE_ANCIEN_DOSSIER,
  CLE_PROJET_ACTIF,
  CLE_PROJETS,
  cleProjet,
  type ResumeProjet,
} from './projets';
import { ecrireVerifie, ficheLue, lireDistinct } from '../storage/stockage';
import { signalerFaute } from '../signaler';

export interface Migration {
  readonly index: readonly ResumeProjet[];
  readonly actifId: string | null;
  readonly ancienneSupprimee: boolean;
  /** The project moved just now. On a full phone it may be in memory only: open it from here. */
  readonly projet: Fiche | null;
}

/**
 * Runs at every start. The old key goes last, once all else is known to be written, so that whatever
 * was cut short is done again. `liste` is null only when no project was ever stored.
 */
export async function migrerAncienDossier(
  store: Magasin,
  ancien: unknown,
  liste: readonly ResumeProjet[] | null,
  actifId: string | null,
  nouvelId: () => string,
  resumer: Resumer = resumeProvisoire,
): Promise<Migration> {
  const inchange = { index: liste ?? [], actifId, projet: null };
  if (ancien === null) return { ...inchange, ancienneSupprimee: true };

  const plan = planMigration(ancien, liste !== null, nouvelId);
  if (plan) {
    const index = [resumer(plan.actifId, plan.projet)];
    const ancienneSupprimee =
      (await ecrireVerifie(store, cleProjet(plan.actifId), plan.projet)) &&
      (await ecrireVerifie(store, CLE_PROJETS, index)) &&
      (await ecrireVerifie(store, CLE_PROJET_ACTIF, plan.actifId)) &&
      (await ecrireVerifie(store, CLE_ANCIEN_DOSSIER, null));
    return { index, ...plan, ancienneSupprimee };
  }

  const migre = estDossier(ancien) ? await retrouverProjetMigre(store, ancien, liste ?? []) : null;
  if (estDossier(ancien) && !migre) return { ...inchange, ancienneSupprimee: false };
  if (migre && actifId === null && !(await ecrireVerifie(store, CLE_PROJET_ACTIF, migre))) {
    return { ...inchange, ancienneSupprimee: false };
  }
  const ancienneSupprimee = await ecrireVerifie(store, CLE_ANCIEN_DOSSIER, null);
  return { ...inchange, actifId: actifId ?? migre, ancienneSupprimee };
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
  const debut = ancien.debutLe;
  const memeProjet = ancien.id === id || (estTexteRempli(debut) && debut === projet?.debutLe);
  return !memeProjet || ecrireVerifie(store, CLE_ANCIEN_DOSSIER, null);
}

interface PlanMigration {
  readonly projet: Fiche;
  readonly actifId: string;
}

function planMigration(
  ancien: unknown,
  listeStockee: boolean,
  nouvelId: () => string,
): PlanMigration | null {
  if (listeStockee || !estDossier(ancien)) return null;
  const id = estTexteRempli(ancien.id) ? ancien.id : nouvelId();
  return { projet: { ...ancien, id }, actifId: id };
}

function estDossier(ancien: unknown): ancien is Fiche {
  return estFiche(ancien) && typeof ancien.modeleId === 'string';
}

/** The id under which an earlier start already stored this very project, unchanged since. */
async function retrouverProjetMigre(
  store: Magasin,
  ancien: Fiche,
  liste: readonly ResumeProjet[],
): Promise<string | null> {
  const candidats = estTexteRempli(ancien.id) ? liste.filter(({ id }) => id === ancien.id) : liste;
  try {
    for (const { id } of candidats) {
      const texte = await store.getItem(cleProjet(id));
      if (texte === JSON.stringify({ ...ancien, id })) return id;
    }
  } catch (erreur) {
    signalerFaute(erreur);
    // Not known to be safe elsewhere: the old key stays.
  }
  return null;
}
