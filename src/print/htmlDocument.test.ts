/*
 * Checks the printed page of a plan as text: which computed block lands under which section, what
 * is listed as empty, which marks are explained, and how amounts and names are written. Plans come
 * from the `plan` helper, and single tests spread one of them and replace a field, so the shared
 * constants stay as they are. The page is then read back by heading with `lireRubriques`, or by a
 * pattern where the exact tag matters. The last tests put hostile, very long or rounded values
 * through the same path.
 */
import { pieceEssai } from '../../testing/pieceEssai';
import { quincaillerie } from '../data/quincaillerie';
import { RUBRIQUES_IMPORT } from '../engine/finances/rubriquesImport';
import { NIVEAUX } from '../engine/interview/niveaux';
import { offreEssai } from '../../testing/offreEssai';
import type { Plan } from '../engine/plan/plan';
import type { SectionPlan } from '../engine/plan/corpsDuPlan';
import { plan } from '../../testing/planEssai';
import { htmlDocument } from './htmlDocument';
import { balises, lireRubriques, pieger, PIEGE } from '../../testing/lectureEssai';

/**
 * One plan for each level, made without a single answer. What a test finds on such a page
 * therefore comes from the model's own figures or from the field that the test replaces.
 */
const RIEN_DIT = { 1: plan(1, {}), 2: plan(2, {}), 3: plan(3, {}), 4: plan(4, {}) } as const;

const LIGNE = { periode: '2025', devise: 'USD', ligneSource: 1, montantUsd: 9000 } as const;
/**
 * One real figure for each heading of the import, all in the same year, so that a level 4 plan can
 * stand on accounts instead of reference prices.
 */
const REELS = {
  chiffresReels: { lignes: RUBRIQUES_IMPORT.map((rubrique) => ({ ...LIGNE, rubrique })) },
};

const CIBLE = { questionId: null, sousQuestionId: null, element: null };

/**
 * The text is empty by default: such a section is printed only if a computed block lands under its
 * key, and otherwise its title is listed among those still empty.
 */
function section(cle: string, texte = '', titre = `Rubrique ${cle}`): SectionPlan {
  return { cle, titre, texte, source: 'socle', consignes_ia: '' };
}

/** The headings in their order, without their chips. */
function titres(html: string): readonly string[] {
  // The first key is dropped, so that index 0 is the first section's heading and the positions
  // compared below count from there.
  return Object.keys(lireRubriques(html)).slice(1);
}

describe('what is computed goes under the section that it belongs to', () => {
  const garanties = { garanties: [{ type_garantie: 'maison', valeur_usd: 500 }] };
  const financement = 'Ce dont on a besoin et ce qui finance';

  // Each row gives the level, the plan, and the sections in the order in which they are written,
  // each with a piece of the block expected there. The funding table changes its key with the
  // level: `plan_financement` at level 2, `financement` at level 3.
  test.each<[number, Plan, readonly (readonly [section: string, contenu: string])[]]>([
    [1, RIEN_DIT[1], [['cinq_c', 'Capacité de remboursement']]],
    [
      2,
      RIEN_DIT[2],
      [
        ['risques', 'Risque | Parade'],
        ['plan_financement', financement],
        ['cinq_c', 'Capacité de remboursement'],
      ],
    ],
    [
      3,
      { ...RIEN_DIT[3], env: garanties },
      [
        ['garanties', 'Maison | 500 $'],
        ['financement', financement],
        ['risques', 'Risque | Parade'],
      ],
    ],
  ])('level %i', (_, ecrit, attendus) => {
    // Each section gets a text of its own, so that the test sees both that the text comes first
    // and that the block follows it under the same heading.
    const sections = attendus.map(([cle]) => section(cle, `Texte ${cle}.`));
    const rubriques = lireRubriques(htmlDocument({ ...ecrit, sections }, {}));
    for (const [cle, contenu] of attendus) {
      const lue = rubriques[`Rubrique ${cle}`];
      // The block of the five Cs brings its own heading, and says all that the section's text says.
      expect(lue).toMatch(cle === 'cinq_c' ? /^$/ : new RegExp(`^Texte ${cle}\\.`));
      // The title "Rubrique cinq_c" differs from the heading that the block brings, so both are
      // printed. The first stays empty and the content is read under the second.
      expect(cle === 'cinq_c' ? rubriques['Les 5 C du crédit'] : lue).toContain(contenu);
    }
  });

  test('without a section of their own, the blocks follow the last one, in their order', () => {
    const sections = [section('resume', 'Du pain.'), section('risques')];
    // The section `risques` takes its block, while `resume` matches none. The blocks left over
    // then follow in the order of `blocsDuPlan`: the five Cs, the company's figures, the
    // valuation, the guarantees.
    const html = htmlDocument({ ...RIEN_DIT[4], env: garanties, sections }, {});
    const ordre = titres(html);
    expect(ordre.slice(0, 3)).toEqual(['Rubrique resume', 'Rubrique risques', 'Les 5 C du crédit']);
    expect(ordre.indexOf('Chiffres de l’entreprise')).toBe(3);
    expect(ordre.indexOf('Synthèse pour le comité')).toBe(4);
    expect(ordre.slice(-3)).toEqual([
      'Pièces pour l’investisseur (data room)',
      'À raconter pour compléter ce plan',
      'Pièces à joindre',
    ]);
    // The guarantees show no heading in the list above, so their place after the valuation is
    // checked by the position of their text in the page.
    expect(html.indexOf('Maison')).toBeGreaterThan(html.indexOf('data room'));
  });

  test('a heading that a block repeats shows once, and the first of two like sections has the block', () => {
    const sections = [
      section('cinq_c', '', 'Les 5 C du crédit'),
      section('cinq_c', 'Encore.', 'Suite'),
    ];
    // The first section's title equals the block's heading, which is cut from the block. The
    // second section finds the block already placed, so it prints its own text.
    const html = htmlDocument({ ...RIEN_DIT[1], sections }, {});
    expect(html.match(/Les 5 C du crédit/g)).toHaveLength(1);
    expect(lireRubriques(html).Suite).toBe('Encore.');
    // A rewritten text does not bring the paragraph back beside the table: the first section still
    // starts with the table's first column.
    const recrit = htmlDocument({ ...RIEN_DIT[1], sections }, { cinq_c: 'Six ans de métier.' });
    expect(lireRubriques(recrit)['Les 5 C du crédit']).toMatch(/^Critère/);
  });
});

