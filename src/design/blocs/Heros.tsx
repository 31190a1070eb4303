import type { ReactNode } from 'react';
import { View, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { ContexteHeros } from '../kit/ContexteHeros';
import { Presse } from '../kit/Presse';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { Trame } from './Trame';

export interface HerosProps {
  readonly children?: ReactNode;
  /** Makes the whole block one button: then no other button may stand in it. */
  readonly onPress?: PressableProps['onPress'];
  readonly accessibilityLabel?: string;
  readonly densite?: 'normal' | 'compact';
  /** The fine grid behind the content. */
  readonly trame?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/** The dark-green block of a screen's main message. What stands in it takes its colours for that ground. */
export function Heros({
  children,
  onPress,
  accessibilityLabel,
  densite = 'normal',
  trame = true,
  style,
}: HerosProps) {
  const styles = useStyles(fabrique);
  const dessin = [styles.heros, densite === 'compact' && styles.compact];
  const contenu = (
    <>
      {trame && <Trame />}
      <ContexteHeros value>{children}</ContexteHeros>
    </>
  );

  if (onPress) {
    return (
      <Presse
        role="button"
        aria-label={accessibilityLabel}
        onPress={onPress}
        style={style}
        styleInterne={dessin}
      >
        {contenu}
      </Presse>
    );
  }
  // Not `accessible`: as one element it would swallow the buttons that stand in it.
  return (
    <View
      role={accessibilityLabel === undefined ? undefined : 'group'}
      aria-label={accessibilityLabel}
      style={[dessin, style]}
    >
      {contenu}
    </View>
  );
}

const fabrique = fabriqueStyles(({ c, espace, ombre, rayon }) => ({
  heros: {
    gap: espace.x14,
    padding: espace.gouttiere,
    borderRadius: rayon.heros,
    backgroundColor: c.heros,
    ...ombre.heros,
  },
  compact: { padding: espace.l },
}));
