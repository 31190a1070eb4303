/*
 * Checks the plan's and the dossier's stylesheets for where pages break and for how dark text and
 * rules stay in grey. The first test prints real HTML with `imprimer` and reads the text of each
 * page back; the second searches the CSS itself and prints nothing.
 */
import { imprimer } from '../../server/impression';
import { pieceEssai } from '../../testing/pieceEssai';
import { pagesDuPdf } from '../../tests/outils/texteDuPdf';
import { htmlAnnexePieces } from './annexe';
import { pageHtml } from './cadre';
import { liste, note } from './elements';
import { CSS_PASTILLES } from './marques';
import { STYLE_DOSSIER } from './offer/style';
import { stylePlan } from './style';

const STYLES = [
  ['a plan', stylePlan('')],
  ['a dossier', STYLE_DOSSIER],
] as const;

test.each(STYLES)('%s ends with a list or a table, and its note beside it', async (_, style) => {
  const fins = [
    `<h2>Pièces</h2>${liste(['Un devis', 'Un bail', 'Un titre'])}${note('Dernière note')}`,
    htmlAnnexePieces({ pieces: [1, 2, 3].map((n) => pieceEssai(n, 'devis')), envoyees: true }),
  ];
  // The same end, a little lower each time, until the foot of the page has crossed it.
  const hauteurs = Array.from({ length: 30 }, (_, rang) => 700 + rang * 10);
  const corps = hauteurs.flatMap((hauteur) =>
    fins.map((fin) => `<div style="break-before: page; height: ${hauteur}px">Haut</div>${fin}`),
  );
  const pdf = await imprimer(pageHtml('', style, corps.join('')), AbortSignal.timeout(30_000));
  const pages = pagesDuPdf(pdf).map((page) => page.replace(/^Page .*\n/, ''));
  // Each block starts a page, so 60 blocks make at least 60 pages. More than that proves that some
  // ends did cross the foot; otherwise the next check would pass without testing a break.
  expect(pages.length).toBeGreaterThan(corps.length);
  expect(pages.filter((page) => !/^(Haut|Pièces|Annexe)/.test(page))).toEqual([]);
});

test.each(STYLES)('a photocopy of %s keeps its small print and its rules', (_, style) => {
  // The marks have a word each: the copy may lose their tints.
  const regles = style.replace(CSS_PASTILLES, '');
  const clarte = (couleur = '') => {
    const [rouge = 0, vert = 0, bleu = 0] = (couleur.match(/[^#]{2}/g) ?? []).map((un) =>
      parseInt(un, 16),
    );
    // Weighted brightness from 0 to 255: #1F1A17 gives about 27, well under the limit of 90 for
    // text.
    return 0.3 * rouge + 0.59 * vert + 0.11 * bleu;
  };
  const pales = (trait: RegExp, limite: number) =>
    Array.from(regles.matchAll(trait), ([, couleur]) => couleur).filter(
      (couleur) => clarte(couleur) > limite,
    );
  expect(pales(/[ {]color: (#\w{6})/g, 90)).toEqual([]);
  expect(pales(/border[^;]* (#\w{6})/g, 180)).toEqual([]);
});
