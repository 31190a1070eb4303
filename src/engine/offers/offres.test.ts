/*
 * Tests what an offer covers and what it makes of the base: its range in dollars and in words, the
 * modules and questions asked at a level or for targeted offers, and the sections, documents,
 * parameters and rules of its programme. Small made-up bases keep the expected lists short, while
 * the programme of one offer is tested on SOCLE_EMBARQUE with its sections replaced. The last
 * cases check the level an offer needs and the questions left when a project climbs from one level
 * to another.
 */
import { fr } from '../../data/schema';
import type { Offre } from '../../data/schema-offre';
import type { SectionSocle } from '../../data/schema-socle';
import { SOCLE_EMBARQUE } from '../../data/socle';
import { modeleEssai, question } from '../../../testing/modeleEssai';
import { offreEssai } from '../../../testing/offreEssai';
import { avecRemboursement } from '../finances/pret';
import { blocageNiveau } from './offres';
import { montantOffreUsd, texteMontantOffre } from '../interview/montantOffre';
import { parcoursFinancement, parcoursNiveau, programmeOffre } from '../interview/parcours';
import { questionsPourMonter } from '../interview/etatNiveau';
import { questionsProgramme, type Programme } from '../interview/questionsProgramme';
import type { Reponses } from '../formulas/reponses';
import {
  moduleEssai,
  questionSocle,
  rattrapage,
  recit,
  socleEssai,
} from '../../../testing/socleEssai';

const params = { taux_usd_cdf: 2800, ville: 'Goma', date_jour: '2026-03-05' };

const offre = (reste: Partial<Offre> = {}) => offreEssai('o1', reste);

const ids = (programme: Programme) => programme.modules.map(({ id }) => id);
const idsQuestions = (programme: Programme) =>
  questionsProgramme(programme).map((paire) => paire.question.id);

describe('amounts', () => {
  // With both fields set, montant wins: 10 000 000 FC at 2800 gives a top of 3571.43 dollars, not
  // the 2 of montant_usd.
  const enFrancs = offre({
    montant: { min: 10_000, max: 10_000_000, devise: 'CDF' },
    montant_usd: { min: 1, max: 2 },
  });
  const enDollars = offre({ montant_usd: { min: 500, max: 5000 } });

  test('francs become dollars at a known rate, and are unknown without one', () => {
    expect(montantOffreUsd(enFrancs, 2800)?.max).toBeCloseTo(3571.43, 2);
    expect([montantOffreUsd(enFrancs), montantOffreUsd(enFrancs, 0)]).toEqual([null, null]);
    expect(montantOffreUsd(enDollars)).toEqual({ min: 500, max: 5000 });
    // The plain test offer runs from 0 to the largest safe integer, which here means no limit.
    expect(montantOffreUsd(offre())).toEqual({ min: 0, max: 2 ** 53 - 1 });
  });

  // The dollars in brackets are rounded, 10 000 / 2800 = 3.57 to 4, and they vanish when the rate
  // is 0.
  test.each([
    [enDollars, 2800, 'de 500 $ à 5 000 $'],
    [enFrancs, 2800, 'de 10 000 FC à 10 000 000 FC (≈ 4 $ à 3 571 $)'],
    [enFrancs, 0, 'de 10 000 FC à 10 000 000 FC'],
    // No one should read the largest number there is.
    [offre(), 2800, 'montant à convenir'],
  ])('%#: written for a reader', (o, taux, ecrit) => {
    expect(texteMontantOffre(o, taux)).toBe(ecrit);
  });
});

describe('programmes of offers and levels', () => {
  const socle = socleEssai({
    modules: [
      moduleEssai('besoin', [
        questionSocle('besoin', 'texte'),
        questionSocle('besoin_3', 'texte', { niveau: 3 }),
      ]),
      moduleEssai('sans_niveau', [questionSocle('a', 'texte')], { niveau: undefined }),
      moduleEssai('banque', [questionSocle('b', 'texte')], { niveau: 3 }),
      moduleEssai('vide', [questionSocle('c', 'texte', { niveau: 4 })], { niveau: 2 }),
      moduleEssai('sans_question', []),
    ],
  });
  // It names m_banque before m_sans_niveau, the reverse of the base, so the result shows whose
  // order wins.
  const exigeante = offre({
    modules_requis: ['m_banque', 'm_sans_niveau'],
    questions_supplementaires: [
      moduleEssai('propre', [questionSocle('propre', 'texte', { niveau: 4 })]),
    ],
  });
  const autre = offre({ id: 'o2', modules_requis: ['m_banque'] });

  test('a level takes its own modules and questions', () => {
    expect(idsQuestions(parcoursNiveau(socle, 1))).toEqual(['q_besoin']);
    // m_vide is of level 2, but its only question is of level 4: a module with nothing to ask at
    // this level is left out.
    expect(ids(parcoursNiveau(socle, 2))).toEqual(['m_besoin']);
    expect(idsQuestions(parcoursNiveau(socle, 3))).toEqual(['q_besoin', 'q_besoin_3', 'q_b']);
    expect(ids(parcoursNiveau(socle, 4))).toEqual(['m_besoin', 'm_banque', 'm_vide']);
  });

  test('what a targeted offer requires comes whole, once, in the base’s order', () => {
    const programme = parcoursNiveau(socle, 1, [exigeante, autre]);
    expect(programme.id).toBe('niveau_1+o1+o2');
    // m_sans_niveau has no level and m_banque is of level 3; both come in because an offer
    // requires them, m_banque once for two offers. The offer's own module goes last, its id
    // prefixed with the offer's.
    expect(ids(programme)).toEqual(['m_besoin', 'm_sans_niveau', 'm_banque', 'o1:m_propre']);
    expect(idsQuestions(programme)).toEqual(['q_besoin', 'q_a', 'q_b', 'q_propre']);
  });

  test('without an offer only the need is asked', () => {
    const programme = parcoursFinancement(socle, []);
    expect([programme.id, ...ids(programme)]).toEqual(['orientation', 'm_besoin']);
    expect(parcoursFinancement(socle, [autre, exigeante])).toMatchObject({
      id: 'o2+o1',
      financeur: 'COOPEC Umoja, COOPEC Umoja',
    });
  });
});

