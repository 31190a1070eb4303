import { View } from 'react-native';
import { Presse } from '../../design/kit/Presse';
import { Texte } from '../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import type { DeviseAffichage } from '../../engine/interview/entretien';

const MONNAIES = [
  { valeur: 'USD', signe: '$', nom: 'Dollars ($)' },
  { valeur: 'CDF', signe: 'FC', nom: 'Francs (FC)' },
] as const;

export interface ChoixMonnaieProps {
  readonly valeur: DeviseAffichage;
  readonly onChoisir: (devise: DeviseAffichage) => void;
}

/** The currency that she types in, at the end of the field. */
export function ChoixMonnaie({ valeur, onChoisir }: ChoixMonnaieProps) {
  const styles = useStyles(fabrique);
  return (
    <View role="radiogroup" aria-label="Monnaie" style={styles.piste}>
      {MONNAIES.map((monnaie) => {
        const choisie = monnaie.valeur === valeur;
        return (
          <Presse
            key={monnaie.valeur}
            role="radio"
            aria-label={monnaie.nom}
            aria-checked={choisie}
            onPress={() => choisie || onChoisir(monnaie.valeur)}
            styleInterne={[styles.segment, choisie && styles.choisi]}
          >
            <Texte style={[styles.signe, choisie && styles.signeChoisi]}>{monnaie.signe}</Texte>
          </Presse>
        );
      })}
    </View>
  );
}

const fabrique = fabriqueStyles(({ c, espace, ombre, rayon, taille, texte }) => ({
  piste: {
    flexDirection: 'row',
    padding: espace.xxs,
    borderRadius: rayon.puce + espace.xxs,
    backgroundColor: c.surface2,
  },
  segment: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: taille.cible,
    minHeight: taille.cible,
    borderRadius: rayon.puce,
  },
  choisi: { backgroundColor: c.surface, ...ombre.carte },
  signe: { ...texte.choix, color: c.muted },
  signeChoisi: { color: c.green },
}));
