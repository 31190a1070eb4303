import { fireEvent, render, screen } from '@testing-library/react-native';
import type { QuestionEntretien } from '../../data/schema';
import { enColonne } from '../../design/kit/cadre';
import { question } from '../../../testing/modeleEssai';
import type { SaisieNombreProps } from '../answers/saisies';
import { SaisieNombre } from './SaisieNombre';

const onValider = jest.fn();
beforeEach(() => onValider.mockClear());

const montant = (reste: Partial<QuestionEntretien> = {}) =>
  question('x', 'montant', { devise_saisie: 'au_choix', min: 0, ...reste });

function ouvrir(props: Partial<SaisieNombreProps>, dessiner: typeof screen.rerender = render) {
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
      {...props}
    />,
  );
}
const champ = () => screen.getByLabelText('Combien ?');
const taper = (texte: string) => fireEvent.changeText(champ(), texte);
const toucher = (libelle: string) => fireEvent.press(screen.getByLabelText(libelle));
const rendu = () => onValider.mock.lastCall?.[0];

test('without a figure to start from, the field is empty', () => {
  ouvrir({});
  expect(champ().props.value).toBe('');
  expect(screen.getByRole('button', { name: 'Valider' })).toBeDisabled();
  expect(screen.queryByText(/^Garder/)).toBeNull();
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
    toucher("Oui, c'est ça");
    expect(rendu()).toBe(3.5);
  },
);

test.each([
  ['CDF', '9 158 800 FC', '≈ 3 271 $', true],
  ['USD', '3 271 $', '≈ 9 158 800 FC', false],
] as const)('in %s, "%s" is left out only where the question has just said it', (...cas) => {
  const [devisePreferee, chiffre, autre, montre] = cas;
  ouvrir({ intitule: 'Combien ? Il manque 3 271 $.', proposee: 3271, devisePreferee });
  expect(screen.getByText(autre)).toBeTruthy();
  expect(screen.queryByText(chiffre) !== null).toBe(montre);
});

test('a stored answer opens in the field, in her currency', () => {
  ouvrir({ valeur: 1 });
  expect(champ().props.value).toBe('2800');
  for (const texte of ['2 800 FC', '1 $', 'Garder 2 800 FC'])
    expect(screen.getByText(texte)).toBeTruthy();
  toucher('Garder 2 800 FC');
  toucher("Oui, c'est ça");
  expect(rendu()).toBe(1);
});

test('francs become dollars without rounding, and dollars of the field are to the cent', () => {
  ouvrir({});
  taper('10 000');
  expect(screen.getByText('3,57 $')).toBeTruthy();
  toucher('Valider');
  expect(rendu()).toBe(10_000 / 2800);
  toucher('Dollars ($)');
  expect(champ().props.value).toBe('3.57');
  toucher('Valider');
  expect(rendu()).toBe(3.57);
  taper('3.575');
  toucher('Dollars ($)');
  expect(champ().props.value).toBe('3.575');
});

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
  ouvrir({ proposee: 900, devisePreferee: 'USD' }, screen.rerender);
  toucher('Non, je change');
  expect(champ().props.value).toBe('900');
  taper('1000');
  ouvrir({ proposee: 700, devisePreferee: 'USD' }, screen.rerender);
  toucher('Garder 700 $');
  toucher('Non, je change');
  expect(champ().props.value).toBe('1000');
});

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
  fireEvent(champ(), 'submitEditing');
  expect(rendu()).toBe(gardee);
});

test('only an amount without a floor may be a loss', () => {
  ouvrir({});
  taper('-5000');
  expect(screen.getByRole('button', { name: 'Valider' })).toBeDisabled();
});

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
