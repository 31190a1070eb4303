/** How the account screens name her. */
import { useSession } from '../core/session/useSession';

export interface Identite {
  /** Who she is may stay unknown until the identity provider has answered. */
  readonly connecte: boolean;
  readonly expire: boolean;
  readonly nom: string | null;
  readonly email: string | null;
  readonly titre: string;
}

export function useIdentite(): Identite {
  const { etat, utilisateur } = useSession((s) => ({ etat: s.etat, utilisateur: s.utilisateur }));
  const connecte = etat === 'connecte';
  const email = (connecte && utilisateur?.email) || null;
  const nom = (connecte && utilisateur?.nom) || email;
  return {
    connecte,
    expire: etat === 'expiree',
    nom,
    email,
    titre: connecte ? (nom ?? 'Connecté') : 'Invité',
  };
}
