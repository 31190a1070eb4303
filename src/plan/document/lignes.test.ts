/*
 * Checks the row builders of this folder on whole plans rather than on hand-made inputs. Each plan
 * goes through a row builder with the same amount writer, and the rows are flattened to plain
 * strings, so one comparison covers the title, the text and the mark. Two plans differ in their
 * operation, one repaid and one not, which takes the repayment rows down both of their branches.
 */
import { pieceEssai } from '../../../testing/pieceEssai';
import { plan } from '../../../testing/planEssai';
import { ecrireMontantFc } from '../../print/tableau';
import type { LigneTexte } from './Lignes';
import { lignesBanque } from './lignesBanque';
import { lignesCapacite } from './lignesCinqC';
import { lignesPreuves } from './lignesPreuves';

/**
 * The franc figure comes from the unrounded dollars: half of 139 is 69.5, shown as 70 $, yet 69.5
 * × 2800 gives 194 600 FC and not 196 000.
 */
const ecrire = (montant: number | null | undefined) => ecrireMontantFc(montant, 2800, 100);
const lire = (lignes: readonly LigneTexte[]) =>
  lignes.map(({ titre, texte, marque }) =>
    [titre, texte, marque && `[${marque}]`].filter(Boolean).join(' '),
  );

const PRET = { q_montant_sollicite: 1200, q_apport: 300, q_duree: 12, q_taux: 0.24 };
/**
 * These three cancel out, 100 - 80 - 20 = 0, which is why the budget expected below leaves the
 * same 139 $ as the activity brings in.
 */
const MENAGE = {
  'x:autres_revenus_menage_usd': 100,
  'x:depenses_menage_mensuelles_usd': 80,
  'x:credits_en_cours_mensuels_usd': 20,
};
const PRETE = plan(3, { ...PRET, ...MENAGE });
const PARTAGEE = plan(4, { ...PRET, ...MENAGE, q_type_operation: 'fonds_propres' });

test('what the budget can repay, and no word of it where nothing is to be repaid', () => {
  const commun = [
    'Ce que rapporte ton activité chaque mois : 139 $ (≈ 389 200 FC) [estime]',
    'Crédits en cours : - 20 $ (≈ 56 000 FC) par mois',
    'Chaque mois, il te reste 139 $ (≈ 389 200 FC) [estime]',
  ];
  const estimation = 'Fondé sur une estimation de ton bénéfice. [estime]';
  expect(lire(lignesCapacite(PRETE.cinqC.capacite, ecrire))).toEqual([
    ...commun,
    'Le budget peut rembourser 70 $ (≈ 194 600 FC) (50 % du reste : part maximale proposée, à valider) [hypothese]',
    'Échéance du crédit demandé : 113 $ (≈ 317 700 FC)',
    expect.stringMatching(/^L’échéance demandée dépasse ce que le budget peut porter\. L/),
    estimation,
  ]);
  expect(lire(lignesCapacite(PARTAGEE.cinqC.capacite, ecrire))).toEqual([
    ...commun,
    "L'argent demandé n'est pas à rembourser.",
    estimation,
  ]);
});

test('what a bank looks at', () => {
  expect(lire(lignesBanque(PRETE, ecrire))[0]).toMatch(/^Remboursement : [\d,]+ fois l’échéance/);
  expect(lire(lignesBanque(PARTAGEE, ecrire))[0]).toBe('Remboursement : rien à rembourser');
  // With no answers the ratio is null but the status is not 'sans_pret', so the row asks for the
  // story instead of saying that nothing is owed.
  expect(lire(lignesBanque(plan(3, {}), ecrire))).toEqual([
    'Remboursement : à raconter',
    'Argent en caisse le plus bas la première année : à raconter',
    expect.stringMatching(/^Valeur du projet \(taux de 15 % .* FC\) \[hypothese\]$/),
    expect.stringMatching(/^Rendement du projet : \d+ %$/),
  ]);
});

// The quote targets a figure that has no answer in this plan, and the fourth document targets
// none, so neither is counted.
test('only documents that back a confirmed figure are counted, by theme', () => {
  const cible = (...variables: readonly string[]) => ({
    cibles: [{ questionId: null, sousQuestionId: null, element: null, variables }],
  });
  const pieces = [
    pieceEssai(1, 'cahier_caisse', cible('pains_par_jour')),
    pieceEssai(2, 'releve_bancaire', { ...cible('pains_par_jour'), format: 'application/pdf' }),
    pieceEssai(3, 'devis', cible('montant_sollicite_usd')),
    pieceEssai(4, 'lieu'),
  ];
  const { justifie } = plan(1, { q_pains_jour: 300 }, { pieces });
  expect(lire(lignesPreuves(justifie, pieces))).toEqual([
    'Tes ventes : justifié par 1 photo et 1 PDF [justifie]',
  ]);
});
