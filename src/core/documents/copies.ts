/** Keeps the copies in the phone's downloads in line with the documents. Nothing here rejects. */
import { configuration } from '../configuration';
import { signalerFaute, siPanne } from '../signaler';
import { ecrire, lireEtat } from '../storage/stockage';
import { magasin } from '../../platform/magasin';
import { creerChaine } from '../../platform/ordre';
import { piecesVisibles, type PiecesVisibles } from '../../platform/piecesVisibles';
import {
  cleVisibles,
  planSynchronisation,
  PREFIXE_CLE_VISIBLES,
  relireIndex,
  type IndexVisibles,
} from './copiesVisibles';
import { uriFichier } from './fichiersPieces';
import { dossierLibre, piecesAEnvoyer, racineDe } from './nommage';
import type { Piece } from './piece';

/** The folder that holds those of every project. */
export function racine(): string {
  return racineDe(configuration.variante);
}

export function visiblesDisponibles(): boolean {
  try {
    return piecesVisibles?.disponible() ?? false;
  } catch (erreur) {
    signalerFaute(erreur);
    return false;
  }
}

/** They take turns: a copy made during an erasure would stay. */
export function creerCopies(estFerme: (projetId: string) => boolean) {
  const aSonTour = creerChaine();

  return {
    /** Gives the name of the project's folder, or null when it holds no copy. */
    synchroniserVisibles(
      projetId: string,
      nomProjet: string,
      pieces: readonly Piece[],
    ): Promise<string | null> {
      return aSonTour(() =>
        piecesVisibles && visiblesDisponibles() && !estFerme(projetId)
          ? synchroniser(piecesVisibles, projetId, nomProjet, pieces)
          : null,
      ).catch(siPanne(null));
    },

    /** Deletes the project's copies where it can, and keeps the record of those that remain. */
    async effacerVisibles(projetId: string): Promise<void> {
      await aSonTour(async () => {
        const lu = await lireIndex(projetId);
        if (!piecesVisibles || !lu) return;
        const index = creerIndex(projetId, lu);
        for (const [id, { adresse }] of index.copies) {
          if (await piecesVisibles.supprimer(adresse).catch(siPanne(false)))
            index.copies.delete(id);
        }
        await (index.copies.size > 0 ? index.garder() : ecrire(cleVisibles(projetId), null));
      }).catch(signalerFaute);
    },

    /** Gives how many copies remain, 1 when it cannot tell. */
    effacerToutesLesCopies(): Promise<number> {
      return aSonTour(() =>
        piecesVisibles && visiblesDisponibles() ? piecesVisibles.effacerTout(racine()) : 0,
      ).catch(siPanne(1));
    },
  };
}

/** Each copy is on record as soon as it is made: nothing else would ever find it again. */
async function synchroniser(
  telephone: PiecesVisibles,
  projetId: string,
  nomProjet: string,
  pieces: readonly Piece[],
): Promise<string | null> {
  const lu = await lireIndex(projetId);
  if (lu === null || (!lu && piecesAEnvoyer(pieces, false).length === 0)) return null;
  const dossier = lu?.dossier ?? dossierLibre(nomProjet, await dossiersPris(projetId));
  const { copies, garder } = creerIndex(projetId, lu ?? { dossier, copies: {} });

  for (const [id, { adresse }] of copies) {
    if (!(await telephone.existe(adresse).catch(siPanne(true)))) copies.delete(id);
  }
  const plan = planSynchronisation({ dossier, copies: Object.fromEntries(copies) }, pieces);
  for (const { id, adresse } of plan.supprimer) {
    if (!(await telephone.supprimer(adresse).catch(siPanne(false)))) continue;
    copies.delete(id);
    await garder();
  }
  for (const { id, adresse, nom } of plan.renommer) {
    if (!(await telephone.renommer(adresse, nom).catch(siPanne(false)))) continue;
    copies.set(id, { nom, adresse });
    await garder();
  }
  for (const { piece, nom } of plan.copier) {
    const copie = await telephone
      .copier(uriFichier(projetId, piece.fichier), racine(), dossier, nom, piece.format)
      .catch(siPanne(null));
    if (!copie) continue;
    copies.set(piece.id, { nom: copie.nom, adresse: copie.adresse });
    await garder();
  }
  await garder();
  return copies.size > 0 ? dossier : null;
}

/** Undefined without a record; null for one that cannot be read, which must stay as it is. */
async function lireIndex(projetId: string): Promise<IndexVisibles | null | undefined> {
  const lu = await lireEtat(cleVisibles(projetId));
  if (lu.etat === 'absent') return undefined;
  return lu.etat === 'ok' ? relireIndex(lu.valeur) : null;
}

function creerIndex(projetId: string, { dossier, copies: lues }: IndexVisibles) {
  const copies = new Map(Object.entries(lues));
  const garder = () =>
    ecrire(cleVisibles(projetId), { dossier, copies: Object.fromEntries(copies) });
  return { copies, garder };
}

/** The folders of the other projects. */
async function dossiersPris(projetId: string): Promise<ReadonlySet<string>> {
  const cles = await magasin.getAllKeys().catch(siPanne([]));
  const autres = cles.filter(
    (cle) => cle.startsWith(PREFIXE_CLE_VISIBLES) && cle !== cleVisibles(projetId),
  );
  const index = await Promise.all(
    autres.map((cle) => lireIndex(cle.slice(PREFIXE_CLE_VISIBLES.length))),
  );
  return new Set(index.flatMap((lu) => lu?.dossier ?? []));
}
