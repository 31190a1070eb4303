import { erreurPourStatut, lireCatalogueAdmin, lireResumeMesures } from './lectures';
import { API_PAR_DEFAUT } from '../../core/server/adresse';

jest.mock('../../core/configuration', () => ({
  configuration: { serveur: 'https://api.zembrio.test' },
}));

const demander = jest.spyOn(globalThis, 'fetch');
beforeEach(() => demander.mockReset());

test.each([
  [API_PAR_DEFAUT, null],
  ['http://10.0.2.2:8787', 'jeton'],
])('nothing is asked of %s with the token %j', async (base, jeton) => {
  await expect(lireResumeMesures(base, jeton)).rejects.toMatchObject({ statut: 401 });
  expect(demander).not.toHaveBeenCalled();
});

test.each([
  [204, null],
  [403, 'Accès réservé'],
  [501, 'À venir'],
  [503, 'Le service est indisponible'],
  [500, 'erreur 500'],
])('the status %i means %j', (statut, message) =>
  expect(erreurPourStatut(statut)?.message ?? null).toBe(message),
);

test('an answer without its lists is no answer, an unfinished draft is one', async () => {
  const repondre = (corps: unknown) => demander.mockResolvedValue(Response.json(corps));
  repondre({ modeles: [], offres: [{}] });
  expect(await lireCatalogueAdmin(API_PAR_DEFAUT, 'jeton')).toMatchObject({ offres: [{}] });
  for (const corps of [null, {}, { modeles: [] }, { modeles: [], offres: [null] }]) {
    repondre(corps);
    await expect(lireCatalogueAdmin(API_PAR_DEFAUT, 'jeton')).rejects.toThrow('illisible');
  }
});
