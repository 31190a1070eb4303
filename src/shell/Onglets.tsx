import { Tabs } from 'expo-router';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Icone } from '../design/icones/creerIcone';
import * as Icones from '../design/icones/icones';
import { Texte } from '../design/kit/Texte';
import { useTheme } from '../design/theme/useTheme';

/** The four tabs, in the order of the bar. */
export function Onglets() {
  const { c, espace, taille, texte } = useTheme();
  const { bottom } = useSafeAreaInsets();

  const onglet = (titre: string, Icone: Icone) => {
    const couleur = ({ focused }: { readonly focused: boolean }) => (focused ? c.green : c.muted);
    return {
      title: titre,
      tabBarIcon: (etat: { readonly focused: boolean }) => <Icone couleur={couleur(etat)} />,
      tabBarLabel: (etat: { readonly focused: boolean }) => (
        <Texte style={[texte.mini, { color: couleur(etat) }]}>{titre}</Texte>
      ),
    };
  };

  return (
    <Tabs
      backBehavior="history"
      screenOptions={{
        headerShown: false,
        sceneStyle: { backgroundColor: c.bg },
        tabBarItemStyle: { paddingVertical: espace.m },
        tabBarStyle: {
          height: taille.navigation + bottom,
          backgroundColor: c.nav,
          borderTopColor: c.bord,
        },
      }}
    >
      <Tabs.Screen name="(accueil)" options={onglet('Accueil', Icones.Maison)} />
      <Tabs.Screen name="financements" options={onglet('Financements', Icones.Billet)} />
      <Tabs.Screen name="alertes" options={onglet('Alertes', Icones.Cloche)} />
      <Tabs.Screen name="moi" options={onglet('Profil', Icones.Personne)} />
    </Tabs>
  );
}
