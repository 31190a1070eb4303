/*
 * Draws the bar at the foot of the app from the navigation's list of routes. Each route known to
 * `ONGLETS` becomes an `Entree`, with its label in the chosen language and, for alerts, the unread
 * count. A touch goes first to the navigation as an event that a screen may hold back, and then
 * changes tab. Text size is capped twice, for the app's setting and for the phone's, so that the
 * labels fit.
 */
import type { BottomTabBarProps } from 'expo-router/tabs';
import { View } from 'react-native';
import { useNotifications } from '../core/notifications/useNotifications';
import { useDossier } from '../core/projects/useDossier';
import { facteurTexte } from '../core/settings/reglages';
import { LIBELLES_DOCK, t } from '../core/texts/textes';
import type { Icone } from '../design/icones/creerIcone';
import * as Icones from '../design/icones/icones';
import { useClavierOuvert } from '../design/kit/clavier';
import { libelleBadgeChiffre, libelleOnglet } from '../design/kit/libelles';
import { DOCK_FACTEUR_TEXTE_MAX, plafonnerTexte } from '../design/kit/mesures';
import { Presse } from '../design/kit/Presse';
import { Texte } from '../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../design/theme/useStyles';
import { useTheme } from '../design/theme/useTheme';

/**
 * `cle` is tied to the keys of `LIBELLES_DOCK`, so a tab without a label does not compile.
 */
interface OngletDuDock {
  readonly cle: keyof typeof LIBELLES_DOCK;
  readonly icone: Icone;
}

/**
 * The keys are route names and must match those declared in `Onglets`. A route missing here is
 * left out of the bar without an error.
 */
const ONGLETS: Readonly<Record<string, OngletDuDock>> = {
  '(accueil)': { cle: 'accueil', icone: Icones.Maison },
  financements: { cle: 'financements', icone: Icones.Billet },
  alertes: { cle: 'alertes', icone: Icones.Cloche },
  moi: { cle: 'moi', icone: Icones.Personne },
};

type DockProps = Pick<BottomTabBarProps, 'state' | 'navigation' | 'insets'>;

/** The tab bar. It makes way for the keyboard. */
export function Dock({ state, navigation, insets }: DockProps) {
  const { taille } = useTheme();
  const styles = useStyles(fabrique);
  const langue = useDossier((d) => d.reglages.langue);
  const nonLues = useNotifications((n) => n.nonLues);
  const clavierOuvert = useClavierOuvert();
  // This return comes after the hooks, because React needs the same hooks in the same order
  // whether the keyboard is open or not.
  if (clavierOuvert) return null;

  // The bottom inset is added to both the height and the padding, so the tabs keep their room:
  // with a height of 60 and an inset of 20, the bar is at least 80 high, of which 60 are for the
  // tabs.
  const auBord = { minHeight: taille.navigation + insets.bottom, paddingBottom: insets.bottom };
  return (
    <View role="tablist" style={[styles.barre, auBord]}>
      {state.routes.map((route, rang) => {
        const onglet = ONGLETS[route.name];
        if (!onglet) return null;
        // `rang` also counts the routes left out of the bar, which keeps it in step with
        // `state.index`.
        const choisi = rang === state.index;
        const toucher = () => {
          // The event goes out even for the tab already chosen, so that a stack inside it can
          // react, for example by going back to its first screen.
          const evenement = navigation.emit({
            type: 'tabPress',
            target: route.key,
            canPreventDefault: true,
          });
          // Going to the chosen tab again would do nothing useful, and a listener that prevented
          // the default has taken charge of the touch.
          if (!choisi && !evenement.defaultPrevented) navigation.navigate(route.name, route.params);
        };
        return (
          <Entree
            key={route.key}
            icone={onglet.icone}
            libelle={t(langue, LIBELLES_DOCK[onglet.cle])}
            nonLus={onglet.cle === 'alertes' ? nonLues : 0}
            choisi={choisi}
            onPress={toucher}
            onLongPress={() => navigation.emit({ type: 'tabLongPress', target: route.key })}
          />
        );
      })}
    </View>
  );
}

