/**
 * The rules that every trade template keeps, run by the tests over the whole catalogue.
 * A rule gives one line a fault, which opens with the place: "q_loyer : …".
 */
import type {
  HypothesesFinancieres,
  Modele,
  Plage,
  QuestionEntretien,
} from '../../src/data/schema';

export type Regle = (modele: Modele) => Iterable<string>;

export const CODE = /^[a-z][a-z0-9_]*$/;

export function* doublons(lieu: string, valeurs: readonly unknown[]): Iterable<string> {
  const vues = new Set<unknown>();
  for (const valeur of valeurs) {
    if (vues.has(valeur)) yield `${lieu} : "${valeur}" appears twice`;
    vues.add(valeur);
  }
}

/** What differs from the values that every trade shares. */
export function* ecarts<T extends object>(
  lieu: string,
  objet: T,
  attendu: Partial<T>,
): Iterable<string> {
  for (const [champ, valeur] of Object.entries(attendu)) {
    const ecrit = JSON.stringify(objet[champ as keyof T]);
    const voulu = JSON.stringify(valeur);
    if (ecrit !== voulu) yield `${lieu} › ${champ} : ${ecrit} in place of ${voulu}`;
  }
}

export interface LigneHypothese {
  readonly liste: keyof HypothesesFinancieres;
  readonly id: string;
  /** One for each size when they differ; the first is what a new project takes. */
  readonly plages: readonly Plage[];
}

export function lignesDe({ hypotheses_financieres: h }: Modele): readonly LigneHypothese[] {
  const ligne = (liste: keyof HypothesesFinancieres, id: string, ...plages: readonly Plage[]) => ({
    liste,
    id,
    plages,
  });
  return [
    ...h.investissements.map((l) => ligne('investissements', l.id, l.prix_unitaire_usd)),
    ...h.charges_fixes_mensuelles.map((l) =>
      ligne('charges_fixes_mensuelles', l.id, l.montant_mensuel_usd),
    ),
    ...h.couts_variables_unitaires.map((l) =>
      ligne('couts_variables_unitaires', l.id, l.cout_unitaire_usd),
    ),
    ...h.prix_de_vente.map((l) => ligne('prix_de_vente', l.id, l.prix_vente_usd)),
    ...h.volumes_typiques.map(({ id, par_profil: { micro, petite, pme } }) =>
      ligne('volumes_typiques', id, ...[micro, petite, pme].filter((p) => p !== undefined)),
    ),
  ];
}

/** In the environment before any answer, whatever the trade. */
export const NOMS_FIXES: readonly string[] = [
  'taux_usd_cdf',
  'ville',
  'date_jour',
  'nom_entrepreneur_plateforme',
  'jours_activite_par_mois',
  'delai_demarrage_mois',
  'tresorerie_demarrage_mois',
];

export function questionDe(modele: Modele, variable: string): QuestionEntretien | undefined {
  return modele.entretien.find((question) => question.variable === variable);
}
