import { createContext, use, useLayoutEffect, useRef, type ReactNode, type RefObject } from 'react';
import { ScrollView, View, type StyleProp, type ViewStyle } from 'react-native';
import { espace } from '../theme/jetons';

/** Read when it is needed: a field may have the focus before all that is around it is drawn. */
type Partie = RefObject<View | null> | null;

/**
 * "debut": what she must see when the column opens, or else the question. "question": while she types
 * below the column.
 */
type Repere = 'debut' | 'question';

interface Regard {
  readonly garder: (partie: Partie) => void;
  readonly reperer: (repere: Repere, partie: Partie) => void;
}

const ContexteDefilement = createContext<Regard>({ garder: () => {}, reperer: () => {} });

/**
 * Keeps a part of the column in view, while the keyboard takes its room too; null lets it go. A phone
 * shows the field that has the focus, and not what stands under it.
 */
export function useGarderEnVue(): Regard['garder'] {
  return use(ContexteDefilement).garder;
}

/** Marks a part that comes into view by itself at that moment. */
export function useRepere(repere: Repere): RefObject<View | null> {
  const { reperer } = use(ContexteDefilement);
  const partie = useRef<View>(null);
  // Before the column learns its height.
  useLayoutEffect(() => {
    reperer(repere, partie);
    return () => reperer(repere, null);
  }, [reperer, repere]);
  return partie;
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
  const reperes = useRef<Partial<Record<Repere, Partie>>>({});
  const position = useRef(0);
  const hauteur = useRef(0);

  function montrer(partie: Partie): void {
    // Its own height comes a little after the first drawing.
    if (hauteur.current === 0) return;
    partie?.current?.measureLayout(colonne.current!, (_gauche, haut, _largeur, taille) => {
      // Its top first, when there is no room for the whole.
      const y = Math.min(haut, haut + taille + espace.s - hauteur.current);
      if (y <= position.current) return;
      // Known at once: another part may ask before the column says that it has moved.
      position.current = y;
      // At once: she may be typing already.
      defilement.current?.scrollTo({ y, animated: false });
    });
  }

  const regard: Regard = {
    garder(partie) {
      gardee.current = partie;
      montrer(partie);
    },
    reperer(repere, partie) {
      reperes.current[repere] = partie;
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
          const avant = hauteur.current;
          hauteur.current = nativeEvent.layout.height;
          const { debut = null, question = null } = reperes.current;
          const repere =
            avant === 0 ? (debut ?? question) : hauteur.current < avant ? question : null;
          montrer(gardee.current ?? repere);
        }}
        // What comes late above the question must not push it out of sight.
        onContentSizeChange={() => montrer(gardee.current ?? reperes.current.question ?? null)}
        style={style}
      >
        <View ref={colonne} style={styleColonne}>
          {children}
        </View>
      </ScrollView>
    </ContexteDefilement>
  );
}
