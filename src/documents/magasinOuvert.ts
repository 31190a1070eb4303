/**
 * The documents of the open project, in memory and on the phone. They are loaded, repaired and written
 * here and nowhere else, each at its turn.
 */
import { creerAbonnes } from '../core/abonnes';
import type { Classeur } from '../core/documents/classeur';
import {
  fichierExiste,
  supprimerFichiers,
  supprimerFichiersPiece,
  uriFichier,
} from '../core/documents/fichiersPieces';
import {
  avecPiece,
  clePieces,
  magasinVide,
  piecesFiables,
  relireMagasin,
  type MagasinPieces,
} from '../core/documents/magasinPieces';
import type { Piece } from '../core/documents/piece';
import type { Partage } from '../core/partage';
import type { ValeurDossier } from '../core/projects/creerDossier';
import { signalerFaute, siPanne } from '../core/signaler';
import { ecrire, lireDeuxFois, lireEtat } from '../core/storage/stockage';
import { fichiers } from '../platform/fichiers';
import { piecesNommees, sansReferences } from './references';

export interface Charge {
  /** Null while nothing is loaded. */
  readonly projetId: string | null;
  readonly magasin: MagasinPieces;
}

/** Null changes nothing. */
type Changement = (magasin: MagasinPieces) => MagasinPieces | null | Promise<MagasinPieces | null>;

export type MagasinOuvert = ReturnType<typeof creerMagasinOuvert>;

const RIEN: Charge = { projetId: null, magasin: magasinVide() };

