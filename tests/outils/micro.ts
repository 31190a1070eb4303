import type { Telephone } from './parcours';

/** Lets the app listen. The browser's test microphone then beeps once a second; without this it is refused. */
export async function donnerMicro({ page }: Telephone): Promise<void> {
  await page.context().grantPermissions(['microphone']);
}
