/*
 * Lists the sources and licences of the photos and icons. The photo credits and the Phosphor
 * licence text come from the design modules, so they are changed there and not on this screen.
 * Lien is shared by both sections and opens its address outside the screen.
 */
import { Linking, View } from 'react-native';
import { signalerFaute } from '../../core/signaler';
import { NoteDoc } from '../../design/blocs/NoteDoc';
import { SectionDoc } from '../../design/blocs/SectionDoc';
import { LICENCE_PHOSPHOR } from '../../design/icones/licence';
import { Carte } from '../../design/kit/Carte';
import { Presse } from '../../design/kit/Presse';
import { Texte } from '../../design/kit/Texte';
import { CREDITS_PHOTOS, TEXTE_CREDITS_PHOTOS } from '../../design/photos/credits';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { EcranReglage } from './EcranReglage';

export function CreditsPhotos() {
  const styles = useStyles(fabrique);
  return (
    <EcranReglage titre="Crédits des photos">
      <NoteDoc>{TEXTE_CREDITS_PHOTOS}</NoteDoc>
      <SectionDoc titre="Images (CC0)">
        <Carte pad>
          {CREDITS_PHOTOS.map(({ id, sujet }) => (
            <Texte key={id} selectable style={styles.texte}>
              {sujet}
            </Texte>
          ))}
          <Lien texte="Licence CC0" adresse="https://creativecommons.org/publicdomain/zero/1.0/" />
        </Carte>
      </SectionDoc>
      <SectionDoc titre="Icônes">
        <Carte pad>
          <Texte style={styles.libelle}>Phosphor Icons</Texte>
          <Texte selectable style={styles.texte}>
            Les icônes de l’appli viennent de Phosphor Icons, sous licence MIT.
          </Texte>
          <View style={styles.liens}>
            <Lien texte="phosphoricons.com" adresse="https://phosphoricons.com" />
            <Lien
              texte="Licence MIT"
              adresse="https://github.com/phosphor-icons/core/blob/main/LICENSE"
            />
          </View>
          <Texte selectable style={styles.licence}>
            {LICENCE_PHOSPHOR}
          </Texte>
        </Carte>
      </SectionDoc>
    </EcranReglage>
  );
}

/**
 * The spoken label gives the address after the text, so a screen reader tells where the link
 * leads. Linking.openURL rejects when the address cannot be opened; the catch reports that instead
 * of leaving an unhandled rejection, and she stays on the screen.
 */
function Lien({ texte, adresse }: { readonly texte: string; readonly adresse: string }) {
  const styles = useStyles(fabrique);
  return (
    <Presse
      role="link"
      aria-label={`${texte} : ${adresse}`}
      onPress={() => void Linking.openURL(adresse).catch(signalerFaute)}
      styleInterne={styles.lien}
    >
      <Texte style={styles.mot}>{texte}</Texte>
    </Presse>
  );
}

/**
 * `lien` takes its minimum height from `taille.cible`, so the pressable area does not shrink to
 * the small text inside it. Links wrap onto another line when the row is too narrow, with a gap
 * between columns only.
 */
const fabrique = fabriqueStyles(({ c, espace, taille, texte }) => ({
  texte: { ...texte.corpsS, color: c.ink },
  libelle: { ...texte.libelleLigne, color: c.ink },
  liens: { flexDirection: 'row', flexWrap: 'wrap', columnGap: espace.xl },
  lien: { justifyContent: 'center', minHeight: taille.cible },
  mot: { ...texte.etiquette, color: c.pos },
  licence: { ...texte.mini, color: c.muted },
}));
