/*
 * Draws one row of the operations review: a checkbox with the operation in words, the lines of the
 * photo it came from, and a form to correct it when open. The row doesn't keep the operation. A
 * tick or a correction builds a new LigneRevue, which goes up through `onChanger` and comes back
 * as a prop. Only the text being typed for the amount is held locally, in Correction.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { DEVISES } from '../../core/texts/textes';
import { ChampFeuille } from '../../design/blocs/ChampFeuille';
import { PuceChoix } from '../../design/blocs/PuceChoix';
import { Bouton } from '../../design/kit/Bouton';
import { MarqueCase } from '../../design/kit/MarqueCase';
import { Presse } from '../../design/kit/Presse';
import { Texte } from '../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { nombreLisible } from '../../engine/formulas/format';
import type { OperationEcrite } from '../../engine/papers/resumeOperations';
import {
  basculerLigne,
  correctionMontant,
  corrigerLigne,
  operationComplete,
  type LigneRevue,
} from './revue';

export interface LigneOperationProps {
  readonly ligne: LigneRevue;
  /** She is correcting it. */
  readonly ouverte: boolean;
  /**
   * Receives the state that is wanted, not a toggle. The parent turns true into this row's rank
   * and false into null, so opening one row closes another.
   */
  readonly onOuvrir: (ouvrir: boolean) => void;
  /**
   * Receives the whole new row. The parent finds the one to replace by its `rang`, so a change
   * must keep that number.
   */
  readonly onChanger: (ligne: LigneRevue) => void;
}

/** One operation read on a page. */
export function LigneOperation({ ligne, ouverte, onOuvrir, onChanger }: LigneOperationProps) {
  const styles = useStyles(fabrique);
  const { coche, corrigee, operation, lignes } = ligne;
  // Only null or undefined gets the replacement words. An operation of 2 March for rice reads
  // `2/3/2026 · riz`; with neither field it reads `sans date · sans libellé`.
  const quoi = `${operation.date ?? 'sans date'} · ${operation.libelle ?? 'sans libellé'}`;
  const combien = montantEcrit(operation) + (corrigee ? ' (corrigé)' : '');
  // Each row's checkbox has the same label, so the hint carries the operation and its amount to
  // tell them apart for a screen reader. The notice about missing fields depends on the operation
  // alone: it shows on a ticked row too, since a tick doesn't make an incomplete row count.
  return (
    <View style={[styles.ligne, !ouverte && styles.fermee]}>
      <Presse
        role="checkbox"
        aria-label="Ligne juste"
        accessibilityHint={`${quoi}, ${combien}`}
        aria-checked={coche}
        onPress={() => onChanger(basculerLigne(ligne))}
        styleInterne={[styles.lue, !coche && styles.nonCochee]}
      >
        <MarqueCase cochee={coche} />
        <View style={styles.textes}>
          <Texte style={styles.quoi}>{quoi}</Texte>
          <Texte style={styles.combien}>{combien}</Texte>
        </View>
      </Presse>
      <Texte style={styles.preuve}>
        {lignes.length > 0
          ? `Sur ta photo : ${lignes.map(({ texte }) => `« ${texte} »`).join(' ')}`
          : 'Ligne de la photo non retrouvée : vérifie bien.'}
      </Texte>
      {!operationComplete(operation) && (
        <Texte style={styles.manque}>
          Il manque le montant, la monnaie ou « reçu / payé » : corrige et coche pour la compter.
        </Texte>
      )}
      <Bouton
        variante="discret"
        titre={ouverte ? 'Fermer' : 'Je corrige'}
        onPress={() => onOuvrir(!ouverte)}
      />
      {ouverte && (
        <Correction
          operation={operation}
          onCorriger={(change) => onChanger(corrigerLigne(ligne, change))}
        />
      )}
    </View>
  );
}

/**
 * The sign for money paid is a true minus sign, not a hyphen, so a search for `-` in the text
 * won't find it.
 */
