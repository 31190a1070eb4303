/*
 * Stores the text size as soon as one is chosen, under a sample card. The sample text takes its
 * style from `useTheme`, while each option is drawn at the size it stands for by `aSaTaille`, so
 * the sizes can be compared before choosing.
 */
import { useDossier } from '../../core/projects/useDossier';
import { FACTEURS_TEXTE, mettreALEchelle, type TailleTexte } from '../../core/settings/reglages';
import { Bouton } from '../../design/kit/Bouton';
import { Carte } from '../../design/kit/Carte';
import { Texte } from '../../design/kit/Texte';
import { texte as styles } from '../../design/theme/jetons';
import { useTheme } from '../../design/theme/useTheme';
import { ChoixUnique } from './ChoixUnique';
import { EcranReglage } from './EcranReglage';
import { enOptions, TAILLES } from './libelles';

export function ReglageTexte() {
  const { c, texte } = useTheme();
  const tailleTexte = useDossier((d) => d.reglages.tailleTexte);
  const changerReglages = useDossier((d) => d.changerReglages);
  return (
    <EcranReglage titre="Taille du texte">
      <Carte pad ton="doux">
        <Texte style={[texte.corpsL, { color: c.pos }]}>
          Raconte-nous ton projet. On écrit ton zembrio.
        </Texte>
        <Bouton variante="secondaire" titre="Exemple de bouton" />
      </Carte>
      <ChoixUnique
        libelle="Taille du texte"
        options={enOptions(TAILLES).map((option) => ({
          ...option,
          style: aSaTaille(option.valeur),
        }))}
        valeur={tailleTexte}
        onChoisir={(choisie) => changerReglages({ tailleTexte: choisie })}
      />
    </EcranReglage>
  );
}

/** Each choice shows its own size, whatever the theme's is now. */
function aSaTaille(taille: TailleTexte) {
  // This base comes from the imported tokens and not from `useTheme`, so the factor below is
  // applied to the same starting size whichever setting is active.
  const { fontSize, lineHeight } = styles.option;
  // One factor serves both measures, so the line height grows along with the letters.
  const facteur = FACTEURS_TEXTE[taille];
  return {
    fontSize: mettreALEchelle(fontSize, facteur),
    lineHeight: mettreALEchelle(lineHeight, facteur),
  };
}
