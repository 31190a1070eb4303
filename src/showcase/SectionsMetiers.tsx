import { useState } from 'react';
import { Bouton } from '../design/kit/Bouton';
import { FeuilleBas } from '../design/kit/FeuilleBas';
import { TexteTitre } from '../design/kit/TexteTitre';
import { Section } from './Section';

export function SectionsMetiers() {
  const [feuille, setFeuille] = useState(false);
  const fermer = () => setFeuille(false);
  return (
    <Section titre="Métiers">
      <Bouton
        titre="Ouvrir la feuille du bas"
        variante="surface"
        onPress={() => setFeuille(true)}
      />
      <FeuilleBas
        visible={feuille}
        onFermer={fermer}
        libelleFermer="Fermer"
        accessibilityLabel="Les 15 métiers"
      >
        <TexteTitre variante="titreEcranLong">Les 15 métiers</TexteTitre>
        <Bouton titre="Fermer" variante="surface" onPress={fermer} />
      </FeuilleBas>
    </Section>
  );
}
