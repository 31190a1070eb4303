import type { Telephone } from './parcours';

/** Opens the parts of the plan, and gives what the whole screen says. */
export async function toutLire(telephone: Telephone): Promise<string> {
  await telephone.voir('Aller plus loin');
  while (await parties(telephone).count()) await parties(telephone).first().tap();
  return lisible(await telephone.lire());
}

/** On one line, with ordinary spaces. */
export const lisible = (texte: string) => texte.replace(/\s+/g, ' ');

/** Closed ones. In print, the five Cs are a table in place of their text. */
const parties = ({ page }: Telephone) =>
  page.getByRole('button', { name: /^(?!Les 5 C).*Lire le texte$/ });
