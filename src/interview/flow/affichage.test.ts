/*
 * Checks how questions and answers read, on real trades and the embedded base. Each test builds an
 * avancee from a small dossier, picks a question out of its posees, and passes both in a context
 * to intitule, reponseDite or reponseRelue. Settings, preferred currency and answers are varied
 * separately, to show which of them a text follows.
 */
import { SOCLE_EMBARQUE } from '../../data/socle';
import { MODELES } from '../../engine/interview/modeles';
import { REGLAGES_PAR_DEFAUT } from '../../core/settings/reglages';
import { valeurProposee } from '../../engine/interview/entretien';
import { intitule, reponseDite, reponseRelue } from './affichage';
import { avancee } from './avancee';

const modele = MODELES.find(({ id }) => id === 'boulangerie')!;
const params = { taux_usd_cdf: 2800, ville: 'Goma', date_jour: '2026-01-01' };
const monnaie = { devisePreferee: 'USD' } as const;

test('an amount reads in the currency that its question names, and again in the other one', () => {
  // Francs in the settings, so that the dollars expected below can come only from the question's
  // own wording: without a named currency, reponseDite falls back on this setting.
  const reglages = { ...REGLAGES_PAR_DEFAUT, devise: 'CDF' } as const;
  const dossier = {
    niveau: 1,
    reponses: { q_apport: 100, q_recit_besoin: 'Un four', q_montant_sollicite: 700 },
  } as const;
  const ou = avancee(modele, SOCLE_EMBARQUE, dossier, params, []);
  const contexte = { modele, dossier, reglages, ou, monnaie };
  const posee = (id: string) => ou.posees.find(({ question }) => question.id === id)!;
  expect(reponseDite(contexte, posee('q_montant_sollicite'))).toBe('700 $');
  // 700 × 2800 = 1 960 000. The dots in the pattern accept whatever character separates the
  // thousands.
  expect(reponseRelue(contexte, posee('q_montant_sollicite'))).toMatch(
    /^700 \$ \(≈ 1.960.000.FC\)$/,
  );
  expect(reponseRelue(contexte, posee('q_apport'))).toBe('100 $ (≈ 280 000 FC)');
});

// At work, the text is replaced and no amount is proposed; before that, the base's own text speaks
// of what is left to find. Her 250 $ read as 700 000 FC at 2800 francs to the dollar, and with 0
// the sentence about her own money is dropped.
test.each([
  ['a_creer', 250, 'USD', /reste environ [\d ]+ \$ à trouver. Combien demandes-tu \?$/, 3021],
  ['agrandir', 250, 'USD', /^Combien demandes-tu \? C'est en plus de tes 250 \$ à toi\.$/, null],
  ['agrandir', 250, 'CDF', /\? C'est en plus de tes 700 000 FC à toi\.$/, null],
  ['existe', 0, 'USD', /^Combien demandes-tu \?$/, null],
] as const)('at the stage "%s", with %d $ of her own, in %s, she is asked how much', (...cas) => {
  const [q_stade, q_apport, devisePreferee, attendu, propose] = cas;
  const dossier = {
    niveau: 1,
    reponses: { q_stade, q_apport, q_recit_besoin: 'Un four' },
  } as const;
  const ou = avancee(modele, SOCLE_EMBARQUE, dossier, params, []);
  const posee = ou.posees.find(({ question }) => question.id === 'q_montant_sollicite')!;
  const monnaie = { devisePreferee };
  // The settings stay at their defaults in all four cases: the currency of her own money follows
  // devisePreferee.
  const contexte = { modele, dossier, reglages: REGLAGES_PAR_DEFAUT, ou, monnaie };
  expect(intitule(contexte, posee)).toMatch(attendu);
  expect(valeurProposee(posee.question, ou.envSocle)).toBe(propose);
});

test('a question speaks of the usual price and its city, whatever hers are', () => {
  const reglages = { ...REGLAGES_PAR_DEFAUT, devise: 'USD' } as const;
  // She told 0.5, yet the question must still quote 0.15: intitule puts the usual figure back in
  // place of hers, while reponseDite reads her answer.
  const dossier = { niveau: 1, reponses: { q_prix_pain: 0.5 } } as const;
  const ou = avancee(modele, SOCLE_EMBARQUE, dossier, params, []);
  const prix = ou.posees.find(({ question }) => question.id === 'q_prix_pain')!;
  const contexte = { modele, dossier, reglages, ou, monnaie };
  expect(intitule(contexte, prix)).toContain('un pain se vend environ 0,15 $');
  expect(reponseDite(contexte, prix)).toContain('0,50 $');
  const four = ou.posees.find(({ question }) => question.id === 'q_four')!;
  // The params say Goma, but a trade's question names the city where its prices were taken.
  expect(intitule(contexte, four)).toContain('à Kinshasa');
});

test.each([
  ['existe', 0],
  ['agrandir', 1],
])('at the stage "%s", each trade has %i question about the sales to come', (stade, nombre) => {
  // The question mark before the added sentence is part of the pattern: the sentence must follow a
  // complete question.
  const suite = / \? Compte comme si ton activité était déjà agrandie\.$/;
  for (const modele of MODELES) {
    // Found by its variable, so the test does not depend on the id that a trade gives to its stage
    // question.
    const { id } = modele.entretien.find(({ variable }) => variable === 'stade_projet')!;
    const dossier = { niveau: 2, reponses: { [id]: stade } } as const;
    const ou = avancee(modele, SOCLE_EMBARQUE, dossier, params, []);
    const contexte = { modele, dossier, reglages: REGLAGES_PAR_DEFAUT, ou, monnaie };
    const dites = ou.posees.filter((posee) => suite.test(intitule(contexte, posee)));
    // The trade's id stands on both sides so that a failure tells which trade broke the count.
    expect([modele.id, dites.length]).toEqual([modele.id, nombre]);
  }
});