interface EntreeProps {
  readonly icone: Icone;
  readonly libelle: string;
  readonly nonLus: number;
  readonly choisi: boolean;
  readonly onPress: () => void;
  readonly onLongPress: () => void;
}

/**
 * One tab: the icon with its badge, above the label. The screen reader gets a single sentence from
 * `libelleOnglet`, with the exact count, while the badge is hidden from it.
 */
function Entree({ icone: Icone, libelle, nonLus, choisi, onPress, onLongPress }: EntreeProps) {
  const { c, poids, texte } = useTheme();
  const styles = useStyles(fabrique);
  // The app's own text size, used for both caps below. If the cap is 1.2, a factor of 1 lets the
  // phone enlarge the label up to 1.2 times; a factor of 1.4 has the style brought down first, and
  // the phone's scale is held at 1.
  const facteur = facteurTexte(useDossier((d) => d.reglages.tailleTexte));
  const encre = choisi ? c.green : c.muted;
  // Undefined when nothing is unread, which removes the badge. Large counts are shortened: 12
  // shows as "9+".
  const badge = libelleBadgeChiffre(nonLus);
  return (
    <Presse
      role="tab"
      aria-selected={choisi}
      aria-label={libelleOnglet(libelle, nonLus)}
      onPress={onPress}
      onLongPress={onLongPress}
      style={styles.place}
      styleInterne={styles.entree}
    >
      <View style={[styles.indicateur, choisi && styles.indicateurChoisi]}>
        <Icone couleur={encre} />
        {badge !== undefined && (
          <View aria-hidden style={styles.badge}>
            <Texte maxFontSizeMultiplier={1} style={styles.nombre}>
              {badge}
            </Texte>
          </View>
        )}
      </View>
      <Texte
        numberOfLines={1}
        adjustsFontSizeToFit
        // On a phone 320 wide, the longest name in large letters shrinks to 0.79.
        minimumFontScale={0.75}
        // The phone's own font scale comes on top of the app's: together they stay under the cap.
        maxFontSizeMultiplier={Math.max(1, DOCK_FACTEUR_TEXTE_MAX / facteur)}
        style={[
          plafonnerTexte(texte.mini, facteur, DOCK_FACTEUR_TEXTE_MAX),
          styles.libelle,
          { color: encre, fontWeight: choisi ? poids.gras : poids.moyen },
        ]}
      >
        {libelle}
      </Texte>
    </Presse>
  );
}

/**
 * The tabs share the width equally, and the label stretches across its tab so that it has a fixed
 * width to shrink into. The badge hangs over the icon without moving it.
 */
const fabrique = fabriqueStyles(({ c, espace, rayon, taille, texte }) => {
  // `min` serves as both least width and least height, so one digit sits in a circle and "9+"
  // widens it into a pill. `cerne` is a border in the bar's colour, which parts the badge from the
  // icon.
  const { min, cerne } = taille.badgeChiffre;
  return {
    barre: {
      flexDirection: 'row',
      borderTopWidth: taille.fin,
      borderTopColor: c.bord,
      backgroundColor: c.nav,
    },
    place: { flex: 1 },
    entree: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: espace.xs },
    indicateur: {
      alignItems: 'center',
      justifyContent: 'center',
      width: taille.indicateurNav.largeur,
      height: taille.indicateurNav.hauteur,
      borderRadius: rayon.pilule,
    },
    indicateurChoisi: { backgroundColor: c.greenSoft },
    // In large letters it grows away from the icon.
    badge: {
      position: 'absolute',
      top: -espace.xs,
      left: taille.indicateurNav.largeur / 2 + espace.xs,
      alignItems: 'center',
      justifyContent: 'center',
      minWidth: min,
      minHeight: min,
      paddingHorizontal: espace.xs,
      borderRadius: rayon.pilule,
      borderWidth: cerne,
      borderColor: c.nav,
      backgroundColor: c.badge,
    },
    nombre: { ...texte.etiquette, color: c.surHeros },
    libelle: { alignSelf: 'stretch', textAlign: 'center' },
  };
});
