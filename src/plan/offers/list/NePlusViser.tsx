import { Bouton } from '../../../design/kit/Bouton';
import { useViser } from '../useViser';

/** Lets an offer go: the interview no longer asks its questions. */
export function NePlusViser({ offre }: { readonly offre: string }) {
  const viser = useViser();
  return (
    <Bouton
      titre="Ne plus viser cette offre"
      variante="discret"
      onPress={() => viser(offre, false)}
    />
  );
}