test('a rewritten text takes the place of the section’s own, even when it is empty', () => {
  const sections = [
    section('a', 'Un.'),
    section('b', 'Deux.'),
    section('c', 'Trois.'),
    section('d', ' '),
  ];
  // `a` is rewritten in two paragraphs, `b` is rewritten as empty, `c` has no rewritten text and
  // keeps its own, and `d` holds only a space.
  const html = htmlDocument(
    { ...RIEN_DIT[1], sections, manquants: [{ variable: 'four', libelle: 'le four' }] },
    { a: 'Premier.\n\nSecond.', b: '' },
  );
  const rubriques = lireRubriques(html);
  expect([rubriques['Rubrique a'], rubriques['Rubrique c']]).toEqual([
    'Premier.\nSecond.',
    'Trois.',
  ]);
  // Both ways of being empty end in the same sentence: `b`, whose own "Deux." is not brought back,
  // and the blank `d`. The missing facts follow, by their label and not by their variable.
  expect(rubriques['À raconter pour compléter ce plan']).toBe(
    'Rubriques encore vides : Rubrique b ; Rubrique d.\nle four',
  );
});

test('her apostrophes and the app’s are one in a paragraph', () => {
  // The first paragraph mixes straight and curly apostrophes and comes out all curly. The second
  // has only a straight one, which stays straight and is escaped as `&#39;`.
  const sections = [section('a', "L'objectif : « l’heure ».\n\nL'été.")];
  const lue = lireRubriques(htmlDocument({ ...RIEN_DIT[1], sections }, {}))['Rubrique a'];
  expect(lue).toBe('L’objectif : « l’heure ».\nL&#39;été.');
});

test.each([
  ['a_creer', 'Besoin total pour démarrer'],
  ['agrandir', 'Besoin total'],
])('the need of a business that is at "%s"', (stade, libelle) => {
  const html = htmlDocument(plan(1, { q_stade: stade }), {});
  // The closing tag is part of what is looked for: without it, "Besoin total" would also be found
  // in "Besoin total pour démarrer".
  expect(html).toContain(`<span>${libelle}</span>`);
});

test('what blocks the plan stands in one frame, before the sections', () => {
  const blocages = ['Trop jeune.', 'Trop loin.'].map((message) => ({ id: message, message }));
  const avec = htmlDocument({ ...RIEN_DIT[1], blocages }, {});
  expect(avec).toContain(
    '<div class="encadre alerte-doux"><p>Trop jeune.</p><p>Trop loin.</p></div>',
  );
  expect(htmlDocument(RIEN_DIT[1], {})).not.toContain('<div class="encadre alerte-doux">');
});

