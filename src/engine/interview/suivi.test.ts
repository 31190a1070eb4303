/*
 * Checks the progress figures of a project at its four levels, the level proposed from an amount
 * and the targeted offers, the reading of older records, and the French sentences told about them.
 * The progress tests replay whole interviews and compare suiviNiveaux with a second way to the
 * same figure: the offer's own count, or a separate computation for each level. The other tests
 * use small made-up trades and bases whose expected numbers can be worked out by hand.
 */
import { boulangerie } from '../../data/boulangerie';
import { fr } from '../../data/schema';
import type { Offre } from '../../data/schema-offre';
import { SOCLE_EMBARQUE } from '../../data/socle';
import { entretienComplet } from '../../../testing/entretienEssai';
import { modeleEssai, question } from '../../../testing/modeleEssai';
import { estNiveau, NIVEAUX, type Niveau } from './niveaux';
import { offreEssai } from '../../../testing/offreEssai';
import { orienter } from '../offers/orientation';
import type { Reponses } from '../formulas/reponses';
import {
  moduleEssai,
  questionSocle,
  rattrapage,
  recit,
  socleEssai,
} from '../../../testing/socleEssai';
import {
  compteNiveau,
  etatDuNiveau,
  manquePourMonter,
  pourcentEntier,
  propositionPourDossier,
  suiviNiveaux,
  type SuiviNiveaux,
} from './suivi';
import { lireNiveau, migrerDossierNiveau } from './niveauDossier';
import { phraseEtatProjet, phraseManque, phraseRaison, phraseSeuil } from './phrasesNiveau';

const params = { taux_usd_cdf: 2800, ville: 'Goma', date_jour: '2026-03-05' };

/**
 * The shared name matters to the sentence tests, which expect "Crédit artisan" word for word.
 */
const offre = (id: string, niveau_minimum: Niveau, modules_requis: readonly string[] = []) =>
  offreEssai(id, { nom: fr('Crédit artisan'), niveau_minimum, modules_requis });

