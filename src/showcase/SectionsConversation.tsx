/*
 * Shows the pieces of a conversation: a question, a follow-up with two answers side by side, two
 * voice bubbles, then the header and a progress bar. The one piece of state says whether the first
 * voice bubble is playing; it is held here, passed down as a prop and flipped by a press. The
 * other figures and texts are constants.
 */
import { useState } from 'react';
import { View } from 'react-native';
import * as Icones from '../design/icones/icones';
import { BarreProgression } from '../design/kit/BarreProgression';
import { Bouton } from '../design/kit/Bouton';
import { fabriqueStyles, useStyles } from '../design/theme/useStyles';
import { useTheme } from '../design/theme/useTheme';
import { Bulle } from '../interview/conversation/Bulle';
import { EnTeteConversation } from '../interview/conversation/EnTeteConversation';
import { PetiteQuestion } from '../interview/conversation/PetiteQuestion';
import { BulleVocale } from '../interview/voice/BulleVocale';
import { rien } from './rien';
import { Section } from './Section';

export function SectionsConversation() {
  // Used for the cross of the second answer alone. That icon is passed as an element, so it needs
  // its size and colour here, while the first answer passes the component `Icones.Coche` as it is.
  const { c, taille } = useTheme();
  const styles = useStyles(fabrique);
  // Drives the first voice bubble only: false at the start, then each press stores the opposite,
  // and the handler does no more than that. The recording bubble gets a constant false and `rien`,
  // so it doesn't move with the first.
  const [enLecture, setEnLecture] = useState(false);
  return (
    <>
      <Section titre="Conversation">
        <Bulle
          titre="Raconte-nous tes ventes."
          motVert="ventes"
          detail="Qui achète ton pain ? Combien tu en vends par jour, et à quel prix ?"
          libelleEcouter="Écouter la question"
          onEcouter={rien}
        />
        <PetiteQuestion
          titre="Petite question."
          texte="300 pains avec un seul four, c'est beaucoup. Tu en as un deuxième ?"
        />
        <View style={styles.rangee}>
          <Bouton
            titre="Oui, j'en ai 2"
            variante="secondaire"
            icone={Icones.Coche}
            compact
            style={styles.part}
            onPress={rien}
          />
          <Bouton
            titre="Non, un seul"
            variante="surface2"
            icone={<Icones.Croix taille={taille.icone.normale} couleur={c.ink} />}
            compact
            style={styles.part}
            onPress={rien}
          />
        </View>
        <BulleVocale
          duree={42}
          enLecture={enLecture}
          onLecture={() => setEnLecture(!enLecture)}
          libelleLecture="Écouter mon vocal"
          libellePause="Mettre en pause"
          legende="Écouté et transcrit"
        />
        <BulleVocale
          duree={42}
          enregistrement
          enLecture={false}
          onLecture={rien}
          libelleLecture=""
          libellePause=""
        />
      </Section>
      <Section titre="En-tête de conversation et progression">
        {/* Its back button does what it does by default: it leaves the gallery. */}
        <EnTeteConversation
          titre="Ton conseiller"
          sousTitre="Tes ventes · partie 2 sur 6"
          libelleRetour="Retour"
          progression={{ faits: 2, total: 6, libelle: 'Partie 2 sur 6' }}
        />
        <View style={styles.bloc}>
          <BarreProgression faits={3} total={6} libelle="Partie 3 sur 6" surVert serree />
        </View>
      </Section>
    </>
  );
}

/**
 * Declared below the component, yet ready in time: it is read when the component renders, after
 * the whole module has run. `part` gives both answers `flex: 1`, so they ask for equal shares of
 * the row once the gap is taken out. `bloc` lays the green ground on which the `surVert` bar is
 * shown.
 */
const fabrique = fabriqueStyles(({ c, espace, rayon }) => ({
  rangee: { flexDirection: 'row', gap: espace.s },
  part: { flex: 1 },
  bloc: { gap: espace.m, padding: espace.l, borderRadius: rayon.carte, backgroundColor: c.green },
}));
