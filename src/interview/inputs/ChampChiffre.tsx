/*
 * Draws the entry of one figure: a text field, a notice about its bounds, and buttons that step it
 * down or up. The parent owns both the typed text and its value, so each key press goes out
 * through onTaper and comes back as tape and valeur. The currency in compte picks between two
 * layouts: amounts show their worth in francs and dollars beside the buttons, while other figures
 * show their unit in the field and the notice beside the buttons.
 */
import { View } from 'react-native';
import { ChampBorde } from '../../design/blocs/ChampBorde';
import * as Icones from '../../design/icones/icones';
import { BoutonRond } from '../../design/kit/BoutonRond';
import { useBlocEnVue } from '../../design/kit/Defilement';
import { Texte } from '../../design/kit/Texte';
import { TexteTitre } from '../../design/kit/TexteTitre';
import { useGrandTexte } from '../../design/kit/useGrandTexte';
import { propsTitre } from '../../design/theme/theme';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';
import { cdf, nombreLisible } from '../../engine/formulas/format';
import type { DeviseAffichage } from '../../engine/interview/entretien';
import { lireChiffre } from './chiffre';
import { ChoixMonnaie } from './ChoixMonnaie';
import { avisBorne, signe, type Compte } from './compteNombre';

export interface ChampChiffreProps {
  readonly libelle: string;
  readonly compte: Compte;
  /**
   * The field is controlled: the parent must hand back what onTaper gave it, or the typing does
   * not show.
   */
  readonly tape: string;
  /** What `tape` is worth; null while it is no figure. */
  readonly valeur: number | null;
  /**
   * Focuses the field when it mounts, which brings up the keyboard; changing it later has no such
   * effect.
   */
  readonly ouvrirClavier: boolean;
  readonly onTaper: (tape: string) => void;
  /** One step up or down. */
  readonly onPas: (sens: 1 | -1) => void;
  /** Left out where the question sets the currency. */
  readonly onDevise?: (devise: DeviseAffichage) => void;
  /**
   * Called when the keyboard's submit key is pressed, whatever the value is at that time, null
   * included.
   */
  readonly onFini: () => void;
}

/** The figure as she types it, what it comes to, and the buttons that move it a little. */
export function ChampChiffre({
  libelle,
  compte,
  tape,
  valeur,
  ouvrirClavier,
  onTaper,
  onPas,
  onDevise,
  onFini,
}: ChampChiffreProps) {
  const styles = useStyles(fabrique);
  // devise also tells amounts from other figures. A min below zero asks for the "numeric"
  // keyboard, because the decimal pad of iOS has no minus sign.
  const { devise, min } = compte;
  // The ref is put on the inner View, so the block covers the field, the notice and the buttons,
  // but not the heading above them.
  const { bloc, suivre } = useBlocEnVue();
  // Built once and placed in one of two spots: on its own line under the field for an amount, or
  // in the row of the buttons otherwise. The Texte stays mounted even with nothing to say, so that
  // a screen reader already knows the live region when words appear in it.
  const avis = (
    <Texte aria-live="polite" style={[styles.avis, !devise && styles.avisEnRangee]}>
      {valeur === null ? null : avisBorne(compte, valeur)}
    </Texte>
  );
  return (
    <View style={styles.pile}>
      <TexteTitre variante="phrase">Dis-nous ton chiffre.</TexteTitre>
      <View ref={bloc} style={styles.pile}>
        <ChampBorde
          aria-label={libelle}
          autoFocus={ouvrirClavier}
          keyboardType={min < 0 ? 'numeric' : 'decimal-pad'}
          placeholder="0"
          // Typing writes a new figure: the old one may have many digits.
          selectTextOnFocus
          returnKeyType="done"
          value={tape}
          onChangeText={onTaper}
          onSubmitEditing={onFini}
          {...suivre}
          styleCadre={styles.cadre}
          style={styles.chiffre}
          droite={
            onDevise && devise ? (
              <ChoixMonnaie valeur={devise} onChoisir={onDevise} />
            ) : (
              <Texte style={styles.unite}>{signe(compte, valeur)}</Texte>
            )
          }
        />
        {devise && avis}
        <View style={styles.rangee}>
          {devise ? <Equivalents compte={compte} tape={tape} valeur={valeur} /> : avis}
          <View style={styles.pas}>
            <BoutonRond icone={Icones.Moins} accessibilityLabel="Moins" onPress={() => onPas(-1)} />
            <BoutonRond icone={Icones.Plus} accessibilityLabel="Plus" onPress={() => onPas(1)} />
          </View>
        </View>
      </View>
    </View>
  );
}

