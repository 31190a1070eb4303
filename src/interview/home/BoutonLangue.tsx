/*
 * Shows the current language as a short code on a pill, which opens a sheet with the choices. The
 * language itself lives in the store's settings, and only the open or closed state of the sheet is
 * kept here. A choice is written to the store, which redraws the button and the sheet's texts, and
 * then closes the sheet.
 */
import { useState } from 'react';
import { useDossier } from '../../core/projects/useDossier';
import { LANGUES, t } from '../../core/texts/textes';
import * as Icones from '../../design/icones/icones';
import { FeuilleBas } from '../../design/kit/FeuilleBas';
import { Presse } from '../../design/kit/Presse';
import { SelecteurLangue } from '../../design/kit/SelecteurLangue';
import { Texte } from '../../design/kit/Texte';
import { TexteTitre } from '../../design/kit/TexteTitre';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';
import { CHOIX_LANGUE, TEXTES_ACCUEIL } from './textesAccueil';

/** The language in use, and the sheet that changes it. */
export function BoutonLangue() {
  const { c, taille } = useTheme();
  const styles = useStyles(fabrique);
  // Also the key into LANGUES: the pill shows the bare code, while its label says the full name in
  // lower case, since a code read aloud means little.
  const langue = useDossier((d) => d.reglages.langue);
  const changerReglages = useDossier((d) => d.changerReglages);
  const [ouvert, setOuvert] = useState(false);
  const fermer = () => setOuvert(false);
  // Both the visible heading and the spoken label of the sheet and of the selector, so they cannot
  // drift apart.
  const titre = t(langue, TEXTES_ACCUEIL.langue);
  return (
    <>
      <Presse
        role="button"
        aria-label={`${t(langue, TEXTES_ACCUEIL.changerLangue)} ${LANGUES[langue].toLowerCase()}`}
        onPress={() => setOuvert(true)}
        styleInterne={styles.bouton}
      >
        <Texte style={styles.code}>{langue}</Texte>
        <Icones.ChevronBas taille={taille.icone.petite} couleur={c.muted} />
      </Presse>
      <FeuilleBas
        visible={ouvert}
        onFermer={fermer}
        libelleFermer={t(langue, TEXTES_ACCUEIL.fermer)}
        accessibilityLabel={titre}
      >
        <TexteTitre role="heading" variante="titreBulle">
          {titre}
        </TexteTitre>
        <SelecteurLangue
          options={CHOIX_LANGUE}
          valeur={langue}
          accessibilityLabel={titre}
          onChange={(choisie) => {
            // Saved at once, without a confirming button. Dismissing the sheet instead goes
            // through fermer alone and leaves the setting as it was.
            changerReglages({ langue: choisie });
            fermer();
          }}
        />
      </FeuilleBas>
    </>
  );
}

/**
 * The minimum height comes from taille.cible, not from the text, so the pill stays easy to touch
 * around a code of a few letters.
 */
const fabrique = fabriqueStyles(({ c, espace, ombre, rayon, taille, texte }) => ({
  bouton: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: espace.x6,
    minHeight: taille.cible,
    paddingHorizontal: espace.x14,
    borderRadius: rayon.pilule,
    borderWidth: taille.fin,
    borderColor: c.bord,
    backgroundColor: c.surface,
    ...ombre.carte,
  },
  code: { ...texte.choix, color: c.ink },
}));
