/** What the platform learns of a project: how far it is, never what was told. */
import type { Offre } from '../data/schema-offre';
import { pourcentEntier } from '../engine/interview/suivi';
import type { EtatVocaux } from '../core/projects/etat';
import type { Projet, ResumeProjet } from '../core/projects/projets';
import { vocauxEnAttente } from '../core/projects/vocaux';
import type { EtatLocalProjet } from './etatLocal';
import { UUID_CANONIQUE } from './protocole';

export interface OffreChoisie {
  readonly id: string;
  readonly partenaire: string;
  readonly libelle: string;
}

export interface FaitsProjet {
  readonly titre: string | null;
  /** For a project without a name. */
  readonly titre_secours: string;
  /** From 0 to 100, which only a complete level reaches. */
  readonly avancement: number;
  readonly plan_pret: boolean;
  readonly offre: OffreChoisie | null;
  readonly pdf_partage_le: string | null;
  /** The project is gone from the phone. */
  readonly abandonne: boolean;
}

/** The part of a project that its facts are drawn from. */
export type ContenuProjet = Pick<Projet, 'reponses' | 'vocaux' | 'remplacements' | 'offresVisees'>;

export interface SujetFaits {
  readonly resume: ResumeProjet;
  /** Null when nothing is stored of the project. */
  readonly dossier: ContenuProjet | null;
  /** In French. */
  readonly modeleNom: string | null;
  readonly offres: readonly Offre[];
  /** For the open project only. */
  readonly vocauxActif: Pick<EtatVocaux, 'enAttente' | 'aVerifier'> | null;
  readonly pdfPartageLe: string | null;
}

export function faitsProjet(sujet: SujetFaits): FaitsProjet {
  const { resume, dossier, modeleNom, offres, pdfPartageLe } = sujet;
  const nom = modeleNom?.trim() ?? '';
  const part = resume.suivi?.avancement[resume.niveau - 1] ?? 0;
  return {
    titre: resume.nomProjet ? couperPoints(resume.nomProjet, 200) : null,
    titre_secours: couperPoints([...nom].length < 2 ? resume.modeleId : nom, 60),
    avancement: Math.max(0, pourcentEntier(part)),
    plan_pret: planPret(sujet),
    offre: offreChoisie(dossier?.offresVisees ?? null, offres),
    pdf_partage_le: pdfPartageLe,
    abandonne: false,
  };
}

/** A plan with a recording that waits for its text is not finished. */
function planPret({ resume, dossier, vocauxActif }: SujetFaits): boolean {
  if (resume.etat !== 'plan_pret' || !dossier || vocauxEnAttente(dossier).length > 0) return false;
  return !vocauxActif || vocauxActif.enAttente.length + vocauxActif.aVerifier.length === 0;
}

/** Of a project that is gone from the phone, from what was last said of it. */
export function faitsAbandon(local: EtatLocalProjet | null): FaitsProjet {
  const { titre, titre_secours, avancement, plan_pret, offre }: Partial<FaitsProjet> =
    local?.derniersFaits ?? {};
  return {
    titre: titre ?? null,
    titre_secours: titre_secours || 'Projet',
    avancement: avancement ?? 0,
    plan_pret: plan_pret ?? false,
    offre: offre ?? null,
    pdf_partage_le: local?.pdfPartageLe ?? null,
    abandonne: true,
  };
}

/** The offer last targeted, among those that can be named. */
export function offreChoisie(
  offresVisees: readonly string[] | null,
  offres: readonly Offre[],
): OffreChoisie | null {
  for (const id of [...(offresVisees ?? [])].reverse()) {
    const offre = offres.find((autre) => autre.id === id);
    if (offre?.statut_publication !== 'publiee' || !/^[\w.:-]{1,64}$/.test(id)) continue;
    const partenaire = nomCourt(offre.partenaire.nom);
    const libelle = nomCourt(offre.nom.fr);
    if (partenaire && libelle) return { id, partenaire, libelle };
  }
  return null;
}

/** The catalogue comes from the server: a name may be missing. */
function nomCourt(nom: string | undefined): string {
  return couperPoints((nom ?? '').trim(), 200);
}

/** Changes when there is enough news to declare the project again: progress counts in tens. */
export function signature(faits: FaitsProjet): string {
  const { titre, titre_secours, avancement, plan_pret, offre, pdf_partage_le, abandonne } = faits;
  return JSON.stringify([
    titre,
    titre_secours,
    Math.floor(avancement / 10),
    plan_pret,
    offre?.id ?? null,
    offre?.libelle ?? null,
    pdf_partage_le,
    abandonne,
  ]);
}

/** A project that was only just begun is no news. */
export function declarable({ etat, id }: ResumeProjet, faits: FaitsProjet): boolean {
  const commence = faits.avancement >= 1 || faits.plan_pret;
  return etat !== 'archive' && UUID_CANONIQUE.test(id) && commence;
}

/** The first characters of a text, none of them split. */
export function couperPoints(texte: string, nombre: number): string {
  return [...texte].slice(0, nombre).join('');
}
