/*
 * Closes the import by telling the user whether the figures just kept really feed the expert plan.
 * The lines go through reelsDuPlan, and whether it reports gaps decides the wording, the main
 * button and whether another file is offered. No state is held here: two of the choices go to
 * callbacks, and postponing uses the back action.
 */
import { View } from 'react-native';
import { BandeauMemoire } from '../../design/blocs/BandeauMemoire';
import { useReculer } from '../../design/blocs/BoutonRetour';
import { Encart } from '../../design/blocs/Encart';
import { EnTete } from '../../design/blocs/EnTete';
import { Bouton } from '../../design/kit/Bouton';
import { Ecran } from '../../design/kit/Ecran';
import { Texte } from '../../design/kit/Texte';
import { TexteTitre } from '../../design/kit/TexteTitre';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { phraseManques } from '../../engine/finances/manquesReels';
import type { LigneChiffres } from '../../engine/finances/rubriquesImport';
import { reelsDuPlan } from '../../engine/plan/reelsDuPlan';
import { PastilleNiveau } from '../level/PastilleNiveau';

export interface VueFaitProps {
  /** Those that the project now has. */
  readonly lignes: readonly LigneChiffres[];
  readonly onAutreFichier: () => void;
  readonly versPlan: () => void;
}

export function VueFait({ lignes, onAutreFichier, versPlan }: VueFaitProps) {
  const styles = useStyles(fabrique);
  const reculer = useReculer();
  // The gaps are worked out from lignes at each render, so the screen follows the lines it is
  // given and not a result saved earlier.
  const { manques } = reelsDuPlan(lignes);
  // Lines can be kept and still leave gaps. With one gap or more, the title says that the plan
  // stays on estimates, the Encart words the gaps, and the plan button drops to "secondaire"
  // behind the choice of another file.
  const servent = manques.length === 0;
  return (
    <Ecran
      pied={
        <>
          {!servent && <Bouton titre="Choisir un autre fichier" onPress={onAutreFichier} />}
          <Bouton
            titre="Écrire mon plan expert"
            variante={servent ? 'principal' : 'secondaire'}
            onPress={versPlan}
          />
          <Bouton titre="Mettre à jour plus tard" variante="discret" onPress={reculer} />
        </>
      }
    >
      <EnTete long titre="Tes vrais chiffres" retour={{ libelle: 'Retour' }} />
      <BandeauMemoire />
      <View style={styles.centre}>
        <PastilleNiveau niveau={4} taille="L" etat="atteint" />
        <TexteTitre variante="titreBulle" style={styles.texteCentre}>
          {servent
            ? 'Tes chiffres sont dans ton plan expert.'
            : 'Ton plan reste sur des estimations.'}
        </TexteTitre>
        {!servent && <Encart texte={phraseManques(manques)} />}
        <Texte style={[styles.texte, styles.texteCentre]}>
          {lignes.length} {lignes.length > 1 ? 'lignes gardées' : 'ligne gardée'}. Le fichier n’a
          pas quitté ton téléphone.
        </Texte>
      </View>
    </Ecran>
  );
}

/**
 * texteCentre stands apart from texte so that the title can be centred without taking the muted
 * body style.
 */
const fabrique = fabriqueStyles(({ c, espace, texte }) => ({
  centre: { alignItems: 'center', gap: espace.m, paddingVertical: espace.xxxl },
  texte: { ...texte.corps, color: c.muted },
  texteCentre: { textAlign: 'center' },
}));
