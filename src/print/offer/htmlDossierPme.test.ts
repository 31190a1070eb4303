/*
 * Checks the page of a funding file made for one lender's offer. `dossier` builds the file from a
 * small offer and a few answers, and `lire` prints it and reads it back by heading; a test that
 * needs a rare state changes the built file before printing. Much of it turns on how the state of
 * the loan runs through the summary, the five-year accounts, the cash table and the schedule. The
 * rest covers funding gaps, contact details, guarantees, rewritten texts and the escaping of
 * hostile values.
 */
import type { Valeur } from '../../data/schema';
import type { Offre } from '../../data/schema-offre';
import { pieceEssai } from '../../../testing/pieceEssai';
import { genererDossierOffre } from '../../engine/plan/dossierOffre';
import { offreEssai } from '../../../testing/offreEssai';
import { modele, PARAMS, plan, socle } from '../../../testing/planEssai';
import { usd } from '../../engine/formulas/format';
import { venteCosmetiques } from '../../data/vente_cosmetiques';
import { PASSEE, type Reponses } from '../../engine/formulas/reponses';
import { balises, lireRubriques, pieger, PIEGE } from '../../../testing/lectureEssai';
import { htmlDossierPme } from './htmlDossierPme';

const critere = { sens: 'plus_haut_mieux', seuil_ok: 1.2, seuil_alerte: 1, poids: 1 };
/**
 * The rate and the range of months are only indicative: they serve as the loan's terms as long as
 * the answers give none. Two criteria rest on the debt ratio and one on age, so the grid mixes
 * rows that depend on the loan with one that does not.
 */
const OFFRE: Partial<Offre> = {
  modules_requis: ['m_besoin', 'm_pret', 'm_garanties'],
  conditions_indicatives: { taux_annuel: 0.12, duree_mois: { min: 6, max: 12 } },
  grille: [
    { ...critere, id: '1', libelle: 'DSCR', indicateur: 'dscr_min' },
    { ...critere, id: '2', libelle: 'Remboursement', indicateur: 'dscr_min' },
    { ...critere, id: '3', libelle: 'Âge', indicateur: 'age' },
  ],
};
const DEMANDE: Reponses = { q_montant_sollicite: 1200 };

/**
 * The offer given is laid over `OFFRE` key by key, so a nested object replaces the former one
 * whole. The answers are not merged: a test that passes its own must repeat `DEMANDE` to keep the
 * amount of 1 200.
 */
function dossier(offre: Partial<Offre> = {}, reponses: Reponses = DEMANDE) {
  return genererDossierOffre(
    modele,
    socle,
    offreEssai('o', { ...OFFRE, ...offre }),
    reponses,
    PARAMS,
  );
}

type Dossier = ReturnType<typeof dossier>;

/**
 * Name and date are fixed, so that differences between two readings come from the file or the
 * rewritten texts.
 */
function lire(ecrit: Dossier, textes = {}) {
  return lireRubriques(htmlDossierPme(ecrit, 'Maman Béa', textes, '2026-03-05'));
}

