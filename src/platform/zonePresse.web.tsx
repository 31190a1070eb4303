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
  const appui = useRef({ enCours: false, long: false, minuterie: 0 });

  const commencer = (evenement: Appui) => {
    evenement.stopPropagation();
    const { button, isPrimary } = evenement.nativeEvent;
    // Another finger, or the button of the browser's own menu.
    if (!isPrimary || button !== 0) return;
    appui.current.enCours = true;
    appui.current.long = false;
    onPressIn?.(evenement);
    if (!onLongPress) return;
    const commande = evenement.currentTarget;
    appui.current.minuterie = window.setTimeout(() => {
      if (!commande.isConnected) return;
      appui.current.long = true;
      onLongPress(evenement);
    }, APPUI_LONG_MS);
  };
  const finir = (evenement: Appui) => {
    // A pointer that only passes over it leaves it too.
    if (!appui.current.enCours) return;
    appui.current.enCours = false;
    clearTimeout(appui.current.minuterie);
    onPressOut?.(evenement);
  };
  // Also of a control that is disabled under her finger.
  const fin = { onPointerUp: finir, onPointerLeave: finir, onPointerCancel: finir };
  const gestes = {
    onPointerDown: commencer,
    // Nothing may come up over what a long press has done.
    onContextMenu: (evenement: Appui) => onLongPress && evenement.preventDefault(),
    onKeyDown: presserDuClavier,
    onClick(evenement: Appui) {
      evenement.stopPropagation();
      // That of the keyboard or a screen reader, which counts no clicks, never ends a long press.
      if (!appui.current.long || evenement.nativeEvent.detail === 0) onPress?.(evenement);
    },
  };

  return (
    <View
      {...(reste as object)}
      {...(fin as object)}
      {...(disabled ? {} : (gestes as object))}
      aria-disabled={disabled ?? undefined}
      tabIndex={tabIndex}
      style={[
        disabled ? styles.inerte : styles.active,
        onLongPress && styles.appuiLong,
        style as object,
      ]}
    />
  );
}

type Appui = SyntheticEvent<HTMLElement, PointerEvent> & GestureResponderEvent;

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
  // Or the browser would select the words under her finger.
  appuiLong: { userSelect: 'none' },
});

export const ZonePresse = Zone as unknown as typeof Telephone.ZonePresse;

/** A browser moves the focus at a touch too, and knows when it is worth showing. */
export const focusAuClavier: typeof Telephone.focusAuClavier = ({ target }) =>
  (target as unknown as Element).matches(':focus-visible');
