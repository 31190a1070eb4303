/*
 * Checks what a credit committee reads, above all how the page changes with what is known of the
 * loan. Plans are built from answers, with or without a lender's offer, or copied from a confirmed
 * one with a few results replaced; the blocks are then rendered and read back by heading. The
 * closing tests take figures that the page states, such as the first cash balance, and make sure a
 * reader can work them out from what is printed.
 */
import type { Valeur } from '../data/schema';
import { offreEssai } from '../../testing/offreEssai';
import type { PlanNiveau3 } from '../engine/plan/plan';
import { plan } from '../../testing/planEssai';
import { blocsNiveau3 } from './blocsNiveau3';
import { blocGaranties } from './garanties';
import { lireRubriques } from '../../testing/lectureEssai';

/**
 * 1 200 asked beside 300 of own money, with neither rate nor duration: alone, these answers make a
 * loan whose terms are still to be told.
 */
const DEMANDE = { q_montant_sollicite: 1200, q_apport: 300 };
const CONFIRME = plan(3, { ...DEMANDE, q_duree: 12, q_taux: 0.24 });
/**
 * Terms that an offer suggests. The borrower has not confirmed them, so what is computed from them
 * must be marked as a hypothesis.
 */
const conditions_indicatives = { taux_annuel: 0.12, duree_mois: { min: 6, max: 12 } };

/**
 * Replaces some results without computing the others again. A test should therefore look at what
 * rests on the field it changed.
 */
function avecFinance(finance: Partial<PlanNiveau3['finance']>): PlanNiveau3 {
  return { ...CONFIRME, finance: { ...CONFIRME.finance, ...finance } };
}

const PLUS_TARD = 'calculés dès que le taux et la durée du prêt seront connus.';
/**
 * Shared by the cases that have no new loan. The lookahead in `sensibilite` demands that no row
 * about the loan's rate appears anywhere in the section; `[^]` is used because a dot stops at a
 * line break.
 */
const RIEN_A_REMBOURSER = {
  bandeaux: [0, 0],
  resultat: 'Résultat net',
  sensibilite: /^(?![^]*Taux du prêt)[^]*sans objet \(pas de prêt\)/,
  situations: /Comme prévu \| sans objet \(pas de prêt\) \| /,
  tresorerie: /^Mois/,
  echeancier: /^Aucun prêt à rembourser\.$/,
};
/**
 * The account rows that need the loan's rate and duration. They must be on the page together or
 * not at all.
 */
const TERMES = ['Intérêts', 'Remboursement (capital + intérêts)', 'DSCR'];

