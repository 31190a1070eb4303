import { useState } from 'react';
import type { Langue, Valeur } from '../../data/schema';
import { Avis } from '../../design/blocs/Avis';
import { ChampFeuille } from '../../design/blocs/ChampFeuille';
import { TitreFeuille } from '../../design/blocs/TitreFeuille';
import { Bouton } from '../../design/kit/Bouton';
import { FeuilleBas } from '../../design/kit/FeuilleBas';
import type { Change } from '../answers/saisies';
import { ChampFiche } from '../inputs/ChampFiche';
import { enFrancs } from '../inputs/compteNombre';
import {
  avisFait,
  corriger,
  nomDe,
  peutEtreUnePerte,
  tapeDe,
  uniteSaisie,
  type Champ,
} from './faitsCompris';

export interface FeuilleCorrectionProps {
  readonly champ: Champ;
  readonly valeur: Valeur;
  readonly langue: Langue;
  readonly change: Change;
  readonly visible: boolean;
  readonly onGarder: (valeur: Valeur) => void;
  readonly onRetirer: () => void;
  readonly onFermer: () => void;
  readonly onFerme: () => void;
}

/** Corrects one thing that was misunderstood. */
export function FeuilleCorrection({
  champ,
  valeur,
  langue,
  change,
  visible,
  onGarder,
  onRetirer,
  onFermer,
  onFerme,
}: FeuilleCorrectionProps) {
  const [tape, setTape] = useState(() => tapeDe(champ, valeur, langue));
  const nom = nomDe(champ, langue);
  const corrigee = corriger(champ, tape);
  const avis = avisFait(champ, corrigee);
  const garder = () => {
    if (!avis) onGarder(corrigee);
  };
  const saisie = { 'aria-label': nom, autoFocus: true, value: tape, onChangeText: setTape };
  return (
    <FeuilleBas
      visible={visible}
      onFermer={onFermer}
      onFerme={onFerme}
      libelleFermer="Fermer"
      accessibilityLabel="Corriger la valeur"
    >
      <TitreFeuille texte={nom} />
      {champ.type === 'nombre' || champ.type === 'montant' ? (
        <ChampFiche
          {...saisie}
          unite={uniteSaisie(champ)}
          equivalent={champ.type === 'montant' ? enFrancs(corrigee, change) : undefined}
          keyboardType={peutEtreUnePerte(champ) ? 'numeric' : 'decimal-pad'}
          selectTextOnFocus
          returnKeyType="done"
          onSubmitEditing={garder}
        />
      ) : (
        <ChampFeuille {...saisie} long={champ.type === 'texte'} />
      )}
      <Avis texte={avis} />
      <Bouton titre="Garder" desactive={avis !== undefined} onPress={garder} />
      <Bouton variante="secondaire" titre="Retirer" onPress={onRetirer} />
    </FeuilleBas>
  );
}
