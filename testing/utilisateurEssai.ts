/** Accounts for the tests: the identity provider says nothing of them but what the test gives. */
import type { Utilisateur } from '../src/core/session/utilisateur';

interface Dit extends Partial<Omit<Utilisateur, 'details'>> {
  readonly details?: Partial<Utilisateur['details']>;
}

export function utilisateurEssai(sub: string, { details, ...reste }: Dit = {}): Utilisateur {
  return {
    sub,
    nom: null,
    email: null,
    roles: [],
    ...reste,
    details: {
      prenom: null,
      nomFamille: null,
      identifiant: null,
      emailVerifie: null,
      telephone: null,
      ...details,
    },
  };
}
