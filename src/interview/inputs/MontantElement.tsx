import { useState } from 'react';
import type { SousQuestion } from '../../data/schema-socle';
import type { DeviseAffichage } from '../../engine/interview/entretien';
import type { Change, Monnaie } from '../answers/saisies';
import { ChampFiche } from './ChampFiche';
import { ChoixMonnaie } from './ChoixMonnaie';
import { apresChange, compteDe, equivalent, valeurTapee } from './compteNombre';

export interface MontantElementProps extends Monnaie {
  readonly libelle: string;
  readonly aide: string;
  readonly champ: SousQuestion;
  readonly change: Change;
  /** In dollars; null until there is one. */
  readonly valeur: number | null;
  /** Null once the field is empty. */
  readonly onChanger: (valeur: number | null) => void;
}

interface Saisie {
  readonly tape: string;
  readonly devise: DeviseAffichage;
}

/** An amount of an item of a list, in the currency that she counts in. */
export function MontantElement({
  libelle,
  aide,
  champ,
  change,
  valeur,
  devisePreferee,
  onDevise,
  onChanger,
}: MontantElementProps) {
  const [depart] = useState(valeur);
  // Until she types, the field writes its amount in whatever currency she chooses, here or in another one.
  const [saisie, setSaisie] = useState<Saisie | null>(null);
  const en = (devise: DeviseAffichage) => compteDe(champ, devise, change);
  const devise = saisie?.devise ?? devisePreferee;
  const ecrit = valeur === null ? '' : apresChange(en(devise), valeur);

  function taper(tape: string, dans: DeviseAffichage): void {
    setSaisie({ tape, devise: dans });
    const lue = valeurTapee(en(dans), tape, depart);
    if (lue !== null || !tape.trim()) onChanger(lue);
  }

  return (
    <ChampFiche
      aria-label={libelle}
      aide={aide}
      keyboardType="decimal-pad"
      value={saisie?.tape ?? ecrit}
      onChangeText={(tape) => taper(tape, devise)}
      droite={
        <ChoixMonnaie
          valeur={devise}
          onChoisir={(autre) => {
            onDevise(autre);
            if (saisie) taper(saisie.tape, autre);
          }}
        />
      }
      equivalent={valeur === null ? '' : (equivalent(en(devise), valeur) ?? '')}
    />
  );
}
