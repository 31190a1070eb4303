import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium, type Browser, type Page } from 'playwright-core';

const PHOTOS = join(tmpdir(), 'zembrio-parcours');
/** Less than a road may last, or it would end without a word on what it waited for. */
const ATTENTE_MS = 60_000;
const COMMANDES = ['tab', 'button', 'link', 'radio', 'checkbox', 'switch', 'menuitem'] as const;

/** The phone of one road. `page` is Playwright's own, for whatever the others do not say. */
export interface Telephone {
  readonly page: Page;
  /** Opens a path of the app; "/" is the home tab. */
  ouvrir(chemin: string): Promise<void>;
  /** Touches the control with exactly this label. */
  toucher(libelle: string): Promise<void>;
  /** Waits until the text stands on the screen. */
  voir(texte: string | RegExp): Promise<void>;
  /** The whole text of the screen. */
  lire(): Promise<string>;
  /** Takes a picture to look at, and gives its path. */
  photographier(nom: string): Promise<string>;
}

let navigateur: Browser;
beforeAll(async () => {
  navigateur = await chromium.launch({
    executablePath: process.env.CHROMIUM,
    args: ['--use-fake-device-for-media-stream'],
  });
});
afterAll(() => navigateur?.close());

/** A road through the running app, on a phone that has never seen it. An uncaught error fails it. */
export function parcours(nom: string, marcher: (telephone: Telephone) => Promise<void>): void {
  test(nom, async () => {
    const contexte = await navigateur.newContext({
      baseURL: process.env.PARCOURS_ADRESSE,
      viewport: { width: 360, height: 720 },
      deviceScaleFactor: 2,
      isMobile: true,
      hasTouch: true,
      locale: 'fr-FR',
      timezoneId: 'Africa/Kinshasa',
    });
    contexte.setDefaultTimeout(ATTENTE_MS);
    const page = await contexte.newPage();
    const plaintes: string[] = [];
    const erreurs: Error[] = [];
    page.on('pageerror', (erreur) => erreurs.push(erreur));
    page.on('console', (message) => {
      if (message.type() === 'error') plaintes.push(message.text());
    });
    const telephone = allumer(page);
    try {
      await marcher(telephone);
      if (erreurs[0]) throw erreurs[0];
    } catch (erreur) {
      const photo = await telephone.photographier(`echec ${nom}`).catch(String);
      const autres = erreurs.filter((autre) => autre !== erreur);
      throw expliquer(erreur, [`Screen: ${photo}`, ...autres.map(String), ...plaintes]);
    } finally {
      await contexte.close();
    }
  });
}

function allumer(page: Page): Telephone {
  // The tabs that are not chosen stay in the page, and seem visible.
  const enVue = page.locator(':not([aria-hidden="true"], [aria-hidden="true"] *)');
  return {
    page,
    async ouvrir(chemin) {
      await page.goto(chemin);
      await page.waitForFunction(() => document.body.innerText.trim() !== '');
    },
    toucher(libelle) {
      const [premier, ...autres] = COMMANDES.map((role) =>
        page.getByRole(role, { name: libelle, exact: true }),
      );
      return autres.reduce((commande, autre) => commande.or(autre), premier!).tap();
    },
    voir(texte) {
      return page.getByText(texte).and(enVue).filter({ visible: true }).first().waitFor();
    },
    lire() {
      return page.evaluate(() => {
        const couverts = document.head.appendChild(document.createElement('style'));
        couverts.textContent = '[aria-hidden="true"] { display: none !important }';
        const texte = document.body.innerText;
        couverts.remove();
        return texte;
      });
    },
    async photographier(nom) {
      const path = join(PHOTOS, `${nom.replace(/[^\p{L}\d]+/gu, '-')}.png`);
      await page.screenshot({ path });
      return path;
    },
  };
}

/** Jest shows an error's stack, which repeats the message, and the code that its first line points to. */
function expliquer(erreur: unknown, details: readonly string[]): unknown {
  if (erreur instanceof Error && erreur.stack) {
    const complet = [erreur.message, '', ...details].join('\n');
    erreur.stack = erreur.stack
      .replace(erreur.message, () => complet)
      .replaceAll(/\n +at .*outils.parcours\.ts.*/g, '');
  }
  return erreur;
}
