/*
 * Reads back the monthly, yearly and break-even tables of a sample level-2 plan, then the funding
 * table that shows needs beside resources. The last cases feed that table sums made by hand, to
 * pin down its rounding and its conversion to francs.
 */
import { plan } from '../../testing/planEssai';
import { blocFinances } from './blocsNiveau2';
import { blocPlanFinancement } from './financement';
import { lireRubriques } from '../../testing/lectureEssai';
import { quincaillerie } from '../data/quincaillerie';
import { ecrireMontant, ecrireMontantFc } from './tableau';

const PLAN = plan(2, {});

test('twelve months from the present one, three years, and what it takes to break even', () => {
  const rubriques = lireRubriques(blocFinances(PLAN));
  const mois = rubriques['Les 12 premiers mois (USD) estimé']?.split('\n') ?? [];
  expect(mois[0]).toBe('Mois | Ventes | Achats | Dépenses fixes | Reste | Cumul');
  expect(mois[1]).toBe('1. Mars | 0 $ | 0 $ | 365 $ | -365 $ | -365 $');
  expect(mois[12]).toMatch(/^12\. Févr\. \| /);
  expect(rubriques['Sur 3 ans (USD) estimé']).toMatch(/\n3 \| .*\nAnnées 2 et 3 : /);
  expect(rubriques['Point mort et argent immobilisé']).toMatch(
    /\| 913 \$\n.* \| 72 %\n.* \| non calculé à ce niveau$/,
  );
});

test('the start-up needs that no line names are explained', () => {
  const depot = plan(3, {}, { modele: quincaillerie });
  expect(blocPlanFinancement(depot.planFinancement, ecrireMontant)).toMatch(
    /Autres besoins de départ<[^]*Les autres besoins de départ : la marchandise[^]* arrondis\./,
  );
  expect(blocPlanFinancement(PLAN.planFinancement, ecrireMontant)).not.toContain('autres besoins');
});

// Half a dollar short still counts as missing and is shown with cents, but 0.4 is taken as
// covered. The gap is passed in, not worked out from the rows, which stay the same throughout.
test.each([
  [-250, 'Financement insuffisant : il manque 250 $ (≈ 700 000 FC).'],
  [-0.5, 'Financement insuffisant : il manque 0,50 $ (≈ 1 400 FC).'],
  [-0.4, 'Les ressources couvrent le besoin (marge de 0 $, soit ≈ 0 FC).'],
  [29, 'Les ressources couvrent le besoin (marge de 29 $, soit ≈ 81 200 FC).'],
])('needs beside resources, %f apart', (ecart, phrase) => {
  const html = blocPlanFinancement(
    {
      besoins: [
        { poste: 'Four', montant: 1000 },
        { poste: 'Farine', montant: 500 },
      ],
      ressources: [{ source: 'fonds_propres', montant: 1250 }],
      ecart,
    },
    (montant) => ecrireMontantFc(montant, 2800),
  );
  // The block is given a heading here so that its text can be found under a name.
  const lu = lireRubriques(`<h2>Plan</h2>${html}`).Plan;
  expect(lu).toContain('Total | 1 500 $≈ 4 200 000 FC');
  expect(lu).toContain('Fonds propres | 1 250 $');
  expect(lu).toContain(phrase);
});
