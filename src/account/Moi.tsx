/*
 * Draws the profile tab as a stack of sections. Identity and session decide which blocks appear,
 * while the dossier store supplies the settings, the town, the current trade and the project
 * count. The connected flag chooses between an invitation to sign in and the way out of the
 * account, so those two are not on screen together. Choices of appearance and text size are
 * written straight to the dossier; the profile, account, settings and admin entries lead to other
 * pages. The version line at the bottom counts touches and may open the server settings.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { configuration } from '../core/configuration';
import { useAller } from '../core/navigation/useAller';
import { useDossier } from '../core/projects/useDossier';
import { ROUTES } from '../core/routes';
import { toucherVersion } from '../core/server/adresse';
import { useSession } from '../core/session/useSession';
import { ROLE_ADMIN } from '../core/session/jetons';
import { t } from '../core/texts/textes';
import { BadgeUtilisateur } from '../design/blocs/BadgeUtilisateur';
import { CarteMiseAJour } from '../design/blocs/CarteMiseAJour';
import { Encart } from '../design/blocs/Encart';
import { EnTete } from '../design/blocs/EnTete';
import { SectionDoc } from '../design/blocs/SectionDoc';
import * as Icones from '../design/icones/icones';
import { Bouton } from '../design/kit/Bouton';
import { BoutonRond } from '../design/kit/BoutonRond';
import { Carte } from '../design/kit/Carte';
import { Ecran } from '../design/kit/Ecran';
import { GroupeLignes } from '../design/kit/GroupeLignes';
import { Ligne } from '../design/kit/Ligne';
import { Presse } from '../design/kit/Presse';
import { Texte } from '../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../design/theme/useStyles';
import { INVITATION } from './Connexion';
import { useIdentite } from './identite';
import { LigneSegments } from './LigneSegments';
import { APPARENCES, enOptions, TAILLES } from './settings/libelles';
import { useLigneReglage } from './settings/useLigneReglage';
import { SortieDuCompte } from './SortieDuCompte';

/** The profile tab: who she is, how the app looks, and the way to every setting. */
export function Moi() {
  const router = useRouter();
  const identite = useIdentite();
  // The language is needed here only to translate the trade's name for the subtitle.
  const langue = useDossier((d) => d.reglages.langue);
  const ville = useDossier((d) => d.params.ville);
  // May be absent, hence the guard before its name is translated. The subtitle drops whatever is
  // empty before joining, so a town without a trade reads as the town alone, with no stray
  // separator.
  const modele = useDossier((d) => d.modele);
  // Decides only whether the admin section is drawn. The pages behind it ask the server themselves
  // and have their own message for a refusal.
  const administrateur = useSession((s) => s.aLeRole(ROLE_ADMIN));
  return (
    <Ecran>
      <EnTete
        long
        titre={identite.titre}
        sousTitre={[modele && t(langue, modele.nom), ville].filter(Boolean).join(' · ')}
        avant={
          <BadgeUtilisateur
            nom={identite.nom}
            connecte={identite.connecte}
            expire={identite.expire}
          />
        }
        droite={
          <BoutonRond
            icone={Icones.Crayon}
            variante="surface2"
            accessibilityLabel="Modifier mon profil"
            onPress={() => router.push(ROUTES.profil)}
          />
        }
      />
      {!identite.connecte && <InvitationAuCompte expire={identite.expire} />}
      <CarteMiseAJour />
      <Affichage />
      <MonCompte connecte={identite.connecte} />
      {administrateur && (
        <SectionDoc titre="Équipe Varune">
          <GroupeLignes>
            <Ligne
              type="navigation"
              titre="Administration"
              icone={Icones.Appareil}
              onPress={() => router.push(ROUTES.admin)}
            />
          </GroupeLignes>
        </SectionDoc>
      )}
      {identite.connecte && <SortieDuCompte />}
      <Version />
    </Ecran>
  );
}

/**
 * Drawn only for someone who is not connected. `expire` changes both the button's wording and what
 * surrounds it.
 */
