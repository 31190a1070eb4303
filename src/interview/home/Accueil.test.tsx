/*
 * Drives the home screen through touches and checks what she then sees and which project is open
 * in the store. Most tests go through ouvrirAccueil, which writes three projects to a test phone,
 * starts the store on it and renders Accueil inside its contexts. Touches then go through toucher,
 * which waits for the store and the summaries before the next assertion. The store, the session,
 * the papers and the navigation mock live at module level, so a test sets what it needs before it
 * renders. The last test renders Bienvenue alone.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import type { Dossier } from '../../core/projects/creerDossier';
import { Contexte as ContexteDossier } from '../../core/projects/useDossier';
import type { ValeurSession } from '../../core/session/creerSession';
import { Contexte as ContexteSession } from '../../core/session/useSession';
import { StatusBar } from 'expo-status-bar';
import { ContexteVue } from '../../core/partage';
import { Contexte as ContextePieces } from '../../documents/usePieces';
import type { ValeurPieces } from '../../documents/valeurPieces';
import { avec, creerMagasinEssai } from '../../../testing/magasinEssai';
import { creerTelephone, type TelephoneEssai } from '../../../testing/telephoneEssai';
import { utilisateurEssai } from '../../../testing/utilisateurEssai';
import { Accueil } from './Accueil';
import { Bienvenue } from './Bienvenue';

/**
 * Replaced at each start of a test phone, so tests read it only after ouvrirAccueil, or after
 * starting the store themselves.
 */
let dossier: Dossier;
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);
jest.mock('../../core/update/miseAJour', () => ({ useMiseAJour: () => ({ rappel: false }) }));
// Sheets come and go at once.
jest.mock('../../platform/animation', () => ({ PILOTE_NATIF: false }));
jest.mock('../../design/kit/mouvementReduit', () => ({ useMouvementReduit: () => true }));
/**
 * Jest lifts jest.mock above the imports and lets its factory use outer variables only when their
 * name begins with "mock". The inner arrow reads this one when the hook is called, by which time
 * it has its value.
 */
const mockAller = jest.fn();
jest.mock('../../core/navigation/useAller', () => ({ useAller: () => mockAller }));

/**
 * One mutable object behind PIECES.lire. As abonner notifies nobody, a change to pret shows only
 * if it is made before the render.
 */
const pieces = { pret: true, pieces: [] };
const PIECES = { lire: () => pieces as unknown as ValeurPieces, abonner: () => () => {} };
const session = creerMagasinEssai<ValeurSession>({});

/** Three projects, the last one changed the longest ago. "milieu" was open when the app closed. */
async function ouvrirAccueil(change: Record<string, object> = {}): Promise<TelephoneEssai> {
  // The day is 9 - i, which gives 09, 08 and 07, so the array runs from newest to oldest. The
  // spread of change comes last and can replace any default field of the project with that id.
  const essai = creerTelephone();
  const projets = ['recent', 'milieu', 'ancien'].map((id, i) => ({
    id,
    modeleId: 'boulangerie',
    nomProjet: id,
    niveau: 1,
    modifieLe: `2026-01-0${9 - i}T00:00:00.000Z`,
    reponses: { q_nom_projet: id },
    ...change[id],
  }));
  // The list and each full project are stored under separate keys, and all must be written before
  // demarrer, which starts the store on them.
  essai.ecrireJson('projets', projets);
  for (const projet of projets) essai.ecrireJson(`projet:${projet.id}`, projet);
  essai.ecrireJson('projet_actif', 'milieu');
  dossier = essai.demarrer();
  await essai.calmer();
  render(
    <ContexteSession value={session}>
      <ContexteDossier value={dossier}>
        <ContextePieces value={PIECES}>
          <Accueil />
        </ContextePieces>
      </ContexteDossier>
    </ContexteSession>,
  );
  return essai;
}

/** The project's summary comes a little after a change. */
const resumer = () => new Promise((resolve) => setTimeout(resolve, 110));

/**
 * The waits are inside act, so that the state updates they let through are applied before the
 * caller looks at the screen.
 */
const toucher = (essai: TelephoneEssai, name: string | RegExp) =>
  act(async () => {
    fireEvent.press(screen.getByRole('button', { name }));
    await essai.calmer();
    await resumer();
  });
/**
 * Only the card's label ends this way: a row says "Niveau 1 · …" or "Plan prêt · …", with a
 * capital and the age after it.
 */
const carte = () => screen.getByLabelText(/, (en cours|plan prêt)$/).props['aria-label'];
/**
 * Names of the rows from top to bottom. The options buttons do not match, because their label has
 * a colon where this pattern wants a comma after the first word.
 */
const autres = () =>
  screen
    .getAllByRole('button', { name: /^\w+, (Niveau|Plan)/ })
    .map(({ props }) => props.accessibilityLabel.split(',')[0]);

beforeEach(() => {
  jest.clearAllMocks();
  session.changer({ utilisateur: null });
});

// "milieu" is on the card although "recent" is newer, because it is the open one. Once a new
// project is asked for and nothing is told, the card falls back to the newest, and "milieu" takes
// its place by date among the others.
test('the open project is on the card, the others under it, the newest first', async () => {
  const essai = await ouvrirAccueil();
  expect([carte(), autres()]).toEqual(['milieu, en cours', ['recent', 'ancien']]);
  await toucher(essai, 'Raconter un nouveau projet');
  expect([carte(), autres()]).toEqual(['recent, en cours', ['milieu', 'ancien']]);
});

