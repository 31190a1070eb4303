import { SOCLE_EMBARQUE } from '../../data/socle';
import { MODELES } from '../../engine/interview/modeles';
import { REGLAGES_PAR_DEFAUT } from '../../core/settings/reglages';
import { aideOuverte, intitule, reponseDite } from './affichage';
import { avancee } from './avancee';

test.each([
  ['a_creer', false],
  ['existe', true],
  ['agrandir', true],
])('a baker of the stage "%s": the help about her money stands open: %s', (q_stade, attendu) => {
  const modele = MODELES.find(({ id }) => id === 'boulangerie')!;
  const params = { taux_usd_cdf: 2800, ville: 'Goma', date_jour: '2026-01-01' };
  const ou = avancee(modele, SOCLE_EMBARQUE, { niveau: 1, reponses: { q_stade } }, params, []);
  const ouvertes = ou.posees.filter((posee) => aideOuverte({ ou }, posee));
  expect(ouvertes.map(({ question }) => question.id)).toEqual(
    attendu ? ['q_four', 'q_apport'] : [],
  );
});

test('a question speaks of the usual price and its city, whatever hers are', () => {
  const modele = MODELES.find(({ id }) => id === 'boulangerie')!;
  const reglages = { ...REGLAGES_PAR_DEFAUT, devise: 'USD' } as const;
  const params = { taux_usd_cdf: 2800, ville: 'Goma', date_jour: '2026-01-01' };
  const dossier = { niveau: 1, reponses: { q_prix_pain: 0.5 } } as const;
  const ou = avancee(modele, SOCLE_EMBARQUE, dossier, params, []);
  const prix = ou.posees.find(({ question }) => question.id === 'q_prix_pain')!;
  const contexte = { modele, dossier, reglages, ou };
  expect(intitule(contexte, prix)).toContain('un pain se vend environ 0,15 $');
  expect(reponseDite(contexte, prix)).toContain('0,50 $');
  const four = ou.posees.find(({ question }) => question.id === 'q_four')!;
  expect(intitule(contexte, four)).toContain('à Kinshasa');
});
