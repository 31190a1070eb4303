/** Turns what the user shows into a document's files, and into its record. */
import { CryptoDigestAlgorithm, digest, randomUUID } from 'expo-crypto';
import { supprimerFichiersPiece, uriFichier } from '../core/documents/fichiersPieces';
import {
  nomFichierPiece,
  nomVignette,
  nouvellePiece,
  type DemandePiece,
  type Piece,
} from '../core/documents/piece';
import { signalerFaute } from '../core/signaler';
import { LIMITES_PIECES, NATURES_PIECE } from '../engine/papers/reglesPieces';
import { fichiers } from '../platform/fichiers';
import { compresserJusqua, essaisCompression } from './compression';
import { ErreurPiece, essayer, type Resultat } from './erreurPiece';
import { contientMetadonnees, estJpeg, estPdf, hex, retirerMetadonneesJpeg } from './jpeg';
import { refuserFichier, type SourceImage, type SourcePdf } from './prises';
import { avecRendus } from './temporaires';

/**
 * Failures that the preparation foresees come back as a reason, so a caller has to look at ok
 * before it reads the piece.
 */
export type ResultatPreparation = Resultat<{ readonly piece: Piece }>;

/** The source stays: only who took it knows whether it may go. */
export function preparerImage(
  { uri, largeur, hauteur, origine }: SourceImage,
  demande: DemandePiece,
  { id = randomUUID(), priseLe = new Date().toISOString() } = {},
): Promise<ResultatPreparation> {
  // Both names are settled before any file is written, so that preparer can delete them whichever
  // step fails.
  const noms = { fichier: nomFichierPiece(id, 'image/jpeg'), vignette: nomVignette(id) };
  const profil = NATURES_PIECE[demande.nature].profil;
  const { cote, octetsMax } = LIMITES_PIECES[profil];
  // Without a size, the limit itself: a render never enlarges.
  const essais = essaisCompression(profil, largeur || cote, hauteur || cote);

  return preparer(demande, noms, () =>
    avecRendus(async (rendre) => {
      // rendre takes the longer side alone: a try of 1024 by 512 asks for 1024.
      const rendus = compresserJusqua(essais, octetsMax, (essai) =>
        rendre(uri, Math.max(essai.largeur, essai.hauteur), essai.qualite),
      );
      // For one that was just taken there may only be too little memory.
      const { resultat } = await (origine === 'galerie' ? rendus.catch(refuserFichier) : rendus);
      // These are the bytes read back from the stored file, so the fingerprint and the size on
      // record describe that file and not the render.
      const octets = await garderRendu(resultat.uri, demande.projetId, noms.fichier);
      const { vignette } = LIMITES_PIECES;
      // Made from the compressed photo, which is never larger than the source, rather than from
      // the source again.
      const petit = await rendre(resultat.uri, vignette.cote, vignette.qualite);
      await garderRendu(petit.resultat.uri, demande.projetId, noms.vignette);
      return nouvellePiece(demande, id, {
        ...noms,
        ...(await empreinte(octets)),
        largeur: resultat.largeur,
        hauteur: resultat.hauteur,
        origine,
        priseLe: origine === 'appareil_photo' ? priseLe : null,
      });
    }),
  );
}

/**
 * A PDF is copied byte for byte: nothing is compressed or removed, and it has no thumbnail. One
 * that is too heavy is refused, not reduced. As for images, the source stays.
 */
export function preparerPdf(
  { uri, taille }: SourcePdf,
  demande: DemandePiece,
  { id = randomUUID() } = {},
): Promise<ResultatPreparation> {
  const format = 'application/pdf';
  const fichier = nomFichierPiece(id, format);

  return preparer(demande, { fichier, vignette: null }, async () => {
    // Checked before the read, so that a file known to be too heavy is not loaded into memory.
    verifierTaille(taille ?? (await fichiers.taille(uri)));
    const lus = await fichiers.lireOctets(uri);
    // The size told by the picker may be wrong; this one is that of the bytes in hand.
    verifierTaille(lus.length);
    if (!estPdf(lus)) throw new ErreurPiece('format');
    const gardee = uriFichier(demande.projetId, fichier);
    await fichiers.ecrireOctets(gardee, lus);
    const octets = await fichiers.lireOctets(gardee);
    // A copy cut short would otherwise get a fingerprint that matches its damaged content.
    if (octets.length !== lus.length) throw new ErreurPiece('erreur');
    return nouvellePiece(demande, id, {
      format,
      fichier,
      ...(await empreinte(octets)),
      origine: 'fichier',
    });
  });
}

/** A document whose preparation fails leaves no file. */
async function preparer(
  { projetId }: DemandePiece,
  noms: Pick<Piece, 'fichier' | 'vignette'>,
  faire: () => Promise<Piece>,
): Promise<ResultatPreparation> {
  // The steps in faire report failure by throwing; essayer makes a result of it, and the files are
  // deleted before the caller gets that result.
  const resultat = await essayer(async () => ({ piece: await faire() }));
  if (!resultat.ok) await supprimerFichiersPiece(projetId, noms);
  return resultat;
}

async function garderRendu(rendu: string, projetId: string, nom: string): Promise<Uint8Array> {
  return ecrireJpegNettoye(await fichiers.lireOctets(rendu), uriFichier(projetId, nom));
}

/** Gives what the file then really holds. */
export async function ecrireJpegNettoye(octets: Uint8Array, uri: string): Promise<Uint8Array> {
  const nettoyes = retirerMetadonneesJpeg(octets);
  await fichiers.ecrireOctets(uri, nettoyes);
  const relus = await fichiers.lireOctets(uri);
  // Three conditions on what was read back: still a JPEG, as long as what was written, and without
  // metadata. If 900 bytes were written and 40 come back, the file is deleted and the reason is
  // "format".
  if (estJpeg(relus) && relus.length === nettoyes.length && !contientMetadonnees(relus)) {
    return relus;
  }
  // A deletion that fails is only reported, so that the caller still gets the ErreurPiece below.
  await fichiers.supprimer(uri).catch(signalerFaute);
  throw new ErreurPiece('format');
}

async function empreinte(octets: Uint8Array): Promise<Pick<Piece, 'sha256' | 'octets'>> {
  // The cast is for the type checker alone and copies nothing.
  const condense = await digest(CryptoDigestAlgorithm.SHA256, octets as Uint8Array<ArrayBuffer>);
  return { sha256: hex(condense), octets: octets.length };
}

function verifierTaille(octets: number): void {
  // The limit itself passes: 5,242,880 bytes are accepted, 5,242,881 are not.
  if (octets > LIMITES_PIECES.pdf.octetsMax) throw new ErreurPiece('trop_lourd');
}
