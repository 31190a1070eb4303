/*
 * Declares the tabs and hands their drawing to `Dock`, which finds its icon and label by the route
 * names given here. The screens inside are told through `ContexteOnglets` that they stand in tabs.
 */
import { Tabs } from 'expo-router';
import { ContexteOnglets } from '../design/kit/Ecran';
import { useTheme } from '../design/theme/useTheme';
import { Dock } from './Dock';

/** The four tabs, in the order of the bar. */
export function Onglets() {
  const { c } = useTheme();
  // With "history", going back returns to the tab visited before, not to the first one.
  return (
    <ContexteOnglets value>
      <Tabs
        backBehavior="history"
        screenOptions={{ headerShown: false, sceneStyle: { backgroundColor: c.bg } }}
        tabBar={(props) => <Dock {...props} />}
      >
        <Tabs.Screen name="(accueil)" options={{ title: 'Accueil' }} />
        <Tabs.Screen name="financements" options={{ title: 'Financements' }} />
        <Tabs.Screen name="alertes" options={{ title: 'Alertes' }} />
        <Tabs.Screen name="moi" options={{ title: 'Profil' }} />
      </Tabs>
    </ContexteOnglets>
  );
}
