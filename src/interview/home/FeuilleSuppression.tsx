/*
 * Asks her to confirm before a project is deleted, and adds how many recordings not yet written
 * would go with it. The project comes from the parent, while the language, the recordings and the
 * deletion come from the store. Confirming closes the sheet first and deletes after; a failure is
 * told in a dialogue, since the sheet is no longer there to say it.
 */
import { useDossier } from '../../core/projects/useDossier';
import type { ResumeProjet } from '../../core/projects/projets';
import { siPanne } from '../../core/signaler';
import { t } from '../../core/texts/textes';
import { Bouton } from '../../design/kit/Bouton';
import { FeuilleBas } from '../../design/kit/FeuilleBas';
import { GroupeLignes } from '../../design/kit/GroupeLignes';
import { Ligne } from '../../design/kit/Ligne';
import { Texte } from '../../design/kit/Texte';
import { TexteTitre } from '../../design/kit/TexteTitre';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { informer } from '../../platform/dialogue';
import { infosProjet } from './infosProjet';
import { TEXTES_ACCUEIL } from './textesAccueil';

interface FeuilleSuppressionProps {
  readonly projet: ResumeProjet;
  readonly visible: boolean;
  /**
   * Called on every way out: dismissing, keeping the project, and confirming.
   */
  readonly onFermer: () => void;
}

/** Asks once more, and says what would be lost. */
export function FeuilleSuppression({ projet, visible, onFermer }: FeuilleSuppressionProps) {
  const styles = useStyles(fabrique);
  const langue = useDossier((d) => d.reglages.langue);
  const { ouvertId, etatVocaux, supprimerProjet } = useDossier((d) => ({
    ouvertId: d.dossier?.id,
    etatVocaux: d.etatVocaux,
    supprimerProjet: d.supprimerProjet,
  }));
  const dire = (cle: keyof typeof TEXTES_ACCUEIL) => t(langue, TEXTES_ACCUEIL[cle]);
  // The recordings that the store counts are those of the open project.
  const perdus =
    projet.id === ouvertId ? etatVocaux.enAttente.length + etatVocaux.aVerifier.length : 0;

  const supprimer = async () => {
    onFermer();
    // Success gives false; a rejection goes to the handler made by siPanne(true), whose result
    // becomes echec. Handling it here matters because the press discards the promise with void.
    const echec = await supprimerProjet(projet.id).then(() => false, siPanne(true));
    if (echec) await informer(dire('supprimerEchec'), dire('supprimerEchecTexte'));
  };

  return (
    <FeuilleBas
      visible={visible}
      onFermer={onFermer}
      libelleFermer={dire('fermer')}
      accessibilityLabel={dire('supprimerTitre')}
    >
      <TexteTitre role="heading" variante="titreBulle">
        {dire('supprimerTitre')}
      </TexteTitre>
      <Texte style={styles.nom}>{infosProjet(projet, langue).nom}</Texte>
      <Texte style={styles.texte}>
        {[dire('supprimerTexte'), phrasePerte(perdus)].filter(Boolean).join('\n\n')}
      </Texte>
      <GroupeLignes>
        <Ligne type="danger" titre={dire('supprimer')} onPress={() => void supprimer()} />
      </GroupeLignes>
      <Bouton titre={dire('garder')} variante="surface2" onPress={onFermer} />
    </FeuilleBas>
  );
}

/** Nothing when no recording would be lost. */
function phrasePerte(vocaux: number): string {
  if (vocaux === 0) return '';
  return vocaux === 1
    ? '1 vocal pas encore écrit sera perdu.'
    : `${vocaux} vocaux pas encore écrits seront perdus.`;
}

const fabrique = fabriqueStyles(({ c, texte }) => ({
  nom: { ...texte.libelleLigne, color: c.ink },
  texte: { ...texte.corps, color: c.inkDoux },
}));
