/*
 * Shows a card with the reason for a group of questions, and a hint on how to speak, but only on
 * the question that begins a part; elsewhere it draws nothing.
 */
import { Carte } from '../../design/kit/Carte';
import { Texte } from '../../design/kit/Texte';
import { TexteTitre } from '../../design/kit/TexteTitre';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { texte } from '../../engine/formulas/format';
import { Mention } from '../conversation/Mention';
import { debutDePartie } from '../conversation/parties';
import { partieDe, placeDe, type QuestionPosee } from './avancee';
import type { Seance } from './useSeance';

export interface DebutDePartieProps {
  readonly seance: Seance;
  readonly posee: QuestionPosee;
}

/** Opens a part of the interview: why a lender asks these questions, and how to tell a story. */
export function DebutDePartie({ seance, posee }: DebutDePartieProps) {
  const styles = useStyles(fabrique);
  const { ou, reglages } = seance;
  const { module, question } = posee;
  // Where a part begins depends on the questions around this one, so the parts of all asked
  // questions are listed, in order.
  const parties = ou.posees.map((autre) => partieDe(autre, reglages.langue));
  // The hook stands above this return, as it must run on each drawing.
  if (!debutDePartie(parties, placeDe(ou, question.id))) return null;
  // Without a reason the card is left out, title included; the hint for a spoken question does not
  // depend on it.
  const pourquoi = texte(module?.pourquoi, reglages.langue);
  return (
    <>
      {pourquoi !== '' && (
        <Carte pad>
          <TexteTitre variante="titreBulle">{texte(module?.titre, reglages.langue)}</TexteTitre>
          <Texte style={styles.pourquoi}>{pourquoi}</Texte>
        </Carte>
      )}
      {question.type === 'vocal' && <Mention texte="Parle comme à un ami" />}
    </>
  );
}

const fabrique = fabriqueStyles(({ c, texte: styles }) => ({
  pourquoi: { ...styles.corps, color: c.inkDoux },
}));
