import { View } from 'react-native';
import type { Icone } from '../design/icones/creerIcone';
import { PastilleIcone } from '../design/kit/PastilleIcone';
import { Presse } from '../design/kit/Presse';
import { stylesLigne } from '../design/kit/stylesLigne';
import { Texte } from '../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../design/theme/useStyles';

export interface LigneSegmentsProps<Valeur extends string> {
  readonly titre: string;
  readonly icone: Icone;
  readonly options: readonly { readonly valeur: Valeur; readonly libelle: string }[];
  readonly valeur: Valeur;
  readonly onChoisir: (valeur: Valeur) => void;
}

/** A row of settings that is changed where it stands. */
export function LigneSegments<Valeur extends string>({
  titre,
  icone,
  options,
  valeur,
  onChoisir,
}: LigneSegmentsProps<Valeur>) {
  const commun = useStyles(stylesLigne);
  const styles = useStyles(fabrique);
  return (
    <View style={styles.ligne}>
      <View style={styles.titre}>
        <PastilleIcone icone={icone} />
        <Texte style={[commun.titre, styles.mots]}>{titre}</Texte>
      </View>
      <View role="radiogroup" aria-label={titre} style={styles.piste}>
        {options.map((option) => {
          const choisi = option.valeur === valeur;
          return (
            <Presse
              key={option.valeur}
              role="radio"
              aria-checked={choisi}
              onPress={() => onChoisir(option.valeur)}
              style={styles.place}
              styleInterne={[styles.segment, choisi && styles.segmentChoisi]}
            >
              <Texte style={choisi ? styles.choix : styles.autre}>{option.libelle}</Texte>
            </Presse>
          );
        })}
      </View>
    </View>
  );
}

const fabrique = fabriqueStyles(({ c, espace, ombre, rayon, taille, texte }) => ({
  ligne: { gap: espace.m, paddingVertical: espace.l, paddingHorizontal: espace.x18 },
  titre: { flexDirection: 'row', alignItems: 'center', gap: espace.x14 },
  mots: { flex: 1 },
  piste: {
    flexDirection: 'row',
    gap: espace.xs,
    padding: espace.xs,
    borderRadius: rayon.bouton,
    backgroundColor: c.surface2,
  },
  place: { flex: 1 },
  segment: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: taille.segmente,
    paddingVertical: espace.xs,
    borderRadius: rayon.puce,
  },
  segmentChoisi: { backgroundColor: c.surface, ...ombre.carte },
  choix: { ...texte.choix, color: c.green, textAlign: 'center' },
  autre: { ...texte.choixInactif, color: c.muted, textAlign: 'center' },
}));