type EquivalentsProps = Pick<ChampChiffreProps, 'compte' | 'tape' | 'valeur'>;

/** An amount in both currencies: the one typed too, so that its thousands can be told apart. */
function Equivalents({ compte, tape, valeur }: EquivalentsProps) {
  const styles = useStyles(fabrique);
  // Side by side, millions of francs would shrink until she cannot read them.
  const empiles = useGrandTexte();
  // Without coteACote the View falls back to React Native's default column, which stacks the two
  // amounts for large text.
  return (
    <View aria-live="polite" style={[styles.equivalents, !empiles && styles.coteACote]}>
      <Equivalent libelle="En francs" montant={enFrancs(compte, tape, valeur)} />
      <Equivalent
        libelle="En dollars"
        montant={valeur === null ? '…' : `${nombreLisible(valeur, 2)} $`}
      />
    </View>
  );
}

/**
 * An amount typed in francs is shown from the typed text and not converted back from dollars, so
 * rounding cannot change the user's own figure. With tape "5600000" and valeur 2000, the francs
 * come from the text and only the dollar side uses 2000. An amount typed in dollars is converted
 * with the rate and rounding of compte.
 */
function enFrancs(
  { devise, taux, arrondiCdf }: Compte,
  tape: string,
  valeur: number | null,
): string {
  // Same sign as on the dollar side, so both amounts wait together until the text is a figure.
  if (valeur === null) return '…';
  return devise === 'CDF'
    ? `${nombreLisible(lireChiffre(tape) ?? 0)} FC`
    : cdf(valeur, taux, arrondiCdf);
}

/**
 * The amount is held to one line and shrinks to fit, so a long figure does not wrap and push the
 * buttons around.
 */
function Equivalent({ libelle, montant }: { readonly libelle: string; readonly montant: string }) {
  const theme = useTheme();
  const styles = useStyles(fabrique);
  return (
    <View style={styles.equivalent}>
      <Texte style={styles.libelle}>{libelle}</Texte>
      <Texte {...propsTitre(theme)} numberOfLines={1} adjustsFontSizeToFit style={styles.montant}>
        {montant}
      </Texte>
    </View>
  );
}

/**
 * avisEnRangee and equivalents take the width that the step buttons leave, which keeps those
 * buttons at the right edge in both layouts.
 */
const fabrique = fabriqueStyles(({ c, espace, taille, texte }) => ({
  pile: { gap: espace.s },
  cadre: { minHeight: taille.champChiffre },
  chiffre: texte.chiffreChamp,
  unite: { ...texte.corpsS, flexShrink: 1, maxWidth: '50%', color: c.muted, textAlign: 'right' },
  // Its line is kept free, so that nothing moves under her finger when it comes.
  avis: { ...texte.aide, minHeight: texte.aide.lineHeight, color: c.warn },
  avisEnRangee: { flex: 1 },
  rangee: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: espace.m,
  },
  equivalents: { flex: 1 },
  coteACote: { flexDirection: 'row', gap: espace.m },
  equivalent: { flexGrow: 1, flexShrink: 1 },
  libelle: { ...texte.mini, color: c.muted },
  montant: { ...texte.chiffreBarre, color: c.ink },
  pas: { flexDirection: 'row', gap: espace.s },
}));
