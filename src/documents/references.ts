/** The answers that point to documents: of photo questions, and in the rows of list questions. */
import type { Valeur } from '../data/schema';
import { estFiche, estListe, type Fiche } from '../engine/formulas/fiche';
import type { Reponses } from '../engine/formulas/reponses';
import { idDeRef } from '../engine/papers/reglesPieces';

/** Where a photo stands in the answers: a question's answer, or a field in a row of its list. */
export interface Place {
  readonly question: string;
  readonly element: number | null;
  readonly variable: string;
}

export function valeurEn(reponses: Reponses, { question, element, variable }: Place) {
  const reponse = reponses[question];
  if (element === null) return reponse;
  const rangee = estListe(reponse) ? reponse[element] : undefined;
  return estFiche(rangee) ? rangee[variable] : undefined;
}

/** Without a value, what stands there goes. Null for a row that is not there. */
export function avecValeurEn(
  reponses: Reponses,
  { question, element, variable }: Place,
  valeur?: Valeur,
): Reponses | null {
  if (element === null) return avecChamp(reponses, question, valeur);
  const liste = reponses[question];
  const rangee = estListe(liste) ? liste[element] : undefined;
  if (!estListe(liste) || !estFiche(rangee)) return null;
  const changee = avecChamp(rangee, variable, valeur);
  return { ...reponses, [question]: liste.map((autre, i) => (i === element ? changee : autre)) };
}

function avecChamp(fiche: Fiche, champ: string, valeur: Valeur | undefined): Fiche {
  const { [champ]: retire, ...reste } = fiche;
  return valeur === undefined ? reste : { ...fiche, [champ]: valeur };
}

/** Forgets one document. Its question is then asked again; a row only loses the photo. */
export function sansReference(reponses: Reponses, pieceId: string): Reponses {
  const designe = (valeur: Valeur) => idDeRef(valeur) === pieceId;
  const restantes = Object.entries(reponses).flatMap(([question, reponse]) => {
    if (designe(reponse)) return [];
    return [[question, estListe(reponse) ? reponse.map(sansDesignation) : reponse] as const];
  });
  return Object.fromEntries(restantes);

  function sansDesignation(element: Valeur): Valeur {
    if (!estFiche(element)) return element;
    return Object.fromEntries(Object.entries(element).filter(([, valeur]) => !designe(valeur)));
  }
}

/** The answers without these documents, or null when they name none of them. */
export function sansReferences(reponses: Reponses, pieceIds: Iterable<string>): Reponses | null {
  const apres = [...pieceIds].reduce(sansReference, reponses);
  return reponsesChangees(reponses, apres).length > 0 ? apres : null;
}

/** The answers that are not the same any more, or are gone. */
export function reponsesChangees(avant: Reponses, apres: Reponses): readonly string[] {
  return Object.keys(avant).filter(
    (question) => JSON.stringify(avant[question]) !== JSON.stringify(apres[question]),
  );
}

/** Every document that the answers name. */
export function piecesNommees(reponses: Reponses): ReadonlySet<string> {
  const valeurs = Object.values(reponses).flatMap((reponse) =>
    estListe(reponse)
      ? reponse.flatMap((element) => (estFiche(element) ? Object.values(element) : []))
      : [reponse],
  );
  return new Set(valeurs.flatMap((valeur) => idDeRef(valeur) ?? []));
}
