/*
 * Checks how the suggested level follows from the answers, the current level and the targeted
 * offers, and which level an address parameter leads to. The real bakery trade and the embedded
 * base are used, so a change in their questions or amounts can move the expected numbers.
 */
import { boulangerie } from '../../data/boulangerie';
import { SOCLE_EMBARQUE } from '../../data/socle';
import type { Niveau } from '../../engine/interview/niveaux';
import type { Reponses } from '../../engine/formulas/reponses';
import { entretienComplet } from '../../../testing/entretienEssai';
import { offreEssai } from '../../../testing/offreEssai';
import { niveauConseille, niveauVise } from './niveauConseille';

const PARAMS = { taux_usd_cdf: 2800, ville: 'Kinshasa', date_jour: '2026-03-05' };
const MONTANT = 'q_montant_sollicite';

/**
 * Typed as const so that the choice keeps its literal type when handed to entretienComplet.
 */
const MANIERE = { choix: 'premier', raconteTout: false, passeCeQuiPeutLEtre: false } as const;
/** All the trade's questions of level 1, and none of the base's. */
const METIER = [...entretienComplet(boulangerie, SOCLE_EMBARQUE, PARAMS, 1, MANIERE)]
  .filter(({ question }) => boulangerie.entretien.includes(question))
  .at(-1)!.reponses;

// Columns: case, answers, current level, then the expected amount, level and reason. An amount of
// 0 is a known answer and differs from null, yet both give 'sans_montant'. The last row shows that
// a small amount never lowers the level: 900 at level 3 stays at 3.
test.each<[string, Reponses, Niveau, number | null, Niveau, string]>([
  ['nothing is answered: no amount, though the trade has its own', {}, 1, null, 1, 'sans_montant'],
  ['only the name is told', { q_nom_projet: 'Béa' }, 1, null, 1, 'sans_montant'],
  ['the trade has what it counts the amount from', METIER, 1, 1365.4, 1, 'montant'],
  ['at work, it knows no amount', { ...METIER, q_stade: 'existe' }, 1, null, 1, 'sans_montant'],
  [
    'she asks for nothing, though her plan lacks money',
    { ...METIER, [MONTANT]: 0 },
    1,
    0,
    1,
    'sans_montant',
  ],
  ['she asks for much', { [MONTANT]: 60_000 }, 1, 60_000, 3, 'montant'],
  ['she asks for little, and her plan is further', { [MONTANT]: 900 }, 3, 900, 3, 'montant'],
])('%s', (_, reponses, niveau, montant, conseille, raison) => {
  // No offers are passed, so the amount alone drives the suggestion.
  const vu = niveauConseille({ reponses, niveau }, boulangerie, SOCLE_EMBARQUE, PARAMS, []);
  expect([vu.montant, vu.niveau, vu.proposition.raison]).toEqual([montant, conseille, raison]);
});

// With no answers the amount stays null, so the 3 can come only from the bank's offer.
test('an offer asks for its own level before anything is told', () => {
  const banque = offreEssai('banque', { partenaire: { nom: 'Banque', type: 'banque' } });
  const dossier = { reponses: {}, niveau: 1 } as const;
  const vu = niveauConseille(dossier, boulangerie, SOCLE_EMBARQUE, PARAMS, [banque]);
  expect([vu.commence, vu.montant, vu.niveau]).toEqual([false, null, 3]);
});

// A request counts only if it is a level above the current one. From 2, '4' gives 4, while '2' is
// not higher and '9' and 'expert' are no levels, so the next one, 3, is taken. From 4 there is no
// next level and it stays.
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
