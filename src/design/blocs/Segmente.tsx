import { View } from 'react-native';
import { Presse } from '../kit/Presse';
import { Texte } from '../kit/Texte';
import { fabriqueStyles, useStyles } from '../theme/useStyles';

export interface SegmenteProps<Valeur extends string> {
  /** What is being chosen. */
  readonly libelle: string;
  readonly options: readonly { readonly valeur: Valeur; readonly libelle: string }[];
  readonly valeur?: Valeur;
  /** Comes for the chosen option too. */
  readonly onChoisir: (valeur: Valeur) => void;
}

/** One answer among a few, side by side. */
export function Segmente<Valeur extends string>({
  libelle,
  options,
  valeur,
  onChoisir,
}: SegmenteProps<Valeur>) {
  const styles = useStyles(fabrique);
  return (
    <View role="radiogroup" aria-label={libelle} style={styles.piste}>
      {options.map((option) => {
        const choisie = option.valeur === valeur;
        return (
          <Presse
            key={option.valeur}
            role="radio"
            aria-label={option.libelle}
            aria-checked={choisie}
            onPress={() => onChoisir(option.valeur)}
            style={styles.place}
            styleInterne={[styles.segment, choisie && styles.segmentChoisi]}
          >
            <Texte style={choisie ? styles.choix : styles.choixInactif}>{option.libelle}</Texte>
          </Presse>
        );
      })}
    </View>
  );
}

const fabrique = fabriqueStyles(({ c, espace, rayon, taille, texte }) => ({
  piste: {
    flexDirection: 'row',
    padding: espace.x5,
    borderRadius: rayon.pilule,
    backgroundColor: c.surface2,
  },
  place: { flex: 1 },
  segment: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: taille.segmente,
    padding: espace.xs,
    borderRadius: rayon.pilule,
  },
  segmentChoisi: { backgroundColor: c.green },
  choix: { ...texte.choix, color: c.onGreen, textAlign: 'center' },
  choixInactif: { ...texte.choixInactif, color: c.muted, textAlign: 'center' },
}));
