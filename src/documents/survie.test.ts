/**
 * A user who shows her papers, and a phone that is slow, full and runs flat. In whatever order things
 * happen, a document that was kept is there with its files, no answer names one that is gone, and no file
 * stays without its document.
 */
import { setImmediate as laisserFaire } from 'node:timers/promises';
import * as camera from 'expo-image-picker';
import { creerClasseur } from '../core/documents/classeur';
import { uriFichier } from '../core/documents/fichiersPieces';
import { fichiersDe } from '../core/documents/piece';
import type { Dossier } from '../core/projects/creerDossier';
import { cleProjet, type Projet } from '../core/projects/projets';
import { refPiece } from '../engine/papers/reglesPieces';
import { creerHasard, supprimer, toutEffacer } from '../../testing/histoireEssai';
import { creerTelephone, type TelephoneEssai } from '../../testing/telephoneEssai';
import { jpegEssai } from '../../testing/photosEssai';
import { creerPieces } from './creerPieces';
import { piecesNommees } from './references';

/**
 * Each story plays this many random gestures, so a run makes 40 × 60 = 2400 of them, on top of the
 * restart that closes each story.
 */
const HISTOIRES = 40;
const GESTES = 60;
const PROJETS_MAX = 3;

/**
 * Jest lifts `jest.mock` calls above the imports and lets their factories name outer variables
 * only when these start with `mock`, hence the prefix here and on the function below.
 */
let mockTelephone: TelephoneEssai;
/**
 * The property is looked up at each access, not when the module loads. Modules imported once thus
 * reach the phone of the story now running.
 */
function mockDeleguer(partie: 'magasin' | 'fichiers') {
  return new Proxy({}, { get: (_, nom) => mockTelephone.plateforme?.[partie][nom as never] });
}
jest.mock('../platform/magasin', () => ({ magasin: mockDeleguer('magasin') }));
// Only `fichiers` is replaced: the module's other exports keep their real code.
jest.mock('../platform/fichiers', () => ({
  ...jest.requireActual('../platform/fichiers'),
  fichiers: mockDeleguer('fichiers'),
}));
jest.mock('./rendu', () => jest.requireActual('../../testing/photosEssai'));
jest.mock('expo-image-picker');

interface Memoire {
  /** Documents surely kept, and not removed since. */
  readonly gardees: Set<string>;
  /** Removals of them all under way: what joins the project meanwhile goes with the rest, or not. */
  retraits: number;
  /**
   * While true, a restart no longer demands the documents in `gardees`. The checks on answers and
   * files still apply.
   */
  effacee: boolean;
}

beforeEach(() => {
  // Timers move only when a story advances them, but these three stay real: promise chains and
  // `laisserFaire` need the event loop to turn.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  jest.mocked(camera.requestCameraPermissionsAsync).mockResolvedValue({ granted: true } as never);
  jest.mocked(camera.getPendingResultAsync).mockResolvedValue(null);
  let prises = 0;
  // Each shot writes real bytes under a new number, so two photos taken in one story never share a
  // cache file.
  jest.mocked(camera.launchCameraAsync).mockImplementation(async () => {
    const uri = `file:///mock/cache/ImagePicker/${(prises += 1)}.jpg`;
    await mockTelephone.plateforme?.fichiers.ecrireOctets(uri, jpegEssai(3));
    return { canceled: false, assets: [{ uri, width: 40, height: 30 }] };
  });
});
afterEach(() => jest.useRealTimers());

