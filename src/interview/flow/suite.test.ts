/*
 * Follows the state of the interview's thread from one step to the next. ouvrirFil gives a first
 * state, and valider or validerFaits return a new one together with what the project must keep.
 * questionMontree then tells which question shows, and ramene whether to lead back to where she
 * came from. After an answer the remarks come first, then the invitations to show documents, and
 * only then the next question. Several tests go on twice from the same state, so a step must not
 * alter the one that it receives.
 */
import type { QuestionSocle } from '../../data/schema-socle';
import { PASSEE, VOCAL_EN_ATTENTE, type Reponses } from '../../engine/formulas/reponses';
import { cleFaitsEnAttente } from '../../engine/interview/questionsProgramme';
import { questionSocle, recit } from '../../../testing/socleEssai';
import type { ValeurReponse } from '../answers/valeurReponse';
import {
  apresProposition,
  apresReponse,
  avecListesDites,
  corriger,
  montrer,
  ouvrirFil,
  questionMontree,
  quitter,
  ramene,
  valider,
  validerFaits,
  type EtatFil,
  type Suite,
} from './suite';

const prix = questionSocle('prix', 'montant');
const nom = questionSocle('nom', 'vocal');
/**
 * The story can tell one fact, kept as x:montant, whose short question is q_montant.
 */
const besoin = recit('besoin', ['montant']);

/**
 * With verifiee null no question is held on screen, which leaves room for the next one.
 */
const SUIVANTE = { verifiee: null };
const A_LIRE = { [cleFaitsEnAttente(besoin.id)]: true };
/**
 * False is not the same as having no key: the facts are still unread but no longer hold her up.
 * Validating the same text again turns it back to true, even with an x:montant from an earlier
 * telling.
 */
const RESTE_A_LIRE = { [cleFaitsEnAttente(besoin.id)]: false };

interface Cas {
  readonly question: QuestionSocle;
  readonly valeur: ValeurReponse;
  readonly reponses?: Reponses;
  readonly vocal?: true;
  /** What the project does, then what shows. */
  readonly garde: Omit<Suite, 'etat'>;
  /**
   * Checked as a subset of the state, whereas garde must match in full; an empty garde means that
   * the project has nothing to write.
   */
  readonly montre: Partial<EtatFil>;
}

const RECIT_GARDE = { reponses: { [besoin.id]: 'Un four' }, vocalClos: false, recitConfirme: true };
/**
 * The spread is shallow, so reponses is replaced whole and must repeat the story's text beside the
 * flag.
 */
const RECIT_A_LIRE = { ...RECIT_GARDE, reponses: { [besoin.id]: 'Un four', ...A_LIRE } };

