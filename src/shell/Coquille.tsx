import { Stack } from 'expo-router';
import { StatusBar } from 'expo-status-bar';
import { setBackgroundColorAsync } from 'expo-system-ui';
import { useEffect } from 'react';
import { VerificationMiseAJour } from '../core/update/miseAJour';
import { OuvertureNotifications } from '../core/navigation/OuvertureNotifications';
import { useTheme } from '../design/theme/useTheme';
import { BandeauEssai } from './BandeauEssai';
import { optionsPile } from './optionsPile';

/** The app around its screens. It is there at once, before anything stored is loaded. */
export function Coquille() {
  const theme = useTheme();
  const { bg } = theme.c;
  useEffect(() => {
    setBackgroundColorAsync(bg).catch(() => {});
  }, [bg]);
  return (
    <>
      <StatusBar style={theme.nom === 'sombre' ? 'light' : 'dark'} />
      <OuvertureNotifications />
      <BandeauEssai />
      <VerificationMiseAJour />
      <Stack screenOptions={optionsPile(theme)}>
        <Stack.Screen name="(onglets)" options={{ headerShown: false }} />
        <Stack.Screen name="vitrine" options={{ title: 'Vitrine' }} />
        <Stack.Screen name="auth" options={{ headerShown: false }} />
      </Stack>
    </>
  );
}
