/** The reference figures: ordered ranges, names of their own, and the questions that replace them. */
import type { Modele, Plage } from '../../src/data/schema';
import { CODE, doublons, lignesDe, NOMS_FIXES, questionDe, type Regle } from './regle';

const lignes: Regle = function* (modele) {
  const ids = lignesDe(modele).map(({ id }) => id);
  // The fixed names are put in front, so a line called "ville" shows up as a duplicate. The ids of
  // the five lists share one set of names.
  yield* doublons('hypotheses_financieres', [...NOMS_FIXES, ...ids]);
  for (const id of ids) if (!CODE.test(id)) yield `${id} : no lower snake case name`;
};

/** A line that no formula names counts for nothing; a price may still be there to be read. */
const lignesUtiles: Regle = function* (modele) {
  const formules = [
    ...modele.variables_calculees.map(({ formule }) => formule),
    ...modele.regles_coherence.map(({ alerte_si }) => alerte_si),
  ].join(' ');
  for (const { liste, id } of lignesDe(modele)) {
    // The word boundaries ask for the whole name: "loyer" is not found in "loyer_annuel", because
    // an underscore counts as part of a word.
    if (liste !== 'prix_de_vente' && !new RegExp(`\\b${id}\\b`).test(formules)) {
      yield `${liste} › ${id} : named by no formula`;
    }
  }
};

/** Until the question is answered, its line's typical figure is what it proposes. */
const lignesDemandees: Regle = function* (modele) {
  for (const { id, plages } of lignesDe(modele)) {
    // A line and a question are tied by name: the question's variable is the line's id.
    const question = questionDe(modele, id);
    if (!question) continue;
    const { valeur_defaut, min = 0, max = Infinity } = question;
    const [premiere] = plages;
    // Only the first range, the one for a new project, has to equal the default; a null default is
    // a fault here. The typical figures of all the sizes must still fit within the question's
    // bounds, as checked below.
    if (premiere && premiere.typique !== valeur_defaut) {
      yield `${question.id} › valeur_defaut : ${valeur_defaut}, but ${id} is typically ${premiere.typique}`;
    }
    for (const { typique } of plages) {
      if (typique < min || typique > max) {
        yield `${question.id} : the typical ${typique} of ${id} could not be answered`;
      }
    }
  }
};

const plages: Regle = function* (modele) {
  for (const [lieu, { min, typique, max }] of plagesSous(modele, '')) {
    // Equal figures such as 5 / 5 / 5 pass. Written as a negation, the test also catches a missing
    // figure, for which each comparison is false.
    if (!(min <= typique && typique <= max)) yield `${lieu} : ${min} / ${typique} / ${max}`;
  }
};

/** A range may stand at any depth. */
function* plagesSous(valeur: unknown, lieu: string): Iterable<readonly [string, Plage]> {
  // Ends the descent at plain values; null needs its own test because its typeof is 'object'.
  if (typeof valeur !== 'object' || valeur === null) return;
  if ('typique' in valeur) yield [lieu, valeur as Plage];
  for (const [cle, dedans] of Object.entries(valeur)) {
    // An entry with an id is named by it rather than by its index, so the place reads
    // "investissements › four" and not "investissements › 0".
    const nom = (dedans as { readonly id?: string } | null)?.id ?? cle;
    yield* plagesSous(dedans, lieu ? `${lieu} › ${nom}` : nom);
  }
}

const volumes: Regle = function* ({ hypotheses_financieres }) {
  for (const { id, par_profil } of hypotheses_financieres.volumes_typiques) {
    // lignesDe drops absent sizes, so without "micro" the first range, which stands for a new
    // project, would be that of a larger size.
    if (!par_profil.micro) yield `volumes_typiques › ${id} : nothing for "micro"`;
  }
};

const saisons: Regle = function* ({ hypotheses_financieres: h }) {
  const mois = h.saisonnalite.coefficients_mensuels;
  const total = somme(mois);
  if (mois.length !== 12) yield `saisonnalite : ${mois.length} months`;
  // Twelve coefficients of 1 make 12; the total may stray by about 0.2. The extra 0.0001 at the
  // top absorbs the rounding of the sum.
  if (total < 11.8 || total > 12.2001) yield `saisonnalite : a year of ${total} months`;
};

const parts: Regle = function* ({ hypotheses_financieres: h }) {
  const total = somme(h.prix_de_vente.map(({ part_des_ventes }) => part_des_ventes));
  // Decimal shares seldom add up exactly: ten times 0.1 gives 0.9999999999999999, which must pass.
  // An empty list totals 0 and is a fault.
  if (Math.abs(total - 1) > 1e-9) yield `prix_de_vente › part_des_ventes : ${total} in all, not 1`;
};

const profils: Regle = function* ({ profils_taille }: Modele) {
  const codes = profils_taille.map(({ code }) => code).join(', ');
  // The three sizes must all be there, once each and from the smallest up.
  if (codes !== 'micro, petite, pme') yield `profils_taille : ${codes}`;
};

function somme(nombres: readonly number[]): number {
  return nombres.reduce((total, nombre) => total + nombre, 0);
}

export const REGLES_HYPOTHESES: readonly Regle[] = [
  lignes,
  lignesUtiles,
  lignesDemandees,
  plages,
  volumes,
  saisons,
  parts,
  profils,
];
