import {
  createContext,
  use,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
  type ReactNode,
  type RefObject,
} from 'react';
import { ScrollView, View, type StyleProp, type ViewStyle } from 'react-native';
import { mouvement } from '../theme/jetons';
import { ContexteCouche } from './Couche';
import { ouDefiler } from './ouDefiler';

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
  /** Shows the column as when it opens. */
  readonly ouvrir: () => void;
}

const ContexteDefilement = createContext<Regard>({
  garder: () => {},
  reperer: () => {},
  ouvrir: () => {},
});

/**
 * For a block with a text field: all of it stays in view while she types there, and the keyboard takes its
 * room too. A phone shows the field that has the focus, and not what stands under it.
 */
export function useBlocEnVue() {
  const { garder } = use(ContexteDefilement);
  const bloc = useRef<View>(null);
  return { bloc, suivre: { onFocus: () => garder(bloc), onBlur: () => garder(null) } };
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

/**
 * What comes while she looks elsewhere, or changes there: into view at each new `moment`. Then she scrolls
 * as she likes.
 */
export function useVenirEnVue(moment: string | number | undefined): RefObject<View | null> {
  const garder = useEffectEvent(use(ContexteDefilement).garder);
  const partie = useRef<View>(null);
  useEffect(() => {
    if (!moment) return;
    garder(partie);
    // By then what stands below the column has the height that this moment gives it.
    const fin = setTimeout(() => garder(null), mouvement.base);
    return () => {
      clearTimeout(fin);
      garder(null);
    };
  }, [moment]);
  return partie;
}

/** Shows the column as when it opened, each time that `fois` changes. */
export function useRouvrir(fois: number): void {
  const ouvrir = useEffectEvent(use(ContexteDefilement).ouvrir);
  const [avant] = useState(fois);
  useEffect(() => {
    if (fois !== avant) ouvrir();
  }, [fois, avant]);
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
  /** Where she was when the part that is kept in view came: once there is more room, it needs less of it. */
  const depart = useRef(0);
  const hauteur = useRef(0);
  const touchee = useRef(false);
  const couche = use(ContexteCouche);

  function aller(y: number): void {
    // Known at once: another part may ask before the column says that it has moved.
    position.current = y;
    // At once: she may be typing already.
    defilement.current?.scrollTo({ y, animated: false });
  }

  /** What is kept in view, else the mark. She may have left a mark above her: it does not call her back. */
  function montrer(repere: Partie): void {
    // Its own height comes a little after the first drawing.
    if (hauteur.current === 0) return;
    const rappelle = gardee.current !== null;
    const partie = gardee.current ?? repere;
    partie?.current?.measureLayout(colonne.current!, (_gauche, haut, _largeur, taille) => {
      const avant = rappelle ? depart.current : position.current;
      const y = ouDefiler({ position: avant, hauteur: hauteur.current }, { haut, taille });
      if (rappelle ? y !== position.current : y > position.current) aller(y);
    });
  }

  function ouvrir(): void {
    touchee.current = false;
    // Hidden for a while, it has lost its place.
    aller(0);
    const { debut, question } = reperes.current;
    montrer(debut ?? question ?? null);
  }

  const regard: Regard = {
    ouvrir,
    garder(partie) {
      gardee.current = partie;
      depart.current = position.current;
      montrer(null);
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
          const { y } = nativeEvent.contentOffset;
          // Not where it was sent: she has scrolled herself.
          if (Math.abs(y - position.current) > 1) depart.current = y;
          position.current = y;
        }}
        onLayout={({ nativeEvent }) => {
          const avant = hauteur.current;
          hauteur.current = nativeEvent.layout.height;
          // Unseen, it may have opened above a keyboard that is gone since.
          if (avant === 0 || !couche.lire()) ouvrir();
          else montrer((hauteur.current < avant && reperes.current.question) || null);
        }}
        onTouchStart={() => {
          touchee.current = true;
        }}
        // What comes late above them must not push them out of sight, nor what she unfolds herself.
        onContentSizeChange={() => {
          const { debut = null, question = null } = reperes.current;
          montrer((touchee.current ? null : debut) ?? question);
        }}
        style={style}
      >
        <View ref={colonne} style={styleColonne}>
          {children}
        </View>
      </ScrollView>
    </ContexteDefilement>
  );
}
