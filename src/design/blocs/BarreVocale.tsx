/*
 * Draws the controls for answering by voice and reports each press to the parent, which holds the
 * state: `enregistrement` and `horsReseau` come in as props and nothing is kept here. At rest the
 * row offers the microphone and the keyboard; during a recording `EnvoiVocal` takes its place. The
 * help text follows the recording alone, while being offline adds a notice and changes the
 * microphone's state.
 */
import { View } from 'react-native';
import * as Icones from '../icones/icones';
import { Bouton } from '../kit/Bouton';
import { BoutonRond } from '../kit/BoutonRond';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { Aide } from './Aide';
import { Micro } from './Micro';
import { PastilleReseau } from './PastilleReseau';

export interface BarreVocaleProps {
  readonly enregistrement?: boolean;
  /** Nothing is disabled then: the recording waits on the phone. */
  readonly horsReseau?: boolean;
  /**
   * Called only from the row at rest: during a recording the microphone is not drawn, and the two
   * callbacks below take over.
   */
  readonly onMicro: () => void;
  readonly onClavier: () => void;
  /** Drops the recording. */
  readonly onEffacer: () => void;
  readonly onEnvoyer: () => void;
}

/** Answers by voice. Its rows are items of the column around it. */
export function BarreVocale({
  enregistrement = false,
  horsReseau = false,
  onMicro,
  onClavier,
  onEffacer,
  onEnvoyer,
}: BarreVocaleProps) {
  const styles = useStyles(fabrique);
  // A fragment rather than a `View`, so that the parent's own gap and alignment apply to the
  // notice, the row and the help text separately.
  return (
    <>
      {horsReseau && <PastilleReseau texte="Pas de réseau : ton vocal est gardé" />}
      {enregistrement ? (
        <EnvoiVocal onEffacer={onEffacer} onEnvoyer={onEnvoyer} />
      ) : (
        <View style={styles.repos}>
          <View style={styles.contrepoids} />
          <Micro
            etat={horsReseau ? 'horsReseau' : 'repos'}
            accessibilityLabel="Parler"
            onPress={onMicro}
          />
          <BoutonRond
            icone={Icones.Clavier}
            taille="barre"
            variante="surface2"
            accessibilityLabel="Écrire ma réponse"
            onPress={onClavier}
          />
        </View>
      )}
      <Aide
        texte={
          enregistrement
            ? "Je t'écoute. Touche Envoyer quand tu as fini."
            : 'Touche le micro et parle'
        }
      />
    </>
  );
}

/** What ends a recording. */
export function EnvoiVocal({
  onEffacer,
  onEnvoyer,
}: Pick<BarreVocaleProps, 'onEffacer' | 'onEnvoyer'>) {
  // Looks up its styles itself, so it can also be used without the bar around it.
  const styles = useStyles(fabrique);
  return (
    <View style={styles.envoi}>
      <BoutonRond
        icone={Icones.Effacer}
        taille="grand"
        variante="surface2"
        accessibilityLabel="Effacer le vocal"
        onPress={onEffacer}
      />
      <Bouton titre="Envoyer" icone={Icones.Envoyer} onPress={onEnvoyer} style={styles.envoyer} />
    </View>
  );
}

/**
 * In `repos`, `space-between` pushes the outer items to the edges; without the empty `contrepoids`
 * the microphone would sit at the left edge. In `envoi`, the send button takes the width the round
 * one leaves.
 */
const fabrique = fabriqueStyles(({ espace, taille }) => ({
  repos: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  // As wide as the keyboard button, so that the microphone stands in the middle.
  contrepoids: { width: taille.rondBarre },
  envoi: { flexDirection: 'row', alignItems: 'center', gap: espace.x10 },
  envoyer: { flex: 1 },
}));
