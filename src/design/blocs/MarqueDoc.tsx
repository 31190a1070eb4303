import { View } from 'react-native';
import { MOT_MARQUE, type Marque } from '../../engine/plan/motsPlan';
import type { Icone } from '../icones/creerIcone';
import * as Icones from '../icones/icones';
import { Texte } from '../kit/Texte';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';

const ICONES: Readonly<Record<Marque, Icone>> = {
  confirme: Icones.Coche,
  justifie: Icones.Coche,
  estime: Icones.Horloge,
  hypothese: Icones.TriangleAlerte,
  araconter: Icones.Crayon,
};

/** How far a figure is established. */
export function MarqueDoc({ marque }: { readonly marque: Marque }) {
  const { marques, taille } = useTheme();
  const styles = useStyles(fabrique);
  const { texte, fond } = marques[marque];
  const mot = MOT_MARQUE[marque];
  const Icone = ICONES[marque];
  return (
    <View accessible aria-label={mot} style={[styles.marque, { backgroundColor: fond }]}>
      <Icone taille={taille.icone.pastille} couleur={texte} />
      <Texte style={[styles.mot, { color: texte }]}>
        {mot.charAt(0).toUpperCase() + mot.slice(1)}
      </Texte>
    </View>
  );
}

const fabrique = fabriqueStyles(({ espace, rayon, taille, texte }) => ({
  marque: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: espace.x6,
    minHeight: taille.pastilleStatutCompacte,
    paddingVertical: espace.xxs,
    paddingHorizontal: espace.x10,
    borderRadius: rayon.pilule,
  },
  mot: { ...texte.miniGras, flexShrink: 1 },
}));
