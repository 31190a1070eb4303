/*
 * Puts five sections one after the other, in the order they are seen. The fragment adds no view of
 * its own around them.
 */
import { SectionCartes } from './SectionCartes';
import { SectionEnTete } from './SectionEnTete';
import { SectionHeros } from './SectionHeros';
import { SectionPastilles } from './SectionPastilles';
import { SectionTuiles } from './SectionTuiles';

export function SectionModele2() {
  return (
    <>
      <SectionEnTete />
      <SectionHeros />
      <SectionPastilles />
      <SectionCartes />
      <SectionTuiles />
    </>
  );
}
