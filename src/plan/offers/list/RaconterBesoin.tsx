/*
 * Invites her to tell her need: the button records in the store that she is looking for funding,
 * then opens the interview.
 */
import { useRouter } from 'expo-router';
import { useDossierDuMoment } from '../../../core/projects/useDossier';
import { ROUTES } from '../../../core/routes';
import * as Icones from '../../../design/icones/icones';
import { Bouton } from '../../../design/kit/Bouton';
import { Carte } from '../../../design/kit/Carte';
import { Texte } from '../../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../../design/theme/useStyles';

/** Without her need no offer can be put forward. */
export function RaconterBesoin() {
  const styles = useStyles(fabrique);
  const router = useRouter();
  // A reader to call at the moment of the press, so that the handler works on the store as it is
  // then.
  const lire = useDossierDuMoment();
  // The order counts: the store is told before the navigation, so that the interview does not open
  // on the old state.
  const raconter = () => {
    // The interview then leads back here.
    lire().chercherFinancement(true);
    router.navigate(ROUTES.entretien);
  };
  return (
    <Carte pad ton="doux">
      <Texte style={styles.texte}>
        D’abord, raconte-nous de combien tu as besoin et pour quoi faire.
      </Texte>
      <Bouton titre="Raconter mon besoin" icone={Icones.Micro} onPress={raconter} />
    </Carte>
  );
}

const fabrique = fabriqueStyles(({ c, texte }) => ({ texte: { ...texte.corpsL, color: c.ink } }));
