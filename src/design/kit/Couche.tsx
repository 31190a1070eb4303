import { createContext, useEffect, useState, type ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { creerAbonnes } from '../../core/abonnes';
import { DEVANT, type Partage } from '../../core/partage';
import { A_MESURER, INVISIBLE } from '../../platform/invisible';

export interface CoucheProps {
  readonly montree: boolean;
  readonly children: ReactNode;
}

/** Whether the layer around a component shows: nothing in it is drawn again when that changes. */
export const ContexteCouche = createContext(DEVANT);

/**
 * One of several views that fill the same place, of which one shows. The others are laid out as well: a cheap
 * phone takes longer to measure a view's texts than to show it.
 */
export function Couche({ montree, children }: CoucheProps) {
  const [mesuree, setMesuree] = useState(montree);
  const [{ partage, dire }] = useState(() => creerAnnonce(montree));
  useEffect(() => dire(montree), [dire, montree]);
  return (
    <ContexteCouche value={partage}>
      <View
        // A phone would take this view in and out as its touches change, and close the keyboard with it.
        collapsable={false}
        aria-hidden={!montree}
        // Until a browser has laid it out, its texts may be cut: nothing there is to be judged.
        aria-disabled={!montree}
        onLayout={mesuree ? undefined : () => setMesuree(true)}
        style={[styles.couche, !montree && (mesuree ? INVISIBLE : A_MESURER)]}
      >
        {children}
      </View>
    </ContexteCouche>
  );
}

function creerAnnonce(depart: boolean) {
  const { abonner, prevenir } = creerAbonnes();
  let montree = depart;
  const partage: Partage<boolean> = { lire: () => montree, abonner };
  return {
    partage,
    dire(maintenant: boolean): void {
      if (maintenant === montree) return;
      montree = maintenant;
      // On a phone a field that is hidden so keeps the keyboard, and would take what she types.
      if (!montree) Keyboard.dismiss();
      prevenir();
    },
  };
}

const styles = StyleSheet.create({
  // Of a hidden one a browser leaves the empty box, which must let the touches through.
  couche: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
});
