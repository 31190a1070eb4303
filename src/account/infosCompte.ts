/** What the account screen says of her account. */
import type { Utilisateur } from '../core/session/utilisateur';
import type { ValeurSuivi } from '../tracking/creerSuivi';

export interface LigneCompte {
  readonly titre: string;
  readonly valeur: string;
  readonly pastille?: string;
}

export function infosCompte(utilisateur: Utilisateur | null | undefined): readonly LigneCompte[] {
  if (!utilisateur) return [];
  const { nom, email, details } = utilisateur;
  const { prenom, nomFamille, telephone, identifiant, emailVerifie } = details;
  // Either part of the name rules out the full one, which would repeat it: with `prenom` "Awa" and
  // no `nomFamille`, the "Nom" row is left out rather than showing "Awa Ilunga".
  const lignes: readonly (readonly [string, string | null, string?])[] = [
    ['Prénom', prenom],
    ['Nom', prenom || nomFamille ? nomFamille : nom],
    ['E-mail', email, emailVerifie === true ? 'Vérifié' : undefined],
    ['Téléphone', telephone],
    ['Identifiant', identifiant],
  ];
  // Null and empty values lose their row. The badge key is added only when there is a badge, so it
  // is never present as undefined.
  return lignes.flatMap(([titre, valeur, pastille]) =>
    valeur ? { titre, valeur, ...(pastille && { pastille }) } : [],
  );
}

type OuiNon = 'oui' | 'non';

/** Null hides the row. A copy is never said to be on while nobody follows her. */
export function lignesQv({
  disponible,
  pdfDisponible,
  accords,
}: Pick<ValeurSuivi, 'disponible' | 'pdfDisponible' | 'accords'>): {
  readonly suivi: OuiNon | null;
  readonly copiePdf: OuiNon | null;
} {
  if (!disponible || !accords) return { suivi: null, copiePdf: null };
  const copie = accords.suivre && accords.copiePdf === 'oui';
  return {
    suivi: accords.suivre ? 'oui' : 'non',
    copiePdf: pdfDisponible ? (copie ? 'oui' : 'non') : null,
  };
}

/**
 * Trailing slashes go first, so a base ending in "//" still gets a single slash before "account".
 */
export function urlSecuriteCompte(emetteur: string): string {
  return `${emetteur.replace(/\/+$/, '')}/account`;
}
