/*
 * Drives the number and money field through its labels and buttons, and checks both the text shown
 * and the value handed to onValider. Each render goes through ouvrir, whose defaults are an empty
 * question in francs, at 2800 francs to the dollar and rounded to 50. Money is handed back in
 * dollars whatever the currency on screen, so expected values are often written as francs / 2800.
 * The two mocks are shared by the whole file and cleared before each test.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { avec, creerMagasinEssai } from '../../../testing/magasinEssai';
import { question } from '../../../testing/modeleEssai';
import type { ValeurDossier } from '../../core/projects/creerDossier';
import { Contexte } from '../../core/projects/useDossier';
import { REGLAGES_PAR_DEFAUT } from '../../core/settings/reglages';
import type { QuestionEntretien } from '../../data/schema';
import { enColonne } from '../../design/kit/cadre';
import { SaisieNombre, type SaisieNombreProps } from './SaisieNombre';

const onValider = jest.fn();
const onDevise = jest.fn();
beforeEach(() => {
  onValider.mockClear();
  onDevise.mockClear();
});

const dossier = creerMagasinEssai<ValeurDossier>({ reglages: REGLAGES_PAR_DEFAUT });
/**
 * Typed like rerender, so that ouvrir can either mount afresh or update what is mounted. The
 * context is given here, at the first render, and the library's rerender keeps it.
 */
const dessinerNeuf: typeof screen.rerender = (saisie) => render(saisie, avec(Contexte, dossier));

/**
 * An explicit min: undefined replaces the 0 and takes the floor away, which a loss needs.
 */
const montant = (reste: Partial<QuestionEntretien> = {}) =>
  question('x', 'montant', { devise_saisie: 'au_choix', min: 0, ...reste });

function ouvrir(props: Partial<SaisieNombreProps>, dessiner = dessinerNeuf) {
  dessiner(
    <SaisieNombre
      question={montant()}
      intitule="Combien ?"
      valeur={undefined}
      proposee={null}
      devisePreferee="CDF"
      taux={2800}
      arrondiCdf={50}
      cadre={enColonne}
      onValider={onValider}
      onDevise={onDevise}
      {...props}
    />,
  );
}
const champ = () => screen.getByLabelText('Combien ?');
const taper = (texte: string) => fireEvent.changeText(champ(), texte);
const toucher = (libelle: string) => fireEvent.press(screen.getByLabelText(libelle));
/**
 * The last value confirmed, or undefined when nothing was since the mock was cleared.
 */
const rendu = () => onValider.mock.lastCall?.[0];

test('without a figure to start from, the field is empty', () => {
  ouvrir({});
  expect(champ().props.value).toBe('');
  expect(screen.getByRole('button', { name: 'Valider' })).toBeDisabled();
  expect(screen.queryByText(/^Garder/)).toBeNull();
  // An empty field steps from 0: one step down would be -1, and the floor holds it at 0.
  toucher('Moins');
  expect(champ().props.value).toBe('0');
});

test.each([
  ['CDF', '9 800 FC', '≈ 3,50 $'],
  ['USD', '3,50 $', '≈ 9 800 FC'],
] as const)(
  'a proposal in %s takes one touch, and is handed back as it is',
  (devise, ...textes) => {
    // Out of bounds too: it was never typed.
    ouvrir({ question: montant({ max: 2 }), proposee: 3.5, devisePreferee: devise });
    expect(screen.getByLabelText(textes.join(', '))).toBeTruthy();
    // Confirming hands the known value straight to onValider, without the bounds that "Valider"
    // applies: 3.5 passes a max of 2.
    toucher("Oui, c'est ça");
    expect(rendu()).toBe(3.5);
  },
);

test('in francs a proposal is worth what she reads, and in dollars what it was', () => {
  ouvrir({ proposee: 0.15 });
  toucher("Oui, c'est ça");
  expect(rendu()).toBe(400 / 2800);
  toucher('Non, je change');
  toucher('Valider');
  expect(rendu()).toBe(400 / 2800);
  toucher('Dollars ($)');
  toucher('Garder 0,15 $');
  toucher("Oui, c'est ça");
  expect(rendu()).toBe(0.15);
});

// Her own figure comes before the proposal and is not turned into what she reads: the screen says
// 400 FC, the value stays 0.15.
test('what her story told is confirmed as it is, whatever the francs are rounded to', () => {
  ouvrir({ racontee: 0.15, proposee: 3 });
  expect(screen.getByText('400 FC')).toBeTruthy();
  toucher("Oui, c'est ça");
  expect(rendu()).toBe(0.15);
});

// The currency named in the question wins over the preferred one. In the second row 3000 differs
// from the 3 271 of the question, so the figure has to be written out.
test.each([
  ['CDF', 'Il manque 3 271 $.', 3271, '≈ 9 158 800 FC', null],
  ['CDF', 'Il manque 3 271 $.', 3000, '≈ 8 400 000 FC', '3 000 $'],
  ['USD', 'Un pain se vend 400 FC.', 1 / 7, '≈ 0,14 $', null],
] as const)(
  'counting in %s, "%s" opens in the currency that it names',
  (devisePreferee, intitule, proposee, autre, chiffre) => {
    ouvrir({ intitule, proposee, devisePreferee });
    expect(screen.getByText(autre)).toBeTruthy();
    // A figure that the question has just said is not written twice.
    const ecrit = screen.queryByText(/^\d.*(FC|\$)$/);
    // The pattern starts on a digit, which leaves out the equivalent, as that one starts with "≈".
    expect(ecrit).toBe(chiffre === null ? null : screen.getByText(chiffre));
  },
);