export function creerMagasinOuvert(dossier: Partage<ValeurDossier>, classeur: Classeur) {
  const { abonner, prevenir } = creerAbonnes();
  const { aSonTour, estFerme } = classeur;
  /** Projects whose documents are there but could not be read: they must not be written over. */
  const bloques = new Set<string>();
  /** Projects that lost some on the way: their copies in Downloads may be the last ones. */
  const abimes = new Set<string>();
  /** By file name, the address that shows it. */
  const affichables = new Map<string, string>();
  let charge = RIEN;

  const idOuvert = () => dossier.lire().dossier?.id ?? null;

  function poser(nouvelle: Charge): void {
    charge = nouvelle;
    prevenir();
  }

  /** Loads the open project's documents. Until then there are none. */
  function charger(): void {
    poser(RIEN);
    const projetId = idOuvert();
    if (projetId) void relire(projetId);
  }

  /** Brings its documents into line with what the phone holds, if the project is open. */
  function relire(projetId: string): Promise<void> {
    return aSonTour(() => ouvrir(projetId)).catch(signalerFaute);
  }

  async function ouvrir(projetId: string): Promise<void> {
    // Another project may have been opened before this one's turn, and again while it is read.
    const ouvert = () => idOuvert() === projetId;
    const { ecritures } = dossier.lire();
    const lu = ouvert() && (await lireDeuxFois(ecritures.lire, clePieces(projetId)));
    if (!lu || !ouvert()) return;
    if (lu.etat === 'illisible') {
      bloques.add(projetId);
      return poser({ projetId, magasin: magasinVide() });
    }
    const valeur = lu.etat === 'ok' ? lu.valeur : magasinVide();
    const sur = piecesFiables(valeur, projetId) !== null;
    const magasin = relireMagasin(valeur, projetId);
    const perdues = await piecesPerdues(magasin.pieces, projetId);
    const pieces = magasin.pieces.filter((piece) => !perdues.includes(piece));
    await preparerAffichage(projetId, pieces);
    if (!ouvert()) return;

    bloques.delete(projetId);
    if (sur) abimes.delete(projetId);
    else abimes.add(projetId);
    const repare = perdues.length > 0 ? { ...magasin, pieces } : magasin;
    poser({ projetId, magasin: repare });
    // An answer that names nothing may name a record that could not be read: then only what is surely
    // gone is forgotten.
    const estPerdue = (id: string) =>
      sur ? pieces.every((piece) => piece.id !== id) : perdues.some((piece) => piece.id === id);
    oublierReferences(projetId, estPerdue);
    if (perdues.length > 0 && !estFerme(projetId)) await ecrire(clePieces(projetId), repare);
  }

  /** The answers forget the documents of which this is true. */
  function oublierReferences(projetId: string, estPartie: (id: string) => boolean): void {
    dossier
      .lire()
      .modifierReponses(projetId, (reponses) =>
        sansReferences(reponses, [...piecesNommees(reponses)].filter(estPartie)),
      );
  }

  /** Changes a project's documents, the loaded one's by default. Gives true once that is stored. */
  function modifier(changement: Changement, projetId = charge.projetId): Promise<boolean> {
    return aSonTour(async () => {
      if (!projetId || bloques.has(projetId) || estFerme(projetId)) return false;
      // An erasure that was refused may still be putting the record back.
      if (!(await dossier.lire().ecritures.stocker(clePieces(projetId)))) return false;
      const avant = charge.projetId === projetId ? charge.magasin : await lireMagasin(projetId);
      const apres = avant && (await changement(avant));
      if (!apres || !(await ecrire(clePieces(projetId), apres))) return false;
      if (charge.projetId !== projetId) return true;
      await preparerAffichage(projetId, apres.pieces);
      if (charge.projetId === projetId) poser({ projetId, magasin: apres });
      return true;
    });
  }

  /** Puts a prepared document on record, unless its file went meanwhile with all the others. */
  function inscrire(piece: Piece): Promise<boolean> {
    const { projetId, fichier } = piece;
    return modifier(
      async (magasin) =>
        (await fichierExiste(uriFichier(projetId, fichier))) ? avecPiece(magasin, piece) : null,
      projetId,
    );
  }

  /** Erases every document of the open project, also those that cannot be read. */
  async function vider(): Promise<boolean> {
    const projetId = idOuvert();
    if (!projetId) return true;
    const efface = await classeur.effacerPiecesProjet(projetId).then(() => true, siPanne(false));
    await relire(projetId);
    return efface;
  }

  /** Deletes the files of a document that is on no record. An erased project keeps no folder either. */
  function abandonner(piece: Piece): Promise<boolean> {
    const { projetId } = piece;
    return estFerme(projetId)
      ? supprimerFichiers([projetId])
      : supprimerFichiersPiece(projetId, piece);
  }

  /** Browsers take a while to find a file's address, and screens ask for it while they are drawn. */
  async function preparerAffichage(projetId: string, pieces: readonly Piece[]): Promise<void> {
    const noms = pieces.flatMap(({ fichier, vignette }) =>
      vignette ? [fichier, vignette] : [fichier],
    );
    const nouveaux = noms.filter((nom) => !affichables.has(nom));
    await Promise.all(
      nouveaux.map(async (nom) => {
        const uri = await fichiers.uriAffichable(uriFichier(projetId, nom)).catch(siPanne(null));
        if (uri) affichables.set(nom, uri);
      }),
    );
  }

  return {
    abonner,
    charge: () => charge,
    idOuvert,
    charger,
    relire,
    modifier,
    inscrire,
    oublierReferences,
    vider,
    abandonner,
    uriAffichable: (nom = ''): string | null => affichables.get(nom) ?? null,
    estIllisible: (): boolean => charge.projetId !== null && bloques.has(charge.projetId),
    /** Whether its copies in Downloads may follow its documents. */
    estEntier: (projetId: string): boolean => !bloques.has(projetId) && !abimes.has(projetId),
  };
}

/** Another project's documents, or null when there are none to change. */
async function lireMagasin(projetId: string): Promise<MagasinPieces | null> {
  const lu = await lireEtat(clePieces(projetId));
  if (lu.etat === 'absent') return magasinVide();
  const sur = lu.etat === 'ok' && piecesFiables(lu.valeur, projetId) !== null;
  return sur ? relireMagasin(lu.valeur, projetId) : null;
}

/** Only a file that is known not to exist: a folder that cannot be listed looks empty to Android. */
async function piecesPerdues(
  pieces: readonly Piece[],
  projetId: string,
): Promise<readonly Piece[]> {
  const existent = await Promise.all(
    pieces.map(({ fichier }) => fichierExiste(uriFichier(projetId, fichier))),
  );
  return pieces.filter((_, i) => existent[i] === false);
}
