/** What the app and its server say to each other about the enterprise platform. */
import { estFiche, estTexteRempli, texteOu } from '../core/storage/fiche';
import type { FaitsProjet } from './faits';
import { TEXTES_ACCORDS } from './textesSuiviQv';

export const UUID_CANONIQUE = /^[0-9a-f]{8}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{12}$/;

/** The server knows a request that comes again by its `cle`. */
export interface CorpsAccords {
  readonly cle: string;
  readonly suivre: boolean;
  /** Null while the question was never answered. */
  readonly copie_pdf: boolean | null;
  readonly textes: string;
}

export interface CorpsProjet extends FaitsProjet {
  readonly cle: string;
  /** When the facts were taken, in local time with its offset. */
  readonly survenu_le: string;
}

export interface CorpsPdf {
  readonly cle: string;
  readonly empreinte_contenu: string;
  readonly niveau: number;
  readonly date_document: string;
  readonly taille_octets: number;
  readonly sha256: string;
  readonly sources_valeurs: readonly string[];
  readonly pdf_base64: string;
}

export interface AccordsServeur {
  readonly suivre: boolean;
  readonly copie_pdf: boolean;
  readonly textes: string;
  /** When the copy was last allowed or refused. */
  readonly copie_pdf_le: string | null;
  readonly maj_le: string;
}

const STATUTS_PDF = ['en_attente', 'accuse', 'refuse', 'expire', 'remplace', 'purge'] as const;

export interface PdfServeur {
  readonly sha256: string;
  readonly empreinte_contenu: string;
  readonly statut: (typeof STATUTS_PDF)[number];
  readonly resultat: string | null;
  readonly maj_le: string;
}

export interface ProjetServeur {
  readonly projet_id: string;
  readonly etat: string;
  readonly en_attente: number;
  readonly pdf: PdfServeur | null;
}

/** All that the server knows of the account. */
export interface EtatServeur {
  readonly actif: true;
  /** Whether PDF copies are taken. */
  readonly pdf: boolean;
  readonly accords: AccordsServeur | null;
  readonly projets: readonly ProjetServeur[];
}

/** Who does not follow has no copy either, whatever was said of it before. */
export function corpsAccords(cle: string, suivre: boolean, copiePdf: boolean | null): CorpsAccords {
  return { cle, suivre, copie_pdf: suivre ? copiePdf : false, textes: TEXTES_ACCORDS };
}

export function corpsProjet(cle: string, faits: FaitsProjet, survenuLe: string): CorpsProjet {
  const { titre, titre_secours, avancement, plan_pret, offre, pdf_partage_le, abandonne } = faits;
  return {
    cle,
    titre,
    titre_secours,
    avancement,
    plan_pret,
    offre: offre && { id: offre.id, partenaire: offre.partenaire, libelle: offre.libelle },
    pdf_partage_le,
    abandonne,
    survenu_le: survenuLe,
  };
}

/** Null when the answer is no view of an account; what is malformed in one is left out. */
export function lireEtatServeur(reponse: unknown): EtatServeur | null {
  if (!estFiche(reponse) || reponse.actif !== true) return null;
  const { pdf, accords, projets } = reponse;
  return {
    actif: true,
    pdf: pdf === true,
    accords: lireAccords(accords),
    projets: Array.isArray(projets) ? projets.flatMap((projet) => lireProjet(projet) ?? []) : [],
  };
}

function lireAccords(valeur: unknown): AccordsServeur | null {
  if (!estFiche(valeur)) return null;
  const { suivre, copie_pdf, textes, copie_pdf_le, maj_le } = valeur;
  if (typeof suivre !== 'boolean' || typeof copie_pdf !== 'boolean') return null;
  return {
    suivre,
    copie_pdf,
    textes: texteOu(textes, ''),
    copie_pdf_le: texteOu(copie_pdf_le, null),
    maj_le: texteOu(maj_le, ''),
  };
}

function lireProjet(valeur: unknown): ProjetServeur | null {
  if (!estFiche(valeur) || !estTexteRempli(valeur.projet_id)) return null;
  const { projet_id, etat, en_attente, pdf } = valeur;
  return {
    projet_id,
    etat: texteOu(etat, ''),
    en_attente: typeof en_attente === 'number' ? en_attente : 0,
    pdf: lirePdf(pdf),
  };
}

function lirePdf(valeur: unknown): PdfServeur | null {
  if (!estFiche(valeur) || !estTexteRempli(valeur.sha256)) return null;
  const { sha256, empreinte_contenu, resultat, maj_le } = valeur;
  const statut = STATUTS_PDF.find((connu) => connu === valeur.statut);
  return statut
    ? {
        sha256,
        empreinte_contenu: texteOu(empreinte_contenu, ''),
        statut,
        resultat: texteOu(resultat, null),
        maj_le: texteOu(maj_le, ''),
      }
    : null;
}
