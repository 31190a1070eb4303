/** Has the sections of a plan or of an offer's dossier rewritten by the server, one after the other. */
import type { ValeurDossier } from '../../core/projects/creerDossier';
import { rediger, type Redaction } from '../../core/server/serveur';
import { signalerFaute } from '../../core/signaler';
import type { Reponses } from '../../engine/formulas/reponses';
import { sansSaisiesCommencees } from '../../engine/interview/questionsProgramme';
import { idDeRef } from '../../engine/papers/reglesPieces';
import type { SectionPlan } from '../../engine/plan/corpsDuPlan';

export interface DemandeRedactions {
  readonly sections: readonly Omit<SectionPlan, 'source'>[];
  /** Where the text of a section is kept. */
  readonly cleDe: (cle: string) => string;
}

export type FinRedactions =
  /** `gardees`: the sections that the server left as they were. */
  | { readonly fin: 'complete'; readonly gardees: number }
  | { readonly fin: 'sans_reseau' }
  /** She went elsewhere, or opened another project. */
  | { readonly fin: 'quittee' };

type Magasin = Pick<ValeurDossier, 'dossier' | 'reglages' | 'enregistrerTexteIA'>;

export async function redigerSections(
  { sections, cleDe }: DemandeRedactions,
  /** The store as it is when asked. */
  lire: () => Magasin,
  partie: () => boolean,
  avancer: (fait: number) => void,
): Promise<FinRedactions> {
  const { dossier: projet } = lire();
  const recit = recitDe(projet?.reponses ?? {});
  let gardees = 0;
  for (const [rang, { cle, titre, texte, consignes_ia }] of sections.entries()) {
    let reponse: Redaction;
    try {
      const { apiUrl } = lire().reglages;
      reponse = await rediger(apiUrl, { titre, texte, consignes_ia, recit });
    } catch (erreur) {
      signalerFaute(erreur);
      return { fin: partie() ? 'quittee' : 'sans_reseau' };
    }
    const { dossier, enregistrerTexteIA } = lire();
    if (dossier?.id !== projet?.id) return { fin: 'quittee' };
    const ecrit = texteEcrit(reponse);
    if (ecrit === null) gardees += 1;
    else enregistrerTexteIA(cleDe(cle), ecrit, texte);
    if (partie()) return { fin: 'quittee' };
    avancer(rang + 1);
  }
  return { fin: 'complete', gardees };
}

/** What she is told of it: nothing when all is written, or when she has left. */
export function messageDeFin(issue: FinRedactions, parties: string, sansReseau: string): string {
  if (issue.fin === 'sans_reseau') return sansReseau;
  return issue.fin === 'complete' && issue.gardees > 0
    ? `${issue.gardees} ${parties} gardée(s) telles quelles : l'IA y avait mis des chiffres qui ne viennent pas de toi.`
    : '';
}

/** Null when the server kept the section: it found no way to write it with her figures alone. */
function texteEcrit({ source, texte }: Redaction): string | null {
  return source === 'ia' && texte?.trim() ? texte : null;
}

const RECIT_PLUS_DE = 40;

/**
 * What she told at length: the marks that stand in for an answer are shorter. A document's reference is
 * as long, and tells nothing.
 */
export function recitDe(reponses: Reponses): string {
  return Object.values(sansSaisiesCommencees(reponses))
    .filter((reponse) => typeof reponse === 'string')
    .filter((dit) => dit.length > RECIT_PLUS_DE && !idDeRef(dit))
    .join('\n');
}
