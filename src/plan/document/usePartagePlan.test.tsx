/*
 * Plays the sharing of a plan as a list of steps, each with the one thing it should lead to: a
 * sheet, a delivery or a message. The project's store and the sharing hook are real, while the
 * server, the printer, the sending and the tracking are replaced by switches and lists. The fake
 * server writes a recognisable sentence, the fake printer keeps the page, and the fake sending
 * looks for that sentence in it, which shows which texts really left.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useMemo } from 'react';
import { creerMagasinEssai } from '../../../testing/magasinEssai';
import { pieceEssai } from '../../../testing/pieceEssai';
import { creerTelephone } from '../../../testing/telephoneEssai';
import { textesDuPlan } from '../../core/projects/textesRediges';
import { Contexte as ContexteDossier, useDossier } from '../../core/projects/useDossier';
import type { Envoi } from '../../documents/envoi';
import { Contexte as ContextePieces } from '../../documents/usePieces';
import type { ValeurPieces } from '../../documents/valeurPieces';
import { genererPlan } from '../../engine/plan/plan';
import { usePartagePlan } from './usePartagePlan';

const pieces = creerMagasinEssai<ValeurPieces>({});

/** Whose sharing the platform was told of. */
const mockSignales: string[] = [];
// The selector is ignored, and whatever is asked for is a function that records the project's id.
jest.mock('../../tracking/useSuiviQv', () => ({
  useSuiviQv: () => (id: string) => mockSignales.push(id),
}));

/**
 * Jest lifts its mock factories above the imports and lets them refer to outer variables only if
 * their names begin with "mock".
 */
let mockReseau: boolean;
// The reply repeats the section's title, so the page can be searched for "Résumé du projet, bien
// écrit.". The error is the one that the run must take for a missing network.
jest.mock('../../core/server/serveur', () => ({
  async rediger(_base: string, { titre }: { readonly titre: string }) {
    if (!mockReseau) throw new Error('Network request failed');
    return { source: 'ia', texte: `${titre}, bien écrit.` };
  },
}));

/** What was handed over: how many documents, and whether the plan was rewritten. */
const mockEnvois: string[] = [];
let mockImprimante: boolean;
/**
 * Kept from the print, because the sending receives a file and not the text that went into it.
 */
let mockPage: string;
jest.mock('../../platform/pdf', () => ({
  async imprimerPdf(html: string) {
    if (!mockImprimante) throw new Error('no printer');
    mockPage = html;
    return 'file:///cache/plan.pdf';
  },
}));
jest.mock('../../documents/envoi', () => ({
  envoiGroupeDisponible: () => true,
  async envoyer({ pieces }: Envoi) {
    const texte = mockPage.includes('Résumé du projet, bien écrit.') ? 'rewritten' : 'as told';
    mockEnvois.push(`${texte}, ${pieces.length} documents`);
    return true;
  },
}));

// The project's summary comes a little after a change: here nobody waits for it.
beforeEach(() => void jest.useFakeTimers());

/**
 * Plan and texts are built again from the store at each render, so the hook sees rewritten texts
 * as the screen would. Reading reponses requires a project to exist, which is why the test begins
 * one before rendering.
 */
function useEssai() {
  const { dossier, modele, socle, params } = useDossier((d) => d);
  const { reponses } = dossier!;
  const plan = useMemo(
    () => genererPlan({ modele: modele!, socle, reponses, params, niveau: 1 }),
    [modele, socle, reponses, params],
  );
  return usePartagePlan(dossier!, plan, textesDuPlan(dossier!, plan));
}

type Partage = ReturnType<typeof useEssai>;
/**
 * An empty expectation means that nothing is open, sent or said.
 */
type Etape = readonly [faire: (partage: Partage) => void, attendu: string];

/**
 * Each action takes the hook's latest result as an argument; one kept from an earlier render would
 * act on old state.
 */
