/*
 * Shows a scrollable table of what the enterprise would be worth under other rates and growth. The
 * cells arrive as ready text from `grilleValeurs`, with headings in the first row and first
 * column. Since the rows are laid out separately, columns line up only because the cells are given
 * computed widths.
 */
import { ScrollView, View } from 'react-native';
import { NoteDoc } from '../../design/blocs/NoteDoc';
import { Texte } from '../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useLettre } from '../../design/theme/useLettre';
import type { Valorisation } from '../../engine/finances/valorisation';
import { baseLue, grilleValeurs } from '../../engine/plan/grilleValeurs';
import { libelleBase } from '../../engine/plan/motsPlan';
import type { EcrireMontant } from '../../print/tableau';

export interface SensibiliteDcfEcranProps {
  readonly valorisation: Valorisation;
  readonly ecrire: EcrireMontant;
}

/** Of a digit, in shares of the font size. */
const LARGEUR_CHIFFRE = 0.56;

/** What the enterprise would be worth at other rates. Nothing when that cannot be told. */
export function SensibiliteDcfEcran({ valorisation, ecrire }: SensibiliteDcfEcranProps) {
  // The size of the letters drives the column widths, so the table grows with the text. Both hooks
  // must stay above the early return, or their order would change between renders.
  const lettre = useLettre('mini');
  const styles = useStyles(fabrique);
  const grille = grilleValeurs(valorisation, ecrire);
  if (!grille) return null;
  // As wide as the longest amount in francs, which stands under its dollars.
  const montants = grille.slice(1).flatMap(([, ...valeurs]) => valeurs);
  // Keeps what follows the last " (" and adds 1 for the parenthesis lost in the split: "10 (2500)"
  // leaves "2500)", 5 signs, counted as 6. An amount without parentheses is counted whole, plus 1.
  const signes = Math.max(...montants.map((montant) => montant.split(' (').at(-1)!.length + 1));
  // With 12 signs and letters of 10, the width is 12 × 0.56 × 10 = 67.2. One width serves all the
  // value columns, headings included.
  const width = signes * LARGEUR_CHIFFRE * lettre;
  return (
    <>
      <NoteDoc>
        Et si le taux ou la croissance changent ? (estimé, en {libelleBase(baseLue(valorisation))})
      </NoteDoc>
      <ScrollView horizontal style={styles.panneau} contentContainerStyle={styles.grille}>
        {grille.map((rangee, i) => (
          <View key={i} style={styles.rangee}>
            {rangee.map((cellule, j) => (
              <Texte
                key={j}
                style={[
                  styles.cellule,
                  j === 0 ? { width: 5 * lettre } : [styles.valeur, { width }],
                  (i === 0 || j === 0) && styles.titre,
                ]}
              >
                {cellule}
              </Texte>
            ))}
          </View>
        ))}
      </ScrollView>
    </>
  );
}

/**
 * `tabular-nums` gives digits equal widths, which the estimate by number of signs counts on; with
 * right alignment it also keeps units under units.
 */
const fabrique = fabriqueStyles(({ c, espace, rayon, texte }) => ({
  panneau: { flexGrow: 0, borderRadius: rayon.carte, backgroundColor: c.surface },
  grille: { flexDirection: 'column', gap: espace.m, padding: espace.l },
  rangee: { flexDirection: 'row', gap: espace.s },
  cellule: { ...texte.mini, color: c.ink },
  valeur: { textAlign: 'right', fontVariant: ['tabular-nums'] },
  titre: { color: c.muted },
}));
