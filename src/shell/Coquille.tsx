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

/** The app around its screens. It is there at once, before anything stored is loaded. */
export function Coquille() {
  const theme = useTheme();
  const { bg } = theme.c;
  useEffect(() => {
    setBackgroundColorAsync(bg).catch(() => {});
  }, [bg]);
  useEffect(noterPremierePage, []);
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
