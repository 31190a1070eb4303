/*
 * Shows a card that offers a download and a way to put it off, in the language of the settings.
 * The update hook decides whether the card appears and supplies both actions. The card itself
 * keeps only whether the last attempt to open the download failed.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useDossier } from '../../core/projects/useDossier';
import { avecNumero, LIBELLES_MISE_A_JOUR, t } from '../../core/texts/textes';
import { useMiseAJour } from '../../core/update/miseAJour';
import * as Icones from '../icones/icones';
import { Bouton } from '../kit/Bouton';
import { Texte } from '../kit/Texte';
import { TexteTitre } from '../kit/TexteTitre';
import { fabriqueStyles, useStyles } from '../theme/useStyles';

/** Offers a newer version of the app, until it is installed or put off. */
export function CarteMiseAJour() {
  const styles = useStyles(fabrique);
  const langue = useDossier((d) => d.reglages.langue);
  const { rappel, numero, telecharger, fermer } = useMiseAJour();
  // Written after each attempt from what `telecharger` resolves to: false shows the message, true
  // takes it away.
  const [echec, setEchec] = useState(false);
  // The hooks stand above this return, so they run in the same order whether the card shows or
  // not. Below it `numero` is a number, and the test against null would let 0 through.
  if (!rappel || numero === null) return null;

  const lire = (cle: keyof typeof LIBELLES_MISE_A_JOUR) => t(langue, LIBELLES_MISE_A_JOUR[cle]);
  return (
    <View role="summary" style={styles.carte}>
      <TexteTitre variante="titreBulle" style={styles.encre}>
        {avecNumero(lire('titre'), numero)}
      </TexteTitre>
      <Texte style={[styles.texte, styles.encre]}>{lire('aide')}</Texte>
      {echec && <Texte style={[styles.texte, styles.echec]}>{lire('impossibleOuvrir')}</Texte>}
      <Bouton
        titre={lire('telecharger')}
        icone={Icones.Telecharger}
        onPress={async () => setEchec(!(await telecharger()))}
      />
      <Bouton titre={lire('plusTard')} variante="discret" onPress={fermer} />
    </View>
  );
}

const fabrique = fabriqueStyles(({ c, espace, rayon, texte }) => ({
  carte: {
    gap: espace.m,
    padding: espace.l,
    borderRadius: rayon.carte,
    backgroundColor: c.greenSoft,
  },
  texte: texte.corpsS,
  encre: { color: c.pos },
  echec: { color: c.warn },
}));
