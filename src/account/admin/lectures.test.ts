/*
 * Pins down how the admin readers treat the server: when they refuse to ask, what each failing
 * status means, and which answers they accept. `fetch` is replaced by a spy, so the bodies come
 * from the tables here and the readers' own checks decide the outcome.
 */
import {
  erreurPourStatut,
  lireCatalogueAdmin,
  lirePartenaires,
  lirePrompts,
  lireResumeMesures,
  type LectureServeur,
} from './lectures';
import { API_PAR_DEFAUT } from '../../core/server/adresse';

// Jest hoists this above the imports, so modules loaded by the readers see this server address.
jest.mock('../../core/configuration', () => ({
  configuration: { serveur: 'https://api.zembrio.test' },
}));

const demander = jest.spyOn(globalThis, 'fetch');
// Clears the recorded calls between cases; the check that nothing was asked depends on it.
beforeEach(() => demander.mockReset());

// Either the token is missing or the address is not the default one. Both end as a 401 raised
// locally, so a token is not sent to another server.
test.each([
  [API_PAR_DEFAUT, null],
  ['http://10.0.2.2:8787', 'jeton'],
])('nothing is asked of %s with the token %j', async (base, jeton) => {
  await expect(lireResumeMesures(base, jeton)).rejects.toMatchObject({ statut: 401 });
  expect(demander).not.toHaveBeenCalled();
});

// A success status gives no error, which `?? null` turns into a value the table can hold.
test.each([
  [204, null],
  [403, 'Accès réservé'],
  [501, 'À venir'],
  [503, 'Le service est indisponible'],
  [500, 'erreur 500'],
])('the status %i means %j', (statut, message) =>
  expect(erreurPourStatut(statut)?.message ?? null).toBe(message),
);

/**
 * Used both as part of the totals and as the entry of one trade, since the two share these fields.
 */
const METIER = { parcours_commences: 3, fiches: 1 };
const RESUME = { ...METIER, pdf_partages: 0, recits_confirmes: 0, parcours: 2, par_modele: {} };
const MODELE = { id: 'boulangerie', version_modele: '1.0', nb_questions: 4, statut: 'estime' };
const PARTENAIRE = { nom: 'Coopec', type: 'coopec', nb_offres: 1, nb_publiees: 0 };

// Complete answers without their optional parts: no rate or a null one, no median time, no reading
// date, no prompt version. They must come back unchanged.
test.each<[LectureServeur<unknown>, object]>([
  [lireResumeMesures, RESUME],
  [lireResumeMesures, { ...RESUME, taux_fiche_sur_commences: null, par_modele: { x: METIER } }],
  [lireCatalogueAdmin, { modeles: [MODELE], offres: [{}] }],
  [lirePrompts, { prompts: [{ id: 'plan', texte: 'Écris…' }] }],
  [lirePartenaires, { partenaires: [PARTENAIRE] }],
])('an answer may lack what is not always there: %#', async (lecture, corps) => {
  demander.mockResolvedValue(Response.json(corps));
  expect(await lecture(API_PAR_DEFAUT, 'jeton')).toEqual(corps);
});

// Each row breaks the expected shape in one place, down to a single bad entry in a list, and the
// whole answer is refused rather than shown in part.
test.each<[LectureServeur<unknown>, unknown]>([
  [lireResumeMesures, null],
  [lireResumeMesures, { ...RESUME, fiches: undefined }],
  [lireResumeMesures, { ...RESUME, par_modele: { x: { fiches: 1 } } }],
  [lireCatalogueAdmin, { modeles: [MODELE] }],
  [lireCatalogueAdmin, { modeles: [{ ...MODELE, statut: null }], offres: [] }],
  [lireCatalogueAdmin, { modeles: [], offres: [null] }],
  [lirePrompts, { prompts: { id: 'plan' } }],
  [lirePartenaires, { partenaires: [{ ...PARTENAIRE, nb_offres: 'douze' }] }],
])('an answer that cannot be shown is none: %#', async (lecture, corps) => {
  // The body goes through JSON, so a field set to undefined above reaches the reader as a missing
  // one.
  demander.mockResolvedValue(Response.json(corps));
  await expect(lecture(API_PAR_DEFAUT, 'jeton')).rejects.toThrow('illisible');
});
