/*
 * Draws the sign-in button from the session's shared enCours flag, so each place that uses it
 * shows the same progress, whichever screen started the sign-in.
 */
import { useSession } from '../core/session/useSession';
import * as Icones from '../design/icones/icones';
import { Bouton } from '../design/kit/Bouton';

/** Starts a sign-in, and shows that one runs. */
export function BoutonConnexion({
  titre,
  onPress,
}: {
  readonly titre: string;
  readonly onPress: () => void;
}) {
  const enCours = useSession((s) => s.enCours);
  return (
    <Bouton
      titre={enCours ? 'Connexion en cours…' : titre}
      icone={Icones.Personne}
      chargement={enCours}
      onPress={onPress}
    />
  );
}
