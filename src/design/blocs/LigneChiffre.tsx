/*
 * Draws a label with its amount at the right, and the equivalent in smaller text under the amount
 * when there is one. The whole row is one accessible element, read from a single sentence. The
 * label's width is reckoned in letters, so the point where the amount wraps under it follows the
 * text size.
 */
import { View } from 'react-native';
import { stylesLigne } from '../kit/stylesLigne';
import { Texte } from '../kit/Texte';
import { propsTitre } from '../theme/theme';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useLettre } from '../theme/useLettre';
import { useTheme } from '../theme/useTheme';

export interface LigneChiffreProps {
  readonly libelle: string;
  readonly valeur: string;
  /** The same amount in francs. */
  readonly equivalent?: string;
}

export function LigneChiffre({ libelle, valeur, equivalent }: LigneChiffreProps) {
  const theme = useTheme();
  // The label's basis is 7.5 times this, just over the longest word's 7.4: a letter of 16 gives
  // 120. The label grows from there, and the amount wraps once both no longer fit.
  const lettre = useLettre('libelleLigne');
  const commun = useStyles(stylesLigne);
  const styles = useStyles(fabrique);
  // "Ventes" and "1 200 $" give "Ventes : 1 200 $"; the equivalent is added after a comma, and an
  // empty one is neither read nor drawn.
  const lu = `${libelle} : ${valeur}`;
  return (
    <View
      accessible
      aria-label={equivalent ? `${lu}, ${equivalent}` : lu}
      style={[commun.cadre, styles.ligne]}
    >
      {/* "Remboursement" is 7.4 letters high in length. */}
      <Texte style={[commun.titre, { flexGrow: 1, flexBasis: 7.5 * lettre }]}>{libelle}</Texte>
      <View style={styles.chiffres}>
        <Texte {...propsTitre(theme)} selectable style={[styles.valeur, styles.aDroite]}>
          {valeur}
        </Texte>
        {!!equivalent && <Texte style={[commun.aide, styles.aDroite]}>{equivalent}</Texte>}
      </View>
    </View>
  );
}

const fabrique = fabriqueStyles(({ c, espace, texte }) => ({
  // A figure is never cut in two: where it has too little room, it goes under its label.
  ligne: {
    flexWrap: 'wrap',
    alignContent: 'center',
    columnGap: espace.m,
    rowGap: espace.xxs,
    paddingVertical: espace.x14,
    backgroundColor: c.surface,
  },
  chiffres: { alignItems: 'flex-end', maxWidth: '100%', marginLeft: 'auto' },
  valeur: { ...texte.chiffreBarre, color: c.ink },
  aDroite: { textAlign: 'right' },
}));
