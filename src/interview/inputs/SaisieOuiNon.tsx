/*
 * Shows yes and no as two radio tiles, and a press on either hands its boolean to onValider at
 * once, with no confirmation. It holds no state of its own: the tile that looks chosen follows the
 * valeur passed in.
 */
import { View } from 'react-native';
import type { Icone } from '../../design/icones/creerIcone';
import * as Icones from '../../design/icones/icones';
import { Presse } from '../../design/kit/Presse';
import { Texte } from '../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';
import type { Saisie } from '../answers/saisies';

/** One touch answers. */
export function SaisieOuiNon({ valeur, onValider }: Saisie) {
  // The comparisons below are strict so that an unanswered question checks neither tile; a mere
  // falsy test would show "Non" as already chosen.
  const styles = useStyles(fabrique);
  return (
    <View role="radiogroup" style={styles.rangee}>
      <Tuile
        libelle="Oui"
        icone={Icones.Coche}
        choisie={valeur === true}
        onPress={() => onValider(true)}
      />
      <Tuile
        libelle="Non"
        icone={Icones.Croix}
        choisie={valeur === false}
        onPress={() => onValider(false)}
      />
    </View>
  );
}

interface TuileProps {
  readonly libelle: string;
  readonly icone: Icone;
  readonly choisie: boolean;
  readonly onPress: () => void;
}

/**
 * The icon is renamed with a capital because JSX takes a lowercase tag for a built-in element, not
 * for a variable.
 */
function Tuile({ libelle, icone: Icone, choisie, onPress }: TuileProps) {
  const { c, taille } = useTheme();
  const styles = useStyles(fabrique);
  return (
    <Presse
      role="radio"
      aria-label={libelle}
      aria-checked={choisie}
      onPress={onPress}
      style={styles.place}
      styleInterne={[styles.tuile, choisie && styles.choisie]}
    >
      <Icone taille={taille.icone.grande} couleur={choisie ? c.green : c.inkDoux} />
      <Texte style={styles.libelle}>{libelle}</Texte>
    </Presse>
  );
}

/**
 * One sheet serves both components. The flex sits on the outer pressable, so the two tiles share
 * the row equally; choisie changes colours only, so choosing moves nothing.
 */
const fabrique = fabriqueStyles(({ c, espace, rayon, taille, texte }) => ({
  rangee: { flexDirection: 'row', gap: espace.x10 },
  place: { flex: 1 },
  tuile: {
    alignItems: 'center',
    gap: espace.xs,
    paddingVertical: espace.l,
    borderRadius: rayon.tuile,
    borderWidth: taille.bordEpais,
    borderColor: c.bordFort,
    backgroundColor: c.surface,
  },
  choisie: { borderColor: c.green, backgroundColor: c.greenSoft },
  libelle: { ...texte.libelle, color: c.ink },
}));
