/*
 * Draws a bar chart of monthly values in which touching a bar puts its month and amount in the
 * heading. The chart holds the chosen index, gets the foot, height and sign of the bars from
 * `geometrieBarres`, and hands them to small drawing components. Indexes count from 0 in the code
 * and become month numbers from 1 when shown or read aloud.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Carte } from '../../design/kit/Carte';
import { Presse } from '../../design/kit/Presse';
import { Texte } from '../../design/kit/Texte';
import { TexteTitre } from '../../design/kit/TexteTitre';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';
import { geometrieBarres, type Barre } from './geometrieBarres';

export interface GraphiqueMensuelProps {
  readonly titre: string;
  /** One a month, from the first. */
  readonly valeurs: readonly number[];
  /**
   * Serves both the heading and the spoken label of a bar, so the two give an amount in the same
   * words.
   */
  readonly formater: (valeur: number) => string;
  /** How far the figures are established. */
  readonly mention?: string;
}

export function GraphiqueMensuel({ titre, valeurs, formater, mention }: GraphiqueMensuelProps) {
  const { taille } = useTheme();
  const styles = useStyles(fabrique);
  // The last month is chosen at first. React reads this initial value on the first render only, so
  // a later change of length is left to the clamp below.
  const [choisi, setChoisi] = useState(valeurs.length - 1);
  // `valeurs` can shrink while `choisi` is kept: with `choisi` at 11 and six values left, `mois`
  // becomes 5. An empty list starts at -1, which is raised to 0, and `valeurs[0]` is then
  // undefined.
  const mois = Math.max(0, Math.min(choisi, valeurs.length - 1));
  // Negative and positive bars share one scale. With a height of 124 and a minimum of 3, the
  // values -100, 50 and 200 put the zero line at 41: the first bar hangs from 41 down to 0, the
  // last rises 83 to reach 124.
  const barres = geometrieBarres(valeurs, taille.graphique.barre, taille.graphique.barreMin);
  return (
    <Carte pad style={styles.carte}>
      <EnTeteGraphique titre={titre} mois={mois} valeur={valeurs[mois]} formater={formater} />
      <View
        aria-label={`${titre}, mois par mois. Touche une barre pour voir sa valeur.`}
        role="group"
        style={styles.barres}
      >
        {barres.map((barre, i) => (
          <BarreDuMois
            key={i}
            barre={barre}
            libelle={libelleBarre(i + 1, formater(valeurs[i] ?? 0))}
            choisie={i === mois}
            onPress={() => setChoisi(i)}
          />
        ))}
      </View>
      <View style={styles.reperes}>
        <Texte style={styles.repere}>Mois 1</Texte>
        {!!mention && <Texte style={styles.repere}>{mention}</Texte>}
        <Texte style={styles.repere}>Mois {valeurs.length}</Texte>
      </View>
    </Carte>
  );
}

/**
 * Expects a month counted from 1, so callers holding an index add 1 first.
 */
export function libelleBarre(mois: number, valeur: string): string {
  return `Mois ${mois} : ${valeur}`;
}

interface EnTeteGraphiqueProps extends Pick<GraphiqueMensuelProps, 'titre' | 'formater'> {
  readonly mois: number;
  /**
   * Undefined when the chart has no values; the heading then keeps its title and leaves out the
   * reading.
   */
  readonly valeur: number | undefined;
}

function EnTeteGraphique({ titre, mois, valeur, formater }: EnTeteGraphiqueProps) {
  const styles = useStyles(fabrique);
  // The reading is a polite live region: after a touch, a screen reader can announce the new month
  // without cutting off what it is saying.
  return (
    <View style={styles.enTete}>
      <TexteTitre role="heading" variante="titreSection">
        {titre}
      </TexteTitre>
      {valeur !== undefined && (
        <Texte aria-live="polite" style={styles.lecture}>
          {`Mois ${mois + 1} · `}
          <Texte style={[styles.valeur, valeur < 0 && styles.perte]}>{formater(valeur)}</Texte>
        </Texte>
      )}
    </View>
  );
}

interface BarreDuMoisProps {
  readonly barre: Barre;
  readonly libelle: string;
  readonly choisie: boolean;
  readonly onPress: () => void;
}

/** The whole column can be touched. */
function BarreDuMois({ barre, libelle, choisie, onPress }: BarreDuMoisProps) {
  const styles = useStyles(fabrique);
  // `bas` is counted from the bottom of the column for hanging bars too, so `bottom` and `height`
  // place both kinds; `negatif` changes nothing but the corners.
  const { bas, hauteur, negatif } = barre;
  return (
    <Presse
      role="button"
      aria-label={libelle}
      aria-selected={choisie}
      onPress={onPress}
      style={styles.colonne}
      styleInterne={styles.piste}
    >
      <View
        style={[
          styles.barre,
          negatif ? styles.pendue : styles.posee,
          choisie && styles.choisie,
          { bottom: bas, height: hauteur },
        ]}
      />
    </Presse>
  );
}

/**
 * Bars are placed absolutely inside `piste`, whose fixed height is what `bottom` is measured
 * against. `posee` and `pendue` swap the two radii so that `rayonHaut` falls on the end away from
 * zero. `choisie` has to come after `barre` in the style list for its green to win.
 */
const fabrique = fabriqueStyles(({ c, espace, poids, taille, texte }) => {
  const { hauteur, rayonHaut, rayonBas } = taille.graphique;
  return {
    carte: { gap: espace.m },
    enTete: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'baseline',
      justifyContent: 'space-between',
      columnGap: espace.m,
      rowGap: espace.xs,
    },
    lecture: { ...texte.corpsS, color: c.muted },
    valeur: { fontWeight: poids.gras, color: c.ink },
    perte: { color: c.neg },
    barres: { flexDirection: 'row', height: hauteur },
    colonne: { flex: 1 },
    piste: { height: hauteur, marginHorizontal: espace.x5 / 2 },
    barre: { position: 'absolute', left: 0, right: 0, backgroundColor: c.dataOff },
    posee: {
      borderTopLeftRadius: rayonHaut,
      borderTopRightRadius: rayonHaut,
      borderBottomLeftRadius: rayonBas,
      borderBottomRightRadius: rayonBas,
    },
    pendue: {
      borderTopLeftRadius: rayonBas,
      borderTopRightRadius: rayonBas,
      borderBottomLeftRadius: rayonHaut,
      borderBottomRightRadius: rayonHaut,
    },
    choisie: { backgroundColor: c.green },
    reperes: { flexDirection: 'row', justifyContent: 'space-between' },
    repere: { ...texte.mini, color: c.muted },
  };
});