// Four states of one loan, each followed through the same places. Terms taken from the offer are
// marked as assumed, confirmed terms carry no mark, missing terms are still to tell, and a grant
// has nothing to repay. The confirmed case answers 24 % where the offer says 12 %, and the
// schedule must show the answer. With at most twelve months to repay, the ratio has a value in the
// first year and none in the four that follow.
test.each([
  {
    pret: 'on the offer’s terms',
    ecrit: dossier(),
    dscr: /^[\d,]+ hypothèse$/,
    interets: /^Intérêts( \| [\d ,]+ \$ hypothèse){5}$/,
    resultat: /^Résultat net/,
    couverture: /^0 %$/,
    rembourse: /^DSCR \| -?[\d,]+ hypothèse( \| sans objet){4}$/,
    tresorerie: /^Hypothèse[^]*\| Solde hypothèse\n1 \|/,
    echeancier: /^Hypothèse[^]*\| Échéance hypothèse\n1 \| 1 200 \$/,
  },
  {
    pret: 'confirmed',
    ecrit: dossier(
      { modules_requis: socle.modules.map(({ id }) => id) },
      { ...DEMANDE, q_duree: 12, q_taux: 0.24 },
    ),
    dscr: /^-?[\d,]+$/,
    interets: /^Intérêts( \| [\d ,]+ \$){5}$/,
    resultat: /^Résultat net/,
    couverture: /^0 %$/,
    rembourse: /^DSCR \| -?[\d,]+( \| sans objet){4}$/,
    tresorerie: /^Mois .* Solde\n1 \|/,
    echeancier: /^Calculé avec un taux de 24 % par an\.\nMois .* Échéance\n1 \| 1 200 \$/,
  },
  {
    pret: 'without its terms',
    ecrit: dossier({ conditions_indicatives: undefined }),
    dscr: /^à raconter$/,
    interets: /^Intérêts( \| à raconter){5}$/,
    resultat: /^Résultat avant intérêts du prêt/,
    couverture: /^0 %$/,
    rembourse: /^DSCR( \| à raconter){5}$/,
    tresorerie: /^À raconter.*\nPas de trésorerie pour l’instant/,
    echeancier: /^À raconter : taux et durée du prêt\.\nle taux du prêt\nla durée du prêt$/,
  },
  {
    pret: 'a grant',
    ecrit: dossier({ nature: 'subvention' }),
    dscr: /^sans objet \(pas de prêt\)$/,
    interets: /^Intérêts( \| 0 \$){5}$/,
    resultat: /^Résultat net/,
    couverture: /^sans objet \(pas de prêt\)$/,
    rembourse: /^DSCR( \| sans objet \(pas de prêt\)){5}$/,
    tresorerie: /^Mois .* Solde\n1 \|/,
    echeancier: /^Aucun prêt à rembourser\.$/,
  },
])('the loan, $pret', ({ ecrit, tresorerie, echeancier, ...attendu }) => {
  const rubriques = lire(ecrit);
  // The summary reads back with label and value run together, as in "Montant sollicité3 271 $".
  // Cutting after the label and at the line's end leaves the value alone.
  const cle = (libelle: string) =>
    rubriques['Synthèse pour le comité']?.split(libelle)[1]?.split('\n')[0];
  const comptes = rubriques['Comptes prévisionnels sur 5 ans (USD) estimé']?.split('\n') ?? [];
  expect(cle('DSCR minimum')).toMatch(attendu.dscr);
  expect(cle('Couverture des garanties')).toMatch(attendu.couverture);
  // All ten rows, whatever is still to tell.
  expect(comptes.slice(1, 11).map((ligne) => ligne.split(' | ').length)).toEqual(Array(10).fill(6));
  // Rows are found by position, so the count checked just before matters: if a row disappeared
  // while terms are missing, these indexes would point at another one.
  expect(comptes[6]).toMatch(attendu.interets);
  // The label itself depends on the loan: while the interest is unknown, the result may not be
  // called net.
  expect(comptes[8]).toMatch(attendu.resultat);
  expect(comptes[10]).toMatch(attendu.rembourse);
  expect(rubriques['Trésorerie de la première année (USD)']).toMatch(tresorerie);
  expect(rubriques['Échéancier du prêt']).toMatch(echeancier);
});

// Growth is answered as a fraction, so 1 prints as 100 %. The 0 in the second row is an answer and
// must print as 0 %, without falling back to the 5 % used when nothing is said.
test.each<[Reponses, string]>([
  [{}, '10 % la deuxième année puis de 5 % par an'],
  [{ q_croissance_an2: 1, q_croissance_suite: 0 }, '100 % la deuxième année puis de 0 % par an'],
])('the accounts say how sales grow: %j', (dites, hausse) => {
  const comptes = lire(dossier({}, dites))['Comptes prévisionnels sur 5 ans (USD) estimé'];
  expect(comptes).toContain(`Hypothèses : hausse des ventes de ${hausse}, dépenses fixes`);
});

