import { Stack } from 'expo-router';
import { StatusBar } from 'expo-status-bar';

export default function Racine() {
  return (
    <>
      <StatusBar style="dark" />
      <Stack>
        <Stack.Screen name="(onglets)" options={{ headerShown: false }} />
      </Stack>
    </>
  );
}
