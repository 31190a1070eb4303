import {
  createContext,
  use,
  useEffect,
  useState,
  useSyncExternalStore,
  type ReactNode,
} from 'react';
import * as documents from '../documents/effacement';
import { magasin } from '../../platform/magasin';
import { useHorsLigne, useRetourAuPremierPlan } from '../etatTelephone';
import { lireVocal, listerVocaux, supprimerVocal, vocalPerdu } from './fichiersVocaux';
import { useNotifications } from '../notifications/FournisseurNotifications';
import { ROLE_ADMIN } from '../session/jetons';
import { envoyerMesures, mesurer, oublierMesures } from '../server/mesures';
import { chargerCatalogue, transcrire } from '../server/serveur';
import { useSession } from '../session/FournisseurSession';
import { effacerStockage } from '../storage/stockage';
import { creerDossier, type ValeurDossier } from './creerDossier';

const TELEPHONE = {
  magasin,
  effacerStockage,
  vocaux: {
    lister: listerVocaux,
    lire: lireVocal,
    perdu: vocalPerdu,
    supprimer: supprimerVocal,
  },
  documents,
  chargerCatalogue,
  transcrire,
  mesurer,
  envoyerMesures,
  oublierMesures,
};

const Contexte = createContext<ValeurDossier | null>(null);

/** The settings, the projects and what can be done with them. */
export function useDossier(): ValeurDossier {
  const valeur = use(Contexte);
  if (!valeur) throw new Error('useDossier hors de FournisseurDossier');
  return valeur;
}

/** Stands inside the session's and the notifications' providers. */
export function FournisseurDossier({ children }: { readonly children: ReactNode }) {
  const { etat, aLeRole, jetonAcces } = useSession();
  const { regler, notifier, proposerAlertes } = useNotifications();
  const horsLigne = useHorsLigne();
  const [dossier] = useState(() =>
    creerDossier({ ...TELEPHONE, jetonAcces, notifier, proposerAlertes }),
  );
  const valeur = useSyncExternalStore(dossier.abonner, dossier.lire);
  const { notifications: systeme, langue } = valeur.reglages;
  const connecte = etat === 'connecte';
  const admin = aLeRole(ROLE_ADMIN);

  useEffect(() => {
    void dossier.demarrer();
    return dossier.arreter;
  }, [dossier]);
  useEffect(() => dossier.suivreSession({ connecte, admin }), [dossier, connecte, admin]);
  useEffect(() => regler({ systeme, langue }), [regler, systeme, langue]);
  useEffect(() => dossier.suivreReseau(horsLigne), [dossier, horsLigne]);
  useRetourAuPremierPlan(dossier.relancer);

  return <Contexte value={valeur}>{children}</Contexte>;
}
