import { createContext, use, useEffect, useRef, type ReactNode, type RefObject } from 'react';
import { ScrollView, View, type StyleProp, type ViewStyle } from 'react-native';
import { espace } from '../theme/jetons';

/** Read when it is needed: a field may have the focus before all that is around it is drawn. */
type Partie = RefObject<View | null> | null;

interface Regard {
  readonly garder: (partie: Partie) => void;
  readonly reperer: (partie: Partie) => void;
}

const ContexteDefilement = createContext<Regard>({ garder: () => {}, reperer: () => {} });

/**
 * Keeps a part of the column in view, while the keyboard takes its room too; null lets it go. A phone
 * shows the field that has the focus, and not what stands under it.
 */
export function useGarderEnVue(): Regard['garder'] {
  return use(ContexteDefilement).garder;
}

/** For the part that she still has to see when she types below the column. */
export function useRepere(): RefObject<View | null> {
  const { reperer } = use(ContexteDefilement);
  const repere = useRef<View>(null);
  useEffect(() => {
    reperer(repere);
    return () => reperer(null);
  }, [reperer]);
  return repere;
}

export interface DefilementProps {
  readonly children?: ReactNode;
  readonly style?: StyleProp<ViewStyle>;
  readonly styleColonne?: StyleProp<ViewStyle>;
}

/** A column that scrolls. */
export function Defilement({ children, style, styleColonne }: DefilementProps) {
  const defilement = useRef<ScrollView>(null);
  const colonne = useRef<View>(null);
  const gardee = useRef<Partie>(null);
  const repere = useRef<Partie>(null);
  const position = useRef(0);
  const hauteur = useRef(0);

  function montrer(partie: Partie): void {
    // Its own height comes a little after the first drawing.
    if (hauteur.current === 0) return;
    partie?.current?.measureLayout(colonne.current!, (_gauche, haut, _largeur, taille) => {
      // Its top first, when there is no room for the whole.
      const y = Math.min(haut, haut + taille + espace.s - hauteur.current);
      // At once: she may be typing already.
      if (y > position.current) defilement.current?.scrollTo({ y, animated: false });
    });
  }

  const regard: Regard = {
    garder(partie) {
      gardee.current = partie;
      montrer(partie);
    },
    reperer(partie) {
      repere.current = partie;
    },
  };

  return (
    <ContexteDefilement value={regard}>
      <ScrollView
        ref={defilement}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          position.current = nativeEvent.contentOffset.y;
        }}
        onLayout={({ nativeEvent }) => {
          const { height } = nativeEvent.layout;
          const reduite = height < hauteur.current;
          hauteur.current = height;
          montrer(gardee.current ?? (reduite ? repere.current : null));
        }}
        onContentSizeChange={() => montrer(gardee.current)}
        style={style}
      >
        <View ref={colonne} style={styleColonne}>
          {children}
        </View>
      </ScrollView>
    </ContexteDefilement>
  );
}
