/**
 * Erases projects, one or all. Records go first, held back so that a refusal stores them again. Once they
 * are gone the projects are gone, and files follow, which do not come back: what the phone refuses of these
 * goes at the next start.
 */
import { supprimerVerifie } from '../documents/fichiersPieces';
import { clePieces } from '../documents/magasinPieces';
import { signalerFaute } from '../signaler';
import type { Retenue } from '../storage/ecritures';
import { estFiche } from '../storage/fiche';
import { ecrireVerifie, ficheLue, valeurLue } from '../storage/stockage';
import type { Coeur } from './coeur';
import { ETAT_INITIAL, SANS_PROJET } from './etat';
import { vocauxDe } from './fiches';
import { effacerAncienneCopie } from './migration';
import { CLE_PROJET_ACTIF, CLE_PROJETS, cleProjet, resumesEffaces, sansResume } from './projets';

interface Etapes {
  /** Gives the recordings that the records named, or rejects. */
  readonly effacer: (garder: Retenue['garder']) => Promise<readonly string[]>;
  /** In memory. */
  readonly oublier: () => void;
}

/** `fermer` closes the open project, and what is being opened. */
export function creerEffacements(coeur: Coeur, fermer: () => void) {
  const { etat, changer, poser, ecritures, services } = coeur;
  const { documents, magasin, vocaux } = services;

  /** Rejects with "effacement_non_verifie": the project is then still whole, or gone but for some files. */
  async function supprimerProjet(id: string): Promise<void> {
    const cle = cleProjet(id);
    const siennes = [cle, clePieces(id)];
    const uris = await effacerFiches([id], (autre) => siennes.includes(autre), {
      async effacer(garder) {
        const lecture = await garder(cle);
        // A damaged record may go, not one that the phone does not give just now.
        if (lecture.etat === 'illisible') await magasin.getItem(cle).catch(refuser);
        const fiche = ficheLue(lecture);
        if (!(await effacerAncienneCopie(magasin, id, fiche))) refuser();
        if (!(await ecrireVerifie(magasin, cle, null))) refuser();
        return vocauxNommes([fiche]);
      },
      oublier: () =>
        changer((avant) => {
          const { liste, actifId } = sansResume(avant.resumes, avant.projet?.id ?? null, id);
          const aFinirDEffacer = [...avant.aFinirDEffacer, id];
          const reste = { ...avant, resumes: liste, aFinirDEffacer };
          return actifId === null ? { ...reste, ...SANS_PROJET } : reste;
        }),
    });
    services.oublierAlertes(id);
    await finirProjet(id, uris);
  }

  /** Rejects in the same way. The session is not touched. */
  async function effacerTout(): Promise<void> {
    const { resumes, aFinirDEffacer } = etat();
    const ids = [...resumes.map(({ id }) => id), ...aFinirDEffacer];
    const uris = await effacerFiches(ids, () => true, {
      async effacer(garder) {
        // These are made again from the documents.
        if ((await documents.effacerToutesLesCopies()) > 0) refuser();
        const valeurs: unknown[] = [];
        for (const cle of await magasin.getAllKeys().catch(refuser)) {
          valeurs.push(valeurLue(await garder(cle)));
        }
        const enregistres = await vocaux.lister();
        if (!(await services.effacerStockage())) refuser();
        // Before the screens are drawn anew: should the app end then, the next start erases the files.
        await ecrireVerifie(magasin, CLE_PROJETS, resumesEffaces(ids));
        return [...vocauxNommes(valeurs), ...enregistres];
      },
      oublier() {
        poser({ ...ETAT_INITIAL, pret: true, aFinirDEffacer: ids });
        fermer();
      },
    });
    ids.forEach(services.oublierAlertes);
    await services.oublierMesures();
    await finir(ids, uris, documents.effacerToutesLesPieces);
  }

  /** Holds these keys back meanwhile: a save under way would bring back what goes. */
  async function effacerFiches(
    ids: readonly string[],
    concerne: (cle: string) => boolean,
    { effacer, oublier }: Etapes,
  ): Promise<readonly string[]> {
    const retenue = await ecritures.retenir(concerne);
    try {
      const uris = await documents.pendantEffacement(ids, () => effacer(retenue.garder));
      retenue.oublier();
      oublier();
      return uris;
    } finally {
      retenue.lever();
    }
  }

  /** For what an earlier run could not end. */
  function finirEffacements(): void {
    for (const id of etat().aFinirDEffacer) {
      documents.pendantEffacement([id], () => finirProjet(id)).catch(signalerFaute);
    }
  }

  function finirProjet(id: string, uris: readonly string[] = []): Promise<void> {
    return finir([id], uris, async () => {
      await documents.effacerVisibles(id);
      await documents.effacerPiecesProjet(id);
    });
  }

  /** Deletes the files of projects that are gone: these recordings, and the documents. */
  async function finir(
    ids: readonly string[],
    uris: readonly string[],
    effacerPieces: () => Promise<void>,
  ): Promise<void> {
    const existe = async (uri: string) => !(await vocaux.perdu(uri));
    const effaces = await supprimerVerifie({ ...vocaux, existe }, uris);
    await effacerPieces();
    if (!effaces) refuser();
    changer((avant) => ({
      ...avant,
      aFinirDEffacer: avant.aFinirDEffacer.filter((id) => !ids.includes(id)),
    }));
    await Promise.all([CLE_PROJETS, CLE_PROJET_ACTIF].map(ecritures.stocker));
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
