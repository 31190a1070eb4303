import { useDossier } from '../../core/projects/FournisseurDossier';
import { NoteDoc } from '../../design/blocs/NoteDoc';
import { questionsPasEncoreTraduites } from '../../engine/interview/traduction';
import { ChoixUnique } from './ChoixUnique';
import { EcranReglage } from './EcranReglage';
import { enOptions, LANGUES } from './libelles';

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
      {questionsPasEncoreTraduites(langue) && (
        <NoteDoc>
          Les questions sont encore en français : la traduction arrive. Tu peux répondre à la voix
          dans ta langue.
        </NoteDoc>
      )}
    </EcranReglage>
  );
}