describe('progress', () => {
  /** Figure by figure, each from a state of its own. */
  function suiviDirect(reponses: Reponses, niveau: Niveau, offres: readonly Offre[]): SuiviNiveaux {
    // The spreads hand over new objects on each call, so nothing keyed on the identity of the
    // answers or params can carry over from one count to the next.
    const compte = (n: Niveau) =>
      compteNiveau(boulangerie, SOCLE_EMBARQUE, { ...reponses }, { ...params }, n, offres);
    // manquePourMonter ignores the current level and counts for the target n, so the same helper
    // serves both the project's level and the next one.
    const manque = (n: Niveau) =>
      manquePourMonter(boulangerie, SOCLE_EMBARQUE, reponses, params, niveau, n, offres).total;
    // At level 4 this is 5, which is no level: pourMonter is then null, as in suiviNiveaux, which
    // finds no state after the last one.
    const suivant = niveau + 1;
    // The bare division needs questions at each level: a total of 0 would give NaN here, where
    // suiviNiveaux gives 0.
    return {
      avancement: NIVEAUX.map((n) => compte(n).faites / compte(n).total),
      restantes: manque(niveau),
      pourMonter: estNiveau(suivant) ? manque(suivant) : null,
    };
  }

  test.each([true, false])(
    'an offer that she aims at asks as many questions as home says that are left (stories: %s)',
    (raconteTout) => {
      const maniere = { choix: 'premier', raconteTout, passeCeQuiPeutLEtre: false } as const;
      const fini = [...entretienComplet(boulangerie, SOCLE_EMBARQUE, params, 1, maniere)].at(-1)!;
      const visee = offre('o', 1, ['m_toi', 'm_equipe']);
      // The second interview starts from the last answers of the first, so what it still asks
      // comes from aiming at the offer.
      const suite = { ...maniere, dejaRepondu: fini.reponses };
      const etapes = [...entretienComplet(boulangerie, SOCLE_EMBARQUE, params, 1, suite, [visee])];
      // The finished state is compared too: that is the moment when the offer is added and nothing
      // has yet been answered for it.
      for (const { reponses } of [fini, ...etapes]) {
        const [orientee] = orienter(boulangerie, SOCLE_EMBARQUE, [visee], reponses, params);
        const { restantes } = suiviNiveaux(boulangerie, SOCLE_EMBARQUE, reponses, params, 1, [
          visee,
        ]);
        // If orienter returned no offer, undefined would not equal the number and the test would
        // fail.
        expect(orientee?.questionsRestantes).toBe(restantes);
      }
    },
  );

  test('the shared states give what each figure gives alone, all along an interview', () => {
    const maniere = { choix: 'dernier', raconteTout: false, passeCeQuiPeutLEtre: true } as const;
    const etapes = [...entretienComplet(boulangerie, SOCLE_EMBARQUE, params, 4, maniere)];
    const offres = [offre('o', 1, ['m_pret', 'm_equipe'])];
    // One state in nine is enough to follow the interview. Each is compared eight times: four
    // levels, without and with the offer.
    for (const { reponses } of etapes.filter((_, i) => i % 9 === 0)) {
      for (const niveau of NIVEAUX) {
        for (const visees of [[], offres]) {
          expect(
            suiviNiveaux(boulangerie, SOCLE_EMBARQUE, reponses, params, niveau, visees),
          ).toEqual(suiviDirect(reponses, niveau, visees));
        }
      }
    }
  });

  test('while the facts of a story wait, it is the one thing left, not what it may answer', () => {
    const questions = [recit('besoin', ['montant', 'usage']), rattrapage('montant')];
    const socle = socleEssai({ modules: [moduleEssai('m', [...questions, rattrapage('usage')])] });
    const restantes = (reponses: Reponses) =>
      suiviNiveaux(modeleEssai({}), socle, reponses, params, 1).restantes;
    const recue = { q_recit_besoin: 'Deux fours' };
    const comprise = { ...recue, 'x:montant': 300, 'x:usage': 'fours' };
    const aLire = { 'faits:q_recit_besoin': true };
    // In order: the untold story is 1 question; told but waiting for confirmation, it is still 1;
    // told with neither fact known, the two catch-up questions make 2; with both facts known, 0
    // are left.
    expect([{}, { ...recue, ...aLire }, recue, comprise].map(restantes)).toEqual([1, 1, 2, 0]);
    // Told anew.
    expect(restantes({ ...comprise, ...aLire })).toBe(1);
  });

  test('without a base only the trade counts, and a level without questions is at 0', () => {
    const modele = modeleEssai({
      entretien: [question('a', 'texte', { niveau: 2 }), question('b', 'texte', { niveau: 3 })],
    });
    // Level 1 has no question, so 0 and not a division by zero. Level 2 has q_a, answered: 1.
    // Levels 3 and 4 add q_b, unanswered: 1 of 2. pourMonter is null for want of a base, although
    // level 4 exists.
    expect(suiviNiveaux(modele, null, { q_a: 'x' }, params, 3)).toEqual({
      avancement: [0, 1, 0.5, 0.5],
      restantes: 1,
      pourMonter: null,
    });
  });
});

test('half a minute a question, two a story, and at least one', () => {
  const modele = modeleEssai({ entretien: [question('a', 'texte')] });
  const socle = socleEssai({
    modules: [
      moduleEssai('m', [
        ...['r1', 'r2', 'r3'].map((id) => recit(id, ['fait'])),
        ...['b1', 'b2', 'b3', 'b4'].map((id) => questionSocle(id, 'texte')),
      ]),
    ],
  });
  const manque = (avec: typeof socle | null, reponses: Reponses) =>
    manquePourMonter(modele, avec, reponses, params, 1, 2);
  // One question makes half a minute, which Math.round takes up to 1.
  expect(manque(null, {})).toEqual({ metier: 1, socle: 0, recits: 0, total: 1, minutes: 1 });
  // 4 / 2 + 2 × 3 = 8 minutes; the trade's question is answered and adds nothing.
  expect(manque(socle, { q_a: 'x' })).toEqual({
    metier: 0,
    socle: 4,
    recits: 3,
    total: 7,
    minutes: 8,
  });
  // The floor of one minute does not apply when nothing is missing.
  expect(manque(null, { q_a: 'x' }).minutes).toBe(0);
});

test('a level is reached when complete and not above the project’s', () => {
  const etats = (actuel: Niveau, avancement: readonly number[], propose: Niveau) =>
    NIVEAUX.map((niveau) => etatDuNiveau(niveau, actuel, avancement, propose)).join(' ');
  // Levels 1 and 2 are full and not above the current level 2; level 3 is the proposed one; level
  // 4 is neither.
  expect(etats(2, [1, 1, 0.4, 0], 3)).toBe('atteint atteint propose verrouille');
  // Level 2 is unfinished but current, so it stays "propose". The list stops at three figures: the
  // missing fourth counts as 0.
  expect(etats(2, [1, 0.5, 1], 3)).toBe('atteint propose propose verrouille');
  // Being full is not enough: levels 2 to 4 are above the current level. Level 1 is full too, but
  // the proposed level is tested first.
  expect(etats(1, [1, 1, 1, 1], 1)).toBe('propose verrouille verrouille verrouille');
});

