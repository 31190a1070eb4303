/*
 * Presents the estimated value of the enterprise as a range, followed by its warnings, the
 * assumptions behind it and a table of other rates. It ends by saying where the starting figures
 * come from and offering the way to bring in real ones. The amounts are worded by helpers, all
 * given the same `ecrire`.
 */
import { Encart } from '../../design/blocs/Encart';
import { NoteDoc } from '../../design/blocs/NoteDoc';
import { SectionDoc } from '../../design/blocs/SectionDoc';
import * as Icones from '../../design/icones/icones';
import { GroupeLignes } from '../../design/kit/GroupeLignes';
import { Ligne } from '../../design/kit/Ligne';
import { phraseManques } from '../../engine/finances/manquesReels';
import { phraseAvertissement, phrasesHypotheses } from '../../engine/plan/motsPlan';
import type { PlanNiveau4 } from '../../engine/plan/plan';
import type { EcrireMontant } from '../../print/tableau';
import { Lignes } from './Lignes';
import { ligneFourchette } from './lignesBanque';
import { SensibiliteDcfEcran } from './SensibiliteDcfEcran';

export interface ValeurEntrepriseProps {
  /**
   * Just the level 4 plan has the valuation, the source of the figures and the list of what is
   * lacking that are read here.
   */
  readonly plan: PlanNiveau4;
  readonly ecrire: EcrireMontant;
  /** The project has real figures, complete or not. */
  readonly avecChiffresReels: boolean;
  /**
   * The same destination whether figures are added or updated; `avecChiffresReels` changes the
   * title of the row alone.
   */
  readonly versImport: () => void;
}

export function ValeurEntreprise({
  plan: { valorisation, sourceChiffres, manquesReels },
  ecrire,
  avecChiffresReels,
  versImport,
}: ValeurEntrepriseProps) {
  // That title and the note above it answer different questions: real figures that are incomplete
  // can give "Mettre à jour" under a note that still speaks of estimates.
  return (
    <SectionDoc titre="Valeur de l’entreprise (une fourchette, estimée)">
      <Lignes lignes={[ligneFourchette(valorisation, ecrire)]} />
      {valorisation.avertissements.map(({ code, message }) => (
        <Encart key={code} texte={phraseAvertissement(code, message)} />
      ))}
      <NoteDoc>Ce que cette valeur suppose :</NoteDoc>
      <Lignes lignes={phrasesHypotheses(valorisation)} />
      <SensibiliteDcfEcran valorisation={valorisation} ecrire={ecrire} />
      <NoteDoc>{origineDesChiffres(sourceChiffres, manquesReels)}</NoteDoc>
      <GroupeLignes>
        <Ligne
          type="navigation"
          icone={Icones.Billet}
          titre={avecChiffresReels ? 'Mettre à jour mes chiffres' : 'Ajouter mes vrais chiffres'}
          onPress={versImport}
        />
      </GroupeLignes>
    </SectionDoc>
  );
}

function origineDesChiffres(
  source: PlanNiveau4['sourceChiffres'],
  manques: PlanNiveau4['manquesReels'],
): string {
  // The source is tested first, so gaps are not mentioned once the plan stands on real figures.
  // Otherwise, gaps are spelled out so she knows what to complete, and an empty list leads to the
  // plain invitation.
  if (source === 'import') return 'Les chiffres de départ sont tes chiffres réels.';
  return manques.length > 0
    ? `Les chiffres restent des estimations. ${phraseManques(manques)}`
    : 'Les chiffres sont des estimations : tu peux ajouter tes vrais chiffres.';
}
