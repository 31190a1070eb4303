/**
 * Merges what the server knows into what the phone knows. She may have changed her mind on the platform
 * or on another phone, the server may have lost a project, the platform may have refused a copy.
 */
import type { Accords } from './accords';
import { TRACE_PDF_MS } from './delais';
import type { EtatLocalProjet, EtatsLocaux, PdfLocal } from './etatLocal';
import type { AccordsServeur, EtatServeur, ProjetServeur } from './protocole';

export interface AReconcilier {
  /** The phone's own consents are on their way: the server is about to learn of them. */
  readonly accordsEnFile: boolean;
  readonly accords: Accords | null;
  readonly projets: EtatsLocaux;
  readonly serveur: Pick<EtatServeur, 'accords' | 'projets'>;
  readonly maintenantMs: number;
}

export function reconcilier(vues: AReconcilier): {
  readonly accords: Accords | null;
  readonly projets: EtatsLocaux;
} {
  const { serveur, maintenantMs } = vues;
  const accords = reconcilierAccords(vues);
  const suivi = accords?.suivre === true && serveur.accords?.suivre === true;
  const projets = Object.entries(vues.projets).map(([id, local]) => {
    const distant = serveur.projets.find(({ projet_id }) => projet_id === id);
    return [id, reconcilierProjet(local, distant, suivi, maintenantMs)];
  });
  return { accords, projets: Object.fromEntries(projets) };
}

function reconcilierAccords(vues: AReconcilier): Accords | null {
  const { accordsEnFile, accords, serveur, maintenantMs } = vues;
  const distants = serveur.accords;
  if (!accords) return distants && adopter(distants, new Date(maintenantMs).toISOString());
  // Until she has answered, the server's "yes" may be one that she took back.
  if (accordsEnFile || accords.aSynchroniser || accords.ecran1VuLe === null) return accords;
  return distants ? fusionner(accords, distants) : { ...accords, aSynchroniser: true };
}

function adopter(distants: AccordsServeur, maintenant: string): Accords {
  const { suivre, copie_pdf, copie_pdf_le } = distants;
  const majLe = distants.maj_le || maintenant;
  return {
    suivre,
    ecran1VuLe: majLe,
    copiePdf: copie_pdf ? 'oui' : copie_pdf_le ? 'non' : null,
    ecran2VuLe: copie_pdf_le,
    copiePdfServeurLe: copie_pdf_le,
    majLe,
    aSynchroniser: false,
    aConfirmer: false,
  };
}

function fusionner(accords: Accords, distants: AccordsServeur): Accords {
  const { suivre, copie_pdf, copie_pdf_le } = distants;
  const { copiePdf, copiePdfServeurLe = null } = accords;
  if (accords.aConfirmer && permetPlus(distants, accords)) {
    return { ...accords, aSynchroniser: true };
  }
  const copieRefusee = suivre && !copie_pdf;
  if (copieRefusee && copiePdf === 'oui' && !estPlusRecent(copie_pdf_le, copiePdfServeurLe)) {
    return { ...accords, suivre, copiePdfServeurLe, aSynchroniser: true };
  }
  const jamaisDit = copieRefusee && copiePdf === null && copie_pdf_le === null;
  return {
    ...accords,
    suivre,
    copiePdf: suivre && copie_pdf ? 'oui' : jamaisDit ? null : 'non',
    copiePdfServeurLe: copie_pdf_le,
    aSynchroniser: false,
    aConfirmer: false,
  };
}

/** What said that it had her "no" may have been a café's Wi-Fi. */
function permetPlus(distants: AccordsServeur, { suivre, copiePdf }: Accords): boolean {
  return (distants.suivre && !suivre) || (distants.copie_pdf && copiePdf !== 'oui');
}

/** A choice without a time is taken for the newer one. */
function estPlusRecent(duServeur: string | null, duTelephone: string | null): boolean {
  return !duServeur || !duTelephone || Date.parse(duServeur) > Date.parse(duTelephone);
}

function reconcilierProjet(
  local: EtatLocalProjet,
  distant: ProjetServeur | undefined,
  suivi: boolean,
  maintenantMs: number,
): EtatLocalProjet {
  const perdu = suivi && !distant && local.declareLe !== null;
  return {
    ...local,
    signatureEnvoyee: perdu ? null : local.signatureEnvoyee,
    pdf: local.pdf && reconcilierPdf(local.pdf, distant, maintenantMs),
  };
}

/** Null when the copy may be made again. */
function reconcilierPdf(
  pdf: PdfLocal,
  distant: ProjetServeur | undefined,
  maintenantMs: number,
): PdfLocal | null {
  if (pdf.statut === 'trop_lourd') return pdf;
  if (pdf.statut !== 'confie') return distant && !distant.pdf ? null : pdf;

  const mot = distant?.pdf?.sha256 === pdf.sha256 ? distant.pdf.statut : null;
  switch (mot) {
    case 'accuse':
    case 'refuse':
      return { ...pdf, statut: mot };
    case 'expire':
    case 'remplace':
    case 'purge':
      return null;
    case 'en_attente':
      return pdf;
    case null: {
      const age = maintenantMs - Date.parse(pdf.le);
      return age < 0 || age > TRACE_PDF_MS ? null : pdf;
    }
  }
}
