/*
 * Joins the one store of the app to React: it makes the store from the phone's services and from
 * functions of the session and the notifications, then hands it down through the context. Effects
 * pass on to it what changes outside, such as access and the network, and pass its language and
 * notification setting back to the notifications. The children are drawn once the store says it is
 * ready.
 */
import { useEffect, useState, useSyncExternalStore, type ReactNode } from 'react';
import { classeur } from '../documents/classeur';
import { magasin } from '../../platform/magasin';
import { useHorsLigne, useRetourAuPremierPlan } from '../etatTelephone';
import { copierVocal, lireVocal, listerVocaux, supprimerVocal, vocalPerdu } from './fichiersVocaux';
import { useNotifications } from '../notifications/useNotifications';
import { ROLE_ADMIN } from '../session/jetons';
import { envoyerMesures, mesurer, oublierMesures } from '../server/mesures';
import { chargerCatalogue, transcrire } from '../server/serveur';
import { uneFois } from '../partage';
import { useSession } from '../session/useSession';
import { effacerStockage } from '../storage/stockage';
import type { Services } from './coeur';
import { creerDossier } from './creerDossier';
import { Contexte } from './useDossier';

const TELEPHONE = {
  magasin,
  effacerStockage,
  vocaux: {
    lister: listerVocaux,
    lire: lireVocal,
    perdu: vocalPerdu,
    supprimer: supprimerVocal,
    copier: copierVocal,
  },
  documents: classeur,
  chargerCatalogue,
  transcrire,
  mesurer,
  envoyerMesures,
  oublierMesures,
};

/** It reads the phone at once: the first screen waits for what is on it. */
const leDossier = uneFois((services: Services) => {
  // Runs for the first mount only. A later mount gets the same store, and the services it passes
  // are ignored.
  const dossier = creerDossier(services);
  void dossier.demarrer();
  return dossier;
});

/**
 * Stands inside the session's and the notifications' providers. Nothing is drawn before the store is
 * loaded: the first screen would be in no language and look of hers.
 */
export function FournisseurDossier({ children }: { readonly children: ReactNode }) {
  const jetonAcces = useSession((s) => s.jetonAcces);
  const connecte = useSession((s) => s.etat === 'connecte');
  const admin = useSession((s) => s.aLeRole(ROLE_ADMIN));
  // The record is new at each draw, but usePartage gives back the last one while these five
  // functions stay the same, so a new notification alone does not draw the whole app again.
  const { regler, notifier, alerteFaite, oublierAlertes, proposerAlertes } = useNotifications(
    (n) => ({
      regler: n.regler,
      notifier: n.notifier,
      alerteFaite: n.marquerCleLue,
      oublierAlertes: n.oublierProjet,
      proposerAlertes: n.proposerAlertes,
    }),
  );
  const horsLigne = useHorsLigne();
  const [dossier] = useState(() =>
    leDossier({ ...TELEPHONE, jetonAcces, notifier, alerteFaite, oublierAlertes, proposerAlertes }),
  );
  // Read from the store directly, because usePartage would need the context that this component is
  // about to provide.
  const pret = useSyncExternalStore(dossier.abonner, () => dossier.lire().pret);
  // This snapshot is an object, so the store must keep the same reglages until one of them
  // changes, or each of its changes would draw this component again.
  const { notifications: systeme, langue } = useSyncExternalStore(
    dossier.abonner,
    () => dossier.lire().reglages,
  );

  // Returns arreter as the cleanup, so it runs when the provider goes away, not when it appears.
  useEffect(() => dossier.arreter, [dossier]);
  // Depends on the two booleans and builds the record inside: suivreSession compares it with the
  // one before to notice a sign-out, so it is called when one of them changes.
  useEffect(() => dossier.suivreSession({ connecte, admin }), [dossier, connecte, admin]);
  useEffect(() => regler({ systeme, langue }), [regler, systeme, langue]);
  useEffect(() => dossier.suivreReseau(horsLigne), [dossier, horsLigne]);
  useRetourAuPremierPlan(dossier.relancer);

  return pret && <Contexte value={dossier}>{children}</Contexte>;
}
