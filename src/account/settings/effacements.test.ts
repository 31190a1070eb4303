/*
 * Runs `toutEffacer` against a fake phone that records each step in order, then compares that
 * record with the expected one. The dialogues are mocked: scripted answers steer the loop, and the
 * questions asked are checked through the mock's calls.
 */
import { demander, informer } from '../../platform/dialogue';
import { toutEffacer } from './effacements';
import { phraseVocaux } from './phraseVocaux';

jest.mock('../../platform/dialogue');
// Clears the recorded calls as well as the answers, so `mock.calls[0]` further down is the first
// question of the current case.
beforeEach(() => jest.resetAllMocks());

const FIN = ['session', 'projets', 'messages'];

interface Cas {
  readonly suivi: boolean;
  /** From which try on the server can be told. */
  readonly reseau: number;
  /**
   * Her answers in order, one taken per question.
   */
  readonly choix: string[];
  readonly refuse?: string;
  readonly expiree?: true;
}

test.each<[string, Cas, string[]]>([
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
  [
    'her sign-in has expired',
    { suivi: true, reseau: 9, choix: ['effacer'], expiree: true },
    ['arrêt', 'cesser', ...FIN],
  ],
  ['she keeps all', { suivi: true, reseau: 9, choix: ['annuler'] }, ['arrêt']],
  ['the phone refuses', { suivi: false, reseau: 0, choix: [], refuse: 'projets' }, ['session']],
])(
  'erasing everything when %s',
  async (_cas, { suivi, reseau, choix, refuse, expiree }, attendu) => {
    const faits: string[] = [];
    const faire = (quoi: string) => async () => {
      // Throws before recording, so a refused step is missing from the list: with 'projets'
      // refused, only 'session' remains.
      if (quoi === refuse) throw new Error('effacement_non_verifie');
      faits.push(quoi);
    };
    jest.mocked(demander).mockImplementation(async () => choix.shift() ?? '');
    const message = await toutEffacer({
      suiviAArreter: () => suivi,
      connecte: () => !expiree,
      // Records the try before counting it. With `reseau` 2, the first try gives 1 >= 2, false,
      // and the second 2 >= 2, true; no other step is recorded before these.
      arreterAuMieux: async () => (faits.push('arrêt'), faits.length >= reseau),
      cesser: () => void faits.push('cesser'),
      oublierSession: faire('session'),
      effacerTout: faire('projets'),
      effacerMessages: faire('messages'),
    });
    expect(faits).toEqual(attendu);
    const [, texte = '', boutons = []] = jest.mocked(demander).mock.calls[0] ?? [];
    expect(texte.startsWith('Reconnecte-toi')).toBe(expiree === true);
    // No question means no buttons; an expired sign-in leaves out the retry, so two remain instead
    // of three.
    expect(boutons).toHaveLength(texte === '' ? 0 : expiree ? 2 : 3);
    expect(message !== '').toBe(refuse !== undefined);
    expect(informer).toHaveBeenCalledTimes(faits.includes('messages') ? 1 : 0);
  },
);

test.each([
  [0, ''],
  [1, ' 1 vocal attend d’être écrit.'],
  [3, ' 3 vocaux attendent d’être écrits.'],
])('%i waiting recordings: "%s"', (nombre, phrase) => expect(phraseVocaux(nombre)).toBe(phrase));
