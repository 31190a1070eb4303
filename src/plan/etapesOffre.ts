/** The steps that lead to an offer's dossier, and in one sentence what is left to do. */
import type { EvaluationGrille } from '../engine/finances/grilleCredit';
import { enumerer } from '../engine/formulas/format';
import type { PieceCochee } from '../engine/papers/reglesPieces';

export interface EtapeOffre {
  readonly cle: 'verifier' | 'completer' | 'regarder' | 'documents' | 'preparer';
  readonly statut: 'fait' | 'a_faire';
  readonly resume: string;
  /** Its place in the thread, from 1. */
  readonly numero: number;
  /** The first step that is not done. */
  readonly courante: boolean;
}

/**
 * Plain counts, expected to be zero or more: a step is done when its count is exactly zero.
 */
export interface AvancementOffre {
  readonly blocages: number;
  readonly alertes: number;
  readonly questionsRestantes: number;
  readonly criteres: readonly EvaluationGrille['criteres'][number]['statut'][];
  readonly pieces: readonly Pick<PieceCochee, 'obligatoire' | 'fournie'>[];
}

type Nom = readonly [singulier: string, pluriel: string];

const QUESTION: Nom = ['question', 'questions'];
const DOCUMENT: Nom = ['document', 'documents'];
const POINT_A_VERIFIER: Nom = ['point à vérifier', 'points à vérifier'];

/**
 * Builds the steps in order, leaving out the grid and the documents when the offer has none, and
 * numbers them last so that the numbers have no gap. Without either, "preparer" is step 3; with
 * both, it is step 5.
 */
export function etapesOffre(avancement: AvancementOffre): readonly EtapeOffre[] {
  const { blocages, alertes, questionsRestantes, criteres, pieces } = avancement;
  const etapes = [
    etape('verifier', blocages === 0, {
      fait: 'rien ne te bloque',
      aFaire: compter(blocages, ['point te bloque', 'points te bloquent']),
    }),
    etape('completer', alertes + questionsRestantes === 0, {
      fait: 'rien ne manque',
      aFaire: restants([questionsRestantes, QUESTION], [alertes, POINT_A_VERIFIER]).join(' · '),
    }),
  ];
  if (criteres.length > 0) {
    // What matters is that a criterion could be evaluated, not its result: ['insuffisant',
    // 'alerte'] is done, ['ok', 'inconnu'] has one left.
    const inconnus = criteres.filter((statut) => statut === 'inconnu').length;
    etapes.push(
      etape('regarder', inconnus === 0, {
        fait: compter(criteres.length, ['critère évalué', 'critères évalués']),
        aFaire: compter(inconnus, ['critère à compléter', 'critères à compléter']),
      }),
    );
  }
  if (pieces.length > 0) {
    const fournies = pieces.filter(({ fournie }) => fournie).length;
    // The same text serves both states, as the step can be done with documents missing. It counts
    // them all, required or not.
    const resume = `${fournies} sur ${pieces.length} ${fournies > 1 ? 'jointes' : 'jointe'}`;
    // With a required document missing and an optional one supplied, the summary reads "1 sur 2
    // jointe" and the step stays open.
    const complet = pieces.every(({ obligatoire, fournie }) => fournie || !obligatoire);
    etapes.push(etape('documents', complet, { fait: resume, aFaire: resume }));
  }
  // Never done: there is always a current step.
  etapes.push(etape('preparer', false, { fait: '', aFaire: 'tu envoies le PDF toi-même' }));

  // A later step that is done does not move the current one: with three alerts and a known grid,
  // the states are done, to do, done, to do, so rank 1 is found and step 2 is current.
  const courante = etapes.findIndex(({ statut }) => statut === 'a_faire');
  return etapes.map((une, rang) => ({ ...une, numero: rang + 1, courante: rang === courante }));
}

/**
 * Counts of zero disappear from the sentence: 1 question, 0 documents and 1 alert give "Il te
 * reste 1 question et 1 point à vérifier."
 */
export function resteAFaire(reste: {
  readonly questionsRestantes: number;
  readonly documentsManquants: number;
  readonly alertes: number;
}): string {
  const parties = restants(
    [reste.questionsRestantes, QUESTION],
    [reste.documentsManquants, DOCUMENT],
    [reste.alertes, POINT_A_VERIFIER],
  );
  return parties.length > 0 ? `Il te reste ${enumerer(parties)}.` : 'Rien ne manque.';
}

/**
 * Both summaries are prepared by the caller, and the one that fits the state is kept.
 */
function etape(
  cle: EtapeOffre['cle'],
  faite: boolean,
  resumes: { readonly fait: string; readonly aFaire: string },
): Pick<EtapeOffre, 'cle' | 'statut' | 'resume'> {
  return faite
    ? { cle, statut: 'fait', resume: resumes.fait }
    : { cle, statut: 'a_faire', resume: resumes.aFaire };
}

/**
 * Keeps the order of its arguments, and returns an empty list when nothing is left, which
 * resteAFaire relies on for its other sentence.
 */
function restants(...comptes: readonly (readonly [number, Nom])[]): string[] {
  return comptes.filter(([nombre]) => nombre > 0).map(([nombre, nom]) => compter(nombre, nom));
}

/**
 * French keeps the singular for 0 as well as for 1, so the plural starts at 2.
 */
function compter(nombre: number, [singulier, pluriel]: Nom): string {
  return `${nombre} ${nombre > 1 ? pluriel : singulier}`;
}