describe('programme of one offer', () => {
  const section = (cle: string, titre = cle): SectionSocle => ({
    cle,
    titre,
    gabarit: '',
    consignes_ia: '',
  });
  const socle = {
    ...SOCLE_EMBARQUE,
    sections_zr: [section('projet'), section('pret'), section('equipe')],
  };
  const titres = (reste: Partial<Offre>) =>
    programmeOffre(socle, offre(reste)).sections_zr.map(({ titre }) => titre);

  test('its headings order the sections, and its own sections win', () => {
    const sections_supplementaires = [section('impact'), section('pret', 'Le prêt')];
    expect(titres({})).toEqual(['projet', 'pret', 'equipe']);
    expect(titres({ rubriques: [] })).toEqual(['projet', 'pret', 'equipe']);
    // Without headings, the offer's pret replaces the base's in its place and impact is added at
    // the end.
    expect(titres({ sections_supplementaires })).toEqual(['projet', 'Le prêt', 'equipe', 'impact']);
    // With headings, a base section that is not named goes (equipe), an unknown heading is
    // ignored, and the offer's own impact is kept at the end though unnamed.
    expect(
      titres({ sections_supplementaires, rubriques: ['pret', 'nulle_part', 'projet'] }),
    ).toEqual(['Le prêt', 'projet', 'impact']);
  });

  test('an empty list of documents keeps none of the base’s, a missing one keeps them all', () => {
    const pieces = (pieces_requises?: readonly string[]) =>
      programmeOffre(socle, offre({ pieces_requises })).pieces_justificatives.length;
    expect([pieces(), pieces([]), pieces(['rccm'])]).toEqual([
      SOCLE_EMBARQUE.pieces_justificatives.length,
      0,
      1,
    ]);
  });

  test('its parameters and rules take the place of the base’s', () => {
    const programme = programmeOffre(
      socle,
      offre({
        nature: 'garantie',
        montant: { min: 1, max: 2, devise: 'CDF' },
        parametres: { taux_impot: 0.1, taux_retenu_garanties: { maison: 0.8 } },
        regles_eligibilite: [
          { id: 'age', eligible_si: 'age > 18 ou parrain', message_si_non: fr('Trop jeune.') },
        ],
      }),
    );
    // The brackets let "non" cover the whole condition; without them it could bear on age > 18
    // alone. The dollar range is not 1 to 2, as those are francs and no rate is given.
    expect(programme).toMatchObject({
      id: 'o1',
      nature: 'pret_garanti',
      montant_usd: { min: 0, max: 2 ** 53 - 1 },
      eligibilite: [{ id: 'age', bloque_si: 'non (age > 18 ou parrain)' }],
      parametres: { taux_impot: 0.1, age_max_jeune: 35 },
    });
    // The nested table is merged key by key: maison comes from the offer, stock stays from the
    // base.
    expect(programme.parametres.taux_retenu_garanties).toMatchObject({ maison: 0.8, stock: 0.3 });
    expect(programmeOffre(socle, offre({ nature: 'participation' })).nature).toBe('subvention');
  });
});

test('an offer above the project’s level says which plan it takes', () => {
  const banque = offre({ partenaire: { nom: 'B', type: 'banque' } });
  expect(blocageNiveau(banque, 2)).toEqual({
    id: 'niveau_insuffisant',
    message: 'Cette offre demande un plan avancé. Continue, tes réponses sont gardées.',
  });
  expect(blocageNiveau(banque, 3)).toBeNull();
  expect((['garantie', 'subvention', 'participation'] as const).map(avecRemboursement)).toEqual([
    true,
    false,
    false,
  ]);
});

// Traced for the climb from 1 to 2: with nothing told, the story counts once and q_autre alone
// remains in the base; with the story told, its two catch-up questions join q_autre, making 3;
// with x:a known, only the one for b remains beside q_autre, making 2.
test.each<[string, Reponses, { metier: number; socle: number; recits: number }]>([
  ['what an untold story may say does not count', {}, { metier: 1, socle: 1, recits: 1 }],
  ['once told, what it left out does', { q_recit_x: 'Moi' }, { metier: 1, socle: 3, recits: 0 }],
  ['one fact makes it told', { 'x:a': 'oui' }, { metier: 1, socle: 2, recits: 0 }],
  ['answers do not count', { q_autre: 'x', q_m: 1 }, { metier: 0, socle: 0, recits: 1 }],
])('questions left: %s', (_cas, reponses, attendu) => {
  // The question of level 3 lies beyond the climb, so metier stays at 1 or less.
  const modele = modeleEssai({
    entretien: [question('m', 'nombre'), question('m3', 'nombre', { niveau: 3 })],
  });
  const questions = [recit('x', ['a', 'b']), rattrapage('a'), rattrapage('b')];
  const socle = socleEssai({
    modules: [moduleEssai('x', [...questions, questionSocle('autre', 'texte')])],
  });
  expect(questionsPourMonter(modele, socle, reponses, params, 1, 2)).toEqual(attendu);
});
