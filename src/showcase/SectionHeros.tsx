/*
 * Shows the hero block in three forms: the full one with progress and buttons, a compact one with
 * a figure and small controls, and one that can be touched as a whole. The progress strips are fed
 * by the fixed lists below, built from three shared states of a part. The actions are wired to
 * `rien`, so nothing on the page changes.
 */
import { View } from 'react-native';
import { Heros } from '../design/blocs/Heros';
import * as Icones from '../design/icones/icones';
import { iconeDuModele } from '../design/icones/iconesMetier';
import { BarreProgression } from '../design/kit/BarreProgression';
import { Bouton } from '../design/kit/Bouton';
import { PastilleIcone } from '../design/kit/PastilleIcone';
import { SelecteurLangue } from '../design/kit/SelecteurLangue';
import { Texte } from '../design/kit/Texte';
import { TexteTitre } from '../design/kit/TexteTitre';
import { fabriqueStyles, useStyles } from '../design/theme/useStyles';
import { Frise } from '../interview/conversation/Frise';
import type { PartieFrise } from '../interview/conversation/parties';
import { rien } from './rien';
import { Section } from './Section';

/**
 * The selector below is given "fr" as a fixed value, so touching LN does not move it.
 */
const LANGUES = [
  { id: 'fr', libelle: 'FR' },
  { id: 'ln', libelle: 'LN' },
];

/**
 * The states of a part: not begun, finished, or under way. `remplissage` goes from 0 for empty to
 * 1 for full.
 */
const VIDE = { remplissage: 0, faite: false, courante: false };
const FAITE = { remplissage: 1, faite: true, courante: false };
/**
 * Carries no `remplissage`, so each list must give its own; the type `PartieFrise` would refuse a
 * part without it.
 */
const COURANTE = { faite: false, courante: true };

/**
 * The second part is the current one, half full. The sentences "Partie 2 sur 4" below are written
 * by hand and must be changed along with this list.
 */
const QUATRE_PARTIES: readonly PartieFrise[] = [
  { libelle: 'Toi', ...FAITE },
  { libelle: 'Ton activité', ...COURANTE, remplissage: 0.5 },
  { libelle: 'Tes ventes', ...VIDE },
  { libelle: 'Tes coûts', ...VIDE },
];

/** Too many for their names to show. */
const NEUF_PARTIES: readonly PartieFrise[] = [
  ...[FAITE, FAITE, FAITE],
  { ...COURANTE, remplissage: 0.4 },
  ...[VIDE, VIDE, VIDE, VIDE, VIDE],
].map((partie, i) => ({ ...partie, libelle: `Partie ${i + 1}` }));

/**
 * The strip of nine parts has three finished and the fourth under way, which is what its label
 * says. The progress bar beneath it has its own numbers, 3 out of 6, and does not follow the
 * strip.
 */
export function SectionHeros() {
  const styles = useStyles(fabrique);
  // The figure is held to one line and shrinks to fit, where a title would wrap. In the last hero
  // the whole block takes the touch, so it carries the label for screen readers and holds no
  // button.
  return (
    <Section titre="Modèle 2 : héros (progression, chiffre)">
      <Heros>
        <Texte style={styles.partie}>Partie 2 sur 4 · Ton activité</Texte>
        <TexteTitre variante="titreHeros">Encore 6 questions pour ton plan de base</TexteTitre>
        <Frise parties={QUATRE_PARTIES} accessibilityLabel="Partie 2 sur 4 : Ton activité" />
        <Bouton titre="Continuer" onPress={rien} />
        <Bouton titre="Plus tard" variante="discret" onPress={rien} />
      </Heros>
      <Heros densite="compact" trame={false}>
        <TexteTitre variante="chiffreHeros" numberOfLines={1} adjustsFontSizeToFit>
          384 000 FC
        </TexteTitre>
        <Frise parties={NEUF_PARTIES} accessibilityLabel="Partie 4 sur 9" />
        <BarreProgression faits={3} total={6} libelle="Partie 3 sur 6" />
        <View style={styles.rangee}>
          <PastilleIcone icone={Icones.Ampoule} ton="doux" />
          <View style={styles.reste}>
            <SelecteurLangue
              accessibilityLabel="Langue"
              options={LANGUES}
              valeur="fr"
              onChange={rien}
            />
          </View>
        </View>
      </Heros>
      <Heros densite="compact" accessibilityLabel="Boulangerie" onPress={rien}>
        <View style={styles.rangee}>
          <PastilleIcone icone={iconeDuModele('boulangerie')} taille="l" />
          <TexteTitre variante="titreCarte" style={styles.reste}>
            Boulangerie (héros touchable)
          </TexteTitre>
        </View>
      </Heros>
    </Section>
  );
}

/**
 * `reste` takes the width left beside an icon; without it, a long title could push past the edge
 * of the hero.
 */
const fabrique = fabriqueStyles(({ c, espace, texte }) => ({
  partie: { ...texte.corpsS, color: c.surHeros2 },
  rangee: { flexDirection: 'row', alignItems: 'center', gap: espace.m },
  reste: { flex: 1 },
}));
