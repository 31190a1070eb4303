/*
 * Checks on questions of the embedded data, with today fixed, that the last accepted date or year
 * is the right one.
 */
import { SOCLE_EMBARQUE } from '../../data/socle';
import { questionsProgramme } from '../../engine/interview/questionsProgramme';
import { avecDerniereAnnee, derniereDate } from './dejaArrive';

const ENV = { date_jour: '2026-03-05' };

test.each([
  ['q_date_naissance', '2026-03-05'],
  ['q_rccm_date', '2026-03-05'],
  ['q_date_debut', undefined],
])('the last date that answers %s is %s', (id, date) => {
  expect(derniereDate(questionDuSocle(id), ENV)).toBe(date);
});

// The first question is capped by the year of today, 2026. The second has a lower maximum of its
// own, 2015, which must win.
test.each([
  ['q_annee_creation', 2026],
  ['q_annee_naissance', 2015],
])('the last year that answers %s is %i', (id, annee) => {
  expect(avecDerniereAnnee(questionDuSocle(id), ENV).max).toBe(annee);
});

function questionDuSocle(id: string) {
  return questionsProgramme(SOCLE_EMBARQUE).find(({ question }) => question.id === id)!.question;
}
