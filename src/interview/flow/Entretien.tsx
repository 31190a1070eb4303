import { Stack, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { AvecProjet, type ProjetOuvert } from '../../core/navigation/AvecProjet';
import { texte } from '../../engine/formulas/format';
import { nomMinuscule } from '../../engine/interview/phrasesNiveau';
import { FeuilleCorrection } from './FeuilleCorrection';
import { SuggestionNiveau } from './SuggestionNiveau';
import { useSeance } from './useSeance';
import { VueQuestion } from './VueQuestion';
import { VueRecit } from './VueRecit';

/** The interview. Another screen may open it on one question, to which it then leads back. */
export function Entretien() {
  const { question } = useLocalSearchParams<{ question?: string }>();
  return (
    <AvecProjet>
      {(projet) => (
        <Conversation
          key={`${projet.dossier.id} ${question}`}
          projet={projet}
          ouverteSur={question ?? null}
        />
      )}
    </AvecProjet>
  );
}

interface ConversationProps {
  readonly projet: ProjetOuvert;
  readonly ouverteSur: string | null;
}

function Conversation({ projet, ouverteSur }: ConversationProps) {
  const seance = useSeance(projet, ouverteSur);
  const [niveauReporte, setNiveauReporte] = useState(false);
  const { courante, dossier, recit, reglages } = seance;
  if (!courante) return null;
  const { langue } = reglages;
  return (
    <>
      <Stack.Screen
        options={{
          title:
            texte(courante.module?.titre, langue) || `Plan ${nomMinuscule(dossier.niveau, langue)}`,
        }}
      />
      {recit === null ? (
        <VueQuestion
          key={courante.question.id}
          seance={seance}
          posee={courante}
          suggestion={
            !niveauReporte && (
              <SuggestionNiveau seance={seance} onPlusTard={() => setNiveauReporte(true)} />
            )
          }
        />
      ) : (
        <VueRecit key={courante.question.id} seance={seance} posee={courante} recit={recit} />
      )}
      <FeuilleCorrection seance={seance} />
    </>
  );
}