test.each(Array.from({ length: HISTOIRES }, (_, graine) => graine))(
  'no paper is lost in story %i',
  async (graine) => {
    const { hasard, parmi } = creerHasard(graine);
    const telephone = (mockTelephone = creerTelephone());
    const memoires = new Map<string, Memoire>();
    let dossier: Dossier;
    let pieces: ReturnType<typeof creerPieces>;

    // Builds everything in memory anew over the same `telephone`, so a restart knows only what the
    // phone has stored. Timers of the previous run are dropped first, or they would fire inside
    // the new one.
    function allumer(): void {
      jest.clearAllTimers();
      const classeur = creerClasseur();
      dossier = telephone.demarrer({ documents: classeur });
      pieces = creerPieces(dossier, classeur);
      pieces.demarrer();
    }

    const ouvert = () => dossier.lire().dossier;

    /** As the interview does it: the document first, then the answer that names it. */
    async function photographier(question: string): Promise<void> {
      const ajout = await pieces.lire().ajouter({ origine: 'appareil_photo', nature: 'lieu' });
      if (!ajout.ok) return;
      const { piece, projetId } = ajout;
      const memoire = memoires.get(projetId);
      // With a removal of all under way, this document may rightly go or stay, so nothing is
      // demanded of it.
      if (memoire?.retraits === 0) memoire.gardees.add(piece.id);
      // Another project may have been opened while the photo was being added. Answering then would
      // name the document in a project that doesn't hold it.
      if (ouvert()?.id === projetId) dossier.operations.repondre(question, refPiece(piece.id));
      pieces.lire().gardee(piece.id);
    }

    async function retirer(): Promise<void> {
      const piece = parmi(pieces.lire().pieces);
      if (!piece) return;
      // Forgotten before the removal starts: a refusal or a restart may cut it short, and both
      // outcomes are then accepted.
      memoires.get(piece.projetId)?.gardees.delete(piece.id);
      await pieces.lire().retirer(piece.id, piece.projetId);
    }

    async function retirerToutes(): Promise<void> {
      const memoire = memoires.get(ouvert()?.id ?? '');
      if (!memoire) return;
      memoire.gardees.clear();
      // A count, not a flag, because removals overlap: when the first of two ends, 2 becomes 1 and
      // new photos are still not demanded.
      memoire.retraits += 1;
      await pieces.lire().retirerToutes();
      memoire.retraits -= 1;
    }

    function commencer(): void {
      if (memoires.size >= PROJETS_MAX) return;
      dossier.operations.commencer('boulangerie');
      // Reads the open project at once, so `operations.commencer` must have opened it before
      // returning.
      memoires.set(ouvert()!.id, { gardees: new Set(), retraits: 0, effacee: false });
    }

    // Refusals stop first so that waiting work can succeed. The second `calmer` is for what the
    // advanced timers have set going.
    async function toutFinir(): Promise<void> {
      telephone.refuse = () => false;
      await telephone.calmer();
      jest.advanceTimersByTime(5000);
      await telephone.calmer();
    }

    /** The battery dies, the phone starts again, and all that it holds is looked at. */
    async function redemarrer(): Promise<void> {
      telephone.refuse = () => false;
      allumer();
      await toutFinir();
      for (const memoire of memoires.values()) memoire.retraits = 0;
      const ids = dossier.lire().projets.map(({ id }) => id);
      // A project that the restarted app doesn't list takes its expectations with it.
      for (const id of [...memoires.keys()]) if (!ids.includes(id)) memoires.delete(id);
      const nommes: string[] = [];
      for (const id of ids) {
        void dossier.operations.ouvrirProjet(id);
        await toutFinir();
        const { pret, pieces: trouvees } = pieces.lire();
        expect([ouvert()?.id, pret]).toEqual([id, true]);
        const trouves = trouvees.map((piece) => piece.id);
        const { gardees = new Set<string>(), effacee = false } = memoires.get(id) ?? {};
        // One direction only: with `a` kept, finding `a` and `b` passes, but finding `b` alone
        // fails. A photo whose adding was cut short may thus turn up.
        if (!effacee) expect(trouves).toEqual(expect.arrayContaining([...gardees]));
        expect(trouves).toEqual(expect.arrayContaining([...piecesNommees(ouvert()!.reponses)]));
        for (const piece of trouvees) {
          expect(telephone.contenus.has(uriFichier(id, piece.fichier))).toBe(true);
          nommes.push(...fichiersDe(id, piece));
        }
      }
      await nettoyer();
      // A path without `/pieces/` gives undefined here and is filtered out below, so cache files
      // are not counted as leftovers.
      const restes = [...telephone.contenus.keys()].map((uri) => uri.split('/pieces/')[1]);
      // A removal that failed may have taken a thumbnail.
      expect(nommes).toEqual(expect.arrayContaining(restes.filter(Boolean)));
      const cles = [...telephone.textes.keys()].filter((cle) => cle.startsWith('pieces:'));
      expect(ids.map((id) => `pieces:${id}`)).toEqual(expect.arrayContaining(cles));
    }

    /** A start deletes what the runs before it left; without any project it dares not. */
    async function nettoyer(): Promise<void> {
      if (dossier.lire().projets.length === 0) commencer();
      await toutFinir();
      allumer();
      await toutFinir();
    }

    // The weights add up to 111, so about 36% of draws take a photo. Gestures behind `void` are
    // not awaited and overlap with the next ones, while `toutFinir` and `redemarrer` run to their
    // end. Only three question names are used for photos, so answers often replace one another.
    const gestes: readonly (readonly [number, () => unknown])[] = [
      [6, commencer],
      [10, () => void dossier.operations.ouvrirProjet(parmi([...memoires.keys()]) ?? '')],
      [40, () => void photographier(`q_${Math.floor(hasard() * 3)}`)],
      [12, () => void retirer()],
      [4, () => void retirerToutes()],
      [6, () => dossier.operations.repondre('q_pains_jour', hasard())],
      [8, () => jest.advanceTimersByTime(5000)],
      [6, () => (telephone.refuse = () => hasard() < 0.3)],
      [6, toutFinir],
      [8, redemarrer],
      [4, () => supprimer(dossier, memoires, parmi([...memoires.keys()]))],
      [1, () => toutEffacer(dossier, memoires)],
    ];
    const sac = gestes.flatMap(([poids, geste]) => Array<typeof geste>(poids).fill(geste));

    allumer();
    await telephone.calmer();
    // Set after the first start has settled, so each story begins from an app that is up.
    telephone.lent = true;
    for (let i = 0; i < GESTES; i += 1) {
      await parmi(sac)();
      // Releases waiting operations at random places in the queue, so they finish in another order
      // than they were asked. At 0.9 a turn, about nine go after a gesture if enough are waiting,
      // and the rest stay pending across the next gestures.
      while (telephone.attentes.length > 0 && hasard() < 0.9) {
        telephone.attentes.splice(Math.floor(hasard() * telephone.attentes.length), 1)[0]?.();
        await laisserFaire();
      }
    }
    await redemarrer();
    for (const id of memoires.keys()) {
      expect(telephone.lireJson(cleProjet(id)) as Projet).toMatchObject({ id });
    }
  },
);
