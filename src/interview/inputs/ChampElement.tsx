/*
 * Chooses the control for one field of a list item from the type of that field. Whatever the
 * control, the answer leaves through onChanger as a value that the item can store: a boolean, an
 * option's value, a reference to a photo, an amount or what valeurDeTape makes of the text. Only
 * the written fields keep state here, for the text being typed; choices read their state straight
 * from valeur.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { Langue } from '../../data/schema';
import type { QuestionSocle, SousQuestion } from '../../data/schema-socle';
import { Puce } from '../../design/blocs/Puce';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { natureDeQuestion } from '../../documents/natureDeQuestion';
import { texte } from '../../engine/formulas/format';
import { refPiece } from '../../engine/papers/reglesPieces';
import type { Change, Monnaie } from '../answers/saisies';
import type { ElementListe } from '../answers/valeurReponse';
import { ChampFiche } from './ChampFiche';
import { ChampMontant } from './ChampMontant';
import { tapeDe, valeurDeTape } from './elementListe';
import { PhotoReponse } from './PhotoReponse';

type ValeurChamp = ElementListe[string];

export interface ChampElementProps extends Monnaie {
  readonly question: QuestionSocle;
  readonly champ: SousQuestion;
  readonly langue: Langue;
  readonly change: Change;
  /** The item's place in the list. */
  readonly rang: number;
  readonly valeur: ValeurChamp | undefined;
  /** False when it comes too late. */
  readonly onChanger: (valeur: ValeurChamp) => boolean;
  /** Whether a photo is on its way. */
  readonly onTravail: (enCours: boolean) => void;
}

/** The control of one field of an item. */
export function ChampElement(props: ChampElementProps) {
  // What is left in monnaie is the exchange rate data and the currency preference, passed on whole
  // to ChampMontant. A prop added to ChampElementProps ends up there too unless it is taken out
  // here.
  const { question, champ, langue, rang, valeur, onChanger, onTravail, ...monnaie } = props;
  switch (champ.type) {
    case 'oui_non':
      return <Choix {...props} options={OUI_NON} />;
    // A question without options gives an empty group rather than an error.
    case 'choix_unique': {
      const options = champ.options ?? [];
      return (
        <Choix
          {...props}
          options={options.map((option) => [option.valeur, texte(option.libelle, langue)])}
        />
      );
    }
    // The item stores a reference made from the id of the piece, not the photo itself. The target
    // names the question, the field and the rank, since the same field exists once for each item
    // of the list.
    case 'photo':
      return (
        <PhotoReponse
          {...natureDeQuestion(question.id, champ.id)}
          cible={{
            questionId: question.id,
            sousQuestionId: champ.id,
            element: rang,
            variables: [champ.variable],
          }}
          valeur={valeur}
          onPrise={(piece) => onChanger(refPiece(piece.id))}
          onTravail={onTravail}
        />
      );
    // ChampMontant works with a number or null, the item with a ValeurChamp: anything but a number
    // goes in as null, and an emptied field comes out as ''.
    case 'montant':
      return (
        <ChampMontant
          {...monnaie}
          aria-label={texte(champ.texte, langue)}
          aide={texte(champ.aide, langue)}
          valeur={typeof valeur === 'number' ? valeur : null}
          onChanger={(montant) => onChanger(montant ?? '')}
        />
      );
    default:
      return <Ecrit {...props} />;
  }
}

type OptionChamp = readonly [valeur: ValeurChamp, libelle: string];

/**
 * Real booleans, so that an answered "Non" stays distinct from undefined, for which neither chip
 * is active.
 */
const OUI_NON: readonly OptionChamp[] = [
  [true, 'Oui'],
  [false, 'Non'],
];

interface ChoixProps extends ChampElementProps {
  readonly options: readonly OptionChamp[];
}

/**
 * The comparison is strict, so an option shows as chosen only if the stored value has the same
 * type. Labels serve as React keys and must differ within one field.
 */
function Choix({ champ, langue, valeur, onChanger, options }: ChoixProps) {
  return (
    <View
      role="radiogroup"
      aria-label={texte(champ.texte, langue)}
      style={useStyles(fabrique).choix}
    >
      {options.map(([option, libelle]) => (
        <Puce
          key={libelle}
          accessibilityRole="radio"
          titre={libelle}
          actif={option === valeur}
          onPress={() => onChanger(option)}
        />
      ))}
    </View>
  );
}

function Ecrit({ champ, langue, valeur, onChanger }: ChampElementProps) {
  // Read from valeur on the first render only. The text then belongs to the user, so a half-typed
  // figure is not rewritten under the cursor when the stored value changes.
  const [tape, setTape] = useState(() => tapeDe(valeur));
  return (
    <ChampFiche
      aria-label={texte(champ.texte, langue)}
      keyboardType={champ.type === 'nombre' ? 'decimal-pad' : 'default'}
      aide={texte(champ.aide, langue)}
      value={tape}
      onChangeText={(nouveau) => {
        setTape(nouveau);
        // The conversion also gets the value held before this key press, beside the field type and
        // the new text.
        onChanger(valeurDeTape(champ.type, nouveau, valeur));
      }}
    />
  );
}

const fabrique = fabriqueStyles(({ espace }) => ({
  choix: { flexDirection: 'row', flexWrap: 'wrap', gap: espace.s },
}));