// For a story whose text is unchanged, a fact key that is present, even null, prevents a new
// reading, and so do answers to all its short questions. One answer out of two does not, nor does
// an empty list alone, nor facts beside a flag at false. A changed text is read despite x:montant.
// It also clears a short question that was passed, by setting it to null, but leaves an answered
// one alone.
test.each<[string, Cas]>([
  [
    'a figure is kept, and the next question comes',
    {
      question: prix,
      valeur: 5,
      garde: { reponses: { q_prix: 5 }, vocalClos: false, recitConfirme: false },
      montre: SUIVANTE,
    },
  ],
  [
    'a text without facts closes its recording',
    {
      question: nom,
      valeur: 'Chez Béa',
      reponses: { q_nom: VOCAL_EN_ATTENTE },
      vocal: true,
      garde: { reponses: { q_nom: 'Chez Béa' }, vocalClos: true, recitConfirme: true },
      montre: SUIVANTE,
    },
  ],
  [
    'a recording that waits for its text lets her go on',
    {
      question: nom,
      valeur: VOCAL_EN_ATTENTE,
      reponses: { q_nom: VOCAL_EN_ATTENTE },
      vocal: true,
      garde: {},
      montre: SUIVANTE,
    },
  ],
  [
    'a recording that waits to replace an answer leaves it as it is',
    {
      question: nom,
      valeur: VOCAL_EN_ATTENTE,
      reponses: { q_nom: 'Chez Béa' },
      vocal: true,
      garde: {},
      montre: SUIVANTE,
    },
  ],
  [
    'a story is kept before its facts are read',
    {
      question: besoin,
      valeur: 'Un four',
      vocal: true,
      garde: { ...RECIT_A_LIRE, vocalClos: true },
      montre: SUIVANTE,
    },
  ],
  [
    'a story whose facts are there, confirmed as it was, is not read again',
    {
      question: besoin,
      valeur: 'Un four',
      reponses: { [besoin.id]: 'Un four', 'x:montant': 300 },
      garde: RECIT_GARDE,
      montre: SUIVANTE,
    },
  ],
  [
    'nor is one whose short questions she has answered',
    {
      question: besoin,
      valeur: 'Un four',
      reponses: { [besoin.id]: 'Un four', q_montant: 300 },
      garde: RECIT_GARDE,
      montre: SUIVANTE,
    },
  ],
  [
    'a story told without a network is read when she comes back to it',
    {
      question: besoin,
      valeur: 'Un four',
      reponses: { [besoin.id]: 'Un four' },
      garde: RECIT_A_LIRE,
      montre: SUIVANTE,
    },
  ],
  [
    'also when she has answered one of its short questions since',
    {
      question: recit('besoin', ['montant', 'objet']),
      valeur: 'Un four',
      reponses: { [besoin.id]: 'Un four', q_montant: 300 },
      garde: RECIT_A_LIRE,
      montre: SUIVANTE,
    },
  ],
  [
    'not one from which she removed what it had not meant',
    {
      question: besoin,
      valeur: 'Un four',
      reponses: { [besoin.id]: 'Un four', 'x:montant': null, q_montant: [] },
      garde: RECIT_GARDE,
      montre: SUIVANTE,
    },
  ],
  [
    'also when it was told anew, and an earlier telling was read',
    {
      question: besoin,
      valeur: 'Un four',
      reponses: { [besoin.id]: 'Un four', 'x:montant': 300, ...RESTE_A_LIRE },
      garde: RECIT_A_LIRE,
      montre: SUIVANTE,
    },
  ],
  [
    'also when she had said that she has none of what it may tell',
    {
      question: besoin,
      valeur: 'Un four',
      reponses: { [besoin.id]: 'Un four', q_montant: [] },
      garde: RECIT_A_LIRE,
      montre: SUIVANTE,
    },
  ],
  [
    'nor is one written out after she has answered its short questions',
    {
      question: besoin,
      valeur: 'Un four',
      reponses: { [besoin.id]: VOCAL_EN_ATTENTE, q_montant: 300 },
      vocal: true,
      garde: { ...RECIT_GARDE, vocalClos: true },
      montre: SUIVANTE,
    },
  ],
  [
    'a story that she changes is read anew',
    {
      question: besoin,
      valeur: 'Un four',
      reponses: { [besoin.id]: 'Deux fours', 'x:montant': 300 },
      garde: RECIT_A_LIRE,
      montre: SUIVANTE,
    },
  ],
  [
    'it may tell what she had passed, and had not answered',
    {
      question: recit('besoin', ['montant', 'objet']),
      valeur: 'Un four',
      reponses: { [besoin.id]: 'Deux fours', q_montant: PASSEE, q_objet: 'Un four' },
      garde: { ...RECIT_A_LIRE, reponses: { ...RECIT_A_LIRE.reponses, q_montant: null } },
      montre: SUIVANTE,
    },
  ],
  [
    'passing a question that she had answered leaves her answer',
    { question: prix, valeur: PASSEE, reponses: { q_prix: 5 }, garde: {}, montre: SUIVANTE },
  ],
  [
    'a skipped story is not read',
    {
      question: besoin,
      valeur: PASSEE,
      garde: { reponses: { [besoin.id]: PASSEE }, vocalClos: false, recitConfirme: false },
      montre: SUIVANTE,
    },
  ],
])('%s', (_cas, { question, valeur, reponses = {}, vocal, garde, montre }) => {
  // Only the presence of a recording matters here: a text that arrives with one expects vocalClos
  // true, without one false.
  const vocaux: Record<string, string> = vocal ? { [question.id]: 'file:///vocal.m4a' } : {};
  const { etat, ...reste } = valider(ouvrirFil(null), { reponses, vocaux }, question, valeur);
  // toEqual treats an undefined property as absent, so an empty garde also accepts fields returned
  // as undefined.
  expect(reste).toEqual(garde);
  expect(etat).toMatchObject(montre);
});

const PROJET = { reponses: {}, vocaux: {} };

