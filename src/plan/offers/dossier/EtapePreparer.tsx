/*
 * Shows the texts of the dossier, one card to a section, under the controls that ask for a better
 * wording. The texts can be selected and not edited here. A closing note says that she sends the
 * PDF herself.
 */
import type { TextesRediges } from '../../../core/projects/textesRediges';
import { NoteDoc } from '../../../design/blocs/NoteDoc';
import { SectionDoc } from '../../../design/blocs/SectionDoc';
import { Carte } from '../../../design/kit/Carte';
import { Texte } from '../../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../../design/theme/useStyles';
import type { DossierPme } from '../../../engine/plan/dossierOffre';
import { Redaction, type RedactionProps } from '../../partage/Redaction';

/**
 * Whatever is neither sections nor textes is passed on whole to Redaction, so a prop added to
 * RedactionProps reaches it without a change here.
 */
export interface EtapePreparerProps extends Pick<DossierPme, 'sections'>, RedactionProps {
  /** By the server. */
  readonly textes: TextesRediges;
}

/** The texts of the dossier, and the way to better ones. */
export function EtapePreparer({ sections, textes, ...redaction }: EtapePreparerProps) {
  // For each section the text in textes wins, and the section's own one fills in. The test is ||
  // and not ??, so an empty text also falls back instead of leaving a blank card.
  const styles = useStyles(fabrique);
  return (
    <>
      <Redaction {...redaction} />
      {sections.map(({ cle, titre, texte }) => (
        <Carte key={cle} pad>
          <SectionDoc titre={titre}>
            <Texte selectable style={styles.texte}>
              {textes[cle] || texte}
            </Texte>
          </SectionDoc>
        </Carte>
      ))}
      <NoteDoc>Tu envoies le PDF toi-même.</NoteDoc>
    </>
  );
}

const fabrique = fabriqueStyles(({ c, texte }) => ({ texte: { ...texte.corps, color: c.ink } }));
