/**
 * A user, a phone that is slow, full and runs flat, and a record of what she told. In whatever order
 * things happen, each project comes back as she had told it, no older than what was surely stored.
 */
import { setImmediate as laisserFaire } from 'node:timers/promises';
import { VOCAL_EN_ATTENTE } from '../../engine/formulas/reponses';
import { cleProjet, type Projet } from './projets';
import { creerHasard, supprimer, toutEffacer } from '../../../testing/histoireEssai';
import { creerTelephone } from '../../../testing/telephoneEssai';

/**
 * One test for each story: 40 stories of 60 gestures make 2400 gestures in a run.
 */
const HISTOIRES = 40;
const GESTES = 60;
const PROJETS_MAX = 3;

type Recit = Pick<Projet, 'reponses' | 'vocaux'>;

/**
 * What the test itself remembers of a project, held against what the app shows and what the phone
 * stores.
 */
interface Memoire {
  /** From the one that is surely stored, if any, to the last one told. */
  versions: Recit[];
  /**
   * Once true, the project must be there after a restart, unless its erasure has begun.
   */
  stockee: boolean;
  /** An erasure began: it may be gone. */
  effacee: boolean;
}

beforeEach(() => {
  // The clock moves when the test moves it, but these three stay real: promises and the pauses
  // between storage operations depend on them.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
});
afterEach(() => jest.useRealTimers());

