import {
  startTransition,
  use,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useState,
} from 'react';
import { ContexteVue, type Partage } from '../../core/partage';
import { Couche } from '../../design/kit/Couche';
import type { QuestionPosee } from './avancee';
import { departDe } from './saisieDe';
import type { Devancer, Seance } from './useSeance';
import { useSeanceConnue } from './useSeanceConnue';
import { VueQuestion } from './VueQuestion';

export interface QuestionsProps {
  readonly seance: Seance;
  /** Null while a story's facts are being confirmed. */
  readonly courante: QuestionPosee | null;
  /** Something else is to be said first. */
  readonly couverte: boolean;
}

interface Dessin {
  readonly cle: string;
  readonly posee: QuestionPosee;
}

const DESSINER_APRES_MS = 300;

/**
 * The question that shows and, hidden, the one that will probably follow. That one is drawn while she
 * reads: drawing a question takes a cheap phone far longer than showing it.
 */
export function Questions({ seance, courante, couverte }: QuestionsProps) {
  const { suivante } = seance;
  const vue = use(ContexteVue);
  const { rang, depart, vue: dejaVue } = usePlace(seance, courante, couverte);
  const cle = `${rang} ${depart}`;
  const dessins: Dessin[] = [];
  if (courante && (dejaVue || peutAttendre(courante))) dessins.push({ cle, posee: courante });
  if (suivante && peutAttendre(suivante)) {
    dessins.push({ cle: `${rang + 1} ${departDe(seance, suivante)}`, posee: suivante });
  }

  const [devancee, setDevancee] = useState<string | null>(null);
  const prets = useDessines(dessins, devancee);
  const attendue = dessins[0]?.cle === cle && !prets.some((pret) => pret.cle === cle);
  const dessines = attendue ? dessins.slice(0, 1) : prets;
  const cachees = dessines.map((dessin) => dessin.cle).filter((autre) => couverte || autre !== cle);
  useDevancer(seance, cachees, rang, setDevancee);
  return (
    <ContexteVue value={couverte ? COUVERTE : vue}>
      {dessines.map((dessin) => (
        <Question
          key={dessin.cle}
          seance={seance}
          posee={dessin.posee}
          montree={devancee === null ? dessin.cle === cle && !couverte : dessin.cle === devancee}
          courante={dessin.cle === cle}
          suivie={devancee === null}
        />
      ))}
    </ContexteVue>
  );
}

/** Lets a hidden drawing show before the interview has followed her there. */
function useDevancer(
  { devant }: Seance,
  cachees: readonly string[],
  rang: number,
  montrer: (cle: string | null) => void,
): void {
  const devancer: Devancer = (apercu, ensuite) => {
    const depart = departDe(apercu, apercu.posee);
    const prete = [`${rang} ${depart}`, `${rang + 1} ${depart}`].find((cle) =>
      cachees.includes(cle),
    );
    if (prete === undefined) return false;
    montrer(prete);
    setTimeout(() => {
      // First: should the rest fail, she can still answer.
      montrer(null);
      ensuite();
    });
    return true;
  };
  // Without any, what follows an answer is not worked out in advance.
  useImperativeHandle<Devancer | null, Devancer | null>(devant, () =>
    cachees.length > 0 ? devancer : null,
  );
}

/** What is drawn, a little late: the question that shows comes first, and reacts to her. */
function useDessines(dessins: readonly Dessin[], devancee: string | null): readonly Dessin[] {
  const [prets, setPrets] = useState<readonly Dessin[]>([]);
  const dessiner = useEffectEvent(() => startTransition(() => setPrets(dessins)));
  // She may answer before a drawing ends. It would go on, and hold back all but her touches.
  const renoncer = useEffectEvent(() => setPrets(prets));
  const cles = dessins.map(({ cle }) => cle).join();
  useEffect(() => {
    const minuterie = setTimeout(() => dessiner(), DESSINER_APRES_MS);
    return () => {
      clearTimeout(minuterie);
      renoncer();
    };
  }, [cles, devancee]);
  return prets;
}

/** Whether it may be drawn unseen: a list may open a sheet, which would lie over what shows. */
function peutAttendre({ question }: QuestionPosee): boolean {
  return question.type !== 'liste';
}

/** Under a remark a question rests, as a covered screen does: a recording ends there, and is kept. */
const COUVERTE: Partage<boolean> = { lire: () => false, abonner: () => () => {} };

/**
 * Which drawing is that of the question: once she has seen it, it stays as she left it. One that she comes
 * back to is drawn anew.
 */
function usePlace(seance: Seance, courante: QuestionPosee | null, couverte: boolean) {
  const id = courante?.question.id;
  const depart = courante && departDe(seance, courante);
  const [place, setPlace] = useState({ id, depart, rang: 0, vue: !couverte });
  const suivie = place.id !== id;
  if (suivie || (!place.vue && (place.depart !== depart || !couverte))) {
    setPlace({ id, depart, rang: place.rang + Number(suivie), vue: !couverte });
  }
  return place;
}

interface QuestionProps {
  readonly seance: Seance;
  readonly posee: QuestionPosee;
  readonly montree: boolean;
  /** The interview is there, also under a remark. */
  readonly courante: boolean;
  /** The interview has come to what shows. */
  readonly suivie: boolean;
}

/** Shows at once as it was drawn, and takes no touch until it knows her last answer. */
function Question({ seance, posee, montree, courante, suivie }: QuestionProps) {
  const { connue, aJour } = useSeanceConnue(seance, courante);
  const position = connue.ou.posees.findIndex(({ question }) => question.id === posee.question.id);
  return (
    <Couche montree={montree} active={aJour && suivie}>
      <VueQuestion seance={{ ...connue, position }} posee={posee} />
    </Couche>
  );
}
