/*
 * Checks how photo answers that still hold an image address are found and turned into documents.
 * One set of answers, full of near misses, serves every test: the search must pick exactly two
 * photos from it, and those two are then migrated one at a time. The migration reaches the project
 * only through a set of operations, which the tests replace to make single steps fail. What
 * matters each time is the returned word, the answers afterwards, and the documents added or
 * removed.
 */
import type { Reponses } from '../engine/formulas/reponses';
import { modeleEssai, question } from '../../testing/modeleEssai';
import { pieceEssai } from '../../testing/pieceEssai';
import { moduleEssai, programmeEssai, questionSocle } from '../../testing/socleEssai';
import { aMigrer, migrerUnePhoto, type OperationsMigration } from './anciennesPhotos';
import { questionsPhoto } from './questionsPhoto';

const METIER = modeleEssai({
  entretien: [question('nom', 'texte'), question('photo_local', 'photo', { variable: undefined })],
});
/**
 * The variable defaults to the id. Passing an empty one, as the field x does, makes a photo with
 * no variable to be stored under.
 */
const champ = (id: string, type: 'photo' | 'texte', variable = id) => ({
  ...question(id, type),
  id,
  variable,
});
const PROGRAMME = programmeEssai({
  modules: [
    moduleEssai('papiers', [
      questionSocle('logo', 'photo'),
      questionSocle('garanties', 'liste', {
        element: [champ('nom', 'texte'), champ('qg_photo', 'photo'), champ('x', 'photo', '')],
      }),
    ]),
  ],
});
/**
 * Field x is a photo but is missing from the expected list, because a row of a list can hold a
 * photo only under a variable. The top-level photo_local has none either, yet is kept, as its
 * answer is stored under the question's own id.
 */
const QUESTIONS = questionsPhoto(METIER, PROGRAMME);

const IMAGE = 'file:///cache/local.jpg';
/**
 * Two answers are real cases: the local photo and the one of "four". The rest must be passed over:
 * an address under a text question, a photo already named as a document, a row without a photo,
 * and a list item that is not a row.
 */
const REPONSES: Reponses = {
  q_nom: 'file:///nom',
  q_photo_local: IMAGE,
  q_logo: 'piece:a',
  q_garanties: [{ nom: 'moto' }, 'file:///x', { nom: 'four', qg_photo: 'content://four' }],
};

test('old photos are found where a photo is asked', () => {
  expect(QUESTIONS).toEqual([
    { id: 'q_photo_local', variable: '', nature: 'lieu' },
    { id: 'q_logo', variable: 'logo', nature: 'logo' },
    {
      id: 'q_garanties',
      sousQuestionId: 'qg_photo',
      variable: 'qg_photo',
      nature: 'titre_garantie',
    },
  ]);
  // element is the position in the whole list. The "four" row is at 2 because the stray string at
  // 1 still counts, so writing back hits the right row.
  expect(aMigrer(REPONSES, QUESTIONS)).toEqual([
    { cle: 'q_photo_local', uri: IMAGE, question: QUESTIONS[0], element: null },
    { cle: 'q_garanties', uri: 'content://four', question: QUESTIONS[2], element: 2 },
  ]);
});

/** A project, what becomes of its answers, and the documents it gains and loses. */
function migration(changes: Partial<OperationsMigration>) {
  // The operations below update this record, so a test can read the final answers and both counts
  // after the migration.
  const fait = { reponses: REPONSES, ajoutees: 0, retirees: 0 };
  const operations: OperationsMigration = {
    projetActif: () => 'projet-1',
    fichierExiste: async () => true,
    projetPlein: () => false,
    preparer: async () => pieceEssai(1, 'lieu'),
    // Counts the call and answers true in one go, as the count is at least 1 by then.
    ajouterPiece: async () => Boolean((fait.ajoutees += 1)),
    retirerPiece: async () => (fait.retirees += 1),
    // A transformer that returns null means there is nothing to write: the answers stay and the
    // result is false. Otherwise its result replaces them.
    modifierReponses(_, transformer) {
      const apres = transformer(fait.reponses);
      fait.reponses = apres ?? fait.reponses;
      return apres !== null;
    },
    ...changes,
  };
  return { fait, operations };
}

/**
 * Worked out once from the shared answers. The tests rely on REPONSES never being changed in
 * place.
 */
const [LOCAL, GARANTIE] = aMigrer(REPONSES, QUESTIONS);
const [, , four] = REPONSES.q_garanties as readonly Reponses[];

test('an old photo becomes a document, and its answer names it', async () => {
  const { fait, operations } = migration({});
  expect(await migrerUnePhoto(LOCAL!, 'projet-1', operations)).toBe('fait');
  expect(await migrerUnePhoto(GARANTIE!, 'projet-1', operations)).toBe('fait');
  expect(fait).toEqual({
    ajoutees: 2,
    retirees: 0,
    reponses: {
      ...REPONSES,
      q_photo_local: 'piece:piece-1',
      q_garanties: [{ nom: 'moto' }, 'file:///x', { ...four, qg_photo: 'piece:piece-1' }],
    },
  });
});

test('an image that is gone is asked for again; the row of a list stays', async () => {
  const { fait, operations } = migration({ fichierExiste: async () => false });
  for (const photo of [LOCAL!, GARANTIE!]) await migrerUnePhoto(photo, 'projet-1', operations);
  // A photo question at the top level loses its whole answer. In a list only qg_photo goes, so the
  // row keeps its name, "four".
  const { q_photo_local: _, ...reste } = REPONSES;
  const garanties = [{ nom: 'moto' }, 'file:///x', { nom: 'four' }];
  expect(fait).toEqual({
    ajoutees: 0,
    retirees: 0,
    reponses: { ...reste, q_garanties: garanties },
  });
});

// The last column counts documents taken back. It is 1 only where a piece had been prepared but
// ended up unused: storing it failed, or the answer had changed. "fait" means this photo is done
// with even though its answer stays, while "reessayer" and "plafond" are told apart from it.
test.each<[string, Partial<OperationsMigration>, string, number]>([
  ['another project is open', { projetActif: () => 'autre' }, 'reessayer', 0],
  ['nobody can tell whether the image exists', { fichierExiste: async () => null }, 'fait', 0],
  ['the project is full', { projetPlein: () => true }, 'plafond', 0],
  ['the image cannot be used', { preparer: async () => null }, 'fait', 0],
  ['the document cannot be stored', { ajouterPiece: async () => false }, 'fait', 1],
  ['the question was answered meanwhile', { modifierReponses: () => false }, 'fait', 1],
])('when %s, the answer stays', async (_, changes, issue, retirees) => {
  const { fait, operations } = migration(changes);
  expect(await migrerUnePhoto(LOCAL!, 'projet-1', operations)).toBe(issue);
  // The answers must equal the starting ones in every row, so no failure may leave an answer
  // naming a document that was not kept.
  expect(fait).toMatchObject({ reponses: REPONSES, retirees });
});
