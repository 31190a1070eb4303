import { Stack } from 'expo-router';

/** The stack of one tab. Its first screen draws its own title. */
export function Pile() {
  return <Stack screenOptions={{ headerShown: false }} />;
}
