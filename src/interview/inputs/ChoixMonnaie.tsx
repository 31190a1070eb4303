import { DEVISES } from '../../core/texts/textes';
import { Segmente } from '../../design/blocs/Segmente';
import type { DeviseAffichage } from '../../engine/interview/entretien';

const MONNAIES = [
  { valeur: 'USD', signe: '$', libelle: DEVISES.USD },
  { valeur: 'CDF', signe: 'FC', libelle: DEVISES.CDF },
] as const;

export interface ChoixMonnaieProps {
  readonly valeur: DeviseAffichage;
  readonly onChoisir: (devise: DeviseAffichage) => void;
}

/** The currency that she types in, at the end of the field. */
export function ChoixMonnaie({ valeur, onChoisir }: ChoixMonnaieProps) {
  return (
    <Segmente
      variante="compact"
      libelle="Monnaie"
      options={MONNAIES}
      valeur={valeur}
      // A currency chosen again would round the figure in the field.
      onChoisir={(devise) => devise === valeur || onChoisir(devise)}
    />
  );
}
