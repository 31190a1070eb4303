/*
 * Checks how `entreesPme` turns a model, a programme, an environment of variables and the
 * parameters into the inputs of the five-year accounts. The cases cover the plain numbers, the
 * guarantees and the starting month, with stress on what happens to values that cannot be read.
 */
import { plage, type Valeur } from '../../data/schema';
import { entreesPme } from './entreesPme';
import { modeleEssai } from '../../../testing/modeleEssai';
import { programmeEssai } from '../../../testing/socleEssai';

/**
 * The delay here differs from the 5 in the first test's environment, so that test shows the
 * environment's value being used.
 */
const modele = modeleEssai({ hypotheses: { delai_demarrage_mois: plage(0, 1, 2) } });
const params = { taux_usd_cdf: 2800, ville: 'Goma', date_jour: '2026-03-31' };

// The values differ from one variable to the next, so two swapped fields would fail. The null
// growth and the passed `apport_usd` both have to come out as 0.
test('each input is read from its own variable, 0 when it is no number', () => {
  const env = {
    ca_mensuel_usd: 1,
    couts_variables_mensuels_usd: 2,
    charges_fixes_mensuelles_usd: 3,
    investissement_total_usd: 4,
    croissance_an2: 0.1,
    croissance_an3: 0.2,
    croissance_an4: null,
    croissance_an5: 0.4,
    delai_demarrage_mois: 5,
    delai_clients_jours: 6,
    delai_fournisseurs_jours: 7,
    stock_jours: 8,
    apport_usd: '(passée)',
    montant_pret_usd: 9,
    taux_pret_annuel: 0.18,
    duree_pret_mois: 24,
    differe_mois: 3,
    part_ventes_cdf: 0.7,
  };
  // `moisDepart` is 2 because the date in `params` falls in March and January counts as 0.
  expect(entreesPme(modele, programmeEssai({}), env, params)).toEqual({
    ventesMois: 1,
    achatsMois: 2,
    depensesFixesMois: 3,
    investissement: 4,
    dureeAmortissementAns: 5,
    croissance: [0.1, 0.2, 0, 0.4],
    saisonnalite: modele.hypotheses_financieres.saisonnalite.coefficients_mensuels,
    moisDepart: 2,
    delaiDemarrageMois: 5,
    delaiClientsJours: 6,
    delaiFournisseursJours: 7,
    stockJours: 8,
    apport: 0,
    pret: { montant: 9, tauxAnnuel: 0.18, dureeMois: 24, differeMois: 3 },
    tauxImpot: 0.3,
    partVentesCdf: 0.7,
    garanties: [],
  });
});

test('a guarantee is named by its description, else its type, and counts for its share', () => {
  const garanties: Valeur = [
    { type_garantie: 'maison', description: 'Ma maison', valeur_usd: 1000 },
    { type_garantie: 'stock', description: null, valeur_usd: 'beaucoup' },
    { valeur_usd: 50 },
    'une moto',
    ['moto'],
  ];
  // Five entries give three guarantees: the bare text and the nested list are dropped. A value in
  // words counts as 0, and without a type the retained share is 0.
  expect(entreesPme(modele, programmeEssai({}), { garanties }, params).garanties).toEqual([
    { libelle: 'Ma maison', valeur: 1000, tauxRetenu: 0.6 },
    { libelle: 'stock', valeur: 0, tauxRetenu: 0.3 },
    { libelle: '', valeur: 50, tauxRetenu: 0 },
  ]);
});

test('without a readable date the model starts in January', () => {
  const depart = (date_jour?: string) =>
    entreesPme(modele, programmeEssai({}), {}, { ...params, date_jour }).moisDepart;
  expect([depart('2026-12-01'), depart(), depart('bientôt')]).toEqual([11, 0, 0]);
});