/** What the interview shows, by the question's id, when `next` is the next one. */
function montree(etat: EtatFil, reponses: Reponses = {}): string | undefined {
  // The next question is the fourth, q_suivante. The abandoned story can be found by its id but is
  // not among the questions asked, which is what the last rows on stories rely on.
  const posees = [prix, nom, besoin, questionSocle('suivante', 'texte')].map(posee);
  const toutes = [...posees, posee(abandonnee)];
  const trouver = (id: string | null) => toutes.find(({ question }) => question.id === id) ?? null;
  return questionMontree(etat, reponses, { posees, prochaine: posees[3]! }, trouver)?.question.id;
}

/**
 * montree reads this constant only when a test runs, so it may stand below it. The story of the
 * given-up offer is read by a table while the file loads, and must come before that table.
 */
const posee = (question: QuestionSocle) => ({ question, module: null });

const RACONTEE = { [besoin.id]: 'Un four', ...A_LIRE };

/** The story of an offer that she has given up. */
const abandonnee = recit('garanties', ['garanties']);
const ABANDONNEE = { [abandonnee.id]: 'Ma moto', [cleFaitsEnAttente(abandonnee.id)]: true };

// What she looks at, or what lies under a correction, goes before a story whose facts wait, and
// that story before the next question. Reading her answers again shows no question, except a story
// waiting for its facts, even one no longer asked. Outside that reading the same story is passed
// over, as is an id that matches nothing.
test.each<[string, Partial<EtatFil>, Reponses, string | undefined]>([
  ['the next one', {}, {}, 'q_suivante'],
  ['a story whose facts wait', {}, RACONTEE, besoin.id],
  [
    'not one that she has recorded anew',
    {},
    { ...A_LIRE, [besoin.id]: VOCAL_EN_ATTENTE },
    'q_suivante',
  ],
  ['the one that she looks at', { verifiee: prix.id }, RACONTEE, prix.id],
  [
    'the one under a correction',
    { correction: { questionId: prix.id, dessous: nom.id } },
    RACONTEE,
    nom.id,
  ],
  ['none while she reads her answers again', { relit: true }, {}, undefined],
  ['but a story that she has told anew there', { relit: true }, ABANDONNEE, abandonnee.id],
  ['the next one, for a story that is asked no more', {}, ABANDONNEE, 'q_suivante'],
  ['the next one, for a question that is gone', { verifiee: 'q_disparue' }, {}, 'q_suivante'],
])('it shows %s', (_cas, etat, reponses, attendue) => {
  expect(montree({ ...ouvrirFil(null), ...etat }, reponses)).toBe(attendue);
});

test('opened on a question, it leads back once that question is answered, and only then', () => {
  const ouvert = ouvrirFil(prix.id);
  expect(ramene(valider(ouvert, PROJET, prix, 5).etat, {})).toBe(true);
  // Another answer corrected over it.
  const corrigee = valider(ouvert, PROJET, nom, 'Béa').etat;
  // The correction leaves her on q_prix, the question for which the thread was opened, with the
  // way back still ahead.
  expect([ramene(corrigee, {}), montree(corrigee)]).toEqual([false, prix.id]);
  // "Question d'avant" first: the interview goes on from there, for good.
  const avant = valider(montrer(ouvert, nom.id), PROJET, nom, 'Béa').etat;
  // Moving to another question and answering it gives up the way back: answering q_prix afterwards
  // no longer restores it.
  const plusTard = valider(montrer(avant, prix.id), PROJET, prix, 5).etat;
  expect([avant, plusTard].map((etat) => [ramene(etat, {}), montree(etat)])).toEqual([
    [false, 'q_suivante'],
    [false, 'q_suivante'],
  ]);
});

test('a remark on the answer for which it was opened may send her elsewhere first', () => {
  const remarquer = () => ({ messages: [message], propositions: [] });
  const { etat } = valider(ouvrirFil(prix.id), PROJET, prix, 5, remarquer);
  // The remark is still to be read, so answering q_prix does not lead back yet and q_prix stays on
  // screen.
  expect([ramene(etat, {}), montree(etat)]).toEqual([false, prix.id]);
  // The messages are cleared by hand, as when she leaves the remark. q_nom is corrected over
  // q_prix, and once it is answered the way back opens.
  const verifie = corriger({ ...etat, messages: null }, nom.id, posee(nom).question, prix.id);
  expect(ramene(valider(verifie, PROJET, nom, 'Béa').etat, {})).toBe(true);
});

