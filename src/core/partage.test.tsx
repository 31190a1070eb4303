import { act, render } from '@testing-library/react-native';
import { creerAbonnes } from './abonnes';
import { creerPartage } from './partage';

test('a component is drawn again only for what it takes', () => {
  const { Contexte, usePartage } = creerPartage<Etat>('useEtat', 'FournisseurEtat');
  interface Etat {
    readonly langue: string;
    readonly reponses: number;
  }
  let etat: Etat = { langue: 'fr', reponses: 0 };
  const { abonner, prevenir } = creerAbonnes();
  const changer = (partiel: Partial<Etat>) =>
    act(() => {
      etat = { ...etat, ...partiel };
      prevenir();
    });

  const dessins: string[] = [];
  function Langue() {
    dessins.push(usePartage((e) => e.langue));
    return null;
  }
  function Enregistrement() {
    const { langue } = usePartage(({ langue }) => ({ langue }));
    dessins.push(`{${langue}}`);
    return null;
  }
  render(
    <Contexte value={{ lire: () => etat, abonner }}>
      <Langue />
      <Enregistrement />
    </Contexte>,
  );
  expect(dessins.splice(0)).toEqual(['fr', '{fr}']);
  changer({ reponses: 1 });
  expect(dessins).toEqual([]);
  changer({ langue: 'ln' });
  expect(dessins).toEqual(['ln', '{ln}']);
});
