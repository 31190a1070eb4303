/** After an answer, the invitations to show a document that backs it. */
import type { CodeNature, Piece } from './reglesPieces';

/** The variables that tell sales, over all trades. */
export const VARIABLES_VENTES: readonly string[] = [
  'ventes_annee_passee_usd',
  'chiffre_affaires_mois_usd',
  'chiffre_affaires_annee_usd',
  'ventes_par_jour_usd',
  'ventes_jour',
  'ventes_autres_jour',
  'ventes_services_jour',
  'ventes_unites_jour',
  'recette_jour',
  'recette_par_planche',
  'recette_planche_tomate',
  'pains_par_jour',
  'plats_par_jour',
  'clients_par_jour',
  'clients_mm_jour',
  'chikwangue_jour',
  'sacs_ciment_jour',
  'morceaux_par_semaine',
  'pieces_semaine',
  'uniformes_par_an',
  'commandes_par_mois',
  'alevins_par_cycle',
  'poussins_par_bande',
  'ca_mensuel_usd',
  'ventes_jour_usd',
  'ventes_cycle_usd',
  'ventes_bande_usd',
  'ventes_feuilles_an',
  'ventes_tomates_an',
  'ventes_facon_mois',
  'ventes_uniformes_mois',
  'ventes_plats_jour_usd',
  'ventes_boissons_jour_usd',
  'ventes_ciment_jour_usd',
  'recette_courses_mois',
  'morceaux_par_mois',
  'pieces_mois',
  'cuissons_mois',
];

/**
 * Matches exact names only, so another daily figure in VARIABLES_VENTES, such as
 * `ventes_plats_jour_usd`, gives false.
 */
export function estVenteParJourUsd(variable: string): boolean {
  return ['ventes_par_jour_usd', 'ventes_jour', 'recette_jour'].includes(variable);
}

/** In the order in which they are proposed. */
export const THEMES_PROPOSES = ['ventes', 'besoin', 'garanties', 'activite'] as const;
/**
 * Derived from the list, so adding a theme there forces an entry in PROPOSITIONS_PIECES.
 */
export type ThemePropose = (typeof THEMES_PROPOSES)[number];

/** The most likely first. */
export type NaturesPossibles = readonly [CodeNature, ...CodeNature[]];

/**
 * `natures` and `declencheur` each do double duty in proposerPieces: they shape the invitation and
 * also decide which documents silence it.
 */
interface Proposition {
  readonly libelle: string;
  readonly picto: string;
  readonly titre: string;
  readonly texte: string;
  readonly natures: NaturesPossibles;
  /** Whether a variable, once told, calls for these documents. */
  readonly declencheur: (variable: string) => boolean;
}

/**
 * Builds a predicate that matches whole names, not prefixes. It ignores further arguments, so it
 * can be handed straight to `filter` and `some`.
 */
const parmi =
  (...variables: readonly string[]) =>
  (variable: string): boolean =>
    variables.includes(variable);

/**
 * Adding a kind to `natures` has a side effect: any document of that kind then silences the theme,
 * whatever figure it was shown for.
 */
export const PROPOSITIONS_PIECES: Readonly<Record<ThemePropose, Proposition>> = {
  ventes: {
    libelle: 'Tes ventes',
    picto: '🧾',
    titre: 'Tu peux montrer ? 📷',
    texte:
      'Ton cahier de caisse ou tes messages Mobile Money aident à croire tes ventes. Ce n’est pas obligatoire.',
    natures: ['cahier_caisse', 'releve_mobile_money'],
    declencheur: parmi(...VARIABLES_VENTES),
  },
  besoin: {
    libelle: 'Le montant demandé',
    picto: '📄',
    titre: 'Tu as un devis ? 📷',
    texte:
      'Une photo du devis ou de la facture pro forma montre d’où vient le montant. Ce n’est pas obligatoire.',
    natures: ['devis'],
    declencheur: parmi('montant_sollicite_usd', 'montant_demande_usd'),
  },
  garanties: {
    libelle: 'Tes garanties',
    picto: '🏠',
    titre: 'Tu peux montrer ta garantie ? 📷',
    texte: 'Une photo du bien (moto, machine, stock…) ou de son titre. Ce n’est pas obligatoire.',
    natures: ['bien_garantie', 'titre_garantie'],
    declencheur: parmi('garanties', 'garanties_simples'),
  },
  activite: {
    libelle: 'Ton activité et ton lieu',
    picto: '🏪',
    titre: 'Tu peux montrer ton activité ? 📷',
    texte:
      'Une photo de ton local, de ton lieu de travail ou de ton enseigne. Ce n’est pas obligatoire.',
    natures: ['lieu'],
    declencheur: parmi('adresse_activite', 'statut_local'),
  },
};

export interface PropositionPiece extends Omit<Proposition, 'libelle' | 'declencheur'> {
  readonly theme: ThemePropose;
  /** The variables just told that called for it. */
  readonly variables: readonly string[];
}

/** A theme is proposed until the user dismisses it or one document backs any figure of it. */
export function proposerPieces(
  variablesDites: readonly string[],
  pieces: readonly Piece[],
  themesEcartes: readonly ThemePropose[] = [],
): readonly PropositionPiece[] {
  // Walking the themes, not the variables, fixes the order: telling `statut_local` before
  // `ventes_jour` still proposes sales first. It also yields at most one invitation per theme.
  return THEMES_PROPOSES.flatMap((theme) => {
    const { picto, titre, texte, natures, declencheur } = PROPOSITIONS_PIECES[theme];
    // Keeps the order in which the variables were told, and any repeats.
    const variables = variablesDites.filter(declencheur);
    // The targets are tested against the whole theme and not just against what was told. After
    // `ventes_jour`, a document targeting `ca_mensuel_usd` is enough to drop the invitation. The
    // first test needs no target at all: a `cahier_caisse` silences sales by its kind alone.
    const montre = pieces.some(
      ({ nature, cibles }) =>
        natures.includes(nature) || cibles.some((cible) => cible.variables.some(declencheur)),
    );
    // Without a matching variable there is nothing to invite for, even if the theme was neither
    // backed nor dismissed.
    if (variables.length === 0 || montre || themesEcartes.includes(theme)) return [];
    return { theme, picto, titre, texte, natures, variables };
  });
}
