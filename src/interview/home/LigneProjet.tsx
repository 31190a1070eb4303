/*
 * Draws a project as a compact row that opens it when touched, with a separate button for its
 * options. It derives its texts through infosProjet, as the card does, but puts the level or the
 * ready plan and the age of the last change on a single line. That line is both shown and spoken.
 */
import { View } from 'react-native';
import { ilYA } from '../../core/notifications/notifications';
import type { Icone } from '../../design/icones/creerIcone';
import { BarreProgression } from '../../design/kit/BarreProgression';
import { PastilleIcone } from '../../design/kit/PastilleIcone';
import { Presse } from '../../design/kit/Presse';
import { stylesLigne } from '../../design/kit/stylesLigne';
import { Texte } from '../../design/kit/Texte';
import { useGrandTexte } from '../../design/kit/useGrandTexte';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import type { ProjetProps } from './CarteProjet';
import { infosProjet, SEGMENTS_PROJET } from './infosProjet';
import { OptionsProjet } from './OptionsProjet';

interface LigneProjetProps extends ProjetProps {
  /**
   * Without it the row starts directly with the texts, and no room is kept for an icon.
   */
  readonly icone?: Icone;
}

/** Another project, in a row. */
export function LigneProjet({ projet, langue, icone, onReprendre, ...actions }: LigneProjetProps) {
  // The shared row styles give the frame and the texts; the local ones add only what this row
  // needs on top, and come second in the array so that they win.
  const commun = useStyles(stylesLigne);
  const styles = useStyles(fabrique);
  const grandTexte = useGrandTexte();
  const infos = infosProjet(projet, langue);
  // faits has no default here: undefined hides the bar, while 0 still draws an empty one. That is
  // why the test below is against undefined and not on truthiness.
  const { nom, pret, niveau, faits } = infos;
  // A project at level 1 gives "Niveau 1 · " followed by its age, and a ready plan replaces the
  // level. The home tests recognise the rows by this beginning.
  const etat = `${pret ? 'Plan prêt' : `Niveau ${niveau}`} · ${ilYA(projet.modifieLe)}`;
  // The options button is a sibling of the pressable part, not inside it, so touching it does not
  // also open the project. A large text size allows the name three lines, while the state line
  // stays on one and shrinks to fit.
  return (
    <View style={styles.ligne}>
      <Presse
        role="button"
        aria-label={`${nom}, ${etat}`}
        onPress={onReprendre}
        style={styles.place}
        styleInterne={commun.cadre}
      >
        {icone && <PastilleIcone icone={icone} />}
        <View style={[commun.textes, styles.textes]}>
          <Texte numberOfLines={grandTexte ? 3 : 1} style={commun.titre}>
            {nom}
          </Texte>
          {faits !== undefined && (
            <BarreProgression
              serree
              faits={faits}
              total={SEGMENTS_PROJET}
              libelle={`${faits} faits sur ${SEGMENTS_PROJET}`}
            />
          )}
          <Texte adjustsFontSizeToFit numberOfLines={1} style={commun.aide}>
            {etat}
          </Texte>
        </View>
      </Presse>
      <OptionsProjet infos={infos} variante="surface2" {...actions} />
    </View>
  );
}

/**
 * The pressable part takes all the width that the options button leaves.
 */
const fabrique = fabriqueStyles(({ espace }) => ({
  ligne: { flexDirection: 'row', alignItems: 'center', paddingRight: espace.m },
  place: { flex: 1 },
  textes: { gap: espace.x6 },
}));
