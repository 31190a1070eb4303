import { useState } from 'react';
import { View } from 'react-native';
import type { QuestionEntretien, Valeur } from '../../data/schema';
import { LienSeul } from '../../design/blocs/LienSeul';
import * as Icones from '../../design/icones/icones';
import { Bouton } from '../../design/kit/Bouton';
import type { Cadre } from '../../design/kit/cadre';
import { PareDoubleTouche } from '../../design/kit/PareDoubleTouche';
import { Texte } from '../../design/kit/Texte';
import { TexteTitre } from '../../design/kit/TexteTitre';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import type { DeviseAffichage } from '../../engine/interview/entretien';
import { ChampChiffre } from './ChampChiffre';
import {
  apresChange,
  apresPas,
  commeElleLit,
  compteDe,
  deviseImposee,
  deviseNommee,
  enClair,
  enTexte,
  equivalent,
  valeurGardee,
  valeurTapee,
  type Compte,
} from './compteNombre';
import { motVertDe } from '../answers/motVertDe';
import type { Change, Monnaie, Saisie } from '../answers/saisies';

export interface SaisieNombreProps extends Saisie, Change, Monnaie {
  readonly question: QuestionEntretien;
  /**
   * The question as shown. When `motVertDe(intitule)` is the very figure to confirm, the figure is not
   * written a second time.
   */
  readonly intitule: string;
  /** What her story told, which is hers as it is. Used only when it is a number, like what is proposed. */
  readonly racontee?: Valeur;
  readonly proposee: Valeur;
  readonly cadre: Cadre;
}

interface Chiffre {
  readonly tape: string;
  /** The figure is hers, whatever its currency; one that the field wrote follows a change of currency. */
  readonly sienne: boolean;
}

/** A number, or an amount in dollars or in francs. A figure that is proposed takes one touch. */
export function SaisieNombre({
  question,
  intitule,
  valeur: stockee,
  racontee,
  proposee,
  devisePreferee,
  onDevise,
  onValider,
  cadre,
  ...change
}: SaisieNombreProps) {
  const imposee = deviseImposee(question);
  const [devise, setDevise] = useState(imposee ?? deviseNommee(intitule) ?? devisePreferee);
  const compte = compteDe(question, devise, change);

  const dite = [stockee, racontee].find((valeur) => typeof valeur === 'number') ?? null;
  const proposition = typeof proposee === 'number' ? commeElleLit(compte, proposee) : null;
  const connue = dite ?? proposition;
  // Until she types, the field follows what is proposed: she may correct another answer meanwhile.
  const [saisie, setSaisie] = useState<Chiffre | null>(null);
  const { tape, sienne } = saisie ?? {
    tape: connue === null ? '' : enTexte(compte, connue),
    sienne: connue === null,
  };
  const [mode, setMode] = useState<'confirmation' | 'saisie' | 'correction'>(
    connue === null || typeof stockee === 'number' ? 'saisie' : 'confirmation',
  );

  if (mode === 'confirmation' && connue !== null) {
    return cadre({
      fil: <Proposition intitule={intitule} compte={compte} valeur={connue} />,
      barre: (
        <>
          <Bouton titre="Oui, c'est ça" icone={Icones.Coche} onPress={() => onValider(connue)} />
          <LienSeul
            titre="Non, je change"
            icone={Icones.Clavier}
            onPress={() => setMode('correction')}
          />
          <PareDoubleTouche key={mode} />
        </>
      ),
    });
  }

  const valeur = valeurTapee(compte, tape, connue);
  const gardee = valeur === null ? null : valeurGardee(compte, valeur);
  const valider = () => {
    if (gardee !== null) onValider(gardee);
  };

  function changerDevise(autre: DeviseAffichage): void {
    setDevise(autre);
    onDevise(autre);
    if (sienne || valeur === null) return;
    // In dollars, what is proposed is its own figure again.
    const telleQuelle = dite === null && valeur === proposition;
    const exacte = telleQuelle && typeof proposee === 'number' ? proposee : valeur;
    setSaisie({ tape: apresChange(compteDe(question, autre, change), exacte), sienne });
  }

  return cadre({
    fil: (
      <ChampChiffre
        libelle={intitule}
        compte={compte}
        tape={tape}
        valeur={valeur}
        ouvrirClavier={mode === 'correction'}
        onTaper={(nouveau) => setSaisie({ tape: nouveau, sienne: true })}
        onPas={(sens) => setSaisie({ tape: apresPas(compte, tape, sens), sienne })}
        onDevise={imposee ? undefined : changerDevise}
        onFini={valider}
      />
    ),
    barre: (
      <>
        <Bouton titre="Valider" desactive={gardee === null} onPress={valider} />
        {connue !== null && (
          <LienSeul
            titre={`Garder ${enClair(compte, connue)}`}
            onPress={() => setMode('confirmation')}
          />
        )}
        <PareDoubleTouche key={mode} />
      </>
    ),
  });
}

interface PropositionProps {
  readonly intitule: string;
  readonly compte: Compte;
  readonly valeur: number;
}

/** The figure to confirm, unless the question has just said it. */
function Proposition({ intitule, compte, valeur }: PropositionProps) {
  const styles = useStyles(fabrique);
  const chiffre = enClair(compte, valeur);
  const autre = equivalent(compte, valeur);
  return (
    <View accessible aria-label={[chiffre, autre].filter(Boolean).join(', ')} style={styles.pile}>
      {chiffre !== motVertDe(intitule) && (
        <TexteTitre
          variante="chiffreGeant"
          numberOfLines={1}
          adjustsFontSizeToFit
          style={styles.chiffre}
        >
          {chiffre}
        </TexteTitre>
      )}
      {autre !== null && <Texte style={styles.autre}>{autre}</Texte>}
    </View>
  );
}

const fabrique = fabriqueStyles(({ c, espace, texte }) => ({
  pile: { gap: espace.xs },
  // The line is lower than its letters: without this the tail of a "g" is cut.
  chiffre: { paddingBottom: espace.xs, color: c.green },
  autre: { ...texte.corpsL, color: c.muted },
}));
