/*
 * Draws the remarks that an answer has raised, below a reminder of that answer and above a note
 * that nothing is blocked. The question's id becomes a place among those asked, which gives the
 * frame its position and the list of earlier answers its end. She leaves through the seance: one
 * button opens the answer to check, the other confirms.
 */
import * as Icones from '../../design/icones/icones';
import { Bouton } from '../../design/kit/Bouton';
import { EnVueDAbord } from '../../design/kit/EnVue';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { PetiteQuestion } from '../conversation/PetiteQuestion';
import { RappelReponse } from '../conversation/ReponseDonnee';
import { RienBloque } from '../conversation/RienBloque';
import { intitule, reponseDite } from './affichage';
import { placeDe } from './avancee';
import { CadreEntretien } from './CadreEntretien';
import type { MessageRegle } from './remarques';
import { ReponsesPrecedentes } from './ReponsesPrecedentes';
import type { Seance } from './useSeance';

export interface VueMessagesProps {
  readonly seance: Seance;
  /** The question whose answer raised them. */
  readonly questionId: string;
  readonly messages: readonly MessageRegle[];
}

/** What does not fit in her answers. She may look at it, or go on as it is. */
export function VueMessages({ seance, questionId, messages }: VueMessagesProps) {
  const styles = useStyles(fabrique);
  const position = placeDe(seance.ou, questionId);
  // When the question is not among those asked, placeDe gives -1 and this reads undefined: the
  // reminder is left out, and intitule is not called without a question.
  const posee = seance.ou.posees[position];
  const reponse = posee && reponseDite(seance, posee);
  // The first message with something to look at again decides, so there is at most one check
  // button. With none, the confirming button takes the main style.
  const revoir = messages.find((message) => message.revoir !== null)?.revoir;
  return (
    <CadreEntretien
      seance={seance}
      position={position}
      fil={
        <>
          {reponse && <RappelReponse question={intitule(seance, posee)} reponse={reponse} />}
          <EnVueDAbord style={styles.messages}>
            {messages.map(({ id, message, conseil }) => (
              <PetiteQuestion
                key={id}
                conseil={conseil}
                titre={conseil ? 'Un conseil.' : 'Petite question.'}
                texte={message}
              />
            ))}
          </EnVueDAbord>
          <RienBloque texte="Rien n'est bloqué : tu peux continuer." />
          <ReponsesPrecedentes seance={seance} avant={position + 1} />
        </>
      }
      barre={
        <>
          {revoir && (
            <Bouton
              titre="Je vérifie"
              icone={Icones.Loupe}
              onPress={() => seance.verifier(revoir)}
            />
          )}
          <Bouton
            titre="C'est bien ça"
            variante={revoir ? 'secondaire' : 'principal'}
            onPress={seance.confirmer}
          />
        </>
      }
    />
  );
}

const fabrique = fabriqueStyles(({ espace }) => ({ messages: { gap: espace.l } }));
