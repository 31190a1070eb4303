/*
 * Edits the address of the AI server where the build variant allows it, and otherwise redirects to
 * the settings menu. The typed text is a draft: testing uses it without storing it, and only the
 * save button writes it. Administrators also get a switch for draft offers, which is stored at
 * once.
 */
import { Redirect } from 'expo-router';
import { useState } from 'react';
import { configuration } from '../../core/configuration';
import { useDossier } from '../../core/projects/useDossier';
import { ROUTES } from '../../core/routes';
import { API_PAR_DEFAUT, serveurVisible } from '../../core/server/adresse';
import { useSession } from '../../core/session/useSession';
import { ROLE_ADMIN } from '../../core/session/jetons';
import { ChampFeuille } from '../../design/blocs/ChampFeuille';
import { InterrupteurM3 } from '../../design/blocs/InterrupteurM3';
import { NoteDoc } from '../../design/blocs/NoteDoc';
import { SectionDoc } from '../../design/blocs/SectionDoc';
import * as Icones from '../../design/icones/icones';
import { Badge } from '../../design/kit/Badge';
import { Bouton } from '../../design/kit/Bouton';
import { GroupeLignes } from '../../design/kit/GroupeLignes';
import { EcranReglage } from './EcranReglage';
import { testerServeur, type TestServeur } from './testerServeur';

const CHAMP = 'Adresse du serveur IA';

/** Points a development build at another server. */
export function Serveur() {
  // The check stands in its own component, so the state and subscriptions of `ReglageServeur`
  // exist only where the screen may be shown.
  return serveurVisible(configuration.variante) ? (
    <ReglageServeur />
  ) : (
    <Redirect href={ROUTES.reglages} />
  );
}

function ReglageServeur() {
  // `voirBrouillons` may be absent from the settings, and then counts as off.
  const { apiUrl, voirBrouillons = false } = useDossier((d) => d.reglages);
  const changerReglages = useDossier((d) => d.changerReglages);
  const administrateur = useSession((s) => s.aLeRole(ROLE_ADMIN));
  const [texte = apiUrl, setTexte] = useState<string>();
  // Undefined before the first test, 'en_cours' while one runs, then its result. The badge needs
  // the third state, the button's loading look the second.
  const [test, setTest] = useState<TestServeur | 'en_cours'>();
  // Both testing and saving use this cleaned form. The ending slash goes because `testerServeur`
  // adds `/sante` itself: `hote/` would otherwise become `hote//sante`.
  const adresse = texte.trim().replace(/\/$/, '');

  const tester = async () => {
    setTest('en_cours');
    // A refused, failed or late request comes back as a result with `reussi` false rather than as
    // an exception, so the button leaves its loading state then too.
    setTest(await testerServeur(adresse));
  };

  return (
    <EcranReglage
      titre="Serveur (essais)"
      pied={<Bouton titre="Enregistrer" onPress={() => changerReglages({ apiUrl: adresse })} />}
    >
      <SectionDoc titre={CHAMP}>
        <ChampFeuille
          aria-label={CHAMP}
          autoCapitalize="none"
          autoCorrect={false}
          inputMode="url"
          value={texte}
          onChangeText={setTexte}
        />
        <NoteDoc>
          Émulateur Android : http://10.0.2.2:8787. Téléphone : l’adresse de l’ordinateur sur le
          même Wi-Fi.
        </NoteDoc>
        <Bouton
          variante="discret"
          titre="Serveur du build"
          onPress={() => setTexte(API_PAR_DEFAUT)}
        />
        <Bouton
          variante="secondaire"
          titre="Tester la connexion"
          chargement={test === 'en_cours'}
          onPress={() => void tester()}
        />
        {test && test !== 'en_cours' && <ResultatTest {...test} />}
      </SectionDoc>
      {administrateur && (
        <GroupeLignes>
          <InterrupteurM3
            titre="Montrer les offres en brouillon"
            aide="Réservé à l’administration : lecture avec ton jeton de compte."
            valeur={voirBrouillons}
            onChange={(montrer) => changerReglages({ voirBrouillons: montrer })}
          />
        </GroupeLignes>
      )}
    </EcranReglage>
  );
}

/**
 * The duration is shown only on success; after a failure `ms` is 0 for an address that was not
 * tried, or the time until the request gave up.
 */
function ResultatTest({ reussi, ms }: TestServeur) {
  return reussi ? (
    <Badge texte={`Le serveur répond (${ms} ms)`} icone={Icones.Coche} />
  ) : (
    <Badge ton="ocre" texte="Pas de réponse" icone={Icones.Croix} />
  );
}
