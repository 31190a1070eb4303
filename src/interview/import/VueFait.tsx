import { View } from 'react-native';
import { useReculer } from '../../design/blocs/BoutonRetour';
import { EnTete } from '../../design/blocs/EnTete';
import { Bouton } from '../../design/kit/Bouton';
import { Ecran } from '../../design/kit/Ecran';
import { Texte } from '../../design/kit/Texte';
import { TexteTitre } from '../../design/kit/TexteTitre';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { PastilleNiveau } from '../level/PastilleNiveau';

export interface VueFaitProps {
  /** Those that the project now has. */
  readonly lignes: number;
  readonly versPlan: () => void;
}

export function VueFait({ lignes, versPlan }: VueFaitProps) {
  const styles = useStyles(fabrique);
  const reculer = useReculer();
  return (
    <Ecran
      pied={
        <>
          <Bouton titre="Écrire mon plan expert" onPress={versPlan} />
          <Bouton titre="Mettre à jour plus tard" variante="discret" onPress={reculer} />
        </>
      }
    >
      <EnTete long titre="Tes vrais chiffres" retour={{ libelle: 'Retour' }} />
      <View style={styles.centre}>
        <PastilleNiveau niveau={4} taille="L" etat="atteint" />
        <TexteTitre variante="titreBulle" style={styles.texteCentre}>
          Tes chiffres sont dans ton plan expert.
        </TexteTitre>
        <Texte style={[styles.texte, styles.texteCentre]}>
          {lignes} {lignes > 1 ? 'lignes gardées' : 'ligne gardée'}. Le fichier n’a pas quitté ton
          téléphone.
        </Texte>
      </View>
    </Ecran>
  );
}

const fabrique = fabriqueStyles(({ c, espace, texte }) => ({
  centre: { alignItems: 'center', gap: espace.m, paddingVertical: espace.xxxl },
  texte: { ...texte.corps, color: c.muted },
  texteCentre: { textAlign: 'center' },
}));
