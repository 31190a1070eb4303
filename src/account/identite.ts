/** How the account screens name her. */
import { useSession } from '../core/session/useSession';

export function useIdentite() {
  const { etat, utilisateur } = useSession((s) => ({ etat: s.etat, utilisateur: s.utilisateur }));
  const connecte = etat === 'connecte';
  const email = (connecte && utilisateur?.email) || null;
  const nom = (connecte && utilisateur?.nom) || email;
  return {
    /** Who she is may stay unknown until the identity provider has answered. */
    connecte,
    expire: etat === 'expiree',
    nom,
    email,
    titre: connecte ? (nom ?? 'Connecté') : 'Invité',
  };
}