// `bandeaux` counts the banners for a hypothesis, then those for something to tell. On an offer's
// terms all six blocks that can carry the loan's banner do so. In the case where the amount is
// still to tell there is no grid, which leaves five. There the 90 000 of own money leaves the
// tables computable although the loan's status asks for answers, so banners and figures stand
// together.
test.each([
  {
    pret: 'confirmed',
    ecrit: CONFIRME,
    bandeaux: [0, 0],
    resultat: 'Résultat net',
    sensibilite: /Rendement \| DSCR min\. \| Trésorerie min\.\n[^]*Taux du prêt/,
    situations: /^Situation \| DSCR minimum \| Trésorerie la plus basse\nComme prévu/,
    tresorerie: /^Mois \| Encaissements \| Décaissements \| Solde\n1 \|/,
    echeancier: /^Calculé avec un taux de 24 % par an\.\nMois .*\n1 \| 1 200 \$/,
  },
  {
    pret: 'on an offer’s terms',
    ecrit: plan(3, DEMANDE, { offre: offreEssai('o', { conditions_indicatives }) }),
    bandeaux: [6, 0],
    resultat: 'Résultat net',
    sensibilite: /DSCR min\. hypothèse \| Trésorerie min\. hypothèse\n/,
    situations:
      /^Hypothèse : conditions de l’offre[^]*Comme prévu \| [\d,]+ hypothèse \| .*hypothèse/,
    tresorerie: /^Hypothèse[^]*\| Solde hypothèse\n1 \|/,
    echeancier: /^Hypothèse[^]*\| Échéance hypothèse\n1 \| 1 200 \$/,
  },
  {
    pret: 'an amount without its terms',
    ecrit: plan(3, DEMANDE),
    bandeaux: [0, 2],
    resultat: 'Résultat avant intérêts du prêt',
    sensibilite: /Rendement\n(?![^]*Taux du prêt)/,
    situations: new RegExp(`^Le remboursement et la trésorerie .* : ${PLUS_TARD}$`),
    tresorerie: /^Pas de trésorerie pour l’instant/,
    echeancier: /^À raconter : le taux du prêt et la durée du prêt\.$/,
  },
  {
    pret: 'still to tell, the amount too',
    ecrit: plan(3, { q_apport: 90_000 }),
    bandeaux: [0, 5],
    resultat: 'Résultat net',
    sensibilite: /Rendement \| DSCR min\. \| Trésorerie min\.\n[^]*Taux du prêt/,
    situations: /^À raconter[^]*Comme prévu \| à raconter \| /,
    tresorerie: /^À raconter[^]*\| Solde\n1 \|/,
    echeancier: /^À raconter : le montant du prêt, le taux du prêt et la durée du prêt\.$/,
  },
  {
    pret: 'no money asked',
    ecrit: plan(3, { q_montant_sollicite: 0 }),
    ...RIEN_A_REMBOURSER,
  },
  {
    pret: 'a grant',
    ecrit: plan(3, DEMANDE, { offre: offreEssai('o', { nature: 'subvention' }) }),
    ...RIEN_A_REMBOURSER,
  },
  {
    pret: 'a grant, beside an older loan',
    ecrit: plan(
      3,
      { ...DEMANDE, q_credits: [{ preteur: 'COOPEC', reste_a_payer_usd: 90, mensualite_usd: 9 }] },
      { offre: offreEssai('o', { nature: 'subvention' }) },
    ),
    ...RIEN_A_REMBOURSER,
    echeancier: /^Aucun nouveau prêt à rembourser\.$/,
  },
])('what the loan allows to say: $pret', ({ ecrit, bandeaux, resultat, ...attendu }) => {
  const html = blocsNiveau3(ecrit);
  const rubriques = lireRubriques(html);
  // Cutting the page at a class gives one piece more than the class occurs, hence the 1 taken
  // away.
  const nombre = (classe: string) => html.split(`class="bandeau ${classe}"`).length - 1;
  expect([nombre('hyp'), nombre('rac')]).toEqual(bandeaux);

  const comptes = rubriques['Comptes prévisionnels sur 5 ans (USD) estimé'] ?? '';
  const libelles = comptes.split('\n').map((ligne) => ligne.split(' | ')[0]);
  expect(libelles).toContain(resultat);
  // The plan's own flag decides what is expected: with incomplete terms the three rows vanish and
  // the sentence that announces them appears; otherwise it is the reverse.
  const { pretIncomplet } = ecrit.finance;
  expect(libelles.filter((libelle) => TERMES.includes(libelle ?? ''))).toEqual(
    pretIncomplet ? [] : TERMES,
  );
  expect(comptes.includes(`DSCR : ${PLUS_TARD}`)).toBe(pretIncomplet);

  expect(rubriques['Sensibilité aux hypothèses']).toMatch(attendu.sensibilite);
  expect(rubriques['Et si ça se passe moins bien ?']).toMatch(attendu.situations);
  expect(rubriques['Trésorerie de la première année (USD)']).toMatch(attendu.tresorerie);
  expect(rubriques['Échéancier du prêt']).toMatch(attendu.echeancier);
});

// Both ways of writing the difficult situations are covered, the table when the loan is known and
// the single sentence when it is not. In a business already running, the late start gives way to a
// stop in sales.
test.each([
  ['with its loan', { q_duree: 12, q_taux: 0.24 }, '\nAucune vente pendant 3 mois | '],
  ['without its terms', {}, 'franc qui baisse, arrêt des ventes)'],
])('a business at work has no start to put off, %s', (_, termes, attendu) => {
  const page = blocsNiveau3(plan(3, { ...DEMANDE, ...termes, q_stade: 'agrandir' }));
  expect(lireRubriques(page)['Et si ça se passe moins bien ?']).toContain(attendu);
  expect(page).not.toMatch(/démarrage/i);
});

