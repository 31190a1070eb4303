/*
 * Lists the values read on a document and quotes the text found on the photo, then asks for a
 * single confirmation. Nothing can be ticked or corrected here. `confirmer` gets a reading built
 * from the current time and a closing sentence, with no target and no callback, so this view hands
 * over no answer to change.
 */
import { Avis } from '../../design/blocs/Avis';
import * as Icones from '../../design/icones/icones';
import { Badge } from '../../design/kit/Badge';
import { Bouton } from '../../design/kit/Bouton';
import { Texte } from '../../design/kit/Texte';
import { TexteTitre } from '../../design/kit/TexteTitre';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { ETIQUETTE_LECTURE } from '../../engine/papers/resumeOperations';
import type { Etape } from './etapes';
import { lectureDocumentConfirmee } from './revue';
import type { Lecture } from './useLecture';

/**
 * Derived from the `document` step, so LecturePiece can spread that step into the props and a
 * field added to it is accepted here too.
 */
export interface RevueDocumentProps extends Omit<Extract<Etape, { nom: 'document' }>, 'nom'> {
  readonly lecture: Lecture;
  readonly onTermine: () => void;
}

/** What stands on an invoice, a receipt or a quote. It changes no answer. */
export function RevueDocument({ valeurs, ecrit, lecture, onTermine }: RevueDocumentProps) {
  const styles = useStyles(fabrique);
  const { occupe, message, confirmer } = lecture;
  // The values are keyed by `variable`, which must differ from one to the next. The quoted lines
  // are keyed by position, since the same text can stand twice on a photo and the view never
  // reorders them.
  return (
    <>
      <TexteTitre role="heading" variante="titreBulle">
        Voilà ce qu’on a lu
      </TexteTitre>
      <Badge ton="ocre" texte={ETIQUETTE_LECTURE} />
      {valeurs.map(({ variable, libelle, texte }) => (
        <Texte key={variable} style={styles.valeur}>
          {libelle} : {texte}
        </Texte>
      ))}
      {ecrit.length > 0 && <Texte style={styles.texte}>Ce qui est écrit sur ta photo :</Texte>}
      {ecrit.map((ligne, i) => (
        <Texte key={i} style={styles.citation}>
          « {ligne} »
        </Texte>
      ))}
      <Avis texte={message} />
      <Bouton
        titre="C’est juste"
        icone={Icones.Coche}
        chargement={occupe}
        onPress={() =>
          confirmer(
            lectureDocumentConfirmee(new Date().toISOString()),
            'C’est noté. Ta photo est lue ; tes réponses n’ont pas changé.',
          )
        }
      />
      <Bouton variante="discret" titre="Laisser tomber" desactive={occupe} onPress={onTermine} />
    </>
  );
}

const fabrique = fabriqueStyles(({ c, texte }) => ({
  valeur: { ...texte.libelleLigne, color: c.ink },
  texte: { ...texte.corpsS, color: c.inkDoux },
  citation: { ...texte.corpsS, fontStyle: 'italic', color: c.muted },
}));
