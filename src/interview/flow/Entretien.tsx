import { Stack, useLocalSearchParams } from 'expo-router';
import { useDeferredValue } from 'react';
import { AvecProjet, type ProjetOuvert } from '../../core/navigation/AvecProjet';
import { Couche } from '../../design/kit/Couche';
import { PareDoubleTouche } from '../../design/kit/PareDoubleTouche';
import { texte } from '../../engine/formulas/format';
import { nomMinuscule } from '../../engine/interview/phrasesNiveau';
import { AvecConseiller } from '../conversation/ConversationEntretien';
import { FeuilleCorrection } from './FeuilleCorrection';
import { Questions } from './Questions';
import { useSeance, type Seance } from './useSeance';
import { VueMessages } from './VueMessages';
import { VueProposition } from './VueProposition';
import { VueRecit } from './VueRecit';
import { VueReponses } from './VueReponses';

/** The interview. Another screen may open it on one question, to which it then leads back. */
export function Entretien() {
  const { question, revoir } = useLocalSearchParams<{ question?: string; revoir?: string }>();
  return (
    <AvecProjet>
      {(projet) => (
        <Conversation
          key={`${projet.dossier.id} ${question} ${revoir}`}
          projet={projet}
          ouverteSur={question ?? null}
          relit={revoir !== undefined}
        />
      )}
    </AvecProjet>
  );
}

interface ConversationProps {
  readonly projet: ProjetOuvert;
  readonly ouverteSur: string | null;
  readonly relit: boolean;
}

function Conversation({ projet, ouverteSur, relit }: ConversationProps) {
  const seance = useSeance(projet, ouverteSur, relit);
  const { courante, dossier, reglages } = seance;
  const { langue } = reglages;
  return (
    <>
      <TitreEcran
        titre={
          texte(courante?.module?.titre, langue) || `Plan ${nomMinuscule(dossier.niveau, langue)}`
        }
      />
      <AvecConseiller>
        <Moment seance={seance} />
      </AvecConseiller>
      {/* The buttons of one question lie where those of the last one were, or of a correction. */}
      <PareDoubleTouche key={`${seance.sujet} ${seance.corrections}`} />
      <FeuilleCorrection seance={seance} />
    </>
  );
}

/** Only the system reads it, and it draws the whole stack again: the question shows first. */
function TitreEcran({ titre }: { readonly titre: string }) {
  const title = useDeferredValue(titre);
  return <Stack.Screen options={{ title }} />;
}

/** What there is to say about her last answer, else the question. */
function Moment({ seance }: { readonly seance: Seance }) {
  const { proposition, messages, courante, recit } = seance;
  const remarque = proposition ? (
    <VueProposition key={proposition.prop.theme} seance={seance} {...proposition} />
  ) : (
    messages && <VueMessages seance={seance} {...messages} />
  );
  return (
    <>
      {remarque}
      {courante && recit !== null && (
        // Under a remark it keeps what she has confirmed, and the server is not asked again.
        <Couche key={courante.question.id} montree={!remarque}>
          <VueRecit seance={seance} posee={courante} recit={recit} />
        </Couche>
      )}
      <Questions
        seance={seance}
        courante={recit === null ? courante : null}
        couverte={Boolean(remarque)}
      />
      {seance.relit && <VueReponses seance={seance} montree={!courante && !remarque} />}
    </>
  );
}
