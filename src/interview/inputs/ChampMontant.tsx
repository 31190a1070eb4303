import { useState } from 'react';
import type { DeviseAffichage } from '../../engine/interview/entretien';
import type { Change, Monnaie } from '../answers/saisies';
import { ChampFiche, type ChampFicheProps } from './ChampFiche';
import { ChoixMonnaie } from './ChoixMonnaie';
import { apresChange, compteDe, equivalent, valeurTapee } from './compteNombre';

export interface ChampMontantProps
  extends Monnaie, Omit<ChampFicheProps, 'value' | 'onChangeText' | 'keyboardType'> {
  readonly change: Change;
  /** In dollars; null until there is one. */
  readonly valeur: number | null;
  /** It may be a loss. */
  readonly min?: number;
  /** Null once the field is empty. */
  readonly onChanger: (valeur: number | null) => void;
}

interface Saisie {
  readonly tape: string;
  readonly devise: DeviseAffichage;
}

/** An amount typed in a sheet, in the currency that she counts in. */
export function ChampMontant({
  change,
  valeur,
  min = 0,
  devisePreferee,
  onDevise,
  onChanger,
  ...fiche
}: ChampMontantProps) {
  const [depart] = useState(valeur);
  // Until she types, the field writes its amount in whatever currency she chooses, here or in another one.
  const [saisie, setSaisie] = useState<Saisie | null>(null);
  const en = (devise: DeviseAffichage) => compteDe({ type: 'montant', min }, devise, change);
  const devise = saisie?.devise ?? devisePreferee;
  const ecrit = valeur === null ? '' : apresChange(en(devise), valeur);

  function taper(tape: string, dans: DeviseAffichage): void {
    setSaisie({ tape, devise: dans });
    const lue = valeurTapee(en(dans), tape, depart);
    if (lue !== null || !tape.trim()) onChanger(lue);
  }

  return (
    <ChampFiche
      {...fiche}
      keyboardType={min < 0 ? 'numeric' : 'decimal-pad'}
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
