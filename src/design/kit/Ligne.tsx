/*
 * Draws one row of a list, whose `type` decides its shape. A value row goes whole to
 * `LigneValeur`; the others share one `Presse`, with their marks placed around the title.
 * `commande` turns the same props into the press handler and the role and state for the screen
 * reader, so what is drawn and what is said come from one source. The row keeps no state of its
 * own: a press only calls back, and the row looks different once the caller passes new props. The
 * language comes from the dossier's settings and serves for the state words alone.
 */
import { View, type StyleProp, type TextStyle } from 'react-native';
import type { Langue } from '../../data/schema';
import { useDossier } from '../../core/projects/useDossier';
import { LIBELLES_ETAT, t } from '../../core/texts/textes';
import type { Icone } from '../icones/creerIcone';
import * as Icones from '../icones/icones';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';
import { Commutateur } from './Commutateur';
import { LigneValeur, type LigneValeurProps } from './LigneValeur';
import { MarqueRadio } from './MarqueRadio';
import { PastilleIcone } from './PastilleIcone';
import { Presse, type PresseProps } from './Presse';
import { stylesLigne } from './stylesLigne';
import { Texte } from './Texte';
import { useGrandTexte } from './useGrandTexte';

interface LigneCommune {
  readonly titre: string;
  /**
   * An empty string counts as none: `!!` makes it `false`, because React Native refuses a bare
   * string outside a text.
   */
  readonly aide?: string;
  /**
   * A radio row does not draw it: the radio mark takes that place.
   */
  readonly icone?: Icone;
  /**
   * Laid last over the title's styles, so it wins over the danger colour too.
   */
  readonly styleTitre?: StyleProp<TextStyle>;
}

interface LigneQuiMene extends LigneCommune {
  readonly onPress?: () => void;
}

/**
 * The one member where `type` may be left out: a row without it is a plain button.
 */
interface LigneBouton extends LigneQuiMene {
  readonly type?: 'bouton' | 'danger';
}

interface LigneNavigation extends LigneQuiMene {
  readonly type: 'navigation';
  readonly valeur?: string;
}

interface LigneInterrupteur extends LigneCommune {
  readonly type: 'interrupteur';
  readonly actif: boolean;
  /**
   * Receives the state that is wanted, not the present one.
   */
  readonly onChange: (actif: boolean) => void;
  /** The switch cannot be changed now. */
  readonly inactif?: boolean;
}

interface LigneRadio extends LigneQuiMene {
  readonly type: 'radio';
  readonly selectionne: boolean;
}

type LigneCommande = LigneBouton | LigneNavigation | LigneInterrupteur | LigneRadio;

export type LigneProps = LigneCommande | ({ readonly type: 'valeur' } & LigneValeurProps);

/** A row of a list. What `type` says is what it does when pressed. */
export function Ligne(props: LigneProps) {
  // Each branch is a component of its own, so the hooks of `LignePressee` are never called
  // conditionally. A row that changes between 'valeur' and another type is mounted anew.
  return props.type === 'valeur' ? <LigneValeur {...props} /> : <LignePressee {...props} />;
}

function LignePressee(ligne: LigneCommande) {
  const { c, taille } = useTheme();
  const styles = useStyles(fabrique);
  const commun = useStyles(stylesLigne);
  const langue = useDossier((d) => d.reglages.langue);
  // Decides the value's place: true puts it in the title's column, under the help; false puts it
  // beside that column.
  const dessous = useGrandTexte();
  // `ligne` stays at hand because `actif`, `selectionne` and `valeur` exist only on some types.
  // Checking the destructured `type` narrows `ligne` as well, as long as neither is reassigned.
  const { type, titre, aide, icone, styleTitre } = ligne;
  // What stands beside the title, or under it.
  const valeur =
    type === 'interrupteur' ? (
      <MotInterrupteur actif={ligne.actif} langue={langue} />
    ) : (
      type === 'navigation' && !!ligne.valeur && <Texte style={commun.valeur}>{ligne.valeur}</Texte>
    );

  // In the style array a later entry wins, so the radio padding and the faded look must follow the
  // common frame.
  return (
    <Presse
      {...commande(ligne, langue)}
      styleInterne={[
        commun.cadre,
        type === 'radio' && styles.ligneRadio,
        type === 'interrupteur' && ligne.inactif && styles.inactive,
      ]}
    >
      {type === 'radio' && (
        <MarqueRadio choisie={ligne.selectionne} couleur={ligne.selectionne ? c.green : c.muted} />
      )}
      {type !== 'radio' && icone && (
        <PastilleIcone icone={icone} ton={type === 'danger' ? 'danger' : 'doux'} />
      )}
      <View style={styles.milieu}>
        <View style={[commun.textes, styles.textes]}>
          <Texte style={[commun.titre, type === 'danger' && commun.titreDanger, styleTitre]}>
            {titre}
          </Texte>
          {!!aide && <Texte style={commun.aide}>{aide}</Texte>}
          {dessous && valeur}
        </View>
        {!dessous && valeur}
      </View>
      {type === 'navigation' && (
        <Icones.ChevronDroite taille={taille.icone.normale} couleur={c.muted} />
      )}
      {type === 'interrupteur' && <Commutateur actif={ligne.actif} />}
    </Presse>
  );
}

/** What the row does, and what the screen reader says of it. */
function commande(ligne: LigneCommande, langue: Langue): PresseProps {
  switch (ligne.type) {
    case 'interrupteur': {
      const { titre, actif, onChange, inactif = false } = ligne;
      // A label replaces the text that the reader would gather from the row, so the title has to
      // be repeated in it. With the title "Rappels" it is "Rappels, " and then the word for
      // unavailable. An active switch gets no label.
      const indisponible = `${titre}, ${t(langue, LIBELLES_ETAT.indisponible)}`;
      return {
        role: 'switch',
        'aria-checked': actif,
        'aria-label': inactif ? indisponible : undefined,
        disabled: inactif,
        // Asks for the opposite of the state last drawn: with `actif` true it calls
        // `onChange(false)`. The switch moves only if the caller then passes the new value.
        onPress: () => onChange(!actif),
      };
    }
    case 'radio':
      // Pressing the chosen radio calls `onPress` again; nothing here filters it out.
      return { role: 'radio', 'aria-checked': ligne.selectionne, onPress: ligne.onPress };
    default:
      // Takes navigation, danger and rows without a type: they differ in looks, not in role.
      return { role: 'button', onPress: ligne.onPress };
  }
}

/** Hidden from the screen reader, to which the row says its state itself. */
function MotInterrupteur({ actif, langue }: { readonly actif: boolean; readonly langue: Langue }) {
  const styles = useStyles(fabrique);
  return (
    <Texte aria-hidden style={[styles.mot, actif && styles.motActif]}>
      {t(langue, actif ? LIBELLES_ETAT.oui : LIBELLES_ETAT.non)}
    </Texte>
  );
}

const fabrique = fabriqueStyles(({ c, espace, taille, texte }) => ({
  ligneRadio: { paddingVertical: espace.m, paddingHorizontal: espace.x18 },
  inactive: { opacity: taille.opaciteDesactive },
  // What has no room beside the title's half goes under it.
  milieu: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: espace.x10,
    rowGap: espace.xxs,
  },
  textes: { flexBasis: '50%' },
  mot: { ...texte.etiquette, color: c.muted },
  motActif: { color: c.pos },
}));
