import { use } from 'react';
import { View } from 'react-native';
import type { TypeQuestion } from '../../data/schema';
import { BandeauVocaux } from '../../design/blocs/BandeauVocaux';
import { LienPied } from '../../design/blocs/LienPied';
import { PiedLiens } from '../../design/blocs/PiedLiens';
import * as Icones from '../../design/icones/icones';
import { Bouton } from '../../design/kit/Bouton';
import type { Cadre } from '../../design/kit/cadre';
import { ContexteCouche } from '../../design/kit/Couche';
import { EnVueDAbord } from '../../design/kit/EnVue';
import { PASSEE, texteDit } from '../../engine/formulas/reponses';
import type { ValeurReponse } from '../answers/valeurReponse';
import { placeDe, type QuestionPosee } from './avancee';
import { CadreEntretien } from './CadreEntretien';
import { DebutEnVue } from './DebutEnVue';
import { DebutDePartie } from './DebutDePartie';
import { Intitule } from './Intitule';
import { ReponsesPrecedentes } from './ReponsesPrecedentes';
import { saisieDe } from './saisieDe';
import { SuggestionNiveau } from './SuggestionNiveau';
import type { Seance } from './useSeance';

export interface VueQuestionProps {
  readonly seance: Seance;
  readonly posee: QuestionPosee;
}

/** Whether the widget stands whole in the bar, or lays itself out in the frame. */
const DANS_LA_BARRE: Readonly<Record<TypeQuestion, boolean>> = {
  oui_non: true,
  texte: true,
  date: true,
  choix_unique: false,
  choix_multiple: false,
  nombre: false,
  montant: false,
  photo: false,
  liste: false,
  vocal: false,
};

/** One question: its text, its widget, and her earlier answers. */
export function VueQuestion({ seance, posee }: VueQuestionProps) {
  const { lire: estMontree } = use(ContexteCouche);
  /** Drawn unseen it takes no touch, but the keys of a phone's keyboard reach it. */
  const valider = (valeur: ValeurReponse) => {
    if (estMontree()) seance.valider(posee, valeur);
  };
  // Made here and not in the frame: a letter that she types draws the field again, and nothing around it.
  const vocaux = seance.enMain.autresVocaux && <BandeauVocaux onVerifier={seance.montrer} />;
  const question = <Intitule seance={seance} posee={posee} />;
  const suggestion = <SuggestionNiveau seance={seance} />;
  const debut = <DebutDePartie seance={seance} posee={posee} />;
  const { id, type, obligatoire } = posee.question;
  const position = placeDe(seance.ou, id);
  const precedentes = <ReponsesPrecedentes seance={seance} avant={position} />;
  const liens = <LiensQuestion seance={seance} posee={posee} onPasser={() => valider(PASSEE)} />;
  const dite = texteDit(seance.dossier.reponses[id]) !== '';
  // A photo that she has given is judged as a whole; else the first controls say that there are more.
  const EnVue = type === 'photo' && dite ? EnVueDAbord : DebutEnVue;
  // Two whole answers would look like all of them: the third shows its upper half.
  const champs = type === 'choix_unique' ? 2.75 : undefined;
  const cadre: Cadre = ({ fil, barre }) => (
    <CadreEntretien
      seance={seance}
      position={position}
      fil={
        <>
          {vocaux}
          {question}
          {/* While she speaks, or reads what she has told, its question stays in sight. */}
          {type === 'vocal' && (dite ? <DebutEnVue>{fil}</DebutEnVue> : fil)}
          {suggestion}
          {fil && type !== 'vocal' && <EnVue champs={champs}>{fil}</EnVue>}
          {/* Between a question and its figure it would push one of them out of sight. */}
          {debut}
          {precedentes}
        </>
      }
      barre={
        <>
          {barre}
          {liens}
        </>
      }
    />
  );
  const saisie = saisieDe(seance, posee, cadre, valider);
  if (saisie && !DANS_LA_BARRE[type]) return saisie;
  // A newer catalogue may ask what this app cannot: it must not hold her there.
  const passer = obligatoire && <Bouton titre="Passer" onPress={() => valider(PASSEE)} />;
  return cadre({ fil: null, barre: saisie ?? passer });
}

interface LiensQuestionProps extends VueQuestionProps {
  readonly onPasser: () => void;
}

/** The question before this one, and the way past it. */
function LiensQuestion({ seance, posee, onPasser }: LiensQuestionProps) {
  const { id, obligatoire } = posee.question;
  const precedente = seance.ou.posees[placeDe(seance.ou, id) - 1]?.question.id;
  if (precedente === undefined && obligatoire) return null;
  return (
    <PiedLiens>
      {precedente === undefined ? (
        <View />
      ) : (
        <LienPied
          titre="Question d'avant"
          icone={Icones.ChevronGauche}
          onPress={() => seance.montrer(precedente)}
        />
      )}
      {!obligatoire && (
        <LienPied vert titre="Passer" icone={Icones.ChevronDroite} onPress={onPasser} />
      )}
    </PiedLiens>
  );
}
