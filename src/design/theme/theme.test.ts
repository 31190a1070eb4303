/*
 * Pins down the pure part of the theme: which palette is chosen, how text measures grow, and where
 * the mark colours come from.
 */
import { palettes } from './palettes';
import { creerTheme, resoudreTheme } from './theme';

// A phone that reports no scheme counts as light, and an unknown appearance such as "autre"
// behaves like "telephone".
test.each([
  ['telephone', 'dark', 'sombre'],
  ['telephone', 'light', 'clair'],
  ['telephone', null, 'clair'],
  ['clair', 'dark', 'clair'],
  ['sombre', 'light', 'sombre'],
  ['autre', 'dark', 'sombre'],
])('appearance %s on a phone in %s: %s', (apparence, schema, attendu) =>
  expect(resoudreTheme(apparence, schema)).toBe(attendu),
);

test('body texts follow the text size, titles stop at 1.2', () => {
  const mesures = (taille: string) => {
    const { corps, mini, titreEcran, titreSection, chiffreChamp } = creerTheme(
      'clair',
      taille,
    ).texte;
    return [corps, mini, titreEcran, titreSection, chiffreChamp].map(
      ({ fontSize, lineHeight, letterSpacing }) => [fontSize, lineHeight, letterSpacing],
    );
  };
  // Each is the unscaled style times 1.2: titreEcran goes from 30, 36 and -0.5 to 36, 43 and -0.6.
  // Both larger sizes expect these same figures, while corps still grows from 19 to 22.
  const titres = [
    [36, 43, -0.6],
    [16, 22, 1.25],
    [34, 38, -0.67],
  ];
  expect(mesures('grand')).toEqual([[19, 29, undefined], [16, 22, undefined], ...titres]);
  expect(mesures('tres_grand')).toEqual([[22, 34, undefined], [18, 25, undefined], ...titres]);
  // An unknown text size falls back to the normal one.
  expect(mesures('enorme')).toEqual(mesures('normal'));
});

test('the marks are those of their own palette', () => {
  const { warn, warnBg } = palettes.sombre;
  expect(creerTheme('sombre', 'normal').marques.hypothese).toEqual({ texte: warn, fond: warnBg });
});
