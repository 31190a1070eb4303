/*
 * Shows cards in two tones, then options in their two kinds: one answer at a time, and several at
 * once. The choices live in local state, so the options respond to touch but nothing is kept once
 * the section is gone.
 */
import { useState } from 'react';
import { Option } from '../design/blocs/Option';
import { Carte } from '../design/kit/Carte';
import { Texte } from '../design/kit/Texte';
import { TexteTitre } from '../design/kit/TexteTitre';
import { useTheme } from '../design/theme/useTheme';
import { Section } from './Section';

/**
 * These values also serve as React keys. `LIEUX` uses the same letters without a clash, as each
 * list has its own state and is drawn as a separate array.
 */
const CLIENTS = [
  { valeur: 'a', libelle: 'Des particuliers du quartier' },
  { valeur: 'b', libelle: 'Des commerces' },
  { valeur: 'c', libelle: 'Les deux' },
];
const LIEUX = [
  { valeur: 'a', libelle: 'Au marché' },
  { valeur: 'b', libelle: 'À domicile' },
];

export function SectionCartes() {
  const { c, texte } = useTheme();
  // A single value: choosing another client replaces it.
  const [client, setClient] = useState('a');
  const [lieux, setLieux] = useState(['a']);
  // Adds the place or takes it out: from ['a'], touching 'b' gives ['a', 'b'], and touching 'a'
  // then gives ['b']. A new array is made each time, since React would not redraw for the same one
  // changed in place.
  const basculer = (lieu: string) =>
    setLieux(lieux.includes(lieu) ? lieux.filter((autre) => autre !== lieu) : [...lieux, lieu]);
  return (
    <Section titre="Modèle 2 : cartes et options">
      <Carte pad>
        <TexteTitre variante="titreBloc">Une carte à marge</TexteTitre>
        <Texte style={[texte.mini, { color: c.muted }]}>Fond blanc, bord, ombre légère.</Texte>
      </Carte>
      <Carte pad ton="doux">
        <TexteTitre variante="titreBulle">Un conseil.</TexteTitre>
        <Texte style={[texte.corpsS, { color: c.inkDoux }]}>Fond doux, sans bord ni ombre.</Texte>
      </Carte>
      <TexteTitre variante="titreQuestion">Qui sont tes clients ?</TexteTitre>
      {CLIENTS.map(({ valeur, libelle }) => (
        <Option
          key={valeur}
          libelle={libelle}
          choisi={valeur === client}
          onPress={() => setClient(valeur)}
        />
      ))}
      {LIEUX.map(({ valeur, libelle }) => (
        <Option
          key={valeur}
          multiple
          libelle={libelle}
          choisi={lieux.includes(valeur)}
          onPress={() => basculer(valeur)}
        />
      ))}
    </Section>
  );
}
