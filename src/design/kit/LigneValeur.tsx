/*
 * Draws a figure under its title, with the controls to correct and to confirm it at the right.
 * `confirme` belongs to the caller: both controls only call back, and the row follows the next
 * props. The value comes as finished text and is shown as it is.
 */
import { View } from 'react-native';
import { propsTitre } from '../theme/theme';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';
import { Confirmation, Corriger } from './Confirmation';
import { Texte } from './Texte';

export interface LigneValeurProps {
  readonly titre: string;
  readonly valeur: string;
  readonly confirme: boolean;
  readonly motConfirme: string;
  /** Confirms the figure, or takes the confirmation back. */
  readonly onBasculerConfirme: () => void;
  readonly libelleConfirmer: string;
  readonly onCorriger: () => void;
  readonly libelleCorriger: string;
}

/** A figure that the user corrects or confirms. */
export function LigneValeur({
  titre,
  valeur,
  confirme,
  motConfirme,
  onBasculerConfirme,
  libelleConfirmer,
  onCorriger,
  libelleCorriger,
}: LigneValeurProps) {
  // The whole theme is needed here, as `propsTitre` takes it to give the figure the same text
  // props as the titles.
  const theme = useTheme();
  const styles = useStyles(fabrique);
  // A confirmed figure has no correct button: the user must first take the confirmation back,
  // which brings the button into view again. `Confirmation` stays in both states for that reason.
  return (
    <View style={styles.ligne}>
      <View style={styles.textes}>
        <Texte style={styles.titre}>{titre}</Texte>
        <Texte {...propsTitre(theme)} selectable style={styles.valeur}>
          {valeur}
        </Texte>
      </View>
      <View style={styles.actions}>
        {!confirme && <Corriger libelle={libelleCorriger} onPress={onCorriger} />}
        <Confirmation
          confirme={confirme}
          libelleConfirmer={libelleConfirmer}
          motConfirme={motConfirme}
          onBasculer={onBasculerConfirme}
        />
      </View>
    </View>
  );
}

/**
 * `textes` takes all the width that the actions leave, so a long figure wraps instead of pushing
 * the buttons out.
 */
const fabrique = fabriqueStyles(({ c, espace, texte }) => ({
  ligne: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: espace.x10,
    paddingVertical: espace.x10,
    paddingLeft: espace.x18,
    paddingRight: espace.x10,
  },
  textes: { flex: 1 },
  titre: { ...texte.aide, color: c.muted },
  valeur: { ...texte.chiffre, color: c.ink },
  actions: { flexDirection: 'row', gap: espace.s },
}));