const SIGNES = { entree: '+ ', sortie: '− ' } as const;
const MONNAIES = { USD: '$', CDF: 'FC' } as const;
const SENS = { entree: 'reçu', sortie: 'payé' } as const;

/**
 * Each unknown part keeps its place as a question instead of vanishing. With nothing read, the
 * result is `montant ? ? · reçu ou payé ?`; the second question mark stands for the currency.
 */
function montantEcrit({ montant, sens, devise }: OperationEcrite): string {
  const signe = sens ? SIGNES[sens] : '';
  // Compared with null and not tested for truth, so that an amount of 0 is written as a number.
  const combien = montant === null ? 'montant ?' : nombreLisible(montant, 2);
  const monnaie = devise ? MONNAIES[devise] : '?';
  return `${signe}${combien} ${monnaie} · ${sens ? SENS[sens] : 'reçu ou payé ?'}`;
}

interface CorrectionProps {
  readonly operation: OperationEcrite;
  readonly onCorriger: (change: Partial<OperationEcrite>) => void;
}

/**
 * Each choice sends only the field it changes, and lights up from `operation`, so it shows as
 * active once the parent has handed the corrected row back. With an unknown direction or currency,
 * neither choice of that group is lit.
 */
function Correction({ operation, onCorriger }: CorrectionProps) {
  const styles = useStyles(fabrique);
  const { montant, sens, devise } = operation;
  // The text is kept apart from the number so that a half-typed amount isn't rewritten under her
  // fingers. It is taken from the amount only on mounting, and closing the row unmounts the form:
  // reopening it starts from the current amount, or from an empty field when that is null.
  const [tape, setTape] = useState(() => String(montant ?? ''));
  return (
    <>
      <ChampFeuille
        aria-label="Montant"
        placeholder="Montant"
        keyboardType="decimal-pad"
        value={tape}
        onChangeText={(nouveau) => {
          setTape(nouveau);
          // Sent on each keystroke, so the summary below the rows follows what she types without a
          // button to validate it.
          onCorriger(correctionMontant(nouveau));
        }}
      />
      <View role="radiogroup" aria-label="Reçu ou payé" style={styles.choix}>
        <PuceChoix
          libelle="Reçu"
          actif={sens === 'entree'}
          onPress={() => onCorriger({ sens: 'entree' })}
        />
        <PuceChoix
          libelle="Payé"
          actif={sens === 'sortie'}
          onPress={() => onCorriger({ sens: 'sortie' })}
        />
      </View>
      <View role="radiogroup" aria-label="Monnaie" style={styles.choix}>
        <PuceChoix
          libelle={DEVISES.USD}
          actif={devise === 'USD'}
          onPress={() => onCorriger({ devise: 'USD' })}
        />
        <PuceChoix
          libelle={DEVISES.CDF}
          actif={devise === 'CDF'}
          onPress={() => onCorriger({ devise: 'CDF' })}
        />
      </View>
    </>
  );
}

/**
 * `nonCochee` fades only the checkbox area. The proof, the notice and the correcting button stay
 * at full strength, as an unticked row is often the one to correct.
 */
const fabrique = fabriqueStyles(({ c, espace, rayon, taille, texte }) => ({
  ligne: {
    gap: espace.s,
    padding: espace.m,
    borderRadius: rayon.tuile,
    borderWidth: taille.fin,
    borderColor: c.bord,
    backgroundColor: c.bg,
  },
  // The button that ends it has room of its own.
  fermee: { paddingBottom: 0 },
  lue: { flexDirection: 'row', alignItems: 'center', gap: espace.m, minHeight: taille.cible },
  nonCochee: { opacity: taille.opaciteNonCochee },
  textes: { flex: 1, gap: espace.xxs },
  quoi: { ...texte.corpsS, color: c.inkDoux },
  combien: { ...texte.libelle, color: c.ink },
  preuve: { ...texte.aide, color: c.muted },
  manque: { ...texte.aide, color: c.warn },
  choix: { flexDirection: 'row', flexWrap: 'wrap', gap: espace.s },
}));
