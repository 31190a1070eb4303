/*
 * Checks that `enOrdre` keeps calls in sequence on a store where later calls would otherwise
 * overtake earlier ones, and that a rejection leaves the chain running. Each test builds its own
 * store, so the delays start afresh.
 */
import { setTimeout as attendre } from 'node:timers/promises';
import { enOrdre } from './ordre';

/** A store whose first operations are the slowest, so that only a queue keeps them in order. */
function magasinLent() {
  const textes = new Map<string, string>();
  let attente = 20;
  // The delay drops before each wait: 15 ms for the first call, then 10, then 5.
  const lentement = async () => void (await attendre((attente -= 5)));
  return enOrdre({
    async getItem(cle: string) {
      await lentement();
      return textes.get(cle);
    },
    async setItem(cle: string, texte: string) {
      await lentement();
      if (texte === 'refusé') throw new Error('plein');
      textes.set(cle, texte);
    },
  });
}

test('operations that nobody awaits happen in the order asked for', async () => {
  const magasin = magasinLent();
  void magasin.setItem('projet', 'ancien');
  void magasin.setItem('projet', 'nouveau');
  // Without the queue this read would end first, after 5 ms, and find nothing.
  expect(await magasin.getItem('projet')).toBe('nouveau');
});

test('a failure reaches its own caller and holds up nobody else', async () => {
  const magasin = magasinLent();
  const refus = magasin.setItem('projet', 'refusé');
  const suite = magasin.setItem('projet', 'gardé');
  await expect(refus).rejects.toThrow('plein');
  await suite;
  expect(await magasin.getItem('projet')).toBe('gardé');
});
