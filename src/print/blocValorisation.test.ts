/*
 * Checks the text an investor is left with once the pages are rendered. One sample level-4 plan is
 * built at the top, and a test overlays the fields it cares about, renders the blocks and reads
 * them back as headings mapped to lines whose cells are parted by " | ". Valuations are made by
 * the real finance functions, so the amounts expected here follow from their arithmetic as well as
 * from the layout. The last tests also render the real accounts, the level-3 blocks and the
 * guarantees.
 */
import type { PlanNiveau4 } from '../engine/plan/plan';
import { plan } from '../../testing/planEssai';
import {
  assemblerValorisation,
  valoriserMultiples,
  type Valorisation,
} from '../engine/finances/valorisation';
import { valoriserDcf } from '../engine/finances/dcf';
import { blocChiffresEntreprise } from './chiffresEntreprise';
import { blocsNiveau3 } from './blocsNiveau3';
import { blocValorisation } from './blocValorisation';
import { blocGaranties } from './garanties';
import { balises, lireRubriques, pieger } from '../../testing/lectureEssai';

const PLAN = plan(4, {});
/**
 * The key ends with "estimé" because the badge sits inside the heading, so its word is read as
 * part of the title.
 */
const VALEUR = 'Valeur de l’entreprise (fourchette) estimé';

/**
 * The overlay is shallow: a nested object such as `operation` must be handed over whole, or its
 * other fields are lost. Without `taux` no exchange rate reaches the amounts.
 */
function lire(champs: Partial<PlanNiveau4>, taux?: number) {
  return lireRubriques(blocValorisation({ ...PLAN, ...champs }, taux));
}

/** Worth 1 100 a year for ever, with a growth of 0 and a rate of 10 %. */
function valorisation({
  taux = 0.1,
  croissanceTerminale = 0,
  detteNette = null as number | null,
  multiples = valoriserMultiples({ ca: 0, ebe: 0, resultatNet: 0, multiples: [] }),
} = {}): Valorisation {
  // Two flows of 1 100 and then the same for ever, at 10 % without growth, come to 1 100 / 0.1 =
  // 11 000 before debts. The tests below count on that round sum.
  const dcf = valoriserDcf({ flux: [1100, 1100], taux, croissanceTerminale, detteNette });
  return assemblerValorisation(dcf, multiples, true);
}

test('the grid of rates and growths has all its cases', () => {
  // 0.15 - 0.01 is not 0.14.
  const grille = lire({ valorisation: valorisation({ taux: 0.15, croissanceTerminale: 0.03 }) });
  // Should the heading row be absent, `indexOf` gives -1 and the slice starts at the top of the
  // section, so the comparison fails instead of passing on nothing. The four lines taken are the
  // three rates around 15 % and the note that closes the grid.
  const lignes = grille[VALEUR]?.split('\n') ?? [];
  const debut = lignes.indexOf('Taux ↓ / croissance → | 2,5 % | 3 % | 3,5 %');
  expect(lignes.slice(debut + 1, debut + 5)).toEqual([
    expect.stringMatching(/^14 %( \| [\d ]+ \$){3}$/),
    expect.stringMatching(/^15 %( \| [\d ]+ \$){3}$/),
    expect.stringMatching(/^16 %( \| [\d ]+ \$){3}$/),
    'Valeurs en valeur de l’entreprise.',
  ]);
});

// Around a rate of 4 % and a growth of 3 %, the row of 3 % meets growths of 2.5, 3 and 3.5 %. The
// first leaves a gap to divide by; an equal growth is refused just like a higher one.
test('a rate that does not stand above the growth has no value', () => {
  const grille = lire({ valorisation: valorisation({ taux: 0.04, croissanceTerminale: 0.03 }) });
  expect(grille[VALEUR]).toMatch(/\n3 % \| [\d ]+ \$ \| sans objet \| sans objet\n4 %/);
});

