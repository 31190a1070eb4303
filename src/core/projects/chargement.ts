/** What the phone holds when the app starts. Nothing stored is judged lost because it cannot be read. */
import { randomUUID } from 'expo-crypto';
import type { Magasin } from '../../platform/magasin';
import type { Fiche } from '../storage/fiche';
import { lireFiches, resumeProvisoire, retrouverListe } from './listeProjets';
import { migrerAncienDossier, type Migration } from './migration';
import {
  CLE_ANCIEN_DOSSIER,
  CLE_PROJET_ACTIF,
  CLE_PROJETS,
  cleProjet,
  type ResumeProjet,
} from './projets';
import { ficheLue, lireDistinct, valeurLue } from '../storage/stockage';
import { fichiersOrphelins } from './vocaux';
import { CLE_CATALOGUE, CLE_REGLAGES, type Services } from './coeur';
import { creerDonnees, ETAT_INITIAL, modeleDe, type Etat } from './etat';
import { ouvrirFiche, resumer, vocauxDe } from './fiches';
import { fusionnerReglages } from '../settings/reglagesStockes';

export interface Chargement {
  readonly etat: Etat;
  /** The defaults stand in for settings that are stored: they must not be written over. */
  readonly reglagesIllisibles: boolean;
  /** The project of an older version, moved just now: on a full phone, only this is left to save. */
  readonly migre: Migration['projet'];
  /** Recordings that the open project no longer needs. */
  readonly aSupprimer: readonly string[];
  /** Recordings that no project names. */
  readonly orphelins: readonly string[];
}

export async function charger({ magasin: telephone, vocaux }: Services): Promise<Chargement> {
  const magasin = insister(telephone);
  const lire = (cle: string) => lireDistinct(magasin, cle);
  const [reglages, catalogue, liste, actif, ancien, lues, enregistrements] = await Promise.all([
    lire(CLE_REGLAGES),
    lire(CLE_CATALOGUE),
    lire(CLE_PROJETS),
    lire(CLE_PROJET_ACTIF),
    lire(CLE_ANCIEN_DOSSIER),
    lireFiches(magasin),
    vocaux.lister(),
  ]);
  const base: Etat = {
    ...ETAT_INITIAL,
    pret: true,
    reglages: fusionnerReglages(ficheLue(reglages) ?? {}),
    catalogue: ficheLue(catalogue),
  };

  const actifLu = valeurLue(actif);
  // One that is erased is listed without its trade.
  const existe = ({ id, modeleId }: ResumeProjet) =>
    lues.fiches.has(id) || (!lues.toutLu && modeleId !== '');
  const connus = retrouverListe(liste, lues, (id, fiche) => resumerFiche(base, id, fiche));
  const { index, actifId, projet } = await migrerAncienDossier(
    magasin,
    // What could not be read may be the old project's own new place.
    lues.toutLu ? valeurLue(ancien) : null,
    connus && connus.filter(existe),
    typeof actifLu === 'string' ? actifLu : null,
    randomUUID,
  );
  const resumes = index.filter(({ modeleId }) => modeleDe(modeleId));
  const aFinirDEffacer = (connus ?? [])
    .map(({ id }) => id)
    .filter((id) => !index.some((resume) => resume.id === id));
  const ouvert = resumes.find(({ id }) => id === actifId)?.id;
  const fiche =
    ouvert &&
    (projet?.id === ouvert
      ? projet
      : (lues.fiches.get(ouvert) ?? ficheLue(await lire(cleProjet(ouvert)))));
  const ouverture = ouvert && fiche ? ouvrirFiche(ouvert, fiche) : null;

  const toutLu = lues.toutLu && liste.etat !== 'illisible' && ancien.etat !== 'illisible';
  const nommes = [...lues.fiches.values(), ficheLue(ancien) ?? {}].flatMap((connue) =>
    Object.values(vocauxDe(connue)),
  );
  return {
    etat: { ...base, resumes, aFinirDEffacer, projet: ouverture?.projet ?? null },
    migre: projet,
    reglagesIllisibles: reglages.etat === 'illisible',
    aSupprimer: ouverture?.aSupprimer ?? [],
    orphelins: toutLu
      ? fichiersOrphelins(enregistrements, Object.fromEntries(nommes.entries()))
      : [],
  };
}

/** Looks twice: what a busy storage fails to give once would be missed for the whole run. */
function insister(magasin: Magasin): Magasin {
  return {
    ...magasin,
    getItem: (cle) => magasin.getItem(cle).catch(() => magasin.getItem(cle)),
    getAllKeys: () => magasin.getAllKeys().catch(() => magasin.getAllKeys()),
  };
}

/** For a project that the stored list does not name. */
function resumerFiche(base: Etat, id: string, fiche: Fiche): ResumeProjet {
  const projet = ouvrirFiche(id, fiche)?.projet;
  return projet
    ? resumer(projet, creerDonnees()({ ...base, projet }))
    : resumeProvisoire(id, fiche);
}