test('back on an earlier question, she stays there while she corrects another answer over it', () => {
  // Here derniere and verifiee name the same question: she has come back to it without having
  // answered it again.
  const revenue = { ...ouvrirFil(null), verifiee: prix.id, derniere: prix.id };
  const corrigee = valider(revenue, PROJET, nom, 'Béa', () => ({
    messages: [message],
    propositions: [],
  }));
  // Leaving the remark on the corrected answer must not count as finishing q_prix, so verifiee
  // keeps it.
  const { etat } = apresReponse({ ...corrigee.etat, messages: null });
  expect(etat.verifiee).toBe(prix.id);
  // A remark on her answer may lead to a correction: that one does not bring the question back.
  const repondue = valider(etat, PROJET, prix, 5, () => ({
    messages: [message],
    propositions: [],
  }));
  // This time q_prix itself was answered before the correction, so nothing is left to return to.
  expect(valider(repondue.etat, PROJET, nom, 'Béatrice').etat).toMatchObject(SUIVANTE);
});

test('a story leads on once its facts are confirmed, whatever she corrects meanwhile', () => {
  const raconte = valider(ouvrirFil(besoin.id), PROJET, besoin, 'Un four').etat;
  const ailleurs = valider(montrer(raconte, prix.id), PROJET, prix, 5).etat;
  // Whether she stays on the story or answers q_prix in between, the flag at true keeps the way
  // back shut and shows the story.
  for (const etat of [raconte, ailleurs]) {
    expect([ramene(etat, RACONTEE), montree(etat, RACONTEE)]).toEqual([false, besoin.id]);
  }
  // With a fact confirmed, the answers to keep are the facts alone, without the flag.
  const { etat, reponses } = validerFaits(ailleurs, besoin.id, { 'x:montant': 300 });
  expect(reponses).toEqual({ 'x:montant': 300 });
  // These answers no longer carry the waiting flag, and that is what lets the thread lead back.
  expect(ramene(etat, { [besoin.id]: 'Un four' })).toBe(true);
});

test('a story that she has confirmed is not put to her again after a remark on it', () => {
  const remarquer = () => ({ messages: [message], propositions: [] });
  const confirmee = validerFaits(montrer(ouvrirFil(null), besoin.id), besoin.id, {}, remarquer);
  // Confirming without any fact leaves the flag at false, so the story can still be read later.
  expect(confirmee.reponses).toEqual(RESTE_A_LIRE);
  const { etat } = confirmee;
  const verifie = corriger({ ...etat, messages: null }, prix.id, prix, 'q_suivante');
  // montree gets no answers here, so only the state itself could bring the story back.
  expect(montree(valider(verifie, PROJET, prix, 5).etat)).toBe('q_suivante');
});

test('passing what she had only come to see leaves what her story told of it', () => {
  const taux = questionSocle('taux', 'nombre', { variable: 'taux' });
  const projet = { ...PROJET, reponses: { 'x:taux': 0.24 } };
  const suite = valider(montrer(ouvrirFil(null), taux.id), projet, taux, PASSEE);
  // An undefined reponses means that no PASSEE is written: the 0.24 from her story stands, and the
  // interview moves on.
  expect([suite.reponses, montree(suite.etat)]).toEqual([undefined, 'q_suivante']);
});

test('the interview comes back to what she is answering aloud, until it has its answer', () => {
  // parlee names the question that she is answering aloud. An answer given elsewhere keeps
  // verifiee on it, and its own answer releases it.
  const parle = { ...ouvrirFil(null), verifiee: nom.id, parlee: nom.id };
  const ailleurs = valider(parle, PROJET, prix, 5);
  expect(ailleurs.etat.verifiee).toBe(nom.id);
  expect(valider(ailleurs.etat, PROJET, nom, 'Béa').etat).toMatchObject(SUIVANTE);
  // Unless a correction has taken that question away.
  const sansElle = quitter(ailleurs.etat, nom.id);
  expect([sansElle, valider(sansElle, PROJET, prix, 5).etat].map((etat) => montree(etat))).toEqual([
    'q_suivante',
    'q_suivante',
  ]);
});

const message = { id: 'cher', message: 'C’est cher.', conseil: true, revoir: null };
/**
 * Only the theme is filled in, since the steps tested here sort the invitations by it; the cast
 * covers the other fields.
 */
const inviter = (theme: string) =>
  ({ questionId: prix.id, prop: { theme } }) as EtatFil['propositions'][number];

