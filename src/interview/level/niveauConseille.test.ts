import { boulangerie } from '../../data/boulangerie';
import { SOCLE_EMBARQUE } from '../../data/socle';
import type { Niveau } from '../../engine/interview/niveaux';
import { parcoursNiveau } from '../../engine/interview/parcours';
import type { Reponses } from '../../engine/formulas/reponses';
import { offreEssai } from '../../../testing/offreEssai';
import { niveauConseille, niveauVise } from './niveauConseille';

const PARAMS = { taux_usd_cdf: 2800, ville: 'Kinshasa', date_jour: '2026-03-05' };
const MONTANT = 'q_montant_sollicite';

test.each<[string, Reponses, Niveau, number | null, Niveau, string]>([
  ['nothing is answered: no amount, though the trade has its own', {}, 1, null, 1, 'sans_montant'],
  ['she asks for much', { [MONTANT]: 60_000 }, 1, 60_000, 3, 'montant'],
  ['she asks for little, and her plan is further', { [MONTANT]: 900 }, 3, 900, 3, 'montant'],
])('%s', (_, reponses, niveau, montant, conseille, raison) => {
  const programme = parcoursNiveau(SOCLE_EMBARQUE, niveau, []);
  const vu = niveauConseille({ reponses, niveau }, boulangerie, programme, PARAMS, []);
  expect([vu.montant, vu.niveau, vu.proposition.raison]).toEqual([montant, conseille, raison]);
});

test('an offer asks for its own level before anything is told', () => {
  const banque = offreEssai('banque', { partenaire: { nom: 'Banque', type: 'banque' } });
  const programme = parcoursNiveau(SOCLE_EMBARQUE, 1, [banque]);
  const vu = niveauConseille({ reponses: {}, niveau: 1 }, boulangerie, programme, PARAMS, [banque]);
  expect([vu.commence, vu.montant, vu.niveau]).toEqual([false, null, 3]);
});

test.each<[Niveau, unknown, Niveau]>([
  [2, undefined, 3],
  [2, '4', 4],
  [2, '2', 3],
  [2, '9', 3],
  [2, 'expert', 3],
  [4, '4', 4],
])('from level %i, "%s" leads to %i', (actuel, vers, vise) => {
  expect(niveauVise(actuel, vers)).toBe(vise);
});
