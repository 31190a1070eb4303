import { View } from 'react-native';
import * as Icones from '../../design/icones/icones';
import { useSurHeros } from '../../design/kit/ContexteHeros';
import { couleursSurHeros } from '../../design/kit/couleurs';
import { friseAvecNoms, remplissageFrise } from '../../design/kit/progression';
import { Texte } from '../../design/kit/Texte';
import type { Theme } from '../../design/theme/theme';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';
import type { PartieFrise } from './parties';

export interface FriseProps {
  readonly parties: readonly PartieFrise[];
  readonly accessibilityLabel: string;
}

/** Where she stands among the parts of her plan. */
export function Frise({ parties, accessibilityLabel }: FriseProps) {
  const theme = useTheme();
  const styles = useStyles(fabrique);
  const couleurs = couleursFrise(theme, useSurHeros());
  const avecNoms = friseAvecNoms(parties.length);
  return (
    <View
      accessible
      role="progressbar"
      aria-label={accessibilityLabel}
      style={[styles.frise, parties.length > SERREE_APRES && styles.serree]}
    >
      {parties.map(({ libelle, remplissage, faite, courante }, i) => {
        const part = faite ? 1 : remplissageFrise(remplissage);
        return (
          <View key={i} style={styles.partie}>
            <View style={[styles.barre, { backgroundColor: couleurs.aFaire }]}>
              <View
                style={[
                  styles.barre,
                  { width: `${Math.round(part * 100)}%`, backgroundColor: couleurs.fait },
                ]}
              />
            </View>
            {avecNoms && (
              <View style={styles.nom}>
                {faite && (
                  <Icones.Coche taille={theme.taille.icone.pastille} couleur={couleurs.fait} />
                )}
                <Texte
                  numberOfLines={3}
                  style={[
                    styles.libelle,
                    { color: courante ? couleurs.encreCourante : couleurs.encre },
                  ]}
                >
                  {libelle}
                </Texte>
              </View>
            )}
          </View>
        );
      })}
    </View>
  );
}

function couleursFrise(theme: Theme, surHeros: boolean) {
  const { c } = theme;
  if (!surHeros) return { aFaire: c.surface2, fait: c.green, encreCourante: c.ink, encre: c.muted };
  const { segmentAFaire, segmentFait, encre, encre2 } = couleursSurHeros(theme);
  return { aFaire: segmentAFaire, fait: segmentFait, encreCourante: encre, encre: encre2 };
}

/** Beyond this many parts the bars stand closer, or nothing of them would be left to fill. */
const SERREE_APRES = 12;

const fabrique = fabriqueStyles(({ espace, rayon, taille, texte }) => ({
  frise: { flexDirection: 'row', gap: espace.x6 },
  serree: { gap: espace.xxs },
  partie: { flex: 1, gap: espace.x6 },
  barre: { height: taille.barre, borderRadius: rayon.pilule },
  nom: { flexDirection: 'row', gap: espace.xxs },
  libelle: { ...texte.etiquette, flexShrink: 1 },
}));
