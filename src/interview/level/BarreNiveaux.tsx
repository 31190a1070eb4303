/*
 * Draws the levels as a row of discs joined by lines, green up to the current level, and describes
 * the row to screen readers in one sentence. The disc states come from `etatDuNiveau`, while the
 * lines compare level numbers directly. The spoken text is built apart from the drawing, so a
 * change to one does not reach the other.
 */
import { View } from 'react-native';
import { Texte } from '../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { NIVEAUX, type Niveau } from '../../engine/interview/niveaux';
import { nomMinuscule, nomNiveau } from '../../engine/interview/phrasesNiveau';
import { etatDuNiveau, pourcentEntier } from '../../engine/interview/suivi';
import { PastilleNiveau } from './PastilleNiveau';

export interface BarreNiveauxProps {
  readonly niveauActuel: Niveau;
  /** The answered part of each level's questions. */
  readonly avancement: readonly number[];
  /**
   * Affects the disc states alone; neither the lines nor the spoken label use it.
   */
  readonly niveauCible: Niveau;
}

/** The way from the first plan to the fourth, and how far along it she is. */
export function BarreNiveaux({ niveauActuel, avancement, niveauCible }: BarreNiveauxProps) {
  const styles = useStyles(fabrique);
  // Each link between two discs is made of two halves, one from each column. At level 2, the right
  // half of column 1 and the left half of column 2 are green, and the right half of column 2 stays
  // grey. The columns are hidden from screen readers, which get the outer label instead.
  return (
    <View
      accessible
      role="img"
      aria-label={libelleBarreNiveaux(niveauActuel, avancement)}
      style={styles.barre}
    >
      {NIVEAUX.map((niveau) => (
        <View key={niveau} aria-hidden style={styles.colonne}>
          <View style={styles.chemin}>
            <Trait vert={niveau <= niveauActuel} cache={niveau === 1} />
            <PastilleNiveau
              niveau={niveau}
              etat={etatDuNiveau(niveau, niveauActuel, avancement, niveauCible)}
            />
            <Trait vert={niveau < niveauActuel} cache={niveau === 4} />
          </View>
          <Texte numberOfLines={1} adjustsFontSizeToFit style={styles.nom}>
            {nomNiveau(niveau)}
          </Texte>
        </View>
      ))}
    </View>
  );
}

/**
 * Hiding by opacity keeps the line's width, so the first and last discs stay centred over their
 * names.
 */
function Trait({ vert, cache }: { readonly vert: boolean; readonly cache: boolean }) {
  const styles = useStyles(fabrique);
  return <View style={[styles.trait, vert && styles.fait, cache && styles.cache]} />;
}

export function libelleBarreNiveaux(actuel: Niveau, avancement: readonly number[]): string {
  // Level 1 sits at index 0; a level with no entry counts as unanswered.
  const part = (niveau: Niveau) => avancement[niveau - 1] ?? 0;
  // A level below the current one is named as finished only if its share has reached 1.
  const termines = NIVEAUX.filter((niveau) => niveau <= actuel && part(niveau) >= 1);
  // One flag drives both plurals: with two finished levels, 's' gives "Niveaux … terminés"; with
  // one, the empty string adds neither ending.
  const s = termines.length > 1 ? 's' : '';
  const noms = termines.map((niveau) => nomMinuscule(niveau)).join(', ');
  return [
    `Plan ${nomMinuscule(actuel)}, ${pourcentEntier(part(actuel))} % fait.`,
    ...(noms ? [`Niveau${s && 'x'} ${noms} terminé${s}.`] : []),
  ].join(' ');
}

const fabrique = fabriqueStyles(({ c, espace, texte }) => ({
  barre: { flexDirection: 'row' },
  colonne: { flex: 1, gap: espace.s },
  chemin: { flexDirection: 'row', alignItems: 'center' },
  trait: { flex: 1, height: espace.xs, backgroundColor: c.surface2 },
  fait: { backgroundColor: c.green },
  cache: { opacity: 0 },
  // Shrinks before it touches the next one.
  nom: { ...texte.mini, marginHorizontal: espace.xs, color: c.ink, textAlign: 'center' },
}));
