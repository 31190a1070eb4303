/*
 * Shows the languages and stores the chosen one at once, with no draft and no save button.
 */
import { useDossier } from '../../core/projects/useDossier';
import { LANGUES, NOTE_TRADUCTION, t } from '../../core/texts/textes';
import { NoteDoc } from '../../design/blocs/NoteDoc';
import { questionsPasEncoreTraduites } from '../../engine/interview/traduction';
import { ChoixUnique } from './ChoixUnique';
import { EcranReglage } from './EcranReglage';
import { enOptions } from './libelles';

/**
 * The tap changes the stored `langue`, which comes back through `useDossier`; the selected option
 * and the translation note, itself written in that language, then follow.
 */
export function ReglageLangue() {
  const langue = useDossier((d) => d.reglages.langue);
  const changerReglages = useDossier((d) => d.changerReglages);
  return (
    <EcranReglage titre="Langue">
      <ChoixUnique
        libelle="Langue"
        options={enOptions(LANGUES)}
        valeur={langue}
        onChoisir={(choisie) => changerReglages({ langue: choisie })}
      />
      <NoteDoc>Tes réponses déjà données ne changent pas.</NoteDoc>
      {questionsPasEncoreTraduites(langue) && <NoteDoc>{t(langue, NOTE_TRADUCTION)}</NoteDoc>}
    </EcranReglage>
  );
}
