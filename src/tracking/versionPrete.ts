/** Whether the platform may be given a copy of the open project's plan now. */
import { copieAccordee, type Accords } from './accords';
import type { EtatLocalProjet } from './etatLocal';

export interface SujetVersion {
  readonly connecte: boolean;
  readonly disponible: boolean;
  /** The server takes PDF copies. */
  readonly pdfDisponible: boolean;
  readonly accords: Accords | null;
  readonly projetActif: boolean;
  readonly planPret: boolean;
  readonly local: EtatLocalProjet | null;
  /** Where the plan's values come from (`sourcesValeurs`). */
  readonly sources: readonly string[];
  /** Of the project's content; null when there is none. */
  readonly empreinte: string | null;
}

/** A content that was handed over, refused or found too heavy is not printed again until it changes. */
export function versionPrete(sujet: SujetVersion): boolean {
  const { connecte, disponible, pdfDisponible, accords, projetActif, planPret, local } = sujet;
  if (!connecte || !disponible || !pdfDisponible || !copieAccordee(accords)) return false;
  if (!projetActif || !planPret || !local?.planDeclare) return false;
  if (sujet.sources.join() !== 'entrepreneur') return false;
  return sujet.empreinte !== null && local.pdf?.empreinte !== sujet.empreinte;
}
