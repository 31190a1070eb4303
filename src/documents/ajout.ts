/** How a document joins the open project: taken, prepared, and put on record, or else without a trace. */
import type { Classeur } from '../core/documents/classeur';
import { estPlein } from '../core/documents/magasinPieces';
import type { DemandePiece } from '../core/documents/piece';
import type { Partage } from '../core/partage';
import type { ValeurDossier } from '../core/projects/creerDossier';
import { idDeRef, NATURES_PIECE, refPiece } from '../engine/papers/reglesPieces';
import { questionsPhoto } from './anciennesPhotos';
import { refuser, type ResultatAjout } from './erreurPiece';
import type { MagasinOuvert } from './magasinOuvert';
import type { Nettoyage } from './nettoyage';
import { enAttendant, placeDemandee, siPhotoRetrouvee } from './photoAttendue';
import { preparerImage, preparerPdf, type ResultatPreparation } from './preparation';
import {
  choisirImage,
  choisirPdf,
  prendrePhoto,
  type ResultatSource,
  type SourcePiece,
} from './prises';
import { avecValeurEn, valeurEn } from './references';
import { jeterTemporaires } from './temporaires';
import type { DemandeAjout } from './valeurPieces';

export function creerAjout(
  dossier: Partage<ValeurDossier>,
  classeur: Classeur,
  ouvert: MagasinOuvert,
  { pendantTravail }: Nettoyage,
) {
  async function ajouter({
    origine,
    nature,
    cible = null,
    pieceExigeeId = NATURES_PIECE[nature].exigee,
  }: DemandeAjout): Promise<ResultatAjout> {
    const { projetId, magasin } = ouvert.charge();
    if (!projetId) return refuser('erreur');
    if (estPlein(magasin)) return refuser('plein');
    const { formats } = NATURES_PIECE[nature];
    if (origine === 'fichier' && !formats.includes('application/pdf')) return refuser('format');

    const demande = { projetId, nature, cible, pieceExigeeId };
    return pendantTravail(async () => {
      const prise = await prendre(origine, demande);
      return prise.ok ? deposer(prise.source, demande) : prise;
    });
  }

  /** For the project that was open when it was asked for: another one may be by now. */
  async function deposer(
    source: SourcePiece,
    demande: DemandePiece,
    priseLe?: string,
  ): Promise<ResultatAjout> {
    const { projetId } = demande;
    const estOuvert = () => ouvert.charge().projetId === projetId;
    const resultat = estOuvert() ? await preparer(source, demande, priseLe) : refuser('erreur');
    await jeterTemporaires([source.uri]);
    if (!resultat.ok) return resultat;
    const { piece } = resultat;
    if (estOuvert() && (await ouvert.inscrire(piece))) return { ok: true, piece, projetId };
    await ouvert.abandonner(piece);
    return refuser('erreur');
  }

  /**
   * At the start: the photo for which the phone had closed the app goes where it was meant to. Gives the
   * document that it takes the place of, if there is one.
   */
  function reprendrePhoto(): Promise<string | null> {
    return pendantTravail(() =>
      siPhotoRetrouvee(async ({ source, demande, depuis }) => {
        // The open project's documents are being loaded.
        await classeur.aSonTour(() => {});
        const resultat = await deposer(source, demande, depuis);
        return resultat.ok ? repondre(demande, resultat.piece.id) : null;
      }),
    );
  }

  function repondre(demande: DemandePiece, pieceId: string): string | null {
    const { modele, programme, modifierReponses } = dossier.lire();
    const place = placeDemandee(demande, questionsPhoto(modele, programme));
    let remplacee: string | null = null;
    if (!place) return null;
    modifierReponses(demande.projetId, (reponses) => {
      remplacee = idDeRef(valeurEn(reponses, place));
      return avecValeurEn(reponses, place, refPiece(pieceId));
    });
    return remplacee;
  }

  return { ajouter, reprendrePhoto };
}

function preparer(
  source: SourcePiece,
  demande: DemandePiece,
  priseLe?: string,
): Promise<ResultatPreparation> {
  return source.type === 'pdf'
    ? preparerPdf(source, demande)
    : preparerImage(source, demande, priseLe);
}

async function prendre(
  origine: DemandeAjout['origine'],
  demande: DemandePiece,
): Promise<ResultatSource> {
  if (origine === 'fichier') return choisirPdf();
  return enAttendant(demande, origine, origine === 'galerie' ? choisirImage : prendrePhoto);
}
