/*
 * Shows one of two screens, chosen by whether the identity is connected. The closed one starts or
 * cancels a sign-in through the session and words itself differently when an earlier connection
 * has expired. The open one lists what the session's user and the tracking state provide, opens
 * web pages in the browser, and signs out after a confirmation. Its browser and sign-out failures
 * share a single message, which each new attempt clears first.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { Linking } from 'react-native';
import { configuration } from '../core/configuration';
import { ROUTES } from '../core/routes';
import { CONFIG_OIDC } from '../core/session/configOidc';
import { useSession } from '../core/session/useSession';
import { signalerFaute } from '../core/signaler';
import { BadgeUtilisateur } from '../design/blocs/BadgeUtilisateur';
import { Encart } from '../design/blocs/Encart';
import { EnTete } from '../design/blocs/EnTete';
import { LigneAction } from '../design/blocs/LigneAction';
import { NoteDoc } from '../design/blocs/NoteDoc';
import { SectionDoc } from '../design/blocs/SectionDoc';
import * as Icones from '../design/icones/icones';
import { Bouton } from '../design/kit/Bouton';
import { Carte } from '../design/kit/Carte';
import { Ecran } from '../design/kit/Ecran';
import { GroupeLignes } from '../design/kit/GroupeLignes';
import { TexteTitre } from '../design/kit/TexteTitre';
import { demander } from '../platform/dialogue';
import { useSuiviQv } from '../tracking/useSuiviQv';
import { BoutonConnexion } from './BoutonConnexion';
import { phraseDeconnexion, TEXTES_DECONNEXION } from './deconnexion';
import { useIdentite } from './identite';
import { infosCompte, lignesQv, urlSecuriteCompte } from './infosCompte';
import { EffacerAussi, useDeconnexion } from './SortieDuCompte';
import { useFinEnVue } from './useFinEnVue';

/**
 * Its keys are the values that suivi and copiePdf take when their rows are shown, so either can
 * index it directly.
 */
const OUI_NON = { oui: 'Oui', non: 'Non' } as const;

/** Her account: the way in, or what it holds and the way out. */
export function Compte() {
  // The two screens are separate components, so their local state goes when the connection
  // changes: a failure notice or a ticked erase choice does not survive a switch.
  return useIdentite().connecte ? <CompteOuvert /> : <CompteFerme />;
}

function CompteFerme() {
  // Someone whose connection expired also lands here, since she is no longer connected; this flag
  // only changes the wording and the badge.
  const { expire } = useIdentite();
  const { enCours, connecter, annuler } = useSession((s) => ({
    enCours: s.enCours,
    connecter: s.connecter,
    annuler: s.annuler,
  }));
  // Kept apart from the session, so the notice belongs to this screen and disappears when it is
  // left.
  const [echec, setEchec] = useState(false);
  const seConnecter = async () => {
    setEchec(false);
    // Only 'erreur' raises the notice. Other outcomes, such as 'ok', leave it down, as it was
    // cleared before the attempt began.
    setEchec((await connecter()) === 'erreur');
  };
  return (
    <Ecran>
      <EnTete long titre="Mon compte" retour={{ libelle: 'Retour' }} />
      <Carte pad ton="doux">
        <BadgeUtilisateur expire={expire} />
        <TexteTitre variante="titreBulle">
          {expire ? 'Ta connexion a expiré' : "Tu n'as pas de compte"}
        </TexteTitre>
        <NoteDoc>
          {expire
            ? 'Reconnecte-toi pour retrouver ton compte. Tes projets restent ici.'
            : 'Avec un compte Quorvel, ton nom apparaît sur l’appli. Tu peux continuer sans compte.'}
        </NoteDoc>
      </Carte>
      {echec && (
        <Encart texte="Pas de connexion pour l’instant. Réessaie quand tu as du réseau. Tu peux continuer sans compte." />
      )}
      <BoutonConnexion titre={expire ? 'Me reconnecter' : 'Me connecter'} onPress={seConnecter} />
      {enCours ? (
        <Bouton variante="secondaire" titre="Annuler" onPress={annuler} />
      ) : (
        <NoteDoc>La connexion s’ouvre dans le navigateur.</NoteDoc>
      )}
    </Ecran>
  );
}

