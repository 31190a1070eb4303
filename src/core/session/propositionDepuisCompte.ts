/** What the account already says of a person, proposed where the interview asks for it. */
import type { Utilisateur } from './utilisateur';

export const NOTE_PROPOSITION_COMPTE = 'D’après ton compte Quorvel. Corrige si ce n’est pas bon.';

export interface PropositionCompte {
  readonly valeur: string;
  readonly note: string;
}

export function propositionDepuisCompte(
  variable: string | null | undefined,
  utilisateur: Utilisateur | null | undefined,
): PropositionCompte | null {
  // A missing account and a blank text are both falsy, so neither makes a proposal.
  const valeur = utilisateur && valeurDuCompte(variable, utilisateur);
  return valeur ? { valeur, note: NOTE_PROPOSITION_COMPTE } : null;
}

function valeurDuCompte(
  variable: string | null | undefined,
  { nom, email, details: { prenom, nomFamille } }: Utilisateur,
): string | undefined {
  if (variable === 'email') return email?.trim();
  if (variable !== 'nom_complet') return undefined;
  // A family name alone gives "Ilunga" with no stray space. Only when both parts are empty does
  // `nom` serve, and a blank `nom` ends as an empty string, hence no proposal.
  return [prenom, nomFamille].filter(Boolean).join(' ').trim() || nom?.trim();
}
