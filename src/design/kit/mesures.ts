/** Measures that depend on a size or on the text-size setting. */
import { mettreALEchelle } from '../../core/settings/reglages';
import type { Theme } from '../theme/theme';

export type TaillePastille = 's' | 'm' | 'l';

export interface MesuresPastille {
  readonly cote: number;
  readonly icone: number;
  readonly rayon: number;
}

export function mesuresPastilleIcone(
  { taille, rayon }: Theme,
  nom: TaillePastille,
  ronde = false,
): MesuresPastille {
  const mesures = (coin: number, t: TaillePastille) => ({
    cote: taille.pastille[t],
    icone: taille.iconePastille[t],
    rayon: ronde ? rayon.pilule : coin,
  });
  const tailles: Record<TaillePastille, MesuresPastille> = {
    s: mesures(rayon.pastille, 's'),
    m: mesures(rayon.pastilleM, 'm'),
    l: mesures(rayon.pastilleL, 'l'),
  };
  return tailles[nom];
}

/** From this text-size factor on, a row shows its value under its title: side by side they no longer fit. */
export const LIGNE_VALEUR_SOUS_TITRE_DES = 1.2;

export function valeurSousTitre(facteurTexte: number): boolean {
  return facteurTexte >= LIGNE_VALEUR_SOUS_TITRE_DES;
}

/** Labels of the tab bar, which cannot grow. */
export const DOCK_FACTEUR_TEXTE_MAX = 1.2;

/** Takes a style that the theme has already scaled by `facteur` back down to `plafond`. */
export function plafonnerTexte<
  Style extends { readonly fontSize?: number; readonly lineHeight?: number },
>(style: Style, facteur: number, plafond: number): Style {
  if (facteur <= plafond || facteur <= 0) return style;
  const { fontSize, lineHeight } = style;
  const reduit = plafond / facteur;
  return {
    ...style,
    ...(fontSize !== undefined && { fontSize: mettreALEchelle(fontSize, reduit) }),
    ...(lineHeight !== undefined && { lineHeight: mettreALEchelle(lineHeight, reduit) }),
  };
}
