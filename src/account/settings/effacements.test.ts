import { demander, informer } from '../../platform/dialogue';
import { toutEffacer } from './effacements';
import { phraseVocaux } from './phraseVocaux';

jest.mock('../../platform/dialogue');
beforeEach(() => jest.resetAllMocks());

const FIN = ['session', 'projets', 'messages'];

test.each<[string, { suivi: boolean; reseau: number; choix: string[]; refuse?: string }, string[]]>(
  [
    ['nobody follows her', { suivi: false, reseau: 0, choix: [] }, FIN],
    ['the server is told', { suivi: true, reseau: 1, choix: [] }, ['arrêt', ...FIN]],
    [
      'the network comes back',
      { suivi: true, reseau: 2, choix: ['reessayer'] },
      ['arrêt', 'arrêt', ...FIN],
    ],
    [
      'she does not wait for it',
      { suivi: true, reseau: 9, choix: ['effacer'] },
      ['arrêt', 'cesser', ...FIN],
    ],
    ['she keeps all', { suivi: true, reseau: 9, choix: ['annuler'] }, ['arrêt']],
    ['the phone refuses', { suivi: false, reseau: 0, choix: [], refuse: 'projets' }, ['session']],
  ],
)('erasing everything when %s', async (_cas, { suivi, reseau, choix, refuse }, attendu) => {
  const faits: string[] = [];
  const faire = (quoi: string) => async () => {
    if (quoi === refuse) throw new Error('effacement_non_verifie');
    faits.push(quoi);
  };
  jest.mocked(demander).mockImplementation(async () => choix.shift() ?? '');
  const message = await toutEffacer({
    suiviAArreter: () => suivi,
    arreterAuMieux: async () => (faits.push('arrêt'), faits.length >= reseau),
    cesser: () => void faits.push('cesser'),
    oublierSession: faire('session'),
    effacerTout: faire('projets'),
    effacerMessages: faire('messages'),
  });
  expect(faits).toEqual(attendu);
  expect(message !== '').toBe(refuse !== undefined);
  expect(informer).toHaveBeenCalledTimes(faits.includes('messages') ? 1 : 0);
});

test.each([
  [0, ''],
  [1, ' 1 vocal attend d’être écrit.'],
  [3, ' 3 vocaux attendent d’être écrits.'],
])('%i waiting recordings: "%s"', (nombre, phrase) => expect(phraseVocaux(nombre)).toBe(phrase));
