/*
 * Feeds the banner one state of the voice answers per row through a test store, compares the texts
 * on screen in order, then presses the buttons and compares what they did. Handlers report into
 * one shared list, so a row's last column gives both the calls and their order.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { avec, creerMagasinEssai } from '../../../testing/magasinEssai';
import type { ValeurDossier } from '../../core/projects/creerDossier';
import type { EtatVocaux } from '../../core/projects/etat';
import { Contexte } from '../../core/projects/useDossier';
import { BandeauVocaux } from './BandeauVocaux';

/**
 * Shared by all rows: question ids come from `onVerifier`, the words 'réessayer' and 'oublier'
 * from the store's two actions.
 */
const faits: string[] = [];

/**
 * These three repeat the component's wording character for character, apostrophes included, so a
 * change there has to be made here too.
 */
const ATTEND = 'Dès que le réseau est là, on l’écrit et tu vérifies.';
const ECHEC =
  "On n'a pas réussi pour l'instant. On réessaie quand le réseau revient, ou tu peux réessayer maintenant.";
const PERDU = 'Le fichier n’existe plus sur le téléphone. La question te sera posée à nouveau.';

// What stands on the screen, then what its buttons do.
test.each<[string, Partial<EtatVocaux>, string[], string[]]>([
  ['nothing left', {}, [], []],
  ['one waits', { enAttente: ['a'] }, ['Un vocal attend d’être écrit', ATTEND], []],
  [
    'three wait, and the last pass failed',
    { enAttente: ['a', 'b', 'c'], probleme: true },
    ["3 vocaux attendent d'être écrits", ECHEC, 'Réessayer'],
    ['réessayer'],
  ],
  [
    'one is written, another will replace an answer',
    { aVerifier: ['a'], enAttente: ['b'], remplacements: ['a', 'b'], probleme: true },
    [
      ...['Un vocal a été écrit : vérifie-le', 'Vérifier'],
      ...['Un nouveau vocal attend : garde-le ou garde ta réponse', 'Voir'],
    ],
    ['a', 'b'],
  ],
  [
    'several of each kind',
    { aVerifier: ['a', 'b'], enAttente: ['c', 'd', 'e'], remplacements: ['d', 'e'], perdus: 2 },
    [
      ...['2 vocaux ont été écrits : vérifie-les', 'Vérifier'],
      ...['2 nouveaux vocaux attendent : garde-les ou garde tes réponses', 'Voir'],
      ...['Un vocal attend d’être écrit', ATTEND],
      ...['2 vocaux ont été perdus', PERDU, "D'accord"],
    ],
    ['a', 'd', 'oublier'],
  ],
  [
    'one was lost, and no project is open',
    { perdus: 1 },
    ['Un vocal a été perdu', PERDU, "D'accord"],
    ['oublier'],
  ],
])('%s', (_, vocaux, textes, actions) => {
  // A row names only the fields that matter to it; the rest fall back to this settled state.
  const rien = { aVerifier: [], enAttente: [], remplacements: [], probleme: false, perdus: 0 };
  const dossier = creerMagasinEssai<ValeurDossier>({
    etatVocaux: { ...rien, ...vocaux },
    reessayerVocaux: () => faits.push('réessayer'),
    oublierVocauxPerdus: () => faits.push('oublier'),
  });
  // Emptied in place because the handlers push to this same array; otherwise a row would also see
  // the presses of the one before.
  faits.length = 0;
  render(
    <BandeauVocaux onVerifier={(question) => faits.push(question)} />,
    avec(Contexte, dossier),
  );
  const lus = screen.queryAllByText(/./).map(({ props }) => String(props.children));
  // No-break spaces count as plain ones, so the expected texts can be typed with ordinary spaces.
  expect(lus.map((texte) => texte.replaceAll('\u00A0', ' '))).toEqual(textes);
  // The handlers only record and leave the store alone, so no card goes away between two presses.
  screen.queryAllByRole('button').forEach((bouton) => fireEvent.press(bouton));
  expect(faits).toEqual(actions);
});
