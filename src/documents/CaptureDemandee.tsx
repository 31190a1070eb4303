/*
 * Lets the user pick which kind of document to show, capture it, or put it off. The chosen kind
 * belongs to the parent: a press goes out through onNature and comes back as nature, which marks
 * the active chip and sets up SaisiePiece. A kept document leaves through onGardee.
 */
import { View } from 'react-native';
import type { CiblePiece, Piece } from '../core/documents/piece';
import { Puce } from '../design/blocs/Puce';
import type { Icone } from '../design/icones/creerIcone';
import * as Icones from '../design/icones/icones';
import { Bouton } from '../design/kit/Bouton';
import { fabriqueStyles, useStyles } from '../design/theme/useStyles';
import { LIBELLE_NATURE, type CodeNature } from '../engine/papers/reglesPieces';
import { SaisiePiece } from './SaisiePiece';

export interface CaptureDemandeeProps {
  /**
   * With fewer than two kinds there is nothing to choose, and the chips are not drawn.
   */
  readonly natures: readonly CodeNature[];
  readonly nature: CodeNature;
  readonly onNature: (nature: CodeNature) => void;
  readonly cible: CiblePiece;
  readonly onGardee: (piece: Piece) => unknown;
  readonly onPlusTard: () => void;
}

/** Takes a document of one of several kinds. */
export function CaptureDemandee({
  natures,
  nature,
  onNature,
  cible,
  onGardee,
  onPlusTard,
}: CaptureDemandeeProps) {
  const styles = useStyles(fabrique);
  // SaisiePiece is keyed by nature, so changing the kind mounts a fresh one and drops whatever
  // state the previous one held. Without the key, a capture begun for one kind could carry over to
  // another.
  return (
    <>
      {natures.length > 1 && (
        <View role="radiogroup" aria-label="Nature de la pièce" style={styles.natures}>
          {natures.map((autre) => (
            <Puce
              key={autre}
              accessibilityRole="radio"
              titre={LIBELLE_NATURE[autre]}
              icone={iconeNature(autre)}
              actif={autre === nature}
              onPress={() => onNature(autre)}
            />
          ))}
        </View>
      )}
      <SaisiePiece key={nature} nature={nature} cible={cible} onGardee={onGardee} />
      <Bouton variante="discret" titre="Plus tard" onPress={onPlusTard} />
    </>
  );
}

/**
 * Partial on purpose: a kind left out gets the plain document icon from iconeNature.
 */
const ICONES: Partial<Record<CodeNature, Icone>> = {
  releve_mobile_money: Icones.Mobile,
  bien_garantie: Icones.Moto,
  lieu: Icones.Boutique,
};

export function iconeNature(nature: CodeNature): Icone {
  return ICONES[nature] ?? Icones.Document;
}

const fabrique = fabriqueStyles(({ espace }) => ({
  natures: { flexDirection: 'row', flexWrap: 'wrap', gap: espace.s },
}));
