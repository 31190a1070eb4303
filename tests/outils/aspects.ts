import type { TailleTexte } from '../../src/core/settings/reglages';
import type { Telephone } from './parcours';

type Aspect = readonly [apparence: 'clair' | 'sombre', tailleTexte: TailleTexte];

/** By day, by night, and in the largest letters on the narrowest phone. */
export const ASPECTS: readonly Aspect[] = [
  ['clair', 'normal'],
  ['sombre', 'grand'],
  ['clair', 'tres_grand'],
];

/**
 * Needs `ouvrirAppli`. Changes her settings: react-native-web misses a change of the phone's own scheme
 * when it draws at that moment.
 */
export async function changerAspect(
  { page }: Telephone,
  ...[apparence, tailleTexte]: Aspect
): Promise<void> {
  const { height } = page.viewportSize()!;
  await page.setViewportSize({ width: tailleTexte === 'tres_grand' ? 320 : 360, height });
  await page.evaluate((reglages) => appli.dossier.changerReglages(reglages), {
    apparence,
    tailleTexte,
  });
}
