/*
 * Checks which question versSesReponses puts first for a given rule, then which rules
 * alertesProgramme reports after one answer. Both tables follow the same path: parcoursNiveau
 * draws a programme from SOCLE_EMBARQUE, environnementProgramme computes the figures from the
 * trade, programme and answers, and the function under test gets those same pieces. A mismatched
 * programme or env would make the question filter judge conditions on the wrong figures.
 */
import { boulangerie } from '../../data/boulangerie';
import { motoTaxi } from '../../data/moto_taxi';
import type { Modele } from '../../data/schema';
import { SOCLE_EMBARQUE } from '../../data/socle';
import type { Reponses } from '../formulas/reponses';
import { environnementProgramme } from './environnementProgramme';
import type { Niveau } from './niveaux';
import { parcoursNiveau } from './parcours';
import { alertesProgramme } from './programme';
import { versSesReponses } from './questionsARevoir';

const params = { taux_usd_cdf: 2800, ville: 'Kinshasa', date_jour: '2026-03-05' };

const CONFIEE = { q_mode: 'chauffeur' };
/**
 * The same two amounts lead to different questions by level: questionQuiCompte swaps
 * q_montant_sollicite for q_montant_operation only at level 4, and only once montant_operation_usd
 * is known.
 */
const OPERATION = { q_montant_sollicite: 900, q_montant_operation: 250_000 };

// The two r_echeance_trop_lourde rows differ by budget: aVoirAvant puts q_depenses_menage ahead of
// the rule's own questions only when echeance_supportable_usd is exactly 0.
test.each<[string, string, Modele, Niveau, Reponses, string]>([
  [
    'the duration told to the trade',
    'r_echeance_trop_lourde',
    boulangerie,
    3,
    { q_duree_remboursement: 6 },
    'q_duree_remboursement',
  ],
  [
    'the duration told in a story',
    'r_remboursement_lourd',
    boulangerie,
    3,
    { 'x:duree_pret_mois': 6 },
    'q_duree',
  ],
  [
    'what her home spends, where nothing is left to repay with',
    'r_echeance_trop_lourde',
    boulangerie,
    3,
    {
      'x:autres_revenus_menage_usd': 0,
      'x:depenses_menage_mensuelles_usd': 4000,
      'x:credits_en_cours_mensuels_usd': 0,
    },
    'q_depenses_menage',
  ],
  ['what somebody else pays to drive', 'r_perte_mensuelle', motoTaxi, 2, CONFIEE, 'q_versement'],
  ['the amount asked', 'r_financement_insuffisant', boulangerie, 1, {}, 'q_montant_sollicite'],
  [
    'the first request',
    'r_demande_superieure_besoin',
    boulangerie,
    3,
    OPERATION,
    'q_montant_sollicite',
  ],
  [
    'the money of the deal',
    'r_demande_superieure_besoin',
    boulangerie,
    4,
    OPERATION,
    'q_montant_operation',
  ],
])('she looks again at %s', (_, id, modele, niveau, reponses, attendue) => {
  const programme = parcoursNiveau(SOCLE_EMBARQUE, niveau);
  const env = environnementProgramme(modele, programme, reponses, params);
  const regles = [...modele.regles_coherence, ...programme.regles_coherence];
  // The id may belong to the trade or to the programme. One found in neither gives undefined, and
  // versSesReponses then throws when it reads the rule.
  const regle = regles.find((candidate) => candidate.id === id)!;
  const { questions_concernees } = versSesReponses(regle, { modele, programme, env, reponses });
  // Only the first question is compared, so the rest of the list may change without failing here.
  expect(questions_concernees[0]).toBe(attendue);
});

test.each([
  ['q_montant_operation', 250_000, ['r_demande_superieure_besoin']],
  ['q_montant_operation', 3000, []],
  // Her first request no longer counts.
  ['q_montant_sollicite', 250_000, []],
])('after an answer to %s, with %i asked of an investor', (id, montant, attendues) => {
  const programme = parcoursNiveau(SOCLE_EMBARQUE, 4);
  // Her first request stays at 900 in each row; only the amount of the operation varies.
  const reponses = { ...OPERATION, q_montant_operation: montant };
  const env = environnementProgramme(boulangerie, programme, reponses, params);
  const remarquees = alertesProgramme(boulangerie, programme, env, 'fr', id, { reponses });
  expect(remarquees.map(({ regle }) => regle.id)).toEqual(attendues);
});
