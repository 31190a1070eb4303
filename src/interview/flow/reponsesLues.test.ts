/*
 * Checks the list of answers that she reads again, from the interview's path through to the
 * displayed text. The helper lire builds that path, adds the answers outside it, and keeps just
 * the question's id and the text shown. The cases cover facts told in a story, answers for an
 * offer no longer chosen, and a total replaced by its details.
 */
import { offreEssai } from '../../../testing/offreEssai';
import { PARAMS, modele, socle } from '../../../testing/planEssai';
import { moduleEssai, questionSocle } from '../../../testing/socleEssai';
import type { Offre } from '../../data/schema-offre';
import { REGLAGES_PAR_DEFAUT } from '../../core/settings/reglages';
import { PASSEE, type Reponses } from '../../engine/formulas/reponses';
import { parcoursComplet } from '../../engine/interview/parcours';
import { avancee, horsParcours, offresRacontees } from './avancee';
import { reponsesLues } from './reponsesLues';

/** As she reads them again: those of her interview, then the others that count. */
function lire(reponses: Reponses, offres: readonly Offre[] = []) {
  const dossier = { niveau: 1, reponses } as const;
  const ou = avancee(modele, socle, dossier, PARAMS, []);
  const reglages = { ...REGLAGES_PAR_DEFAUT, devise: 'USD' } as const;
  const monnaie = { devisePreferee: reglages.devise };
  const complet = parcoursComplet(socle, offresRacontees(offres, [], reponses));
  // The order of these two places is the order of the result: answers outside the path follow
  // those on it.
  return [ou, horsParcours(modele, complet, reponses, PARAMS, ou)]
    .flatMap((lieu) => reponsesLues({ modele, dossier, reglages, ou: lieu, monnaie }))
    .map(({ posee, reponse }) => [posee.question.id, reponse]);
}

test('the facts of a story follow it, each under its short question, until they are told by hand', () => {
  const recit = { q_apport: 500, q_recit_besoin: 'Un four', 'x:montant_sollicite_usd': 900 };
  // 500 $ shown as 1 400 000 FC means a rate of 2800. The fact x:montant_sollicite_usd appears
  // under q_montant_sollicite, right after its story.
  expect(lire(recit)).toEqual([
    ['q_apport', '500 $ (≈ 1 400 000 FC)'],
    ['q_recit_besoin', 'Un four'],
    ['q_montant_sollicite', '900 $'],
  ]);
  // The told 900 is still in the record here, yet her own 800 is what the last line must show.
  expect(lire({ ...recit, q_montant_sollicite: 800 }).at(-1)).toEqual([
    'q_montant_sollicite',
    '800 $',
  ]);
});

test('what she told for an offer that she has given up comes last', () => {
  const maison = { type_garantie: 'maison', description: 'À Ngaba', valeur_usd: 9000 };
  const dites = { q_garanties: [maison], q_ruches: 3, q_achats_locaux: PASSEE, q_apport: 500 };
  const offres = ['ruches', 'voisins'].map((nom) =>
    offreEssai(nom, {
      questions_supplementaires: [moduleEssai(nom, [questionSocle(nom, 'nombre')])],
    }),
  );
  // The skipped q_achats_locaux is absent, and so is the question of voisins, which has no answer.
  expect(lire(dites, offres).map(([id]) => id)).toEqual(['q_apport', 'q_garanties', 'q_ruches']);
});

test('the total of her loans shows as long as she has not listed them', () => {
  const recit = { q_recit_parcours: 'Je couds', 'x:credits_en_cours_mensuels_usd': 60 };
  const credit = { preteur: 'COOPEC', reste_a_payer_usd: 90, mensualite_usd: 9 };
  const ids = (reponses: Reponses) => lire(reponses).map(([id]) => id);
  expect(ids(recit)).toEqual(['q_recit_parcours', 'q_credits_mensuels']);
  // The told total of 60 is still in the record; listing one loan is enough to hide its line.
  expect(ids({ ...recit, q_credits: [credit] })).toEqual(['q_recit_parcours', 'q_credits']);
});
