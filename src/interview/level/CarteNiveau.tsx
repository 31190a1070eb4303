/*
 * Shows one level as a radio card with its name, a phrase, a duration and a small bar chart, and
 * gives the same choice a fuller spoken label. The card holds no state: the parent passes `choisi`
 * and reacts to `onChoisir`. Being recommended and being chosen are independent, so a card can be
 * either, both or neither.
 */
import { View } from 'react-native';
import { Badge } from '../../design/kit/Badge';
import { MarqueRadio } from '../../design/kit/MarqueRadio';
import { Presse } from '../../design/kit/Presse';
import { Texte } from '../../design/kit/Texte';
import { TexteTitre } from '../../design/kit/TexteTitre';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';
import type { Niveau } from '../../engine/interview/niveaux';
import {
  INFOS_NIVEAU,
  nomMinuscule,
  nomNiveau,
  phraseSeuil,
} from '../../engine/interview/phrasesNiveau';

export interface CarteNiveauProps {
  readonly niveau: Niveau;
  /** The one that suits her project. */
  readonly propose: boolean;
  readonly choisi: boolean;
  /**
   * Called on each press that the card receives, also when it is already chosen; the card does not
   * filter repeats.
   */
  readonly onChoisir: () => void;
}

/** One of the four plans, to choose. */
export function CarteNiveau({ niveau, propose, choisi, onChoisir }: CarteNiveauProps) {
  const { c } = useTheme();
  const styles = useStyles(fabrique);
  const { phrase, duree } = INFOS_NIVEAU[niveau];
  // The label carries what the badge and the bars show by sight, plus the threshold phrase, which
  // the card does not display.
  return (
    <Presse
      role="radio"
      aria-checked={choisi}
      aria-label={libelleCarteNiveau(niveau, propose)}
      onPress={onChoisir}
      styleInterne={[styles.carte, choisi && styles.choisie]}
    >
      <MarqueRadio choisie={choisi} couleur={choisi ? c.green : c.muted} />
      <View style={styles.textes}>
        <View style={styles.titre}>
          <TexteTitre variante="phrase">{nomNiveau(niveau)}</TexteTitre>
          {/* A green badge would not show on the green of the chosen card. */}
          {propose && <Badge texte="Conseillé" ton={choisi ? 'neutre' : 'vert'} />}
        </View>
        <Texte style={styles.phrase}>{phrase}</Texte>
        <Texte style={styles.duree}>{duree}</Texte>
      </View>
      <Barres pleines={niveau} />
    </Presse>
  );
}

/**
 * The level number is also the count of green bars: for level 2, indexes 0 and 1 are below 2 and
 * turn green, while 2 and 3 stay pale.
 */
function Barres({ pleines }: { readonly pleines: Niveau }) {
  const { espace } = useTheme();
  const styles = useStyles(fabrique);
  // Each height doubles as the React key, so the four spacing values must stay distinct. The bars
  // are hidden from screen readers because the card's label already says the level.
  return (
    <View aria-hidden style={styles.barres}>
      {[espace.x6, espace.x10, espace.x14, espace.x18].map((height, i) => (
        <View key={height} style={[styles.barre, i < pleines && styles.pleine, { height }]} />
      ))}
    </View>
  );
}

/**
 * Puts the number and name first, then the phrase, threshold and duration, with the recommendation
 * last, so the labels of two cards differ from their first words on.
 */
export function libelleCarteNiveau(niveau: Niveau, propose: boolean): string {
  const { phrase, duree } = INFOS_NIVEAU[niveau];
  const libelle = `Niveau ${niveau}, ${nomMinuscule(niveau)}. ${phrase} ${phraseSeuil(niveau)} · ${duree}.`;
  return propose ? `${libelle} Conseillé.` : libelle;
}

/**
 * The border has the same width whether or not the card is chosen; `choisie` changes colours
 * alone, so choosing a card does not shift the layout. The height is a minimum, which lets wrapped
 * text make the card taller.
 */
const fabrique = fabriqueStyles(({ c, espace, rayon, taille, texte }) => ({
  carte: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: espace.x14,
    minHeight: taille.niveau.ligne,
    padding: espace.l,
    borderRadius: rayon.carte,
    borderWidth: taille.bordEpais,
    borderColor: c.bord,
    backgroundColor: c.surface,
  },
  choisie: { borderColor: c.green, backgroundColor: c.greenSoft },
  textes: { flex: 1, gap: espace.xxs },
  // Where there is no room beside the name, the badge stands under it.
  titre: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: espace.s },
  phrase: { ...texte.corpsS, color: c.inkDoux },
  duree: { ...texte.mini, color: c.muted },
  barres: { flexDirection: 'row', alignItems: 'flex-end', gap: espace.xxs },
  barre: { width: espace.xs, borderRadius: rayon.pilule, backgroundColor: c.surface2 },
  pleine: { backgroundColor: c.green },
}));
