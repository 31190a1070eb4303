/*
 * Shows how a trade is searched, proposed and picked: two fields, a result, a grid of tiles, and a
 * bottom sheet with a grid of its own. The section owns both pieces of state, the typed text and
 * whether the sheet is open. The sheet is told when to show and calls back to close. Typing
 * filters nothing: the result and the tiles are fixed.
 */
import { useState } from 'react';
import { Bouton } from '../design/kit/Bouton';
import { FeuilleBas } from '../design/kit/FeuilleBas';
import { TitreVert } from '../interview/conversation/TitreVert';
import { ChampRecherche } from '../interview/trade/ChampRecherche';
import { GrilleTuiles } from '../interview/trade/GrilleTuiles';
import { ResultatPropose } from '../interview/trade/ResultatPropose';
import { TuileMetier, TuileTousLesMetiers } from '../interview/trade/TuileMetier';
import { illustrationDuModele } from './drawings/dessins';
import { rien } from './rien';
import { Section } from './Section';

export function SectionsMetiers() {
  // Both fields read and write this one value, so what is typed in one appears in the other.
  const [recherche, setRecherche] = useState('je fais du pain');
  // The button sets it to true, and each call of `onFermer` sets it back to false.
  // `FeuilleMetiers` is rendered in both cases and learns from `visible` which one holds.
  const [feuille, setFeuille] = useState(false);
  return (
    <Section titre="Métiers">
      <ChampRecherche
        accessibilityLabel="Ton métier, avec tes mots"
        value={recherche}
        onChangeText={setRecherche}
      />
      <ChampRecherche
        accessibilityLabel="Ton métier (avec micro)"
        value={recherche}
        onChangeText={setRecherche}
        avecMicro
        libelleMicro="Dire mon métier"
        onMicro={rien}
      />
      <ResultatPropose
        titre="Boulangerie"
        sousTitre="Fabriquer et vendre du pain"
        dessin={illustrationDuModele('boulangerie')}
        onPress={rien}
      />
      <GrilleTuiles>
        <TuileMetier
          libelle="Poulets de chair"
          dessin={illustrationDuModele('poulets_chair')}
          onPress={rien}
        />
        <TuileMetier
          libelle="Boutique"
          dessin={illustrationDuModele('boutique_alimentation')}
          onPress={rien}
        />
        <TuileMetier libelle="Sans dessin" onPress={rien} />
        <TuileTousLesMetiers libelle="Les 15 métiers" onPress={rien} />
      </GrilleTuiles>
      <Bouton
        titre="Ouvrir la feuille du bas"
        variante="surface"
        onPress={() => setFeuille(true)}
      />
      <FeuilleMetiers visible={feuille} onFermer={() => setFeuille(false)} />
    </Section>
  );
}

/**
 * Each `id` serves twice: as the React key, so it must be unique in the list, and as the model id
 * the drawing is looked up by. An id without a drawing gives undefined, and its tile is then
 * passed none.
 */
const METIERS = [
  { id: 'boulangerie', libelle: 'Boulangerie' },
  { id: 'poulets_chair', libelle: 'Poulets de chair' },
  { id: 'boutique_alimentation', libelle: 'Boutique' },
];

interface FeuilleMetiersProps {
  readonly visible: boolean;
  /**
   * Called by the tiles and the closing button, and handed to `FeuilleBas` too. The parent must
   * answer by passing `visible` as false, since nothing in `FeuilleMetiers` hides the sheet.
   */
  readonly onFermer: () => void;
}

/**
 * A tap on a trade only closes the sheet: the id isn't handed back, so the parent can't tell which
 * one was tapped.
 */
function FeuilleMetiers({ visible, onFermer }: FeuilleMetiersProps) {
  return (
    <FeuilleBas
      visible={visible}
      onFermer={onFermer}
      libelleFermer="Fermer"
      accessibilityLabel="Les 15 métiers"
    >
      <TitreVert titre="Les 15 métiers" motVert="15" variante="titreEcranLong" />
      <GrilleTuiles>
        {METIERS.map(({ id, libelle }) => (
          <TuileMetier
            key={id}
            libelle={libelle}
            dessin={illustrationDuModele(id)}
            onPress={onFermer}
          />
        ))}
      </GrilleTuiles>
      <Bouton titre="Fermer" variante="surface" onPress={onFermer} />
    </FeuilleBas>
  );
}
