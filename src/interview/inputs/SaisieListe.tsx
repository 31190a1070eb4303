/*
 * Shows a list of items, each filled in or changed in a sheet, and hands the whole list back when
 * she says that it is complete. The list held here is the reference: the sheet works on one item
 * and returns it through `garder`, which puts it in its place, tells the caller and closes the
 * sheet. While she types, a draft of the whole list goes out through `onSaisir`, and cancelling
 * replaces it with an empty one. At the start, the sheet opens by itself on an item left
 * unfinished.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useEnVue } from '../../core/partage';
import type { Langue } from '../../data/schema';
import type { QuestionSocle } from '../../data/schema-socle';
import type { Icone } from '../../design/icones/creerIcone';
import * as Icones from '../../design/icones/icones';
import { Bouton } from '../../design/kit/Bouton';
import type { Cadre } from '../../design/kit/cadre';
import { Carte } from '../../design/kit/Carte';
import { EnVueAlors } from '../../design/kit/EnVue';
import { PastilleIcone } from '../../design/kit/PastilleIcone';
import { PareDoubleTouche } from '../../design/kit/PareDoubleTouche';
import { Presse } from '../../design/kit/Presse';
import { Texte } from '../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';
import { usePieces } from '../../documents/usePieces';
import { texte } from '../../engine/formulas/format';
import { estIncomplete } from '../../engine/interview/questionsProgramme';
import {
  bornesListe,
  estComplete,
  elementsDe,
  montantElement,
  rangAOuvrir,
  rangCommence,
  titreAjout,
  titreElement,
  titreFeuille,
} from './elementListe';
import { FicheElement } from './FicheElement';
import type { Change, Commencee, Monnaie, Saisie } from '../answers/saisies';
import type { ElementListe } from '../answers/valeurReponse';

export interface SaisieListeProps extends Saisie, Monnaie, Commencee {
  /** `valeur` is what she had begun, or what her story told, when she has not answered herself. */
  readonly question: QuestionSocle;
  /** All her items, after each that she keeps or removes. */
  readonly onChanger: (elements: readonly ElementListe[]) => void;
  readonly langue: Langue;
  readonly change: Change;
  readonly cadre: Cadre;
}

/** The sheet that is open, or that was last: it is still seen while it slides away. */
interface Feuille {
  /** A new one starts afresh. */
  readonly numero: number;
  /**
   * For a new item, the length of the list when the sheet opened: the place that it will take.
   */
  readonly rang: number;
  /** Null for a new item. */
  readonly element: ElementListe | null;
  /**
   * Closing changes this alone, so the title and the item stay on the sheet as it leaves.
   */
  readonly ouverte: boolean;
}

/** Items told one by one, each in a sheet. */
export function SaisieListe({
  question,
  langue,
  valeur,
  commencee,
  onSaisir,
  onChanger,
  onValider,
  cadre,
  ...monnaie
}: SaisieListeProps) {
  const enVue = useEnVue();
  const elementSupprime = usePieces((p) => p.elementSupprime);
  // Read from `valeur` once; from then on the list changes only through `changer`.
  const [elements, setElements] = useState(() => elementsDe(valeur));
  // Read again at each drawing, unlike `elements`, so a draft that arrives later still reaches the
  // first sheet.
  const commences = elementsDe(commencee);
  // What she had begun comes before an item that merely lacks something; with neither, the sheet
  // starts closed. With `[moto]` stored and `[moto, x]` begun, the rank is 1, where the list has
  // nothing: `element` is null and the sheet adds x instead of replacing the first row.
  const [feuille, setFeuille] = useState<Feuille>(() => {
    const rang = rangCommence(elements, commences) ?? rangAOuvrir(question, elements);
    return {
      numero: 0,
      rang: rang ?? 0,
      element: elements[rang ?? 0] ?? null,
      ouverte: rang !== null,
    };
  });
  const { max } = bornesListe(question);
  const nom = texte(question.libelle_element, langue) || 'élément';
  const vide = elements.length === 0;
  // Null when an existing item was opened. After an addition the sheet still holds the rank it
  // opened with, which is now that of the new row, and so that row is the one brought into view.
  const rangAjoute = feuille.element ? null : feuille.rang;

  // The number is the sheet's key: raising it mounts a new sheet. Without that, the next item
  // would inherit the text of the last one, and a decision already made that blocks both buttons.
  const ouvrir = (rang: number) =>
    setFeuille({
      numero: feuille.numero + 1,
      rang,
      element: elements[rang] ?? null,
      ouverte: true,
    });
  // The number is left alone, since a new key would replace the sheet at once instead of letting
  // it slide away.
  const fermer = () => setFeuille({ ...feuille, ouverte: false });

  // The way in for each kept or removed item, so that the caller's copy does not fall behind the
  // one drawn here.
  function changer(suite: readonly ElementListe[]): void {
    setElements(suite);
    onChanger(suite);
  }

  // The whole list with the sheet's item in it: put in place of the row that was opened, or added
  // at the end. Both the drafts and the final item go through it, so they land at the same rank.
  const avec = (element: ElementListe) =>
    feuille.element
      ? elements.map((autre, rang) => (rang === feuille.rang ? element : autre))
      : [...elements, element];

  function garder(element: ElementListe): void {
    changer(avec(element));
    fermer();
  }

  function annuler(): void {
    // An empty draft means that nothing is begun any more. `elements` has not been touched by the
    // typing, so there is nothing to restore.
    onSaisir([]);
    fermer();
  }

  function retirer(rang: number): void {
    // The store gets the rank as it was before the removal. After removing row 0 of two, the
    // former row 1 is row 0, and its documents have to follow it.
    elementSupprime(question.id, rang);
    changer(elements.filter((_, autre) => autre !== rang));
  }

  // An empty list has no body, only the bar. The bar loses its add button once `max` is reached,
  // and its last button waits until the list is complete. The sheet is drawn in the bar even when
  // closed, which lets it slide away. `PareDoubleTouche` is keyed by the number of rows, so it is
  // mounted afresh when one is added or removed and the rows shift under her finger.
  return cadre({
    fil: !vide && (
      <View role="group" aria-label={`Liste : ${nom}`}>
        <Carte>
          {elements.map((element, rang) => (
            // Out of sight, she would add it again.
            <EnVueAlors key={rang} moment={rang === rangAjoute ? 'ajout' : ''}>
              <Ligne
                premiere={rang === 0}
                titre={titreElement(question, element, langue)}
                montant={montantElement(question, element)}
                incomplet={estIncomplete([element], question)}
                onModifier={() => ouvrir(rang)}
                onRetirer={() => retirer(rang)}
              />
            </EnVueAlors>
          ))}
        </Carte>
        <PareDoubleTouche key={elements.length} />
      </View>
    ),
    barre: (
      <>
        {elements.length < max && (
          <Bouton
            variante="secondaire"
            titre={titreAjout(nom, !vide)}
            icone={Icones.Plus}
            onPress={() => ouvrir(elements.length)}
          />
        )}
        <Bouton
          titre={vide ? "Je n'en ai pas" : "C'est tout"}
          icone={vide ? undefined : Icones.Coche}
          desactive={!estComplete(question, elements)}
          onPress={() => onValider(elements)}
        />
        <FicheElement
          key={feuille.numero}
          {...monnaie}
          question={question}
          langue={langue}
          nom={nom}
          titre={titreFeuille(nom, feuille.element !== null)}
          // It would lie over what covers the question.
          visible={feuille.ouverte && enVue}
          depart={feuille.element ?? {}}
          // The others start afresh.
          commence={feuille.numero === 0 ? commences[feuille.rang] : undefined}
          rang={feuille.rang}
          onSaisir={(element) => onSaisir(avec(element))}
          onFini={garder}
          onAnnuler={annuler}
        />
      </>
    ),
  });
}

