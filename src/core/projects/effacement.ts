/**
 * Erases projects, one or all. Records go first, held back so that a refusal stores them again; files go
 * last, since they do not come back. A list that names a project without its record tells the next start
 * that its erasure was cut short.
 */
import { supprimerVerifie } from '../documents/fichiersPieces';
import { PREFIXE_CLE_PIECES } from '../documents/magasinPieces';
import { signalerFaute } from '../signaler';
import { estFiche } from '../storage/fiche';
import { ecrireVerifie, ficheLue, valeurLue } from '../storage/stockage';
import type { Coeur } from './coeur';
import { ETAT_INITIAL, SANS_PROJET } from './etat';
import { vocauxDe } from './fiches';
import { effacerAncienneCopie } from './migration';
import {
  CLE_PROJET_ACTIF,
  CLE_PROJETS,
  cleProjet,
  sansResume,
  supprimerProjetOrdonne,
  type EtapesSuppression,
} from './projets';

/** "entames": some are gone, others are not. */
type FinFichiers = 'effaces' | 'intacts' | 'entames';

/** `fermer` closes the open project, and what is being opened. */
export function creerEffacements(coeur: Coeur, fermer: () => void) {
  const { etat, changer, poser, ecritures, services } = coeur;
  const { documents, magasin, vocaux } = services;

  /** Rejects with "effacement_non_verifie"; the project is then still there, with all that it holds. */
  async function supprimerProjet(id: string): Promise<void> {
    const cle = cleProjet(id);
    // A save under way would bring the project back.
    const retenue = await ecritures.retenir((autre) => autre === cle);
    const lecture = await retenue.garder(cle);
    const fiche = ficheLue(lecture);
    const etapes: EtapesSuppression = {
      async effacerDossier() {
        // A damaged record may go, not one that the phone does not give just now.
        if (lecture.etat === 'illisible') await magasin.getItem(cle).catch(refuser);
        return (
          (await effacerAncienneCopie(magasin, id, fiche)) &&
          (await ecrireVerifie(magasin, cle, null))
        );
      },
      effacerPieces: () => documents.effacerPiecesProjet(id),
      async effacerVocaux() {
        await documents.effacerVisibles(id);
        await Promise.all(vocauxNommes([fiche]).map((uri) => vocaux.supprimer(uri)));
      },
      async retirerDeLIndex() {
        changer((avant) => {
          const { liste, actifId } = sansResume(avant.resumes, avant.projet?.id ?? null, id);
          const reste = { ...avant, resumes: liste };
          return actifId === null ? { ...reste, ...SANS_PROJET } : reste;
        });
        retenue.oublier();
      },
    };
    try {
      await documents.pendantEffacement([id], () => supprimerProjetOrdonne(etapes));
    } finally {
      retenue.lever();
    }
    services.oublierAlertes(id);
    await Promise.all([CLE_PROJETS, CLE_PROJET_ACTIF].map(ecritures.stocker));
  }

  /**
   * Rejects with "effacement_non_verifie". All is then as it was, unless the phone has erased some files
   * before it refused others: then the rest is gone too, and the next start ends it. The session is not
   * touched.
   */
  async function effacerTout(): Promise<void> {
    const retenue = await ecritures.retenir(() => true);
    const { resumes } = etat();
    const ids = resumes.map(({ id }) => id);
    try {
      const fin = await documents.pendantEffacement(ids, async () => {
        // These are made again from the documents.
        if ((await documents.effacerToutesLesCopies()) > 0) refuser();
        const cles = await magasin.getAllKeys().catch(refuser);
        const valeurs = new Map<string, unknown>();
        for (const cle of cles) valeurs.set(cle, valeurLue(await retenue.garder(cle)));

        const vide = await services.effacerStockage();
        if (vide) await ecrireVerifie(magasin, CLE_PROJETS, resumes);
        const issue = vide ? await effacerFichiers(ids, valeurs) : 'intacts';
        if (issue !== 'intacts') return issue;
        // Stored again before this fails: whoever shows the documents then reads them anew.
        retenue.lever();
        await Promise.all(cles.map(ecritures.stocker));
        return refuser();
      });
      fermer();
      retenue.oublier();
      poser({ ...ETAT_INITIAL, pret: true });
      await services.oublierMesures();
      if (fin === 'entames') refuser();
      ecritures.ecrire(CLE_PROJETS, null);
    } finally {
      retenue.lever();
    }
  }

  /** `valeurs` is what storage held, by key. */
  async function effacerFichiers(
    ids: readonly string[],
    valeurs: ReadonlyMap<string, unknown>,
  ): Promise<FinFichiers> {
    try {
      await documents.effacerToutesLesPieces(ids);
    } catch (erreur) {
      signalerFaute(erreur);
      return 'intacts';
    }
    const existe = async (uri: string) => !(await vocaux.perdu(uri));
    const uris = new Set([...vocauxNommes([...valeurs.values()]), ...(await vocaux.lister())]);
    const presents: string[] = [];
    for (const uri of uris) if (await existe(uri)) presents.push(uri);
    const { ok, restants } = await supprimerVerifie({ ...vocaux, existe }, presents);
    if (ok) return 'effaces';
    const avaitDesPieces = [...valeurs.keys()].some((cle) => cle.startsWith(PREFIXE_CLE_PIECES));
    return avaitDesPieces || restants.length < presents.length ? 'entames' : 'intacts';
  }

  /** For projects that the stored list names without their record. */
  async function finirEffacements(ids: readonly string[]): Promise<void> {
    if (ids.length === 0) return;
    await documents.pendantEffacement(ids, async () => {
      for (const id of ids) {
        await documents.effacerPiecesProjet(id);
        await documents.effacerVisibles(id);
      }
    });
    ecritures.ecrire(CLE_PROJETS, etat().resumes);
  }

  return { supprimerProjet, effacerTout, finirEffacements };
}

/** The recordings that these stored values name. */
function vocauxNommes(valeurs: readonly unknown[]): readonly string[] {
  return valeurs.filter(estFiche).flatMap((fiche) => Object.values(vocauxDe(fiche)));
}

function refuser(): never {
  throw new Error('effacement_non_verifie');
}