test('the marks in the key figures and the body are explained, and no others', () => {
  // Reads the classes of the marks in the legend, in their order. A mark is a span holding plain
  // text and followed by a space, so the `repere` span around it, which opens directly on another
  // tag, is not counted. A page without a legend gives an empty list.
  const reperes = (html: string) =>
    [
      ...(/<p class="reperes">.*/.exec(html)?.[0] ?? '').matchAll(/class="(\w+)">[^<]*<\/span> /g),
    ].map(([, classe]) => classe);
  expect(reperes(htmlDocument(RIEN_DIT[1], {}))).toEqual(['est']);
  // "À raconter" in grey is no mark; the banner of a loan still to tell is one.
  expect(reperes(htmlDocument(RIEN_DIT[3], {}))).toEqual(['est', 'hyp', 'rac']);
  // A text that imitates a mark is escaped, so its quotes become entities and the legend's search
  // for `class="jus"` does not find it.
  const sections = [section('a', '<span class="jus">à raconter</span>')];
  expect(reperes(htmlDocument({ ...RIEN_DIT[1], sections }, {}))).toEqual(['est']);
});

test('a plan made on real accounts never says that it stands on the trade’s prices', () => {
  const page = (reels = {}) => htmlDocument(plan(4, {}, reels), {});
  expect(page(REELS)).toContain('calculé à partir des chiffres réels');
  // Looks through the whole page, since the wording could come from the legend, from the closing
  // note or from the plan's own warning.
  expect(page(REELS)).not.toMatch(/prix de référence/);
  expect(page()).toMatch(/prix de référence/);
});

describe('the documents of the project', () => {
  // The cash book is aimed at the variable `pains_par_jour`, not at a question. It has to count as
  // proof of the monthly sales, which the plan works out from that number.
  const pieces = [
    pieceEssai(1, 'identite'),
    pieceEssai(2, 'cahier_caisse', { cibles: [{ ...CIBLE, variables: ['pains_par_jour'] }] }),
  ];
  const dit = plan(2, { q_pains_jour: 250 }, { pieces });
  // Returns the key figure of the monthly sales, or undefined if there is none. The dot does not
  // cross a line break, so the match stays within one line of the page.
  const ventes = (ecrit: Plan) =>
    /<div class="cle">(.*Ventes par mois.*)/.exec(
      htmlDocument(ecrit, {}, 2800, { pieces, envoyees: false }),
    )?.[1];

  test('prove the sales that the trade tells in its own way', () => {
    expect(ventes(dit)).toContain('<span class="jus">📎 justifié</span>');
    expect(ventes(dit)).toContain('<span class="meta">justifié par 1 photo</span>');
    // The plan was made with the documents, yet the page shows no paper clip: without the context
    // that brings the documents to the page, nothing is marked as proven.
    expect(htmlDocument(dit, {})).not.toContain('📎');
  });

  test.each(['a_creer', 'agrandir'])(
    'prove nothing of the sales to come of a business at "%s", unless its real accounts tell them',
    (stade) => {
      const aVenir = { q_pains_jour: 250, q_stade: stade };
      // The cash book shows what is sold today, so it cannot prove sales that are still to come.
      // Only the level 4 plan with imported accounts gets the mark.
      expect(ventes(plan(2, aVenir, { pieces }))).toContain('<span class="est">estimé</span>');
      expect(ventes(plan(2, aVenir, { pieces }))).not.toContain('justifié');
      expect(ventes(plan(4, aVenir, { pieces, ...REELS }))).toContain('📎 justifié');
    },
  );

  test('never list an identity document, even when asked to', () => {
    const html = htmlDocument(dit, {}, 2800, { pieces, envoyees: true, inclureIdentite: true });
    const rubriques = lireRubriques(html);
    // Two documents go in and the annex counts one: `htmlDocument` sets `inclureIdentite` to false
    // after spreading the context, so the caller's true has no effect.
    expect(rubriques['Annexe : pièces justificatives']).toMatch(/^1 pièce\. /);
    expect(rubriques['Pièces à joindre']).toContain('(1 pièce, gardée sur le téléphone)');
  });
});

test('the amount asked for: what the entrepreneur said, then what the plan finances', () => {
  // Reads the figure next to the label. The no-break space before the dollar sign becomes a plain
  // one, so that the expected strings can be typed normally.
  const demande = (ecrit: Plan) =>
    /Montant demandé<\/span><b>(.*?)<\/b>/
      .exec(htmlDocument(ecrit, {}))?.[1]
      ?.replace('\u00A0', ' ');
  const env = { montant_sollicite_usd: 700 };
  const ressources = [
    { source: 'apport', montant: 900 },
    { source: 'subvention', montant: 50 },
    { source: 'mixte', montant: 30 },
  ] as const;
  const planFinancement = { besoins: [], ressources, ecart: 0 };
  expect(demande({ ...RIEN_DIT[1], env })).toBe('700 $');
  // From level 2 on, the plan's own funding counts and the 700 that was said does not. The
  // entrepreneur's contribution of 900 is left out, so the demand is 50 + 30 = 80.
  expect(demande({ ...RIEN_DIT[2], env, planFinancement })).toBe('80 $');
});