// The loan lasts 12 months, so the first of the five years bears all its instalments. The four
// others have nothing to cover, which is "sans objet" and not "à raconter".
test('a year after the last instalment has no DSCR, and nothing left to tell', () => {
  const comptes = lireRubriques(blocsNiveau3(CONFIRME))[
    'Comptes prévisionnels sur 5 ans (USD) estimé'
  ];
  expect(comptes).toMatch(/\nDSCR \| -?[\d,]+( \| sans objet){4}\n/);
});

test.each([
  [-12.5, 'il manque 13 $ entre'],
  [0, null],
])('a gap of %f in the funding', (ecartFinancement, phrase) => {
  const synthese = lireRubriques(blocsNiveau3(avecFinance({ ecartFinancement })));
  // A null phrase turns the check round: with a gap of 0 the summary must not speak of missing
  // money at all.
  const attendu = phrase ? expect.stringContaining(phrase) : expect.not.stringContaining('manque');
  expect(synthese['Synthèse pour le comité']).toEqual(attendu);
});

// 1.04 is rounded to one decimal before the unit is chosen, so it must read as a plain "1 an".
test('an investment paid back in one year', () => {
  const rentabilite = { ...CONFIRME.rentabilite, delaiRecuperationAns: 1.04 };
  const { 'Synthèse pour le comité': synthese } = lireRubriques(
    blocsNiveau3({ ...CONFIRME, rentabilite }),
  );
  expect(synthese).toMatch(/Délai de récupération de l’investissement \| 1 an\n/);
});

// The results are set by hand beside sales that equal purchases, 100 for 100. Nothing is left over
// to pay the fixed costs, so no volume of sales breaks even, and null must become a sentence.
test('an investment that five years do not pay back, and sales that cost more than they bring', () => {
  const rubriques = lireRubriques(
    blocsNiveau3({
      ...CONFIRME,
      chiffres: { ...CONFIRME.chiffres, ventesMois: 100, achatsMois: 100 },
      rentabilite: {
        ...CONFIRME.rentabilite,
        delaiRecuperationAns: null,
        pointMort: { ventesMois: null, partVentesActuelles: null, moisPourAtteindre: null },
      },
    }),
  );
  expect(rubriques['Synthèse pour le comité']).toContain('| pas récupéré en 5 ans');
  expect(rubriques['Rentabilité du projet estimé']).toContain(
    '| non atteint : les achats dépassent les ventes',
  );
});

test('the grid marks each criterion that rests on the loan', () => {
  // The four criteria share their thresholds, so the rows differ by their indicator alone. The
  // first two rest on the loan, the third does not, and the fourth has no value in the plan.
  const critere = { sens: 'plus_haut_mieux', seuil_ok: 1.2, seuil_alerte: 1, poids: 1 };
  const grille = [
    { ...critere, id: '1', libelle: 'DSCR', indicateur: 'dscr_min' },
    { ...critere, id: '2', libelle: 'Trésorerie', indicateur: 'tresorerie_min' },
    { ...critere, id: '3', libelle: 'Apport', indicateur: 'apport_part' },
    { ...critere, id: '4', libelle: 'Âge', indicateur: 'age' },
  ];
  const offre = offreEssai('o', { conditions_indicatives, grille });
  const rubriques = lireRubriques(blocsNiveau3(plan(3, DEMANDE, { offre })));
  const titre = Object.keys(rubriques).find((un) => un.startsWith('Grille')) ?? '';
  // The two lines skipped are the hypothesis banner and the column heads. The contribution is a
  // figure without a mark: it does not depend on the offer's terms.
  expect(titre).toMatch(/^Grille d’analyse : \d+ \/ 100$/);
  expect(rubriques[titre]?.split('\n').slice(2)).toEqual([
    expect.stringMatching(/^DSCR \| \S+ hypothèse \| 1,20 \| /),
    expect.stringMatching(/^Trésorerie \| .* hypothèse \| 1,20 \| /),
    expect.stringMatching(/^Apport \| [\d,]+ \| 1,20 \| Insuffisant$/),
    'Âge | à raconter | 1,20 | Non renseigné',
  ]);
  expect(blocsNiveau3(CONFIRME)).not.toContain('Grille');
});

