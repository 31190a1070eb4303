import { use, useDeferredValue, useState } from 'react';
import { ContexteVue, type Partage } from '../../core/partage';
import { Couche } from '../../design/kit/Couche';
import type { QuestionPosee } from './avancee';
import { lueALOuverture } from './saisieDe';
import type { Seance } from './useSeance';
import { VueQuestion } from './VueQuestion';

export interface QuestionsProps {
  readonly seance: Seance;
  /** Null while a story's facts are being confirmed. */
  readonly courante: QuestionPosee | null;
  /** Something else is to be said first. */
  readonly couverte: boolean;
}

/**
 * The question that shows and, unseen, the one that will probably follow. React lays that one out while she
 * reads: drawing a question takes a cheap phone far longer than showing it.
 */
export function Questions({ seance, courante, couverte }: QuestionsProps) {
  const vue = use(ContexteVue);

  // The last question that she saw keeps its name, and so all that is in its drawing, until she leaves it.
  // Once she comes back to it, it is drawn anew.
  const [derniere, setDerniere] = useState({ id: '', nom: '' });
  if (courante && !couverte && courante.question.id !== derniere.id) {
    setDerniere({ id: courante.question.id, nom: lueALOuverture(seance, courante) });
  }
  const dejaVue = courante?.question.id === derniere.id;
  const suivante = dejaVue ? seance.suivante : (courante ?? seance.suivante);
  const prete = useDeferredValue(
    suivante && peutAttendre(suivante)
      ? {
          nom: lueALOuverture(seance, suivante),
          question: <VueQuestion seance={seance} posee={suivante} />,
        }
      : null,
    null,
  );

  const dessins = [
    dejaVue && { nom: derniere.nom, question: <VueQuestion seance={seance} posee={courante} /> },
    prete?.nom !== derniere.nom && prete,
  ];
  return (
    <ContexteVue value={couverte || seance.correction ? COUVERTE : vue}>
      {dessins.map(
        (dessin) =>
          dessin && (
            <Couche key={dessin.nom} montree={!couverte && dessin.nom === derniere.nom}>
              {dessin.question}
            </Couche>
          ),
      )}
    </ContexteVue>
  );
}

/** Whether it may be drawn unseen: a list opens its sheet by itself, which would lie over what shows. */
function peutAttendre({ question }: QuestionPosee): boolean {
  return question.type !== 'liste';
}

/** Under a remark or a correction a question rests, as a covered screen does: a recording ends there, and is kept. */
const COUVERTE: Partage<boolean> = { lire: () => false, abonner: () => () => {} };
