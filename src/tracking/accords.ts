/** What the signed-in user allows: to follow her projects, and to put a copy of her plan there. */
import { estFiche, texteOu } from '../core/storage/fiche';

/** Times are ISO 8601, in UTC. */
export interface Accords {
  readonly suivre: boolean;
  /** While it is null she has not answered, and no project is declared. */
  readonly ecran1VuLe: string | null;
  readonly copiePdf: 'oui' | 'non' | null;
  readonly ecran2VuLe: string | null;
  /** The server's own time of the last choice about the copy that came from it. */
  readonly copiePdfServeurLe?: string | null;
  readonly majLe: string;
  /** The server does not know them yet. */
  readonly aSynchroniser: boolean;
  /** No view of the server has shown them yet. Until one does, the server can allow nothing for her. */
  readonly aConfirmer: boolean;
}

/**
 * She allows nothing and is to be asked: what a first answer starts from, and what stands in for consents
 * that cannot be read, which may have been a "no".
 */
export function accordsVierges(majLe: string): Accords {
  return {
    suivre: false,
    ecran1VuLe: null,
    copiePdf: null,
    ecran2VuLe: null,
    majLe,
    aSynchroniser: false,
    aConfirmer: false,
  };
}

export function relireAccords(valeur: unknown): Accords | null {
  if (!estFiche(valeur)) return null;
  const { suivre, copiePdf, copiePdfServeurLe, majLe } = valeur;
  if (typeof suivre !== 'boolean') return null;
  return {
    suivre,
    ecran1VuLe: texteOu(valeur.ecran1VuLe, null),
    copiePdf: copiePdf === 'oui' || copiePdf === 'non' ? copiePdf : null,
    ecran2VuLe: texteOu(valeur.ecran2VuLe, null),
    ...(typeof copiePdfServeurLe === 'string' && { copiePdfServeurLe }),
    majLe: texteOu(majLe, new Date(0).toISOString()),
    aSynchroniser: valeur.aSynchroniser !== false,
    aConfirmer: valeur.aConfirmer === true,
  };
}

/** Only then are facts of a project sent. */
export function peutDeclarer(accords: Accords | null): boolean {
  return accords !== null && accords.suivre && accords.ecran1VuLe !== null;
}

export function copieAccordee(accords: Accords | null): boolean {
  return accords !== null && accords.suivre && accords.copiePdf === 'oui';
}

/** The server follows her still, against her word. */
export function refusATransmettre(accords: Accords | null): boolean {
  return accords !== null && !accords.suivre && accords.aSynchroniser;
}

/** Whether the server may go on following her once the phone has forgotten everything. */
export function suiviAArreter(accords: Accords | null, introuvable: boolean): boolean {
  if (!accords || introuvable) return false;
  return accords.suivre || accords.aSynchroniser || accords.ecran1VuLe === null;
}
