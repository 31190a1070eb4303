/*
 * Shows in one card what may follow the request: how the money holds in worse scenarios, and how
 * the lender handles the file. Each part folds on its own and appears only when it has content.
 * The scenarios arrive already judged by `lireDossier`; here `tient` only picks the wording and
 * tone of a badge.
 */
import type { Langue } from '../../../data/schema';
import type { Offre } from '../../../data/schema-offre';
import { Carte } from '../../../design/kit/Carte';
import { Texte } from '../../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../../design/theme/useStyles';
import { texte } from '../../../engine/formulas/format';
import { Repli } from '../Repli';
import { TexteBadge } from './LigneBadge';
import type { DossierLu } from './lireDossier';
import { Bandeau } from './marques';

/**
 * The notice about the loan's terms is drawn inside the scenarios' fold, so with an empty list it
 * does not appear here even when `avisPret` is set.
 */
export interface SuiteDemandeProps extends Pick<DossierLu, 'scenarios' | 'avisPret'> {
  readonly offre: Offre;
  readonly langue: Langue;
}

/** What may come after the dossier is sent. */
export function SuiteDemande({ offre, langue, scenarios, avisPret }: SuiteDemandeProps) {
  const styles = useStyles(fabrique);
  const traitement = texte(offre.contact_et_depot, langue);
  // Without this return, an offer with neither part would leave an empty card on the screen.
  if (scenarios.length === 0 && !traitement) return null;
  return (
    <Carte>
      {scenarios.length > 0 && (
        <Repli titre="Et si ça se passe moins bien ?">
          {avisPret && <Bandeau {...avisPret} />}
          {scenarios.map(({ cle, libelle, tient }) => (
            <TexteBadge
              key={cle}
              texte={libelle}
              badge={
                tient
                  ? { texte: 'Tu peux encore rembourser' }
                  : { texte: "L'argent risque de manquer", ton: 'danger' }
              }
            />
          ))}
        </Repli>
      )}
      {!!traitement && (
        <Repli titre="Comment ta demande sera traitée" separe={scenarios.length > 0}>
          <Texte style={styles.texte}>{traitement}</Texte>
        </Repli>
      )}
    </Carte>
  );
}

const fabrique = fabriqueStyles(({ c, texte: styles }) => ({
  texte: { ...styles.corps, color: c.ink },
}));
