/** How a question and its answer read, in her language and her currency. */
import { fr, type Modele, type Valeur } from '../../data/schema';
import type { QuestionSocle } from '../../data/schema-socle';
import type { Projet } from '../../core/projects/projets';
import type { ReglagesAppli } from '../../core/settings/reglages';
import { estEnActivite, num } from '../../engine/formulas/calculer';
import { ARRONDI_CDF } from '../../engine/formulas/format';
import { estDite, type Environnement, type Reponses } from '../../engine/formulas/reponses';
import { texteQuestion, type DeviseAffichage } from '../../engine/interview/entretien';
import { cleExtraction, cleListeCommencee } from '../../engine/interview/questionsProgramme';
import { avecVilleDesPrix } from '../../engine/interview/villeDesPrix';
import type { Change, Monnaie } from '../answers/saisies';
import { texteReponse } from '../answers/texteReponse';
import { deviseNommee } from '../inputs/compteNombre';
import { environnementDe, type Avancee, type QuestionPosee } from './avancee';

export function changeDe({ modele, reglages }: Pick<Contexte, 'modele' | 'reglages'>): Change {
  return { taux: reglages.tauxUsdCdf, arrondiCdf: modele.devise.arrondi_cdf ?? ARRONDI_CDF };
}

export interface Contexte {
  readonly modele: Modele;
  readonly dossier: Pick<Projet, 'reponses'>;
  readonly reglages: ReglagesAppli;
  readonly ou: Avancee;
  readonly monnaie: Pick<Monnaie, 'devisePreferee'>;
}

export function intitule(
  { modele, reglages, ou, monnaie }: Contexte,
  posee: QuestionPosee,
): string {
  const { langue, devise } = reglages;
  const { question, module } = posee;
  const env = environnementDe(ou, posee);
  if (module) {
    const sienne = auTravail(question, env, monnaie.devisePreferee);
    return texteQuestion(sienne, modele, env, langue, devise);
  }
  // "Un four coûte environ 1 200 $" speaks of what is usual, also once she has told another price.
  const usuel = question.variable
    ? { ...env, [question.variable]: ou.envUsuel[question.variable] ?? null }
    : env;
  const ecrit = texteQuestion(question, modele, avecVilleDesPrix(modele, usuel), langue, devise);
  // What her business sells today would not repay what makes it larger.
  const [volume] = modele.hypotheses_financieres.volumes_typiques;
  return env.stade_projet === 'agrandir' && question.variable === volume?.id
    ? `${ecrit} Compte comme si ton activité était déjà agrandie.`
    : ecrit;
}

/** At work, her plan costs her own money and what she asks for: it does not know what is left to find. */
function auTravail(
  question: QuestionSocle,
  env: Environnement,
  devise: DeviseAffichage,
): QuestionSocle {
  if (question.id !== 'q_montant_sollicite' || !estEnActivite(env)) return question;
  const enPlus = ` C'est en plus de tes {{apport_usd|${devise.toLowerCase()}}} à toi.`;
  return {
    ...question,
    texte: fr(`Combien demandes-tu ?${num(env, 'apport_usd') > 0 ? enPlus : ''}`),
  };
}

/** An amount reads in the currency that its question names. Null when there is nothing to show. */
export function reponseDite(
  contexte: Contexte,
  posee: QuestionPosee,
  devise = deviseNommeePar(contexte, posee) ?? contexte.reglages.devise,
): string | null {
  const { modele, dossier, reglages } = contexte;
  const { question } = posee;
  return texteReponse(question, valeurConnue(question, dossier.reponses), {
    langue: reglages.langue,
    devise,
    ...changeDe({ modele, reglages }),
  });
}

/** In both currencies, unless the question names hers: what she typed in either must be found again. */
export function reponseRelue(contexte: Contexte, posee: QuestionPosee): string | null {
  const nommee = deviseNommeePar(contexte, posee);
  const dite = reponseDite(contexte, posee, nommee ?? 'USD');
  if (posee.question.type !== 'montant' || nommee === contexte.reglages.devise) return dite;
  const autre = reponseDite(contexte, posee, nommee === 'CDF' ? 'USD' : 'CDF');
  return dite === autre ? dite : `${dite} (≈ ${autre})`;
}

function deviseNommeePar(contexte: Contexte, posee: QuestionPosee): DeviseAffichage | null {
  return posee.question.type === 'montant' ? deviseNommee(intitule(contexte, posee)) : null;
}

/** Her own answer, else the list that she had begun, else what her story told of it. */
export function valeurConnue(
  { id, variable }: QuestionSocle,
  reponses: Reponses,
): Valeur | undefined {
  const sienne = reponses[id] ?? reponses[cleListeCommencee(id)];
  return estDite(sienne) || !variable ? sienne : reponses[cleExtraction(variable)];
}
