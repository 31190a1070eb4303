import type { OptionReponse, Valeur } from '../../data/schema';

/** The option that one part of a list names: hard months are numbers, which a story may tell as texts. */
export function optionNommee(
  options: readonly OptionReponse[] | undefined,
  valeur: Valeur,
): OptionReponse | undefined {
  return options?.find((option) => String(option.valeur) === String(valeur));
}
