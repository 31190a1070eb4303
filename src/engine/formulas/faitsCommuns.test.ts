/*
 * Checks that a fact told once, to the trade's questions, to the base's or in a story, is known
 * under the names both use and is not asked again. The bakery goes with the embedded base through
 * `etatNiveau` at level 3, and the tests read the environment and the questions that come out. The
 * later tests follow the same facts into the plan's missing items, the count of remaining
 * questions, the orientation among offers and the alerts.
 */
import { boulangerie } from '../../data/boulangerie';
import type { Valeur } from '../../data/schema';
import { SOCLE_EMBARQUE } from '../../data/socle';
import { offreEssai } from '../../../testing/offreEssai';
import { alertes } from '../interview/alertes';
import { etatNiveau, questionsRestantes } from '../interview/etatNiveau';
import { orienter } from '../offers/orientation';
import { genererPlan } from '../plan/plan';
import { VOCAL_EN_ATTENTE, type Reponses } from './reponses';

const params = { taux_usd_cdf: 2800, ville: 'Kinshasa', date_jour: '2026-03-05' };

/**
 * Two pairs of twins: `q_rccm` and `q_duree_remboursement` belong to the trade, `q_a_rccm` and
 * `q_duree` to the base.
 */
const JUMELLES = ['q_rccm', 'q_a_rccm', 'q_duree_remboursement', 'q_duree'];

/** Which of the four questions a plan of level 3 asks, and what it then knows. */
function niveau3(reponses: Reponses) {
  const { metier, socle } = etatNiveau(boulangerie, SOCLE_EMBARQUE, reponses, params, 3);
  // The trade's questions come before the base's, and the expected lists depend on that order.
  const questions = [...metier.questions, ...(socle?.questions ?? []).map((p) => p.question)];
  // Both names of each fact are read from the base's environment, so a fact told to the trade must
  // have reached it.
  const { a_rccm, entreprise_formalisee, duree_remboursement_mois, duree_pret_mois } =
    socle?.env ?? {};
  return {
    posees: questions.map(({ id }) => id).filter((id) => JUMELLES.includes(id)),
    rccm: [a_rccm, entreprise_formalisee],
    duree: [duree_remboursement_mois, duree_pret_mois],
  };
}

test.each<[string, Reponses, ReturnType<typeof niveau3>]>([
  [
    'to the trade',
    { q_rccm: false, q_duree_remboursement: 18 },
    { posees: ['q_duree_remboursement', 'q_rccm'], rccm: [false, false], duree: [18, 18] },
  ],
  [
    'to the base',
    { q_a_rccm: true, q_duree: 24 },
    { posees: ['q_duree', 'q_a_rccm'], rccm: [true, true], duree: [24, 24] },
  ],
  [
    'in a story',
    { 'x:entreprise_formalisee': true, 'x:duree_pret_mois': 10 },
    { posees: [], rccm: [true, true], duree: [10, 10] },
  ],
  [
    'to both, when both still asked',
    { q_rccm: false, q_duree_remboursement: 12, q_a_rccm: true, q_duree: 24 },
    { posees: ['q_duree', 'q_a_rccm'], rccm: [true, true], duree: [24, 24] },
  ],
])('told %s, a fact is known to both and asked by one', (_ou, reponses, attendu) => {
  // The question that was answered stays in the list and its twin leaves it; a fact from a story
  // removes both. When both twins were answered, the base wins: true over false, and 24 months
  // over 12.
  expect(niveau3(reponses)).toEqual(attendu);
});

