/*
 * Offers a fuller plan when the amount asked for, or an offer among those she aims at, calls for
 * one. The proposal is worked out on each drawing from the session's amount and the project's
 * aims, and she can go and see the levels or put it off.
 */
import { View } from 'react-native';
import { useAller } from '../../core/navigation/useAller';
import { useDossier } from '../../core/projects/useDossier';
import { ROUTES } from '../../core/routes';
import { PuceAction } from '../../design/blocs/PuceAction';
import { Carte } from '../../design/kit/Carte';
import { Texte } from '../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { nomMinuscule, phraseRaison } from '../../engine/interview/phrasesNiveau';
import { propositionPourDossier } from '../../engine/interview/suivi';
import type { Seance } from './useSeance';

/** What she asks for, or an offer that she wants, calls for a fuller plan. */
export function SuggestionNiveau({ seance }: { readonly seance: Seance }) {
  const styles = useStyles(fabrique);
  const aller = useAller();
  // Reads only the aims from the project.
  const visees = useDossier((d) => d.visees);
  const { dossier, ou, reglages } = seance;
  const proposition = propositionPourDossier(ou.montant, visees);
  // Levels compare by order: for a project at level 2, a proposal of 2 or 1 shows nothing, and one
  // of 3 shows the card. Once put off, it stays hidden whatever the proposal.
  if (seance.niveauReporte || proposition.niveau <= dossier.niveau) return null;
  return (
    <Carte pad>
      <Texte style={styles.texte}>
        {proposition.raison === 'offre'
          ? phraseRaison(proposition, ou.montant, reglages.langue)
          : `Avec ce montant, un plan ${nomMinuscule(proposition.niveau, reglages.langue)} serait mieux.`}
      </Texte>
      <View style={styles.actions}>
        <PuceAction titre="Voir" onPress={() => aller(ROUTES.niveau)} />
        <PuceAction titre="Plus tard" onPress={seance.reporterNiveau} />
      </View>
    </Carte>
  );
}

const fabrique = fabriqueStyles(({ c, espace, texte }) => ({
  texte: { ...texte.corps, color: c.ink },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: espace.s },
}));
