/*
 * Sets up the tab bar as words alone: the icons are hidden, and the title of each screen reaches
 * one shared label component, which draws it.
 */
import { Tabs } from 'expo-router';
import { Text, type ColorValue } from 'react-native';

/** The four tabs, in the order of the bar. */
export function Onglets() {
  return (
    <Tabs
      backBehavior="history"
      screenOptions={{
        headerShown: false,
        tabBarIconStyle: { display: 'none' },
        tabBarLabel: Libelle,
        tabBarActiveTintColor: '#0F6A4D',
        tabBarInactiveTintColor: '#5E6B65',
      }}
    >
      <Tabs.Screen name="(accueil)" options={{ title: 'Accueil' }} />
      <Tabs.Screen name="financements" options={{ title: 'Financements' }} />
      <Tabs.Screen name="alertes" options={{ title: 'Alertes' }} />
      <Tabs.Screen name="moi" options={{ title: 'Profil' }} />
    </Tabs>
  );
}

/**
 * The bar passes the title as `children` and the active or inactive tint as `color`, so neither is
 * fixed here.
 */
function Libelle({ children, color }: { children: string; color: ColorValue }) {
  return <Text style={{ color, fontSize: 13, lineHeight: 40 }}>{children}</Text>;
}
