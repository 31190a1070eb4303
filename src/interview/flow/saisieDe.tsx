/*
 * Picks the input widget for a question by its type and wires it to the session: known value,
 * currency, language and what was begun. A finished value leaves through the caller's onValider,
 * while changes to a list and the voice actions go straight to the session. Beside it,
 * lueALOuverture puts into one string the inputs that a widget reads on opening, so that two
 * moments can be compared.
 */
import type { ReactElement } from 'react';
import { propositionDepuisCompte } from '../../core/session/propositionDepuisCompte';
import type { Cadre } from '../../design/kit/cadre';
import { natureDeQuestion } from '../../documents/natureDeQuestion';
import { estDite } from '../../engine/formulas/reponses';
import { valeurProposee } from '../../engine/interview/entretien';
import { avecDerniereAnnee, derniereDate } from '../answers/dejaArrive';
import type { ValeurReponse } from '../answers/valeurReponse';
import { SaisieChoix } from '../inputs/SaisieChoix';
import { SaisieDate } from '../inputs/SaisieDate';
import { SaisieListe } from '../inputs/SaisieListe';
import { SaisieNombre } from '../inputs/SaisieNombre';
import { SaisieOuiNon } from '../inputs/SaisieOuiNon';
import { SaisiePhoto } from '../inputs/SaisiePhoto';
import { SaisieTexte } from '../voice/SaisieTexte';
import { SaisieVocale } from '../voice/SaisieVocale';
import { changeDe, intitule, valeurConnue } from './affichage';
import { environnementDe, type QuestionPosee } from './avancee';
import type { Seance } from './useSeance';

/** The widget that answers a question; null for a type that only a later version knows. */
export function saisieDe(
  seance: Seance,
  posee: QuestionPosee,
  cadre: Cadre,
  onValider: (valeur: ValeurReponse) => void,
  dansFeuille = false,
): ReactElement | null {
  const { question } = posee;
  const { id, variable } = question;
  const { dossier, ou, reglages, utilisateur } = seance;
  const { langue, apiUrl } = reglages;
  // Only what stands under the question's own id. valeurConnue is given all the answers instead,
  // and the number widget receives both, as valeur and as racontee.
  const sienne = dossier.reponses[id];
  const valeur = valeurConnue(question, dossier.reponses);
  const env = environnementDe(ou, posee);
  const change = changeDe(seance);
  const commencee = seance.enMain.commenceeDe(id);

  switch (question.type) {
    case 'choix_unique':
    case 'choix_multiple':
      return <SaisieChoix {...{ question, langue, valeur, onValider, cadre }} />;
    case 'nombre':
    case 'montant':
      return (
        <SaisieNombre
          {...{ onValider, cadre }}
          question={avecDerniereAnnee(question, env)}
          intitule={intitule(seance, posee)}
          valeur={sienne}
          racontee={valeur}
          proposee={valeurProposee(question, env)}
          {...seance.monnaie}
          {...change}
        />
      );
    case 'oui_non':
      return <SaisieOuiNon {...{ valeur, onValider }} />;
    case 'date':
      return <SaisieDate {...{ valeur, onValider }} auPlusTard={derniereDate(question, env)} />;
    case 'photo':
      // In a sheet the photo widget gets no cadre; it is the one case here that looks at
      // dansFeuille.
      return (
        <SaisiePhoto
          {...natureDeQuestion(id)}
          {...{ valeur, onValider }}
          cible={{
            questionId: id,
            sousQuestionId: null,
            element: null,
            variables: variable ? [variable] : [],
          }}
          cadre={dansFeuille ? undefined : cadre}
        />
      );
    case 'texte': {
      // The account is consulted only while nothing has been said, so a proposal cannot replace
      // her words. Without a proposal the text falls back to valeur and there is no note.
      const compte = estDite(valeur) ? null : propositionDepuisCompte(variable, utilisateur);
      // The dictation field joins the project's id to the question's, which keeps the same
      // question apart in two projects.
      return (
        <SaisieTexte
          {...commencee}
          valeur={compte?.valeur ?? valeur}
          note={compte?.note}
          dictee={{ langue, apiUrl, champ: `${dossier.id} ${id}` }}
          onValider={onValider}
        />
      );
    }
    case 'liste':
      // Changes to the elements reach the session through onChanger, apart from the final
      // onValider.
      return (
        <SaisieListe
          {...{ question, langue, change, valeur, onValider, cadre }}
          {...seance.monnaie}
          {...commencee}
          onChanger={(elements) => seance.changerListe(question, elements)}
        />
      );
    case 'vocal':
      // This widget takes sienne rather than valeur. Keeping the old answer is offered only when
      // the project lists this question among its replacements; with no such list the handler is
      // undefined.
      return (
        <SaisieVocale
          {...{ langue, apiUrl, onValider, cadre }}
          {...commencee}
          {...seance.enMain.vocalDe(id)}
          valeur={sienne}
          onParler={() => seance.parler(id)}
          onGarderAncienne={
            dossier.remplacements?.includes(id) ? () => seance.garderAncienne(id) : undefined
          }
        />
      );
    default:
      // A new type in the schema without a case above fails type checking here. Data may still
      // carry an unknown type at run time, hence the null.
      question.type satisfies never;
      return null;
  }
}

/** All that the widget of a question reads when it opens, and not again. */
export function lueALOuverture(seance: Seance, posee: QuestionPosee): string {
  const { question } = posee;
  const { reponses } = seance.dossier;
  // Of what was begun only the commencee field counts. JSON writes undefined in an array as null,
  // so a missing value and a null one read the same, and each entry keeps its position.
  return JSON.stringify([
    question.id,
    intitule(seance, posee),
    valeurConnue(question, reponses),
    seance.enMain.commenceeDe(question.id).commencee,
    valeurProposee(question, environnementDe(seance.ou, posee)),
    seance.monnaie.devisePreferee,
  ]);
}
