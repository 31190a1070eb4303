/** What the phone holds of the tracking. It is one account's: the next one erases it. */
import { estFiche } from '../core/storage/fiche';
import { valeurLue } from '../core/storage/stockage';
import { CLE_ACCORDS, memeCompte, relireAccords, type Accords } from './accords';
import type { ServicesSuivi } from './coeurSuivi';
import { CLE_FILE, purgerFile, relireFile, type FileDemandes } from './demandes';
import { CLE_PROJETS_LOCAUX, relireProjetsLocaux, type EtatsLocaux } from './etatLocal';

export interface EtatStocke {
  readonly accords: Accords | null;
  readonly locaux: EtatsLocaux;
  readonly file: FileDemandes;
}

const CLES_SUIVI_QV = [CLE_ACCORDS, CLE_PROJETS_LOCAUX, CLE_FILE] as const;

/**
 * By account, the choice that could not be sent before somebody else signed in. It may be a no: it is
 * still owed to the server when she comes back.
 */
const CLE_CHOIX_DUS = 'suivi-qv:dus';

type Stockage = Pick<ServicesSuivi, 'lireEtat' | 'ecrire' | 'maintenant'>;

export async function lireAccordsStockes({ lireEtat }: Stockage): Promise<Accords | null> {
  return relireAccords(valeurLue(await lireEtat(CLE_ACCORDS)));
}

/** Gives null, and stops there, once `depasse`: somebody else has signed in meanwhile. */
export async function ouvrirStocke(
  { lireEtat, ecrire, maintenant }: Stockage,
  compte: string,
  depasse: () => boolean,
): Promise<EtatStocke | null> {
  const lectures = await Promise.all([...CLES_SUIVI_QV, CLE_CHOIX_DUS].map((cle) => lireEtat(cle)));
  if (depasse()) return null;
  const [stockes, locaux, file, dus] = lectures.map(valeurLue);
  const accords = relireAccords(stockes);
  if (accords && memeCompte(accords, compte)) {
    return {
      accords,
      locaux: relireProjetsLocaux(locaux),
      file: purgerFile(relireFile(file), maintenant()),
    };
  }

  const choixDus = estFiche(dus) ? dus : {};
  const siens = relireAccords(choixDus[compte]);
  if (accords) {
    const du = accords.aSynchroniser ? accords : undefined;
    await ecrire(CLE_CHOIX_DUS, { ...choixDus, [accords.compte]: du });
  }
  // What another account left in the queue must never go under her name: it is gone before her own
  // consents are there, whenever the battery dies.
  await Promise.all([
    ecrire(CLE_FILE, null),
    ecrire(CLE_PROJETS_LOCAUX, null),
    ecrire(CLE_ACCORDS, siens),
  ]);
  return depasse() ? null : { accords: siens, locaux: {}, file: [] };
}
