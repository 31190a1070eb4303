/*
 * Checks the level proposed for an amount and an offer, then which of two amounts is used to
 * choose it.
 */
import { montantPourNiveau, proposerNiveau } from './niveaux';

const banque = { partenaire: { type: 'banque' } };

// The columns after the offer are the level, the level by amount, the offer's minimum and the
// reason. An explicit minimum of 2 replaces the bank's usual 3, but 5 and '2' are no levels and
// fall back to it. At equal levels the reason stays "montant".
test.each([
  [null, undefined, 1, 1, null, 'sans_montant'],
  ['60000', undefined, 1, 1, null, 'sans_montant'],
  [4999, undefined, 1, 1, null, 'montant'],
  [5000, undefined, 2, 2, null, 'montant'],
  [49999.5, undefined, 2, 2, null, 'montant'],
  [50000, undefined, 3, 3, null, 'montant'],
  [200000, undefined, 3, 3, null, 'montant'],
  [200000.01, undefined, 4, 4, null, 'montant'],
  [3000, banque, 3, 1, 3, 'offre'],
  [0, { nature: 'participation' }, 4, 1, 4, 'offre'],
  [-5, { partenaire: { type: 'coopec' } }, 1, 1, 1, 'sans_montant'],
  [60000, { ...banque, niveau_minimum: 2 }, 3, 3, 2, 'montant'],
  [60000, { niveau_minimum: 3 }, 3, 3, 3, 'montant'],
  [3000, { ...banque, niveau_minimum: 5 }, 3, 1, 3, 'offre'],
  [3000, { ...banque, niveau_minimum: '2' }, 3, 1, 3, 'offre'],
])('%p with %j takes level %i', (montant, offre, niveau, parMontant, minimumOffre, raison) => {
  expect(proposerNiveau(montant, offre)).toEqual({ niveau, parMontant, minimumOffre, raison });
});

test('the amount that the user asks comes before the one that the trade computes', () => {
  expect(montantPourNiveau({ montant_sollicite_usd: 10, montant_demande_usd: 8000 })).toBe(10);
  expect(montantPourNiveau({ montant_sollicite_usd: 0, montant_demande_usd: 8000 })).toBe(8000);
  expect(montantPourNiveau({ montant_demande_usd: -1 })).toBeNull();
});
