import type { Telephone } from './parcours';

/** Lets the app listen. The browser's test microphone then beeps once a second; without this it is refused. */
export async function donnerMicro({ page }: Telephone): Promise<void> {
  await page.context().grantPermissions(['microphone']);
}

/** Follows the microphones that the app opens; called before it opens. Gives how many are on. */
export async function suivreMicros({ page }: Telephone): Promise<() => Promise<number>> {
  await page.addInitScript(() => {
    const pistes: MediaStreamTrack[] = [];
    const { getUserMedia } = MediaDevices.prototype;
    MediaDevices.prototype.getUserMedia = async function (demande) {
      const flux = await getUserMedia.call(this, demande);
      pistes.push(...flux.getTracks());
      return flux;
    };
    globalThis.microsAllumes = () => pistes.filter((piste) => piste.readyState === 'live').length;
  });
  return () => page.evaluate(() => microsAllumes());
}

declare global {
  var microsAllumes: () => number;
}
