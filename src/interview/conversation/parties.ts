/** The parts of the interview, over the list of its questions: which one she is in, and how full each is. */

/** The part that one question belongs to. */
export interface Partie {
  readonly cle: string;
  readonly libelle: string;
}

export interface PartieFrise {
  readonly libelle: string;
  /** The answered share of its questions, from 0 to 1. */
  readonly remplissage: number;
  /** Full, and no longer the current one. */
  readonly faite: boolean;
  readonly courante: boolean;
}

/** The trade's questions, by `bloc`. */
export const LIBELLE_BLOC: ReadonlyMap<string, string> = new Map([
  ['projet', 'Ton projet'],
  ['toi', 'Toi'],
  ['vente', 'Tes ventes'],
  ['argent_depart', 'Ton argent de départ'],
  ['argent_mois', 'Tes dépenses'],
  ['fonctionnement', 'Ton travail'],
  ['clients', 'Tes clients'],
  ['concurrence', 'Ta concurrence'],
  ['equipe', 'Ton équipe'],
  ['documents', 'Tes documents'],
  ['risques', 'Tes risques'],
]);

export function libelleBloc(bloc: string): string {
  return LIBELLE_BLOC.get(bloc) ?? 'Ton projet';
}

/** A question that a story has answered is not asked, and shows in its part all the same. */
export function placeDansParties(
  parties: readonly Partie[],
  position: number,
  sienne: Partie | null,
): number {
  const place = position < 0 ? parties.findIndex(({ cle }) => cle === sienne?.cle) : position;
  return Math.max(0, place);
}

export interface PartieCourante {
  /** From 1. */
  readonly numero: number;
  readonly total: number;
  readonly libelle: string;
}

export function partieCourante(parties: readonly Partie[], index: number): PartieCourante | null {
  const courante = parties[index];
  if (!courante) return null;
  const cles = [...new Set(parties.map(({ cle }) => cle))];
  const numero = cles.indexOf(courante.cle) + 1;
  return { numero, total: cles.length, libelle: courante.libelle };
}

export function debutDePartie(parties: readonly Partie[], index: number): boolean {
  const courante = parties[index];
  return courante !== undefined && parties.findIndex(({ cle }) => cle === courante.cle) === index;
}

/** One entry a part, where its first question stands: its questions need not follow each other. */
export function frisePartie(
  parties: readonly Partie[],
  index: number,
  estFaite: (position: number) => boolean,
): readonly PartieFrise[] {
  const groupes = new Map<string, { libelle: string; faites: number; total: number }>();
  parties.forEach(({ cle, libelle }, position) => {
    const groupe = groupes.get(cle) ?? { libelle, faites: 0, total: 0 };
    groupe.total += 1;
    if (estFaite(position)) groupe.faites += 1;
    groupes.set(cle, groupe);
  });
  return Array.from(groupes, ([cle, { libelle, faites, total }]) => {
    const courante = cle === parties[index]?.cle;
    return {
      libelle,
      remplissage: faites / total,
      faite: !courante && faites === total,
      courante,
    };
  });
}

/** The last `n` questions before a position that pass the test, and how many more stand above them. */
export function reponsesDuFil<Question>(
  questions: readonly Question[],
  position: number,
  test: (question: Question) => boolean,
  n: number,
): { readonly recentes: readonly Question[]; readonly plusHaut: number } {
  const avant = (position < 0 ? questions : questions.slice(0, position)).filter(test);
  const plusHaut = Math.max(0, avant.length - n);
  return { recentes: avant.slice(plusHaut), plusHaut };
}
