import type { ReactElement } from 'react';
import { propositionDepuisCompte } from '../../core/session/propositionDepuisCompte';
import type { Cadre } from '../../design/kit/cadre';
import { natureDeQuestion } from '../../documents/natureDeQuestion';
import { estDite } from '../../engine/formulas/reponses';
import { valeurProposee } from '../../engine/interview/entretien';
import { cleSaisieCommencee } from '../../engine/interview/questionsProgramme';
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
import type { Apercu, Seance } from './useSeance';

/**
 * The widget that answers a question, a new one for each; null for a type that only a later version
 * knows.
 */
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
  const sienne = dossier.reponses[id];
  const valeur = valeurConnue(question, dossier.reponses);
  const env = environnementDe(ou, posee);
  const change = changeDe(seance);
  const commencee = seance.commenceeDe(id);

  switch (question.type) {
    case 'choix_unique':
    case 'choix_multiple':
      return <SaisieChoix key={id} {...{ question, langue, valeur, onValider, cadre }} />;
    case 'nombre':
    case 'montant':
      return (
        <SaisieNombre
          key={id}
          {...{ onValider, cadre }}
          question={avecDerniereAnnee(question, env)}
          intitule={intitule(seance, posee)}
          valeur={sienne}
          proposee={typeof valeur === 'number' ? valeur : valeurProposee(question, env)}
          {...seance.monnaie}
          {...change}
        />
      );
    case 'oui_non':
      return <SaisieOuiNon key={id} {...{ valeur, onValider }} />;
    case 'date':
      return (
        <SaisieDate key={id} {...{ valeur, onValider }} auPlusTard={derniereDate(question, env)} />
      );
    case 'photo':
      return (
        <SaisiePhoto
          key={id}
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
      const compte = estDite(valeur) ? null : propositionDepuisCompte(variable, utilisateur);
      return (
        <SaisieTexte
          key={id}
          {...commencee}
          valeur={compte?.valeur ?? valeur}
          note={compte?.note}
          dictee={{ langue, apiUrl, champ: `${dossier.id} ${id}` }}
          onValider={onValider}
        />
      );
    }
    case 'liste':
      return (
        <SaisieListe
          key={id}
          {...{ question, langue, change, valeur, onValider, cadre }}
          {...seance.monnaie}
          {...commencee}
          onChanger={(elements) => seance.changerListe(question, elements)}
        />
      );
    case 'vocal':
      return (
        <SaisieVocale
          key={id}
          {...{ langue, apiUrl, onValider, cadre }}
          {...commencee}
          {...seance.vocalDe(id)}
          valeur={sienne}
        />
      );
    default:
      question.type satisfies never;
      return null;
  }
}

/** What a question is drawn from, besides what may change under her eyes. */
export function departDe(seance: Omit<Apercu, 'posee'>, posee: QuestionPosee): string {
  const { question } = posee;
  const { dossier, ou } = seance;
  const valeur = valeurConnue(question, dossier.reponses);
  const proposee = valeurProposee(question, environnementDe(ou, posee));
  const commencee = dossier.reponses[cleSaisieCommencee(question.id)];
  const texte = intitule(seance, posee);
  return JSON.stringify([
    question.id,
    texte,
    valeur,
    commencee,
    proposee,
    seance.monnaie.devisePreferee,
  ]);
}