/** What one answer settles for another question, and whether that question is still asked. */
test.each<[Reponses, string, Valeur, readonly string[]]>([
  [{ q_stade: 'existe' }, 'entreprise_existe', true, []],
  [{ q_stade: 'a_creer' }, 'entreprise_existe', false, []],
  [
    { q_stade: 'existe', q_entreprise_existe: false },
    'entreprise_existe',
    false,
    ['q_entreprise_existe'],
  ],
  [{ q_nom_projet: "Mon projet s'appelle Chez Béa." }, 'nom_entreprise', 'Chez Béa', []],
  [{ q_nom_projet: VOCAL_EN_ATTENTE }, 'nom_entreprise', null, ['q_nom_entreprise']],
  [{ q_nom_projet: 'Béa', 'x:nom_entreprise': 'Ets Béa' }, 'nom_entreprise', 'Ets Béa', []],
  [{ q_experience: 'jamais' }, 'experience_annees', 0, []],
  [{ q_experience: '1_3_ans' }, 'experience_annees', null, ['q_experience_annees']],
  [{ q_usage_financement: 'Un four' }, 'objet_credit', 'Un four', []],
  [{ 'x:usage_financement': ['un four', 'la farine'] }, 'objet_credit', 'un four, la farine', []],
  [{ q_garanties_simples: [] }, 'garanties', [], []],
  [{}, 'garanties', [], ['q_recit_garanties', 'q_garanties']],
])('%j tells %s: %j, and leaves to ask %j', (reponses, variable, valeur, posees) => {
  const { socle } = etatNiveau(boulangerie, SOCLE_EMBARQUE, reponses, params, 3);
  // What is told directly beats what is deduced: a stage of `existe` does not override a false
  // `q_entreprise_existe`. An experience of `1_3_ans` gives no exact number of years, so the value
  // stays null and the question remains.
  expect(socle?.env[variable]).toEqual(valeur);
  // A variable may be asked by its own question or by the story question named after it, so both
  // are looked for. With no answer, `garanties` is already an empty list, yet both are still
  // asked: the value alone does not show that a fact was told.
  const siennes = socle?.questions
    .map(({ question }) => question)
    .filter((q) => q.variable === variable || q.id === `q_recit_${variable}`);
  expect(siennes?.map(({ id }) => id)).toEqual(posees);
});

test('who has no goods to pledge is asked for them by the offer that needs them', () => {
  const offre = offreEssai('o', { modules_requis: ['m_garanties'] });
  // Without an offer this same empty list settles the matter, as in the table above; the module
  // that the offer requires brings both questions back.
  const reponses = { q_garanties_simples: [] };
  const { socle } = etatNiveau(boulangerie, SOCLE_EMBARQUE, reponses, params, 3, [offre]);
  const ids = socle?.questions.map(({ question }) => question.id);
  expect(ids).toEqual(expect.arrayContaining(['q_recit_garanties', 'q_garanties']));
});

test('still to tell, it is named and counted once', () => {
  const { manquants } = genererPlan({
    modele: boulangerie,
    socle: SOCLE_EMBARQUE,
    reponses: {},
    params,
    niveau: 3,
  });
  // Of each pair one name is reported missing: the base's for the registration, the trade's for
  // the duration.
  const variables = manquants.map(({ variable }) => variable);
  expect(variables).toEqual(expect.arrayContaining(['a_rccm', 'duree_remboursement_mois']));
  expect(variables).not.toContain('entreprise_formalisee');
  expect(variables).not.toContain('duree_pret_mois');

  // Both story questions are answered beforehand in the two cases, so the duration is the one
  // difference between them.
  const recits = { q_recit_conditions: 'Je…', q_recit_entreprise: 'Je…' };
  const restantes = (reponses: Reponses) =>
    questionsRestantes(etatNiveau(boulangerie, SOCLE_EMBARQUE, reponses, params, 3), reponses);
  const [avant, apres] = [recits, { ...recits, q_duree_remboursement: 12 }].map(restantes);
  // The trade's count falls by one and the rest is unchanged: the base had not counted the twin as
  // well.
  expect(apres).toEqual({ ...avant, metier: avant!.metier - 1 });
});

test('an offer for registered enterprises hears what the trade was told', () => {
  const offre = offreEssai('o', { criteres: { formalisation_requise: true } });
  // The amount is the same in both calls, so the status can change through `q_rccm` alone, a
  // question of the trade and not of the offer.
  const statut = (q_rccm: boolean) =>
    orienter(boulangerie, SOCLE_EMBARQUE, [offre], { q_rccm, q_montant_sollicite: 9 }, params)[0]
      ?.statut;
  expect([statut(true), statut(false)]).toEqual(['possible', 'pas_pour_toi']);
});

test('an alert about the duration leads to the question that told it', () => {
  const questions = (reponses: Reponses) => {
    // The base is null here, so the alert works on the trade's environment alone; `q_duree`, a
    // question of the base, must still be heard there.
    const { env } = etatNiveau(boulangerie, null, reponses, params, 3).metier.calcul;
    const trouvees = alertes(boulangerie, env, 'fr', null, { reponses });
    return trouvees.find(({ regle }) => regle.id === 'r_remboursement_lourd')?.regle
      .questions_concernees;
  };
  // Without a duration the alert does not name any question. With 6 months, the question that was
  // really answered must come first in its list, whichever twin it is.
  expect(questions({ q_apport: 0 })).toBeUndefined();
  expect(questions({ q_apport: 0, q_duree_remboursement: 6 })?.[0]).toBe('q_duree_remboursement');
  expect(questions({ q_apport: 0, q_duree: 6 })?.[0]).toBe('q_duree');
});
