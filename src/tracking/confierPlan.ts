/** Hands the platform a copy of the open project's plan. */
import * as client from './client';
import { horodatageLocal } from './delais';
import { avecEtatLocal, type EtatsLocaux, type PdfLocal } from './etatLocal';
import type { ResultatPdfPlan } from './pdfPlan';
import type { EvenementSuivi, Registre } from './viderFile';

/** The last upload: the same bytes of the same content go under the same key. */
export interface ClePdf {
  courante: { readonly empreinte: string; readonly sha256: string; readonly cle: string } | null;
}

export interface ContextePdf {
  readonly projetId: string;
  readonly niveau: number;
  /** Of the project's content when the hand-over begins. */
  readonly empreinte: string;
  readonly maintenant: () => number;
  readonly uuid: () => string;
  readonly locaux: Registre<EtatsLocaux>;
  readonly vivant: () => boolean;
  /** Whether she still wants a copy there. */
  readonly accorde: () => boolean;
  readonly configuration: () => Promise<client.ConfigSuivi | null>;
  readonly evenement: (nom: EvenementSuivi) => void;
  /** Gives null once another project is open. */
  readonly fabriquer: () => Promise<ResultatPdfPlan | null>;
  readonly empreinteActuelle: () => Promise<string | null>;
  readonly confier: typeof client.confierPdf;
  /** Comes back once the server has the consents, or false when it could not have them now. */
  readonly renvoyerAccords: () => Promise<boolean>;
  readonly cle: ClePdf;
  /** Takes the wait that the server asks for. */
  readonly retry?: { secondes: number | null };
}

export type IssuePdf =
  | 'confie'
  | 'trop_lourd'
  | 'refuse'
  | 'ferme'
  /** The server does not know the plan: the project is declared again first. */
  | 'redeclarer'
  | 'reessayer'
  | 'abandon';

/** Values of the plan that come from elsewhere would be named here. */
export function sourcesValeurs(): readonly string[] {
  return ['entrepreneur'];
}

interface Envoi {
  readonly sha256: string;
  readonly reponse: client.ReponseSuivi;
}

export async function confierPlan(contexte: ContextePdf): Promise<IssuePdf> {
  let envoi = await envoyerCopie(contexte);
  if (typeof envoi !== 'string' && (await vautUnSecondEssai(contexte, envoi.reponse))) {
    envoi = await envoyerCopie(contexte);
  }
  return typeof envoi === 'string' ? envoi : appliquer(contexte, envoi);
}

/** Gives an outcome when nothing was sent, or nobody waits for the answer any more. */
async function envoyerCopie(contexte: ContextePdf): Promise<Envoi | IssuePdf> {
  const { projetId, niveau, empreinte, vivant } = contexte;
  const maintenant = contexte.maintenant();
  changer(contexte, { derniereGenerationLe: new Date(maintenant).toISOString() });

  const pdf = await contexte.fabriquer();
  if (!pdf || !vivant() || (await contexte.empreinteActuelle()) !== empreinte) return 'abandon';
  if (pdf.etat === 'trop_lourd') return noter(contexte, 'trop_lourd', '');

  const { sha256, taille, base64 } = pdf;
  const config = await contexte.configuration();
  // Printing and a new token take time: she may have changed her mind, or left.
  if (!vivant() || !contexte.accorde()) return 'abandon';
  if (!config) return 'reessayer';
  const reponse = await contexte.confier(config, projetId, {
    cle: cleDe(contexte, sha256),
    empreinte_contenu: empreinte,
    niveau,
    date_document: horodatageLocal(maintenant).slice(0, 10),
    taille_octets: taille,
    sha256,
    sources_valeurs: sourcesValeurs(),
    pdf_base64: base64,
  });
  return vivant() ? { sha256, reponse } : 'abandon';
}

async function vautUnSecondEssai(
  { renvoyerAccords }: ContextePdf,
  { statut, code }: client.ReponseSuivi,
): Promise<boolean> {
  if (statut === 400) return code === 'empreinte_differente';
  return statut === 403 && code === 'accord_manquant' && (await renvoyerAccords());
}

function appliquer(contexte: ContextePdf, { sha256, reponse }: Envoi): IssuePdf {
  const { ok, statut, code, retryApresS } = reponse;
  if (ok) return noter(contexte, 'confie', sha256);
  if (
    (statut === 404 && code === 'projet_inconnu') ||
    (statut === 409 && code === 'plan_non_genere')
  ) {
    changer(contexte, { signatureEnvoyee: null, planDeclare: false });
    return 'redeclarer';
  }
  if (client.motSurLeCompte(reponse) === 'inerte') {
    contexte.evenement('inerte');
    return 'abandon';
  }
  switch (statut) {
    case 404:
      contexte.evenement('pdf_ferme');
      return 'ferme';
    case 413:
      return noter(contexte, 'trop_lourd', sha256);
    case 400:
    case 409:
    case 415:
    case 422:
      return noter(contexte, 'refuse', sha256);
    default:
      if (contexte.retry) contexte.retry.secondes = retryApresS;
      return 'reessayer';
  }
}

function changer(
  { locaux, projetId }: ContextePdf,
  changement: Parameters<typeof avecEtatLocal>[2],
): void {
  locaux.poser(avecEtatLocal(locaux.lire(), projetId, changement));
}

function noter(
  contexte: ContextePdf,
  statut: PdfLocal['statut'] & IssuePdf,
  sha256: string,
): IssuePdf {
  const le = new Date(contexte.maintenant()).toISOString();
  changer(contexte, { pdf: { empreinte: contexte.empreinte, sha256, statut, le } });
  return statut;
}

function cleDe({ cle, empreinte, uuid }: ContextePdf, sha256: string): string {
  const { courante } = cle;
  const meme = courante?.empreinte === empreinte && courante.sha256 === sha256;
  cle.courante = meme ? courante : { empreinte, sha256, cle: uuid() };
  return cle.courante.cle;
}
