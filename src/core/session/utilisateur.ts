import type { Session } from './coffre';
import {
  detailsCompteDepuisJeton,
  profilDepuisJeton,
  rolesDe,
  subDepuisJeton,
  type DetailsCompte,
} from './jetons';

export interface Utilisateur {
  readonly sub: string;
  readonly nom: string | null;
  readonly email: string | null;
  /** A token ends every few minutes: she keeps its roles until a new one lacks them. */
  readonly roles: readonly string[];
  readonly details: DetailsCompte;
}

/** Whom the tokens name. Null for a session that was only read back, until its first refresh. */
export function utilisateurDe({ id_token, access_token }: Session): Utilisateur | null {
  const sub = subDepuisJeton(id_token) ?? subDepuisJeton(access_token);
  if (!sub) return null;
  const jeton = id_token ?? access_token;
  return {
    sub,
    ...profilDepuisJeton(jeton),
    roles: rolesDe(access_token),
    details: detailsCompteDepuisJeton(jeton),
  };
}
