import { ActivityIndicator, View } from 'react-native';
import { useDossier } from '../../core/projects/FournisseurDossier';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';
import { Bienvenue } from './Bienvenue';
import { MesProjets } from './MesProjets';

/** The home tab: an invitation, then her projects. */
export function Accueil() {
  const { c } = useTheme();
  const styles = useStyles(fabrique);
  const { pret, projets } = useDossier((d) => ({ pret: d.pret, projets: d.projets }));
  if (!pret) {
    return (
      <View style={styles.attente}>
        <ActivityIndicator size="large" color={c.green} />
      </View>
    );
  }
  return projets.length === 0 ? <Bienvenue /> : <MesProjets projets={projets} />;
}

const fabrique = fabriqueStyles(({ c }) => ({
  attente: { flex: 1, justifyContent: 'center', backgroundColor: c.bg },
}));
