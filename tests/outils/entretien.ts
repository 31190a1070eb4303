import type { Locator } from 'playwright-core';
import type { Telephone } from './parcours';
import { donner, photoDeTelephone } from './photo';

/** A touch that comes sooner is the second one of a double touch, which the interview leaves alone. */
export const LIRE_MS = 300;

/** The question that shows: the last title of the conversation. */
export async function questionMontree({ page }: Telephone): Promise<string> {
  const titres = await page.getByRole('heading').allInnerTexts();
  return (titres.at(-1) ?? '').replace(/\s/g, ' ');
}

/**
 * What she types, chooses or touches, by how the question begins. An amount may name its currency:
 * "200 $". A date has slashes.
 */
export type Dites = Readonly<Record<string, string>>;

/** Which of the possible answers she gives, where she has none of her own. */
export type Choisir = <T>(choix: readonly T[]) => T;

const LE_PREMIER: Choisir = (choix) => choix[0]!;

/** Answers by hand whatever question shows, with her own words where she has some, and waits for what follows. */
export async function repondre(
  telephone: Telephone,
  dites: Dites = {},
  choisir = LE_PREMIER,
): Promise<void> {
  const { page } = telephone;
  await page.waitForTimeout(LIRE_MS);
  const question = await questionMontree(telephone);
  for (const [signe, faire] of manieres(telephone, question, dites, choisir)) {
    if ((await signe.count()) === 0) continue;
    await faire();
    while ((await questionMontree(telephone)) === question) await page.waitForTimeout(20);
    return;
  }
  throw new Error(`Nothing answers "${question}"`);
}

function diteA(question: string | null, dites: Dites): string | undefined {
  return Object.entries(dites).find(([debut]) => question?.startsWith(debut))?.[1];
}

/** What shows with a question, and how it is then answered: the first that is there. */
function manieres(
  telephone: Telephone,
  question: string,
  dites: Dites,
  choisir: Choisir,
): readonly (readonly [Locator, () => Promise<void>])[] {
  const { page, toucher } = telephone;
  const dite = diteA(question, dites);
  const fiche = page.getByRole('dialog');
  const bouton = (nom: string | RegExp) => page.getByRole('button', { name: nom, exact: true });
  const champ = (nom: string) => page.getByRole('textbox', { name: nom, exact: true });
  const parTouche = (nom: string) => [bouton(nom), () => toucher(nom)] as const;
  const choix = (role: 'radio' | 'checkbox') =>
    dite === undefined ? page.getByRole(role) : page.getByRole(role, { name: dite, exact: true });
  const ecrire = async (texte: string) => {
    const [, montant, signe] = /^([\d ,]+) (\$|FC)$/.exec(texte) ?? [];
    if (signe) await toucher(signe === '$' ? 'Dollars ($)' : 'Francs (FC)');
    await page.getByRole('textbox').fill(montant ?? texte);
    await toucher('Valider');
  };

  return [
    ...(dite === undefined ? [] : [parTouche(dite)]),
    [
      fiche,
      async () => {
        for (const vide of await fiche.getByRole('textbox').all()) {
          await vide.fill(diteA(await vide.getAttribute('aria-label'), dites) ?? '12');
        }
        // Of the currencies of an amount, the first is the dollar.
        for (const groupe of await fiche.getByRole('radiogroup').all()) {
          const name = diteA(await groupe.getAttribute('aria-label'), dites);
          await groupe.getByRole('radio', { name }).first().tap();
        }
        await toucher('Garder');
        await fiche.first().waitFor({ state: 'detached' });
        await toucher("C'est tout");
      },
    ],
    [
      bouton('Écrire ma réponse'),
      async () => {
        await toucher('Écrire ma réponse');
        await champ('Ta réponse').fill(dite ?? 'Du pain frais');
        await toucher("C'est juste");
      },
    ],
    [
      bouton('Prendre la photo'),
      async () => {
        const photo = await photoDeTelephone(page);
        await donner(telephone, photo, () => toucher('Choisir une image'));
        await toucher('Garder cette photo');
      },
    ],
    [bouton('Montrer'), () => toucher('Plus tard')],
    parTouche("C'est bien ça"),
    [
      bouton("Oui, c'est ça"),
      async () => {
        if (dite === undefined) return toucher("Oui, c'est ça");
        await toucher('Non, je change');
        await ecrire(dite);
      },
    ],
    // What was understood of a story, or that nothing was.
    [bouton(/Continuer$/), () => bouton(/Continuer$/).tap()],
    parTouche("Je n'en ai pas"),
    [
      champ('Jour'),
      async () => {
        const [jour = '', mois = '', annee = ''] = (dite ?? '5/3/2026').split('/');
        await champ('Jour').fill(jour);
        await champ('Mois').fill(mois);
        await champ('Année').fill(annee);
        await toucher('Valider');
      },
    ],
    [
      page.getByRole('checkbox'),
      async () => {
        await choix('checkbox').last().tap();
        await page.getByRole('button', { name: /^Valider/ }).tap();
      },
    ],
    [
      bouton('Suivant'),
      async () => {
        await choisir(await choix('radio').all()).tap();
        await toucher('Suivant');
      },
    ],
    [
      page.getByRole('radio', { name: 'Oui', exact: true }),
      () => toucher(dite ?? choisir(['Oui', 'Non'])),
    ],
    [page.getByRole('textbox'), () => ecrire(dite ?? choisir(['3', '1', '12', '40']))],
  ];
}
