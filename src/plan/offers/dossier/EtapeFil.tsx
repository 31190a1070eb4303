/*
 * Draws one step as two columns: a rail with its mark and a line down to the next step, and a body
 * with a pressable heading and the contents. Whether it is open is decided by the parent, which
 * gets onBascule on each press and sends back ouverte. The contents are rendered while it is open,
 * so closing a step unmounts them.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ChevronPli } from '../../../design/blocs/ChevronPli';
import * as Icones from '../../../design/icones/icones';
import { Presse } from '../../../design/kit/Presse';
import { Texte } from '../../../design/kit/Texte';
import { TexteTitre } from '../../../design/kit/TexteTitre';
import { fabriqueStyles, useStyles } from '../../../design/theme/useStyles';
import { useTheme } from '../../../design/theme/useTheme';
import type { EtapeOffre } from '../../etapesOffre';

export interface EtapeFilProps {
  readonly etape: EtapeOffre;
  readonly titre: string;
  /**
   * Removes the line below the mark, as no step follows, and gives the open contents a smaller
   * bottom padding.
   */
  readonly derniere: boolean;
  readonly ouverte: boolean;
  readonly onBascule: () => void;
  readonly children: ReactNode;
}

/**
 * Indexed by the statut of the step, so a new status needs its word here. The word is both shown
 * and read aloud.
 */
const MOTS_STATUT_ETAPE = { fait: 'Fait', a_faire: 'À faire' } as const;

/** One step of the way to the dossier, along its rail. */
export function EtapeFil({ etape, titre, derniere, ouverte, onBascule, children }: EtapeFilProps) {
  const styles = useStyles(fabrique);
  const { numero, statut, resume } = etape;
  const faite = statut === 'fait';
  const mot = MOTS_STATUT_ETAPE[statut];
  // The rail is hidden from screen readers, so the label of the button has to carry the number and
  // the status. A second step still to do is read as "Étape 2, Compléter ce qui manque. À faire,"
  // and then its summary. The line takes its colour from this step, not from the one it leads to.
  return (
    <View style={styles.etape}>
      <View aria-hidden style={styles.rail}>
        <Repere etape={etape} />
        {!derniere && <View style={[styles.trait, faite && styles.traitFait]} />}
      </View>
      <View style={styles.corps}>
        <Presse
          role="button"
          aria-label={`Étape ${numero}, ${titre}. ${mot}, ${resume}`}
          aria-expanded={ouverte}
          onPress={onBascule}
          style={styles.pressee}
          styleInterne={styles.tete}
        >
          <View style={styles.textes}>
            <TexteTitre variante="phrase">{titre}</TexteTitre>
            <Texte style={styles.resume}>
              <Texte style={[styles.mot, faite && styles.motFait]}>{mot}</Texte>
              {` · ${resume}`}
            </Texte>
          </View>
          <ChevronPli ouvert={ouverte} />
        </Presse>
        {ouverte && <View style={[styles.contenu, derniere && styles.fin]}>{children}</View>}
      </View>
    </View>
  );
}

/**
 * The round mark on the rail: a tick, or the number of the step.
 */
function Repere({ etape }: Pick<EtapeFilProps, 'etape'>) {
  const { c, taille } = useTheme();
  const styles = useStyles(fabrique);
  const { numero, statut, courante } = etape;
  // Tested before courante, so a step that is done shows the tick even if it is also the current
  // one.
  if (statut === 'fait') {
    return (
      <View style={[styles.repere, styles.repereFait]}>
        <Icones.Coche taille={taille.icone.petite} couleur={c.onGreen} />
      </View>
    );
  }
  // The current step gets a green border and number on a soft ground; a later one keeps the
  // neutral colours.
  return (
    <View style={[styles.repere, courante && styles.repereCourant]}>
      <TexteTitre variante="chiffreBarre" style={courante ? styles.accent : styles.doux}>
        {numero}
      </TexteTitre>
    </View>
  );
}

/**
 * The row stretches both columns to the same height, and the flex of trait fills what the mark
 * leaves. The line therefore grows with the contents when a step opens. The mark takes its width
 * from the same size as the rail, which keeps marks and lines on one axis.
 */
const fabrique = fabriqueStyles(({ c, espace, poids, rayon, taille, texte }) => ({
  etape: { flexDirection: 'row', gap: espace.m },
  rail: { alignItems: 'center', width: taille.pastilleStatut },
  repere: {
    alignItems: 'center',
    justifyContent: 'center',
    width: taille.pastilleStatut,
    height: taille.pastilleStatut,
    borderRadius: rayon.pilule,
    borderWidth: taille.bordEpais,
    borderColor: c.bord,
    backgroundColor: c.surface,
  },
  repereFait: { borderColor: c.green, backgroundColor: c.green },
  repereCourant: { borderColor: c.green, backgroundColor: c.greenSoft },
  accent: { color: c.green },
  doux: { color: c.inkDoux },
  trait: { flex: 1, width: taille.bordEpais, backgroundColor: c.bord },
  traitFait: { backgroundColor: c.green },
  corps: { flex: 1 },
  pressee: { marginBottom: espace.m },
  tete: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: espace.s,
    minHeight: taille.cible,
  },
  textes: { flex: 1, gap: espace.xxs },
  resume: { ...texte.corpsS, color: c.muted },
  mot: { fontWeight: poids.gras, color: c.warn },
  motFait: { color: c.pos },
  contenu: { gap: espace.m, paddingBottom: espace.xl },
  fin: { paddingBottom: espace.s },
}));
