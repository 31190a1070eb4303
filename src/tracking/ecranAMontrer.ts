/** Which question about the platform she is asked now, if any. */
import type { Accords } from './accords';

export type EcranSuivi = 'annonce' | 'copie_pdf';

export interface SujetEcran {
  /** The server knows the account. */
  readonly disponible: boolean;
  /** The server takes PDF copies. */
  readonly pdfDisponible: boolean;
  readonly accords: Accords | null;
  /** How many projects may be declared. */
  readonly declarables: number;
  /** Of the open project. */
  readonly planPretActif: boolean;
  readonly surOnglet: boolean;
  readonly feuilleOuverte: boolean;
}

export function ecranAMontrer(sujet: SujetEcran): EcranSuivi | null {
  const { disponible, accords, surOnglet, feuilleOuverte } = sujet;
  if (!disponible || !surOnglet || feuilleOuverte) return null;
  if (!accords?.ecran1VuLe) return sujet.declarables > 0 ? 'annonce' : null;
  const copieADemander = accords.suivre && accords.copiePdf === null;
  return copieADemander && sujet.pdfDisponible && sujet.planPretActif ? 'copie_pdf' : null;
}

/** The questions rise over the first screen of a tab, and never over what she is doing. */
export function estEcranOnglet(chemin: string): boolean {
  return ['', '/financements', '/alertes', '/moi'].includes(chemin.replace(/\/+$/, ''));
}
