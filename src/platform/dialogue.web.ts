import { boutonDeSortie, type Bouton } from './boutons';
import type * as Telephone from './dialogue';

/**
 * react-native-web's `Alert` does nothing. The browser's own modal dialog keeps the focus inside,
 * gives it back afterwards, and lies above every sheet of the page.
 */
export const demander: typeof Telephone.demander = (titre, texte, boutons) =>
  new Promise((resolve) => {
    const boite = document.createElement('dialog');
    const id = `dialogue-${++ouverts}`;
    boite.className = 'dialogue';
    boite.style.colorScheme = aspectDeLaPage();
    boite.setAttribute('role', 'alertdialog');
    boite.setAttribute('aria-labelledby', `${id}-titre`);
    boite.setAttribute('aria-describedby', `${id}-texte`);

    const formulaire = element('form', '');
    formulaire.method = 'dialog';
    formulaire.append(
      element('h2', titre, `${id}-titre`),
      element('p', texte, `${id}-texte`),
      ...boutons.map(boutonHtml),
    );
    boite.append(element('style', STYLE), formulaire);

    boite.addEventListener('close', () => {
      const choix = boite.returnValue || boutonDeSortie(boutons)?.cle;
      const presse = boutons.find(({ cle }) => cle === choix);
      if (!presse) return boite.showModal();
      boite.remove();
      resolve(presse.cle);
    });
    // A sheet under the dialog leaves when Escape is let go, so the dialog takes that moment for itself.
    boite.addEventListener('keydown', (evenement) => {
      if (evenement.key === 'Escape') evenement.preventDefault();
    });
    boite.addEventListener('keyup', (evenement) => {
      evenement.stopPropagation();
      if (evenement.key === 'Escape') boite.close();
    });
    document.body.append(boite);
    boite.showModal();
  });

export const informer: typeof Telephone.informer = async (titre, texte) => {
  await demander(titre, texte, [{ cle: 'ok', texte: 'OK' }]);
};

let ouverts = 0;

/** The look that she has chosen for the app, which need not be the browser's: the shell paints the page with it. */
function aspectDeLaPage(): 'light' | 'dark' {
  const [rouge = 255] = getComputedStyle(document.body).backgroundColor.match(/\d+/g) ?? [];
  return Number(rouge) < 128 ? 'dark' : 'light';
}

function element<Nom extends 'form' | 'h2' | 'p' | 'button' | 'style'>(
  nom: Nom,
  texte: string,
  id?: string,
) {
  const cree = document.createElement(nom);
  cree.textContent = texte;
  if (id) cree.id = id;
  return cree;
}

function boutonHtml({ cle, texte, style }: Bouton<string>): HTMLButtonElement {
  const bouton = element('button', texte);
  bouton.value = cle;
  if (style) bouton.className = style;
  // The safe answer has the focus, so that a hasty Enter erases nothing.
  bouton.autofocus = style === 'annuler';
  return bouton;
}

const STYLE = `
.dialogue {
  box-sizing: border-box; width: min(340px, calc(100vw - 40px)); padding: 24px 20px 16px;
  border: 0; border-radius: 24px;
  font: 16px/1.5 system-ui, sans-serif;
  color: light-dark(#17211d, #f1f5f2); background: light-dark(#ffffff, #1a201d);
}
.dialogue::backdrop { background: rgba(14, 26, 21, 0.5); }
.dialogue h2 { margin: 0 0 8px; font-size: 20px; line-height: 1.3; }
.dialogue p { margin: 0 0 20px; white-space: pre-line; color: light-dark(#3e4c46, #c3ccc7); }
.dialogue p:empty { display: none; }
.dialogue button {
  display: block; width: 100%; min-height: 48px; margin-top: 8px; padding: 10px 16px;
  border: 0; border-radius: 16px; font: 700 16px/1.4 system-ui, sans-serif; cursor: pointer;
  color: light-dark(#ffffff, #0f1311); background: light-dark(#0c4535, #f1f5f2);
}
.dialogue button.annuler { color: inherit; background: light-dark(#ece7dc, #2a312d); }
.dialogue button.danger {
  color: light-dark(#b42318, #ff8a7e); background: light-dark(#fbe9e7, #3d1714);
}
.dialogue button:focus-visible { outline: 3px solid light-dark(#0f6a4d, #3fd8a4); outline-offset: 2px; }
`;
