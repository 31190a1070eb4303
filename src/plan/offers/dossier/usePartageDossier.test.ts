/*
 * Tests the sharing hook from her tap to what is handed over, with the printer, the group sending
 * and the rewriting replaced by mocks. The dossier and its HTML are the real ones, so the cases
 * can look for her documents inside the page. The mocks read module variables that each test sets
 * before it acts; `preparer` resets the printer and the list of sent files, but not the others.
 */
import { act, renderHook } from '@testing-library/react-native';
import { offreEssai } from '../../../../testing/offreEssai';
import { pieceEssai } from '../../../../testing/pieceEssai';
import { modele, PARAMS, socle } from '../../../../testing/planEssai';
import type { Envoi } from '../../../documents/envoi';
import { genererDossierOffre } from '../../../engine/plan/dossierOffre';
import type { FinRedactions } from '../../partage/redigerSections';
import { usePartageDossier } from './usePartageDossier';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only when
 * their names begin with `mock`.
 */
let mockImprimante: boolean;
const mockEnvois: { readonly html: string; readonly envoi: Omit<Envoi, 'pdf'> }[] = [];
jest.mock('../../partage/partagerPage', () => ({
  async partagerPage(html: string, envoi: Omit<Envoi, 'pdf'>) {
    if (!mockImprimante) throw new Error('no printer');
    mockEnvois.push({ html, envoi });
    return true;
  },
}));
let mockGroupe = true;
jest.mock('../../../documents/envoi', () => ({ envoiGroupeDisponible: () => mockGroupe }));

let mockFin: FinRedactions;
jest.mock('../../partage/useRedaction', () => ({
  useRedaction: () => ({ progres: null, rediger: async () => mockFin }),
}));

const PIECES = [pieceEssai(1, 'lieu'), pieceEssai(2, 'identite')];

/**
 * Builds a dossier for an offer that requires the given documents, then mounts the hook. She
 * always has a photo of the place and an identity card; only the offer's demand changes.
 */
function preparer(pieces_requises: readonly string[]) {
  mockEnvois.length = 0;
  mockImprimante = true;
  const offre = offreEssai('o', { pieces_requises, rubriques: ['resume'] });
  const dossier = genererDossierOffre(modele, socle, offre, {}, PARAMS, 'fr', PIECES);
  return renderHook(() =>
    usePartageDossier({
      projetId: 'projet-1',
      offreId: 'o',
      titre: 'Chez Béa',
      dossier,
      textes: {},
      pieces: PIECES,
      dateJour: PARAMS.date_jour,
    }),
  ).result;
}

test.each([
  ['asks for it', ['piece_identite'], ['Photo du lieu', 'Pièce d’identité']],
  ['does not', ['proforma'], ['Photo du lieu']],
])('her identity card goes to a lender who %s', async (_cas, requises, natures) => {
  const partage = preparer(requises);
  act(() => partage.current.partager());
  // Tapping share opens the sheet and sends nothing yet: she first chooses whether her documents
  // go along.
  expect([partage.current.feuille, mockEnvois.length]).toEqual([true, 0]);
  await act(async () => partage.current.envoyerDossier(true));
  // The default lets a missing hand-over fail in the expectations below instead of throwing here.
  const [{ html, envoi } = { html: '', envoi: null }] = mockEnvois;
  expect(envoi).toMatchObject({ nomPdf: 'Chez Béa - Dossier de financement.pdf' });
  // Strips the numbering and the extension from names such as `1 - … .jpg`, leaving the kind of
  // document.
  expect(envoi?.pieces.map(({ nom }) => nom.replace(/^\d+ - |\.jpg$/g, ''))).toEqual(natures);
  expect(html.includes('Pièce d’identité')).toBe(natures.length === 2);
});

test('where her documents cannot go with the PDF, she is told so once it is handed over', async () => {
  mockGroupe = false;
  const partage = preparer(['piece_identite']);
  // Without group sending there is no sheet, so `partager` goes straight to the sending, and the
  // asynchronous `act` waits for it.
  await act(async () => partage.current.partager());
  expect([partage.current.etat, mockEnvois[0]?.envoi.pieces]).toEqual(['remis_seul', []]);
  // The variable is shared by the whole module, so it is put back for the tests that follow.
  mockGroupe = true;
});

test('what failed is told, and may be tried again', async () => {
  const partage = preparer([]);
  mockImprimante = false;
  await act(async () => partage.current.envoyerDossier(false));
  expect(partage.current.etat).toBe('echec');
  mockImprimante = true;
  await act(async () => partage.current.envoyerDossier(false));
  // Only the second attempt was recorded, and the success cleared the failure.
  expect([partage.current.etat, mockEnvois.length]).toEqual(['non', 1]);

  for (const [fin, message] of [
    [{ fin: 'sans_reseau' }, /^Pas de réseau pour l'instant\. Ton dossier/],
    [{ fin: 'complete', gardees: 2 }, /^2 rubrique\(s\) gardée\(s\)/],
    [{ fin: 'complete', gardees: 0 }, /^$/],
  ] as const) {
    mockFin = fin;
    await act(async () => partage.current.ameliorer());
    expect(partage.current.message).toMatch(message);
  }
});
