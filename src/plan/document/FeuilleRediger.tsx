/*
 * Asks, in a bottom sheet, whether the parts that still repeat her answers should be rewritten
 * before the plan is shared. It holds no state: the parent drives `visible`, and each way out has
 * its own callback.
 */
import { NoteDoc } from '../../design/blocs/NoteDoc';
import * as Icones from '../../design/icones/icones';
import { Bouton } from '../../design/kit/Bouton';
import { FeuilleBas } from '../../design/kit/FeuilleBas';
import { TexteTitre } from '../../design/kit/TexteTitre';

export interface FeuilleRedigerProps {
  readonly visible: boolean;
  /**
   * Neither button calls this, so the parent has to hide the sheet itself when `onRediger` or
   * `onTelQuel` runs.
   */
  readonly onFermer: () => void;
  /** How many parts still say what she said. */
  readonly parties: number;
  readonly onRediger: () => void;
  readonly onTelQuel: () => void;
}

/** Before a share: her own words may be written as in a business plan first. */
export function FeuilleRediger({
  visible,
  onFermer,
  parties,
  onRediger,
  onTelQuel,
}: FeuilleRedigerProps) {
  // Holds subject and verb together because both change with the number: 1 gives `Une partie …
  // reprend`, 3 gives `3 parties … reprennent`. The note below finishes the sentence.
  const debut =
    parties === 1 ? 'Une partie de ton plan reprend' : `${parties} parties de ton plan reprennent`;
  return (
    <FeuilleBas
      visible={visible}
      onFermer={onFermer}
      libelleFermer="Fermer"
      accessibilityLabel="Bien rédiger avant de partager"
    >
      <TexteTitre role="heading" variante="titreBulle">
        Bien rédiger avant de partager ?
      </TexteTitre>
      <NoteDoc>
        {debut} tes réponses mot pour mot. L’IA peut les écrire comme dans un plan d’affaires. Tes
        chiffres et ce que tu as dit ne changent pas.
      </NoteDoc>
      <Bouton titre="Bien rédiger, puis partager" icone={Icones.Crayon} onPress={onRediger} />
      <Bouton titre="Partager tel quel" variante="secondaire" onPress={onTelQuel} />
    </FeuilleBas>
  );
}
