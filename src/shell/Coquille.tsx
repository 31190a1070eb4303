/*
 * Sets up what surrounds the screens: the status bar, the trial banner, the update check, the
 * opening of notifications and the main stack. The phone's first picture is held as soon as this
 * module loads, and let go once the first drawing is in place.
 */
import { hide, preventAutoHideAsync } from 'expo-splash-screen';
import { StatusBar } from 'expo-status-bar';
import { setBackgroundColorAsync } from 'expo-system-ui';
import { useEffect } from 'react';
import { VerificationMiseAJour } from '../core/update/miseAJour';
import { OuvertureNotifications } from '../core/navigation/OuvertureNotifications';
import { useTheme } from '../design/theme/useTheme';
import { noterPremierePage } from '../platform/premierePage';
import { EcransSuiviQv } from '../tracking/EcransSuiviQv';
import { BandeauEssai } from './BandeauEssai';
import { PileEcrans } from './PileEcrans';

// The navigation would take the phone's own first picture away before there is anything to see.
void preventAutoHideAsync();

/** The app around its screens. */
export function Coquille() {
  const theme = useTheme();
  const { bg } = theme.c;
  // Paints the native view behind the screens in the theme's colour, again at each change of
  // theme. A failure leaves the old colour and is ignored.
  useEffect(() => {
    setBackgroundColorAsync(bg).catch(() => {});
  }, [bg]);
  useEffect(noterPremierePage, []);
  // Ends the hold taken when the module loaded; without this the first picture would stay over the
  // app.
  useEffect(hide, []);
  return (
    <>
      <StatusBar style={theme.nom === 'sombre' ? 'light' : 'dark'} />
      <OuvertureNotifications />
      <BandeauEssai />
      <VerificationMiseAJour />
      <PileEcrans />
      <EcransSuiviQv />
    </>
  );
}
