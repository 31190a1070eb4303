/*
 * Draws a list row whose content is built once and then put in one of two frames: a pressable
 * button when `onPress` is given, a plain `View` otherwise. The text size decides where the value
 * stands, and `lire` joins the parts that are read aloud. The frame and text styles come from the
 * shared `stylesLigne`; only the inner layout is its own.
 */
import { View, type PressableProps } from 'react-native';
import type { Icone } from '../icones/creerIcone';
import * as Icones from '../icones/icones';
import { PastilleIcone } from '../kit/PastilleIcone';
import { Presse } from '../kit/Presse';
import { stylesLigne } from '../kit/stylesLigne';
import { Texte } from '../kit/Texte';
import { useGrandTexte } from '../kit/useGrandTexte';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';
import { Pastille } from './Pastille';

export interface LigneActionProps {
  readonly icone?: Icone;
  readonly titre: string;
  readonly detail?: string;
  readonly valeur?: string;
  /** Things not yet seen. */
  readonly pastille?: number;
  readonly onPress?: PressableProps['onPress'];
  readonly danger?: boolean;
  readonly chevron?: boolean;
}

/** A row that opens something, or only shows a value. */
export function LigneAction({
  icone,
  titre,
  detail,
  valeur,
  pastille,
  onPress,
  danger = false,
  chevron = true,
}: LigneActionProps) {
  const { c, taille } = useTheme();
  const commun = useStyles(stylesLigne);
  const styles = useStyles(fabrique);
  const dessous = useGrandTexte();
  // False for a missing or empty value, so nothing is drawn. The element is placed once: under the
  // title when `dessous` is true, at the right of the texts otherwise.
  const mot = !!valeur && <Texte style={commun.valeur}>{valeur}</Texte>;
  const contenu = (
    <>
      {icone && <PastilleIcone icone={icone} ton={danger ? 'danger' : 'doux'} />}
      <View style={styles.corps}>
        <View style={[commun.textes, styles.textes]}>
          <Texte style={[commun.titre, danger && commun.titreDanger]}>{titre}</Texte>
          {detail && (
            <Texte numberOfLines={2} style={commun.aide}>
              {detail}
            </Texte>
          )}
          {dessous && mot}
        </View>
        {pastille !== undefined && <Pastille valeur={pastille} />}
        {!dessous && mot}
      </View>
      {onPress && chevron && (
        <Icones.ChevronDroite taille={taille.icone.normale} couleur={c.muted} />
      )}
    </>
  );

  // The button's label leaves out `detail`: "Ville" with the value "Goma" is read "Ville, Goma".
  if (onPress) {
    return (
      <Presse
        role="button"
        aria-label={lire([titre, valeur])}
        onPress={onPress}
        styleInterne={commun.cadre}
      >
        {contenu}
      </Presse>
    );
  }
  // Nothing can be pressed here, so `accessible` makes the row one element and its label carries
  // the detail too.
  return (
    <View accessible aria-label={lire([titre, detail, valeur])} style={commun.cadre}>
      {contenu}
    </View>
  );
}

/**
 * Drops missing and empty parts before joining, so no stray comma is read: ["Ville", undefined,
 * "Goma"] gives "Ville, Goma".
 */
function lire(parties: readonly (string | undefined)[]): string {
  return parties.filter(Boolean).join(', ');
}

const fabrique = fabriqueStyles(({ espace }) => ({
  corps: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: espace.x14,
  },
  // What has no room beside the title's half goes under it.
  textes: { flexBasis: '50%' },
}));
