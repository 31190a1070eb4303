/** What the phone remembers of each project that it has declared. */
import { estFiche, texteOu } from '../core/storage/fiche';
import { signature, type FaitsProjet } from './faits';
import type { CorpsProjet } from './protocole';

const STATUTS = ['confie', 'accuse', 'refuse', 'trop_lourd'] as const;

/** The last copy of the plan that was made. */
export interface PdfLocal {
  /** Of the content that it shows. */
  readonly empreinte: string;
  /** Empty for one that was too heavy to be sent. */
  readonly sha256: string;
  readonly statut: (typeof STATUTS)[number];
  readonly le: string;
}

/** Times are ISO 8601 in UTC, but for `pdfPartageLe`: local, with its offset. */
export interface EtatLocalProjet {
  /** Of the last facts that the server took. */
  readonly signatureEnvoyee: string | null;
  readonly declareLe: string | null;
  /** The server has once taken the plan as ready. */
  readonly planDeclare: boolean;
  readonly pdfPartageLe: string | null;
  readonly pdf: PdfLocal | null;
  readonly derniereGenerationLe: string | null;
  /** To tell of a project that is gone from the phone. */
  readonly derniersFaits?: FaitsProjet;
  /** The account has no room for this project. */
  readonly bloque?: boolean;
}

/** By project id. */
export type EtatsLocaux = Readonly<Record<string, EtatLocalProjet>>;

export function etatLocalVide(): EtatLocalProjet {
  return {
    signatureEnvoyee: null,
    declareLe: null,
    planDeclare: false,
    pdfPartageLe: null,
    pdf: null,
    derniereGenerationLe: null,
  };
}

export function avecEtatLocal(
  locaux: EtatsLocaux,
  projetId: string,
  changement: Partial<EtatLocalProjet>,
): EtatsLocaux {
  return { ...locaux, [projetId]: { ...(locaux[projetId] ?? etatLocalVide()), ...changement } };
}

export function apresAcceptation(
  local: EtatLocalProjet | null,
  corps: CorpsProjet,
  le: string,
): EtatLocalProjet {
  const avant = local ?? etatLocalVide();
  const { cle, survenu_le, ...derniersFaits } = corps;
  return {
    ...avant,
    signatureEnvoyee: signature(corps),
    declareLe: le,
    planDeclare: avant.planDeclare || corps.plan_pret,
    derniersFaits,
  };
}

/** No project then counts as gone, and all are declared afresh when she follows again. */
export function apresCoupureSuivre(locaux: EtatsLocaux): EtatsLocaux {
  return Object.fromEntries(
    Object.entries(locaux).map(([id, local]) => [
      id,
      { ...local, signatureEnvoyee: null, declareLe: null, bloque: false },
    ]),
  );
}

/** Declared once, and no longer on the phone. */
export function projetsDisparus(
  projets: readonly { readonly id: string }[],
  locaux: EtatsLocaux,
): readonly string[] {
  const presents = new Set(projets.map(({ id }) => id));
  return Object.keys(locaux).filter((id) => locaux[id]?.declareLe && !presents.has(id));
}

export function relireProjetsLocaux(valeur: unknown): EtatsLocaux {
  if (!estFiche(valeur)) return {};
  return Object.fromEntries(
    Object.entries(valeur).flatMap(([id, local]) =>
      typeof local === 'object' && local !== null ? [[id, relireEtatLocal({ ...local })]] : [],
    ),
  );
}

function relireEtatLocal(local: Readonly<Record<string, unknown>>): EtatLocalProjet {
  const { planDeclare, derniersFaits, bloque } = local;
  const texte = (champ: keyof EtatLocalProjet) => texteOu(local[champ], null);
  return {
    signatureEnvoyee: texte('signatureEnvoyee'),
    declareLe: texte('declareLe'),
    planDeclare: planDeclare === true,
    pdfPartageLe: texte('pdfPartageLe'),
    pdf: relirePdf(local.pdf),
    derniereGenerationLe: texte('derniereGenerationLe'),
    ...(estFiche(derniersFaits) && { derniersFaits: derniersFaits as unknown as FaitsProjet }),
    ...(bloque === true && { bloque }),
  };
}

function relirePdf(valeur: unknown): PdfLocal | null {
  if (!estFiche(valeur)) return null;
  const { empreinte, sha256, le } = valeur;
  const statut = STATUTS.find((connu) => connu === valeur.statut);
  const complet =
    typeof empreinte === 'string' && typeof sha256 === 'string' && typeof le === 'string';
  return complet && statut ? { empreinte, sha256, statut, le } : null;
}
