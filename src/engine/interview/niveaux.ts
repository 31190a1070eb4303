/** The four plan levels, and the one that an amount and an offer call for. */
import { fr, type TexteLocalise } from '../../data/schema';
import type { Environnement } from '../formulas/reponses';

export const NIVEAUX = [1, 2, 3, 4] as const;
export type Niveau = (typeof NIVEAUX)[number];

export function estNiveau(valeur: unknown): valeur is Niveau {
  return NIVEAUX.some((niveau) => niveau === valeur);
}

export interface NomNiveau {
  readonly nom: TexteLocalise;
  readonly pictogramme: string;
}

export const NOMS_NIVEAU: Readonly<Record<Niveau, NomNiveau>> = {
  1: { nom: fr('De base'), pictogramme: 'graine' },
  2: { nom: fr('Moyen'), pictogramme: 'feuilles' },
  3: { nom: fr('Avancé'), pictogramme: 'arbre' },
  4: { nom: fr('Expert'), pictogramme: 'institution' },
};

export const SEUILS_NIVEAU_USD = { moyen: 5_000, avance: 50_000, expert: 200_000 } as const;

/** What is read of an offer to tell the plan that its funder expects. */
export interface OffreNiveau {
  readonly niveau_minimum?: unknown;
  readonly partenaire?: { readonly type?: string };
  readonly nature?: string;
}

export function niveauMinimumOffre(offre: OffreNiveau): Niveau {
  if (estNiveau(offre.niveau_minimum)) return offre.niveau_minimum;
  const partenaire = offre.partenaire?.type;
  if (partenaire === 'fonds_investissement' || offre.nature === 'participation') return 4;
  if (partenaire === 'banque' || partenaire === 'fonds_garantie') return 3;
  return 1;
}

export interface PropositionNiveau {
  readonly niveau: Niveau;
  readonly parMontant: Niveau;
  readonly minimumOffre: Niveau | null;
  readonly raison: 'sans_montant' | 'montant' | 'offre';
}

export function proposerNiveau(montant: unknown, offre?: OffreNiveau | null): PropositionNiveau {
  const connu = estMontant(montant);
  const parMontant = connu ? niveauDuMontant(montant) : 1;
  const minimumOffre = offre ? niveauMinimumOffre(offre) : null;
  if (minimumOffre !== null && minimumOffre > parMontant) {
    return { niveau: minimumOffre, parMontant, minimumOffre, raison: 'offre' };
  }
  const raison = connu ? 'montant' : 'sans_montant';
  return { niveau: parMontant, parMontant, minimumOffre, raison };
}

/** 200 000 itself still takes the advanced plan: only the two lower bounds open their level. */
function niveauDuMontant(usd: number): Niveau {
  if (usd > SEUILS_NIVEAU_USD.expert) return 4;
  if (usd >= SEUILS_NIVEAU_USD.avance) return 3;
  return usd >= SEUILS_NIVEAU_USD.moyen ? 2 : 1;
}

/** The amount asked for: what the user said, else what the trade's figures call for. */
export function montantPourNiveau(env: Environnement): number | null {
  const montants = [env.montant_sollicite_usd, env.montant_demande_usd];
  return montants.find(estMontant) ?? null;
}

function estMontant(valeur: unknown): valeur is number {
  return typeof valeur === 'number' && Number.isFinite(valeur) && valeur > 0;
}
