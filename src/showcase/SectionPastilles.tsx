/*
 * Shows icon pads, badges and chips, one row for each kind. Their look is fixed by props, except
 * for the two radio chips: a press stores that chip's word, and the next render marks the chip
 * that matches it.
 */
import { useState } from 'react';
import { Puce } from '../design/blocs/Puce';
import * as Icones from '../design/icones/icones';
import { Badge } from '../design/kit/Badge';
import { PastilleIcone } from '../design/kit/PastilleIcone';
import { rien } from './rien';
import { Rangee, Section } from './Section';

export function SectionPastilles() {
  // One value for both chips, so they can't be active together. It starts on 'oui'; a press on the
  // second stores 'non' and the two comparisons swap. Pressing the active chip again stores the
  // same value and changes nothing.
  const [ouiNon, setOuiNon] = useState('oui');
  return (
    <Section titre="Modèle 2 : pastilles d'icône, badges, puces">
      <Rangee>
        <PastilleIcone icone={Icones.Billet} taille="s" />
        <PastilleIcone icone={Icones.Billet} taille="m" ton="plein" />
        <PastilleIcone icone={Icones.Billet} taille="l" ton="ocre" />
        <PastilleIcone icone={Icones.Billet} ton="danger" rond />
      </Rangee>
      <Rangee>
        <Badge texte="Conseillé" />
        <Badge texte="Juste" ton="ocre" />
        <Badge texte="Pas assez" ton="danger" icone={Icones.Question} />
        <Badge texte="À compléter" ton="neutre" />
      </Rangee>
      <Rangee>
        <Puce
          titre="Oui"
          accessibilityRole="radio"
          actif={ouiNon === 'oui'}
          onPress={() => setOuiNon('oui')}
        />
        <Puce
          titre="Non"
          accessibilityRole="radio"
          actif={ouiNon === 'non'}
          onPress={() => setOuiNon('non')}
        />
        <Puce titre="Avec icône" icone={Icones.Coche} onPress={rien} />
      </Rangee>
    </Section>
  );
}