const partager = (partage: Partage) => partage.lancerPartage();
const fermer = (partage: Partage) => partage.fermerFeuille();
const telQuel = (partage: Partage) => partage.partagerTelQuel();
const rediger = (partage: Partage) => partage.redigerPuisPartager();
const avecPieces = (partage: Partage) => partage.envoyerDocument(true);
const reseau = (marche: boolean) => () => void (mockReseau = marche);
const imprimante = (marche: boolean) => () => void (mockImprimante = marche);
/**
 * Two documents of which one may leave: the expected delivery counts 1, the identity card being
 * left out.
 */
const photo = () => pieces.changer({ pieces: [pieceEssai(1, 'lieu'), pieceEssai(2, 'identite')] });

const SANS_RESEAU =
  "Pas de réseau pour l'instant. Ton document reste utilisable tel quel ; réessaie plus tard.";

// What is done, then what follows: the sheet that opens, what was handed over, or what is said.
test.each<[string, readonly Etape[]]>([
  [
    'closing the sheet is no refusal, "tel quel" is one',
    [
      [partager, 'rediger'],
      [fermer, ''],
      [partager, 'rediger'],
      [telQuel, 'as told, 0 documents'],
      [partager, 'as told, 0 documents'],
    ],
  ],
  [
    'the texts just written are those that leave, and nothing is left to offer',
    [
      [partager, 'rediger'],
      [rediger, 'rewritten, 0 documents'],
      [partager, 'rewritten, 0 documents'],
    ],
  ],
  [
    'without a network nothing leaves, and the next share goes straight on',
    [
      [reseau(false), ''],
      [partager, 'rediger'],
      [rediger, SANS_RESEAU],
      [partager, 'as told, 0 documents'],
    ],
  ],
  [
    'her documents go along if she says so, her identity card never',
    [
      [photo, ''],
      [partager, 'rediger'],
      [telQuel, 'envoyer'],
      [fermer, ''],
      [partager, 'envoyer'],
      [avecPieces, 'as told, 1 documents'],
    ],
  ],
  [
    'a print that fails is told until the next try, and does not count',
    [
      [imprimante(false), ''],
      [partager, 'rediger'],
      [telQuel, "Le PDF n'a pas pu être créé. Réessaie."],
      [imprimante(true), "Le PDF n'a pas pu être créé. Réessaie."],
      [partager, 'as told, 0 documents'],
    ],
  ],
])('%s', async (_, etapes) => {
  // The switches and the documents outlive a case, so each case puts them back first.
  mockReseau = mockImprimante = true;
  pieces.changer({ pieces: [] });
  const telephone = creerTelephone();
  const dossier = telephone.demarrer();
  await telephone.calmer();
  dossier.operations.commencer('boulangerie');
  const { result } = renderHook(useEssai, {
    wrapper: ({ children }) => (
      <ContexteDossier value={dossier}>
        <ContextePieces value={pieces}>{children}</ContextePieces>
      </ContexteDossier>
    ),
  });
  // Starting the project may not weigh on the counts: the list is emptied just before the steps.
  mockSignales.length = 0;
  let partages = 0;
  for (const [faire, attendu] of etapes) {
    mockEnvois.length = 0;
    // The waiting is done inside act, so that the state set at the end of an asynchronous run is
    // applied before the result is read.
    await act(async () => {
      faire(result.current);
      await telephone.calmer();
    });
    const { feuille, message, occupe } = result.current;
    // Sheet, deliveries and message are joined into one string, so an unexpected extra fails too:
    // an old message left beside a delivery would show up here.
    expect([feuille, ...mockEnvois, message?.texte].filter(Boolean).join()).toBe(attendu);
    expect(occupe).toBe(false);
    partages += mockEnvois.length;
  }
  const mesures = telephone.mesures.filter(({ type }) => type === 'pdf_partage');
  // The app's own measure and the tracking must both match the deliveries, which also proves that
  // a failed print is not counted.
  expect([mesures.length, mockSignales.length]).toEqual([partages, partages]);
});
