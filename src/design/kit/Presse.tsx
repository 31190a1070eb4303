import { useState, type ReactNode } from 'react';
import {
  Animated,
  Pressable,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { focusAuClavier, touches } from '../../platform/commandes';
import { useTheme } from '../theme/useTheme';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { animer } from './animer';
import { useSurHeros } from './ContexteHeros';
import { useMouvementReduit } from './mouvementReduit';

export interface PresseProps extends Omit<PressableProps, 'children' | 'style'> {
  readonly children?: ReactNode;
  /** Places the touch area: margins, flex. */
  readonly style?: StyleProp<ViewStyle>;
  /** Draws the visible body, which alone shrinks under the finger. */
  readonly styleInterne?: StyleProp<ViewStyle>;
  /** It is at work: it keeps the focus and does nothing. */
  readonly occupe?: boolean;
}

/** What every control of the app is built on. */
export function Presse({
  children,
  style,
  styleInterne,
  disabled,
  occupe = false,
  onPress,
  onLongPress,
  onPressIn,
  onPressOut,
  onFocus,
  onBlur,
  ...reste
}: PresseProps) {
  const { mouvement } = useTheme();
  const styles = useStyles(fabrique);
  const surHeros = useSurHeros();
  const reduit = useMouvementReduit();
  const [echelle] = useState(() => new Animated.Value(1));
  const [vise, setVise] = useState(false);

  const mettreAEchelle = (vers: number) => {
    if (reduit) echelle.setValue(vers);
    else animer(echelle, vers, mouvement.pression.duree).start();
  };

  return (
    <Pressable
      {...touches}
      aria-busy={occupe}
      {...reste}
      disabled={disabled}
      onPress={occupe ? neRienFaire : onPress}
      onLongPress={occupe ? neRienFaire : onLongPress}
      onPressIn={(evenement) => {
        if (!disabled && !occupe) mettreAEchelle(mouvement.pression.echelle);
        onPressIn?.(evenement);
      }}
      onPressOut={(evenement) => {
        mettreAEchelle(1);
        onPressOut?.(evenement);
      }}
      onFocus={(evenement) => {
        setVise(focusAuClavier(evenement));
        onFocus?.(evenement);
      }}
      onBlur={(evenement) => {
        setVise(false);
        onBlur?.(evenement);
      }}
      style={[styles.zone, style]}
    >
      <Animated.View
        style={[
          vise && styles.vise,
          vise && surHeros && styles.viseSurHeros,
          styleInterne,
          { transform: [{ scale: echelle }] },
        ]}
      >
        {children}
      </Animated.View>
    </Pressable>
  );
}

const neRienFaire = () => {};

const fabrique = fabriqueStyles(({ c }) => ({
  // The ring of the focus follows the body's corners, so the browser's own must not show.
  zone: { outlineWidth: 0, outlineStyle: 'solid' },
  vise: { outlineWidth: 3, outlineStyle: 'solid', outlineOffset: 2, outlineColor: c.green },
  viseSurHeros: { outlineColor: c.surHeros },
}));
