/** What the user has still to tell to complete a plan. */
import type { Langue, Modele, TexteLocalise } from '../../data/schema';
import type { TestConfirmation } from './confirmation';
import { conditionVraie, estRepondue } from './entretien';
import { memeFaitAuSocle } from '../formulas/faitsCommuns';
import { texte } from '../formulas/format';
import type { Niveau } from './niveaux';
import type { PaireQuestion } from './questionsProgramme';
import type { Environnement, Reponses } from '../formulas/reponses';

export interface ManquantPlan {
  readonly variable: string;
  readonly libelle: string;
}

/** `envMetier` is the trade's own environment, in which its interview judges its conditions. */
export function manquantsDuPlan(
  modele: Pick<Modele, 'entretien'>,
  paires: readonly PaireQuestion[],
  reponses: Reponses,
  niveau: Niveau,
  confirmee: TestConfirmation,
  langue: Langue,
  envMetier: Environnement,
): readonly ManquantPlan[] {
  const libelles = new Map<string, string>();
  const nommesAuMetier = new Set<string | undefined>();
  const ajouter = (variable: string, libelle: string): void => {
    if (!libelles.has(variable)) libelles.set(variable, libelle);
  };
  for (const question of modele.entretien) {
    const { variable, type } = question;
    if (!variable || type === 'photo' || (question.niveau ?? Infinity) > niveau) continue;
    if (confirmee(variable) || estRepondue(reponses, question)) continue;
    if (!conditionVraie(question, envMetier)) continue;
    ajouter(variable, questionEnClair(question, langue));
    nommesAuMetier.add(memeFaitAuSocle(question.id)?.variable);
  }
  const champs = paires.flatMap(({ question }) => question.extraction ?? []);
  for (const { question } of paires) {
    const { variable, type } = question;
    if (!variable || type === 'photo' || type === 'vocal' || confirmee(variable)) continue;
    if (nommesAuMetier.has(variable)) continue;
    const champ = champs.find((candidat) => candidat.variable === variable);
    ajouter(variable, nomDuFait(champ, langue) || questionEnClair(question, langue));
  }
  return [...libelles].map(([variable, libelle]) => ({ variable, libelle }));
}

/** The name of a fact that a story may tell, for the middle of a sentence; empty when it has none. */
export function nomDuFait(
  champ: { readonly libelle?: TexteLocalise } | undefined,
  langue: Langue,
): string {
  // An acronym keeps its capitals.
  return texte(champ?.libelle, langue).replace(/^\p{Lu}(?!\p{Lu})/u, (lettre) =>
    lettre.toLowerCase(),
  );
}

/** "Un four coûte environ {{defaut}} à {{ville}}. C'est ton prix ?": without the figure, nothing is asked. */
const PROPOSITION = /^([^]*\{\{defaut\}\}[^.]*?)(?: à \{\{ville\}\})?\.\s[^]*$/;

function questionEnClair(question: { readonly texte: TexteLocalise }, langue: Langue): string {
  return texte(question.texte, langue)
    .replace(PROPOSITION, '$1')
    .replace(/\{\{[^]*?\}\}/g, '…');
}
