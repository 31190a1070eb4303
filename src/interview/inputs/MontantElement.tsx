import { useState } from 'react';
import type { SousQuestion } from '../../data/schema-socle';
import type { DeviseAffichage } from '../../engine/interview/entretien';
import type { Change } from '../answers/saisies';
import { ChampFiche } from './ChampFiche';
import { ChoixMonnaie } from './ChoixMonnaie';
import {
  apresChange,
  compteDe,
  enTexte,
  equivalent,
  valeurTapee,
  type ChiffreTape,
} from './compteNombre';

export interface MontantElementProps {
  readonly libelle: string;
  readonly aide: string;
  readonly champ: SousQuestion;
  readonly change: Change;
  /** In dollars; null until there is one. */
  readonly valeur: number | null;
  /** That of the item's other amounts, until she types this one. */
  readonly devisePreferee: DeviseAffichage;
  readonly onDevise: (devise: DeviseAffichage) => void;
  /** Null once the field is empty. */
  readonly onChanger: (valeur: number | null) => void;
}

/** An amount of an item of a list, in the currency that she counts it in. */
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
  const [choisie, setChoisie] = useState(() => (depart === null ? null : deviseDe(depart)));
  const devise = choisie ?? devisePreferee;
  const en = (autre: DeviseAffichage) => compteDe(champ, autre, change);
  const compte = en(devise);
  const [{ tape, sienne }, setSaisie] = useState<ChiffreTape>(() => ({
    tape: depart === null ? '' : enTexte(compte, depart),
    sienne: depart === null,
  }));

  function taper(nouveau: string, dans = devise): void {
    setChoisie(dans);
    setSaisie({ tape: nouveau, sienne: true });
    const lue = valeurTapee(en(dans), nouveau, depart);
    if (lue !== null || !nouveau.trim()) onChanger(lue);
  }

  function compterEn(autre: DeviseAffichage): void {
    onDevise(autre);
    if (sienne || valeur === null) return taper(tape, autre);
    setChoisie(autre);
    setSaisie({ tape: apresChange(en(autre), valeur), sienne });
  }

  return (
    <ChampFiche
      aria-label={libelle}
      aide={aide}
      keyboardType="decimal-pad"
      value={tape}
      onChangeText={(nouveau) => taper(nouveau)}
      droite={<ChoixMonnaie valeur={devise} onChoisir={compterEn} />}
      equivalent={valeur === null ? '' : (equivalent(compte, valeur) ?? '')}
    />
  );
}

/** Dollars that do not stop at the cent were francs. */
function deviseDe(valeur: number): DeviseAffichage {
  return Number(valeur.toFixed(2)) === valeur ? 'USD' : 'CDF';
}
