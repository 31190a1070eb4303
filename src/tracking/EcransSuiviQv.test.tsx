/*
 * Renders the two question sheets over a hand-made tracking store and checks which answers reach
 * its callbacks. The shared `valeur` is what the context reads; demander replaces it and notifies
 * the subscribers inside act, so the mounted component has drawn the new question before the next
 * assertion. Each test then goes from one question to another without mounting again.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { avec, creerMagasinEssai } from '../../testing/magasinEssai';
import { creerAbonnes } from '../core/abonnes';
import type { ValeurDossier } from '../core/projects/creerDossier';
import { REGLAGES_PAR_DEFAUT } from '../core/settings/reglages';
import { Contexte as ContexteDossier } from '../core/projects/useDossier';
import type { ValeurSuivi } from './creerSuivi';
import type { EcranSuivi } from './ecranAMontrer';
import { EcransSuiviQv } from './EcransSuiviQv';
import { Contexte } from './useSuiviQv';

jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ bottom: 0 }) }));
const dossier = creerMagasinEssai<ValeurDossier>({
  reglages: { ...REGLAGES_PAR_DEFAUT, langue: 'ln' },
});

const repondreAnnonce = jest.fn();
const repondreCopiePdf = jest.fn();
const { abonner, prevenir } = creerAbonnes();
let valeur: ValeurSuivi;

/** What she is to be asked now. */
function demander(ecran: EcranSuivi | null): void {
  act(() => {
    valeur = { ecran, repondreAnnonce, repondreCopiePdf } as unknown as ValeurSuivi;
    prevenir();
  });
}

beforeEach(() => {
  // The mocks outlive a test, and the assertions compare whole call lists.
  jest.clearAllMocks();
  // Must come before render, whose first read through `lire` would otherwise find undefined or the
  // last test's question.
  demander(null);
  render(
    <Contexte value={{ lire: () => valeur, abonner }}>
      <EcransSuiviQv />
    </Contexte>,
    avec(ContexteDossier, dossier),
  );
});

const toucher = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const fermer = () =>
  fireEvent.press(screen.getByLabelText('Fermer', { includeHiddenElements: true }));
const caseASuivre = () => screen.getByRole('checkbox');

test('she says no by unticking the box, which is ticked again the next time', () => {
  demander('annonce');
  expect(caseASuivre()).toHaveAccessibleName('Suivre dans Quorvel, Coché');
  fireEvent.press(caseASuivre());
  expect(caseASuivre()).toHaveAccessibleName('Suivre dans Quorvel, Pas coché');
  toucher('Continuer');
  expect(repondreAnnonce.mock.calls).toEqual([[false]]);

  // Passing through null makes the second 'annonce' a change, which is what ticks the box again:
  // the calls go from [[false]] to [[false], [true]].
  demander(null);
  demander('annonce');
  toucher('Continuer');
  expect(repondreAnnonce.mock.calls).toEqual([[false], [true]]);
});

test('closing the first question puts it off, closing the second one says no', () => {
  demander('annonce');
  fermer();
  expect(screen.queryByText('Ton projet dans Quorvel')).toBeNull();
  // Asking again brings nothing back, since the postponement is kept in the component, which stays
  // mounted.
  demander(null);
  demander('annonce');
  expect(screen.queryByText('Ton projet dans Quorvel')).toBeNull();
  expect(repondreAnnonce).not.toHaveBeenCalled();

  demander('copie_pdf');
  fermer();
  expect(repondreCopiePdf.mock.calls).toEqual([[false]]);
});
