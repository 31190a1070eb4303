/*
 * Draws a warning strip at the top of the app while the settings point to a trial server. The
 * address comes from the settings and the colours from the theme; with nothing to say, it takes no
 * room at all.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { API_PAR_DEFAUT, modeEssai } from '../core/server/adresse';
import { useDossier } from '../core/projects/useDossier';
import { Texte } from '../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../design/theme/useStyles';
import { useTheme } from '../design/theme/useTheme';

/** Says that the app talks to a server typed by hand. */
export function BandeauEssai() {
  const { apiUrl, apiUrlManuelle } = useDossier((d) => d.reglages);
  const { espace } = useTheme();
  const styles = useStyles(fabrique);
  const { top } = useSafeAreaInsets();
  // Both must hold: an address typed by hand, and one that `modeEssai` tells apart from the
  // default. The hooks stay above this return, since React needs them in the same order at each
  // drawing.
  if (!apiUrlManuelle || !modeEssai(apiUrl, API_PAR_DEFAUT)) return null;
  return (
    <Texte role="alert" style={[styles.bandeau, { paddingTop: top + espace.xs }]}>
      Mode essai : serveur {apiUrl.replace(/^https?:\/\//, '')}
    </Texte>
  );
}

const fabrique = fabriqueStyles(({ c, espace, texte }) => ({
  bandeau: {
    ...texte.etiquette,
    paddingBottom: espace.xs,
    paddingHorizontal: espace.s,
    textAlign: 'center',
    color: c.warn,
    backgroundColor: c.warnBg,
  },
}));
