import { PARAMS, modele, socle } from '../../../testing/planEssai';
import { REGLAGES_PAR_DEFAUT } from '../../core/settings/reglages';
import type { Reponses } from '../../engine/formulas/reponses';
import { avancee } from './avancee';
import { reponsesLues } from './reponsesLues';

test('the facts of a story follow it, each under its short question, until they are told by hand', () => {
  const lire = (reponses: Reponses) => {
    const dossier = { niveau: 1, reponses } as const;
    const ou = avancee(modele, socle, dossier, PARAMS, []);
    const reglages = { ...REGLAGES_PAR_DEFAUT, devise: 'USD' } as const;
    const monnaie = { devisePreferee: reglages.devise };
    const lues = reponsesLues({ modele, dossier, reglages, ou, monnaie });
    return lues.map(({ posee, reponse }) => [posee.question.id, reponse]);
  };
  const recit = { q_apport: 500, q_recit_besoin: 'Un four', 'x:montant_sollicite_usd': 900 };
  expect(lire(recit)).toEqual([
    ['q_apport', '500 $ (≈ 1 400 000 FC)'],
    ['q_recit_besoin', 'Un four'],
    ['q_montant_sollicite', '900 $'],
  ]);
  expect(lire({ ...recit, q_montant_sollicite: 800 }).at(-1)).toEqual([
    'q_montant_sollicite',
    '800 $',
  ]);
});
