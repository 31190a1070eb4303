import type { Telephone } from './parcours';

/** A double touch: the second one lands where the first did, whatever lies there by then. */
export async function toucherDeuxFois({ page }: Telephone, name: string): Promise<void> {
  const bouton = page.getByRole('button', { name });
  await bouton.tap({ trial: true });
  const { x, y, width, height } = (await bouton.boundingBox())!;
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  await page.waitForTimeout(100);
  await page.touchscreen.tap(x + width / 2, y + height / 2);
}