function InvitationAuCompte({ expire }: { readonly expire: boolean }) {
  const styles = useStyles(fabrique);
  const router = useRouter();
  // Built once and placed in whichever branch is returned, so both lead to the same sign-in route.
  const bouton = (
    <Bouton
      titre={expire ? 'Me reconnecter' : 'Me connecter'}
      icone={Icones.Personne}
      onPress={() => router.push(ROUTES.connexion)}
    />
  );
  // An expired session gets a notice that the projects are still here; otherwise a card shows the
  // invitation text that Connexion exports.
  return expire ? (
    <>
      <Encart texte="Reconnecte-toi pour retrouver ton compte. Tes projets restent ici." />
      {bouton}
    </>
  ) : (
    <Carte pad ton="doux">
      <Texte style={styles.invitation}>{INVITATION}</Texte>
      {bouton}
    </Carte>
  );
}

/**
 * Holds no copy of the settings. A touch on a segment calls `changerReglages`, and the selected
 * value is read back from the dossier.
 */
function Affichage() {
  const ligne = useLigneReglage();
  const { apparence, tailleTexte } = useDossier((d) => d.reglages);
  // Each call passes an object with just the one setting that changed, so choosing a text size
  // says nothing about the appearance.
  const changerReglages = useDossier((d) => d.changerReglages);
  return (
    <SectionDoc titre="Affichage">
      <GroupeLignes>
        <LigneSegments
          libelle="Apparence"
          icone={Icones.DemiCercle}
          options={enOptions(APPARENCES)}
          valeur={apparence}
          onChoisir={(choisie) => changerReglages({ apparence: choisie })}
        />
        <LigneSegments
          libelle="Taille du texte"
          icone={Icones.TailleTexte}
          options={enOptions(TAILLES)}
          valeur={tailleTexte}
          onChoisir={(choisie) => changerReglages({ tailleTexte: choisie })}
        />
        {ligne('langue')}
        {ligne('voix')}
      </GroupeLignes>
    </SectionDoc>
  );
}

/**
 * Takes `connecte` from Moi, so the account row and the sign-in invitation follow the same reading
 * of the identity.
 */
function MonCompte({ connecte }: { readonly connecte: boolean }) {
  const router = useRouter();
  // The home route goes through `aller`, as RetourConnexion does for the profile tab, while the
  // account and settings rows push a page with the router.
  const aller = useAller();
  const ligne = useLigneReglage();
  // Only the length is selected. An empty list shows as "0", because the count is turned into text
  // before it reaches the row.
  const nombreProjets = useDossier((d) => d.projets.length);
  return (
    <SectionDoc titre="Compte">
      <GroupeLignes>
        <Ligne
          type="navigation"
          titre="Mes projets"
          icone={Icones.Document}
          valeur={String(nombreProjets)}
          onPress={() => aller(ROUTES.accueil)}
        />
        <Ligne
          type="navigation"
          titre="Mon compte"
          icone={Icones.Personne}
          valeur={connecte ? 'Quorvel' : 'Invité'}
          onPress={() => router.push(ROUTES.compte)}
        />
        {ligne('region')}
        {ligne('confidentialite')}
        <Ligne
          type="navigation"
          titre="Réglages"
          icone={Icones.Cle}
          onPress={() => router.push(ROUTES.reglages)}
        />
        {ligne('aPropos')}
      </GroupeLignes>
    </SectionDoc>
  );
}

/** Enough touches open the server settings of a development build. */
function Version() {
  const styles = useStyles(fabrique);
  const router = useRouter();
  // Touches are counted in this component's own state, so the count starts again from zero when
  // the line is mounted anew.
  const [compte, setCompte] = useState(0);
  const texte = `Version ${configuration.version ?? ''}`;
  const toucher = () => {
    // The helper gets the count so far and the build variant, and gives back the next count and
    // whether to open. The threshold is settled there, not here.
    const suite = toucherVersion(compte, configuration.variante);
    // Stored whether or not the page opens, so the helper also decides what the count is after an
    // opening.
    setCompte(suite.compte);
    if (suite.ouvre) router.push(ROUTES.reglagesServeur);
  };
  return (
    <Presse role="none" aria-label={texte} onPress={toucher} styleInterne={styles.version}>
      <Texte style={styles.motVersion}>{texte}</Texte>
    </Presse>
  );
}

/**
 * The version line has a minimum height so that the area to press does not shrink to its small
 * text.
 */
const fabrique = fabriqueStyles(({ c, taille, texte }) => ({
  invitation: { ...texte.corps, color: c.ink },
  version: { alignItems: 'center', justifyContent: 'center', minHeight: taille.cible },
  motVersion: { ...texte.aide, color: c.muted },
}));
