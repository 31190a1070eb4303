/*
 * Picks the screen from the route: `etape` equal to 'monter' opens Monter with `vers`; any other
 * value, or none, opens Propose.
 */
import { useLocalSearchParams } from 'expo-router';
import { AvecProjet } from '../../core/navigation/AvecProjet';
import { Monter } from './Monter';
import { Propose } from './Propose';

/** How deep the plan goes: chosen once, then raised. */
export function EcranNiveau() {
  const { etape, vers } = useLocalSearchParams<{ etape?: string; vers?: string }>();
  return (
    <AvecProjet>
      {(ouvert) =>
        etape === 'monter' ? <Monter {...ouvert} vers={vers} /> : <Propose {...ouvert} />
      }
    </AvecProjet>
  );
}
