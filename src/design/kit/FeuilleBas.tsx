import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import {
  Animated,
  Keyboard,
  KeyboardAvoidingView,
  Modal,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { ContexteVue, DEVANT } from '../../core/partage';
import { voile } from '../theme/palettes';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';
import { animer } from './animer';
import { COMPORTEMENT_CLAVIER, useBordDuBas } from './clavier';
import { Defilement } from './Defilement';
import { feuilleOuverte } from './feuillesOuvertes';
import { useMouvementReduit } from './mouvementReduit';
import { PareDoubleTouche } from './PareDoubleTouche';
import { Presse } from './Presse';

export interface FeuilleBasProps {
  readonly children?: ReactNode;
  /** The parent opens and closes the sheet. */
  readonly visible: boolean;
  /** The user asks to close it. */
  readonly onFermer: () => void;
  /** Label of the scrim, which is the close button. */
  readonly libelleFermer: string;
  readonly accessibilityLabel: string;
  /** Once each time the sheet has left the screen: the moment to run what was chosen in it. */
  readonly onFerme?: () => void;
  /**
   * Whether it holds back the sheets that open by themselves. One of those does not, and takes no touch at
   * first: she meant it for what was there before.
   */
  readonly compter?: boolean;
}

const NON_DEMANDEE_MS = 1000;

/** A panel that slides up from the bottom edge, over a scrim. */
export function FeuilleBas({ visible, onFerme, compter = true, ...panneau }: FeuilleBasProps) {
  // Until it has come up whole it still counts as closed, and leaves at once when told to.
  const [fermee, setFermee] = useState(!visible);
  const affichee = visible || !fermee;
  const prevenir = useEffectEvent(() => onFerme?.());
  const aPrevenir = useRef(false);

  useEffect(() => (affichee && compter ? feuilleOuverte() : undefined), [affichee, compter]);
  useEffect(() => {
    if (!affichee && aPrevenir.current) prevenir();
    aPrevenir.current = affichee;
  }, [affichee]);

  if (!affichee) return null;
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={panneau.onFermer}
    >
      <Panneau
        {...panneau}
        visible={visible}
        dejaOuvert={!fermee}
        sansTouchesMs={compter ? undefined : NON_DEMANDEE_MS}
        onArrive={() => setFermee(!visible)}
      />
    </Modal>
  );
}

interface PanneauProps extends Omit<FeuilleBasProps, 'onFerme' | 'compter'> {
  readonly dejaOuvert: boolean;
  readonly sansTouchesMs?: number;
  /** It has come up, or gone down, to the end. */
  readonly onArrive: () => void;
}

/** Lives as long as the sheet can be seen. */
function Panneau({
  children,
  visible,
  dejaOuvert,
  sansTouchesMs,
  onArrive,
  onFermer,
  libelleFermer,
  accessibilityLabel,
}: PanneauProps) {
  const { espace, mouvement, nom } = useTheme();
  const styles = useStyles(fabrique);
  const { height } = useWindowDimensions();
  const bas = useBordDuBas();
  const reduit = useMouvementReduit();
  const arriver = useEffectEvent(onArrive);

  const [progres] = useState(() => new Animated.Value(dejaOuvert ? 1 : 0));
  const translateY = progres.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  const duree = visible ? mouvement.base : mouvement.rapide;
  useEffect(() => {
    const glissement = animer(progres, visible ? 1 : 0, reduit ? 0 : duree);
    glissement.start(({ finished }) => {
      if (finished) arriver();
    });
    return () => glissement.stop();
  }, [progres, visible, reduit, duree]);

  return (
    <KeyboardAvoidingView behavior={COMPORTEMENT_CLAVIER} style={styles.couche}>
      <Animated.View
        style={[StyleSheet.absoluteFill, { backgroundColor: voile[nom], opacity: progres }]}
      >
        <Presse
          role="button"
          aria-label={libelleFermer}
          // She closes the keyboard so: what she is typing in the sheet would go with it.
          onPress={() => (Keyboard.isVisible() ? Keyboard.dismiss() : onFermer())}
          style={styles.fermer}
          styleInterne={styles.fermerInterne}
        />
      </Animated.View>
      <Animated.View
        role="dialog"
        aria-modal
        aria-label={accessibilityLabel}
        style={[styles.feuille, { transform: [{ translateY }] }]}
      >
        <View aria-hidden style={styles.poignee} />
        <Defilement styleColonne={[styles.contenu, { paddingBottom: espace.xl + bas }]}>
          {children}
        </Defilement>
      </Animated.View>
      {/* A notification may lead to another screen meanwhile: the sheet lies over that one too. */}
      <ContexteVue value={DEVANT}>
        <PareDoubleTouche duree={sansTouchesMs} />
      </ContexteVue>
    </KeyboardAvoidingView>
  );
}

const fabrique = fabriqueStyles(({ c, espace, rayon, taille }) => ({
  couche: { flex: 1, justifyContent: 'flex-end' },
  fermer: { flex: 1 },
  fermerInterne: { flex: 1, outlineColor: c.surHeros, outlineOffset: -espace.s },
  feuille: {
    maxHeight: '90%',
    // Above an open keyboard there is less room still.
    flexShrink: 1,
    paddingTop: espace.x10,
    borderTopLeftRadius: rayon.heros,
    borderTopRightRadius: rayon.heros,
    backgroundColor: c.surface,
  },
  poignee: {
    alignSelf: 'center',
    width: taille.poignee.largeur,
    height: taille.poignee.hauteur,
    marginBottom: espace.x14,
    borderRadius: rayon.pilule,
    backgroundColor: c.surface2,
  },
  contenu: { gap: espace.x14, paddingHorizontal: espace.gouttiere },
}));