test('the owners’ shares once the debts are known, the enterprise before', () => {
  // With net debts of 1 000, the sales multiple gives 9 000, 18 000 and 27 000 less 1 000, while
  // the profit multiple gives 4 000 to 6 000 untouched, being the owners' already. The range
  // therefore runs from 4 000 to 26 000, and 4 000 at 2 800 francs makes 11 200 000.
  const multiples = (detteNette: number | null) =>
    valoriserMultiples({
      ca: 9000,
      ebe: 0,
      resultatNet: 1000,
      detteNette,
      multiples: [
        { cle: 've_ca', bas: 1, median: 2, haut: 3 },
        { cle: 'per', bas: 4, median: 5, haut: 6 },
      ],
    });
  const parts = lire(
    { valorisation: valorisation({ detteNette: 1000, multiples: multiples(1000) }) },
    2800,
  );
  expect(parts[VALEUR]).toMatch(
    /^De 4 000 \$ \(≈ 11 200 000 FC\) à 26 000 \$ .* \(valeur des parts\)/,
  );
  expect(parts[VALEUR]).toMatch(/\nFlux actualisés \(DCF\) \| .* \| 10 000 \$ \| /);
  expect(parts[VALEUR]).toContain('Valeur ÷ chiffre d’affaires | 8 000 $ | 17 000 $ | 26 000 $');
  expect(parts[VALEUR]).toContain('Dettes de l’entreprise (dette nette) : 1 000 $ confirmé\n');

  // Unknown debts (null) move the whole section to the enterprise's value. The profit multiple
  // then has nothing comparable to show, and its three cells say so.
  const entreprise = lire({ valorisation: valorisation({ multiples: multiples(null) }) })[VALEUR];
  expect(entreprise).toContain('on donne la valeur de l’entreprise, pas celle des parts.');
  expect(entreprise).toMatch(/Valeur ÷ résultat net( \| non comparable \(donne les parts\)){3}/);
});

test('no method gives a value: the rest still stands', () => {
  const rubriques = lire({ valorisation: assemblerValorisation(null, [], false) });
  expect(rubriques[VALEUR]?.split('\n').slice(0, 3)).toEqual([
    'Fourchette non disponible : il manque des informations (à raconter).',
    'Méthode (valeur de l’entreprise) | Bas | Médian | Haut',
    'Multiples non disponibles : aucune source validée pour ce secteur.',
  ]);
  expect(rubriques['Structure de l’opération']).toContain('Horizon de sortie | à raconter');
});

// The gap is given by hand and does not come from the single use of 100 $. Its sign picks the
// sentence: above zero money is left over, below zero the uses cost too much, and the amount is
// printed without its sign.
test.each([
  [0, 'Tout le montant est affecté.'],
  [257.1, 'Reste à affecter : 257 $.'],
  [-43, 'Ces postes coûtent 43 $ de plus que le montant demandé.'],
])('%f of the money without a use: "%s"', (ecartEmplois, phrase) => {
  const emplois = [{ poste: 'Four', montant: 100 }];
  const { 'Structure de l’opération': structure } = lire({
    operation: { ...PLAN.operation, emplois, ecartEmplois },
  });
  expect(structure?.split('\n').slice(-2)).toEqual(['Four | 100 $', phrase]);
});

test.each([
  ['dette', ['sans objet', 'sans objet', 'sans objet', 'sans objet']],
  ['mixte', ['25 %', 'non calculée : le montant comprend un prêt', 'à raconter', '3 ans']],
  ['fonds_propres', ['25 %', '4 000 $', 'à raconter', '3 ans']],
])('an operation of type %s leaves to tell only what can be told', (type, valeurs) => {
  // Both `operation` and `env` must be overlaid: the label comes from the operation's own type,
  // but "sans objet" hangs on `type_operation` in `env`. For shares alone, 1 000 / 0.25 gives the
  // 4 000 $ expected.
  const { operation, env } = plan(4, {
    q_montant_operation: 1000,
    q_type_operation: type,
    q_part_capital: 0.25,
    q_horizon_sortie: 3,
  });
  const lignes = lire({ operation, env })['Structure de l’opération']?.split('\n').slice(3, 7);
  expect(lignes?.map((ligne) => ligne.split(' | ')[1])).toEqual(valeurs);
});

