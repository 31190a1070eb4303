/*
 * Signs the user out after a confirmation, with the option of erasing the projects as well.
 * `useDeconnexion` gathers what `deconnecterAvecOption` needs from the tracking, dossier and
 * session stores and reports whether the work is running. `SortieDuCompte` holds the sheet's own
 * state: open or not, erase or not, failed or not. A failure keeps the sheet open with its choice
 * intact, so she can try again; any other outcome closes it and clears the choice.
 */
import { useState } from 'react';
import { useDossier } from '../core/projects/useDossier';
import { useSession } from '../core/session/useSession';
import { Encart } from '../design/blocs/Encart';
import { InterrupteurM3, type InterrupteurM3Props } from '../design/blocs/InterrupteurM3';
import { NoteDoc } from '../design/blocs/NoteDoc';
import * as Icones from '../design/icones/icones';
import { Bouton } from '../design/kit/Bouton';
import { FeuilleBas } from '../design/kit/FeuilleBas';
import { GroupeLignes } from '../design/kit/GroupeLignes';
import { TexteTitre } from '../design/kit/TexteTitre';
import { useSuiviDuMoment, useSuiviQv } from '../tracking/useSuiviQv';
import { deconnecterAvecOption, phraseDeconnexion, TEXTES_DECONNEXION } from './deconnexion';

/** `seDeconnecter` gives "echec" when what she wants erased could not be. */
export function useDeconnexion() {
  const projets = useSuiviQv((s) => s.mesProjets);
  const supprimerProjet = useDossier((d) => d.supprimerProjet);
  const deconnecter = useSession((s) => s.deconnecter);
  // Gives a function, not a value: the tracking is fetched when it is called.
  const suivi = useSuiviDuMoment();
  const [enCours, setEnCours] = useState(false);

  const seDeconnecter = async (effacerProjets: boolean) => {
    // Set before the first await, so the sheet can show the work and lock its way out while the
    // sign-out runs.
    setEnCours(true);
    const issue = await deconnecterAvecOption({
      effacerProjets,
      projets,
      supprimerProjet,
      // Looked up inside the callback, so it uses the tracking of the moment when the erasing is
      // reported, not that of the render that started it.
      direEffaces: () => suivi().direEffaces(),
      deconnecter,
    });
    setEnCours(false);
    return issue;
  };
  return { enCours, seDeconnecter };
}

/**
 * Takes only the value and its change handler from the switch, so the choice stays with the caller
 * and the wording stays here.
 */
type EffacerAussiProps = Pick<InterrupteurM3Props, 'valeur' | 'onChange'>;

/** For a phone that several people use. */
export function EffacerAussi(choix: EffacerAussiProps) {
  const { optionTitre, optionAide } = TEXTES_DECONNEXION;
  return (
    <GroupeLignes>
      <InterrupteurM3 titre={optionTitre} aide={optionAide} {...choix} />
    </GroupeLignes>
  );
}

/** The button that signs out, and the sheet that asks before it does. */
export function SortieDuCompte() {
  const { enCours, seDeconnecter } = useDeconnexion();
  const [ouverte, setOuverte] = useState(false);
  const [effacerProjets, setEffacerProjets] = useState(false);
  const [echec, setEchec] = useState(false);

  const confirmer = async () => {
    // Clears the message of an earlier try, so an old failure is not shown while a new one runs.
    setEchec(false);
    const issue = await seDeconnecter(effacerProjets);
    setEchec(issue === 'echec');
    // Leaves before the two resets: the sheet stays open and the erase choice is kept for another
    // try.
    if (issue === 'echec') return;
    setOuverte(false);
    // Back to off, so that a later sign-out does not erase projects because of a choice made for
    // this one.
    setEffacerProjets(false);
  };
  // Once she has said yes, closing the sheet would stop nothing.
  const rester = () => {
    // Also serves as the sheet's own close handler, so dismissing it is held back just like the
    // button.
    if (!enCours) setOuverte(false);
  };

  return (
    <>
      <Bouton
        variante="danger"
        titre="Se déconnecter"
        icone={Icones.Sortie}
        onPress={() => {
          // Opening starts without a message, even if the sheet was closed after a failure.
          setEchec(false);
          setOuverte(true);
        }}
      />
      <FeuilleBas
        visible={ouverte}
        onFermer={rester}
        libelleFermer="Fermer"
        accessibilityLabel={TEXTES_DECONNEXION.titre}
      >
        <TexteTitre role="heading" variante="titreBulle">
          {TEXTES_DECONNEXION.titre}
        </TexteTitre>
        <NoteDoc>{phraseDeconnexion(effacerProjets)}</NoteDoc>
        <EffacerAussi valeur={effacerProjets} onChange={setEffacerProjets} />
        {echec && <Encart annonce texte={TEXTES_DECONNEXION.echec} />}
        <Bouton
          titre={TEXTES_DECONNEXION.confirmer}
          chargement={enCours}
          onPress={() => void confirmer()}
        />
        <Bouton
          variante="surface2"
          titre={TEXTES_DECONNEXION.resteConnecte}
          desactive={enCours}
          onPress={rester}
        />
      </FeuilleBas>
    </>
  );
}
