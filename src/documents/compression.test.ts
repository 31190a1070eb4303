/*
 * Checks which sizes and qualities are tried for a photo, then that rendering stops at the first
 * result light enough.
 */
import { compresserJusqua, essaisCompression } from './compression';

// The 1080 by 9000 document is over three times as long as wide, so its area is limited instead of
// its side: the square root of 1600 * 1600 * 0.75 / (1080 * 9000) is 0.444, which gives 480 by
// 4000.
test.each([
  ['scene', 4000, 3000, ['1280x960 0.6', '1280x960 0.45', '1024x768 0.45']],
  ['document', 3000, 4000, ['1200x1600 0.7', '1200x1600 0.55', '960x1280 0.55']],
  ['document', 800, 600, ['800x600 0.7', '800x600 0.55', '800x600 0.55']],
  ['document', 1080, 9000, ['480x4000 0.7', '480x4000 0.55', '384x3200 0.55']],
  ['document', 300, 1500, ['300x1500 0.7', '300x1500 0.55', '300x1500 0.55']],
  ['scene', 9000, 2, ['1280x1 0.6', '1280x1 0.45', '1024x1 0.45']],
] as const)('a photo "%s" of %i by %i', (profil, largeur, hauteur, attendus) => {
  const essais = essaisCompression(profil, largeur, hauteur);
  expect(essais.map((e) => `${e.largeur}x${e.hauteur} ${e.qualite}`)).toEqual(attendus);
});

test.each([
  [[300, 200, 100], 300, 1, true],
  [[301, 200, 100], 300, 2, true],
  [[900, 800, 700], 300, 3, false],
])('renders of %j bytes for %i: %i of them', async (tailles, cible, essais, atteint) => {
  const restantes = [...tailles];
  const rendre = async () => ({
    resultat: { uri: '', largeur: 1, hauteur: 1 },
    octets: restantes.shift()!,
  });
  const garde = await compresserJusqua(essaisCompression('scene', 1, 1), cible, rendre);
  expect(garde).toMatchObject({ essais, atteint, octets: tailles[essais - 1] });
});
