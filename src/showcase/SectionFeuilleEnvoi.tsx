/*
 * Shows the sending sheet behind a button, with sample figures in place of real files. The sheet's
 * visibility is held here, so the sheet has to ask for its own closing.
 */
import { useState } from 'react';
import { Bouton } from '../design/kit/Bouton';
import { FeuilleEnvoi } from '../plan/partage/FeuilleEnvoi';
import { Section } from './Section';

/** Opens elsewhere only on phones that can share several files at once. */
export function SectionFeuilleEnvoi() {
  const [feuille, setFeuille] = useState(false);
  // Serves for a choice as well as for a dismissal: in the showcase, choosing just closes the
  // sheet.
  const fermer = () => setFeuille(false);
  return (
    <Section titre="Partage">
      <Bouton titre="Envoyer des pièces" variante="surface" onPress={() => setFeuille(true)} />
      <FeuilleEnvoi
        visible={feuille}
        resume="3 pièces, 412 Ko"
        avecIdentite
        emplacement="Téléchargements › Mon Zembrio › Chez Maman Béa"
        onChoix={fermer}
        onFermer={fermer}
      />
    </Section>
  );
}
