/** Which questions of a trade are asked, which comes next, and how each one reads. */
import type { Langue, Modele, QuestionEntretien, Valeur } from '../../data/schema';
import type { QuestionSocle } from '../../data/schema-socle';
import { calculer, type Calcul } from '../formulas/calculer';
import { cdf, nombreLisible, texte, usd } from '../formulas/format';
import { ErreurFormule } from '../formulas/analyseur';
import { repriseDuSocle } from '../formulas/faitsCommuns';
import { evaluer, vrai, VariableInconnue } from '../formulas/formule';
import type { Niveau } from './niveaux';
import { remplir } from '../formulas/remplir';
import { estDite, type Environnement, type Params, type Reponses } from '../formulas/reponses';

export interface EtatEntretien {
  readonly calcul: Calcul;
  readonly questions: readonly QuestionEntretien[];
  readonly prochaine: QuestionEntretien | null;
  readonly repondues: number;
  readonly total: number;
  readonly restantes: number;
}

/** `offreVisee`: she aims at an offer, whose dossier needs more than a plan of this level. */
export function etatEntretien(
  modele: Modele,
  reponses: Reponses,
  params: Params,
  niveau: Niveau,
  offreVisee = false,
): EtatEntretien {
  const calcul = calculer(modele, reponses, params);
  const estAuNiveau = (question: QuestionEntretien) =>
    (question.niveau ?? Infinity) <= niveau ||
    // Once answered it counts, whether or not she still aims at the offer.
    ((offreVisee || estRepondue(reponses, question)) &&
      (question.niveau_offre ?? Infinity) <= niveau);
  const questions = modele.entretien.filter(
    (question) => estAuNiveau(question) && estPosee(question, calcul.env, reponses),
  );
  const aPoser = questions.filter((question) => !estRepondue(reponses, question));
  return {
    calcul,
    questions,
    prochaine: aPoser[0] ?? null,
    repondues: questions.length - aPoser.length,
    total: questions.length,
    restantes: aPoser.length,
  };
}

/** How many questions of the trade an offer still puts, whatever the level of her plan. */
export function restantesPourOffre(modele: Modele, reponses: Reponses, params: Params): number {
  const { env } = calculer(modele, reponses, params);
  return modele.entretien.filter(
    (question) =>
      question.niveau_offre !== undefined &&
      !estRepondue(reponses, question) &&
      estPosee(question, env, reponses),
  ).length;
}

/** A skipped question and a recording that waits for its text count as answered. */
export function estRepondue(reponses: Reponses, question: { readonly id: string }): boolean {
  return estDite(reponses[question.id]);
}

/** Whether a trade's question applies, and asks what the base was not told. */
export function estPosee(
  question: Pick<QuestionEntretien, 'id' | 'condition'>,
  env: Environnement,
  reponses: Reponses,
): boolean {
  return conditionVraie(question, env) && repriseDuSocle(reponses, question.id) === undefined;
}

/** What is not known yet rules nothing out; any other error is a fault of the data, and is thrown. */
export function conditionVraie(
  { condition }: { readonly condition?: string | null },
  env: Environnement,
): boolean {
  if (!condition) return true;
  try {
    return vrai(evaluer(condition, env));
  } catch (erreur) {
    if (erreur instanceof VariableInconnue) return true;
    throw erreur;
  }
}

type QuestionProposee = Pick<QuestionSocle, 'type' | 'variable' | 'valeur_defaut_formule'> & {
  readonly valeur_defaut?: Valeur;
};

/** A default of `null` says that nothing is proposed from the trade's figures; a missing one does not. */
export function valeurProposee(question: QuestionProposee, env: Environnement): Valeur {
  const { type, variable, valeur_defaut, valeur_defaut_formule } = question;
  if (
    variable !== undefined &&
    valeur_defaut !== null &&
    (type === 'nombre' || type === 'montant')
  ) {
    const connue = env[variable];
    if (typeof connue === 'number') return connue;
  }
  if (valeur_defaut !== null && valeur_defaut !== undefined) return valeur_defaut;
  return valeur_defaut_formule ? valeurFormule(valeur_defaut_formule, env) : null;
}

function valeurFormule(formule: string, env: Environnement): Valeur {
  try {
    const valeur = evaluer(formule, env);
    return typeof valeur === 'number' && Number.isFinite(valeur)
      ? Math.round(valeur * 100) / 100
      : valeur;
  } catch (erreur) {
    if (erreur instanceof ErreurFormule) return null;
    throw erreur;
  }
}

const DEFAUT = /\{\{\s*defaut\s*\}\}/g;

export type DeviseAffichage = 'USD' | 'CDF';

export function texteQuestion(
  question: QuestionProposee & Pick<QuestionEntretien, 'texte'>,
  modele: Modele,
  env: Environnement,
  langue: Langue,
  devise: DeviseAffichage = 'USD',
): string {
  const proposition = ecrireProposition(question, modele, env, devise);
  // A function, because "$" has a meaning of its own in a replacement text.
  const avecProposition = texte(question.texte, langue).replace(DEFAUT, () => proposition);
  return remplir(avecProposition, { modele, env, langue });
}

function ecrireProposition(
  question: QuestionProposee,
  modele: Modele,
  env: Environnement,
  devise: DeviseAffichage,
): string {
  const valeur = valeurProposee(question, env);
  if (typeof valeur !== 'number') return valeur === null ? '' : String(valeur);
  if (question.type !== 'montant') return nombreLisible(valeur, 1);
  const taux = env.taux_usd_cdf;
  return devise === 'CDF' && typeof taux === 'number' && taux !== 0
    ? cdf(valeur, taux, modele.devise.arrondi_cdf)
    : usd(valeur);
}
