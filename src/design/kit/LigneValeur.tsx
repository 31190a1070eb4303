import { View } from 'react-native';
import * as Icones from '../icones/icones';
import { propsTitre } from '../theme/theme';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';
import { BoutonRond } from './BoutonRond';
import { Presse } from './Presse';
import { Texte } from './Texte';

export interface LigneValeurProps {
  readonly titre: string;
  readonly valeur: string;
  readonly confirme: boolean;
  readonly motConfirme: string;
  /** Confirms the figure, or takes the confirmation back. */
  readonly onBasculerConfirme: () => void;
  readonly libelleConfirmer: string;
  readonly onCorriger: () => void;
  readonly libelleCorriger: string;
}

/** A figure that the user corrects or confirms. */
export function LigneValeur({
  titre,
  valeur,
  confirme,
  motConfirme,
  onBasculerConfirme,
  libelleConfirmer,
  onCorriger,
  libelleCorriger,
}: LigneValeurProps) {
  const theme = useTheme();
  const styles = useStyles(fabrique);
  return (
    <View style={styles.ligne}>
      <View style={styles.textes}>
        <Texte style={styles.titre}>{titre}</Texte>
        <Texte {...propsTitre(theme)} selectable style={styles.valeur}>
          {valeur}
        </Texte>
      </View>
      {confirme ? (
        <Presse
          role="button"
          aria-label={motConfirme}
          onPress={onBasculerConfirme}
          styleInterne={styles.pilule}
        >
          <Icones.Coche taille={theme.taille.icone.petite} couleur={theme.c.pos} />
          <Texte style={styles.mot}>{motConfirme}</Texte>
        </Presse>
      ) : (
        <View style={styles.boutons}>
          <BoutonRond
            icone={Icones.Crayon}
            variante="surface2"
            accessibilityLabel={libelleCorriger}
            onPress={onCorriger}
          />
          <BoutonRond
            icone={Icones.Coche}
            variante="green"
            accessibilityLabel={libelleConfirmer}
            onPress={onBasculerConfirme}
          />
        </View>
      )}
    </View>
  );
}

const fabrique = fabriqueStyles(({ c, espace, rayon, taille, texte }) => ({
  ligne: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: espace.x10,
    paddingVertical: espace.x10,
    paddingLeft: espace.x18,
    paddingRight: espace.x10,
  },
  textes: { flex: 1 },
  titre: { ...texte.aide, color: c.muted },
  valeur: { ...texte.chiffre, color: c.ink },
  pilule: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: espace.x6,
    minHeight: taille.cible,
    paddingHorizontal: espace.x14,
    borderRadius: rayon.pilule,
    backgroundColor: c.posBg,
  },
  mot: { ...texte.etiquette, color: c.pos },
  boutons: { flexDirection: 'row', gap: espace.s },
}));
