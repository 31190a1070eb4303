/*
 * Checks the line of terms and the name given to a partner of unknown type. The table varies only
 * the indicative terms, over one amount, so each expected text begins with `PRET`.
 */
import type { Offre } from '../../../data/schema-offre';
import { offreEssai } from '../../../../testing/offreEssai';
import { texteConditions, textePartenaire } from './texteOffre';

const montant_usd = { min: 100, max: 2000 };
const duree_mois = { min: 6, max: 24 };
const PRET = 'Prêt à rembourser · de 100 $ à 2 000 $';

// A rate of 0 is a rate and is shown; a missing one is not. 0.145 must give 15, although 0.145 ×
// 100 falls just under 14.5.
test.each<[unknown, string]>([
  [{ taux_annuel: 0.3, duree_mois }, `${PRET} · environ 30 % par an · 6 à 24 mois`],
  [{ taux_annuel: 0 }, `${PRET} · environ 0 % par an`],
  [{ taux_annuel: 0.125 }, `${PRET} · environ 13 % par an`],
  [{ taux_annuel: 0.145 }, `${PRET} · environ 15 % par an`],
  [{ duree_mois }, `${PRET} · 6 à 24 mois`],
  // A server's way of saying that there is none.
  [{ taux_annuel: null, duree_mois: null }, PRET],
  [{ duree_mois: { min: null, max: null } }, PRET],
  [null, PRET],
  [undefined, PRET],
])('%#: the terms of an offer', (conditions, attendu) => {
  // The cast lets the rows hold nulls that the declared type may not admit.
  const conditions_indicatives = conditions as Offre['conditions_indicatives'];
  expect(texteConditions(offreEssai('o', { montant_usd, conditions_indicatives }), 2800)).toBe(
    attendu,
  );
});

test('a kind of partner that the app does not know is a partner all the same', () => {
  const partenaire = { nom: 'Likelemba', type: 'tontine' } as unknown as Offre['partenaire'];
  expect(textePartenaire({ partenaire })).toBe('Partenaire · Likelemba');
});