test.each(Array.from({ length: HISTOIRES }, (_, graine) => graine))(
  'nothing told is lost in story %i',
  async (graine) => {
    // The story's number feeds the source of chance from which the draws below are made.
    const { hasard, parmi } = creerHasard(graine);
    const telephone = creerTelephone();
    const memoires = new Map<string, Memoire>();
    let dossier = telephone.demarrer();
    // Shared by names, answers and recordings, so that each gets a value of its own and two
    // versions can be told apart.
    let numero = 0;

    const ouvert = () => dossier.lire().dossier;
    // With no project open this gives an empty id, under which no memory is kept, so telling
    // something then records nothing.
    const idOuvert = () => ouvert()?.id ?? '';
    const recit = ({ reponses, vocaux }: Recit): Recit => ({ reponses, vocaux });
    const listes = () => dossier.lire().projets.map(({ id }) => id);

    // Adds a version instead of replacing the last: after a flat battery, any one told since the
    // last sure storage may come back.
    function raconter(changement: (dernier: Recit) => Recit, id = idOuvert()): void {
      const versions = memoires.get(id)?.versions;
      const dernier = versions?.at(-1);
      if (dernier) versions?.push(changement(dernier));
    }

    function repondre(question: string, reponse: string): void {
      raconter(({ reponses, vocaux }) => ({
        reponses: { ...reponses, [question]: reponse },
        vocaux,
      }));
      dossier.operations.repondre(question, reponse);
    }

    /** She may have opened another project while she spoke. */
    function enregistrer(question: string, id = idOuvert()): void {
      const dernier = memoires.get(id)?.versions.at(-1);
      // The record below puts the waiting mark in place of the answer, so a question already
      // confirmed in words is left out.
      if (!dernier || dernier.reponses[question] === 'écrit') return;
      const uri = `file:///vocaux/vocal-${(numero += 1)}.m4a`;
      telephone.enregistrements.add(uri);
      raconter(
        ({ reponses, vocaux }) => ({
          reponses: { ...reponses, [question]: VOCAL_EN_ATTENTE },
          vocaux: { ...vocaux, [question]: uri },
        }),
        id,
      );
      dossier.operations.enregistrerVocal(question, uri, id);
    }

    function confirmer(question: string): void {
      if (!ouvert()?.vocaux[question]) return;
      repondre(question, 'écrit');
      // A second version, after the one with the written answer. A restart between the two
      // operations may find the text with its recording still attached, and that is accepted.
      raconter(({ reponses, vocaux: { [question]: clos, ...vocaux } }) => ({ reponses, vocaux }));
      dossier.operations.cloreVocal(question);
    }

    function commencer(): void {
      if (memoires.size >= PROJETS_MAX) return;
      dossier.operations.commencer('boulangerie');
      // The empty project is a version too: the phone may stop before the name is stored.
      const versions = [{ reponses: {}, vocaux: {} }];
      memoires.set(idOuvert(), { versions, stockee: false, effacee: false });
      repondre('q_nom_projet', `Projet ${(numero += 1)}`);
    }

    // Ends the refusals, lets the work settle, then moves the clock by the 5 seconds after which a
    // late change is tried again. The last version of each project must then be in storage, and it
    // becomes the sole one that a restart may bring back.
    async function toutEstStocke(): Promise<void> {
      telephone.refuse = () => false;
      await telephone.calmer();
      jest.advanceTimersByTime(5000);
      await telephone.calmer();
      expect(listes().sort()).toEqual([...memoires.keys()].sort());
      for (const [id, memoire] of memoires) {
        if (memoire.effacee) continue;
        const dernier = memoire.versions.at(-1)!;
        expect(recit(telephone.lireJson(cleProjet(id)) as Projet)).toEqual(dernier);
        Object.assign(memoire, { versions: [dernier], stockee: true });
      }
    }

    /** The battery dies, and the phone starts again. */
    async function redemarrer(): Promise<void> {
      telephone.refuse = () => false;
      // Nothing is awaited before this start, so writes still waiting have not been given time to
      // finish.
      dossier = telephone.demarrer();
      await telephone.calmer();
      // A restart may lose a project that was not stored yet, but may not bring one that was not
      // told.
      expect([...memoires.keys()]).toEqual(expect.arrayContaining(listes()));
      const nommes: string[] = [];
      for (const [id, memoire] of memoires) {
        if (!listes().includes(id)) {
          expect(memoire).not.toMatchObject({ stockee: true, effacee: false });
          memoires.delete(id);
          continue;
        }
        void dossier.operations.ouvrirProjet(id);
        await telephone.calmer();
        if (memoire.effacee) continue;
        expect(idOuvert()).toBe(id);
        const retrouve = recit(ouvert()!);
        // Going back to an earlier version is allowed as far as the last sure one. What is found
        // becomes the new base, since it was read from storage.
        expect(memoire.versions).toContainEqual(retrouve);
        Object.assign(memoire, { versions: [retrouve], stockee: true });
        nommes.push(...Object.values(retrouve.vocaux));
      }
      const abimes = [...memoires.values()].some(({ effacee }) => effacee);
      const gardes = [...telephone.enregistrements];
      // The recordings on the phone must be exactly those that the projects name: none lost, none
      // left behind. A project whose erasure has begun makes the two lists impossible to compare.
      if (!abimes) expect(gardes.sort()).toEqual(nommes.sort());
    }

    /** Starts while part of the storage cannot be read, and goes on all the same. */
    async function demarrerSansToutLire(): Promise<void> {
      // Refuses about four reads in ten and no write, so the app can store a list while it does
      // not know all the projects.
      telephone.refuse = (operation) => /^get/.test(operation) && hasard() < 0.4;
      dossier = telephone.demarrer();
      await telephone.calmer();
      telephone.refuse = () => false;
      // Starting a project now changes the list. The restart that follows checks that those which
      // could not be read are still there.
      commencer();
      await telephone.calmer();
      await redemarrer();
    }

    // Each gesture with its weight. The weights add up to 141, so an answer, at 40, comes a little
    // more than one time in four.
    const gestes: readonly (readonly [number, () => unknown])[] = [
      [8, commencer],
      [12, () => void dossier.operations.ouvrirProjet(parmi([...memoires.keys()]) ?? '')],
      [40, () => repondre(`q_${Math.floor(hasard() * 3)}`, String((numero += 1)))],
      [16, () => enregistrer(`v_${Math.floor(hasard() * 2)}`)],
      [8, () => enregistrer(`v_${Math.floor(hasard() * 2)}`, parmi([...memoires.keys()]))],
      [12, () => confirmer(`v_${Math.floor(hasard() * 2)}`)],
      [8, () => dossier.relancer()],
      [8, () => jest.advanceTimersByTime(5000)],
      [6, () => (telephone.refuse = () => hasard() < 0.4)],
      [8, toutEstStocke],
      [8, redemarrer],
      [2, demarrerSansToutLire],
      [4, () => supprimer(dossier, memoires, parmi([...memoires.keys()]))],
      [1, () => toutEffacer(dossier, memoires)],
    ];
    // Holds each gesture as many times as its weight, so that an even draw respects the weights.
    const sac = gestes.flatMap(([poids, geste]) => Array<typeof geste>(poids).fill(geste));

    await telephone.calmer();
    telephone.lent = true;
    for (let i = 0; i < GESTES; i += 1) {
      await parmi(sac)();
      // Lets a few waiting operations end, in any order: about two on average when enough are
      // waiting. The others stay for later gestures, which is how reads and writes come to
      // overlap.
      while (telephone.attentes.length > 0 && hasard() < 0.7) {
        telephone.attentes.splice(Math.floor(hasard() * telephone.attentes.length), 1)[0]?.();
        await laisserFaire();
      }
      const memoire = memoires.get(idOuvert());
      // The screen must show the last thing told at once, however late the storage is.
      if (memoire && !memoire.effacee) expect(recit(ouvert()!)).toEqual(memoire.versions.at(-1));
    }
    await toutEstStocke();
    await redemarrer();
  },
);
