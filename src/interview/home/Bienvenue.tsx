/*
 * Draws the invitation shown while she has no project: a scene, a title, three short arguments,
 * the choice of language and the button that starts a first project. Every text but the third
 * argument goes through the language read from the store, so choosing another one there redraws
 * the screen in it. The height of the screen decides the order of the blocks and the size of the
 * title. Messages that may need her attention come last, on a plain surface of their own.
 */
import { StatusBar } from 'expo-status-bar';
import { View } from 'react-native';
import { useEnVue } from '../../core/partage';
import { useDossier } from '../../core/projects/useDossier';
import { NOTE_TRADUCTION, t } from '../../core/texts/textes';
import { BandeauMemoire } from '../../design/blocs/BandeauMemoire';
import { BandeauVocaux } from '../../design/blocs/BandeauVocaux';
import { CarteMiseAJour } from '../../design/blocs/CarteMiseAJour';
import type { Icone } from '../../design/icones/creerIcone';
import * as Icones from '../../design/icones/icones';
import { Bouton } from '../../design/kit/Bouton';
import { ContexteHeros } from '../../design/kit/ContexteHeros';
import { Ecran } from '../../design/kit/Ecran';
import { SelecteurLangue } from '../../design/kit/SelecteurLangue';
import { Texte } from '../../design/kit/Texte';
import { TexteTitre } from '../../design/kit/TexteTitre';
import { useEcranBas } from '../../design/kit/useEcranBas';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';
import { questionsPasEncoreTraduites } from '../../engine/interview/traduction';
import { SceneBienvenue } from './SceneBienvenue';
import { CHOIX_LANGUE } from './textesAccueil';
import { TEXTES_BIENVENUE, TROISIEME_PREUVE } from './textesBienvenue';
import { useChemins } from './useChemins';

/** The home screen of someone who has told nothing yet. */
export function Bienvenue() {
  const styles = useStyles(fabrique);
  // Follows whether this screen is in front. Without it the light status bar would stay over the
  // screens that cover this one.
  const enVue = useEnVue();
  // One flag for three things that go together: the scene's low form, the smaller title and the
  // place of the arguments.
  const ecranBas = useEcranBas();
  const chemins = useChemins();
  const langue = useDossier((d) => d.reglages.langue);
  const changerReglages = useDossier((d) => d.changerReglages);
  // Typing the key on TEXTES_BIENVENUE makes a misspelt text an error at compile time.
  const dire = (cle: keyof typeof TEXTES_BIENVENUE) => t(langue, TEXTES_BIENVENUE[cle]);

  // On a low screen they come last: the choice of language must be in view.
  const preuves = (
    <View style={styles.preuves}>
      <Preuve icone={Icones.Horloge} texte={dire('preuveTemps')} />
      <Preuve icone={Icones.Micro} texte={dire('preuveVoix')} />
      <Preuve icone={Icones.Bouclier} texte={TROISIEME_PREUVE} />
    </View>
  );

  // The button sits in the screen's foot and not among the blocks. The translation note depends on
  // the chosen language and can appear or go as soon as she picks another. ContexteHeros is set to
  // false around the messages because they lie on a surface colour, not on the hero background.
  return (
    <Ecran
      fond="heros"
      pied={<Bouton titre={dire('commencer')} onPress={chemins.raconterUnAutre} />}
    >
      {/* The tab stays mounted under other screens, whose own bar is dark on light. */}
      {enVue && <StatusBar style="light" />}
      <SceneBienvenue basse={ecranBas} dire={dire} />
      <TexteTitre role="heading" variante={ecranBas ? 'titreHeros' : 'titreBienvenue'}>
        {dire('titre')}
      </TexteTitre>
      <Texte style={styles.sousTitre}>{dire('sousTitre')}</Texte>
      {!ecranBas && preuves}
      <SelecteurLangue
        options={CHOIX_LANGUE}
        valeur={langue}
        accessibilityLabel={dire('langue')}
        onChange={(choisie) => changerReglages({ langue: choisie })}
      />
      {questionsPasEncoreTraduites(langue) && (
        <Texte style={styles.note}>{t(langue, NOTE_TRADUCTION)}</Texte>
      )}
      {ecranBas && preuves}
      <ContexteHeros value={false}>
        <View style={styles.messages}>
          <BandeauMemoire />
          <CarteMiseAJour />
          <BandeauVocaux onVerifier={chemins.verifierVocal} />
        </View>
      </ContexteHeros>
    </Ecran>
  );
}

/**
 * The icon is renamed with a capital because JSX takes a lowercase tag for a built-in element, not
 * for a variable.
 */
function Preuve({ icone: Icone, texte }: { readonly icone: Icone; readonly texte: string }) {
  const { c, taille } = useTheme();
  const styles = useStyles(fabrique);
  return (
    <View style={styles.preuve}>
      <Icone taille={taille.icone.grande} couleur={c.accentHeros} />
      <Texte style={styles.motPreuve}>{texte}</Texte>
    </View>
  );
}

/**
 * Shared by both components above; they read it only when they render, so it may be declared after
 * them. The messages block has neither padding nor a minimum height: adding one would show an
 * empty strip when none of the three has anything to say. Its hidden overflow cuts the children to
 * the rounded corners.
 */
const fabrique = fabriqueStyles(({ c, espace, rayon, texte }) => ({
  sousTitre: { ...texte.corpsL, color: c.surHeros2 },
  preuves: { flexDirection: 'row', gap: espace.m },
  preuve: { flex: 1, gap: espace.x6 },
  motPreuve: { ...texte.mini, color: c.surHeros },
  note: { ...texte.mini, color: c.surHeros2 },
  // Empty most of the time, and then not seen.
  messages: {
    gap: espace.x10,
    overflow: 'hidden',
    borderRadius: rayon.carte,
    backgroundColor: c.surface,
  },
}));