describe.each(NIVEAUX)('a plan of level %i', (niveau) => {
  const annees = ['2024', '2025'];
  const lignes = annees.flatMap((periode) =>
    RUBRIQUES_IMPORT.map((rubrique) => ({
      rubrique,
      periode,
      montantUsd: 900,
      devise: 'USD' as const,
      ligneSource: 1,
    })),
  );
  const pieces = [pieceEssai(1, 'cahier_caisse')];
  // Amount, guarantee, use of funds, real accounts, document and offer are all filled in, so that
  // the page prints as many fields as the level has, and the trap reaches them.
  const sain: Plan = plan(
    niveau,
    {
      q_montant_sollicite: 500,
      q_garanties: [{ type_garantie: 'maison', description: 'Maison', valeur_usd: 5 }],
      q_emplois_fonds: [{ poste: 'Four', montant_usd: 5 }],
    },
    { pieces, chiffresReels: { lignes }, offre: offreEssai('o') },
  );

  test('a hostile text in every field prints as text', () => {
    // Keys whose values steer the page instead of being printed as they are. `sourceChiffres`
    // picks the closing note and `cle` places the blocks, so a trap in them would change the path
    // through the code and not test the escaping.
    const codes = [
      ...[
        'statut',
        'triStatut',
        'tauxVanStatut',
        'beneficeSource',
        'verdict',
        'verdictHypotheseOffre',
      ],
      ...[
        'source',
        'variable',
        'type',
        'code',
        'base',
        'cle',
        'sourceChiffres',
        'pret',
        'hypotheses',
      ],
    ];
    const piege = { ...pieger(sain, codes), niveau };
    // The first section has no rewritten text and prints the plan's own, while the others print
    // theirs: both sources of a paragraph are tried in one page.
    const textesIA = Object.fromEntries(sain.sections.slice(1).map(({ cle }) => [cle, PIEGE]));
    const contexte = {
      pieces: pieger(pieces, ['nature', 'etape', 'format', 'origine']),
      envoyees: true,
    };
    const page = htmlDocument(piege as Plan, textesIA, 2800, contexte);
    const saine = htmlDocument(sain, { resume: 'Bien.' }, 2800, { pieces, envoyees: true });
    // Each tag of the trapped page must also occur in the healthy one. Order and number are not
    // compared, since trapped values may leave out parts of the page.
    expect(balises(saine)).toEqual(expect.arrayContaining([...balises(page)]));
    // Guards against an empty success: more than 40 pieces means that the escaped trap was printed
    // at least 40 times.
    expect(page.split('&lt;script&gt;').length).toBeGreaterThan(40);
  });
});

test('a project’s name cannot end the string that the footer prints', () => {
  const nomProjet = 'Chez "Béa" \\ </style>\r\n<b>';
  const html = htmlDocument({ ...RIEN_DIT[1], nomProjet }, {});
  // The pattern stops at the first closing tag, as a browser does. If the name's own `</style>`
  // were printed raw, the captured style would end inside the string.
  const [, style = ''] = /<style>([^]*?)<\/style>/.exec(html) ?? [];
  expect(html).toContain('<title>Chez &quot;Béa&quot; \\ &lt;/style&gt;');
  // Quotes and the backslash get a backslash, `<` becomes the CSS escape `\3C` with the space that
  // ends it, and the line break becomes one space, since a raw one would break off a CSS string.
  expect(style).toContain('content: "Chez \\"Béa\\" \\\\ \\3C /style> \\3C b> · ');
});

test('an endless name leaves room for the page number', () => {
  const html = htmlDocument({ ...RIEN_DIT[1], nomProjet: 'a'.repeat(120) }, {});
  // The 120 letters are cut as 50 + 50 + 20, with a zero-width space after each full 50. The
  // footer can then wrap a name that has no space of its own.
  expect(html).toContain(`content: "${`${'a'.repeat(50)}\u200B`.repeat(2)}${'a'.repeat(20)} · `);
});

test('an amount has the same francs in a sentence and in a table', () => {
  // 1 234 × 2 800 = 3 455 200, in a trade that counts by 500 francs.
  const depot = plan(2, { q_montant_sollicite: 1234 }, { modele: quincaillerie });
  // Thousands may be parted by special spaces, so all white space is made plain before the amounts
  // are compared.
  const html = htmlDocument(depot, {}, 2800).replace(/\s/g, ' ');
  expect(html.match(/3 455 000 FC/g)?.length).toBeGreaterThan(2);
  expect(html).not.toContain('3 455 200 FC');
});
