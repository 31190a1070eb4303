/*
 * Assembles a theme from the fixed measures, the palette of the chosen look and the text styles
 * scaled to the user's text size. The look is settled beforehand by resoudreTheme, so creerTheme
 * receives a plain palette name. Nothing is cached here: each call to creerTheme gives a new
 * object, and code that relies on theme identity has to go through themePour.
 */
import type { TextProps } from 'react-native';
import { facteurTexte, tailleEchelonnee } from '../../core/settings/reglages';
import type { Marque } from '../../engine/plan/motsPlan';
import {
  espace,
  mouvement,
  PLAFOND_TITRES,
  poids,
  polices,
  rayon,
  taille,
  texte,
  type NomTexte,
  type StylesTexte,
  type StyleTexte,
} from './jetons';
import {
  degrades,
  illustration,
  ombres,
  palettes,
  type CouleursIllustration,
  type Degrades,
  type NomPalette,
  type Ombres,
  type Palette,
} from './palettes';

/** How far a figure of the plan is established, in colours. */
type Marques = Readonly<Record<Marque, { readonly texte: string; readonly fond: string }>>;

/** Everything that a screen or a component takes its look from. */
export interface Theme {
  readonly nom: NomPalette;
  /** The palette. */
  readonly c: Palette;
  readonly illustration: CouleursIllustration;
  readonly marques: Marques;
  readonly polices: typeof polices;
  readonly ombre: Ombres;
  readonly degrades: Degrades;
  readonly texte: StylesTexte;
  readonly plafondTitres: number;
  readonly espace: typeof espace;
  readonly rayon: typeof rayon;
  readonly taille: typeof taille;
  readonly mouvement: typeof mouvement;
  readonly poids: typeof poids;
}

export function creerTheme(nom: NomPalette, tailleTexte: string): Theme {
  const c = palettes[nom];
  return {
    nom,
    c,
    illustration: illustration[nom],
    marques: marques(c),
    polices,
    ombre: ombres[nom],
    degrades: degrades[nom],
    texte: textesALEchelle(facteurTexte(tailleTexte)),
    plafondTitres: PLAFOND_TITRES,
    espace,
    rayon,
    taille,
    mouvement,
    poids,
  };
}

/** Any appearance but "clair" and "sombre" follows the phone. */
export function resoudreTheme(
  apparence: string,
  schemaDuTelephone: string | null | undefined,
): NomPalette {
  // An explicit choice wins over the phone: "clair" stays light on a dark phone.
  if (apparence === 'clair' || apparence === 'sombre') return apparence;
  return schemaDuTelephone === 'dark' ? 'sombre' : 'clair';
}

/** What every text in a title font carries: the phone's own font scale comes on top of the app's. */
export function propsTitre(theme: Theme): Pick<TextProps, 'maxFontSizeMultiplier'> {
  // The two scales multiply, each held to 1.2 for titles: titreEcran goes from 30 to 36 at most by
  // the app's setting, then to 43.2 at most by the phone's.
  return { maxFontSizeMultiplier: theme.plafondTitres };
}

/**
 * Confirmed and justified figures share one pair of colours, so they look the same on screen.
 */
function marques(c: Palette): Marques {
  const etabli = { texte: c.pos, fond: c.posBg };
  return {
    confirme: etabli,
    justifie: etabli,
    estime: { texte: c.ink, fond: c.surface2 },
    hypothese: { texte: c.warn, fond: c.warnBg },
    araconter: { texte: c.muted, fond: c.surface2 },
  };
}

function textesALEchelle(facteur: number): StylesTexte {
  // Starts from the unscaled styles each time, so factors never pile up from one theme to the
  // next.
  const styles = Object.entries(texte).map(([nom, style]) => [nom, aLEchelle(style, facteur)]);
  return Object.fromEntries(styles) as Record<NomTexte, StyleTexte>;
}

function aLEchelle(style: StyleTexte, facteur: number): StyleTexte {
  // A fontFamily is what marks a title here: giving one to a body style would also cap its growth
  // at 1.2.
  const f = style.fontFamily ? Math.min(facteur, PLAFOND_TITRES) : facteur;
  const mis = tailleEchelonnee(style, ['fontSize', 'lineHeight'], f);
  const { letterSpacing } = style;
  // Without this exit, a style with no letter spacing would get NaN from the multiplication.
  if (letterSpacing === undefined) return mis;
  // Spacing keeps two decimals, as whole numbers would be too coarse: -0.56 at 1.2 is -0.672, kept
  // as -0.67.
  return { ...mis, letterSpacing: Math.round(letterSpacing * f * 100) / 100 };
}
