/** Which colours of the theme each variant of a component takes. A variant that no type names gets none. */
import type { Theme } from '../theme/theme';

/** Colours by role. Without `bord`, no border is drawn. */
export interface JeuCouleurs {
  readonly fond: string;
  /** Text and icons on `fond`. */
  readonly encre: string;
  readonly bord?: string;
}

export type VarianteBouton =
  'principal' | 'secondaire' | 'surface' | 'surface2' | 'discret' | 'danger';

/**
 * The order of the tests matters: 'danger' is settled first, so it looks the same with `surHeros`
 * true or false. Then comes the hero ground, and what is left goes to the table.
 */
export function couleursBoutonPur(
  { c }: Theme,
  variante: VarianteBouton,
  surHeros = false,
): JeuCouleurs {
  if (variante === 'danger') return { fond: c.surface, encre: c.neg, bord: c.negBord };
  if (surHeros) {
    if (variante === 'principal') return { fond: c.surHeros, encre: c.heros };
    if (variante === 'discret') return { fond: 'transparent', encre: c.surHeros };
    // Reached by 'secondaire', 'surface' and 'surface2' alike. The border takes the colour of the
    // ground, so it is there without standing out.
    return { fond: c.surHerosDoux, encre: c.surHeros, bord: c.surHerosDoux };
  }
  const secondaire = { fond: c.surface, encre: c.green, bord: c.bord };
  // Here `typeof variante` is the union without 'danger', which has already returned. A variant
  // added to the union fails to compile until it has an entry here, but on the hero it would
  // silently get the last return of that branch.
  const variantes: Record<typeof variante, JeuCouleurs> = {
    principal: { fond: c.green, encre: c.onGreen },
    discret: { fond: 'transparent', encre: c.green },
    secondaire,
    surface: secondaire,
    surface2: secondaire,
  };
  return variantes[variante];
}

export interface CouleursHeros extends JeuCouleurs {
  readonly encre2: string;
  readonly doux: string;
  readonly accent: string;
  readonly segmentFait: string;
  readonly segmentAFaire: string;
}

export function couleursSurHeros({ c }: Theme): CouleursHeros {
  return {
    fond: c.heros,
    encre: c.surHeros,
    encre2: c.surHeros2,
    doux: c.surHerosDoux,
    accent: c.accentHeros,
    segmentFait: c.accentHeros,
    segmentAFaire: c.progOff,
  };
}

export type TonPastille = 'doux' | 'plein' | 'danger' | 'ocre';

export function couleursPastilleIcone(
  { c }: Theme,
  ton: TonPastille,
  surHeros = false,
): JeuCouleurs {
  // Only 'doux' depends on `surHeros`; the other three tones bring the same ground and ink
  // wherever they lie.
  const tons: Record<TonPastille, JeuCouleurs> = {
    doux: surHeros
      ? { fond: c.surHerosDoux, encre: c.surHeros }
      : { fond: c.greenSoft, encre: c.pos },
    plein: { fond: c.green, encre: c.onGreen },
    danger: { fond: c.negBg, encre: c.neg },
    ocre: { fond: c.warnBg, encre: c.warn },
  };
  return tons[ton];
}

export type TonBadge = 'vert' | 'ocre' | 'danger' | 'neutre';

export function couleursBadge({ c }: Theme, ton: TonBadge): JeuCouleurs {
  const tons: Record<TonBadge, JeuCouleurs> = {
    vert: { fond: c.greenSoft, encre: c.pos },
    ocre: { fond: c.warnBg, encre: c.warn },
    danger: { fond: c.negBg, encre: c.neg },
    neutre: { fond: c.surface2, encre: c.ink },
  };
  return tons[ton];
}

/**
 * Both states give a `bord`, as `Required` demands, so a caller can draw the outline without
 * testing for it.
 */
export function couleursPuce({ c }: Theme, actif: boolean): Required<JeuCouleurs> {
  return actif
    ? { fond: c.greenSoft, bord: c.green, encre: c.green }
    : { fond: c.surface, bord: c.bordFort, encre: c.inkDoux };
}

export interface CouleursOption extends Required<JeuCouleurs> {
  /** The tick box: its outline, then its inside. */
  readonly coche: string;
  readonly cocheFond: string;
  readonly police: string;
}

/**
 * When chosen, outline and inside of the box share one green, so it shows as filled; otherwise the
 * inside is transparent and lets `fond` through. The font changes too, so the choice does not rest
 * on colour alone.
 */
export function couleursOption({ c, polices }: Theme, choisie: boolean): CouleursOption {
  return choisie
    ? {
        fond: c.greenSoft,
        bord: c.green,
        encre: c.ink,
        coche: c.green,
        cocheFond: c.green,
        police: polices.titreGras,
      }
    : {
        fond: c.surface,
        bord: c.bord,
        encre: c.inkDoux,
        coche: c.bordFort,
        cocheFond: 'transparent',
        police: polices.titreMoyen,
      };
}
