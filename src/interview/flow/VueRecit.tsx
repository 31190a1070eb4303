/*
 * Puts a told story through ConfirmationExtraction: which facts to read from it, which follow-up
 * questions can fill the gaps, and how many questions would remain. The confirmed facts go back to
 * the seance, which takes the interview further.
 */
import { useState } from 'react';
import type { Reponses } from '../../engine/formulas/reponses';
import { champsExtractionIA } from '../../engine/interview/extraction';
import { avecDerniereAnnee } from '../answers/dejaArrive';
import { ConfirmationExtraction } from '../facts/ConfirmationExtraction';
import { changeDe } from './affichage';
import { placeDe, questionDe, type QuestionPosee } from './avancee';
import { CadreEntretien } from './CadreEntretien';
import { ReponsesPrecedentes } from './ReponsesPrecedentes';
import { avecListesDites, faitsALire } from './suite';
import type { Seance } from './useSeance';

export interface VueRecitProps {
  readonly seance: Seance;
  readonly posee: QuestionPosee;
  readonly recit: string;
}

/** What her story told, for her to confirm before the interview goes on. */
export function VueRecit({ seance, posee, recit }: VueRecitProps) {
  const { rattrapage = {} } = posee.question;
  const { dossier, modele, programme, reglages, ou } = seance;
  const position = placeDe(ou, posee.question.id);
  // Drawn up once: with other fields, the server would be asked again.
  const [extraction] = useState(() => faitsALire(posee.question, dossier.reponses));
  // Built on the extraction frozen just above, so both lists describe the same fields for as long
  // as this view stays mounted.
  const [champsIA] = useState(() =>
    champsExtractionIA(programme, { ...posee.question, extraction }, ou.envSocle),
  );
  // The follow-up questions' ids go along to restantesApres, next to the facts.
  const ids = Object.values(rattrapage);
  // Used for the count and for the confirmation alike: if only one of them completed the lists,
  // the number announced could differ from what follows her validation.
  const avecListes = (faits: Reponses) => avecListesDites(faits, posee.question, dossier.reponses);
  // Pairs each variable with its question, adapted by avecDerniereAnnee. An id that questionDe
  // does not find gives an empty list, which flatMap drops, so that variable simply has no
  // follow-up.
  const rattrapages = Object.entries(rattrapage).flatMap(([variable, id]) => {
    const suite = questionDe(modele, programme, id);
    return suite ? [[variable, avecDerniereAnnee(suite.question, ou.envSocle)]] : [];
  });
  return (
    <ConfirmationExtraction
      recit={recit}
      extractions={extraction}
      champsIA={champsIA}
      rattrapages={Object.fromEntries(rattrapages)}
      aDemander={(faits) => seance.restantesApres(avecListes(faits), ids)}
      apiUrl={reglages.apiUrl}
      langue={reglages.langue}
      change={changeDe(seance)}
      {...seance.monnaie}
      {...seance.enMain.commenceeDe(posee.question.id)}
      onValider={(faits) => seance.validerFaits(avecListes(faits))}
      cadre={({ fil, barre }) => (
        <CadreEntretien
          seance={seance}
          position={position}
          fil={
            <>
              {fil}
              <ReponsesPrecedentes seance={seance} avant={position} />
            </>
          }
          barre={barre}
        />
      )}
    />
  );
}
