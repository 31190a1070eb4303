import type { Telephone } from './parcours';

/**
 * A double touch: the second one lands where the first did, whatever lies there by then. `hauteur` tells
 * how far down the button, from 0 to 1.
 */
export async function toucherDeuxFois(
  { page }: Telephone,
  name: string | RegExp,
  hauteur = 0.5,
): Promise<void> {
  const bouton = page.getByRole('button', { name }).first();
  await bouton.tap({ trial: true });
  // By the page's own clock: on a busy machine the second one would come late.
  await bouton.evaluate(async (element, hauteur) => {
    const { x, y, width, height } = element.getBoundingClientRect();
    const toucher = () =>
      document
        .elementFromPoint(x + width / 2, y + height * hauteur)
        ?.dispatchEvent(new MouseEvent('click', { bubbles: true }));
    toucher();
    await new Promise((resolve) => setTimeout(resolve, 100));
    toucher();
  }, hauteur);
}
