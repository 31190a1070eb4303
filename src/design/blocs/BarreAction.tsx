import { View } from 'react-native';
import type { Icone } from '../icones/creerIcone';
import { Bouton, type BoutonProps } from '../kit/Bouton';
import { BoutonRond } from '../kit/BoutonRond';
import { Texte } from '../kit/Texte';
import { propsTitre } from '../theme/theme';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';

export interface BarreActionProps extends Pick<
  BoutonProps,
  'onPress' | 'icone' | 'desactive' | 'chargement'
> {
  readonly libelle: string;
  readonly secondaire?: {
    readonly icone: Icone;
    readonly accessibilityLabel: string;
    readonly onPress: () => void;
    readonly desactive?: boolean;
  };
  /** What the action is about, in a figure. */
  readonly resume?: { readonly libelle: string; readonly valeur: string };
  /** Inside a screen's footer, which already draws a bar. */
  readonly nue?: boolean;
}

/** The main action of a screen, at its foot. */
export function BarreAction({
  libelle,
  secondaire,
  resume,
  nue = false,
  ...bouton
}: BarreActionProps) {
  const theme = useTheme();
  const styles = useStyles(fabrique);
  return (
    <View style={!nue && styles.barre}>
      <View style={styles.rangee}>
        {resume && (
          <View style={styles.resume}>
            <Texte style={styles.libelle}>{resume.libelle}</Texte>
            <Texte {...propsTitre(theme)} style={styles.valeur}>
              {resume.valeur}
            </Texte>
          </View>
        )}
        <View style={styles.actions}>
          <Bouton {...bouton} titre={libelle} style={styles.principale} />
          {secondaire && <BoutonRond {...secondaire} taille="grand" variante="btn" />}
        </View>
      </View>
    </View>
  );
}

const fabrique = fabriqueStyles(({ c, espace, taille, texte }) => ({
  barre: {
    paddingTop: espace.x14,
    paddingHorizontal: espace.gouttiere,
    paddingBottom: espace.x22,
    borderTopWidth: taille.fin,
    borderTopColor: c.bord,
    backgroundColor: c.nav,
  },
  // Where both do not fit side by side, the summary stands above the buttons.
  rangee: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: espace.x10 },
  // Side by side, it takes all the room that is left; the buttons take it only when alone on their line.
  resume: { flexGrow: 1000, flexShrink: 1 },
  actions: {
    flexDirection: 'row',
    alignItems: 'center',
    flexGrow: 1,
    flexShrink: 1,
    gap: espace.x10,
  },
  libelle: { ...texte.mini, color: c.muted },
  valeur: { ...texte.chiffreBarre, color: c.ink },
  principale: { flexGrow: 1, flexShrink: 1 },
}));
