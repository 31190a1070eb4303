/** What the signed-in user allows: to follow her projects, and to put a copy of her plan there. */
import { estFiche } from '../core/storage/fiche';

export const CLE_ACCORDS = 'suivi-qv:accords';

/** Times are ISO 8601, in UTC. */
export interface Accords {
  readonly version: 1;
  /** Whose they are (`cleCompte`). */
  readonly compte: string;
  readonly suivre: boolean;
  /** While it is null she was never asked, and no project is declared. */
  readonly ecran1VuLe: string | null;
  readonly copiePdf: 'oui' | 'non' | null;
  readonly ecran2VuLe: string | null;
  /** The server's own time of the last choice about the copy that came from it. */
  readonly copiePdfServeurLe?: string | null;
  readonly majLe: string;
  /** The server does not know them yet. */
  readonly aSynchroniser: boolean;
}

/** What a first answer starts from. */
export function accordsVierges(compte: string, majLe: string): Accords {
  return {
    version: 1,
    compte,
    suivre: true,
    ecran1VuLe: null,
    copiePdf: null,
    ecran2VuLe: null,
    majLe,
    aSynchroniser: true,
  };
}

export function relireAccords(valeur: unknown): Accords | null {
  if (!estFiche(valeur)) return null;
  const { version, compte, suivre, copiePdf, copiePdfServeurLe, majLe } = valeur;
  if (version !== 1 || typeof compte !== 'string' || typeof suivre !== 'boolean') return null;
  return {
    version,
    compte,
    suivre,
    ecran1VuLe: texteOuNul(valeur.ecran1VuLe),
    copiePdf: copiePdf === 'oui' || copiePdf === 'non' ? copiePdf : null,
    ecran2VuLe: texteOuNul(valeur.ecran2VuLe),
    ...(typeof copiePdfServeurLe === 'string' && { copiePdfServeurLe }),
    majLe: typeof majLe === 'string' ? majLe : new Date(0).toISOString(),
    aSynchroniser: valeur.aSynchroniser !== false,
  };
}

function texteOuNul(valeur: unknown): string | null {
  return typeof valeur === 'string' ? valeur : null;
}

export function memeCompte(accords: Accords | null, compte: string): boolean {
  return accords === null || accords.compte === compte;
}

/** Only then are facts of a project sent. */
export function peutDeclarer(accords: Accords | null): boolean {
  return accords !== null && accords.suivre && accords.ecran1VuLe !== null;
}

export function copieAccordee(accords: Accords | null): boolean {
  return accords !== null && accords.suivre && accords.copiePdf === 'oui';
}

/** Whether the server may go on following her once the phone has forgotten everything. */
export function suiviAArreter(accords: Accords | null, introuvable: boolean): boolean {
  return accords !== null && !introuvable && (accords.suivre || accords.aSynchroniser);
}
