/*
 * Shows which build is installed and, where updates are active, lets her look for a newer one. The
 * version, commit and variant come straight from the configuration, while MiseAJour takes its
 * state from useMiseAJour and keeps only the last failure message itself. Checking and downloading
 * both go through that hook, whose new state then decides which rows, notes and buttons appear.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { Image, View } from 'react-native';
import { configuration } from '../../core/configuration';
import { useDossier } from '../../core/projects/useDossier';
import { LIBELLES_MISE_A_JOUR, t } from '../../core/texts/textes';
import { useMiseAJour } from '../../core/update/miseAJour';
import { LigneAction } from '../../design/blocs/LigneAction';
import { NoteDoc } from '../../design/blocs/NoteDoc';
import * as Icones from '../../design/icones/icones';
import { Bouton } from '../../design/kit/Bouton';
import { Carte } from '../../design/kit/Carte';
import { GroupeLignes } from '../../design/kit/GroupeLignes';
import { Texte } from '../../design/kit/Texte';
import { TexteTitre } from '../../design/kit/TexteTitre';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { EcranReglage } from './EcranReglage';

export function APropos() {
  const styles = useStyles(fabrique);
  const router = useRouter();
  const { commit, variante, version } = configuration;
  return (
    <EcranReglage titre="À propos">
      <Carte pad>
        <View style={styles.marque}>
          <Image
            source={require('../../../assets/marque.png')}
            accessibilityIgnoresInvertColors
            aria-hidden
            style={styles.image}
          />
          <View>
            <TexteTitre variante="titreBulle">Zembrio</TexteTitre>
            <Texte style={styles.editeur}>Varune</Texte>
          </View>
        </View>
      </Carte>
      <GroupeLignes>
        <LigneAction
          titre="Version"
          icone={Icones.Horloge}
          valeur={version}
          detail={commit && `Commit ${commit}`}
        />
        <LigneAction
          titre="Variante"
          icone={Icones.PlusDOptions}
          valeur={variante === 'dev' ? 'Essai (dev)' : 'Officielle'}
        />
      </GroupeLignes>
      <MiseAJour />
      <GroupeLignes>
        <LigneAction
          titre="Crédits des photos"
          detail="Auteurs, licences, icônes Phosphor (MIT)"
          icone={Icones.Images}
          onPress={() => router.push('/(onglets)/moi/reglages/credits-photos')}
        />
      </GroupeLignes>
    </EcranReglage>
  );
}

/** Only development builds look for another. */
function MiseAJour() {
  const langue = useDossier((d) => d.reglages.langue);
  // The two actions stay in `miseAJour`, so its `telecharger` does not clash with the handler of
  // the same name below.
  const { actif, versionInstallee, manifeste, disponible, verification, ...miseAJour } =
    useMiseAJour();
  // Holds a key rather than a text, so a message already on screen follows a change of language.
  const [message, setMessage] = useState<keyof typeof LIBELLES_MISE_A_JOUR>();
  // Must stay below the hooks: returning earlier would change how many run if `actif` changed
  // between renders.
  if (!actif) return null;
  const lire = (cle: keyof typeof LIBELLES_MISE_A_JOUR) => t(langue, LIBELLES_MISE_A_JOUR[cle]);

  // The old message goes before the check starts, so it does not sit beside the progress. Only
  // "echec" sets a new one; other outcomes show through `manifeste` and `disponible`.
  const chercher = async () => {
    setMessage(undefined);
    const issue = await miseAJour.verifierMaintenant();
    setMessage(issue === 'echec' ? 'injoignable' : undefined);
  };
  // A falsy result means the download could not be opened, and the message says so; success clears
  // an earlier one.
  const telecharger = async () => {
    setMessage((await miseAJour.telecharger()) ? undefined : 'impossibleOuvrir');
  };

  // The up-to-date note needs a manifest as well as no available update. Without a manifest there
  // is nothing to compare with, so neither that note nor the latest version is shown.
  return (
    <>
      <GroupeLignes>
        <LigneAction
          titre={lire('installee')}
          icone={Icones.Telecharger}
          valeur={`n° ${versionInstallee}`}
        />
        {manifeste && (
          <LigneAction
            titre={lire('derniere')}
            icone={Icones.Plus}
            valeur={`n° ${manifeste.versionCode}`}
            detail={`${manifeste.versionName} · ${manifeste.commit}`}
          />
        )}
      </GroupeLignes>
      {disponible && (
        <>
          <Bouton
            titre={lire('telecharger')}
            icone={Icones.Telecharger}
            onPress={() => void telecharger()}
          />
          <NoteDoc>{lire('aide')}</NoteDoc>
        </>
      )}
      {!disponible && manifeste && <NoteDoc>{lire('aJour')}</NoteDoc>}
      <Bouton
        variante="secondaire"
        titre={lire(verification === 'en_cours' ? 'verification' : 'verifier')}
        chargement={verification === 'en_cours'}
        onPress={() => void chercher()}
      />
      {message && <NoteDoc>{lire(message)}</NoteDoc>}
    </>
  );
}

const fabrique = fabriqueStyles(({ c, espace, rayon, taille, texte }) => ({
  marque: { flexDirection: 'row', alignItems: 'center', gap: espace.x14 },
  image: { width: taille.avatars.M, height: taille.avatars.M, borderRadius: rayon.pastilleM },
  editeur: { ...texte.corpsS, color: c.muted },
}));
