/*
 * Lays out one row of `Micro` buttons, one for each `etat` on show, then one set by `taille`
 * alone. The states are fixed by props and each press goes to `rien`, so a tap stores nothing
 * here.
 */
import { Micro } from '../design/blocs/Micro';
import { rien } from './rien';
import { Rangee, Section } from './Section';

export function SectionMicro() {
  return (
    <Section titre="Micro : repos, enregistrement, hors réseau, désactivé, recherche">
      <Rangee>
        <Micro etat="repos" accessibilityLabel="Parler" onPress={rien} />
        <Micro etat="enregistrement" accessibilityLabel="Arrêter" onPress={rien} />
        <Micro etat="horsReseau" accessibilityLabel="Parler (hors réseau)" onPress={rien} />
        <Micro etat="desactive" accessibilityLabel="Parler (désactivé)" onPress={rien} />
        <Micro taille="recherche" accessibilityLabel="Dire mon métier" onPress={rien} />
      </Rangee>
    </Section>
  );
}
