/*
 * Lays out a setting as an icon and label above its segmented choice. The choice's props pass
 * straight through, so the caller keeps the value and handles its changes.
 */
import { View } from 'react-native';
import { Segmente, type SegmenteProps } from '../design/blocs/Segmente';
import type { Icone } from '../design/icones/creerIcone';
import { PastilleIcone } from '../design/kit/PastilleIcone';
import { stylesLigne } from '../design/kit/stylesLigne';
import { Texte } from '../design/kit/Texte';
import { useTexteEnorme } from '../design/kit/useGrandTexte';
import { fabriqueStyles, useStyles } from '../design/theme/useStyles';

/**
 * variante is left out because the row picks it from the text size; a caller that passes it gets a
 * type error.
 */
export interface LigneSegmentsProps<Valeur extends string> extends Omit<
  SegmenteProps<Valeur>,
  'variante'
> {
  readonly icone: Icone;
}

/** A row of settings that is changed where it stands. */
export function LigneSegments<Valeur extends string>({
  icone,
  ...choix
}: LigneSegmentsProps<Valeur>) {
  const commun = useStyles(stylesLigne);
  const styles = useStyles(fabrique);
  // At the largest text sizes the choices switch to 'pile' instead of 'releve'.
  const variante = useTexteEnorme() ? 'pile' : 'releve';
  return (
    <View style={styles.ligne}>
      <View style={styles.titre}>
        <PastilleIcone icone={icone} />
        <Texte style={[commun.titre, styles.mots]}>{choix.libelle}</Texte>
      </View>
      <Segmente {...choix} variante={variante} />
    </View>
  );
}

/**
 * The label takes the width left by the icon, so long text wraps beside it.
 */
const fabrique = fabriqueStyles(({ espace }) => ({
  ligne: { gap: espace.m, paddingVertical: espace.l, paddingHorizontal: espace.x18 },
  titre: { flexDirection: 'row', alignItems: 'center', gap: espace.x14 },
  mots: { flex: 1 },
}));
