/*
 * Runs the rewriting through `useRedaction` against a mocked server, on a simulated phone with two
 * projects. `rediger` prepares the phone, makes the run and reads back how it ended, how many
 * sections were asked for and which texts were stored. The mocked answer, the titles asked for and
 * the `devant` flag are shared at module level, and `rediger` sets them again for each run.
 * `recitDe` is checked on its own at the end.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { creerTelephone } from '../../../testing/telephoneEssai';
import { creerAbonnes } from '../../core/abonnes';
import { ContexteVue } from '../../core/partage';
import type { Dossier } from '../../core/projects/creerDossier';
import { CLE_PROJET_ACTIF, cleProjet, type Projet } from '../../core/projects/projets';
import { Contexte } from '../../core/projects/useDossier';
import { refPiece } from '../../engine/papers/reglesPieces';
import { recitDe } from './redigerSections';
import { useRedaction } from './useRedaction';

let dossier: Dossier;

type Reponse = { readonly source?: string; readonly texte?: string };
type Serveur = (titre: string) => Reponse | Promise<Reponse>;
/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only when
 * their names begin with `mock`.
 */
let mockRepondre: Serveur;
const mockDemandees: string[] = [];
jest.mock('../../core/server/serveur', () => ({
  async rediger(_base: string, { titre }: { readonly titre: string }) {
    mockDemandees.push(titre);
    return mockRepondre(titre);
  },
}));

const SECTIONS = ['resume', 'marche', 'risques'].map((cle) => ({
  cle,
  source: 'metier' as const,
  titre: cle,
  texte: `${cle} brut`,
  consignes_ia: '',
}));
const ecrite = (titre: string): Reponse => ({ source: 'ia', texte: `${titre} écrit` });

/**
 * Whether the screen is in front. The context reads it at each call, so a change shows at once;
 * `vue.prevenir` tells the subscribers.
 */
let devant = true;
const vue = creerAbonnes();

/** Runs over the three sections of project "a"; "b" is on the phone too. */
async function rediger(repondre: Serveur) {
  const telephone = creerTelephone();
  // Project "b" is there to be switched to, and to show that no text lands in the wrong project.
  for (const id of ['a', 'b']) {
    telephone.ecrireJson(cleProjet(id), { modeleId: 'boulangerie', niveau: 1 });
  }
  telephone.ecrireJson(CLE_PROJET_ACTIF, 'a');
  dossier = telephone.demarrer();
  await telephone.calmer();

  mockDemandees.length = 0;
  mockRepondre = repondre;
  devant = true;
  const wrapper = ({ children }: { readonly children: ReactNode }) => (
    <ContexteVue value={{ lire: () => devant, abonner: vue.abonner }}>
      <Contexte value={dossier}>{children}</Contexte>
    </ContexteVue>
  );
  const { result } = renderHook(useRedaction, { wrapper });
  const fin = await act(() => result.current.rediger({ sections: SECTIONS, cleDe: (cle) => cle }));
  // However the run ended, no progress may be left on show.
  expect(result.current.progres).toBeNull();
  // The texts are read from what the phone has stored, so the saves must settle first.
  await telephone.calmer();
  const textes = (id: string) => {
    const { textesIA = {} } = telephone.lireJson(cleProjet(id)) as Partial<Projet>;
    return Object.keys(textesIA);
  };
  return { fin, demandees: mockDemandees.length, a: textes('a'), b: textes('b') };
}

// In the second row `resume` comes back marked `modele` and `marche` holds only a space. Both
// count as kept, so `gardees` is 2 and only `risques` is stored, though all three were asked for.
test.each<[string, Serveur, object, readonly string[]]>([
  ['all is written', ecrite, { fin: 'complete', gardees: 0 }, ['resume', 'marche', 'risques']],
  [
    'one section is kept, and one comes back empty',
    (titre) =>
      ({
        resume: { source: 'modele', texte: 'resume brut' },
        marche: { source: 'ia', texte: ' ' },
      })[titre] ?? ecrite(titre),
    { fin: 'complete', gardees: 2 },
    ['risques'],
  ],
])('a run when %s', async (_, repondre, fin, a) => {
  expect(await rediger(repondre)).toEqual({ fin, demandees: 3, a, b: [] });
});

const couvrir = () => {
  devant = false;
  vue.prevenir();
};
const perdreLeReseau = () => {
  throw new Error('Network request failed');
};

// The event strikes while `marche` is being written, so `risques` is not asked for. Leaving the
// screen still stores `marche`, as its answer came for the right project; after a change of
// project it is dropped. When she has left and the network fails too, leaving wins and the end is
// `quittee`.
test.each<[string, () => unknown, string, readonly string[]]>([
  ['the network goes', perdreLeReseau, 'sans_reseau', ['resume']],
  ['she opens another screen', couvrir, 'quittee', ['resume', 'marche']],
  ['she does so without a network', () => (couvrir(), perdreLeReseau()), 'quittee', ['resume']],
  ['she opens another project', () => dossier.operations.ouvrirProjet('b'), 'quittee', ['resume']],
])('a run ends at the second section when %s', async (_, faire, fin, a) => {
  const repondre = async (titre: string) => {
    if (titre === 'marche') await faire();
    return ecrite(titre);
  };
  expect(await rediger(repondre)).toEqual({ fin: { fin }, demandees: 2, a, b: [] });
});

test('the story is what she told at length, without references', () => {
  // 40 characters are one too few, 41 are enough. The reference and the number do not count as
  // story, and `sansSaisiesCommencees` takes out the `ecrit:` entry, long as it is.
  const reponses = {
    court: 'a'.repeat(40),
    long: 'b'.repeat(41),
    photo: refPiece('0b7f8f5e-31a4-4f0c-9a59-7f6b2f1f4c11'),
    pains: 300,
    'x:parcours': 'c'.repeat(41),
    'ecrit:q_histoire': 'd'.repeat(41),
  };
  expect(recitDe(reponses)).toBe(`${'b'.repeat(41)}\n${'c'.repeat(41)}`);
});
