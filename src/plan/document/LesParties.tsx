/*
 * Lists the parts of the plan as numbered rows that unfold to show their text. The text written by
 * the server takes the place of the one built from the answers when there is one, and the status
 * word is worked out from whichever is shown. Each row keeps its own open state, so several can be
 * open together.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { TextesRediges } from '../../core/projects/textesRediges';
import { LigneDoc } from '../../design/blocs/LigneDoc';
import { NoteDoc } from '../../design/blocs/NoteDoc';
import { SectionDoc } from '../../design/blocs/SectionDoc';
import { GroupeLignes } from '../../design/kit/GroupeLignes';
import { Texte } from '../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import type { SectionPlan } from '../../engine/plan/corpsDuPlan';
import type { Plan } from '../../engine/plan/plan';
import { MOT_STATUT_PARTIE, statutPartie } from './statutPartie';
import { StatutPartieVue } from './StatutPartieVue';

export interface LesPartiesProps {
  readonly plan: Pick<Plan, 'sections' | 'avertissementEstimation'>;
  /**
   * Looked up by the `cle` of a section; a key that is absent means the part has no text from the
   * server.
   */
  readonly textes: TextesRediges;
}

export function LesParties({
  plan: { sections, avertissementEstimation },
  textes,
}: LesPartiesProps) {
  // Without sections, the title and the note about the answers would stand over an empty group.
  if (sections.length === 0) return null;
  return (
    <SectionDoc titre="Les parties de ton plan">
      <GroupeLignes>
        {sections.map(({ cle, titre, texte }, i) => (
          <Partie key={cle} numero={i + 1} titre={titre} texte={texte} redige={textes[cle]} />
        ))}
      </GroupeLignes>
      <NoteDoc>
        Écrit à partir de tes réponses.
        {!avertissementEstimation && ' Aucun chiffre n’est ajouté sans venir de toi.'}
      </NoteDoc>
    </SectionDoc>
  );
}

interface PartieProps extends Pick<SectionPlan, 'titre' | 'texte'> {
  readonly numero: number;
  /** By the server. */
  readonly redige: string | undefined;
}

function Partie({ numero, titre, texte, redige }: PartieProps) {
  const styles = useStyles(fabrique);
  // Lives in the row, which is keyed by `cle`: a part stays open when its text changes, but closes
  // if it leaves the list.
  const [ouverte, setOuverte] = useState(false);
  // Everything below reads `lu`, so the status word and the unfolded text speak of the same
  // version. The second argument of `statutPartie` tells it whether that version came from the
  // server.
  const lu = redige ?? texte;
  const mot = MOT_STATUT_PARTIE[statutPartie(lu, !!redige)];
  // Names what the next press will do, not the present state; it ends the spoken label, after the
  // title and the status.
  const geste = ouverte ? 'Cacher le texte' : 'Lire le texte';
  return (
    <>
      <LigneDoc
        numero={numero}
        titre={titre}
        droite={<StatutPartieVue mot={mot} ouverte={ouverte} />}
        accessibilityLabel={`${titre}. ${mot.texte}. ${geste}`}
        deplie={ouverte}
        onPress={() => setOuverte(!ouverte)}
      />
      {ouverte && (
        // Not inside the row: nothing in a button can be read aloud or selected.
        <View style={styles.corps}>
          <Texte selectable style={styles.texte}>
            {lu.trim() || 'À raconter.'}
          </Texte>
          {!!redige && <NoteDoc>Rédigé avec l’IA, chiffres vérifiés</NoteDoc>}
        </View>
      )}
    </>
  );
}

const fabrique = fabriqueStyles(({ c, espace, texte }) => ({
  corps: { gap: espace.s, paddingHorizontal: espace.l, paddingBottom: espace.l },
  texte: { ...texte.corps, color: c.ink },
}));
