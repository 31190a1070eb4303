/** A dialog's button; `cle` is what the dialog gives back when it is pressed. */
export type Bouton<Cle extends string> = Readonly<{
  cle: Cle;
  texte: string;
  style?: 'annuler' | 'danger';
}>;

/** The button that leaving the dialog without a choice stands for, if there is one. */
export function boutonDeSortie<Cle extends string>(
  boutons: readonly Bouton<Cle>[],
): Bouton<Cle> | undefined {
  return boutons.length === 1 ? boutons[0] : boutons.find(({ style }) => style === 'annuler');
}
