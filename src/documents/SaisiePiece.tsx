/*
 * Lays out the capture of one document, from an empty place to a piece that waits to be kept,
 * replaced or cancelled. The capture hook owns the state and the actions, and this code turns its
 * waiting piece, busy flag and message into shared fragments. Those are stacked in one column, or
 * dealt out between the two parts of a frame. Whether a piece is waiting decides nearly
 * everything: preview or placeholder, first photo or retake, and whether there is anything to keep
 * or cancel.
 */
import { View } from 'react-native';
import { Avis } from '../design/blocs/Avis';
import { LienPied } from '../design/blocs/LienPied';
import { PiedLiens } from '../design/blocs/PiedLiens';
import { accesImage } from '../design/icones/accesImage';
import * as Icones from '../design/icones/icones';
import { Bouton } from '../design/kit/Bouton';
import type { Cadre } from '../design/kit/cadre';
import { EnVueAlors } from '../design/kit/EnVue';
import { Texte } from '../design/kit/Texte';
import { TexteTitre } from '../design/kit/TexteTitre';
import { fabriqueStyles, useStyles } from '../design/theme/useStyles';
import { useTheme } from '../design/theme/useTheme';
import { LIBELLE_NATURE, NATURES_PIECE, type CodeNature } from '../engine/papers/reglesPieces';
import { ApercuPiece } from './ApercuPiece';
import { useCapture, type DemandeCapture } from './useCapture';

/**
 * Apart from titreGarder and cadre, all props pass untouched to useCapture, including the nature
 * and the owner's callback.
 */
export interface SaisiePieceProps extends DemandeCapture {
  readonly titreGarder?: string;
  /** Without it everything stands in one column. */
  readonly cadre?: Cadre;
}

/** Takes one document: a photo, an image of the gallery, or a PDF where one may serve. */
export function SaisiePiece({ titreGarder = 'Garder', cadre, ...demande }: SaisiePieceProps) {
  const styles = useStyles(fabrique);
  // pendante is the stored piece that waits for her decision, or null. It is not the owner's until
  // garder succeeds, and annuler gives it up.
  const { pendante, occupe, message, prendre, garder, annuler } = useCapture(demande);
  const { nature } = demande;
  // The same call serves the first photo and a retake. The hook knows whether a piece is waiting
  // and replaces it.
  const photographier = () => prendre('appareil_photo');

  // Null when nothing waits, which is what lets the frame fall back on the placeholder with ??.
  // The piece's id serves as the moment, so a replacement counts as a new one.
  const apercu = pendante && (
    <EnVueAlors moment={pendante.id}>
      <ApercuPiece piece={pendante} description={`${LIBELLE_NATURE[nature]} ajouté`} />
    </EnVueAlors>
  );
  const avis = <Avis texte={message} />;
  // Both ways in are disabled while work is going on. The PDF button exists only where the nature
  // accepts that format: a quote has it, an identity paper does not.
  const choix = (
    <View style={styles.choix}>
      <Bouton
        compact
        variante="secondaire"
        titre="Choisir une image"
        icone={Icones.Images}
        desactive={occupe}
        onPress={() => prendre('galerie')}
        style={styles.unChoix}
      />
      {NATURES_PIECE[nature].formats.includes('application/pdf') && (
        <Bouton
          compact
          variante="secondaire"
          titre="Choisir un PDF"
          icone={Icones.Document}
          desactive={occupe}
          onPress={() => prendre('fichier')}
          style={styles.unChoix}
        />
      )}
    </View>
  );
  // Carries the busy sign once a piece is waiting, whether the work is a keep or a replacement.
  const boutonGarder = pendante && (
    <Bouton titre={titreGarder} icone={Icones.Coche} chargement={occupe} onPress={garder} />
  );
  // Only one button spins at a time. During a first photo it is this one. With a piece waiting,
  // "Garder" spins and this one is merely disabled. It also steps back to the secondary look then,
  // so that keeping is the main action.
  const boutonPhoto = (
    <Bouton
      titre={pendante ? 'Reprendre la photo' : 'Prendre la photo'}
      icone={Icones.Appareil}
      variante={pendante || demande.directe ? 'secondaire' : 'principal'}
      chargement={occupe && !pendante}
      desactive={occupe && pendante !== null}
      onPress={photographier}
    />
  );

  // In one column everything follows in reading order, and "Annuler" appears only when there is a
  // piece to give up.
  if (!cadre) {
    return (
      <View style={styles.colonne}>
        {apercu}
        {avis}
        {boutonGarder}
        {boutonPhoto}
        {choix}
        {pendante && (
          <Bouton
            variante="discret"
            titre="Annuler"
            icone={Icones.Croix}
            desactive={occupe}
            onPress={annuler}
          />
        )}
      </View>
    );
  }
  // In a frame the preview, message and other sources stay in fil in both states. Only barre
  // changes: the photo button alone at first, then "Garder" with links to replace or cancel.
  return cadre({
    fil: (
      <View style={styles.colonne}>
        {apercu ?? <Viseur nature={nature} />}
        {avis}
        {choix}
      </View>
    ),
    barre: pendante ? (
      <>
        {boutonGarder}
        <PiedLiens>
          <LienPied vert titre="Remplacer" icone={Icones.Appareil} onPress={photographier} />
          <LienPied titre="Annuler" icone={Icones.Croix} onPress={annuler} />
        </PiedLiens>
      </>
    ) : (
      boutonPhoto
    ),
  });
}

/** Where the photo will stand. */
function Viseur({ nature }: { readonly nature: CodeNature }) {
  const { c, taille } = useTheme();
  const styles = useStyles(fabrique);
  const libelle = LIBELLE_NATURE[nature];
  // Of no kind in particular, it is often a photo of no paper at all.
  const papier = NATURES_PIECE[nature].profil === 'document' && nature !== 'autre';
  // The advice about laying paper flat needs a nature with the document profile. A quote gets it,
  // a place does not for lack of that profile, and "autre" is left out by name.
  return (
    <View {...accesImage(`Emplacement de la photo : ${libelle}`)} style={styles.viseur}>
      <Icones.Appareil taille={taille.icone.micro} couleur={c.muted} />
      <TexteTitre variante="titreBulle" style={styles.centre}>
        {libelle}
      </TexteTitre>
      {papier && (
        <Texte style={[styles.conseil, styles.centre]}>Mets le papier à plat, bien visible.</Texte>
      )}
    </View>
  );
}

/**
 * Each of the two buttons in choix grows to fill its row and wraps below the other when they do
 * not fit. The maxWidth keeps a long title within the card.
 */
const fabrique = fabriqueStyles(({ c, espace, rayon, taille, texte }) => ({
  colonne: { gap: espace.m },
  // Side by side where there is room.
  choix: { flexDirection: 'row', flexWrap: 'wrap', gap: espace.x10 },
  unChoix: { flexGrow: 1, maxWidth: '100%' },
  viseur: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: espace.s,
    padding: espace.xl,
    borderRadius: rayon.photo,
    borderWidth: taille.bordEpais,
    borderStyle: 'dashed',
    borderColor: c.bordFort,
  },
  centre: { textAlign: 'center' },
  conseil: { ...texte.corpsS, color: c.muted },
}));
