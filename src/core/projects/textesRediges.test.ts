/*
 * Checks when a rewritten text may stand in for a section. Projects are built with their rewritten
 * texts and the originals these came from, then shown a plan or an offer's dossier. A text counts
 * when the section reads exactly like its original, so another level or exchange rate is enough to
 * set it aside.
 */
import type { Niveau } from '../../engine/interview/niveaux';
import {
  cleTexteDossier,
  cleTextePlan,
  SANS_TEXTES,
  textesDuDossier,
  textesDuPlan,
} from './textesRediges';

const NIVEAU = 3;

/** The section "marche" reads like this at each level. */
const lu = (niveau: Niveau, taux = 2800) => `${niveau < 3 ? 'Métier' : 'Banque'}, ${taux} FC.`;
const plan = (niveau: Niveau, taux?: number) => ({
  niveau,
  sections: [{ cle: 'marche', texte: lu(niveau, taux) }],
});

/** Has the plan of a level-3 project rewritten, as shown at each of these levels. */
function rediger(...niveaux: readonly Niveau[]) {
  // At level 3 the key is "marche", at level 1 it is "niveau1:marche", so the two texts do not
  // overwrite each other.
  return niveaux.reduce(({ textesIA, originauxIA }, niveau) => {
    const cle = cleTextePlan({ niveau: NIVEAU }, niveau, 'marche');
    return {
      textesIA: { ...textesIA, [cle]: `Écrit au niveau ${niveau}.` },
      originauxIA: { ...originauxIA, [cle]: lu(niveau) },
    };
  }, SANS_TEXTES);
}

test.each<[string, ReturnType<typeof rediger>, ReturnType<typeof plan>, string | undefined]>([
  ['its own level', rediger(3), plan(3), 'Écrit au niveau 3.'],
  ['a lower level, whose section is another', rediger(3), plan(1), undefined],
  ['a lower level, rewritten too', rediger(3, 1), plan(1), 'Écrit au niveau 1.'],
  ['its own level, after a lower one', rediger(3, 1), plan(3), 'Écrit au niveau 3.'],
  ['another exchange rate', rediger(3), plan(3, 3000), undefined],
])('the rewritten text of a level-3 project at %s', (_, projet, montre, attendu) => {
  // In the second case the original reads "Banque, 2800 FC." and the section shown "Métier, 2800
  // FC.", so nothing is found.
  expect(textesDuPlan(projet, montre).marche).toBe(attendu);
});

test('an offer’s dossier has its own texts, and one whose original is not known does not count', () => {
  const cle = cleTexteDossier('pret', 'marche');
  // The text under "marche" has no original, so the plan ignores it even though its key fits.
  const projet = { textesIA: { [cle]: 'Écrit.', marche: 'Plan.' }, originauxIA: { [cle]: lu(3) } };
  expect(textesDuDossier(projet, 'pret', plan(3).sections)).toEqual({ marche: 'Écrit.' });
  expect(textesDuDossier(projet, 'don', plan(3).sections)).toEqual({});
  expect(textesDuPlan(projet, plan(3))).toEqual({});
});