test('nothing told: the amount that the plan calls for, and no guarantees', () => {
  const rubriques = lire(dossier({ grille: [] }, {}));
  // No amount was answered, so the whole need is taken as the amount asked for, and both lines
  // show the same figure.
  expect(rubriques['Synthèse pour le comité']).toContain(
    'Montant sollicité3 271 $\nBesoin total3 271 $',
  );
  expect(rubriques).not.toHaveProperty("Grille d'analyse");
  expect(rubriques).not.toHaveProperty('Garanties proposées');
});

// Name and telephone are joined by a dot if both are there, and the line break comes only if there
// is at least one. A question that was passed counts as no answer, and the name is also found
// under its `x:` key.
test.each<[Reponses, string]>([
  [{}, ''],
  [{ q_telephone: '+243 812 345 678' }, '+243 812 345 678<br>'],
  [{ q_nom_complet: 'Béa Mbuyi', q_telephone: PASSEE }, 'Béa Mbuyi<br>'],
  [{ 'x:nom_complet': 'Béa Mbuyi', q_telephone: '0812' }, 'Béa Mbuyi · 0812<br>'],
])('under the title, whom to call: %j', (reponses, qui) => {
  const page = htmlDossierPme(dossier({}, reponses), 'Maman Béa', {}, '2026-03-05');
  expect(page.replaceAll('\u00A0', ' ')).toContain(
    `<h1>Maman Béa</h1>\n<div class="sous">${qui}Dossier de financement`,
  );
});

test('a need that working capital makes larger than the plan says has a name of its own', () => {
  // A shop with a small stock.
  const reponses = { q_stade: 'a_creer', q_stock: 100, q_montant_sollicite: 100 };
  const { chiffres } = plan(1, reponses, { modele: venteCosmetiques });
  const offre = offreEssai('o', { rubriques: ['financement'] });
  const ecrit = genererDossierOffre(venteCosmetiques, socle, offre, reponses, PARAMS);
  // Makes sure that the example really has two different needs. If they were equal, the checks on
  // the wording below would prove nothing.
  expect(ecrit.finance.besoinTotal).toBeGreaterThan(chiffres.besoinTotal);
  const page = Object.values(lire(ecrit)).join('\n');
  expect(page).toContain(`Besoin avec fonds de roulement${usd(ecrit.finance.besoinTotal)}`);
  expect(page).toContain('entre le besoin avec fonds de roulement et');
  // Searched over all the headings' content: the plain wording would suggest the plan's smaller
  // figure, so it may not appear beside the larger one.
  expect(page).not.toMatch(/besoin total|en tout/i);
});

// Only the score is removed. The table must still appear, with its header row and its criteria.
test('a grid of which nothing is known yet stands without a score', () => {
  const ecrit = dossier();
  const rubriques = lire({ ...ecrit, grille: { ...ecrit.grille, score: null } });
  expect(rubriques["Grille d'analyse"]).toContain('Critère | Valeur | Seuil | Statut\nDSCR');
});

