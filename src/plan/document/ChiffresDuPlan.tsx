/*
 * Shows the plan's key figures in two blocks: the monthly result large in a hero, then the others
 * as lines of a section. Both take the plan and the same `ecrire` function, which turns an amount
 * into the strings to show, so neither block formats numbers itself.
 */
import { Heros } from '../../design/blocs/Heros';
import { LigneChiffre } from '../../design/blocs/LigneChiffre';
import { NoteDoc } from '../../design/blocs/NoteDoc';
import { SectionDoc } from '../../design/blocs/SectionDoc';
import { couleursSurHeros } from '../../design/kit/couleurs';
import { GroupeLignes } from '../../design/kit/GroupeLignes';
import { Texte } from '../../design/kit/Texte';
import { TexteTitre } from '../../design/kit/TexteTitre';
import { useTheme } from '../../design/theme/useTheme';
import type { Plan } from '../../engine/plan/plan';

/** A key figure: its dollars, and its francs on a line of their own. */
export type EcrireChiffre = (montant: number) => {
  /**
   * These names double as props: `AutresChiffres` spreads the result straight into `LigneChiffre`,
   * so a rename here must be made there too.
   */
  readonly valeur: string;
  /**
   * Missing or empty, the hero draws no second line.
   */
  readonly equivalent?: string;
};

interface ChiffresProps {
  readonly plan: Plan;
  readonly ecrire: EcrireChiffre;
}

/** What stays with her each month, before anything else. */
export function ChiffreDuMois({ plan: { chiffres }, ecrire }: ChiffresProps) {
  const theme = useTheme();
  const { encre2 } = couleursSurHeros(theme);
  // The sign picks the caption: -50 reads as a monthly loss, while 0 still reads as money kept.
  // `ecrire` gets the amount with its sign.
  const { valeur, equivalent } = ecrire(chiffres.beneficeMois);
  return (
    <Heros>
      <Texte style={[theme.texte.corpsS, { color: encre2 }]}>
        {chiffres.beneficeMois < 0 ? 'Perte chaque mois' : 'Ce que tu gardes chaque mois'}
      </Texte>
      <TexteTitre variante="chiffreHeros" numberOfLines={1} adjustsFontSizeToFit>
        {valeur}
      </TexteTitre>
      {!!equivalent && <Texte style={[theme.texte.corps, { color: encre2 }]}>{equivalent}</Texte>}
    </Heros>
  );
}

export function AutresChiffres({ plan, ecrire }: ChiffresProps) {
  const { chiffres, cinqC, avertissementEstimation } = plan;
  // The repayment line needs both to be non-null. The test is against null, not truthiness, so an
  // instalment of 0 still gets its line.
  const { verdict, echeanceSupportable } = cinqC.capacite;
  return (
    <SectionDoc titre="Les autres chiffres">
      <GroupeLignes>
        <LigneChiffre libelle="Ventes par mois" {...ecrire(chiffres.ventesMois)} />
        <LigneChiffre libelle="Argent du projet" {...ecrire(chiffres.besoinTotal)} />
        <LigneChiffre libelle="Il te faut" {...ecrire(chiffres.montantDemande)} />
        {verdict !== null && echeanceSupportable !== null && (
          <LigneChiffre
            libelle="Remboursement possible, par mois"
            {...ecrire(echeanceSupportable)}
          />
        )}
      </GroupeLignes>
      {!!avertissementEstimation && <NoteDoc>Ces montants sont des estimations.</NoteDoc>}
    </SectionDoc>
  );
}
