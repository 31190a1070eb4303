/*
 * Shows the rows of a settings screen: values to confirm, switches, radio rows, a danger row and a
 * language picker. What can change is driven from state held here: a control gets its current
 * value and a callback, and the next render feeds the new value back. Rows given `rien` stay as
 * they are. The state goes when the component unmounts, and these callbacks alter no real setting.
 */
import { useState } from 'react';
import { InterrupteurM3 } from '../design/blocs/InterrupteurM3';
import * as Icones from '../design/icones/icones';
import { GroupeLignes } from '../design/kit/GroupeLignes';
import { Ligne } from '../design/kit/Ligne';
import { SelecteurLangue } from '../design/kit/SelecteurLangue';
import { rien } from './rien';
import { Section } from './Section';

/**
 * `as const` keeps each `id` as a literal type, from which the type of `langue` is built: a
 * language added here is accepted there with no other change. Without it the ids would widen to
 * string, and a misspelt one would compile.
 */
const LANGUES = [
  { id: 'fr', libelle: 'Français' },
  { id: 'ln', libelle: 'Lingála' },
  { id: 'sw', libelle: 'Kiswahili' },
] as const;

export function SectionsReglages() {
  // Drives the first value row only, and a press flips it both ways. The second row stays
  // confirmed, with `confirme` always true and `rien` as its callback.
  const [prixConfirme, setPrixConfirme] = useState(false);
  // This one starts on and `vibrations` starts off, so both positions are seen at once. The
  // setters are passed as they are: what the switch hands to `onChange` is stored, not flipped.
  const [alertes, setAlertes] = useState(true);
  const [vibrations, setVibrations] = useState(false);
  // One value for the three radio rows, so at most one is selected: 'telephone' at first, 'sombre'
  // after a press on the last. Each row must compare with the same word its press stores. The type
  // is a plain string, so the compiler wouldn't notice if they differed.
  const [apparence, setApparence] = useState('telephone');
  // The type comes to 'fr' | 'ln' | 'sw'. It has to be written out, because from 'ln' alone
  // `useState` would infer string.
  const [langue, setLangue] = useState<(typeof LANGUES)[number]['id']>('ln');
  return (
    <>
      <Section titre="Groupe de valeurs confirmées">
        <GroupeLignes rayonExtreme="bulle">
          <Ligne
            type="valeur"
            titre="Prix d'un pain"
            valeur="1 500 FC"
            confirme={prixConfirme}
            motConfirme="Confirmé"
            onBasculerConfirme={() => setPrixConfirme(!prixConfirme)}
            libelleConfirmer="Oui, c'est ça : Prix d'un pain"
            onCorriger={rien}
            libelleCorriger="Corriger : Prix d'un pain"
          />
          <Ligne
            type="valeur"
            titre="Pains par jour"
            valeur="300"
            confirme
            motConfirme="Confirmé"
            onBasculerConfirme={rien}
            libelleConfirmer="Oui, c'est ça : Pains par jour"
            onCorriger={rien}
            libelleCorriger="Corriger : Pains par jour"
          />
        </GroupeLignes>
      </Section>
      <Section titre="Réglages : navigation, interrupteur, radio, danger">
        <GroupeLignes>
          <Ligne
            type="navigation"
            titre="Langue"
            icone={Icones.Billet}
            valeur="Lingála"
            onPress={rien}
          />
          <InterrupteurM3
            titre="Alertes"
            aide="Quand un vocal est parti ou qu'un chiffre est à vérifier"
            icone={Icones.Cloche}
            valeur={alertes}
            onChange={setAlertes}
          />
          <InterrupteurM3 titre="Vibrations" valeur={vibrations} onChange={setVibrations} />
        </GroupeLignes>
        <GroupeLignes>
          <Ligne
            type="radio"
            titre="Comme le téléphone"
            aide="Suit le réglage du téléphone"
            selectionne={apparence === 'telephone'}
            onPress={() => setApparence('telephone')}
          />
          <Ligne
            type="radio"
            titre="Toujours clair"
            selectionne={apparence === 'clair'}
            onPress={() => setApparence('clair')}
          />
          <Ligne
            type="radio"
            titre="Toujours sombre"
            selectionne={apparence === 'sombre'}
            onPress={() => setApparence('sombre')}
          />
        </GroupeLignes>
        <GroupeLignes>
          <Ligne type="danger" titre="Effacer mes données" icone={Icones.Effacer} onPress={rien} />
        </GroupeLignes>
      </Section>
      <Section titre="Sélecteur de langue">
        <SelecteurLangue
          accessibilityLabel="Langue"
          options={LANGUES}
          valeur={langue}
          onChange={setLangue}
        />
      </Section>
    </>
  );
}
