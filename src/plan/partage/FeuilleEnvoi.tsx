import { NoteDoc } from '../../design/blocs/NoteDoc';
import * as Icones from '../../design/icones/icones';
import { Bouton } from '../../design/kit/Bouton';
import { FeuilleBas } from '../../design/kit/FeuilleBas';
import { TexteTitre } from '../../design/kit/TexteTitre';

export interface FeuilleEnvoiProps {
  readonly visible: boolean;
  /** What would go: "3 pièces, 412 Ko". */
  readonly resume: string;
  readonly avecIdentite: boolean;
  /** Where she finds the copies on her phone, if there are any. */
  readonly emplacement: string | null;
  /** Whether the documents go with the PDF. */
  readonly onChoix: (avecPieces: boolean) => void;
  readonly onFermer: () => void;
}

/** Asks whether her documents go along with the PDF. */
export function FeuilleEnvoi({
  visible,
  resume,
  avecIdentite,
  emplacement,
  onChoix,
  onFermer,
}: FeuilleEnvoiProps) {
  return (
    <FeuilleBas
      visible={visible}
      onFermer={onFermer}
      libelleFermer="Fermer"
      accessibilityLabel="Envoyer aussi tes pièces"
    >
      <TexteTitre role="heading" variante="titreBulle">
        Envoyer aussi tes pièces ?
      </TexteTitre>
      <NoteDoc>
        Tes photos et documents partent avec le PDF, chacun dans son fichier ({resume}). Celui qui
        les reçoit voit tout ce que tu as montré.
        {avecIdentite && ' Ta pièce d’identité part aussi : ce partenaire la demande.'}
      </NoteDoc>
      {emplacement !== null && (
        <NoteDoc>Tu les retrouves aussi sur ton téléphone : {emplacement}.</NoteDoc>
      )}
      <Bouton titre="Le PDF et mes pièces" icone={Icones.Partager} onPress={() => onChoix(true)} />
      <Bouton
        titre="Seulement le PDF"
        icone={Icones.Document}
        variante="secondaire"
        onPress={() => onChoix(false)}
      />
    </FeuilleBas>
  );
}