test('the documents that the investor waits for', () => {
  const dataRoom = [
    { id: 'a', libelle: 'Statuts', fourni: true },
    { id: 'b', libelle: 'Comptes', fourni: false },
  ];
  expect(lire({ dataRoom })['Pièces pour l’investisseur (data room)']).toBe(
    '☑ Statuts\n☐ Comptes (à fournir)',
  );
});

test('the real accounts: the headings that a year has, and what another year lacks', () => {
  const historique = [
    { annee: 2024, mois: 12, complet: true, valeurs: { ventes: 1000, impots: 5 } },
    { annee: 2025, mois: 3, complet: false, valeurs: { tresorerie: -20 } },
  ];
  const [, reels] = Object.values(
    lireRubriques(blocChiffresEntreprise({ historique, manquesReels: [] })),
  );
  // A heading gets its row as soon as one of the years has it, and the other year then reads "à
  // raconter". A year that is not complete shows its number of months beside it. The closing line
  // is left out of the comparison.
  expect(reels?.split('\n').slice(0, -1)).toEqual([
    '| 2024 | 2025 (3 mois)',
    'Ventes | 1 000 $ | à raconter',
    'Caisse et banque | à raconter | -20 $',
  ]);
  expect(blocChiffresEntreprise({ historique: [], manquesReels: [] })).toContain(
    'aucun chiffre réel',
  );
});

test('never more than five years side by side: the paper would cut the others', () => {
  // Twelve years from 2014 fall into tables of 5, 5 and 2. Sales of 1 000 plus the rank show that
  // no year is lost, repeated or moved where a table ends.
  const historique = Array.from({ length: 12 }, (_, rang) => ({
    annee: 2014 + rang,
    mois: 12,
    complet: true,
    valeurs: { ventes: 1000 + rang },
  }));
  const [, reels] = Object.values(
    lireRubriques(blocChiffresEntreprise({ historique, manquesReels: [] })),
  );
  const lignes = reels?.split('\n').map((ligne) => ligne.trim());
  expect(lignes?.slice(0, -1)).toEqual([
    '| 2014 | 2015 | 2016 | 2017 | 2018',
    'Ventes | 1 000 $ | 1 001 $ | 1 002 $ | 1 003 $ | 1 004 $',
    '| 2019 | 2020 | 2021 | 2022 | 2023',
    'Ventes | 1 005 $ | 1 006 $ | 1 007 $ | 1 008 $ | 1 009 $',
    '| 2024 | 2025',
    'Ventes | 1 010 $ | 1 011 $',
  ]);
});

test('no text of a plan becomes a tag', () => {
  const garanties = [{ type_garantie: 'maison', description: 'À Lemba', valeur_usd: 9000 }];
  const emplois = [{ poste: 'Four', montant_usd: 100 }];
  const sain = plan(4, { q_garanties: garanties, q_emplois_fonds: emplois });
  // These keys hold values that the code compares or looks up, such as `type` for its label, and
  // not words meant for the page.
  const codes = ['statut', 'triStatut', 'tauxVanStatut', 'variable', 'type', 'code', 'base'];
  const page = (ecrit: PlanNiveau4) =>
    blocsNiveau3(ecrit) + blocGaranties(ecrit) + blocValorisation(ecrit);
  const piege = pieger(sain, [...codes, 'manquants', 'hypotheses']);
  // Equal lists of tags mean that the altered words opened no element. The next check keeps this
  // from passing for the wrong reason: it proves that such words did reach the page, in escaped
  // form.
  expect(balises(page(piege))).toEqual(balises(page(sain)));
  expect(page(piege)).toContain('&lt;script&gt;');
});