interface LigneProps {
  readonly premiere: boolean;
  readonly titre: string;
  /**
   * Null leaves the line out altogether.
   */
  readonly montant: string | null;
  /** Told in a story, without all that is needed. */
  readonly incomplet: boolean;
  readonly onModifier: () => void;
  readonly onRetirer: () => void;
}

/**
 * The rule is drawn above each row but the first, so it separates rows without edging the card.
 * The title is repeated in the labels of both buttons, which tells the rows apart for a screen
 * reader.
 */
function Ligne({ premiere, titre, montant, incomplet, onModifier, onRetirer }: LigneProps) {
  const styles = useStyles(fabrique);
  return (
    <View style={[styles.ligne, !premiere && styles.filet]}>
      <View style={styles.element}>
        <PastilleIcone icone={Icones.Document} />
        <View style={styles.textes}>
          <Texte style={styles.titre}>{titre}</Texte>
          {montant !== null && <Texte style={styles.montant}>{montant}</Texte>}
          {incomplet && <Texte style={styles.incomplet}>À compléter</Texte>}
        </View>
      </View>
      <View style={styles.boutons}>
        <BoutonIcone
          vert
          icone={Icones.Crayon}
          libelle={`Modifier ${titre}`}
          onPress={onModifier}
        />
        <BoutonIcone icone={Icones.Croix} libelle={`Retirer ${titre}`} onPress={onRetirer} />
      </View>
    </View>
  );
}

interface BoutonIconeProps {
  readonly icone: Icone;
  readonly libelle: string;
  readonly onPress: () => void;
  readonly vert?: boolean;
}

/**
 * `icone` is renamed with a capital because JSX takes a lowercase tag for a built-in element, not
 * for a component held in a variable.
 */
function BoutonIcone({ icone: Icone, libelle, onPress, vert = false }: BoutonIconeProps) {
  const { c, taille } = useTheme();
  const styles = useStyles(fabrique);
  return (
    <Presse role="button" aria-label={libelle} onPress={onPress} styleInterne={styles.bouton}>
      <Icone taille={taille.icone.ronde} couleur={vert ? c.green : c.inkDoux} />
    </Presse>
  );
}

/**
 * The basis of 11 times the font size is the width that the title asks for before the buttons
 * wrap: a size of 16 would give 176. `marginLeft: 'auto'` keeps the buttons at the right edge, on
 * the same line or under it.
 */
const fabrique = fabriqueStyles(({ c, espace, rayon, taille, texte }) => ({
  // Where the title would have no room beside them, the buttons stand under it.
  ligne: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    paddingVertical: espace.x10,
    paddingLeft: espace.x14,
    paddingRight: espace.xs,
  },
  filet: { borderTopWidth: taille.fin, borderTopColor: c.separateur },
  element: {
    flexDirection: 'row',
    alignItems: 'center',
    flexGrow: 1,
    flexBasis: 11 * texte.libelle.fontSize,
    maxWidth: '100%',
    gap: espace.x10,
  },
  textes: { flex: 1 },
  titre: { ...texte.libelle, color: c.ink },
  montant: { ...texte.corpsS, color: c.muted },
  incomplet: { ...texte.etiquette, color: c.warn },
  boutons: { flexDirection: 'row', marginLeft: 'auto' },
  bouton: {
    alignItems: 'center',
    justifyContent: 'center',
    width: taille.cible,
    height: taille.cible,
    borderRadius: rayon.pilule,
  },
}));
