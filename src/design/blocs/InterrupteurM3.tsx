import type { Icone } from '../icones/creerIcone';
import { Ligne } from '../kit/Ligne';

export interface InterrupteurM3Props {
  readonly titre: string;
  readonly aide?: string;
  readonly icone?: Icone;
  readonly valeur: boolean;
  readonly onChange: (valeur: boolean) => void;
  /** The setting cannot be changed now. */
  readonly inactif?: boolean;
}

/** A setting that is on or off. */
export function InterrupteurM3({ valeur, ...ligne }: InterrupteurM3Props) {
  return <Ligne type="interrupteur" actif={valeur} {...ligne} />;
}
