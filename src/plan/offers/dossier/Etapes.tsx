/*
 * Decides which steps are open and draws them in the order received. A step starts out following
 * courante, and her first press on it stores a choice that wins from then on. Choices last as long
 * as this component stays mounted.
 */
import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import type { EtapeOffre } from '../../etapesOffre';
import { EtapeFil } from './EtapeFil';

const TITRES_ETAPE: Readonly<Record<EtapeOffre['cle'], string>> = {
  verifier: 'Vérifier que c’est pour toi',
  completer: 'Compléter ce qui manque',
  regarder: 'Ce que le partenaire va regarder',
  documents: 'Joindre les documents',
  preparer: 'Préparer le dossier',
};

export interface EtapesProps {
  readonly etapes: readonly EtapeOffre[];
  /**
   * The parent builds all the contents, but EtapeFil renders those of the open steps.
   */
  readonly contenus: Readonly<Record<EtapeOffre['cle'], ReactNode>>;
}

/** The way to the dossier. */
export function Etapes({ etapes, contenus }: EtapesProps) {
  /** What she opened or closed herself. The others follow the current step. */
  const [choix, setChoix] = useState<Partial<Record<EtapeOffre['cle'], boolean>>>({});
  return (
    <View>
      {etapes.map((etape, rang) => {
        const { cle, courante } = etape;
        // Needs ?? and not ||, as false is a real choice: a current step that she closed gives
        // false ?? true, which stays false.
        const ouverte = choix[cle] ?? courante;
        return (
          <EtapeFil
            key={cle}
            etape={etape}
            titre={TITRES_ETAPE[cle]}
            derniere={rang === etapes.length - 1}
            ouverte={ouverte}
            onBascule={() => setChoix({ ...choix, [cle]: !ouverte })}
          >
            {contenus[cle]}
          </EtapeFil>
        );
      })}
    </View>
  );
}