test('100 % only when nothing is missing', () => {
  // 0.999 must not round up to 100, and 0.29 × 100 falls just under 29 in floating point, which
  // the tiny addition makes up for. A fraction above 1 is held at 100.
  expect([0, 0.29, 0.5, 0.999, 1, 1.2].map(pourcentEntier)).toEqual([0, 29, 50, 99, 100, 100]);
});

test('the most demanding offer sets the level, the first on ties', () => {
  const [a, b, c] = [offre('a', 2), offre('b', 3), offre('c', 3)];
  // b replaces a because 3 > 2, then stays against c, since an equal minimum does not dislodge the
  // offer already held.
  expect(propositionPourDossier(3000, [a, b, c])).toMatchObject({
    niveau: 3,
    raison: 'offre',
    offre: b,
  });
  expect(propositionPourDossier(null)).toMatchObject({
    niveau: 1,
    offre: null,
    minimumOffre: null,
  });
});

test('the level of an older project is read under its old name', () => {
  // A valid niveau wins over palier; 7 is out of range, so palier is read instead; the text '3' is
  // no level, and null has none, so both fall back to 1.
  expect(
    [{ niveau: 2, palier: 3 }, { niveau: 7, palier: 3 }, { palier: '3' }, null].map(lireNiveau),
  ).toEqual([2, 3, 1, 1]);
  // The old keys disappear, and the measured level 7 is dropped from the list.
  expect(migrerDossierNiveau({ id: 'p', palier: 3, paliersMesures: [1, 2, 7] })).toEqual({
    id: 'p',
    niveau: 3,
    niveauxMesures: [1, 2],
  });
  // When both lists exist, the new one is kept as it is and the old one is not merged into it.
  expect(migrerDossierNiveau({ niveau: 4, niveauxMesures: [4], paliersMesures: [1] })).toEqual({
    niveau: 4,
    niveauxMesures: [4],
  });
  expect(migrerDossierNiveau({})).toEqual({ niveau: 1 });
});

describe('sentences', () => {
  // The amount is passed twice: once to choose the level, once to word the reason.
  const proposition = (montant: number | null, offres: readonly Offre[] = []) =>
    phraseRaison(propositionPourDossier(montant, offres), montant);

  // An amount of null means not told yet, while 0 means no money asked: each has its own sentence.
  // In phraseEtatProjet, questions left at the current level are told before those for the next
  // one.
  test.each([
    [
      proposition(null),
      'Tu n’as pas encore dit combien tu cherches : on commence par le plan de base.',
    ],
    [proposition(0), 'Tu ne demandes pas d’argent : le plan de base suffit.'],
    [proposition(8000), 'Tu veux 8 000 $. Un plan moyen suffit.'],
    [proposition(null, [offre('a', 3)]), 'L’offre Crédit artisan demande un plan avancé.'],
    [
      proposition(10, [offre('a', 3)]),
      'L’offre Crédit artisan demande un plan avancé, même pour ce montant.',
    ],
    [phraseManque(0, 4), 'Tu as déjà tout ! On écrit ton plan expert.'],
    [phraseManque(1, 2), 'Il manque 1 réponse pour un plan moyen.'],
    [
      phraseEtatProjet(1, { restantes: 2, pourMonter: 5 }),
      'Il te reste 2 questions pour finir le plan de base.',
    ],
    [
      phraseEtatProjet(1, { restantes: 0, pourMonter: 5 }),
      'Il manque 5 réponses pour un plan moyen.',
    ],
    [phraseEtatProjet(1, { restantes: 0, pourMonter: 0 }), 'Ton plan de base est prêt.'],
    [phraseEtatProjet(4, { restantes: 0, pourMonter: null }), 'Ton plan expert est prêt.'],
    [phraseSeuil(1), 'Moins de 5 000 $'],
    [phraseSeuil(2), 'De 5 000 à 50 000 $'],
    [phraseSeuil(4), 'Plus de 200 000 $'],
  ])('%s', (ecrite, attendue) => expect(ecrite).toBe(attendue));
});
