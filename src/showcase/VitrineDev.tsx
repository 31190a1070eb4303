/*
 * Stacks the sections of the gallery in one screen, with an action bar given as its `pied`. The
 * sections take no props and nothing passes between them here, so one can be moved or added
 * without touching the others. Both actions of the bar go to `rien`.
 */
import { BarreAction } from '../design/blocs/BarreAction';
import { Ecran } from '../design/kit/Ecran';
import * as Icones from '../design/icones/icones';
import { Texte } from '../design/kit/Texte';
import { useTheme } from '../design/theme/useTheme';
import { rien } from './rien';
import { Section } from './Section';
import { SectionMentions } from './SectionMentions';
import { SectionMicro } from './SectionMicro';
import { SectionModele2 } from './SectionModele2';
import { SectionTitres } from './SectionTitres';
import { SectionsBoutons } from './SectionsBoutons';
import { SectionsConversation } from './SectionsConversation';
import { SectionsMetiers } from './SectionsMetiers';
import { SectionsReglages } from './SectionsReglages';

/** Components in their variants, filled with the figures of a bakery. It keeps nothing. */
export function VitrineDev() {
  // Serves the closing line alone; the sections are handed nothing from it. In a style array the
  // later entry wins, so `c.muted` takes the place of any colour that `texte.mini` sets.
  const { c, texte } = useTheme();
  return (
    <Ecran
      pied={
        <BarreAction
          nue
          libelle="Partager"
          icone={Icones.Partager}
          secondaire={{
            icone: Icones.Telecharger,
            accessibilityLabel: 'Télécharger le PDF',
            onPress: rien,
          }}
          onPress={rien}
        />
      }
    >
      <SectionModele2 />
      <SectionTitres />
      <SectionsBoutons />
      <SectionMicro />
      <SectionMentions />
      <SectionsConversation />
      <SectionsReglages />
      <SectionsMetiers />
      <Section titre="Fin">
        <Texte style={[texte.mini, { color: c.muted }]}>Fin de la vitrine.</Texte>
      </Section>
    </Ecran>
  );
}
