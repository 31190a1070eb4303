/*
 * Checks, on a small store made by hand, when the readers of creerPartage draw their component
 * again. Each draw adds to dessins, while one set of subscribers follows the values and another
 * follows whether the screen is in front.
 */
import { act, render } from '@testing-library/react-native';
import { creerAbonnes } from './abonnes';
import { ContexteVue, creerPartage } from './partage';

interface Etat {
  readonly langue: string;
  readonly reponses: number;
}

const { Contexte, usePartage } = creerPartage<Etat>('useEtat', 'FournisseurEtat');

test('a component is drawn again only for what it takes, and once its screen shows', () => {
  let etat: Etat = { langue: 'fr', reponses: 0 };
  const { abonner, prevenir } = creerAbonnes();
  const changer = (partiel: Partial<Etat>) =>
    act(() => {
      etat = { ...etat, ...partiel };
      prevenir();
    });

  let devant = true;
  const vue = creerAbonnes();
  const dessins: string[] = [];
  function Langue() {
    dessins.push(usePartage((e) => e.langue));
    return null;
  }
  function Enregistrement() {
    // Builds a new record at each read. memesEntrees finds the same entries in it and gives back
    // the old one; without that, useSyncExternalStore would see a change at every read.
    const { langue } = usePartage(({ langue }) => ({ langue }));
    dessins.push(`{${langue}}`);
    return null;
  }
  render(
    <Contexte value={{ lire: () => etat, abonner }}>
      <ContexteVue value={{ lire: () => devant, abonner: vue.abonner }}>
        <Langue />
        <Enregistrement />
      </ContexteVue>
    </Contexte>,
  );
  expect(dessins.splice(0)).toEqual(['fr', '{fr}']);
  changer({ reponses: 1 });
  expect(dessins).toEqual([]);
  changer({ langue: 'ln' });
  expect(dessins.splice(0)).toEqual(['ln', '{ln}']);

  devant = false;
  act(vue.prevenir);
  changer({ langue: 'sw' });
  expect(dessins).toEqual([]);
  devant = true;
  // Nothing changes in the store here: abonnement also follows the view, and that alone makes both
  // readers catch up.
  act(vue.prevenir);
  expect(dessins).toEqual(['sw', '{sw}']);
});
