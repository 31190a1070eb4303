import { Image, View } from 'react-native';
import { tailleLisible, type Piece } from '../core/documents/piece';
import { Badge } from '../design/kit/Badge';
import { Texte } from '../design/kit/Texte';
import { accesImage } from '../design/icones/accesImage';
import * as Icones from '../design/icones/icones';
import { fabriqueStyles, useStyles } from '../design/theme/useStyles';
import { LIBELLE_NATURE, NATURES_PIECE } from '../engine/papers/reglesPieces';
import { usePieces } from './usePieces';

export interface PhotoPieceProps {
  readonly piece: Piece;
  /** What the screen reader says of the photo. */
  readonly description: string;
  /** In a row: the thumbnail, too coarse to be read. */
  readonly petite?: boolean;
  /** Nothing of it is cut off. */
  readonly entiere?: boolean;
}

/** A document's photo, or a tile that says "PDF". */
export function PhotoPiece({ piece, petite = false, ...image }: PhotoPieceProps) {
  const styles = useStyles(fabrique);
  const uri = usePieces((p) => (petite ? p.uriVignette(piece.id) : p.uriPiece(piece.id)));
  if (piece.format === 'application/pdf') {
    return (
      <View style={[styles.cadre, styles.petite]}>
        <Texte style={styles.pdf}>PDF</Texte>
      </View>
    );
  }
  return <ImagePiece {...image} uri={uri} petite={petite} />;
}

export interface ImagePieceProps extends Omit<PhotoPieceProps, 'piece'> {
  /** Null while there is nothing to show. */
  readonly uri: string | null;
}

export function ImagePiece({ uri, description, petite, entiere }: ImagePieceProps) {
  const styles = useStyles(fabrique);
  return (
    <View
      {...accesImage(description)}
      style={[styles.cadre, petite ? styles.petite : styles.grande]}
    >
      {uri !== null && (
        <Image source={{ uri }} resizeMode={entiere ? 'contain' : 'cover'} style={styles.image} />
      )}
    </View>
  );
}

export interface ApercuPieceProps extends Pick<PhotoPieceProps, 'piece' | 'description'> {
  /** What became of it, in a word or two. */
  readonly badge?: string;
}

/** A document large enough to see whether it can be read, and under it what it is. */
export function ApercuPiece({ piece, description, badge }: ApercuPieceProps) {
  const styles = useStyles(fabrique);
  return (
    <View style={styles.apercu}>
      <PhotoPiece
        piece={piece}
        description={description}
        entiere={NATURES_PIECE[piece.nature].profil === 'document'}
      />
      {badge !== undefined && <Badge texte={badge} icone={Icones.Coche} />}
      <Texte style={styles.ligne}>
        {LIBELLE_NATURE[piece.nature]} · {tailleLisible(piece.octets)}
      </Texte>
    </View>
  );
}

const fabrique = fabriqueStyles(({ c, espace, rayon, taille, texte }) => ({
  apercu: { gap: espace.x10 },
  cadre: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: rayon.photo,
    backgroundColor: c.photoFond,
  },
  grande: { aspectRatio: 4 / 3 },
  petite: { width: taille.entretien.vignettePiece, height: taille.entretien.vignettePiece },
  image: { width: '100%', height: '100%' },
  pdf: { ...texte.libelle, color: c.inkDoux },
  ligne: { ...texte.corpsS, color: c.muted },
}));
