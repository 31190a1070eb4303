import type { OptionReponse, QuestionEntretien, Valeur } from '../../data/schema';

export type Choix = OptionReponse['valeur'];

type QuestionAChoix = Pick<QuestionEntretien, 'type' | 'options' | 'valeur_defaut'>;

/**
 * What is chosen when the question opens. A default stands in for her answer only where she can see that
 * there are several: a single one would pass for hers.
 */
export function choixDeDepart(
  { type, options = [], valeur_defaut }: QuestionAChoix,
  valeur: Valeur | undefined,
): readonly Choix[] {
  if (type === 'choix_multiple') return liste(valeur) ?? liste(valeur_defaut) ?? [];
  return options.flatMap((option) => (option.valeur === valeur ? [option.valeur] : []));
}

/** In the order in which she chose them. */
export function basculer(choisis: readonly Choix[], valeur: Choix): readonly Choix[] {
  return choisis.includes(valeur)
    ? choisis.filter((autre) => autre !== valeur)
    : [...choisis, valeur];
}

function liste(valeur: Valeur | undefined): readonly Choix[] | null {
  return Array.isArray(valeur) ? (valeur as readonly Choix[]) : null;
}