// A stored number skips the confirmation and opens the field at once; "Garder" is then the way to
// the confirmation.
test('a stored answer opens in the field, in her currency', () => {
  ouvrir({ valeur: 1 });
  expect(champ().props.value).toBe('2800');
  for (const texte of ['2 800 FC', '1 $', 'Garder 2 800 FC'])
    expect(screen.getByText(texte)).toBeTruthy();
  toucher('Garder 2 800 FC');
  toucher("Oui, c'est ça");
  expect(rendu()).toBe(1);
});

test('the currency that she chooses is that of the figure she typed, and converts what the field wrote', () => {
  ouvrir({});
  taper('10 000');
  expect(screen.getByText('3,57 $')).toBeTruthy();
  toucher('Valider');
  expect(rendu()).toBe(10_000 / 2800);
  taper('195');
  // From 195 the step is 5. A step on a typed figure leaves it hers, so the change to dollars
  // keeps the text: 200 francs become 200 dollars.
  toucher('Plus');
  toucher('Dollars ($)');
  expect(champ().props.value).toBe('200');
  expect(onDevise).toHaveBeenLastCalledWith('USD');
  toucher('Valider');
  expect(rendu()).toBe(200);
});

// The field wrote this figure, so it is converted: 10000 francs give 3.57, and 3.57 gives 9996,
// rounded back to 10000. One step adds 500, and 10500 / 2800 is 3.75.
test('a known amount follows the currency, to the cent, also after a step', () => {
  ouvrir({ valeur: 10_000 / 2800 });
  toucher('Dollars ($)');
  expect(champ().props.value).toBe('3.57');
  toucher('Francs (FC)');
  expect(champ().props.value).toBe('10000');
  toucher('Plus');
  toucher('Dollars ($)');
  expect(champ().props.value).toBe('3.75');
});

// As long as the text is the one written from the stored value, that value is returned; reading
// "400" again would give 0.1428… instead of 0.15.
test('a figure that she leaves as it was keeps its value, whatever the francs are rounded to', () => {
  ouvrir({ valeur: 0.15 });
  expect(champ().props.value).toBe('400');
  toucher('Valider');
  expect(rendu()).toBe(0.15);
  toucher('Dollars ($)');
  expect(champ().props.value).toBe('0.15');
});

test('the field opens on what is proposed by then, and keeps what she has typed', () => {
  ouvrir({ proposee: 500, devisePreferee: 'USD' });
  // Updates the same mounted component, so its state survives; a second render would start from
  // nothing and prove nothing.
  ouvrir({ proposee: 900, devisePreferee: 'USD' }, screen.rerender);
  toucher('Non, je change');
  expect(champ().props.value).toBe('900');
  taper('1000');
  ouvrir({ proposee: 700, devisePreferee: 'USD' }, screen.rerender);
  // Going to the confirmation and back changes the mode only: the typed 1000 is still there.
  toucher('Garder 700 $');
  toucher('Non, je change');
  expect(champ().props.value).toBe('1000');
});

// Bounds on money are in dollars even when she types francs: 50 francs fall under 0.5 dollars, so
// the notice says 1 400 FC and 0.5 is kept. The last row has no floor, hence no notice and a
// negative value.
test.each([
  ['30', 'nombre', { min: 50, unite: 'poussins' }, 'Le minimum est 50 poussins', 50],
  ['25', 'nombre', { max: 10 }, 'Le maximum est 10', 10],
  ['50', 'montant', { min: 0.5 }, 'Le minimum est 1 400 FC', 0.5],
  ['-5000', 'montant', { min: undefined }, null, -5000 / 2800],
] as const)('%s typed for a %s of %j', (tape, type, bornes, avis, gardee) => {
  ouvrir({ question: { ...montant(bornes), type } });
  taper(tape);
  const dite = `${avis} : c’est ce qu’on gardera.`;
  expect(screen.queryByText(/gardera/)).toBe(avis ? screen.getByText(dite) : null);
  // The keyboard's own submit takes the same path as the "Valider" button.
  fireEvent(champ(), 'submitEditing');
  expect(rendu()).toBe(gardee);
});

test.each(['91', '2020'])(
  'the year %s is out of bounds: the field says so, and keeps none',
  (annee) => {
    ouvrir({ question: question('x', 'nombre', { unite: 'année', min: 1920, max: 2015 }) });
    taper(annee);
    expect(screen.getByText('Écris l’année en entier, de 1920 à 2015.')).toBeTruthy();
    expect(screen.getByRole('button', { name: 'Valider' })).toBeDisabled();
    // Submitting from the keyboard goes round the disabled button, so the handler itself must
    // refuse a null value.
    fireEvent(champ(), 'submitEditing');
    expect(onValider).not.toHaveBeenCalled();
    taper('1991');
    toucher('Valider');
    expect(rendu()).toBe(1991);
  },
);

// With a floor of 0 or more, a negative figure counts as no figure at all, rather than being
// raised to the floor.
test('only an amount without a floor may be a loss', () => {
  ouvrir({});
  taper('-5000');
  expect(screen.getByRole('button', { name: 'Valider' })).toBeDisabled();
});

// Things have no currency and the dollar amount has an imposed one. The unit agrees with the typed
// figure: "personne" for 1, "personnes" for 2.
test.each([
  ['nombre', { unite: 'personnes' }, '2', 'personnes'],
  ['nombre', { unite: 'personnes' }, '1', 'personne'],
  ['montant', { devise_saisie: 'USD' }, '1', '$'],
] as const)('a %s of %j has no choice of currency: %s %s', (type, reste, tape, unite) => {
  ouvrir({ question: question('x', type, reste) });
  expect(screen.queryByLabelText('Monnaie')).toBeNull();
  taper(tape);
  expect(screen.getByText(unite)).toBeTruthy();
});
