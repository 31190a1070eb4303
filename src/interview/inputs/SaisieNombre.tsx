import { useState } from 'react';
import { View } from 'react-native';
import { LienSeul } from '../../design/blocs/LienSeul';
import * as Icones from '../../design/icones/icones';
import { Bouton } from '../../design/kit/Bouton';
import { PareDoubleTouche } from '../../design/kit/PareDoubleTouche';
import { Texte } from '../../design/kit/Texte';
import { TexteTitre } from '../../design/kit/TexteTitre';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import type { DeviseAffichage } from '../../engine/interview/entretien';
import { ChampChiffre } from './ChampChiffre';
import {
  apresChange,
  apresPas,
  bornee,
  compteDe,
  deviseImposee,
  enClair,
  enTexte,
  equivalent,
  valeurTapee,
  type Compte,
} from './compteNombre';
import { motVertDe } from '../answers/motVertDe';
import type { SaisieNombreProps } from '../answers/saisies';

/** A number, or an amount in dollars or in francs. A figure that is proposed takes one touch. */
export function SaisieNombre({
  question,
  intitule,
  valeur: stockee,
  proposee,
  devisePreferee,
  onValider,
  cadre,
  ...change
}: SaisieNombreProps) {
  const imposee = deviseImposee(question);
  const [devise, setDevise] = useState(imposee ?? devisePreferee);
  const compte = compteDe(question, devise, change);

  const connue = [stockee, proposee].find((valeur) => typeof valeur === 'number') ?? null;
  // Until she types, the field follows what is proposed: she may correct another answer meanwhile.
  const [saisi, setTape] = useState<string | null>(null);
  const tape = saisi ?? (connue === null ? '' : enTexte(compte, connue));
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
  const valider = () => {
    if (valeur !== null) onValider(bornee(compte, valeur));
  };

  function changerDevise(autre: DeviseAffichage): void {
    const montant = valeur ?? connue;
    setDevise(autre);
    if (montant !== null) setTape(apresChange(compteDe(question, autre, change), montant));
  }

  return cadre({
    fil: (
      <ChampChiffre
        libelle={intitule}
        compte={compte}
        tape={tape}
        valeur={valeur}
        ouvrirClavier={mode === 'correction'}
        onTaper={setTape}
        onPas={(sens) => setTape(apresPas(compte, tape, sens))}
        onDevise={imposee ? undefined : changerDevise}
        onFini={valider}
      />
    ),
    barre: (
      <>
        <Bouton titre="Valider" desactive={valeur === null} onPress={valider} />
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
