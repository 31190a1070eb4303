/*
 * Shows a sheet named after the project with up to two entries, to move up a level or to delete.
 * Each entry exists only if the parent gave its callback. A touch does not call that callback
 * directly: it passes through useActionDeFeuille, which is tied to the closing of the sheet.
 */
import { FeuilleBas } from '../../design/kit/FeuilleBas';
import { GroupeLignes } from '../../design/kit/GroupeLignes';
import { Ligne } from '../../design/kit/Ligne';
import { TexteTitre } from '../../design/kit/TexteTitre';
import { useActionDeFeuille } from '../../design/kit/useActionDeFeuille';
import { libelleMenuProjet } from './infosProjet';

export interface ActionsMenu {
  /** Without it the row is not there, and the same for the other. */
  readonly onMonter?: () => void;
  readonly onSupprimer?: () => void;
}

interface MenuProjetProps extends ActionsMenu {
  readonly visible: boolean;
  readonly nom: string;
  readonly onFermer: () => void;
}

/** What can be done with a project besides going on with it. */
export function MenuProjet({ visible, nom, onFermer, onMonter, onSupprimer }: MenuProjetProps) {
  // The two halves belong together: choisir wraps the callback for the row, and agir is handed to
  // the sheet's onFerme, which is distinct from onFermer. Passing onMonter or onSupprimer straight
  // to onPress would bypass this link with the closing.
  const { choisir, agir } = useActionDeFeuille(onFermer);
  return (
    <FeuilleBas
      visible={visible}
      onFermer={onFermer}
      onFerme={agir}
      libelleFermer="Fermer"
      accessibilityLabel={libelleMenuProjet(nom)}
    >
      <TexteTitre role="heading" variante="titreBulle" numberOfLines={2}>
        {nom}
      </TexteTitre>
      <GroupeLignes>
        {onMonter && (
          <Ligne
            type="navigation"
            titre="Monter de niveau"
            aide="Passer au niveau du dessus, sans rien recommencer."
            onPress={choisir(onMonter)}
          />
        )}
        {onSupprimer && (
          <Ligne
            type="danger"
            titre="Supprimer"
            aide="Efface ce projet de ce téléphone."
            onPress={choisir(onSupprimer)}
          />
        )}
      </GroupeLignes>
    </FeuilleBas>
  );
}
