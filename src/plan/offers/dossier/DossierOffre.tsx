import { useLocalSearchParams } from 'expo-router';
import { AvecProjet, useRenvoi, type ProjetOuvert } from '../../../core/navigation/AvecProjet';
import { useDossier } from '../../../core/projects/useDossier';
import { ROUTES } from '../../../core/routes';
import { parcoursComplet } from '../../../engine/interview/parcours';
import { usePieces } from '../../../documents/usePieces';
import { DossierAffiche } from './DossierAffiche';

/** The dossier that the open project would send for one offer. */
export function DossierOffre() {
  const { offre } = useLocalSearchParams<{ offre?: string }>();
  return (
    <AvecProjet renvoi={ROUTES.financements}>
      {(projet) => <PourOffre key={`${projet.dossier.id} ${offre}`} projet={projet} id={offre} />}
    </AvecProjet>
  );
}

interface PourOffreProps {
  readonly projet: ProjetOuvert;
  readonly id: string | undefined;
}

/** A newer catalogue may have lost the offer. */
function PourOffre({ projet, id }: PourOffreProps) {
  const offre = useDossier(({ offres }) => offres.find((autre) => autre.id === id));
  const socle = useDossier((d) => d.socle);
  const piecesLues = usePieces((p) => p.pret);
  useRenvoi(!offre, ROUTES.financements);
  return offre && piecesLues ? (
    <DossierAffiche
      projet={projet.dossier}
      modele={projet.modele}
      // What the loan lacks may be asked at a higher level than hers.
      programme={parcoursComplet(socle, [offre])}
      offre={offre}
    />
  ) : null;
}
