/*
 * Offers what can follow a plan: a line to financing that is always there, and a line to a higher
 * level when there is one. The flag `cherche` changes only the first line's title, not where it
 * leads.
 */
import { SectionDoc } from '../../design/blocs/SectionDoc';
import * as Icones from '../../design/icones/icones';
import { GroupeLignes } from '../../design/kit/GroupeLignes';
import { Ligne } from '../../design/kit/Ligne';
import type { Niveau } from '../../engine/interview/niveaux';
import { titreMonter } from './FeuilleOptions';

export interface AllerPlusLoinProps {
  /** She already looks for money. */
  readonly cherche: boolean;
  readonly onFinancer: () => void;
  /**
   * Null hides the second line; otherwise this same level names it, through the `titreMonter` of
   * the options sheet, and goes to `onMonter`.
   */
  readonly suivant: Niveau | null;
  readonly onMonter: (niveau: Niveau) => void;
}

export function AllerPlusLoin({ cherche, onFinancer, suivant, onMonter }: AllerPlusLoinProps) {
  return (
    <SectionDoc titre="Aller plus loin">
      <GroupeLignes>
        <Ligne
          type="navigation"
          icone={Icones.Loupe}
          titre={cherche ? 'Voir les financements possibles' : 'Trouver un financement'}
          aide="On compare ton projet aux offres des COOPEC, microfinances, banques et programmes partenaires, et on te dit lesquelles sont pour toi."
          onPress={onFinancer}
        />
        {suivant !== null && (
          <Ligne
            type="navigation"
            icone={Icones.Plus}
            titre={titreMonter(suivant)}
            onPress={() => onMonter(suivant)}
          />
        )}
      </GroupeLignes>
    </SectionDoc>
  );
}
