/*
 * Draws a row of equal bars, one for each part, filled as far as the part is done. The number of
 * parts decides whether names stand under the bars and how close the bars are. The colours come
 * from one of two sets, on a hero or off it. For a screen reader the row is one progress bar with
 * the caller's label.
 */
import { View, type DimensionValue } from 'react-native';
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

/** Beyond this many parts the bars stand closer, or nothing of them would be left to fill. */
const SERREE_APRES = 12;

/** Where she stands among the parts of her plan. */
export function Frise({ parties, accessibilityLabel }: FriseProps) {
  const theme = useTheme();
  const styles = useStyles(fabrique);
  const couleurs = couleursFrise(theme, useSurHeros());
  // Decides which view shares out the width: the bar itself when there are no names, otherwise the
  // column that holds the bar and its name.
  const avecNoms = friseAvecNoms(parties.length);
  return (
    <View
      accessible
      role="progressbar"
      aria-label={accessibilityLabel}
      style={[styles.frise, parties.length > SERREE_APRES && styles.serree]}
    >
      {parties.map((partie, i) => {
        const { libelle, faite, courante } = partie;
        const largeur = largeurFaite(partie);
        // Compares the rounded width: a part filled to 0.996 gives "100%" and is drawn in one
        // colour, and one at 0.004 gives "0%" and gets no inner bar.
        const fond = largeur === '100%' ? couleurs.fait : couleurs.aFaire;
        // There may be twenty-five of them at each question: a bar all of one colour is one view.
        const barre = (
          <View key={i} style={[styles.barre, !avecNoms && styles.part, { backgroundColor: fond }]}>
            {fond === couleurs.aFaire && largeur !== '0%' && (
              <View style={[styles.barre, { width: largeur, backgroundColor: couleurs.fait }]} />
            )}
          </View>
        );
        if (!avecNoms) return barre;
        const encre = courante ? couleurs.encreCourante : couleurs.encre;
        // A name gets as many lines as it has words, three at most: "Mon projet" may take two,
        // while a single long word has one and shrinks to fit it.
        return (
          <View key={i} style={[styles.part, styles.nommee]}>
            {barre}
            <View style={styles.nom}>
              {faite && (
                <Icones.Coche taille={theme.taille.icone.pastille} couleur={couleurs.fait} />
              )}
              {/* No word is cut: the letters get smaller first. */}
              <Texte
                adjustsFontSizeToFit
                numberOfLines={Math.min(3, libelle.split(' ').length)}
                style={[styles.libelle, { color: encre }]}
              >
                {libelle}
              </Texte>
            </View>
          </View>
        );
      })}
    </View>
  );
}

/**
 * A part marked as done is full, whatever its `remplissage` says. Otherwise a fill of 0.456
 * becomes "46%".
 */
function largeurFaite({ faite, remplissage }: PartieFrise): DimensionValue {
  return `${Math.round((faite ? 1 : remplissageFrise(remplissage)) * 100)}%`;
}

/**
 * Both sets come back under the same four names, so the drawing need not know where it lies. It is
 * no hook, which is why it may return early.
 */
function couleursFrise(theme: Theme, surHeros: boolean) {
  const { c } = theme;
  if (!surHeros) return { aFaire: c.surface2, fait: c.green, encreCourante: c.ink, encre: c.muted };
  const { segmentAFaire, segmentFait, encre, encre2 } = couleursSurHeros(theme);
  return { aFaire: segmentAFaire, fait: segmentFait, encreCourante: encre, encre: encre2 };
}

const fabrique = fabriqueStyles(({ espace, rayon, taille, texte }) => ({
  frise: { flexDirection: 'row', gap: espace.x6 },
  serree: { gap: espace.xxs },
  part: { flex: 1 },
  nommee: { gap: espace.x6 },
  barre: { height: taille.barre, borderRadius: rayon.pilule },
  nom: { flexDirection: 'row', gap: espace.xxs },
  libelle: { ...texte.etiquette, flexShrink: 1 },
}));
