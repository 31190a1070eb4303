/*
 * Sets whether questions can be read aloud and how fast, both stored at once, and plays a sample
 * with the current language and speed. The sample goes through `lire`, whose callback tells
 * whether it was heard; if not, a notice sends her to the phone's settings.
 */
import { useEffect, useState } from 'react';
import { useDossier } from '../../core/projects/useDossier';
import { lire, taire } from '../../core/voix';
import { Avis } from '../../design/blocs/Avis';
import { InterrupteurM3 } from '../../design/blocs/InterrupteurM3';
import { SectionDoc } from '../../design/blocs/SectionDoc';
import * as Icones from '../../design/icones/icones';
import { Bouton } from '../../design/kit/Bouton';
import { GroupeLignes } from '../../design/kit/GroupeLignes';
import { ChoixUnique } from './ChoixUnique';
import { EcranReglage } from './EcranReglage';

const EXEMPLE = 'Bonjour. Raconte-nous ton projet, on écrit ton zembrio.';
const SANS_VOIX =
  'Ton téléphone n’a pas pu lire. Regarde dans ses réglages si une voix y est installée.';

export function ReglageVoix() {
  // Each control hands back the whole `voix` with one field replaced, so the speed survives a
  // change of the switch and the reverse.
  const { voix, langue } = useDossier((d) => d.reglages);
  const changerReglages = useDossier((d) => d.changerReglages);
  const [muet, setMuet] = useState(false);
  // `taire` is returned as the effect's cleanup, not called on mount: it silences a sample still
  // playing when the screen goes away.
  useEffect(() => taire, []);

  const donnerExemple = () => {
    // The one before ends here, maybe unheard.
    taire();
    // Comes after `taire`, so a notice raised while the earlier sample is being stopped is cleared
    // before the new one starts.
    setMuet(false);
    lire(EXEMPLE, { langue, vitesse: voix.vitesse }, (entendue) => setMuet(!entendue));
  };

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
      <Avis texte={muet ? SANS_VOIX : ''} />
    </EcranReglage>
  );
}
