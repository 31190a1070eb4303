/*
 * Loads the stored-settings module afresh for each build variant, then follows settings through
 * merging, changing and storing. The server address must come out derived each time, and a typed
 * one must survive only outside production.
 */
import type { Fiche } from '../storage/fiche';
import { REGLAGES_PAR_DEFAUT } from './reglages';

const DEFAUT = 'https://api.test';
const MANUELLE = 'https://essai.test';

/** The module as a build of this variant has it. */
function charger(variante?: string) {
  // The variant is read once, when the module loads, so the registry is emptied and the mock set
  // before requiring it.
  jest.resetModules();
  jest.doMock('../configuration', () => ({ configuration: { variante, serveur: DEFAUT } }));
  return jest.requireActual<typeof import('./reglagesStockes')>('./reglagesStockes');
}

test('stored settings lie over the defaults, and what cannot be one is left out', () => {
  const stockes: Fiche = {
    ville: 'Goma',
    langue: 'xx',
    tauxUsdCdf: null,
    apiUrlManuelle: 3,
    voix: { lectureAuto: false, vitesse: 'folle' },
    apparence: 'rose',
    apiUrl: 'https://ailleurs.test',
  };
  // Merging compares types, which is why "xx" stays as a language while null and 3 are dropped.
  // Speed and appearance are also held to their known values.
  expect(charger('dev').fusionnerReglages(stockes)).toEqual({
    ...REGLAGES_PAR_DEFAUT,
    ville: 'Goma',
    langue: 'xx',
    voix: { lectureAuto: false, vitesse: 'normale' },
    apiUrl: DEFAUT,
  });
});

test.each([
  ['prod', MANUELLE, DEFAUT, undefined],
  ['dev', MANUELLE, MANUELLE, MANUELLE],
  [undefined, ` ${MANUELLE} `, MANUELLE, MANUELLE],
  ['dev', '  ', DEFAUT, undefined],
  ['dev', DEFAUT, DEFAUT, undefined],
])('a %s build set to the server "%s" uses %s', (variante, apiUrl, enUsage, apiUrlManuelle) => {
  const { aStocker, avecChangement, fusionnerReglages } = charger(variante);
  const change = avecChangement(fusionnerReglages({}), { apiUrl });
  expect([change.apiUrl, change.apiUrlManuelle]).toEqual([enUsage, apiUrlManuelle]);
  expect(aStocker(change)).not.toHaveProperty('apiUrl');
  // Storing and reading back must lose nothing, though `apiUrl` itself is not stored.
  expect(fusionnerReglages(aStocker(change))).toEqual(change);

  const stockee = fusionnerReglages({ apiUrlManuelle: MANUELLE });
  expect(stockee.apiUrl).toBe(variante === 'prod' ? DEFAUT : MANUELLE);
  expect('apiUrlManuelle' in stockee).toBe(variante !== 'prod');
});
