/*
 * Guards the palette in two ways. The first test gathers the pairs of text and ground that the kit
 * uses and measures their contrast in both themes, with the helpers below it. The second group
 * pins the colours that buttons and icon discs take on a hero block.
 */
import { themePour } from '../theme/useTheme';
import {
  couleursBadge,
  couleursBoutonPur,
  couleursOption,
  couleursPastilleIcone,
  couleursPuce,
  couleursSurHeros,
  type JeuCouleurs,
  type TonPastille,
  type VarianteBouton,
} from './couleurs';

const VARIANTES = ['principal', 'secondaire', 'surface', 'surface2', 'discret', 'danger'] as const;
const TONS = ['vert', 'ocre', 'danger', 'neutre'] as const;
const ENCRES = ['ink', 'inkDoux', 'muted', 'green', 'pos', 'warn', 'neg'] as const;
const FONDS = ['bg', 'nav', 'surface', 'surface2', 'greenSoft'] as const;

/** A text's colour, then its background's. */
type Paire = readonly [string, string];

test.each(['clair', 'sombre'] as const)('every text can be read in the theme "%s"', (nom) => {
  const theme = themePour(nom, 'normal');
  const { c } = theme;
  const heros = couleursSurHeros(theme);
  // A transparent ground has no contrast of its own, so the text is measured against what lies
  // under it.
  const paire = (couleurs: JeuCouleurs, dessous: string): Paire =>
    couleurs.fond === 'transparent' ? [couleurs.encre, dessous] : [couleurs.encre, couleurs.fond];

  const surLaPage = [
    ...VARIANTES.map((variante) => couleursBoutonPur(theme, variante)),
    ...TONS.map((ton) => couleursBadge(theme, ton)),
    ...[true, false].map((actif) => couleursPuce(theme, actif)),
    ...[true, false].map((choisie) => couleursOption(theme, choisie)),
  ];
  // The same variants again, since a button changes its colours on a hero block and lies on
  // another ground there.
  const surUnHeros = VARIANTES.map((variante) => couleursBoutonPur(theme, variante, true));
  // Every ink is crossed with every ground, 7 × 5 = 35 pairs, so a new ink or ground must work
  // with all the others.
  const textes: readonly Paire[] = [
    ...ENCRES.flatMap((encre) => FONDS.map((fond): Paire => [c[encre], c[fond]])),
    ...[heros.encre, heros.encre2, heros.accent].flatMap((encre): Paire[] => [
      [encre, heros.fond],
      [encre, heros.doux],
    ]),
    [c.onBtn, c.btn],
    [c.surHeros, c.badge],
    ...Object.values(theme.marques).map(({ texte, fond }): Paire => [texte, fond]),
    ...surLaPage.map((couleurs) => paire(couleurs, c.bg)),
    ...surUnHeros.map((couleurs) => paire(couleurs, heros.fond)),
  ];
  // 4.5 is the WCAG AA minimum for text of normal size. Comparing the filtered list with an empty
  // one makes a failure show the colours at fault.
  expect(textes.filter(([texte, fond]) => contraste(texte, fond) < 4.5)).toEqual([]);
});

/** As WCAG computes it: 1 for one and the same colour, 21 for black on white. */
function contraste(...couleurs: Paire): number {
  // The lighter one goes first, so the order within a pair does not matter and the ratio is at
  // least 1.
  const [claire = 0, foncee = 0] = couleurs.map(luminance).sort((a, b) => b - a);
  // Black on white gives (1 + 0.05) / (0 + 0.05) = 21.
  return (claire + 0.05) / (foncee + 0.05);
}

/**
 * Expects "#rrggbb": the pairs of digits start at 1, 3 and 5, after the "#".
 */
function luminance(couleur: string): number {
  const [r = 0, v = 0, b = 0] = [1, 3, 5].map((debut) => {
    const part = parseInt(couleur.slice(debut, debut + 2), 16) / 255;
    // Undoes the sRGB curve, to get amounts of light that can be added. For "#ff8000" the parts 1,
    // 0.502 and 0 become 1, about 0.216 and 0.
    return part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4;
  });
  // The weights add up to 1, so white gives 1. "#ff8000" gives 0.2126 + 0.7152 × 0.216, about
  // 0.367.
  return 0.2126 * r + 0.7152 * v + 0.0722 * b;
}

describe('on a hero block', () => {
  const theme = themePour('clair', 'normal');
  const { c } = theme;

  // `toEqual` takes a missing `bord` and an undefined one as the same, so the first two rows state
  // that there is no border colour.
  test.each<[VarianteBouton, JeuCouleurs]>([
    ['principal', { fond: c.surHeros, encre: c.heros }],
    ['discret', { fond: 'transparent', encre: c.surHeros }],
    ['surface2', { fond: c.surHerosDoux, encre: c.surHeros, bord: c.surHerosDoux }],
    ['danger', { fond: c.surface, encre: c.neg, bord: c.negBord }],
  ])('the button "%s"', (variante, attendu) =>
    expect(couleursBoutonPur(theme, variante, true)).toEqual(attendu),
  );

  test('only the soft icon disc changes', () => {
    const tons: readonly TonPastille[] = ['doux', 'plein', 'danger', 'ocre'];
    const fond = (ton: TonPastille, surHeros: boolean) =>
      couleursPastilleIcone(theme, ton, surHeros).fond;
    // Lists each tone whose ground differs between the two places: an extra tone fails the test
    // just as a missing 'doux' does.
    expect(tons.filter((ton) => fond(ton, true) !== fond(ton, false))).toEqual(['doux']);
  });
});
