/*
 * Checks the choice questions by touching options and reading what `onValider` receives. The
 * tables cover what is chosen at the start (stored answer, default, or nothing), how touches
 * change it, and the difference between "nothing chosen yet" and "none of them". The last test
 * covers yes or no, which answers without a button.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { fr, type QuestionEntretien, type Valeur } from '../../data/schema';
import { PASSEE } from '../../engine/formulas/reponses';
import { question } from '../../../testing/modeleEssai';
import { SaisieChoix } from './SaisieChoix';
import { SaisieOuiNon } from './SaisieOuiNon';

const options = ['a', 'b', 'c'].map((valeur) => ({ valeur, libelle: fr(`Choix ${valeur}`) }));

// Touches are undone one by one: stored `['b']` touched "acb" gains a, gains c, then loses b,
// which leaves `['a', 'c']`. The answer follows the order of touching, so "ca" gives `['c', 'a']`.
// With a single choice a second touch does not clear: "bcc" ends on c.
test.each<[QuestionEntretien['type'], Valeur, Valeur | undefined, string, string, Valeur]>([
  // Type, default, stored answer, options touched, button, what it hands back.
  ['choix_multiple', null, ['b'], 'acb', 'Valider (2)', ['a', 'c']],
  ['choix_multiple', null, undefined, 'ca', 'Valider (2)', ['c', 'a']],
  ['choix_multiple', ['a', 'b'], undefined, 'b', 'Valider (1)', ['a']],
  // One that is no longer offered cannot be untouched, and is not lost.
  ['choix_multiple', null, ['z'], 'a', 'Valider (2)', ['z', 'a']],
  ['choix_unique', null, 'a', '', 'Suivant', 'a'],
  ['choix_unique', null, 'a', 'bcc', 'Suivant', 'c'],
])(
  '%s, default %j, stored %j, touched "%s"',
  (type, valeur_defaut, valeur, touches, titre, rendue) => {
    const onValider = jest.fn();
    const posee = question('x', type, { options, valeur_defaut });
    render(<SaisieChoix question={posee} langue="fr" valeur={valeur} onValider={onValider} />);
    // Each character of the string is one touch, in order.
    for (const touche of touches) fireEvent.press(screen.getByLabelText(`Choix ${touche}`));
    fireEvent.press(screen.getByRole('button', { name: titre }));
    // Compares the whole list of calls, so a second call or an extra argument would fail too.
    expect(onValider.mock.calls).toEqual([[rendue]]);
  },
);

// An empty list is a real answer once the question offers "none": it can be validated, and it
// comes back ticked when it was stored. Choosing an option unticks "none", and "none" clears the
// options.
test.each<[Valeur | undefined, readonly string[], string, Valeur]>([
  // Stored answer, what is touched, button, what it hands back.
  [undefined, ['Aucun'], 'Valider', []],
  [undefined, ['Aucun', 'Choix a'], 'Valider (1)', ['a']],
  [['a'], ['Aucun'], 'Valider', []],
  [[], [], 'Valider', []],
])('none may hold: stored %j, touched %j', (valeur, touches, titre, rendue) => {
  const onValider = jest.fn();
  const posee = question('x', 'choix_multiple', {
    options,
    valeur_defaut: null,
    aucun: fr('Aucun'),
  });
  render(<SaisieChoix question={posee} langue="fr" valeur={valeur} onValider={onValider} />);
  for (const touche of touches) fireEvent.press(screen.getByLabelText(touche));
  // "None" must be ticked exactly when the expected answer is the empty list, so this also proves
  // that choosing an option unticks it.
  const aucun = { name: 'Aucun', checked: Array.isArray(rendue) && rendue.length === 0 };
  expect(screen.getByRole('checkbox', aucun)).toBeTruthy();
  fireEvent.press(screen.getByRole('button', { name: titre }));
  expect(onValider.mock.calls).toEqual([[rendue]]);
});

// Four starts that leave the button disabled: an empty list where the question has no "none"
// option, a default on a single choice, and a question passed over, in both types. The default
// `'a'` is not ticked here, although the default of a multiple choice is in the table above.
test.each<[QuestionEntretien['type'], Valeur, Valeur | undefined, string]>([
  ['choix_multiple', null, [], 'Valider'],
  ['choix_unique', 'a', undefined, 'Suivant'],
  ['choix_unique', null, PASSEE, 'Suivant'],
  ['choix_multiple', null, PASSEE, 'Valider'],
])('%s, default %j, stored %j: nothing is chosen yet', (type, valeur_defaut, valeur, titre) => {
  const posee = question('x', type, { options, valeur_defaut });
  render(<SaisieChoix question={posee} langue="fr" valeur={valeur} onValider={jest.fn()} />);
  expect(screen.getByRole('button', { name: titre, disabled: true })).toBeTruthy();
  expect(
    screen.queryByRole(type === 'choix_unique' ? 'radio' : 'checkbox', { checked: true }),
  ).toBeNull();
});

// The stored `'0'` and `'1'` must match options whose values are the numbers 0 and 1. Touching
// "Mois 0" therefore unticks it, and the answer comes back as the number 1, not as text.
test('months that a story told as texts are those of the question', () => {
  const onValider = jest.fn();
  const mois = [0, 1].map((valeur) => ({ valeur, libelle: fr(`Mois ${valeur}`) }));
  const posee = question('x', 'choix_multiple', { options: mois, valeur_defaut: null });
  render(<SaisieChoix question={posee} langue="fr" valeur={['0', '1']} onValider={onValider} />);
  fireEvent.press(screen.getByRole('checkbox', { name: 'Mois 0', checked: true }));
  fireEvent.press(screen.getByRole('button', { name: 'Valider (1)' }));
  expect(onValider.mock.calls).toEqual([[[1]]]);
});

// `valeur` stays false throughout, so the second touch falls on the answer already ticked and must
// still call `onValider`.
test('yes or no: one touch answers, also on the answer that is there', () => {
  const onValider = jest.fn();
  render(<SaisieOuiNon valeur={false} onValider={onValider} />);
  fireEvent.press(screen.getByRole('radio', { name: 'Oui', checked: false }));
  fireEvent.press(screen.getByRole('radio', { name: 'Non', checked: true }));
  expect(onValider.mock.calls).toEqual([[true], [false]]);
});
