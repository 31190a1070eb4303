/*
 * Shows the question header with its optional parts filled in: a subtitle, a way back and a round
 * icon on the right. The back button is wired to `rien`, as a sample.
 */
import { EnTete } from '../design/blocs/EnTete';
import * as Icones from '../design/icones/icones';
import { PastilleIcone } from '../design/kit/PastilleIcone';
import { rien } from './rien';
import { Section } from './Section';

export function SectionEnTete() {
  return (
    <Section titre="Modèle 2 : en-tête">
      <EnTete
        titre="Quel est ton métier ?"
        sousTitre="Ton plan sera adapté à ton activité."
        retour={{ libelle: 'Retour', onPress: rien }}
        droite={<PastilleIcone icone={Icones.Casque} rond accessibilityLabel="Conseiller" />}
      />
    </Section>
  );
}
