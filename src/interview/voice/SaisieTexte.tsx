/*
 * Shows a text field with a microphone at its side, a message line and a button to confirm. What
 * she typed or dictated takes precedence over the proposed value, and both ways of entering text
 * go through the same setter, which reports to `onSaisir`. Recording and transcription hold back
 * the confirmation, which passes the trimmed text to `onValider`.
 */
import { ActivityIndicator, View } from 'react-native';
import { Aide } from '../../design/blocs/Aide';
import { Avis } from '../../design/blocs/Avis';
import { ChampBorde } from '../../design/blocs/ChampBorde';
import { Micro } from '../../design/blocs/Micro';
import { Bouton } from '../../design/kit/Bouton';
import { PareDoubleTouche } from '../../design/kit/PareDoubleTouche';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';
import { texteDit } from '../../engine/formulas/reponses';
import type { Commencee, Saisie } from '../answers/saisies';
import { useSaisie } from '../answers/useSaisie';
import { useAttenteLongue } from './useAttenteLongue';
import { useDictee, type DicteeChamp } from './useDictee';

export interface SaisieTexteProps extends Saisie, Commencee {
  /** Where `valeur` comes from, told until she types. */
  readonly note?: string;
  readonly dictee: DicteeChamp;
}

const CONSIGNE = 'Écris, ou touche le micro pour dicter';

/** A short answer in writing, which she may also say. */
export function SaisieTexte({
  valeur,
  commencee,
  note = CONSIGNE,
  dictee,
  onSaisir,
  onValider,
}: SaisieTexteProps) {
  const { c, taille } = useTheme();
  const styles = useStyles(fabrique);
  // Computed at each render and not stored, so a value that changes later shows until she types.
  const propose = texteDit(valeur);
  // Null until she types: what her account tells may come after the field.
  const [tape, changer] = useSaisie(() => texteDit(commencee) || null, onSaisir);
  // Dictated words are added after the text, never put in its place: ' trois poules ' and 'deux
  // chèvres' give 'trois poules deux chèvres'. The updater form works on the latest text, as she
  // may have typed while the server was writing; the outer trim removes the leading space when the
  // field was empty.
  const { enregistrement, travail, message, basculer } = useDictee(dictee, (dit) =>
    changer((avant) => `${(avant ?? propose).trim()} ${dit}`.trim()),
  );
  const attenteLongue = useAttenteLongue(travail);
  // `??` and not `||`: a field she has emptied holds '' and must stay empty instead of falling
  // back to the proposal.
  const texte = tape ?? propose;
  // Recording blocks for as long as it lasts, but transcription only until the wait has become
  // long; after that she may confirm what is already there.
  const occupe = enregistrement || (travail && !attenteLongue);
  // Guards the keyboard's "done" key as well as the button, so neither can send a blank answer.
  const desactive = !texte.trim() || occupe;
  const valider = () => onValider(texte.trim());
  // The note tells where the proposed value comes from, which is no longer true of a text she has
  // changed.
  const aide = tape === null ? note : CONSIGNE;
  return (
    <>
      <ChampBorde
        aria-label="Ta réponse"
        autoCorrect={false}
        returnKeyType="done"
        value={texte}
        onChangeText={changer}
        onSubmitEditing={desactive ? undefined : valider}
        droite={
          travail ? (
            <View style={styles.attente}>
              <ActivityIndicator color={c.green} size={taille.icone.grande} />
            </View>
          ) : (
            <Micro
              taille="recherche"
              etat={enregistrement ? 'enregistrement' : 'repos'}
              accessibilityLabel={enregistrement ? 'Arrêter la dictée' : 'Dicter'}
              onPress={basculer}
            />
          )
        }
        styleCadre={styles.avecMicro}
      />
      <Avis texte={message} />
      <Bouton titre="Valider" desactive={desactive} onPress={valider} />
      <Aide texte={enregistrement ? "Je t'écoute. Touche le micro quand tu as fini." : aide} />
      <PareDoubleTouche key={String(enregistrement)} />
    </>
  );
}

/**
 * The waiting box has the same theme size as the small microphone it replaces, so that the field
 * does not shift when one takes the place of the other.
 */
const fabrique = fabriqueStyles(({ espace, taille }) => ({
  avecMicro: { paddingRight: espace.x6 },
  attente: {
    alignItems: 'center',
    justifyContent: 'center',
    width: taille.microRecherche,
    height: taille.microRecherche,
  },
}));
