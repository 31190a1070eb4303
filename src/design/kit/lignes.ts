/** How rows stand in their group and tiles in their grid. */
import type { Theme } from '../theme/theme';

/** "extreme": an outer corner of the group. */
export type CoinLigne = 'extreme' | 'coin';

export function coinsLigne(
  index: number,
  total: number,
): { readonly haut: CoinLigne; readonly bas: CoinLigne } {
  return {
    haut: index === 0 ? 'extreme' : 'coin',
    bas: index === total - 1 ? 'extreme' : 'coin',
  };
}

/** Asked of any child of a group, whatever its props are. */
export function ligneAvecIcone(props: unknown): boolean {
  return typeof props === 'object' && props !== null && 'icone' in props && Boolean(props.icone);
}

/** Where the separator above a row starts: under its text, not under its icon. */
export function retraitFilet({ taille }: Theme, avecIcone: boolean): number {
  return avecIcone ? taille.retraitSeparateur.icone : taille.retraitSeparateur.texte;
}

export function colonnesTuiles(tailleTexte: string, colonnes?: number | null): number {
  if (colonnes != null) return auMoinsUn(colonnes);
  return tailleTexte === 'tres_grand' ? 2 : 3;
}

export function decouperEnLignes<T>(
  liste: readonly T[],
  parLigne: number,
): readonly (readonly T[])[] {
  const pas = auMoinsUn(parLigne);
  const lignes = Array.from({ length: Math.ceil(liste.length / pas) });
  return lignes.map((_, i) => liste.slice(i * pas, (i + 1) * pas));
}

function auMoinsUn(nombre: number): number {
  return Math.max(1, Math.trunc(nombre) || 1);
}
