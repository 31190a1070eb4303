/*
 * Checks that answers outlive a reload in three cases: after a finished save, in the middle of
 * saving, and after the database has refused to write for a while.
 */
import { garder, ouvrirAppli } from './outils/appli';
import { parcours } from './outils/parcours';

parcours(
  'what was told is there after a reload, whatever became of the save',
  async (telephone) => {
    const { page } = telephone;
    // Each call loads the app anew, so its result comes from storage and not from memory.
    const reponses = async () => {
      await ouvrirAppli(telephone);
      return page.evaluate(() => appli.dossier.dossier?.reponses);
    };
    expect(await reponses()).toBeUndefined();
    await page.evaluate(() => {
      appli.dossier.commencer('boulangerie');
      appli.dossier.repondre('q_nom_projet', 'Le bon pain');
    });
    await page.waitForFunction(() => appli.dossier.projets[0]?.nomProjet === 'Le bon pain');
    await garder(telephone);
    expect(await reponses()).toEqual({ q_nom_projet: 'Le bon pain' });

    // The page goes away while answers are being saved.
    await page.evaluate(() => {
      // An answer every millisecond makes it likely that the reload falls during a save. The last
      // number kept cannot be foreseen, so any number will do.
      let pains = 0;
      setInterval(() => appli.dossier.repondre('q_pains_jour', (pains += 1)), 1);
    });
    await page.waitForFunction(() => Number(appli.dossier.dossier?.reponses.q_pains_jour) > 50);
    expect(await reponses()).toEqual({
      q_nom_projet: 'Le bon pain',
      q_pains_jour: expect.any(Number),
    });

    await page.evaluate(() => {
      const { put } = IDBObjectStore.prototype;
      IDBObjectStore.prototype.put = () => {
        throw new DOMException('full', 'QuotaExceededError');
      };
      appli.dossier.repondre('q_pains_jour', 300);
      setTimeout(() => (IDBObjectStore.prototype.put = put), 1000);
    });
    // Writing works again after one second, and nothing is answered in the meantime: 300 can only
    // be there if the app saves again by itself.
    await page.waitForTimeout(6000);
    expect(await reponses()).toMatchObject({ q_pains_jour: 300 });
  },
);
