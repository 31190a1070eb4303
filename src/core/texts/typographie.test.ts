/*
 * Checks whole sentences, so a space that is bound by mistake fails as surely as one that is
 * missed.
 */
import { typographie } from './typographie';

/** No-break spaces are written "_". */
test.each([
  ['1 234 567 $', '1_234_567_$'],
  ['12 3456 $', '12 3456_$'],
  ['3 ans, 3 années, 1 personne, 2 personnes', '3_ans, 3 années, 1_personne, 2 personnes'],
  ['moins de 1 Mo', 'moins de 1_Mo'],
  ['12 mois (1 an), 5 jours à 18 % : 2 800 FC', '12_mois (1_an), 5_jours à 18_%_: 2_800_FC'],
  ['Chez Béa · niveau 1', 'Chez Béa_· niveau_1'],
  ['7 anéantis', '7 anéantis'],
  ['- 500 $ (≈ 1 400 000 FC)', '-_500_$ (≈_1_400_000_FC)'],
  ['reste -500 $ (≈ -1 400 FC), soit 3 - 2', 'reste -500_$ (≈_-1_400_FC), soit 3 -_2'],
  ['reste -20 $ (≈ -56 000 FC)', 'reste -20_$_(≈_-56_000_FC)'],
  ['« Vrai ; ou faux ? » , dit-elle !', '«_Vrai_; ou faux_?_» , dit-elle_!'],
])('%s', (texte, attendu) => {
  // The result is made visible: a no-break space looks like an ordinary one in a failure message,
  // "_" does not.
  expect(typographie(texte).replaceAll('\u00A0', '_')).toBe(attendu);
});