test('after an answer come the remarks on it, then what it invites her to show, then the next question', () => {
  const propositions = [inviter('ventes'), inviter('besoin')];
  const remarquer = () => ({ messages: [message], propositions });
  const { etat } = valider(ouvrirFil(null), PROJET, prix, 5, remarquer);
  // While a remark shows, the invitations wait in enAttente and propositions stays empty;
  // apresReponse then moves them across.
  expect(etat).toMatchObject({
    messages: { questionId: prix.id, messages: [message] },
    enAttente: propositions,
    propositions: [],
  });
  const montree = apresReponse({ ...etat, messages: null });
  expect(montree.etat).toMatchObject({ enAttente: [], propositions });
  // True puts the theme off: the invitation goes and 'ventes' joins themesEcartes. False, further
  // down, removes the invitation without adding its theme.
  const reportee = apresProposition(montree.etat, true);
  expect(reportee.etat).toMatchObject({
    propositions: [inviter('besoin')],
    themesEcartes: ['ventes'],
  });
  const finie = apresProposition(reportee.etat, false);
  expect(finie.etat).toMatchObject({ ...SUIVANTE, propositions: [], themesEcartes: ['ventes'] });
});

test('opened on a question, it leads back after the last document', () => {
  const remarquer = () => ({ messages: [], propositions: [inviter('ventes')] });
  const { etat } = valider(ouvrirFil(prix.id), PROJET, prix, 5, remarquer);
  expect(ramene(etat, {})).toBe(false);
  // With no remark to read, the invitation can be dealt with straight from the state that valider
  // returned. Once it is gone the way back opens.
  expect(ramene(apresProposition(etat, true).etat, {})).toBe(true);
});

// An empty list means that she said she had none. A told fact that is neither null nor zero sets
// that answer to null; a list with an item stands, and a list never given stays absent. For loans
// the sign is the monthly total: 50 clears q_credits and also sets x:credits_en_cours to null, 0
// changes nothing.
test.each<[string, Reponses, Reponses, Reponses]>([
  [
    'a loan told since takes the place of "Je n\'en ai pas"',
    { 'x:credits_en_cours_mensuels_usd': 50 },
    { q_credits: [] },
    { 'x:credits_en_cours': null, 'x:credits_en_cours_mensuels_usd': 50, q_credits: null },
  ],
  ['no loan leaves it', { 'x:credits_en_cours_mensuels_usd': 0 }, { q_credits: [] }, {}],
  [
    'loans that she has listed stand',
    { 'x:credits_en_cours_mensuels_usd': 50 },
    { q_credits: [{}] },
    {},
  ],
  ['nothing was listed', { 'x:credits_en_cours_mensuels_usd': 50 }, {}, {}],
  ['so does a motorcycle', { 'x:garanties': [{}] }, { q_garanties: [] }, { q_garanties: null }],
  ['a story without one leaves it', { 'x:garanties': null }, { q_garanties: [] }, {}],
])('%s', (_cas, faits, reponses, changees) => {
  const question = { rattrapage: { credits_en_cours: 'q_credits', garanties: 'q_garanties' } };
  // The facts always come back whole, with the changed keys added to them.
  expect(avecListesDites(faits, question, reponses)).toEqual({ ...faits, ...changees });
});

test('a corrected answer takes its remarks away', () => {
  const { etat } = valider(ouvrirFil(null), PROJET, prix, 5, () => ({
    messages: [message],
    propositions: [],
  }));
  // The second call gives no remarks, and the first one's must not linger: messages belong to the
  // latest answer.
  expect(valider(etat, PROJET, prix, 3).etat.messages).toBeNull();
});

// A sheet needs a question that is asked now, that is not a story, and that has another one
// beneath it. If one of these fails, the question takes the whole screen through verifiee.
test.each<[string, Parameters<typeof corriger>[2], string | null, Partial<EtatFil>]>([
  ['an amount', prix, 'q_nom', { correction: { questionId: 'q', dessous: 'q_nom' } }],
  ['a story', besoin, 'q_nom', { verifiee: 'q' }],
  ['an answer to what is not asked now', undefined, 'q_nom', { verifiee: 'q' }],
  // There is nothing left to correct it over.
  ['an amount after the last question', prix, null, { verifiee: 'q' }],
])('%s is corrected in a sheet, or on the whole screen', (_cas, posee, dessous, montre) => {
  const ouvert = ouvrirFil(null);
  // Equality covers the whole state, so corriger may change nothing but the one field named in the
  // row.
  expect(corriger(ouvert, 'q', posee, dessous)).toEqual({ ...ouvert, ...montre });
});
