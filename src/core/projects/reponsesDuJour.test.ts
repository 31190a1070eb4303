/*
 * Checks that stored answers survive a change of questions without breaking the computations. A
 * table of small cases first pairs what was stored with what must come back: moved to a new id,
 * kept or dropped. Then, for each model, a whole interview is played and its answers must pass
 * through unchanged. Last, wrong kinds of values are put under every question, and whatever gets
 * through must still let the levels be computed.
 */
import type { Valeur } from '../../data/schema';
import { SOCLE_EMBARQUE } from '../../data/socle';
import { PASSEE, VOCAL_EN_ATTENTE } from '../../engine/formulas/reponses';
import { MODELES } from '../../engine/interview/modeles';
import { suiviNiveaux } from '../../engine/interview/suivi';
import { entretienComplet } from '../../../testing/entretienEssai';
import { modeleDe } from './etat';
import { reponsesDuJour } from './reponsesDuJour';

const params = { taux_usd_cdf: 2800, ville: 'Kinshasa', date_jour: '2026-03-05' };
const ouvrir = (metier: string, reponses: Record<string, Valeur>) =>
  reponsesDuJour(modeleDe(metier)!, reponses);

const PRODUITS = [{ nom: 'Baguette', prix_usd: 0.2 }];
const POSTES = [{ poste: 'Chauffeur', nombre: 1 }];

// Each row gives a name, a trade, the stored answers and the expected ones. With q_stock at 15 and
// q_jours_stock at 30, the new id is already taken, so 30 stays and 15 is dropped. An unknown id
// such as q_autre has no new home and is kept as it is.
test.each<[string, string, Record<string, Valeur>, Record<string, Valeur>]>([
  ['products', 'boulangerie', { q_produits: PRODUITS }, { q_liste_produits: PRODUITS }],
  ['posts', 'moto_taxi', { q_employes: POSTES }, { q_liste_postes: POSTES }],
  ['competitors', 'maraichage', { q_concurrents: 'Awa' }, { q_noms_concurrents: 'Awa' }],
  ['days of stock', 'boulangerie', { q_stock: 15 }, { q_jours_stock: 15 }],
  ['two answers', 'boulangerie', { q_stock: 15, q_jours_stock: 30 }, { q_jours_stock: 30 }],
  ['an answer to the trade', 'boulangerie', { q_employes: 3 }, { q_employes: 3 }],
  ['words under a choice', 'boulangerie', { q_concurrents: 'Awa' }, { q_noms_concurrents: 'Awa' }],
  [
    'another kind',
    'boulangerie',
    { q_pains_jour: 'cent', q_emplois_crees: [1], q_autre: 1 },
    { q_autre: 1 },
  ],
  [
    'marks and facts',
    'boulangerie',
    { q_pains_jour: PASSEE, q_histoire: VOCAL_EN_ATTENTE, 'x:produits': PRODUITS },
    { q_pains_jour: PASSEE, q_histoire: VOCAL_EN_ATTENTE, 'x:produits': PRODUITS },
  ],
])('%s (%s)', (_, metier, stockees, attendues) =>
  expect(ouvrir(metier, stockees)).toEqual(attendues),
);

test.each(MODELES.map((modele) => [modele.id, modele] as const))(
  '%s: every answer that the app takes today is kept, and none of another kind stops the project',
  (_, modele) => {
    const maniere = { choix: 'premier', raconteTout: false, passeCeQuiPeutLEtre: false } as const;
    const etapes = [...entretienComplet(modele, SOCLE_EMBARQUE, params, 4, maniere)];
    const { reponses } = etapes.at(-1)!;
    expect(reponsesDuJour(modele, reponses)).toEqual(reponses);

    const questions = [
      ...modele.entretien,
      ...SOCLE_EMBARQUE.modules.flatMap((module) => module.questions),
    ];
    // One value goes under all the questions at once. The filter may keep it where it fits, so the
    // test does not fix what remains, just that the computation does not throw.
    for (const valeur of ['cent', 12, true, ['a'], [{ a: 1 }], { a: 1 }]) {
      const fausses = Object.fromEntries(questions.map(({ id }) => [id, valeur]));
      const lues = reponsesDuJour(modele, fausses);
      expect(() => suiviNiveaux(modele, SOCLE_EMBARQUE, lues, params, 4, [])).not.toThrow();
    }
  },
);
