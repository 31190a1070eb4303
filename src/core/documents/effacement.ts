/** Erases supporting documents: the app's own files, and the copies that the user sees in Downloads. */
import { requireOptionalNativeModule } from 'expo';
import { configuration } from '../configuration';
import { ecrire, lire } from '../storage/stockage';
import { adresse, fichiers } from '../../platform/fichiers';
import { creerChaine } from '../../platform/ordre';
import { cleVisibles, relireIndex, type CopieVisible } from './copiesVisibles';
import { clePieces } from './magasinPieces';
import { racineDe } from './nommage';
import { DOSSIER_PIECES } from './piece';
import { signalerFaute, siPanne } from '../signaler';

/** Rejects with "effacement_non_verifie" unless the project's documents are known to be gone. */
export async function effacerPiecesProjet(projetId: string): Promise<void> {
  const effaces = [
    await effacerDossier(`${DOSSIER_PIECES}/${projetId}`),
    await oublierPieces(projetId),
  ];
  verifier(effaces);
}

/** The same for every project's documents. */
export async function effacerToutesLesPieces(projetIds: readonly string[] = []): Promise<void> {
  const effaces = [await effacerDossier(DOSSIER_PIECES)];
  for (const id of projetIds) effaces.push(await oublierPieces(id));
  verifier(effaces);
}

function oublierPieces(projetId: string): Promise<boolean> {
  return ecrire(clePieces(projetId), null);
}

async function effacerDossier(chemin: string): Promise<boolean> {
  try {
    const uri = adresse('documents', chemin);
    await fichiers.supprimer(uri).catch(signalerFaute);
    return !(await fichiers.existe(uri));
  } catch (erreur) {
    signalerFaute(erreur);
    return false;
  }
}

function verifier(effaces: readonly boolean[]): void {
  if (effaces.includes(false)) throw new Error('effacement_non_verifie');
}

/** What a phone's build may carry to keep copies in Downloads. */
interface CopiesDuTelephone {
  readonly disponible: () => boolean;
  readonly supprimer: (adresse: string) => Promise<boolean>;
  /** Gives how many items remain. */
  readonly effacerTout: (racine: string) => Promise<number>;
}

const telephone = requireOptionalNativeModule<CopiesDuTelephone>('PiecesVisibles');
const aSonTour = creerChaine();

/** Deletes the project's copies where it can, and keeps the record of those that remain. Never rejects. */
export async function effacerVisibles(projetId: string): Promise<void> {
  await aSonTour(async () => {
    const cle = cleVisibles(projetId);
    const index = relireIndex(await lire(cle));
    if (!telephone || !index) return;
    const restantes: [string, CopieVisible][] = [];
    for (const [id, copie] of Object.entries(index.copies)) {
      if (!(await telephone.supprimer(copie.adresse).catch(siPanne(false)))) {
        restantes.push([id, copie]);
      }
    }
    const reste = { ...index, copies: Object.fromEntries(restantes) };
    await ecrire(cle, restantes.length > 0 ? reste : null);
  }).catch(signalerFaute);
}

/** Gives how many copies remain, 1 when it cannot tell. Never rejects. */
export function effacerToutesLesCopies(): Promise<number> {
  return aSonTour(() =>
    telephone && copiesPossibles(telephone)
      ? telephone.effacerTout(racineDe(configuration.variante))
      : 0,
  ).catch(siPanne(1));
}

function copiesPossibles(present: CopiesDuTelephone): boolean {
  try {
    return present.disponible();
  } catch (erreur) {
    signalerFaute(erreur);
    return false;
  }
}
