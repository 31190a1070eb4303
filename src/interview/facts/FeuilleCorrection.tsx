/*
 * Opens a sheet where one fact can be retyped or removed. What she types stays in local state, a
 * number for an amount and raw text for the rest, and reaches the caller only through `onGarder`.
 * At each drawing the draft is turned into a value and checked by `avisFait`, whose message is
 * shown and blocks keeping. The draft is read from `valeur` on mounting only, so the caller has to
 * mount a new sheet for another field.
 */
import { useState, type ReactElement } from 'react';
import type { Langue, Valeur } from '../../data/schema';
import { Avis } from '../../design/blocs/Avis';
import { ChampFeuille } from '../../design/blocs/ChampFeuille';
import { TitreFeuille } from '../../design/blocs/TitreFeuille';
import { Bouton } from '../../design/kit/Bouton';
import { FeuilleBas, type FeuilleBasProps } from '../../design/kit/FeuilleBas';
import { uniteDe } from '../answers/quantite';
import type { Change, Monnaie } from '../answers/saisies';
import { ChampFiche } from '../inputs/ChampFiche';
import { ChampMontant } from '../inputs/ChampMontant';
import { lireChiffre } from '../inputs/chiffre';
import { signe } from '../inputs/compteNombre';
import { avisFait, corriger, nomDe, peutEtreUnePerte, tapeDe, type Champ } from './faitsCompris';

/**
 * The three props picked from the sheet go to it untouched, through `...feuille`.
 */
export interface FeuilleCorrectionProps
  extends Monnaie, Pick<FeuilleBasProps, 'visible' | 'onFermer' | 'onFerme'> {
  readonly champ: Champ;
  readonly valeur: Valeur;
  readonly langue: Langue;
  readonly change: Change;
  readonly onGarder: (valeur: Valeur) => void;
  readonly onRetirer: () => void;
}

/** Corrects one thing that was misunderstood. */
export function FeuilleCorrection({
  champ,
  valeur,
  langue,
  change,
  devisePreferee,
  onDevise,
  onGarder,
  onRetirer,
  ...feuille
}: FeuilleCorrectionProps) {
  const [tape, setTape] = useState(() => tapeDe(champ, valeur, langue));
  const nom = nomDe(champ, langue);
  const { rattrapage } = champ;
  // Null when the value is not a number, as with the empty text that the caller passes for a
  // missing one.
  const [montant, setMontant] = useState(typeof valeur === 'number' ? valeur : null);
  const corrigee = champ.type === 'montant' ? montant : corriger(champ, tape);
  const avis = avisFait(champ, corrigee);
  // Checks the message again because the keyboard's "done" key calls this directly and so gets
  // past the disabled button.
  const garder = () => {
    if (!avis) onGarder(corrigee);
  };
  const saisie = { 'aria-label': nom, autoFocus: true };
  // For the fields edited as text. The amount field takes only `saisie`, since it works on the
  // number in `montant`.
  const texte = { ...saisie, value: tape, onChangeText: setTape };
  const chiffre = {
    selectTextOnFocus: true,
    returnKeyType: 'done',
    onSubmitEditing: garder,
  } as const;

  // Called as a function and not drawn as a component: a component declared here would be a new
  // type at each drawing, so the input would be remounted and lose its focus at each letter.
  function champSaisi(): ReactElement {
    switch (champ.type) {
      // The minimum is 0 unless the field may hold a loss, in which case no negative amount is
      // refused.
      case 'montant':
        return (
          <ChampMontant
            {...saisie}
            {...chiffre}
            {...{ change, devisePreferee, onDevise }}
            valeur={montant}
            min={peutEtreUnePerte(champ) ? -Infinity : 0}
            onChanger={setMontant}
          />
        );
      // The unit is worked out again from the number being typed, and there is none for a field
      // without a `rattrapage`.
      case 'nombre':
        return (
          <ChampFiche
            {...texte}
            {...chiffre}
            unite={
              rattrapage && signe({ devise: null, unite: uniteDe(rattrapage) }, lireChiffre(tape))
            }
            keyboardType="decimal-pad"
          />
        );
      // Leaves out `chiffre`, so the return key does not save here; the "Garder" button does.
      default:
        return <ChampFeuille {...texte} long={champ.type === 'texte'} />;
    }
  }

  return (
    <FeuilleBas {...feuille} libelleFermer="Fermer" accessibilityLabel="Corriger la valeur">
      <TitreFeuille texte={nom} />
      {champSaisi()}
      <Avis texte={avis} />
      <Bouton titre="Garder" desactive={avis !== undefined} onPress={garder} />
      <Bouton variante="secondaire" titre="Retirer" onPress={onRetirer} />
    </FeuilleBas>
  );
}
