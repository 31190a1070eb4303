import { useState, type ReactNode } from 'react';
import type { PressableProps, StyleProp, ViewStyle } from 'react-native';
import { useEchelle } from '../../platform/echelle';
import { focusAuClavier, ZonePresse } from '../../platform/zonePresse';
import { mouvement } from '../theme/jetons';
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
  const styles = useStyles(fabrique);
  const surHeros = useSurHeros();
  const reduit = useMouvementReduit();
  const { Corps, attributs, mettreAEchelle } = useEchelle(SORTIE);
  const [vise, setVise] = useState(false);

  const { echelle, duree } = mouvement.pression;
  const retrecir = (vers: number) => mettreAEchelle(vers, reduit ? 0 : duree);

  return (
    <ZonePresse
      aria-busy={occupe}
      {...reste}
      disabled={disabled}
      onPress={occupe ? neRienFaire : onPress}
      onLongPress={occupe ? neRienFaire : onLongPress}
      onPressIn={(evenement) => {
        if (!disabled && !occupe) retrecir(echelle);
        onPressIn?.(evenement);
      }}
      onPressOut={(evenement) => {
        retrecir(1);
        onPressOut?.(evenement);
      }}
      onFocus={(evenement) => {
        // A touch must not have it drawn again for nothing.
        if (focusAuClavier(evenement)) setVise(true);
        onFocus?.(evenement);
      }}
      onBlur={(evenement) => {
        if (vise) setVise(false);
        onBlur?.(evenement);
      }}
      style={[styles.zone, style]}
    >
      <Corps
        {...attributs}
        style={[
          vise && styles.vise,
          vise && surHeros && styles.viseSurHeros,
          styleInterne,
          attributs.style,
        ]}
      >
        {children}
      </Corps>
    </ZonePresse>
  );
}

const SORTIE = { courbe: mouvement.courbeSortie, animer };

const neRienFaire = () => {};

const fabrique = fabriqueStyles(({ c }) => ({
  // The ring of the focus follows the body's corners, so the browser's own must not show.
  zone: { outlineWidth: 0, outlineStyle: 'solid' },
  vise: { outlineWidth: 3, outlineStyle: 'solid', outlineOffset: 2, outlineColor: c.green },
  viseSurHeros: { outlineColor: c.surHeros },
}));
