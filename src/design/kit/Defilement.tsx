import {
  createContext,
  use,
  useImperativeHandle,
  useRef,
  type ReactNode,
  type Ref,
  type RefObject,
} from 'react';
import { ScrollView, View, type StyleProp, type ViewStyle } from 'react-native';
import { espace } from '../theme/jetons';

/** Read when it is needed: a field may have the focus before all that is around it is drawn. */
type Partie = RefObject<View | null> | null;

const ContexteDefilement = createContext<(partie: Partie) => void>(() => {});

/**
 * Keeps a part of the column in view, while the keyboard takes its room too; null lets it go. A phone
 * shows the field that has the focus, and not what stands under it.
 */
export function useGarderEnVue(): (partie: Partie) => void {
  return use(ContexteDefilement);
}

export interface DefilementProps {
  readonly ref?: Ref<ScrollView>;
  readonly children?: ReactNode;
  readonly style?: StyleProp<ViewStyle>;
  readonly styleColonne?: StyleProp<ViewStyle>;
}

/** A column that scrolls. */
export function Defilement({ ref, children, style, styleColonne }: DefilementProps) {
  const defilement = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => defilement.current!);
  const colonne = useRef<View>(null);
  const gardee = useRef<Partie>(null);
  const position = useRef(0);
  const hauteur = useRef(0);

  function montrer(): void {
    gardee.current?.current?.measureLayout(colonne.current!, (_gauche, haut, _largeur, taille) => {
      // Its top first, when there is no room for the whole.
      const y = Math.min(haut, haut + taille + espace.s - hauteur.current);
      if (y > position.current) defilement.current?.scrollTo({ y });
    });
  }

  return (
    <ContexteDefilement
      value={(partie) => {
        gardee.current = partie;
        montrer();
      }}
    >
      <ScrollView
        ref={defilement}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          position.current = nativeEvent.contentOffset.y;
        }}
        onLayout={({ nativeEvent }) => {
          hauteur.current = nativeEvent.layout.height;
          montrer();
        }}
        onContentSizeChange={montrer}
        style={style}
      >
        <View ref={colonne} style={styleColonne}>
          {children}
        </View>
      </ScrollView>
    </ContexteDefilement>
  );
}
