/*
 * Draws the question as a heading, with a button that reads it aloud and, if there is help, a link
 * that unfolds it. The same written text serves the heading and the voice. The heading is also a
 * landmark for scrolling.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { BoutonEcouter } from '../../design/blocs/BoutonEcouter';
import { LienPied } from '../../design/blocs/LienPied';
import { Carte } from '../../design/kit/Carte';
import { useRepere, useRouvrir } from '../../design/kit/Defilement';
import { Texte } from '../../design/kit/Texte';
import { TexteTitre } from '../../design/kit/TexteTitre';
import { useLuDAbord } from '../../design/kit/useLuDAbord';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { texte } from '../../engine/formulas/format';
import { intitule } from './affichage';
import type { QuestionPosee } from './avancee';
import type { Seance } from './useSeance';

export interface IntituleProps {
  readonly seance: Seance;
  readonly posee: QuestionPosee;
}

/** The question itself, read aloud or explained when she asks. */
export function Intitule({ seance, posee }: IntituleProps) {
  const styles = useStyles(fabrique);
  // Marks the heading under the name "question", by which the scrolling area can find it.
  const repere = useRepere('question');
  const luDAbord = useLuDAbord();
  // Her answers are a long list under it: without this she would stand far below.
  useRouvrir(seance.corrections);
  const { question } = posee;
  // Local to this drawing: the help starts folded and each press of the link turns it over.
  const [expliquee, setExpliquee] = useState(false);
  // The voice uses her language only if the question has a text in it, and French otherwise, so
  // that the voice fits the words.
  const { langue } = seance.reglages;
  const ecrite = intitule(seance, posee);
  // Empty help hides the link, and as nothing else unfolds the card, the card stays away too.
  const aide = texte(question.aide, langue);
  return (
    <View style={styles.bloc}>
      <View ref={repere}>
        <TexteTitre ref={luDAbord} role="heading" variante="titreQuestion">
          {ecrite}
        </TexteTitre>
      </View>
      <View style={styles.liens}>
        <BoutonEcouter
          texte={ecrite}
          langue={question.texte[langue] ? langue : 'fr'}
          libelle="Écouter la question"
        />
        {aide !== '' && (
          <View style={styles.pourquoi}>
            <LienPied
              titre="Pourquoi on demande ça ?"
              deplie={expliquee}
              onPress={() => setExpliquee(!expliquee)}
            />
          </View>
        )}
      </View>
      {expliquee && (
        <Carte ton="doux" pad>
          <Texte style={styles.aide}>{aide}</Texte>
        </Carte>
      )}
    </View>
  );
}

/**
 * The negative margin undoes the column gap when both links share a line.
 */
const fabrique = fabriqueStyles(({ c, espace, texte: styles }) => ({
  bloc: { gap: espace.s },
  liens: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: espace.s },
  // On a line of its own, its text stands under the question's.
  pourquoi: { marginLeft: -espace.s },
  aide: { ...styles.corps, color: c.ink },
}));
