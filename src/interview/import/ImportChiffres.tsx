/*
 * Leads a project of level 4 from choosing a file, through checking what was read, to keeping the
 * figures; a lower level is redirected to the upgrade. One state value, analyse, selects the view,
 * while the error and busy flags are shared by the choosing and checking views. Nothing enters the
 * dossier until she confirms the lines.
 */
import { Redirect, useRouter } from 'expo-router';
import { useState } from 'react';
import { AvecProjet } from '../../core/navigation/AvecProjet';
import { useDossierDuMoment } from '../../core/projects/useDossier';
import type { Projet } from '../../core/projects/projets';
import { routeMonter, ROUTES } from '../../core/routes';
import { signalerFaute } from '../../core/signaler';
import type { LigneChiffres } from '../../engine/finances/rubriquesImport';
import { choisirTableau } from './choisirTableau';
import { scellerChiffres, type AnalyseChiffres } from './tableauReels';
import { VueChoisir } from './VueChoisir';
import { VueFait } from './VueFait';
import { VueVerifier } from './VueVerifier';

/** Brings the activity's real accounts into an expert plan. */
export function ImportChiffres() {
  return (
    <AvecProjet>
      {({ dossier }) =>
        dossier.niveau < 4 ? (
          <Redirect href={routeMonter(4)} />
        ) : (
          <Import key={dossier.id} dossier={dossier} />
        )
      }
    </AvecProjet>
  );
}

/**
 * Its parent gives it the project's id as key, so another project starts with a fresh state and
 * never inherits an analysis or an error.
 */
function Import({ dossier }: { readonly dossier: Projet }) {
  const router = useRouter();
  // Reads the store at the moment of the call. The dossier prop is the one of the last render and
  // may be out of date after an await.
  const lire = useDossierDuMoment();
  // Null shows the choice of a file, an analysis shows the check, and 'gardee' shows the result.
  const [analyse, setAnalyse] = useState<AnalyseChiffres | 'gardee' | null>(null);
  const [erreur, setErreur] = useState('');
  const [occupe, setOccupe] = useState(false);
  const lignesGardees = dossier.chiffresReels?.lignes ?? [];
  // The plan that led here is still there: a second one must not lie over it.
  const versPlan = () => router.dismissTo(ROUTES.document);

  // Only 'lu' and 'refuse' change the view or the message. With another ending she stays on the
  // choice, with the old error cleared.
  const choisir = async () => {
    setErreur('');
    setOccupe(true);
    const choix = await choisirTableau();
    setOccupe(false);
    if (choix.fin === 'lu') setAnalyse(choix.analyse);
    if (choix.fin === 'refuse') setErreur(choix.message);
  };

  const sceller = async (lignes: readonly LigneChiffres[]) => {
    const chiffres = await scellerChiffres(lignes);
    const { dossier: ouvert, enregistrerChiffresReels } = lire();
    // Another project may have been opened during the sealing. Its id then differs, and the
    // figures are dropped instead of being written into the wrong project.
    if (ouvert?.id !== dossier.id) return;
    if (!chiffres) return setErreur('Il ne reste aucun chiffre à garder.');
    enregistrerChiffresReels(chiffres);
    setAnalyse('gardee');
  };

  const garder = async (lignes: readonly LigneChiffres[]) => {
    setOccupe(true);
    // The failure is handled here, so the line after it still runs and frees the buttons; the
    // analysis stays for another try.
    await sceller(lignes).catch((panne: unknown) => {
      signalerFaute(panne);
      setErreur('Je n’ai pas pu garder tes chiffres. Réessaie.');
    });
    setOccupe(false);
  };

  const recommencer = () => setAnalyse(null);

  if (analyse === 'gardee') {
    return <VueFait lignes={lignesGardees} onAutreFichier={recommencer} versPlan={versPlan} />;
  }
  return analyse ? (
    <VueVerifier
      analyse={analyse}
      erreur={erreur}
      occupe={occupe}
      onGarder={(lignes) => void garder(lignes)}
      onAutreFichier={recommencer}
    />
  ) : (
    <VueChoisir
      lignes={lignesGardees.length}
      erreur={erreur}
      occupe={occupe}
      onChoisir={() => void choisir()}
      onRetirer={() => lire().retirerChiffresReels()}
      versPlan={versPlan}
    />
  );
}
