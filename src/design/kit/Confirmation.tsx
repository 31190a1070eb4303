/*
 * Shows whether a value is confirmed: a round check button before, a pill with a check and a word
 * after. The caller holds the state; both forms call the same `onBasculer`, and the other one
 * appears when `confirme` changes. `Corriger` is a separate pencil button with the same round
 * shape.
 */
import * as Icones from '../icones/icones';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';
import { BoutonRond } from './BoutonRond';
import { Presse } from './Presse';
import { Texte } from './Texte';

export interface ConfirmationProps {
  readonly confirme: boolean;
  readonly libelleConfirmer: string;
  readonly motConfirme: string;
  /** Confirms the value, or takes the confirmation back. */
  readonly onBasculer: () => void;
}

/** The check beside a value, and the word that takes its place. */
export function Confirmation({
  confirme,
  libelleConfirmer,
  motConfirme,
  onBasculer,
}: ConfirmationProps) {
  // Both hooks stand before the early return, so that their order stays the same when `confirme`
  // changes.
  const { c, taille } = useTheme();
  const styles = useStyles(fabrique);
  if (!confirme) {
    return (
      <BoutonRond
        icone={Icones.Coche}
        variante="green"
        accessibilityLabel={libelleConfirmer}
        onPress={onBasculer}
      />
    );
  }
  // Still a button, because pressing it takes the confirmation back. Its label is the word it
  // shows, not `libelleConfirmer`.
  return (
    <Presse
      role="button"
      aria-label={motConfirme}
      // A browser calls a selected button pressed.
      aria-selected
      aria-pressed
      onPress={onBasculer}
      styleInterne={styles.pilule}
    >
      <Icones.Coche taille={taille.icone.petite} couleur={c.pos} />
      <Texte style={styles.mot}>{motConfirme}</Texte>
    </Presse>
  );
}

export interface CorrigerProps {
  readonly libelle: string;
  readonly onPress: () => void;
}

export function Corriger({ libelle, onPress }: CorrigerProps) {
  return (
    <BoutonRond
      icone={Icones.Crayon}
      variante="surface2"
      accessibilityLabel={libelle}
      onPress={onPress}
    />
  );
}

/**
 * The minimum height is `taille.cible`, and the ink `c.pos` is the one the check is drawn in.
 */
const fabrique = fabriqueStyles(({ c, espace, rayon, taille, texte }) => ({
  pilule: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: espace.x6,
    minHeight: taille.cible,
    paddingHorizontal: espace.x14,
    borderRadius: rayon.pilule,
    backgroundColor: c.posBg,
  },
  mot: { ...texte.etiquette, color: c.pos },
}));
