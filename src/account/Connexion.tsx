/*
 * Runs a sign-in from a screen that can be left at any time. The session does the work and says
 * how it ended: success goes back, an error puts a message above the buttons, and another outcome
 * changes nothing. While it runs, the second button cancels it; otherwise that button simply goes
 * back.
 */
import { useNavigation, useRouter } from 'expo-router';
import { useState } from 'react';
import { useDossier } from '../core/projects/useDossier';
import { useSession } from '../core/session/useSession';
import { Avis } from '../design/blocs/Avis';
import { BoutonEcouter } from '../design/blocs/BoutonEcouter';
import { EnTete } from '../design/blocs/EnTete';
import { Bouton } from '../design/kit/Bouton';
import { Carte } from '../design/kit/Carte';
import { Ecran } from '../design/kit/Ecran';
import { Texte } from '../design/kit/Texte';
import { useGrandTexte } from '../design/kit/useGrandTexte';
import { useTheme } from '../design/theme/useTheme';
import { BoutonConnexion } from './BoutonConnexion';

/**
 * A single constant for the text shown and the text read aloud, so the two cannot drift apart.
 */
export const INVITATION =
  'Avec un compte, tu retrouves ton nom sur l’appli. Tu peux aussi continuer sans compte : rien n’est bloqué.';
const SANS_RESEAU =
  'Pas de connexion pour l’instant. Réessaie quand tu as du réseau, ou continue sans compte.';

/** Invites to sign in, and says that nobody has to. */
export function Connexion() {
  const { c, texte } = useTheme();
  const router = useRouter();
  const navigation = useNavigation();
  const langue = useDossier((d) => d.reglages.langue);
  const { enCours, connecter, annuler } = useSession((s) => ({
    enCours: s.enCours,
    connecter: s.connecter,
    annuler: s.annuler,
  }));
  // Empty when there is nothing to say; it is passed to the notice in the footer either way.
  const [message, setMessage] = useState('');
  const grandTexte = useGrandTexte();

  // Built once and placed once: beside the title at normal text size, or on its own under the
  // header when the text is large.
  const ecouter = <BoutonEcouter texte={INVITATION} langue={langue} />;

  const seConnecter = async () => {
    // Cleared before the wait, so an old failure is not shown while a new attempt runs.
    setMessage('');
    const issue = await connecter();
    // She may have left while the browser was open: there is nothing to close any more.
    if (issue === 'ok' && navigation.isFocused()) router.back();
    // Not tied to focus, unlike going back, since it only changes this screen's own text.
    if (issue === 'erreur') setMessage(SANS_RESEAU);
  };

  return (
    <Ecran
      pied={
        <>
          <Avis texte={message} />
          <BoutonConnexion titre="Me connecter" onPress={seConnecter} />
          <Bouton
            variante="secondaire"
            titre={enCours ? 'Annuler' : 'Plus tard'}
            onPress={enCours ? annuler : () => router.back()}
          />
        </>
      }
    >
      <EnTete
        titre="Ton compte Quorvel"
        retour={{ libelle: 'Retour' }}
        droite={!grandTexte && ecouter}
      />
      {grandTexte && ecouter}
      <Texte style={[texte.corps, { color: c.ink }]}>{INVITATION}</Texte>
      <Carte pad ton="doux">
        <Texte style={[texte.corps, { color: c.ink }]}>
          La connexion s’ouvre dans le navigateur de ton téléphone. Tu ne tapes aucun mot de passe
          dans l’appli.
        </Texte>
      </Carte>
    </Ecran>
  );
}
