/*
 * Shows one period of the imported accounts with its headings and sales, and a button that sets it
 * aside or puts it back. It holds no state of its own: the parent owns ecartee and changes it when
 * onBasculer is called.
 */
import { View } from 'react-native';
import { Presse } from '../../design/kit/Presse';
import { stylesLigne } from '../../design/kit/stylesLigne';
import { Texte } from '../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { LIBELLE_RUBRIQUE } from '../../engine/finances/rubriquesImport';
import { usd } from '../../engine/formulas/format';
import { periodeLisible, type ResumePeriode } from './tableauReels';

export interface LignePeriodeProps {
  readonly resume: ResumePeriode;
  readonly ecartee: boolean;
  /**
   * Serves both directions, so the parent has to flip the current state.
   */
  readonly onBasculer: () => void;
}

/** A period of her accounts. Set aside, it stays there to be put back. */
export function LignePeriode({ resume, ecartee, onBasculer }: LignePeriodeProps) {
  const commun = useStyles(stylesLigne);
  const styles = useStyles(fabrique);
  const periode = periodeLisible(resume.periode);
  // Names what a press will do, not the present state: a period already set aside offers Remettre.
  // The spoken label adds the period, since several rows would otherwise sound the same.
  const geste = ecartee ? 'Remettre' : 'Retirer';
  // Null sales hide their line, while sales of 0 are still shown. The amount is rounded to whole
  // dollars: 1234.6 becomes 1235.
  const { rubriques, ventesUsd } = resume;
  return (
    <View style={commun.cadre}>
      <View style={[commun.textes, ecartee && styles.pale]}>
        <Texte style={commun.titre}>{periode}</Texte>
        <Texte style={commun.aide}>
          {rubriques.map((rubrique) => LIBELLE_RUBRIQUE[rubrique]).join(', ')}
        </Texte>
        {ventesUsd !== null && (
          <Texte style={commun.aide}>Ventes : {usd(Math.round(ventesUsd))}</Texte>
        )}
      </View>
      <Presse
        role="button"
        aria-label={`${geste} ${periode}`}
        onPress={onBasculer}
        styleInterne={styles.bouton}
      >
        <Texte style={styles.geste}>{geste}</Texte>
      </Presse>
    </View>
  );
}

const fabrique = fabriqueStyles(({ c, espace, rayon, taille, texte }) => ({
  pale: { opacity: taille.opaciteDesactive },
  bouton: {
    justifyContent: 'center',
    minHeight: taille.cible,
    paddingHorizontal: espace.s,
    borderRadius: rayon.puce,
  },
  geste: { ...texte.lien, color: c.green },
}));
