import type { OptionReponse, QuestionEntretien, Valeur } from '../../data/schema';
import { optionNommee } from '../answers/optionNommee';

export type Choix = OptionReponse['valeur'];

type QuestionAChoix = Pick<QuestionEntretien, 'type' | 'options' | 'aucun' | 'valeur_defaut'>;

/** Null until something is chosen; an empty list says that none holds. */
export type Choisis = readonly Choix[] | null;

/**
 * What is chosen when the question opens. A default stands in for her answer only where she can see that
 * there are several: a single one would pass for hers.
 */
export function choixDeDepart(
  { type, options = [], aucun, valeur_defaut }: QuestionAChoix,
  valeur: Valeur | undefined,
): Choisis {
  if (type === 'choix_multiple') {
    const dits = liste(valeur) ?? liste(valeur_defaut);
    const choisis = dits?.map((dit) => optionNommee(options, dit)?.valeur ?? dit) ?? null;
    return aucun ? choisis : siRempli(choisis);
  }
  return siRempli(options.map((option) => option.valeur).filter((offerte) => offerte === valeur));
}

/** In the order in which she chose them. */
export function basculer(choisis: Choisis, valeur: Choix): Choisis {
  const avant = choisis ?? [];
  return avant.includes(valeur)
    ? siRempli(avant.filter((autre) => autre !== valeur))
    : [...avant, valeur];
}

function siRempli(choisis: Choisis): Choisis {
  return choisis && choisis.length > 0 ? choisis : null;
}

function liste(valeur: Valeur | undefined): readonly Choix[] | null {
  return Array.isArray(valeur) ? (valeur as readonly Choix[]) : null;
}
