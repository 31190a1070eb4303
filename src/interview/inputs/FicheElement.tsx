import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import type { Langue } from '../../data/schema';
import type { QuestionSocle } from '../../data/schema-socle';
import { Aide } from '../../design/blocs/Aide';
import { LibelleChamp } from '../../design/blocs/LibelleChamp';
import { TitreFeuille } from '../../design/blocs/TitreFeuille';
import { Bouton } from '../../design/kit/Bouton';
import { FeuilleBas } from '../../design/kit/FeuilleBas';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { usePieces } from '../../documents/usePieces';
import { texte } from '../../engine/formulas/format';
import { estDite } from '../../engine/formulas/reponses';
import { champManquant } from '../../engine/interview/questionsProgramme';
import type { Change, Monnaie } from '../answers/saisies';
import { useSaisie } from '../answers/useSaisie';
import type { ElementListe } from '../answers/valeurReponse';
import { ChampElement } from './ChampElement';
import { avecPhotosDe, dansLOrdre, photosDe } from './elementListe';

export interface FicheElementProps extends Monnaie {
  readonly question: QuestionSocle;
  readonly langue: Langue;
  readonly change: Change;
  /** The noun of one item. */
  readonly nom: string;
  readonly titre: string;
  readonly visible: boolean;
  readonly depart: ElementListe;
  /** What she had begun to make of it when she left. */
  readonly commence?: ElementListe;
  /** The item's place in the list. */
  readonly rang: number;
  readonly onSaisir: (element: ElementListe) => void;
  readonly onFini: (element: ElementListe) => void;
  readonly onAnnuler: () => void;
}

/**
 * The sheet that fills one item of a list. Its photos are stored as they are taken: those that the item
 * does not show in the end are erased with the decision, and not before.
 */
export function FicheElement({
  question,
  langue,
  nom,
  titre,
  visible,
  depart,
  commence = depart,
  rang,
  onSaisir,
  onFini,
  onAnnuler,
  ...monnaie
}: FicheElementProps) {
  const styles = useStyles(fabrique);
  const retirer = usePieces((p) => p.retirer);
  const [element, setElement] = useSaisie(() => commence, onSaisir);
  const [photoEnCours, setPhotoEnCours] = useState(false);
  const decidee = useRef(false);
  const manque = champManquant(element, question);
  const commencee = Object.values(element).some(estDite);

  // A start may still be preparing the photo at which the phone had closed the app.
  const accueillir = useEffectEvent(() => {
    if (!decidee.current) setElement((avant) => avecPhotosDe(question, avant, commence));
  });
  useEffect(() => accueillir(), [commence]);

  /** Erases the photos of one state of the item that the others do not show. */
  function effacerPhotos(quitte: ElementListe, ...gardes: readonly ElementListe[]): void {
    const gardees = gardes.flatMap((garde) => photosDe(question, garde));
    for (const photo of photosDe(question, quitte)) {
      if (!gardees.includes(photo)) void retirer(photo);
    }
  }

  /** False once she has decided: a photo may still come then. */
  function changer(variable: string, valeur: ElementListe[string]): boolean {
    if (decidee.current) return false;
    effacerPhotos(element, depart, { ...element, [variable]: valeur });
    setElement((avant) => ({ ...avant, [variable]: valeur }));
    return true;
  }

  function finir(): void {
    if (decidee.current) return;
    decidee.current = true;
    effacerPhotos(depart, element);
    onFini(dansLOrdre(question, element));
  }

  function annuler(): void {
    if (decidee.current) return;
    decidee.current = true;
    effacerPhotos(element, depart);
    onAnnuler();
  }

  return (
    <FeuilleBas
      visible={visible}
      onFermer={annuler}
      libelleFermer="Fermer"
      accessibilityLabel={`Ajouter ou modifier : ${nom}`}
    >
      <TitreFeuille texte={titre} />
      {question.element?.map((champ) => (
        <View key={champ.id} style={styles.champ}>
          <LibelleChamp texte={texte(champ.texte, langue)} />
          <ChampElement
            {...monnaie}
            question={question}
            champ={champ}
            langue={langue}
            rang={rang}
            valeur={element[champ.variable]}
            onChanger={(valeur) => changer(champ.variable, valeur)}
            onTravail={setPhotoEnCours}
          />
        </View>
      ))}
      {manque && commencee && <Aide texte={`Il manque : « ${texte(manque.texte, langue)} »`} />}
      <Bouton
        titre="Garder"
        desactive={manque !== undefined}
        chargement={photoEnCours}
        onPress={finir}
      />
      <Bouton titre="Annuler" variante="discret" onPress={annuler} />
    </FeuilleBas>
  );
}

const fabrique = fabriqueStyles(({ espace }) => ({ champ: { gap: espace.s } }));
