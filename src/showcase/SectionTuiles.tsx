/*
 * Shows three trade tiles in their grid: two with a photo looked up by model id, the last with an
 * icon and no photo. The first also gives the screen reader a longer label than the one on show;
 * the others pass none.
 */
import { iconeDuModele } from '../design/icones/iconesMetier';
import { photoDuModele } from '../design/photos/photos';
import { GrilleTuiles } from '../interview/trade/GrilleTuiles';
import { TuileMetier } from '../interview/trade/TuileMetier';
import { rien } from './rien';
import { Section } from './Section';

export function SectionTuiles() {
  return (
    <Section titre="Modèle 2 : tuiles de métier (photo, icône de repli)">
      <GrilleTuiles>
        <TuileMetier
          libelle="Boulangerie"
          accessibilityLabel="Boulangerie artisanale"
          photo={photoDuModele('boulangerie')}
          onPress={rien}
        />
        <TuileMetier
          libelle="Boutique"
          photo={photoDuModele('boutique_alimentation')}
          onPress={rien}
        />
        <TuileMetier libelle="Autre" icone={iconeDuModele('boulangerie')} onPress={rien} />
      </GrilleTuiles>
    </Section>
  );
}
