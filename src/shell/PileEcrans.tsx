import { Stack } from 'expo-router';
import { useState, type ReactElement } from 'react';
import { ContexteVue, type Partage } from '../core/partage';
import { PareDoubleTouche } from '../design/kit/PareDoubleTouche';
import { useTheme } from '../design/theme/useTheme';
import { Barriere } from './Barriere';
import { EnTetePile } from './EnTetePile';
import { EN_TETES } from './enTetes';
import { optionsPile } from './optionsPile';
import { PageVide } from './PageVide';

/** A stack of screens: the whole app's, or that of one tab. */
export function PileEcrans() {
  const theme = useTheme();
  return (
    <Stack
      screenOptions={({ route }) => ({
        ...optionsPile(theme),
        headerShown: EN_TETES[route.name]?.title !== undefined,
        header: ({ options }) => <EnTetePile titre={options.title} />,
        ...EN_TETES[route.name],
      })}
      screenLayout={({ children, navigation }) => <Cadre navigation={navigation}>{children}</Cadre>}
    />
  );
}

interface EcranDePile {
  readonly children: ReactElement;
  readonly navigation: Navigation;
}

interface Navigation {
  isFocused(): boolean;
  addListener(evenement: 'focus' | 'blur', abonne: () => void): () => void;
}

/** A tab's first screen stays mounted, and may have nothing behind it: leaving it also tries it again. */
function tombe(reessayer: () => void): ReactElement {
  return (
    <PageVide
      titre="Cette page ne s’ouvre pas."
      texte="Tout ce que tu as raconté est gardé. Reviens en arrière et continue."
      onQuitter={reessayer}
    />
  );
}

/** What every screen stands in: a broken one breaks alone, a covered one rests. */
function Cadre({ children, navigation }: EcranDePile) {
  const [vue] = useState(() => vueDe(navigation));
  return (
    <ContexteVue value={vue}>
      <Barriere repli={tombe}>{children}</Barriere>
      <PareDoubleTouche />
    </ContexteVue>
  );
}

function vueDe(navigation: Navigation): Partage<boolean> {
  return {
    lire: () => navigation.isFocused(),
    abonner(abonne) {
      const arrets = (['focus', 'blur'] as const).map((evenement) =>
        navigation.addListener(evenement, abonne),
      );
      return () => arrets.forEach((arreter) => arreter());
    },
  };
}
