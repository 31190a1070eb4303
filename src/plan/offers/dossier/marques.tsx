/** How far a figure of the dossier is established, in colours of its own. */
import { View } from 'react-native';
import { EtiquetteMarque } from '../../../design/blocs/EtiquetteMarque';
import type { Icone } from '../../../design/icones/creerIcone';
import * as Icones from '../../../design/icones/icones';
import { Texte } from '../../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../../design/theme/useStyles';
import { useTheme } from '../../../design/theme/useTheme';
import { MOT_MARQUE, type Marque } from '../../../engine/plan/motsPlan';
import type { AvisPret } from './lireDossier';

const ICONES_MARQUE: Readonly<Record<Marque, Icone>> = {
  confirme: Icones.Coche,
  justifie: Icones.Loupe,
  estime: Icones.Horloge,
  hypothese: Icones.TriangleAlerte,
  araconter: Icones.Micro,
};

/** Unlike the plan's mark, it writes its word as in a sentence. */
export function Etiquette({ marque }: { readonly marque: Marque }) {
  return (
    <EtiquetteMarque marque={marque} icone={ICONES_MARQUE[marque]} texte={MOT_MARQUE[marque]} />
  );
}

export function Bandeau({ marque, texte, lignes = [] }: AvisPret) {
  const { marques } = useTheme();
  const styles = useStyles(fabrique);
  return (
    <View style={[styles.bandeau, { backgroundColor: marques[marque].fond }]}>
      <View style={styles.enTete}>
        <Etiquette marque={marque} />
      </View>
      {[texte, ...lignes.map((ligne) => `• ${ligne}`)].map((ligne) => (
        <Texte key={ligne} style={styles.texte}>
          {ligne}
        </Texte>
      ))}
    </View>
  );
}

const fabrique = fabriqueStyles(({ c, espace, rayon, texte }) => ({
  bandeau: { gap: espace.x6, padding: espace.l, borderRadius: rayon.carte },
  // The label has the colour of its ground: its icon stands above the text.
  enTete: { marginLeft: -espace.x10 },
  texte: { ...texte.corpsS, color: c.ink },
}));
