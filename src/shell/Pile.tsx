import { Stack } from 'expo-router';
import { useTheme } from '../design/theme/useTheme';
import { optionsPile } from './optionsPile';

/** The stack of one tab. Its first screen draws its own title. */
export function Pile() {
  return <Stack screenOptions={{ ...optionsPile(useTheme()), headerShown: false }} />;
}
