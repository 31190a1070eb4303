/*
 * Lays out the interview: a frame with the header, which makes room for the keyboard, and in it a
 * thread that scrolls above a bar that does not. The edges of the screen are shared out: the frame
 * keeps clear of the top, the bar of the bottom. The frame takes any content, so it can stay
 * mounted while the conversation inside it changes.
 */
import type { ReactNode } from 'react';
import { KeyboardAvoidingView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Heros } from '../../design/blocs/Heros';
import { COMPORTEMENT_CLAVIER, useBordDuBas } from '../../design/kit/clavier';
import { Defilement } from '../../design/kit/Defilement';
import { Texte } from '../../design/kit/Texte';
import { TexteTitre } from '../../design/kit/TexteTitre';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';
import { EnTeteConversation } from './EnTeteConversation';
import { Frise } from './Frise';
import type { PartieFrise } from './parties';

/** The adviser stands above all that the interview shows, and is not drawn again with each question. */
export function AvecConseiller({ children }: { readonly children: ReactNode }) {
  const styles = useStyles(fabrique);
  // Only the top is taken here. The bottom belongs to `BarreBas`, whose padding lies within its
  // own background; adding it here too would count it twice.
  const { top } = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView
      behavior={COMPORTEMENT_CLAVIER}
      style={[styles.ecran, { paddingTop: top }]}
    >
      <EnTeteConversation titre="Ton conseiller" libelleRetour="Retour" />
      <View style={styles.corps}>{children}</View>
    </KeyboardAvoidingView>
  );
}

export interface ConversationEntretienProps {
  /**
   * Lies inside the scrolling part, so it moves away with the thread. Without it the thread comes
   * first.
   */
  readonly heros?: HerosProgressionProps;
  readonly fil: ReactNode;
  /** Stays in sight under the thread, above an open keyboard. */
  readonly barre: ReactNode;
}

export function ConversationEntretien({ heros, fil, barre }: ConversationEntretienProps) {
  const styles = useStyles(fabrique);
  // The scrolling part takes the height that the bar leaves, so a taller bar shortens the thread
  // and does not cover it.
  return (
    <View style={styles.plein}>
      <Defilement style={styles.corps} styleColonne={styles.fil}>
        {heros && <HerosProgression {...heros} />}
        {fil}
      </Defilement>
      <BarreBas>{barre}</BarreBas>
    </View>
  );
}

export function BarreBas({ children }: { readonly children: ReactNode }) {
  const { espace } = useTheme();
  const styles = useStyles(fabrique);
  // Added to the padding of the theme and not put in its place: when it is 0, the content still
  // keeps its distance from the edge.
  const bas = useBordDuBas();
  return <View style={[styles.barre, { paddingBottom: espace.x14 + bas }]}>{children}</View>;
}

export interface HerosProgressionProps {
  readonly partie: string;
  readonly titre: string;
  readonly parties: readonly PartieFrise[];
  readonly libelleFrise: string;
}

/**
 * The strip has to stay inside `Heros`, as it asks whether it lies on one before it picks its
 * colours.
 */
export function HerosProgression({ partie, titre, parties, libelleFrise }: HerosProgressionProps) {
  const styles = useStyles(fabrique);
  return (
    <Heros densite="compact">
      <Texte style={styles.partie}>{partie}</Texte>
      <TexteTitre role="heading" variante="titreHeros">
        {titre}
      </TexteTitre>
      <Frise parties={parties} accessibilityLabel={libelleFrise} />
    </Heros>
  );
}

const fabrique = fabriqueStyles(({ c, espace, poids, taille, texte }) => ({
  ecran: { flex: 1, backgroundColor: c.bg },
  corps: { flex: 1 },
  // For a moment it may lie over what showed before.
  plein: { flex: 1, backgroundColor: c.bg },
  fil: { gap: espace.l, padding: espace.gouttiere, paddingTop: espace.s },
  barre: {
    gap: espace.x10,
    paddingTop: espace.x14,
    paddingHorizontal: espace.gouttiere,
    borderTopWidth: taille.fin,
    borderTopColor: c.bord,
    backgroundColor: c.nav,
  },
  partie: { ...texte.corpsS, fontWeight: poids.moyen, color: c.surHeros2 },
}));
