import { useDossier } from '../../core/projects/useDossier';
import { lire } from '../../core/voix';
import { InterrupteurM3 } from '../../design/blocs/InterrupteurM3';
import { SectionDoc } from '../../design/blocs/SectionDoc';
import * as Icones from '../../design/icones/icones';
import { Bouton } from '../../design/kit/Bouton';
import { GroupeLignes } from '../../design/kit/GroupeLignes';
import { ChoixUnique } from './ChoixUnique';
import { EcranReglage } from './EcranReglage';

export function ReglageVoix() {
  const { voix, langue } = useDossier((d) => d.reglages);
  const changerReglages = useDossier((d) => d.changerReglages);

  const donnerExemple = () =>
    lire('Bonjour. Raconte-nous ton projet, on écrit ton zembrio.', {
      langue,
      vitesse: voix.vitesse,
    });

  return (
    <EcranReglage titre="Voix">
      <GroupeLignes>
        <InterrupteurM3
          titre="Lire à haute voix"
          aide="Un bouton « Écouter » apparaît à côté des questions."
          valeur={voix.lectureAuto}
          onChange={(lectureAuto) => changerReglages({ voix: { ...voix, lectureAuto } })}
        />
      </GroupeLignes>
      <SectionDoc titre="Vitesse">
        <ChoixUnique
          libelle="Vitesse"
          options={[
            { valeur: 'lente', libelle: 'Lente' },
            { valeur: 'normale', libelle: 'Normale' },
          ]}
          valeur={voix.vitesse}
          onChoisir={(vitesse) => changerReglages({ voix: { ...voix, vitesse } })}
        />
      </SectionDoc>
      <Bouton
        variante="secondaire"
        titre="Écouter un exemple"
        icone={Icones.Lecture}
        onPress={donnerExemple}
      />
    </EcranReglage>
  );
}
