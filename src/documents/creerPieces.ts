/** The documents' store: those of the open project, and all that screens do with them. */
import { creerAbonnes } from '../core/abonnes';
import type { Classeur } from '../core/documents/classeur';
import { nettoyerPartage } from '../core/documents/effacement';
import type { Piece } from '../core/documents/piece';
import type { Partage } from '../core/partage';
import type { ValeurDossier } from '../core/projects/creerDossier';
import { signaler } from '../core/signaler';
import { creerAjout, expliquer } from './ajout';
import { ajouterCible, retirerCible, sansElement } from './cibles';
import { creerCopiesOuvertes } from './copiesOuvertes';
import { refuser } from './erreurPiece';
import { creerGarde } from './garde';
import { imageDePiece, imageDePieceReduite, imageRecadree } from './reading/imagesLecture';
import { ESSAIS_REPLI_LECTURE, OCTETS_REPLI_LECTURE } from './reading/lecture';
import { creerMagasinOuvert } from './magasinOuvert';
import { creerMigrationPhotos } from './migrationPhotos';
import { creerNettoyage } from './nettoyage';
import { creerPiecesAttendues } from './piecesAttendues';
import { creerReprise } from './reprise';
import { creerRetrait } from './retrait';
import type { ResultatImage, ValeurPieces } from './valeurPieces';
import { creerVeille } from './veille';

const AUCUNE: readonly Piece[] = [];