function CompteOuvert() {
  const router = useRouter();
  const { titre, nom, email } = useIdentite();
  // May be empty, in which case the whole information section is left out, its note included.
  const infos = infosCompte(useSession((s) => s.utilisateur));
  // Either value can be missing, and its row is then not drawn; a 'non' is still a value, so that
  // row stays and reads "Non".
  const { suivi, copiePdf } = useSuiviQv(lignesQv);
  const { enCours, seDeconnecter } = useDeconnexion();
  // An empty string means no message. The notice is drawn just above the sign-out button, even
  // when the failure came from a browser button higher up.
  const [message, setMessage] = useState('');
  // The message is passed in and the result becomes the screen's ref, so this hook has to see each
  // change of the text, whichever action set it.
  const colonne = useFinEnVue(message);
  // One choice feeds both the wording of the question and the sign-out itself, so what she
  // confirms is what gets carried out.
  const [effacerProjets, setEffacerProjets] = useState(false);

  // Failures are reported and turned into a message here, so the buttons can call this with void
  // and leave no rejected promise behind.
  const ouvrir = async (adresse: string) => {
    setMessage('');
    try {
      await Linking.openURL(adresse);
    } catch (erreur) {
      signalerFaute(erreur);
      setMessage('Impossible d’ouvrir le navigateur pour l’instant. Réessaie dans un moment.');
    }
  };

  const sortir = async () => {
    // titre is renamed because the identity's own titre is already in scope, and the header uses
    // that one.
    const { titre: question, resteConnecte, confirmer, echec } = TEXTES_DECONNEXION;
    // Waits for her answer before anything changes; the phrase is built from the erase choice as
    // it stood when she pressed the button.
    const choix = await demander(question, phraseDeconnexion(effacerProjets), [
      { cle: 'rester', texte: resteConnecte, style: 'annuler' },
      { cle: 'sortir', texte: confirmer, style: 'danger' },
    ]);
    // Returns before the message is cleared, so backing out leaves an earlier failure in view.
    if (choix === 'rester') return;
    setMessage('');
    // A failed sign-out is told by its result and not by an exception, so this comparison is what
    // makes it visible.
    if ((await seDeconnecter(effacerProjets)) === 'echec') setMessage(echec);
  };

  return (
    <Ecran ref={colonne}>
      <EnTete
        long
        titre={titre}
        sousTitre={email ?? undefined}
        retour={{ libelle: 'Retour' }}
        avant={<BadgeUtilisateur connecte nom={nom} />}
      />
      {infos.length > 0 && (
        <SectionDoc titre="Mes informations">
          <GroupeLignes>
            {infos.map((info) => (
              <LigneAction
                key={info.titre}
                icone={Icones.Personne}
                titre={info.titre}
                detail={info.valeur}
                valeur={info.pastille}
              />
            ))}
          </GroupeLignes>
          <NoteDoc>
            Ces informations viennent de ton compte Quorvel. Pour les changer, ouvre Quorvel.
          </NoteDoc>
        </SectionDoc>
      )}
      <SectionDoc titre="Quorvel">
        <GroupeLignes>
          <LigneAction icone={Icones.Personne} titre="Compte" valeur="Quorvel" />
          {suivi && (
            <LigneAction
              icone={Icones.Globe}
              titre="Suivi de mes projets"
              detail="Quorvel voit où en est ton projet"
              valeur={OUI_NON[suivi]}
              onPress={() => router.push(ROUTES.reglagesDonnees)}
            />
          )}
          {copiePdf && (
            <LigneAction
              icone={Icones.Globe}
              titre="Copie du PDF de mon plan"
              valeur={OUI_NON[copiePdf]}
              onPress={() => router.push(ROUTES.reglagesDonnees)}
            />
          )}
        </GroupeLignes>
        <Bouton
          titre="Ouvrir Quorvel"
          icone={Icones.Globe}
          onPress={() => void ouvrir(configuration.quorvel ?? '')}
        />
        <NoteDoc>Ton espace, tes projets et ton entreprise. S’ouvre dans le navigateur.</NoteDoc>
      </SectionDoc>
      <SectionDoc titre="Sécurité">
        <Bouton
          variante="secondaire"
          titre="Mot de passe et sécurité"
          icone={Icones.Cadenas}
          onPress={() => void ouvrir(urlSecuriteCompte(CONFIG_OIDC.emetteur))}
        />
        <NoteDoc>Changer ton mot de passe. S’ouvre dans le navigateur.</NoteDoc>
      </SectionDoc>
      <SectionDoc titre="Déconnexion">
        <EffacerAussi valeur={effacerProjets} onChange={setEffacerProjets} />
        {message !== '' && <Encart annonce texte={message} />}
        <Bouton
          variante="danger"
          titre="Me déconnecter"
          icone={Icones.Sortie}
          chargement={enCours}
          onPress={() => void sortir()}
        />
      </SectionDoc>
    </Ecran>
  );
}
