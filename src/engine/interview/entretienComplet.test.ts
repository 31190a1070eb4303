/*
 * Plays whole interviews from the first question to the last and checks that they end, repeat
 * nothing and are counted correctly. Each simulated user has a manner of answering, and every step
 * yields the question put and the answers so far, from which the state, the count and the progress
 * are computed afresh and compared. The first tests take one level at a time with a single trade;
 * the last climb through all the levels with every trade, carrying the answers along.
 */
import { boulangerie } from '../../data/boulangerie';
import type { Modele } from '../../data/schema';
import { SOCLE_EMBARQUE } from '../../data/socle';
import { entretienComplet, type Maniere } from '../../../testing/entretienEssai';
import { etatNiveau } from './etatNiveau';
import { MODELES } from './modeles';
import { NIVEAUX } from './niveaux';
import { estDite, type Reponses } from '../formulas/reponses';
import { compteNiveau, suiviNiveaux } from './suivi';

const params = { taux_usd_cdf: 2800, ville: 'Kinshasa', date_jour: '2026-03-05' };

const SANS_RECIT: Maniere = { choix: 'premier', raconteTout: false, passeCeQuiPeutLEtre: false };
const QUI_PASSE: Maniere = { choix: 'dernier', raconteTout: false, passeCeQuiPeutLEtre: true };
const QUI_RACONTE: Maniere = { choix: 'premier', raconteTout: true, passeCeQuiPeutLEtre: false };

describe.each([
  ['who is asked everything', SANS_RECIT],
  ['who says no and skips', QUI_PASSE],
  ['whose stories tell all', QUI_RACONTE],
])('a baker %s', (_qui, maniere) => {
  test.each(NIVEAUX)('comes to the end of level %i, each answer counted', (niveau) => {
    const posees = new Set<string>();
    // The count and the list of the previous step are kept, because an answer can only be judged
    // by what it changed.
    let avant = { faites: 0, total: 0 };
    let listeAvant: readonly string[] = [];
    const etapes = entretienComplet(boulangerie, SOCLE_EMBARQUE, params, niveau, maniere);
    for (const { question, reponses } of etapes) {
      expect(posees).not.toContain(question.id);
      posees.add(question.id);

      const etat = etatNiveau(boulangerie, SOCLE_EMBARQUE, reponses, params, niveau);
      const duSocle = (etat.socle?.questions ?? []).map((paire) => paire.question);
      const liste = [...etat.metier.questions, ...duSocle].map(({ id }) => id);
      const compte = compteNiveau(boulangerie, SOCLE_EMBARQUE, reponses, params, niveau);
      // The expected count is rebuilt from the questions of the trade and of the base that
      // `etatNiveau` lists, so the two ways of counting cannot drift apart.
      expect(compte).toEqual({
        faites: liste.filter((id) => estDite(reponses[id])).length,
        total: liste.length,
      });
      // One more at each answer, but for the answered questions that it closes.
      const fermees = listeAvant.filter((id) => estDite(reponses[id]) && !liste.includes(id));
      // If an answer closes one question that was already answered, the count stays where it was:
      // one gained, one lost.
      expect(compte.faites).toBe(avant.faites + 1 - fermees.length);

      const suivi = suiviNiveaux(boulangerie, SOCLE_EMBARQUE, reponses, params, niveau);
      expect(suivi.avancement[niveau - 1]).toBe(compte.faites / compte.total);
      // What an untold story may still tell is not counted, but nothing is left only at the end.
      expect(suivi.restantes).toBeLessThanOrEqual(compte.total - compte.faites);
      expect(suivi.restantes === 0).toBe(compte.total === compte.faites);
      avant = compte;
      listeAvant = liste;
    }
    // Guards against an interview that stops at once, for which the loop would check little or
    // nothing.
    expect(avant.total).toBeGreaterThan(10);
    expect(avant.faites).toBe(avant.total);
  });
});

/** Without a network she tells her stories, and then every fact by hand. */
test.each([
  [1, 30],
  [3, 87],
] as const)(
  'at work, whose stories nobody reads: the plan of level %i takes %i answers',
  (niveau, nombre) => {
    // These facts are fixed in advance, since the stage of the project and the lack of goods to
    // pledge change which questions apply, and so the exact number expected.
    const dites = {
      stade_projet: 'agrandir',
      experience_metier: 'plus_3_ans',
      garanties_simples: [],
    };
    const maniere = { ...SANS_RECIT, dites };
    const etapes = entretienComplet(boulangerie, SOCLE_EMBARQUE, params, niveau, maniere);
    // Spreading the steps runs the interview to its end. A question added, removed or given
    // another condition can change this number.
    expect([...etapes]).toHaveLength(nombre);
  },
);

/** The trade's question, and the base's about the same fact. */
const JUMELLES = [
  ['q_rccm', 'q_a_rccm'],
  ['q_duree_remboursement', 'q_duree'],
] as const;

/** Every question that she is put from the first plan to the last, and her last answers. */
function monter(modele: Modele, maniere: Maniere) {
  const posees: string[] = [];
  let reponses: Reponses = {};
  for (const niveau of NIVEAUX) {
    // Each level starts from the answers of the one before, so a question put again at a higher
    // level shows up as a duplicate in `posees`.
    const suite = { ...maniere, dejaRepondu: reponses };
    for (const etape of entretienComplet(modele, SOCLE_EMBARQUE, params, niveau, suite)) {
      posees.push(etape.question.id);
      reponses = etape.reponses;
    }
  }
  return { posees, reponses };
}

describe.each(MODELES.map((modele) => [modele.id, modele] as const))('%s', (_id, modele) => {
  test.each([
    ['who is asked everything', SANS_RECIT],
    ['who says no and skips', QUI_PASSE],
    ['whose stories tell all', QUI_RACONTE],
  ])('%s climbs to the last plan, and is asked nothing twice', (_qui, maniere) => {
    const { posees, reponses } = monter(modele, maniere);
    // A set drops duplicates, so equal sizes mean that no id was put twice.
    expect(new Set(posees).size).toBe(posees.length);
    for (const jumelles of JUMELLES) {
      // The two ids of a pair differ, so the check above would miss the same fact asked once by
      // the trade and once by the base.
      expect(jumelles.filter((id) => posees.includes(id)).length).toBeLessThan(2);
    }
    const { avancement } = suiviNiveaux(modele, SOCLE_EMBARQUE, reponses, params, 4);
    // One share for each level: the answers given on the way up must leave the lower levels
    // complete as well as the last.
    expect(avancement).toEqual([1, 1, 1, 1]);
  });
});