/** `dossier` is the project store: what is open is read there at the moment of each operation. */
export function creerPieces(dossier: Partage<ValeurDossier>, classeur: Classeur) {
  const { abonner, prevenir } = creerAbonnes();
  const ouvert = creerMagasinOuvert(dossier, classeur);
  const { charge, idOuvert, modifier } = ouvert;
  const nettoyage = creerNettoyage(classeur, idOuvert);
  const migration = creerMigrationPhotos(dossier, ouvert, nettoyage);
  const attendues = creerPiecesAttendues();
  const { ajouter, deposer } = creerAjout(classeur, ouvert, nettoyage, attendues);
  const { retirer } = creerRetrait(ouvert, attendues);
  const garder = creerGarde(dossier, ouvert, attendues);
  const reprendre = creerReprise(dossier, classeur, ouvert, attendues, deposer, retirer);
  const copies = creerCopiesOuvertes(dossier, ouvert, classeur, prevenir);
  /** The project whose documents were asked for last. */
  let suivi: string | null = null;
  /** Until it is over, what she shows now could be undone by what she had shown before. */
  let reprise: Promise<void> = Promise.resolve();

  const estPret = () => dossier.lire().pret && charge().projetId === idOuvert();
  const chercher = (pieceId: string) =>
    estPret() ? charge().magasin.pieces.find(({ id }) => id === pieceId) : undefined;

  /** Also those that wait for a start that can read the others. */
  async function retirerToutes(): Promise<boolean> {
    const projetId = idOuvert();
    await attendues.refuserSi(({ demande }) => demande?.projetId === projetId);
    if (!(await ouvert.vider())) return false;
    await reprendreInterrompues();
    return true;
  }

  function reprendreInterrompues(): Promise<void> {
    reprise = reprise.then(() => nettoyage.pendantTravail(reprendre)).catch(signaler);
    return reprise;
  }

  function changerPieces(changer: (piece: Piece) => Piece): Promise<boolean> {
    return modifier((magasin) => ({ ...magasin, pieces: magasin.pieces.map(changer) }));
  }

  function changerPiece(pieceId: string, changer: (piece: Piece) => Piece): Promise<boolean> {
    return changerPieces((piece) => (piece.id === pieceId ? changer(piece) : piece));
  }

  async function imagePourLecture(pieceId: string, reduite = false): Promise<ResultatImage> {
    const piece = chercher(pieceId);
    if (!piece) return refuser('erreur');
    return reduite
      ? imageDePieceReduite(piece.projetId, piece, ESSAIS_REPLI_LECTURE, OCTETS_REPLI_LECTURE)
      : imageDePiece(piece.projetId, piece);
  }

  const operations = {
    async ajouter({ estVoulu = () => true, ...demande }) {
      await reprise;
      return estVoulu() ? ajouter(demande) : refuser('annule');
    },
    gardee(pieceId) {
      garder(pieceId).catch(signaler);
    },
    retirer,
    retirerToutes,
    lier(pieceId, cible) {
      changerPiece(pieceId, (piece) => ajouterCible(piece, cible)).catch(signaler);
    },
    delier(pieceId, cible) {
      changerPiece(pieceId, (piece) => retirerCible(piece, cible)).catch(signaler);
    },
    elementSupprime(questionId, element) {
      changerPieces((piece) => sansElement(piece, questionId, element)).catch(signaler);
    },
    changerConsentementLieu(consentementLieu) {
      modifier((magasin) => ({ ...magasin, consentementLieu })).catch(signaler);
    },
    consentirLecture: (pieceId) =>
      changerPiece(pieceId, (piece) => ({
        ...piece,
        consentement: { ...piece.consentement, lecture: true },
      })),
    enregistrerLecture: (pieceId, lecture, cible) =>
      changerPiece(pieceId, (piece) => ({
        ...(cible ? ajouterCible(piece, cible) : piece),
        lecture,
      })),
    imagePourLecture,
    async imageRecadree(origine) {
      await reprise;
      // The original must not stay when the phone closes the app behind its camera.
      const attendue = await attendues.noter({ demande: null, origine, remplace: null });
      if (!attendue) return expliquer(refuser('erreur'));
      const resultat = await imageRecadree(origine, attendue.copies);
      await attendues.oublier(attendue.id);
      return resultat.ok ? resultat : expliquer(resultat);
    },
    uriPiece: (pieceId) => ouvert.uriAffichable(chercher(pieceId)?.fichier),
    uriVignette(pieceId) {
      const piece = chercher(pieceId);
      return ouvert.uriAffichable(piece?.vignette ?? piece?.fichier);
    },
  } satisfies Partial<ValeurPieces>;

  const aChange = creerVeille();
  let valeur: ValeurPieces;

  /** The same object until something changes. */
  function lire(): ValeurPieces {
    const pret = estPret();
    const { magasin } = charge();
    const illisibles = pret && ouvert.estIllisible();
    const emplacement = pret ? copies.emplacement() : null;
    if (aChange(pret, magasin, illisibles, emplacement)) {
      const { consentementLieu } = magasin;
      const pieces = pret ? magasin.pieces : AUCUNE;
      valeur = { pret, pieces, illisibles, consentementLieu, emplacement, ...operations };
    }
    return valeur;
  }

  function charger(): void {
    suivi = idOuvert();
    ouvert.charger();
  }

  /** Once at each start. Android may close the screens alone behind its camera: each of theirs is one. */
  function commencer(): void {
    charger();
    void nettoyerPartage();
    void reprendreInterrompues();
    void nettoyage.nettoyer();
  }

  /** The project store has changed, or the documents: all that follows from it is asked for here. */
  function suivre(): void {
    if (suivi !== idOuvert()) {
      charger();
      void reprendreInterrompues();
    }
    // A project that is erased leaves nothing, no note either.
    void attendues.oublierSi(
      ({ etape, demande }) =>
        etape === 'inscrite' && demande !== null && classeur.estFerme(demande.projetId),
    );
    // Preparing two photos at once may take more memory than there is.
    void reprise.then(migration.considerer);
    copies.planifier();
    prevenir();
  }

  /** Gives back the way to stop. */
  function demarrer(): () => void {
    let arreter = dossier.abonner(ouvrir);
    ouvrir();
    return () => arreter();

    function ouvrir(): void {
      if (!dossier.lire().pret) return;
      arreter();
      commencer();
      const arrets = [
        dossier.abonner(suivre),
        ouvert.abonner(suivre),
        classeur.abonner(ouvert.charger),
        copies.arreter,
      ];
      arreter = () => arrets.forEach((arret) => arret());
      suivre();
    }
  }

  return { lire, abonner, demarrer };
}