// A gap of 40 cents would print as 0 $, so it is passed over like no gap at all. A real one is
// negative in the file and is told as a positive amount: -12 becomes "il manque 12 $".
test.each([
  [0, undefined],
  [-0.4, undefined],
  [-12, "il manque 12 $ entre le besoin total et l'apport"],
])('a gap of %f in the funding', (ecartFinancement, dit) => {
  const ecrit = dossier();
  const { 'Synthèse pour le comité': synthese } = lire({
    ...ecrit,
    finance: { ...ecrit.finance, ecartFinancement },
  });
  expect(synthese?.match(/il manque .* et l'apport/)?.[0]).toBe(dit);
});

// The opposite of the rule in `htmlDocument`, where an empty rewritten text wins. Here it falls
// back to the section's own.
test('a rewritten text takes the place of a section’s own, an empty one does not', () => {
  const section = { cle: 'a', titre: 'A', texte: ' Un\ndeux\n\n\nà raconter', consignes_ia: '' };
  const ecrit = {
    ...dossier(),
    sections: [section, { ...section, cle: 'b', titre: 'B', texte: '' }],
  };
  const page = (textes: Record<string, string>) => htmlDossierPme(ecrit, '', textes, '');
  // One line break stays within the paragraph, while several in a row start a new one. "à
  // raconter" typed in a text remains plain words without a mark, and a section without text keeps
  // its heading over an empty paragraph.
  expect(page({ a: '' })).toContain(
    '<h2>A</h2><p> Un<br>deux</p><p>à raconter</p>\n<h2>B</h2><p></p>',
  );
  expect(page({ a: 'Neuf', b: 'Aussi' })).toContain(
    '<h2>A</h2><p>Neuf</p>\n<h2>B</h2><p>Aussi</p>',
  );
});

test('the guarantees by their description, else by their type', () => {
  // Four entries give three rows. An empty description falls back to the name of the type, an
  // entry without either keeps a row with an empty name, and the bare string, which is no
  // guarantee, is left out. A value that is not given is still to tell.
  const garanties: readonly Valeur[] = [
    { type_garantie: 'maison', description: 'À Lemba', valeur_usd: 9000 },
    { type_garantie: 'stock', description: '' },
    {},
    'rien',
  ];
  const ecrit = dossier();
  expect(
    lire({ ...ecrit, env: { garanties } })
      ['Garanties proposées']?.split('\n')
      .slice(1),
  ).toEqual(['À Lemba | 9 000 $', 'Marchandises en stock | à raconter', ' | à raconter']);
});

// The offer's own rate for a house is applied: 9 000 × 0.4 = 3 600 retained, and 3 600 for the 1
// 200 asked gives 300 %.
test('the cover counts the share that this very lender retains', () => {
  const reponses = { ...DEMANDE, q_garanties: [{ type_garantie: 'maison', valeur_usd: 9000 }] };
  const parametres = { taux_retenu_garanties: { maison: 0.4 } };
  const rubriques = lire(dossier({ parametres }, reponses));
  expect(rubriques['Garanties proposées']).toContain(
    'La couverture des garanties compte 3 600 $ :',
  );
  expect(rubriques['Synthèse pour le comité']).toContain('Couverture des garanties300 %');
});

test('no text of the catalogue or of the user becomes a tag', () => {
  const garanties = [{ type_garantie: 'maison', description: 'À Lemba', valeur_usd: 9000 }];
  const sain = dossier(
    { conditions_indicatives: undefined },
    { ...DEMANDE, q_garanties: garanties },
  );
  // These keys steer the page, for example which status or which origin of a term is shown. They
  // keep their values, so that the trapped page takes the same path as the healthy one.
  const codes = ['statut', 'manquants', 'tauxSource', 'dureeSource'];
  const piege = pieger(sain, codes);
  // Numbers of the catalogue that are none.
  const { parametres } = piege.programme;
  // The cast gets text past the type check: a value declared as a number must be escaped as well
  // if it turns out to hold text.
  const duree_amortissement_ans = PIEGE as unknown as number;
  const ecrit = {
    ...piege,
    programme: { ...piege.programme, parametres: { ...parametres, duree_amortissement_ans } },
    grille: {
      score: PIEGE as unknown as number,
      criteres: piege.grille.criteres.map((un) => ({
        ...un,
        critere: { ...un.critere, seuil_ok: PIEGE as unknown as number },
      })),
    },
  };
  const pieces = [pieceEssai(1, 'devis')];
  const annexe = { pieces, envoyees: true };
  // The title and the date are arguments of their own and not part of the file, so the trap is
  // passed in them too, as well as in the documents of the annex.
  const page = htmlDossierPme(ecrit, PIEGE, {}, PIEGE, {
    ...annexe,
    pieces: pieger(pieces, ['nature', 'etape', 'format', 'origine']),
  });
  // The trap is one line.
  const attendues = balises(htmlDossierPme(sain, '', {}, '', annexe).replaceAll('<br>', ''));
  // Stricter than a check for inclusion: both pages must have the same tags in the same order and
  // number, so neither an added nor a lost tag goes unseen.
  expect(balises(page)).toEqual(attendues);
  expect(page.split('&lt;script&gt;').length).toBeGreaterThan(50);
});
