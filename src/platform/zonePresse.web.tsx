import { useRef, type KeyboardEvent, type SyntheticEvent } from 'react';
import { StyleSheet, View, type GestureResponderEvent, type PressableProps } from 'react-native';
import type * as Telephone from './zonePresse';

const APPUI_LONG_MS = 500;

/**
 * react-native-web's own draws itself again when it is touched, released, left and focused, each time before
 * her touch is answered. A browser tells all that is needed by itself.
 */
function Zone({
  disabled,
  onPress,
  onLongPress,
  onPressIn,
  onPressOut,
  style,
  tabIndex = disabled ? -1 : 0,
  ...reste
}: PressableProps) {
  const appui = useRef({ long: false, minuterie: 0 });

  const commencer = (evenement: Evenement) => {
    evenement.stopPropagation();
    appui.current.long = false;
    onPressIn?.(evenement);
    if (!onLongPress) return;
    appui.current.minuterie = window.setTimeout(() => {
      appui.current.long = true;
      onLongPress(evenement);
    }, APPUI_LONG_MS);
  };
  const finir = (evenement: Evenement) => {
    clearTimeout(appui.current.minuterie);
    onPressOut?.(evenement);
  };
  const gestes = {
    onPointerDown: commencer,
    onPointerUp: finir,
    onPointerLeave: finir,
    onPointerCancel: finir,
    // Nothing may come up over what a long press has done.
    onContextMenu: (evenement: Evenement) => onLongPress && evenement.preventDefault(),
    onKeyDown: presserDuClavier,
    onClick(evenement: Evenement) {
      evenement.stopPropagation();
      if (!appui.current.long) onPress?.(evenement);
    },
  };

  return (
    <View
      {...(reste as object)}
      {...(disabled ? {} : (gestes as object))}
      aria-disabled={disabled ?? undefined}
      tabIndex={tabIndex}
      style={[disabled ? styles.inerte : styles.active, style as object]}
    />
  );
}

type Evenement = SyntheticEvent & GestureResponderEvent;

/** A browser lets the keys press buttons only. */
function presserDuClavier(evenement: KeyboardEvent<HTMLElement>): void {
  const { currentTarget: commande, key, repeat, target } = evenement;
  if (target !== commande || commande instanceof HTMLButtonElement) return;
  if (key !== ' ' && key !== 'Enter') return;
  evenement.preventDefault();
  if (!repeat) commande.click();
}

const styles = StyleSheet.create({
  active: { cursor: 'pointer', touchAction: 'manipulation' } as object,
  inerte: { pointerEvents: 'box-none' },
});

export const ZonePresse = Zone as unknown as typeof Telephone.ZonePresse;
