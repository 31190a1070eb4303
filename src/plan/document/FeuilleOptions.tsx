/*
 * Shows a bottom sheet with one line for each other level to view, and a last line to climb when a
 * next level exists. Each choice passes through `useActionDeFeuille`, which ties the chosen action
 * to the closing of the sheet.
 */
import * as Icones from '../../design/icones/icones';
import { FeuilleBas } from '../../design/kit/FeuilleBas';
import { GroupeLignes } from '../../design/kit/GroupeLignes';
import { Ligne } from '../../design/kit/Ligne';
import { useActionDeFeuille } from '../../design/kit/useActionDeFeuille';
import type { Niveau } from '../../engine/interview/niveaux';
import { nomMinuscule } from '../../engine/interview/phrasesNiveau';

export interface FeuilleOptionsProps {
  readonly visible: boolean;
  readonly onFermer: () => void;
  /**
   * Each level may stand here only once, since it is the React key of its line. Empty, it leaves
   * at most the line to climb.
   */
  readonly autresNiveaux: readonly Niveau[];
  readonly onVoir: (niveau: Niveau) => void;
  /** Null when the plan cannot go higher. */
  readonly suivant: Niveau | null;
  readonly onMonter: (niveau: Niveau) => void;
}

/** The other levels of the plan. */
export function FeuilleOptions({
  visible,
  onFermer,
  autresNiveaux,
  onVoir,
  suivant,
  onMonter,
}: FeuilleOptionsProps) {
  // The two work as a pair: `choisir` wraps the action of each line, and `agir` is given to the
  // sheet as `onFerme`. A new line must use `choisir` too.
  const { choisir, agir } = useActionDeFeuille(onFermer);
  return (
    <FeuilleBas
      visible={visible}
      onFermer={onFermer}
      onFerme={agir}
      libelleFermer="Fermer"
      accessibilityLabel="Plus d’options"
    >
      <GroupeLignes>
        {autresNiveaux.map((niveau) => (
          <Ligne
            key={niveau}
            type="navigation"
            icone={Icones.Document}
            titre={`Voir le plan ${nomMinuscule(niveau)}`}
            onPress={choisir(() => onVoir(niveau))}
          />
        ))}
        {suivant !== null && (
          <Ligne
            type="navigation"
            icone={Icones.Plus}
            titre={titreMonter(suivant)}
            onPress={choisir(() => onMonter(suivant))}
          />
        )}
      </GroupeLignes>
    </FeuilleBas>
  );
}

/**
 * Shared with `AllerPlusLoin`, so the climb has the same wording in both places.
 */
export function titreMonter(niveau: Niveau): string {
  return `Monter d’un niveau : plan ${nomMinuscule(niveau)}`;
}
