/*
 * Takes a date in three boxes, day, month and year, and hands it back as year-month-day. The boxes
 * hold plain text; the date is worked out from them at each drawing and is null while it cannot be
 * accepted, which disables the button. Typing moves the focus on by itself when a day or month is
 * full, and the keyboard's key does the same, or validates from the year.
 */
import { useRef, useState } from 'react';
import { View, type TextInput } from 'react-native';
import { Avis } from '../../design/blocs/Avis';
import { ChampBorde } from '../../design/blocs/ChampBorde';
import { LibelleChamp } from '../../design/blocs/LibelleChamp';
import { Bouton } from '../../design/kit/Bouton';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import {
  avisDate,
  casePleine,
  casesDe,
  chiffres,
  dateSaisie,
  LONGUEURS,
  type CaseDate,
} from './dateSaisie';
import type { Saisie } from '../answers/saisies';

/**
 * The order of the boxes on screen, which `suivre` must match. Each `champ` also serves as the key
 * into `cases`, `LONGUEURS` and the refs.
 */
const CASES = [
  { champ: 'jour', libelle: 'Jour', modele: 'JJ' },
  { champ: 'mois', libelle: 'Mois', modele: 'MM' },
  { champ: 'annee', libelle: 'Année', modele: 'AAAA' },
] as const;

export interface SaisieDateProps extends Saisie {
  /** The last date that it takes, year-month-day. */
  readonly auPlusTard?: string;
}

export function SaisieDate({ valeur, auPlusTard, onValider }: SaisieDateProps) {
  const styles = useStyles(fabrique);
  const [cases, setCases] = useState(() => casesDe(valeur));
  // Holds the native inputs for moving the focus. It is a ref because changing it need not draw
  // anything again.
  const champs = useRef<Partial<Record<CaseDate, TextInput | null>>>({});
  const date = dateSaisie(cases.jour, cases.mois, cases.annee, auPlusTard);

  // Day leads to month, and month to year. The year has no next box, so callers leave it out.
  const suivre = (champ: CaseDate) => champs.current[champ === 'jour' ? 'mois' : 'annee']?.focus();

  function ecrire(champ: CaseDate, tape: string): void {
    const texte = chiffres(tape, LONGUEURS[champ]);
    setCases({ ...cases, [champ]: texte });
    // Looks at the text just typed, since `cases` still holds the former one until the next
    // drawing.
    if (champ !== 'annee' && casePleine(champ, texte)) suivre(champ);
  }

  function valider(): void {
    // The keyboard's last key arrives here even when the button is disabled, so the null check
    // cannot be left to the button.
    if (date !== null) onValider(date);
  }

  return (
    <View style={styles.pile}>
      <View style={styles.rangee}>
        {CASES.map(({ champ, libelle, modele }) => (
          <View key={champ} style={[styles.case, champ === 'annee' && styles.annee]}>
            <LibelleChamp texte={libelle} />
            <ChampBorde
              ref={(entree) => {
                // The braces keep the assignment from being returned: React expects a ref callback
                // to return nothing or a cleanup function.
                champs.current[champ] = entree;
              }}
              aria-label={libelle}
              placeholder={modele}
              keyboardType="number-pad"
              maxLength={LONGUEURS[champ]}
              // Typing in a full box writes it anew.
              selectTextOnFocus
              value={cases[champ]}
              onChangeText={(tape) => ecrire(champ, tape)}
              {...(champ === 'annee'
                ? { returnKeyType: 'done', onSubmitEditing: valider }
                : {
                    returnKeyType: 'next',
                    submitBehavior: 'submit',
                    // With `submitBehavior` at "submit" the box keeps its focus when the key is
                    // pressed, so the keyboard stays up while the focus moves. This is the way on
                    // from a box that is not full.
                    onSubmitEditing: () => suivre(champ),
                  })}
              styleCadre={styles.cadre}
              style={styles.chiffres}
            />
          </View>
        ))}
      </View>
      <View style={styles.avis}>
        <Avis texte={avisDate(cases, auPlusTard)} />
      </View>
      <Bouton titre="Valider" desactive={date === null} onPress={valider} />
    </View>
  );
}

/**
 * The year's `flex` overrides that of `case`: it gets 1.6 shares out of 3.6, a little under half
 * of the row.
 */
const fabrique = fabriqueStyles(({ espace, texte }) => ({
  pile: { gap: espace.m },
  rangee: { flexDirection: 'row', gap: espace.x10 },
  case: { flex: 1, gap: espace.x6 },
  annee: { flex: 1.6 },
  // Its line is kept free: the boxes stay where they are while she types the year.
  avis: { minHeight: texte.corpsS.lineHeight, marginVertical: -espace.s },
  cadre: { paddingHorizontal: espace.s },
  chiffres: { ...texte.chiffre, textAlign: 'center' },
}));
