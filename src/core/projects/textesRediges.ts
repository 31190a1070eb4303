/** The sections that the server rewrote, of a project's plans and of its dossiers for offers. */
import type { Niveau } from '../../engine/interview/niveaux';
import type { Projet } from './projets';

type Redactions = Pick<Projet, 'textesIA' | 'originauxIA'>;

interface Section {
  readonly cle: string;
  /** As the app writes it. */
  readonly texte: string;
}

/** By section. */
export type TextesRediges = Readonly<Record<string, string | undefined>>;

/** The texts no longer tell the same story. */
export const SANS_TEXTES = { textesIA: {}, originauxIA: {} } satisfies Redactions;

/** Where a section's rewritten text is kept. Another level may have another section of the same key. */
export function cleTextePlan({ niveau }: Pick<Projet, 'niveau'>, montre: Niveau, cle: string) {
  return montre === niveau ? cle : prefixeNiveau(montre) + cle;
}

export function cleTexteDossier(offre: string, cle: string): string {
  return prefixeOffre(offre) + cle;
}

/**
 * The rewritten texts that count: those whose section still reads as it did when it was sent. Since
 * then the exchange rate may have changed, or another level be shown.
 */
export function textesDuPlan(
  projet: Redactions,
  { niveau, sections }: { readonly niveau: Niveau; readonly sections: readonly Section[] },
): TextesRediges {
  return {
    ...textesValables(projet, sections),
    ...textesValables(projet, sections, prefixeNiveau(niveau)),
  };
}

/** The same for an offer's dossier. */
export function textesDuDossier(
  projet: Redactions,
  offre: string,
  sections: readonly Section[],
): TextesRediges {
  return textesValables(projet, sections, prefixeOffre(offre));
}

function prefixeNiveau(niveau: Niveau): string {
  return `niveau${niveau}:`;
}

function prefixeOffre(offre: string): string {
  return `${offre}:`;
}

function textesValables(
  { textesIA, originauxIA = {} }: Redactions,
  sections: readonly Section[],
  prefixe = '',
): TextesRediges {
  const valables = sections.filter(({ cle, texte }) => originauxIA[prefixe + cle] === texte);
  return Object.fromEntries(valables.map(({ cle }) => [cle, textesIA[prefixe + cle]]));
}
