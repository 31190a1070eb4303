import { createContext, use, type ReactNode, type Ref } from 'react';
import { KeyboardAvoidingView, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';
import { COMPORTEMENT_CLAVIER, useBordDuBas } from './clavier';
import { ContexteHeros } from './ContexteHeros';

/** Whether the tab bar stands below the screen. */
export const ContexteOnglets = createContext(false);

export interface EcranProps {
  /** The scrolling column. */
  readonly ref?: Ref<ScrollView>;
  readonly children?: ReactNode;
  /** Stays below the scrolling column: the screen's main buttons. */
  readonly pied?: ReactNode;
  /** For a screen without a header: its column starts below the status bar. */
  readonly zoneHaut?: boolean;
  readonly fond?: 'bg' | 'heros';
}

/** A full screen: a scrolling column, clear of the keyboard and of the phone's bottom edge. */
export function Ecran({ ref, children, pied, zoneHaut = false, fond = 'bg' }: EcranProps) {
  const { c, espace } = useTheme();
  const styles = useStyles(fabrique);
  const { top } = useSafeAreaInsets();
  const bord = useBordDuBas();
  // The tab bar already keeps clear of it.
  const bas = use(ContexteOnglets) ? 0 : bord;
  const surHeros = fond === 'heros';
  const couleur = { backgroundColor: surHeros ? c.heros : c.bg };
  const filet = { borderTopColor: surHeros ? c.surHerosDoux : c.bord };

  return (
    <ContexteHeros value={surHeros}>
      <KeyboardAvoidingView behavior={COMPORTEMENT_CLAVIER} style={[styles.ecran, couleur]}>
        <ScrollView
          ref={ref}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[
            styles.colonne,
            zoneHaut && { paddingTop: espace.gouttiere + top },
            !pied && { paddingBottom: espace.xxxl + bas },
          ]}
        >
          {children}
        </ScrollView>
        {/* The clock and the battery stay readable over the column. The welcome photo leaves them room. */}
        {!surHeros && <View style={[styles.haut, couleur, { height: top }]} />}
        {pied && (
          <View style={[styles.pied, couleur, filet, { paddingBottom: espace.x22 + bas }]}>
            {pied}
          </View>
        )}
      </KeyboardAvoidingView>
    </ContexteHeros>
  );
}

const fabrique = fabriqueStyles(({ espace, taille }) => ({
  ecran: { flex: 1 },
  haut: { position: 'absolute', top: 0, left: 0, right: 0 },
  colonne: {
    gap: espace.l,
    padding: espace.gouttiere,
    paddingBottom: espace.xxxl,
  },
  pied: {
    gap: espace.x10,
    paddingTop: espace.x14,
    paddingHorizontal: espace.gouttiere,
    borderTopWidth: taille.fin,
  },
}));
