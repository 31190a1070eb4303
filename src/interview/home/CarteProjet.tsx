/*
 * Draws one project as a large card, with its name and level, its progress when there is any to
 * show, and one button to go on. What it shows is derived by infosProjet from the stored summary;
 * the actions come from the parent, and those of the menu pass straight through to OptionsProjet.
 * It also declares the props that LigneProjet extends, so a parent can hand the same set to
 * either.
 */
import { View } from 'react-native';
import type { Langue } from '../../data/schema';
import type { ResumeProjet } from '../../core/projects/projets';
import { Heros } from '../../design/blocs/Heros';
import * as Icones from '../../design/icones/icones';
import { BarreProgression } from '../../design/kit/BarreProgression';
import { Bouton } from '../../design/kit/Bouton';
import { PastilleIcone } from '../../design/kit/PastilleIcone';
import { Photo } from '../../design/kit/Photo';
import { Texte } from '../../design/kit/Texte';
import { TexteTitre } from '../../design/kit/TexteTitre';
import { useGrandTexte } from '../../design/kit/useGrandTexte';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';
import { phraseEtatProjet } from '../../engine/interview/phrasesNiveau';
import { infosProjet, SEGMENTS_PROJET } from './infosProjet';
import type { ActionsMenu } from './MenuProjet';
import { OptionsProjet } from './OptionsProjet';

/**
 * The callbacks take no argument, so the parent must bind them to this very project. The two
 * inherited ones are optional, and leaving one out removes its entry from the menu.
 */
export interface ProjetProps extends ActionsMenu {
  readonly projet: ResumeProjet;
  readonly langue: Langue;
  readonly onReprendre: () => void;
}

/** The project at hand, large: where it stands, and the way on. */
export function CarteProjet({ projet, langue, onReprendre, ...actions }: ProjetProps) {
  const { taille } = useTheme();
  const styles = useStyles(fabrique);
  const grandTexte = useGrandTexte();
  const infos = infosProjet(projet, langue);
  // faits may be undefined; zero then keeps the bar and its label valid. LigneProjet gives no
  // default and draws no bar in that case.
  const { nom, pret, niveau, nomNiveau, faits = 0, photo, Icone } = infos;
  // Only the words and the icon depend on pret: both buttons call onReprendre, and it is for the
  // parent to decide where that leads.
  const [titre, icone] = pret
    ? ['Voir mon plan', Icones.Document]
    : ['Continuer à raconter', Icones.Micro];

  // Drawn in one of two places: beside the picture, or under the whole header when her text size
  // is large, where it gets the full width. The middle view stays even when empty, because its
  // flex keeps the options button at the right edge.
  const noms = (
    <View style={styles.noms}>
      <TexteTitre role="heading" variante="titreCarte" numberOfLines={2}>
        {nom}
      </TexteTitre>
      <Texte style={styles.niveau}>Niveau {nomNiveau}</Texte>
    </View>
  );

  // The label's ending, "plan prêt" or "en cours", is what the home tests use to find the card.
  // The sentence and the bar need projet.suivi, so a project without it shows neither.
  return (
    <Heros densite="compact" accessibilityLabel={`${nom}, ${pret ? 'plan prêt' : 'en cours'}`}>
      <View style={styles.tete}>
        {photo ? (
          <Photo
            id={photo}
            largeur={taille.vignetteProjet}
            hauteur={taille.vignetteProjet}
            rayon="pastille"
          />
        ) : (
          <PastilleIcone icone={Icone} taille="m" />
        )}
        <View style={styles.milieu}>{!grandTexte && noms}</View>
        <OptionsProjet infos={infos} variante="surface" {...actions} />
      </View>
      {grandTexte && noms}
      {projet.suivi && (
        <>
          <Texte style={styles.etat}>{phraseEtatProjet(niveau, projet.suivi, langue)}</Texte>
          <BarreProgression
            faits={faits}
            total={SEGMENTS_PROJET}
            libelle={`${faits} faits sur ${SEGMENTS_PROJET}`}
          />
        </>
      )}
      <Bouton titre={titre} icone={icone} onPress={onReprendre} />
    </Heros>
  );
}

const fabrique = fabriqueStyles(({ c, espace, texte }) => ({
  tete: { flexDirection: 'row', alignItems: 'center', gap: espace.m },
  milieu: { flex: 1 },
  noms: { gap: espace.xxs },
  niveau: { ...texte.corpsS, color: c.surHeros2 },
  etat: { ...texte.corps, color: c.surHeros },
}));
