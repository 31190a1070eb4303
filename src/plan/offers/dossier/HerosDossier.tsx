/*
 * Draws the head of the dossier: the icon of the model with the project title, the amount asked
 * for, the key figures and the sentence on what is left. The values arrive ready from the parent,
 * and the amount alone is formatted here. Cle draws one figure, and both components share one set
 * of styles made for the colours of the hero.
 */
import { View } from 'react-native';
import { Heros } from '../../../design/blocs/Heros';
import { iconeDuModele } from '../../../design/icones/iconesMetier';
import { couleursSurHeros } from '../../../design/kit/couleurs';
import { PastilleIcone } from '../../../design/kit/PastilleIcone';
import { Texte } from '../../../design/kit/Texte';
import { TexteTitre } from '../../../design/kit/TexteTitre';
import { fabriqueStyles, useStyles } from '../../../design/theme/useStyles';
import { usd } from '../../../engine/formulas/format';
import { Etiquette } from './marques';
import type { ChiffreCle } from './lireDossier';

export interface HerosDossierProps {
  readonly modeleId: string;
  readonly titre: string;
  /**
   * A plain number in dollars; usd formats it for the screen and for the spoken label alike.
   */
  readonly montant: number;
  /**
   * The label of a figure is its React key, so labels must differ within the list.
   */
  readonly chiffres: readonly ChiffreCle[];
  /** What is left to do, in one sentence. */
  readonly reste: string;
}

/** What she asks for, and what it costs her. */
export function HerosDossier({ modeleId, titre, montant, chiffres, reste }: HerosDossierProps) {
  const styles = useStyles(fabrique);
  // The label and the amount form one accessible element, so they are read as one sentence and not
  // as two fragments. The amount stays on one line and shrinks to fit, while a long title is cut
  // after two.
  return (
    <Heros>
      <View style={styles.tete}>
        <PastilleIcone icone={iconeDuModele(modeleId)} />
        <TexteTitre variante="titreBulle" numberOfLines={2} style={styles.titre}>
          {titre}
        </TexteTitre>
      </View>
      <View accessible aria-label={`Tu demandes ${usd(montant)}`}>
        <Texte style={styles.libelle}>Tu demandes</Texte>
        <TexteTitre variante="chiffreHeros" numberOfLines={1} adjustsFontSizeToFit>
          {usd(montant)}
        </TexteTitre>
      </View>
      <View style={styles.chiffres}>
        {chiffres.map((chiffre) => (
          <Cle key={chiffre.libelle} {...chiffre} />
        ))}
      </View>
      <Texte style={styles.reste}>{reste}</Texte>
    </Heros>
  );
}

/**
 * The mark is optional; without one, nothing follows the value.
 */
function Cle({ libelle, valeur, marque }: ChiffreCle) {
  const styles = useStyles(fabrique);
  return (
    <View style={styles.cle}>
      <Texte style={styles.libelle}>{libelle}</Texte>
      <TexteTitre variante="chiffre">{valeur}</TexteTitre>
      {marque && <Etiquette marque={marque} />}
    </View>
  );
}

/**
 * Takes the whole theme because couleursSurHeros needs it. Two figures of 50% fill a row exactly,
 * so the space between them is padding inside each one: a column gap would push the second onto
 * the next line. Three figures give one row of two and one of one.
 */
const fabrique = fabriqueStyles((theme) => {
  const { espace, texte } = theme;
  const { encre, encre2 } = couleursSurHeros(theme);
  return {
    tete: { flexDirection: 'row', alignItems: 'center', gap: espace.m },
    titre: { flex: 1 },
    libelle: { ...texte.aide, color: encre2 },
    // Two to a row.
    chiffres: { flexDirection: 'row', flexWrap: 'wrap', rowGap: espace.l },
    cle: { flexBasis: '50%', gap: espace.xxs, paddingRight: espace.s },
    reste: { ...texte.libelle, color: encre },
  };
});
