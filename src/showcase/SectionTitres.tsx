/*
 * Shows `TitreVert` twice, without and then with an icon; in both, `motVert` is a word that stands
 * in `titre`.
 */
import * as Icones from '../design/icones/icones';
import { TitreVert } from '../interview/conversation/TitreVert';
import { Section } from './Section';

export function SectionTitres() {
  return (
    <Section titre="Titres (dépréciés : voir EnTete)">
      <TitreVert titre="Dis-nous ton métier" motVert="métier" />
      <TitreVert titre="Ton zembrio commence ici" motVert="ici" pastille={Icones.Micro} />
    </Section>
  );
}
