/*
 * Lists the refused offers in one card, inside a `Repli` whose title gives their count. Each entry
 * shows the offer's name, its partner and one line for each reason. The parent decides through
 * `estVisee` whether an entry also gets the badge and the button that lets the offer go; nothing
 * here can target an offer.
 */
import { View } from 'react-native';
import { useDossier } from '../../../core/projects/useDossier';
import * as Icones from '../../../design/icones/icones';
import { Badge } from '../../../design/kit/Badge';
import { Carte } from '../../../design/kit/Carte';
import { Texte } from '../../../design/kit/Texte';
import { TexteTitre } from '../../../design/kit/TexteTitre';
import { fabriqueStyles, useStyles } from '../../../design/theme/useStyles';
import { useTheme } from '../../../design/theme/useTheme';
import { texte } from '../../../engine/formulas/format';
import type { OffreOrientee } from '../../../engine/offers/orientation';
import { Repli } from '../Repli';
import type { OffreAffichee } from './ContenuOffre';
import { NePlusViser } from './NePlusViser';
import { textePartenaire } from './texteOffre';

export interface OffresRefuseesProps {
  readonly orientees: readonly OffreOrientee[];
  /**
   * Comes from the parent, so that the same targeted ids decide here and on the cards above.
   */
  readonly estVisee: (orientee: OffreOrientee) => boolean;
}

/** The offers that are not for her, each with the reason. One that she wanted can only be let go. */
export function OffresRefusees({ orientees, estVisee }: OffresRefuseesProps) {
  // The parent renders this only when there is at least one refusal, so zero needs no wording of
  // its own. One offer takes the singular, and 3 gives "3 offres qui ne sont pas pour toi".
  const titre =
    orientees.length === 1
      ? '1 offre qui n’est pas pour toi, et pourquoi'
      : `${orientees.length} offres qui ne sont pas pour toi, et pourquoi`;
  return (
    <Carte>
      <Repli titre={titre}>
        {orientees.map((orientee) => (
          <OffreRefusee key={orientee.offre.id} orientee={orientee} visee={estVisee(orientee)} />
        ))}
      </Repli>
    </Carte>
  );
}

function OffreRefusee({ orientee, visee }: OffreAffichee) {
  const { c, taille } = useTheme();
  const styles = useStyles(fabrique);
  const langue = useDossier((d) => d.reglages.langue);
  // The text of a reason is also its React key, so the reasons of one offer must differ from each
  // other.
  const { offre, raisons } = orientee;
  return (
    <View style={styles.offre}>
      <TexteTitre role="heading" variante="titreBulle">
        {texte(offre.nom, langue)}
      </TexteTitre>
      <Texte style={styles.partenaire}>{textePartenaire(offre)}</Texte>
      {visee && <Badge texte="Tu vises cette offre" icone={Icones.Cible} />}
      {raisons.map((raison) => (
        <View key={raison} style={styles.raison}>
          <View style={styles.icone}>
            <Icones.Interdit taille={taille.icone.petite} couleur={c.neg} />
          </View>
          <Texte style={styles.texte}>{raison}</Texte>
        </View>
      ))}
      {visee && <NePlusViser offre={offre.id} />}
    </View>
  );
}

/**
 * The theme's `texte` goes by `styles` here, so that it does not shadow the `texte` function
 * imported above.
 */
const fabrique = fabriqueStyles(({ c, espace, texte: styles }) => ({
  offre: { gap: espace.xs, paddingTop: espace.s },
  partenaire: { ...styles.corpsS, color: c.muted },
  raison: { flexDirection: 'row', gap: espace.s },
  // As high as the first line, whatever the text size.
  icone: { justifyContent: 'center', height: styles.corpsS.lineHeight },
  texte: { ...styles.corpsS, flex: 1, color: c.ink },
}));