// 818 / 3 271 is 0.25008 and passes; 817 / 3 271 is 0.24977 and does not. Written with two
// decimals the second would read 0,25 beside a threshold of 0,25 and seem to contradict its
// verdict, so it gets more digits.
test.each([
  [818, 'Apport | 0,25 | 0,25 | Conforme'],
  [817, 'Apport | 0,2498 | 0,25 | À surveiller'],
])('%i $ of the 3 271 $ needed, where the lender wants a quarter', (q_apport, ligne) => {
  const seuils = { sens: 'plus_haut_mieux', seuil_ok: 0.25, seuil_alerte: 0.1, poids: 1 };
  const grille = [{ ...seuils, id: '1', libelle: 'Apport', indicateur: 'apport_part' }];
  const ecrit = plan(3, { ...DEMANDE, q_apport }, { offre: offreEssai('o', { grille }) });
  expect(Object.values(lireRubriques(blocsNiveau3(ecrit))).join('\n')).toContain(ligne);
});

test('the guarantees, and why a person is none', () => {
  // Answers in the shapes they may take: spaces round a description, a type without a label, a
  // value typed as text, an empty entry, and two entries that are not objects. The last two give
  // no row, while the empty one gives a row where both cells are to be told.
  const garanties: readonly Valeur[] = [
    { type_garantie: 'maison', description: ' À Lemba ', valeur_usd: 9000 },
    { type_garantie: 'caution_personne' },
    { type_garantie: 'troupeau', valeur_usd: '12' },
    {},
    'rien',
    ['maison'],
  ];
  const bloc = (liste: readonly Valeur[], couvertureGaranties: number | null) => {
    const { finance } = CONFIRME;
    const indicateurs = { ...finance.indicateurs, couvertureGaranties };
    return blocGaranties({ ...avecFinance({ indicateurs }), env: { garanties: liste } });
  };
  expect(lireRubriques(`Garanties</h2>${bloc(garanties, 0)}`)['Garanties']?.split('\n')).toEqual([
    'Garantie | Valeur déclarée',
    'Maison : À Lemba | 9 000 $',
    'Une personne se porte garante | à raconter',
    'troupeau | à raconter',
    'à raconter | à raconter',
    expect.stringMatching(/ce n’est pas un bien\.$/),
  ]);
  // The closing note needs two things at once: a cover that was computed, even 0, and a person
  // among the guarantees. Taking away either one removes it.
  expect(bloc(garanties, null)).not.toContain('un bien');
  expect(bloc(garanties.slice(0, 1), 0)).not.toContain('un bien');
  expect(bloc(['rien', ['maison']], 0)).toBe('');
});

test('the first balance is found again from the page alone', () => {
  // The month's line follows from the opening balance: -990 + 0 - 492 = -1 482.
  const { 'Trésorerie de la première année (USD)': page } = lireRubriques(blocsNiveau3(CONFIRME));
  // 300 + 1 200, less 2 150 of equipment and 340 for 15 days of flour.
  expect(page).toContain('Le premier solde part de -990 $ :');
  expect(page).toContain('\n1 | 0 $ | 492 $ | -1 482 $\n');
});

test('the cover of the guarantees is found again from the page alone', () => {
  // 5 400 / 1 200 = 4.5, the 450 % of the summary. The note must give the 5 400, because the 9 000
  // declared would lead a reader to 750 %.
  const garanties = [{ type_garantie: 'parcelle_titre', valeur_usd: 9000 }];
  const ecrit = plan(3, { ...DEMANDE, q_garanties: garanties });
  const page = lireRubriques(`${blocsNiveau3(ecrit)}<h2>Garanties</h2>${blocGaranties(ecrit)}`);
  // 5 400 $ of the 9 000 $ declared, against a loan of 1 200 $.
  expect(page.Garanties).toContain('La couverture des garanties compte 5 400 $ :');
  expect(page['Synthèse pour le comité']).toContain('Couverture des garanties | 450 %');
});