// In the second row the pattern finds the menu's entry by its beginning, and the exact string then
// finds the entry that confirms.
test.each([
  ['she does not begin the new one', ['Raconter un nouveau projet']],
  ['she deletes the open one', ['Options du projet : milieu', /^Supprimer/, 'Supprimer']],
])('when %s, the project of the card is open for the other tabs', async (_, touches) => {
  const essai = await ouvrirAccueil();
  for (const touche of touches) await toucher(essai, touche);
  expect([carte(), dossier.lire().dossier?.id]).toEqual(['recent, en cours', 'recent']);
});

test.each([
  ['Continuer à raconter', '/entretien'],
  [/^Mon plan/, '/entretien'],
  [/^Mes pièces/, '/pieces'],
  [/^Financements/, '/(onglets)/financements'],
])('%s opens the project of the card before it leaves', async (nom, chemin) => {
  // Asking for a new project first makes the open project differ from the one on the card;
  // otherwise the test would pass even if nothing were opened. The mock notes the open id at the
  // very moment of navigation, so opening it afterwards would fail.
  const essai = await ouvrirAccueil();
  await toucher(essai, 'Raconter un nouveau projet');
  const ouverts: unknown[] = [];
  mockAller.mockReset().mockImplementation(() => ouverts.push(dossier.lire().dossier?.id));
  await toucher(essai, nom);
  expect([mockAller.mock.calls, ouverts]).toEqual([[[chemin]], ['recent']]);
});

test('a project that cannot be read says so, and leads to no other', async () => {
  const informer = jest.spyOn(Alert, 'alert');
  const essai = await ouvrirAccueil();
  // Set after the start, so the list loads normally and only the later reading of this one project
  // fails.
  essai.refuse = (operation, cle) => operation === 'getItem' && cle === 'projet:recent';
  await toucher(essai, /^recent, /);
  expect(informer.mock.calls[0]?.[0]).toBe('Ce projet ne s’ouvre pas');
  expect(mockAller).not.toHaveBeenCalled();
});

// The open project "milieu" has two recordings, so a second paragraph follows the blank line.
// "ancien" is not open: the split leaves nothing after the first paragraph, and join gives the
// empty string that perte defaults to.
test.each([
  ['milieu', '2 vocaux pas encore écrits seront perdus.'],
  ['ancien', undefined],
])('before "%s" is deleted she reads what would be lost', async (nom, perte = '') => {
  const essai = await ouvrirAccueil({ milieu: { vocaux: { a: 'a.m4a', b: 'b.m4a' } } });
  await toucher(essai, `Options du projet : ${nom}`);
  await toucher(essai, /^Supprimer/);
  const texte = screen.getByText(/^Ses réponses et ses documents/).props.children;
  expect(texte.split('\n\n').slice(1).join()).toBe(perte);
  await toucher(essai, 'Garder mon projet');
  expect(dossier.lire().projets).toHaveLength(3);
});

test('a project that could not be erased stays, without a word', async () => {
  const essai = await ouvrirAccueil();
  essai.refuse = (operation, cle) => operation === 'removeItem' && cle === 'projet:ancien';
  await toucher(essai, 'Options du projet : ancien');
  await toucher(essai, /^Supprimer/);
  await toucher(essai, 'Supprimer');
  expect(autres()).toEqual(['recent', 'ancien']);
  // With the refusal lifted the same touches succeed, which shows that the failed attempt left the
  // project in a state that can still be deleted.
  essai.refuse = () => false;
  await toucher(essai, 'Options du projet : ancien');
  await toucher(essai, /^Supprimer/);
  await toucher(essai, 'Supprimer');
  expect(autres()).toEqual(['recent']);
});

test.each([
  [false, '…'],
  [true, 'Aucune pièce pour l’instant'],
])('once her papers are read (%s) she learns how many there are', async (pret, aide) => {
  // Must come before the render, since no subscriber is told of it.
  pieces.pret = pret;
  await ouvrirAccueil();
  expect(screen.getByText(aide)).toBeTruthy();
});

test('she is greeted by her first name, in her language', async () => {
  session.changer({ utilisateur: utilisateurEssai('elodie', { nom: '  Élodie  Mbuyi ' }) });
  await ouvrirAccueil();
  await act(async () => {
    // Changed after the first drawing, so the greeting must follow the setting and not just read
    // it once. The name has stray spaces on purpose: only "Élodie" may remain.
    dossier.operations.changerReglages({ langue: 'ln', ville: '' });
    await resumer();
  });
  expect(screen.getByText('Mbote, Élodie')).toBeTruthy();
});

test.each([true, false])(
  'on the welcome photo, in front %s, the status bar is light',
  async (devant) => {
    const essai = creerTelephone();
    dossier = essai.demarrer();
    await essai.calmer();
    render(
      <ContexteVue value={{ lire: () => devant, abonner: () => () => {} }}>
        <Bienvenue />
      </ContexteVue>,
      avec(ContexteDossier, dossier),
    );
    // Searched by component type because a status bar leaves no text or role to find.
    expect(screen.UNSAFE_queryAllByType(StatusBar)).toHaveLength(devant ? 1 : 0);
  },
);
