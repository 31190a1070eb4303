/*
 * Turns a stored answer into the words that the conversation shows. The checks go from the special
 * to the general: nothing said, the two marks, the label of a chosen option, then the kind of
 * value. Numbers and lists have their own helpers, which take units, options and bounds from the
 * question.
 */
import type { Langue, QuestionEntretien, Valeur } from '../../data/schema';
import { estListe } from '../../engine/formulas/fiche';
import { cdf, dateLisible, texte, usd } from '../../engine/formulas/format';
import { estDite, PASSEE, VOCAL_EN_ATTENTE } from '../../engine/formulas/reponses';
import type { DeviseAffichage } from '../../engine/interview/entretien';
import { idDeRef } from '../../engine/papers/reglesPieces';
import { optionNommee } from './optionNommee';
import { demandeUnePart, enPourCent, quantite, uniteDe } from './quantite';
import type { Change } from './saisies';

export interface ContexteAffichage extends Change {
  readonly langue: Langue;
  readonly devise: DeviseAffichage;
}

/**
 * Only the fields that the wording reads, so a caller need not hold a whole question.
 */
type QuestionRepondue = Pick<
  QuestionEntretien,
  'type' | 'variable' | 'options' | 'aucun' | 'unite' | 'min' | 'max'
>;

/** How the conversation shows a stored answer; null when there is nothing to show. */
export function texteReponse(
  question: QuestionRepondue,
  valeur: Valeur | undefined,
  contexte: ContexteAffichage,
): string | null {
  if (!estDite(valeur)) return null;
  if (valeur === PASSEE) return 'Passée';
  if (valeur === VOCAL_EN_ATTENTE) return 'Vocal gardé : il sera écrit dès que possible';
  // Comes before the checks by kind, since an option's value may be a boolean or a number: 12 must
  // read "1 an". A value that no option has goes on to them.
  const option =
    question.type === 'choix_unique' && question.options?.find((une) => une.valeur === valeur);
  if (option) return texte(option.libelle, contexte.langue);
  if (typeof valeur === 'boolean') return valeur ? 'Oui' : 'Non';
  if (typeof valeur === 'number') return texteNombre(question, valeur, contexte);
  if (estListe(valeur)) return texteListe(question, valeur, contexte.langue);
  if (typeof valeur !== 'string') return null;
  // A reference such as "piece:42" is a text too, and would be shown raw if this came later.
  if (idDeRef(valeur) !== null) return 'Photo gardée';
  // The pattern must fit the whole text: "2026-03-05 ou plus tard" stays as it was written.
  return /^\d{4}-\d\d-\d\d$/.test(valeur) ? dateLisible(valeur) : valeur;
}

function texteNombre(
  question: QuestionRepondue,
  valeur: number,
  { devise, taux, arrondiCdf }: ContexteAffichage,
): string {
  if (question.type === 'montant') {
    return devise === 'CDF' ? cdf(valeur, taux, arrondiCdf) : usd(valeur);
  }
  // Both calls rest on the same test of a share, so 0.27 becomes 27 exactly when the unit is "%".
  return quantite(demandeUnePart(question) ? enPourCent(valeur) : valeur, uniteDe(question));
}

function texteListe(
  question: QuestionRepondue,
  valeurs: readonly Valeur[],
  langue: Langue,
): string {
  if (question.type === 'liste') return quantite(valeurs.length, 'éléments');
  if (valeurs.length === 0) return texte(question.aucun, langue);
  // An item without a label shows its own value, so nothing that she told drops out of the list.
  return valeurs
    .map(
      (valeur) => texte(optionNommee(question.options, valeur)?.libelle, langue) || String(valeur),
    )
    .join(', ');
}
